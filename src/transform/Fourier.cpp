#include "transform/Fourier.h"

#include <algorithm>
#include <bit>
#include <cmath>

#include "transform/FourierPasses.h"

using namespace own;

namespace {

// ---------------------------------------------------------------- making a plan

/// Roots exp(-2 pi i k / n) for any k: products of the entries of a few short tables, one for each digit of k.
class Circle {
public:
    explicit Circle(s64 n) : n(n)
    {
        const int width = std::bit_width(u64(n - 1)), digits = std::max((width + 7) / 8, 2);
        bits = (width + digits - 1) / digits;
        for (int d = 0; d < digits; ++d)
            for (s64 i = 0; i < s64{1} << bits && i << d * bits < n; ++i) {
                const double x = 2 * 3.14159265358979323846 * double(i << d * bits) / double(n);
                table[d][i] = {std::cos(x), -std::sin(x)};
            }
    }

    /// Writes the roots at k = from, from + step, ...
    void put(s64 from, s64 step, s64 count, Root *to) const
    {
        for (s64 i = 0; i < count; ++i) {
            const Exact r = at(from + i * step);
            to[i] = {rounded(r.re), rounded(r.im)};
        }
    }

    /// Writes them as blocks in the order of the lanes, `stride` floats from one to the next.
    void putBlocks(s64 from, s64 step, s64 count, float *to, ptrdiff_t stride = blockFloats) const
    {
        Exact lanes[8];
        for (int l = 0; l < 8; ++l) lanes[l] = at(step * laneOrder[l]);
        for (s64 i = 0; i < count; ++i, to += stride) {
            const Exact first = at(from + 8 * i * step);
            for (int l = 0; l < 8; ++l) {
                const Exact r = first * lanes[l];
                to[l] = rounded(r.re), to[l + 8] = rounded(r.im);
            }
        }
    }

private:
    struct Exact {
        double re, im;
        Exact operator*(Exact b) const { return {re * b.re - im * b.im, re * b.im + im * b.re}; }
    };

    Exact at(s64 k) const
    {
        k %= n;
        const s64 mask = (s64{1} << bits) - 1;
        Exact r = table[0][k & mask];
        for (int d = 1; k >>= bits; ++d) r = r * table[d][k & mask];
        return r;
    }
    static float rounded(double x) { return std::abs(x) < 1e-12 ? 0 : float(x); } // zeros are exact

    s64 n;
    int bits;
    Exact table[4][256];
};

/// Cuts n into lanes and the radices of their passes. False if what is left has too large a prime factor.
bool factor(FourierPlan &p)
{
    p.lanes = 8; // `joinLanes` takes eight blocks at a time
    while (p.lanes > 1 && (p.n % p.lanes || p.n / p.lanes < 8)) --p.lanes;
    p.run = p.n / p.lanes, p.passes = 0;

    // The first pass has no twiddles, so 16 suits it, unless a 2 would be left.
    int twos = std::countr_zero(u32(p.run));
    s32 rest = p.run >> twos;
    if (twos > 3 && twos != 5) p.radix[p.passes++] = 16, twos -= 4;
    while (twos > 0) {
        const int now = twos == 4 ? 2 : std::min(twos, 3);
        p.radix[p.passes++] = 1 << now, twos -= now;
    }
    for (int d = 3; rest > 1; d += 2) {
        if (d > mostSummed) return false;
        for (; rest % d == 0; rest /= d) p.radix[p.passes++] = d;
    }
    if (!p.passes) p.radix[p.passes++] = 1;
    return true;
}

/// The length of a convolution with a chirp of n values: at least 2 n - 1, a multiple of 64 with small factors.
s32 chirpLength(s64 n)
{
    for (s64 m = (2 * n + 62) / 64;; ++m) {
        s64 rest = m;
        for (int d : {2, 3, 5})
            while (rest % d == 0) rest /= d;
        if (rest == 1) return s32(64 * m);
    }
}

s32 complexLength(s32 length, Domain domain) { return domain == Domain::Real && length % 2 == 0 ? length / 2 : length; }

/// Lays out the tables behind the plan and returns the bytes of all. Fills them if there is memory.
s64 build(char *memory, s32 length, Domain domain, float *work)
{
    FourierPlan p{};
    s64 used = roundedUp(sizeof p);
    const auto take = [&]<class T>(T, u32 &distance, s64 count) {
        distance = u32(used), used += roundedUp(count * s64{sizeof(T)});
        return memory ? (T *)(memory + distance) : nullptr;
    };
    p.forwardScale = p.inverseScale = 1;
    p.length = length, p.n = complexLength(length, domain);
    const s64 n = p.n, whole = domain == Domain::Real ? length : n; // all roots are those of the sequence
    const Circle circle(memory ? whole : 1);
    const bool summed = factor(p);
    if (!summed) p.passes = 0, p.lanes = 1, p.run = p.n;

    for (s64 i = 0, m = 1; i < p.passes; m *= p.radix[i++]) { // m: the values that the passes before have joined
        const int r = p.radix[i], own = r > 16 ? r : 0;       // a large radix needs its own roots, which come first
        if (Root *w = take(Root{}, p.roots[i], own + (i ? (r - 1) * m : 0))) {
            circle.put(0, whole / r, own, w);
            for (s64 k = 0, step = whole / (r * m); i && k < m; ++k)
                circle.put(step * k, step * k, r - 1, w + own + (r - 1) * k);
        }
    }
    s32 *order = take(s32{}, p.order, p.run), *place = take(s32{}, p.place, p.run);
    if (memory) { // each pass takes its sequences one after another
        order[0] = 0;
        for (s32 i = 0, size = 1; i < p.passes; size *= p.radix[i++])
            for (s32 j = p.radix[i] - 1; j >= 0; --j)
                for (s32 k = 0; k < size; ++k) order[j * size + k] = j + p.radix[i] * order[k];
        for (s32 k = 0; k < p.run && !summed; ++k) order[k] = k;
        for (s32 k = 0; k < p.run; ++k) place[order[k]] = k;
    }
    if (summed) { // for eight frequencies at a time, of which the last may overlap those before
        const s64 eights = p.run / 8, last = std::max(p.run - 8, 0), stride = blockFloats * (p.lanes - 1);
        if (float *w = take(float{}, p.joint, stride * (eights + (p.run % 8 != 0))))
            for (s64 j = 1, step = whole / n; j < p.lanes; ++j, w += blockFloats) {
                circle.putBlocks(0, step * j, eights, w, stride);
                if (p.run % 8) circle.putBlocks(step * j * last, step * j, 1, w + stride * eights);
            }
    } else {
        const s32 m = chirpLength(n);
        Root *chirp = take(Root{}, p.chirp, n), *filter = take(Root{}, p.filter, m);
        char *inner = take(char{}, p.inner, build(nullptr, m, Domain::Complex, nullptr));
        if (memory) {
            const Circle half(2 * n);
            for (s64 k = 0; k < n; ++k) half.put(k * k, 0, 1, chirp + k);
            std::fill(chirp + n, chirp + roundedUp(n, 4), Root{}); // read by vectors
            std::fill_n(filter, m, Root{});
            for (s64 k = 0; k < n; ++k) filter[k] = filter[(m - k) % m] = {chirp[k].re, -chirp[k].im};
            FourierPlan &q = makePlan(inner, m, Domain::Complex, nullptr);
            q.forwardScale = 1 / float(m);
            transform(q, &filter->re, &filter->re, work, Direction::Forward);
            q.forwardScale = 1;
        }
    }
    if (domain == Domain::Real && length % 2 == 0)
        if (float *w = take(float{}, p.fold, blockFloats * (n / 16 + 1))) circle.putBlocks(1, 1, n / 16 + 1, w);
    if (memory) *(FourierPlan *)memory = p;
    return used;
}

// ---------------------------------------------------------------- one sequence

/// Four of the lanes of eight blocks as vectors, one for each lane.
[[gnu::always_inline]] inline void fourLanes(const float *x, Vec<float> *lanes)
{
    const auto quarter = [&](int l) { return _mm_loadu_ps(x + blockFloats * laneOrder[l]); };
    __m256 r[4];
    for (int i = 0; i < 4; ++i) r[i] = _mm256_insertf128_ps(_mm256_castps128_ps256(quarter(i)), quarter(i + 4), 1);
    const __m256 a = _mm256_unpacklo_ps(r[0], r[1]), b = _mm256_unpackhi_ps(r[0], r[1]);
    const __m256 c = _mm256_unpacklo_ps(r[2], r[3]), d = _mm256_unpackhi_ps(r[2], r[3]);
    lanes[0] = (Vec<float>)_mm256_shuffle_ps(a, c, 0x44), lanes[1] = (Vec<float>)_mm256_shuffle_ps(a, c, 0xEE);
    lanes[2] = (Vec<float>)_mm256_shuffle_ps(b, d, 0x44), lanes[3] = (Vec<float>)_mm256_shuffle_ps(b, d, 0xEE);
}

/// Joins the transforms in the lanes into one, eight frequencies of each at a time, which out(k, z) gets from k on, in
/// the order of the lanes. Those of the next lane follow `stride` values later. x holds them in the order of the lanes,
/// or in their own if the rows were planar.
template <int Lanes, bool Planar = false, class Out>
[[gnu::noinline]] void joinLanes(const FourierPlan &p, const float *x, ptrdiff_t stride, const Out &out, Next next = {})
{
    const float *w = p.table<float>(p.joint);
    const ptrdiff_t run = p.run;
    for (ptrdiff_t k = 0; k < run; k += 8, w += blockFloats * (Lanes - 1)) {
        for (ptrdiff_t line = 0; next.a && line < 64; line += 16)
            __builtin_prefetch(next.a + 8 * k + line), __builtin_prefetch(next.b + 8 * k + line);
        const ptrdiff_t first = std::max<ptrdiff_t>(0, std::min(k, run - 8));
        const float *at = x + blockFloats * first;
        Vec<float> re[8], im[8];
        fourLanes(at, re), fourLanes(at + 8, im), fourLanes(at + 4, re + 4), fourLanes(at + 12, im + 4);
        const auto lane = [&](int j) {
            const int at = Planar ? j : laneOrder[j];
            return Complex8{re[at], im[at]};
        };
        const auto root = [&](int j) { return loadBlock(w + blockFloats * (j - 1)); };
        dft<Lanes>(lane, root, [&](int q, Complex8 z) { out(first + stride * q, z); });
    }
}

/// Multiplies n complex values by roots, in whole vectors. The roundings are written out, since g++ 12 fuses such
/// products by itself where it makes vectors of them.
void multiply(float *z, const Root *roots, ptrdiff_t n)
{
    for (ptrdiff_t i = 0; i < 2 * n; i += 8) {
        const auto a = (__m256)load(z + i), b = (__m256)load(&roots->re + i),
                   turned = _mm256_movehdup_ps(a) * _mm256_permute_ps(b, 0xB1);
        store(z + i, (Vec<float>)_mm256_fmaddsub_ps(_mm256_moveldup_ps(a), b, turned));
    }
}

/// A transform as a convolution with exp(pi i k k / n), forward and unscaled.
template <class Value, class Put>
void convolve(const FourierPlan &p, Value value, Put put, float *work)
{
    const Root *chirp = p.table<Root>(p.chirp), *filter = p.table<Root>(p.filter);
    const FourierPlan &q = *p.table<FourierPlan>(p.inner);
    const auto z = (Root *)work;
    float *rest = work + 2 * ptrdiff_t{q.n};
    for (ptrdiff_t k = 0; k < p.n; ++k) z[k] = value(k);
    std::fill(z + p.n, z + q.n, Root{});
    multiply(work, chirp, p.n);
    transform(q, work, work, rest, Direction::Forward);
    multiply(work, filter, q.n);
    transform(q, work, work, rest, Direction::Inverse);
    multiply(work, chirp, p.n);
    for (ptrdiff_t k = 0; k < p.n; ++k) put(k, z[k]);
}

void transformScaled(const FourierPlan &p, const float *src, float *dst, float *work, Direction direction, float scale,
                     Next next = {})
{
    if (!p.passes) {
        const float sign = direction == Direction::Inverse ? -1.f : 1.f;
        const auto value = [=](ptrdiff_t k) { return Root{get(src + 2 * k), sign * get(src + 2 * k + 1)}; };
        const auto result = [=](ptrdiff_t k, Root z) { put((Root *)dst + k, {z.re * scale, z.im * sign * scale}); };
        return convolve(p, value, result, work);
    }
    const auto run = [&](float *x) {
        const auto from = [&](const auto &in) { passes(p, p.passes - 1, p.table<s32>(p.order), p.run, in, x); };
        if (p.lanes == 8) from(ComplexRows(src, 64, direction));
        else from(ShortRows(src, 8 * p.lanes, direction, p.lanes));
    };
    const auto joined = [&](const float *x, float *to, ptrdiff_t stride) {
        const auto out = [=, finish = Scale(scale, direction)](ptrdiff_t k, Complex8 z) {
            storeLanes(to + 2 * k, finish(z));
        };
        withOneOf<8, 7, 6, 5, 4, 3, 2, 1>(p.lanes, [&](auto lanes) { joinLanes<lanes>(p, x, stride, out, next); });
    };
    if (p.run > 8) return run(work), joined(work, dst, p.run);

    alignas(64) float x[8 * blockFloats], all[blockFloats]; // a short sequence needs no buffer
    if (p.run == 8) return run(x), joined(x, dst, 8);
    std::fill(std::begin(x), std::end(x), 0.f); // n < 8, in one lane
    run(x), joined(x, all, 8);
    std::memcpy(dst, all, 8 * std::size_t(p.run));
}

// ---------------------------------------------------------------- real sequences

/// Where a spectrum holds its values: the k-th complex one `shift` floats before float 2 k, and the last real part of
/// an even length at float `last`.
struct SpectrumPlaces {
    SpectrumPlaces(ptrdiff_t n, SpectrumOrder order) :
        shift(order == SpectrumOrder::Pack || (n % 2 && order == SpectrumOrder::Perm)),
        last(order == SpectrumOrder::Pack   ? n - 1
             : order == SpectrumOrder::Perm ? 1
                                            : n)
    {
    }
    ptrdiff_t shift, last;
};

/// Four values of 8 bytes, as they lie in memory and the other way round.
Vec<float> reversed(Vec<float> a) { return (Vec<float>)_mm256_permute4x64_pd((__m256d)a, 0x1B); }

/// See fold. Frequencies k and n - k make a pair; eight pairs are read before those before them are written.
template <bool Forward>
void foldEights(ptrdiff_t n, const float *w, const float *from, float *to)
{
    struct Pairs {
        Complex8 low, high; // value k and the conjugate of value n - k
    };
    const auto read = [=](ptrdiff_t k) {
        const float *low = from + 2 * k, *high = from + 2 * (n - k - 7);
        const Complex8 z = split(reversed(load(high + 8)), reversed(load(high)));
        return Pairs{split(load(low), load(low + 8)), {z.re, -z.im}};
    };
    Pairs next = read(1);
    for (ptrdiff_t k = 1; 2 * k <= n; k += 8, w += blockFloats) {
        const Pairs now = next;
        if (2 * (k + 8) <= n) next = read(k + 8);
        const Complex8 root = loadBlock(w);
        const auto [sum, difference] =
            both(now.low + now.high, timesMinusI(now.low - now.high), Complex8{root.re, Forward ? root.im : -root.im});
        const Complex8 low = Forward ? sum : difference, z = Forward ? difference : sum, high{z.re, -z.im};
        float *a = to + 2 * k, *b = to + 2 * (n - k - 7);
        storeLanes(a, low);
        store(b, reversed(upperHalf(high))), store(b + 8, reversed(lowerHalf(high)));
    }
}

/// Turns z, the transform of the even values + i times that of the odd ones, into half the spectrum of the whole
/// sequence, or back into 2 z. Value k stands at float 2 k of `from` and `to`, for k = 1 .. n - 1; `to` may be `from`,
/// or lie a float beside it.
template <bool Forward>
void fold(const FourierPlan &p, const float *from, float *to)
{
    const ptrdiff_t n = p.n;
    if (n < 9) { // eight values at a time need as many on either side
        float few[48]{}, *middle = few + 16;
        std::memcpy(middle + 2, from + 2, std::size_t(8 * (n - 1)));
        foldEights<Forward>(n, p.table<float>(p.fold), middle, middle);
        std::memcpy(to + 2, middle + 2, std::size_t(8 * (n - 1)));
    } else {
        foldEights<Forward>(n, p.table<float>(p.fold), from, to);
    }
}

} // namespace

s64 own::planBytes(s32 length, Domain domain) { return build(nullptr, length, domain, nullptr); }

FourierPlan &own::makePlan(void *memory, s32 length, Domain domain, void *work)
{
    build((char *)memory, length, domain, (float *)work);
    return *(FourierPlan *)memory;
}

s64 own::workBytes(s32 length, Domain domain)
{
    FourierPlan p{};
    p.n = complexLength(length, domain);
    const s64 odd = domain == Domain::Real && length % 2 && length > 1 ? roundedUp(8 * s64{length}) : 0;
    if (factor(p)) return odd + (p.run > 8 ? 4 * blockFloats * s64{p.run} : 0);
    const s32 m = chirpLength(p.n);
    return odd + 8 * s64{m} + workBytes(m, Domain::Complex);
}

void own::transform(const FourierPlan &p, const float *src, float *dst, float *work, Direction direction, Next next)
{
    transformScaled(p, src, dst, work, direction, p.scale(direction), next);
}

void own::realForward(const FourierPlan &p, const float *src, float *dst, float *work, SpectrumOrder order)
{
    const ptrdiff_t n = p.length;
    const SpectrumPlaces places(n, order);
    if (n == 1) {
        put(dst, get(src) * p.forwardScale);
    } else if (n % 2) { // as complex values
        float *rest = aligned(work + 2 * n);
        for (ptrdiff_t i = 0; i < n; ++i) work[2 * i] = get(src + i), work[2 * i + 1] = 0;
        transform(p, work, work, rest, Direction::Forward);
        put(dst, work[0]);
        std::memcpy(dst + 2 - places.shift, work + 2, std::size_t(4 * (n - 1)));
    } else {
        transformScaled(p, src, dst, work, Direction::Forward, p.forwardScale / 2);
        const float a = 2 * get(dst), b = 2 * get(dst + 1);
        fold<true>(p, dst, dst - places.shift);
        put(dst, a + b), put(dst + places.last, a - b);
    }
    if (order != SpectrumOrder::Default) return;
    put(dst + 1, 0.f);
    if (n % 2 == 0) put(dst + n + 1, 0.f);
}

void own::realInverse(const FourierPlan &p, const float *src, float *dst, float *work, SpectrumOrder order)
{
    const ptrdiff_t n = p.length;
    const SpectrumPlaces places(n, order);
    if (n == 1) {
        put(dst, get(src) * p.inverseScale);
    } else if (n % 2) {
        float *rest = aligned(work + 2 * n);
        work[0] = get(src), work[1] = 0;
        for (ptrdiff_t k = 1; 2 * k < n; ++k) {
            const float *z = src + 2 * k - places.shift;
            const float re = get(z), im = get(z + 1);
            work[2 * k] = work[2 * (n - k)] = re, work[2 * k + 1] = im, work[2 * (n - k) + 1] = -im;
        }
        transform(p, work, work, rest, Direction::Inverse);
        for (ptrdiff_t i = 0; i < n; ++i) put(dst + i, work[2 * i]);
    } else {
        const float a = get(src), b = get(src + places.last);
        fold<false>(p, src - places.shift, dst);
        put(dst, a + b), put(dst + 1, a - b);
        transform(p, dst, dst, work, Direction::Inverse);
    }
}

void own::transformFromPlanes(const FourierPlan &p, const float *re, const float *im, float *dst, float *work,
                              Next next)
{
    if (p.lanes == 8) {
        const PlanarRows in{(const char *)re, 32, (const char *)im - (const char *)re};
        passes(p, p.passes - 1, p.table<s32>(p.order), p.run, in, work);
        const auto out = [=, finish = Scale(p.forwardScale, Direction::Forward)](ptrdiff_t k, Complex8 z) {
            storeLanes(dst + 2 * k, finish(z));
        };
        return joinLanes<8, true>(p, work, p.run, out, next);
    }
    for (ptrdiff_t i = 0; i < p.n; ++i) put(dst + 2 * i, get(re + i)), put(dst + 2 * i + 1, get(im + i));
    transform(p, dst, dst, work, Direction::Forward);
}

void own::transformToPlanes(const FourierPlan &p, float *src, float *re, float *im, float *work, Next next)
{
    if (p.lanes == 8) {
        const ComplexRows in(src, 64, Direction::Inverse);
        passes(p, p.passes - 1, p.table<s32>(p.order), p.run, in, work);
        const auto out = [=, finish = Scale(p.inverseScale, Direction::Inverse)](ptrdiff_t k, Complex8 z) {
            z = inOrder(finish(z));
            store(re + k, z.re), store(im + k, z.im);
        };
        return joinLanes<8>(p, work, p.run, out, next);
    }
    transform(p, src, src, work, Direction::Inverse);
    for (ptrdiff_t i = 0; i < p.n; ++i) put(re + i, get(src + 2 * i)), put(im + i, get(src + 2 * i + 1));
}

void own::convolveColumns(const FourierPlan &p, float *x, float *work)
{
    for (int lane = 0; lane < 8; ++lane) {
        float *at = x + lane;
        convolve(
            p,
            [=](ptrdiff_t k) {
                return Root{at[blockFloats * k], at[blockFloats * k + 8]};
            },
            [=](ptrdiff_t k, Root z) { at[blockFloats * k] = z.re, at[blockFloats * k + 8] = z.im; }, work);
    }
}
