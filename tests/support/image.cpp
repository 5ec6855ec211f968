#include "support/image.h"

#include <immintrin.h>
#include <sys/mman.h>
#include <unistd.h>

#include <map>
#include <vector>

namespace test {

namespace {

/// Areas that are free again, by size: mapping one costs more than most tests do with it.
std::multimap<std::size_t, char *> &freeAreas()
{
    static std::multimap<std::size_t, char *> areas;
    return areas;
}

const std::size_t pageSize = std::size_t(sysconf(_SC_PAGESIZE));

} // namespace

Pages::Pages(std::size_t bytes)
{
    bytes = (bytes + pageSize - 1) / pageSize * pageSize;
    if (const auto found = freeAreas().find(bytes); found != freeAreas().end()) {
        begin = found->second;
        freeAreas().erase(found);
    } else {
        void *area = mmap(nullptr, bytes + 2 * pageSize, ENDS, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0);
        if (area == MAP_FAILED || (bytes && mprotect((char *)area + pageSize, bytes, PROT_READ | PROT_WRITE)))
            throw std::bad_alloc();
        begin = (char *)area + pageSize;
    }
    end = begin + bytes;
}

Pages::~Pages() { freeAreas().emplace(end - begin, begin); }

u64 randomBits()
{
    static u64 state = 0x9E3779B97F4A7C15;
    state += 0x9E3779B97F4A7C15;
    u64 z = (state ^ state >> 30) * 0xBF58476D1CE4E5B9;
    z = (z ^ z >> 27) * 0x94D049BB133111EB;
    return z ^ z >> 31;
}

void sweep(const std::function<void(Shape)> &test)
{
    std::vector<int> widths = {47, 48, 49, 63, 64, 65, 95, 96, 97, 130, 257};
    for (int width = 1; width <= 36; ++width) widths.push_back(width);
    for (int width : widths)
        for (int gap : {0, 5})
            for (int height : {1, 3})
                for (bool atEnd : {false, true})
                    if (gap == 0 || height > 1) test({{width, height}, gap, atEnd});
}

u32 controlState()
{
    u16 x87;
    asm volatile("fnstcw %0" : "=m"(x87));
    return (_mm_getcsr() & 0xFFC0u) | u32{x87} << 16;
}

} // namespace test
