#include "core/control.h"
#include "core/convert.h"
#include "core/export.h"
#include "filter/WindowSums.h"
#include "volume/Bordered.h"

using namespace own;

namespace {

/// How sums are divided. Callers compare stored results, so each kernel keeps its way.
enum class Division {
    Quotient,
    Reciprocal,       // times a single
    CallersReciprocal // the same, but as the caller rounds; the others round to the nearest
};
Division divisionOf(const s32 *taps, VolumeSize kernel, s32 width, s32 divisor)
{
    if (divisor > 0 && !(divisor & (divisor - 1))) return Division::Quotient;
    s64 sum = 0;
    bool small = width >= 16 && std::min({kernel.width, kernel.height, kernel.depth}) >= 3;
    for (ptrdiff_t i = 0; i < ptrdiff_t(countOf(kernel)); ++i) {
        const s32 tap = get(taps + i);
        sum += tap, small &= tap >= -32767 && tap <= 32766;
    }
    if (small && sum <= 98301) return Division::CallersReciprocal;
    const s32 side = kernel.width;
    const bool cube = side == kernel.height && side == kernel.depth && (side == 3 || side == 5);
    return cube ? Division::Reciprocal : Division::Quotient;
}

using TurnedTaps = StoredTaps<double, s32, -1>;

/// Rows that are too short for vectors.
void filterRow(Volume<const s16> src, VolumePoint first, s32 width, const TurnedTaps &taps, s32 depth, s16 *to,
               const auto &divide)
{
    double sums[16]{};
    for (s32 x = 0; x < width; ++x) {
        s64 sum = 0;
        const s32 *tap = taps.first;
        for (s32 z = 0; z < depth; ++z)
            for (s32 y = 0; y < taps.height; ++y)
                for (s32 i = 0; i < taps.width; ++i)
                    sum += s64{get(tap--)} * get(src(first.z + z)(first.y + y) + first.x + x + i);
        sums[x] = double(sum);
    }
    const Vec<double> vectors[] = {load(sums), load(sums + 4), load(sums + 8), load(sums + 12)};
    s16 results[16];
    divide(results, vectors);
    std::memcpy(to, results, std::size_t(width) * sizeof(s16));
}

Status filter(Volume<const s16> src, Volume<s16> dst, VolumeSize size, const s32 *taps, VolumeSize kernel,
              VolumePoint anchor, s32 divisor)
{
    if (Status bad = firstOf(failIf(src.isNull() || dst.isNull() || !taps, StatusNullPointer), notEmpty(size),
                             notEmpty(kernel), failIf(!divisor, StatusBadSize)))
        return bad;
    const Division division = divisionOf(taps, kernel, size.width, divisor);
    const FloatControl control = division == Division::CallersReciprocal ? quietControl() : plainControl();
    const auto divide = wholeNumbers(
        [division, reciprocal = all(1 / float(divisor)), whole = all(double(float(divisor)))](const Vec<double> *sums) {
            if (division != Division::Quotient) return rounded(capped<s16>(toFloat(sums[0], sums[1]) * reciprocal));
            const auto quotient = [&](Vec<double> sum) { return capped<s16>(sum / whole); };
            return rounded(quotient(sums[0]), quotient(sums[1]));
        });
    const TurnedTaps turned{taps + ptrdiff_t(countOf(kernel)) - 1, kernel.width, kernel.height};
    src.step = wholeStep<s16>(src.step), dst.step = wholeStep<s16>(dst.step);
    const s32 x = anchor.x - kernel.width + 1, y = anchor.y - kernel.height + 1;
    for (s32 k = 0; k < size.depth; ++k) {
        const s32 z = k + anchor.z - kernel.depth + 1;
        if (size.width < 16) {
            for (s32 j = 0; j < size.height; ++j)
                filterRow(src, {x, y + j, z}, size.width, turned, kernel.depth, dst(k)(j), divide);
            continue;
        }
        const Rows<const s16> first{src(z)(y) + x, src.step};
        windowSums(Windows<s16>{&first, kernel.depth, 1, src.planeStep, src.planes ? src.planes + z : nullptr}, turned,
                   dst(k), size.width, size.height, divide);
    }
    return StatusOk;
}

Status filterBlock(const s16 *src, s32 srcStep, s32 srcPlaneStep, s16 *dst, s32 dstStep, s32 dstPlaneStep,
                   VolumeSize size, const s32 *taps, VolumeSize kernel, VolumePoint anchor, s32 divisor, u8 *)
{
    return filter({src, srcPlaneStep, srcStep}, {dst, dstPlaneStep, dstStep}, size, taps, kernel, anchor, divisor);
}
Status filterPlanes(const s16 *const *src, s32 srcStep, s16 *const *dst, s32 dstStep, VolumeSize size, const s32 *taps,
                    VolumeSize kernel, VolumePoint anchor, s32 divisor, u8 *)
{
    return filter({src, srcStep}, {dst, dstStep}, size, taps, kernel, anchor, divisor);
}

Status getBufferSize(VolumeSize size, VolumeSize kernel, s32 channels, s32 *bytes)
{
    if (Status bad =
            firstOf(notNull(bytes), notEmpty(size), notEmpty(kernel), failIf(channels != 1, StatusBadChannelCount)))
        return bad;
    const s64 pairs = (s64{kernel.width} + 1) / 2;
    const double sum = 32. * double(pairs) * kernel.height * kernel.depth + 4. * double(roundedUp(size.width, 16)) + 64;
    return giveSize(sum, bytes);
}

} // namespace

AXOI_EXPORT(axorFilterGetBufSize, getBufferSize)
AXOI_EXPORT(axorFilter_16s_C1PV, filterPlanes)
AXOI_EXPORT(axorFilter_16s_C1V, filterBlock)
