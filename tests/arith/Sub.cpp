/*
 * Holds Sub to std::minus, with scale factors for integers and none for floats.
 */
#include "arith/TwoValues.h"

using namespace test;

TEST(Sub, subtractsTheFirstImageFromTheSecond)
{
#define CHECK(type, layout, s) checkImages<layout>(std::minus<>{}, AXOI_TWINS(Sub, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, Sfs);
    EACH_LAYOUT(CHECK, 16u, Sfs);
    EACH_LAYOUT(CHECK, 16s, Sfs);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}
