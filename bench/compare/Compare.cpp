/*
 * Registers timings of comparisons, thresholds and conversions between grey and one-bit images.
 * The macros wrap a function in a lambda of one shape and state its traffic, and form allocates
 * the pictures and builds the Bench. Source and destination have separate types and byte counts,
 * because a mask or a bit image is smaller than the pixels it belongs to.
 */
#include "axoi/compare.h"

#include "bench.h"

namespace bench {

/// A function of `images` images, which f calls with the size.
template <class T, class U>
static Bench form(const std::string &name, int images, double srcBytes, double dstBytes, auto f)
{
    // Reads the digit after the last capital C, so axoiCompareC_8u_AC4R gives 4.
    const int channels = name[name.rfind('C') + 1] - '0';
    // srcBytes is for one image and is multiplied here, while dstBytes is already the total for a
    // pixel.
    return {name, {images * srcBytes, dstBytes}, [=](ImageSize size) {
                return [=, a = Picture<T>(size, channels), b = Picture<T>(size, channels),
                        dst = Picture<U>(size, channels)] { f(a, b, dst, size); };
            }};
}

// One value for each of up to four channels. These arrays have static storage, so the lambdas in
// the macros can name them without a capture.
static const float floats[] = {70, 80, 90, 100};
static const uint8_t bytes[] = {70, 80, 90, 100};

// A mask has one byte a pixel whatever the channel count: axoiCompare_16s_C4R reads 2 * 8 bytes
// and writes 1.
#define MASK(name, T, channels)                                                                           \
    form<T, uint8_t>(#name, 2, sizeof(T) * channels, 1, [](auto &a, auto &b, auto &dst, ImageSize size) { \
        name(a.first, a.step, b.first, b.step, dst.first, dst.step, size, CompareLess);                   \
    })
// The value is a number for one channel and one of the arrays above for more. The lambda has to
// take the second picture because form passes it, but counts one image.
#define CONSTANT_MASK(name, T, channels, value)                                                          \
    form<T, uint8_t>(#name, 1, sizeof(T) * channels, 1, [](auto &a, auto &, auto &dst, ImageSize size) { \
        name(a.first, a.step, value, dst.first, dst.step, size, CompareLess);                            \
    })
// The trailing arguments go to the function unchanged, so thresholds and replacement values are
// given in the order it declares them. As many bytes are written as read.
#define PIXELS(name, T, channels, ...)                                                                                \
    form<T, T>(#name, 1, sizeof(T) * channels, sizeof(T) * channels, [](auto &a, auto &, auto &dst, ImageSize size) { \
        name(a.first, a.step, dst.first, dst.step, size, __VA_ARGS__);                                                \
    })
// Eight pixels share a destination byte, so 640x480 pixels count as 38400 bytes written. The
// picture itself is allocated with a byte for each pixel.
#define TO_BITS(name, T)                                                                          \
    form<T, uint8_t>(#name, 1, sizeof(T), 0.125, [](auto &a, auto &, auto &dst, ImageSize size) { \
        name(a.first, a.step, dst.first, dst.step, 0, size, 99);                                  \
    })
// The reverse direction: the source is the bit image, so the pixel type T describes the
// destination.
#define FROM_BITS(name, T)                                                                        \
    form<uint8_t, T>(#name, 1, 0.125, sizeof(T), [](auto &a, auto &, auto &dst, ImageSize size) { \
        name(a.first, a.step, 3, dst.first, dst.step, size, 0, 1);                                \
    })

static const Bench all[] = {
    MASK(axoiCompare_8u_C1R, uint8_t, 1),
    MASK(axoiCompare_8u_C3R, uint8_t, 3),
    MASK(axoiCompare_16s_C4R, int16_t, 4),
    MASK(axoiCompare_32f_C3R, float, 3),
    CONSTANT_MASK(axoiCompareC_8u_C1R, uint8_t, 1, 99),
    CONSTANT_MASK(axoiCompareC_8u_C3R, uint8_t, 3, bytes),
    CONSTANT_MASK(axoiCompareC_8u_AC4R, uint8_t, 4, bytes),
    CONSTANT_MASK(axoiCompareC_32f_C1R, float, 1, 99),
    CONSTANT_MASK(axoiCompareC_32f_C3R, float, 3, floats),
    PIXELS(axoiThreshold_LT_8u_C1R, uint8_t, 1, 99),
    PIXELS(axoiThreshold_GTVal_8u_C3R, uint8_t, 3, bytes, bytes),
    PIXELS(axoiThreshold_LTValGTVal_8u_AC4R, uint8_t, 4, bytes, bytes, bytes, bytes),
    PIXELS(axoiThreshold_LTVal_32f_C1R, float, 1, 9, 0),
    PIXELS(axoiThreshold_LTValGTVal_32f_C3R, float, 3, floats, floats, floats, floats),
    PIXELS(axoiThreshold_LT_32f_AC4R, float, 4, floats),
    TO_BITS(axoiGrayToBin_8u1u_C1R, uint8_t),
    TO_BITS(axoiGrayToBin_16s1u_C1R, int16_t),
    TO_BITS(axoiGrayToBin_32f1u_C1R, float),
    FROM_BITS(axoiBinToGray_1u8u_C1R, uint8_t),
    FROM_BITS(axoiBinToGray_1u16s_C1R, int16_t),
    FROM_BITS(axoiBinToGray_1u32f_C1R, float),
    form<uint8_t, uint8_t>("axoiComputeThreshold_Otsu_8u_C1R", 1, 1, 0,
                           [](auto &a, auto &, auto &, ImageSize size) {
                               // The result is a single number and the traffic says 0 bytes
                               // written, so the yardstick is reading the image, not copying it.
                               uint8_t level;
                               axoiComputeThreshold_Otsu_8u_C1R(a.first, a.step, size, &level);
                           }),
};

} // namespace bench
