#pragma once

#include <algorithm>
#include <cmath>
#include <limits>

#include "core/control.h"
#include "core/scale.h"
#include "core/walk.h"

/// Element types into one another. Where a value is beyond the range of its new type, capped or fitted bring it back
/// from above, and join and narrow from below:
///
///     const FloatControl control = integerControl(RoundNearest);
///     mapMixed<L>(size, [=](const float *p) { return rounded(capped<u8>(load(p) * factor)); }, dst, src);
namespace own {

/// f(src...) in vectors of D.
template <class D, class F>
struct Joined {
    F f;

    template <class... S>
    Vec<D> operator()(int i, const S *...s) const
    {
        return joined<D>([&](ptrdiff_t at) { return f(s + at...); }, i);
    }
};
/// The kernel of mapMixed.
template <class D, class F>
using Mixed = ByVectors<32, Joined<D, F>>;

/// dst = f(src) between types of any sizes. f(p...) takes as many elements from p on as its result has lanes; these are
/// of the destination's type, or wider integers, which join takes to it.
template <Layout L, class F, class D, class... S>
void mapMixed(ImageSize size, const F &f, Rows<D> dst, Rows<const S>... src)
{
    walk<L, Mixed<D, F>::tile>(size, Mixed<D, F>{f}, dst, src...);
}

// ---- Floating-point numbers to integers ----

/// What a NaN becomes: the smallest or the largest value of the type.
enum class Nan { Least, Most };

/// The lesser of a and the largest value of T that a lane holds, for rounded or truncated.
template <class T, Nan nan = Nan::Least, class V>
V capped(V a)
{
    constexpr s64 most = std::numeric_limits<T>::max();
    constexpr auto cap = Lane<V>(most - (most >> std::numeric_limits<Lane<V>>::digits));
    return nan == Nan::Least ? min(all(cap), a) : min(a, all(cap));
}

/// a, half further from 0: truncated, it is a rounded with halves away from zero. That is exact where the control
/// register says to truncate, too.
template <class T, class V>
V plusHalf(V a)
{
    const V half = all(Lane<V>(0.5));
    // All that is below 0 becomes 0. Processors add and convert in the same units; products have units of their own.
    if constexpr (std::is_unsigned_v<T>) return fma(a, all(Lane<V>(1)), half);
    const auto sign = (Vec<s32>)a & (Vec<s32>)all(Lane<V>(-0.0));
    return (V)((Vec<s32>)((V)((Vec<s32>)a ^ sign) + half) ^ sign);
}

/// a / 2^scaleFactor, exactly where an integer type can show a difference.
template <class T>
class ScaleFactor {
    static constexpr bool isFloat = std::is_same_v<T, float>;

public:
    explicit ScaleFactor(s32 scaleFactor)
    {
        const int k = std::clamp(scaleFactor, isFloat ? -250 : -1008, isFloat ? 250 : 1022), part = isFloat ? k / 2 : 0;
        first = all(std::ldexp(T(1), part - k)), second = all(std::ldexp(T(1), -part));
    }
    Vec<T> operator()(Vec<T> a) const { return isFloat ? a * first * second : a * first; }

private:
    Vec<T> first, second; // since no float is 2^250
};

/// The rounding in force, as a value for FloatControl.
inline u32 currentRounding() { return _mm_getcsr() & RoundingBits; }

/// Rounds as told until the end of the block, and lets no number trap: neither one that is near no integer, nor one
/// that becomes too large or too small on the way. Where that changes the caller's control register, all of it comes
/// back; else only its flag for invalid operations does.
inline FloatControl integerControl(u32 rounding)
{
    const u32 mask = RoundingBits | ExceptionMasks, bits = rounding | ExceptionMasks;
    return {mask, bits, (_mm_getcsr() & mask) == bits ? u32{InvalidFlag} : ~u32{}};
}

// ---- Integers to narrower ones ----

/// The lesser of a and the largest value of T, as far as join needs it: an unsigned a, which comes back as a signed
/// one.
template <class T, class V>
auto fitted(V a)
{
    using W = Lane<V>;
    if constexpr (std::is_signed_v<W>) return a;
    else return (Vec<std::make_signed_t<W>>)min(a, all(W(std::numeric_limits<T>::max())));
}

/// Calls run with a function that divides vectors of W by 2^scaleFactor and rounds. Its results are right for T once
/// they are fitted and joined. All modes but the first two round halves away from zero.
template <class T, class W, class F>
void withQuotient(RoundingMode mode, s32 scaleFactor, F run)
{
    constexpr bool isSigned = std::is_signed_v<W>;
    if (scaleFactor <= 0) { // a product: values too large for T are made just too large for it
        constexpr s64 least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
        const int k = int(std::min<s64>(-s64{scaleFactor}, std::numeric_limits<T>::digits));
        const W below = W(isSigned ? (least >> k) - 1 : 0), above = W((most >> k) + 1);
        return run([below = all(below), above = all(above), k = Count(k)](Vec<W> a) {
            return min(isSigned ? max(a, below) : a, above) << k;
        });
    }
    if (mode == RoundNearestEven) {
        constexpr W most = std::numeric_limits<W>::max() - 1; // gives what the largest value does
        return withScale<T, W>(
            scaleFactor, [&](auto scale) { run([scale, most = all(most)](Vec<W> a) { return scale(min(a, most)); }); });
    }

    // The quotient rounded down, and one more where the remainder is above a limit. A remainder may fill all bits of W;
    // then the highest one is flipped, since only signed numbers can be compared.
    using S = std::make_signed_t<W>;
    constexpr int bits = 8 * sizeof(W);
    if (scaleFactor > bits - std::is_same_v<W, s32>) mode = RoundTowardZero; // to 0
    const int k = std::min(scaleFactor, bits);
    const W rest = W((u64{1} << k) - 1), half = W(u64{1} << (k - 1)), flip = k == bits ? half : 0;
    const auto exceeds = [rest = all(rest), flip = all(flip)](Vec<W> a, Vec<S> limit) {
        return (Vec<W>)((Vec<S>)((a & rest) ^ flip) > limit); // -1 for yes
    };
    const bool truncates = mode == RoundTowardZero;
    const S limit = S((truncates ? rest : half - 1) ^ flip), lessBelow0 = S(truncates ? rest : -1);
    run([=, limit = all(limit), lessBelow0 = all(lessBelow0), k = Count(k)](Vec<W> a) {
        if constexpr (isSigned) return (a >> k) - exceeds(a, limit - (a >> (bits - 1) & lessBelow0));
        else return (a >> k) - exceeds(a, limit);
    });
}

// ---- In datamove/Convert.cpp ----

/// Converts an image of one channel as the exported function for its types does, to the nearest value with halves to
/// even, or copies it. The types are any but double.
template <class S, class D>
Status convertImage(const S *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size);

/// Converts a run as the exported functions with a scale factor convert images. The results may take the place of their
/// sources.
template <class T>
Status convertArray(const float *src, T *dst, s32 length, RoundingMode mode, s32 scaleFactor);
inline constexpr auto ownConvert_32f8u = convertArray<u8>;
inline constexpr auto ownConvert_32f16u = convertArray<u16>;
inline constexpr auto ownConvert_32f16s = convertArray<s16>;

void ownConvert_8u32f(const u8 *src, float *dst, s32 length);
void ownConvert_16u32f(const u16 *src, float *dst, s32 length);

} // namespace own
