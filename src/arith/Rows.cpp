#include "arith/Rows.h"

#include "core/memory.h"

namespace own {

static Status checkRow(s32 length, auto... pointers)
{
    return firstOf(notNull(pointers...), failIf(length < 1, StatusBadSize));
}

template <class T>
Status multiplyRow(const T *src, T value, T *dst, s32 length)
{
    if (Status bad = checkRow(length, src, dst)) return bad;
    if (value == 1) return copyRun<sizeof(T)>(src, dst, length);
    if (value == 0) return zeroRun<sizeof(T)>(dst, length);
    const auto multiplied = [factor = all(value)](int, auto a) { return a * factor; };
    map<C1>(Area(length, 1), multiplied, Rows{dst, 0}, Rows{src, 0});
    return StatusOk;
}
template Status multiplyRow(const float *, float, float *, s32);
template Status multiplyRow(const double *, double, double *, s32);

template <class T>
Status addProductRow(const T *src, T value, T *srcDst, s32 length)
{
    if (Status bad = checkRow(length, src, srcDst)) return bad;
    const Rows<T> sum{srcDst, 0};
    const auto added = [factor = all(value)](int, auto a, auto b) { return fma(a, factor, b); };
    map<C1>(Area(length, 1), added, sum, Rows{src, 0}, Rows<const T>(sum));
    return StatusOk;
}
template Status addProductRow(const float *, float, float *, s32);
template Status addProductRow(const double *, double, double *, s32);

} // namespace own
