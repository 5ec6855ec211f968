/*
 * Checks three small tools: the rules that map a position outside a row to one inside, the Scratch
 * cutter that hands out aligned pieces of a buffer, and the guard that changes floating-point
 * control bits for a scope.
 */
#include "core/border.h"

#include "core/control.h"
#include "core/scratch.h"
#include "support/image.h"

using namespace test;

// Each row of the table goes on from one end of "abc" to the other as its border does.
TEST(BorderIndex, continuesARowBeyondItsEnds)
{
    const auto row = [](auto index, ptrdiff_t n) {
        std::string text;
        for (ptrdiff_t i = -5; i < n + 5; ++i) text += char('a' + index(i, n));
        return text;
    };
    EXPECT_EQ(row(replicateIndex, 3), "aaaaaabcccccc");
    EXPECT_EQ(row(mirrorIndex, 3), "babcbabcbabcb");
    EXPECT_EQ(row(mirrorRepeatIndex, 3), "bccbaabccbaab");
    EXPECT_EQ(row(wrapIndex, 3), "bcabcabcabcab");
    // In a row of one pixel a mirror has nothing to swing over, yet every position must still lead
    // to index 0.
    for (auto rule : {replicateIndex, mirrorIndex, mirrorRepeatIndex, wrapIndex})
        EXPECT_EQ(row(rule, 1), "aaaaaaaaaaa");

    // The extra flag must not disturb the rule: -2 mirrors about 0 to 2.
    EXPECT_EQ(borderIndex(BorderMirror | BorderTopInMemory, -2, 3), 2);
    EXPECT_EQ(borderIndex(BorderMirrorRepeat, -1, 3), 0);
    EXPECT_EQ(borderIndex(BorderReplicate, 7, 3), 2);
    // Outside the row there is no source pixel, so -1 stands for the constant.
    EXPECT_EQ(borderIndex(BorderConstant, 3, 3), -1);
    EXPECT_EQ(borderIndex(BorderConstant, 2, 3), 2);
}

TEST(Scratch, cutsAlignedPiecesAndCountsThem)
{
    char buffer[1000];
    const auto cut = [](Scratch scratch) {
        scratch.take<char>(3, 1);
        scratch.take<double>(5);
        scratch.take<s16>(1, 2);
        return scratch;
    };
    // Without a buffer the sizes are merely counted: 3 bytes padded to 64, then 40, then 2, which
    // is 106. An unaligned buffer may cost up to 63 more.
    EXPECT_EQ(cut(Scratch()).taken(), 64u + 40 + 2);
    EXPECT_LE(cut(Scratch(buffer + 1)).taken(), 64u + 40 + 2 + 63);
    EXPECT_EQ(std::uintptr_t(Scratch(buffer + 1).take<float>(1, 32)) % 32, 0u);
}

TEST(FloatControl, changesItsBitsAndPutsThemBack)
{
    const u32 before = _mm_getcsr();
    {
        const FloatControl control(RoundingBits | FlushToZero, RoundDown | FlushToZero);
        EXPECT_EQ(_mm_getcsr() & (RoundingBits | FlushToZero), u32{RoundDown | FlushToZero});
    }
    EXPECT_EQ(_mm_getcsr(), before);
}
