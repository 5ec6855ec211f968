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
        const double low = std::max(std::fma(factor, first, shift), double(dstFirst)),
                     high = std::min(std::fma(factor, double(first) + std::min(n, all - first), shift),
                                     double(dstFirst) + dstLength);
        const double begin = std::floor(low + 0.4999999999), end = std::floor(high + 0.5000000001);
        if (!(begin < end)) return false;
        start = s64(begin), count = s32(end - begin), length = all, inverse = 1 / factor, offset = -shift / factor;
        return true;
    }
    double middle(s32 i) const { return std::fma(double(start) + i + 0.5, inverse, offset); }
    /// The source position before position i, and how far it lies behind that.
    std::pair<s32, double> place(s32 i) const
    {
        const double at = within(-3, std::fma(double(start) + i + 0.5, inverse, offset - 0.5), length + 2.0),
                     before = std::floor(at);
        return {s32(before), at - before};
    }

    s64 start;
    s32 count, length;
    double inverse, offset;
};
struct Plan {
    Axis x, y, z;
};

// ---- The nearest voxel ----

template <class T>
void resizeNearest(const Plan &plan, Volume<const T> src, Volume<T> dst, Scratch memory)
{
    const auto index = [&](const Axis &axis) {
        s32 *const places = memory.take<s32>(axis.count, 4);
        for (s32 i = 0; i < axis.count; ++i) // in the middle between two it is the lower one
            places[i] = s32(within(0, axis.middle(i) - 1e-10, axis.length - 1.0));
        return places;
    };
    const s32 *const x = index(plan.x), *const y = index(plan.y), *const z = index(plan.z);
    const ptrdiff_t n = plan.x.count;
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

// ---- Floating point ----

/// Whole numbers are cut off, but for those with taps beyond the source, which are rounded. What lies a hair below a
/// number, only because of the weights' own rounding, counts as that number.
template <class T, bool rounds>
struct WholeVoxels {
    static auto join(auto part, float scale)
    {
        return [ =, scale = all(scale) ](ptrdiff_t i) __attribute__((always_inline))
        {
            const Vec<float> v = part(i);
            if constexpr (std::is_same_v<T, float>) return v;
            else if constexpr (!rounds) return truncated(capped<T>(v * scale));
            else {
                const auto half = (Vec<float>)(((Vec<s32>)v & s32(0x80000000)) | (Vec<s32>)all(0.5000001f));
                return truncated(capped<T>(v + half));
            }
        };
    }
};

/// Planes are resized one by one, into a ring of as many as a position has taps, which are then joined.
template <class Arithmetic, class T, class Kernel>
void resizeFloating(const Plan &plan, Volume<const T> src, Volume<T> dst, Scratch memory, const Kernel &kernel)
{
    constexpr int taps = Arithmetic::taps, planes = Arithmetic::planes;
    const auto axis = [&](const Axis &from) {
        return BufferedAxis<Arithmetic>(memory, from.length, from.count, kernel, [&](s32 i) { return from.place(i); });
    };
    const auto x = axis(plan.x), y = axis(plan.y), z = axis(plan.z);
    const TileAxis rows = y.tile(), depth = z.tile();
    const float scale = taps == 2 ? 1 : 1 + 0x1p-21f;
    for (s32 done = 0; done < plan.x.count;) {
        const Gather<T, float, 1, taps, 1024> gather(x.tile().part(done, plan.x.count - done));
        const TileAxis columns = x.tile().part(done, gather.count);
        const ptrdiff_t n = columns.count;
        Scratch ringMemory = memory;
        float *ring[taps], *lines[taps];
        s32 inSlot[taps];
        for (int k = 0; k < taps; ++k) ring[k] = ringMemory.take<float>(n * rows.count, 32), inSlot[k] = -1;
        for (float *&line : lines) line = ringMemory.take<float>(n + lanes<float>, 32);
        const auto makePlane = [&](s32 from, float *to) {
            eachRow(
                rows, src(from), lines,
                [&](std::span<const RowPass<T, float>> passes) {
                    gather.template run<Arithmetic>(passes, 0, gather.steps, x.weights.from(columns.offset));
                },
                [&](s32 j, const std::array<const float *, taps> &filtered) {
                    writeRow<Arithmetic>(to + j * n, 0, n, n, false, filtered, y.weights.template at<planes>(j));
                });
        };
        for (s32 k = 0; k < depth.count; ++k) {
            std::array<const float *, taps> near;
            for (int t = 0; t < taps; ++t) {
                const s32 plane = depth.tap(k, t, taps), slot = plane % taps;
                if (inSlot[slot] != plane) makePlane(plane, ring[slot]), inSlot[slot] = plane;
                near[t] = ring[slot];
            }
            const auto weights = z.weights.template at<planes>(k);
            for (s32 j = 0; j < rows.count; ++j) {
                auto line = near;
                for (const float *&p : line) p += j * n;
                T *const to = dst(plan.z.start + k)(plan.y.start + j) + plan.x.start + done;
                const auto part = Arithmetic::join(line, weights);
                const bool frame = j < rows.before || j >= rows.count - rows.after;
                const ptrdiff_t left = frame ? n : columns.before, right = frame ? n : n - columns.after;
                writeRow<WholeVoxels<T, true>>(to, 0, left, n, false, part, scale);
                writeRow<WholeVoxels<T, false>>(to, left, right, n, false, part, scale);
                writeRow<WholeVoxels<T, true>>(to, right, n, n, false, part, scale);
            }
        }
        done += gather.count;
    }
}

// ---- Lines between bytes, in fixed point ----

constexpr s32 one = 1 << 14; // weights' unit

s32 between(s32 a, s32 b, s32 weight) { return (a * (one - weight) + b * weight + one / 2) >> 14; }

/// The same for rows with 6 bits of fraction, which keep them (shift 14) or become whole (shift 20).
template <int shift>
struct Between {
    static auto join(const s16 *a, const s16 *b, s32 weight)
    {
        return [=, weights = (Vec<s16>)all((one - weight) | weight << 16)](ptrdiff_t i) {
            const Wide<s16> pairs = interleaved<s16>(load(a + i), load(b + i));
            const auto sum = [&](Vec<s16> v) { return (dotPairs(v, weights) + (1 << (shift - 1))) >> shift; };
            return narrow<s16>(sum(pairs.low), sum(pairs.high));
        };
    }
};

struct ByteAxis {
    ByteAxis(const Axis &from, Scratch &memory) :
        axis(from.length, from.count, 1), index(memory.take<s32>(from.count, 4)),
        weights(memory.take<s32>(from.count, 4))
    {
        for (s32 i = 0; i < from.count; ++i) {
            const auto [place, fraction] = from.place(i);
            index[i] = place, weights[i] = s32(std::fma(fraction, one, 1e-7));
        }
        countBeyond(axis, index);
    }
    TileAxis tile() const { return {axis, index, 0, axis.dstLength, BorderReplicate, 0, 0}; }

    ResizeAxis axis;
    s32 *index, *weights;
};

/// One strip of columns. Rows and planes keep 6 bits of fraction; voxels with taps beyond the source are whole numbers
/// before planes are joined.
class ByteStrip {
public:
    ByteStrip(const ByteAxis &x, const ByteAxis &y, const s16 *fixedWeights, s32 first, Scratch memory) :
        gather(x.tile().part(first, x.axis.dstLength - first)), columns(x.tile().part(first, gather.count)),
        rows(y.tile()), xWeights(x.weights + first), yWeights(y.weights), fixedWeights(fixedWeights + first)
    {
        for (s16 *&plane : planes) plane = memory.take<s16>(ptrdiff_t{columns.count} * rows.count + lanes<s16>, 32);
        for (s16 *&line : lines) line = memory.take<s16>(columns.count + lanes<s16>, 32);
    }
    s32 count() const { return columns.count; }

    /// Writes a plane, `to` giving its rows: of 16 bits with 6 bits of fraction, or of whole numbers.
    template <class To>
    void makePlane(Rows<const u8> src, To to)
    {
        using R = std::remove_pointer_t<decltype(to(0))>;
        constexpr int fraction = sizeof(R) == 2 ? 6 : 0;
        const s32 n = columns.count;
        s32 inSlot[2] = {-1, -1};
        for (s32 j = 0; j < rows.count; ++j) {
            R *const out = to(j);
            const s32 above = rows.tap(j, 0, 2), below = rows.tap(j, 1, 2);
            const u8 *const upper = src(above), *const lower = src(below);
            const auto tap = [&](const u8 *row, s32 i, int k) { return row[columns.tap(i, k, 2)]; };
            if (j < rows.before || j >= rows.count - rows.after) {
                for (s32 i = 0; i < n; ++i)
                    out[i] = R(between(tap(upper, i, 0), tap(upper, i, 1), xWeights[i]) << fraction);
                continue;
            }
            for (const s32 row : {above, below})
                if (inSlot[row % 2] != row) {
                    inSlot[row % 2] = row;
                    filterRow(src(row), lines[row % 2]);
                }
            writeRow<Between<20 - fraction>>(out, columns.before, n - columns.after, n, false,
                                             (const s16 *)lines[above % 2], (const s16 *)lines[below % 2], yWeights[j]);
            for (s32 i = 0; i < n; ++i) {
                if (i == columns.before) i = n - columns.after;
                if (i < n) out[i] = R(between(tap(upper, i, 0), tap(lower, i, 0), yWeights[j]) << fraction);
            }
        }
    }

    /// The place of a source plane in a ring of two.
    s16 *ring(s32 plane) const { return planes[plane % 2]; }

private:
    void filterRow(const u8 *row, s16 *line) const
    {
        const RowPass<u8, s16> pass{row, row, line};
        gather.run<Fixed>({&pass, 1}, gather.before, gather.before + gather.inner, Weights<s16>(fixedWeights, 0));
    }

    const Gather<u8, s16, 1, 2, 1024, 2> gather;
    const TileAxis columns, rows;
    const s32 *xWeights, *yWeights;
    const s16 *fixedWeights;
    s16 *planes[2], *lines[2];
};

void resizeBytes(const Plan &plan, Volume<const u8> src, Volume<u8> dst, Scratch memory)
{
    const ByteAxis x(plan.x, memory), y(plan.y, memory), z(plan.z, memory);
    const TileAxis depth = z.tile();
    s16 *const fixedWeights = memory.take<s16>(plan.x.count + lanes<s16>, 32);
    for (s32 i = 0; i < plan.x.count; ++i) fixedWeights[i] = s16(-2 * x.weights[i]);
    for (s32 done = 0; done < plan.x.count;) {
        ByteStrip strip(x, y, fixedWeights, done, memory);
        const ptrdiff_t n = strip.count();
        s32 inSlot[2] = {-1, -1};
        for (s32 k = 0; k < plan.z.count; ++k) {
            const auto to = [&](s32 j) { return dst(plan.z.start + k)(plan.y.start + j) + plan.x.start + done; };
            const s32 near[] = {depth.tap(k, 0, 2), depth.tap(k, 1, 2)};
            if (k < depth.before || k >= depth.count - depth.after) { // of one plane alone, with one rounding
                strip.makePlane(src(near[0]), to);
                continue;
            }
            for (const s32 plane : near)
                if (s16 *const ring = strip.ring(plane); inSlot[plane % 2] != plane) {
                    inSlot[plane % 2] = plane;
                    strip.makePlane(src(plane), [=](s32 j) { return ring + j * n; });
                }
            for (s32 j = 0; j < plan.y.count; ++j)
                writeRow<Between<20>>(to(j), 0, n, n, false, (const s16 *)strip.ring(near[0]) + j * n,
                                      (const s16 *)strip.ring(near[1]) + j * n, z.weights[k]);
        }
        done += strip.count();
    }
}

// ---- Checks and bindings ----

constexpr Status checkFactors(double x, double y, double z, double shiftX, double shiftY, double shiftZ)
{
    bool known = true;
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
    Plan plan;
    if (!plan.x.plan(from.x, from.width, size.width, to.x, to.width, xFactor, xShift) ||
        !plan.y.plan(from.y, from.height, size.height, to.y, to.height, yFactor, yShift) ||
        !plan.z.plan(from.z, from.depth, size.depth, to.z, to.depth, zFactor, zShift))
        return WarningNothingToDo;
    if (bufferBytes(plan.x.count, plan.y.count, plan.z.count, kind) > 0x7FFFFFFF) return StatusSizeOverflow;
    const Scratch memory(buffer);
    if (kind == SampleNearest) {
        resizeNearest(plan, src, dst, memory);
    } else if (kind == SampleLinear) {
        if constexpr (sizeof(T) == 1) resizeBytes(plan, src, dst, memory);
        else resizeFloating<Floating<float>>(plan, src, dst, memory, LineKernel());
    } else {
        const FloatControl flushing = flushingControl();
        withCubic(kind,
                  [&](const auto &kernel) { resizeFloating<Weighted<float, 4>>(plan, src, dst, memory, kernel); });
    }
    return StatusOk;
}

template <class T>
Status resizeBlock(const T *src, VolumeSize size, s32 srcStep, s32 srcPlaneStep, VolumeCuboid from, T *dst, s32 dstStep,
                   s32 dstPlaneStep, VolumeCuboid to, double xFactor, double yFactor, double zFactor, double xShift,
                   double yShift, double zShift, SampleInterpolation kind, u8 *buffer)
{
    return resize(Volume<const T>(src, wholeStep<T>(srcPlaneStep), wholeStep<T>(srcStep)), size, from,
                  Volume<T>(dst, wholeStep<T>(dstPlaneStep), wholeStep<T>(dstStep)), to, xFactor, yFactor, zFactor,
                  xShift, yShift, zShift, kind, buffer);
}
template <class T>
Status resizePlanes(const T *const *src, VolumeSize size, s32 srcStep, VolumeCuboid from, T *const *dst, s32 dstStep,
                    VolumeCuboid to, double xFactor, double yFactor, double zFactor, double xShift, double yShift,
                    double zShift, SampleInterpolation kind, u8 *buffer)
{
    return resize(Volume<const T>(src, wholeStep<T>(srcStep)), size, from, Volume<T>(dst, wholeStep<T>(dstStep)), to,
                  xFactor, yFactor, zFactor, xShift, yShift, zShift, kind, buffer);
}

Status getCuboid(VolumeCuboid from, VolumeCuboid *result, double xFactor, double yFactor, double zFactor, double xShift,
                 double yShift, double zShift, SampleInterpolation kind)
{
    if (Status bad = firstOf(notNull(result), notEmpty(from),
                             checkFactors(xFactor, yFactor, zFactor, xShift, yShift, zShift), knownSampling(kind)))
        return bad;
    bool any = true;
    const auto axis = [&](s32 first, s32 n, double factor, double shift, s32 &start, s32 &length) {
        const auto whole = [](double v) { return s32(std::clamp(std::floor(v), 0.0, 2147483647.0)); };
        start = whole(std::fma(factor, first, shift) + 0.4999999999);
        length = whole(std::fma(factor, double(first) + n, shift) + 0.5000000001) - start;
        any &= length > 0;
    };
    VolumeCuboid c;
    axis(from.x, from.width, xFactor, xShift, c.x, c.width);
    axis(from.y, from.height, yFactor, yShift, c.y, c.height);
    axis(from.z, from.depth, zFactor, zShift, c.z, c.depth);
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
AXOI_EXPORT(axorResize_16s_C1PV, resizePlanes)
AXOI_EXPORT(axorResize_16s_C1V, resizeBlock)
AXOI_EXPORT(axorResize_16u_C1PV, resizePlanes)
AXOI_EXPORT(axorResize_16u_C1V, resizeBlock)
AXOI_EXPORT(axorResize_32f_C1PV, resizePlanes)
AXOI_EXPORT(axorResize_32f_C1V, resizeBlock)
AXOI_EXPORT(axorResize_8u_C1PV, resizePlanes)
AXOI_EXPORT(axorResize_8u_C1V, resizeBlock)
