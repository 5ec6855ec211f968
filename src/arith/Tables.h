/*
 * Replaces channel values with entries of tables, one table for each channel. The general way goes
 * element by element; bytes without alpha are looked up as vectors, directly if one table serves
 * all channels, otherwise after the channels have been taken apart.
 */
#pragma once

#include "core/lookup.h"
#include "datamove/Rearrange.h"

namespace own {

/// dst = tables[channel][src & mask]; alpha isn't touched.
template <Layout L, class S, class D>
void lookUp(ImageSize size, Rows<D> dst, Rows<const S> src, const D *const *tables, S mask = S(~S{}))
{
    // Holds just the tables of the used channels; a store through dst can't change these pointers.
    const D *table[L.used]{};
    std::copy_n(tables, L.used, table);
    for (ptrdiff_t y = 0; y < size.height; ++y) {
        const S *const from = src(y);
        D *const to = dst(y);
        // Counts elements, not pixels, and is multiplied as ptrdiff_t so that a wide row doesn't
        // overflow 32 bits.
        const ptrdiff_t n = ptrdiff_t{size.width} * L.stored;
        for (ptrdiff_t x = 0; x < n; x += L.stored)
#pragma GCC unroll 4
            for (int c = 0; c < L.used; ++c) put(to + x + c, get(table[c] + S(get(from + x + c) & mask)));
    }
}

/// The same for bytes, whose tables are complete and lie one after another.
template <Layout L>
void lookUpBytes(ImageSize size, Rows<u8> dst, Rows<const u8> src, const u8 *tables)
{
    constexpr int C = L.stored;
    if constexpr (L.hasAlpha()) {
        const u8 *const all[] = {tables, tables + 256, tables + 512};
        return lookUp<L>(size, dst, src, all);
    } else {
        // All are the first one if each is the one before.
        if (C == 1 || !std::memcmp(tables, tables + 256, 256 * (C - 1)))
            return map<L>(
                size, [table = ByteTable(tables)](int, Vec<u8> a) { return table[a]; }, dst, src);
        withFirst<C>([&](auto... i) {
            const Rearrange<1, Images<one<i>...>, Images<C>> apart({i...});
            const Rearrange<1, Images<C>, Images<one<i>...>> together({i...});
            const ByteTable table[] = {ByteTable(tables + 256 * i)...};
            // For three channels, 96 bytes become three planes of 32, each of which is looked up
            // in its own table. All of the block is read before any of it is written.
            const auto pixels = [&](u8 *to, const u8 *from) {
                u8 planes[C][32];
                apart((Pixel<1> *)planes[i]..., (const Pixel<C> *)from);
                (store(planes[i], table[i][load(planes[i])]), ...);
                together((Pixel<C> *)to, (const Pixel<1> *)planes[i]...);
            };
            walk<L, 32 * C>(size, pixels, dst, src);
        });
    }
}

} // namespace own
