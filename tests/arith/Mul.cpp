/*
 * Compares products of two images with std::multiplies for each form in AXOI_EACH_FORM.
 */
#include "arith/TwoValues.h"

using namespace test;

TEST(Mul, multipliesElementByElement)
{
#define CHECK(type, layout, s) checkImages<layout>(std::multiplies<>{}, AXOI_TWINS(Mul, type, layout, s));
    AXOI_EACH_FORM(CHECK)
#undef CHECK
}
