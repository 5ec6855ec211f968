/*
 * Registers timings of the array functions for sine, sine with cosine, and arctangent. They take a
 * plain element count instead of an image size and step.
 */
#include "core/sines.h"

#include "bench.h"

using namespace bench;

static const Bench sine("mathSin_32f", {4, 4}, [](ImageSize size) {
    // The pixels are treated as one run of n floats from the start of the memory. This fits at any
    // width, since a row's step is at least its width in bytes.
    return [n = size.width * size.height, src = Picture<float>(size), dst = Picture<float>(size)] {
        own::mathSin_32f(src.first, dst.first, n);
    };
});

// One array is read and two are written, hence 4 and 8 bytes.
static const Bench both("mathSinCos_32f", {4, 8}, [](ImageSize size) {
    return [n = size.width * size.height, src = Picture<float>(size), a = Picture<float>(size),
            b = Picture<float>(size)] { own::mathSinCos_32f(src.first, a.first, b.first, n); };
});

// Two arrays are read and one is written, the opposite of the case above.
static const Bench arctangent("mathAtan2_32f", {8, 4}, [](ImageSize size) {
    return [n = size.width * size.height, y = Picture<float>(size), x = Picture<float>(size),
            dst = Picture<float>(size)] { own::mathAtan2_32f(y.first, x.first, dst.first, n); };
});
