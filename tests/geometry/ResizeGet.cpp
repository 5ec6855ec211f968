/*
 * Checks the queries around a resize: bytes for the specification and its buffers, the border, and
 * the part of the source that a tile needs. Most expectations are tables run through one loop,
 * where a failure prints the index of its row. Some specifications come from an Init through
 * Resizing, others are built by hand in a block, so that single fields can be set before a query
 * reads them. Many rows have several faults at once and so fix the order of the checks as well as
 * the codes.
 */
#include "geometry/ResizeSpec.h"

#include "resize.h"

using namespace test;

// Callers may have stored these sizes: they are the same in all builds.
TEST(ResizeGetSize, countsTheBytesOfEachKind)
{
    const ImageSize large = {100, 100}, small = {50, 50};
    // The later rows pin the order of refusal. An empty source wins over a negative size and a bad
    // kind, and a negative size wins over a bad kind. Lengths that are too small for the kind are
    // refused too: a width of 1 for linear, a height of 3 for Lanczos, and 49 rows for 50 when
    // super-sampling.
    const struct {
        decltype(axoiResizeGetSize_8u) *getSize;
        ImageSize src, dst;
        InterpolationKind kind;
        u32 antialiasing;
        Status status;
        s32 spec, init;
    } cases[] = {
        {axoiResizeGetSize_8u, large, small, InterpolationNearest, 0, StatusOk, 840, 64},
        {axoiResizeGetSize_16s, large, small, InterpolationLinear, 0, StatusOk, 1352, 64},
        {axoiResizeGetSize_16u, large, small, InterpolationCubic, 0, StatusOk, 3400, 576},
        {axoiResizeGetSize_32f, large, small, InterpolationLanczos, 0, StatusOk, 4680, 576},
        {axoiResizeGetSize_8u, large, small, InterpolationSuper, 0, StatusOk, 608, 64},
        {axoiResizeGetSize_8u, large, {30, 30}, InterpolationSuper, 0, StatusOk, 704, 64},
        {axoiResizeGetSize_8u, large, small, InterpolationNearest, 1, WarningAntialiasingIgnored, 840, 64},
        {axoiResizeGetSize_8u, large, small, InterpolationLinear, 1, StatusOk, 4040, 1088},
        {axoiResizeGetSize_8u, small, large, InterpolationLinear, 7, StatusOk, 3368, 2112},
        {axoiResizeGetSize_64f, large, small, InterpolationLinear, 0, StatusOk, 1856, 64},
        {axoiResizeGetSize_64f, large, small, InterpolationCubic, 1, StatusOk, 13640, 1088},

        {axoiResizeGetSize_8u, {0, -1}, {3, 50}, 3, 0, WarningNothingToDo, 0, 0},
        {axoiResizeGetSize_8u, large, {3, -1}, 3, 0, StatusBadSize, 0, 0},
        {axoiResizeGetSize_8u, {1, 1}, small, 3, 0, StatusBadInterpolation, 0, 0},
        {axoiResizeGetSize_8u, {1, 1}, small, 0, 0, StatusUnsupportedCombination, 0, 0},
        {axoiResizeGetSize_8u, {1, 10}, small, InterpolationLinear, 0, StatusBadSize, 0, 0},
        {axoiResizeGetSize_8u, {4, 3}, small, InterpolationLanczos, 0, StatusBadSize, 0, 0},
        {axoiResizeGetSize_8u, {100, 49}, small, InterpolationSuper, 0, StatusBadSize, 0, 0},
        {axoiResizeGetSize_64f, large, small, InterpolationCubic, 0, StatusUnsupportedCombination, 0, 0},
        {axoiResizeGetSize_64f, large, small, InterpolationNearest, 1, StatusUnsupportedCombination, 0, 0},
        {axoiResizeGetSize_8u, large, {0x10000000, 1}, InterpolationLinear, 0, StatusSizeOverflow, 0, 0},
        {axoiResizeGetSize_8u, {0x7FFFFFFF, 9}, {0x7FFFFFFF, 9}, InterpolationCubic, 1, StatusSizeOverflow, 0, 0},
        {axoiResizeGetSize_8u, {0x7FFFFFFF, 1}, {1, 1}, InterpolationSuper, 0, StatusSizeOverflow, 0, 0},
    };
    for (const auto &t : cases) {
        // Both start at 0 because the refused rows expect 0: a refusal must not leave a size
        // behind.
        s32 spec = 0, init = 0;
        EXPECT_EQ(t.getSize(t.src, t.dst, t.kind, t.antialiasing, &spec, &init), t.status) << &t - cases;
        EXPECT_EQ(spec, t.spec) << &t - cases;
        EXPECT_EQ(init, t.init) << &t - cases;
    }
    s32 size;
    // The missing pointer is reported although the source is empty and the kind is bad, so
    // pointers are checked first.
    EXPECT_EQ(axoiResizeGetSize_8u({0, 0}, small, 3, 0, &size, nullptr), StatusNullPointer);

    // The width 0x2000000 is too large, yet an unsupported combination or element type is reported
    // before it. It overflows for linear, while 0x1FFFFFF, one less, still passes for nearest.
    const struct {
        ElementType type;
        InterpolationKind kind;
        u32 antialiasing;
        s32 width;
        Status status;
    } longCases[] = {
        {ElementType32f, InterpolationLanczos, 1, 100, StatusOk},
        {ElementType64f, InterpolationLinear, 0, 100, StatusOk},
        {ElementType64f, InterpolationLinear, 2, 0x2000000, StatusUnsupportedCombination},
        {ElementType64f, InterpolationCubic, 1, 0x2000000, StatusBadElementType},
        {ElementType32s, InterpolationLinear, 0, 0x2000000, StatusBadElementType},
        {ElementType32s, 3, 0, 100, StatusBadInterpolation},
        {ElementType8u, InterpolationLinear, 0, 0x2000000, StatusSizeOverflow},
        {ElementType8u, InterpolationNearest, 0, 0x1FFFFFF, StatusOk},
    };
    for (const auto &t : longCases)
        EXPECT_EQ(axoiResizeGetSize_L({t.width, 100}, small, t.type, t.kind, t.antialiasing, &size, &size), t.status)
            << &t - longCases;
}

TEST(ResizeGetBufferSize, countsTheBytesForATile)
{
    struct Kind {
        InterpolationKind interpolation;
        ElementType weightType;
        s32 radius;
        bool antialiasing;
    };
    const struct {
        Kind kind;
        ImageSize tile;
        u32 channels;
        Status status;
        s32 size;
    } cases[] = {
        {{InterpolationNearest, ElementType32f, 0, false}, {10, 10}, 4, StatusOk, 192},
        {{InterpolationLinear, ElementType16s, 1, false}, {10, 10}, 3, StatusOk, 448},
        {{InterpolationLinear, ElementType32f, 1, false}, {10, 41}, 1, WarningTileClipped, 416},
        {{InterpolationCubic, ElementType32f, 2, false}, {10, 10}, 3, StatusOk, 704},
        {{InterpolationLinear, ElementType64f, 1, false}, {10, 10}, 1, StatusOk, 512},
        {{InterpolationCubic, ElementType32f, 4, true}, {10, 10}, 1, StatusOk, 1120},
        {{InterpolationLinear, ElementType64f, 2, true}, {10, 10}, 1, StatusOk, 1024},
        {{InterpolationSuper, ElementType32f, 0, false}, {10, 10}, 3, StatusOk, 1032},
        {{InterpolationLinear, ElementType32f, 1, false}, {0, -1}, 2, WarningNothingToDo, 7},
        {{InterpolationLinear, ElementType32f, 1, false}, {5, -1}, 2, StatusBadChannelCount, 7},
        {{InterpolationLinear, ElementType32f, 1, false}, {5, -1}, 1, StatusBadSize, 7},
    };
    for (const auto &t : cases) {
        const Block block(1000);
        // The object is built at the aligned place inside the block, while the queries are given
        // the block itself and must find the same place. Destination tiles are measured against 40
        // by 40, so 41 rows give WarningTileClipped.
        ResizeSpec &spec = *new (aligned<ResizeSpec>(block)) ResizeSpec(
            ResizeTagPlain, t.kind.interpolation, ElementType8u, t.kind.weightType, t.kind.radius, {60, 60}, {40, 40});
        spec.antialiasing = t.kind.antialiasing;
        // The counts differ from each other, so a query that mixed up the axes or the two ends
        // could give another size.
        spec.x.countBefore = 3, spec.x.countAfter = 1, spec.y.countBefore = 5;
        // The four functions must agree on one specification: the size follows from its weight
        // type, radius and kind, not from the pixel type in the function's name.
        for (const auto getSize : {axoiResizeGetBufferSize_8u, axoiResizeGetBufferSize_16u, axoiResizeGetBufferSize_16s,
                                   axoiResizeGetBufferSize_32f}) {
            // 7 is a mark. The rows that end in an error or have nothing to do expect it back, so
            // the size must stay unwritten there.
            s32 size = 7;
            EXPECT_EQ(getSize(block, t.tile, t.channels, &size), t.status) << &t - cases;
            EXPECT_EQ(size, t.size) << &t - cases;
        }
    }
}

TEST(ResizeGetSrcRoi, findsTheSourceOfATile)
{
    const Resizing linear({300, 60}, {200, 120}, {1, 1}, 1, InterpolationLinear, axoiResizeLinearInit_8u);

    // A period of super-sampling takes two destination pixels from three source pixels.
    const Block block(1000);
    const ResizeSpec &super = *new (aligned<ResizeSpec>(block)) ResizeSpec(
        ResizeTagPlain, InterpolationSuper, ElementType8u, ElementType32f, 0, {300, 60}, {200, 40});
    const Block shiftedBlock(1000);
    ResizeSpec &shifted = *new (aligned<ResizeSpec>(shiftedBlock)) ResizeSpec(super);
    // The shift is taken off the destination position before scaling by 1.5. A tile from 3 to 6
    // with shift 0.5 starts at 2.5 * 1.5 = 3.75, so at 3, and ends at 5.5 * 1.5 = 8.25, so at 9: 6
    // columns. What falls outside the source is cut off.
    shifted.shiftX = 0.5, shifted.shiftY = -0.25;

    // Linear tiles round both ends down: 3 to 7 at 1.5 gives 4.5 and 10.5, so columns 4 to 10, 6
    // wide. Super-sampling rounds the end up, so one row takes 2 source rows. The warning depends
    // on the tile's size alone: 40 rows from row 39 are cut with StatusOk, as 40 is not more than
    // the destination has, while 0x7FFFFFFF rows give WarningTileClipped.
    const struct {
        const Block &spec;
        ImagePoint offset;
        ImageSize size;
        Status status;
        ImagePoint srcOffset;
        ImageSize srcSize;
    } cases[] = {
        {linear.spec, {3, 3}, {4, 2}, StatusOk, {4, 1}, {6, 1}},
        {linear.spec, {0, 0}, {1, 1}, StatusOk, {0, 0}, {1, 0}}, // what lies above comes with the border
        {linear.spec, {190, 100}, {200, 0x7FFFFFFF}, WarningTileClipped, {285, 50}, {15, 10}},
        {block, {3, 0}, {3, 1}, StatusOk, {4, 0}, {5, 2}},
        {block, {2, 39}, {198, 40}, StatusOk, {3, 58}, {297, 2}},
        {shiftedBlock, {3, 0}, {3, 4}, StatusOk, {3, 0}, {6, 7}},
        {shiftedBlock, {0, 4}, {200, 36}, StatusOk, {0, 6}, {300, 54}},
    };
    const struct {
        decltype(axoiResizeGetSrcRoi_8u) *getRoi;
        decltype(axoiResizeGetSrcOffset_8u) *getOffset;
    } types[] = {{axoiResizeGetSrcRoi_8u, axoiResizeGetSrcOffset_8u},
                 {axoiResizeGetSrcRoi_16u, axoiResizeGetSrcOffset_16u},
                 {axoiResizeGetSrcRoi_16s, axoiResizeGetSrcOffset_16s},
                 {axoiResizeGetSrcRoi_32f, axoiResizeGetSrcOffset_32f}};
    for (const auto &t : cases)
        for (const auto &type : types) {
            // Both queries must name the same first pixel, as a caller may use either to place the
            // source pointer.
            ImagePoint offset, same;
            ImageSize size;
            EXPECT_EQ(type.getRoi(t.spec, t.offset, t.size, &offset, &size), t.status) << &t - cases;
            EXPECT_EQ(type.getOffset(t.spec, t.offset, &same), StatusOk);
            EXPECT_TRUE(offset.x == t.srcOffset.x && offset.y == t.srcOffset.y && same.x == offset.x &&
                        same.y == offset.y)
                << &t - cases << ": " << offset.x << ", " << offset.y;
            EXPECT_TRUE(size.width == t.srcSize.width && size.height == t.srcSize.height)
                << &t - cases << ": " << size.width << "x" << size.height;
        }
}

// A tile's source begins where it did for a caller who changes the rounding mode between the query and the call.
TEST(ResizeGetSrcOffset, isTheSameInAllRoundingModes)
{
    // These ratios are 10 / 17 and 1 / 49, which a double cannot hold exactly. Their products with
    // 17 and 49 lie at a whole number or just beside it, so a change of rounding could move the
    // offset by a whole pixel.
    const Resizing linear({20, 49}, {34, 2401}, {1, 1}, 1, InterpolationLinear, axoiResizeLinearInit_8u);
    for (const u32 mode : {RoundNearest, RoundDown, RoundUp, RoundTruncate}) {
        ImagePoint offset;
        {
            // The inner braces end the changed rounding mode before the results are compared and
            // printed.
            const FloatControl control(RoundingBits, mode);
            EXPECT_EQ(call(axoiResizeGetSrcOffset_8u, linear.spec, {17, 49}, &offset), StatusOk);
        }
        EXPECT_EQ(offset.x, 10) << mode; // 17 * (10 / 17)
        EXPECT_EQ(offset.y, 0) << mode;  // 49 * (1 / 49) is below 1 to the nearest
    }
}

TEST(ResizeGet, refusesWhatIsNotItsSpecification)
{
    // One specification is for the plain functions and one for the 64f functions; each must be
    // refused by the other family.
    const Resizing plain({30, 30}, {20, 20}, {1, 1}, 1, InterpolationLinear, axoiResizeLinearInit_8u),
        wide({30, 30}, {20, 20}, {1, 1}, 1, InterpolationLinear, axoiResizeLinearInit_64f, true);
    BorderSize border;
    ImagePoint point;
    ImageSize size;
    s32 bytes;
    for (const auto getSize : {axoiResizeGetBorderSize_8u, axoiResizeGetBorderSize_16u, axoiResizeGetBorderSize_16s,
                               axoiResizeGetBorderSize_32f}) {
        // Cleared for each function, so that a border left by the one before cannot pass for its
        // result.
        border = {};
        EXPECT_EQ(getSize(plain.spec, &border), StatusOk);
        EXPECT_TRUE(border.left == 1 && border.top == 1 && border.right == 1 && border.bottom == 1);
    }
    EXPECT_EQ(axoiResizeGetBorderSize_64f(wide.spec, &border), StatusOk);
    EXPECT_EQ(axoiResizeGetBorderSize_64f(plain.spec, &border), StatusSpecMismatch);
    EXPECT_EQ(axoiResizeGetBorderSize_L(plain.spec, &border), StatusSpecMismatch);
    EXPECT_EQ(axoiResizeGetBorderSize_8u(plain.spec, nullptr), StatusNullPointer);

    // Two channels do not matter here, since the wrong specification is found first. With an empty
    // tile, the next call returns even before the specification is compared.
    EXPECT_EQ(axoiResizeGetBufferSize_64f(plain.spec, {1, 1}, 2, &bytes), StatusSpecMismatch);
    EXPECT_EQ(axoiResizeGetBufferSize_L(plain.spec, {1, 0}, 2, &bytes), WarningNothingToDo);
    // The offset -1 is out of range too, but the kind of specification is checked before the
    // offset.
    EXPECT_EQ(axoiResizeGetSrcOffset_L(plain.spec, {-1, 0}, &point), StatusSpecMismatch);
    EXPECT_EQ(axoiResizeGetSrcOffset_64f(plain.spec, {4, 2}, &point), StatusSpecMismatch);
    EXPECT_EQ(axoiResizeGetSrcOffset_64f(wide.spec, {4, 2}, &point), StatusOk);
    // The ratio is 30 / 20, so 4 and 2 become 6 and 3.
    EXPECT_TRUE(point.x == 6 && point.y == 3);
    // Offsets run from 0 to 19 here; 20, just past the last row, is already refused.
    EXPECT_EQ(axoiResizeGetSrcOffset_8u(plain.spec, {0, 20}, &point), StatusOffsetOutOfRange);
    // Here an empty tile is an error, not a warning, and it comes before the wrong specification
    // and the offset. The next two calls take these faults away one by one.
    EXPECT_EQ(axoiResizeGetSrcRoi_L(plain.spec, {-1, 0}, {0, 1}, &point, &size), StatusBadSize);
    EXPECT_EQ(axoiResizeGetSrcRoi_64f(plain.spec, {-1, 0}, {1, 1}, &point, &size), StatusSpecMismatch);
    EXPECT_EQ(axoiResizeGetSrcRoi_8u(plain.spec, {-1, 0}, {1, 1}, &point, &size), StatusOffsetOutOfRange);
}
