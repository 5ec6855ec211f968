#include "core/export.h"
#include "core/memory.h"
#include "geometry/Resample.h"

namespace own {

namespace {

struct Moved {
    template <int Channels, int Rows>
    static auto blend(const void *, s32, auto pixels)
    {
        return pixels;
    }
};

/// Pixels are moved as whole elements of T.
template <class T, int Channels>
void resizeTile(const Tile &tile, Rows<const T> src, Rows<T> dst)
{
    const bool stream = tile.streams(Channels * sizeof(T));
    for (ptrdiff_t done = 0; done < tile.x.count;) {
        constexpr int most = 256;
        const Gather<T, T, Channels, 1, most> gather(tile.x.part(s32(done), tile.x.count - s32(done)));
        T taken[most * lanes<T>], *const ring[] = {taken};
        const ptrdiff_t bytes = gather.count * Channels * ptrdiff_t{sizeof(T)};
        eachRow(
            tile.y, src, ring,
            [&](std::span<const RowPass<T, T>> passes) {
                gather.template run<Moved>(passes, 0, gather.steps, (const void *)nullptr);
            },
            [&](s32 i, const std::array<const T *, 1> &rows) {
                T *row = dst(i) + done * Channels;
                if (stream) streamCopy(rows[0], row, bytes);
                else ownCopyVec_8u(rows[0], row, bytes);
            });
        done += gather.count;
    }
    if (stream) ownStoreFence();
}

template <int ElementSize, Layout L, ResizeTag tag = ResizeTagPlain>
Status resizeNearest(const void *src, s32 srcStep, void *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                     const ResizeSpec *block, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, block, buffer), failIf(!size.width || !size.height, WarningNothingToDo)))
        return bad;
    const ResizeSpec &spec = *specIn(block);
    if (Status bad = checkTile(spec, tag, InterpolationNearest, ElementSize, srcStep, dstStep, offset, size))
        return bad;
    constexpr int pixel = ElementSize * L.stored;
    using T = std::conditional_t<pixel % 4 == 0, u32, std::conditional_t<pixel % 2 == 0, u16, u8>>;
    resizeTile<T, pixel / int(sizeof(T))>(Tile(spec, offset, size, 0), Rows{(const T *)src, srcStep},
                                          Rows{(T *)dst, dstStep});
    return notLarger(spec, size);
}

Status init(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = checkSizes(src, dst, 1, block)) return bad;
    return buildNearestSpec(ResizeTagPlain, src, dst, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 1, block), failIf(!isResizable(type), StatusBadElementType),
                             checkLongSizes(src, dst)))
        return bad;
    return buildNearestSpec(ResizeTagLong, src, dst, block);
}

} // namespace

Status buildNearestSpec(ResizeTag tag, ImageSize src, ImageSize dst, ResizeSpec *block)
{
    s32 specSize, initBufSize;
    if (Status bad = resizeSpecSize(src, dst, ElementType8u, InterpolationNearest, false, &specSize, &initBufSize))
        return bad;
    ResizeSpec &spec = *new (specIn(block)) ResizeSpec(tag, InterpolationNearest, 0, ElementType32f, 0, src, dst);
    for (ResizeAxis *axis : {&spec.y, &spec.x}) {
        s32 *index = spec.addTable<s32>(axis->index, axis->dstLength);
        const double ratio = double(axis->srcLength) / axis->dstLength;
        // A pixel whose middle lies between two takes the lower one.
        for (s32 i = 0; i < axis->dstLength; ++i) index[i] = s32(std::fma(i + 0.5, ratio, -1e-10));
    }
    return StatusOk;
}

} // namespace own

using namespace own;

AXOI_EXPORT(axoiResizeNearestInit_8u, init)
AXOI_EXPORT(axoiResizeNearestInit_16u, init)
AXOI_EXPORT(axoiResizeNearestInit_16s, init)
AXOI_EXPORT(axoiResizeNearestInit_32f, init)
AXOI_EXPORT(axoiResizeNearestInit_L, initLong)
AXOI_EXPORT(axoiResizeNearest_8u_C1R, resizeNearest<1, C1>)
AXOI_EXPORT(axoiResizeNearest_8u_C1R_L, resizeNearest<1, C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_8u_C3R, resizeNearest<1, C3>)
AXOI_EXPORT(axoiResizeNearest_8u_C3R_L, resizeNearest<1, C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_8u_C4R, resizeNearest<1, C4>)
AXOI_EXPORT(axoiResizeNearest_8u_C4R_L, resizeNearest<1, C4, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_16u_C1R, resizeNearest<2, C1>)
AXOI_EXPORT(axoiResizeNearest_16u_C1R_L, resizeNearest<2, C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_16u_C3R, resizeNearest<2, C3>)
AXOI_EXPORT(axoiResizeNearest_16u_C3R_L, resizeNearest<2, C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_16u_C4R, resizeNearest<2, C4>)
AXOI_EXPORT(axoiResizeNearest_16u_C4R_L, resizeNearest<2, C4, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_16s_C1R, resizeNearest<2, C1>)
AXOI_EXPORT(axoiResizeNearest_16s_C1R_L, resizeNearest<2, C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_16s_C3R, resizeNearest<2, C3>)
AXOI_EXPORT(axoiResizeNearest_16s_C3R_L, resizeNearest<2, C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_16s_C4R, resizeNearest<2, C4>)
AXOI_EXPORT(axoiResizeNearest_16s_C4R_L, resizeNearest<2, C4, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_32f_C1R, resizeNearest<4, C1>)
AXOI_EXPORT(axoiResizeNearest_32f_C1R_L, resizeNearest<4, C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_32f_C3R, resizeNearest<4, C3>)
AXOI_EXPORT(axoiResizeNearest_32f_C3R_L, resizeNearest<4, C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeNearest_32f_C4R, resizeNearest<4, C4>)
AXOI_EXPORT(axoiResizeNearest_32f_C4R_L, resizeNearest<4, C4, ResizeTagLong>)
