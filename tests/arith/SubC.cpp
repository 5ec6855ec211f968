/*
 * Holds SubC to pixel minus constant, with scale factors for integers, none for floats.
 */
#include "arith/TwoValues.h"

using namespace test;

TEST(SubC, subtractsEachChannelsConstant)
{
#define CHECK(type, layout, s) checkConstant<layout>(std::minus<>{}, AXOI_TWINS(SubC, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, Sfs);
    EACH_LAYOUT(CHECK, 16u, Sfs);
    EACH_LAYOUT(CHECK, 16s, Sfs);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}
