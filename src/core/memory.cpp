#include "core/memory.h"

#include <algorithm>
#include <array>

#include "axocore.h"
#include "core/checks.h"
#include "core/vec.h"

namespace own {

bool streams(s64 bytes)
{
    constexpr s64 worthAsking = 4 << 20;
    s32 cache;
    return bytes > worthAsking && axoGetMaxCacheSizeB(&cache) == 0 && bytes >= cache;
}

void ownStoreFence() { _mm_sfence(); }

void streamCopy(const void *from, void *to, ptrdiff_t bytes)
{
    const auto s = (const char *)from;
    const auto d = (char *)to;
    ptrdiff_t i = std::min(bytes, ptrdiff_t(-std::uintptr_t(to) & 63));
    std::memcpy(d, s, std::size_t(i));
    for (; i + 64 <= bytes; i += 64) { // a line at a time
        const auto a = load((const s32 *)(s + i)), b = load((const s32 *)(s + i + 32));
        _mm256_stream_si256((__m256i *)(d + i), (__m256i)a);
        _mm256_stream_si256((__m256i *)(d + i + 32), (__m256i)b);
    }
    std::memcpy(d + i, s + i, std::size_t(bytes - i));
}

void *ownCopyVec_8u(const void *from, void *to, ptrdiff_t bytes)
{
    return bytes > 0 ? std::memcpy(to, from, std::size_t(bytes)) : to;
}

void *ownCopyLarge_8u(const void *from, void *to, ptrdiff_t bytes)
{
    if (from == to || !streams(2 * s64{bytes})) return ownCopyVec_8u(from, to, bytes);
    streamCopy(from, to, bytes);
    ownStoreFence();
    return to;
}

void *ownZeroLarge_8u(void *to, ptrdiff_t bytes) { return bytes > 0 ? std::memset(to, 0, std::size_t(bytes)) : to; }

template <class T>
void fill(T value, void *to, ptrdiff_t length)
{
    const ptrdiff_t bytes = length * ptrdiff_t{sizeof(T)};
    const bool stream = streams(bytes);
    if (sizeof(T) == 1 && !stream) {
        if (bytes > 0) std::memset(to, int(value), std::size_t(bytes));
        return;
    }
    const auto d = (char *)to;
    std::array<T, 64 / sizeof(T)> pattern;
    pattern.fill(value);
    if (bytes <= 64) return (void)ownCopyVec_8u(pattern.data(), to, bytes);

    const auto ends = load(pattern.data());
    store((T *)d, ends);
    store((T *)(d + 32), ends);
    // The blocks between the first and the last 64 bytes begin at a whole line, wherever the elements begin.
    const ptrdiff_t head = ptrdiff_t(64 - (std::uintptr_t(to) & 63));
    const auto block = (__m256i)load((const T *)((const char *)pattern.data() + head % ptrdiff_t{sizeof(T)}));
    if (stream) {
        for (ptrdiff_t i = head; i + 64 <= bytes; i += 64) {
            _mm256_stream_si256((__m256i *)(d + i), block);
            _mm256_stream_si256((__m256i *)(d + i + 32), block);
        }
        ownStoreFence();
    } else {
        for (ptrdiff_t i = head; i + 64 <= bytes; i += 64) {
            _mm256_store_si256((__m256i *)(d + i), block);
            _mm256_store_si256((__m256i *)(d + i + 32), block);
        }
    }
    store((T *)(d + bytes - 64), ends);
    store((T *)(d + bytes - 32), ends);
}

template void fill(u8, void *, ptrdiff_t);
template void fill(u16, void *, ptrdiff_t);
template void fill(u32, void *, ptrdiff_t);
template void fill(u64, void *, ptrdiff_t);

static Status checkRun(s32 length, auto... pointers)
{
    return firstOf(notNull(pointers...), failIf(length < 1, StatusBadSize));
}

template <int ElementSize>
Status copyRun(const void *from, void *to, s32 length)
{
    if (Status bad = checkRun(length, from, to)) return bad;
    ownCopyLarge_8u(from, to, ptrdiff_t{length} * ElementSize);
    return StatusOk;
}
template Status copyRun<1>(const void *, void *, s32);
template Status copyRun<2>(const void *, void *, s32);
template Status copyRun<4>(const void *, void *, s32);

template <int ElementSize>
Status zeroRun(void *to, s32 length)
{
    if (Status bad = checkRun(length, to)) return bad;
    ownZeroLarge_8u(to, ptrdiff_t{length} * ElementSize);
    return StatusOk;
}
template Status zeroRun<1>(void *, s32);
template Status zeroRun<2>(void *, s32);
template Status zeroRun<4>(void *, s32);
template Status zeroRun<8>(void *, s32);

template <class T, class Value>
Status fillRun(Value value, void *to, s32 length)
{
    if (Status bad = checkRun(length, to)) return bad;
    fill(T(value), to, length);
    return StatusOk;
}
template Status fillRun<u8, s32>(s32, void *, s32);
template Status fillRun<u16, s32>(s32, void *, s32);
template Status fillRun<u32, s32>(s32, void *, s32);
template Status fillRun<u64, s64>(s64, void *, s32);

} // namespace own
