/*
 * Replaces each element of an image by an entry of its channel's table, chosen by the low `bits`
 * bits of the element. All forms end in throughPalettes: a single table is passed as an array of
 * one, and colours of 24 bits travel as structs of three bytes, so that one element still gives
 * one entry.
 */
#include "arith/Tables.h"
#include "axoi/arith.h"
#include "core/checks.h"
#include "core/export.h"

using namespace own;

namespace {

/// Colours of three bytes.
struct Colour24 {
    u8 bytes[3];
};

/// Tables have 2^bits entries, and no others are read.
template <Layout L, class S, class D>
Status throughPalettes(const S *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size, const D *const *tables, s32 bits)
{
    if (Status bad = firstOf(notNull(src, dst, tables), notEmpty(size))) return bad;
    if (std::find(tables, tables + L.used, nullptr) != tables + L.used) return StatusNullPointer;
    const s64 elements = s64{size.width} * L.stored;
    if (Status bad =
            firstOf(failIf(bits < 1 || bits > 8 * s32{sizeof(S)}, StatusOffsetOutOfRange),
                    failIf(srcStep < elements * s64{sizeof(S)} || dstStep < elements * s64{sizeof(D)}, StatusBadStep)))
        return bad;
    // With bits = 4 the mask is 15, so an element of 19 finds entry 3.
    const S mask = S((1u << bits) - 1);
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if constexpr (sizeof(S) == 1 && sizeof(D) == 1) {
        u8 complete[L.used * 256];
        // Each table is repeated until it fills 256 entries, as lookUpBytes takes no mask. i / 256
        // gives the channel, and the mask, at most 255, drops it from the index.
        for (int i = 0; i < L.used * 256; ++i) complete[i] = tables[i / 256][i & mask];
        lookUpBytes<L>(size, to, from, complete);
    } else {
        lookUp<L>(size, to, from, tables, mask);
    }
    return StatusOk;
}

template <class S, class D>
Status throughPalette(const S *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size, const D *table, s32 bits)
{
    // Checked here so that a null table is reported before an empty size; as an entry of `tables`
    // it would be found only after.
    if (!table) return StatusNullPointer;
    return throughPalettes<C1>(src, srcStep, dst, dstStep, size, &table, bits);
}
template <class S>
Status throughPalette24(const S *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, const u8 *table, s32 bits)
{
    return throughPalette(src, srcStep, (Colour24 *)dst, dstStep, size, (const Colour24 *)table, bits);
}

} // namespace

AXOI_EXPORT(axoiLUTPalette_16u24u_C1R, throughPalette24)
AXOI_EXPORT(axoiLUTPalette_16u32u_C1R, throughPalette)
AXOI_EXPORT(axoiLUTPalette_16u8u_C1R, throughPalette)
AXOI_EXPORT(axoiLUTPalette_16u_AC4R, throughPalettes<AC4>)
AXOI_EXPORT(axoiLUTPalette_16u_C1R, throughPalette)
AXOI_EXPORT(axoiLUTPalette_16u_C3R, throughPalettes<C3>)
AXOI_EXPORT(axoiLUTPalette_16u_C4R, throughPalettes<C4>)
AXOI_EXPORT(axoiLUTPalette_8u24u_C1R, throughPalette24)
AXOI_EXPORT(axoiLUTPalette_8u32u_C1R, throughPalette)
AXOI_EXPORT(axoiLUTPalette_8u_AC4R, throughPalettes<AC4>)
AXOI_EXPORT(axoiLUTPalette_8u_C1R, throughPalette)
AXOI_EXPORT(axoiLUTPalette_8u_C3R, throughPalettes<C3>)
AXOI_EXPORT(axoiLUTPalette_8u_C4R, throughPalettes<C4>)
