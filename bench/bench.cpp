/*
 * Collects the registered functions and times them at two image sizes, printing the median time
 * and the median ratio to a memory operation of similar traffic. Bench constructors fill the list
 * during static initialisation, before main walks through it. For a chosen entry, measure prepares
 * the function and its yardstick once, so buffers are allocated outside the timings, and then runs
 * the two alternately.
 */
#include "bench.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <vector>

#include <immintrin.h>

namespace bench {

namespace {

struct Entry {
    std::string name;
    Traffic traffic;
    std::function<std::function<void()>(ImageSize)> prepare;
};

// Bench objects in several source files are constructed in no fixed order between files. A local
// static is created on the first call, so the list exists for whichever comes first.
std::vector<Entry> &entries()
{
    static std::vector<Entry> all;
    return all;
}

// Returns the average time of one call; times must be at least 1.
double seconds(const std::function<void()> &run, int times)
{
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < times; ++i) run();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() / times;
}

/// What a run is compared with: copying as many bytes as it reads and writes, or reading them.
std::function<void()> yardstick(Traffic traffic, ImageSize size)
{
    const double pixels = double(size.width) * size.height;
    if (traffic.written > 0) {
        // A copy both reads and writes each byte, hence the half. Reading 2 bytes and writing 1
        // for each pixel of 640x480 compares with copying 460800 bytes.
        const auto bytes = std::size_t(pixels * (traffic.read + traffic.written) / 2);
        return
            [bytes, from = randomBytes(bytes), to = randomBytes(bytes)] { std::memcpy(to.get(), from.get(), bytes); };
    }
    // Rounded down to whole steps of the loop below, which reads four vectors of 32 bytes at a
    // time.
    const auto bytes = std::size_t(pixels * traffic.read) / 128 * 128;
    return [bytes, from = randomBytes(bytes)] {
        // Reading through __m256i pointers needs 32-byte alignment, which the 64-byte alignment
        // from randomBytes covers.
        const auto *p = static_cast<const __m256i *>(from.get()), *end = p + bytes / 32;
        __m256i a{}, b{}, c{}, d{};
        for (; p < end; p += 4) a |= p[0], b |= p[1], c |= p[2], d |= p[3];
        // The volatile result makes the loads count as needed; without it the compiler could drop
        // the loop.
        const volatile auto kept = _mm256_movemask_epi8(a | b | c | d);
        (void)kept;
    };
}

void measure(const Entry &entry, ImageSize size)
{
    const auto run = entry.prepare(size), other = yardstick(entry.traffic, size);
    run(), other(); // touches all pages
    // Aims at samples of about a millisecond: a call of 50 us is repeated 20 times, and one of 5
    // ms runs once. The limit of 1000 also catches calls too short for the clock to see.
    const int times = int(std::clamp(0.001 / seconds(run, 1), 1.0, 1000.0)),
              otherTimes = int(std::clamp(0.001 / seconds(other, 1), 1.0, 1000.0));
    std::vector<double> time, ratio;
    for (int i = 0; i < 41; ++i) { // in turns, so that both meet the same disturbances
        const double a = seconds(run, times), b = seconds(other, otherTimes);
        time.push_back(a), ratio.push_back(a / b);
    }
    const auto median = [](std::vector<double> &v) {
        // Index 20 is the middle of the 41 samples, so the two numbers have to change together.
        // The elements are reordered, which does no harm once sampling is over.
        return std::nth_element(v.begin(), v.begin() + 20, v.end()), v[20];
    };
    // The ratio is the median of the ratios of neighbouring samples, not the ratio of two medians.
    std::printf("%-40s %4dx%-4d %9.1f us %6.2f\n", entry.name.c_str(), size.width, size.height, median(time) * 1e6,
                median(ratio));
}

} // namespace

// The Bench object keeps nothing itself; its construction adds the entry.
Bench::Bench(std::string name, Traffic traffic, std::function<std::function<void()>(ImageSize)> prepare)
{
    entries().push_back({std::move(name), traffic, std::move(prepare)});
}

// The generator starts from the same state on each call, so contents repeat from run to run, and
// blocks of equal size hold equal bytes.
std::shared_ptr<void> randomBytes(std::size_t bytes)
{
    // Rounded up to a multiple of the alignment, as aligned_alloc expects: 100 bytes become 128.
    const std::size_t whole = (bytes + 63) / 64 * 64;
    const auto memory = static_cast<uint32_t *>(std::aligned_alloc(64, whole));
    uint32_t state = 1;
    for (std::size_t i = 0; i < whole / 4; ++i) {
        state = state * 1664525 + 1013904223;
        // The low bits of such a generator repeat after short periods, so the high half is mixed
        // into them.
        memory[i] = state ^ state >> 16;
    }
    return {memory, std::free};
}

} // namespace bench

/// The arguments choose functions by parts of their names.
int main(int count, char **words)
{
    // Without arguments all entries run; otherwise an entry runs if its name contains at least one
    // of the words, with case respected.
    std::printf("%-40s %9s %12s %6s\n", "function", "size", "time", "ratio");
    for (const auto &entry : bench::entries())
        if (count == 1 ||
            std::any_of(words + 1, words + count, [&](auto w) { return entry.name.find(w) != std::string::npos; }))
            for (ImageSize size : {ImageSize{640, 480}, ImageSize{3840, 2160}}) measure(entry, size);
}
