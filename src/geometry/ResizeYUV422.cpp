#include "core/export.h"
#include "geometry/PixelPairs.h"

using namespace own;

namespace {

using Pairs = Subsampled<ResizeTag422>;

constexpr Status holdsLines(ImageSize src) { return failIf(src.width < 4 || src.height < 2, StatusBadSize); }

Status getSize(ImageSize src, ImageSize dst, InterpolationKind kind, u32 antialiasing, s32 *specSize, s32 *initBufSize)
{
    const bool linear = kind == InterpolationLinear, other = !linear && kind != InterpolationNearest;
    if (Status bad = firstOf(Pairs::checkSizes(src, dst, specSize, initBufSize), knownInterpolation(kind),
                             failIf(other || (linear && antialiasing), StatusUnsupportedCombination),
                             linear ? holdsLines(src) : StatusOk))
        return bad;
    const s64 width = roundedUp(dst.width, 32), positions = width + width / 2 + roundedUp(dst.height, 32);
    if (Status bad = giveChromaSize(168 + (linear ? 8 : 4) * positions, specSize)) return bad;
    *initBufSize = 64;
    const Status cut = Pairs::cutSizes({src.width, 0}, {dst.width, 0});
    return cut ? cut : failIf(antialiasing, WarningAntialiasingIgnored);
}

template <InterpolationKind kind>
Status init(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = Pairs::checkSizes(src, dst, block)) return bad;
    s32 specSize, initBufSize;
    if (Status bad = getSize(src, dst, kind, 0, &specSize, &initBufSize); bad < 0) return bad;
    const s32 radius = kind == InterpolationLinear;
    const Status bad = buildSpec({ResizeTag422, kind, ElementType8u, ElementType32f, radius, src, dst}, block);
    return bad ? bad : Pairs::cutSizes(src, dst);
}

Status getBufferSize(const ResizeSpec *block, ImageSize tile, s32 *size)
{
    if (Status bad = firstOf(notNull(block, size), failIf(!tile.width || !tile.height, WarningNothingToDo))) return bad;
    const ResizeSpec &spec = *aligned(block);
    if (Status bad = firstOf(Pairs::isSpec(spec), Pairs::notTooSmall(tile))) return bad;
    const s64 width = tile.width, pairs = width / 2;
    s64 bytes = 4 * (roundedUp(tile.height, 32) + roundedUp(width, 32) + roundedUp(pairs, 32));
    if (spec.interpolation == InterpolationLinear)
        bytes += 4 * roundedUp(2 * width + 32, 32) + 8 * roundedUp(2 * pairs + 32, 32);
    const Status bad = giveChromaSize(bytes, size);
    return bad ? bad : Pairs::cutTile(spec, tile);
}

template <class Arithmetic>
Status resizeTile(const ResizeSpec &spec, const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImagePoint offset,
                  ImageSize size, BorderMode border)
{
    using W = typename Arithmetic::W;
    const FloatControl control = quietControl();
    const ImageSize inside = Pairs::even(insideOf(spec, offset, size));
    const Tile luminance(spec, offset, inside, border),
        chrominance(spec, halved(spec.x, spec.table<s32>(spec.x.index)), spec.y, {offset.x / 2, offset.y},
                    {inside.width / 2, inside.height}, border);
    resizePairs<Arithmetic>({luminance.y, luminance.x, chrominance.x}, Weights<W>(spec, spec.y),
                            Weights<W>(spec, spec.x), {src, srcStep}, {dst, dstStep});
    return Pairs::cutTile(spec, size);
}

Status resizeNearest(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                     const ResizeSpec *block, u8 *buffer)
{
    if (Status bad = Pairs::checkTile(InterpolationNearest, offset, size, block, src, dst, buffer)) return bad;
    return resizeTile<OneTap>(*aligned(block), src, srcStep, dst, dstStep, offset, size, BorderReplicate);
}

Status resizeLinear(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                    BorderMode border, const u8 *, const ResizeSpec *block, u8 *buffer)
{
    if (Status bad = firstOf(Pairs::checkTile(InterpolationLinear, offset, size, block, src, dst, buffer),
                             checkChromaBorder(border)))
        return bad;
    return resizeTile<Floating<u8>>(*aligned(block), src, srcStep, dst, dstStep, offset, size, border & 255);
}

} // namespace

AXOI_EXPORT(axoiResizeYUV422GetBorderSize, Pairs::getBorderSize)
AXOI_EXPORT(axoiResizeYUV422GetBufSize, getBufferSize)
AXOI_EXPORT(axoiResizeYUV422GetSize, getSize)
AXOI_EXPORT(axoiResizeYUV422GetSrcOffset, Pairs::getSrcOffset)
AXOI_EXPORT(axoiResizeYUV422GetSrcRoi, Pairs::getSrcRoi)
AXOI_EXPORT(axoiResizeYUV422LinearInit, init<InterpolationLinear>)
AXOI_EXPORT(axoiResizeYUV422Linear_8u_C2R, resizeLinear)
AXOI_EXPORT(axoiResizeYUV422NearestInit, init<InterpolationNearest>)
AXOI_EXPORT(axoiResizeYUV422Nearest_8u_C2R, resizeNearest)
