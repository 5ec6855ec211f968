#include "arith/TwoValues.h"

using namespace test;

TEST(SubC, subtractsEachChannelsConstant)
{
#define CHECK(type, layout, s) checkConstant<layout>(std::minus<>{}, AXOI_TWINS(SubC, type, layout, s));
    AXOI_EACH_FORM(CHECK)
#undef CHECK
}
