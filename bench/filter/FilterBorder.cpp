/*
 * Benchmarks the general border filter with kernels of different structure, in sides of 3, 5 and
 * 7. A kind selects the taps: kernel() computes the float ones, while Whole uses 16-bit integers
 * made in filter(). The set-up turns the taps into a spec, and the closure runs the filter with
 * it.
 */
#include <axoi/filter.h>

#include <vector>

#include "bench.h"

using namespace bench;

// The order must match the array kinds in filter(), which is indexed by these values.
enum Kind { Binomial, FewBits, Gaussian, Any, Whole };

// Returns side x side taps row by row. Whole is not meant for it: filter() handles that kind
// itself, and here it would get the same taps as Any.
static std::vector<float> kernel(Kind kind, int side)
{
    std::vector<float> taps;
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x) {
            const int i = y * side + x, middle = side / 2;
            // Falls off with the distance from the middle as 1 / (1 + d * d), so side 3 gives 0.5,
            // 1, 0.5.
            const auto weight = [=](int at) { return 1 / (1.f + float((at - middle) * (at - middle))); };
            const auto choose = [=](int at) { // at of side - 1
                // Builds the binomial coefficient factor by factor and divides by the row's sum.
                // For side 5 and at 2, ways goes 1, 4, 6, and 6 / 16 = 0.375; the five values add
                // up to 1.
                double ways = 1;
                for (int k = 0; k < at; ++k) ways = ways * (side - 1 - k) / (k + 1);
                return float(ways / (1 << (side - 1)));
            };
            // Binomial and Gaussian taps are products of a row and a column factor. FewBits
            // repeats -1, 0, 1. Any starts 0, 41, 82 over 1999, and its zero corner beside nonzero
            // taps rules out such a product.
            taps.push_back(kind == Binomial   ? choose(x) * choose(y)
                           : kind == FewBits  ? float(i % 3 - 1)
                           : kind == Gaussian ? weight(x) * weight(y) / 9
                                              : float(i * 7919 % 101) / 1999);
        }
    return taps;
}

template <class T, class F>
static Bench filter(const char *name, F function, ElementType type, int channels, Kind kind, int side)
{
    const char *kinds[] = {", binomial, ", ", few bits, ", ", Gaussian, ", ", any taps, ", ", whole numbers, "};
    const double bytes = channels * sizeof(T);
    return {name + std::string(kinds[kind]) + std::to_string(side), {bytes, bytes}, [=](ImageSize size) {
                int32_t specBytes, bufferBytes;
                const ImageSize window{side, side};
                // The kernel's element type must agree with the Init function chosen below: 16s
                // for Whole, 32f otherwise.
                axoiFilterBorderGetSize(window, size, type, kind == Whole ? ElementType16s : ElementType32f, channels,
                                        &specBytes, &bufferBytes);
                const auto block = randomBytes(std::size_t(specBytes));
                const auto spec = static_cast<FilterBorderSpec *>(block.get());
                // The vectors are temporaries, so their data() is valid only until the Init call
                // returns.
                if (kind == Whole)
                    axoiFilterBorderInit_16s(std::vector<int16_t>(side * side, 3).data(), window, 25, type, channels,
                                             RoundNearestEven, spec);
                else
                    axoiFilterBorderInit_32f(kernel(kind, side).data(), window, type, channels, RoundNearestEven, spec);
                // Naming block in the body makes [=] capture it. Without that only the raw pointer
                // spec would be captured, and its memory would be gone after set-up.
                return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels),
                        buffer = randomBytes(std::size_t(bufferBytes))] {
                    (void)block;
                    function(src.first, src.step, dst.first, dst.step, size, BorderReplicate, nullptr, spec,
                             static_cast<uint8_t *>(buffer.get()));
                };
            }};
}

// Each use makes three entries, so the table of 15 lines holds 45 benchmarks.
#define FILTER(T, name, type, channels, kind)                                                         \
    filter<T>(#name, name, type, channels, kind, 3), filter<T>(#name, name, type, channels, kind, 5), \
        filter<T>(#name, name, type, channels, kind, 7)
static const Bench benches[] = {
    FILTER(uint8_t, axoiFilterBorder_8u_C1R, ElementType8u, 1, Binomial),
    FILTER(uint8_t, axoiFilterBorder_8u_C1R, ElementType8u, 1, FewBits),
    FILTER(uint8_t, axoiFilterBorder_8u_C1R, ElementType8u, 1, Gaussian),
    FILTER(uint8_t, axoiFilterBorder_8u_C1R, ElementType8u, 1, Any),
    FILTER(uint8_t, axoiFilterBorder_8u_C1R, ElementType8u, 1, Whole),
    FILTER(uint8_t, axoiFilterBorder_8u_C3R, ElementType8u, 3, Whole),
    FILTER(int16_t, axoiFilterBorder_16s_C1R, ElementType16s, 1, Whole),
    FILTER(uint8_t, axoiFilterBorder_8u_C3R, ElementType8u, 3, Binomial),
    FILTER(uint8_t, axoiFilterBorder_8u_C3R, ElementType8u, 3, FewBits),
    FILTER(uint8_t, axoiFilterBorder_8u_C3R, ElementType8u, 3, Gaussian),
    FILTER(uint8_t, axoiFilterBorder_8u_C3R, ElementType8u, 3, Any),
    FILTER(int16_t, axoiFilterBorder_16s_C1R, ElementType16s, 1, Gaussian),
    FILTER(int16_t, axoiFilterBorder_16s_C1R, ElementType16s, 1, Any),
    FILTER(float, axoiFilterBorder_32f_C1R, ElementType32f, 1, Gaussian),
    FILTER(float, axoiFilterBorder_32f_C1R, ElementType32f, 1, Any),
};
#undef FILTER
