#pragma once

#include <algorithm>
#include <array>

#include "core/vec.h"

namespace own {

/// A region's size, in pixels or in elements.
struct Area {
    constexpr Area(ptrdiff_t width, ptrdiff_t height) : width(width), height(height) {}
    constexpr Area(ImageSize size) : width(size.width), height(size.height) {}

    ptrdiff_t width, height;
};

/// A region whose channels are all treated alike, as one of layout C1.
constexpr Area elements(ImageSize size, Layout l) { return {ptrdiff_t{size.width} * l.stored, size.height}; }
/// The same where an alpha, if there is one, is left out: then the region and its layout stay as they are.
constexpr Area mergedArea(ImageSize size, Layout l) { return l.hasAlpha() ? Area(size) : elements(size, l); }
template <Layout L>
inline constexpr Layout merged = L.hasAlpha() ? L : C1;

/// Runs kernel(T *dst, const S *...src) on every Tile elements of an image in layout L.
///
/// The kernel reads and writes Tile elements of each image and knows nothing of rows. Where a row is no whole number of
/// tiles, the last one overlaps the one before it; where rows are shorter than a tile, the kernel sees copies of
/// several as one row, which goes on with its own elements. So it never meets a value that is not in the image.
///
/// Alpha keeps its value, and the last alpha of an image is neither read nor written. In layout SharedAC4 no alpha is
/// written, which takes up to twice as long as writing them back.
///
/// A source may be the destination. Images larger than the caches are written past them, fastest if the kernel is
/// ByVectors. The channels stay in place within a tile if Tile is a whole number of pixels.
template <Layout L, int Tile, class Kernel, class T, class... S>
void walk(Area size, const Kernel &kernel, Rows<T> dst, Rows<const S>... src);

/// A kernel whose result comes as vectors: f(i, src...) gives the elements from i on of a tile.
template <int Tile, class F>
struct ByVectors {
    static constexpr int tile = Tile;
    F f;

    template <class T, class... S>
    void operator()(T *dst, const S *...src) const
    {
        for (int i = 0; i < Tile; i += lanes<T>) store(dst + i, f(i, src...));
    }
    /// The same past the caches, to a multiple of 32 bytes.
    template <class T, class... S>
    void stream(T *dst, const S *...src) const
    {
        for (int i = 0; i < Tile; i += lanes<T>) _mm256_stream_si256((__m256i *)(dst + i), (__m256i)f(i, src...));
    }
};

/// dst = f(i, src...) on vectors; i is the vector's first element within its tile, for PerChannel. All element types
/// have one size.
template <Layout L, class F, class T, class... S>
void map(Area size, const F &f, Rows<T> dst, Rows<const S>... src);

/// The elements of the smallest tile that is both whole vectors of T and whole pixels.
template <Layout L, class T>
inline constexpr int tileOf = L.stored == 3 ? 3 * lanes<T> : lanes<T>;

/// A constant for each channel: [i] is the vector for the elements from i on of a tile. Alpha has the first channel's
/// constant. The constants may be of another type than the elements: then [i] holds as many as a vector has lanes for.
template <Layout L, class T, class Value = T>
class PerChannel {
public:
    explicit PerChannel(const Value *values)
    {
        for (int i = 0; i < tileOf<L, T>; ++i) tile[i] = get(values + (i % L.stored < L.used ? i % L.stored : 0));
    }
    Vec<Value> operator[](int i) const { return load(tile + i); }
    /// Two doubles from i on, and two from i + 4 on.
    Vec<Value> pairs(int i) const { return halves(tile + i, tile + i + 4); }

private:
    Value tile[tileOf<L, T>];
};

/// The pixels of `result` with the alpha of `old`.
template <Layout L, class V>
V withAlpha(V result, V old)
{
    static constexpr auto alpha = [] {
        std::array<s8, 32> bytes{};
        for (int i = 0; i < 32; ++i) bytes[i] = i / int(sizeof(Lane<V>)) % L.stored < L.used ? 0 : -1;
        return bytes;
    }();
    return (V)_mm256_blendv_epi8((__m256i)result, (__m256i)old, (__m256i)load(alpha.data()));
}

/// Stores pixels of 2 or 4-byte elements without their alpha.
template <class V>
void storeColours(Lane<V> *p, V v)
{
    using T = Lane<V>;
    static_assert(sizeof(T) == 2 || sizeof(T) == 4);
    for (int i = 0; i < lanes<T>; i += 4)
        if constexpr (sizeof(T) == 2) {
            const u64 pixel = ((Vec<u64>)v)[i / 4];
            put((u32 *)(p + i), u32(pixel));
            put((u16 *)(p + i + 2), u16(pixel >> 32));
        } else {
            put((u64 *)(p + i), ((Vec<u64>)v)[i / 2]);
            put(p + i + 2, v[i + 2]);
        }
}

// ---------------------------------------------------------------------------------------------------------------------------------

/// An image without its type: elements of `size` bytes.
struct Operand {
    char *first;
    ptrdiff_t step;
    int size;

    Operand from(ptrdiff_t x, ptrdiff_t y) const { return {first + y * step + x * size, step, size}; }
};

/// Whether one image ends before the other begins, or they lie side by side in a larger one. Steps aren't 0.
bool areApart(Area sizeA, const Operand &a, Area sizeB, const Operand &b);

/// Rows of `width` elements, taken in tiles. The last `spare` of a row are neither read nor written; if `group` is less
/// than a tile, nor are the last ones of each group written. Tiles may begin at every whole `pixel`.
struct Course {
    ptrdiff_t width, height;
    int tile, spare, group, pixel;
};

/// Computes rows of whole tiles. A call for each row would cost as much as a hundred bytes.
using TileKernel = void (*)(const void *kernel, Area size, const Operand &dst, const Operand *src);

/// `streaming`, which may be null, does the same past the caches where rows begin at multiples of 32 bytes.
void walkRows(Course course, TileKernel tiles, TileKernel streaming, const void *kernel, const Operand &dst,
              int sources, const Operand *src);

inline constexpr int mostSources = 9, mostTileBytes = 512;

template <bool stream, int Tile, class Kernel, class T, class... S>
void runTiles(const void *kernel, Area size, const Operand &d, const Operand *s)
{
    const Kernel k = *(const Kernel *)kernel; // a copy, so that its constants stay in registers
    [&]<std::size_t... I>(std::index_sequence<I...>)
    {
        for (ptrdiff_t y = 0; y < size.height; ++y)
            [&](T *to, const S *...from) {
                asm("" : "+r"(to)); // so that one index serves all images: g++ would step this pointer by itself
                for (ptrdiff_t i = 0; i < size.width; i += Tile)
                    if constexpr (stream) k.stream(to + i, from + i...);
                    else k(to + i, from + i...);
            }((T *)(d.first + y * d.step), (const S *)(s[I].first + y * s[I].step)...);
    }
    (std::index_sequence_for<S...>{});
}

template <int Tile, class Kernel, class T, class... S>
void walkErased(Course course, const Kernel &kernel, Rows<T> dst, Rows<const S>... src)
{
    static_assert(sizeof...(S) <= mostSources && std::max({sizeof(T), sizeof(S)...}) * Tile <= mostTileBytes);
    const std::array<Operand, sizeof...(S)> from{Operand{(char *)src.first, src.step, sizeof(S)}...};
    TileKernel streaming = nullptr;
    if constexpr (requires { kernel.stream(dst.first, src.first...); })
        streaming = runTiles<true, Tile, Kernel, T, S...>;
    walkRows(course, runTiles<false, Tile, Kernel, T, S...>, streaming, &kernel,
             {(char *)dst.first, dst.step, sizeof(T)}, sizeof...(S), from.data());
}

template <Layout L, int Tile, class Kernel, class T, class... S>
void walk(Area size, const Kernel &kernel, Rows<T> dst, Rows<const S>... src)
{
    const int group = L.shared ? L.stored : Tile, pixel = Tile % L.stored ? 1 : L.stored;
    const Course course{size.width * L.stored, size.height, Tile, L.stored - L.used, group, pixel};
    if constexpr (!L.hasAlpha()) {
        walkErased<Tile>(course, kernel, dst, src...);
    } else {
        static_assert(Tile % lanes<T> == 0);
        const auto colours = [kernel](T *d, const S *...s) {
            T result[Tile];
            kernel(result, s...);
            for (int i = 0; i < Tile; i += lanes<T>)
                if constexpr (L.shared) storeColours(d + i, load(result + i));
                else store(d + i, withAlpha<L>(load(result + i), load(d + i)));
        };
        walkErased<Tile>(course, colours, dst, src...);
    }
}

template <Layout L, class F, class T, class... S>
void map(Area size, const F &f, Rows<T> dst, Rows<const S>... src)
{
    constexpr int tile = tileOf<L, T>;
    const auto vector = [f](int i, const S *...s) { return f(i, load(s + i)...); };
    walk<L, tile>(size, ByVectors<tile, decltype(vector)>{vector}, dst, src...);
}

} // namespace own
