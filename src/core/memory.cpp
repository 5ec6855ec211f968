#include "core/memory.h"

#include <algorithm>

#include "axocore.h"
#include "core/vec.h"

using namespace own;

bool own::streams(s64 bytes)
{
    constexpr s64 worthAsking = 4 << 20;
    s32 cache;
    return bytes > worthAsking && axoGetMaxCacheSizeB(&cache) == 0 && bytes >= cache;
}

void own::ownStoreFence() { _mm_sfence(); }

void own::streamCopy(const void *from, void *to, ptrdiff_t bytes)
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

void *own::ownCopyVec_8u(const void *from, void *to, ptrdiff_t bytes)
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

Pattern::Pattern(const void *pixel, int size)
{
    constexpr int length = sizeof repeated;
    const auto single = [&]<class T>(T) {
        if (size != sizeof(T)) return false;
        for (int i = 0; i < length; i += 32) store((T *)(repeated + i), all(get((const T *)pixel)));
        return true;
    };
    if (single(u8{}) || single(u16{}) || single(u32{}) || single(u64{})) return;
    std::memcpy(repeated, pixel, std::size_t(size));
    for (int have = size; have < length; have *= 2)
        std::memcpy(repeated + have, repeated, std::size_t(std::min(have, length - have)));
}

void Pattern::fill(void *to, ptrdiff_t bytes, bool stream) const
{
    // A run repeats itself every 96 bytes, and ends as the first 96 bytes do.
    const auto d = (char *)to, end = d + bytes;
    const auto endsWith = [&]<class Piece>(Piece) {
        constexpr int size = sizeof(Piece);
        if (bytes < size) return false;
        put((Piece *)(end - size), get((const Piece *)(repeated + 96 - size)));
        if (bytes < 2 * size) put((Piece *)d, get((const Piece *)repeated));
        return true;
    };
    if (!endsWith(Vec<u8>{}))
        return (void)(endsWith(__m128i{}) || endsWith(u64{}) || endsWith(u32{}) || endsWith(u16{}) || endsWith(u8{}));
    if (bytes < 64) return;

    const auto at = [](const void *p) { return load((const u8 *)p); };
    const ptrdiff_t head = 32 - ptrdiff_t(std::uintptr_t(d) & 31);
    const Vec<u8> group[] = {at(repeated + head), at(repeated + head + 32), at(repeated + head + 64)};
    store((u8 *)d, at(repeated));
    ptrdiff_t i = head;
    const auto groups = [&](auto put) { // once a line has gone past the caches, no ordinary store may follow
        for (; i + 96 <= bytes; i += 96)
            for (int k = 0; k < 3; ++k) put((__m256i *)(d + i + 32 * k), (__m256i)group[k]);
        for (int k = 0; i + 32 <= bytes; i += 32) put((__m256i *)(d + i), (__m256i)group[k++]);
    };
    if (stream) groups([](auto p, auto v) { _mm256_stream_si256(p, v); });
    else groups([](auto p, auto v) { _mm256_store_si256(p, v); });
}
