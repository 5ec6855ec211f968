#include <algorithm>

#include "axoi/transform.h"
#include "core/export.h"
#include "transform/Cosine.h"
#include "transform/DCT8x8.h"
#include "transform/FourierImage.h"

using namespace own;

namespace {

constexpr SpecKind kindOf(Direction d) { return d == Direction::Forward ? SpecKind::DctForward : SpecKind::DctInverse; }
constexpr bool isBlock(ImageSize size) { return size.width == 8 && size.height == 8; }

Status checkLength(s32 n) { return failIf(n > (isPower(n) ? 1 << 27 : 33554431), StatusBadSize); }

Status getSize(ImageSize size, s32 *spec, s32 *init, s32 *work)
{
    if (Status bad =
            firstOf(notNull(spec, init, work), notEmpty(size), checkLength(size.width), checkLength(size.height)))
        return bad;
    if (isBlock(size)) return FourierSizes{128, 0, 1088}.give(spec, init, work);
    const CosineSizes x = cosineSizes(size.width);
    CosineSizes y = cosineSizes(size.height);
    if (size.width == size.height) y.plan = y.init = 0; // one plan serves both
    const s64 making = roundedUp(std::max(x.init, y.init));
    const s64 strips = stripsInBuffer(size.height, (size.width + 1) / 2); // with four channels
    return FourierSizes{roundedUp(x.plan) + roundedUp(y.plan) + 128, making ? making + 64 : 0,
                        roundedUp(std::max(x.work + x.rows, y.work + y.strip * strips)) + 64}
        .give(spec, init, work);
}

template <Direction direction>
Status makeSpec(void *block, ImageSize size, u8 *init)
{
    if (Status bad = firstOf(notNull(block), notEmpty(size))) return bad;
    SidesSpec &spec = *aligned((SidesSpec *)block);
    spec.kind = {}; // until all has succeeded
    for (s32 length : {size.width, size.height}) {
        if (Status bad = checkLength(length)) return bad;
        if (!isBlock(size) && !init && cosineSizes(length).init) return StatusNullPointer;
    }
    s32 bytes;
    if (Status bad = getSize(size, &bytes, &bytes, &bytes)) return bad;
    spec.size = size, spec.rows = spec.columns = 64;
    if (!isBlock(size)) {
        makeCosinePlan((char *)&spec + spec.rows, size.width, init);
        if (size.width != size.height) {
            spec.columns += u32(roundedUp(cosineSizes(size.width).plan));
            makeCosinePlan((char *)&spec + spec.columns, size.height, init);
        }
    }
    spec.kind = kindOf(direction);
    return StatusOk;
}

/// An image as large as a block gives the same values.
template <Layout L>
void transformBlock(Direction direction, Rows<const float> src, Rows<float> dst)
{
    float blocks[L.used][64]{};
    for (int c = 0; c < L.used; ++c) {
        for (int i = 0; i < 64; ++i) blocks[c][i] = get(src(i / 8) + i % 8 * L.stored + c);
        (direction == Direction::Forward ? blockForward : blockInverse)(blocks[c], blocks[c]);
    }
    for (int c = 0; c < L.used; ++c)
        for (int i = 0; i < 64; ++i) put(dst(i / 8) + i % 8 * L.stored + c, blocks[c][i]);
}

template <Layout L>
void transformRows(const SidesSpec &spec, Direction direction, Rows<const float> src, Rows<float> dst, float *work)
{
    const CosinePlan &plan = spec.plan<CosinePlan>(spec.rows);
    const ptrdiff_t width = spec.size.width, height = spec.size.height;
    for (ptrdiff_t y = 0; y < height && width == 1; ++y)
        for (int c = 0; c < L.used; ++c) put((u32 *)dst(y) + c, get((const u32 *)src(y) + c));
    if (width == 1) return;
    if (plan.byRows()) {
        // So many rows that lie whole pages apart have room in the nearest cache.
        const auto inPages = [](ptrdiff_t step) { return (step + 64) % 4096 <= 128; };
        const int most = inPages(src.step) || inPages(dst.step) ? 12 : 16;
        for (ptrdiff_t y = 0; y < height; y += most)
            for (int c = 0; c < L.used; ++c)
                transformManyRows(plan, direction, {src(y) + c, src.step}, {dst(y) + c, dst.step},
                                  int(std::min<ptrdiff_t>(height - y, most)), L.stored, work);
        return;
    }
    for (ptrdiff_t y = 0; y < height; ++y) {
        if constexpr (L.stored == 1) {
            transformRow(plan, direction, src(y), dst(y), work);
        } else {
            toPlanes<L.stored, L.used>(src(y), work, width);
            for (int c = 0; c < L.used; ++c) {
                float *const plane = work + c * width;
                transformRow(plan, direction, plane, plane, aligned(work + L.used * width));
            }
            fromPlanes<L.stored, L.used>(work, dst(y), width, width);
        }
    }
}

template <Direction direction, Layout L>
Status transformCosine(const float *src, s32 srcStep, float *dst, s32 dstStep, const void *block, u8 *buffer)
{
    constexpr bool bufferFirst = direction == Direction::Inverse && L.stored == 4;
    if (!block || (bufferFirst && !buffer)) return StatusNullPointer;
    const SidesSpec &spec = *aligned((const SidesSpec *)block);
    if (Status bad = firstOf(failIf(spec.kind != kindOf(direction), StatusSpecMismatch), notNull(src, dst),
                             positive(srcStep, dstStep), notNull(buffer)))
        return bad;
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if (isBlock(spec.size)) return transformBlock<L>(direction, from, to), StatusOk;
    float *const work = aligned((float *)buffer);
    transformRows<L>(spec, direction, from, to, work);
    if (spec.size.height > 1)
        transformColumns(spec.plan<CosinePlan>(spec.columns), direction, to, spec.size.width, L, work);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiDCTFwdGetSize_32f, getSize)
AXOI_EXPORT(axoiDCTFwdInit_32f, makeSpec<Direction::Forward>)
AXOI_EXPORT(axoiDCTFwd_32f_AC4R, transformCosine<Direction::Forward, AC4>)
AXOI_EXPORT(axoiDCTFwd_32f_C1R, transformCosine<Direction::Forward, C1>)
AXOI_EXPORT(axoiDCTFwd_32f_C3R, transformCosine<Direction::Forward, C3>)
AXOI_EXPORT(axoiDCTFwd_32f_C4R, transformCosine<Direction::Forward, C4>)
AXOI_EXPORT(axoiDCTInvGetSize_32f, getSize)
AXOI_EXPORT(axoiDCTInvInit_32f, makeSpec<Direction::Inverse>)
AXOI_EXPORT(axoiDCTInv_32f_AC4R, transformCosine<Direction::Inverse, AC4>)
AXOI_EXPORT(axoiDCTInv_32f_C1R, transformCosine<Direction::Inverse, C1>)
AXOI_EXPORT(axoiDCTInv_32f_C3R, transformCosine<Direction::Inverse, C3>)
AXOI_EXPORT(axoiDCTInv_32f_C4R, transformCosine<Direction::Inverse, C4>)
