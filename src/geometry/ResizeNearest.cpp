#include "core/export.h"
#include "core/memory.h"
#include "geometry/Resample.h"

using namespace own;

namespace {

/// Takes pixels out of rows, one or two at a time. Where an image shrinks so much that the steps have few pixels each,
/// two steps share a store.
template <class T, int Channels>
class Picker : Gather<T, T, Channels, 1, 256> {
    using Base = Gather<T, T, Channels, 1, 256>;
    using Base::begin, Base::from, Base::order, Base::position, Base::steps;

public:
    using Base::count;
    typedef T Line[256 * lanes<T>];

    explicit Picker(const TileAxis &x) :
        Base(x), joins(sizeof(T) < 4 && this->mostLanes <= lanes<T> / 4 && this->length >= Base::form.least())
    {
        const auto nothing = all(u8{0x80});
        if (!joins) return;
        if (steps % 2) {
            from[steps][0] = from[steps - 1][0], position[steps] = position[steps - 1];
            store(order[0][steps++], nothing);
        }
        for (int i = 1; i < steps; i += 2) { // its pixels go behind those of the step before
            u8 moved[64];
            store(moved, nothing);
            store(moved + (position[i] - position[i - 1]) * Channels * sizeof(T), load(order[0][i]));
            store(order[0][i], load(moved));
        }
    }

    void run(std::span<const RowPass<T, T>> rows) const
    {
        if (!joins) return Base::template run<Picker>(rows, 0, steps, (const void *)nullptr);
        const RowPass<T, T> &first = rows.front(), &second = rows.back();
        const T *const a = first.row + begin, *const b = second.row + begin;
        const T *const laterA = first.later + begin, *const laterB = second.later + begin;
        T *const outA = first.filtered, *const outB = second.filtered;
        for (int i = 0; i < steps; i += 2) {
            const auto pick = [&](int i) {
                return shuffle((Vec<u8>)halves(a + from[i][0], b + from[i][0]), twice(order[0][i]));
            };
            if (laterA != a)
                for (const T *row : {laterA, laterB}) _mm_prefetch((const char *)(row + from[i][0]), _MM_HINT_T1);
            const ptrdiff_t to = position[i] * Channels;
            storeHalves(outA + to, outB + to, (Vec<T>)(pick(i) | pick(i + 1)));
        }
    }

    template <int, int>
    static auto blend(const void *, s32, auto pixels)
    {
        return pixels;
    }

private:
    bool joins;
};

/// Pixels are moved as whole elements of T.
template <class T, int Channels>
void resizeTile(const Tile &tile, Rows<const T> src, Rows<T> dst)
{
    const TileAxis &y = tile.y;
    const bool stream = tile.streams(Channels * sizeof(T)), fetches = y.ahead(src.step);
    const auto row = [&](s32 i) { return src(y.tap(i, 0, 1)); };
    const auto next = [&](s32 i) { // the next position with another row, or the last one
        s32 k = i;
        while (k < y.count - 1 && row(k) == row(i)) ++k;
        return k;
    };
    for (ptrdiff_t done = 0; done < tile.x.count;) {
        const Picker<T, Channels> picker(tile.x.part(s32(done), tile.x.count - s32(done)));
        typename Picker<T, Channels>::Line lines[2];
        const T *held[2]{}; // the rows whose pixels these have
        for (s32 i = 0; i < y.count; ++i) {
            if (row(i) != held[0] && row(i) != held[1]) {
                const s32 second = next(i), third = fetches ? next(second) : i, fourth = fetches ? next(third) : second;
                held[0] = row(i), held[1] = row(second);
                const RowPass<T, T> passes[] = {{held[0], row(third), lines[0]}, {held[1], row(fourth), lines[1]}};
                picker.run({passes, second == i ? 1u : 2u});
            }
            const T *const line = lines[row(i) != held[0]];
            T *const to = dst(i) + done * Channels;
            const ptrdiff_t bytes = picker.count * Channels * ptrdiff_t{sizeof(T)};
            if (stream) streamCopy(line, to, bytes);
            else ownCopyVec_8u(line, to, bytes);
        }
        done += picker.count;
    }
    if (stream) ownStoreFence();
}

template <int ElementSize, Layout L, bool isLong>
Status resizeNearest(const void *src, s32 srcStep, void *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                     const ResizeSpec *block, u8 *buffer)
{
    if (Status bad = checkTile(block, isLong, InterpolationNearest, ElementSize, src, srcStep, dst, dstStep, offset,
                               size, buffer))
        return bad;
    const ResizeSpec &spec = *aligned(block);
    const FloatControl control = quietControl();
    constexpr int pixel = ElementSize * L.stored;
    using T = std::conditional_t<pixel % 4 == 0, u32, std::conditional_t<pixel % 2 == 0, u16, u8>>;
    resizeTile<T, pixel / int(sizeof(T))>(Tile(spec, offset, size, 0), Rows{(const T *)src, srcStep},
                                          Rows{(T *)dst, dstStep});
    return notLarger(spec, size);
}

Status init(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = checkSizes(src, dst, 1, block)) return bad;
    return buildSpec({ResizeTagPlain, InterpolationNearest, ElementType8u, ElementType32f, 0, src, dst}, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 1, block), usualType(type), checkLongSizes(src, dst))) return bad;
    return buildSpec({ResizeTagLong, InterpolationNearest, ElementType8u, ElementType32f, 0, src, dst}, block);
}

} // namespace

AXOI_EXPORT(axoiResizeNearestInit_8u, init)
AXOI_EXPORT(axoiResizeNearestInit_16u, init)
AXOI_EXPORT(axoiResizeNearestInit_16s, init)
AXOI_EXPORT(axoiResizeNearestInit_32f, init)
AXOI_EXPORT(axoiResizeNearestInit_L, initLong)
AXOI_EXPORT_L(axoiResizeNearest_8u_C1R, resizeNearest<1, C1, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_8u_C3R, resizeNearest<1, C3, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_8u_C4R, resizeNearest<1, C4, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_16u_C1R, resizeNearest<2, C1, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_16u_C3R, resizeNearest<2, C3, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_16u_C4R, resizeNearest<2, C4, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_16s_C1R, resizeNearest<2, C1, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_16s_C3R, resizeNearest<2, C3, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_16s_C4R, resizeNearest<2, C4, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_32f_C1R, resizeNearest<4, C1, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_32f_C3R, resizeNearest<4, C3, isLong>)
AXOI_EXPORT_L(axoiResizeNearest_32f_C4R, resizeNearest<4, C4, isLong>)
