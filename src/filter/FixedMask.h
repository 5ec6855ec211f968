#pragma once

#include <algorithm>

#include "core/checks.h"
#include "core/memory.h"
#include "core/scratch.h"
#include "core/walk.h"

/// Filters whose masks are known when the library is built. A mask is taken apart: one step weights the pixels of each
/// column, into one or several terms, and another the terms along the row. So every pixel is read and widened once for
/// a whole column, and the columns beyond an edge are copies of terms that are there already.
///
///     struct Smooth {
///         static constexpr Reach reach{1, 1, 1, 1};
///         static constexpr int terms = 1;
///         static void column(auto s, auto t) { t(0, s(-1) + 2 * s(0) + s(1)); }                // s(j): j rows below
///         static auto row(auto t, auto) { return (t(0, -1) + 2 * t(0, 0) + t(0, 1) + 8) >> 4; } // t(i, x): term i
///     };
///     filterFixed<C1, Smooth>(source, Rows{dst, dstStep});
namespace own {

/// The pixels that a mask reaches from its own, each way: up to two.
struct Reach {
    int left, right, top, bottom;
};

/// The source region of a mask. It goes on beyond its sides: in memory, or as its border says. Unlike Bordered, it has
/// no window: a mask brings its reach as a constant.
struct MaskSource {
    const void *first;
    ptrdiff_t step;
    ImageSize size;
    BorderMode border;
    const void *constant; // a pixel, read with BorderConstant
    /// The pixel of the rows above and below that are constant. Where these count nothing, 0 keeps the digits of
    /// floats.
    const void *rowConstant = constant;
    /// Where results take the place of the source: memory for reach.top + 1 rows of the pixels in memory. Else null.
    void *room = nullptr;
};

/// n pixels of a row, from pixel x of row y on.
struct Place {
    ptrdiff_t x, y, n;
};

/// The terms of the columns of a piece, element by element. Those of the columns that the mask reaches beyond the piece
/// stand before and after them, and whole vectors can be read from all of them.
template <class W>
struct Terms {
    W *first;
    ptrdiff_t distance;

    /// Term i of the piece's first pixel.
    W *operator()(int i) const { return first + i * distance; }
};

/// Covers the region with calls of row(Terms<W> terms, const T *pixels, Place place), each for a piece of a row:
/// `pixels` are the source's own. The terms have type W, and are computed as M::column tells. So a pass can have
/// several results, and `row` stores them where it likes.
///
/// A piece has no more than mostOfPiece elements. None is narrower than 32 pixels unless the region is, and 32 bytes of
/// its pixels can be read at any rate.
template <class M, class W, int Channels, class T, class F>
void inPieces(const MaskSource &source, const F &row);

/// The type that holds every term and sum of the masks on elements of type T.
template <class T>
using TermOf = std::conditional_t<std::is_floating_point_v<T>, T, std::conditional_t<sizeof(T) == 1, s16, s32>>;

/// Computes every pixel of a region as M::row tells, in type TermOf<T>. Integers are saturated.
template <Layout L, class M, class T, class R>
void filterFixed(const MaskSource &source, Rows<R> dst);

/// The same with the mask that the caller chose. A filter without a 5x5 mask has NoMask.
struct NoMask {};
template <Layout L, class Mask3, class Mask5, class T, class R>
void filterFixed(MaskShape mask, const MaskSource &source, Rows<R> dst)
{
    if constexpr (!std::is_same_v<Mask5, NoMask>)
        if (mask == MaskShape5x5) return filterFixed<L, Mask5, T>(source, dst);
    filterFixed<L, Mask3, T>(source, dst);
}
constexpr Status knownMask(MaskShape mask, bool with5x5 = true)
{
    return failIf(mask != MaskShape3x3 && !(with5x5 && mask == MaskShape5x5), StatusBadMask);
}

// ---------------------------------------------------------------------------------------------------------------------------------

inline constexpr int mostOfPiece = 1024, mostRowsOfMask = 5, mostBeside = 2;

/// What a kernel knows of a piece, without types.
struct MaskPiece {
    Place place;
    /// The rows under the mask. They begin with the columns before the piece, if these are in memory.
    const char *rows[mostRowsOfMask];
    const char *pixels;
    ptrdiff_t step;
    /// Whether the columns beside the piece are not in memory. Then they are other columns, here from the nearest on,
    /// counted from the piece's first pixel and from its end; or all are constants, for each row a vector of them.
    bool leftOpen, rightOpen;
    ptrdiff_t left[mostBeside], right[mostBeside];
    const char *constants[mostRowsOfMask];
};
using MaskKernel = void (*)(const void *row, const MaskPiece &);

void coverByMask(const MaskSource &, Reach, int channels, int elementSize, MaskKernel, const void *row);

template <class M, class W, int Channels, class T, class F>
void inPieces(const MaskSource &source, const F &row)
{
    static_assert(std::max({M::reach.left, M::reach.right, M::reach.top, M::reach.bottom}) <= mostBeside);
    // Left to itself, g++ doesn't inline all of a mask.
    const MaskKernel kernel = [](const void *row, const MaskPiece &p) __attribute__((flatten))
    {
        constexpr int C = Channels, v = lanes<W>, pad = mostBeside * 4, shortest = 32;
        constexpr ptrdiff_t distance = mostOfPiece + 2 * pad + v;
        const ptrdiff_t n = p.place.n;
        alignas(32) W memory[M::terms * distance];
        const Terms<W> terms{memory + pad, distance};
        if (n * C < shortest) // vectors go on beyond the columns
            for (int i = 0; i < M::terms; ++i) std::fill_n(terms(i) - pad, shortest + 2 * pad, W{});

        const auto column = [](auto element, auto store) {
            M::column([&](int j) { return loadAs<W>(element(M::reach.top + j)); }, store);
        };
        const ptrdiff_t before = p.leftOpen ? 0 : M::reach.left, after = p.rightOpen ? 0 : M::reach.right,
                        count = (before + n + after) * C, last = std::max<ptrdiff_t>(count - v, 0);
        const T *rows[M::reach.top + M::reach.bottom + 1];
        for (int j = 0; j < int(std::size(rows)); ++j) rows[j] = (const T *)p.rows[j];
        const auto compute = [&](ptrdiff_t x) {
            if constexpr (sizeof(T) == 4) // asks for the row that comes next, also where it is near
                _mm_prefetch((const char *)(rows[M::reach.top + M::reach.bottom] + x) + p.step, _MM_HINT_T0);
            column([&](int j) { return rows[j] + x; },
                   [&](int i, Vec<W> term) { store(terms(i) + x - before * C, term); });
        };
#pragma GCC unroll 2
        for (ptrdiff_t x = 0; x < last; x += v) compute(x);
        compute(last);

        if (p.leftOpen || p.rightOpen) {
            W constant[M::terms][v];
            const bool constants = p.constants[0];
            if (constants)
                column([&](int j) { return (const T *)p.constants[j]; },
                       [&](int i, Vec<W> term) { store(constant[i], term); });
            const auto beside = [&](ptrdiff_t x, ptrdiff_t from) {
                for (int i = 0; i < M::terms; ++i)
                    std::memcpy(terms(i) + x * C, constants ? constant[i] : terms(i) + from * C, C * sizeof(W));
            };
            for (int k = 0; p.leftOpen && k < M::reach.left; ++k) beside(-1 - k, p.left[k]);
            for (int k = 0; p.rightOpen && k < M::reach.right; ++k) beside(n + k, n + p.right[k]);
        }
        (*(const F *)row)(terms, (const T *)p.pixels, p.place);
    };
    coverByMask(source, M::reach, Channels, sizeof(T), kernel, &row);
}

template <Layout L, class M, class T, class R>
void filterFixed(const MaskSource &source, Rows<R> dst)
{
    using W = TermOf<T>;
    constexpr int C = L.stored, tile = lanes<R>;
    const ptrdiff_t width = ptrdiff_t{source.size.width} * C;
    const s64 bytes = s64{width} * source.size.height * (sizeof(T) + sizeof(R));
    // What takes next to no computing gains from going past the caches. Else large images are asked for their next
    // rows.
    const bool stream = sizeof(R) == 4 && M::reach.bottom == 0 && !source.room && width * sizeof(R) >= 2048 &&
                        streams(bytes),
               large = !stream && bytes > 4 << 20;
    inPieces<M, W, C, T>(source, [=](Terms<W> terms, const T *pixels, Place place) {
        R part[mostOfPiece], *const final = dst(place.y) + place.x * C;
        const ptrdiff_t n = place.n * C;
        const bool apart = stream || n < tile;
        R *const to = apart ? part : final;
        if (L.hasAlpha() && apart) std::memcpy(part, final, std::size_t(n) * sizeof(R));
        const auto compute = [&](ptrdiff_t x, auto large) {
            if constexpr (large) {
                __builtin_prefetch((const char *)(pixels + x) + (M::reach.bottom + 1) * source.step);
                __builtin_prefetch((const char *)(to + x) + dst.step);
            }
            const auto result = joined<R>(
                [&](ptrdiff_t x) {
                    return M::row([&](int i, int column) { return load(terms(i) + x + column * C); },
                                  [&] { return loadAs<W>(pixels + x); });
                },
                x);
            if constexpr (L.hasAlpha()) store(to + x, withAlpha<L>(result, load(to + x)));
            else store(to + x, result);
        };
        const ptrdiff_t last = std::max<ptrdiff_t>(n - tile, 0);
        const auto computeAll = [&](auto large) {
#pragma GCC unroll 2
            for (ptrdiff_t x = 0; x < last; x += tile) compute(x, large);
            compute(last, large);
        };
        large ? computeAll(std::true_type{}) : computeAll(std::false_type{});
        if (stream) streamCopy(part, final, n * ptrdiff_t{sizeof(R)});
        else if (apart) std::memcpy(final, part, std::size_t(n) * sizeof(R));
    });
    if (stream) ownStoreFence();
}

} // namespace own
