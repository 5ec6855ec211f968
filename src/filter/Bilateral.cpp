#include "filter/Bilateral.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

#include "core/control.h"
#include "core/walk.h"

using namespace own;

namespace {

template <class W>
using Bits = std::conditional_t<sizeof(W) == 4, s32, s64>;

/// 2^x, for x from -120 to 0.
Vec<float> power2(Vec<float> x)
{
    constexpr float magic = 12582912; // adding it rounds to an integer, in the lowest bits
    const Vec<float> t = x + magic, r = x - (t - magic);
    Vec<float> p = all(0.00132669749f);
    for (float c : {0.0096658786f, 0.0555066561f, 0.240223586f, 0.693147098f, 1.f}) p = fma(p, r, all(c));
    return (Vec<float>)((Vec<s32>)p + ((Vec<s32>)t << 23));
}
Vec<double> power2(Vec<double> x)
{
    constexpr double magic = 6755399441055744;
    const Vec<double> t = x + magic, r = (x - (t - magic)) * 0.6931471805599453;
    // Quotients that aren't constexpr are computed each time, as the caller rounds.
    static constexpr double series[] = {
        1. / 6227020800, 1. / 479001600, 1. / 39916800, 1. / 3628800, 1. / 362880, 1. / 40320, 1. / 5040,
        1. / 720,        1. / 120,       1. / 24,       1. / 6,       .5,          1.,         1.};
    Vec<double> p = all(series[0]);
    for (std::size_t i = 1; i < std::size(series); ++i) p = fma(p, r, all(series[i]));
    return (Vec<double>)((Vec<s64>)p + ((Vec<s64>)t << 52));
}

/// How the kernel gets at pixels: as planes of W, for every type and layout.
template <class W>
struct PixelPlanes {
    static constexpr ptrdiff_t room = 65536 / sizeof(W); // for planes and their sums

    const void *task;
    /// n pixels of row y from column x on, also beyond the image, to planes that lie `stride` apart. Writes whole
    /// vectors.
    void (*load)(const void *task, ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, W *to, ptrdiff_t stride);
    /// n results, each the quotient of a channel's sum and the last one. Whole vectors of sums can be read.
    void (*store)(const void *task, ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, const W *const *sums);
};

/// Means of C planes, all with the same weights.
template <class W, int C, bool squared>
class Weighing {
public:
    Weighing(const Gaussians &g, const PixelPlanes<W> &planes) :
        planes(planes), r(g.reach), disk(g.disk), far(W((g.disk ? 50 : 70) * std::max(g.range, 0.))),
        range(W(std::max(half / g.range, double(std::numeric_limits<W>::lowest())))),
        space(W(half / (g.space ? g.space : 0.))), // -0 is 0, too
        least(g.disk ? limit : 2 * limit)
    {
    }

    void run(Area size)
    {
        const ptrdiff_t lines = (r + 1) * (2 * C + 1) + 2 * r + 1, spare = 4 * r + 4 * v,
                        most = r < 64 ? (room / lines / 16 * 16 - spare) / 16 * 16 : 0;
        std::fill(memory, memory + room, W(0));
        if (most >= 64) inPairs(size, most, spare);
        else oneByOne(size);
    }

private:
    static constexpr int v = lanes<W>;
    static constexpr double half = -0.5 / std::numbers::ln2;
    static constexpr W limit = W(-25 / std::numbers::ln2);
    static constexpr ptrdiff_t room = PixelPlanes<W>::room, segment = 512; // columns whose pixels are added together

    struct Lines {
        Lines(W *first, ptrdiff_t stride)
        {
            each<C>([&](int k) { pixels[k] = first + k * stride; });
            each<C + 1>([&](int k) { sums[k] = first + (C + k) * stride; });
        }
        W *pixels[C], *sums[C + 1];
    };

    /// The columns each way that weigh anything in the row dy further, or -1.
    ptrdiff_t reachAt(ptrdiff_t dy) const
    {
        ptrdiff_t m = r;
        if (disk)
            while (m * m + dy * dy > r * r) --m;
        while (m >= 0 && (m || dy) && !(space * W(m * m + dy * dy) > least)) --m;
        return m;
    }

    /// From the differences of the channels.
    [[gnu::always_inline]] Vec<W> weight(const Vec<W> *d, Vec<W> exponent) const
    {
        Vec<W> q;
        if constexpr (C == 1) {
            q = d[0] * d[0];
        } else if constexpr (squared) {
            q = fma(d[0], d[0], fma(d[1], d[1], d[2] * d[2]));
        } else {
            const auto magnitude = [](Vec<W> x) {
                return (Vec<W>)((Vec<Bits<W>>)x & std::numeric_limits<Bits<W>>::max());
            };
            q = magnitude(d[0]) + magnitude(d[1]) + magnitude(d[2]);
            q *= q;
        }
        return (Vec<W>)((Vec<Bits<W>>)power2(fma(q, all(range), exponent)) & (Vec<Bits<W>>)(q < far));
    }

    /// The sums begin with the pixels themselves, which weigh 1. In a square window, one that is no number makes none
    /// of any channel.
    [[gnu::always_inline]] void begin(const Lines &lines, ptrdiff_t n) const
    {
        for (ptrdiff_t x = 0; x < n; x += v) {
            Vec<W> total = all(W(1));
            each<C>([&](int k) {
                const Vec<W> c = load(lines.pixels[k] + x);
                store(lines.sums[k] + x, c);
                if (!disk) total += c * W(0);
            });
            store(lines.sums[C] + x, total);
        }
    }

    /// Adds the pixels of a row dy further, from `first` to `last` columns further on, to the sums of those from x to
    /// `end`. Keeps the weights, in a line for each of these columns, or with a `stride` of 0 not at all. `others` are
    /// the pixels `first` columns further.
    [[gnu::noinline]] void add(const Lines lines, ptrdiff_t x, ptrdiff_t end, const W *others, ptrdiff_t otherStride,
                               ptrdiff_t dy, ptrdiff_t first, ptrdiff_t last, W *weights, ptrdiff_t stride) const
    {
        W exponents[segment];
        for (ptrdiff_t dx = first; dx <= last; ++dx) exponents[dx - first] = space * W(dx * dx + dy * dy);
        for (; x < end; x += v) {
            Vec<W> c[C], sum[C + 1];
            each<C>([&](int k) { c[k] = load(lines.pixels[k] + x); });
            each<C + 1>([&](int k) { sum[k] = load(lines.sums[k] + x); });
            W *w = weights + x;
            for (ptrdiff_t i = 0; i <= last - first; ++i, w += stride) {
                Vec<W> other[C], d[C];
                each<C>([&](int k) { other[k] = load(others + k * otherStride + x + i), d[k] = other[k] - c[k]; });
                const Vec<W> e = weight(d, all(exponents[i]));
                store(w, e);
                sum[C] += e;
                each<C>([&](int k) { sum[k] = fma(e, other[k], sum[k]); });
            }
            each<C + 1>([&](int k) { store(lines.sums[k] + x, sum[k]); });
        }
    }

    /// Every weight serves both of its pixels: a row that enters is paired with itself and with each of the r rows
    /// above it. After that the row r above it is complete. A ring of r + 1 rows holds their planes and sums.
    void inPairs(Area size, ptrdiff_t most, ptrdiff_t spare)
    {
        const ptrdiff_t tile = std::min(most, (size.width + v - 1) / v * v), stride = (tile + spare + 15) / 16 * 16;
        const auto linesOf = [&](ptrdiff_t y) {
            return Lines(memory + y % (r + 1) * (2 * C + 1) * stride + r + v, stride);
        };
        for (ptrdiff_t left = 0; left < size.width; left += tile) {
            const ptrdiff_t n = std::min(tile, size.width - left);
            for (ptrdiff_t y = 0; y < size.height + 2 * r; ++y) {
                const Lines low = linesOf(y);
                planes.load(planes.task, left - r, y - r, n + 2 * r, low.pixels[0], stride);
                begin(low, n + 2 * r);
                for (ptrdiff_t dy = 0; dy <= std::min(r, y); ++dy)
                    if (const ptrdiff_t m = reachAt(dy); m >= 0) pair(low, linesOf(y - dy), dy, m, n, stride);
                if (y < 2 * r) continue;
                const Lines done = linesOf(y - r);
                const W *sums[C + 1];
                each<C + 1>([&](int k) { sums[k] = done.sums[k] + r; });
                planes.store(planes.task, left, y - 2 * r, n, sums);
            }
        }
    }

    /// A row and the one dy above it, up to m columns apart: first along the lower one, keeping the weights, then with
    /// these along the upper one.
    [[gnu::noinline]] void pair(const Lines low, const Lines high, ptrdiff_t dy, ptrdiff_t m, ptrdiff_t n,
                                ptrdiff_t stride)
    {
        const ptrdiff_t first = dy ? -m : 1;
        W *const weights = memory + (r + 1) * (2 * C + 1) * stride + r + v;
        add(low, r - m, r + n + m, high.pixels[0] + first, stride, dy, first, m, weights, stride);
        for (ptrdiff_t x = r; x < r + n; x += v) {
            Vec<W> sum[C + 1];
            each<C + 1>([&](int k) { sum[k] = load(high.sums[k] + x); });
            const W *w = weights + x;
            for (ptrdiff_t dx = first; dx <= m; ++dx, w += stride) {
                const Vec<W> e = load(w - dx);
                sum[C] += e;
                each<C>([&](int k) { sum[k] = fma(e, load(low.pixels[k] + x - dx), sum[k]); });
            }
            each<C + 1>([&](int k) { store(high.sums[k] + x, sum[k]); });
        }
    }

    /// Windows too large for that: one neighbouring row after another, in segments.
    void oneByOne(Area size)
    {
        constexpr ptrdiff_t tile = 64, stride = tile + 16, rowStride = segment + tile + 32;
        const Lines lines(memory, stride);
        W *const weights = memory + (2 * C + 1) * stride, *const row = weights + stride;
        for (ptrdiff_t left = 0; left < size.width; left += tile)
            for (ptrdiff_t y = 0; y < size.height; ++y) {
                const ptrdiff_t n = std::min(tile, size.width - left);
                planes.load(planes.task, left, y, n, lines.pixels[0], stride);
                begin(lines, n);
                const auto addRow = [&](ptrdiff_t dy, ptrdiff_t from, ptrdiff_t to) {
                    for (ptrdiff_t first = from; first <= to; first += segment) {
                        const ptrdiff_t last = std::min(first + segment - 1, to);
                        planes.load(planes.task, left + first, y + dy, n + last - first, row, rowStride);
                        add(lines, 0, n, row, rowStride, dy, first, last, weights, 0);
                    }
                };
                for (ptrdiff_t dy = -r; dy <= r; ++dy) {
                    const ptrdiff_t m = reachAt(dy);
                    addRow(dy, -m, dy ? m : -1);
                    if (!dy) addRow(dy, 1, m);
                }
                planes.store(planes.task, left, y, n, lines.sums);
            }
    }

    const PixelPlanes<W> planes;
    const ptrdiff_t r;
    const bool disk;
    const W far, range, space, least; // the last three for powers of 2
    alignas(64) W memory[room];
};

/// n pixels as planes. They pass through a copy, which goes on beyond the image and has room for whole vectors.
template <int C, class T, class W>
void loadPixels(const Bordered &source, ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, W *to, ptrdiff_t stride)
{
    T pixels[PixelPlanes<W>::room / (2 * C + 2) * C + 32];
    Bordered::copyPixels<C * sizeof(T)>(source, x, y, n, 1, (char *)pixels);
    std::memset(pixels + n * C, 0, 32 * sizeof(T));
    const T *s = pixels;
    for (const W *const end = to + n; to < end; to += lanes<W>, s += lanes<W> * C)
        if constexpr (C == 1) {
            store(to, loadAs<W>(s));
        } else if constexpr (sizeof(T) == 1) {
            static constexpr s8 first[32] = {0, -1, -1, -1, 3, -1, -1, -1, 6, -1, -1, -1, 9, -1, -1, -1,
                                             0, -1, -1, -1, 3, -1, -1, -1, 6, -1, -1, -1, 9, -1, -1, -1};
            const Vec<u8> eight = halves(s, s + 12);
            each<C>([&](int c) {
                const auto order = addSat((Vec<u8>)load(first), (Vec<u8>)all(s32(c)));
                store(to + c * stride, toFloat((Vec<s32>)shuffle(eight, order)));
            });
        } else {
            for (int i = 0; i < lanes<W>; ++i)
                for (int c = 0; c < C; ++c) to[c * stride + i] = s[i * C + c];
        }
}

/// The quotients of C channels as pixels.
template <int C, class T, class W>
void storePixels(T *dst, ptrdiff_t n, const W *const *sums, const W *totals)
{
    T pixels[PixelPlanes<W>::room / (2 * C + 2) * C + 32], *to = pixels;
    for (ptrdiff_t x = 0; x < n; x += lanes<W>, to += lanes<W> * C) {
        const auto quotient = [&](int c) { return load(sums[c] + x) / load(totals + x); };
        if constexpr (sizeof(T) == 1) {
            const auto byte = [&](int c) { return c < C ? rounded(quotient(c)) : Vec<s32>{}; };
            const auto planes = narrow<u8>(narrow<s16>(byte(0), byte(1)), narrow<s16>(byte(2), Vec<s32>{}));
            const auto order = C == 1 ? _mm_setr_epi8(0, 1, 2, 3, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1)
                                      : _mm_setr_epi8(0, 4, 8, 1, 5, 9, 2, 6, 10, 3, 7, 11, -1, -1, -1, -1);
            storeHalves(to, to + 4 * C, shuffle(planes, (Vec<u8>)_mm256_broadcastsi128_si256(order)));
        } else {
            each<C>([&](int c) {
                const auto q = quotient(c);
                for (int i = 0; i < lanes<W>; ++i) to[i * C + c] = q[i];
            });
        }
    }
    std::memcpy(dst, pixels, std::size_t(n) * C * sizeof(T));
}

} // namespace

template <int C, int Planes, class T>
void own::bilateral(const BilateralTask<T> &task)
{
    using W = std::conditional_t<std::is_same_v<T, double>, double, float>;
    constexpr int channels = C * Planes;
    const auto load = [](const void *task, ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, W *to, ptrdiff_t stride) {
        const auto &f = *(const BilateralTask<T> *)task;
        const Window window({2 * f.weights.reach + 1, 2 * f.weights.reach + 1});
        for (int p = 0; p < Planes; ++p)
            loadPixels<C, T>({f.src[p], f.srcStep[p], f.size, window, f.border, f.constant + p}, x, y, n,
                             to + p * stride, stride);
    };
    const auto store = [](const void *task, ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, const W *const *sums) {
        const auto &f = *(const BilateralTask<T> *)task;
        for (int p = 0; p < Planes; ++p)
            storePixels<C>(Rows{f.dst[p], f.dstStep[p]}(y) + x * C, n, sums + p, sums[channels]);
    };
    const PixelPlanes<W> planes{&task, load, store};
    const FloatControl control = quietControl();
    if (channels == 3 && task.weights.squared) Weighing<W, channels, true>(task.weights, planes).run(task.size);
    else Weighing<W, channels, false>(task.weights, planes).run(task.size);
}

#define AXOI_BILATERAL(T)                                         \
    template void own::bilateral<1, 1>(const BilateralTask<T> &); \
    template void own::bilateral<3, 1>(const BilateralTask<T> &); \
    template void own::bilateral<1, 3>(const BilateralTask<T> &);
AXOI_BILATERAL(u8)
AXOI_BILATERAL(float)
AXOI_BILATERAL(double)
