#include "filter/Bilateral.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "core/control.h"
#include "core/known.h"
#include "core/vec.h"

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
    Vec<double> p = all(1. / 6227020800);
    for (double c : {1. / 479001600, 1. / 39916800, 1. / 3628800, 1. / 362880, 1. / 40320, 1. / 5040, 1. / 720,
                     1. / 120, 1. / 24, 1. / 6, .5, 1., 1.})
        p = fma(p, r, all(c));
    return (Vec<double>)((Vec<s64>)p + ((Vec<s64>)t << 52));
}

/// How the kernel gets at pixels: as planes of W, for every type and layout.
template <class W>
struct PixelPlanes {
    const void *image;
    /// n pixels of row y of the windows, from column x on, to planes that lie `stride` apart.
    void (*load)(const void *image, ptrdiff_t y, ptrdiff_t x, ptrdiff_t n, W *to, ptrdiff_t stride);
    /// n results, each the quotient of a channel's sum and the last one. Whole vectors of sums can be read.
    void (*store)(const void *image, ptrdiff_t y, ptrdiff_t x, ptrdiff_t n, const W *const *sums);
};

/// Means of C planes, all with the same weights.
template <class W, int C, bool squared>
class Weighing {
public:
    Weighing(const Gaussians &g, const PixelPlanes<W> &planes) :
        planes(planes), r(g.reach), disk(g.disk), far(W((g.disk ? 50 : 70) * std::max(g.range, 0.))),
        range(W(std::max(-0.5 / std::log(2) / g.range, double(std::numeric_limits<W>::lowest())))),
        space(W(-0.5 / std::log(2) / g.space)), least(W((g.disk ? -25 : -50) / std::log(2)))
    {
    }

    void run(ptrdiff_t width, ptrdiff_t height)
    {
        const ptrdiff_t lines = (r + 1) * (2 * C + 1) + 2 * r + 1, spare = 4 * r + 4 * v,
                        most = r < 64 ? (room / lines / 16 * 16 - spare) / 16 * 16 : 0;
        if (most >= 64) inPairs(width, height, most, spare);
        else oneByOne(width, height);
    }

private:
    static constexpr int v = lanes<W>;
    static constexpr ptrdiff_t room = 65536 / sizeof(W);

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
    [[gnu::always_inline]] void begin(const W *const *pixels, W *const *sums, ptrdiff_t n) const
    {
        for (ptrdiff_t x = 0; x < n; x += v) {
            Vec<W> total = all(W(1));
            each<C>([&](int k) {
                const Vec<W> c = load(pixels[k] + x);
                store(sums[k] + x, c);
                if (!disk) total += c * W(0);
            });
            store(sums[C] + x, total);
        }
    }

    /// Every weight serves both of its pixels: a row that enters is paired with itself and with each of the r rows
    /// above it. After that the row r above it is complete. A ring of r + 1 rows holds their planes and sums.
    void inPairs(ptrdiff_t width, ptrdiff_t height, ptrdiff_t most, ptrdiff_t spare)
    {
        std::fill(memory, memory + room, W(0));
        const ptrdiff_t tile = std::min(most, (width + v - 1) / v * v), stride = (tile + spare + 15) / 16 * 16;
        W *const weights = memory + (r + 1) * (2 * C + 1) * stride + r + v;
        struct Lines {
            const W *pixels[C];
            W *sums[C + 1];
        };
        const auto linesOf = [&](ptrdiff_t y) {
            Lines lines;
            W *const first = memory + y % (r + 1) * (2 * C + 1) * stride + r + v;
            each<C>([&](int k) { lines.pixels[k] = first + k * stride; });
            each<C + 1>([&](int k) { lines.sums[k] = first + (C + k) * stride; });
            return lines;
        };
        for (ptrdiff_t left = 0; left < width; left += tile) {
            const ptrdiff_t n = std::min(tile, width - left);
            for (ptrdiff_t y = 0; y < height + 2 * r; ++y) {
                const Lines low = linesOf(y);
                planes.load(planes.image, y, left, n + 2 * r, (W *)low.pixels[0], stride);
                begin(low.pixels, low.sums, n + 2 * r);
                for (ptrdiff_t dy = 0; dy <= std::min(r, y); ++dy)
                    if (const ptrdiff_t m = reachAt(dy); m >= 0) pair(low, linesOf(y - dy), dy, m, n, weights, stride);
                if (y < 2 * r) continue;
                const Lines done = linesOf(y - r);
                const W *sums[C + 1];
                each<C + 1>([&](int k) { sums[k] = done.sums[k] + r; });
                planes.store(planes.image, y - 2 * r, left, n, sums);
            }
        }
    }

    /// A row and the one dy above it, up to m columns apart: first along the lower one, keeping the weights, then with
    /// these along the upper one.
    template <class Lines>
    [[gnu::noinline]] void pair(const Lines low, const Lines high, ptrdiff_t dy, ptrdiff_t m, ptrdiff_t n, W *weights,
                                ptrdiff_t stride) const
    {
        const ptrdiff_t first = dy ? -m : 1;
        W exponents[129];
        for (ptrdiff_t i = -m; i <= m; ++i) exponents[64 + i] = space * W(i * i + dy * dy);
        for (ptrdiff_t x = r - m; x < r + n + m; x += v) {
            Vec<W> c[C], sum[C + 1];
            each<C>([&](int k) { c[k] = load(low.pixels[k] + x); });
            each<C + 1>([&](int k) { sum[k] = load(low.sums[k] + x); });
            W *w = weights + x;
            for (ptrdiff_t dx = first; dx <= m; ++dx, w += stride) {
                Vec<W> other[C], d[C];
                each<C>([&](int k) { other[k] = load(high.pixels[k] + x + dx), d[k] = other[k] - c[k]; });
                const Vec<W> e = weight(d, all(exponents[64 + dx]));
                store(w, e);
                sum[C] += e;
                each<C>([&](int k) { sum[k] = fma(e, other[k], sum[k]); });
            }
            each<C + 1>([&](int k) { store(low.sums[k] + x, sum[k]); });
        }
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
    void oneByOne(ptrdiff_t width, ptrdiff_t height)
    {
        constexpr ptrdiff_t tile = 64, segment = 512, stride = tile + 16, rowStride = segment + tile + 32;
        W *const centre = memory, *const row = centre + C * stride, *const first = row + C * rowStride;
        const W *pixels[C];
        W *sums[C + 1];
        each<C>([&](int k) { pixels[k] = centre + k * stride; });
        each<C + 1>([&](int k) { sums[k] = first + k * stride; });
        for (ptrdiff_t left = 0; left < width; left += tile)
            for (ptrdiff_t y = 0; y < height; ++y) {
                const ptrdiff_t n = std::min(tile, width - left);
                std::fill(memory, first + (C + 1) * stride, W(0));
                planes.load(planes.image, y + r, left + r, n, centre, stride);
                begin(pixels, sums, n);
                for (ptrdiff_t dy = -r; dy <= r; ++dy) {
                    const ptrdiff_t m = reachAt(dy);
                    for (ptrdiff_t from = -m; from <= m; from += segment) {
                        const ptrdiff_t to = std::min(from + segment - 1, m);
                        planes.load(planes.image, y + r + dy, left + r + from, n + to - from, row, rowStride);
                        addSegment(pixels, sums, row, rowStride, n, dy, from, to);
                    }
                }
                const W *done[C + 1];
                each<C + 1>([&](int k) { done[k] = sums[k]; });
                planes.store(planes.image, y, left, n, done);
            }
    }

    [[gnu::noinline]] void addSegment(const W *const *pixels, W *const *sums, const W *row, ptrdiff_t stride,
                                      ptrdiff_t n, ptrdiff_t dy, ptrdiff_t from, ptrdiff_t to) const
    {
        for (ptrdiff_t x = 0; x < n; x += v) {
            Vec<W> c[C], sum[C + 1];
            each<C>([&](int k) { c[k] = load(pixels[k] + x); });
            each<C + 1>([&](int k) { sum[k] = load(sums[k] + x); });
            for (ptrdiff_t dx = from; dx <= to; ++dx) {
                if (!dx && !dy) continue;
                Vec<W> other[C], d[C];
                each<C>([&](int k) { other[k] = load(row + k * stride + x + dx - from), d[k] = other[k] - c[k]; });
                const Vec<W> e = weight(d, all(space * W(dx * dx + dy * dy)));
                sum[C] += e;
                each<C>([&](int k) { sum[k] = fma(e, other[k], sum[k]); });
            }
            each<C + 1>([&](int k) { store(sums[k] + x, sum[k]); });
        }
    }

    const PixelPlanes<W> planes;
    const ptrdiff_t r;
    const bool disk;
    const W far, range, space, least; // the last three for powers of 2
    alignas(64) W memory[room];
};

template <class T>
using WeightOf = std::conditional_t<std::is_same_v<T, double>, double, float>;

/// A channel as a plane.
template <class T, class W>
void loadPlane(const T *s, ptrdiff_t n, W *to)
{
    ptrdiff_t x = 0;
    for (; x + lanes<W> <= n; x += lanes<W>) store(to + x, loadAs<W>(s + x));
    for (; x < n; ++x) to[x] = W(get(s + x));
}
/// Pixels of three channels as planes.
template <class T, class W>
void loadPixels(const T *s, ptrdiff_t n, W *to, ptrdiff_t stride)
{
    ptrdiff_t x = 0;
    if constexpr (sizeof(T) == 1) {
        static constexpr s8 first[32] = {0, -1, -1, -1, 3, -1, -1, -1, 6, -1, -1, -1, 9, -1, -1, -1,
                                         0, -1, -1, -1, 3, -1, -1, -1, 6, -1, -1, -1, 9, -1, -1, -1};
        for (; x + 10 <= n; x += 8) { // reads 28 bytes
            const Vec<u8> pixels = halves(s + 3 * x, s + 3 * x + 12);
            each<3>([&](int c) {
                const auto order = addSat((Vec<u8>)load(first), (Vec<u8>)all(s32(c)));
                store(to + c * stride + x, toFloat((Vec<s32>)shuffle(pixels, order)));
            });
        }
    }
    for (; x < n; ++x)
        for (int c = 0; c < 3; ++c) to[c * stride + x] = W(get(s + 3 * x + c));
}

/// Eight bytes, or a vector of floats.
template <class T, class W>
auto quotients(const W *sum, const W *total)
{
    const Vec<W> q = load(sum) / load(total);
    if constexpr (sizeof(T) == 1) return min(max(rounded(q), Vec<s32>{}), all(s32{255}));
    else return q;
}

/// One of several sums as a plane.
template <class T, class W>
void storePlane(T *d, ptrdiff_t n, const W *sum, const W *total)
{
    for (ptrdiff_t x = 0; x < n; x += lanes<W>) {
        T results[32 / sizeof(T)];
        if constexpr (sizeof(T) == 1)
            store(results, join<T>(quotients<T>(sum + x, total + x), Vec<s32>{}, Vec<s32>{}, Vec<s32>{}));
        else store(results, quotients<T>(sum + x, total + x));
        if (n - x >= lanes<W>) std::memcpy(d + x, results, lanes<W> * sizeof(T)); // a few instructions
        else std::memcpy(d + x, results, std::size_t(n - x) * sizeof(T));
    }
}
template <class T, class W>
void storePixels(T *d, ptrdiff_t n, const W *const *sums)
{
    constexpr int written = lanes<W> + (sizeof(T) == 1 ? 2 : 0); // pixels, and parts of them
    for (ptrdiff_t x = 0; x < n; x += lanes<W>) {
        T rest[3 * written], *const pixels = n - x >= written ? d + 3 * x : rest;
        if constexpr (sizeof(T) == 1) {
            const auto byte = [&](int k) { return quotients<T>(sums[k] + x, sums[3] + x); };
            storeThrees(pixels, (Vec<u8>)(byte(0) | byte(1) << 8 | byte(2) << 16));
        } else {
            each<3>([&](int k) {
                const auto q = quotients<T>(sums[k] + x, sums[3] + x);
                for (int i = 0; i < lanes<W>; ++i) put(pixels + 3 * i + k, q[i]);
            });
        }
        if (pixels == rest)
            std::memcpy(d + 3 * x, rest, std::size_t(std::min<ptrdiff_t>(n - x, lanes<W>)) * 3 * sizeof(T));
    }
}

template <int C, class W>
void weigh(const Gaussians &g, const PixelPlanes<W> &planes, ImageRect part)
{
    const FloatControl control = quietControl();
    if (C == 3 && g.squared) Weighing<W, C, true>(g, planes).run(part.width, part.height);
    else Weighing<W, C, false>(g, planes).run(part.width, part.height);
}

} // namespace

template <int C, class T>
void own::bilateral(const Gaussians &g, const Bordered &source, Rows<T> dst, Bordered::Room room)
{
    using W = WeightOf<T>;
    struct Part {
        Rows<const T> windows;
        Rows<T> dst;
    };
    source.inParts<T, C>(room, false, [&](Rows<const T> windows, ImageRect part) {
        const Part image{windows, {dst(part.y) + C * ptrdiff_t{part.x}, dst.step}};
        const auto load = [](const void *p, ptrdiff_t y, ptrdiff_t x, ptrdiff_t n, W *to, ptrdiff_t stride) {
            const T *const s = ((const Part *)p)->windows(y) + C * x;
            if constexpr (C == 1) loadPlane(s, n, to);
            else loadPixels(s, n, to, stride);
        };
        const auto store = [](const void *p, ptrdiff_t y, ptrdiff_t x, ptrdiff_t n, const W *const *sums) {
            T *const d = ((const Part *)p)->dst(y) + C * x;
            if constexpr (C == 1) storePlane(d, n, sums[0], sums[1]);
            else storePixels(d, n, sums);
        };
        weigh<C, W>(g, {&image, load, store}, part);
    });
}

template <class T>
void own::bilateral(const Gaussians &g, const Bordered &source, const Rows<const T> (&planes)[3],
                    const Rows<T> (&dst)[3], Bordered::Room room)
{
    using W = WeightOf<T>;
    struct Part {
        const Rows<const T> (&windows)[3];
        const Rows<T> (&dst)[3];
        ImageRect part;
    };
    source.planesInParts<T>(planes, room, [&](const Rows<const T>(&windows)[3], ImageRect part) {
        const Part image{windows, dst, part};
        const auto load = [](const void *p, ptrdiff_t y, ptrdiff_t x, ptrdiff_t n, W *to, ptrdiff_t stride) {
            for (int k = 0; k < 3; ++k) loadPlane(((const Part *)p)->windows[k](y) + x, n, to + k * stride);
        };
        const auto store = [](const void *p, ptrdiff_t y, ptrdiff_t x, ptrdiff_t n, const W *const *sums) {
            const Part &image = *(const Part *)p;
            for (int k = 0; k < 3; ++k)
                storePlane(image.dst[k](image.part.y + y) + image.part.x + x, n, sums[k], sums[3]);
        };
        weigh<3, W>(g, {&image, load, store}, part);
    });
}

#define AXOI_BILATERAL(T)                                                                                        \
    template void bilateral<1>(const Gaussians &, const Bordered &, Rows<T>, Bordered::Room);                    \
    template void bilateral<3>(const Gaussians &, const Bordered &, Rows<T>, Bordered::Room);                    \
    template void bilateral(const Gaussians &, const Bordered &, const Rows<const T>(&)[3], const Rows<T>(&)[3], \
                            Bordered::Room);
AXOI_BILATERAL(u8)
AXOI_BILATERAL(float)
AXOI_BILATERAL(double)
