/*
 * Calls inPieces on random images with a probe mask that merely copies its 5x5 neighbourhood, and
 * tests what the callback is handed. The terms, the pixels and the place of a piece must agree
 * with the source, and the pieces together must cover the region. Disagreements are counted and
 * judged once per image, so a bad image yields one message.
 */
#include "filter/FixedMask.h"

#include "support/bordered.h"

using namespace test;

namespace {

/// Every pixel that a mask can reach, as it is.
struct Neighbours {
    static constexpr Reach reach{2, 2, 2, 2};
    static constexpr int terms = 5;
    static void column(auto s, auto t)
    {
        // Shifts the rows -2..2 to the terms 0..4, which is why the test reads term row as image
        // row y + row - 2.
        for (int j = -2; j <= 2; ++j) t(j + 2, s(j));
    }
};

} // namespace

TEST(FixedMask, givesThePiecesOfARegionWithTheirPlaces)
{
    for (int i = 0; i < 200 && !HasFailure(); ++i) {
        const ImageSize size{randomUpTo(i % 10 ? 40 : 800), randomUpTo(5)};
        const BorderedImage<u8> src(Shape{size, 3, i % 2 == 0}, 3, {5, 5}, randomBorder());
        Image<u8> seen(size);
        seen.fill([](int, int, int) { return 0; });
        int wrong = 0, narrow = 0;
        inPieces<Neighbours, u8, 3, u8>({src.first(), src.image.step, size, src.border, src.constant},
                                        [&](Terms<u8> terms, const u8 *pixels, Place place) {
                                            const int first = int(place.x), y = int(place.y), n = int(place.n);
                                            // A piece below 32 pixels is right only if it spans
                                            // the whole width: n = 20 passes in an image 20 wide,
                                            // but counts as narrow in one 40 wide.
                                            narrow += n < 32 && n < size.width;
                                            for (int x = 0; x < n; ++x) seen.set(first + x, y, 0, 1);
                                            for (int x = 0; x < n * 3; ++x)
                                                wrong += pixels[x] != src(first + x / 3, y, x % 3);
                                            // Terms have to be readable two pixels beyond either
                                            // end of the piece, which is the reach that the mask
                                            // declares.
                                            for (int row = 0; row < 5; ++row)
                                                for (int x = -2; x < n + 2; ++x)
                                                    for (int c = 0; c < 3; ++c)
                                                        wrong +=
                                                            terms(row)[x * 3 + c] != src(first + x, y + row - 2, c);
                                        });
        EXPECT_TRUE(same(seen, seen.with([](int, int, int) { return 1; })));
        EXPECT_EQ(wrong + narrow, 0) << size.width << "x" << size.height << ", border " << src.border;
    }
}
