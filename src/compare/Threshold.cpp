/*
 * Compares the elements of an image with constants and writes either the element or a replacement.
 * An exported name leads to threshold, which checks the arguments, turns the constants into
 * pointers and calls run of one of three kinds: Limit, Replace or ReplaceOutside. Each run picks a
 * small formula on vectors and hands it to mapChannels, which applies it over both images. The
 * kinds keep no state and run checks nothing, so a caller that goes past threshold, as replaceLess
 * does, must pass valid arguments itself. What becomes of a value that is not a number depends on
 * the kind and on the number of channels.
 */
#include "compare/Threshold.h"

#include "axoi/compare.h"
#include "core/checks.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/walk.h"

using namespace own;

namespace {

/// dst = f(src, constants...) on vectors, with constants for each channel. Floats leave alpha to other threads.
template <Layout L, class T, class F, class... Constant>
void mapChannels(ImageSize size, Rows<T> dst, Rows<const T> src, F f, const Constant *...constants)
{
    // Of the exported element types only float has four bytes, so AC4 images of 8 and 16 bits keep
    // their own layout. Just the walk changes its layout: the constants below are still laid out
    // by L.
    constexpr Layout layout = L.hasAlpha() && sizeof(T) == 4 ? SharedAC4 : L;
    // One PerChannel is built for each constant before the walk starts, and the lambda owns them
    // all. The index i goes to each of them, so that the constants line up with the channels that
    // the vector p holds. The order of the constants is the order of f's parameters after p.
    const auto ofElements = [f, ... k = PerChannel<L, T>(constants)](int i, auto p) { return f(p, k[i]...); };
    map<layout>(size, ofElements, dst, src);
}

// Limit and Replace pass both of their images through this, while ReplaceOutside uses its rows as
// they come. T is deduced, so the source keeps its const: Rows<const T> goes in and comes out.
template <Layout L, class T>
Rows<T> wholeSteps(Rows<T> rows)
{
    // Only rows of one channel go through wholeElements; with several channels the caller's step
    // is used unchanged.
    return L.stored == 1 ? wholeElements(rows) : rows;
}

// The kinds of thresholds.

/// What lies beyond the threshold becomes the threshold.
struct Limit {
    // The operation is an ordinary argument here, so the exports that fix it and those that take
    // it from their caller use the same instantiation for a layout and type. It is looked at once,
    // before the walk, and the loop over the pixels has no branch on it.
    template <Layout L, class T>
    [[gnu::noinline]] static void run(ImageSize size, Rows<T> dst, Rows<const T> src, const T *threshold, CompareOp op)
    {
        // Each formula is a type of its own, so this lambda is instantiated for each one and the
        // formula can be inlined into its walk.
        const auto map = [&](auto f) { mapChannels<L>(size, wholeSteps<L>(dst), wholeSteps<L>(src), f, threshold); };
        // Where one is not a number, the second operand counts: the pixel of one channel, the threshold of several.
        if constexpr (L.stored == 1) {
            // With a threshold of 10, a pixel of 7 becomes 10 and one of 12 stays. The threshold
            // comes first on purpose: swapping the operands changes nothing for numbers, but a
            // pixel that is not a number would turn into 10 instead of staying.
            if (op == CompareLess) map([](auto p, auto t) { return max(t, p); });
            else map([](auto p, auto t) { return min(t, p); });
        } else {
            // Here the pixel comes first, so with a threshold of 10 a pixel that is not a number
            // becomes 10. The else branch serves CompareGreater, the one other operation that
            // checkOperation lets through.
            if (op == CompareLess) map([](auto p, auto t) { return max(p, t); });
            else map([](auto p, auto t) { return min(p, t); });
        }
    }
};

/// What lies beyond the threshold becomes a value.
struct Replace {
    // The threshold and the value are separate constants for each channel, and the value may lie
    // on either side of the threshold, since a replaced element isn't compared again. As in Limit,
    // the operation is chosen once before the walk.
    template <Layout L, class T>
    [[gnu::noinline]] static void run(ImageSize size, Rows<T> dst, Rows<const T> src, const T *threshold,
                                      const T *value, CompareOp op)
    {
        // The formulas below take p, t and v, so the threshold must be passed before the value.
        const auto map = [&](auto f) {
            mapChannels<L>(size, wholeSteps<L>(dst), wholeSteps<L>(src), f, threshold, value);
        };
        // An element equal to the threshold stays in all three formulas. With a threshold of 10
        // and a value of 0, "greater" turns 11 into 0 and keeps 10, and "less" turns 9 into 0 and
        // keeps 10. A comparison with what is not a number is false, so the first two formulas
        // keep such an element, while the third one picks v. The two forms of "less" therefore
        // can't be merged, though they agree on all numbers.
        if (op == CompareGreater) map([](auto p, auto t, auto v) { return p > t ? v : p; });
        else if constexpr (L.stored == 1) map([](auto p, auto t, auto v) { return p < t ? v : p; });
        else map([](auto p, auto t, auto v) { return p >= t ? p : v; }); // also replaces what is not a number
    }
};

/// What lies below one threshold and above another becomes a value for each.
struct ReplaceOutside {
    // The parameters are those of run in the same order, so threshold can expand the same
    // arguments for both. The two values have no names because they may be anything, even lie
    // outside the thresholds.
    template <Layout L, class T>
    static Status check(const T *lower, const T *, const T *upper, const T *)
    {
        // Only the channels in use are compared, so alpha needs no constants. With lower
        // thresholds 10, 20, 30 and upper ones 10, 15, 40 the first channel passes, as equal
        // thresholds are allowed, and the second one ends the check because 20 > 15.
        for (int c = 0; c < L.used; ++c)
            if (get(lower + c) > get(upper + c)) return StatusThresholdOrder;
        // A threshold that is not a number also gets here, since no comparison with it is true.
        return StatusOk;
    }
    // There is no operation to choose, as both sides are handled in one pass. Expects that check
    // has accepted the thresholds: with lower <= upper no element can lie beyond both of them.
    template <Layout L, class T>
    [[gnu::noinline]] static void run(ImageSize size, Rows<T> dst, Rows<const T> src, const T *lower,
                                      const T *lowerValue, const T *upper, const T *upperValue)
    {
        // The parameters after p must keep the order of the constants passed to mapChannels below:
        // each threshold is followed by its value.
        const auto f = [](auto p, auto lower, auto lowerValue, auto upper, auto upperValue) {
            // Written as >= with the element kept, so that what is not a number fails the test and
            // takes lowerValue. That holds for one channel as well, unlike in Replace.
            const auto raised = p >= lower ? p : lowerValue;
            // Compares p, not raised, so that a replaced element isn't replaced again. With lower
            // 10, lowerValue 200, upper 100 and upperValue 0, a pixel of 5 becomes 200 and stays
            // so; a test of raised would make it 0. A pixel of 150 becomes 0, and those of 10 and
            // 100 stay.
            return p > upper ? upperValue : raised;
        };
        // The four constants travel as lower pair, then upper pair, just as the formula takes
        // them.
        mapChannels<L>(size, dst, src, f, lower, lowerValue, upper, upperValue);
    }
};

// Lets threshold run one test over all its trailing arguments, whatever they are: constants given
// by pointer, constants given by value, or an operation.
template <class T>
constexpr Status notNullArgument(const T &argument)
{
    // Values and operations have no address from the caller that could be null, so they pass.
    if constexpr (std::is_pointer_v<T>) return notNull(argument);
    else return StatusOk;
}

// The counterpart of notNullArgument for the operation. Where an export fixes the operation as a
// template argument, none of the arguments is a CompareOp and the check passes for all of them.
template <class T>
constexpr Status checkOperation(const T &argument)
{
    // Since only these two operations get through, Limit may treat whatever isn't CompareLess as
    // "greater", and Replace whatever isn't CompareGreater as "less". Allowing another one here
    // would need a branch in both.
    if constexpr (!std::is_same_v<T, CompareOp>) return StatusOk;
    else return failIf(argument != CompareLess && argument != CompareGreater, StatusUnsupportedCombination);
}

/// Constants as pointers, the operation as it is.
template <class T, class A>
auto argument(const A &a)
{
    // The parameter is a reference to an argument that threshold holds, not a copy, so an address
    // taken from it stays valid until run has returned.
    if constexpr (std::is_same_v<A, CompareOp>) return a;
    else return addressOf<T>(a);
}

/// Op is the operation, where it isn't an argument.
template <class Kind, Layout L, CompareOp... Op, class T, class... A>
Status threshold(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, A... arguments)
{
    // With several channels, an unsupported operation is reported even if an image pointer is null
    // as well; with one channel the null pointer is reported first. Where the operation is a
    // template argument, this test finds nothing.
    if constexpr (std::is_same_v<Kind, Replace> && L.stored > 1) // whose operation counts before all else
        if (Status bad = firstOf(checkOperation(arguments)...)) return bad;
    // The order decides which status a caller gets if several arguments are bad: image pointers,
    // size, steps, constants, then the operation. All of these are evaluated before firstOf is
    // entered, so none of them may read through a pointer.
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep),
                             notNullArgument(arguments)..., checkOperation(arguments)...))
        return bad;
    // Reads the thresholds, so it must come after the test for null pointers and can't be joined
    // to the list above.
    if constexpr (std::is_same_v<Kind, ReplaceOutside>)
        if (Status bad = Kind::template check<L>(argument<T>(arguments)...)) return bad;
    // The destination goes first here, although the exported functions take the source first. Op
    // adds the fixed operation as the last argument, or nothing: then the operation is already the
    // last of the arguments, or the kind takes none.
    Kind::template run<L, T>(size, {dst, dstStep}, {src, srcStep}, argument<T>(arguments)..., Op...);
    // Nothing in run can fail, so once the checks have passed the result is settled.
    return StatusOk;
}

} // namespace

// For use within the library: nothing is checked, so size, pointer and step must be valid already.
void own::replaceLess(ImageSize size, Rows<float> image, float threshold, float value)
{
    // Works in place, as each result depends only on the element at the same position. C1 selects
    // the formula that keeps what is not a number. The type is spelled out so that image can
    // convert to Rows<const float> for the source, and the addresses of the parameters are good
    // until run returns.
    Replace::run<C1, float>(size, image, image, &threshold, &value, CompareLess);
}

// The element type and the types of the constants aren't named here, but left to deduction. GT and
// LT in a name fix the operation; names with neither take it from the caller, and LTValGTVal needs
// none. Names in IR and R share one template. C4 exists only for GTVal and LTVal, where the fourth
// channel is compared like the others.
AXOI_EXPORT(axoiThreshold_16s_AC4IR, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_16s_AC4R, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_16s_C1IR, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_16s_C1R, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_16s_C3IR, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_16s_C3R, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_16u_AC4IR, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_16u_AC4R, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_16u_C1IR, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_16u_C1R, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_16u_C3IR, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_16u_C3R, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_32f_AC4IR, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_32f_AC4R, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_32f_C1IR, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_32f_C1R, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_32f_C3IR, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_32f_C3R, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_8u_AC4IR, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_8u_AC4R, threshold<Limit, AC4>)
AXOI_EXPORT(axoiThreshold_8u_C1IR, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_8u_C1R, threshold<Limit, C1>)
AXOI_EXPORT(axoiThreshold_8u_C3IR, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_8u_C3R, threshold<Limit, C3>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_AC4IR, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_AC4R, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_C1IR, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_C1R, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_C3IR, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_C3R, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_C4IR, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16s_C4R, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_AC4IR, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_AC4R, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_C1IR, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_C1R, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_C3IR, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_C3R, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_C4IR, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_16u_C4R, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_AC4IR, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_AC4R, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_C1IR, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_C1R, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_C3IR, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_C3R, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_C4IR, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_32f_C4R, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_AC4IR, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_AC4R, threshold<Replace, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_C1IR, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_C1R, threshold<Replace, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_C3IR, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_C3R, threshold<Replace, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_C4IR, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GTVal_8u_C4R, threshold<Replace, C4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16s_AC4IR, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16s_AC4R, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16s_C1IR, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16s_C1R, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16s_C3IR, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16s_C3R, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16u_AC4IR, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16u_AC4R, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16u_C1IR, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16u_C1R, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16u_C3IR, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_16u_C3R, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_32f_AC4IR, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_32f_AC4R, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_32f_C1IR, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_32f_C1R, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_32f_C3IR, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_32f_C3R, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_8u_AC4IR, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_8u_AC4R, threshold<Limit, AC4, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_8u_C1IR, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_8u_C1R, threshold<Limit, C1, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_8u_C3IR, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_GT_8u_C3R, threshold<Limit, C3, CompareGreater>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16s_AC4IR, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16s_AC4R, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16s_C1IR, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16s_C1R, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16s_C3IR, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16s_C3R, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16u_AC4IR, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16u_AC4R, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16u_C1IR, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16u_C1R, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16u_C3IR, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_16u_C3R, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_32f_AC4IR, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_32f_AC4R, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_32f_C1IR, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_32f_C1R, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_32f_C3IR, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_32f_C3R, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_8u_AC4IR, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_8u_AC4R, threshold<ReplaceOutside, AC4>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_8u_C1IR, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_8u_C1R, threshold<ReplaceOutside, C1>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_8u_C3IR, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTValGTVal_8u_C3R, threshold<ReplaceOutside, C3>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_AC4IR, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_AC4R, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_C1IR, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_C1R, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_C3IR, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_C3R, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_C4IR, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16s_C4R, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_AC4IR, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_AC4R, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_C1IR, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_C1R, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_C3IR, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_C3R, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_C4IR, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_16u_C4R, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_AC4IR, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_AC4R, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_C1IR, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_C1R, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_C3IR, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_C3R, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_C4IR, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_32f_C4R, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_AC4IR, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_AC4R, threshold<Replace, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_C1IR, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_C1R, threshold<Replace, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_C3IR, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_C3R, threshold<Replace, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_C4IR, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LTVal_8u_C4R, threshold<Replace, C4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16s_AC4IR, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16s_AC4R, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16s_C1IR, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16s_C1R, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16s_C3IR, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16s_C3R, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16u_AC4IR, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16u_AC4R, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16u_C1IR, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16u_C1R, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16u_C3IR, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_16u_C3R, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_32f_AC4IR, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_32f_AC4R, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_32f_C1IR, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_32f_C1R, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_32f_C3IR, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_32f_C3R, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_8u_AC4IR, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_8u_AC4R, threshold<Limit, AC4, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_8u_C1IR, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_8u_C1R, threshold<Limit, C1, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_8u_C3IR, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_LT_8u_C3R, threshold<Limit, C3, CompareLess>)
AXOI_EXPORT(axoiThreshold_Val_16s_AC4IR, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_16s_AC4R, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_16s_C1IR, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_16s_C1R, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_16s_C3IR, threshold<Replace, C3>)
AXOI_EXPORT(axoiThreshold_Val_16s_C3R, threshold<Replace, C3>)
AXOI_EXPORT(axoiThreshold_Val_16u_AC4IR, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_16u_AC4R, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_16u_C1IR, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_16u_C1R, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_16u_C3IR, threshold<Replace, C3>)
AXOI_EXPORT(axoiThreshold_Val_16u_C3R, threshold<Replace, C3>)
AXOI_EXPORT(axoiThreshold_Val_32f_AC4IR, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_32f_AC4R, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_32f_C1IR, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_32f_C1R, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_32f_C3IR, threshold<Replace, C3>)
AXOI_EXPORT(axoiThreshold_Val_32f_C3R, threshold<Replace, C3>)
AXOI_EXPORT(axoiThreshold_Val_8u_AC4IR, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_8u_AC4R, threshold<Replace, AC4>)
AXOI_EXPORT(axoiThreshold_Val_8u_C1IR, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_8u_C1R, threshold<Replace, C1>)
AXOI_EXPORT(axoiThreshold_Val_8u_C3IR, threshold<Replace, C3>)
AXOI_EXPORT(axoiThreshold_Val_8u_C3R, threshold<Replace, C3>)
