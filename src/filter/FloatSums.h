#pragma once

#include "datamove/Copy.h"
#include "filter/Bordered.h"

namespace own {

/// The rows of a region with its borders, as far as windows reach, in elements: where they lie, or copied.
struct BorderedRows {
    /// n elements from x on in row y of the windows, with `more` behind them that can be read too.
    const float *operator()(ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, ptrdiff_t more, float *room) const
    {
        const InMemory columns = source.columns(), rows = source.rows();
        const ptrdiff_t before = source.window.left, row = rows(source.border, y - source.window.top);
        const float *const s = row < rows.begin ? nullptr : Rows{(const float *)source.first, source.step}(row);
        x -= before * stored;
        if (s && x >= columns.begin * stored && x + n + more <= columns.end * stored) return s + x;

        const auto make = [&](ptrdiff_t i) {
            const ptrdiff_t at = x + i + before * stored, channel = at % stored,
                            column = columns(source.border, at / stored - before);
            return s && column >= columns.begin ? get(s + column * stored + channel)
                                                : ((const float *)source.constant)[channel];
        };
        const ptrdiff_t begin = s ? std::clamp(columns.begin * stored - x, ptrdiff_t{}, n) : n,
                        end = std::clamp(columns.end * stored - x, begin, n);
        for (ptrdiff_t i = 0; i < begin; ++i) room[i] = make(i);
        ptrdiff_t i = begin;
        for (; i + lanes<float> <= end; i += lanes<float>) store(room + i, load(s + x + i));
        for (; i < end; ++i) room[i] = get(s + x + i);
        for (; i < n; ++i) room[i] = make(i);
        std::fill_n(room + n, more, 0.f);
        return room;
    }

    const Bordered &source; // its constant has a value for each stored channel
    int stored;
};

/// Sums of floats under a window, times a factor. They are added up and never subtracted: an infinity, a NaN or a large
/// value reaches the windows that hold it, and no others. The time grows with the logarithm of the window's width, not
/// with its height.
///
/// The rows of windows are taken in blocks as high as a window, so a window is the end of one block and the beginning
/// of the next. Until the rest of window y is known, the destination's row y holds the sum from row y to its block's
/// end. No other memory is needed, but the destination can't be the source.
///
/// With `alpha` every fourth element of the destination keeps its value.
template <bool alpha>
class FloatSums {
public:
    FloatSums(const Bordered &source, int stored, float factor) :
        factor(all(factor)), source{source, stored}, across(ptrdiff_t{source.size.width} * stored - alpha), c(stored),
        w(source.window.width), h(source.window.height), height(source.size.height)
    {
    }

    void run(Rows<float> to)
    {
        dst = to;
        // The first block may lack rows above it, and the last one lacks a row.
        for (ptrdiff_t begin = height % h ? height % h - h : 0; begin < height + (h > 1); begin += h)
            for (ptrdiff_t x = 0; x < across; x += longest) block(begin, x, std::min(across - x, longest));
    }

private:
    using V = Vec<float>;
    static constexpr int v = lanes<float>, few = 5;
    static constexpr ptrdiff_t strip = 1024, longest = 4 * strip;

    static void set(float *p, V value)
    {
        if constexpr (alpha) value = withAlpha<AC4>(value, load(p));
        store(p, value);
    }
    static void move(float *to, const float *from, ptrdiff_t n)
    {
        for (ptrdiff_t i = 0; i < n; ++i)
            if (!alpha || i % 4 < 3) put(to + i, get(from + i));
    }

    /// What becomes of the sums of K rows that enter: with what the block before left, they complete K windows. A whole
    /// block leaves its own ends at once.
    template <int K, bool whole>
    struct Step {
        V factor;
        float *before, *ends[K], *to[K], *keep[K];

        void operator()(ptrdiff_t x, const V (&row)[K]) const
        {
            V sum = row[0], results[K];
            if constexpr (!whole) sum += load(before + x);
            for (int k = 0; k < K; ++k) {
                if (k) sum += row[k];
                results[k] = (whole && k == K - 1 ? sum : sum + load(ends[k] + x)) * factor;
            }
            if constexpr (whole) {
                V end = row[K - 1];
                for (int k = K - 1; k > 0; end += row[--k]) set(keep[k] + x, end);
            } else {
                store(before + x, sum);
                set(keep[0] + x, row[0]);
            }
            for (int k = 0; k < K; ++k) set(to[k] + x, results[k]);
        }
        /// The same for the last n elements of a row.
        [[gnu::noinline]] void last(ptrdiff_t x, ptrdiff_t n, const V (&row)[K]) const
        {
            float copies[3][K][v]{};
            Step step = *this;
            step.before += x;
            for (int k = 0; k < K; ++k) {
                move(copies[0][k], ends[k] + x, n);
                step.ends[k] = copies[0][k], step.to[k] = copies[1][k], step.keep[k] = copies[2][k];
            }
            step(0, row);
            for (int k = 0; k < K; ++k) {
                if (k || !whole) move(keep[k] + x, copies[2][k], n);
                move(to[k] + x, copies[1][k], n);
            }
        }
    };
    struct Keep {
        float *to;
        void operator()(ptrdiff_t x, const V (&sum)[1]) const { store(to + x, sum[0]); }
        void last(ptrdiff_t x, ptrdiff_t, const V (&sum)[1]) const { store(to + x, sum[0]); }
    };

    /// Calls f(x, sums) for n elements of K rows; sum(k, x) is a vector of them.
    template <int K, class Sum, class F>
    static void each(ptrdiff_t n, Sum sum, F f)
    {
        V sums[K], rest[K]; // apart, since a call takes the address of the latter
        ptrdiff_t x = 0;
        for (; x + v <= n; x += v) {
            for (int k = 0; k < K; ++k) sums[k] = sum(k, x);
            f(x, sums);
        }
        if (x == n) return;
        for (int k = 0; k < K; ++k) rest[k] = sum(k, x);
        f.last(x, n - x, rest);
    }

    /// The sum of N neighbours, `apart` elements from one to the next.
    template <int N>
    static V add(const float *p, ptrdiff_t apart)
    {
        if constexpr (N == 1) return load(p);
        else return add<N / 2>(p, apart) + add<N - N / 2>(p + N / 2 * apart, apart);
    }

    /// The same for the sums of `width` neighbours.
    template <int K, class F>
    void along(std::array<const float *, K> rows, ptrdiff_t n, ptrdiff_t width, const F &f)
    {
        const auto direct = [&]<int N>(std::integral_constant<int, N>) {
            each<K>(
                n, [=, c = c](int k, ptrdiff_t x) { return add<N>(rows[k] + x, c); }, f);
        };
        if (width == 1) return direct(std::integral_constant<int, 1>{});
        if (width == 2) return direct(std::integral_constant<int, 2>{});
        if (width == 3) return direct(std::integral_constant<int, 3>{});
        if (width == 4) return direct(std::integral_constant<int, 4>{});
        if (width == 5) return direct(std::integral_constant<int, 5>{});
        if constexpr (K == 1) { // three that are a third as wide, and single ones
            const ptrdiff_t third = width / 3, apart = third * c;
            along<1>(rows, n + 2 * apart, third, Keep{thirds});
            store(thirds + (n + 2 * apart + v - 1) / v * v, V{}); // no floats that raise exceptions
            const float *const rest = rows[0] + 3 * apart, *const t = thirds;
            const ptrdiff_t pixel = c;
            const auto joined = [&]<int singles>(std::integral_constant<int, singles>) {
                const auto sum = [=](int, ptrdiff_t x) {
                    const V three = add<3>(t + x, apart);
                    if constexpr (singles == 0) return three;
                    else return three + add<singles>(rest + x, pixel);
                };
                each<1>(n, sum, f);
            };
            if (width % 3 == 0) joined(std::integral_constant<int, 0>{});
            else if (width % 3 == 1) joined(std::integral_constant<int, 1>{});
            else joined(std::integral_constant<int, 2>{});
        }
    }

    template <int K, bool whole>
    void enter(ptrdiff_t begin, ptrdiff_t y, ptrdiff_t x0, ptrdiff_t n)
    {
        const ptrdiff_t widest = strip / c;
        for (ptrdiff_t at = 0; at < n; at += strip) {
            const ptrdiff_t x = x0 + at, some = std::min(n - at, strip);
            Step<K, whole> step{factor, before + at, {}, {}, {}};
            for (int k = 0; k < K; ++k) {
                const ptrdiff_t row = y + k, window = row - h + 1;
                const bool known = window >= 0 && window < height;
                step.to[k] = known ? dst(window) + x : nowhere;
                step.ends[k] = known && window != begin ? dst(window) + x : zeros;
                step.keep[k] = row < height ? dst(row) + x : nowhere;
            }
            const auto windows = [&](ptrdiff_t from, ptrdiff_t width) {
                std::array<const float *, K> rows;
                for (int k = 0; k < K; ++k)
                    rows[k] = source(x + from * c, std::min(y + k, height + h - 2), some + (width - 1) * c,
                                     width <= few ? -some & (v - 1) : v, copies + k * (strip + 32));
                return rows;
            };
            if (w <= widest) {
                along<K>(windows(0, w), some, w, step);
            } else if constexpr (K == 1) { // in parts
                std::fill_n(total, some + v, 0.f);
                for (ptrdiff_t from = 0; from < w; from += widest) {
                    const ptrdiff_t width = std::min(w - from, widest);
                    along<1>(windows(from, width), some, width, Keep{thirds});
                    for (ptrdiff_t i = 0; i < some; i += v) store(total + i, load(total + i) + load(thirds + i));
                }
                each<1>(
                    some, [t = total](int, ptrdiff_t x) { return load(t + x); }, step);
            }
        }
    }

    void block(ptrdiff_t begin, ptrdiff_t x, ptrdiff_t n)
    {
        if (h == 1) return enter<1, true>(begin, begin, x, n);
        if (begin >= 0 && w <= few) {
            if (h == 2) return enter<2, true>(begin, begin, x, n);
            if (h == 3) return enter<3, true>(begin, begin, x, n);
            if (h == 4) return enter<4, true>(begin, begin, x, n);
            if (h == 5) return enter<5, true>(begin, begin, x, n);
        }
        std::fill_n(before, n + v, 0.f);
        const ptrdiff_t first = std::max<ptrdiff_t>(begin, 0), end = std::min(begin + h, height + h - 1);
        for (ptrdiff_t y = first; y < end; ++y) enter<1, false>(begin, y, x, n);
        // The sums from each row to the block's end. A whole block's first row has its result already.
        for (ptrdiff_t y = std::min(end, height) - 2; y >= first + (begin >= 0); --y) {
            float *const d = dst(y) + x;
            const float *const below = dst(y + 1) + x;
            ptrdiff_t i = 0;
            for (; i + v <= n; i += v) set(d + i, load(d + i) + load(below + i));
            for (; i < n; ++i)
                if (!alpha || i % 4 < 3) put(d + i, get(d + i) + get(below + i));
        }
    }

    const V factor;
    const BorderedRows source;
    const ptrdiff_t across, c, w, h, height; // elements of a row, and of a pixel
    Rows<float> dst{};
    alignas(32) float before[longest + v], zeros[strip + v]{}, nowhere[strip + v], total[strip + v], thirds[2 * strip];
    float copies[few * (strip + 32)]; // several narrow rows, or a wide one
};

/// What a window of one pixel gives: the same bits.
template <Layout L>
void copyFloats(ImageSize size, Rows<float> dst, Rows<const float> src)
{
    copyPixels<L, u32>(size, {(u32 *)dst.first, dst.step}, {(const u32 *)src.first, src.step});
}

/// The sums under a window of a source with four constants, times a factor. The destination may be the source: then
/// `buffer` holds copies.
template <Layout L>
void sumFloats(const Bordered &source, Rows<float> dst, float factor, Bordered::Room buffer)
{
    const Rows first{(const float *)source.first, source.step};
    const Window w = source.window;
    const bool one = w.width == 1 && w.height == 1, inPlace = first.first == dst.first;
    if (one && (!inPlace || first.step == dst.step)) return copyFloats<L>(source.size, dst, first);
    if (!inPlace) return FloatSums<L.hasAlpha()>(source, L.stored, factor).run(dst);
    buffer.inWindows = true; // where sums begin anew, so that they are what they are elsewhere
    source.inParts<float, L.stored>(buffer, true, [&](Rows<const float> windows, ImageRect part) {
        const Rows middle{windows(w.top) + w.left * L.stored, windows.step};
        const Rows to{dst(part.y) + part.x * L.stored, dst.step};
        const ImageSize size{part.width, part.height};
        if (one) return copyFloats<L>(size, to, middle);
        const Bordered copy{middle.first, middle.step, size, w, BorderAllInMemory, nullptr};
        FloatSums<L.hasAlpha()>(copy, L.stored, factor).run(to);
    });
}

} // namespace own
