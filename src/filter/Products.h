#pragma once

#include "core/convert.h"
#include "filter/WindowSums.h"
#include "filter/ZeroPadded.h"

/// Convolution, added up product by product.
namespace own {

/// Two images of C channels. The window of each result begins `before` it and is as large as the kernel, which lies
/// turned in it.
template <class T, int C>
struct Operands {
    Rows<const T> image, kernel;
    Rows<T> dst;
    ImageSize imageSize, kernelSize, dstSize;
    ImagePoint before;

    ZeroPadded<T> padded() const { return {image, elements(imageSize, {C, C})}; }
    /// A tap as it lies in the window.
    T tap(ptrdiff_t row, ptrdiff_t column, ptrdiff_t channel) const
    {
        return get(kernel(kernelSize.height - 1 - row) + (kernelSize.width - 1 - column) * C + channel);
    }

    /// The exact sum for one result of whole numbers.
    s64 sum(ptrdiff_t x, ptrdiff_t y, ptrdiff_t channel) const
    {
        const ptrdiff_t left = x - before.x, top = y - before.y, begin = std::max<ptrdiff_t>(0, -left),
                        end = std::min<ptrdiff_t>(kernelSize.width, imageSize.width - left),
                        bottom = std::min<ptrdiff_t>(kernelSize.height, imageSize.height - top);
        s64 total = 0;
        Vec<u64> totals{};
        const Vec<s16> lane{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15};
        for (ptrdiff_t i = std::max<ptrdiff_t>(0, -top); i < bottom; ++i) {
            const T *pixels = image(top + i) + left * C + channel,
                    *taps = kernel(kernelSize.height - 1 - i) + (kernelSize.width - 1) * C + channel;
            ptrdiff_t j = begin;
            if constexpr (C == 1 && sizeof(T) == 1)
                for (; j < end && end - begin >= 16; j += 16) { // the last ones overlap those before them
                    const ptrdiff_t at = std::min(j, end - 16);
                    const Vec<s16> theirs = loadAs<s16>(taps - at - 15),
                                   turned = __builtin_shufflevector(theirs, theirs, 15, 14, 13, 12, 11, 10, 9, 8, 7, 6,
                                                                    5, 4, 3, 2, 1, 0),
                                   fresh = loadAs<s16>(pixels + at) & (lane >= s16(j - at));
                    const auto products = (Vec<u64>)dotPairs(fresh, turned);
                    totals += (products >> 32) + (products & 0xFFFFFFFF);
                }
            for (; j < end; ++j) total += s32{get(pixels + j * C)} * get(taps - j * C);
        }
        for (int i = 0; i < 4; ++i) total += s64(totals[i]);
        return total;
    }
};

// Whole numbers are taken two rows at a time: a pixel of 16 bits and the one below it make a pair, and so do their
// taps.

/// Pairs the elements of two rows. Reads and writes whole groups of 16.
template <class T>
void pairUp(const T *upper, const T *lower, s32 *to, ptrdiff_t n)
{
    for (ptrdiff_t x = 0; x < n; x += 16) {
        const auto read = [=](const T *row) {
            if constexpr (sizeof(T) == 1) return _mm_loadu_si128((const __m128i *)(row + x));
            else return _mm256_permute4x64_epi64((__m256i)load(row + x), 0xD8);
        };
        const auto a = read(upper), b = read(lower);
        if constexpr (sizeof(T) == 1) {
            store(to + x, (Vec<s32>)_mm256_cvtepu8_epi16(_mm_unpacklo_epi8(a, b)));
            store(to + x + 8, (Vec<s32>)_mm256_cvtepu8_epi16(_mm_unpackhi_epi8(a, b)));
        } else {
            const auto pairs = interleaved<s32>(a, b);
            store(to + x, pairs.low), store(to + x + 8, pairs.high);
        }
    }
}

/// Two rows of sums, in whole vectors. They share the pairs: each column of `taps` has the pair of taps for the first
/// sum, then that for the second.
template <class Taps>
[[gnu::noinline]] void sumPairs(const s32 *const *pairs, ptrdiff_t pixel, const Taps &taps, s32 *to, s32 *below,
                                ptrdiff_t n)
{
    constexpr int period = Taps::period, V = period == 3 ? 6 : 4;
    for (ptrdiff_t x = 0; x < n; x += 8 * V) {
        Vec<s32> first[V]{}, second[V]{};
        ptrdiff_t tap = 0;
        for (int row = 0; row < taps.height; ++row) {
            const s32 *p = pairs[row] + x;
            for (int column = 0; column < taps.width; ++column, p += pixel, tap += 2)
                for (int k = 0; k < period; ++k) { // vectors that share their taps
                    const auto one = (Vec<s16>)held(taps(tap, k)), two = (Vec<s16>)held(taps(tap + 1, k));
                    for (int i = k; i < V; i += period) {
                        const auto both = (Vec<s16>)held(load(p + 8 * i));
                        first[i] += dotPairs(both, one), second[i] += dotPairs(both, two);
                    }
                }
        }
        for (int i = 0; i < V; ++i) store(to + x + 8 * i, first[i]), store(below + x + 8 * i, second[i]);
    }
}

/// Computes blocks of results, from one piece of the kernel after another. Whole numbers are added up exactly.
template <class T, int C>
class Products {
    static constexpr bool whole = std::is_integral_v<T>;
    using Cell = std::conditional_t<whole, s32, float>; // whole numbers: a pair of them
    using Total = std::conditional_t<whole, double, float>;
    using TapsOf = std::conditional_t<C == 1, Taps<Cell>, ChannelTaps<Cell, C>>;

    static constexpr int across = 192, down = 16, strip = whole ? 768 : across, // of a block, and of whole columns
        side = C == 1 ? 16 : 8,                                                 // of a piece
        row = strip + (side * C + 15) / 16 * 16, tapCells = C == 1 ? 1 : 8 * TapsOf::period;

public:
    explicit Products(const Operands<T, C> &operands) : o(operands), padded(o.padded())
    {
        const s64 count = s64{std::min(o.kernelSize.width, side)} * std::min(o.kernelSize.height, side);
        if constexpr (std::is_same_v<T, s16>) { // sums have to fit 32 bits
            s64 most = 0;
            for (ptrdiff_t i = 0; i < o.kernelSize.height; ++i)
                for (ptrdiff_t j = 0; j < o.kernelSize.width * C; ++j)
                    most = std::max<s64>(most, std::abs(get(o.kernel(i) + j)));
            split = most * count > 65535;
        }
        single = o.kernelSize.width <= side && o.kernelSize.height <= side && !split;
        if (single) takePiece(0, 0, 0);
    }

    /// Gives finish(const S *sums, T *dst, n) the sums of a row, as whole numbers or doubles. Vectors of sums can be
    /// read. Sums of floats are stored as they are.
    template <class Finish>
    void run(const Finish &finish)
    {
        const ptrdiff_t width = ptrdiff_t{o.dstSize.width} * C, height = o.dstSize.height;
        if (whole && single) {
            for (ptrdiff_t x = 0; x < width; x += strip) {
                const ptrdiff_t n = std::min<ptrdiff_t>(strip, width - x);
                sumPiece(x - ptrdiff_t{o.before.x} * C, -ptrdiff_t{o.before.y}, n, height,
                         [&](ptrdiff_t y, const Cell *sums) { finish(sums, o.dst(y) + x, n); });
            }
            return;
        }
        for (ptrdiff_t y = 0; y < height; y += down) {
            const ptrdiff_t m = std::min<ptrdiff_t>(down, height - y);
            for (ptrdiff_t x = 0, n = 0; x < width; x += n) {
                n = std::min<ptrdiff_t>(across, width - x);
                const ptrdiff_t left = x - ptrdiff_t{o.before.x} * C, top = y - o.before.y;
                const Rows<T> to{o.dst(y) + x, o.dst.step};
                if constexpr (!whole) {
                    // Where the windows lie within the image, they need no copies, and the block may be a wide one.
                    const ptrdiff_t inside = padded.elements.width - (o.kernelSize.width - 1) * C - left;
                    if (single && left >= 0 && inside >= across && top >= 0 &&
                        top + m + o.kernelSize.height - 1 <= padded.elements.height) {
                        n = inside;
                        const Rows<const T> windows{o.image(top) + left, o.image.step};
                        windowSums(Windows<T>{&windows, 1, C}, taps(), to, n, m, StoreSums{});
                        continue;
                    }
                }
                sumBlock(left, top, n, m);
                for (ptrdiff_t i = 0; i < m; ++i) finish(totals[i], to(i), n);
            }
        }
    }

private:
    TapsOf taps() const { return {tapsOfPiece, pieceWidth, whole ? pieceHeight / 2 + 1 : pieceHeight}; }

    void sumBlock(ptrdiff_t left, ptrdiff_t top, ptrdiff_t n, ptrdiff_t m)
    {
        for (ptrdiff_t i = 0; i < m; ++i) std::fill(totals[i], totals[i] + across, Total{});
        for (s32 i = 0; i < o.kernelSize.height; i += side)
            for (s32 j = 0; j < o.kernelSize.width; j += side)
                for (int part = 0; part <= split; ++part) {
                    if (!single) takePiece(i, j, part);
                    const Vec<Total> factor = all(Total(part ? 256 : 1));
                    sumPiece(left + ptrdiff_t{j} * C, top + i, n, m, [&](ptrdiff_t y, const Cell *sums) {
                        for (ptrdiff_t x = 0; x < n; x += lanes<Total>)
                            store(totals[y] + x, fma(loadAs<Total>(sums + x), factor, load(totals[y] + x)));
                    });
                }
    }

    /// Packs taps. Of those that are split, part 0 has the lower byte, as a signed number, and part 1 the rest.
    void takePiece(s32 top, s32 left, int part)
    {
        pieceWidth = std::min(side, o.kernelSize.width - left), pieceHeight = std::min(side, o.kernelSize.height - top);
        const auto tap = [&](ptrdiff_t i, ptrdiff_t j, ptrdiff_t lane) -> T {
            if (i < 0 || i >= pieceHeight) return 0;
            const T all = o.tap(top + i, left + j, lane % C);
            if constexpr (!whole) return all;
            else return T(!split ? all : part ? (all - s8(all)) / 256 : s8(all));
        };
        Cell *to = tapsOfPiece;
        for (ptrdiff_t i = 0; i < pieceHeight + whole; i += whole ? 2 : 1)
            for (ptrdiff_t j = 0; j < pieceWidth; ++j)
                for (ptrdiff_t k = i; k >= i - whole; --k) // for the first sum, and for the one below it
                    for (ptrdiff_t lane = 0; lane < tapCells; ++lane)
                        if constexpr (whole)
                            *to++ = s32(u32(u16(tap(k, j, lane))) | u32(u16(tap(k + 1, j, lane))) << 16);
                        else *to++ = tap(k, j, lane);
    }

    /// Calls f(y, sums) for each row.
    template <class F>
    void sumPiece(ptrdiff_t left, ptrdiff_t top, ptrdiff_t n, ptrdiff_t m, const F &f)
    {
        // Whole vectors are computed: what lay in the memory behind a row could raise exceptions.
        n = ptrdiff_t(roundedUp(n, leastTile<TapsOf, float>));
        const ptrdiff_t length = n + (pieceWidth - 1) * C;
        if constexpr (whole) {
            const ptrdiff_t count = pieceHeight / 2 + 1; // of rows of pairs, which lie in a ring
            const s32 *pairs[side / 2 + 1]{};
            T lines[2][row + 16];
            for (ptrdiff_t y = 0, made = 0; y < m; y += 2) {
                for (; made < y / 2 + count; ++made) {
                    for (ptrdiff_t k = 0; k < 2; ++k) padded.read(left, top + 2 * made + k, length, lines[k]);
                    pairUp(lines[0], lines[1], patch + made % count * row, length);
                }
                for (ptrdiff_t i = 0; i < count; ++i) pairs[i] = patch + (y / 2 + i) % count * row;
                sumPairs(pairs, C, taps(), sums[0], sums[1], n);
                for (ptrdiff_t i = y; i < std::min(y + 2, m); ++i) f(i, sums[i - y]);
            }
        } else {
            constexpr ptrdiff_t step = row * sizeof(Cell), ofSums = sizeof sums[0];
            for (ptrdiff_t i = 0; i < m + pieceHeight - 1; ++i) padded.read(left, top + i, length, patch + i * row);
            const Rows<const float> windows{patch, step};
            windowSums(Windows<float>{&windows, 1, C}, taps(), Rows<float>{sums[0], ofSums}, n, m, StoreSums{});
            for (ptrdiff_t i = 0; i < m; ++i) f(i, sums[i]);
        }
    }

    const Operands<T, C> &o;
    const ZeroPadded<T> padded;
    bool single, split = false; // one piece alone; taps too large for sums of 32 bits
    int pieceWidth = 0, pieceHeight = 0;

    alignas(32) Cell patch[(whole ? side / 2 + 1 : down + side) * row + 32];
    alignas(32) Cell tapsOfPiece[side * (side + 2 * whole) * tapCells];
    alignas(32) Cell sums[whole ? 2 : down][strip];
    alignas(32) Total totals[down][across];
};

} // namespace own
