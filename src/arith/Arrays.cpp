/*
 * Multiplies arrays by a constant, adds such products to an array, and multiplies complex arrays.
 * Each kernel runs through mapArrays, which checks the arguments and treats the arrays as an image
 * of one row.
 */
#include "arith/Arrays.h"

#include "core/checkedmemory.h"

using namespace own;

/// dst = f(src...) on vectors of arrays whose arguments are still to be checked.
template <class F, class T, class... S>
static Status mapArrays(s32 length, const F &f, T *dst, const S *...src)
{
    if (Status bad = checkArrays(length, dst, src...)) return bad;
    // The steps can be 0 because there is no second row to reach.
    map<C1>({length, 1}, f, Rows<T>{dst, 0}, Rows<const S>{src, 0}...);
    return StatusOk;
}

template <class T>
Status own::multiplyArray(const T *src, T value, T *dst, s32 length)
{
    if (value == 1) return copyArray<sizeof(T)>(src, dst, length);
    // A null src falls through to mapArrays, whose check reports it.
    if (value == 0 && src) return zeroArray<sizeof(T)>(dst, length);
    const auto multiplied = [factor = all(value)](int, auto a) { return a * factor; };
    return mapArrays(length, multiplied, dst, src);
}
template Status own::multiplyArray(const float *, float, float *, s32);
template Status own::multiplyArray(const double *, double, double *, s32);

template <class T>
Status own::addProductArray(const T *src, T value, T *srcDst, s32 length)
{
    const auto added = [factor = all(value)](int, auto a, auto b) { return fma(a, factor, b); };
    return mapArrays(length, added, srcDst, src, (const T *)srcDst);
}
template Status own::addProductArray(const float *, float, float *, s32);
template Status own::addProductArray(const double *, double, double *, s32);

Status own::ownMul_32fc(const Complex32f *a, const Complex32f *b, Complex32f *dst, s32 length)
{
    const auto product = [](int, auto x, auto y) {
        const auto a = (__m256)x, b = (__m256)y;
        // For a = 1 + 2i and b = 3 + 4i, swapped times the imaginary part of b is (8, 4). The last
        // step subtracts in even places and adds in odd ones: 1 * 3 - 8 = -5 and 2 * 3 + 4 = 10.
        const __m256 swapped = _mm256_permute_ps(a, 0xB1);
        return (decltype(x))_mm256_fmaddsub_ps(a, _mm256_moveldup_ps(b), swapped * _mm256_movehdup_ps(b));
    };
    return mapArrays(length, product, (double *)dst, (const double *)a, (const double *)b); // a double holds one value
}
