#include "core/export.h"
#include "geometry/Kernels.h"
#include "geometry/PixelPairs.h"

using namespace own;

namespace {

constexpr s64 roundedDown(s64 n, s64 step) { return n / step * step; }

constexpr Status knownKind(SampleInterpolation kind)
{
    return failIf(kind != SampleNearest && kind != SampleLinear && kind != SampleCubic && kind != SampleCatmullRom &&
                      kind != SampleLanczos,
                  StatusBadInterpolation);
}
constexpr Status checkRegion(s32 width, s32 height) { return failIf(width < 2 || height < 1, StatusBadSize); }

Status getBufferSize(ImageRect region, ImageSize dst, SampleInterpolation kind, s32 *size)
{
    if (Status bad = firstOf(checkRegion(region.width, region.height), checkRegion(dst.width, dst.height),
                             knownKind(kind), notNull(size)))
        return bad;
    const s64 w = dst.width & ~1, h = dst.height, w16 = roundedUp(w, 16), pairs16 = roundedUp(w / 2, 16),
              h16 = roundedUp(h, 16), pairRow = roundedDown(8 * w + 252, 128);
    s64 bytes = 4 * (pairs16 + w16 + h16) + 64;
    if (kind == SampleLinear) bytes += pairRow + 4 * w16 + 8 * roundedUp(w, 32) + 4 * h16 + 4 * pairs16;
    else if (kind == SampleLanczos)
        bytes += 4 * (2 * roundedDown(6 * w + 191, 32) + 3 * roundedDown(3 * w + 95, 32) + w16 + pairs16 +
                      roundedDown(6 * h + 191, 32) + h16);
    else if (kind != SampleNearest)
        bytes += 2 * roundedDown(16 * w + 508, 128) + 3 * pairRow + 4 * w16 + 4 * pairs16 +
                 roundedDown(16 * h + 508, 128) + 4 * h16;
    const Status bad = giveSize(bytes, size);
    return bad ? bad : failIf(region.x % 2 || region.width % 2 || dst.width % 2, WarningOddSize);
}

/// The part of an image's axis that becomes a destination's. Taps may lie beside it in the image.
struct Part {
    s32 imageLength, first, length, dstLength;
    double ratio;
};

template <class Arithmetic, class Kernel>
void resizeRegion(const Part &x, const Part &y, Rows<const u8> src, Rows<u8> dst, u8 *buffer, const Kernel &kernel)
{
    Scratch memory(buffer);
    constexpr bool nearest = Arithmetic::taps == 1;
    const auto placeOf = [](const Part &part, s32 first, s32 length, s32 i) {
        const double at = std::fma(i + 0.5, part.ratio, nearest ? -1e-10 : -0.5), before = std::floor(at);
        const s32 place = first + s32(before);
        return std::pair(nearest ? std::clamp(place, 0, length - 1) : place, at - before);
    };
    const auto axis = [&](const Part &part) {
        return BufferedAxis<Arithmetic>(memory, part.imageLength, part.dstLength, kernel,
                                        [&](s32 i) { return placeOf(part, part.first, part.imageLength, i); });
    };
    const auto rows = axis(y), columns = axis(x);
    // The pairs lie as the pixels of the same numbers do, from the region's first pair on.
    s32 *const pairs = memory.take<s32>(x.dstLength / 2, 4);
    for (s32 i = 0; i < x.dstLength / 2; ++i) pairs[i] = placeOf(x, x.first / 2, x.imageLength / 2, i).first;
    const TileAxis chrominance(halved(columns.axis, pairs), pairs, 0, x.dstLength / 2, BorderReplicate, 0, 0);
    resizePairs<Arithmetic>({rows.tile(), columns.tile(), chrominance}, rows.weights, columns.weights, src, dst);
}

Status resize(const u8 *src, ImageSize srcSize, s32 srcStep, ImageRect region, u8 *dst, s32 dstStep, ImageSize dstSize,
              SampleInterpolation kind, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, buffer), checkRegion(srcSize.width, srcSize.height),
                             checkRegion(region.width, region.height), checkRegion(dstSize.width, dstSize.height),
                             knownKind(kind)))
        return bad;
    const auto misses = [](s32 first, s32 length, s32 image) { return first >= image || s64{first} + length <= 0; };
    if (misses(region.x, region.width, srcSize.width) || misses(region.y, region.height, srcSize.height))
        return WarningSourceOutside;
    s32 size;
    if (Status bad = getBufferSize(region, dstSize, kind, &size); bad < 0) return bad;

    const FloatControl control = quietControl();
    const auto cut = [](s32 first, s32 length, s32 image) { return s32(std::min(s64{length}, s64{image} - first)); };
    const s32 width = cut(region.x, region.width, srcSize.width), height = cut(region.y, region.height, srcSize.height),
              even = dstSize.width & ~1;
    // Other kinds than the nearest know only whole pairs.
    const bool nearest = kind == SampleNearest;
    const Part x{nearest ? srcSize.width : srcSize.width & ~1, region.x & ~1, width, even,
                 nearest ? double(width) / dstSize.width : double(width & ~1) / even},
        y{srcSize.height, region.y, height, dstSize.height, double(height) / dstSize.height};
    const auto run = [&]<class Arithmetic>(Arithmetic, const auto &kernel) {
        resizeRegion<Arithmetic>(x, y, {src, srcStep}, {dst, dstStep}, buffer, kernel);
    };
    if (nearest) run(OneTap(), LineKernel());
    else if (kind == SampleLinear) run(Floating<u8>(), LineKernel());
    else if (kind == SampleCubic) run(Weighted<u8, 4>(), PointsKernel());
    else if (kind == SampleCatmullRom) run(Weighted<u8, 4>(), CubicKernel(0, 0.5));
    else run(Weighted<u8, 6>(), LanczosKernel<3>());
    return failIf(region.x % 2 || srcSize.width % 2 || width % 2 || dstSize.width % 2, WarningOddSize);
}

} // namespace

AXOI_EXPORT(axoiResizeYCbCr422GetBufSize, getBufferSize)
AXOI_EXPORT(axoiResizeYCbCr422_8u_C2R, resize)
