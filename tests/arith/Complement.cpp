#include "arith/OneValue.h"
#include "arith/TwoValues.h"

using namespace test;

TEST(Complement, keepsTheSignAndComplementsTheRest)
{
    const auto converted = [](auto a) {
        using T = decltype(a);
        return a < 0 ? T(std::numeric_limits<T>::min() | -s64{a}) : a;
    };
    const auto fine = [](const auto &) { return StatusOk; };
#define CHECK(type, layout, s) check(layout, AXOI_PAIR(Complement, type, layout, s), converted, fine);
    EACH_LAYOUT(CHECK, 8s, );
    EACH_LAYOUT(CHECK, 16s, );
    EACH_LAYOUT(CHECK, 32s, );
#undef CHECK
}

TEST(Complement, refusesAWidthWhoseElementsCountAsOneIn32Bits)
{
    s32 x[3] = {};
    EXPECT_EQ(axoiComplement_32s_C3IR(x, 12, {-1431655765, 1}), StatusBadSize);
}
