/*
 * Checks the complement of bytes in every layout.
 */
#include "arith/OneValue.h"
#include "arith/TwoValues.h"

using namespace test;

TEST(Not, flipsEveryBit)
{
    // ~a is an int, so it is cut back: 0 gives 255, not -1.
    const auto flipped = [](u8 a) { return u8(~a); };
    const auto fine = [](const auto &) { return StatusOk; };
#define CHECK(type, layout, s) check(layout, AXOI_PAIR(Not, type, layout, s), flipped, fine);
    EACH_LAYOUT(CHECK, 8u, );
#undef CHECK
}
