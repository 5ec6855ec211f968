#include <axoi/features.h>

#include <cmath>

#include "support/bordered.h"

using namespace test;

namespace {

constexpr double pi = 3.14159265358979;

/// The descriptor of a window by its definition, in doubles.
template <class T>
std::vector<double> describe(const HogConfig &c, const BorderedImage<T> &src, int channels, ImagePoint window)
{
    const int b = c.blockSize, across = (c.windowSize.width - b) / c.blockStride + 1,
              down = (c.windowSize.height - b) / c.blockStride + 1, bins = c.binCount;
    std::vector<double> result;
    for (int i = 0; i < across * down; ++i) {
        const int column = c.columnMajor ? i / down : i % across, row = c.columnMajor ? i % down : i / across;
        std::vector<double> cells(4 * bins);
        for (int r = 0; r < b; ++r)
            for (int k = 0; k < b; ++k) {
                const int x = window.x + column * c.blockStride + k, y = window.y + row * c.blockStride + r;
                double gx = 0, gy = 0, most = -1;
                for (int channel = 0; channel < channels; ++channel) {
                    const double dx = double(src(x + 1, y, channel)) - double(src(x - 1, y, channel)),
                                 dy = double(src(x, y + 1, channel)) - double(src(x, y - 1, channel));
                    if (dx * dx + dy * dy > most) most = dx * dx + dy * dy, gx = dx, gy = dy;
                }
                // The arctangent that binds is a quotient, up to 0.005 off.
                const bool flat = gx * gx >= gy * gy;
                const double quotient =
                                 gx * gy / ((flat ? gx * gx + 0.28 * gy * gy : gy * gy + 0.28 * gx * gx) + 1e-15),
                             angle = flat ? (gx < 0   ? pi
                                             : gy < 0 ? 2 * pi
                                                      : 0) +
                                                quotient
                                          : (gy >= 0 ? pi / 2 : 3 * pi / 2) - quotient,
                             at = angle * bins / pi - 0.5, part = at - std::floor(at);
                const int lower = (int(std::floor(at)) + bins) % bins, upper = (lower + 1) % bins;
                const double centreX = k - b / 2 + 0.5, centreY = r - b / 2 + 0.5,
                             weight = std::exp(-(centreX * centreX + centreY * centreY) / (2 * c.sigma * c.sigma));
                for (int cell = 0; cell < 4; ++cell) {
                    const double cellX = (cell / 2 + 0.5) * c.cellSize, cellY = (cell % 2 + 0.5) * c.cellSize,
                                 share = std::max(0.0, 1 - std::abs(k + 0.5 - cellX) / c.cellSize) *
                                         std::max(0.0, 1 - std::abs(r + 0.5 - cellY) / c.cellSize);
                    cells[cell * bins + lower] += std::sqrt(most) * weight * share * (1 - part);
                    cells[cell * bins + upper] += std::sqrt(most) * weight * share * part;
                }
            }
        for (int round = 0; round < 2; ++round) {
            double squares = 2 * 0x1p-23;
            for (double v : cells) squares += v * v;
            for (double &v : cells)
                v = round ? v / std::sqrt(squares) : std::min(v / std::sqrt(squares), double(c.clipThreshold));
        }
        result.insert(result.end(), cells.begin(), cells.end());
    }
    return result;
}

template <class T, class Value>
void check(Status (*function)(const T *, s32, ImageSize, const ImagePoint *, s32, float *, const HogSpec *, BorderMode,
                              Value, u8 *))
{
    constexpr int channels = std::is_pointer_v<Value> ? 3 : 1;
    for (int i = 0; i < 30; ++i) {
        const int cell = 2 + i % 7, stride = cell * (1 + i % 3);
        const HogConfig config{i % 2,
                               cell,
                               2 * cell,
                               stride,
                               2 + i % 15,
                               0.5f * float(cell),
                               i % 4 ? 0.2f : 2,
                               {2 * cell + stride * (i % 3), 2 * cell + stride * (i % 4)}};
        const ImageSize region = {config.windowSize.width + int(randomBits() % 30),
                                  config.windowSize.height + int(randomBits() % 30)};
        const auto filled = [&](int length) { return length - (length - 2 * cell) % stride; };
        const ImageSize size = {filled(region.width), filled(region.height)};
        s32 specSize, bufferSize, bytes;
        ASSERT_EQ(axoiHOGGetSize(&config, &specSize), StatusOk);
        Image<u8> memory(Shape{{specSize + i % 4, 1}, 0, true}); // at any address
        const auto spec = (HogSpec *)memory.first;
        ASSERT_EQ(axoiHOGInit(&config, spec), StatusOk);
        ASSERT_EQ(axoiHOGGetBufferSize(spec, region, &bufferSize), StatusOk);
        ASSERT_EQ(axoiHOGGetDescriptorSize(spec, &bytes), StatusOk);
        Image<u8> buffer(Shape{{bufferSize, 1}, 0, true});

        // A region of the size that blocks fill has the same borders.
        const BorderMode border = randomBorder() & ~(BorderRightInMemory | BorderBottomInMemory);
        BorderedImage<T> src(Shape{size}, channels, {3, 3}, border);
        std::vector<ImagePoint> windows;
        for (int k = 0; k < 12; ++k)
            windows.push_back({int(randomBits() % 12) * (k % 2 ? stride : 1) - 1, int(randomBits() % 12) - 1});
        if (i % 2) windows[5] = {0, 0};
        const int length = bytes / 4;
        std::vector<float> result(windows.size() * length, -1);
        Value value;
        if constexpr (channels == 3) value = src.constant;
        else value = src.constant[0];
        ASSERT_EQ(function(src.first(), src.image.step, size, windows.data(), s32(windows.size()), result.data(), spec,
                           border, value, buffer.first),
                  StatusOk);
        const float *at = result.data();
        for (const ImagePoint &window : windows) {
            if (window.x < 0 || window.y < 0 || window.x + config.windowSize.width > size.width ||
                window.y + config.windowSize.height > size.height)
                continue;
            const auto expected = describe(config, src, channels, window);
            ASSERT_EQ(int(expected.size()), length);
            for (int k = 0; k < length; ++k) ASSERT_NEAR(at[k], expected[k], 1e-4) << "case " << i << ", value " << k;
            at += length;
        }
        for (; at < result.data() + result.size(); ++at) ASSERT_EQ(*at, -1);
    }
}

const HogConfig pedestrian{0, 8, 16, 8, 9, 8, 0.2f, {64, 128}};

} // namespace

TEST(HOG, describesWindows)
{
    check(axoiHOG_8u32f_C1R);
    check(axoiHOG_8u32f_C3R);
    check(axoiHOG_16u32f_C1R);
    check(axoiHOG_16u32f_C3R);
    check(axoiHOG_16s32f_C1R);
    check(axoiHOG_16s32f_C3R);
    check(axoiHOG_32f_C1R);
    check(axoiHOG_32f_C3R);
}

TEST(HOG, refusesBadConfigurations)
{
    s32 size = 7;
    const auto status = [&](auto change) {
        HogConfig config = pedestrian;
        change(config);
        return axoiHOGGetSize(&config, &size);
    };
    EXPECT_EQ(status([](HogConfig &c) { c.cellSize = 1; }), StatusUnsupportedCombination);
    EXPECT_EQ(status([](HogConfig &c) { c.blockSize = 24; }), StatusUnsupportedCombination);
    EXPECT_EQ(status([](HogConfig &c) { c.blockStride = 12; }), StatusUnsupportedCombination);
    EXPECT_EQ(status([](HogConfig &c) { c.blockStride = 0; }), StatusUnsupportedCombination);
    EXPECT_EQ(status([](HogConfig &c) { c.blockStride = -8; }), StatusUnsupportedCombination);
    EXPECT_EQ(status([](HogConfig &c) { c.binCount = 17; }), StatusUnsupportedCombination);
    EXPECT_EQ(status([](HogConfig &c) { c.sigma = 0; }), StatusUnsupportedCombination);
    EXPECT_EQ(status([](HogConfig &c) { c.windowSize.width = 70; }), StatusBadSize);
    EXPECT_EQ(size, 7);
    EXPECT_EQ(status([](HogConfig &c) { c.sigma = NAN; }), StatusOk);
    EXPECT_EQ(size, 16 * 16 * 16 + 72);
}

TEST(HOG, tellsNoSizeOfDescriptorsThatAreTooLarge)
{
    const HogConfig config{0, 2, 4, 2, 16, 8, 0.2f, {0x7FFFFFFE, 0x7FFFFFFE}};
    u8 spec[328];
    s32 size = 7;
    ASSERT_EQ(axoiHOGInit(&config, (HogSpec *)spec), StatusOk);
    EXPECT_EQ(axoiHOGGetDescriptorSize((HogSpec *)spec, &size), StatusSizeOverflow);
    EXPECT_EQ(size, 7);
}

TEST(HOG, refusesBadArgumentsInOrder)
{
    u8 spec[5000], src[64 * 128]{}, buffer[12 * 64 * 128];
    float dst[3780];
    s32 size;
    ASSERT_EQ(axoiHOGInit(&pedestrian, (HogSpec *)spec), StatusOk);
    EXPECT_EQ(axoiHOGGetDescriptorSize((HogSpec *)spec, &size), StatusOk);
    EXPECT_EQ(size, s32(sizeof dst));
    EXPECT_EQ(axoiHOGGetBufferSize((HogSpec *)spec, {63, 128}, &size), StatusBadSize);
    EXPECT_EQ(axoiHOGGetBufferSize((HogSpec *)spec, {1 << 20, 1 << 20}, &size), StatusSizeOverflow);
    const ImageSize region{64, 128};
    const auto call = [&](const u8 *from, s32 step, ImageSize region, s32 count, BorderMode border) {
        return axoiHOG_8u32f_C1R(from, step, region, nullptr, count, dst, (HogSpec *)spec, border, 0, buffer);
    };
    EXPECT_EQ(call(nullptr, 0, {1, 1}, 0, 0), StatusNullPointer);
    EXPECT_EQ(call(src, 0, {1, 1}, 0, 0), StatusBadStep);
    EXPECT_EQ(call(src, 64, {1, 1}, 0, 0), StatusBadSize);
    EXPECT_EQ(call(src, 64, region, 0, 0), StatusInvalidArgument);
    EXPECT_EQ(call(src, 64, region, 2, 0), StatusNullPointer);
    EXPECT_EQ(call(src, 64, region, 1, 0x70), StatusBadBorder);
    EXPECT_EQ(call(src, 64, region, 1, BorderReplicate), StatusOk);
    EXPECT_EQ(dst[100], 0); // nothing is there
    EXPECT_EQ(call(src, 1 << 15, {1 << 15, 1 << 15}, 1, BorderReplicate), StatusSizeOverflow);
    spec[0] ^= 1;
    EXPECT_EQ(call(src, 0, region, 1, 0), StatusSpecMismatch);
}

// Whatever their bins, they are bins of the histogram.
TEST(HOG, survivesPixelsThatAreNoNumbers)
{
    std::vector<u8> spec(5000), buffer(12 * 64 * 128);
    std::vector<float> dst(3780);
    Image<float> src(ImageSize{64, 128});
    src.fill([](int x, int y, int) { return x % 9 == 0 ? INFINITY : y % 7 == 0 ? NAN : x % 5 ? 1e30f : -1e30f; });
    ASSERT_EQ(axoiHOGInit(&pedestrian, (HogSpec *)spec.data()), StatusOk);
    EXPECT_EQ(axoiHOG_32f_C1R(src.first, src.step, {64, 128}, nullptr, 1, dst.data(), (HogSpec *)spec.data(),
                              BorderReplicate, 0, buffer.data()),
              StatusOk);
}
