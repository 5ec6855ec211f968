#include "core/export.h"
#include "geometry/AreaMeans.h"
#include "geometry/Chrominance.h"
#include "geometry/Taps.h"

using namespace own;

namespace {

using TwoPlanes = Subsampled<ResizeTag420>;

/// The pixels that a period of area means may touch.
s64 areaEntries(const ResizeAxis &axis, s32 length)
{
    return length / axis.dstPeriod + std::min(length % axis.dstPeriod, 2);
}

Status getSize(ImageSize src, ImageSize dst, InterpolationKind kind, u32 antialiasing, s32 *specSize, s32 *initBufSize)
{
    if (Status bad = firstOf(TwoPlanes::checkSizes(src, dst, specSize, initBufSize), knownInterpolation(kind)))
        return bad;
    const ImageSize from = TwoPlanes::even(src), to = TwoPlanes::even(dst);
    const s64 positions = roundedUp(to.width, 32) + roundedUp(to.height, 32);
    s64 spec = 264 + 4 * positions, init = 0;
    if (kind == InterpolationLanczos) {
        if (Status bad = firstOf(failIf(antialiasing, StatusUnsupportedCombination),
                                 failIf(src.width < 8 || src.height < 8, StatusBadSize)))
            return bad;
        const auto weights = [](s64 n) { return (6 * n + 193) / 32 * 32; };
        spec += 4 * (weights(to.width) + weights(to.height)), init = 4 * positions;
    } else if (kind == InterpolationSuper) {
        if (src.width < dst.width || src.height < dst.height) return StatusBadSize;
        for (const ResizeAxis &axis : {ResizeAxis(from.width, to.width, 0), ResizeAxis(from.height, to.height, 0)}) {
            const s64 taps = axis.srcPeriod / axis.dstPeriod + std::min(axis.srcPeriod % axis.dstPeriod, 2),
                      entries = taps * axis.dstPeriod;
            spec += 4 * (entries + roundedUp(entries, 32));
        }
    } else {
        return StatusUnsupportedCombination;
    }
    s32 specBytes, initBytes;
    if (Status bad = firstOf(giveChromaSize(spec, &specBytes), giveChromaSize(init, &initBytes))) return bad;
    *specSize = specBytes, *initBufSize = initBytes;
    const Status cut = TwoPlanes::cutSizes(src, dst);
    return cut ? cut : failIf(antialiasing, WarningAntialiasingIgnored);
}

Status initLanczos(ImageSize src, ImageSize dst, u32 lobes, ResizeSpec *block, u8 *initBuffer)
{
    if (Status bad = firstOf(TwoPlanes::checkSizes(src, dst, block, initBuffer), checkLobes(lobes),
                             failIf(std::min(src.width, src.height) < s32(4 * lobes), StatusBadSize)))
        return bad;
    const Status bad = buildSpec({ResizeTag420, InterpolationLanczos, ElementType8u, ElementType32f, s32(lobes),
                                  TwoPlanes::even(src), TwoPlanes::even(dst)},
                                 block);
    return bad ? bad : TwoPlanes::cutSizes(src, dst);
}

Status initSuper(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = firstOf(TwoPlanes::checkSizes(src, dst, block),
                             failIf(src.width < dst.width || src.height < dst.height, StatusBadSize)))
        return bad;
    s32 specSize, initBufSize;
    if (Status bad = getSize(src, dst, InterpolationSuper, 0, &specSize, &initBufSize); bad < 0) return bad;
    new (aligned(block)) ResizeSpec(ResizeTag420, InterpolationSuper, ElementType8u, ElementType32f, 0,
                                    TwoPlanes::even(src), TwoPlanes::even(dst));
    return TwoPlanes::cutSizes(src, dst);
}

Status getBufferSize(const ResizeSpec *block, ImageSize tile, s32 *size)
{
    if (Status bad = firstOf(notNull(block, size), failIf(!tile.width || !tile.height, WarningNothingToDo))) return bad;
    const ResizeSpec &spec = *aligned(block);
    if (Status bad = firstOf(TwoPlanes::isSpec(spec), TwoPlanes::notTooSmall(tile))) return bad;
    const s64 width = std::min(spec.x.dstLength, tile.width & ~1),
              height = std::min(spec.y.dstLength, tile.height & ~1);
    s64 bytes = 4 * (roundedUp(height, 32) + roundedUp(width, 32));
    if (spec.interpolation == InterpolationLanczos) {
        bytes += 4 * (spec.x.radius == 2 ? (4 * width + 127) / 32 * 32 : (6 * width + 191) / 32 * 32);
    } else {
        const s64 pixels = std::min<s64>(areaEntries(spec.x, s32(width)) * spec.x.srcPeriod, spec.x.srcLength);
        bytes += 4 * spec.y.dstPeriod * (1 + 2 * roundedUp(pixels, 32));
    }
    const Status bad = giveChromaSize(bytes, size);
    return bad ? bad : TwoPlanes::cutTile(spec, tile);
}

/// Calls resize(layout, x, y, offset, size, src, dst) for each plane. The sources begin with an even pixel, which may
/// lie one before the tile's.
template <class F>
void inPlanes(const ResizeSpec &spec, ImagePoint offset, ImageSize tile, Rows<const u8> srcY, Rows<const u8> srcC,
              Rows<u8> dstY, Rows<u8> dstC, F resize)
{
    const ImageSize size = TwoPlanes::even(insideOf(spec, offset, tile));
    const ImagePoint origin = tileSource(spec, offset);
    resize(std::integral_constant<int, 1>(), spec.x, spec.y, offset, size,
           Rows{srcY(origin.y & 1) + (origin.x & 1), srcY.step}, dstY);
    const auto half = [&](const ResizeAxis &axis) {
        return spec.interpolation == InterpolationSuper ? ResizeAxis(axis.srcLength / 2, axis.dstLength / 2, 0)
                                                        : halved(axis, spec.table<s32>(axis.index));
    };
    resize(std::integral_constant<int, 2>(), half(spec.x), half(spec.y), ImagePoint{offset.x / 2, offset.y / 2},
           ImageSize{size.width / 2, size.height / 2}, srcC, dstC);
}

Status resizeLanczos(const u8 *srcY, s32 srcYStep, const u8 *srcC, s32 srcCStep, u8 *dstY, s32 dstYStep, u8 *dstC,
                     s32 dstCStep, ImagePoint offset, ImageSize size, BorderMode border, const u8 *,
                     const ResizeSpec *block, u8 *buffer)
{
    if (Status bad =
            firstOf(TwoPlanes::checkTile(InterpolationLanczos, offset, size, block, srcY, srcC, dstY, dstC, buffer),
                    checkChromaBorder(border)))
        return bad;
    const ResizeSpec &spec = *aligned(block);
    const FloatControl control = quietControl();
    const auto plane = [&]<int Channels>(std::integral_constant<int, Channels>, const ResizeAxis &x,
                                         const ResizeAxis &y, ImagePoint offset, ImageSize size, Rows<const u8> src,
                                         Rows<u8> dst) {
        const Tile tile(spec, x, y, offset, size, border & 255);
        const auto run = [&]<class Arithmetic>(Arithmetic) {
            resample<Arithmetic, Arithmetic, Channels>(tile, {spec, spec.y}, {spec, spec.x}, src, dst, buffer);
        };
        if (spec.x.radius == 2) run(Weighted<u8, 4>());
        else run(Weighted<u8, 6>());
    };
    inPlanes(spec, offset, size, {srcY, srcYStep}, {srcC, srcCStep}, {dstY, dstYStep}, {dstC, dstCStep}, plane);
    return TwoPlanes::cutTile(spec, size);
}

Status resizeSuper(const u8 *srcY, s32 srcYStep, const u8 *srcC, s32 srcCStep, u8 *dstY, s32 dstYStep, u8 *dstC,
                   s32 dstCStep, ImagePoint offset, ImageSize size, const ResizeSpec *block, u8 *buffer)
{
    if (Status bad = TwoPlanes::checkTile(InterpolationSuper, offset, size, block, srcY, srcC, dstY, dstC, buffer))
        return bad;
    const ResizeSpec &spec = *aligned(block);
    const FloatControl control = quietControl();
    const auto plane = [&]<int Channels>(std::integral_constant<int, Channels>, const ResizeAxis &x,
                                         const ResizeAxis &y, ImagePoint offset, ImageSize size, Rows<const u8> src,
                                         Rows<u8> dst) {
        const auto first = [](const ResizeAxis &axis, s32 at) {
            return s32(s64{at} * axis.srcPeriod / axis.dstPeriod);
        };
        reduceTile<Channels == 1 ? C1 : C2>(x, y, offset, size, src, {first(x, offset.x), first(y, offset.y)}, dst,
                                            buffer);
    };
    inPlanes(spec, offset, size, {srcY, srcYStep}, {srcC, srcCStep}, {dstY, dstYStep}, {dstC, dstCStep}, plane);
    return TwoPlanes::cutTile(spec, size);
}

} // namespace

AXOI_EXPORT(axoiResizeYUV420GetBorderSize, TwoPlanes::getBorderSize)
AXOI_EXPORT(axoiResizeYUV420GetBufferSize, getBufferSize)
AXOI_EXPORT(axoiResizeYUV420GetSize, getSize)
AXOI_EXPORT(axoiResizeYUV420GetSrcOffset, TwoPlanes::getSrcOffset)
AXOI_EXPORT(axoiResizeYUV420GetSrcRoi, TwoPlanes::getSrcRoi)
AXOI_EXPORT(axoiResizeYUV420LanczosInit, initLanczos)
AXOI_EXPORT(axoiResizeYUV420Lanczos_8u_P2R, resizeLanczos)
AXOI_EXPORT(axoiResizeYUV420SuperInit, initSuper)
AXOI_EXPORT(axoiResizeYUV420Super_8u_P2R, resizeSuper)
