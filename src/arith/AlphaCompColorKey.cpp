/*
 * Composes two 8-bit images with constant alphas, except that pixels of the first image equal to a
 * key colour show the second image unchanged. The destination keeps its own alpha throughout.
 */
#include "arith/Composition.h"
#include "core/export.h"

using namespace own;

namespace {

/// As AlphaCompC computes it, but for single precision in all operations other than the first.
template <AlphaOp op>
Vec<u8> keyed(Vec<u8> x, u8 alpha, Vec<u8> y, u8 other)
{
    if constexpr (op == AlphaOpOver) return composed<op, Alphas::PixelConstants>(x, all(alpha), y, all(other));
    // Alphas stay in the range 0 to 255, and the scale is divided out at the end: by 255 for one
    // alpha, by 65025 for a product of two. With In, a = 128, b = 255 and x = 200 this gives
    // 100.39, rounded to 100. Regrouping the factors could change the rounding.
    const float a = alpha, b = other, restOfA = 255 - a, restOfB = 255 - b;
    constexpr float unit = 1 / 255.f, square = 1 / 65025.f;
    const auto quarter = [=](Vec<s32> xs, Vec<s32> ys) {
        const Vec<float> x = toFloat(xs), y = toFloat(ys);
        if constexpr (op == AlphaOpIn) return rounded(a * square * b * x);
        else if constexpr (op == AlphaOpOut) return rounded(a * square * restOfB * x);
        else if constexpr (op == AlphaOpAtop) return rounded((x * (a * b) + y * (b * restOfA)) * square);
        else if constexpr (op == AlphaOpXor) return rounded((x * (a * restOfB) + y * (b * restOfA)) * square);
        else return rounded((x * a + y * b) * unit);
    };
    // Bytes are widened to 16 and then 32 bits, so quarter sees eight values at a time.
    return widened<u8>(widened<s16>(quarter))(x, y);
}

Status composeThroughColour(const u8 *a, s32 aStep, u8 alpha, const u8 *b, s32 bStep, u8 other, u8 *dst, s32 dstStep,
                            ImageSize size, const u8 *key, AlphaOp op)
{
    // AlphaOpPlus bounds both this check and withOperation; the last branch of keyed relies on it.
    if (Status bad = firstOf(notNull(a, b, dst, key), notEmpty(size), checkOperation(op, AlphaOpPlus))) return bad;
    const u32 pixel = get((const u32 *)key);
    withOperation<u8, AlphaOpPlus>(op, [&]<AlphaOp op>() {
        const auto pixels = [=](int, Vec<u8> x, Vec<u8> y, Vec<u8> old) { // alphas count in the key
            const auto isKey = (__m256i)((Vec<u32>)x == pixel);
            // A matching pixel has all its mask bits set, so its four bytes switch to y together.
            const auto colours = _mm256_blendv_epi8((__m256i)keyed<op>(x, alpha, y, other), (__m256i)y, isKey);
            return withAlpha<AC4>((Vec<u8>)colours, old);
        };
        const Rows to{dst, dstStep};
        // The destination is also the third source, which brings its old alpha to the kernel.
        map<C4>(size, pixels, to, Rows{a, aStep}, Rows{b, bStep}, Rows<const u8>(to));
    });
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiAlphaCompColorKey_8u_AC4R, composeThroughColour)
