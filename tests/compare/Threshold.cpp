/*
 * Compares the threshold functions with plain per-pixel rules written here as lambdas. The tests
 * draw random constants, build a rule from them with limit, replace or a band, and hand it to
 * checkForm together with the two forms of a function. checkForm applies the rule to random images
 * and compares whole images afterwards. Macros spread this over element types and channel layouts.
 * The remaining tests fix single cases: NaN bits, odd steps, use in place and the order of
 * argument checks.
 */
#include "compare/Threshold.h"

#include <bit>

#include "axoi/compare.h"
#include "support/forms.h"
#include "support/image.h"

using namespace test;

namespace {

/// Levels around the thresholds; floats are sometimes no numbers, or zeros of either sign.
template <class T>
T level()
{
    // The three lowest bits pick the special floats, and the bits above them pick the level, the
    // NaN payload or the sign of the zero.
    const u64 bits = randomBits() >> 32;
    if constexpr (std::is_floating_point_v<T>) {
        // The varying payload lets a NaN from the pixel be told from one out of the constants.
        if (bits % 8 == 0) return std::bit_cast<T>(u32(0x7FC00000 + (bits >> 8 & 255)));
        if (bits % 8 == 1) return bits & 8 ? 0.0f : -0.0f;
    }
    // Nine neighbouring levels make pixels equal to a threshold frequent. Signed types and floats
    // get -4 to 4, u8 gets 127 to 135 and u16 gets 32767 to 32775, so the unsigned ones cross the
    // point where the top bit turns on and a signed comparison would go wrong.
    return T(int(bits / 8 % 9) + (std::is_signed_v<T> ? -4 : std::numeric_limits<T>::max() / 2));
}

/// A function with its constants, by value or by pointer, and the form in place.
template <Layout L, class T, class... A, class... C>
void checkForm(Status (*function)(const T *, s32, T *, s32, ImageSize, A...),
               Status (*inPlace)(T *, s32, ImageSize, A...), auto definition, const C &...arguments)
{
    // Constants come as arrays of four. A parameter taken by value gets the first element, a
    // pointer parameter gets the array itself, and a CompareOp goes through unchanged.
    const auto pass = []<class To, class From>(std::type_identity<To>, const From &from) -> To {
        if constexpr (std::is_array_v<From> && !std::is_pointer_v<To>) return from[0];
        else return from;
    };
    sweep([&](Shape shape) {
        Image<T> src(shape, L.stored), dst(shape, L.stored);
        src.fill([](int, int, int) { return level<T>(); });
        // The form in place runs on this copy, because src has to stay the input of the other
        // form.
        Image<T> changed = src;
        const auto at = [&](int x, int y, int c) { return definition(src(x, y, c), c); };
        // Both are computed before any call, as the calls overwrite dst and changed. Channels
        // beyond L.used must keep what they held: the old dst in one case, the source pixel in the
        // other.
        const auto expected = dst.with(at, L.used), expectedInPlace = src.with(at, L.used);
        EXPECT_EQ(call(function, src.first, src.step, dst.first, dst.step, shape.size,
                       pass(std::type_identity<A>{}, arguments)...),
                  0);
        EXPECT_EQ(call(inPlace, changed.first, src.step, shape.size, pass(std::type_identity<A>{}, arguments)...), 0);
        EXPECT_TRUE(same(dst, expected));
        EXPECT_TRUE(same(changed, expectedInPlace)) << "in place";
    });
}

/// Three draws of constants: whichever meets what.
template <class T>
struct Constants {
    // t and v are the lower threshold and its replacement, upper and upperValue those of the
    // band's other end. Tests without a band use just t and v.
    T t[4], v[4], upper[4], upperValue[4];
    Constants()
    {
        for (int c = 0; c < 4; ++c) {
            t[c] = level<T>(), v[c] = level<T>(), upper[c] = level<T>(), upperValue[c] = level<T>();
            // The band functions refuse a lower threshold above the upper one. A NaN on either
            // side compares false and leaves the pair as drawn.
            if (t[c] > upper[c]) std::swap(t[c], upper[c]);
        }
    }
};

/// What is less or greater becomes the threshold. Of two values that are no numbers or equal, one channel keeps the
/// pixel and several take the threshold.
template <Layout L, class T>
auto limit(const T *t, CompareOp op)
{
    return [=](T p, int c) {
        // Both are false for a NaN on either side and for equal values, which matters for zeros:
        // pixel -0 with threshold +0 stays -0 in one channel and becomes +0 in several.
        const bool keeps = op == CompareLess ? p > t[c] : p < t[c], replaced = op == CompareLess ? p < t[c] : p > t[c];
        return keeps || (L.stored == 1 && !replaced) ? p : t[c];
    };
}
template <Layout L, class T>
auto replace(const T *t, const T *v, CompareOp op)
{
    return [=](T p, int c) {
        // A NaN pixel is never greater, so it stays there. For less, one channel keeps it too,
        // while several channels replace it because !(p >= t) is true for a NaN.
        const bool replaced = op == CompareGreater ? p > t[c] : L.stored == 1 ? p < t[c] : !(p >= t[c]);
        return replaced ? v[c] : p;
    };
}

} // namespace

// Gives the pair of functions that checkForm expects first. The kind brings its own underscore, so
// an empty kind yields the general form that takes a CompareOp.
#define FORMS(kind, type, layout) axoiThreshold_##kind##type##_##layout##R, axoiThreshold_##kind##type##_##layout##IR
#define EACH_OF(CHECK, layout) CHECK(8u, layout) CHECK(16u, layout) CHECK(16s, layout) CHECK(32f, layout)

template <class T>
struct ElementOf;
// Reads the element type from the first parameter of a function, so that the macros need just a
// suffix such as 16s to draw fitting constants.
template <class T, class... A>
struct ElementOf<Status (*)(const T *, A...)> {
    using Element = T;
};
#define CONSTANTS(type) const Constants<ElementOf<decltype(&axoiThreshold_LT_##type##_C1R)>::Element> k

TEST(Threshold, limitsLevels)
{
// Each round draws new constants and tries the less and greater forms by name, then the general
// form with the same rules and an operation.
#define CHECK(type, layout)                                                                                           \
    for (int i = 0; i < 3; ++i) {                                                                                     \
        CONSTANTS(type);                                                                                              \
        checkForm<layout>(FORMS(LT_, type, layout), limit<layout>(k.t, CompareLess), k.t);                            \
        checkForm<layout>(FORMS(GT_, type, layout), limit<layout>(k.t, CompareGreater), k.t);                         \
        checkForm<layout>(FORMS(, type, layout), limit<layout>(k.t, CompareLess), k.t, CompareOp{CompareLess});       \
        checkForm<layout>(FORMS(, type, layout), limit<layout>(k.t, CompareGreater), k.t, CompareOp{CompareGreater}); \
    }
    EACH_OF(CHECK, C1)
    EACH_OF(CHECK, C3)
    EACH_OF(CHECK, AC4)
#undef CHECK
}

TEST(Threshold, replacesLevels)
{
// All eight constants of t and v are drawn afresh per round, so a replacement may itself lie
// beyond the threshold; it must not be tested again.
#define CHECK(type, layout)                                                                                  \
    for (int i = 0; i < 3; ++i) {                                                                            \
        CONSTANTS(type);                                                                                     \
        checkForm<layout>(FORMS(LTVal_, type, layout), replace<layout>(k.t, k.v, CompareLess), k.t, k.v);    \
        checkForm<layout>(FORMS(GTVal_, type, layout), replace<layout>(k.t, k.v, CompareGreater), k.t, k.v); \
    }
    EACH_OF(CHECK, C1)
    EACH_OF(CHECK, C3)
    EACH_OF(CHECK, C4)
    EACH_OF(CHECK, AC4)
#undef CHECK
#define CHECK(type, layout)                                                                        \
    for (const CompareOp op : {CompareLess, CompareGreater}) {                                     \
        CONSTANTS(type);                                                                           \
        checkForm<layout>(FORMS(Val_, type, layout), replace<layout>(k.t, k.v, op), k.t, k.v, op); \
    }
    EACH_OF(CHECK, C1)
    EACH_OF(CHECK, C3)
    EACH_OF(CHECK, AC4)
#undef CHECK
}

TEST(Threshold, replacesLevelsOutsideABand)
{
// Both ends belong to the band: with t and upper at 5, pixel 5 stays, 6 becomes upperValue and 4
// becomes v. A NaN pixel fails both comparisons and becomes v.
#define CHECK(type, layout)                                                                                           \
    for (int i = 0; i < 3; ++i) {                                                                                     \
        CONSTANTS(type);                                                                                              \
        const auto band = [&](auto p, int c) { return p > k.upper[c] ? k.upperValue[c] : p >= k.t[c] ? p : k.v[c]; }; \
        checkForm<layout>(FORMS(LTValGTVal_, type, layout), band, k.t, k.v, k.upper, k.upperValue);                   \
    }
    EACH_OF(CHECK, C1)
    EACH_OF(CHECK, C3)
    EACH_OF(CHECK, AC4)
#undef CHECK
}

TEST(Threshold, keepsTheBitsOfSignallingNaNs)
{
    // The quiet bit is clear here. Arithmetic on such a NaN would set it, so these bits survive
    // only if the value is moved or blended untouched.
    const u32 signalling = 0x7F800001;
    u32 pixels[3] = {signalling, signalling, signalling};
    // A NaN is not greater than 0, so the pixels have to stay.
    EXPECT_EQ(axoiThreshold_GTVal_32f_C1IR((float *)pixels, 12, {3, 1}, 0, 1), 0);
    EXPECT_EQ(pixels[0], signalling);
    const u32 values[3] = {signalling, signalling, signalling};
    const float zeros[3] = {};
    float dst[3] = {-1, -1, -1};
    // Here -1 is less than 0 in each channel, so the NaN arrives as a replacement value instead.
    EXPECT_EQ(axoiThreshold_LTVal_32f_C3IR(dst, 12, {1, 1}, zeros, (const float *)values), 0);
    EXPECT_EQ(std::bit_cast<u32>(dst[2]), signalling);
}

TEST(Threshold, takesWholeElementsAsSteps)
{
    u16 src[] = {1, 9, 2, 8}, dst[4] = {};
    // A step of 5 bytes counts as two whole u16, so the second row starts at element 2. With
    // threshold 5 its 2 becomes 5 and its 8 stays.
    EXPECT_EQ(axoiThreshold_LT_16u_C1R(src, 5, dst, 5, {2, 2}, 5), 0);
    EXPECT_EQ(dst[2], 5);
    EXPECT_EQ(dst[3], 8);
}

TEST(Threshold, worksInPlaceForOtherFamilies)
{
    float image[] = {-1, 2, -3, 4};
    own::replaceLess({2, 2}, Rows{image, 8}, 0, 0);
    EXPECT_EQ(image[0], 0);
    EXPECT_EQ(image[1], 2);
    EXPECT_EQ(image[2], 0);
}

TEST(Threshold, checksArgumentsInOrder)
{
    u8 image[4] = {}, high[3] = {0, 0, 1}, low[3] = {};
    const ImageSize one{1, 1}, none{1, 0};
    // Each of the first five calls mends what the one before was refused for: null pixels, size,
    // step, null constants, operation.
    EXPECT_EQ(axoiThreshold_8u_C3R(nullptr, 0, image, 3, none, low, 9), StatusNullPointer);
    EXPECT_EQ(axoiThreshold_8u_C3R(image, 0, image, 3, none, nullptr, 9), StatusBadSize);
    EXPECT_EQ(axoiThreshold_8u_C3R(image, 0, image, 3, one, nullptr, 9), StatusBadStep);
    EXPECT_EQ(axoiThreshold_8u_C3R(image, 3, image, 3, one, nullptr, 9), StatusNullPointer);
    EXPECT_EQ(axoiThreshold_8u_C3R(image, 3, image, 3, one, low, CompareEq), StatusUnsupportedCombination);
    EXPECT_EQ(axoiThreshold_Val_8u_C1IR(nullptr, 3, one, 0, 0, CompareEq), StatusNullPointer);
    EXPECT_EQ(axoiThreshold_Val_8u_C1IR(image, 3, one, 0, 0, CompareEq), StatusUnsupportedCombination);
    // With several channels the operation is checked before the null pixels, the reverse of the
    // single-channel form above.
    EXPECT_EQ(axoiThreshold_Val_8u_C3IR(nullptr, 3, one, low, low, CompareEq), StatusUnsupportedCombination);
    EXPECT_EQ(axoiThreshold_LTValGTVal_8u_C3IR(image, 3, one, high, low, low, nullptr), StatusNullPointer);
    // Just the third channel is out of order, 1 above 0, and that is enough for refusal.
    EXPECT_EQ(axoiThreshold_LTValGTVal_8u_C3IR(image, 3, one, high, low, low, low), StatusThresholdOrder);
}
