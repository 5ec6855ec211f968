/*
 * Compares copies that surround an image or a volume with a constant border against expectations
 * built from a coordinate rule. The rule maps a position to one in the region or to the marker
 * outside, and the shared checkers take it together with small adapters that call the function
 * under test. Two further tests pass several faults at once, so that the returned status shows
 * which one is answered first.
 */
#include "datamove/borders.h"

using namespace test;

// For n = 3, t = 2 stays 2, while -1 and 3 become outside and so stand for the border.
static int inside(int t, int n) { return t >= 0 && t < n ? t : outside; }

/// The value comes as an element, or as a pointer to one for each channel.
template <class T, class V>
static void check(int channels, int used, Status (*copy)(const T *, s32, ImageSize, T *, s32, ImageSize, s32, s32, V),
                  Status (*extend)(T *, s32, ImageSize, ImageSize, s32, s32, V))
{
    // V is deduced from the signature of the function under test. A pointer is handed on as it is;
    // otherwise the element is read first, because functions such as the C1 ones take the value
    // itself.
    const auto given = [](const T *value) {
        if constexpr (std::is_pointer_v<V>) return value;
        else return get(value);
    };
    checkBorder<T>(
        channels, used, inside,
        [=](auto src, auto srcStep, auto srcSize, auto dst, auto dstStep, auto dstSize, auto top, auto left,
            auto value) { return call(copy, src, srcStep, srcSize, dst, dstStep, dstSize, top, left, given(value)); },
        [=](auto image, auto step, auto srcSize, auto dstSize, auto top, auto left, auto value) {
            return call(extend, image, step, srcSize, dstSize, top, left, given(value));
        });
}

#define CHECK(type, layout, ...) CHECK_BORDER(check, axoiCopyConstBorder_##type##_##layout, __VA_ARGS__)

TEST(CopyConstBorder, surroundsTheRegionWithTheValue)
{
    EACH_TYPE(CHECK, C1, 1, 1);
    EACH_TYPE(CHECK, C3, 3, 3);
    EACH_TYPE(CHECK, C4, 4, 4);
    EACH_TYPE(CHECK, AC4, 4, 3);
}

// A missing value counts last, but first in place.
TEST(CopyConstBorder, reportsTheFirstFault)
{
    u8 x[27] = {}, y[27] = {};
    // The offset of -1 is answered before the null value; the next call has valid offsets, so
    // there the null value counts.
    EXPECT_EQ(axoiCopyConstBorder_8u_C3R(x, 3, {1, 1}, y, 9, {3, 3}, -1, 1, nullptr), StatusBadSize);
    EXPECT_EQ(axoiCopyConstBorder_8u_C3R(x, 3, {1, 1}, y, 9, {3, 3}, 1, 1, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiCopyConstBorder_8u_C3IR(x, 0, {1, 1}, {3, 3}, -1, 1, nullptr), StatusNullPointer);
    // With a value given, the step of 0 is answered before the offset of -1.
    EXPECT_EQ(axoiCopyConstBorder_8u_C3IR(x, 0, {1, 1}, {3, 3}, -1, 1, y), StatusBadStep);
    // One row placed 3 down would need 4 rows, and the image has 3.
    EXPECT_EQ(axoiCopyConstBorder_8u_C1IR(x, 1, {1, 1}, {3, 3}, 3, 1, 5), StatusBadSize);
}

TEST(CopyConstBorder, surroundsAVolumeWithTheValue)
{
    const auto check = []<class T>(Status (*copy)(const T *, s32, s32, VolumeSize, T *, s32, s32, VolumeSize, s32, s32,
                                                  s32, const T *)) {
        checkVolume<T>(inside, [=](auto... arguments) { return call(copy, arguments...); });
    };
    check(axorCopyConstBorder_8u_C1V);
    check(axorCopyConstBorder_16s_C1V);
    check(axorCopyConstBorder_16s_C1V_L);
    check(axorCopyConstBorder_16u_C1V);
    check(axorCopyConstBorder_32f_C1V);
    check(axorCopyConstBorder_32f_C1V_L);
    check(axorCopyConstBorder_64f_C1V);
}

TEST(CopyConstBorder, reportsTheFirstFaultOfAVolume)
{
    u8 x[27] = {}, y[27] = {};
    // The rows follow the order of the checks: source pointer, size, steps, negative offset, value
    // pointer, and last whether the region fits. So a front of -1 is answered before the null
    // value, but a front of 3 after it. With one plane, a front of 2 still fits, as 2 + 1 = 3. A
    // step of 2 is refused beside a plane step of 1.
    const struct {
        const u8 *src;
        s32 planeStep, step;
        VolumeSize srcSize;
        s32 front;
        const u8 *value;
        Status expected;
    } cases[] = {
        {nullptr, 0, 0, {0, 1, 1}, -1, nullptr, StatusNullPointer},
        {x, 0, 0, {1, 1, 0}, -1, nullptr, StatusBadSize},
        {x, 0, 0, {1, 1, 1}, -1, nullptr, StatusBadStep},
        {x, 1, 2, {1, 1, 1}, -1, nullptr, StatusBadStep},
        {x, 1, 1, {1, 1, 1}, -1, nullptr, StatusBadSize},
        {x, 1, 1, {1, 1, 1}, 3, nullptr, StatusNullPointer},
        {x, 1, 1, {1, 1, 1}, 3, x, StatusBadSize},
        {x, 1, 1, {4, 1, 1}, 1, x, StatusBadSize},
        {x, 1, 1, {1, 1, 1}, 2, x, StatusOk},
    };
    for (const auto &c : cases)
        EXPECT_EQ(axorCopyConstBorder_8u_C1V(c.src, c.planeStep, c.step, c.srcSize, y, 9, 3, {3, 3, 3}, 0, 0, c.front,
                                             c.value),
                  c.expected);
}
