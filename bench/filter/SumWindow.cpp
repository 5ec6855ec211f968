/*
 * Benchmarks box filters and window sums over square masks, and sums along single rows or columns.
 * The square kind lets the library replicate the border and needs a work buffer, sized during
 * set-up. The row and column kind has neither, so its source picture is made larger than the
 * region instead.
 */
#include "axoi/filter.h"
#include "bench.h"

using namespace bench;

template <class T, class D>
static Bench sums(std::string name, int channels, int mask,
                  Status (*filter)(const T *, int32_t, D *, int32_t, ImageSize, ImageSize, BorderMode, const T *,
                                   uint8_t *))
{
    name += " " + std::to_string(mask) + "x" + std::to_string(mask);
    return {name, {double(channels * sizeof(T)), double(channels * sizeof(D))}, [=](ImageSize size) {
                int32_t bytes;
                // The type number comes from the pixel size alone: 1 * 4 - 3 = 1 for one-byte and
                // 2 * 4 - 3 = 5 for two-byte pixels, while four-byte pixels count as float. A
                // pixel type of the same size but another number needs a different mapping.
                axoiSumWindowGetBufferSize(size, {mask, mask}, sizeof(T) == 4 ? ElementType32f : int(sizeof(T)) * 4 - 3,
                                           channels, &bytes);
                return [=, src = Picture<T>(size, channels), dst = Picture<D>(size, channels),
                        buffer = randomBytes(bytes)] {
                    filter(src.first, src.step, dst.first, dst.step, size, {mask, mask}, BorderReplicate, nullptr,
                           static_cast<uint8_t *>(buffer.get()));
                };
            }};
}
// Gives two entries, for masks 5x5 and 31x31. The function name serves both as text and as the
// pointer from which T and D are deduced.
#define MASKS(name, channels) sums(#name, channels, 5, name), sums(#name, channels, 31, name)

static const Bench windows[] = {
    MASKS(axoiFilterBoxBorder_32f_C1R, 1),  MASKS(axoiFilterBoxBorder_32f_C3R, 3),
    MASKS(axoiFilterBoxBorder_32f_AC4R, 4), MASKS(axoiSumWindow_32f_C1R, 1),
    MASKS(axoiSumWindow_8u32s_C1R, 1),      MASKS(axoiSumWindow_8u32s_C3R, 3),
    MASKS(axoiSumWindow_16u32f_C1R, 1),     MASKS(axoiSumWindow_16u32f_C3R, 3),
};

template <class T>
static Bench line(std::string name, int channels,
                  Status (*filter)(const T *, int32_t, float *, int32_t, ImageSize, int32_t, int32_t))
{
    return {name + " 15", {double(channels * sizeof(T)), double(channels * sizeof(float))}, [=](ImageSize size) {
                // A window of 15 starting at anchor 0 reaches 14 pixels past the last one, hence
                // 14 extra columns for the row sums and 14 extra rows for the column sums. Both
                // are added in either case, so one helper serves both directions.
                return [=, src = Picture<T>({size.width + 14, size.height + 14}, channels),
                        dst = Picture<float>(size, channels)] {
                    filter(src.first, src.step, dst.first, dst.step, size, 15, 0);
                };
            }};
}

static const Bench lines[] = {
    line("axoiSumWindowRow_8u32f_C1R", 1, axoiSumWindowRow_8u32f_C1R),
    line("axoiSumWindowRow_16s32f_C3R", 3, axoiSumWindowRow_16s32f_C3R),
    line("axoiSumWindowColumn_8u32f_C1R", 1, axoiSumWindowColumn_8u32f_C1R),
};
