#pragma once

#include "axoi/features.h"
#include "core/arraymath.h"
#include "core/constant.h"
#include "core/control.h"
#include "features/Gradient.h"
#include "filter/Bordered.h"
#include "filter/RowResults.h"

namespace own {

constexpr Status knownNorm(NormKind norm)
{
    return failIf(norm != NormKindL1 && norm != NormKindL2, StatusInvalidArgument);
}

using Prewitt = Gradient<1, sum3, fall3, rise3>;
using Scharr = Gradient<1, scharr3, rise3, rise3>;
using Sobel3 = Gradient<1, smooth3, fall3, rise3>;
using Sobel5 = Gradient<2, smooth5, fall5, rise5>;

template <class V>
V magnitude(V v)
{
    if constexpr (std::is_same_v<Lane<V>, float>) return (V)((Vec<s32>)v & 0x7FFFFFFF);
    else return max(v, -v);
}

/// The whole number that is nearest to the root.
inline Vec<s32> wholeRoot(Vec<s32> squares)
{
    const Vec<s32> root = truncated(sqrt(toFloat(squares)));
    return root - (Vec<s32>)(squares > root * root + root);
}
inline Vec<s16> length(Vec<s16> x, Vec<s16> y)
{
    const Wide<s32> squares = steepness(x, y);
    return narrow<s16>(wholeRoot(squares.low), wholeRoot(squares.high));
}
inline Vec<float> length(Vec<float> x, Vec<float> y) { return sqrt(steepness(x, y)); }

/// The destinations that aren't wanted are null.
template <class R>
struct Wanted {
    Rows<R> x, y, magnitude;
    Rows<float> angle;
    NormKind norm;
};

template <class R, class F>
void write(Rows<R> dst, Place place, F f)
{
    if (dst.first) storeRow(dst(place.y) + place.x, place.n, f);
}

template <class G, int Channels, class T, class R>
void gradients(const MaskSource &source, const Wanted<R> &wanted)
{
    using W = TermOf<T>;
    eachGradient<G, W, Channels, T>(source, [&](auto x, auto y, Place place) {
        const auto result = [](auto v) { // whole numbers stay such where the result is one
            if constexpr (std::is_same_v<R, float>) return toFloat(v);
            else return v;
        };
        write(wanted.x, place, [&](ptrdiff_t i) { return result(x(i)); });
        write(wanted.y, place, [&](ptrdiff_t i) { return result(y(i)); });
        if (wanted.norm == NormKindL1)
            write(wanted.magnitude, place, [&](ptrdiff_t i) { return result(magnitude(x(i)) + magnitude(y(i))); });
        else write(wanted.magnitude, place, [&](ptrdiff_t i) { return length(result(x(i)), result(y(i))); });
        if (!wanted.angle.first) return;
        alignas(32) float xs[mostOfPiece + lanes<W>], ys[mostOfPiece + lanes<W>];
        for (ptrdiff_t i = 0; i < place.n; i += lanes<W>)
            for (const auto &[to, v] : {std::pair{xs + i, x(i)}, {ys + i, y(i)}}) {
                if constexpr (sizeof(W) == 2) {
                    W words[lanes<W>];
                    store(words, v);
                    store(to, loadAs<float>(words)), store(to + 8, loadAs<float>(words + 8));
                } else {
                    store(to, toFloat(v));
                }
            }
        mathAtan2_32f(ys, xs, wanted.angle(place.y) + place.x, place.n);
    });
}

template <class T>
constexpr Status checkStep(s32 step)
{
    return firstOf(positive(step), failIf(step % s32{sizeof(T)}, StatusStepAlignment));
}

template <int Channels, class Mask3, class Mask5 = NoMask, class T, class R, class Value>
Status gradientVector(const T *src, s32 srcStep, R *x, s32 xStep, R *y, s32 yStep, R *magnitude, s32 magnitudeStep,
                      float *angle, s32 angleStep, ImageSize size, MaskShape mask, NormKind norm, BorderMode border,
                      Value value, u8 *buffer)
{
    const T *const constant = addressOf(value);
    if (Status bad = firstOf(knownBorder(border), notNull(src), checkStep<T>(srcStep), notNull(buffer),
                             x ? checkStep<R>(xStep) : StatusOk, y ? checkStep<R>(yStep) : StatusOk,
                             magnitude ? firstOf(checkStep<R>(magnitudeStep), knownNorm(norm)) : StatusOk,
                             angle ? checkStep<float>(angleStep) : StatusOk, notEmpty(size), notNull(constant),
                             knownMask(mask, !std::is_same_v<Mask5, NoMask>)))
        return bad;
    const MaskSource source{src, srcStep, size, border, constant};
    const Wanted<R> wanted{{x, xStep}, {y, yStep}, {magnitude, magnitudeStep}, {angle, angleStep}, norm};
    // The squares of large floats overflow, and whole ones are rounded. Three channels are compared by them.
    const bool squares = magnitude || Channels == 3;
    const FloatControl control(squares ? u32{ExceptionMasks} : 0, ExceptionMasks);
    if constexpr (!std::is_same_v<Mask5, NoMask>)
        if (mask == MaskShape5x5) return gradients<Mask5, Channels, T>(source, wanted), StatusOk;
    gradients<Mask3, Channels, T>(source, wanted);
    return StatusOk;
}

inline Status gradientBufferSize(ImageSize size, MaskShape mask, ElementType type, s32 channels, s32 *bytes)
{
    if (Status bad =
            firstOf(notNull(bytes), notEmpty(size), knownMask(mask), usualType(type), knownChannels<1, 3>(channels)))
        return bad;
    const s64 radius = mask == MaskShape3x3 ? 1 : 2, shorter = std::min(size.width, size.height),
              longer = std::max(size.width, size.height),
              lines = shorter < 4 * radius ? shorter + 2 * radius : 3 * radius;
    return giveSize(channels * elementBytes(type) * (longer + 2 * radius) * lines +
                        s64{2} * size.width * (type == ElementType8u ? 2 : 4),
                    bytes);
}

} // namespace own
