/*
 * Checks what the core library tells about the processor, and that its allocations start on cache
 * lines.
 */
#include "axocore.h"

#include "support/image.h"

TEST(Axocore, describesTheProcessor)
{
    int32_t cache = 0, line = 0;
    EXPECT_EQ(axoGetMaxCacheSizeB(&cache), 0);
    EXPECT_GE(cache, 256 << 10);
    EXPECT_EQ(axo_get_cache_line_size(&line), 0);
    EXPECT_EQ(line, 64);
    EXPECT_NE(axoGetMaxCacheSizeB(nullptr), 0);
    EXPECT_TRUE(ownGetFeature(FeatureAvx2 | FeatureFma)); // this test runs on one that has them
    // Bit 63 isn't present, and one missing feature makes the answer false although AVX2 is there.
    EXPECT_FALSE(ownGetFeature(FeatureAvx2 | uint64_t{1} << 63));
}

TEST(Axocore, allocatesWholeLines)
{
    for (ptrdiff_t bytes : {1, 64, 1000}) {
        void *memory[] = {axoMalloc(int32_t(bytes)), axoMalloc_L(bytes)};
        for (void *block : memory) {
            ASSERT_TRUE(block);
            EXPECT_EQ(std::uintptr_t(block) % 64, 0u);
            std::memset(block, 1, std::size_t(bytes));
            axoFree(block);
        }
    }
    EXPECT_FALSE(axoMalloc(0));
    EXPECT_FALSE(axoMalloc(-5));
    // Rounding this up to whole lines would overflow, so the result has to be null.
    EXPECT_FALSE(axoMalloc_L(PTRDIFF_MAX));
}
