/*
 * Transforms a whole image as rows first, then columns, with two plans kept in one specification.
 * A caller asks for the sizes, has the specification made in memory of those sizes, and then
 * transforms with it and a work buffer. Specification and buffers may start at any address, so the
 * sizes include slack and each use rounds the pointer up to 64 bytes. The kind stored in the
 * specification is the guard: a transform starts only if it matches the kind asked for.
 */
#include "transform/FourierImage.h"

#include <algorithm>
#include <cmath>

#include "core/memory.h"
#include "transform/FourierPasses.h"

using namespace own;

namespace {

constexpr bool isReal(SpecKind kind) { return kind == SpecKind::FftReal || kind == SpecKind::DftReal; }

/// The sizes for such sides are contract.
constexpr bool isFixed(s32 length) { return isPower(length) && length <= 1024; }

/// What is wrong with the length of a side. That of an FFT was given as an order.
Status checkLength(SpecKind kind, s32 length, int mostOrder)
{
    // An order o arrives here as the length 1 << o, so the limit is compared as a power of two
    // too.
    if (kind == SpecKind::FftComplex || kind == SpecKind::FftReal)
        return failIf(length > 1 << mostOrder, StatusBadTransformOrder);
    return failIf(length > 0x7FFFFFF && !isPower(length), StatusBadSize);
}

Status checkFlag(TransformNormFlag flag)
{
    return failIf(flag != NormDivForward && flag != NormDivInverse && flag != NormDivSqrt && flag != NormNoDiv,
                  StatusBadTransformFlag);
}

FourierSizes imageSizes(bool real, ImageSize size)
{
    // 64-bit, so that large products survive until give() compares them with the range of s32.
    const s64 w = size.width, h = size.height;
    const Domain domain = real ? Domain::Real : Domain::Complex;
    // A strip is 16 floats wide: eight complex columns, or 16 floats of a packed real spectrum. A
    // complex image 100 wide has 13 strips; if it is 2000 high, the buffer has room for 8 of them,
    // at 64 bytes a row each.
    const s64 strips = stripsInBuffer(size.height, real ? (w + 15) / 16 : (w + 7) / 8);
    const FourierSizes x = sequenceSizes(size.width, domain), y = sequenceSizes(size.height, domain),
                       z = sequenceSizes(size.height, Domain::Complex);
    FourierSizes sum;
    if (isFixed(size.width) && isFixed(size.height)) {
        sum = {roundedUp(x.spec) + (w != h ? roundedUp(y.spec) : 0), 0, std::max(x.work, z.work + 64 * h)};
        if (real) sum.spec += roundedUp(z.spec), sum.work = std::max({sum.work, x.work + 16 * w, y.work + 16 * h});
    } else {
        // The row plan is real only for an image of one row, otherwise complex. The larger of the
        // two fits either case.
        const s64 row = std::max(planBytes(size.width, Domain::Complex), planBytes(size.width, domain));
        sum = {row + planBytes(size.height, Domain::Complex), std::max(x.init, y.init), 0};
        sum.work = std::max(x.work, z.work + 64 * h * strips);
        if (real) sum.work = std::max(sum.work, 12 * w + std::max(8 * w, workBytes(size.width, Domain::Complex)) + 64);
    }
    // For the specification, 64 bytes hold the SidesSpec in front of the plans and 64 allow for
    // alignment. An init size of 0 stays 0, which tells the caller that no such memory is needed.
    return {sum.spec + 128, sum.init ? roundedUp(sum.init) + 64 : 0, roundedUp(sum.work) + 64};
}

void transformComplex(Direction direction, ImageSize size, const FourierPlan &rows, const FourierPlan &columns,
                      Rows<const float> src, Rows<float> dst, float *x)
{
    const ptrdiff_t w = size.width, h = size.height;
    for (ptrdiff_t y = 0; y < h; ++y) {
        // The last row names itself as the next, so no address beyond the image is handed on.
        const float *next = src(std::min(y + 1, h - 1));
        transform(rows, src(y), dst(y), x, direction, {next, next + w});
    }
    if (h == 1) return;

    const Scale finish(columns.scale(direction), direction);
    const Strips strips(columns, (w + 7) / 8, x);
    ptrdiff_t left = w;
    // With w = 21 the loop takes two strips at once, or one at a time if only one fits, and leaves
    // 5 columns for the masked reads below. Working in place is possible because a strip's rows
    // have all been read before its first result is stored.
    for (int count; left >= 8; left -= 8 * count, dst.first += 16 * count) {
        count = int(std::min<ptrdiff_t>(left / 8, strips.most));
        const auto out = [=](ptrdiff_t y, int s, Complex8 z) { storeLanes(dst(y) + 16 * s, finish(z)); };
        strips.transform(count, ComplexRows(dst.first, dst.step, direction), out);
    }
    if (!left) return;
    strips.transform(1, ShortRows(dst.first, dst.step, direction, int(left)), [=](ptrdiff_t y, int, Complex8 z) {
        // A full store would write 64 bytes and run over what follows the row, so the results go
        // through a local block and just 8 bytes a column are copied.
        float all[16];
        storeLanes(all, finish(z));
        std::memcpy(dst(y), all, std::size_t(8 * left));
    });
}

Status check(SpecKind kind, const void *src, s32 srcStep, const void *dst, s32 dstStep, const void *spec,
             const void *work)
{
    // The kind is read from the specification, so its pointer must be tested first. A mismatch is
    // therefore reported ahead of a null image or a bad step.
    if (!spec) return StatusNullPointer;
    if (aligned((const SidesSpec *)spec)->kind != kind) return StatusSpecMismatch;
    return firstOf(notNull(src, dst), positive(srcStep, dstStep), notNull(work));
}

} // namespace

FourierSizes own::sequenceSizes(s32 length, Domain domain)
{
    if (isFixed(length)) {
        if (domain == Domain::Complex) return {16 * length + 2048, 0, length > 64 ? 8 * length + 128 : 0};
        return {9 * length + 2048, 0, length > 32 ? 4 * length + 128 : 0};
    }
    const s64 work = workBytes(length, domain) + 64;
    // Making a plan takes a work buffer like a transform's, except for short lengths such as 12,
    // which report 0 and for which makeSpec accepts a null init.
    return {planBytes(length, domain) + 64, isPower(length) || length > 16 ? work : 0, work};
}

Status own::getSizes(SpecKind kind, ImageSize size, TransformNormFlag flag, s32 *spec, s32 *init, s32 *work)
{
    const int mostOrder = isReal(kind) ? 29 : 28; // of a row; of a column 28
    if (Status bad =
            firstOf(checkLength(kind, size.width, mostOrder), checkFlag(flag), checkLength(kind, size.height, 28)))
        return bad;
    return imageSizes(isReal(kind), size).give(spec, init, work);
}

Status own::makeSpec(SpecKind kind, ImageSize size, TransformNormFlag flag, void *spec, void *init)
{
    SidesSpec &s = *aligned((SidesSpec *)spec);
    // Zero is no SpecKind, so after an early return below, transforms answer StatusSpecMismatch.
    s.kind = {}; // until all has succeeded
    const Domain domain = isReal(kind) ? Domain::Real : Domain::Complex;
    // The order decides which error wins. A real side of 2^29 passes the first check and fails the
    // last, so a bad flag or a missing init is reported before it.
    for (s32 length : {size.width, size.height})
        if (Status bad = firstOf(checkLength(kind, length, isReal(kind) ? 29 : 28), checkFlag(flag),
                                 failIf(!init && sequenceSizes(length, domain).init, StatusNullPointer),
                                 checkLength(kind, length, 28)))
            return bad;
    s32 bytes;
    // Only the overflow check matters here; the sizes themselves are dropped.
    if (Status bad = imageSizes(isReal(kind), size).give(&bytes, &bytes, &bytes)) return bad;

    // Each side's plan carries its own factor, so both passes together divide by width times
    // height, or by its root for NormDivSqrt.
    const auto make = [&](u32 distance, s32 length, Domain domain) {
        FourierPlan &p = makePlan((char *)&s + distance, length, domain, aligned((float *)init));
        const float one = float(1 / double(length)), root = float(1 / std::sqrt(double(length)));
        p.forwardScale = flag == NormDivForward ? one : flag == NormDivSqrt ? root : 1;
        p.inverseScale = flag == NormDivInverse ? one : flag == NormDivSqrt ? root : 1;
    };
    const Domain ofRows = size.height == 1 ? domain : Domain::Complex;
    s.size = size, s.rows = s.columns = 64;
    make(s.rows, size.width, ofRows);
    // Equal sides share one plan: both distances stay 64.
    if (size.width != size.height) {
        s.columns += u32(planBytes(size.width, ofRows));
        make(s.columns, size.height, Domain::Complex);
    }
    s.kind = kind;
    return StatusOk;
}

Status own::transformImage(const ImageTransform &t, const void *src, s32 srcStep, void *dst, s32 dstStep,
                           const void *spec, void *work)
{
    if (Status bad = check(t.kind, src, srcStep, dst, dstStep, spec, work)) return bad;
    const SidesSpec &s = *aligned((const SidesSpec *)spec);
    const FourierPlan &rows = s.plan<FourierPlan>(s.rows), &columns = s.plan<FourierPlan>(s.columns);
    const Rows from{(const float *)src, srcStep};
    const Rows to{(float *)dst, dstStep};
    float *x = aligned((float *)work);
    if (isReal(t.kind)) transformReal(t.layout, t.direction, s.size, rows, columns, from, to, x);
    else transformComplex(t.direction, s.size, rows, columns, from, to, x);
    return StatusOk;
}

Status own::transformBand(SpecKind kind, const void *src, s32 srcStep, void *dst, s32 dstStep, const void *spec,
                          void *work, s32 first, s32 end)
{
    // Checked before the loop, since that already writes to dst; transformImage checks again only
    // afterwards.
    if (Status bad = check(kind, src, srcStep, dst, dstStep, spec, work)) return bad;
    const ImageSize size = aligned((const SidesSpec *)spec)->size;
    const ptrdiff_t bytes = 4 * ptrdiff_t{size.width};
    // Builds the full image in dst, then transforms it in place. With first = 2, end = 5 and 8
    // rows, rows 2 to 4 are copied and the other five zeroed. If src is dst, the band already
    // stands there.
    for (s32 y = 0; y < size.height; ++y) {
        char *to = Rows{(char *)dst, dstStep}(y);
        if (y < first || y >= end) std::memset(to, 0, std::size_t(bytes));
        else if (src != dst) ownCopyVec_8u(Rows{(const char *)src, srcStep}(y), to, bytes);
    }
    return transformImage({kind, Direction::Forward}, dst, dstStep, dst, dstStep, spec, work);
}
