/*
 * Benchmarks median filters of two sorts. Those run by bordered() replicate the border and need a
 * work buffer, sized in the set-up; those run by around() get a source with a real margin instead,
 * and no buffer.
 */
#include "axoi/filter.h"
#include "bench.h"

using namespace bench;

template <class T, class F>
static Bench bordered(std::string name, ElementType type, int channels, int k, F filter)
{
    name += " " + std::to_string(k) + "x" + std::to_string(k);
    const double bytes = double(channels * sizeof(T));
    return {name, {bytes, bytes}, [=](ImageSize size) {
                // Hides the outer bytes, which counts one pixel; this one is the size of the work
                // buffer.
                int32_t bytes;
                axoiFilterMedianBorderGetBufferSize(size, {k, k}, type, channels, &bytes);
                return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels),
                        buffer = randomBytes(bytes)] {
                    // The empty braces give a zero or null value of whatever type the parameter
                    // has, so one call fits functions that differ there.
                    filter(src.first, src.step, dst.first, dst.step, size, {k, k}, BorderReplicate, {},
                           static_cast<uint8_t *>(buffer.get()));
                };
            }};
}
// Pastes type and L into both the name and the function: 8u and C3 give
// axoiFilterMedianBorder_8u_C3R. T, code and channels are not checked against them and must be
// kept in step. Each use makes five entries, with sides 3, 5, 7, 9 and 15.
#define MASKS(T, type, code, L, channels)                                           \
    bordered<T>("axoiFilterMedianBorder_" #type "_" #L "R", code, channels, 3,      \
                axoiFilterMedianBorder_##type##_##L##R),                            \
        bordered<T>("axoiFilterMedianBorder_" #type "_" #L "R", code, channels, 5,  \
                    axoiFilterMedianBorder_##type##_##L##R),                        \
        bordered<T>("axoiFilterMedianBorder_" #type "_" #L "R", code, channels, 7,  \
                    axoiFilterMedianBorder_##type##_##L##R),                        \
        bordered<T>("axoiFilterMedianBorder_" #type "_" #L "R", code, channels, 9,  \
                    axoiFilterMedianBorder_##type##_##L##R),                        \
        bordered<T>("axoiFilterMedianBorder_" #type "_" #L "R", code, channels, 15, \
                    axoiFilterMedianBorder_##type##_##L##R)

static const Bench medians[] = {MASKS(uint8_t, 8u, ElementType8u, C1, 1), MASKS(uint8_t, 8u, ElementType8u, C3, 3),
                                MASKS(uint16_t, 16u, ElementType16u, C1, 1), MASKS(float, 32f, ElementType32f, C1, 1)};

// The name shows mask as a number, so for the MaskShape entries it is the constant's value.
template <class F>
static Bench around(std::string name, int channels, int mask, F filter)
{
    return {name + " " + std::to_string(mask), {double(channels), double(channels)}, [=](ImageSize size) {
                // A margin of 2 pixels on every side, as far as a 5 x 5 mask reaches: 640 x 480
                // becomes 644 x 484.
                return [=, src = Picture<uint8_t>({size.width + 4, size.height + 4}, channels),
                        dst = Picture<uint8_t>(size, channels)] {
                    // Skips two rows and two pixels to the first pixel inside the margin. Adding
                    // the byte step to the pointer is right only because the elements are single
                    // bytes.
                    filter(src.first + 2 * src.step + 2 * channels, src.step, dst.first, dst.step, size, mask);
                };
            }};
}
static const Bench others[] = {
    around("axoiFilterMedianCross_8u_C1R", 1, MaskShape3x3, axoiFilterMedianCross_8u_C1R),
    around("axoiFilterMedianCross_8u_C1R", 1, MaskShape5x5, axoiFilterMedianCross_8u_C1R),
    around("axoiFilterMedianWeightedCenter3x3_8u_C1R", 1, 3, axoiFilterMedianWeightedCenter3x3_8u_C1R),
    around("axoiFilterMedianColor_8u_C3R", 3, MaskShape3x3, axoiFilterMedianColor_8u_C3R),
    around("axoiFilterMedianColor_8u_C3R", 3, MaskShape5x5, axoiFilterMedianColor_8u_C3R),
};
