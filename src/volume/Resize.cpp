/*
 * Resizes a cuboid of a volume by a factor and a shift for each axis, from the nearest voxel or
 * from two or four taps an axis. After the checks, `resize` has each axis planned: which
 * destination positions are written and where they lie in the source. The nearest voxels then come
 * from three tables of places; otherwise planes are resized into a ring and joined along z.
 * Tables, weights and ring all lie in the caller's buffer, so bufferBytes must keep up with
 * whatever the two makers take from it.
 */
#include "core/control.h"
#include "core/convert.h"
#include "core/export.h"
#include "core/scratch.h"
#include "geometry/Kernels.h"
#include "geometry/Taps.h"
#include "volume/Volume.h"

using namespace own;

namespace {

/// Factors near zero give infinite positions and some that are no numbers: these count as the lowest.
double within(double low, double position, double high) { return std::min(std::max(low, position), high); }

/// One axis: which destination positions are written, and where they lie in the source.
struct Axis {
    /// Whether anything is written. The source's part selects positions; taps reach into the whole source.
    bool plan(s32 first, s32 n, s32 all, s32 dstFirst, s32 dstLength, double factor, double shift)
    {
        // The source's part, cut off at the source's end, is mapped into the destination and cut
        // to the cuboid there. Position i counts if its middle i + 0.5 lies between low and high,
        // and the two constants let in middles that lie right on either edge: 5 voxels at a factor
        // of 0.5 end at 2.5, and floor(3.0000000001) makes that 3 positions.
        const double low = std::max(std::fma(factor, first, shift), double(dstFirst)),
                     high = std::min(std::fma(factor, double(first) + std::min(n, all - first), shift),
                                     double(dstFirst) + dstLength);
        const double begin = std::floor(low + 0.4999999999), end = std::floor(high + 0.5000000001);
        // An infinite low ends here too. Past this test both numbers lie within the destination's
        // cuboid, so the casts below are in range.
        if (!(begin < end)) return false;
        start = s64(begin), count = s32(end - begin), length = all, inverse = 1 / factor, offset = -shift / factor;
        return true;
    }
    // Voxel k covers k to k + 1 here. At a factor of 2 without a shift, positions 0, 1 and 2 have
    // their middles at 0.25, 0.75 and 1.25 in the source.
    double middle(s32 i) const { return std::fma(double(start) + i + 0.5, inverse, offset); }
    /// The source position before position i, and how far it lies behind that.
    std::pair<s32, double> place(s32 i) const
    {
        // Half a voxel less than `middle`, since weights count from the voxels' middles: at a
        // factor of 2, position 0 lies at -0.25, which gives voxel -1 and 0.75 behind it. The
        // limits keep the cast to s32 in range however far away a position is.
        const double at = within(-3, std::fma(double(start) + i + 0.5, inverse, offset - 0.5), length + 2.0),
                     before = std::floor(at);
        return {s32(before), at - before};
    }

    s64 start;
    // The length is that of the whole source, not of its part.
    s32 count, length;
    double inverse, offset;
};
// An axis has no values until its `plan` has returned true, so all three must have done so before
// this is used.
struct Plan {
    Axis x, y, z;
};

// ---- The nearest voxel ----

template <class T>
void resizeNearest(const Plan &plan, Volume<const T> src, Volume<T> dst, Scratch memory)
{
    const auto index = [&](const Axis &axis) {
        s32 *const places = memory.take<s32>(axis.count, 4);
        // When halving, position 0 has its middle at 1.0, the border of voxels 0 and 1; less 1e-10
        // it is cut off to 0. The limits keep each place inside the source.
        for (s32 i = 0; i < axis.count; ++i) // in the middle between two it is the lower one
            places[i] = s32(within(0, axis.middle(i) - 1e-10, axis.length - 1.0));
        return places;
    };
    const s32 *const x = index(plan.x), *const y = index(plan.y), *const z = index(plan.z);
    const ptrdiff_t n = plan.x.count;
    // Enlarging takes the same source row several times running, and a copy of the finished row
    // then saves the lookups. Only the row made just before is remembered, even from one plane to
    // the next.
    const T *last = nullptr, *made = nullptr; // a row that was taken, and what it became
    for (s32 k = 0; k < plan.z.count; ++k)
        for (s32 j = 0; j < plan.y.count; ++j) {
            const T *const from = src(z[k])(y[j]);
            T *const to = dst(plan.z.start + k)(plan.y.start + j) + plan.x.start;
            if (made && from == last) std::memcpy(to, made, std::size_t(n) * sizeof(T));
            else
                for (ptrdiff_t i = 0; i < n; ++i) put(to + i, get(from + x[i]));
            last = from, made = to;
        }
}

// ---- Between voxels, in floating point ----

/// Whole numbers are cut off, but for those with taps beyond the source, which are rounded. What lies a hair below a
/// number, only because of the weights' own rounding, counts as that number.
template <class T, bool rounds>
struct WholeVoxels {
    static auto join(const auto &part, float scale)
    {
        // `part` is held by reference and has to outlive the function returned.
        return [&part, scale = all(scale) ](ptrdiff_t i) __attribute__((always_inline))
        {
            const Vec<float> v = part(i);
            if constexpr (std::is_same_v<T, float>) return v;
            else if constexpr (!rounds) return truncated(capped<T>(v * scale));
            else {
                // The half takes the sign of v, because cutting off goes towards zero: -2.7
                // becomes -3.2 and then -3.
                const auto half = (Vec<float>)(((Vec<s32>)v & s32(0x80000000)) | (Vec<s32>)all(0.5000001f));
                return truncated(capped<T>(v + half));
            }
        };
    }
};

// ---- Between bytes, on lines in fixed point ----

/// The weights of `Fixed`.
struct FixedLineKernel {
    // The weight of the second voxel in 1/32768, negated: a fraction of 0.25 gives -8192. A
    // fraction that rounding has brought to 1 gives -32768, which s16 can hold, while 32768 would
    // not fit. The 1e-7 keeps a product that is a hair too low from losing a whole step.
    static std::array<s16, 1> weights(double fraction) { return {s16(-2 * s32(std::fma(fraction, 1 << 14, 1e-7)))}; }
};

/// From rows with 6 bits of fraction, which R keeps if it has 16 bits.
template <class R>
struct Between {
    static auto join(const s16 *a, const s16 *b, s32 weight)
    {
        // Back to 14 bits, so that both weights fit in s16 and add up to 16384: -8192 gives 4096
        // and 12288. They lie in one 32-bit lane in the order of the interleaved pairs, the first
        // in the low half.
        const s32 second = -weight / 2, first = (1 << 14) - second;
        return [=, weights = (Vec<s16>)all(first | second << 16)](ptrdiff_t i) {
            // 14 takes away the weights' bits alone, 20 the rows' 6 bits of fraction as well. For
            // 100 and 200, held as 6400 and 12800, a weight of -8192 gives 125 after the shift by
            // 20.
            constexpr int shift = sizeof(R) == 2 ? 14 : 20;
            const Wide<s16> pairs = interleaved<s16>(load(a + i), load(b + i));
            const auto sum = [&](Vec<s16> v) { return (dotPairs(v, weights) + (1 << (shift - 1))) >> shift; };
            return narrow<s16>(sum(pairs.low), sum(pairs.high));
        };
    }
};

bool inFrame(const TileAxis &axis, s32 i) { return i < axis.before || i >= axis.count - axis.after; }

/// A plane of bytes, `to` giving its rows. Voxels with taps beyond the source are made of their row or their column
/// alone, as whole numbers.
template <class Gather, class To>
void makeBytes(Rows<const u8> src, const Gather &gather, const TileAxis &x, const s16 *weightsX, const TileAxis &y,
               const s16 *weightsY, s16 *const (&lines)[2], To to)
{
    using R = std::remove_pointer_t<decltype(to(0))>;
    // The same negated weights, used at their full 15 bits: 100 and 200 with -8192 give (100 *
    // 24576 + 200 * 8192 + 16384) >> 15 = 125. For a 16-bit R this is shifted up by 6 to match the
    // rows from `Between`.
    const auto mix = [](s32 a, s32 b, s32 weight) {
        return R((a * ((1 << 15) + weight) - b * weight + (1 << 14)) >> 15 << (sizeof(R) == 2 ? 6 : 0));
    };
    const s32 n = x.count;
    // Which source row each line holds, -1 for none. Neighbouring rows differ in parity and so
    // never share a line, and a row that the next position needs again isn't filtered twice.
    s32 inSlot[2] = {-1, -1};
    for (s32 j = 0; j < y.count; ++j) {
        R *const out = to(j);
        const s32 near[] = {y.tap(j, 0, 2), y.tap(j, 1, 2)};
        const u8 *const upper = src(near[0]), *const lower = src(near[1]);
        if (inFrame(y, j)) {
            for (s32 i = 0; i < n; ++i) out[i] = mix(upper[x.tap(i, 0, 2)], upper[x.tap(i, 1, 2)], weightsX[i]);
            continue;
        }
        for (const s32 row : near)
            if (inSlot[row % 2] != row) {
                const RowPass<u8, s16> pass{src(row), src(row), lines[row % 2]};
                gather.template run<Fixed>({&pass, 1}, 0, gather.steps, Weights<s16>(weightsX, 0));
                inSlot[row % 2] = row;
            }
        writeRow<Between<R>>(out, x.before, n - x.after, n, false, lines[near[0] % 2], lines[near[1] % 2], weightsY[j]);
        // Only the columns of the frame: with n = 10, 2 before and 1 after, i runs 0, 1, then
        // jumps from 2 to 9. Without any after, the jump lands on n, which the test below catches.
        for (s32 i = 0; i < n; ++i) {
            if (i == x.before) i = n - x.after;
            if (i < n) out[i] = mix(upper[x.tap(i, 0, 2)], lower[x.tap(i, 0, 2)], weightsY[j]);
        }
    }
}

// ---- Both ----

/// Planes are resized one by one, into a ring of as many as a position has taps, which are then joined.
template <class Arithmetic, class T, class Kernel>
void resizeBetween(const Plan &plan, Volume<const T> src, Volume<T> dst, Scratch memory, const Kernel &kernel)
{
    using V = typename Arithmetic::V;
    constexpr int taps = Arithmetic::taps, planes = Arithmetic::planes;
    constexpr bool isFixed = std::is_same_v<V, s16>;
    const auto axis = [&](const Axis &from) {
        return BufferedAxis<Arithmetic>(memory, from.length, from.count, kernel, [&](s32 i) { return from.place(i); });
    };
    const auto x = axis(plan.x), y = axis(plan.y), z = axis(plan.z);
    const TileAxis rows = y.tile(), depth = z.tile();
    // Four weights may add up to slightly less than 1, and cutting off would then lose a whole
    // step: 99.99999 is lifted just above 100.
    const float scale = taps == 2 ? 1 : 1 + 0x1p-21f;
    for (s32 done = 0; done < plan.x.count;) {
        const Gather<T, V, 1, taps, 1024, isFixed ? 2 : 1> gather(x.tile().part(done, plan.x.count - done));
        const TileAxis columns = x.tile().part(done, gather.count);
        const auto weightsX = x.weights.from(done);
        const ptrdiff_t n = columns.count;
        // A copy, so each strip of columns takes the same bytes behind the weights again. The ring
        // holds this strip's columns alone, which is why its slots start out empty each time.
        Scratch ringMemory = memory;
        V *ring[taps], *lines[taps];
        s32 inSlot[taps];
        for (int k = 0; k < taps; ++k) ring[k] = ringMemory.take<V>(n * rows.count + lanes<V>, 32), inSlot[k] = -1;
        for (V *&line : lines) line = ringMemory.take<V>(n + lanes<V>, 32);

        // `to` leads either into the ring or straight into the destination. For bytes its element
        // type also decides whether 6 bits of fraction are kept.
        const auto makePlane = [&](Rows<const T> from, auto to) { // which gives its rows
            if constexpr (isFixed)
                return makeBytes(from, gather, columns, weightsX.first, rows, y.weights.first, lines, to);
            else
                eachRow(
                    rows, from, lines,
                    [&](std::span<const RowPass<T, V>> passes) {
                        gather.template run<Arithmetic>(passes, 0, gather.steps, weightsX);
                    },
                    [&](s32 j, const std::array<const V *, taps> &filtered) {
                        writeRow<Arithmetic>(to(j), 0, n, n, false, filtered, y.weights.template at<planes>(j));
                    });
        };
        for (s32 k = 0; k < depth.count; ++k) {
            const auto to = [&](s32 j) { return dst(plan.z.start + k)(plan.y.start + j) + plan.x.start + done; };
            if constexpr (isFixed)
                if (inFrame(depth, k)) { // of one plane alone, with one rounding
                    makePlane(src(depth.tap(k, 0, taps)), to);
                    continue;
                }
            std::array<const V *, taps> near;
            for (int t = 0; t < taps; ++t) {
                // Consecutive planes fall into different slots, so the taps of one position don't
                // overwrite each other. With four taps, going from planes 4 to 7 on to 5 to 8
                // makes only plane 8, in slot 0 where plane 4 was.
                const s32 plane = depth.tap(k, t, taps), slot = plane % taps;
                V *const first = ring[slot];
                if (inSlot[slot] != plane) makePlane(src(plane), [=](s32 j) { return first + j * n; });
                inSlot[slot] = plane, near[t] = first;
            }
            const auto weights = z.weights.template at<planes>(k);
            for (s32 j = 0; j < rows.count; ++j) {
                auto line = near;
                for (const V *&p : line) p += j * n;
                T *const out = to(j);
                if constexpr (isFixed) {
                    writeRow<Between<T>>(out, 0, n, n, false, line[0], line[1], weights[0]);
                } else {
                    const auto part = Arithmetic::join(line, weights);
                    // A row of the frame is rounded over its whole width, others only in the
                    // columns of the frame at either end.
                    const bool frame = inFrame(rows, j);
                    const ptrdiff_t left = frame ? n : columns.before, right = frame ? n : n - columns.after;
                    writeRow<WholeVoxels<T, true>>(out, 0, left, n, false, part, scale);
                    writeRow<WholeVoxels<T, false>>(out, left, right, n, false, part, scale);
                    writeRow<WholeVoxels<T, true>>(out, right, n, n, false, part, scale);
                }
            }
        }
        done += gather.count;
    }
}

// ---- Checks and bindings ----

constexpr Status checkFactors(double x, double y, double z, double shiftX, double shiftY, double shiftZ)
{
    bool known = true;
    // Written so that a factor that is no number fails as well, like zero, negative and infinite
    // ones.
    for (const double factor : {x, y, z}) known &= factor > 0 && factor <= std::numeric_limits<double>::max();
    for (const double shift : {shiftX, shiftY, shiftZ}) known &= std::abs(shift) <= std::numeric_limits<double>::max();
    return failIf(!known, StatusBadResizeRatio);
}

double bufferBytes(s64 w, s64 h, s64 d, SampleInterpolation kind)
{
    const s64 w64 = roundedUp(w), tables = 4 * (roundedUp(w, 16) + roundedUp(h, 16) + roundedUp(d, 16)) + 64;
    if (kind == SampleNearest) return double(tables);
    const s64 weights = 4 * (w64 + roundedUp(h) + roundedUp(d));
    const s64 rows = kind == SampleLinear ? roundedUp(2 * w + 64) + roundedUp(8 * (w + h) + 64)
                                          : roundedUp(128 * (w + h) + 192) + 2 * roundedUp(4 * w + 192) +
                                                roundedUp(4 * h + 192) + roundedUp(4 * d + 192);
    // The ring: two planes of 4-byte floats for linear, four for cubic. Bytes are held as s16 and
    // need half of that. As a double the product can't overflow before it is compared with the
    // limit.
    return double(tables + weights + 4 * rows) + (kind == SampleLinear ? 8. : 16.) * double(h) * double(w64);
}

template <class T>
Status resize(Volume<const T> src, VolumeSize size, const VolumeCuboid &from, Volume<T> dst, const VolumeCuboid &to,
              double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift,
              SampleInterpolation kind, u8 *buffer)
{
    if (Status bad =
            firstOf(failIf(src.isNull() || dst.isNull() || !buffer, StatusNullPointer), notEmpty(size), notEmpty(from),
                    notEmpty(to), checkFactors(xFactor, yFactor, zFactor, xShift, yShift, zShift), knownSampling(kind),
                    beginsInside(size, from)))
        return bad;
    const FloatControl control = quietControl();
    // The makers get copies of the volumes, so the steps have to be settled before.
    for (ptrdiff_t *step : {&src.step, &src.planeStep, &dst.step, &dst.planeStep}) *step = wholeStep<T>(*step);
    Plan plan;
    if (!plan.x.plan(from.x, from.width, size.width, to.x, to.width, xFactor, xShift) ||
        !plan.y.plan(from.y, from.height, size.height, to.y, to.height, yFactor, yShift) ||
        !plan.z.plan(from.z, from.depth, size.depth, to.z, to.depth, zFactor, zShift))
        return WarningNothingToDo;
    // The counts planned are at most the destination cuboid's extents, so a buffer sized by
    // getBufferSize for the same cuboid and kind is large enough.
    if (bufferBytes(plan.x.count, plan.y.count, plan.z.count, kind) > 0x7FFFFFFF) return StatusSizeOverflow;
    const Scratch memory(buffer);
    if (kind == SampleNearest) {
        resizeNearest(plan, src, dst, memory);
    } else if (kind == SampleLinear) {
        if constexpr (sizeof(T) == 1) resizeBetween<Fixed>(plan, src, dst, memory, FixedLineKernel());
        else resizeBetween<Floating<float>>(plan, src, dst, memory, LineKernel());
    } else {
        const FloatControl flushing = flushingControl();
        withCubic(kind, [&](const auto &kernel) { resizeBetween<Weighted<float, 4>>(plan, src, dst, memory, kernel); });
    }
    return StatusOk;
}

Status getCuboid(VolumeCuboid from, VolumeCuboid *result, double xFactor, double yFactor, double zFactor, double xShift,
                 double yShift, double zShift, SampleInterpolation kind)
{
    if (Status bad = firstOf(notNull(result), notEmpty(from),
                             checkFactors(xFactor, yFactor, zFactor, xShift, yShift, zShift), knownSampling(kind)))
        return bad;
    bool any = true;
    const auto axis = [&](s32 first, s32 n, double factor, double shift, s32 &start, s32 &length) {
        // Uses the constants of `Axis::plan`, so that both agree on the edges. Whatever lies
        // before 0 is cut off: 10 voxels at a factor of 1 and a shift of -2 give start 0 and
        // length 8.
        const auto whole = [](double v) { return s32(std::clamp(std::floor(v), 0.0, 2147483647.0)); };
        start = whole(std::fma(factor, first, shift) + 0.4999999999);
        length = whole(std::fma(factor, double(first) + n, shift) + 0.5000000001) - start;
        any &= length > 0;
    };
    VolumeCuboid c;
    axis(from.x, from.width, xFactor, xShift, c.x, c.width);
    axis(from.y, from.height, yFactor, yShift, c.y, c.height);
    axis(from.z, from.depth, zFactor, zShift, c.z, c.depth);
    // The result is left as it was if even one axis comes out empty.
    if (!any) return WarningNothingToDo;
    *result = c;
    return StatusOk;
}

Status getBufferSize(VolumeCuboid from, VolumeCuboid to, s32 channels, SampleInterpolation kind, s32 *size)
{
    if (Status bad = firstOf(notNull(size), notEmpty(from), notEmpty(to), failIf(channels != 1, StatusBadChannelCount),
                             knownSampling(kind)))
        return bad;
    return giveSize(bufferBytes(to.width, to.height, to.depth, kind), size);
}

} // namespace

AXOI_EXPORT(axorGetResizeCuboid, getCuboid)
AXOI_EXPORT(axorResizeGetBufSize, getBufferSize)
AXOI_EXPORT(axorResize_16s_C1PV, betweenPlanes<resize<s16>>)
AXOI_EXPORT(axorResize_16s_C1V, betweenBlocks<resize<s16>>)
AXOI_EXPORT(axorResize_16u_C1PV, betweenPlanes<resize<u16>>)
AXOI_EXPORT(axorResize_16u_C1V, betweenBlocks<resize<u16>>)
AXOI_EXPORT(axorResize_32f_C1PV, betweenPlanes<resize<float>>)
AXOI_EXPORT(axorResize_32f_C1V, betweenBlocks<resize<float>>)
AXOI_EXPORT(axorResize_8u_C1PV, betweenPlanes<resize<u8>>)
AXOI_EXPORT(axorResize_8u_C1V, betweenBlocks<resize<u8>>)
