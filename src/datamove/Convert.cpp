/*
 * Converts images between numeric types, saturating results that the target type cannot hold. Each
 * entry point first runs `check` and returns its status if that is bad; otherwise it builds a
 * small functor that turns the source elements at a pointer into a vector of results, and
 * `mapMixed` applies it over the rows. Integer sources go through `NearestValues`, or through a
 * quotient when a scale factor is given, and floating-point sources through `Integers` or
 * `UnsignedIntegers`, which rely on a `FloatControl` being in force while they run. The exports at
 * the end bind public names to these templates.
 */
#include "core/convert.h"

#include <functional>

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"
#include "datamove/Copy.h"

using namespace own;

namespace {

/// What functions ask for besides pointers and a size: steps above 0, nothing, or steps and, before everything else, a
/// width.
enum Checks { Steps, AnyStep, WidthFirst };

// `checks` is a template parameter because the exported functions differ in which errors they
// report, and in which order. Passing `check` also means that the size is not empty, which
// `mapInOrder` relies on.
template <Checks checks>
Status check(const void *src, s32 srcStep, const void *dst, s32 dstStep, ImageSize size)
{
    // The order decides which status wins when several things are wrong. With a null source and a
    // width of 0, WidthFirst gives StatusBadSize, while the other two report the pointer. A height
    // of 0 comes after the pointers in all three.
    return firstOf(failIf(checks == WidthFirst && size.width < 1, StatusBadSize), notNull(src, dst), notEmpty(size),
                   checks == AnyStep ? StatusOk : positive(srcStep, dstStep));
}

// ---- Without a rounding mode ----

/// The values of type D that are nearest to those of type S.
template <class D, class S>
struct NearestValues {
    // The branches are chosen at compile time by size and sign, so that a value is clamped only
    // where the target type cannot hold every source value.
    auto operator()(const S *p) const
    {
        // An unsigned source of the same size as an integer target has an upper half that does not
        // fit: 40000 as u16 must become 32767 as s16, not -25536. Floats are left out, as their
        // range covers u32.
        constexpr bool needsSign = sizeof(D) == sizeof(S) && std::is_unsigned_v<S> && std::is_integral_v<D>;
        if constexpr (sizeof(D) < sizeof(S) || needsSign) {
            return fitted<D>(load(p));
        } else if constexpr (std::is_signed_v<S> && std::is_unsigned_v<D>) {
            using Signed = std::make_signed_t<D>;
            // The value is loaded as the signed type of the target's size, so a negative one is
            // still negative when it is compared with 0. An s8 of -3 becomes -3 as s16 and then 0;
            // read directly as u16 it would be 65533.
            return max(loadAs<Signed>(p), Vec<Signed>{});
        } else {
            // No clamp is needed here, as the range of D covers that of S. Only 32-bit integers to
            // float can lose precision: 16777217 has no float of its own.
            return loadAs<D>(p);
        }
    }
};

// S and D are deduced from the pointers, so that an export names only the layout and the checks.
template <Layout L, Checks checks, class S, class D>
Status convert(const S *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = check<checks>(src, srcStep, dst, dstStep, size)) return bad;
    mapMixed<L>(size, NearestValues<D, S>{}, Rows{dst, dstStep}, Rows{src, srcStep});
    return StatusOk;
}

// ---- Floating-point numbers to integers ----

/// Calls run with the mode as a constant. All but the first two round halves away from zero.
template <class F>
void withMode(RoundingMode mode, F run)
{
    // Turning the mode into a type lets the functors pick their instructions at compile time
    // instead of testing the mode for each vector. Any value other than the first two lands in the
    // last branch, so an unknown mode is not reported.
    if (mode == RoundTowardZero) run(std::integral_constant<RoundingMode, RoundTowardZero>{});
    else if (mode == RoundNearestEven) run(std::integral_constant<RoundingMode, RoundNearestEven>{});
    else run(std::integral_constant<RoundingMode, RoundHalfAway>{});
}

// Converts one vector's worth of elements: scale, cap to the range of D, add the half if the mode
// asks for it, then convert to s32. Narrowing to D is left to `mapMixed`.
template <class D, class S, RoundingMode mode, Nan nan, class Scale>
struct Integers {
    Scale scale;

    Vec<s32> operator()(const S *p) const
    {
        if constexpr (std::is_same_v<S, double>) {
            // Eight results need two vectors of doubles, the second starting four elements on.
            return whole(ready(load(p)), ready(load(p + 4)));
        } else {
            // For example, 3e9f has the bits 0x4F32D05E, which are above 0x4F000000, the bits of
            // 2^31. Its conversion gives 0x80000000, and the comparison's mask of all ones flips
            // that to 0x7FFFFFFF. The bits of -3e9f are negative as s32, so its 0x80000000 stays.
            const Vec<float> a = ready(load(p));
            // What is above the largest s32, which no float is, became the smallest, and so did a NaN. Where the sign
            // is positive, they become the largest.
            return std::is_same_v<D, s32> ? whole(a) ^ ((Vec<s32>)a >= 0x4F000000) : whole(a);
        }
    }

private:
    // Scaling comes first, because the cap applies to the final result. The cap comes before the
    // half, so that 255.7 for u8 becomes 255, then 255.5, and truncates to 255.
    Vec<S> ready(Vec<S> a) const
    {
        a = scale(a);
        // s32 has no cap, since its largest value, 2147483647, is not a float; the call operator
        // corrects such results after the conversion instead.
        if constexpr (!std::is_same_v<D, s32>) a = capped<D, nan>(a);
        return mode == RoundHalfAway ? plusHalf<D>(a) : a;
    }
    template <class... V>
    static Vec<s32> whole(V... a)
    {
        // `rounded` depends on the rounding mode that `toIntegers` has set, whereas truncation
        // gives the same result in every mode.
        return mode == RoundNearestEven ? rounded(a...) : truncated(a...);
    }
};

/// What each function makes of a NaN.
template <class D, class S>
constexpr Nan nanRule(Layout layout, RoundingMode mode, bool hasFactor)
{
    // Without a factor, a NaN to u8 in C1 gives the least value for RoundNearestEven but the most
    // for RoundHalfAway, and in AC4 the most for both. To u16 it gives the least in every mode.
    // For s32 the answer has no effect, as `ready` skips the cap there.
    const bool away = mode == RoundHalfAway, isByte = sizeof(D) == 1;
    const bool most = hasFactor ? away && (isByte || std::is_same_v<S, double>)
                                : std::is_signed_v<D> || (isByte && (away || layout.hasAlpha()));
    return most ? Nan::Most : Nan::Least;
}

// `hasFactor` affects only the rule for NaNs; the scaling itself is in `scale`, which does nothing
// by default.
template <Layout L, bool hasFactor = false, class D, class S, class Scale = std::identity>
void toIntegers(ImageSize size, Rows<D> dst, Rows<const S> src, RoundingMode mode, Scale scale = {})
{
    // To doubles the half is added in the caller's mode, so that the largest one below 0.5 may become 1.
    const u32 away = std::is_same_v<S, double> ? currentRounding() : u32{RoundTruncate};
    // Floats add the half with truncation. The largest float below 0.5 is 0.5 - 2^-25, and its sum
    // with 0.5 lies midway between 1 - 2^-24 and 1; rounding to nearest would give 1, but
    // truncation keeps it below, so the result is 0. The caller's mode has to be read before this
    // line replaces it, and `control` must live until the mapping is done.
    const FloatControl control = integerControl(mode == RoundNearestEven ? u32{RoundNearest} : away);
    withMode(mode, [&](auto m) {
        mapMixed<L>(size, Integers<D, S, m, nanRule<D, S>(L, m, hasFactor), Scale>{scale}, dst, src);
    });
}

// The rounded path without a factor, so NaNs follow the half of `nanRule` that looks at the layout
// and the sign of D.
template <Layout L, Checks checks, class D>
Status convertRounded(const float *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size, RoundingMode mode)
{
    if (Status bad = check<checks>(src, srcStep, dst, dstStep, size)) return bad;
    toIntegers<L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, mode);
    return StatusOk;
}

// ---- With a scale factor ----

/// As mapMixed, but where results fall on elements that are still to be read, they change them as if one element was
/// converted after the other.
template <class F, class D, class S>
void mapInOrder(ImageSize size, const F &f, Rows<D> dst, Rows<const S> src)
{
    // The addresses a set of rows spans, as a half-open range. Steps may be negative, in which
    // case the last row has the lowest address, hence the min and max.
    const auto ends = [size](auto rows) {
        const auto a = std::uintptr_t(rows.first), b = std::uintptr_t(rows(size.height - 1));
        return std::pair(std::min(a, b), std::max(a, b) + std::uintptr_t(size.width) * sizeof *rows.first);
    };
    const auto [to, toEnd] = ends(dst);
    const auto [from, fromEnd] = ends(src);
    // If the destination starts no later than the source and its step is no larger, no row of it
    // starts after the matching source row. As the elements converted here never grow, each write
    // then lands on elements that have already been read, and whole vectors are fine.
    const bool behind = dst.first <= (const void *)src.first && 0 <= dst.step && dst.step <= src.step;
    // Otherwise overlapping ranges are done one element at a time. With u16 to s16 and a
    // destination 2 bytes after the source, writing element 0 replaces source element 1 before it
    // is read, which a vector load would miss. When the piece is the whole size, both loops run
    // just once.
    const ImageSize piece = behind || toEnd <= from || fromEnd <= to ? size : ImageSize{1, 1};
    for (ptrdiff_t y = 0; y < size.height; y += piece.height)
        for (ptrdiff_t x = 0; x < size.width; x += piece.width)
            mapMixed<C1>(piece, f, Rows{dst(y) + x, dst.step}, Rows{src(y) + x, src.step});
}

// Steps of 0 or below are accepted here. Only integer sources go through `mapInOrder`;
// floating-point ones are mapped in one call.
template <class D, class S>
Status convertScaled(const S *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size, RoundingMode mode, s32 scaleFactor)
{
    if (Status bad = check<AnyStep>(src, srcStep, dst, dstStep, size)) return bad;
    const Rows<D> to{dst, dstStep};
    const Rows<const S> from{src, srcStep};
    if constexpr (std::is_integral_v<S>) {
        withQuotient<D, S>(mode, scaleFactor, [&](auto f) {
            mapInOrder(
                size, [f](const S *p) { return fitted<D>(f(load(p))); }, to, from);
        });
    } else if (scaleFactor) {
        // `hasFactor` is true in both calls, so a factor of 0 skips the scaling but leaves the
        // treatment of NaNs the same.
        toIntegers<C1, true>(size, to, from, mode, ScaleFactor<S>(scaleFactor));
    } else {
        toIntegers<C1, true>(size, to, from, mode);
    }
    return StatusOk;
}

/// Floats as u32.
template <RoundingMode mode>
struct UnsignedIntegers {
    ScaleFactor<float> scale;
    // The bits that a NaN turns into: -1 for 4294967295, or 0.
    s32 nan;

    Vec<s32> operator()(const float *p) const
    {
        // 3e9 is at least 2^31, so 2^31 is taken off, the remaining 852516352 converts as s32, and
        // the highest bit is put back. 5e9 is still too large after that, but the comparison with
        // 2^32 sets every bit, giving 4294967295. Negative values become 0 in the max. Only a NaN
        // fails `a <= INFINITY`, which is why the test is on `a` and not on `b`, where it is
        // already 0.
        const Vec<float> a = scale(load(p)), b = max(a, Vec<float>{}); // 0 for a NaN
        const Vec<float> c = mode == RoundHalfAway ? plusHalf<u32>(b) : b;
        const Vec<s32> high = c >= 0x1p31f; // no s32, and so converted without their highest bit
        const Vec<float> rest = high ? c - 0x1p31f : c;
        const Vec<s32> low = mode == RoundNearestEven ? rounded(rest) : truncated(rest);
        return (low ^ high << 31) | (b >= 0x1p32f) | (a <= INFINITY ? Vec<s32>{} : all(nan));
    }
};

// The pointers are void so that the in-place and the two-image exports can share this function.
Status toUnsigned(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size, RoundingMode mode,
                  s32 scaleFactor)
{
    if (Status bad = check<AnyStep>(src, srcStep, dst, dstStep, size)) return bad;
    // What a NaN becomes depends on the factor as well as the mode. A factor of 3 gives 4294967295
    // when rounding to nearest but 0 toward zero; 200 gives 4294967295 in every mode, and -200
    // gives 0 in every mode.
    const bool most = scaleFactor == 0 || scaleFactor > 128 || (scaleFactor >= -159 && mode != RoundTowardZero);
    // The scaling, the half and the conversion all run under this mode, so it must be set before
    // the mapping and outlast it.
    const FloatControl control = integerControl(mode == RoundNearestEven ? RoundNearest : RoundTruncate);
    withMode(mode, [&](auto m) {
        mapInOrder(size, UnsignedIntegers<m>{ScaleFactor<float>(scaleFactor), most ? -1 : 0}, Rows{(u32 *)dst, dstStep},
                   Rows{(const float *)src, srcStep});
    });
    return StatusOk;
}

} // namespace

template <class S, class D>
Status own::convertImage(const S *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size)
{
    constexpr bool fromFloat = std::is_floating_point_v<S>, toByte = sizeof(S) == 1 || sizeof(D) == 1,
                   hasUnsignedByte = std::is_same_v<S, u8> || std::is_same_v<D, u8>,
                   hasFloat = fromFloat || std::is_floating_point_v<D>;
    // Positive steps are demanded only if the element sizes differ and a u8, a float, or a byte
    // paired with a 4-byte type is involved. So s8 to s32 (1 + 4 = 5) checks them, while s8 to s16
    // and s32 to float do not. This agrees with the C1 exports below for the same pairs, and
    // should change together with them.
    constexpr Checks checks =
        sizeof(S) != sizeof(D) && (hasUnsignedByte || hasFloat || (toByte && sizeof(S) + sizeof(D) == 5)) ? Steps
                                                                                                          : AnyStep;
    if constexpr (std::is_same_v<S, D>) {
        if (Status bad = check<checks>(src, srcStep, dst, dstStep, size)) return bad;
        copyPixels<C1>(size, Rows{dst, dstStep}, {src, srcStep});
        return StatusOk;
    } else if constexpr (fromFloat) {
        // Of the types instantiated below, only s32 takes this branch, with a factor of 0 and thus
        // no scaling.
        if constexpr (sizeof(D) == 4) return convertScaled(src, srcStep, dst, dstStep, size, RoundNearestEven, 0);
        else return convertRounded<C1, checks>(src, srcStep, dst, dstStep, size, RoundNearestEven);
    } else {
        return convert<C1, checks>(src, srcStep, dst, dstStep, size);
    }
}
// The template's body is visible only in this file, so other callers can link only to the pairs
// instantiated here: six source types by six targets. A new type has to be added to both macros'
// lists.
#define AXOI_TO(S, D) template Status own::convertImage(const S *, s32, D *, s32, ImageSize);
#define AXOI_FROM(S) AXOI_TO(S, u8) AXOI_TO(S, s8) AXOI_TO(S, u16) AXOI_TO(S, s16) AXOI_TO(S, s32) AXOI_TO(S, float)
AXOI_FROM(u8)
AXOI_FROM(s8)
AXOI_FROM(u16)
AXOI_FROM(s16)
AXOI_FROM(s32)
AXOI_FROM(float)
#undef AXOI_TO
#undef AXOI_FROM

template <class T>
Status own::convertArray(const float *src, T *dst, s32 length, RoundingMode mode, s32 scaleFactor)
{
    // An array is an image of one row, so the steps are never used to reach another row, and 0
    // passes because `convertScaled` does not check them. A length below 1 fails as an empty size.
    return convertScaled(src, 0, dst, 0, {length, 1}, mode, scaleFactor);
}
template Status own::convertArray(const float *, u8 *, s32, RoundingMode, s32);
template Status own::convertArray(const float *, u16 *, s32, RoundingMode, s32);
template Status own::convertArray(const float *, s16 *, s32, RoundingMode, s32);

// Nothing is checked here or in the next function: the caller must pass valid pointers and a
// positive length. Every u8 and u16 has an exact float.
void own::ownConvert_8u32f(const u8 *src, float *dst, s32 length)
{
    mapMixed<C1>({length, 1}, NearestValues<float, u8>{}, Rows{dst, 0}, Rows{src, 0});
}
void own::ownConvert_16u32f(const u16 *src, float *dst, s32 length)
{
    mapMixed<C1>({length, 1}, NearestValues<float, u16>{}, Rows{dst, 0}, Rows{src, 0});
}

// The checks given here are part of what callers observe, and they vary between layouts of the
// same conversion: with null pointers and a width of 0, axoiConvert_8u32f_C3R reports the size and
// axoiConvert_8u32f_C1R the pointer. Do not unify them without meaning to change the returned
// status.
AXOI_EXPORT(axoiConvert_16s16u_C1Rs, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_16s32f_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_16s32f_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_16s32f_C3R, convert<C3, Steps>)
AXOI_EXPORT(axoiConvert_16s32f_C4R, convert<C4, Steps>)
AXOI_EXPORT(axoiConvert_16s32s_AC4R, convert<AC4, AnyStep>)
AXOI_EXPORT(axoiConvert_16s32s_C1R, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_16s32s_C3R, convert<C3, AnyStep>)
AXOI_EXPORT(axoiConvert_16s32s_C4R, convert<C4, AnyStep>)
AXOI_EXPORT(axoiConvert_16s32u_C1Rs, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_16s8u_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_16s8u_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_16s8u_C3R, convert<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_16s8u_C4R, convert<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_16u32f_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_16u32f_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_16u32f_C3R, convert<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_16u32f_C4R, convert<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_16u32s_AC4R, convert<AC4, AnyStep>)
AXOI_EXPORT(axoiConvert_16u32s_C1R, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_16u32s_C3R, convert<C3, AnyStep>)
AXOI_EXPORT(axoiConvert_16u32s_C4R, convert<C4, AnyStep>)
AXOI_EXPORT(axoiConvert_16u32u_C1R, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_16u8u_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_16u8u_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_16u8u_C3R, convert<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_16u8u_C4R, convert<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_32s32f_C1R, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_32s32u_C1Rs, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_32s8s_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_32s8s_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_32s8s_C3R, convert<C3, Steps>)
AXOI_EXPORT(axoiConvert_32s8s_C4R, convert<C4, Steps>)
AXOI_EXPORT(axoiConvert_32s8u_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_32s8u_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_32s8u_C3R, convert<C3, Steps>)
AXOI_EXPORT(axoiConvert_32s8u_C4R, convert<C4, Steps>)
AXOI_EXPORT(axoiConvert_32u32f_C1R, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_8s16s_C1R, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_8s16u_C1Rs, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_8s32f_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_8s32f_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_8s32f_C3R, convert<C3, Steps>)
AXOI_EXPORT(axoiConvert_8s32f_C4R, convert<C4, Steps>)
AXOI_EXPORT(axoiConvert_8s32s_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_8s32s_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_8s32s_C3R, convert<C3, Steps>)
AXOI_EXPORT(axoiConvert_8s32s_C4R, convert<C4, Steps>)
AXOI_EXPORT(axoiConvert_8s32u_C1Rs, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_8s64f_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_8s8u_C1Rs, convert<C1, AnyStep>)
AXOI_EXPORT(axoiConvert_8u16s_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_8u16s_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_8u16s_C3R, convert<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_8u16s_C4R, convert<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_8u16u_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_8u16u_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_8u16u_C3R, convert<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_8u16u_C4R, convert<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_8u32f_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_8u32f_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_8u32f_C3R, convert<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_8u32f_C4R, convert<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_8u32s_AC4R, convert<AC4, Steps>)
AXOI_EXPORT(axoiConvert_8u32s_C1R, convert<C1, Steps>)
AXOI_EXPORT(axoiConvert_8u32s_C3R, convert<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_8u32s_C4R, convert<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_32f16s_AC4R, convertRounded<AC4, Steps>)
AXOI_EXPORT(axoiConvert_32f16s_C1R, convertRounded<C1, Steps>)
AXOI_EXPORT(axoiConvert_32f16s_C3R, convertRounded<C3, Steps>)
AXOI_EXPORT(axoiConvert_32f16s_C4R, convertRounded<C4, Steps>)
AXOI_EXPORT(axoiConvert_32f16u_AC4R, convertRounded<AC4, Steps>)
AXOI_EXPORT(axoiConvert_32f16u_C1R, convertRounded<C1, Steps>)
AXOI_EXPORT(axoiConvert_32f16u_C3R, convertRounded<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_32f16u_C4R, convertRounded<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_32f8s_AC4R, convertRounded<AC4, Steps>)
AXOI_EXPORT(axoiConvert_32f8s_C1R, convertRounded<C1, Steps>)
AXOI_EXPORT(axoiConvert_32f8s_C3R, convertRounded<C3, Steps>)
AXOI_EXPORT(axoiConvert_32f8s_C4R, convertRounded<C4, Steps>)
AXOI_EXPORT(axoiConvert_32f8u_AC4R, convertRounded<AC4, Steps>)
AXOI_EXPORT(axoiConvert_32f8u_C1R, convertRounded<C1, Steps>)
AXOI_EXPORT(axoiConvert_32f8u_C3R, convertRounded<C3, WidthFirst>)
AXOI_EXPORT(axoiConvert_32f8u_C4R, convertRounded<C4, WidthFirst>)
AXOI_EXPORT(axoiConvert_16s8s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_16u16s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_16u8s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32f16s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32f16u_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32f32s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32f8s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32f8u_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32s16s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32s16u_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32u16s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32u16u_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32u32s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32u8s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32u8u_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_64f16s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_64f16u_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_64f8s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_64f8u_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_8u8s_C1RSfs, convertScaled)
AXOI_EXPORT(axoiConvert_32f32u_C1IRSfs, toUnsigned)
AXOI_EXPORT(axoiConvert_32f32u_C1RSfs, toUnsigned)
