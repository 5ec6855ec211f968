#pragma once

#include <axoi/datamove.h>

#include "support/forms.h"
#include "support/image.h"

namespace test {

constexpr int kept = -1;

/// What a function that moves elements does.
struct Move {
    int from, to;            // the channels of source and destination
    std::vector<int> origin; // which channel of the source each channel of the destination takes, or `kept`
    bool constant = false;   // whether all pixels take the source's first one
    bool masked = false;
};

/// Compares a function with the definition of its move, byte by byte: elements have odd addresses, and steps are odd.
/// run(src, srcStep, dst, dstStep, size, mask, maskStep) calls the function.
template <class T>
void checkMove(const Move &move, Shape shape, auto run)
{
    constexpr int element = sizeof(T);
    const Image<u8> src(shape, move.from * element);
    Image<u8> dst(shape, move.to * element), mask(shape);
    mask.fill([](int x, int y, int) { // all pixels of a stretch, none, or some
        const int kind = (x / 50 + y) % 3;
        return kind == 0 || (kind == 1 && randomBits() % 2) ? randomBits() % 255 + 1 : 0;
    });
    auto expected = dst;
    for (int y = 0; y < shape.size.height; ++y)
        for (int x = 0; x < shape.size.width; ++x)
            for (int c = 0; c < move.to * element && (!move.masked || mask(x, y)); ++c)
                if (const int origin = move.origin[c / element]; origin != kept)
                    expected.set(x, y, c,
                                 src(move.constant ? 0 : x, move.constant ? 0 : y, origin * element + c % element));
    ASSERT_EQ(run((const T *)src.first, src.step, (T *)dst.first, dst.step, shape.size, mask.first, mask.step),
              StatusOk);
    ASSERT_TRUE(same(dst, expected));
}

template <class T>
void checkMove(const Move &move, auto run)
{
    sweep([&](Shape shape) { checkMove<T>(move, shape, run); });
}

} // namespace test
