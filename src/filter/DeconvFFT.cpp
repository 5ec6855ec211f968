/*
 * Undoes a known blur by multiplying the image's spectrum by the reciprocal of the kernel's, one
 * channel at a time. A caller asks getSize for the bytes, has init fill that block once and then
 * passes it to deconvolve. init keeps the taps and the reciprocals; deconvolve frames the image,
 * transforms it, multiplies and transforms back. Both work in the one grid inside the block, so a
 * block can serve only one call at a time.
 */
#include <cmath>

#include "arith/Arrays.h"
#include "axoi/filter.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/Deconvolution.h"
#include "transform/FourierImage.h"

using namespace own;

namespace {

/// Begins the caller's memory. What it lays out behind itself follows from its values.
struct State {
    s32 side, order;
    float threshold;
    bool nothing[3]; // of a channel's kernel exceeds the threshold
};

// Takes unchecked orders. A negative one gives 0, which no side of at least 1 fits, so callers
// refuse it before getParts shifts by it. One above 30 gives a length that any side fits, which
// leaves getParts to report the order itself.
constexpr s64 lengthOf(s32 order) { return order < 0 ? 0 : order > 30 ? 0x7FFFFFFF : s64{1} << order; }

/// Where things lie, by their distance from the state.
struct StateParts {
    s64 spec, work, kernels, inverses, grid, total;
};

// The offsets follow from channels, side and order alone. The state does not record the channel
// count, so deconvolve finds what init laid out only if both are instantiated for the same one.
Status getParts(s32 channels, s32 side, s32 order, StateParts &parts)
{
    if (order > 30) return StatusBadTransformOrder;
    s32 spec, init, work;
    const s32 n = 1 << order;
    if (Status bad = getSizes(SpecKind::FftComplex, {n, n}, NormDivInverse, &spec, &init, &work)) return bad;
    // The rounding matters for order 0 alone, where a single bin of 8 bytes takes 16.
    const s64 plane = roundedUp(8 * s64{n} * n, 16);
    parts.spec = 48;
    parts.work = parts.spec + spec;
    // Setting up the spec and running the transform share this buffer, so it has the larger of the
    // two sizes.
    parts.kernels = parts.work + std::max(init, work);
    parts.inverses = parts.kernels + roundedUp(4 * s64{channels} * side * side, 16);
    parts.grid = parts.inverses + channels * plane;
    parts.total = parts.inverses + 3 * channels * plane + 64;
    return failIf(parts.total > 0x7FFFFFFF, StatusSizeOverflow);
}

Status getSize(s32 channels, s32 side, s32 order, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), failIf(side < 1, StatusBadSize), knownChannels<1, 3>(channels),
                             failIf(side > lengthOf(order), StatusBadSize)))
        return bad;
    StateParts parts;
    if (Status bad = getParts(channels, side, order, parts)) return bad;
    *bytes = s32(parts.total);
    return StatusOk;
}

/// A state with its parts.
struct Memory {
    Memory(u8 *block, const StateParts &p) :
        state((State *)block), spec(block + p.spec), work(block + p.work), kernels((float *)(block + p.kernels)),
        inverses((Complex32f *)(block + p.inverses)), grid((Complex32f *)(block + p.grid))
    {
    }
    Status transform(Direction direction, s32 n) const
    {
        return transformImage({SpecKind::FftComplex, direction}, grid, 8 * n, grid, 8 * n, spec, work);
    }

    State *state;
    u8 *spec, *work;
    float *kernels;
    Complex32f *inverses, *grid;
};

template <int C>
Status init(u8 *block, const float *kernel, s32 side, s32 order, float threshold)
{
    if (Status bad = firstOf(notNull(kernel, block), failIf(side < 1, StatusBadSize), checkThreshold(threshold),
                             failIf(side > lengthOf(order), StatusBadSize)))
        return bad;
    StateParts parts;
    if (Status bad = getParts(C, side, order, parts)) return bad;
    const Memory m(aligned(block), parts);
    const s32 n = 1 << order;
    *m.state = {side, order, threshold, {}};
    if (Status bad = makeSpec(SpecKind::FftComplex, {n, n}, NormDivInverse, m.spec, m.work)) return bad;

    const ptrdiff_t taps = ptrdiff_t{side} * side, area = ptrdiff_t{n} * n;
    const auto counts = [=](float x) { return std::abs(x) > threshold; };
    for (int c = 0; c < C; ++c) {
        float *const copy = m.kernels + c * taps;
        std::memset((void *)m.grid, 0, std::size_t(area) * 8);
        bool any = false;
        for (ptrdiff_t i = 0; i < taps; ++i) {
            copy[i] = get(kernel + i * C + c);
            // Taps within the threshold stay zero in the grid, though the copy keeps them. With a
            // side of 3 and n = 8, tap 5 goes to row 1, column 2, which is element 10.
            if (!counts(copy[i])) continue;
            m.grid[i / side * n + i % side].re = copy[i], any = true;
        }
        m.state->nothing[c] = !any;
        if (Status bad = m.transform(Direction::Forward, n)) return bad;
        for (ptrdiff_t i = 0; i < area; ++i) {
            auto [re, im] = m.grid[i];
            if (threshold > std::abs(re)) re = 0;
            if (threshold > std::abs(im)) im = 0;
            const float square = re * re + im * im;
            // The reciprocal is the conjugate over the squared length: 3 + 4i gives 0.12 - 0.16i
            // if the threshold is below 3. Where neither part exceeds the threshold, the factor 1
            // leaves the image's bin as it is instead of magnifying it.
            m.inverses[c * area + i] =
                counts(re) || counts(im) ? Complex32f{re / square, -im / square} : Complex32f{1, 0};
        }
    }
    return StatusOk;
}

template <int C>
Status deconvolve(const float *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, u8 *block)
{
    if (Status bad = firstOf(notNull(src, dst, block), notEmpty(size))) return bad;
    const State state = *(const State *)aligned(block);
    const s32 n = 1 << state.order;
    if (Status bad = checkDeconvolution(size, state.side, {n, n}, srcStep, dstStep, C)) return bad;
    StateParts parts;
    if (Status bad = getParts(C, state.side, state.order, parts)) return bad;
    const Memory m(aligned(block), parts);
    const ptrdiff_t area = ptrdiff_t{n} * n;
    for (int c = 0; c < C; ++c) {
        const Channel<const float> from{{src + c, srcStep}, C};
        const Channel<float> to{{dst + c, dstStep}, C}, grid{{&m.grid->re, 8 * ptrdiff_t{n}}, 2};
        if (state.nothing[c]) {
            copyAbove(state.threshold, from, to, size);
            continue;
        }
        // makeFrame is handed the real parts only, so the imaginary ones left by an earlier
        // transform have to be cleared here.
        std::memset((void *)m.grid, 0, std::size_t(area) * 8);
        makeFrame(from, size, {m.kernels + c * ptrdiff_t{state.side} * state.side, state.side, state.threshold}, grid);
        if (Status bad = m.transform(Direction::Forward, n)) return bad;
        // The cast loses nothing: getParts has kept 8 bytes for each of these bins within a total
        // of 0x7FFFFFFF.
        ownMulInPlace_32fc(m.inverses + c * area, m.grid, s32(area));
        if (Status bad = m.transform(Direction::Inverse, n)) return bad;
        // The kernel lay at the top left, not around it: the image has moved there, too.
        copyAbove(state.threshold, {{grid.rows.first, grid.rows.step}, 2}, to, size);
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiDeconvFFTGetSize_32f, getSize)
AXOI_EXPORT(axoiDeconvFFTInit_32f_C1R, init<1>)
AXOI_EXPORT(axoiDeconvFFTInit_32f_C3R, init<3>)
AXOI_EXPORT(axoiDeconvFFT_32f_C1R, deconvolve<1>)
AXOI_EXPORT(axoiDeconvFFT_32f_C3R, deconvolve<3>)
