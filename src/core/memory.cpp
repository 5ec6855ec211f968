#include "core/memory.h"

#include <algorithm>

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
    constexpr ptrdiff_t block = 128;
    if (bytes < 2 * block) return bytes > 0 ? std::memcpy(to, from, std::size_t(bytes)) : to;

    // From the end: no load then waits for a store that lies at the same place of another page. A string move, as the
    // system's memcpy takes for long runs, is up to 16 times slower where the destination lies a few bytes above the
    // source's place in its page.
    const auto s = (const u8 *)from;
    const auto d = (u8 *)to;
    const auto first = load(s), second = load(s + 32), third = load(s + 64), fourth = load(s + 96);
    const auto last = load(s + bytes - 32);
    ptrdiff_t i = bytes - ptrdiff_t(std::uintptr_t(d + bytes) & 31);
    for (; i >= block; i -= block) {
        const auto a = load(s + i - 32), b = load(s + i - 64), c = load(s + i - 96), e = load(s + i - 128);
        store(d + i - 32, a);
        store(d + i - 64, b);
        store(d + i - 96, c);
        store(d + i - 128, e);
    }
    store(d + bytes - 32, last);
    store(d, first);
    store(d + 32, second);
    store(d + 64, third);
    store(d + 96, fourth);
    return to;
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
    const auto d = (char *)to;
    const auto pattern = all(value);
    const auto at = [=](ptrdiff_t i) { return (T *)(d + i); };
    if (bytes < 64) {
        if (bytes >= 32) return store(at(0), pattern), store(at(bytes - 32), pattern);
        for (ptrdiff_t i = 0; i < length; ++i) put(at(i * ptrdiff_t{sizeof(T)}), value);
        return;
    }
    if (sizeof(T) == 1 && !streams(bytes)) return (void)std::memset(to, int(value), std::size_t(bytes));

    // Between the first and the last 64 bytes, whole lines, in whose pattern an element may begin anywhere.
    const ptrdiff_t head = ptrdiff_t(64 - (std::uintptr_t(to) & 63));
    const Vec<T> twice[] = {pattern, pattern};
    const auto line = (__m256i)load((const T *)((const char *)twice + head % ptrdiff_t{sizeof(T)}));
    store(at(0), pattern);
    store(at(32), pattern);
    if (streams(bytes)) {
        for (ptrdiff_t i = head; i + 64 <= bytes; i += 64) {
            _mm256_stream_si256((__m256i *)at(i), line);
            _mm256_stream_si256((__m256i *)at(i + 32), line);
        }
        ownStoreFence();
    } else {
        for (ptrdiff_t i = head; i + 64 <= bytes; i += 64) {
            _mm256_store_si256((__m256i *)at(i), line);
            _mm256_store_si256((__m256i *)at(i + 32), line);
        }
    }
    store(at(bytes - 64), pattern);
    store(at(bytes - 32), pattern);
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
template Status copyRun<8>(const void *, void *, s32);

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
