/*
 * Tests the SwapChannels functions, in which entry c of an order names the source channel that
 * destination channel c takes. The plain layouts go through checkMove, where one random order
 * serves both as the function's argument and as the definition of the result. The form with a fill
 * value and the forms that work in place build their expected images themselves, before the call
 * changes the destination. The last test pins down which of several faults is reported.
 */
#include "datamove/moves.h"

using namespace test;

namespace {

template <class T>
using Swap = Status (*)(const T *, s32, T *, s32, ImageSize, const s32 *);

/// Every image gets an order of its own.
template <class T>
void check(Swap<T> swap, int from, int to, int ordered, int choices)
{
    sweep([&](Shape shape) {
        // Entries from `ordered` on stay `kept`. For AC4R the fourth entry is thus -1 both in the
        // definition, which leaves alpha alone, and in the array passed to the function, which
        // must still succeed.
        std::vector<s32> order(std::size_t(to), kept);
        for (int c = 0; c < ordered; ++c) order[c] = s32(randomBits() % choices);
        checkMove<T>({from, to, order}, shape,
                     [&](auto src, s32 srcStep, auto dst, s32 dstStep, ImageSize size, auto...) {
                         return call(swap, src, srcStep, dst, dstStep, size, order.data());
                     });
    });
}

} // namespace

// `check` is looked up where the macro is used, so a test can put a local lambda in place of the
// template above. __VA_OPT__ drops the comma when a layout has no further arguments.
#define CHECK(type, layout, ...) check(axoiSwapChannels_##type##_##layout __VA_OPT__(, ) __VA_ARGS__);

TEST(SwapChannels, ordersTheChannelsOfEveryPixel)
{
    EACH_TYPE(CHECK, C3R, 3, 3, 3, 3);
    EACH_TYPE(CHECK, C4R, 4, 4, 4, 4);
    EACH_TYPE(CHECK, AC4R, 4, 4, 3, 3);
    EACH_TYPE(CHECK, C4C3R, 4, 3, 3, 4);
}

// As it may where alpha comes first, the image ends with the last colour.
TEST(SwapChannels, leavesTheLastAlphaAlone)
{
    // The pointers start at channel 1, so the function's channels 0, 1, 2 are the image's 1, 2, 3,
    // and {2, 0, 1} becomes {kept, 3, 1, 2}. The fourth channel it sees is the next pixel's first,
    // which for the last pixel lies past the image's pixels.
    const s32 order[] = {2, 0, 1};
    checkMove<s16>({4, 4, {kept, 3, 1, 2}}, [&](auto src, s32 srcStep, auto dst, s32 dstStep, ImageSize size, auto...) {
        return call(axoiSwapChannels_16s_AC4R, src + 1, srcStep, dst + 1, dstStep, size, order);
    });
}

TEST(SwapChannels, fillsOrKeepsTheFourthChannel)
{
    const auto check = []<class T>(Status (*swap)(const T *, s32, T *, s32, ImageSize, const s32 *, T)) {
        sweep([&](Shape shape) {
            const Image<T> src(shape, 3);
            Image<T> dst(shape, 4);
            const T value = randomValue<T>();
            s32 order[4];
            for (s32 &c : order) c = s32(randomBits() % 5);
            // Entries 0 to 2 take a source channel, 3 takes the value and anything larger keeps
            // the destination; 1000 shows that this does not hold for 4 alone.
            if (order[3] == 4) order[3] = 1000;
            const auto expected = dst.with([&](int x, int y, int c) {
                return order[c] < 3 ? src(x, y, order[c]) : order[c] == 3 ? value : dst(x, y, c);
            });
            ASSERT_EQ(call(swap, src.first, src.step, dst.first, dst.step, shape.size, order, value), StatusOk);
            ASSERT_TRUE(same(dst, expected));
        });
    };
    EACH_TYPE(CHECK, C3C4R, );
}

TEST(SwapChannels, worksInPlace)
{
    const s32 orders[][4] = {{2, 0, 1, 3}, {1, 2, 0, 0}, {2, 1, 0, 3}};
    for (const auto &order : orders)
        sweep([&](Shape shape) {
            Image<u8> three(shape, 3), four(shape, 4), same3 = three;
            // The lambdas read from copies of the old image, so an expected channel never comes
            // from one already replaced.
            const auto expected3 = three.with([&, old = three](int x, int y, int c) { return old(x, y, order[c]); });
            const auto expected4 = four.with([&, old = four](int x, int y, int c) { return old(x, y, order[c]); });
            ASSERT_EQ(call(axoiSwapChannels_8u_C3IR, three.first, three.step, shape.size, order), StatusOk);
            ASSERT_EQ(call(axoiSwapChannels_8u_C4IR, four.first, four.step, shape.size, order), StatusOk);
            ASSERT_TRUE(same(three, expected3));
            ASSERT_TRUE(same(four, expected4));
            // Equal pointers mean the same, and the source's step is not used.
            ASSERT_EQ(call(axoiSwapChannels_8u_C3R, same3.first, 1, same3.first, same3.step, shape.size, order),
                      StatusOk);
            ASSERT_TRUE(same(same3, expected3));
        });
}

// The first fault of a call counts, in an order that differs between the functions.
TEST(SwapChannels, reportsTheFirstFault)
{
    u8 x[64] = {};
    const s32 good[] = {0, 1, 2, 3}, bad[] = {0, 1, 4, 4}, negative[] = {0, 1, 2, -1};
    const ImageSize empty{0, 1}, one{1, 1};
    const auto p16 = (u16 *)x;
    EXPECT_EQ(axoiSwapChannels_8u_C3R(x, 0, x, 3, empty, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiSwapChannels_8u_C3R(x, 0, x, 3, empty, bad), StatusBadSize);
    // Although the pointers are equal, a source step of 0 is refused here, while the in-place test
    // above passes 1.
    EXPECT_EQ(axoiSwapChannels_8u_C3R(x, 0, x, 3, one, bad), StatusBadStep);
    EXPECT_EQ(axoiSwapChannels_8u_C3R(x, 3, x, 3, one, bad), StatusBadChannelOrder);
    // For 16u the step comes before the size, and the size before the null order; for 8u the null
    // order came first.
    EXPECT_EQ(axoiSwapChannels_16u_C3R(p16, 0, p16, 6, empty, nullptr), StatusBadStep);
    EXPECT_EQ(axoiSwapChannels_16u_C3R(p16, 6, p16, 6, empty, nullptr), StatusBadSize);
    EXPECT_EQ(axoiSwapChannels_16u_C3R(p16, 6, p16, 6, one, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiSwapChannels_8u_AC4R(x, 4, x, 4, one, bad), StatusBadChannelOrder);
    EXPECT_EQ(axoiSwapChannels_8u_C4R(x, 4, x + 32, 4, one, good), StatusOk);
    EXPECT_EQ(axoiSwapChannels_8u_C3IR(x, 0, empty, nullptr), StatusBadStep);
    EXPECT_EQ(axoiSwapChannels_8u_C4IR(x, 0, empty, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiSwapChannels_8u_C4IR(x, 0, empty, good), StatusBadStep);
    EXPECT_EQ(axoiSwapChannels_8u_C4IR(x, 4, empty, bad), StatusBadSize);
    // Entries above 3 are valid for this function, but negative ones are not.
    EXPECT_EQ(axoiSwapChannels_8u_C3C4R(x, 3, x + 32, 4, one, negative, 1), StatusBadChannelOrder);
    EXPECT_EQ(axoiSwapChannels_8u_C3C4R(x, 3, x + 32, 0, empty, negative, 1), StatusBadSize);
}
