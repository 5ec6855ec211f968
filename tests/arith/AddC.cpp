#include "arith/TwoValues.h"

using namespace test;

TEST(AddC, addsEachChannelsConstant)
{
#define CHECK(type, layout, s) checkConstant<layout>(std::plus<>{}, AXOI_TWINS(AddC, type, layout, s));
    AXOI_EACH_FORM(CHECK)
#undef CHECK
}
