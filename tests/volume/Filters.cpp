/*
 * Checks the volume filters against plain computations over each voxel's neighbourhood. For the
 * median and the weighted border filters, run() builds random volumes and borders, calls the
 * filter and gathers the window every result should depend on; checkMedian and checkSums supply
 * the setup calls and judge each result from its window. The anchored filter has tests of its own,
 * which compute the turned sum themselves and set the floating-point rounding mode to see when it
 * matters. The remaining tests pin the order of refusals and the overflow limits.
 */
#include <algorithm>

#include "core/control.h"
#include "volume.h"

using namespace test;

namespace {

// The plane step comes before the row step here, for source and destination alike.
// axorFilter_16s_C1V further down takes them the other way round, and as both are s32 the compiler
// won't notice a swap.
template <class T>
using Filter = Status (*)(const T *, s32, s32, T *, s32, s32, VolumeSize, BorderMode, const T *,
                          const VolumeFilterSpec *, u8 *);

// Border flags for voxels that really exist before the first plane and behind the last one.
// allInMemory is both of these together with 0xF0.
constexpr BorderMode front = 0x1000, back = 0x2000, allInMemory = 0x30F0;

/// Calls check(x, y, z, result, window) for all voxels of filtered volumes, with every kind of border. A window has
/// its voxels in order.
template <class T, class Prepare, class Check>
void run(VolumeSize mask, Filter<T> filter, Prepare prepare, Check check)
{
    for (int i = 0; i < 12; ++i) {
        const VolumeSize size = {i ? randomUpTo(i % 3 ? 20 : 100) : 90, randomUpTo(6), randomUpTo(5)};
        // Round 0 has all its surroundings in memory and names no kind of border. Rounds 4 and 8
        // use a kind alone, BorderMirror and BorderConstant, and the others mix a kind with random
        // in-memory flags.
        const BorderMode kinds[] = {BorderReplicate, BorderMirror, BorderConstant},
                         border = i == 0       ? allInMemory
                                  : i % 4 == 0 ? kinds[i % 3]
                                               : kinds[i % 3] | BorderMode(randomBits() & allInMemory);
        // An even side reaches further back.
        struct Side {
            // A mask of 4 reaches 2 voxels back and (4 - 1) / 2 = 1 ahead, a mask of 5 reaches 2
            // both ways. Room for them is added only on sides flagged as in memory, so `before` is
            // also the index of the first filtered voxel.
            Side(int mask, int size, bool low, bool high) :
                back(mask / 2), before(low ? back : 0), all(before + size + (high ? (mask - 1) / 2 : 0))
            {
            }
            int back, before, all;
        };
        const Side x(mask.width, size.width, border & BorderLeftInMemory, border & BorderRightInMemory),
            y(mask.height, size.height, border & BorderTopInMemory, border & BorderBottomInMemory),
            z(mask.depth, size.depth, border & front, border & back);
        const Voxels<T> src({x.all, y.all, z.all});
        Voxels<T> dst(size);
        const T constant = 9;
        s32 specSize, bufferSize;
        // prepare is called twice: without a spec it reports the two sizes, with one it
        // initialises it.
        ASSERT_EQ(prepare(size, nullptr, &specSize, &bufferSize), StatusOk);
        Image<u8> spec(Shape{{specSize, 1}, 0, true}), buffer(Shape{{bufferSize, 1}, 0, true});
        ASSERT_EQ(prepare(size, (VolumeFilterSpec *)spec.first, &specSize, &bufferSize), StatusOk);
        // The source starts at the first voxel to filter, behind whatever margin is in memory on
        // each axis.
        ASSERT_EQ(callQuietly(filter, Rows{src.planes[std::size_t(z.before)], src.rows.step}(y.before) + x.before,
                              src.planeStep(), src.rows.step, dst.rows.first, dst.planeStep(), dst.rows.step, size,
                              border, &constant, (VolumeFilterSpec *)spec.first, buffer.first),
                  StatusOk);
        eachVoxel(size, [&](int px, int py, int pz) {
            std::vector<T> window;
            eachVoxel(mask, [&](int i, int j, int k) {
                // Positions count from the start of the allocated source, margin included. For a
                // mask 3 wide, voxel 0 and i = 0 give index 0 if the left side is in memory, and
                // -1 if not, which borderIndex then resolves by the kind of border.
                const ptrdiff_t at[] = {borderIndex(border, px + x.before - x.back + i, x.all),
                                        borderIndex(border, py + y.before - y.back + j, y.all),
                                        borderIndex(border, pz + z.before - z.back + k, z.all)};
                // A negative index on any axis stands for a voxel outside that takes the constant.
                window.push_back(at[0] < 0 || at[1] < 0 || at[2] < 0 ? constant
                                                                     : src(int(at[0]), int(at[1]), int(at[2])));
            });
            check(dst(px, py, pz), window);
        });
        // An ASSERT in check leaves only that one call, so the remaining voxels are still visited;
        // this keeps further volumes from being tried.
        if (testing::Test::HasFatalFailure()) return;
    }
}

template <class T>
void checkMedian(Filter<T> filter, ElementType type)
{
    for (const VolumeSize mask :
         {VolumeSize{3, 3, 3}, VolumeSize{5, 5, 5}, VolumeSize{1, 1, 3}, VolumeSize{5, 3, 1}, VolumeSize{3, 5, 5}}) {
        // Serves both calls from run(): a null spec asks for the sizes, otherwise the spec is
        // initialised and the size pointers are ignored.
        const auto prepare = [&](VolumeSize size, VolumeFilterSpec *spec, s32 *specSize, s32 *bufferSize) {
            return spec ? axorFilterMedianInit(mask, type, 1, spec)
                        : axorFilterMedianGetSize(mask, size, type, 1, specSize, bufferSize);
        };
        // Takes the window by non-const reference because nth_element reorders it. All the masks
        // have odd sides, so the count is odd and the middle is a single element: index 13 of 27.
        run<T>(mask, filter, prepare, [](T result, std::vector<T> &window) {
            std::nth_element(window.begin(), window.begin() + ptrdiff_t(window.size() / 2), window.end());
            ASSERT_EQ(result, window[window.size() / 2]) << window.size();
        });
    }
}

// With `whole` the taps are s16 and share a divisor; otherwise they are double for double voxels
// and float for all other types.
template <class T>
void checkSums(Filter<T> filter, ElementType type, bool whole)
{
    for (const VolumeSize kernel : {VolumeSize{3, 3, 3}, VolumeSize{4, 2, 5}, VolumeSize{1, 1, 1}}) {
        const int count = kernel.width * kernel.height * kernel.depth, divisor = 37;
        std::vector<s16> words;
        std::vector<float> singles;
        std::vector<double> doubles;
        // Words run from -9 to 20, so sums can leave an unsigned type's range at the bottom. A
        // 64th of a word is exact in float, so the reference uses the very taps the filter gets.
        for (int i = 0; i < count; ++i)
            words.push_back(s16(randomBits() % 30) - 9), singles.push_back(float(words.back()) / 64),
                doubles.push_back(words.back() / 3.);
        const auto prepare = [&](VolumeSize size, VolumeFilterSpec *spec, s32 *specSize, s32 *bufferSize) {
            const ElementType taps = whole ? ElementType16s : sizeof(T) == 8 ? ElementType64f : ElementType32f;
            if (!spec) return axorFilterBorderGetSize(kernel, size, type, taps, 1, specSize, bufferSize);
            return whole            ? axorFilterBorderInit_16s(words.data(), kernel, divisor, type, 1, spec)
                   : sizeof(T) == 8 ? axorFilterBorderInit_64f(doubles.data(), kernel, type, 1, spec)
                                    : axorFilterBorderInit_32f(singles.data(), kernel, type, 1, spec);
        };
        run<T>(kernel, filter, prepare, [&](T result, const std::vector<T> &window) {
            // Tap i weighs window voxel i, so this kernel isn't turned, unlike that of axorFilter
            // below. `most` adds up the magnitudes, which gives the tolerance a scale even where
            // the terms cancel out.
            double sum = 0, most = 0;
            for (std::size_t i = 0; i < window.size(); ++i) {
                const double tap = whole ? words[i] / double(divisor) : sizeof(T) == 8 ? doubles[i] : singles[i];
                sum += tap * double(window[i]), most += std::abs(tap * double(window[i]));
            }
            // Integer results are expected to saturate: a sum of -3 has to come out as 0 in u8.
            if (std::is_integral_v<T>)
                sum = std::clamp<double>(sum, double(std::numeric_limits<T>::min()),
                                         double(std::numeric_limits<T>::max()));
            // For integers, 0.51 takes the nearest value and either neighbour of a tie: 2.5 may
            // become 2 or 3, but 2.3 may not become 3.
            ASSERT_NEAR(result, sum, std::is_integral_v<T> ? 0.51 : most * 1e-6) << count;
        });
    }
}

} // namespace

TEST(VolumeFilterMedian, isTheMedian)
{
    checkMedian<u8>(axorFilterMedian_8u_C1V, ElementType8u);
    checkMedian<u16>(axorFilterMedian_16u_C1V, ElementType16u);
    checkMedian<s16>(axorFilterMedian_16s_C1V, ElementType16s);
    checkMedian<float>(axorFilterMedian_32f_C1V, ElementType32f);
    checkMedian<double>(axorFilterMedian_64f_C1V, ElementType64f);
}

TEST(VolumeFilterBorder, weightsTheVoxelsAround)
{
    checkSums<u8>(axorFilterBorder_8u_C1V, ElementType8u, true);
    checkSums<u16>(axorFilterBorder_16u_C1V, ElementType16u, true);
    checkSums<s16>(axorFilterBorder_16s_C1V, ElementType16s, true);
    checkSums<u8>(axorFilterBorder_8u_C1V, ElementType8u, false);
    checkSums<u16>(axorFilterBorder_16u_C1V, ElementType16u, false);
    checkSums<s16>(axorFilterBorder_16s_C1V, ElementType16s, false);
    checkSums<float>(axorFilterBorder_32f_C1V, ElementType32f, false);
    checkSums<double>(axorFilterBorder_64f_C1V, ElementType64f, false);
}

TEST(VolumeFilterBorder, refusesInOrder)
{
    u8 spec[200], buffer[4000], voxel[64]{};
    const s16 tap = 1;
    const auto block = (VolumeFilterSpec *)spec;
    // Type, channel count and divisor are all wrong at first; each line mends the one just
    // reported, which uncovers the next.
    EXPECT_EQ(axorFilterBorderInit_16s(&tap, {1, 1, 1}, 0, ElementType32f, 2, block), StatusBadElementType);
    EXPECT_EQ(axorFilterBorderInit_16s(&tap, {1, 1, 1}, 0, ElementType8u, 2, block), StatusBadChannel);
    EXPECT_EQ(axorFilterBorderInit_16s(&tap, {1, 1, 1}, 0, ElementType8u, 1, block), StatusZeroDivisor);
    // Made for u16 on purpose: the u8 filter below must object to it, but only after all its other
    // checks.
    ASSERT_EQ(axorFilterBorderInit_16s(&tap, {1, 1, 1}, 1, ElementType16u, 1, block), StatusOk);
    const auto call = [&](s32 step, VolumeSize size, BorderMode border, const u8 *value) {
        return axorFilterBorder_8u_C1V(voxel, step, 1, voxel, 1, 1, size, border, value, block, buffer);
    };
    EXPECT_EQ(call(0, {0, 1, 1}, 0, nullptr), StatusBadStep);
    EXPECT_EQ(call(1, {0, 1, 1}, 0, nullptr), StatusBadSize);
    // 0x10F0 lacks the back flag and names no kind, so nothing says what lies behind the last
    // plane.
    EXPECT_EQ(call(1, {1, 1, 1}, 0x10F0, nullptr), StatusBadBorder);
    // The value is missed only with a border that uses it: 0x30F6 needs one, while 0x30F0 gets
    // past the same null pointer.
    EXPECT_EQ(call(1, {1, 1, 1}, 0x30F6, nullptr), StatusNullPointer);
    EXPECT_EQ(call(1, {1, 1, 1}, 0x30F0, nullptr), StatusSpecMismatch); // its taps are another type's
    // A median mask needs odd sides, whereas the border filter is tested above with a kernel of 4
    // x 2 x 5.
    EXPECT_EQ(axorFilterMedianInit({2, 1, 1}, ElementType8u, 1, block), StatusBadMask);
}

TEST(VolumeFilterBorder, refusesWhatNoBufferHolds)
{
    // That makes 3.2 billion voxels, more than an s32 can count, even though the kernel is a
    // single tap.
    const VolumeSize size = {40000, 40000, 2};
    u8 spec[200], buffer[200], voxel = 0;
    const auto block = (VolumeFilterSpec *)spec;
    s32 bytes;
    const float tap = 1;
    ASSERT_EQ(axorFilterBorderInit_32f(&tap, {1, 1, 1}, ElementType8u, 1, block), StatusOk);
    EXPECT_EQ(axorFilterBorderGetSize({1, 1, 1}, size, ElementType8u, ElementType32f, 1, &bytes, &bytes),
              StatusSizeOverflow);
    // The filter has to refuse before it touches any data, since just one voxel and 200 bytes of
    // buffer are really there.
    EXPECT_EQ(axorFilterBorder_8u_C1V(&voxel, 1, 1, &voxel, 1, 1, size, BorderReplicate, nullptr, block, buffer),
              StatusSizeOverflow);
    // The same block is now set up for the median, which must refuse the size as well.
    ASSERT_EQ(axorFilterMedianInit({1, 1, 1}, ElementType8u, 1, block), StatusOk);
    EXPECT_EQ(axorFilterMedian_8u_C1V(&voxel, 1, 1, &voxel, 1, 1, size, BorderReplicate, nullptr, block, buffer),
              StatusSizeOverflow);
}

// The kernel is turned, about any voxel. Such small ones round to the nearest, whatever the caller does.
TEST(VolumeFilter, convolvesAboutAnAnchor)
{
    const VolumeSize kernel = {3, 2, 2};
    const s32 taps[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, -10, 11, 12};
    for (const int width : {5, 40})
        for (const s32 divisor : {1, 16, 7}) {
            // Rounding is set up or down while the filter runs. Had it followed that, results
            // could be off by nearly 1, which the tolerance of 0.51 below would catch.
            const FloatControl control(RoundingBits, width == 5 ? RoundUp : RoundDown);
            // Larger than the output by the kernel's sides less one: 2, 1 and 1.
            const Voxels<s16> src({width + 2, 5, 4});
            Voxels<s16> dst({width, 4, 3}), planes(dst.size);
            s32 bytes = 0;
            ASSERT_EQ(axorFilterGetBufSize(dst.size, kernel, 1, &bytes), StatusOk);
            std::vector<u8> buffer(bytes + 0u);
            const VolumePoint anchor = {1, 0, 1};
            // The turned kernel reaches side - 1 - anchor voxels back: 3 - 1 - 1 = 1 in x, 2 - 1 -
            // 0 = 1 in y and 2 - 1 - 1 = 0 in z.
            const s16 *const first = Rows{src.planes[0], src.rows.step}(1) + 1; // of voxel (1, 1, 0)
            ASSERT_EQ(axorFilter_16s_C1V(first, src.rows.step, src.planeStep(), dst.rows.first, dst.rows.step,
                                         dst.planeStep(), dst.size, taps, kernel, anchor, divisor, buffer.data()),
                      StatusOk);
            // The other form takes a pointer for each plane instead of a plane step, and every one
            // needs the same shift by a row and a voxel. Both forms must agree exactly.
            std::vector<const s16 *> shifted;
            for (const s16 *const plane : src.planes) shifted.push_back(Rows{plane, src.rows.step}(1) + 1);
            ASSERT_EQ(axorFilter_16s_C1PV(shifted.data(), src.rows.step, planes.planes.data(), planes.rows.step,
                                          dst.size, taps, kernel, anchor, divisor, buffer.data()),
                      StatusOk);
            eachVoxel(dst.size, [&](int x, int y, int z) {
                double sum = 0;
                eachVoxel(kernel, [&](int i, int j, int k) {
                    // Taps are stored with x running fastest, then y, then z, while the voxel
                    // index falls as the tap index grows. For output (0, 0, 0) the first tap meets
                    // source voxel (2, 1, 1).
                    sum += taps[(k * 2 + j) * 3 + i] *
                           double(src(1 + x + anchor.x - i, 1 + y + anchor.y - j, z + anchor.z - k));
                });
                ASSERT_NEAR(dst(x, y, z), std::clamp(sum / divisor, -32768.0, 32767.0), 0.51);
                ASSERT_EQ(planes(x, y, z), dst(x, y, z));
            });
        }
}

// Kernels with at least 3 voxels a side round as the caller does, but for short rows.
TEST(VolumeFilter, roundsByItsKernelAndWidth)
{
    // Only the first tap is 1, the rest are 0, so each sum is one voxel's 8 and the quotient 8 /
    // 7, about 1.14. That is 1 to the nearest and 2 rounded up, which tells the two ways apart.
    const s32 taps[27] = {1};
    for (const int width : {15, 16}) {
        Voxels<s16> src({width + 2, 3, 3});
        Voxels<s16> dst({width, 1, 1});
        src.fill([](int, int, int) { return s16{8}; });
        u8 buffer[1024];
        const FloatControl control(RoundingBits, RoundUp);
        // Anchor 2 on each axis of a kernel of 3 reaches back 3 - 1 - 2 = 0 voxels, so the source
        // needs no offset.
        ASSERT_EQ(axorFilter_16s_C1V(src.rows.first, src.rows.step, src.planeStep(), dst.rows.first, dst.rows.step,
                                     dst.planeStep(), dst.size, taps, {3, 3, 3}, {2, 2, 2}, 7, buffer),
                  StatusOk);
        // Rows of 15 still round to the nearest; from 16 on the caller's RoundUp shows.
        eachVoxel(dst.size, [&](int x, int y, int z) { EXPECT_EQ(dst(x, y, z), width < 16 ? 1 : 2); });
    }
}
