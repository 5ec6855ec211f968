#include <array>

#include "core/export.h"
#include "core/memory.h"
#include "core/scratch.h"
#include "geometry/Halve.h"
#include "geometry/Taps.h"

using namespace own;

namespace {

/// The same where taps lie beyond the source: each pass rounds to a whole number, halves up, and after an odd one also
/// what is 2^-14 below a half.
struct FixedEdge {
    static Vec<s16> between(Vec<s16> a, Vec<s16> b, Vec<s16> weight)
    {
        const auto difference = (a - b) << 1, whole = a + mulHigh(difference, weight);
        const auto rest = addSat((Vec<u16>)(difference * weight), (Vec<u16>)((whole & s16{1}) << 2));
        return whole + (Vec<s16>)(rest >> 15);
    }
    template <int Channels, int Rows>
    static Vec<s16> blend(Weights<s16> weights, s32 position, Vec<s16> taps)
    {
        return between(taps & s16{255}, (Vec<s16>)((Vec<u16>)taps >> 8),
                       spread<Channels, Rows>(weights.first + position));
    }
    static auto join(std::array<const s16 *, 2> rows, std::array<s16, 1> weights)
    {
        return [a = rows[0], b = rows[1], weight = weights[0]](ptrdiff_t i) {
            return between(load(a + i), load(b + i), all(weight));
        };
    }
};

struct LinearResizing {
    static constexpr InterpolationKind interpolation = InterpolationLinear;
    static constexpr bool mirrors(bool isLong) { return !isLong; }

    template <int Channels, class T>
    static void run(const ResizeSpec &spec, const Tile &tile, BorderMode border, Rows<const T> src, Rows<T> dst,
                    u8 *buffer)
    {
        const bool fixed = spec.weightType == ElementType16s;
        if constexpr (std::is_integral_v<T>)
            if (spec.x.ratio() == 2 && spec.y.ratio() == 2 && (sizeof(T) == 1 ? fixed : (border & 15) != BorderMirror))
                return halve<Channels, sizeof(T) == 1>({tile.x.count, tile.y.count}, src, dst, buffer);
        if constexpr (sizeof(T) == 1)
            if (fixed)
                return resample<Fixed, FixedEdge, Channels>(tile, {spec, spec.y}, {spec, spec.x}, src, dst, buffer);
        resizeLinearly(Channels, spec, tile, src, dst, buffer);
    }
};

template <ElementType type, ElementType weightType>
Status init(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = checkSizes(src, dst, 2, block)) return bad;
    return buildSpec({ResizeTagPlain, InterpolationLinear, type, weightType, 1, src, dst}, block);
}

Status initHinted(ImageSize src, ImageSize dst, AccuracyHint hint, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 2, block), checkLongSizes(src, dst))) return bad;
    const ElementType weightType = hint == AccuracyHintHigh ? ElementType32f : ElementType16s;
    return buildSpec({ResizeTagLong, InterpolationLinear, ElementType8u, weightType, 1, src, dst}, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 2, block), usualType(type, true), checkLongSizes(src, dst)))
        return bad;
    const ElementType weightType = type == ElementType8u    ? ElementType16s
                                   : type == ElementType64f ? ElementType64f
                                                            : ElementType32f;
    return buildSpec({ResizeTagLong, InterpolationLinear, type, weightType, 1, src, dst}, block);
}

} // namespace

template <class T>
void own::resizeLinearly(int channels, const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst,
                         u8 *buffer)
{
    withOneOf<1, 3, 4>(channels, [&](auto constant) {
        resample<Floating<T>, Floating<T>, constant()>(tile, {spec, spec.y}, {spec, spec.x}, src, dst, buffer);
    });
}
template void own::resizeLinearly(int, const ResizeSpec &, const Tile &, Rows<const u8>, Rows<u8>, u8 *);
template void own::resizeLinearly(int, const ResizeSpec &, const Tile &, Rows<const u16>, Rows<u16>, u8 *);
template void own::resizeLinearly(int, const ResizeSpec &, const Tile &, Rows<const s16>, Rows<s16>, u8 *);
template void own::resizeLinearly(int, const ResizeSpec &, const Tile &, Rows<const float>, Rows<float>, u8 *);
template void own::resizeLinearly(int, const ResizeSpec &, const Tile &, Rows<const double>, Rows<double>, u8 *);

AXOI_EXPORT(axoiResizeLinearInit_8u, init<ElementType8u, ElementType16s>)
AXOI_EXPORT(axoiResizeLinearInit_16u, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_16s, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_32f, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_64f, init<ElementType64f, ElementType64f>)
AXOI_EXPORT(axoiResizeLinearInit_8u_L, initHinted)
AXOI_EXPORT(axoiResizeLinearInit_L, initLong)
AXOI_EXPORT_L(axoiResizeLinear_8u_C1R, resize<LinearResizing, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_8u_C3R, resize<LinearResizing, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_8u_C4R, resize<LinearResizing, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16u_C1R, resize<LinearResizing, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16u_C3R, resize<LinearResizing, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16u_C4R, resize<LinearResizing, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16s_C1R, resize<LinearResizing, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16s_C3R, resize<LinearResizing, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16s_C4R, resize<LinearResizing, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_32f_C1R, resize<LinearResizing, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_32f_C3R, resize<LinearResizing, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_32f_C4R, resize<LinearResizing, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_64f_C1R, resize<LinearResizing, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_64f_C3R, resize<LinearResizing, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_64f_C4R, resize<LinearResizing, C4, isLong>)
