/*
 * Checks products with a constant per channel, even if the constants lie in the image.
 */
#include "arith/TwoValues.h"

using namespace test;

TEST(MulC, multipliesEachChannelByItsConstant)
{
#define CHECK(type, layout, s) checkConstant<layout>(std::multiplies<>{}, AXOI_TWINS(MulC, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, Sfs);
    EACH_LAYOUT(CHECK, 16u, Sfs);
    EACH_LAYOUT(CHECK, 16s, Sfs);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}

TEST(MulC, takesConstantsFromTheImageItChanges)
{
    u8 x[] = {2, 3, 4, 5, 6, 7};
    EXPECT_EQ(call(axoiMulC_8u_C3IRSfs, x, x, 3, {1, 2}, 0), StatusOk);
    // The first pixel overwrites the constants 2, 3, 4, yet the second still uses them: 5 * 2 =
    // 10.
    const u8 expected[] = {4, 9, 16, 10, 18, 28};
    EXPECT_FALSE(std::memcmp(x, expected, sizeof x));
}
