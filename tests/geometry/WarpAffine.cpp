/*
 * Checks affine warps against a plain reference in doubles and against results known exactly.
 * Warping goes through the calls in the order they need: ask for the size, initialise the
 * specification, then ask it for the size of the work buffer. The random trials in check() warp
 * one tile, recompute each of its pixels with expected() and accept either value where rounding
 * decides. The other tests cover tiles, whole shifts and turns, border flags, cubics, smoothed
 * sides and the order in which bad arguments are reported.
 */
#include <cmath>

#include "core/control.h"
#include "resize.h"
#include "support/junk.h"

using namespace test;

namespace {

using Init = Status (*)(ImageSize, ImageSize, ElementType, const double (*)[3], CoeffDirection, s32, BorderMode,
                        const double *, s32, WarpSpec *);

/// A specification in no more bytes than the library asks for.
struct Warping {
    // The fields are initialised in the order of their declaration, not of this list. The buffer
    // has to come after status, because bufferSize() reads the specification that the Init call
    // behind status fills in.
    Warping(ImageSize src, ImageSize dst, ElementType type, const double (&coeffs)[2][3], InterpolationKind kind,
            int channels, BorderMode border, s32 smoothEdge = 0) :
        spec(specSize(src, dst, type, coeffs, kind, border)),
        status((kind == InterpolationLinear ? axoiWarpAffineLinearInit : axoiWarpAffineNearestInit)(
            src, dst, type, coeffs, CoeffsDstToSrc, channels, border, constant, smoothEdge, spec)),
        buffer(bufferSize(dst))
    {
    }

    // One value per channel, chosen to strain the conversion to a pixel: in bytes they become 10,
    // 255 (too large), 0 (below the range) and 78 (rounded up). Floats take them nearly as they
    // are.
    static constexpr double constant[4] = {10, 1e12, -3, 77.6};
    Block spec;
    Status status;
    Block buffer;

private:
    static s32 specSize(ImageSize src, ImageSize dst, ElementType type, const double (&coeffs)[2][3],
                        InterpolationKind kind, BorderMode border)
    {
        s32 size = 0, initSize, sizeLong, initSizeLong;
        const Status status =
            axoiWarpAffineGetSize(src, dst, type, coeffs, kind, CoeffsDstToSrc, border, &size, &initSize);
        // Statuses above StatusOk pass as well; the second query then has to return the very same
        // status and sizes as the first.
        EXPECT_GE(status, StatusOk);
        EXPECT_EQ(
            axoiWarpAffineGetSize_L(src, dst, type, coeffs, kind, CoeffsDstToSrc, border, 0, &sizeLong, &initSizeLong),
            status);
        EXPECT_EQ(std::pair(sizeLong, initSizeLong), std::pair(size, initSize));
        return size;
    }
    // Needs a specification that has been initialised, so it can't run before status is set. An
    // Init that failed shows up here as a failed expectation.
    s32 bufferSize(ImageSize dst) const
    {
        s32 size = 0;
        EXPECT_EQ(axoiWarpGetBufferSize(spec, dst, &size), StatusOk);
        return size;
    }
};

/// What a warp should make of a source position that lies `beyond` the source or not; NaN where rounding decides. The
/// source blends with the constant where there is a reach.
template <class T>
double expected(const Image<T> &src, double u, double v, int c, InterpolationKind kind, double reach, double beyond,
                double constant)
{
    // The limits are centres of pixels, so a source 10 wide ends at 9. With a reach of 0.5
    // positions from -0.5 to 9.5 belong to it, and with a reach of 1 those from -1 to 10.
    const double right = src.shape.size.width - 1, bottom = src.shape.size.height - 1;
    const auto doubtful = [](double at, double limit) { return std::abs(at - limit) < 1e-9; };
    // A NaN in beyond means that the border has no outside: positions are then clamped to the
    // nearest pixel below, however far away they lie.
    if (!std::isnan(beyond)) {
        if (doubtful(u, -reach) || doubtful(v, -reach) || doubtful(u, right + reach) || doubtful(v, bottom + reach))
            return NAN;
        if (u < -reach || v < -reach || u > right + reach || v > bottom + reach) return beyond;
    }
    const auto pixel = [&](double x, double y) {
        // A reach of 1 comes only with a linear blend into the constant, where a neighbour outside
        // counts as the constant. At u = -0.25 the result is a quarter constant and three quarters
        // of pixel 0.
        if (reach == 1 && (x < 0 || y < 0 || x > right || y > bottom)) return constant;
        // Clamping repeats the outermost pixels. It also serves positions exactly on the last
        // column, where x + 1 lies outside but has a weight of 0.
        return double(src(int(std::clamp(x, 0.0, right)), int(std::clamp(y, 0.0, bottom)), c));
    };
    if (kind == InterpolationNearest) {
        u += 0.5, v += 0.5;
        // After adding a half, a whole number means that the position lay midway between two
        // pixels. 2.5 becomes 3, and a tiny error could choose pixel 2 instead, so neither is
        // demanded.
        return doubtful(u, std::round(u)) || doubtful(v, std::round(v)) ? NAN : pixel(std::floor(u), std::floor(v));
    }
    // Blends along both rows first and then between them. The floor, unlike a cast, gives -1 for
    // -0.25, so that the fractions stay between 0 and 1 left of the source too.
    const double x = std::floor(u), y = std::floor(v);
    return std::lerp(std::lerp(pixel(x, y), pixel(x + 1, y), u - x),
                     std::lerp(pixel(x, y + 1), pixel(x + 1, y + 1), u - x), v - y);
}

template <class T>
using Call = Status (*)(const T *, s32, T *, s32, ImagePoint, ImageSize, const WarpSpec *, u8 *);

template <class T>
void check(ElementType type, int channels, InterpolationKind kind, Call<T> warp)
{
    const BorderMode borders[] = {BorderReplicate, BorderConstant, BorderTransparent,
                                  BorderConstant | BorderAllInMemory};
    const double most = std::is_integral_v<T> ? double(std::numeric_limits<T>::max()) : 1e12;
    for (int i = 0; i < 200; ++i) {
        const Trial t(2, {i % 8 ? 60 : 400, 30});
        const BorderMode border = borders[i % 4];
        // Every fifth trial only scales, except with AllInMemory. There a constant border blends
        // at the sides if the axes are merely scaled but not if they are slanted, as sidesInMemory
        // shows, and the reach of 0 below holds for the slanted case alone.
        const double angle = i % 5 || border > 15 ? Trial::between(1, 628) / 100.0 : 0,
                     scale = Trial::between(30, 200) / 100.0;
        // A rotation with a scale, from destination to source. Dividing the shifts by 13 and 17
        // gives them varied fractions, so that trials without rotation don't fall on whole pixels
        // alone.
        const double coeffs[2][3] = {
            {scale * std::cos(angle), scale * std::sin(angle), Trial::between(-100, 400) / 13.0},
            {-scale * std::sin(angle), scale * std::cos(angle), Trial::between(-50, 400) / 17.0}};
        const Warping warping(t.src, t.dst, type, coeffs, kind, channels, border);
        Image<T> src(Shape{t.src, i % 3, i % 2 == 0}, channels), dst(Shape{t.tile, i % 4, i % 3 == 0}, channels);
        src.fill([](int, int, int) { return randomBits() % 200; });
        dst.fill([](int, int, int) { return randomBits() % 200; });
        // The warp writes to a copy, because dst is still needed: it holds what transparent
        // borders must leave in place.
        auto result = dst;
        const Status status = callQuietly(warp, src.first, src.step, result.first, result.step, t.offset, t.tile,
                                          warping.spec, warping.buffer);
        // A tile that misses the source is no failure here. Its pixels are compared all the same,
        // as a constant border still has to fill them.
        ASSERT_TRUE(status == StatusOk || status == WarningNoOverlap);
        const bool fills = (border & 15) == BorderConstant;
        // Compares the whole border value, so a constant with memory flags gets a reach of 0: it
        // fills what lies outside but doesn't blend with the source. The mask above, in contrast,
        // ignores the flags.
        const double reach = border != BorderConstant ? 0 : kind == InterpolationLinear ? 1 : 0.5;
        const auto wanted = dst.with([&](int x, int y, int c) {
            // Coefficients refer to the whole destination, so the tile's offset is added before
            // mapping.
            const double column = t.offset.x + x, row = t.offset.y + y, actual = double(result(x, y, c));
            double constant = warping.constant[c];
            // Integer pixels get the constant rounded first and then brought into range: 77.6
            // becomes 78, and 1e12 becomes 32767 in signed words.
            if (std::is_integral_v<T>)
                constant = std::clamp(std::nearbyint(constant), double(std::numeric_limits<T>::min()), most);
            const double beyond = border == BorderReplicate ? NAN : fills ? constant : double(dst(x, y, c));
            const double value =
                expected(src, coeffs[0][0] * column + coeffs[0][1] * row + coeffs[0][2],
                         coeffs[1][0] * column + coeffs[1][1] * row + coeffs[1][2], c, kind, reach, beyond, constant);
            // For integers 0.51 allows rounding to the nearest and a little error before it, so a
            // nearest pixel has to match exactly. The tolerance of floats grows with the numbers
            // that went into the blend: beside the constant 1e12 a result may be small and still
            // be off by up to 1e6.
            const double rounding =
                std::is_integral_v<T> ? 0.51 : 1e-6 * std::max({std::abs(value), 200.0, reach * constant});
            // An acceptable pixel is taken over as it is, so that same() can compare exactly and
            // fails just where the difference is too large.
            return std::isnan(value) || std::abs(value - actual) <= rounding ? T(actual) : T(value);
        });
        ASSERT_TRUE(same(result, wanted)) << t << ", border " << border;
    }
}

const double half[2][3] = {{0.5, 0, 0}, {0, 0.5, 0}}, turned[2][3] = {{0.8, 0.6, -3}, {-0.6, 0.8, 9}};

} // namespace

TEST(WarpAffine, takesTheNearestPixel)
{
// The type of the pixels is deduced from the function's pointer, so a name pasted together wrongly
// doesn't compile instead of testing another type.
#define CHECK(type, layout, channels) \
    check(ElementType##type, channels, InterpolationNearest, axoiWarpAffineNearest_##type##_##layout##R);
// Takes the macro to apply as a parameter. That lets the next test define its own CHECK and use
// this list again, which is why EACH is undefined only there.
#define EACH(CHECK, layout, channels) \
    CHECK(8u, layout, channels)       \
    CHECK(16u, layout, channels) CHECK(16s, layout, channels) CHECK(32f, layout, channels) CHECK(64f, layout, channels)
    EACH(CHECK, C1, 1) EACH(CHECK, C3, 3) EACH(CHECK, C4, 4)
#undef CHECK
}

TEST(WarpAffine, blendsTheFourAround)
{
#define CHECK(type, layout, channels) \
    check(ElementType##type, channels, InterpolationLinear, axoiWarpAffineLinear_##type##_##layout##R);
    EACH(CHECK, C1, 1) EACH(CHECK, C3, 3) EACH(CHECK, C4, 4)
#undef CHECK
#undef EACH
}

TEST(WarpAffine, tilesEqualTheWhole)
{
    const ImageSize size = {300, 40};
    for (const BorderMode border : {BorderReplicate + 0, BorderConstant + 0, BorderTransparent + 0}) {
        const Warping warping(size, size, ElementType32f, turned, InterpolationLinear, 3, border);
        const Image<float> src(size, 3);
        // Both images start with the same contents, since a transparent border leaves some of them
        // in place and these are compared too.
        Image<float> whole(size, 3), tiles = whole;
        axoiWarpAffineLinear_32f_C3R(src.first, src.step, whole.first, whole.step, {0, 0}, size, warping.spec,
                                     warping.buffer);
        // Twenty tiles of 75 by 8 cover 300 by 40 exactly. The pointer goes to the tile's first
        // pixel while the offset tells its place, and the comparison is exact, so a position may
        // not depend on where its tile begins.
        for (int y = 0; y < 40; y += 8)
            for (int x = 0; x < 300; x += 75)
                axoiWarpAffineLinear_32f_C3R(src.first, src.step, Rows{tiles.first, tiles.step}(y) + 3 * x, tiles.step,
                                             {x, y}, {75, 8}, warping.spec, warping.buffer);
        EXPECT_TRUE(same(tiles, whole)) << border;
    }
}

// Bytes are taken from positions in singles, which round by up to half a pixel here.
TEST(WarpAffine, readsNothingBehindWideSources)
{
    const ImageSize src = {4200000, 4}, dst = {40, 3};
    const Pages memory(4096);
    std::memset(memory.begin, 200, 4096);
    // A row is 12.6 million bytes long but ends exactly at memory.end, and just its last 4096
    // bytes, 1365 pixels, exist. A step of 0 makes all four rows share them.
    const auto rows = (const u8 *)memory.end - 3 * ptrdiff_t{src.width}; // all the same
    // Singles of this size are 0.5 apart. Both positions become 4199998, one to the nearest and
    // one upwards, so the right neighbour is 4199999, the last pixel. Reading four bytes for its
    // three would already pass the end.
    const std::pair<u32, double> cases[] = {{RoundNearest, 4199997.84}, {RoundUp, 4199997.6}};
    for (const auto &[rounding, x] : cases) {
        const double coeffs[2][3] = {{0.0005, 0.0001, x}, {0.001, 0.3, 0.2}};
        const Warping warping(src, dst, ElementType8u, coeffs, InterpolationLinear, 3, BorderTransparent);
        Image<u8> out(dst, 3);
        // Made after Warping, so that Init still works with the usual rounding and the warp with
        // the chosen one.
        const FloatControl control(RoundingBits, rounding);
        EXPECT_EQ(axoiWarpAffineLinear_8u_C3R(rows, 0, out.first, out.step, {0, 0}, dst, warping.spec, warping.buffer),
                  StatusOk);
        EXPECT_TRUE(same(out, out.with([](int, int, int) { return 200; })));
    }
}

TEST(WarpAffine, copiesWholeShifts)
{
    const ImageSize size = {20, 10};
    const Image<u16> src(size);
    // 30 moves the source out of sight, and -1e300 does so with a number that fits no integer. The
    // positions below therefore stay doubles until they are clamped.
    for (const double right : {3.0, -5.0, 30.0, -1e300})
        for (const BorderMode border : {0x01, 0x06, 0x07, 0xF0, 0x11, 0x16, 0xF1, 0xF6}) {
            const double coeffs[2][3] = {{1, 0, right}, {0, 1, -2}};
            const Warping warping(size, size, ElementType16u, coeffs, InterpolationLinear, 1, border);
            Image<u16> dst(size);
            const auto wanted = dst.with([&](int x, int y, int) {
                const double u = x + right, v = y - 2;
                const bool inside = u >= 0 && u < 20 && v >= 0 && v < 10;
                if (inside || border == BorderReplicate)
                    return src(int(std::clamp(u, 0.0, 19.0)), int(std::clamp(v, 0.0, 9.0)));
                // Only the plain constant border fills. With memory flags, as in 0x16 and 0xF6, a
                // whole shift copies what lies inside and leaves the rest alone.
                return border == BorderConstant ? u16(10) : dst(x, y);
            });
            // The source is 20 wide, so a shift of 20 or more leaves no common column. Replicating
            // and filling borders still have pixels to write and report StatusOk.
            const bool none = std::abs(right) >= 20 && border != BorderReplicate && border != BorderConstant;
            EXPECT_EQ(call(axoiWarpAffineLinear_16u_C1R, src.first, src.step, dst.first, dst.step, {0, 0}, size,
                           warping.spec, warping.buffer),
                      none ? WarningNoOverlap : StatusOk);
            EXPECT_TRUE(same(dst, wanted)) << right << ", border " << border;
        }
}

TEST(WarpAffine, turnsWholePixels)
{
    const ImageSize from = {50, 70}, to = {90, 80}, tile = {80, 75};
    const Image<u16> src(from, 3);
    for (int turn = 0; turn < 8; ++turn)
        for (const BorderMode border : {BorderReplicate + 0, BorderTransparent + 0}) {
            // The three bits of turn choose the two signs and whether the axes are swapped, which
            // makes all eight ways to turn or mirror an image. Turn 0 gives u = 55 - column and v
            // = 66 - row.
            const int a = turn & 1 ? 1 : -1, b = turn & 2 ? 1 : -1, across = turn >> 2;
            const double coeffs[2][3] = {{across ? 0.0 : a, across ? a : 0.0, a < 0 ? 55.0 : -4},
                                         {across ? b : 0.0, across ? 0.0 : b, b < 0 ? 66.0 : -7}};
            const Warping warping(from, to, ElementType16u, coeffs, InterpolationLinear, 3, border);
            Image<u16> out(tile, 3);
            const auto wanted = out.with([&](int x, int y, int c) {
                // 6 and 2 are the tile's offset in the call below. The coefficients are whole
                // numbers, so the casts lose nothing, and the linear blend has to return unmixed
                // pixels.
                const int column = x + 6, row = y + 2,
                          u = int(coeffs[0][0] * column + coeffs[0][1] * row + coeffs[0][2]),
                          v = int(coeffs[1][0] * column + coeffs[1][1] * row + coeffs[1][2]);
                if (border == BorderTransparent && (u < 0 || v < 0 || u >= from.width || v >= from.height))
                    return out(x, y, c);
                return src(std::clamp(u, 0, from.width - 1), std::clamp(v, 0, from.height - 1), c);
            });
            EXPECT_EQ(call(axoiWarpAffineLinear_16u_C3R, src.first, src.step, out.first, out.step, {6, 2}, tile,
                           warping.spec, warping.buffer),
                      StatusOk);
            EXPECT_TRUE(same(out, wanted)) << turn << ", border " << border;
        }
}

TEST(WarpAffine, sidesInMemory)
{
    // The last row lies half a pixel beyond a source of fives: beside the constant 10 that is 7.5.
    const ImageSize src = {9, 4}, dst = {9, 8};
    const Image<float> fives = Image<float>(src).with([](int, int, int) { return 5; });
    const struct {
        BorderMode border;
        float scaled, slanted;
    } cases[] = {{0x01, 5, 5}, {0x06, 7.5, 7.5}, {0x07, 1, 1},     {0xF0, 1, 1},
                 {0x11, 1, 5}, {0xF1, 1, 1},     {0x16, 7.5, 7.5}, {0xF6, 7.5, 10}};
    for (const auto &c : cases)
        for (const double slant : {0.0, 1e-7}) {
            // The slant moves row 7 by less than a millionth of a pixel, too little to change a
            // blend of fives. It does make the transform more than a scaling, which decides how
            // memory flags act: with 0xF6 row 7 gets 7.5 without the slant and 10 with it.
            const double coeffs[2][3] = {{1, slant, 0}, {0, 0.5, 0}};
            const Warping warping(src, dst, ElementType32f, coeffs, InterpolationLinear, 1, c.border);
            Image<float> out = Image<float>(dst).with([](int, int, int) { return 1; });
            call(axoiWarpAffineLinear_32f_C1R, fives.first, fives.step, out.first, out.step, {0, 0}, dst, warping.spec,
                 warping.buffer);
            EXPECT_NEAR(out(4, 7), slant ? c.slanted : c.scaled, 1e-5) << c.border << ", " << slant;
            // Row 6 falls on row 3, the last of the source, so no border may change it.
            EXPECT_NEAR(out(4, 6), 5, 1e-5);
        }
}

TEST(WarpAffine, cubicsResizeWhereAxesAreScaled)
{
    const ImageSize from = {40, 30}, to = {80, 60};
    // A resize by two aligns the images' outer edges, not the centres of their first pixels: (x +
    // 0.5) / 2 - 0.5 = 0.5 * x - 0.25.
    const double doubled[2][3] = {{0.5, 0, -0.25}, {0, 0.5, -0.25}};
    const Image<float> src(from, 3);
    Image<float> resized(to, 3), warped(to, 3), tile(ImageSize{20, 20}, 3);
    const Resizing resizing(from, to, to, 3, InterpolationCubic, [](ImageSize src, ImageSize dst, ResizeSpec *spec) {
        u8 buffer[64];
        return axoiResizeCubicInit_32f(src, dst, 0.2f, 0.4f, spec, buffer);
    });
    axoiResizeCubic_32f_C3R(src.first, src.step, resized.first, resized.step, {0, 0}, to, BorderReplicate, nullptr,
                            resizing.spec, resizing.buffer);
    s32 size, initSize, bufferSize;
    axoiWarpAffineGetSize(from, to, ElementType32f, doubled, InterpolationCubic, CoeffsDstToSrc, BorderTransparent,
                          &size, &initSize);
    const Block spec(size), initBuffer(initSize);
    axoiWarpAffineCubicInit(from, to, ElementType32f, doubled, CoeffsDstToSrc, 3, 0.2f, 0.4f, BorderTransparent,
                            nullptr, 0, spec, initBuffer);
    axoiWarpGetBufferSize(spec, to, &bufferSize);
    const Block buffer(bufferSize);
    call(axoiWarpAffineCubic_32f_C3R, src.first, src.step, warped.first, warped.step, {0, 0}, to, spec, buffer);
    call(axoiWarpAffineCubic_32f_C3R, src.first, src.step, tile.first, tile.step, {30, 20}, {20, 20}, spec, buffer);
    // Leaves out pixels whose four cubic neighbours cross a side, as the two calls use different
    // borders. Column 3 lies at 1.25 and takes pixels 0 to 3, and column 76 at 37.75 takes 36 to
    // 39, the last one.
    for (int y = 3; y < 57; ++y)
        for (int x = 3; x < 77; ++x) ASSERT_EQ(warped(x, y, 2), resized(x, y, 2)) << x << ", " << y;
    EXPECT_TRUE(same(tile, tile.with([&](int x, int y, int c) { return warped(30 + x, 20 + y, c); })));
}

TEST(WarpAffine, cubicsTakeTinyNumbersForZeros)
{
    const ImageSize size = {20, 20};
    const double scaled[2][3] = {{0.75, 0, 1e-30}, {0, 0.75, 1e-30}}, turned[2][3] = {{0.6, 0.8, 0}, {-0.8, 0.6, 9}};
    // Below 12 the sum x + y gives a subnormal number, as the smallest normal single is about
    // 1.18e-38. The other pixels are just above that limit.
    const Image<float> src = Image<float>(size).with([](int x, int y, int) { return (x + y) * 1e-39f; });
    for (const auto &coeffs : {scaled, turned}) {
        const Block spec(4000), buffer(4000);
        Image<float> out = Image<float>(size).with([](int, int, int) { return 1; });
        // Clears the mask of the underflow exception, so a tiny result inside Init or the warp
        // traps instead of passing unnoticed. It has to come after src and out, because filling
        // src itself computes subnormal numbers.
        const FloatControl traps(UnderflowMask, 0);
        ASSERT_EQ(axoiWarpAffineCubicInit(size, size, ElementType32f, coeffs, CoeffsDstToSrc, 1, 0, 0.5,
                                          BorderReplicate, nullptr, 0, spec, buffer),
                  StatusOk);
        axoiWarpAffineCubic_32f_C1R(src.first, src.step, out.first, out.step, {0, 0}, size, spec, buffer);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) EXPECT_NE(std::fpclassify(out(x, y)), FP_SUBNORMAL) << x << ", " << y;
    }
}

TEST(WarpAffine, smoothsSlantedSides)
{
    // A side passes row y at column 10 + y / 4: the pixel before it takes as much of the next as the image covers.
    const ImageSize src = {40, 9}, dst = {60, 9};
    // A source column is x - y / 4 - 10. In row 1 the side passes at 10.25: pixel 11 is inside,
    // and pixel 10 is covered by three quarters, 0.75 * 200 = 150 over a background of 0.
    const double coeffs[2][3] = {{1, -0.25, -10}, {0, 1, 0}};
    const Warping warping(src, dst, ElementType8u, coeffs, InterpolationNearest, 1, BorderTransparent, 1);
    const Image<u8> white = Image<u8>(src).with([](int, int, int) { return 200; });
    Image<u8> out = Image<u8>(dst).with([](int, int, int) { return 0; });
    axoiWarpAffineNearest_8u_C1R(white.first, white.step, out.first, out.step, {0, 0}, dst, warping.spec,
                                 warping.buffer);
    const int before[] = {0, 150, 100, 50, 0, 150, 100, 50, 0};
    for (int y = 0; y < 9; ++y) {
        // This is 10 + y / 4 rounded up, the first whole column not left of the side.
        const int first = 10 + (y + 3) / 4;
        EXPECT_EQ(out(first - 1, y), before[y]) << y;
        EXPECT_EQ(out(first, y), 200) << y;
    }
}

TEST(WarpAffine, refusesInItsOrder)
{
    const ImageSize size = {8, 8};
    const Warping warping(size, size, ElementType16u, half, InterpolationLinear, 1, BorderTransparent);
    u16 src[64] = {}, dst[81] = {};
    const auto warp = [&](ImagePoint offset, ImageSize tile, s32 step = 16) {
        return axoiWarpAffineLinear_16u_C1R(src, 16, dst, step, offset, tile, warping.spec, warping.buffer);
    };
    EXPECT_EQ(warp({0, 0}, size), StatusOk);
    // From column 1 just seven of the eight columns remain, so the tile is cut and a warning
    // returned.
    EXPECT_EQ(warp({1, 0}, size), WarningTileClipped);
    EXPECT_EQ(warp({8, 0}, {0, 1}), WarningNothingToDo);
    // Each call from here on holds several faults, and the status tells which is looked for first.
    // Here size, step and offset are all bad; the next lines mend one after another.
    EXPECT_EQ(warp({8, 0}, {-1, 0}, 15), StatusBadSize);
    EXPECT_EQ(warp({8, 0}, {1, 1}, 15), StatusBadStep);
    EXPECT_EQ(warp({8, 0}, {1, 1}), StatusOffsetOutOfRange);
    // The specification comes from the Init without _L, and that is noticed before the null
    // source. With the matching function below the null pointer is what gets reported.
    EXPECT_EQ(axoiWarpAffineLinear_16u_C1R_L(nullptr, 16, dst, 16, {0, 0}, size, warping.spec, warping.buffer),
              StatusSpecMismatch);
    EXPECT_EQ(axoiWarpAffineLinear_16u_C1R(nullptr, 16, dst, 16, {0, 0}, size, warping.spec, warping.buffer),
              StatusNullPointer);
    EXPECT_EQ(axoiWarpAffineNearest_16u_C1R(src, 16, dst, 16, {0, 0}, size, warping.spec, warping.buffer),
              StatusSpecMismatch);

    const double endless[2][3] = {{1, 0, INFINITY}, {0, 1, 0}}, flat[2][3] = {{1, 2, 0}, {2, 4, 0}},
                 tiny[2][3] = {{1e-9, 0, 0}, {0, 1e-9, 0}};
    // Writes into the specification that warp() above uses, so the order of these expectations
    // matters: after the first refused Init no warp with it can succeed.
    const auto init = [&](ImageSize size, ElementType type, const double(*coeffs)[3], s32 direction, s32 channels,
                          BorderMode border, const double *constant, s32 smoothEdge) {
        return axoiWarpAffineLinearInit(size, size, type, coeffs, direction, channels, border, constant, smoothEdge,
                                        warping.spec);
    };
    EXPECT_EQ(init(size, 0, nullptr, 2, 2, 2, nullptr, 1), StatusBadBorder);
    EXPECT_EQ(init({0, 1}, 0, nullptr, 2, 2, 6, nullptr, 1), StatusNullPointer);
    EXPECT_EQ(init({0, 1}, 0, half, 2, 2, 6, nullptr, 1), StatusBadSize);
    EXPECT_EQ(init({1, 1}, 0, half, 2, 2, 6, nullptr, 1), StatusBadElementType);
    EXPECT_EQ(init({1, 1}, 1, flat, 2, 2, 6, nullptr, 1), StatusBadWarpDirection);
    // An infinite shift, a determinant of 1 * 4 - 2 * 2 = 0 and one of 1e-18 all count as
    // degenerate.
    for (const auto &coeffs : {endless, flat, tiny})
        EXPECT_EQ(init(size, 1, coeffs, 0, 1, 7, nullptr, 0), StatusDegenerateTransform);
    // What an Init leaves that has failed is no specification.
    EXPECT_EQ(warp({0, 0}, size), StatusSpecMismatch);
    // The constant is required for border 6 alone; with border 7 a null pointer passes, as the
    // last two calls get as far as the checks of size.
    EXPECT_EQ(init({1, 1}, 1, half, 0, 2, 6, nullptr, 1), StatusNullPointer);
    EXPECT_EQ(init({1, 1}, 1, half, 0, 2, 6, Warping::constant, 1), StatusBadChannelCount);
    EXPECT_EQ(init({1, 1}, 1, half, 0, 1, 6, Warping::constant, 1), StatusUnsupportedCombination);
    EXPECT_EQ(init({1, 1}, 1, half, 0, 1, 7, nullptr, 1), StatusBadSize);
    EXPECT_EQ(init({0x2000000, 2}, 1, half, 0, 1, 7, nullptr, 1), StatusSizeOverflow);
}
