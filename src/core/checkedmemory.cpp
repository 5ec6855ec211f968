#include "core/checkedmemory.h"

#include "core/checks.h"
#include "core/memory.h"

using namespace own;

void *own::ownCopyLarge_8u(const void *from, void *to, ptrdiff_t bytes)
{
    if (from == to || !streams(2 * s64{bytes})) return ownCopyVec_8u(from, to, bytes);
    streamCopy(from, to, bytes);
    ownStoreFence();
    return to;
}

void *own::ownZeroLarge_8u(void *to, ptrdiff_t bytes)
{
    return bytes > 0 ? std::memset(to, 0, std::size_t(bytes)) : to;
}

template <class T>
void own::fill(T value, void *to, ptrdiff_t length)
{
    const ptrdiff_t bytes = length * ptrdiff_t{sizeof(T)};
    const bool stream = streams(bytes);
    if (sizeof(T) == 1 && !stream) return (void)std::memset(to, int(value), std::size_t(bytes));
    Pattern(&value, sizeof value).fill(to, bytes, stream);
    if (stream) ownStoreFence();
}

template void own::fill(u8, void *, ptrdiff_t);
template void own::fill(u16, void *, ptrdiff_t);
template void own::fill(u32, void *, ptrdiff_t);
template void own::fill(u64, void *, ptrdiff_t);

template <int ElementSize>
Status own::copyArray(const void *from, void *to, s32 length)
{
    if (Status bad = checkArrays(length, from, to)) return bad;
    ownCopyLarge_8u(from, to, ptrdiff_t{length} * ElementSize);
    return StatusOk;
}
template Status own::copyArray<1>(const void *, void *, s32);
template Status own::copyArray<2>(const void *, void *, s32);
template Status own::copyArray<4>(const void *, void *, s32);
template Status own::copyArray<8>(const void *, void *, s32);

template <int ElementSize>
Status own::zeroArray(void *to, s32 length)
{
    if (Status bad = checkArrays(length, to)) return bad;
    ownZeroLarge_8u(to, ptrdiff_t{length} * ElementSize);
    return StatusOk;
}
template Status own::zeroArray<1>(void *, s32);
template Status own::zeroArray<2>(void *, s32);
template Status own::zeroArray<4>(void *, s32);
template Status own::zeroArray<8>(void *, s32);

template <class T, class Value>
Status own::fillArray(Value value, void *to, s32 length)
{
    if (Status bad = checkArrays(length, to)) return bad;
    fill(T(value), to, length);
    return StatusOk;
}
template Status own::fillArray<u8, s32>(s32, void *, s32);
template Status own::fillArray<u16, s32>(s32, void *, s32);
template Status own::fillArray<u32, s32>(s32, void *, s32);
template Status own::fillArray<u64, s64>(s64, void *, s32);
