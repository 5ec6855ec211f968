/*
 * Checks the fill, zero and copy routines byte by byte, including the bytes around the run, which
 * must not change. Many short lengths are combined with shifted addresses, and one very large run
 * takes the path past the caches. The last test fixes which error comes first.
 */
#include "core/memory.h"

#include "core/checkedmemory.h"
#include "support/image.h"

using namespace test;

namespace {

// Clustered around 32, 64 and other powers of two, where a vector loop hands over to its
// remainder.
const int lengths[] = {1, 2, 3, 7, 31, 32, 33, 63, 64, 65, 66, 127, 129, 255, 256, 1000, 32767, 32768};

/// Fills runs of every length at every place within 64 bytes, and looks at each byte of the run and around it.
template <class T>
void checkFill(T value, auto run)
{
    for (int length : lengths)
        for (int offset = 0; offset < 66; ++offset) {
            // The 130 spare bytes leave at least 65 behind the run even at the largest offset, so
            // writing too far shows.
            Image<u8> bytes(ImageSize{int(length * sizeof(T)) + 130, 1});
            const auto expected = bytes.with([&](int x, int, int) {
                const int at = x - offset;
                // Takes the pattern from the value's own bytes in memory, counted from the start
                // of the run and not from an aligned address.
                return at >= 0 && at < length * int(sizeof(T)) ? ((const u8 *)&value)[at % int(sizeof(T))]
                                                               : bytes(x, 0);
            });
            ASSERT_EQ(run(bytes.first + offset, length), StatusOk);
            ASSERT_TRUE(same(bytes, expected)) << length << " elements, offset " << offset;
        }
}

} // namespace

TEST(Memory, fillsExactlyTheRun)
{
    // Only the low byte of 0x1FF may be stored.
    checkFill<u8>(0xFF, [](void *to, int length) { return ownSet_8u(0x1FF, to, length); });
    checkFill<u16>(0x1234, [](void *to, int length) { return ownSet_16s(0x1234, to, length); });
    checkFill<u32>(0x12345678, [](void *to, int length) { return ownSet_32s(0x12345678, to, length); });
    checkFill<u64>(0x123456789ABCDEF0, [](void *to, int length) { return ownSet_64s(0x123456789ABCDEF0, to, length); });
    checkFill<u8>(0, [](void *to, int length) { return ownZero_8u(to, length); });
    checkFill<u16>(0, [](void *to, int length) { return ownZero_16s(to, length); });
    checkFill<u64>(0, [](void *to, int length) { return ownZero_64s(to, length); });
}

TEST(Memory, copiesExactlyTheRun)
{
    for (int length : lengths)
        for (int offset : {0, 1, 31, 63}) {
            // The source starts on a whole element, while offsets 1, 31 and 63 put the target at
            // addresses that no u32 would have.
            const Image<u32> src(Shape{{length, 1}, 0, offset % 2 == 1});
            Image<u8> dst(ImageSize{4 * length + 64, 1});
            const auto expected = dst.with([&](int x, int, int) {
                return x >= offset && x < offset + 4 * length ? ((const u8 *)src.first)[x - offset] : dst(x, 0);
            });
            ASSERT_EQ(ownCopy_32s(src.first, dst.first + offset, length), StatusOk);
            ASSERT_TRUE(same(dst, expected)) << length << " elements, offset " << offset;
        }
}

// Larger than any cache, at odd addresses: these go past the caches.
TEST(Memory, movesLargeRunsWhole)
{
    const int length = 1 << 26;
    Image<u8> src(ImageSize{length + 3, 1}), dst(ImageSize{length + 3, 1});
    const u8 before = dst(0, 0), after = dst(length + 1, 0);
    // The two addresses differ by one byte, so they can't both be aligned.
    ASSERT_EQ(ownCopy_8u(src.first + 2, dst.first + 1, length), StatusOk);
    EXPECT_EQ(std::memcmp(src.first + 2, dst.first + 1, length), 0);
    EXPECT_EQ(dst(0, 0), before);
    EXPECT_EQ(dst(length + 1, 0), after);

    // On a little-endian processor the bytes lie in memory as 1, 2, 3, 4, which the count below
    // expects from the first filled byte on.
    ASSERT_EQ(ownSet_32s(0x04030201, src.first + 1, length / 4), StatusOk);
    // Counting mismatches keeps this to one check instead of 2^26.
    int wrong = 0;
    for (int i = 0; i < length; ++i) wrong += src.first[i + 1] != i % 4 + 1;
    EXPECT_EQ(wrong, 0);
}

TEST(Memory, refusesNullBeforeLength)
{
    u32 x[2] = {5, 6};
    // Null is reported even though the length is bad too.
    EXPECT_EQ(ownCopy_8u(nullptr, x, 0), StatusNullPointer);
    EXPECT_EQ(ownCopy_16s(x, nullptr, 1), StatusNullPointer);
    EXPECT_EQ(ownCopy_32s(x, x + 1, 0), StatusBadSize);
    EXPECT_EQ(ownZero_32s(nullptr, 0), StatusNullPointer);
    EXPECT_EQ(ownZero_64s(x, -1), StatusBadSize);
    EXPECT_EQ(ownSet_16s(1, nullptr, 0), StatusNullPointer);
    EXPECT_EQ(ownSet_64s(1, x, 0), StatusBadSize);
    // A length of 0 must leave the target alone.
    ownCopyVec_8u(x, x + 1, 0);
    EXPECT_EQ(x[1], 6u);
}
