#include "transform/ComplexArrays.h"

#include "core/checks.h"
#include "core/memory.h"
#include "core/walk.h"

namespace own {

namespace {

template <class F, class T, class... S>
Status forEach(s32 length, F f, T *dst, const S *...src)
{
    if (Status bad = firstOf(notNull(dst, src...), failIf(length < 1, StatusBadSize))) return bad;
    map<C1>({length, 1}, f, Rows<T>{dst, 0}, Rows<const S>{src, 0}...);
    return StatusOk;
}

} // namespace

Status ownMul_32fc(const Complex32f *a, const Complex32f *b, Complex32f *dst, s32 length)
{
    const auto product = [](int, auto x, auto y) {
        const auto a = (__m256)x, b = (__m256)y;
        const __m256 swapped = _mm256_permute_ps(a, 0xB1);
        return (decltype(x))_mm256_fmaddsub_ps(a, _mm256_moveldup_ps(b), swapped * _mm256_movehdup_ps(b));
    };
    return forEach(length, product, (double *)dst, (const double *)a, (const double *)b); // a double holds one value
}

Status ownConj_32fc(const Complex32f *src, Complex32f *dst, s32 length)
{
    return forEach(
        length, [](int, auto z) { return z ^ (u64{1} << 63); }, (u64 *)dst, (const u64 *)src);
}

Status ownMulCInPlace_32f(float factor, float *srcDst, s32 length)
{
    if (factor == 0) return ownZero_32s(srcDst, length);
    if (factor == 1) return firstOf(notNull(srcDst), failIf(length < 1, StatusBadSize));
    return forEach(
        length, [f = all(factor)](int, auto a) { return a * f; }, srcDst, (const float *)srcDst);
}

} // namespace own
