/*
 * Tests the Set functions by treating a fill as a move from a single pixel: the moves are
 * constant, so checkMove expects the source's first pixel throughout. The check overloads adapt
 * the differing signatures to the one callable that checkMove runs, and the function's type
 * selects the overload. Direct calls at the end fix which fault is reported first.
 */
#include "datamove/moves.h"

using namespace test;

namespace {

// The offset takes the destination pointer to the one channel that a CR function fills; the move
// must describe the others as kept.
template <class T>
void check(Status (*set)(T, T *, s32, ImageSize), const Move &move, int channel = 0)
{
    checkMove<T>(move, [=](const T *value, s32, T *dst, s32 step, ImageSize size, const u8 *, s32) {
        return call(set, get(value), dst + channel, step, size);
    });
}
template <class T>
auto calling(Status (*set)(const T *, T *, s32, ImageSize))
{
    return [=](const T *value, s32, T *dst, s32 step, ImageSize size, const u8 *, s32) {
        return call(set, value, dst, step, size);
    };
}
template <class T>
void check(Status (*set)(const T *, T *, s32, ImageSize), const Move &move)
{
    checkMove<T>(move, calling(set));
}
template <class T>
void check(Status (*set)(T, T *, s32, ImageSize, const u8 *, s32), const Move &move)
{
    checkMove<T>(move, [=](const T *value, s32, T *dst, s32 step, ImageSize size, const u8 *mask, s32 maskStep) {
        return call(set, get(value), dst, step, size, mask, maskStep);
    });
}
template <class T>
void check(Status (*set)(const T *, T *, s32, ImageSize, const u8 *, s32), const Move &move)
{
    checkMove<T>(move, [=](const T *value, s32, T *dst, s32 step, ImageSize size, const u8 *mask, s32 maskStep) {
        return call(set, value, dst, step, size, mask, maskStep);
    });
}

} // namespace

#define CHECK(type, layout, ...) check(axoiSet_##type##_##layout, __VA_ARGS__);

TEST(Set, givesEveryPixelTheValue)
{
    EACH_TYPE(CHECK, C1R, {1, 1, {0}, true});
    EACH_TYPE(CHECK, C3R, {3, 3, {0, 1, 2}, true});
    EACH_TYPE(CHECK, C4R, {4, 4, {0, 1, 2, 3}, true});
    EACH_TYPE(CHECK, AC4R, {3, 4, {0, 1, 2, kept}, true});
    // With offset 2 the function starts at the third element, so channel 2 takes the value and
    // channels 0 and 1 stay.
    EACH_TYPE(CHECK, C3CR, {1, 3, {kept, kept, 0}, true}, 2);
    EACH_TYPE(CHECK, C4CR, {1, 4, {kept, 0, kept, kept}, true}, 1);
}

TEST(Set, givesThePixelsThatAMaskSelectsTheValue)
{
    EACH_TYPE(CHECK, C1MR, {1, 1, {0}, true, true});
    EACH_TYPE(CHECK, C3MR, {3, 3, {0, 1, 2}, true, true});
    EACH_TYPE(CHECK, C4MR, {4, 4, {0, 1, 2, 3}, true, true});
    EACH_TYPE(CHECK, AC4MR, {3, 4, {0, 1, 2, kept}, true, true});
}

TEST(Set, fillsLargeImagesWhole)
{
    for (int gap : {0, 7}) {
        // 900 * 801 pixels of 6 bytes make 4,325,400 bytes of pixels.
        const Shape shape{{900, 801}, gap, true};
        checkMove<s16>({3, 3, {0, 1, 2}, true}, shape, calling(axoiSet_16s_C3R));
    }
}

TEST(Set, refusesNullBeforeSize)
{
    u8 x[4] = {};
    EXPECT_EQ(axoiSet_8u_C1R(1, nullptr, 1, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiSet_8u_C3R(nullptr, x, 3, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiSet_8u_C4CR(1, x, 4, {1, 0}), StatusBadSize);
    EXPECT_EQ(axoiSet_8u_C1MR(1, x, 1, {0, 1}, nullptr, 1), StatusNullPointer);
    // The step is shorter than a pixel's 3 bytes, yet the zero width is what gets reported.
    EXPECT_EQ(axoiSet_8u_C3MR(x, x, 1, {0, 1}, x, 1), StatusBadSize);
}
