#include "axocore.h"

#include <algorithm>
#include <atomic>
#include <cstdlib>

#include <cpuid.h>

namespace {

struct Caches {
    int32_t largest, line;
};

/// The processor's list of caches, which has the same form in either of two places. A virtual machine may have neither,
/// but two older numbers: the second cache, and the third ones of all cores together, of which one core has 32 MB at
/// most.
Caches readCaches()
{
    uint64_t largest = 0, line = 0;
    for (unsigned leaf : {4u, 0x8000001Du}) {
        unsigned a, b, c, d;
        for (unsigned i = 0; i < 16 && __get_cpuid_count(leaf, i, &a, &b, &c, &d) && (a & 31); ++i) {
            line = (b & 4095) + 1;
            const uint64_t partitions = (b >> 12 & 1023) + 1, ways = (b >> 22) + 1, sets = uint64_t{c} + 1;
            largest = std::max(largest, line * partitions * ways * sets);
        }
        if (largest) break;
    }
    unsigned a, b, second = 0, third = 0;
    if (!largest && __get_cpuid(0x80000006, &a, &b, &second, &third)) {
        line = second & 255;
        largest = std::max<uint64_t>(uint64_t{second >> 16} << 10, std::min(third >> 18, 64u) << 19);
    }
    return {int32_t(std::min<uint64_t>(largest, INT32_MAX)), int32_t(line)};
}

/// On a virtual machine the list takes microseconds to read, so it is read once; threads that come first together find
/// the same.
Caches caches()
{
    static std::atomic<Caches> known{Caches{}};
    Caches found = known.load(std::memory_order_relaxed);
    if (!found.line) known.store(found = readCaches(), std::memory_order_relaxed);
    return found;
}

int32_t answer(int32_t value, int32_t *out)
{
    if (!out || !value) return -1;
    *out = value;
    return 0;
}

void *allocate(ptrdiff_t bytes)
{
    if (bytes < 1 || bytes > PTRDIFF_MAX - 63) return nullptr;
    return std::aligned_alloc(64, (std::size_t(bytes) + 63) / 64 * 64);
}

} // namespace

void *axoMalloc(int32_t bytes) { return allocate(bytes); }
void *axoMalloc_L(ptrdiff_t bytes) { return allocate(bytes); }
void axoFree(void *memory) { std::free(memory); }

int32_t axoGetMaxCacheSizeB(int32_t *bytes) { return answer(caches().largest, bytes); }
int32_t axo_get_cache_line_size(int32_t *bytes) { return answer(caches().line, bytes); }

int32_t ownGetFeature(uint64_t mask)
{
    uint64_t features = 0;
    if (__builtin_cpu_supports("avx2")) features |= FeatureAvx2;
    if (__builtin_cpu_supports("avx512bw")) features |= FeatureAvx512;
    if (__builtin_cpu_supports("fma")) features |= FeatureFma;
    return (features & mask) == mask;
}
