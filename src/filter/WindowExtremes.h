#pragma once

#include <cmath>

#include "core/constant.h"
#include "core/control.h"
#include "core/memory.h"
#include "core/scratch.h"
#include "core/walk.h"
#include "datamove/Copy.h"
#include "filter/Bordered.h"

/// The largest or the smallest value under a mask. First come the extremes of each column, then those of the columns
/// along the row. So the columns beyond an edge are copies of extremes that are there already, and no border is made of
/// pixels.
///
/// Extremes may be taken of the same value twice. So pieces of a window may overlap, a row beyond an edge may be the
/// edge itself, and the last vector of a row may lie on the one before it.
namespace own {

struct Maximum {
    template <class V>
    V operator()(V a, V b) const
    {
        return max(a, b);
    }
};
struct Minimum {
    template <class V>
    V operator()(V a, V b) const
    {
        return min(a, b);
    }
};

/// Calls f(x) for vectors that cover n elements. Where there are fewer than one vector has, it reaches beyond them.
template <class T, class F>
[[gnu::always_inline]] inline void eachVector(ptrdiff_t n, F f)
{
    const ptrdiff_t last = std::max<ptrdiff_t>(n - lanes<T>, 0);
    for (ptrdiff_t x = 0; x < last; x += lanes<T>) f(x);
    f(last);
}

/// Writes the extremes of `width` columns, `pixel` elements apart, from each of n elements on. Overwrites the columns,
/// which have a vector of memory behind them.
template <class F, bool alpha, class T>
[[gnu::noinline]] void extremesAlong(T *columns, ptrdiff_t width, int pixel, T *dst, ptrdiff_t n, bool stream)
{
    constexpr F f;
    constexpr int most = 7; // spans that are taken together
    // Wide windows are made of spans of 4, 16, 64... columns, the last of which ends with the window.
    ptrdiff_t span = 1;
    for (ptrdiff_t rest = n + (width - 1) * pixel; width > most && 4 * span <= width; span *= 4) {
        const ptrdiff_t next = span * pixel;
        rest -= 3 * next;
        for (ptrdiff_t x = 0; x < rest; x += lanes<T>) {
            const T *p = columns + x;
            store(columns + x, f(f(load(p), load(p + next)), f(load(p + 2 * next), load(p + 3 * next))));
        }
    }
    const ptrdiff_t next = span * pixel, last = (width - span) * pixel;
    const auto join = [&]<int count>(std::integral_constant<int, count>) {
        constexpr ptrdiff_t piece = 1024;
        T part[piece];
        const bool apart = stream || n < lanes<T>;
        for (ptrdiff_t x = 0, length; x < n; x += length) {
            length = apart ? std::min(n - x, piece) : n;
            T *const to = apart ? part : dst + x;
            if (alpha && apart) std::memcpy(part, dst + x, std::size_t(length) * sizeof(T));
            eachVector<T>(length, [&, p = columns + x](ptrdiff_t i) {
                Vec<T> v = load(p + i);
#pragma GCC unroll 8
                for (int k = 1; k < count; ++k) v = f(v, load(p + i + (k < count - 1 ? k * next : last)));
                store(to + i, alpha ? withAlpha<AC4>(v, load(to + i)) : v);
            });
            if (stream) streamCopy(part, dst + x, length * ptrdiff_t{sizeof(T)});
            else if (apart) std::memcpy(dst + x, part, std::size_t(length - alpha) * sizeof(T));
        }
    };
    withOneOf<1, 2, 3, 4, 5, 6, most>(int((width + span - 1) / span), join);
}

template <class F, bool alpha, class T>
class ExtremeFilter {
    static constexpr int v = lanes<T>;
    static constexpr F f{};

public:
    ExtremeFilter(const Bordered &b, int pixel, Rows<T> dst, T *memory) :
        b(b), across(b.columns()), down(b.rows()), pixel(pixel), length((across.end - across.begin) * pixel), dst(dst),
        source((const T *)b.first + across.begin * pixel),
        rowKind((b.border & 15) == BorderMirror ? BorderMirror : BorderReplicate), memory(memory),
        whole((length + v - 1) / v * v), before((b.window.left + across.begin) * pixel),
        stream(!alpha && streams(2 * s64{b.size.width} * b.size.height * pixel * int{sizeof(T)}))
    {
        const auto value = (const T *)b.constant;
        for (int i = 0; i < v + 4; ++i) constants[i] = value[i % pixel];
    }

    void run()
    {
        if (b.window.height <= mostTogether) inPairs();
        else inBlocks();
        if (stream) ownStoreFence();
    }

    /// The bytes of memory that it takes.
    static s64 bytes(ImageSize size, ImageSize mask, int pixel)
    {
        const s64 row = (s64{size.width} + mask.width - 1) * pixel, whole = (row + v - 1) / v * v;
        const s64 lines = mask.height == 1              ? 1
                          : mask.height <= mostTogether ? 2
                                                        : std::min(mask.height, size.height) + 2;
        return (lines * whole + (mask.height <= mostTogether ? lines : 1) * v) * s64{sizeof(T)};
    }

private:
    static constexpr int mostTogether = 8; // rows

    /// Two rows of results share all source rows but one each.
    void inPairs()
    {
        const ptrdiff_t height = b.window.height, H = b.size.height;
        const ptrdiff_t line = ((b.size.width + b.window.width - 1) * pixel + v - 1) / v * v + v;
        for (ptrdiff_t y = 0, n; y < H; y += n) {
            n = height > 1 && y + 1 < H ? 2 : 1;
            const T *from[mostTogether + 1];
            T copies[mostTogether + 1][v];
            for (ptrdiff_t k = 0; k < height + n - 1; ++k) from[k] = readable(y + k, copies[k]);
            from[height] = from[height + n - 2]; // for a single row a second time
            T *const first = memory + before, *const second = first + (n - 1) * line;
            const auto join = [&](auto constant) {
                const int h = constant ? int(constant) : int(height);
                eachVector<T>(length, [&](ptrdiff_t x) {
                    Vec<T> shared = load(from[1] + x);
#pragma GCC unroll 8
                    for (int k = 2; k < h; ++k) shared = f(shared, load(from[k] + x));
                    if (n > 1) store(second + x, f(shared, load(from[h] + x)));
                    store(first + x, f(shared, load(from[0] + x)));
                });
            };
            if (height == 1) eachVector<T>(length, [&](ptrdiff_t x) { store(first + x, load(from[0] + x)); });
            else if (!withOneOf<3, 5>(int(height), join)) join(std::integral_constant<int, 0>{});
            finish(memory, y);
            if (n > 1) finish(memory + line, y + 1);
        }
    }

    /// A window reaches from one of a block's rows to its end, and from the next block's beginning on. So a block's
    /// rows become the extremes from each of them to the end, and one more row holds those of the next block so far.
    void inBlocks()
    {
        const ptrdiff_t height = b.window.height, H = b.size.height, lines = std::min(height, H), n = length;
        T *const ends = memory, *const begun = ends + lines * whole, *const columns = begun + whole,
                 *const result = columns + before;
        T copy[v];
        for (ptrdiff_t y = 0; y < H; ++y) {
            const ptrdiff_t i = y % height;
            const T *const end = ends + i * whole;
            if (i == 0) {
                for (ptrdiff_t k = height - 1; k >= 0; --k) {
                    const T *const s = readable(y + k, copy);
                    T *const to = ends + std::min(k, lines - 1) * whole;
                    const T *const next = k == height - 1 ? s : ends + std::min(k + 1, lines - 1) * whole;
                    eachVector<T>(n, [=](ptrdiff_t x) { store(to + x, f(load(s + x), load(next + x))); });
                }
                eachVector<T>(n, [=](ptrdiff_t x) { store(result + x, load(end + x)); });
            } else {
                const T *const s = readable(y + height - 1, copy), *const before = i == 1 ? s : begun;
                eachVector<T>(n, [=](ptrdiff_t x) {
                    const Vec<T> now = f(load(before + x), load(s + x));
                    store(begun + x, now);
                    store(result + x, f(now, load(end + x)));
                });
            }
            finish(columns, y);
        }
    }

    /// Row i of the windows of row 0, and so on, from the first column in memory on; or a copy, if it is shorter than a
    /// vector. One beyond the memory, where a constant stands, is the nearest one.
    const T *readable(ptrdiff_t i, T *copy) const
    {
        const T *const row = Rows{source, b.step}(down(rowKind, i - b.window.top));
        return length < v ? (const T *)std::memcpy(copy, row, std::size_t(length) * sizeof(T)) : row;
    }

    /// From the extremes of the columns in memory to row y of the destination.
    void finish(T *columns, ptrdiff_t y)
    {
        T *const first = columns + before;
        const bool isBeyond = y - b.window.top < down.begin || y + b.window.bottom >= down.end;
        if (isBeyond && (b.border & 15) == BorderConstant)
            eachVector<T>(
                length, [=, this](ptrdiff_t x) { store(first + x, f(load(first + x), load(constants + x % pixel))); });
        const auto beside = [&](ptrdiff_t x) {
            const ptrdiff_t from = across(b.border, x) - across.begin;
            std::memcpy(first + (x - across.begin) * pixel, from < 0 ? constants : first + from * pixel,
                        std::size_t(pixel) * sizeof(T));
        };
        for (ptrdiff_t x = -b.window.left; x < across.begin; ++x) beside(x);
        for (ptrdiff_t x = across.end; x < b.size.width + b.window.right; ++x) beside(x);
        extremesAlong<F, alpha>(columns, b.window.width, pixel, dst(y), ptrdiff_t{b.size.width} * pixel, stream);
    }

    const Bordered &b;
    const InMemory across, down;
    const int pixel;
    const ptrdiff_t length; // of a row in memory, in elements
    const Rows<T> dst;
    const T *const source; // row 0, from its first element in memory on
    const BorderMode rowKind;
    T *const memory;
    const ptrdiff_t whole, before; // elements of a row in memory, in whole vectors; of the window's columns before it
    const bool stream;
    T constants[v + 4];
};

inline s64 extremesBufferSize(ImageSize size, ImageSize mask, ElementType type, int channels)
{
    const Window window(mask);
    const s64 W = size.width, H = size.height, across = W + window.width - 1, down = H + window.height - 1;
    const int element = elementBytes(type);
    const double pixel = element * channels; // as a double, sizes are exact up to far more than counts
    const auto up = [](double bytes) { return std::ceil(bytes / 32) * 32; };
    const double pixels = window.width >= W || window.height >= H
                              ? double(across) * double(down)
                              : std::max(window.bottom ? double(across) * double(window.height + window.bottom - 1) : 0,
                                         window.right ? double(window.width + window.right - 1) * double(down) : 0);
    const double bytes = up(pixels * pixel) + double(window.height) * up(double(W) * pixel) +
                         up(double(window.width) * pixel) + (type == ElementType32f ? 64 : 0) + 32;
    return s64(std::min(bytes, 0x1p40));
}

inline Status extremesGetBufferSize(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), notEmptyMask(mask), knownChannels<1, 3, 4>(channels),
                             usualType(type)))
        return bad;
    return giveSize(extremesBufferSize(size, mask, type, channels), bytes);
}

template <class F, Layout L, class T, class Value>
Status filterExtremes(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, ImageSize mask, BorderMode border,
                      Value value, u8 *buffer)
{
    const T *const borderValue = addressOf(value);
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size), notEmptyMask(mask), knownBorder(border),
                             constantGiven(border, borderValue)))
        return bad;
    if (mask.width == 1 && mask.height == 1) return copyPixels<L, T>(size, {dst, dstStep}, {src, srcStep}), StatusOk;
    s32 bytes;
    if (Status bad = giveSize(extremesBufferSize(size, mask, elementType<T>, L.stored), &bytes)) return bad;

    const FloatControl control = quietControl();
    using Filter = ExtremeFilter<F, L.hasAlpha(), T>;
    alignas(32) char few[4096]; // small regions need more than the buffer holds
    const auto memory = Filter::bytes(size, mask, L.stored) <= s64{sizeof few}
                            ? few
                            : (char *)((std::uintptr_t(buffer) + 31) / 32 * 32);
    const Constant<L, T> constant(border, borderValue);
    const Bordered source{src, wholeElements(Rows{src, srcStep}).step, size, Window(mask), border, constant.values};
    Filter(source, L.stored, wholeElements(Rows{dst, dstStep}), (T *)memory).run();
    return StatusOk;
}

/// The extreme of each 3x3 pixels, all of them in memory.
template <class F>
Status extremesOfNine(const double *src, s32 srcStep, double *dst, s32 dstStep, ImageSize size)
{
    if (Status bad =
            firstOf(notNull(src, dst), positive(srcStep, dstStep), notEmpty(size),
                    failIf(srcStep < 8 * s64{size.width} + 16 || dstStep < 8 * s64{size.width}, StatusStepTooSmall)))
        return bad;
    constexpr F f;
    const Rows from = wholeElements(Rows{src - 1, srcStep});
    const Rows to = wholeElements(Rows{dst, dstStep});
    for (ptrdiff_t y = 0; y < size.height; ++y) {
        const double *const rows[] = {from(y - 1), from(y), from(y + 1)};
        const auto ofNine = [&](ptrdiff_t x, auto read) {
            auto most = read(rows[0] + x);
            for (int k = 1; k < 9; ++k) most = f(most, read(rows[k / 3] + x + k % 3));
            return most;
        };
        if (size.width >= lanes<double>)
            eachVector<double>(size.width, [&](ptrdiff_t x) { store(to(y) + x, ofNine(x, load<double>)); });
        else
            for (ptrdiff_t x = 0; x < size.width; ++x)
                put(to(y) + x, ofNine(x, [](const double *p) { return all(get(p)); })[0]);
    }
    return StatusOk;
}

} // namespace own
