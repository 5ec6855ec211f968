#include "core/export.h"
#include "geometry/ResizeSpec.h"

using namespace own;

namespace {

constexpr s64 roundUp(s64 n) { return roundedUp(n, 32); }
constexpr Status fits(s64 size) { return failIf(size >= 0x7FFFFFFF, StatusSizeOverflow); }

bool hasFilter(InterpolationKind interpolation)
{
    return interpolation == InterpolationLinear || interpolation == InterpolationCubic ||
           interpolation == InterpolationLanczos;
}

/// The entries in a table of super-sampling: for each position of a period all source pixels that it may touch.
s64 superEntries(s32 src, s32 dst)
{
    const ResizeAxis axis(src, dst, 0);
    return axis.dstPeriod * (s64{1} + axis.srcPeriod / axis.dstPeriod + std::min(axis.srcPeriod % axis.dstPeriod, 2));
}

/// The taps of a position with antialiasing, whose kernels grow with the reduction.
s64 antialiasingTaps(s32 src, s32 dst, int taps)
{
    return src > dst ? 2 * s64(std::ceil(taps * (double(src) / dst))) : taps;
}

template <ElementType type>
Status getSize(ImageSize src, ImageSize dst, InterpolationKind interpolation, u32 antialiasing, s32 *specSize,
               s32 *initBufSize)
{
    if (Status bad = firstOf(checkSizes(src, dst, 1, specSize, initBufSize), knownInterpolation(interpolation)))
        return bad;
    return resizeSpecSize(src, dst, type, interpolation, antialiasing, specSize, initBufSize);
}

Status getSizeLong(ImageSize src, ImageSize dst, ElementType type, InterpolationKind interpolation, u32 antialiasing,
                   s32 *specSize, s32 *initBufSize)
{
    const bool wide = type == ElementType64f && interpolation == InterpolationLinear;
    if (Status bad = firstOf(checkSizes(src, dst, 1, specSize, initBufSize), knownInterpolation(interpolation),
                             usualType(type, wide), failIf(wide && antialiasing, StatusUnsupportedCombination),
                             checkLongSizes(src, dst)))
        return bad;
    return resizeSpecSize(src, dst, type, interpolation, antialiasing, specSize, initBufSize);
}

/// The forms of the other queries: for specifications of any element type, for those of 64f, and for those of _L
/// functions.
enum Form { Plain, Double, Long };

template <Form form>
Status hasForm(const ResizeSpec &spec)
{
    return failIf(spec.tag != resizeTag(form == Long) || (form == Double && spec.weightType != ElementType64f),
                  StatusSpecMismatch);
}

s64 bufferSize(const ResizeSpec &spec, ImageSize tile, s64 channels)
{
    const ResizeAxis &x = spec.x, &y = spec.y;
    const s64 width = std::min(tile.width, x.dstLength), height = std::min(tile.height, y.dstLength);
    const bool wide = spec.weightType == ElementType64f;
    const s64 row = roundUp((wide ? 8 : 4) * channels * width);
    s64 size = 64 + roundUp(4 * height) + roundUp(4 * width);
    if (spec.interpolation == InterpolationSuper) {
        const s64 rows = std::min(tile.height, y.dstPeriod),
                  pixels = std::min(s64(float(x.srcPeriod) * float(width) / float(x.dstPeriod) + 3), s64{x.srcLength});
        size += 64 + 4 * rows * (1 + channels * roundUp(pixels + 1));
    } else if (hasFilter(spec.interpolation)) {
        size += 2 * y.radius * row;
        if (wide)
            size += row + roundUp(spec.interpolation == InterpolationLinear ? 8 * y.radius + 8 : 2 * y.radius + 1);
        if (spec.antialiasing) {
            size += roundUp(8 * y.radius + 4) + row;
            for (const ResizeAxis &axis : {x, y})
                size +=
                    roundUp(s64{8} * axis.radius * axis.countBefore) + roundUp(s64{8} * axis.radius * axis.countAfter);
        }
    }
    return size;
}

template <Form form>
Status getBufferSize(const ResizeSpec *block, ImageSize tile, u32 channels, s32 *size)
{
    if (Status bad = firstOf(notNull(block, size), failIf(!tile.width || !tile.height, WarningNothingToDo))) return bad;
    const ResizeSpec &spec = *aligned(block);
    if (Status bad = firstOf(hasForm<form>(spec), knownChannels<1, 3, 4>(channels), notEmpty(tile))) return bad;
    const s64 bytes = bufferSize(spec, tile, channels);
    const Status status = fits(bytes);
    if (!status) *size = s32(bytes);
    else if (form != Long) *size = 0;
    return status ? status : notLarger(spec, tile);
}

template <Form form>
Status getBorderSize(const ResizeSpec *block, BorderSize *border)
{
    if (Status bad = notNull(block, border)) return bad;
    const ResizeSpec &spec = *aligned(block);
    if (Status bad = hasForm<form>(spec)) return bad;
    *border = {spec.x.radius, spec.y.radius, spec.x.radius, spec.y.radius};
    return StatusOk;
}

/// Where the source region of a tile begins that begins at this position, and where one ends that ends before it.
s32 srcBegin(const ResizeSpec &spec, const ResizeAxis &axis, double shift, s32 position)
{
    if (spec.interpolation != InterpolationSuper) return axis.srcOffset(position);
    if (!spec.moved()) return s32(s64{position} * axis.srcPeriod / axis.dstPeriod);
    if (position == 0) return 0;
    return s32(std::floor(std::max((position - shift) * axis.srcPeriod / axis.dstPeriod, 0.0) + 1e-10));
}
s32 srcEnd(const ResizeSpec &spec, const ResizeAxis &axis, double shift, s32 position)
{
    if (spec.interpolation != InterpolationSuper)
        return position == axis.dstLength ? axis.srcLength : spec.table<s32>(axis.index)[position - 1] + 1;
    if (!spec.moved()) return s32((s64{position} * axis.srcPeriod + axis.dstPeriod - 1) / axis.dstPeriod);
    const double end = (position - shift) * axis.srcPeriod / axis.dstPeriod;
    return s32(std::ceil(std::min<double>(axis.srcLength, end) - 1e-10));
}

template <Form form>
Status getSrcOffset(const ResizeSpec *block, ImagePoint dstOffset, ImagePoint *srcOffset)
{
    if (Status bad = notNull(block, srcOffset)) return bad;
    const ResizeSpec &spec = *aligned(block);
    if (Status bad = firstOf(hasForm<form>(spec), beginsInside(spec, dstOffset))) return bad;
    *srcOffset = tileSource(spec, dstOffset);
    return StatusOk;
}

template <Form form>
Status getSrcRoi(const ResizeSpec *block, ImagePoint dstOffset, ImageSize dstSize, ImagePoint *srcOffset,
                 ImageSize *srcSize)
{
    if (Status bad = firstOf(notNull(block, srcOffset, srcSize), notEmpty(dstSize))) return bad;
    const ResizeSpec &spec = *aligned(block);
    if (Status bad = firstOf(hasForm<form>(spec), beginsInside(spec, dstOffset))) return bad;
    const ImageSize inside = insideOf(spec, dstOffset, dstSize);
    *srcOffset = tileSource(spec, dstOffset);
    *srcSize = {srcEnd(spec, spec.x, spec.shiftX, dstOffset.x + inside.width) - srcOffset->x,
                srcEnd(spec, spec.y, spec.shiftY, dstOffset.y + inside.height) - srcOffset->y};
    return notLarger(spec, dstSize);
}

} // namespace

Status own::resizeSpecSize(ImageSize src, ImageSize dst, ElementType type, InterpolationKind interpolation,
                           bool antialiasing, s32 *specSize, s32 *initBufSize)
{
    const bool wide = type == ElementType64f, filter = hasFilter(interpolation);
    if (!interpolation || (wide && !(antialiasing ? filter : interpolation == InterpolationLinear)))
        return StatusUnsupportedCombination;

    const s64 w = dst.width, h = dst.height, positions = roundUp(w) + roundUp(h);
    const int taps = interpolation == InterpolationLinear ? 2 : interpolation == InterpolationCubic ? 4 : 6;
    s64 spec = 64 + 264 + 4 * positions, init = 64;
    ImageSize least = {1, 1};
    if (filter) {
        least.width = least.height = std::min(taps, 4);
        if (antialiasing) {
            const int size = wide ? 8 : 4;
            spec += roundUp(size * w * antialiasingTaps(src.width, dst.width, taps)) +
                    roundUp(size * h * antialiasingTaps(src.height, dst.height, taps));
            if (taps == 2 && src.width <= dst.width) spec += roundUp(size * w);
            init += 8 * positions;
        } else if (taps == 2) {
            spec += wide ? 8 * positions - 8 : 4 * positions;
        } else {
            const int more = taps == 4 ? 96 : 160;
            spec += 4 * (roundUp(taps * w + more) + roundUp(taps * h + more));
            init += 4 * positions;
        }
    } else if (interpolation == InterpolationSuper) {
        least = dst;
        const s64 x = superEntries(src.width, dst.width), y = superEntries(src.height, dst.height);
        spec = 64 + 264 + 4 * (roundUp(x) + x + y + roundUp(y));
    }
    if (Status bad = firstOf(failIf(src.width < least.width || src.height < least.height, StatusBadSize), fits(spec),
                             fits(init)))
        return bad;
    *specSize = s32(spec), *initBufSize = s32(init);
    return failIf(antialiasing && !filter, WarningAntialiasingIgnored);
}

ImagePoint own::tileSource(const ResizeSpec &spec, ImagePoint dst)
{
    return {srcBegin(spec, spec.x, spec.shiftX, dst.x), srcBegin(spec, spec.y, spec.shiftY, dst.y)};
}

AXOI_EXPORT(axoiResizeGetSize_8u, getSize<ElementType8u>)
AXOI_EXPORT(axoiResizeGetSize_16u, getSize<ElementType8u>)
AXOI_EXPORT(axoiResizeGetSize_16s, getSize<ElementType8u>)
AXOI_EXPORT(axoiResizeGetSize_32f, getSize<ElementType8u>)
AXOI_EXPORT(axoiResizeGetSize_64f, getSize<ElementType64f>)
AXOI_EXPORT(axoiResizeGetSize_L, getSizeLong)
AXOI_EXPORT(axoiResizeGetBufferSize_8u, getBufferSize<Plain>)
AXOI_EXPORT(axoiResizeGetBufferSize_16u, getBufferSize<Plain>)
AXOI_EXPORT(axoiResizeGetBufferSize_16s, getBufferSize<Plain>)
AXOI_EXPORT(axoiResizeGetBufferSize_32f, getBufferSize<Plain>)
AXOI_EXPORT(axoiResizeGetBufferSize_64f, getBufferSize<Double>)
AXOI_EXPORT(axoiResizeGetBufferSize_L, getBufferSize<Long>)
AXOI_EXPORT(axoiResizeGetBorderSize_8u, getBorderSize<Plain>)
AXOI_EXPORT(axoiResizeGetBorderSize_16u, getBorderSize<Plain>)
AXOI_EXPORT(axoiResizeGetBorderSize_16s, getBorderSize<Plain>)
AXOI_EXPORT(axoiResizeGetBorderSize_32f, getBorderSize<Plain>)
AXOI_EXPORT(axoiResizeGetBorderSize_64f, getBorderSize<Double>)
AXOI_EXPORT(axoiResizeGetBorderSize_L, getBorderSize<Long>)
AXOI_EXPORT(axoiResizeGetSrcOffset_8u, getSrcOffset<Plain>)
AXOI_EXPORT(axoiResizeGetSrcOffset_16u, getSrcOffset<Plain>)
AXOI_EXPORT(axoiResizeGetSrcOffset_16s, getSrcOffset<Plain>)
AXOI_EXPORT(axoiResizeGetSrcOffset_32f, getSrcOffset<Plain>)
AXOI_EXPORT(axoiResizeGetSrcOffset_64f, getSrcOffset<Double>)
AXOI_EXPORT(axoiResizeGetSrcOffset_L, getSrcOffset<Long>)
AXOI_EXPORT(axoiResizeGetSrcRoi_8u, getSrcRoi<Plain>)
AXOI_EXPORT(axoiResizeGetSrcRoi_16u, getSrcRoi<Plain>)
AXOI_EXPORT(axoiResizeGetSrcRoi_16s, getSrcRoi<Plain>)
AXOI_EXPORT(axoiResizeGetSrcRoi_32f, getSrcRoi<Plain>)
AXOI_EXPORT(axoiResizeGetSrcRoi_64f, getSrcRoi<Double>)
AXOI_EXPORT(axoiResizeGetSrcRoi_L, getSrcRoi<Long>)
