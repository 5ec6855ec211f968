/*
 * Gives checkShift a left shift computed in s64, where bits beyond an 8-bit, 16-bit or 32-bit
 * element still exist.
 */
#include "arith/Shift.h"

using namespace test;

TEST(LShiftC, dropsWhatLeavesTheElement)
{
    const auto shifted = [](s64 a, int count) { return a << count; };
#define CHECK(type, layout, s) checkShift<layout>(shifted, AXOI_PAIR(LShiftC, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, );
    EACH_LAYOUT(CHECK, 16u, );
    EACH_LAYOUT(CHECK, 32s, );
#undef CHECK
}
