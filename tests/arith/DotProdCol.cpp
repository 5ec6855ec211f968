#include <vector>

#include "arith/TwoValues.h"

using namespace test;

namespace {

template <class T>
void check(Status (*function)(const T *const *, const T *, s32, T *, s32))
{
    for (int count : {1, 2, 3, 4, 5, 6, 8, 20})
        for (int width : {1, 2, 7, 8, 9, 33, 100, 10001}) {
            const Image<T> src(Shape{{width, count}, 3});
            std::vector<const T *> rows;
            std::vector<T> weights;
            for (int k = 0; k < count; ++k) {
                rows.push_back(Rows{src.first, src.step}(k));
                weights.push_back(T(k - 7) / 3);
            }
            Image<T> dst(Shape{{width, 1}, 0, true});
            const auto expected = dst.with([&](int x, int, int) { // three rows at a time, the last of them first
                const auto add = [&](int k, T sum) { return std::fma(src(x, k), weights[k], sum); };
                int k = count < 3 ? 1 : 3;
                T sum = count < 3 ? src(x, 0) * weights[0] : add(2, add(0, src(x, 1) * weights[1]));
                for (; k + 3 <= count; k += 3) sum = add(k, add(k + 1, add(k + 2, sum)));
                for (; k < count; ++k) sum = add(k, sum);
                return sum;
            });
            EXPECT_EQ(call(function, rows.data(), weights.data(), count, dst.first, width), StatusOk);
            EXPECT_TRUE(same(dst, expected)) << count << " rows";
        }
}

} // namespace

TEST(DotProdCol, addsWeightedRows)
{
    check(axoiDotProdCol_32f_L2);
    check(axoiDotProdCol_64f_L2);
}

TEST(DotProdCol, leavesASingleRowWithWeightZeroOut)
{
    const float infinite[] = {HUGE_VALF, -1}, *rows[] = {infinite, infinite, infinite}, weights[] = {-0.0f, 0, 0};
    float dst[] = {5, 5};
    EXPECT_EQ(axoiDotProdCol_32f_L2(rows, weights, 1, dst, 2), StatusOk);
    EXPECT_TRUE(dst[0] == 0 && !std::signbit(dst[0]) && dst[1] == 0 && !std::signbit(dst[1]));
    EXPECT_EQ(axoiDotProdCol_32f_L2(rows, weights, 3, dst, 2), StatusOk);
    EXPECT_TRUE(std::isnan(dst[0]));
}

TEST(DotProdCol, refusesPointersThenSizesThenRows)
{
    const float row[] = {1}, *rows[] = {row, nullptr};
    float dst = 5;
    EXPECT_EQ(axoiDotProdCol_32f_L2(rows, nullptr, 0, &dst, 1), StatusNullPointer);
    EXPECT_EQ(axoiDotProdCol_32f_L2(rows, row, 2, &dst, 0), StatusBadSize);
    EXPECT_EQ(axoiDotProdCol_32f_L2(rows, row, 0, &dst, 1), StatusBadSize);
    EXPECT_EQ(axoiDotProdCol_32f_L2(rows, row, 2, &dst, 1), StatusNullPointer);
    EXPECT_EQ(dst, 5);
    EXPECT_EQ(axoiDotProdCol_32f_L2(rows, row, 1, &dst, 1), StatusOk);
}
