/*
 * Registers timings of axoiAddC_8u_C1RSfs called on many small squares, so that the cost of a call
 * shows beside that of its pixels.
 */
#include "axoi/arith.h"
#include "bench.h"

using namespace bench;

namespace {

/// Many calls on small regions of an image.
Bench regions(int32_t side)
{
    const auto edge = std::to_string(side);
    return {"walk, regions of " + edge + "x" + edge, {1, 1}, [=](ImageSize size) {
                return [=, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size)] {
                    // Squares that would cross the edge are left out. The sides 8, 16 and 40
                    // divide both measured sizes, so the traffic of one byte a pixel holds; side 8
                    // makes 4800 calls at 640x480 and side 40 makes 192.
                    for (int y = 0; y + side <= size.height; y += side)
                        for (int x = 0; x + side <= size.width; x += side)
                            axoiAddC_8u_C1RSfs(src.first + y * src.step + x, src.step, 3, dst.first + y * dst.step + x,
                                               dst.step, {side, side}, 0);
                };
            }};
}

const Bench all[] = {regions(8), regions(16), regions(40)};

} // namespace
