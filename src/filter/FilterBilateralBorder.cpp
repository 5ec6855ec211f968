/*
 * Offers the bilateral filter by radius instead of mask width, for bytes and floats with one or
 * three interleaved channels. The size query, init and filter run in that order and share the tag,
 * the radius and the size formulas. The filter reads the block, refuses one made for other types,
 * and leaves the pixels to bilateral.
 */
#include <cmath>

#include "axoi/filter.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/Bilateral.h"

using namespace own;

/// What an Init writes into the caller's block, at any address.
struct BilateralBorderSpec {
    u32 tag;
    s32 radius;
    float range, space;
};

namespace {

constexpr u32 tagOf(ElementType type, s32 channels)
{
    // Channels are 1 or 3, so the 8 that marks floats cannot collide with them.
    return 0x6B6C6210 + u32(type == ElementType32f) * 8 + u32(channels);
}

Status check(s32 kind, ImageSize size, s32 radius, ElementType type, s32 channels, s32 method)
{
    return firstOf(notEmpty(size), failIf(radius < 1, StatusBadMask),
                   failIf(kind != BilateralGauss || method != DistanceAbsolute, StatusUnsupportedCombination),
                   knownTypes<ElementType8u, ElementType32f>(type), knownChannels<1, 3>(channels));
}

double specBytes(s32 radius, ElementType type, s32 channels)
{
    // From this radius on, a disc has about 547 million points, whose four bytes apiece exceed
    // s32. The loop is skipped, and 1e10 points make the size too large at once.
    constexpr s32 tooLarge = 13200;
    double points = radius == 1 ? 1 : radius == 2 ? 3 : radius < tooLarge ? 0 : 1e10;
    // Counts the whole points of a disc row by row. Radius 3 gives 7 in the middle, 5 in each of
    // the four rows next to it and 1 in each outermost row: 29, so 29 * 4 + 44 = 160 bytes for
    // floats.
    if (points == 0)
        for (s32 y = -radius; y <= radius; ++y)
            points += 2 * std::floor(std::sqrt(double(radius) * radius - double(y) * y)) + 1;
    return type == ElementType8u ? (256 * channels + points) * 4 + 40 : points * 4 + 44;
}

double bufferBytes(ImageSize size, s32 radius, ElementType type, s32 channels)
{
    const double width = size.width, height = size.height, r = radius,
                 pixel = channels * (type == ElementType8u ? 1 : 4);
    const auto up = [](double bytes) { return std::ceil(bytes / 32) * 32; };
    const double more = type == ElementType32f && radius < 3 ? 2 * up(4 * (width + 1)) : 0;
    // An image smaller than the mask in one direction counts in full with its margins. Otherwise
    // strips do: 100 x 50 bytes with radius 2 take 640 + 2 * 224 + 2 * 128 = 1344.
    if (width < 2 * r + 1 || height < 2 * r + 1) return up((width + 2 * r) * (height + 2 * r) * pixel) + more;
    return up(3 * r * pixel * (std::max(width, height) + 2 * r)) + 2 * up(width * r * pixel) +
           2 * up(height * r * pixel) + more;
}

Status getBufferSize(s32 kind, ImageSize size, s32 radius, ElementType type, s32 channels, s32 method, s32 *specSize,
                     s32 *bufferSize)
{
    if (Status bad = firstOf(notNull(specSize, bufferSize), check(kind, size, radius, type, channels, method)))
        return bad;
    *specSize = *bufferSize = 0;
    // Kept apart so that the block's status is the one reported if both sizes are too large.
    const Status badSpec = giveSize(specBytes(radius, type, channels), specSize);
    return firstOf(badSpec, giveSize(bufferBytes(size, radius, type, channels), bufferSize));
}

Status init(s32 kind, ImageSize size, s32 radius, ElementType type, s32 channels, s32 method, float range, float space,
            BilateralBorderSpec *spec)
{
    s32 bytes;
    if (Status bad = firstOf(notNull(spec), check(kind, size, radius, type, channels, method))) return bad;
    // Only the status matters here; the bytes are not used.
    if (Status bad = giveSize(specBytes(radius, type, channels), &bytes)) return bad;
    put(spec, {tagOf(type, channels), radius, range, space});
    return StatusOk;
}

template <int C, class T>
Status filter(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, BorderMode border, const T *borderValue,
              const BilateralBorderSpec *block, u8 *buffer)
{
    constexpr ElementType type = elementType<T>;
    if (Status bad = firstOf(notNull(src, dst, block, buffer), notEmpty(size), knownBorder(border))) return bad;
    const BilateralBorderSpec spec = get(block);
    if (spec.tag != tagOf(type, C)) return StatusSpecMismatch;
    s32 bytes;
    if (Status bad = giveSize(bufferBytes(size, spec.radius, type, C), &bytes)) return bad;
    T constant[C]{};
    // A constant border without values is accepted and stays zero.
    if ((border & 15) == BorderConstant && borderValue) std::memcpy(constant, borderValue, sizeof constant);
    const Gaussians weights{spec.radius, true, false, spec.range, spec.space};
    bilateral<C, 1, T>({weights, &src, &srcStep, &dst, &dstStep, size, border, constant});
    return StatusOk;
}

} // namespace

AXOI_EXPORT_L(axoiFilterBilateralBorderGetBufferSize, getBufferSize)
AXOI_EXPORT_L(axoiFilterBilateralBorderInit, init)
AXOI_EXPORT(axoiFilterBilateralBorder_32f_C1R, filter<1>)
AXOI_EXPORT(axoiFilterBilateralBorder_32f_C3R, filter<3>)
AXOI_EXPORT_L(axoiFilterBilateralBorder_8u_C1R, filter<1>)
AXOI_EXPORT_L(axoiFilterBilateralBorder_8u_C3R, filter<3>)
