/*
 * Fills image regions with one value: whole pixels, one channel of each pixel, or the pixels that
 * a mask selects. The templates in the unnamed namespace check their arguments before they touch
 * memory, then pass the region on. Whole pixels go through setPixels, which ends in fillRows
 * unless the layout has alpha. The other two read from a source whose rows have step 0, so the
 * same value serves again for every row.
 */
#include "datamove/Set.h"

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/constant.h"
#include "core/export.h"
#include "datamove/Masked.h"

using namespace own;

void own::fillRows(const Pattern &pattern, ImageSize size, Rows<char> dst, int pixel)
{
    // Rows without gaps are taken as a single long one: 100 x 10 pixels of 4 bytes with step 400
    // become one row of 4000 bytes. The product is made in 64 bits so that it cannot overflow for
    // wide images.
    const Area rows = asOneRow(size.width, size.height, dst.step == s64{size.width} * pixel);
    const s64 bytes = s64{rows.width} * pixel;
    // The bytes of the whole region decide, not those of a row, and every part is then filled in
    // the same way.
    const bool stream = streams(bytes * rows.height);
    for (ptrdiff_t y = 0; y < rows.height; ++y)
        inParts(bytes, [&](ptrdiff_t at, ptrdiff_t n) { pattern.fill(dst(y) + at, n, stream); });
    // Streaming stores are weakly ordered: without the fence, another thread could see later
    // writes before these pixels.
    if (stream) ownStoreFence();
}

namespace {

template <Layout L = C1, class T, class Value>
Status set(Value value, T *dst, s32 dstStep, ImageSize size)
{
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(dst, values), notEmpty(size))) return bad;
    setPixels<L>(size, Rows{dst, dstStep}, values);
    return StatusOk;
}

// The channel to set is the one that dst points at in the first pixel. With 16 bits and 3
// channels, 2 bytes of every 6 are written and the other 4 stay as they are.
template <int Channels, class T>
Status setChannel(T value, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(dst), notEmpty(size))) return bad;
    copyParts<sizeof(T), Channels * sizeof(T), 0>(size, bytesOf(Rows{dst, dstStep}), {(const char *)&value, 0});
    return StatusOk;
}

template <Layout L = C1, class T, class Value>
Status setSelected(Value value, T *dst, s32 dstStep, ImageSize size, const u8 *mask, s32 maskStep)
{
    const T *const one = addressOf(value);
    if (Status bad = firstOf(notNull(dst, mask, one), notEmpty(size))) return bad;
    constexpr int pixel = L.stored * sizeof(T), used = L.used * sizeof(T);
    u8 values[32 * pixel];
    // Copies lie a whole pixel apart but hold only the used bytes: for AC4 of 16 bits, 6 bytes in
    // every 8.
    for (int i = 0; i < 32; ++i) std::memcpy(values + i * pixel, one, used);
    moveSelected<pixel, used, 0>(size, {(u8 *)dst, dstStep}, {values, 0}, {mask, maskStep});
    return StatusOk;
}

} // namespace

// No types are given here, so T and Value have to follow from the declared signatures; without a
// layout, C1 applies.
AXOI_EXPORT(axoiSet_8u_C1R, set)
AXOI_EXPORT(axoiSet_16s_C1R, set)
AXOI_EXPORT(axoiSet_16u_C1R, set)
AXOI_EXPORT(axoiSet_32s_C1R, set)
AXOI_EXPORT(axoiSet_32f_C1R, set)

AXOI_EXPORT(axoiSet_8u_C3R, set<C3>)
AXOI_EXPORT(axoiSet_16s_C3R, set<C3>)
AXOI_EXPORT(axoiSet_16u_C3R, set<C3>)
AXOI_EXPORT(axoiSet_32s_C3R, set<C3>)
AXOI_EXPORT(axoiSet_32f_C3R, set<C3>)
AXOI_EXPORT(axoiSet_8u_C4R, set<C4>)
AXOI_EXPORT(axoiSet_16s_C4R, set<C4>)
AXOI_EXPORT(axoiSet_16u_C4R, set<C4>)
AXOI_EXPORT(axoiSet_32s_C4R, set<C4>)
AXOI_EXPORT(axoiSet_32f_C4R, set<C4>)
AXOI_EXPORT(axoiSet_8u_AC4R, set<AC4>)
AXOI_EXPORT(axoiSet_16s_AC4R, set<AC4>)
AXOI_EXPORT(axoiSet_16u_AC4R, set<AC4>)
AXOI_EXPORT(axoiSet_32s_AC4R, set<AC4>)
AXOI_EXPORT(axoiSet_32f_AC4R, set<AC4>)

AXOI_EXPORT(axoiSet_8u_C3CR, setChannel<3>)
AXOI_EXPORT(axoiSet_16s_C3CR, setChannel<3>)
AXOI_EXPORT(axoiSet_16u_C3CR, setChannel<3>)
AXOI_EXPORT(axoiSet_32s_C3CR, setChannel<3>)
AXOI_EXPORT(axoiSet_32f_C3CR, setChannel<3>)
AXOI_EXPORT(axoiSet_8u_C4CR, setChannel<4>)
AXOI_EXPORT(axoiSet_16s_C4CR, setChannel<4>)
AXOI_EXPORT(axoiSet_16u_C4CR, setChannel<4>)
AXOI_EXPORT(axoiSet_32s_C4CR, setChannel<4>)
AXOI_EXPORT(axoiSet_32f_C4CR, setChannel<4>)

AXOI_EXPORT(axoiSet_8u_C1MR, setSelected)
AXOI_EXPORT(axoiSet_16s_C1MR, setSelected)
AXOI_EXPORT(axoiSet_16u_C1MR, setSelected)
AXOI_EXPORT(axoiSet_32s_C1MR, setSelected)
AXOI_EXPORT(axoiSet_32f_C1MR, setSelected)

AXOI_EXPORT(axoiSet_8u_C3MR, setSelected<C3>)
AXOI_EXPORT(axoiSet_16s_C3MR, setSelected<C3>)
AXOI_EXPORT(axoiSet_16u_C3MR, setSelected<C3>)
AXOI_EXPORT(axoiSet_32s_C3MR, setSelected<C3>)
AXOI_EXPORT(axoiSet_32f_C3MR, setSelected<C3>)
AXOI_EXPORT(axoiSet_8u_C4MR, setSelected<C4>)
AXOI_EXPORT(axoiSet_16s_C4MR, setSelected<C4>)
AXOI_EXPORT(axoiSet_16u_C4MR, setSelected<C4>)
AXOI_EXPORT(axoiSet_32s_C4MR, setSelected<C4>)
AXOI_EXPORT(axoiSet_32f_C4MR, setSelected<C4>)
AXOI_EXPORT(axoiSet_8u_AC4MR, setSelected<AC4>)
AXOI_EXPORT(axoiSet_16s_AC4MR, setSelected<AC4>)
AXOI_EXPORT(axoiSet_16u_AC4MR, setSelected<AC4>)
AXOI_EXPORT(axoiSet_32s_AC4MR, setSelected<AC4>)
AXOI_EXPORT(axoiSet_32f_AC4MR, setSelected<AC4>)
