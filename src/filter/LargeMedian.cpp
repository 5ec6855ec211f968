/*
 * Finds the median under a window for each destination pixel, in one of three ways that
 * largeMedian picks by element type, window size and memory. Bytes are counted in columns as high
 * as the window, and windows along a row add and subtract whole columns. Wider elements are sorted
 * tile by tile and replaced by bytes that name groups of 32 in that order; the same counting then
 * finds the group, and the sorted places give the element. Windows beyond these limits are counted
 * by digits.
 */
#include "filter/LargeMedian.h"

#include <algorithm>
#include <bit>
#include <utility>

#include "core/scratch.h"
#include "core/vec.h"

using namespace own;

namespace {

// ---- Bytes: counts of columns ----

/// How many of a column's bytes have an upper half up to k, and how many of those with upper half u a lower one.
struct Column {
    // The counts are cumulative: a column of 0x12, 0x15 and 0x31 has upTo[1] = upTo[2] = 2,
    // upTo[3] = 3, lower[1][2] = 1 and lower[1][5] = 2. They fit a byte because columns are at
    // most 255 high.
    u8 upTo[16], lower[16][16];
};
static_assert(sizeof(Column) == 272);

constexpr u8 steps[32] = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0,
                          1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1};
typedef u8 Counts __attribute__((vector_size(16)));
// Zeros before place `half` and ones from it on: for 3 the load begins at steps[13], so places 0
// to 2 are 0 and 3 to 15 are 1.
Counts from(int half) { return get((const Counts *)(steps + 16 - half)); }
void add(u8 *counts, Counts more) { put((Counts *)counts, get((const Counts *)counts) + more); }

void enter(Column &c, int value)
{
    add(c.upTo, from(value >> 4));
    add(c.lower[value >> 4], from(value & 15));
}
void replace(Column &c, int value, int old)
{
    // Counts wrap modulo 256, so adding a negative difference is right. Equal upper halves cancel
    // here, but the lower counts must still change, one after the other, since both may be in the
    // same row.
    add(c.upTo, from(value >> 4) - from(old >> 4));
    add(c.lower[value >> 4], from(value & 15));
    add(c.lower[old >> 4], -from(old & 15));
}

/// How many halves come before the one that holds number `rank`, and how many elements do.
struct Half {
    int half, before;
};
Half find(Vec<u16> sums, int rank)
{
    // A saturated difference of 0 means sum <= rank, and cumulative sums make these lanes a
    // prefix. Ranks count from 0: with sums 2, 5, 9 and rank 5, two halves with 5 elements come
    // before, and the answer is half 2.
    const auto isBefore = subSat(sums, all(u16(rank))) == 0;
    const int half = std::popcount(u32(_mm256_movemask_epi8((__m256i)isBefore))) / 2;
    u16 memory[32];
    memory[15] = 0, store(memory + 16, sums);
    return {half, memory[15 + half]};
}

/// Calls put(x, y, median, how many of the window's elements with that value come before it) for every window. These
/// are up to 255 high and have up to 65535 elements; `columns` has room for all but one of the windows' columns.
template <class Put>
[[gnu::always_inline]] inline void medianBytes(Rows<const u8> src, ptrdiff_t pixel, ptrdiff_t width, ptrdiff_t height,
                                               ImageSize mask, int apart, Column *columns, Put put)
{
    const int rank = mask.width * mask.height / 2;
    const ptrdiff_t w = mask.width, all = width + w - 1;
    std::fill(columns, columns + all, Column{});
    for (ptrdiff_t y = 0; y < mask.height; ++y)
        for (ptrdiff_t x = 0; x < all; ++x) enter(columns[x], src(y)[x * pixel]);
    for (ptrdiff_t y = 0; y < height; ++y) {
        for (ptrdiff_t row = (y - 1) * apart; y && row < y * apart; ++row) {
            const u8 *const entering = src(row + mask.height), *const leaving = src(row);
            for (ptrdiff_t x = 0; x < all; ++x)
                if (const u8 value = entering[x * pixel], old = leaving[x * pixel]; value != old)
                    replace(columns[x], value, old);
        }
        Vec<u16> upTo{}, lower[16]; // of the window; the latter as it was at `known`
        ptrdiff_t known[16];
        // The columns change from row to row, so older sums are void. This start makes x -
        // known[u] at least w + 1, which forces a full sum when a half is first used.
        std::fill(known, known + 16, -w - 1);
        for (ptrdiff_t x = 0; x < w; ++x) upTo += loadAs<u16>(columns[x].upTo);
        for (ptrdiff_t x = 0; x < width; ++x) {
            const Half upper = find(upTo, rank);
            const int u = upper.half;
            Vec<u16> sums = lower[u];
            // Sliding costs two loads a step, a new sum w. With w = 9 and sums known at 10, x = 14
            // slides with 8 loads, while x = 15 adds 9 columns anew.
            if (2 * (x - known[u]) >= w && x - known[u] > 1) {
                sums = Vec<u16>{};
                for (ptrdiff_t i = x; i < x + w; ++i) sums += loadAs<u16>(columns[i].lower[u]);
            } else {
                for (ptrdiff_t i = known[u]; i < x; ++i)
                    sums += loadAs<u16>(columns[i + w].lower[u]) - loadAs<u16>(columns[i].lower[u]);
            }
            lower[u] = sums, known[u] = x;
            const int rest = rank - upper.before;
            const Half exact = find(sums, rest);
            put(x, y, u * 16 + exact.half, rest - exact.before);
            // Behind the last window there is no column x + w to add.
            if (x + 1 < width) upTo += loadAs<u16>(columns[x + w].upTo) - loadAs<u16>(columns[x].upTo);
        }
    }
}

// ---- Other types: bytes that stand for ranks ----

constexpr ptrdiff_t mostColumns = 112, mostRows = 250, mostPixels = 8000;

/// A tile's elements are sorted. Each becomes a byte that stands for 32 neighbours in that order, among which the
/// window's are then counted.
template <class T>
class RankedTile {
public:
    void run(const MedianTask<T> &t, ptrdiff_t left, ptrdiff_t top, ptrdiff_t width, ptrdiff_t height)
    {
        const Rows<const T> src{t.windows(top * t.apart) + left * t.pixel, t.windows.step};
        const ptrdiff_t across = width + t.mask.width - 1, down = (height - 1) * t.apart + t.mask.height,
                        n = across * down;
        const auto at = [&](u16 place) { return src(place >> 8) + (place & 255) * t.pixel; };
        u16 *const sorted = sort(at, across, down);
        // The buffer that sort doesn't return is free for the bytes.
        const auto bytes = (u8 *)(sorted == places[0] ? places[1] : places[0]);
        // At most 8000 elements give bytes up to 249. Equal elements may get different bytes,
        // which is harmless, as their sorted order decides.
        for (ptrdiff_t i = 0; i < n; ++i) bytes[(sorted[i] >> 8) * across + (sorted[i] & 255)] = u8(i / 32);

        const Vec<u8> reach = (Vec<u8>)all(u16((t.mask.width - 1) | (t.mask.height - 1) << 8));
        const Rows<T> dst{t.dst(top) + left * t.pixel, t.dst.step};
        const auto put = [&](ptrdiff_t x, ptrdiff_t y, int byte, int before) {
            const Vec<u8> corner = (Vec<u8>)own::all(u16(x | (y * t.apart) << 8));
            // Distances wrap as unsigned bytes: with corner 10 and reach 4, place 9 gives 255 and
            // is outside, 14 gives 4 and is inside. This needs tiles of less than 256 each way.
            const auto isInside = [=](const u16 *p) {
                const Vec<u8> distance = (Vec<u8>)load(p) - corner;
                return (__m256i)((Vec<u16>)(min(distance, reach) == distance) == 0xFFFF);
            };
            const u16 *const candidates = sorted + 32 * byte;
            // Packing works in halves of 128 bits, and the permutation restores the order, so bit
            // i belongs to candidate i. Places behind the tile's last element can only set bits
            // above that of the median.
            const __m256i both = _mm256_packs_epi16(isInside(candidates), isInside(candidates + 16));
            u32 inside = u32(_mm256_movemask_epi8(_mm256_permute4x64_epi64(both, 0xD8)));
            while (before--) inside &= inside - 1;
            own::put(dst(y) + x * t.pixel, get(at(candidates[std::countr_zero(inside)])));
        };
        medianBytes(Rows<const u8>{bytes, across}, 1, width, height, t.mask, t.apart, columns, put);
    }

private:
    /// The places of the tile's elements, x in the lower byte and y in the upper one, from the least to the largest.
    template <class At>
    u16 *sort(At at, ptrdiff_t across, ptrdiff_t down)
    {
        constexpr int digits = sizeof(T);
        u32 begin[digits][256]{};
        u16 *now = places[0], *next = places[1];
        ptrdiff_t n = 0;
        for (ptrdiff_t y = 0; y < down; ++y)
            for (ptrdiff_t x = 0; x < across; ++x) {
                const u16 place = now[n++] = u16(x | y << 8);
                const auto key = keyOf(at(place));
                for (int d = 0; d < digits; ++d) ++begin[d][u8(key >> 8 * d)];
            }
        // Lowest digit first: each pass keeps the order of equal digits, so earlier passes still
        // count. Counts 2, 0, 3 become starting places 0, 2, 2. A digit that is the same
        // everywhere needs no pass.
        for (int d = 0; d < digits; ++d) {
            u32 sum = 0;
            bool same = false; // for all elements
            for (u32 &count : begin[d]) same |= count == u32(n), sum += std::exchange(count, sum);
            if (same) continue;
            for (ptrdiff_t i = 0; i < n; ++i) next[begin[d][u8(keyOf(at(now[i])) >> 8 * d)]++] = now[i];
            std::swap(now, next);
        }
        return now;
    }

    alignas(32) u16 places[2][mostPixels + 64];
    Column columns[mostColumns];
};

template <class T>
[[gnu::noinline]] void medianByRanks(const MedianTask<T> &t)
{
    // Tiles as square as possible.
    ptrdiff_t width = 1, height = 1;
    while (width < t.width || height < t.height) {
        const bool wider = width < t.width && (width <= height || height >= t.height);
        const ptrdiff_t across = width + wider + t.mask.width - 1,
                        down = (height + !wider - 1) * t.apart + t.mask.height;
        // For a mask of 21 by 21, rows 1 apart and a large destination, tiles stop at 69 by 69
        // results: 89 * 89 = 7921 fits, 90 * 89 = 8010 doesn't.
        if (across * down > mostPixels || across > mostColumns || down > mostRows) break;
        ++(wider ? width : height);
    }
    RankedTile<T> tile;
    for (ptrdiff_t y = 0; y < t.height; y += height)
        for (ptrdiff_t x = 0; x < t.width; x += width)
            tile.run(t, x, y, std::min(width, t.width - x), std::min(height, t.height - y));
}

[[gnu::noinline]] void medianByCounts(const MedianTask<u8> &t, Column *columns, ptrdiff_t room)
{
    // Results need mask.width - 1 columns more than their number: 224 columns and a mask 200 wide
    // leave strips of 25. The room must be at least mask.width, or the loop wouldn't advance.
    const ptrdiff_t strip = room - t.mask.width + 1;
    for (ptrdiff_t left = 0; left < t.width; left += strip) {
        const Rows<const u8> src{t.windows(0) + left * t.pixel, t.windows.step};
        const auto put = [&](ptrdiff_t x, ptrdiff_t y, int value, int) { t.dst(y)[(left + x) * t.pixel] = u8(value); };
        medianBytes(src, t.pixel, std::min(strip, t.width - left), t.height, t.mask, t.apart, columns, put);
    }
}

// ---- Windows that fit in neither ----

/// The numbers of the keys' first bytes slide along a row; for each further byte those that begin alike are counted.
template <class T>
[[gnu::noinline]] void medianByDigits(const MedianTask<T> &t)
{
    using K = KeyOf<T>;
    constexpr int top = 8 * sizeof(T) - 8;
    const s64 rank = s64{t.mask.width} * t.mask.height / 2;
    for (ptrdiff_t y = 0; y < t.height; ++y) {
        const Rows<const T> src{t.windows(y * t.apart), t.windows.step};
        s64 first[256]{};
        const auto eachOf = [&](ptrdiff_t column, auto f) {
            for (ptrdiff_t i = 0; i < t.mask.height; ++i) f(keyOf(src(i) + column * t.pixel));
        };
        for (ptrdiff_t x = 0; x < t.width; ++x) {
            if (x) eachOf(x - 1, [&](K key) { --first[key >> top]; });
            for (ptrdiff_t i = x ? x + t.mask.width - 1 : 0; i < x + t.mask.width; ++i)
                eachOf(i, [&](K key) { ++first[key >> top]; });
            s64 rest = rank;
            // The first byte comes from the sliding counts without visiting the whole window;
            // selectKey gets `each` to visit it for the rest.
            const K start = K(K(chooseDigit(first, rest)) << top);
            const auto each = [&](auto f) {
                for (ptrdiff_t i = x; i < x + t.mask.width; ++i) eachOf(i, f);
            };
            putKey(t.dst(y) + x * t.pixel, selectKey(each, rest, top - 8, start));
        }
    }
}

} // namespace

template <class T>
void own::largeMedian(const MedianTask<T> &t, void *counts)
{
    const s64 area = s64{t.mask.width} * t.mask.height;
    if constexpr (sizeof(T) == 1) {
        constexpr ptrdiff_t room = 224;
        // Column counts are bytes and window sums have 16 bits, hence 255 and 65535. Without the
        // caller's memory a mask may be 200 wide, which leaves strips of at least 25 results.
        if (t.mask.height > 255 || area > 65535 || (!counts && t.mask.width > room - 24)) return medianByDigits(t);
        if (counts) return medianByCounts(t, (Column *)counts, t.width + t.mask.width);
        Column columns[room];
        medianByCounts(t, columns, room);
    } else {
        // These bounds lie below the tile's own, so a tile of one result fits. medianByRanks
        // relies on that: it checks only larger ones.
        if (area <= mostPixels * 3 / 4 && t.mask.width < mostColumns - 8 && t.mask.height < mostRows - 8)
            return medianByRanks(t);
        medianByDigits(t);
    }
}
template void own::largeMedian(const MedianTask<u8> &, void *);
template void own::largeMedian(const MedianTask<u16> &, void *);
template void own::largeMedian(const MedianTask<s16> &, void *);
template void own::largeMedian(const MedianTask<float> &, void *);
template void own::largeMedian(const MedianTask<double> &, void *);
