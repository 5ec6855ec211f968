#pragma once

#include "core/walk.h"

/// Rows of results, a vector at a time. Not a byte beyond a row is read or written.
namespace own {

/// As many elements as W has lanes for, from element x on of a row of n; 0 beyond them.
template <class W, class T>
Vec<W> elementsAt(const T *row, ptrdiff_t x, ptrdiff_t n)
{
    if (x + lanes<W> <= n) return loadAs<W>(row + x);
    T rest[lanes<W>]{};
    std::memcpy(rest, row + x, std::size_t(n - x) * sizeof(T));
    return loadAs<W>(rest);
}

/// Stores up to n elements, without alpha.
template <Layout L, class T>
void storeSome(T *dst, ptrdiff_t n, Vec<std::type_identity_t<T>> result)
{
    if (n < lanes<T>) {
        T rest[lanes<T>];
        store(rest, result);
        for (ptrdiff_t i = 0; i < n; ++i)
            if (i % L.stored < L.used) put(dst + i, rest[i]);
    } else if constexpr (L.hasAlpha()) {
        store(dst, withAlpha<L>(result, load(dst)));
    } else {
        store(dst, result);
    }
}

/// Stores a row of n elements; part(i) gives those from i on, of the same or a wider type.
template <class T, class F>
void storeRow(T *dst, ptrdiff_t n, const F &part)
{
    for (ptrdiff_t i = 0; i < n; i += lanes<T>) storeSome<C1>(dst + i, n - i, joined<T>(part, i));
}

/// Writes a row of n results, and asks for the memory that will be read next.
template <Layout L, class T, class Results>
void writeResults(T *dst, ptrdiff_t n, Results results, const char *soon)
{
    for (ptrdiff_t x = 0; x < n; x += lanes<T>) {
        storeSome<L>(dst + x, n - x, results.next(x));
        __builtin_prefetch(soon + x);
    }
}

} // namespace own
