#include "transform/Cosine.h"

#include <cmath>
#include <numbers>

#include "core/memory.h"
#include "core/walk.h"
#include "transform/FourierPasses.h"

using namespace own;

// An even length N takes a complex transform of n = N / 2 values. Their real and imaginary parts are neighbours in the
// sequence v of the even elements and the odd ones backwards: z(j) = v(2j) + i v(2j + 1), and Z is its transform. With
// t = exp(-i pi / 2N), s = 1 / sqrt(2N) and m = conj Z(n - k), for k = 1 .. n / 2,
//
//     e = s t^k (Z(k) + m)     o = -i s t^5k (Z(k) - m)     p = e + o     r = (e - o) / sqrt 2
//     y(k) = re p     y(N - k) = -im p     y(n - k) = re r - im r     y(n + k) = re r + im r
//
// and back the same lines are read upwards. Odd lengths transform v itself, two sequences as one of complex values.

namespace {

/// No Fourier plan fits into the sizes that callers know for these.
constexpr bool isShort(s32 n) { return n <= 8 || (n < 36 && !isPower(n)); }
constexpr int mostShort = 35;

/// Where v(m) lies in the sequence.
constexpr ptrdiff_t placeOf(ptrdiff_t m, ptrdiff_t N) { return 2 * m < N ? 2 * m : 2 * (N - 1 - m) + 1; }

// ---- Even lengths: eight frequencies at a time ----

Complex8 conj(Complex8 a) { return {a.re, -a.im}; }

/// What stands at k, N - k, n - k and n + k.
struct Four {
    Vec<float> a, b, c, d;
};
/// From Z(k) and m, with t^k and t^5k times s.
Four spectrum(Complex8 z, Complex8 m, Complex8 t, Complex8 u)
{
    const Complex8 e = (z + m) * t, o = timesMinusI(z - m) * u, p = e + o, r = e - o;
    const Vec<float> half = all(0.70710678f), x = r.re * half, y = r.im * half;
    return {p.re, -p.im, x - y, x + y};
}
struct ZAndM {
    Complex8 z, m;
};
ZAndM values(Four y, Complex8 t, Complex8 u)
{
    const Vec<float> half = all(0.70710678f);
    const Complex8 p{y.a, -y.b}, r{(y.c + y.d) * half, (y.d - y.c) * half}, e = (p + r) * conj(t),
                                                                            o = (p - r) * conj(u);
    return {{e.re - o.im, e.im + o.re}, {e.re + o.im, e.im - o.re}};
}

/// The roots for one k, in all lanes. They stand in blocks for eight.
struct Roots {
    Complex8 t, u;
};
Roots rootsOf(const float *table, ptrdiff_t k)
{
    const float *const p = table + (k - 1) / 8 * 32 + (k - 1) % 8;
    return {{all(p[0]), all(p[8])}, {all(p[16]), all(p[24])}};
}

Vec<float> turned(Vec<float> a)
{
    return (Vec<float>)_mm256_permutevar8x32_ps((__m256)a, _mm256_setr_epi32(7, 6, 5, 4, 3, 2, 1, 0));
}
Complex8 turned(Complex8 z) { return {turned(z.re), turned(z.im)}; }
/// One value in all lanes, and back from the first.
Complex8 loadPair(const float *p) { return {all(p[0]), all(p[1])}; }
void storePair(float *p, Complex8 z) { p[0] = z.re[0], p[1] = z.im[0]; }

// ---- Rows of even lengths ----

void forwardRow(const CosinePlan &c, const float *src, float *dst, float *x)
{
    const ptrdiff_t N = c.length, n = N / 2;
    const float *const table = c.table();
    ptrdiff_t m = 0;
    for (; 2 * m + 16 <= N; m += 8) {
        const Complex8 z = loadPairs(src + 2 * m);
        store(x + m, z.re), store(x + N - m - 8, turned(z.im));
    }
    for (; 2 * m < N; ++m) x[m] = get(src + 2 * m), x[N - 1 - m] = get(src + 2 * m + 1);
    transform(c.plan(), x, x, aligned(x + N), Direction::Forward);
    put(dst, (x[0] + x[1]) * c.first), put(dst + n, (x[0] - x[1]) * c.first);
    ptrdiff_t k = 1;
    for (; 2 * (k + 7) <= n; k += 8) {
        const float *const roots = table + (k - 1) * 4;
        const Four y = spectrum(loadPairs(x + 2 * k), conj(turned(loadPairs(x + 2 * (n - k - 7)))), loadBlock(roots),
                                loadBlock(roots + 16));
        store(dst + k, y.a), store(dst + N - k - 7, turned(y.b));
        store(dst + n - k - 7, turned(y.c)), store(dst + n + k, y.d);
    }
    for (; 2 * k <= n; ++k) {
        const auto [t, u] = rootsOf(table, k);
        const Four y = spectrum(loadPair(x + 2 * k), conj(loadPair(x + 2 * (n - k))), t, u);
        put(dst + k, y.a[0]), put(dst + N - k, y.b[0]), put(dst + n - k, y.c[0]), put(dst + n + k, y.d[0]);
    }
}

void inverseRow(const CosinePlan &c, const float *src, float *dst, float *x)
{
    const ptrdiff_t N = c.length, n = N / 2;
    const float *const table = c.table();
    const float even = get(src) * c.first, odd = get(src + n) * c.first;
    x[0] = even + odd, x[1] = even - odd;
    ptrdiff_t k = 1;
    for (; 2 * (k + 7) <= n; k += 8) {
        const float *const roots = table + (k - 1) * 4;
        const Four y{load(src + k), turned(load(src + N - k - 7)), turned(load(src + n - k - 7)), load(src + n + k)};
        const ZAndM z = values(y, loadBlock(roots), loadBlock(roots + 16));
        storePairs(x + 2 * k, z.z), storePairs(x + 2 * (n - k - 7), turned(conj(z.m)));
    }
    for (; 2 * k <= n; ++k) {
        const auto [t, u] = rootsOf(table, k);
        const auto at = [=](ptrdiff_t i) { return all(get(src + i)); };
        const ZAndM z = values({at(k), at(N - k), at(n - k), at(n + k)}, t, u);
        storePair(x + 2 * k, z.z), storePair(x + 2 * (n - k), conj(z.m));
    }
    transform(c.plan(), x, x, aligned(x + N), Direction::Inverse);
    ptrdiff_t m = 0;
    for (; 2 * m + 16 <= N; m += 8) storePairs(dst + 2 * m, {load(x + m), turned(load(x + N - m - 8))});
    for (; 2 * m < N; ++m) put(dst + 2 * m, x[m]), put(dst + 2 * m + 1, x[N - 1 - m]);
}

// ---- Columns, eight in the lanes of a vector ----

/// Reads and writes element y of the columns in a strip.
struct WholeColumns {
    Rows<float> rows;
    Vec<float> get(ptrdiff_t y, int strip = 0) const { return load(rows(y) + 8 * strip); }
    void put(ptrdiff_t y, Vec<float> v, int strip = 0) const { store(rows(y) + 8 * strip, v); }
};
struct ColourColumns : WholeColumns {
    Vec<float> get(ptrdiff_t y, int strip = 0) const
    {
        return withAlpha<AC4>(WholeColumns::get(y, strip), Vec<float>{});
    }
    void put(ptrdiff_t y, Vec<float> v, int strip = 0) const
    {
        WholeColumns::put(y, withAlpha<AC4>(v, WholeColumns::get(y, strip)), strip);
    }
};
struct SomeColumns {
    Rows<float> rows;
    Vec<s32> mask;
    Vec<float> get(ptrdiff_t y, int = 0) const { return (Vec<float>)_mm256_maskload_ps(rows(y), (__m256i)mask); }
    void put(ptrdiff_t y, Vec<float> v, int = 0) const { _mm256_maskstore_ps(rows(y), (__m256i)mask, (__m256)v); }
};

/// Eight rows, `distance` apart. The last one stands in for those that aren't there.
struct RowsAsColumns {
    RowsAsColumns(Rows<const float> src, Rows<float> dst, int first, int distance, int last, int channels) :
        channels(channels)
    {
        for (int i = 0; i < 8; ++i) {
            const int y = std::min(first + distance * i, last);
            from[i] = src(y), to[i] = dst(y);
        }
    }
    Vec<float> get(ptrdiff_t x, int = 0) const
    {
        const auto at = [&](int i) { return own::get(from[i] + x * channels); };
        return Vec<float>{at(0), at(1), at(2), at(3), at(4), at(5), at(6), at(7)};
    }
    void put(ptrdiff_t x, Vec<float> v, int = 0) const
    {
#pragma GCC unroll 8
        for (int i = 0; i < 8; ++i) own::put(to[i] + x * channels, v[i]);
    }

private:
    const float *from[8];
    float *to[8];
    ptrdiff_t channels;
};

/// Sums as defined, with the sums and differences of opposite elements first. The table has the cosines of a whole
/// turn.
template <class Columns>
void shortColumns(const CosinePlan &c, Direction direction, const Columns &columns)
{
    const int n = c.length, half = n / 2, turn = 4 * n;
    const float *const table = c.table();
    const auto factor = [&](int k) { return all(k ? c.others : c.first); };
    Vec<float> sums[mostShort], differences[mostShort];
    if (direction == Direction::Forward) {
        for (int i = 0; i < half; ++i) {
            const Vec<float> a = columns.get(i), b = columns.get(n - 1 - i);
            sums[i] = a + b, differences[i] = a - b;
        }
        const Vec<float> middle = n % 2 ? columns.get(half) : Vec<float>{};
        for (int k = 0; k < n; ++k) {
            const Vec<float> *const terms = k % 2 ? differences : sums;
            Vec<float> sum = k % 2 ? Vec<float>{} : k % 4 ? -middle : middle;
            for (int i = 0, at = k; i < half; ++i, at = (at + 2 * k) % turn) sum = fma(terms[i], all(table[at]), sum);
            columns.put(k, sum * factor(k));
        }
        return;
    }
    for (int k = 0; k < n; ++k) {
        Vec<float> *const terms = k % 2 ? differences : sums;
        terms[k / 2] = columns.get(k) * factor(k);
    }
    for (int i = 0; i < (n + 1) / 2; ++i) {
        const int step = 2 * (2 * i + 1);
        Vec<float> even{}, odd{};
        for (int k = 0, at = 0; k < n; k += 2, at = (at + step) % turn) even = fma(sums[k / 2], all(table[at]), even);
        for (int k = 1, at = step / 2; k < n; k += 2, at = (at + step) % turn)
            odd = fma(differences[k / 2], all(table[at]), odd);
        columns.put(i, even + odd);
        if (n - 1 - i != i) columns.put(n - 1 - i, even - odd);
    }
}

/// Of odd lengths two columns are transformed as one, with their `partners` as imaginary parts. What is large or
/// infinite in one leaves its errors in the other.
template <class Columns>
void longColumns(const CosinePlan &c, Direction direction, const Columns &columns, const Columns &partners,
                 const Strips &strips, int count)
{
    const ptrdiff_t N = c.length;
    const FourierPlan &p = c.plan();
    const float *const table = c.table();
    const ptrdiff_t n = p.n;
    const bool forward = direction == Direction::Forward;
    const Vec<float> first = all(c.first);
    if (N % 2) {
        const bool alone = &partners == &columns;
        const auto get = [&](ptrdiff_t y, int s) {
            const Vec<float> a = columns.get(y, s);
            return Complex8{a, alone ? a : partners.get(y, s)};
        };
        const auto put = [&](ptrdiff_t y, int s, Vec<float> a, Vec<float> b) {
            if (!alone) columns.put(y, a, s);
            partners.put(y, b, s);
        };
        const auto halfRoot = [=](ptrdiff_t k) {
            return Complex8{all(table[2 * k] * 0.5f), all(table[2 * k + 1] * 0.5f)};
        };
        if (forward) {
            for (ptrdiff_t j = 0; j < N; ++j)
                for (int s = 0; s < count; ++s) storeBlock(strips.at(p.blockOf(j), s), get(placeOf(j, N), s));
            strips.transform(count, BlocksInPlace{});
            for (int s = 0; s < count; ++s) {
                const Complex8 z = loadBlock(strips.at(0, s));
                put(0, s, z.re * first, z.im * first);
            }
            for (ptrdiff_t k = 1; 2 * k < N; ++k)
                for (int s = 0; s < count; ++s) {
                    const Complex8 z = loadBlock(strips.at(k, s)), m = conj(loadBlock(strips.at(N - k, s))),
                                   a = (z + m) * halfRoot(k), b = timesMinusI(z - m) * halfRoot(k);
                    put(k, s, a.re, b.re), put(N - k, s, -a.im, -b.im);
                }
            return;
        }
        for (int s = 0; s < count; ++s) {
            const Complex8 z = get(0, s);
            storeBlock(strips.at(p.blockOf(0), s), {z.re * first, -(z.im * first)});
        }
        for (ptrdiff_t k = 1; 2 * k < N; ++k)
            for (int s = 0; s < count; ++s) {
                const Complex8 x = get(k, s), y = get(N - k, s), w = conj(halfRoot(k)), a = Complex8{x.re, -y.re} * w,
                               b = Complex8{x.im, -y.im} * w;
                storeBlock(strips.at(p.blockOf(k), s), conj(a) + timesMinusI(conj(b)));
                storeBlock(strips.at(p.blockOf(N - k), s), a + timesMinusI(b));
            }
        strips.transform(count, BlocksInPlace{},
                         [&](ptrdiff_t j, int s, Complex8 z) { put(placeOf(j, N), s, z.re, -z.im); });
        return;
    }
    if (forward) {
        for (ptrdiff_t j = 0; j < n; ++j) {
            if constexpr (requires { columns.rows; }) // processors see by themselves only some of the rows that follow
                for (ptrdiff_t m = 2 * j + 8; isLong(c.length) && m < std::min(2 * j + 10, N); ++m)
                    fetchSoon(columns.rows(placeOf(m, N)), 32 * count);
            for (int s = 0; s < count; ++s)
                storeBlock(strips.at(p.blockOf(j), s),
                           {columns.get(placeOf(2 * j, N), s), columns.get(placeOf(2 * j + 1, N), s)});
        }
        strips.transform(count, BlocksInPlace{});
        for (int s = 0; s < count; ++s) {
            const Complex8 z = loadBlock(strips.at(0, s));
            columns.put(0, (z.re + z.im) * first, s), columns.put(n, (z.re - z.im) * first, s);
        }
        for (ptrdiff_t k = 1; 2 * k <= n; ++k) {
            const auto [t, u] = rootsOf(table, k);
            for (int s = 0; s < count; ++s) {
                const Four y = spectrum(loadBlock(strips.at(k, s)), conj(loadBlock(strips.at(n - k, s))), t, u);
                columns.put(k, y.a, s), columns.put(N - k, y.b, s);
                columns.put(n - k, y.c, s), columns.put(n + k, y.d, s);
            }
        }
        return;
    }
    for (int s = 0; s < count; ++s) {
        const Vec<float> even = columns.get(0, s) * first, odd = columns.get(n, s) * first;
        // All conjugate, which makes the transform an inverse one.
        storeBlock(strips.at(p.blockOf(0), s), {even + odd, odd - even});
    }
    for (ptrdiff_t k = 1; 2 * k <= n; ++k) {
        const auto [t, u] = rootsOf(table, k);
        for (int s = 0; s < count; ++s) {
            const auto at = [&](ptrdiff_t i) { return columns.get(i, s); };
            const ZAndM z = values({at(k), at(N - k), at(n - k), at(n + k)}, t, u);
            storeBlock(strips.at(p.blockOf(k), s), conj(z.z)), storeBlock(strips.at(p.blockOf(n - k), s), z.m);
        }
    }
    strips.transform(count, BlocksInPlace{}, [&](ptrdiff_t j, int s, Complex8 z) {
        columns.put(placeOf(2 * j, N), z.re, s), columns.put(placeOf(2 * j + 1, N), -z.im, s);
    });
}

} // namespace

CosineSizes own::cosineSizes(s32 n)
{
    const s64 planes = 16 * s64{n}, strip = 2 * planes;
    if (n <= 8 && isPower(n)) return {132, 0, 0, planes, strip};
    if (isShort(n)) return {16 * s64{n} + 192, 0, 4 * s64{n} + 64, planes, strip};
    if (isPower(n) && n <= 1024)
        return {13 * s64{n} + 2240, 0, (n > 32 ? 4 * s64{n} + 128 : 0) + 4 * s64{n} + 64, planes, strip};
    const s64 work = workBytes(n, Domain::Real), plan = 64 + roundedUp(8 * s64{n} + 64) + planBytes(n, Domain::Real);
    if (n % 2) return {plan, work + 64, work + 4 * s64{n} + 64, 2 * strip, 2 * strip};
    return {plan, n >= 66 ? work + 64 : 0, work + 4 * s64{n} + 64, planes, strip};
}

void own::makeCosinePlan(void *memory, s32 n, void *init)
{
    CosinePlan plan{n, float(1 / std::sqrt(double(n))), float(std::sqrt(2.0 / n)), 0};
    const double angle = std::numbers::pi / (2.0 * n);
    auto table = (float *)((char *)memory + 64);
    const s32 half = n / 2;
    s64 bytes;
    if (isShort(n)) {
        for (int j = 0; j < 4 * n; ++j) table[j] = float(std::cos(angle * j));
        put((CosinePlan *)memory, plan);
        return;
    }
    if (n % 2) {
        const double scale = std::sqrt(2.0 / n);
        for (s64 k = 0; k <= half; ++k)
            table[2 * k] = float(scale * std::cos(angle * double(k))),
                      table[2 * k + 1] = float(-scale * std::sin(angle * double(k)));
        bytes = 8 * (s64{half} + 1);
    } else {
        const double scale = std::sqrt(0.5 / n);
        const s64 count = (half / 2 + 8) / 8 * 8;
        for (s64 k = 0; k < count; ++k) {
            float *const roots = table + k / 8 * 32 + k % 8;
            const double x = angle * double(k + 1);
            roots[0] = float(scale * std::cos(x)), roots[8] = float(-scale * std::sin(x));
            roots[16] = float(scale * std::cos(5 * x)), roots[24] = float(-scale * std::sin(5 * x));
        }
        bytes = count * 16;
    }
    plan.fourier = u32(64 + roundedUp(bytes));
    makePlan((char *)memory + plan.fourier, n, Domain::Real, aligned((float *)init));
    put((CosinePlan *)memory, plan);
}

void own::transformRow(const CosinePlan &plan, Direction direction, const float *src, float *dst, float *work)
{
    (direction == Direction::Forward ? forwardRow : inverseRow)(plan, src, dst, work);
}

void own::transformColumns(const CosinePlan &plan, Direction direction, Rows<float> rows, ptrdiff_t width,
                           Layout layout, float *work)
{
    const int channels = layout.stored;
    const bool alpha = layout.hasAlpha(), pairs = plan.fourier && plan.length % 2;
    ptrdiff_t count = width * channels;
    const auto run = [&](auto transform, int most) {
        const auto next = [&](auto columns, int strips, ptrdiff_t further) {
            auto partners = columns;
            partners.rows.first += further;
            transform(columns, further ? partners : columns, strips);
            rows.first += 8 * strips + further, count -= 8 * strips + further;
        };
        const auto whole = [&](int strips, ptrdiff_t further) {
            if (alpha) next(ColourColumns{rows}, strips, further);
            else next(WholeColumns{rows}, strips, further);
        };
        count -= alpha; // the last one may lie outside the image
        // Frequency 0 of the rows is by far the loudest: its partner is itself.
        if (pairs && direction == Direction::Forward && count >= 8) whole(1, 0);
        while (count >= 8) {
            const auto strips = std::min<ptrdiff_t>(pairs ? (count + 8) / 16 : count / 8, most);
            // Partners lie whole pixels further, in the same channel. Some columns may have two.
            whole(int(strips), pairs ? std::min(8 * strips, count - 8 * strips) / channels * channels : 0);
        }
        const Vec<s32> lane{0, 1, 2, 3, 4, 5, 6, 7};
        const auto isColour = lane % 4 < (alpha ? 3 : 4);
        if (count > 0) next(SomeColumns{rows, (Vec<s32>)(lane < s32(count)) & (Vec<s32>)isColour}, 1, 0);
    };
    if (!plan.fourier) return run([&](const auto &columns, auto &, int) { shortColumns(plan, direction, columns); }, 1);
    const Strips strips(plan.plan(), (count + 7) / 8, work);
    const auto transform = [&](const auto &columns, const auto &partners, int count) {
        longColumns(plan, direction, columns, partners, strips, count);
    };
    run(transform, strips.most);
}

void own::transformManyRows(const CosinePlan &plan, Direction direction, Rows<const float> src, Rows<float> dst,
                            int rows, int channels, float *work)
{
    const auto part = [&](int first, int distance, int last) {
        return RowsAsColumns(src, dst, first, distance, last, channels);
    };
    const int last = rows - 1;
    if (plan.fourier) { // row 2 i with row 2 i + 1, however many come at once, since that decides the last bits
        const RowsAsColumns even = part(0, 2, last / 2 * 2), odd = part(1, 2, last);
        return longColumns(plan, direction, even, last ? odd : even, Strips(plan.plan(), 1, work), 1);
    }
    for (int y = 0; y < rows; y += 8) shortColumns(plan, direction, part(y, 1, last));
}
