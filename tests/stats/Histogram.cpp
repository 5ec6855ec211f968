/*
 * Checks histograms against a search through the levels for every pixel. A Specification builds
 * what the library counts with, counted runs a function and guards the places behind its counts,
 * and expectedCounts does the same work slowly with a rule for placing a value: byLevels in
 * general, or a single-precision formula for floats with uniform levels. Expected counts use
 * levels read back from the specification, because it may hold others than it was given. The last
 * tests pin rounding of levels, sizes, and the order of refusals.
 */
#include <axoi/stats.h>

#include <cmath>
#include <numeric>
#include <vector>

#include "core/control.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T>
constexpr ElementType typeOf = std::is_same_v<T, u8>    ? ElementType8u
                               : std::is_same_v<T, u16> ? ElementType16u
                               : std::is_same_v<T, s16> ? ElementType16s
                                                        : ElementType32f;

using Levels = std::vector<float>;

/// A specification, and a buffer for whoever counts with it, both at odd addresses.
class Specification {
public:
    // Each channel needs at least one level here, as its first and last are taken. For uniform
    // levels these two and the number of levels are all that is passed on, and the values between
    // them are ignored.
    Specification(ElementType type, const std::vector<Levels> &channels, bool isUniform = false)
    {
        std::vector<const float *> levels;
        std::vector<float> lowest, highest;
        std::vector<s32> counts;
        for (const Levels &l : channels) {
            levels.push_back(l.data()), counts.push_back(s32(l.size()));
            lowest.push_back(l.front()), highest.push_back(l.back());
        }
        const s32 n = s32(channels.size());
        s32 specSize = 0, bufferSize = 0;
        EXPECT_EQ(axoiHistogramGetBufferSize(type, {1, 1}, counts.data(), n, 0, &specSize, &bufferSize), StatusOk);
        // The extra byte makes room for starting at offset 1.
        std::vector<char> built(std::size_t(specSize) + 1);
        const auto to = (HistogramSpec *)(built.data() + 1);
        // The uniform form may answer with WarningTileClipped instead of StatusOk, as
        // levelsBecomeIntegers shows, so its status is not compared here.
        if (isUniform) axoiHistogramUniformInit(type, lowest.data(), highest.data(), counts.data(), n, to);
        else EXPECT_EQ(axoiHistogramInit(type, levels.data(), counts.data(), n, to), StatusOk);
        // The memory it was built in is gone after the constructor, so counting works from a copy
        // at another address. A specification pointing into itself would not survive this.
        memory = built; // specifications can be copied
        work.resize(std::size_t(bufferSize) + 1);
    }
    const HistogramSpec *get() const { return (const HistogramSpec *)(memory.data() + 1); }
    u8 *buffer() { return work.data() + 1; }

    /// The levels that it holds.
    std::vector<Levels> levels(const std::vector<Levels> &like) const
    {
        // Only the lengths in like matter, as places for the answer. Its values are overwritten.
        std::vector<Levels> all = like;
        std::vector<float *> to;
        for (Levels &l : all) to.push_back(l.data());
        EXPECT_EQ(axoiHistogramGetLevels(get(), to.data()), StatusOk);
        return all;
    }

private:
    std::vector<char> memory;
    std::vector<u8> work;
};

using Counts = std::vector<std::vector<s32>>;

/// Calls the function with places for the counts that hold something, and have room for one more.
template <class T, class P>
Counts counted(Status (*function)(const T *, s32, ImageSize, P, const HistogramSpec *, u8 *), const Image<T> &src,
               const std::vector<Levels> &levels, Specification &spec)
{
    Counts counts;
    std::vector<s32 *> to;
    // There is one count fewer than levels, so the last place is the guard: 5 levels give 4 counts
    // and a 77. The counts start at 77 as well, which shows whether the function sets them or adds
    // to them.
    for (const Levels &l : levels) counts.emplace_back(l.size(), 77);
    for (auto &channel : counts) to.push_back(channel.data());
    P first{};
    // Functions of one channel take a plain pointer to the counts, the others an array of
    // pointers. P, deduced from the function, tells which.
    if constexpr (std::is_same_v<P, s32 *>) first = to[0];
    else first = to.data();
    EXPECT_EQ(call(function, src.first, src.step, src.shape.size, first, spec.get(), spec.buffer()), StatusOk);
    for (auto &channel : counts) {
        // Once checked, the guard is removed, so that the result has the same shape as that of
        // expectedCounts.
        EXPECT_EQ(channel.back(), 77);
        channel.pop_back();
    }
    return counts;
}

/// place(value, levels) is the number of the count that gets the value, or -1.
template <class T, class F>
Counts expectedCounts(const Image<T> &src, const std::vector<Levels> &levels, F place)
{
    Counts counts;
    for (int c = 0; c < src.channels; ++c) {
        // One zero for each interval between neighbouring levels. Values placed at -1 are left
        // out.
        counts.emplace_back(levels[std::size_t(c)].size() - 1);
        for (int y = 0; y < src.shape.size.height; ++y)
            for (int x = 0; x < src.shape.size.width; ++x)
                if (const int at = place(src(x, y, c), levels[std::size_t(c)]); at >= 0)
                    ++counts.back()[std::size_t(at)];
    }
    return counts;
}
constexpr auto byLevels = [](auto value, const Levels &levels) {
    // Intervals include their lower level but not their upper one, so a value equal to the last
    // level is not counted, nor is a NaN. Repeated levels make an empty interval: with 1, 2, 2, 10
    // the value 2 goes to number 2.
    for (std::size_t i = 0; i + 1 < levels.size(); ++i)
        if (levels[i] <= value && value < levels[i + 1]) return int(i);
    return -1;
};

/// Ascending levels within the type's range and somewhat beyond it.
template <class T>
Levels randomLevels(int count)
{
    const float least = std::is_integral_v<T> ? float(std::numeric_limits<T>::min()) : -250,
                most = std::is_integral_v<T> ? float(std::numeric_limits<T>::max()) : 250;
    Levels levels{least - float(randomBits() % 9)};
    // Steps are drawn from 0 up to this width and so average half of it, which spreads the levels
    // over about the whole range. For u8 and 5 levels the width is 255 / 5 * 2 = 102. The added
    // 0.25 keeps the levels strictly ascending, as axoiHistogramInit demands.
    const float width = (most - least) / float(count) * 2;
    while (int(levels.size()) < count)
        levels.push_back(levels.back() + 0.25F + float(randomBits() % 1024) / 1024 * width);
    return levels;
}

template <class T, class P>
void check(Status (*function)(const T *, s32, ImageSize, P, const HistogramSpec *, u8 *), int channels)
{
    int run = 0;
    const auto test = [&](Shape shape) {
        Image<T> src(shape, channels);
        if constexpr (std::is_same_v<T, float>)
            src.fill([](int, int, int) { return randomBits() % 16 == 0 ? NAN : randomValue<T>(); });
        else if (run % 5 == 0) src.fill([](int, int, int) { return 5; }); // the same all over
        std::vector<Levels> levels;
        // The number of levels varies with the run and the channel. In run 0, channels 0 to 3 get
        // 2, 8, 20 and 38 levels, so the first has a single interval.
        for (int c = 0; c < channels; ++c) levels.push_back(randomLevels<T>(2 + (run + 3 * c) % 11 * (c + 1)));
        ++run;
        Specification spec(typeOf<T>, levels);
        // The levels are read back because integer types round them. The original ones only tell
        // counted how many places to make.
        EXPECT_EQ(counted(function, src, levels, spec), expectedCounts(src, spec.levels(levels), byLevels))
            << shape.size.width;
    };
    if (sizeof(T) == 2) // whose tables are large
        for (int width : {1, 3, 17, 64, 300}) test({{width, 3}, width % 2, width % 4 == 1});
    else sweep(test);
}

} // namespace

TEST(Histogram, countsByTheLevels)
{
    check(axoiHistogram_8u_C1R, 1);
    check(axoiHistogram_8u_C3R, 3);
    check(axoiHistogram_8u_C4R, 4);
    check(axoiHistogram_16u_C1R, 1);
    check(axoiHistogram_16u_C3R, 3);
    check(axoiHistogram_16u_C4R, 4);
    check(axoiHistogram_16s_C1R, 1);
    check(axoiHistogram_16s_C3R, 3);
    check(axoiHistogram_16s_C4R, 4);
    check(axoiHistogram_32f_C1R, 1);
    check(axoiHistogram_32f_C3R, 3);
    check(axoiHistogram_32f_C4R, 4);
}

// Where the first level is far from 0 for its distance from the next one, a value may be counted next to its place.
TEST(Histogram, ofFloatsWithUniformLevelsIsComputedInSinglePrecision)
{
    // Foretells the interval by scaling instead of searching. For 5 levels from 0 to 1, last is 3
    // and the inverse width 4, so 0.6 becomes 2.4 and goes to number 2.
    const auto place = [](float value, const Levels &levels) {
        const int last = int(levels.size()) - 2;
        // Written as a negation so that a NaN is turned away along with values outside the levels.
        if (!(value >= levels.front() && value < levels.back())) return -1;
        const float width = float((double{levels.back()} - levels.front()) / (last + 1)), inverse = 1 / width;
        const float exact = std::fma(inverse, value, -(inverse * levels.front()));
        const float fraction = std::abs(exact - std::trunc(exact));
        const int at = int(exact);
        // Away from whole numbers the scaled value decides. Within 0.001 of one, rounding may have
        // carried it across a level, so the levels themselves choose among the nearest three
        // intervals: 0.25 scales to 1 exactly, and is then looked for in numbers 0 to 2.
        if (fraction >= 0.001F && fraction <= 0.999F && at >= 0 && at <= last) return at;
        for (int i = std::max(at - 1, 0); i <= std::min(at + 1, last); ++i)
            if (levels[std::size_t(i)] <= value && value < levels[std::size_t(i) + 1]) return i;
        return -1;
    };
    const auto check = [&](auto function, const std::vector<Levels> &bounds) {
        Image<float> src({{1003, 2}, 3}, int(bounds.size()));
        Specification spec(ElementType32f, bounds, true);
        const auto levels = spec.levels(bounds);
        // Of four neighbouring pixels, the first is a level itself, the next the float just below
        // a level, and the other two lie less than a step above one. Some fall outside: with 5
        // levels, x = 5 is just below the first, and x = 4 is the last level, which belongs to no
        // interval.
        src.fill([&](int x, int, int c) {
            const Levels &l = levels[std::size_t(c)];
            const float level = l[std::size_t(x) % l.size()];
            const float step = (l.back() - l.front()) / float(l.size());
            return x % 4 == 0 ? level : x % 4 == 1 ? std::nextafter(level, -1e9F) : level + step * float(x % 97) / 97;
        });
        EXPECT_EQ(counted(function, src, bounds, spec), expectedCounts(src, levels, place));
    };
    // The length gives the number of levels and the ends their range. The filling between is not
    // used.
    const auto between = [](float low, float high, std::size_t count) {
        Levels l(count, high);
        l.front() = low;
        return l;
    };
    check(axoiHistogram_32f_C1R, {between(0, 1, 5)});
    // Far from 0 for its width of 0.3: the first level scales to about 333333, where floats are
    // 1/32 apart.
    check(axoiHistogram_32f_C1R, {between(100000, 100003, 11)});
    check(axoiHistogram_32f_C1R, {between(-5000, 1e6, 300)});
    check(axoiHistogram_32f_C3R, {between(0, 1, 2), between(-3, 3, 3), between(1000, 1001, 40)});
    check(axoiHistogram_32f_C4R, {between(0, 1, 5), between(-3, 3, 7), between(1e4, 1e5, 40), between(-9, -8, 100)});
}

// Callers may let invalid operations trap, and mark missing pixels with numbers far outside the levels.
TEST(Histogram, ofFloatsRaisesNothing)
{
    const std::vector<Levels> levels{{0, 1, 2, 3, 4}};
    // The first three go to numbers 0, 1 and 3. The last two are beyond the range of a 32-bit
    // integer, so converting them before comparing with the levels would be an invalid operation.
    const float src[] = {0, 1.5F, 3.25F, 3e38F, -3e38F};
    for (bool isUniform : {false, true}) {
        const Specification spec(ElementType32f, levels, isUniform);
        s32 counts[4];
        const FloatControl traps(InvalidMask, 0);
        axoiHistogram_32f_C1R(src, sizeof src, {5, 1}, counts, spec.get(), nullptr);
        EXPECT_EQ(std::vector<s32>(counts, counts + 4), (std::vector<s32>{1, 1, 0, 1}));
    }
}

TEST(Histogram, levelsBecomeIntegers)
{
    const auto stored = [](const Levels &levels, bool isUniform) {
        return Specification(ElementType16s, {levels}, isUniform).levels({levels})[0];
    };
    // Levels are rounded up, which changes no count of integers: a whole number is at least 1.2
    // exactly when it is at least 2. Levels too large stop at 2^31.
    EXPECT_EQ(stored({0.5F, 1.2F, 1.5F, 10}, false), Levels({1, 2, 2, 10}));
    EXPECT_EQ(stored({-2.7F, 2.3F, 1e12F, INFINITY}, false), Levels({-2, 3, 0x1p31F, 0x1p31F}));
    // Uniform levels are cut towards zero instead: halfway between -0.5 and 9.5 is 4.5, which
    // becomes 4. Five levels from 0 to 2 are half a unit apart, so some repeat.
    EXPECT_EQ(stored({-0.5F, 0, 9.5F}, true), Levels({0, 4, 9}));
    EXPECT_EQ(stored({0, 0, 0, 0, 2}, true), Levels({0, 0, 1, 1, 2}));

    const float low = 0, high = 10;
    char memory[200];
    const auto spec = (HistogramSpec *)memory;
    // Over 0 to 10, 21 levels are half a unit apart, too fine for integers, which brings the
    // warning. 11 levels are one unit apart, and floats have no such limit.
    for (const auto &[type, count, status] : {std::tuple(ElementType16u, 21, WarningTileClipped),
                                              {ElementType16u, 11, StatusOk},
                                              {ElementType32f, 21, StatusOk}})
        EXPECT_EQ(axoiHistogramUniformInit(type, &low, &high, &count, 1, spec), Status(status));
}

TEST(Histogram, sizes)
{
    s32 specSize = 0, bufferSize = 0;
    const auto sizes = [&](ElementType type, std::vector<s32> levels) {
        return axoiHistogramGetBufferSize(type, {1, 1}, levels.data(), s32(levels.size()), 0, &specSize, &bufferSize);
    };
    const auto are = [&](s32 a, s32 b) { return specSize == a && bufferSize == b; };
    // The specification takes 64 bytes and 4 for each level: 64 + 4 * 257 = 1092. The buffer has 4
    // bytes for each value of an integer type and channel, so 3 * 65536 * 4 = 0xC0000 for 16 bits,
    // and nothing for floats.
    EXPECT_TRUE(sizes(ElementType8u, {257}) == StatusOk && are(1092, 1024));
    EXPECT_TRUE(sizes(ElementType16s, {2, 3, 4}) == StatusOk && are(100, 0xC0000));
    EXPECT_TRUE(sizes(ElementType32f, {2, 3, 4, 5}) == StatusOk && are(120, 0));
    // The sizes are written even for a bad type, as 64 + 4 * 2 = 72 shows. The overflow in the
    // next call leaves them as they were.
    EXPECT_TRUE(sizes(2, {2}) == StatusBadElementType && are(72, 0));
    EXPECT_TRUE(sizes(ElementType8u, {1 << 29, 1 << 29, 1 << 29}) == StatusSizeOverflow && are(72, 0));
    EXPECT_EQ(sizes(ElementType8u, {2, 2}), StatusBadChannelCount);
    EXPECT_EQ(sizes(ElementType8u, {2, 1, 2}), StatusTooFewHistogramLevels);
}

TEST(Histogram, refusesLevelsThatDoNotAscend)
{
    char memory[200]{};
    const auto spec = (HistogramSpec *)memory;
    const auto init = [&](ElementType type, Levels levels, s32 channels = 1) {
        // The null in third place is met only with three channels.
        const float *const all[] = {levels.data(), levels.data(), nullptr};
        const s32 counts[] = {s32(levels.size()), s32(levels.size()), 2};
        return axoiHistogramInit(type, all, counts, channels, spec);
    };
    EXPECT_EQ(axoiHistogramInit(2, nullptr, nullptr, 1, nullptr), StatusBadElementType);
    EXPECT_EQ(axoiHistogramInit(ElementType8u, nullptr, nullptr, 2, spec), StatusNullPointer);
    EXPECT_EQ(init(ElementType8u, {0, 1}, 2), StatusBadChannelCount);
    EXPECT_EQ(init(ElementType8u, {0, 1}, 3), StatusNullPointer);
    EXPECT_EQ(init(ElementType8u, {0}), StatusTooFewHistogramLevels);
    EXPECT_EQ(init(ElementType8u, {0, 1, 1}), StatusBadRange);
    EXPECT_EQ(axoiHistogramGetLevels(spec, nullptr), StatusNullPointer);
    float *const none[] = {nullptr};
    // Has to come before the first successful init, while the memory holds no specification.
    // Afterwards the same call gets as far as the null place and reports that instead.
    EXPECT_EQ(axoiHistogramGetLevels(spec, none), StatusInvalidArgument); // nothing has been built
    // A NaN passes, unlike the equal levels above.
    EXPECT_EQ(init(ElementType8u, {0, NAN, 1}), StatusOk);
    EXPECT_EQ(axoiHistogramGetLevels(spec, none), StatusNullPointer);
    const float bounds[] = {0, 1};
    const s32 two = 2;
    EXPECT_EQ(axoiHistogramUniformInit(ElementType8u, bounds + 1, bounds, &two, 1, spec), StatusBadRange);
}

TEST(Histogram, takesOnlySpecificationsThatFit)
{
    const Levels levels{0, 10, 20};
    Specification one(ElementType8u, {levels}), three(ElementType16u, {levels, levels, levels}),
        floats(ElementType32f, {levels, levels, levels});
    const u8 src[3] = {5, 15, 15};
    const float floatSrc = 5;
    s32 counts[3][2] = {{7, 7}, {7, 7}, {7, 7}};
    s32 *const to[] = {counts[0], counts[1], counts[2]}, *const notAll[] = {counts[0], nullptr, counts[2]};
    // The calls below go from null to size, step and specification, each mending what the one
    // before was refused for.
    const auto status = [&](s32 step, ImageSize size, s32 *const *places, Specification &spec) {
        return axoiHistogram_8u_C3R(src, step, size, places, spec.get(), one.buffer());
    };
    EXPECT_EQ(status(2, {0, 1}, notAll, one), StatusNullPointer);
    EXPECT_EQ(status(2, {0, 1}, to, one), StatusBadSize);
    EXPECT_EQ(status(2, {1, 1}, to, one), StatusBadStep);
    EXPECT_EQ(status(3, {1, 1}, to, one), StatusInvalidArgument);
    EXPECT_EQ(status(3, {1, 1}, to, floats), StatusInvalidArgument);
    // Refused for its integer levels and not for its three channels, since the last call takes
    // three channels of floats for a function of one. Too few channels are refused, as with one
    // above.
    EXPECT_EQ(axoiHistogram_32f_C1R(&floatSrc, 4, {1, 1}, counts[0], three.get(), nullptr), StatusInvalidArgument);
    // Integers need the buffer, while floats do without it below.
    EXPECT_EQ(axoiHistogram_8u_C1R(src, 1, {1, 1}, counts[0], one.get(), nullptr), StatusNullPointer);
    EXPECT_EQ(counts[0][0], 7);
    EXPECT_EQ(status(3, {1, 1}, to, three), StatusOk); // integer types share their specifications
    // With levels 0, 10 and 20, the 5 goes to the first interval and both 15s to the second.
    EXPECT_TRUE(counts[0][0] == 1 && counts[1][1] == 1 && counts[2][1] == 1);
    EXPECT_EQ(axoiHistogram_32f_C1R(&floatSrc, 4, {1, 1}, counts[0], floats.get(), nullptr), StatusOk);
}
