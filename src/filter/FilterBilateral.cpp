/*
 * Checks the arguments of a bilateral filter, describes the filter in a small block and runs it on
 * bytes, floats or doubles, with one channel, three interleaved ones or three planes. Callers ask
 * for the sizes, let init fill the block and then filter. filterPixels and filterPlanes test the
 * pointers and meet in filter, which compares the block's tag with its own types before it hands
 * the work to bilateral. Sizes are worked out in double precision, so large images do not overflow
 * s32 on the way to giveSize.
 */
#include <cmath>

#include "axoi/filter.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/Bilateral.h"

using namespace own;

/// What an Init writes into the caller's block, at any address.
struct BilateralSpec {
    // Ties the block to one element type and channel count; filter refuses a block whose tag
    // differs.
    u32 tag;
    // Half the mask's side, rounded down: 5 across gives 2, and filter gets 5 back as 2 * 2 + 1.
    s32 radius, isSquared, unused;
    double range, space;
};

namespace {

// Channels are 1 or 3 here, so steps of four between the types keep all the tags apart.
constexpr u32 tagOf(ElementType type, s32 channels) { return 0x6C746220 + u32(type) * 4 + u32(channels); }

Status isGauss(s32 kind) { return failIf(kind != BilateralGauss, StatusUnsupportedCombination); }
Status isOdd(s32 across) { return failIf(across < 1 || across % 2 == 0, StatusBadMask); }
// A squared distance needs three channels; the absolute one goes with one or three.
Status check(ElementType type, s32 channels, s32 method)
{
    return firstOf(knownTypes<ElementType8u, ElementType32f, ElementType64f>(type), knownChannels<1, 3>(channels),
                   failIf(method != DistanceAbsolute && !(method == DistanceSquared && channels == 3),
                          StatusUnsupportedCombination));
}

// A mask of floats 5 across takes 25 * 4 = 100 bytes, rounded up to 128, plus 127: 255. Bytes add
// a table. Even the least result, 191, exceeds the 32 bytes that init writes.
double specBytes(double across, ElementType type, s32 channels, s32 method)
{
    const double table = type != ElementType8u ? 0 : channels == 3 && method == DistanceSquared ? 786432 : 3072;
    return std::ceil(across * across * (type == ElementType64f ? 8 : 4) / 64) * 64 + 127 + table;
}

double bufferBytes(ImageSize size, double across, ElementType type, s32 channels)
{
    const double width = size.width, height = size.height, r = (across - 1) / 2,
                 pixel = channels * (type == ElementType8u    ? 1
                                     : type == ElementType32f ? 4
                                                              : 8);
    // A mask that reaches the image's width or height counts the whole image with its margins,
    // even if it is 1 across, so this test comes first. Otherwise a strip is enough: 100 x 50
    // bytes with 5 across give 104 * 6 = 624.
    const double pixels = across >= width || across >= height ? (width + across - 1) * (height + across - 1)
                          : across == 1                       ? 0
                                        : (std::max(width, height) + across - 1) * (across + r - 1);
    // The 624 bytes from above become 640, and then 11 * 64 + 63 = 767.
    return std::floor((std::ceil(pixels * pixel / 32) * 32 + 95) / 64) * 64 + 63;
}

Status getBufferSize_L(s32 kind, ImageSize size, s32 across, ElementType type, s32 channels, s32 method, s32 *specSize,
                       s32 *bufferSize)
{
    if (Status bad = firstOf(isGauss(kind), isOdd(across), notEmpty(size), check(type, channels, method),
                             notNull(specSize, bufferSize)))
        return bad;
    *bufferSize = 0;
    // The buffer's size is written before the other is tried, so it can be set although the call
    // fails.
    if (Status bad = giveSize(bufferBytes(size, across, type, channels), bufferSize)) return bad;
    *specSize = 0;
    return giveSize(specBytes(across, type, channels, method), specSize);
}
/// Here null pointers come first, and nothing is written unless all went well.
Status getBufferSize(s32 kind, ImageSize size, s32 across, ElementType type, s32 channels, s32 method, s32 *specSize,
                     s32 *bufferSize)
{
    // Locals take the results, so a failure halfway leaves the caller's values as they were.
    s32 spec, buffer;
    if (Status bad = firstOf(notNull(specSize, bufferSize),
                             getBufferSize_L(kind, size, across, type, channels, method, &spec, &buffer)))
        return bad;
    *specSize = spec, *bufferSize = buffer;
    return StatusOk;
}

Status init(s32 kind, ImageSize size, s32 across, ElementType type, s32 channels, s32 method, double range,
            double space, BilateralSpec *spec)
{
    s32 bytes;
    if (Status bad =
            firstOf(notNull(spec), notEmpty(size), isOdd(across), isGauss(kind), check(type, channels, method)))
        return bad;
    // Worked out for its status alone: a mask whose size does not fit is refused here as in the
    // query.
    if (Status bad = giveSize(specBytes(across, type, channels, method), &bytes)) return bad;
    put(spec, {tagOf(type, channels), across / 2, method == DistanceSquared, 0, range, space});
    return StatusOk;
}

/// The pointers are tested. Planes are images of one channel.
template <int C, int planes, class T>
Status filter(const T *const *src, const s32 *srcStep, T *const *dst, const s32 *dstStep, ImageSize size,
              BorderMode border, const T *borderValue, const BilateralSpec *block)
{
    constexpr ElementType type = elementType<T>;
    constexpr int channels = C * planes;
    const bool isConstant = (border & 15) == BorderConstant;
    bool badSource = false, badDestination = false;
    // A source step needs to be positive, while a destination step must hold a row. The product is
    // taken in 64 bits, as width times channels times bytes can exceed s32.
    for (int p = 0; p < planes; ++p)
        badSource |= srcStep[p] < 1, badDestination |= dstStep[p] < s64{size.width} * C * int{sizeof(T)};
    if (Status bad = firstOf(failIf(isConstant && !borderValue, StatusNullPointer), notEmpty(size),
                             failIf(badSource || badDestination, StatusBadStep), knownBorder(border)))
        return bad;
    const BilateralSpec spec = get(block);
    if (spec.tag != tagOf(type, channels)) return StatusSpecMismatch;
    s32 bytes;
    const s32 across = 2 * spec.radius + 1;
    // The block does not record an image size, so this image may be larger than the one given to
    // init, and the limit is tested again.
    if (Status bad = giveSize(bufferBytes(size, across, type, channels), &bytes)) return bad;

    // Has a value for every channel, also where the channels are planes, and stays zero unless the
    // border is constant.
    T constant[channels]{};
    if (isConstant) std::memcpy(constant, borderValue, sizeof constant);
    const Gaussians weights{spec.radius, false, spec.isSquared != 0, spec.range, spec.space};
    bilateral<C, planes, T>({weights, src, srcStep, dst, dstStep, size, border, constant});
    return StatusOk;
}

template <int C, class T>
Status filterPixels(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, BorderMode border,
                    const T *borderValue, const BilateralSpec *spec, u8 *buffer)
{
    // The buffer must be there, but it is not passed on.
    if (Status bad = notNull(src, dst, spec, buffer)) return bad;
    return filter<C, 1>(&src, &srcStep, &dst, &dstStep, size, border, borderValue, spec);
}
template <class T>
Status filterPlanes(const T *const *src, const s32 *srcStep, T *const *dst, const s32 *dstStep, ImageSize size,
                    BorderMode border, const T *borderValue, const BilateralSpec *spec, u8 *buffer)
{
    if (Status bad = notNull(src, srcStep, dst, dstStep, spec, buffer)) return bad;
    // Reads the arrays' elements, so it has to follow the test of the arrays themselves.
    if (Status bad = notNull(src[0], src[1], src[2], dst[0], dst[1], dst[2])) return bad;
    return filter<1, 3>(src, srcStep, dst, dstStep, size, border, borderValue, spec);
}

} // namespace

AXOI_EXPORT(axoiFilterBilateralGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiFilterBilateralGetBufferSize_L, getBufferSize_L)
AXOI_EXPORT_L(axoiFilterBilateralInit, init)
AXOI_EXPORT_L(axoiFilterBilateral_32f_C1R, filterPixels<1>)
AXOI_EXPORT_L(axoiFilterBilateral_32f_C3R, filterPixels<3>)
AXOI_EXPORT_L(axoiFilterBilateral_32f_P3R, filterPlanes)
AXOI_EXPORT_L(axoiFilterBilateral_64f_C1R, filterPixels<1>)
AXOI_EXPORT_L(axoiFilterBilateral_64f_C3R, filterPixels<3>)
AXOI_EXPORT_L(axoiFilterBilateral_64f_P3R, filterPlanes)
AXOI_EXPORT_L(axoiFilterBilateral_8u_C1R, filterPixels<1>)
AXOI_EXPORT_L(axoiFilterBilateral_8u_C3R, filterPixels<3>)
AXOI_EXPORT_L(axoiFilterBilateral_8u_P3R, filterPlanes)
