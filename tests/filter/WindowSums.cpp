/*
 * Checks windowSums against direct sums over several planes, for taps that differ between channels
 * and for taps shared by them. Taps and pixels are small whole numbers, so that the order of
 * adding cannot change a result: 144 taps of at most 4 times 255 give 146880, which a float holds
 * exactly. Both kinds of taps are built from one random list.
 */
#include "filter/WindowSums.h"

#include <vector>

#include "support/bordered.h"

using namespace test;

namespace {

/// Sums over the windows of several planes, from whole numbers, which add up exactly.
template <int C, class T, class Taps>
void check(const Taps &taps, ImageSize size, const std::vector<float> &plain, int depth)
{
    // The last window starts at the last result pixel, so the source needs taps - 1 more columns
    // and rows.
    const ImageSize all = {size.width + taps.width - 1, size.height + taps.height - 1};
    const int spare = leastTile<Taps, float>; // may be read behind a window
    std::vector<Image<T>> images;
    std::vector<const T *> planes;
    for (int z = 0; z < depth; ++z) images.emplace_back(Shape{all, spare}, C);
    // Pointers are gathered only after the vector has stopped growing, since growth may move its
    // images.
    for (const auto &image : images) planes.push_back(image.first);
    const Rows<const T> first{images[0].first, images[0].step};
    Image<float> dst(size, C);
    const auto expected = dst.with([&](int x, int y, int c) {
        double sum = 0;
        // Taps lie interleaved by channel, row after row and plane after plane. For channel 1 of 3
        // the indices are 1, 4, 7 and so on, and the count runs on from one plane to the next.
        std::size_t tap = std::size_t(c);
        for (const auto &image : images)
            for (int i = 0; i < taps.height; ++i)
                for (int j = 0; j < taps.width; ++j, tap += C) sum += plain[tap] * image(x + j, y + i, c);
        return sum;
    });
    windowSums(Windows<T>{&first, depth, C, 0, planes.data()}, taps, Rows{dst.first, dst.step},
               ptrdiff_t{size.width} * C, size.height, StoreSums{});
    EXPECT_TRUE(same(dst, expected));
}

/// Random taps: those of all channels, one after another.
template <int C>
void checkChannels(ImageSize size, ImageSize kernel, int depth)
{
    const std::size_t count = std::size_t(kernel.width * kernel.height * depth);
    std::vector<float> plain, wide, same, first;
    for (std::size_t i = 0; i < count * C; ++i) plain.push_back(float(randomUpTo(9) - 5));
    for (std::size_t i = 0; i < count; ++i) {
        // Each tap fills a whole run of lanes, in which lane % C picks the channel: with three
        // channels, lanes 0 to 3 take channels 0, 1, 2, 0.
        for (int lane = 0; lane < 8 * ChannelTaps<float, C>::period; ++lane)
            wide.push_back(plain[i * C + std::size_t(lane % C)]);
        first.push_back(plain[i * C]);
        // Shared taps use the value of channel 0, repeated here so that the direct sum can index
        // both kinds alike.
        same.insert(same.end(), C, plain[i * C]);
    }
    check<C, u8>(ChannelTaps<float, C>{wide.data(), kernel.width, kernel.height}, size, plain, depth);
    check<C, u8>(Taps<float>{first.data(), kernel.width, kernel.height}, size, same, depth);
}

} // namespace

TEST(WindowSums, takesTapsForEachChannelAndSeveralPlanes)
{
    for (int i = 0; i < 200 && !HasFailure(); ++i) {
        const ImageSize size = {randomUpTo(60), randomUpTo(9)},
                        kernel = i % 3 ? ImageSize{randomUpTo(6), randomUpTo(6)} : ImageSize{3, 3};
        checkChannels<1>(size, kernel, i % 4 + 1);
        checkChannels<3>(size, kernel, i % 4 + 1);
        checkChannels<4>(size, kernel, i % 4 + 1);
    }
}
