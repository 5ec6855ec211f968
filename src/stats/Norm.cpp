/*
 * Computes, channel by channel, the norm of an image, of the difference of two, or of that
 * difference relative to the second image. A call checks its arguments first, then adds up rows:
 * integers through tallies handed to totals, floats through a state object handed to reduceRows.
 * What these give for L2 is a sum of squares, so a root has to follow, either at once or after the
 * quotient. The order in which floats are added decides the last bits of a result, so changing a
 * state's lanes or groups changes what callers get.
 */
#include <limits>

#include "axoi/stats.h"
#include "core/export.h"
#include "stats/NormSums.h"

using namespace own;

namespace {

/// The norms of an image, or of the difference of two.
template <Norm N, Layout L, class T>
void normsOf(ImageSize size, double *norms, bool precise, Rows<const T> first,
             std::same_as<Rows<const T>> auto... second)
{
    // The number of images picks the state or the tally. For floats, `precise` matters in L1 and
    // L2; StateOf takes FastNorm for Inf either way.
    constexpr int C = L.stored, images = 1 + sizeof...(second);
    if constexpr (std::is_same_v<T, float>) {
        if (precise) reduceRows<StateOf<N, C, images, true>>(size, C, norms, first, second...);
        else reduceRows<StateOf<N, C, images, false>>(size, C, norms, wholeElements(first), wholeElements(second)...);
    } else {
        using Value = std::conditional_t<images == 1, T, std::make_unsigned_t<T>>;
        // The pack lets one lambda serve one image, giving magnitudes or squares, and two, giving
        // distances or their squares. From -32768 to 32767 the distance is 65535, hence the
        // unsigned Value for two images.
        const auto terms = [](auto... v) { return std::tuple(term<N, L>(v...)); };
        // There is a single tally, so its total is element 0.
        write<C>(totals<L, TallyOf<N, Value, L>>(size, terms, wholeElements(first), wholeElements(second)...)[0],
                 norms);
    }
    // Until here an L2 result is a sum of squares. The other norms pass through unchanged.
    takeRoots<N, C>(norms);
}

/// The L2 norm of a wider image of bytes is that of the norms of its strips, whose last bits may differ.
constexpr s32 stripWidth = 32768;

// Where functions of float have an AccuracyHint, it comes last.

template <Norm N, Layout L, class T, class... Hint>
Status channelNorms(const T *src, s32 srcStep, ImageSize size, double *norms, Hint... hint)
{
    // T is spelled out because the compiler can't deduce it from a braced list. When the check
    // fails, norms stays untouched.
    if (Status bad = checkImages<T>(size, norms, {src, srcStep})) return bad;
    // A width of 70000 gives strips of 32768, 32768 and 4464 columns. The norm of a strip is a
    // rounded root that is squared again, which is where the last bits can part from those of a
    // single pass.
    if (N == Norm::L2 && sizeof(T) == 1 && size.width > stripWidth) {
        constexpr int C = L.stored;
        // norms serves as the running sum of squares, so what the caller left there must go first.
        std::fill_n(norms, C, 0.0);
        // x is wider than s32 because its last step can pass the end of that type: with a width of
        // 2147483647 it goes from 2147450880 to 2147483648.
        for (ptrdiff_t x = 0; x < size.width; x += stripWidth) {
            double strip[C];
            const s32 width = s32(std::min<ptrdiff_t>(stripWidth, size.width - x));
            // The step stays that of the full image, so the strip's rows lie as far apart as
            // before, and x * C skips x pixels of one byte per channel.
            normsOf<N, L>({width, size.height}, strip, false, Rows{src + x * C, srcStep});
            // Undoes the strip's root and adds the square with a single rounding.
            for (int c = 0; c < C; ++c) norms[c] = std::fma(strip[c], strip[c], norms[c]);
        }
        // The strips' own roots were undone above, so the total needs a new one.
        takeRoots<N, C>(norms);
    } else normsOf<N, L>(size, norms, hintIs(AccuracyHintHigh, hint...), Rows{src, srcStep});
    return StatusOk;
}

// Unlike channelNorms, this takes wide images of bytes in one pass. normRel follows suit: it
// redoes its reference by strips, but not its difference.
template <Norm N, Layout L, class T, class... Hint>
Status normDiff(const T *src1, s32 src1Step, const T *src2, s32 src2Step, ImageSize size, double *norms, Hint... hint)
{
    const Rows a{src1, src1Step}, b{src2, src2Step};
    if (Status bad = checkImages(size, norms, a, b)) return bad;
    normsOf<N, L>(size, norms, hintIs(AccuracyHintHigh, hint...), a, b);
    return StatusOk;
}

// ---- Quotients

// The norms of a quotient come in one pass: first that of the second image, then that of the difference.
template <class V>
using Two = std::array<V, 2>;

/// One channel: eight lanes for each.
template <Norm N, int C>
struct FastTwo {
    // lanes[0] belongs to the second image and lanes[1] to the difference. They carry over from
    // row to row until result joins them.
    Two<Vec<float>> lanes{};

    void row(ptrdiff_t n, const float *a, const float *b)
    {
        // x comes from the first image, y from the second. L2 takes the difference as y - x, whose
        // square equals that of x - y.
        const auto addTwo = [](auto sums, auto x, auto y) {
            return Two<Vec<float>>{addValue<N>(sums[0], y),
                                   N == Norm::L2 ? addValue<N>(sums[1], y, x) : addValue<N>(sums[1], x, y)};
        };
        // The address stands for a single set of lanes, so the full row goes in at once, with what
        // it has beyond whole vectors.
        deal(&lanes, n, addTwo, a, b);
    }
    void result(double *to) const
    {
        // Brings the eight lanes down to one value: the largest in Inf, their sum in L1 and L2.
        for (int i = 0; i < 2; ++i) to[i] = fold<1>(std::array{lanes[i]}, joinLanes<N>)[0];
    }
};

/// Four channels: one lane for each channel, pixels by twos.
template <Norm N>
struct FastTwo<N, 4> {
    Two<Vec4<float>> lanes{};

    void row(ptrdiff_t n, const float *a, const float *b)
    {
        // Here x and y are two neighbouring pixels of one image, not one of each image. In L1 and
        // L2 they are added to each other before they join the sum, which rounds differently from
        // adding them in turn.
        const auto addPixels = [](auto sum, auto x, auto y) {
            if constexpr (N == Norm::L2) return sum + fma(y, y, x * x);
            else if constexpr (N == Norm::L1) return sum + (magnitude(x) + magnitude(y));
            else return addValue<N>(addValue<N>(sum, x), y);
        };
        // n counts elements, four to a pixel, so at most one pixel stays over: a width of 5 gives
        // n = 20, whole = 16 and a last pixel at 16.
        const auto whole = n / 8 * 8;
        // The copy goes on from the rows before and has to be stored back at the end.
        auto sums = lanes;
#pragma GCC unroll 2 // else it takes up to 1.5 times as long where the loop lies badly
        for (ptrdiff_t i = 0; i < whole; i += 8) {
            const auto x = loadLanes<4>(b + i), y = loadLanes<4>(b + i + 4);
            sums[0] = addPixels(sums[0], x, y);
            sums[1] = addPixels(sums[1], loadLanes<4>(a + i) - x, loadLanes<4>(a + i + 4) - y);
        }
        // The odd pixel has no partner, so it joins through addValue, which in L2 rounds square
        // and sum together.
        if (whole < n) {
            const auto x = loadLanes<4>(b + whole);
            sums = {addValue<N>(sums[0], x), addValue<N>(sums[1], loadLanes<4>(a + whole), x)};
        }
        lanes = sums;
    }
    void result(double *to) const
    {
        // Four values of the second image, then four of the difference: i = 6 reads channel 2 of
        // lanes[1]. normRel splits its array the same way.
        for (int i = 0; i < 8; ++i) to[i] = lanes[i / 4][i % 4];
    }
};

/// One channel: groups, and in wide rows only from the second image's first aligned element on. Callers compare stored
/// results, so `wide` stays what it is.
template <Norm N>
struct PreciseTwo {
    // Inf doesn't come here, since normRel gives it OtherTwo, so the second values are those of
    // L2. A group fills group / 4 vectors of doubles: two in L1, one in L2.
    static constexpr int group = N == Norm::L1 ? 8 : 4, wide = N == Norm::L1 ? 1200 : 239;
    // Lane 0 holds the running total, which is what result reads.
    Two<Vec<double>> sums{};

    void row(ptrdiff_t n, const float *a, const float *b)
    {
        const auto addTwo = [](auto sums, auto x, auto y) {
            return Two<Vec<double>>{addPrecisely<N>(sums[0], y), addPrecisely<N>(sums[1], x, y)};
        };
        // In L1 with n = 1203 and b 8 bytes past a multiple of 32, head is (32 - 8) / 4 = 6, whole
        // is 1192 and end is 1198, which leaves 5. If a wide row's b isn't at a multiple of 4
        // bytes, head is n and there are no groups.
        const ptrdiff_t head = n < wide ? 0 : headOf(b, n, 4 * group, group), whole = (n - head) / group * group,
                        end = head + whole;
        // Head, groups and tail follow the order of the row, and each goes on from the sums so
        // far. Another order would round differently.
        sums = singly<1>(sums, head, addTwo, a, b);
        if (whole) {
            // The first set of lanes starts with the sums so far and the others with 0, so the
            // earlier total counts once.
            std::array<Two<Vec<double>>, group / 4> lanes{sums};
            deal(lanes, whole, addTwo, a + head, b + head);
            // A set holds the sums of both the second image and the difference. This gathers one
            // of the two from the sets, folds it to a number and puts that back in lane 0.
            for (int i = 0; i < 2; ++i) {
                std::array<Vec<double>, group / 4> one;
                std::transform(lanes.begin(), lanes.end(), one.begin(), [i](const auto &two) { return two[i]; });
                sums[i] = Vec<double>{fold<1>(one, plus)[0]};
            }
        }
        sums = singly<1>(sums, n - end, addTwo, a + end, b + end);
    }
    void result(double *to) const
    {
        for (int i = 0; i < 2; ++i) to[i] = sums[i][0];
    }
};

/// Other quotients are made of the norms that the functions of one image and of a difference have.
template <Norm N, int C, bool precise>
struct OtherTwo {
    // The states are those of channelNorms and normDiff: this one sees the second image alone, the
    // next one both.
    StateOf<N, C, 1, precise> reference;
    StateOf<N, C, 2, precise> difference;

    void row(ptrdiff_t n, const float *a, const float *b)
    {
        reference.row(n, b);
        difference.row(n, a, b);
    }
    // Not const, because FastNorm::result isn't. In L2 both halves are still sums of squares here.
    void result(double *to)
    {
        reference.result(to);
        difference.result(to + C);
    }
};

// Divides the norm of src1 - src2 by that of src2, so swapping the images changes the result. In
// L1, an image of threes against one of twos gives 1 / 2.
template <Norm N, Layout L, class T, class... Hint>
Status normRel(const T *src1, s32 src1Step, const T *src2, s32 src2Step, ImageSize size, double *norms, Hint... hint)
{
    Rows a{src1, src1Step}, b{src2, src2Step};
    if (Status bad = checkImages(size, norms, a, b)) return bad;
    constexpr int C = L.stored;
    constexpr bool real = std::is_same_v<T, float>;
    const bool precise = hintIs(AccuracyHintHigh, hint...);

    // Some results are quotients of the norms that the other functions give. For the others the roots come last.
    const bool ofNorms = real ? C == 3 || (C == 4 && precise) : N == Norm::L2 && C > 1 && !std::is_same_v<T, u16>;
    // channelNorms and normDiff treat their rows this way too unless high accuracy is asked for,
    // so a quotient of norms is made from the same rows as theirs.
    if (!precise && (ofNorms || C == 1)) a = wholeElements(a), b = wholeElements(b);

    // One array in two halves, the reference first. The states write in this order, and the roots
    // below run through both halves at once.
    double both[2 * C]{}, *const reference = both, *const difference = both + C;
    if constexpr (real) {
        using Fast = std::conditional_t<C == 3, OtherTwo<N, C, false>, FastTwo<N, C>>;
        using Precise = std::conditional_t<C == 1 && N != Norm::Inf, PreciseTwo<N>, OtherTwo<N, C, true>>;
        // The hint is known at run time only, so both states are compiled and one of them runs.
        precise ? reduceRows<Precise>(size, C, both, a, b) : reduceRows<Fast>(size, C, both, a, b);
    } else {
        // The tuple must have the order of the tallies: second image, then difference. The
        // reference keeps T with its sign, while the difference needs the unsigned type: -20000
        // and 20000 are 40000 apart, too much for s16.
        const auto sums = totals<L, TallyOf<N, T, L>, TallyOf<N, std::make_unsigned_t<T>, L>>(
            size, [](auto a, auto b) { return std::tuple(term<N, L>(b), term<N, L>(a, b)); }, a, b);
        write<C>(sums[0], reference);
        write<C>(sums[1], difference);
    }
    // Rooting before the division rounds once more than rooting the quotient, so the two ways can
    // differ in the last bits. Wide images of bytes get their reference anew, by strips, to equal
    // what channelNorms returns. Its status can be dropped, as the same arguments were checked
    // above.
    if (ofNorms) {
        takeRoots<N, 2 * C>(both);
        if constexpr (sizeof(T) == 1)
            if (size.width > stripWidth) channelNorms<N, L>(src2, src2Step, size, reference);
    }

    // Nonzero sums lie far above this limit, since even the square of the smallest float is about
    // 2e-90 in double precision. In effect this asks for exact zero, and it says no to a NaN.
    const auto isZero = [](double x) { return x < std::numeric_limits<double>::min(); };
    Status status = StatusOk;
    for (int c = 0; c < C; ++c) {
        // Where L2 isn't ofNorms, these are still sums of squares: 36 and 4 give sqrt(9) = 3,
        // where ofNorms has 6 / 2.
        const double d = difference[c], r = reference[c];
        // A reference that is not a number counts as zero, but for the largest magnitude of one channel.
        if (isZero(r) || (r != r && !(N == Norm::Inf && C == 1))) {
            // Zero over zero gives a NaN with its sign bit set. Any other difference, a NaN
            // included, gives infinity.
            norms[c] = isZero(d) ? -std::numeric_limits<double>::quiet_NaN() : std::numeric_limits<double>::infinity();
            // One such channel is enough for the warning, yet the others still get their
            // quotients.
            status = WarningZeroDivisor;
        } else norms[c] = ofNorms || N != Norm::L2 ? d / r : std::sqrt(d / r);
    }
    return status;
}

} // namespace

// An export names the norm and the layout. T and Hint are left to deduction, so they follow from
// the parameters of the exported function.
AXOI_EXPORT(axoiNorm_Inf_8u_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_8u_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_8u_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_Inf_16u_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_16u_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_16u_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_Inf_16s_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_16s_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_16s_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_Inf_32f_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_32f_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_32f_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_L1_8u_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_8u_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_8u_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L1_16u_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_16u_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_16u_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L1_16s_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_16s_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_16s_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L1_32f_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_32f_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_32f_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L2_8u_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_8u_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_8u_C4R, channelNorms<Norm::L2, C4>)
AXOI_EXPORT(axoiNorm_L2_16u_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_16u_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_16u_C4R, channelNorms<Norm::L2, C4>)
AXOI_EXPORT(axoiNorm_L2_16s_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_16s_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_16s_C4R, channelNorms<Norm::L2, C4>)
AXOI_EXPORT(axoiNorm_L2_32f_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_32f_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_32f_C4R, channelNorms<Norm::L2, C4>)

AXOI_EXPORT(axoiNormDiff_Inf_8u_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_8u_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_8u_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_Inf_16u_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_16u_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_16u_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_Inf_16s_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_16s_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_16s_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_Inf_32f_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_32f_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_32f_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_L1_8u_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_8u_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_8u_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L1_16u_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_16u_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_16u_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L1_16s_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_16s_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_16s_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L1_32f_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_32f_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_32f_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L2_8u_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_8u_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_8u_C4R, normDiff<Norm::L2, C4>)
AXOI_EXPORT(axoiNormDiff_L2_16u_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_16u_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_16u_C4R, normDiff<Norm::L2, C4>)
AXOI_EXPORT(axoiNormDiff_L2_16s_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_16s_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_16s_C4R, normDiff<Norm::L2, C4>)
AXOI_EXPORT(axoiNormDiff_L2_32f_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_32f_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_32f_C4R, normDiff<Norm::L2, C4>)

AXOI_EXPORT(axoiNormRel_Inf_8u_C1R, normRel<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormRel_Inf_8u_C3R, normRel<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormRel_Inf_8u_C4R, normRel<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormRel_Inf_16u_C1R, normRel<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormRel_Inf_16u_C3R, normRel<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormRel_Inf_16u_C4R, normRel<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormRel_Inf_16s_C1R, normRel<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormRel_Inf_16s_C3R, normRel<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormRel_Inf_16s_C4R, normRel<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormRel_Inf_32f_C1R, normRel<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormRel_Inf_32f_C3R, normRel<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormRel_Inf_32f_C4R, normRel<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormRel_L1_8u_C1R, normRel<Norm::L1, C1>)
AXOI_EXPORT(axoiNormRel_L1_8u_C3R, normRel<Norm::L1, C3>)
AXOI_EXPORT(axoiNormRel_L1_8u_C4R, normRel<Norm::L1, C4>)
AXOI_EXPORT(axoiNormRel_L1_16u_C1R, normRel<Norm::L1, C1>)
AXOI_EXPORT(axoiNormRel_L1_16u_C3R, normRel<Norm::L1, C3>)
AXOI_EXPORT(axoiNormRel_L1_16u_C4R, normRel<Norm::L1, C4>)
AXOI_EXPORT(axoiNormRel_L1_16s_C1R, normRel<Norm::L1, C1>)
AXOI_EXPORT(axoiNormRel_L1_16s_C3R, normRel<Norm::L1, C3>)
AXOI_EXPORT(axoiNormRel_L1_16s_C4R, normRel<Norm::L1, C4>)
AXOI_EXPORT(axoiNormRel_L1_32f_C1R, normRel<Norm::L1, C1>)
AXOI_EXPORT(axoiNormRel_L1_32f_C3R, normRel<Norm::L1, C3>)
AXOI_EXPORT(axoiNormRel_L1_32f_C4R, normRel<Norm::L1, C4>)
AXOI_EXPORT(axoiNormRel_L2_8u_C1R, normRel<Norm::L2, C1>)
AXOI_EXPORT(axoiNormRel_L2_8u_C3R, normRel<Norm::L2, C3>)
AXOI_EXPORT(axoiNormRel_L2_8u_C4R, normRel<Norm::L2, C4>)
AXOI_EXPORT(axoiNormRel_L2_16u_C1R, normRel<Norm::L2, C1>)
AXOI_EXPORT(axoiNormRel_L2_16u_C3R, normRel<Norm::L2, C3>)
AXOI_EXPORT(axoiNormRel_L2_16u_C4R, normRel<Norm::L2, C4>)
AXOI_EXPORT(axoiNormRel_L2_16s_C1R, normRel<Norm::L2, C1>)
AXOI_EXPORT(axoiNormRel_L2_16s_C3R, normRel<Norm::L2, C3>)
AXOI_EXPORT(axoiNormRel_L2_16s_C4R, normRel<Norm::L2, C4>)
AXOI_EXPORT(axoiNormRel_L2_32f_C1R, normRel<Norm::L2, C1>)
AXOI_EXPORT(axoiNormRel_L2_32f_C3R, normRel<Norm::L2, C3>)
AXOI_EXPORT(axoiNormRel_L2_32f_C4R, normRel<Norm::L2, C4>)
