#include "arith/TwoValues.h"

using namespace test;

TEST(Add, addsElementByElement)
{
#define CHECK(type, layout, s) checkImages<layout>(std::plus<>{}, AXOI_TWINS(Add, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, Sfs);
    EACH_LAYOUT(CHECK, 16u, Sfs);
    EACH_LAYOUT(CHECK, 16s, Sfs);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}
