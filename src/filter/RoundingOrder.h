#pragma once

#include <string_view>

#include "filter/Products.h"

/// Sums of products in the order in which callers know them, to the last rounding. It matters where they exceed the 24
/// bits of a float.
namespace own {

/// How up to eight taps of a kernel's row join a column: the digits are taps, of which each is fused onto what stands
/// before it, and D is what the column held. These chains are added up: the first two, the rest, then both, and D last
/// where it stands alone. A row's columns differ: those in eights, the further ones in twos, the last one of an odd
/// width, and those behind the row.
inline constexpr const char *tapOrders[2][8][4][5] = {
    // A result's first row of the kernel.
    {{{"0"}, {"0"}, {"0"}, {"0"}},
     {{"10"}, {"10"}, {"0", "1"}, {"1"}},
     {{"210"}, {"210"}, {"102"}, {"21"}},
     {{"30", "21"}, {"30", "21"}, {"21", "30"}, {"213"}},
     {{"21304"}, {"21304"}, {"10234"}, {"34", "21"}},
     {{"5403", "21"}, {"104", "235"}, {"421", "530"}, {"21354"}},
     {{"10", "23", "654"}, {"10", "23", "654"}, {"46", "35", "102"}, {"5463", "21"}},
     {{"10", "23", "64", "75"}, {"10", "23", "64", "75"}, {"57", "46", "03", "12"}, {"16", "23", "754"}}},
    // The others.
    {{{"0", "D"}, {"0", "D"}, {"0", "D"}, {"0", "D"}},
     {{"D01"}, {"10", "D"}, {"0", "1", "D"}, {"1", "D"}},
     {{"D210"}, {"210", "D"}, {"D201"}, {"D21"}},
     {{"D03", "21"}, {"30", "21", "D"}, {"D21", "30"}, {"D213"}},
     {{"D21304"}, {"21304", "D"}, {"D43201"}, {"D43", "21"}},
     {{"104", "D235"}, {"104", "235", "D"}, {"035", "D124"}, {"D21354"}},
     {{"D10", "23", "654"}, {"10", "23", "654", "D"}, {"D46", "35", "102"}, {"164", "D235"}},
     {{"D10", "23", "64", "75"}, {"10", "23", "64", "75", "D"}, {"D57", "46", "03", "12"}, {"D16", "23", "754"}}},
};

/// The sums of so many taps for eight columns.
template <int Adds, int N, int Kind>
[[gnu::always_inline]] inline Vec<float> joinTaps(const float *pixels, const float *taps, const float *column)
{
    constexpr auto &chains = tapOrders[Adds][N - 1][Kind];
    const auto fused = [=]<int I>(std::integral_constant<int, I>) {
        constexpr std::string_view chain = tapOrders[Adds][N - 1][Kind][I];
        const auto tap = [=](std::size_t i) { return chain[i] - '0'; };
        Vec<float> sum = chain[0] == 'D' ? load(column) : load(pixels - tap(0)) * all(taps[tap(0)]);
        for (std::size_t i = 1; i < chain.size(); ++i) sum = fma(load(pixels - tap(i)), all(taps[tap(i)]), sum);
        return sum;
    };
    constexpr int count = 1 + !!chains[1] + !!chains[2] + !!chains[3] + !!chains[4];
    constexpr bool thenColumn = count > 1 && chains[count - 1] == std::string_view("D");
    constexpr int n = count - thenColumn;
    Vec<float> sum = fused(std::integral_constant<int, 0>{});
    if constexpr (n > 1) sum += fused(std::integral_constant<int, 1>{});
    if constexpr (n == 3) sum += fused(std::integral_constant<int, 2>{});
    if constexpr (n == 4) sum += fused(std::integral_constant<int, 2>{}) + fused(std::integral_constant<int, 3>{});
    return thenColumn ? sum + load(column) : sum;
}

/// Joins N taps to the columns first .. end - 1 of a row, counted from the first tap's; `width` is the image's.
template <int Adds, int N>
[[gnu::noinline]] void joinRow(ptrdiff_t width, ptrdiff_t first, ptrdiff_t end, const float *pixels, const float *taps,
                               float *columns)
{
    const ptrdiff_t begins[5] = {0, width & ~7, width & ~1, width, end};
    each<4>([&](auto kind) {
        const ptrdiff_t stop = std::min(end, begins[kind + 1]);
        for (ptrdiff_t x = std::max(first, begins[kind]); x < stop; x += 8) {
            const ptrdiff_t i = x - first;
            const Vec<float> sums = joinTaps<Adds, N, kind>(pixels + i, taps, columns + i);
            std::memcpy(columns + i, &sums, std::size_t(std::min<ptrdiff_t>(stop - x, 8)) * 4);
        }
    });
}

/// Up to 512 no sum needs more than 24 bits.
inline s64 sumOfMagnitudes(const Operands<s16, 1> &o)
{
    s64 sum = 0;
    for (ptrdiff_t i = 0; i < o.kernelSize.height; ++i)
        for (ptrdiff_t j = 0; j < o.kernelSize.width; ++j) sum += std::abs(o.tap(i, j, 0));
    return sum;
}

/// The full convolution of one channel. finish(const float *sums, s16 *dst, n) receives the sums.
template <class Finish>
void convolveInOrder(const Operands<s16, 1> &o, const Finish &finish)
{
    static constexpr auto joinRows = withFirst<8>([](auto... n) {
        return std::array{std::array{joinRow<0, n + 1>...}, std::array{joinRow<1, n + 1>...}};
    });
    constexpr ptrdiff_t block = 512;
    const ZeroPadded<s16> image = o.padded();
    const ptrdiff_t width = o.imageSize.width, w = o.kernelSize.width, h = o.kernelSize.height;
    alignas(32) float columns[block + 16], pixels[block + 16];
    for (ptrdiff_t y = 0; y < o.dstSize.height; ++y) {
        const ptrdiff_t firstRow = std::max<ptrdiff_t>(0, y - o.imageSize.height + 1), lastRow = std::min(y, h - 1);
        for (ptrdiff_t x = 0; x < o.dstSize.width; x += block) {
            const ptrdiff_t n = std::min(block, o.dstSize.width - x);
            std::fill(columns, columns + n + 16, 0.f); // vectors go on beyond the row
            for (ptrdiff_t k = firstRow; k <= lastRow; ++k) {
                const ptrdiff_t i = w <= 8 ? k : lastRow - (k - firstRow); // of the kernel
                for (ptrdiff_t group = 0; group < w; group += 8) {
                    const ptrdiff_t taps = std::min<ptrdiff_t>(8, w - group), begin = std::max(x, group),
                                    end = std::min(x + n, group + width + taps - 1);
                    if (begin >= end) continue;
                    float ofRow[8];
                    for (ptrdiff_t j = 0; j < taps; ++j) ofRow[j] = get(o.kernel(i) + group + j);
                    image.read(begin - group - 8, y - i, end - begin + 16, pixels);
                    joinRows[w > 8 || k > firstRow][taps - 1](width, begin - group, end - group, pixels + 8, ofRow,
                                                              columns + begin - x);
                }
            }
            finish(columns, o.dst(y) + x, n);
        }
    }
}

} // namespace own
