/*
 * Compares the bilateral filters with their definition, a mean of neighbours weighted by distance
 * in space and difference in value. For every variant the path is the same: a query gives the
 * sizes of a specification and a buffer, init fills the specification, and the filter reads it.
 * Border functions weigh a disk given by its radius, the others a square given by its full width.
 * Planar versions are checked against the pixel versions, and fixed cases cover extreme variances,
 * NaN, sizes and refusals.
 */
#include <axoi/filter.h>

#include <cmath>

#include "core/control.h"
#include "support/bordered.h"
#include "support/junk.h"

using namespace test;

namespace {

// `range` and `space` are variances, not deviations: expected divides by twice their value without
// squaring. `disk` picks both the shape of the neighbourhood and the family of functions.
struct Weights {
    int radius;
    bool disk;
    DistanceMethod method;
    double range, space;
};

// Goes by the size of T alone, which is enough to tell u8, float and double apart.
template <class T>
constexpr ElementType typeOf = sizeof(T) == 1   ? ElementType8u
                               : sizeof(T) == 4 ? ElementType32f
                                                : ElementType64f;

/// What a pixel becomes, by the definition.
template <class T>
double expected(const BorderedImage<T> &src, const Weights &w, int x, int y, int c, int channels)
{
    // The pixel itself counts with weight 1, so the total is at least 1 and the division at the
    // end needs no check.
    double sum = src(x, y, c), total = 1;
    for (int dy = -w.radius; dy <= w.radius; ++dy)
        for (int dx = -w.radius; dx <= w.radius; ++dx) {
            const int square = dx * dx + dy * dy;
            // The centre is counted already. A disk of radius 3 keeps the offset (2, 2), as 8 <=
            // 9, and drops (3, 1) with 10.
            if (square == 0 || (w.disk && square > w.radius * w.radius)) continue;
            double magnitudes = 0, squares = 0;
            // The differences of all channels form one distance, so the channels of a neighbour
            // share one weight.
            for (int k = 0; k < channels; ++k) {
                const double d = double(src(x + dx, y + dy, k)) - double(src(x, y, k));
                magnitudes += std::abs(d), squares += d * d;
            }
            // Differences of 3 and 4 give 25 by the squared method and (3 + 4)^2 = 49 by the
            // absolute one. With one channel both are equal.
            const double distance = w.method == DistanceSquared ? squares : magnitudes * magnitudes;
            const double a = -distance / (2 * w.range), b = -square / (2 * w.space);
            // Tiny weights are cut to exactly 0. The disk tests both exponents against -25, the
            // square only that of the value difference, against -35.
            const double weight = a > (w.disk ? -25 : -35) && (!w.disk || b > -25) ? std::exp(a + b) : 0;
            sum += weight * src(x + dx, y + dy, c), total += weight;
        }
    return sum / total;
}

template <class T>
void fillSmooth(BorderedImage<T> &src)
{
    // Slow waves with noise below 16 keep neighbours close in value; wholly random pixels would
    // leave far smaller weights. The border constant is the same shade, so it takes part in the
    // mean too.
    const double shade = double(randomBits() % 200);
    src.image.fill(
        [&](int x, int y, int c) { return T(shade + 20 * std::sin(x * 0.3 + c) + y + double(randomBits() % 16)); });
    for (T &value : src.constant) value = T(shade);
}

template <class T>
void expectNear(double actual, double exact, const Weights &w)
{
    // Bytes may be off by the half that rounding takes and a little more. The 20 keeps the bound
    // for floats and doubles from shrinking to nothing where the exact value is near 0.
    const double error = sizeof(T) == 1 ? 0.5005 : (std::abs(exact) + 20) * (sizeof(T) == 4 ? 1e-5 : 1e-13);
    EXPECT_NEAR(actual, exact, error) << "radius " << w.radius;
}

Weights randomWeights(bool disk, int channels)
{
    // Large radii of 30 and 70 are rare. The square may shrink to radius 0, which is a single
    // pixel; the disk starts one higher.
    const int i = randomUpTo(40), radius = i == 1 ? 30 : i == 2 ? 70 : randomUpTo(5) - !disk;
    // The squared method is tried only with three channels on the square; for one channel the size
    // query refuses it.
    const bool squares = !disk && channels == 3 && randomBits() % 2;
    return {radius, disk, squares ? DistanceSquared : DistanceAbsolute, double(randomUpTo(900)),
            double(randomUpTo(30))};
}

template <int C, class T, class Init, class Filter, class Query>
void check(bool disk, Query query, Init init, Filter filter)
{
    for (int i = 0; i < 60; ++i) {
        const Weights w = randomWeights(disk, C);
        // The reference visits the whole square for each pixel, 141 * 141 = 19881 places at radius
        // 70, so large radii get small images.
        const ImageSize size{randomUpTo(w.radius > 9 ? 9 : 90), randomUpTo(w.radius > 9 ? 3 : 20)};
        const int across = 2 * w.radius + 1;
        BorderedImage<T> src(Shape{size, i % 3, i % 2 == 0}, C, {across, across}, randomBorder());
        fillSmooth(src);
        Image<T> dst(Shape{size, i % 4, i % 2 == 0}, C);
        s32 specBytes, bufferBytes;
        // The disk functions take the radius, the square ones the full width: radius 2 is passed
        // as 2 or as 5.
        const s32 extent = disk ? w.radius : across;
        ASSERT_EQ(query(BilateralGauss, size, extent, typeOf<T>, C, w.method, &specBytes, &bufferBytes), StatusOk);
        // Both blocks are as long as the query said, with nothing added.
        const Image<u8> spec(Shape{{specBytes, 1}, 0, true}), buffer(Shape{{bufferBytes, 1}, 0, i % 2 == 0});
        // decltype does not run init; it only reads which pointer type init returns, so that one
        // body serves both kinds of specification.
        const auto block = (decltype(init(extent, w, nullptr)))spec.first;
        init(extent, w, block);
        ASSERT_EQ(callQuietly(filter, src.first(), src.image.step, dst.first, dst.step, size, src.border, src.constant,
                              block, buffer.first),
                  StatusOk);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < C; ++c) expectNear<T>(dst(x, y, c), expected(src, w, x, y, c, C), w);
        // The comparisons do not stop at a failure, so this ends the run after the first bad
        // round, before others fill the log.
        if (testing::Test::HasFailure()) return;
    }
}

template <int C, class T, class Filter>
void checkDisk(Filter filter)
{
    check<C, T>(
        true, axoiFilterBilateralBorderGetBufferSize,
        [](int extent, const Weights &w, BilateralBorderSpec *spec) {
            // Init is given a size of 1 x 1 while the query got the real one, so the test also
            // requires that the specification not depend on the image size.
            if (spec) {
                EXPECT_EQ(axoiFilterBilateralBorderInit(BilateralGauss, {1, 1}, extent, typeOf<T>, C, w.method,
                                                        float(w.range), float(w.space), spec),
                          StatusOk);
            }
            return spec;
        },
        filter);
}
// Fills a specification for the square filters and hands the pointer back, which lets check deduce
// its type. Both checkSquare and checkPlanes use it.
BilateralSpec *makeSpec(int extent, ElementType type, int channels, const Weights &w, BilateralSpec *spec)
{
    if (spec) {
        EXPECT_EQ(
            axoiFilterBilateralInit(BilateralGauss, {1, 1}, extent, type, channels, w.method, w.range, w.space, spec),
            StatusOk);
    }
    return spec;
}
template <int C, class T, class Filter>
void checkSquare(Filter filter)
{
    check<C, T>(
        false, axoiFilterBilateralGetBufferSize,
        [](int extent, const Weights &w, BilateralSpec *spec) { return makeSpec(extent, typeOf<T>, C, w, spec); },
        filter);
}

/// Planes give what pixels of three channels do.
template <class T, class Pixels, class Planar>
void checkPlanes(Pixels pixels, Planar planar)
{
    for (int i = 0; i < 40; ++i) {
        const Weights w = randomWeights(false, 3);
        const ImageSize size{randomUpTo(40), randomUpTo(20)};
        const int across = 2 * w.radius + 1;
        BorderedImage<T> src(Shape{size}, 3, {across, across}, randomBorder());
        fillSmooth(src);
        s32 specBytes, bufferBytes;
        ASSERT_EQ(axoiFilterBilateralGetBufferSize(BilateralGauss, size, across, typeOf<T>, 3, w.method, &specBytes,
                                                   &bufferBytes),
                  StatusOk);
        const Image<u8> memory(Shape{{specBytes, 1}}), buffer(Shape{{bufferBytes, 1}, 0, true});
        // One specification serves the pixel call and the planar call, so a difference between the
        // results can only come from the filters.
        const BilateralSpec *spec = makeSpec(across, typeOf<T>, 3, w, (BilateralSpec *)memory.first);
        Image<T> dst(size, 3);
        ASSERT_EQ(pixels(src.first(), src.image.step, dst.first, dst.step, size, src.border, src.constant, spec,
                         buffer.first),
                  StatusOk);

        std::vector<Image<T>> from, to;
        const T *first[3];
        T *results[3];
        s32 srcSteps[3], dstSteps[3];
        for (int c = 0; c < 3; ++c) {
            from.emplace_back(Shape{src.image.shape.size, c, true}), to.emplace_back(Shape{size, c + 1, true});
            from[c].fill([&](int x, int y, int) { return src.image(x, y, c); });
        }
        // Growing a vector relocates its images, so addresses and steps are taken only once all
        // three planes are in place.
        for (int c = 0; c < 3; ++c) {
            srcSteps[c] = from[c].step, dstSteps[c] = to[c].step, results[c] = to[c].first;
            // The planes include the border, so the source pointer has to be moved in by `top`
            // rows and `left` pixels.
            first[c] = Rows{from[c].first, from[c].step}(src.top) + src.left;
        }
        ASSERT_EQ(call(planar, first, srcSteps, results, dstSteps, size, src.border, src.constant, spec, buffer.first),
                  StatusOk);
        for (int c = 0; c < 3; ++c)
            ASSERT_TRUE(same(to[c], to[c].with([&](int x, int y, int) { return dst(x, y, c); })));
    }
}

} // namespace

TEST(FilterBilateral, weighsNeighboursByDistanceAndDifference)
{
    // Channel count and pixel type go into the specification, so they have to agree with the
    // suffix of the function on the same line.
    checkDisk<1, u8>(axoiFilterBilateralBorder_8u_C1R);
    checkDisk<3, u8>(axoiFilterBilateralBorder_8u_C3R);
    checkDisk<1, float>(axoiFilterBilateralBorder_32f_C1R);
    checkDisk<3, float>(axoiFilterBilateralBorder_32f_C3R);
    checkSquare<1, u8>(axoiFilterBilateral_8u_C1R);
    checkSquare<3, u8>(axoiFilterBilateral_8u_C3R_L);
    checkSquare<1, float>(axoiFilterBilateral_32f_C1R_L);
    checkSquare<3, float>(axoiFilterBilateral_32f_C3R);
    checkSquare<1, double>(axoiFilterBilateral_64f_C1R);
    checkSquare<3, double>(axoiFilterBilateral_64f_C3R);
}

TEST(FilterBilateral, takesPlanesAsPixels)
{
    checkPlanes<u8>(axoiFilterBilateral_8u_C3R, axoiFilterBilateral_8u_P3R);
    checkPlanes<float>(axoiFilterBilateral_32f_C3R, axoiFilterBilateral_32f_P3R);
    checkPlanes<double>(axoiFilterBilateral_64f_C3R, axoiFilterBilateral_64f_P3R);
}

// White stays white, without a variance all stays, and a NaN reaches the windows that hold it.
TEST(FilterBilateral, keepsWhatItMust)
{
    const ImageSize size{20, 9};
    s32 specBytes, bufferBytes;
    axoiFilterBilateralBorderGetBufferSize(BilateralGauss, size, 3, ElementType32f, 1, DistanceAbsolute, &specBytes,
                                           &bufferBytes);
    // The query was for floats, whereas a specification for bytes is larger, 1180 bytes at radius
    // 3 in tellsItsSizes; the 9000 spare bytes make room for both.
    std::vector<u8> memory(specBytes + 9000), buffer(bufferBytes);
    // The offset of 1 gives an odd address, so init and the filters have to work with a
    // specification that is not aligned.
    const auto spec = (BilateralBorderSpec *)(memory.data() + 1);
    // Writes over the same specification each time, so a filter must run before the next init and
    // with the element type named last.
    const auto init = [&](ElementType type, float range, float space) {
        EXPECT_EQ(axoiFilterBilateralBorderInit(BilateralGauss, size, 3, type, 1, DistanceAbsolute, range, space, spec),
                  StatusOk);
    };
    Image<u8> white(size), result(size);
    white.fill([](int, int, int) { return 255; });
    init(ElementType8u, 1000, 5);
    {
        // When each step rounds up, the mean of pixels of 255 can come out slightly above 255, and
        // the byte still has to be 255.
        const FloatControl up(RoundingBits, RoundUp);
        axoiFilterBilateralBorder_8u_C1R(white.first, white.step, result.first, result.step, size, BorderMirror,
                                         nullptr, spec, buffer.data());
    }
    EXPECT_TRUE(same(result, result.with([](int, int, int) { return 255; })));

    Image<float> image(size), dst(size);
    const auto filter = [&] {
        EXPECT_EQ(axoiFilterBilateralBorder_32f_C1R(image.first, image.step, dst.first, dst.step, size, BorderMirror,
                                                    nullptr, spec, buffer.data()),
                  StatusOk);
    };
    // By the plain formula a variance of 0 would turn equal neighbours into 0 / 0, and -0 would
    // flip the sign and make weights infinite. Instead the image has to come back unchanged.
    for (const auto &[range, space] : {std::pair{0.f, 5.f}, {5.f, 0.f}, {5.f, -0.f}, {0.f, 0.f}}) {
        init(ElementType32f, range, space);
        filter();
        EXPECT_TRUE(same(dst, dst.with([&](int x, int y, int) { return image(x, y); })));
    }
    // On a flat image every difference is 0, and 0 times an infinite reciprocal would be NaN; the
    // result must still be 4.
    image.fill([](int, int, int) { return 4; });
    init(ElementType32f, 1e-40f, 5); // whose reciprocal is infinite
    filter();
    EXPECT_TRUE(same(dst, dst.with([](int, int, int) { return 4; })));

    // The NaN lies four rows from either edge, so windows of radius 3 meet only the pixel itself
    // and no mirrored copy.
    image.fill([](int x, int y, int) { return x == 10 && y == 4 ? NAN : 1; });
    init(ElementType32f, 5, 5);
    filter();
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            EXPECT_EQ(std::isnan(dst(x, y)), (x - 10) * (x - 10) + (y - 4) * (y - 4) <= 9) << x << ", " << y;
}

TEST(FilterBilateral, tellsItsSizes)
{
    const auto border = [](ImageSize size, int radius, ElementType type, int channels) {
        // The 7 shows whether a refused query wrote to its outputs.
        s32 spec = 7, buffer = 7;
        const Status status = axoiFilterBilateralBorderGetBufferSize(BilateralGauss, size, radius, type, channels,
                                                                     DistanceAbsolute, &spec, &buffer);
        return std::vector{status, spec, buffer};
    };
    EXPECT_EQ(border({64, 64}, 1, ElementType8u, 1), (std::vector{0, 1068, 480}));
    // Compared with the line above, the specification keeps its size and only the buffer follows
    // the image.
    EXPECT_EQ(border({2, 100}, 1, ElementType8u, 1), (std::vector{0, 1068, 416}));
    EXPECT_EQ(border({10, 10}, 1, ElementType32f, 1)[2], 544);
    EXPECT_EQ(border({10, 10}, 2, ElementType32f, 3)[1], 56);
    EXPECT_EQ(border({100, 50}, 3, ElementType8u, 1)[1], 1180);
    EXPECT_EQ(border({100, 50}, 3, ElementType8u, 3)[2], 5696);
    EXPECT_EQ(border({10, 10}, 3, ElementType32f, 3)[2], 3264);
    // On overflow the size of the specification is still given and the buffer becomes 0, while the
    // empty image in the next line leaves both at 7.
    EXPECT_EQ(border({2147483647, 2147483647}, 1, ElementType8u, 1), (std::vector{-232, 1068, 0}));
    EXPECT_EQ(border({0, 1}, 0, 0, 0), (std::vector{-6, 7, 7}));
    EXPECT_EQ(border({1, 1}, 1, ElementType16u, 2)[0], -59);

    const auto square = [](ImageSize size, int across, ElementType type, int channels, DistanceMethod method) {
        s32 spec = 7, buffer = 7;
        const Status status =
            axoiFilterBilateralGetBufferSize(BilateralGauss, size, across, type, channels, method, &spec, &buffer);
        return std::vector{status, spec, buffer};
    };
    const auto absolute = DistanceAbsolute, squared = DistanceSquared;
    // The sizes here are one less than a multiple of 64, as in 255 = 3 * 64 + 63. That is enough
    // to move any start up to a 64-byte boundary and still have the whole blocks.
    EXPECT_EQ(square({100, 100}, 5, ElementType32f, 1, absolute), (std::vector{0, 255, 2623}));
    EXPECT_EQ(square({100, 100}, 5, ElementType8u, 3, squared), (std::vector{0, 786687, 1983}));
    EXPECT_EQ(square({100, 100}, 5, ElementType8u, 1, absolute)[1], 3327);
    // An image narrower than the window needs more buffer than one 100 wide: 3007 bytes against
    // 2623.
    EXPECT_EQ(square({3, 100}, 5, ElementType32f, 1, absolute)[2], 3007);
    EXPECT_EQ(square({100, 100}, 1, ElementType32f, 1, absolute)[2], 127);
    EXPECT_EQ(square({640, 480}, 7, ElementType64f, 3, absolute), (std::vector{0, 575, 139647}));
    // An even width has no middle pixel and is refused, with both outputs left alone.
    EXPECT_EQ(square({100, 100}, 4, ElementType8u, 1, absolute), (std::vector{-33, 7, 7}));
    EXPECT_EQ(square({1, 1}, 1, ElementType8u, 1, squared)[0], -14);
}

TEST(FilterBilateral, refusesWhatIsNoSpecificationForIt)
{
    s32 s[64] = {};
    u8 x[64] = {}, y[64], buffer[512];
    float f[4] = {}, g[4];
    const auto border = (BilateralBorderSpec *)s;
    const auto spec = (BilateralSpec *)(s + 32);
    const auto filter = [&] {
        return axoiFilterBilateralBorder_8u_C1R(x, 0, y, 0, {1, 1}, BorderConstant, nullptr, border, buffer);
    };
    // Zeroed memory is no specification, and one made for three channels does not fit the function
    // for one; only a matching init lets the same call through.
    EXPECT_EQ(filter(), StatusSpecMismatch);
    axoiFilterBilateralBorderInit(BilateralGauss, {1, 1}, 1, ElementType8u, 3, DistanceAbsolute, 1, 1, border);
    EXPECT_EQ(filter(), StatusSpecMismatch);
    axoiFilterBilateralBorderInit(BilateralGauss, {1, 1}, 1, ElementType8u, 1, DistanceAbsolute, 1, 1, border);
    EXPECT_EQ(filter(), StatusOk);
    EXPECT_EQ(axoiFilterBilateral_32f_C1R(f, 4, g, 4, {1, 1}, BorderMirror, nullptr, spec, buffer), StatusSpecMismatch);
    // The step of 3 is told before the border 0, and in the next line the border before the zeroed
    // specification, so the mismatch comes last.
    EXPECT_EQ(axoiFilterBilateral_32f_C1R(f, 4, g, 3, {1, 1}, 0, nullptr, spec, buffer), StatusBadStep);
    EXPECT_EQ(axoiFilterBilateral_32f_C1R(f, 4, g, 4, {1, 1}, 0, nullptr, spec, buffer), StatusBadBorder);
    // With this border value the missing constant counts as a null pointer, which is told before
    // the empty size and the steps of 0.
    EXPECT_EQ(axoiFilterBilateral_32f_C1R(f, 0, g, 0, {0, 1}, 0xF6, nullptr, spec, buffer), StatusNullPointer);
    // 30001 squared is about 900 million weights, too many for an s32 count of bytes at four bytes
    // each. In the call below, a radius of 2^30 makes the width 2^31 + 1, which overflows by
    // itself.
    EXPECT_EQ(axoiFilterBilateralInit(BilateralGauss, {1, 1}, 30001, ElementType8u, 1, DistanceAbsolute, 1, 1, spec),
              StatusSizeOverflow);
    EXPECT_EQ(axoiFilterBilateralBorderInit(BilateralGauss, {1, 1}, 1 << 30, ElementType8u, 1, DistanceAbsolute, 1, 1,
                                            border),
              StatusSizeOverflow);
}
