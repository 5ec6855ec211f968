/*
 * Holds template matching against sums taken directly under the template. Matched owns an image, a
 * template and a result sized for the shape in its algorithm word; a test fills the first two,
 * calls run and then check with the formula of its norm. Under gathers the sums from which such
 * formulas are made, and eachMatch goes through sizes, shapes and algorithms.
 */
#pragma once

#include <cmath>

#include "axoi/filter.h"
#include "core/scale.h"
#include "support/bordered.h"
#include "support/junk.h"

namespace test {

template <class T>
using Match = Status (*)(const T *, s32, ImageSize, const T *, s32, ImageSize, float *, s32, ConvAlgorithm, u8 *);
using ScaledMatch = Status (*)(const u8 *, s32, ImageSize, const u8 *, s32, ImageSize, u8 *, s32, s32, ConvAlgorithm,
                               u8 *);
using MatchSize = Status (*)(ImageSize, ImageSize, ConvAlgorithm, s32 *);

/// What lies under a template at one place, as sums of numbers and of their products with the template's.
struct Under {
    double count = 0, pixels = 0, taps = 0, pixelSquares = 0, tapSquares = 0, products = 0;

    // The sum of squared distances from the mean, without a second pass: pixels 1 and 3 give 10 -
    // 4 * 4 / 2 = 2. The count includes places outside the image, and is at least 1 for a template
    // that is not empty.
    double pixelDeviations() const { return pixelSquares - pixels * pixels / count; }
    double tapDeviations() const { return tapSquares - taps * taps / count; }
    double coproducts() const { return products - pixels * taps / count; }
};

/// An image, a template and their results for one algorithm word.
template <class T, class D = float>
struct Matched {
    // For an image 10 wide and a template 4 wide, the result is 13 wide for ShapeFull, 7 for
    // ShapeValid and 10 otherwise. ShapeValid needs a template no larger than the image.
    Matched(ImageSize size, ImageSize pattern, ConvAlgorithm word) :
        image(Shape{size, 3, true}), pattern(Shape{pattern, 1, true}), word(word),
        dst(Shape{shape() == ShapeFull    ? ImageSize{size.width + pattern.width - 1, size.height + pattern.height - 1}
                  : shape() == ShapeValid ? ImageSize{size.width - pattern.width + 1, size.height - pattern.height + 1}
                                          : size,
                  2, true})
    {
    }
    int shape() const { return word & 0xFF0000; }

    // A failed size query ends the run with its status before any matching. The buffer is placed
    // so that its last byte is the last of the pages. A scaled match passes its one scale factor
    // through the pack, which is empty for the others.
    Status run(auto match, MatchSize getSize, auto... scaleFactor)
    {
        s32 bytes = 0;
        if (Status bad = getSize(image.shape.size, pattern.shape.size, word, &bytes)) return bad;
        const Pages buffer(std::size_t(bytes) + 8);
        return callQuietly(match, image.first, image.step, image.shape.size, pattern.first, pattern.step,
                           pattern.shape.size, dst.first, dst.step, scaleFactor..., word, (u8 *)buffer.end - bytes);
    }

    Under under(int x, int y) const
    {
        const ImageSize size = image.shape.size, window = pattern.shape.size;
        // Turns a place in the result into the template's top left corner in the image. For
        // ShapeFull and a width of 4, result column 0 becomes -3, where only the last template
        // column lies on the image. ShapeValid needs no shift.
        if (shape() == ShapeFull) x -= window.width - 1, y -= window.height - 1;
        if (shape() == ShapeSame) x -= window.width / 2, y -= window.height / 2;
        Under u;
        for (int i = y; i < y + window.height; ++i)
            for (int j = x; j < x + window.width; ++j) {
                const bool inside = i >= 0 && i < size.height && j >= 0 && j < size.width;
                // Pixels outside count as zero, but they still add to the count and to the
                // template's sums.
                const double pixel = inside ? image(j, i) : 0, tap = pattern(j - x, i - y);
                u.count += 1, u.pixels += pixel, u.taps += tap;
                u.pixelSquares += pixel * pixel, u.tapSquares += tap * tap, u.products += pixel * tap;
            }
        return u;
    }

    /// Checks the results against numerator(under) / denominator(under). All of a tile adds to the numerator's error.
    void check(auto numerator, auto denominator) const
    {
        double squares = 0, taps = 0;
        image.with([&](int x, int y, int) { return squares += double(image(x, y)) * image(x, y), 0; });
        pattern.with([&](int x, int y, int) { return taps += double(pattern(x, y)) * pattern(x, y), 0; });
        // The allowance grows with the norms of the whole image and template, not with what lies
        // under one window, so dark places in a bright image get as much as the others.
        const double error = 1e-6 * std::sqrt(squares * taps);
        for (int y = 0; y < dst.shape.size.height; ++y)
            for (int x = 0; x < dst.shape.size.width; ++x) {
                const Under u = under(x, y);
                // Where the denominator is not positive, the expected result is zero and the
                // tolerance below becomes zero too, so the match must give exactly 0 there.
                const double by = denominator(u), result = by > 0 ? numerator(u) / by : 0;
                ASSERT_NEAR(dst(x, y), result, (by > 0 ? error / by : 0) + 2e-6 * std::abs(result))
                    << image.shape.size.width << "x" << image.shape.size.height << ", template "
                    << pattern.shape.size.width << "x" << pattern.shape.size.height << ", word " << std::hex << word
                    << ", at " << std::dec << x << ", " << y;
            }
    }

    Image<T> image, pattern;
    // Must stay declared before dst, whose size is worked out from it through shape() while the
    // members are initialised.
    ConvAlgorithm word;
    Image<D> dst;
};

/// Runs the test for templates of all sizes in images of many, with all shapes.
template <class T>
void eachMatch(int norm, auto test)
{
    for (int i = 0; i < 60 && !testing::Test::HasFailure(); ++i) {
        const bool large = i % 5 == 0;
        // The template is drawn no larger than the image, so that ShapeValid has at least one
        // result.
        const ImageSize size = {randomUpTo(large ? 150 : 40), randomUpTo(large ? 120 : 40)},
                        pattern = {randomUpTo(std::min(size.width, large ? 60 : 14)),
                                   randomUpTo(std::min(size.height, large ? 50 : 14))};
        // The word adds up the norm, one of three shapes and one of three algorithms. Trial 5
        // takes shape 0x20000 and algorithm 1. All nine pairs come up within 9 trials, and with
        // both small and large sizes within 45.
        Matched<T> m(size, pattern, norm + i % 3 * 0x10000 + i / 3 % 3);
        m.image.fill([](int, int, int) { return randomUpTo(200); });
        m.pattern.fill([](int, int, int) { return randomUpTo(200); });
        test(m);
    }
}

} // namespace test
