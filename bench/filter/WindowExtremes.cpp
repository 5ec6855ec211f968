/*
 * Benchmarks the minimum and maximum filters over masks from 3x3 to 101x101, and a 3x3 dilation of
 * doubles. The filters replicate the border and use a work buffer sized in the set-up; the
 * dilation has no border mode and reads real neighbours from a larger source.
 */
#include "axoi/filter.h"
#include "bench.h"

using namespace bench;

// Value is deduced from the function, because the type of the border value may differ between
// them; Value{} then yields a zero or a null pointer to match.
template <class T, class Value>
static Bench extremes(std::string name, int channels, ImageSize mask,
                      Status (*filter)(const T *, int32_t, T *, int32_t, ImageSize, ImageSize, BorderMode, Value,
                                       uint8_t *))
{
    const double pixel = double(channels * sizeof(T));
    name += " " + std::to_string(mask.width) + "x" + std::to_string(mask.height);
    return {name, {pixel, pixel}, [=](ImageSize size) {
                int32_t bytes;
                // One size query serves the minimum and the maximum filters. The type number
                // follows from the pixel size: 1 for one byte, 5 for two bytes, float for four.
                axoiFilterMaxBorderGetBufferSize(size, mask, sizeof(T) == 4 ? ElementType32f : int(sizeof(T)) * 4 - 3,
                                                 channels, &bytes);
                return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels),
                        buffer = randomBytes(bytes)] {
                    filter(src.first, src.step, dst.first, dst.step, size, mask, BorderReplicate, Value{},
                           static_cast<uint8_t *>(buffer.get()));
                };
            }};
}
#define MASKS(name, channels)                                                         \
    extremes(#name, channels, {3, 3}, name), extremes(#name, channels, {5, 5}, name), \
        extremes(#name, channels, {9, 9}, name), extremes(#name, channels, {31, 31}, name)

static const Bench all[] = {
    MASKS(axoiFilterMaxBorder_8u_C1R, 1),
    extremes("axoiFilterMaxBorder_8u_C1R", 1, {101, 101}, axoiFilterMaxBorder_8u_C1R),
    MASKS(axoiFilterMinBorder_8u_C3R, 3),
    MASKS(axoiFilterMaxBorder_8u_AC4R, 4),
    MASKS(axoiFilterMinBorder_16s_C1R, 1),
    MASKS(axoiFilterMaxBorder_32f_C1R, 1),
};

static const Bench dilate("axoiDilate3x3_64f_C1R", {8, 8}, [](ImageSize size) {
    // One spare pixel on each side gives the 3x3 mask its neighbours. The step counts bytes, so
    // step / 8 is a row in doubles, and adding 1 moves on to the second column.
    const Picture<double> src({size.width + 2, size.height + 2}), dst(size);
    return [=] { axoiDilate3x3_64f_C1R(src.first + src.step / 8 + 1, src.step, dst.first, dst.step, size); };
});
