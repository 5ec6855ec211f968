#include "arith/TwoValues.h"

using namespace test;

TEST(Sub, subtractsTheFirstImageFromTheSecond)
{
#define CHECK(type, layout, s) checkImages<layout>(std::minus<>{}, AXOI_TWINS(Sub, type, layout, s));
    AXOI_EACH_FORM(CHECK)
#undef CHECK
}
