#pragma once

#include <algorithm>

#include "core/known.h"
#include "transform/Fourier.h"

/// The passes that a plan prescribes, over eight sequences side by side.
namespace own {

/// Calls f with a radix as a constant; 0 stands for a prime that `dft` takes as an argument.
template <class F>
[[gnu::always_inline]] inline void withRadix(int radix, F f)
{
    if (!withOneOf<4, 8, 16, 5, 3, 2, 7, 11, 13, 1>(radix, f)) f(std::integral_constant<int, 0>{});
}

/// An inverse transform is a forward one between two conjugations. This is the second, and the scale.
struct Scale {
    Scale(float scale, Direction d) : re(all(scale)), im(all(d == Direction::Forward ? scale : -scale)) {}
    Complex8 operator()(Complex8 z) const { return {z.re * re, z.im * im}; }

    Vec<float> re, im;
};

// Where the first pass reads: rows of eight values, of which `at` makes a block. An inverse transform is a forward one
// between two conjugations.

/// Interleaved complex values.
struct ComplexRows {
    const char *first;
    ptrdiff_t step;
    Vec<float> sign; // of the imaginary parts

    ComplexRows(const float *first, ptrdiff_t step, Direction d) :
        first((const char *)first), step(step), sign(all(d == Direction::Inverse ? -0.f : 0.f))
    {
    }
    Complex8 at(const char *row) const { return parted(load((const float *)row), load((const float *)row + 8)); }
    Complex8 parted(Vec<float> a, Vec<float> b) const
    {
        const Complex8 z = split(a, b);
        return {z.re, (Vec<float>)((Vec<s32>)z.im ^ (Vec<s32>)sign)};
    }
};

/// The first ones of each row. Nothing else is read, which takes more time beyond the caches.
struct ShortRows : ComplexRows {
    __m256i lower, upper;

    ShortRows(const float *first, ptrdiff_t step, Direction d, int count) : ComplexRows(first, step, d)
    {
        const __m256i place = _mm256_setr_epi32(0, 0, 1, 1, 2, 2, 3, 3);
        lower = _mm256_cmpgt_epi32(_mm256_set1_epi32(count), place);
        upper = _mm256_cmpgt_epi32(_mm256_set1_epi32(count - 4), place);
    }
    Complex8 at(const char *row) const
    {
        const auto p = (const float *)row;
        return parted((Vec<float>)_mm256_maskload_ps(p, lower), (Vec<float>)_mm256_maskload_ps(p + 8, upper));
    }
};

/// Real parts, and imaginary parts some bytes further.
struct PlanarRows {
    const char *first;
    ptrdiff_t step, distance;

    Complex8 at(const char *row) const { return {load((const float *)row), load((const float *)(row + distance))}; }
};

/// Blocks that already stand in x, each where FourierPlan::blockOf says.
struct BlocksInPlace {
    const char *first = nullptr;
    ptrdiff_t step = 0;
};

/// Of eight columns that stand in x as blocks, one by one. For plans without passes.
void convolveColumns(const FourierPlan &, float *x, float *work);

/// The first pass: each R blocks of x become the transform of R rows that lie `stride` apart.
template <int R, class In>
[[gnu::noinline]] void firstPass(const FourierPlan &p, const s32 *order, const In &in, float *x, const float *end)
{
    const int r = R ? R : p.radix[0];
    const ptrdiff_t stride = p.run / r * in.step;
    const Root *roots = p.table<Root>(p.roots[0]);
    for (; x < end; order += r, x += blockFloats * r) {
        const char *first = in.first + order[0] * in.step;
        const auto value = [&](int j) {
            if constexpr (std::is_same_v<In, BlocksInPlace>) return loadBlock(x + blockFloats * j);
            else return in.at(first + j * stride);
        };
        const auto put = [&](int q, Complex8 z) { storeBlock(x + blockFloats * q, z); };
        dft<R>(value, Ones{}, put, r, roots);
    }
}

/// Every further pass joins R runs of m blocks, in place.
template <int R>
[[gnu::noinline]] void pass(const FourierPlan &p, int i, ptrdiff_t m, float *x, const float *end)
{
    const int r = R ? R : p.radix[i];
    const Root *roots = p.table<Root>(p.roots[i]);
    for (; x < end; x += blockFloats * r * m) {
        const Root *w = roots + (R ? 0 : r);
        for (ptrdiff_t k = 0; k < m; ++k, w += r - 1) {
            float *at = x + blockFloats * k;
            const auto value = [&](int j) { return loadBlock(at + blockFloats * m * j); };
            const auto root = [&](int j) { return Complex8{all(w[j - 1].re), all(w[j - 1].im)}; };
            const auto put = [&](int q, Complex8 z) { storeBlock(at + blockFloats * m * q, z); };
            dft<R>(value, root, put, r, roots);
        }
    }
}

/// Passes 0 .. last on `size` blocks of a run, part by part until one fits the first-level cache.
template <class In>
void passes(const FourierPlan &p, int last, const s32 *order, ptrdiff_t size, const In &in, float *x)
{
    const float *end = x + blockFloats * size;
    int i = 1;
    ptrdiff_t m = p.radix[0];
    if (size > 256 && last > 0) {
        i = last, m = size / p.radix[last];
        for (ptrdiff_t part = 0; part < size; part += m)
            passes(p, last - 1, order + part, m, in, x + blockFloats * part);
    } else {
        withRadix(p.radix[0], [&](auto r) { firstPass<r>(p, order, in, x, end); });
    }
    for (; i <= last; m *= p.radix[i++]) withRadix(p.radix[i], [&](auto r) { pass<r>(p, i, m, x, end); });
}

/// Joins the lanes' columns, which stand one after another in each strip. out(k, s, z) receives frequency k of strip s.
template <int Lanes, class Out>
[[gnu::noinline]] void lastPass(const FourierPlan &p, float *const *strips, int count, const Out &out)
{
    const float *w = p.table<float>(p.joint); // for eight frequencies at a time, as one sequence wants them
    const ptrdiff_t run = p.run;
    for (ptrdiff_t k = 0; k < run; w += blockFloats * (Lanes - 1))
        for (ptrdiff_t first = std::max<ptrdiff_t>(0, std::min(k, run - 8)); k < std::min(first + 8, run); ++k) {
            const float *roots = w + laneOrder[k - first];
            const auto root = [&](int j) {
                const float *r = roots + blockFloats * (j - 1);
                return Complex8{all(r[0]), all(r[8])};
            };
            for (int s = 0; s < count; ++s) {
                const float *at = strips[s] + blockFloats * k;
                const auto value = [&](int j) { return loadBlock(at + blockFloats * run * j); };
                dft<Lanes>(value, root, [&](int q, Complex8 z) { out(k + run * q, s, z); });
            }
        }
}

/// Columns of an image, eight complex ones in a strip. Several strips are read and written together: where rows lie far
/// apart, those of one strip push each other out of the caches, and would have to come again for the next.
class Strips {
public:
    /// The image has so many strips. The buffer holds stripsInBuffer() of them and, behind them, what one sequence
    /// needs.
    Strips(const FourierPlan &p, ptrdiff_t strips, float *buffer) : plan(p)
    {
        const ptrdiff_t size = blockFloats * ptrdiff_t{p.n}, there = ptrdiff_t(stripsInBuffer(p.length, strips));
        most = int(std::min<ptrdiff_t>(mostStrips, there + room / size));
        for (int s = 0; s < most; ++s) first[s] = s < there ? buffer + size * s : nearby + size * (s - there);
        rest = buffer + size * there;
    }

    float *at(ptrdiff_t block, int strip) const { return first[strip] + blockFloats * block; }

    /// Transforms the first strips, forward and unscaled, which lie 64 bytes apart in a row. out(k, s, z) receives
    /// frequency k of strip s, and may put it in block k.
    template <class In, class Out>
    void transform(int count, const In &in, const Out &out) const
    {
        const FourierPlan &p = plan;
        if constexpr (!std::is_same_v<In, BlocksInPlace>)
            if (!p.passes || isLong(p.length)) { // beyond the caches it's best to read row after row
                for (ptrdiff_t i = 0; i < p.n; ++i)
                    for (int s = 0; s < count; ++s)
                        storeBlock(at(p.blockOf(i), s), in.at(in.first + i * in.step + 64 * s));
                return transform(count, BlocksInPlace{}, out);
            }
        if (!p.passes) {
            for (int s = 0; s < count; ++s) convolveColumns(p, first[s], rest);
            for (ptrdiff_t k = 0; k < p.n; ++k)
                for (int s = 0; s < count; ++s) out(k, s, loadBlock(at(k, s)));
            return;
        }
        for (ptrdiff_t lane = 0; lane < p.lanes; ++lane)
            for (int s = 0; s < count; ++s) {
                In every = in;
                every.first += lane * in.step + 64 * s, every.step *= p.lanes;
                passes(p, p.passes - 1, p.table<s32>(p.order), p.run, every, at(p.run * lane, s));
            }
        withOneOf<8, 7, 6, 5, 4, 3, 2, 1>(p.lanes, [&](auto lanes) { lastPass<lanes>(p, first, count, out); });
    }
    template <class In>
    void transform(int count, const In &in) const
    {
        transform(count, in, [this](ptrdiff_t k, int s, Complex8 z) { storeBlock(at(k, s), z); });
    }

    int most; // that fit in here

private:
    const FourierPlan &plan;
    float *first[mostStrips], *rest;
    static constexpr ptrdiff_t room = 1 << 14;
    alignas(64) float nearby[room];
};

} // namespace own
