#include "stats/Extremes.h"

#include <algorithm>
#include <array>
#include <bit>

#include "core/walk.h"

using namespace own;

namespace {

/// Three vectors hold whole pixels of any layout.
constexpr int vectors = 3;
template <class T>
constexpr int tile = vectors *lanes<T>;

/// A row shorter than a tile, over and over again.
template <class T>
const T *repeated(const T *row, ptrdiff_t n, T *copy)
{
    std::memcpy(copy, row, std::size_t(n) * sizeof(T));
    for (ptrdiff_t i = n; i < tile<T>; i *= 2) std::copy_n(copy, std::min(i, tile<T> - i), copy + i);
    return copy;
}

/// The extremes that each lane of the tiles has met.
template <class T>
struct Lanes {
    Vec<T> least[vectors], most[vectors];

    /// Whether these rows hold better ones. The last tile of a row overlaps the one before it.
    [[gnu::noinline]] bool add(Area elements, Rows<const T> src)
    {
        if (src.step == elements.width * ptrdiff_t{sizeof(T)}) elements = {elements.width * elements.height, 1};
        Lanes found = *this; // a copy, which stays in registers
        const auto take = [&](const T *p) {
            for (int k = 0; k < vectors; ++k) {
                const auto v = held(load(p + k * lanes<T>));
                found.least[k] = min(v, found.least[k]), found.most[k] = max(v, found.most[k]); // not a NaN
            }
        };
        for (ptrdiff_t y = 0; y < elements.height; ++y) {
            const ptrdiff_t end = std::max<ptrdiff_t>(0, elements.width - tile<T>);
            T copy[tile<T>];
            const T *p = elements.width < tile<T> ? repeated(src(y), elements.width, copy) : src(y);
            for (ptrdiff_t i = 0; i < end; i += tile<T>) take(p + i);
            take(p + end);
        }
        Vec<u8> changed{};
        for (int k = 0; k < vectors; ++k)
            changed |= (Vec<u8>)(found.least[k] != least[k]) | (Vec<u8>)(found.most[k] != most[k]);
        *this = found;
        return _mm256_movemask_epi8((__m256i)changed);
    }
};

/// Takes what the lanes have found since they all had their channel's extreme, and gives this to them.
template <class T, class Better>
void update(Extreme<T> &extreme, Vec<T> (&found)[vectors], int channels, s32 row, Better better)
{
    T all[tile<T>];
    std::memcpy(all, found, sizeof all);
    const auto each = [&](auto f) {
        for (int i = 0, c = 0; i < tile<T>; ++i, c = c + 1 < channels ? c + 1 : 0) f(all[i], c);
    };
    each([&](T value, int c) {
        if (better(value, extreme.values[c])) extreme.values[c] = value, extreme.rows[c] = row;
    });
    each([&](T &value, int c) { value = extreme.values[c]; });
    std::memcpy(found, all, sizeof all);
}

} // namespace

template <class T>
Extremes<T> own::extremesOf(ImageSize size, Layout layout, Rows<const T> src, End wanted)
{
    Extremes<T> extremes{};
    auto &least = extremes.least, &most = extremes.most;
    std::fill_n(least.values, 4, highest<T>), std::fill_n(most.values, 4, lowest<T>);
    Lanes<T> lanes;
    std::fill_n(lanes.least, vectors, all(highest<T>)), std::fill_n(lanes.most, vectors, all(lowest<T>));

    const auto atEnds = [&] {
        const auto are = [&](const T *values, T end) {
            return std::count(values, values + layout.used, end) == layout.used;
        };
        return (wanted == End::Most || are(least.values, lowest<T>)) &&
               (wanted == End::Least || are(most.values, highest<T>));
    };
    const Area all = elements(size, layout);
    const s64 part = std::max<s64>(1, 16384 / sizeof(T) / all.width); // stays in the nearest cache
    for (s64 y = 0; y < size.height && !atEnds(); y += part) {
        const Area rows(all.width, ptrdiff_t(std::min(part, size.height - y)));
        if (!lanes.add(rows, {src(ptrdiff_t(y)), src.step})) continue;
        update(least, lanes.least, layout.stored, s32(y), [](T a, T b) { return a < b; });
        update(most, lanes.most, layout.stored, s32(y), [](T a, T b) { return a > b; });
    }
    for (int c = 0; c < layout.used; ++c) nanIfNone(least.values[c], most.values[c]);
    return extremes;
}

template <int C, class T>
ImagePoint own::placeOf(T value, int c, ImageSize size, Rows<const T> src, s32 y)
{
    static constexpr auto bytes = [] { // that belong to a channel, as bits for each vector
        std::array<std::array<u32, vectors>, C> bits{};
        for (int i = 0; i < 32 * vectors; ++i) bits[i / sizeof(T) % C][i / 32] |= 1u << i % 32;
        return bits;
    }();
    for (;; ++y) {
        const ptrdiff_t n = ptrdiff_t{size.width} * C, end = std::max<ptrdiff_t>(0, n - tile<T>);
        T copy[tile<T>];
        const T *p = n < tile<T> ? repeated(src(y), n, copy) : src(y);
        for (ptrdiff_t i = 0;; i = std::min(i + tile<T>, end)) {
            for (int k = 0; k < vectors; ++k) {
                const auto equal = (__m256i)(load(p + i + k * lanes<T>) == all(value));
                if (const u32 found = u32(_mm256_movemask_epi8(equal)) & bytes[c][k])
                    return {s32((i + k * lanes<T> + std::countr_zero(found) / int(sizeof(T))) / C), y};
            }
            if (i == end) break;
        }
    }
}

#define AXOI_EXTREMES(T)                                                         \
    template Extremes<T> own::extremesOf(ImageSize, Layout, Rows<const T>, End); \
    template ImagePoint own::placeOf<1>(T, int, ImageSize, Rows<const T>, s32);  \
    template ImagePoint own::placeOf<3>(T, int, ImageSize, Rows<const T>, s32);  \
    template ImagePoint own::placeOf<4>(T, int, ImageSize, Rows<const T>, s32);
AXOI_EXTREMES(u8)
AXOI_EXTREMES(u16)
AXOI_EXTREMES(s16)
AXOI_EXTREMES(float)
