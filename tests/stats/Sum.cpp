#include "stats/Sum.h"

#include "stats/numbers.h"

using namespace test;

// What sums are. Those of float images depend on which partial sum an element joins, and on how these are joined.

namespace {

constexpr auto exactSum = [](const auto &src, int c) {
    s64 sum = 0;
    for (int y = 0; y < src.shape.size.height; ++y)
        for (int x = 0; x < src.shape.size.width; ++x) sum += src(x, y, c);
    return double(sum);
};

int bytesPast(int alignment, const Image<float> &src, int y)
{
    return int(std::uintptr_t(Rows{src.first, src.step}(y)) % unsigned(alignment));
}

template <class T>
T ofFour(const T *s)
{
    return (s[0] + s[2]) + (s[1] + s[3]);
}

/// Narrow images: in each row four lanes, the first of which goes on from the row before, and the last pixels singly.
/// Whole rows of 16 aligned elements have 16 lanes of their own.
double narrowSum(const Image<float> &src, int c)
{
    double sum = 0, aligned[16]{};
    const int width = src.shape.size.width;
    for (int y = 0; y < src.shape.size.height; ++y)
        if (src.channels == 1 && width == 16 && !bytesPast(32, src, y))
            for (int x = 0; x < 16; ++x) aligned[x] += src(x, y);
        else {
            double lanes[4]{sum};
            for (int x = 0; x < width / 4 * 4; ++x) lanes[x % 4] += src(x, y, c);
            sum = ofFour(lanes);
            for (int x = width / 4 * 4; x < width; ++x) sum += src(x, y, c);
        }
    double joined[4];
    for (int k = 0; k < 4; ++k) joined[k] = (aligned[k] + aligned[k + 4]) + (aligned[k + 8] + aligned[k + 12]);
    return sum + ofFour(joined);
}

/// Wider images of one channel: sixteens, from the first aligned elements on, then an eight, a four and single
/// elements.
template <bool precise>
double sumC1(const Image<float> &src, int)
{
    float eights[8]{}, fours[4]{};
    double sums[4]{};
    const int width = src.shape.size.width;
    for (int y = 0; y < src.shape.size.height; ++y) {
        const auto at = [&](int x) { return std::conditional_t<precise, double, float>(src(x, y)); };
        const auto addFew = [&](int x, int count) {
            for (int k = 0; k < count; ++k) precise ? void(sums[k] += at(x + k)) : void(fours[k] += src(x + k, y));
        };
        const int past = bytesPast(64, src, y);
        int x = 0;
        for (; x < std::min(past / 8, width); ++x) addFew(x, 1);
        for (; x + 16 <= width; x += 16)
            for (int k = 0; k < 8; ++k)
                if (!precise) eights[k] += src(x + k, y) + src(x + k + 8, y);
                else if (k < 4) sums[k] += (at(x + k) + at(x + k + 4)) + (at(x + k + 8) + at(x + k + 12));
        const bool eight = x + 8 <= width;
        if (eight) {
            for (int k = 0; k < 8; ++k)
                if (!precise) eights[k] += src(x + k, y);
                else if (k < 4) sums[k] += at(x + k) + at(x + k + 4);
            x += 8;
        }
        if (x + 4 <= width && (eight || !past)) addFew(x, 4), x += 4;
        for (; x < width; ++x) addFew(x, 1);
    }
    if (precise) return ofFour(sums);
    for (int k = 0; k < 4; ++k) fours[k] = eights[k] + (eights[k + 4] + fours[k]);
    return ofFour(fours);
}

/// Wider images of three channels. After the first pixels of rows at some addresses, the others are dealt anew.
double fastSumC3(const Image<float> &src, int c)
{
    double sum = 0;
    for (int y = 0; y < src.shape.size.height; ++y) {
        float s[8]{};
        const int place = bytesPast(32, src, y) / 4, head = place == 5 ? 1 : place == 2 ? 2 : 0;
        for (int x = 0; x < src.shape.size.width; ++x) s[(x < head ? x : x - head) % 8] += src(x, y, c);
        for (int k = 0; k < 4; ++k) s[k] += s[k + 4];
        sum += c == 0   ? s[1] + (s[2] + (s[3] + s[0]))
               : c == 1 ? s[2] + (s[1] + (s[3] + s[0]))
                        : s[3] + (s[1] + (s[2] + s[0]));
    }
    return sum;
}
double preciseSumC3(const Image<float> &src, int c)
{
    double s[4]{};
    for (int y = 0; y < src.shape.size.height; ++y) {
        const int head = bytesPast(16, src, y) / 4 == 3;
        for (int x = 0; x < src.shape.size.width; ++x) s[(x < head ? x : x - head) % 4] += src(x, y, c);
    }
    return ofFour(s);
}

template <class T>
double sumC4(const Image<float> &src, int c)
{
    T s[4]{}, others{};
    const int width = src.shape.size.width;
    for (int y = 0; y < src.shape.size.height; ++y)
        for (int x = 0; x < width; ++x) (x < width / 4 * 4 ? s[x % 4] : others) += src(x, y, c);
    return double(s[3]) + (double(s[2]) + (double(s[1]) + (double(others) + double(s[0]))));
}

/// The colours of images with alpha.
double fastSumAC4(const Image<float> &src, int c)
{
    double sum = 0;
    for (int y = 0; y < src.shape.size.height; ++y) {
        float s[2]{};
        for (int x = 0; x < src.shape.size.width; ++x) s[x % 2] += src(x, y, c);
        sum += s[0] + s[1];
    }
    return sum;
}
double preciseSumAC4(const Image<float> &src, int c)
{
    double sum = 0, sixteens[4]{};
    const int width = src.shape.size.width, whole = width / 16 * 16, end = width / 4 * 4;
    for (int y = 0; y < src.shape.size.height; ++y) {
        for (int x = 0; x < whole; ++x) sixteens[x % 4] += src(x, y, c);
        double lanes[4]{sum};
        for (int x = whole; x < end; ++x) lanes[x % 4] += src(x, y, c);
        sum = ofFour(lanes);
        for (int x = end; x < width; ++x) sum += src(x, y, c);
    }
    return sum + ofFour(sixteens);
}

template <class T, class F, class... Hint>
void checkSums(Status (*function)(const T *, s32, ImageSize, double *, Hint...), Layout layout, F sum,
               std::type_identity_t<Hint>... hint)
{
    sweepImages<T>([&](Shape shape) {
        const auto src = sweptImage<T>(shape, layout.stored);
        const auto sums = numbers(
            layout.used, [&](double *to) { return call(function, src.first, src.step, shape.size, to, hint...); });
        EXPECT_TRUE(areNumbers(sums, [&](int c) { return sum(src, c); })) << shape.size.width;
    });
}

} // namespace

TEST(Sum, isExactForIntegers)
{
    checkSums(axoiSum_8u_C1R, C1, exactSum);
    checkSums(axoiSum_8u_C3R, C3, exactSum);
    checkSums(axoiSum_8u_C4R, C4, exactSum);
    checkSums(axoiSum_16u_C1R, C1, exactSum);
    checkSums(axoiSum_16u_C3R, C3, exactSum);
    checkSums(axoiSum_16u_C4R, C4, exactSum);
    checkSums(axoiSum_16s_C1R, C1, exactSum);
    checkSums(axoiSum_16s_C3R, C3, exactSum);
    checkSums(axoiSum_16s_C4R, C4, exactSum);
}

TEST(Sum, ofFloatsIsJoinedFromPartialSums)
{
    const auto narrow = [](int widest, auto wide) {
        return [=](const Image<float> &src, int c) {
            return src.shape.size.width <= widest ? narrowSum(src, c) : wide(src, c);
        };
    };
    checkSums(axoiSum_32f_C1R, C1, narrow(16, sumC1<false>), AccuracyHintNone);
    checkSums(axoiSum_32f_C1R, C1, narrow(16, sumC1<true>), AccuracyHintHigh);
    checkSums(axoiSum_32f_C3R, C3, narrow(13, fastSumC3), AccuracyHintFast);
    checkSums(axoiSum_32f_C3R, C3, narrow(13, preciseSumC3), AccuracyHintHigh);
    checkSums(axoiSum_32f_C4R, C4, sumC4<float>, AccuracyHintFast);
    checkSums(axoiSum_32f_C4R, C4, sumC4<double>, AccuracyHintNone);

    checkSums(channelSums<AC4, float, AccuracyHint>, AC4, fastSumAC4, AccuracyHintFast);
    checkSums(channelSums<AC4, float, AccuracyHint>, AC4, preciseSumAC4, AccuracyHintHigh);
}

// Zeros, overlapping rows and rows from the last one up are all fine.
TEST(Sum, takesAnyStep)
{
    const u8 pixels[] = {1, 2, 4, 8, 16, 32};
    const auto sumOf = [&](const u8 *first, s32 step) {
        return numbers(1, [&](double *to) { return axoiSum_8u_C1R(first, step, {2, 3}, to); })[0];
    };
    EXPECT_EQ(sumOf(pixels, 2), 63);
    EXPECT_EQ(sumOf(pixels + 4, -2), 63);
    EXPECT_EQ(sumOf(pixels, 0), 9);
    EXPECT_EQ(sumOf(pixels, 1), 3 + 6 + 12);
}

TEST(Sum, refusesNullBeforeAnEmptySize)
{
    const float pixel = 1;
    numbers(
        0,
        [&](double *to) {
            return axoiSum_32f_C4R(nullptr, 4, {0, 1}, to, 0);
        },
        StatusNullPointer);
    numbers(
        0,
        [&](double *to) {
            return axoiSum_32f_C4R(&pixel, 4, {1, 0}, to, 0);
        },
        StatusBadSize);
    EXPECT_EQ(axoiSum_32f_C4R(&pixel, 4, {0, 1}, nullptr, 0), StatusNullPointer);
}
