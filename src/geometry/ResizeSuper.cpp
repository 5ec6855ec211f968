#include "core/export.h"
#include "geometry/AreaMeans.h"

using namespace own;

namespace {

/// The positions of a tile that a moved image covers. Without smooth edges these are the ones covered by half; with
/// them those covered fully, and one more on either side may be covered by a share.
struct Covered {
    Covered(s32 first, s32 n, double shift, s32 length, bool smooth)
    {
        const double end = std::min(double(first) + n, double(length));
        if (!(shift < end && length + shift > first)) return; // a shift that is no number moves all away
        const double low = std::max<double>(first, shift), high = std::min(end, length + shift);
        constexpr double near = 1e-10;
        if (!smooth) {
            from = s32(low + 0.5 - near), to = s32(high + 0.5 + near);
            return;
        }
        from = s32(std::ceil(low - near)), to = s32(std::floor(high + near));
        const double whole = std::floor(shift), part = shift - whole;
        if (part < near || part > 1 - near) return;
        if (from > first && from == whole + 1) before = 1 - part;
        if (to < end && to == length + whole) after = part;
    }
    double share(s32 position) const { return position < from ? before : position >= to ? after : 1; }

    s32 from = 0, to = 0;
    double before = 0, after = 0; // the shares
};

/// Blends the positions beside those that are written with the nearest of these.
template <int Channels, class T>
void blendEdges(const Covered &x, const Covered &y, ImagePoint offset, Rows<T> dst)
{
    const auto pixel = [&](s32 x, s32 y) { return dst(y - offset.y) + (x - offset.x) * ptrdiff_t{Channels}; };
    for (s32 row = y.from - (y.before != 0); row < y.to + (y.after != 0); ++row)
        for (s32 column = x.from - (x.before != 0); column < x.to + (x.after != 0); ++column) {
            const s32 nearX = std::clamp(column, x.from, x.to - 1), nearY = std::clamp(row, y.from, y.to - 1);
            if (nearX == column && nearY == row) {
                column = x.to - 1;
                continue;
            }
            for (int c = 0; c < Channels; ++c) {
                T *const p = pixel(column, row) + c;
                const double old = get(p);
                put(p, T(old + x.share(column) * y.share(row) * (get(pixel(nearX, nearY) + c) - old)));
            }
        }
}

template <int Channels, class T>
Status resizeMoved(const ResizeSpec &spec, Rows<const T> src, Rows<T> dst, ImagePoint offset, ImageSize size,
                   u8 *buffer)
{
    const Covered x(offset.x, size.width, spec.shiftX, spec.x.dstLength, spec.smoothEdge),
        y(offset.y, size.height, spec.shiftY, spec.y.dstLength, spec.smoothEdge);
    if (x.from >= x.to || y.from >= y.to) return WarningNothingToDo;
    writeAreaMeans<Channels>(AreaAxis(spec.x, spec.shiftX, true), AreaAxis(spec.y, spec.shiftY, true),
                             {x.from, y.from, x.to - x.from, y.to - y.from}, src, tileSource(spec, offset),
                             Rows{dst(y.from - offset.y) + (x.from - offset.x) * ptrdiff_t{Channels}, dst.step},
                             buffer);
    if (spec.smoothEdge) blendEdges<Channels>(x, y, offset, dst);
    return StatusOk;
}

template <Layout L, bool isLong, class T>
Status resizeSuper(const T *src, s32 srcStep, T *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                   const ResizeSpec *block, u8 *buffer)
{
    if (Status bad =
            checkTile(block, isLong, InterpolationSuper, sizeof(T), src, srcStep, dst, dstStep, offset, size, buffer))
        return bad;
    const ResizeSpec &spec = *aligned(block);
    const FloatControl control = quietControl<T>();
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if (spec.moved()) {
        const Status status = resizeMoved<L.stored>(spec, from, to, offset, size, buffer);
        return notLarger(spec, size) ? notLarger(spec, size) : status;
    }
    reduceTile<L>(spec.x, spec.y, offset, insideOf(spec, offset, size), from, tileSource(spec, offset), to, buffer);
    return notLarger(spec, size);
}

constexpr Status checkReduction(ImageSize src, ImageSize dst, const ResizeSpec *block)
{
    return firstOf(checkSizes(src, dst, 1, block),
                   failIf(src.width < dst.width || src.height < dst.height, StatusBadSize));
}

Status init(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = checkReduction(src, dst, block)) return bad;
    return buildSpec({ResizeTagPlain, InterpolationSuper, ElementType8u, ElementType32f, 0, src, dst}, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, ResizeSpec *block)
{
    if (Status bad = firstOf(checkReduction(src, dst, block), checkLongSizes(src, dst), usualType(type))) return bad;
    return buildSpec({ResizeTagLong, InterpolationSuper, type, ElementType32f, 0, src, dst}, block);
}

template <ElementType type>
Status initMoved(ImageSize src, ImageSize dst, double shiftX, double shiftY, BorderMode border, const void *,
                 s32 smoothEdge, s32 channels, ResizeSpec *block)
{
    if (Status bad = firstOf(checkReduction(src, dst, block), failIf(border != BorderTransparent, StatusBadBorder),
                             knownChannels<1, 3, 4>(channels)))
        return bad;
    if (Status bad = buildSpec({ResizeTagPlain, InterpolationSuper, type, ElementType32f, 0, src, dst}, block))
        return bad;
    ResizeSpec &spec = *aligned(block);
    spec.shiftX = std::abs(shiftX) < 1e-10 ? 0 : shiftX, spec.shiftY = std::abs(shiftY) < 1e-10 ? 0 : shiftY;
    spec.smoothEdge = smoothEdge != 0;
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiResizeSuperInit_16s, init)
AXOI_EXPORT(axoiResizeSuperInit_16u, init)
AXOI_EXPORT(axoiResizeSuperInit_32f, init)
AXOI_EXPORT(axoiResizeSuperInit_8u, init)
AXOI_EXPORT(axoiResizeSuperInit_L, initLong)
AXOI_EXPORT(axoiResizeSuperShiftInit_16s, initMoved<ElementType16s>)
AXOI_EXPORT(axoiResizeSuperShiftInit_16u, initMoved<ElementType16u>)
AXOI_EXPORT(axoiResizeSuperShiftInit_32f, initMoved<ElementType32f>)
AXOI_EXPORT(axoiResizeSuperShiftInit_8u, initMoved<ElementType8u>)
AXOI_EXPORT_L(axoiResizeSuper_16s_C1R, resizeSuper<C1, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_16s_C3R, resizeSuper<C3, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_16s_C4R, resizeSuper<C4, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_16u_C1R, resizeSuper<C1, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_16u_C3R, resizeSuper<C3, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_16u_C4R, resizeSuper<C4, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_32f_C1R, resizeSuper<C1, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_32f_C3R, resizeSuper<C3, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_32f_C4R, resizeSuper<C4, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_8u_C1R, resizeSuper<C1, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_8u_C3R, resizeSuper<C3, isLong>)
AXOI_EXPORT_L(axoiResizeSuper_8u_C4R, resizeSuper<C4, isLong>)
