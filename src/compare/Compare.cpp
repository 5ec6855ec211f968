/*
 * Compares images with each other, with constants or up to a difference, and writes one mask byte
 * for each pixel. After the checks, an operation is turned into a relation between vectors, which
 * mask applies to the rows. Bytes of several channels against constants take another way:
 * compareBytes turns the operation into a range for each channel, and maskBetween tests whole
 * pixels against it. Nothing is written when a check fails or the operation is unknown.
 */
#include "axoi/compare.h"
#include "compare/Mask.h"
#include "core/constant.h"
#include "core/export.h"

using namespace own;

namespace {

// Needs only three relations, as the two others are reached by swapping the images.
template <Layout L, class T>
Status compare(const T *src1, s32 src1Step, const T *src2, s32 src2Step, u8 *dst, s32 dstStep, ImageSize size,
               CompareOp op)
{
    if (Status bad = firstOf(notNull(src1, src2, dst), positive(src1Step, src2Step, dstStep), notEmpty(size)))
        return bad;
    Rows<const T> a{src1, src1Step}, b{src2, src2Step};
    // Relies on the operations being numbered from 0 in the order Less, LessEq, Eq, GreaterEq,
    // Greater: the difference then turns Greater into Less and GreaterEq into LessEq. Eq isn't
    // above itself and stays.
    if (op > CompareEq) std::swap(a, b), op = CompareGreater - op; // a > b is b < a
    const Rows to{dst, dstStep};
    if (op == CompareLess) mask<L>(size, to, a, b, less);
    else if (op == CompareLessEq) mask<L>(size, to, a, b, lessEq);
    else if (op == CompareEq) mask<L>(size, to, a, b, equal);
    // No error otherwise: callers may pass an operation that compares nothing.
    return StatusOk;
}

// ---- With a constant for each channel ----

/// The mask of pixels of three or four bytes whose channels all lie between two constants. Only the sides that can fail
/// are tested.
template <Layout L, bool low, bool high>
void maskBetween(ImageSize size, Rows<u8> dst, Rows<const u8> src, u32 least, u32 most)
{
    // Makes 32 mask bytes from 32 pixels.
    const auto kernel = [=](u8 *d, const ComparedPixel<L, u8> *p) {
        // Takes pixels 4i to 4i + 3 and, in the upper half, those 16 further on. Thus four(0) has
        // 0 to 3 and 16 to 19, and four(1) has 4 to 7 and 20 to 23, which come out in order when
        // narrowed within each half.
        const auto four = [&](int i) __attribute__((always_inline)) // of each half, all ones where they do
        {
            static constexpr u8 apart[2][16] = {{0, 1, 2, 128, 3, 4, 5, 128, 6, 7, 8, 128, 9, 10, 11, 128},
                                                {4, 5, 6, 128, 7, 8, 9, 128, 10, 11, 12, 128, 13, 14, 15, 128}};
            // Pixels 12 to 15 begin at byte 36, and 16 bytes from there would end at 52, past the
            // 48 of this half. Starting at 32 ends exactly at 48, and the second shuffle skips the
            // 4 extra bytes.
            const bool isLast = L.stored == 3 && i == 3; // reads what is in front of it, not behind
            const u8 *const from = p[4 * i].channel - 4 * isLast;
            Vec<u8> a = halves(from, from + 16 * L.stored), beyond{};
            // Spreads three bytes to four. The index 128 gives a 0 as the fourth, which passes any
            // test because its limits are 0 and 255.
            if (L.stored == 3) a = shuffle(a, twice(apart[isLast]));
            // A saturated difference is 0 unless the channel is below its least value; the next
            // line does the same for the most. With 100 as the least, 98 leaves 2 and 130 leaves
            // 0.
            if (low) beyond |= subSat((Vec<u8>)all(least), a);
            if (high) beyond |= subSat(a, (Vec<u8>)all(most));
            // Looks at all channels of a pixel at once: a single one out of range makes the lane
            // 0.
            return (Vec<s32>)((Vec<u32>)beyond == 0);
        };
        // All ones are -1, which signed narrowing keeps, so a pixel ends as 255 or 0.
        store(d, (Vec<u8>)narrow<s8>(narrow<s16>(four(0), four(1)), narrow<s16>(four(2), four(3))));
    };
    walk<C1, 32>(size, kernel, dst, pixels<L>(src));
}

// Expresses each operation as least <= channel <= most. It is called with the five known
// operations only.
template <Layout L>
void compareBytes(ImageSize size, Rows<u8> dst, Rows<const u8> src, const u8 *values, CompareOp op)
{
    // Channels that aren't used keep 0 and 255 and so can't fail, alpha among them.
    u8 least[4]{}, most[4]{255, 255, 255, 255};
    for (int c = 0; c < L.used; ++c) {
        // For 100, Less gives 0 to 99, Eq 100 to 100 and Greater 101 to 255. As int, 255 + 1 and 0
        // - 1 don't wrap around.
        const int from = op < CompareEq ? 0 : values[c] + (op == CompareGreater),
                  to = op > CompareEq ? 255 : values[c] - (op == CompareLess);
        // Less than 0 would be 0 to -1, an empty range; it becomes 255 to 0, which no byte
        // satisfies.
        least[c] = from > to ? 255 : u8(from), most[c] = from > to ? 0 : u8(to); // no byte is beyond 0 or 255
    }
    const u32 low = get((const u32 *)least), high = get((const u32 *)most);
    // If all limits are 0 and 255, the first case applies and its test lets everything pass.
    const auto run = !low     ? maskBetween<L, false, true>
                     : !~high ? maskBetween<L, true, false>
                              : maskBetween<L, true, true>;
    run(size, dst, src, low, high);
}

template <Layout L, class T, class Value>
Status compareWithConstant(const T *src, s32 srcStep, Value value, u8 *dst, s32 dstStep, ImageSize size, CompareOp op)
{
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), positive(srcStep, dstStep), notEmpty(size))) return bad;
    // The relation goes unused for bytes of several channels, where op itself is passed on.
    const auto run = [&]([[maybe_unused]] auto relation) {
        if constexpr (sizeof(T) == 1 && L.stored > 1) compareBytes<L>(size, {dst, dstStep}, {src, srcStep}, values, op);
        else mask<L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values, relation);
    };
    if (op == CompareLess) run(less);
    else if (op == CompareLessEq) run(lessEq);
    else if (op == CompareEq) run(equal);
    else if (op == CompareGreaterEq) run(notLess);
    else if (op == CompareGreater) run(notLessEq);
    // No error otherwise: callers may pass an operation that compares nothing.
    return StatusOk;
}

// ---- Up to a difference ----

/// Whether the rounded difference is at most eps. Equal infinities have none that is a number.
auto within(float eps)
{
    // Clearing the sign bit gives the absolute value: 1 and 1.5 differ by -0.5, which becomes 0.5.
    // A NaN on either side fails the comparison.
    return
        [eps = all(eps)](Vec<float> a, Vec<float> b) { return (Vec<float>)((Vec<u32>)(a - b) & 0x7FFFFFFFu) <= eps; };
}

template <Layout L>
Status equalImages(const float *src1, s32 src1Step, const float *src2, s32 src2Step, u8 *dst, s32 dstStep,
                   ImageSize size, float eps)
{
    // A NaN as eps passes this check, as it isn't below 0, but then the relation holds for no
    // value.
    if (Status bad = firstOf(notNull(src1, src2, dst), positive(src1Step, src2Step, dstStep), notEmpty(size),
                             failIf(eps < 0, StatusNegativeEpsilon)))
        return bad;
    mask<L>(size, Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step}, within(eps));
    return StatusOk;
}

template <Layout L, class Value>
Status equalConstant(const float *src, s32 srcStep, Value value, u8 *dst, s32 dstStep, ImageSize size, float eps)
{
    const float *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), positive(srcStep, dstStep), notEmpty(size),
                             failIf(eps < 0, StatusNegativeEpsilon)))
        return bad;
    mask<L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values, within(eps));
    return StatusOk;
}

} // namespace

// Among these, 8u with C3, C4 and AC4 goes through compareBytes, the rest through mask.
AXOI_EXPORT(axoiCompareC_16s_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_16s_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_16s_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_16s_C4R, compareWithConstant<C4>)
AXOI_EXPORT(axoiCompareC_16u_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_16u_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_16u_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_16u_C4R, compareWithConstant<C4>)
AXOI_EXPORT(axoiCompareC_32f_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_32f_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_32f_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_32f_C4R, compareWithConstant<C4>)
AXOI_EXPORT(axoiCompareC_8u_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_8u_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_8u_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_8u_C4R, compareWithConstant<C4>)
AXOI_EXPORT(axoiCompareEqualEpsC_32f_AC4R, equalConstant<AC4>)
AXOI_EXPORT(axoiCompareEqualEpsC_32f_C1R, equalConstant<C1>)
AXOI_EXPORT(axoiCompareEqualEpsC_32f_C3R, equalConstant<C3>)
AXOI_EXPORT(axoiCompareEqualEpsC_32f_C4R, equalConstant<C4>)
AXOI_EXPORT(axoiCompareEqualEps_32f_AC4R, equalImages<AC4>)
AXOI_EXPORT(axoiCompareEqualEps_32f_C1R, equalImages<C1>)
AXOI_EXPORT(axoiCompareEqualEps_32f_C3R, equalImages<C3>)
AXOI_EXPORT(axoiCompareEqualEps_32f_C4R, equalImages<C4>)
AXOI_EXPORT(axoiCompare_16s_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_16s_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_16s_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_16s_C4R, compare<C4>)
AXOI_EXPORT(axoiCompare_16u_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_16u_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_16u_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_16u_C4R, compare<C4>)
AXOI_EXPORT(axoiCompare_32f_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_32f_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_32f_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_32f_C4R, compare<C4>)
AXOI_EXPORT(axoiCompare_8u_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_8u_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_8u_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_8u_C4R, compare<C4>)
