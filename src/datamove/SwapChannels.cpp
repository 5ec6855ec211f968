/*
 * Reorders the channels of pixels, between layouts of three and four channels too. Both templates
 * check their arguments, turn the caller's order into a list that names a source channel for each
 * stored destination channel, and let Rearrange walk the region with it. Where a destination
 * channel must survive, the destination is also passed as a second source, whose channels are
 * numbered after those of the first.
 */
#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"
#include "datamove/Rearrange.h"

using namespace own;

namespace {

/// Which faults count first, after missing images.
enum Checks {
    StepsFirst,     // steps, region, order
    RegionFirst,    // order, region, steps
    OrderThenSteps, // order, steps, region
};

// The choice decides only which status is returned when several arguments are bad. With a null
// order and a zero step, StepsFirst gives StatusBadStep, while the other two report the order.
template <Checks checks>
Status check(const void *src, s32 srcStep, const void *dst, s32 dstStep, ImageSize size, const s32 *order)
{
    // The entries of order are not read here; that waits for inRange, once the pointer is known to
    // be there.
    const Status images = notNull(src, dst), list = notNull(order), region = notEmpty(size),
                 steps = failIf(!srcStep || !dstStep, StatusBadStep);
    return checks == StepsFirst    ? firstOf(images, steps, region, list)
           : checks == RegionFirst ? firstOf(images, list, region, steps)
                                   : firstOf(images, list, steps, region);
}

// The limit itself is allowed. An order for AC4 has three entries from 0 to 2, and one from C4 to
// C3 has three from 0 to 3.
Status inRange(const s32 *order, int channels, s32 most)
{
    return failIf(std::any_of(order, order + channels, [=](s32 c) { return c < 0 || c > most; }),
                  StatusBadChannelOrder);
}

template <Layout From, Layout To, Checks checks, class T>
Status swap(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, const s32 *order)
{
    if (Status bad = check<checks>(src, srcStep, dst, dstStep, size, order)) return bad;
    if (Status bad = inRange(order, To.used, From.used - 1)) return bad;
    // With alpha this has one entry more than order has, which must be set before use.
    std::array<int, To.stored> source;
    std::copy_n(order, To.used, source.begin());
    const Rows<char> to{(char *)dst, dstStep};
    // In place, the source's own step is ignored: with another step, rows would be read from
    // elsewhere than they are written.
    const Rows<const char> from{(const char *)src, src == dst ? dstStep : srcStep};
    if constexpr (To.hasAlpha()) {
        // Alpha is written back from the destination: channels 0 to 3 belong to the source and 4
        // to 7 to the destination, so 4 + 3 is its alpha.
        source[3] = From.stored + 3;
        Rearrange<sizeof(T), Images<4>, Images<From.stored, 4>>(source).run(size, to, from, Rows<const char>(to));
    } else {
        Rearrange<sizeof(T), Images<To.stored>, Images<From.stored>>(source).run(size, to, from);
    }
    return StatusOk;
}

// An entry of order below 3 takes that source channel, 3 takes the given value, and anything
// greater keeps what the destination has.
template <class T>
Status swapAndFill(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, const s32 *order, T value)
{
    if (Status bad = check<RegionFirst>(src, srcStep, dst, dstStep, size, order)) return bad;
    if (Status bad = inRange(order, 4, INT32_MAX)) return bad;
    const Rows<char> to{(char *)dst, dstStep};
    const Rows<const char> from{(const char *)src, srcStep};
    // Holds the value at the places of the filled channels and zeros elsewhere.
    Vec<u8> rest{};
    std::array<int, 4> source;
    bool keeps = false;
    for (int c = 0; c < 4; ++c) {
        // The destination's channels follow the source's three, so 3 + c is its channel c. The
        // order {2, 1, 3, 4} gives {2, 1, noChannel, 6}.
        source[c] = order[c] < 3 ? order[c] : order[c] == 3 ? noChannel : 3 + c;
        keeps |= order[c] > 3;
        // Repeats the value in every pixel of the vector: for 16 bits and c = 1, at bytes 2, 10,
        // 18 and 26. For other entries the condition fails at once.
        for (int i = c * int(sizeof(T)); order[c] == 3 && i < 32; i += 4 * sizeof(T))
            std::memcpy((char *)&rest + i, &value, sizeof value);
    }
    // The destination is read only if some channel keeps its content.
    if (keeps) Rearrange<sizeof(T), Images<4>, Images<3, 4>>(source, rest).run(size, to, from, Rows<const char>(to));
    else Rearrange<sizeof(T), Images<4>, Images<3>>(source, rest).run(size, to, from);
    return StatusOk;
}

} // namespace

// The order of checks differs between element types and layouts, and callers can see it in the
// status.
AXOI_EXPORT(axoiSwapChannels_8u_C3R, swap<C3, C3, RegionFirst>)
AXOI_EXPORT(axoiSwapChannels_16s_C3R, swap<C3, C3, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_16u_C3R, swap<C3, C3, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_32s_C3R, swap<C3, C3, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_32f_C3R, swap<C3, C3, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_8u_C4R, swap<C4, C4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_16s_C4R, swap<C4, C4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_16u_C4R, swap<C4, C4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_32s_C4R, swap<C4, C4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_32f_C4R, swap<C4, C4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_8u_AC4R, swap<AC4, AC4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_16s_AC4R, swap<AC4, AC4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_16u_AC4R, swap<AC4, AC4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_32s_AC4R, swap<AC4, AC4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_32f_AC4R, swap<AC4, AC4, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_8u_C4C3R, swap<C4, C3, RegionFirst>)
AXOI_EXPORT(axoiSwapChannels_16s_C4C3R, swap<C4, C3, RegionFirst>)
AXOI_EXPORT(axoiSwapChannels_16u_C4C3R, swap<C4, C3, RegionFirst>)
AXOI_EXPORT(axoiSwapChannels_32s_C4C3R, swap<C4, C3, RegionFirst>)
AXOI_EXPORT(axoiSwapChannels_32f_C4C3R, swap<C4, C3, RegionFirst>)
AXOI_EXPORT(axoiSwapChannels_8u_C3C4R, swapAndFill)
AXOI_EXPORT(axoiSwapChannels_16s_C3C4R, swapAndFill)
AXOI_EXPORT(axoiSwapChannels_16u_C3C4R, swapAndFill)
AXOI_EXPORT(axoiSwapChannels_32s_C3C4R, swapAndFill)
AXOI_EXPORT(axoiSwapChannels_32f_C3C4R, swapAndFill)
AXOI_EXPORT(axoiSwapChannels_8u_C3IR, swap<C3, C3, StepsFirst>)
AXOI_EXPORT(axoiSwapChannels_8u_C4IR, swap<C4, C4, OrderThenSteps>)
