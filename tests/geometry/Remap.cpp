/*
 * Holds remapping against a model that works out one channel of one pixel at a time. The model
 * repeats the order of additions and the fused steps of the functions, so that most results can be
 * compared to the bit. The random check fills images, regions and maps, runs each kind of sampling
 * with and without smooth edges, and asks the model for the same pixels. Further tests cover
 * rounding modes, a region of one row, very wide or distant rows and the order of faults.
 */
#include <array>
#include <cfenv>
#include <cmath>

#include <axoi/geometry.h>
#include <sys/mman.h>

#include "support/forms.h"
#include "support/junk.h"

using namespace test;

namespace {

// The type of the maps and of the model's arithmetic: doubles for double pixels, singles for the
// rest. Working in more digits would change last bits and break the exact comparison.
template <class T>
using Number = std::conditional_t<std::is_same_v<T, double>, double, float>;

// All four edges are inclusive, unlike those of the rectangle with a width that the functions
// take: {0, 0, 9, 9} there is {0, 0, 8, 8} here.
struct Region {
    int left, top, right, bottom;
};

/// Remapping by its definition, one channel of one pixel at a time.
template <class T, Layout L>
struct Definition {
    using F = Number<T>;
    static constexpr bool isFloat = std::is_floating_point_v<T>, isOne = L.stored == 1;

    const Image<T> &src;
    Region region;
    // The channel that at() reads. The caller sets it before asking for a pixel.
    int c = 0;

    // Repeats the edges of the image, not those of the region, so taps may lie outside the region.
    F at(int x, int y) const
    {
        const ImageSize size = src.shape.size;
        return F(src(std::clamp(x, 0, size.width - 1), std::clamp(y, 0, size.height - 1), c));
    }
    // Rounds in the caller's current mode, then clamps to the type: for bytes, 300 becomes 255 and
    // -3 becomes 0. Floating types are merely converted.
    static T fit(double v)
    {
        if constexpr (isFloat) return T(v);
        else
            return T(
                std::clamp<double>(std::nearbyint(v), std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    }

    T linear(F x, F y, bool smooth) const
    {
        // Bytes, unsigned words and singles without smooth edges keep to the pixels of the region.
        // The others may take neighbours from the whole image.
        const bool plain = !smooth && (sizeof(T) == 1 || std::is_same_v<T, u16> || std::is_same_v<T, float>);
        const ImageSize size = src.shape.size;
        // The last column is reached from the pair before it: with columns 0 to 8, x = 8 gives i =
        // 7 and a fraction of 1. In a region one column wide the outer max brings i back to that
        // column, and next is held there too.
        const int i = std::max(std::min(int(x), (plain ? region.right : size.width - 1) - 1), plain ? region.left : 0),
                  j = std::max(std::min(int(y), (plain ? region.bottom : size.height - 1) - 1), plain ? region.top : 0);
        const int next = plain ? std::min(i + 1, region.right) : i + 1,
                  below = plain ? std::min(j + 1, region.bottom) : j + 1;
        const F p[4] = {at(i, j), at(next, j), at(i, below), at(next, below)}, u = x - F(i), v = y - F(j);
        if (plain && sizeof(T) == 1) {
            // Fractions are in units of 1/16384. The shift by 8 leaves rows in 64ths, so that the
            // second product fits an int, and the last shift drops the fraction. Between 10 and 13
            // at u = 0.5 and v = 0, the row is 736, which is 11.5 * 64, and the result is 11.
            const int a = int(std::nearbyint(u * 16384)), b = int(std::nearbyint(v * 16384));
            const auto row = [=](F left, F right) { return (int(left) * (16384 - a) + int(right) * a) >> 8; };
            return T((row(p[0], p[1]) * (16384 - b) + row(p[2], p[3]) * b + 33) >> 20);
        }
        // Three ways to the same mean that differ in their last bits: both ends weighted, the
        // difference fused, or the difference multiplied and added apart. The flags below choose
        // by type, layout and smoothness, separately for rows and columns.
        const auto mix = [=](F a, F b, F t, bool fused) {
            if (plain && isOne) return a * (1 - t) + b * t;
            return fused ? std::fma(t, b - a, a) : a + t * (b - a);
        };
        const bool rows = !plain && !(isOne && sizeof(T) == 8), columns = !plain && !isOne;
        return fit(mix(mix(p[0], p[1], u, rows), mix(p[2], p[3], u, rows), v, columns));
    }

    // Adds four products in the order that the letter names. A fused step rounds once where a
    // product and a sum round twice, so the orders may differ in the last bit. 'B' fuses within
    // two pairs and then adds them, while 'C' goes from the last product to the first.
    static F sum(char order, const F *p, const F *w)
    {
        const auto f = [=](int k, F rest) { return std::fma(p[k], w[k], rest); };
        const auto m = [=](int k) { return p[k] * w[k]; };
        switch (order) {
        case 'A':
            return (m(0) + m(1)) + (m(2) + m(3));
        case 'B':
            return f(0, m(1)) + f(2, m(3));
        case 'C':
            return f(0, f(1, f(2, m(3))));
        case 'D':
            return f(0, m(2)) + f(1, m(3));
        case 'E':
            return f(3, f(2, f(0, m(1))));
        case 'F':
            return f(1, f(0, f(2, m(3))));
        default:
            return (m(0) + m(2)) + (m(1) + m(3));
        }
    }
    // Takes five letters: one for each row, and the fifth for adding the four row sums by the
    // column weights.
    F sumOfSixteen(const char *orders, int x, int y, const F *wx, const F *wy) const
    {
        F rows[4];
        for (int r = 0; r < 4; ++r) {
            F p[4];
            for (int k = 0; k < 4; ++k) p[k] = at(x + k, y + r);
            rows[r] = sum(orders[r], p, wx);
        }
        return sum(orders[4], rows, wy);
    }
    // Doubles and singles, one channel or more, add up differently. For singles with three stored
    // channels even the third row has an order of its own.
    static const char *orders()
    {
        if (sizeof(T) == 8) return isOne ? "DDDDD" : "EEEEE";
        return isOne ? "AAAAD" : std::is_same_v<T, float> && L.stored == 3 ? "CCBCF" : "BCBCB";
    }

    T cubic(F x, F y, bool smooth) const
    {
        // Moves the four taps inside the image instead of repeating its edges. In a row of 10, x =
        // 9 starts at 6 and uses pixels 6 to 9. The length must be at least 4, which the call
        // operator sees to by falling back to linear.
        const auto first = [](F v, int length) { return std::clamp(int(v) - 1, 0, length - 4); };
        const int i = first(x, src.shape.size.width), j = first(y, src.shape.size.height);
        if (sizeof(T) == 1 && !smooth) {
            const auto weights = [](F steps) {
                // The place is rounded to 1/512 of a pixel, and the weights of the cubic through
                // four points to 1/16384. Halfway, at u = 1.5, they are -1024, 9216, 9216 and
                // -1024, which add up to 16384.
                const double u = std::nearbyint(steps) / 512;
                const auto fixed = [](double w) { return int(std::nearbyint(16384 * w)); };
                return std::array{fixed((u - 1) * (u - 2) * (3 - u) / 6), fixed(u * (u - 2) * (u - 3) / 2),
                                  fixed(u * (u - 1) * (3 - u) / 2), fixed(u * (u - 1) * (u - 2) / 6)};
            };
            const auto wx = weights((x - F(i)) * 512), wy = weights((y - F(j)) * 512);
            // Starts at half of the final divisor, so that the last shift rounds instead of
            // cutting. Negative weights can push the sum beyond a byte, hence the clamp in fit.
            int total = 1 << 19;
            for (int r = 0; r < 4; ++r) {
                int row = 0;
                for (int k = 0; k < 4; ++k) row += int(at(i + k, j + r)) * wx[k];
                total += (row >> 8) * wy[r];
            }
            return fit(total >> 20);
        }
        const F sixth = F(1) / 6, third = F(1) / 3;
        // Weights of the same cubic, with t counted from the second tap: t = 0 gives 0, 1, 0, 0.
        // Near the edges t can be below 0 or above 1, since the taps were moved. The two branches
        // agree but for rounding.
        const auto weigh = [=](F t, F *w) {
            if (std::is_same_v<T, float> && !smooth) {
                const F square = t * t, cube = t * square;
                w[0] = (cube * -sixth + square * F(0.5)) + t * -third;
                w[1] = (cube * F(0.5) - square) + (t * F(-0.5) + 1);
                w[2] = (cube * F(-0.5) + square * F(0.5)) + t;
                w[3] = cube * sixth + t * -sixth;
                return;
            }
            const F q = std::fma(t, t, F(-1)), line = std::fma(-sixth, t, F(0.5));
            w[0] = std::is_same_v<T, float> && L.stored == 3 ? std::fma(line, t * t, -(t * third))
                                                             : t * std::fma(t, line, -third);
            w[1] = q * std::fma(F(0.5), t, F(-1));
            w[2] = std::fma(std::fma(-t, t, t), F(0.5) * t, t);
            w[3] = q * (t * sixth);
        };
        F wx[4], wy[4];
        weigh(x - F(i) - 1, wx), weigh(y - F(j) - 1, wy);
        // 'G' has no case of its own and takes the default order of sum.
        return fit(sumOfSixteen(std::is_same_v<T, float> && !smooth ? "AAAAG" : orders(), i, j, wx, wy));
    }

    /// Where the taps reach beyond the image: edges are repeated, and halves rounded up.
    T exactly(F x, F y, int i, int j, int taps, auto weight) const
    {
        double total = 0;
        for (int r = 0; r < taps; ++r)
            for (int k = 0; k < taps; ++k) {
                // One tap of four lies before the pixel and two of six do; the others are the
                // pixel itself and those behind it.
                const int before = taps / 2 - 1;
                total += weight(k - before - double(x - F(i))) * weight(r - before - double(y - F(j))) *
                         double(at(i - before + k, j - before + r));
            }
        // Halves go up in any rounding mode: 2.5 becomes 3, where rounding to even would give 2.
        // The rounding in fit then finds a whole number and changes nothing.
        if constexpr (isFloat) return T(total);
        else return fit(std::floor(total + 0.5));
    }
    // For four taps in a row of 10, i may run from 1 to 7, so that i - 1 and i + 2 stay on the
    // image.
    bool isInner(int i, int j, int taps) const
    {
        const int n = taps / 2;
        return i >= n - 1 && j >= n - 1 && i + n < src.shape.size.width && j + n < src.shape.size.height;
    }

    T catmullRom(F x, F y) const
    {
        // A place just short of a whole pixel counts as that pixel: 2.99999995 in doubles gives 3,
        // and the fraction is then slightly negative.
        const int i = int(x + F(1e-7)), j = int(y + F(1e-7));
        if (!isInner(i, j, 4))
            return exactly(x, y, i, j, 4, [](double d) {
                d = std::abs(d);
                return d < 1 ? (1.5 * d - 2.5) * d * d + 1 : d < 2 ? ((-0.5 * d + 2.5) * d - 4) * d + 2 : 0;
            });
        // The same curve as the kernel above, written for all four taps at once. At t = 0.5 both
        // give -0.0625, 0.5625, 0.5625 and -0.0625.
        const auto weigh = [](F t, F *w) {
            const F half = F(0.5) * t, before = t - 1, product = before * half;
            w[0] = -(before * product);
            w[1] = std::fma(half, std::fma(-t, F(5), 3 * (t * t)), F(1));
            w[2] = half * std::fma(-t, std::fma(F(3), t, F(-4)), F(1));
            w[3] = t * product;
        };
        F wx[4], wy[4];
        weigh(x - F(i), wx), weigh(y - F(j), wy);
        return fit(sumOfSixteen(orders(), i - 1, j - 1, wx, wy));
    }

    T lanczos(F x, F y) const
    {
        // The middle is set apart because the formula would divide zero by zero there.
        const auto kernel = [](double d) {
            const double a = M_PI * std::abs(d);
            return a == 0 ? 1 : a >= 3 * M_PI ? 0 : 3 * std::sin(a) * std::sin(a / 3) / (a * a);
        };
        const int i = int(x + F(1e-7)), j = int(y + F(1e-7));
        const bool lines = sizeof(T) < 8 && isInner(i, j, 6); // between hundredths
        // Away from the edges, and for all but doubles, the kernel is a straight line between
        // hundredths of a pixel. A distance of 0.256 lies 0.6 of the way from the value at 0.25 to
        // that at 0.26.
        const auto weight = [=](double d) {
            const double steps = std::abs(d) * 100, whole = std::floor(steps);
            return lines ? std::lerp(kernel(whole / 100), kernel((whole + 1) / 100), steps - whole) : kernel(d);
        };
        const auto total = [=](double past) {
            double sum = 0;
            for (int k = -2; k <= 3; ++k) sum += weight(k - past);
            return sum;
        };
        // Six such weights do not add up to exactly 1, so the sum is scaled to keep flat areas
        // flat. The factor goes in as a square root because exactly() multiplies a weight for x by
        // one for y.
        const double scale = 1 / (total(double(x - F(i))) * total(double(y - F(j))));
        return exactly(x, y, i, j, 6, [=](double d) { return weight(d) * std::sqrt(scale); });
    }

    T operator()(F x, F y, T old, int kind, bool smooth) const
    {
        const int least = std::min(src.shape.size.width, src.shape.size.height);
        // The order of these steps matters, as one fallback leads to the next: in an image 3
        // pixels wide, Lanczos becomes cubic and then linear. One row or column leaves nothing to
        // mix, so the nearest pixel is taken.
        if (kind == SampleLanczos && least < 6) kind = SampleCubic;
        if (kind != SampleNearest && least < 4) kind = SampleLinear;
        if (least == 1) kind = SampleNearest;
        const F left = F(region.left), right = F(region.right), top = F(region.top), bottom = F(region.bottom);
        // Comparisons with a NaN are false, so a place with one gets past this test unless its
        // other coordinate is outside.
        const bool besides = x < left || x > right, above = y < top || y > bottom;
        if (besides || above) {
            // Outside the region the old pixel stays. Smooth edges make an exception for a margin
            // of one pixel.
            if (!smooth || !(x >= left - 1 && x <= right + 1 && y >= top - 1 && y <= bottom + 1)) return old;
            const F dx = besides ? std::max(left - x, x - right) : 1, dy = above ? std::max(top - y, y - bottom) : 1;
            // The share of the old pixel. Beside one edge it is the distance, and at a corner it
            // is 1 - (1 - dx) * (1 - dy), so 0.5 both ways leaves 0.75 of the old pixel and 0.25
            // of the edge.
            const F weight = besides && above ? std::fma(dx - 1, 1 - dy, F(1)) : dx * dy;
            const F edge = at(int(std::clamp(x, left, right)), int(std::clamp(y, top, bottom))), rest = F(old) - edge;
            return fit(isOne && !isFloat ? edge + weight * rest : std::fma(weight, rest, edge));
        }
        if (std::isnan(x) || std::isnan(y)) {
            const bool spreads =
                !smooth && sizeof(F) == 4 && (kind == SampleLanczos || (kind == SampleLinear && isFloat));
            // For whole-number types quiet_NaN() is 0, so Lanczos without smooth edges writes a
            // zero there, where other kinds leave the old pixel.
            return spreads ? std::numeric_limits<T>::quiet_NaN() : old;
        }
        if (kind == SampleNearest) return src(int(x + F(0.5)), int(y + F(0.5)), c);
        if (kind == SampleLinear) return linear(x, y, smooth);
        if (kind == SampleCubic) return cubic(x, y, smooth);
        return kind == SampleCatmullRom ? catmullRom(x, y) : lanczos(x, y);
    }
};

int between(int least, int most) { return least + randomUpTo(most - least + 1) - 1; }

template <class T, Layout L, class Function>
void check(Function remap)
{
    using F = Number<T>;
    for (int i = 0; i < 300; ++i) {
        // Every fourth trial has an image of at most 7x7, which makes the fallbacks for small
        // images likely.
        const int most = i % 4 ? 40 : 7;
        const ImageSize from = {randomUpTo(most), randomUpTo(most)}, to = {randomUpTo(i % 8 ? 20 : 150), randomUpTo(6)};
        Image<T> src(Shape{from, i % 3, i % 2 == 0}, L.stored), dst(Shape{to, i % 4, i % 3 == 0}, L.stored);
        const auto value = [](int, int, int) {
            if constexpr (std::is_floating_point_v<T>) return T(s32(randomBits())) / T(1 << 23);
            else return randomBits();
        };
        src.fill(value), dst.fill(value);
        // The region may reach beyond the image, as 100 exceeds any size drawn here. The inclusive
        // edges below are therefore cut to the image.
        const ImageRect roi = {i % 3 ? 0 : between(0, from.width - 1), i % 3 ? 0 : between(0, from.height - 1),
                               i % 5 ? 100 : randomUpTo(10), i % 5 ? 100 : randomUpTo(10)};
        const Region region = {roi.x, roi.y, std::min(roi.x + roi.width, from.width) - 1,
                               std::min(roi.y + roi.height, from.height) - 1};
        Image<F> x(Shape{to, i % 2, i % 2 == 1}), y(Shape{to, 0, i % 3 != 0});
        const auto places = [&](int length) {
            return [=](int, int, int) -> F {
                // About one place in 32 is a NaN, an infinity, beyond the range of an int, or just
                // at an edge. The rest run from two pixels before the image to two behind its last
                // pixel.
                const F odd[] = {NAN, INFINITY, -INFINITY, F(3e9), std::nextafter(F(length), F(0)) - 1, F(-1)};
                const u64 bits = randomBits();
                if (bits % 32 == 0) return odd[bits / 32 % 6];
                const int steps = i % 3 ? 1 << 20 : 2; // halves now and then
                return F(between(-2 * steps, (length + 1) * steps)) / F(steps);
            };
        };
        x.fill(places(from.width)), y.fill(places(from.height));
        const int kinds[] = {SampleNearest, SampleLinear, SampleCubic, SampleCatmullRom, SampleLanczos};
        for (int kind : kinds)
            for (int smooth : {0, int(SampleSmoothEdge)}) {
                // The result starts as a copy of dst, whose old pixels the model still needs for
                // the places that are left alone.
                auto result = dst;
                ASSERT_EQ(callQuietly(remap, src.first, from, src.step, roi, x.first, x.step, y.first, y.step,
                                      result.first, result.step, to, kind | smooth),
                          StatusOk);
                Definition<T, L> definition{src, region};
                const auto wanted = dst.with(
                    [&](int column, int row, int c) {
                        definition.c = c;
                        const T value = definition(x(column, row), y(column, row), dst(column, row, c), kind, smooth),
                                actual = result(column, row, c);
                        // Sums in doubles and those of Lanczos's weights may grow in any order.
                        const bool isFree =
                            kind == SampleLanczos || (kind == SampleCatmullRom && std::is_floating_point_v<T>);
                        const double off = std::abs(double(value) - double(actual)),
                                     tolerance = sizeof(T) == 8             ? 1e-11
                                                 : std::is_same_v<T, float> ? 2e-3
                                                                            : 1;
                        // Where a difference is allowed, the actual value is taken as the wanted
                        // one, so that the comparison of whole images below can stay exact. Two
                        // NaNs count as equal whatever their bits.
                        return (isFree && off <= tolerance) || (value != value && actual != actual) ? actual : value;
                    },
                    L.used);
                ASSERT_TRUE(same(result, wanted)) << "from " << from.width << "x" << from.height << ", kind " << kind
                                                  << ", smooth " << smooth << ", trial " << i;
            }
    }
}

} // namespace

#define CHECK(type, layout, T) check<T, layout>(axoiRemap_##type##_##layout##R);
TEST(Remap, bytes) { EACH_LAYOUT(CHECK, 8u, u8); }
TEST(Remap, words) { EACH_LAYOUT(CHECK, 16u, u16); }
TEST(Remap, signedWords) { EACH_LAYOUT(CHECK, 16s, s16); }
TEST(Remap, singles) { EACH_LAYOUT(CHECK, 32f, float); }
TEST(Remap, doubles) { EACH_LAYOUT(CHECK, 64f, double); }
#undef CHECK

TEST(Remap, roundsAsTheCallerDoes)
{
    const Image<u16> src(ImageSize{9, 9});
    Image<u16> dst(ImageSize{40, 1});
    Image<float> x(ImageSize{40, 1}), y(ImageSize{40, 1});
    x.fill([](int i, int, int) { return i / 5.0; }), y.fill([](int i, int, int) { return i / 7.0; });
    for (int mode : {FE_DOWNWARD, FE_UPWARD}) {
        // The mode stays set while the model runs, because fit rounds by it as well. It is put
        // back before the check, so that nothing later runs in it.
        std::fesetround(mode);
        call(axoiRemap_16u_C1R, src.first, {9, 9}, src.step, {0, 0, 9, 9}, x.first, x.step, y.first, y.step, dst.first,
             dst.step, {40, 1}, SampleLinear);
        const auto wanted = dst.with([&](int i, int, int) {
            return Definition<u16, C1>{src, {0, 0, 8, 8}}.linear(x(i, 0), y(i, 0), false);
        });
        std::fesetround(FE_TONEAREST);
        EXPECT_TRUE(same(dst, wanted));
    }
}

// Differences from the row above would round 9404.501 down.
TEST(Remap, takesNothingFromBeyondARegionOfOneRow)
{
    const u16 src[2][9] = {{0, 0, 0, 51984, 51984, 51984, 64787, 64787, 64787},
                           {0, 0, 0, 14089, 14089, 14089, 4720, 4720, 4720}};
    // A fraction just below 0.5 between 14089 and 4720 gives 9404.501, which rounds to 9405.
    // Exactly halfway, 9404.5 would go to the even 9404.
    const float x = std::nextafter(1.5f, 0.0f), y = 1;
    u16 dst[3];
    ASSERT_EQ(axoiRemap_16u_C3R(src[0], {3, 2}, 18, {0, 1, 3, 1}, &x, 4, &y, 4, dst, 6, {1, 1}, SampleLinear),
              StatusOk);
    EXPECT_EQ(dst[0], 9405);
}

// As a single, the place of the last column is the one behind it.
TEST(Remap, fadesTheLastPixelOfWideRows)
{
    const ImageSize size = {0x1000004, 1};
    const Pages memory(4096);
    // The one byte of the row that is set is its last pixel. The row starts far before these
    // pages, so a read elsewhere in it would miss them.
    memory.end[-1] = char(200);
    const float x = 0x1000004, y = 0.5;
    u8 dst = 100;
    EXPECT_EQ(axoiRemap_8u_C1R((const u8 *)memory.end - size.width, size, size.width, {0, 0, size.width, 1}, &x, 4, &y,
                               4, &dst, 1, {1, 1}, SampleNearest | SampleSmoothEdge),
              StatusOk);
    // The place is half a pixel below the only row, so the old 100 and the edge's 200 are mixed
    // evenly.
    EXPECT_EQ(dst, 150);
}

TEST(Remap, rowsMayLieFarApart)
{
    if constexpr (sizeof(void *) == 8) {
        // The step is close to the largest s32, so the offset of row 2 no longer fits 32 bits. The
        // mapping spans about 6 GB but reserves no memory, and only the pages touched are filled.
        const std::size_t step = 0x7FFFF000, bytes = 3 * step + 4096;
        void *const memory =
            mmap(nullptr, bytes, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
        ASSERT_NE(memory, MAP_FAILED);
        const auto src = (u8 *)memory;
        for (std::size_t y = 0; y < 4; ++y) std::fill_n(src + y * step, 4, u8(50 * y));
        const float x[] = {1, 1, 1}, y[] = {2, 2.5, 3};
        for (s32 kind : {SampleNearest, SampleLinear, SampleCubic, SampleCatmullRom}) {
            u8 dst[3]{};
            EXPECT_EQ(axoiRemap_8u_C1R(src, {4, 4}, s32(step), {0, 0, 4, 4}, x, 12, y, 12, dst, 3, {3, 1}, kind),
                      StatusOk);
            // On whole rows the kinds agree, here on 50 * 2. The result for 2.5 is not compared,
            // as it depends on the kind: nearest gives 150, linear 125.
            EXPECT_EQ(dst[0], 100) << kind;
            EXPECT_EQ(dst[2], 150) << kind;
        }
        munmap(memory, bytes);
    }
}

TEST(Remap, reportsTheFirstFault)
{
    // The defaults make a valid call, and each case changes what it names. Most cases hold two
    // faults at once and so fix the order: null pointers, sizes, interpolation, steps, and last a
    // region outside the source.
    struct Call {
        bool src = true, map = true;
        ImageSize size = {9, 9};
        ImageRect roi = {0, 0, 9, 9};
        s32 step = 9, kind = SampleLinear;
    };
    const std::pair<Call, Status> cases[] = {
        {{.src = false, .size = {0, 9}}, StatusNullPointer}, {{.map = false, .size = {0, 9}}, StatusNullPointer},
        {{.size = {0, 9}, .kind = 5}, StatusBadSize},        {{.roi = {-1, 0, 9, 9}, .kind = 5}, StatusBadSize},
        {{.step = 0, .kind = 5}, StatusBadInterpolation},    {{.kind = SampleSmoothEdge}, StatusBadInterpolation},
        {{.roi = {9, 0, 9, 9}, .step = 0}, StatusBadStep},   {{.roi = {9, 0, 9, 9}}, WarningSourceOutside},
    };
    const u8 src[81]{};
    const float map[9]{};
    u8 dst[9] = {7, 7, 7};
    for (const auto &[c, status] : cases) {
        EXPECT_EQ(axoiRemap_8u_C1R(c.src ? src : nullptr, c.size, c.step, c.roi, map, 4, c.map ? map : nullptr, 4, dst,
                                   3, {3, 3}, c.kind),
                  status);
        // The result stays untouched in all these cases, even in the one that is merely a warning.
        EXPECT_EQ(dst[0], 7);
    }
}
