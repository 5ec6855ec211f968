#include "arith/TwoValues.h"

using namespace test;

TEST(Add, addsElementByElement)
{
#define CHECK(type, layout, s) checkImages<layout>(std::plus<>{}, AXOI_TWINS(Add, type, layout, s));
    AXOI_EACH_FORM(CHECK)
#undef CHECK
}
