#include "core/border.h"

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/memory.h"
#include "datamove/Copy.h"
#include "datamove/Set.h"

using namespace own;

namespace {

/// A source region within a larger destination: `top` rows lie above it, and `left` pixels before it.
struct Frame {
    ImageSize src, dst;
    s32 top, left;

    s64 bottom() const { return s64{dst.height} - src.height - top; }
    s64 right() const { return s64{dst.width} - src.width - left; }
};

Status fits(Frame f)
{
    return firstOf(notEmpty(f.src), notEmpty(f.dst),
                   failIf(f.top < 0 || f.left < 0 || f.right() < 0 || f.bottom() < 0, StatusBadSize));
}

/// The source region's place in the destination.
template <Layout L, class T>
Rows<T> within(Frame frame, Rows<T> dst)
{
    return {dst(frame.top) + ptrdiff_t{frame.left} * L.stored, dst.step};
}

template <class T>
bool isElsewhere(Rows<const T> src, Rows<T> inner)
{
    return src.first != inner.first || src.step != inner.step;
}

/// Which pixel of a row of n stands for pixel i: replicateIndex and its kin.
using BorderRule = ptrdiff_t(ptrdiff_t i, ptrdiff_t n);

/// Up to 16 bytes that every row takes from its source's row: the bytes to a power of two from `to` on, out of 32 from
/// `from` on.
struct SidePiece {
    ptrdiff_t to, from;
    int bytes;
    Vec<u8> order; // for the first and the last 16 bytes
};

void move(const SidePiece &piece, char *dst, const char *src)
{
    const auto both = (__m256i)shuffle(load((const u8 *)src + piece.from), piece.order);
    const __m128i v = _mm256_castsi256_si128(both) | _mm256_extracti128_si256(both, 1);
    char *const to = dst + piece.to;
    switch (piece.bytes) {
    case 16:
        return _mm_storeu_si128((__m128i *)to, v);
    case 8:
        return _mm_storel_epi64((__m128i *)to, v);
    case 4:
        return put((s32 *)to, _mm_cvtsi128_si32(v));
    case 2:
        return put((s16 *)to, s16(_mm_extract_epi16(v, 0)));
    default:
        *to = char(_mm_extract_epi8(v, 0));
    }
}

constexpr int leastRow = 32; // bytes

/// Writes what lies to the left and right of a region: in column x, the pixel in column rule(x, width) of the source's
/// row, which has `bytes` bytes, and no fewer than leastRow. `region` are the region's own rows, or those from which
/// they are still to be copied.
void writeSides(Frame frame, int pixel, BorderRule rule, Rows<char> inner, Rows<const char> region,
                Rows<const char> src, ptrdiff_t bytes)
{
    const ptrdiff_t width = frame.src.width, height = frame.src.height;
    SidePiece pieces[16];
    int count = 0;
    bool copies = isElsewhere(region, inner);
    if (copies && streams(2 * s64{width} * pixel * height)) copyRows(frame.src, inner, region, pixel), copies = false;
    const auto flush = [&] {
        for (ptrdiff_t y = height - 1; y >= 0; --y) { // upwards, as ownCopyVec_8u copies a row
            if (copies) ownCopyVec_8u(region(y), inner(y), width * pixel);
            for (int i = 0; i < count; ++i) move(pieces[i], inner(y), src(y)); // while the row is in the nearest cache
        }
        copies = false;
        count = 0;
    };
    const auto side = [&](ptrdiff_t x, ptrdiff_t end) {
        for (int within = 0; x < end;) { // `within` bytes of pixel x are done
            // As many bytes as come from one window of the row.
            ptrdiff_t origin[16], low = PTRDIFF_MAX, high = 0;
            int n = 0;
            for (ptrdiff_t next = x, byte = within; n < 16 && next < end; ++n) {
                origin[n] = rule(next, width) * pixel + byte;
                if (std::max(high, origin[n]) - std::min(low, origin[n]) >= leastRow) break;
                low = std::min(low, origin[n]), high = std::max(high, origin[n]);
                if (++byte == pixel) byte = 0, ++next;
            }
            SidePiece &piece = pieces[count++];
            piece = {x * pixel + within, std::min(low, bytes - leastRow), 16, all(u8{0x80})};
            while (piece.bytes > n) piece.bytes /= 2;
            for (int i = 0; i < piece.bytes; ++i) {
                const int at = int(origin[i] - piece.from);
                piece.order[at / 16 * 16 + i] = u8(at % 16);
            }
            for (within += piece.bytes; within >= pixel; within -= pixel) ++x;
            if (count == 16) flush();
        }
    };
    side(-ptrdiff_t{frame.left}, 0);
    side(width, width + frame.right());
    flush();
}

/// Writes what lies around a region: its own pixels, chosen by the rule in rows and columns. Alpha stays. The region is
/// copied first if its source lies elsewhere, which must not overlap it then.
template <Layout L, BorderRule rule, class T>
void extend(Frame frame, Rows<T> inner, Rows<const std::type_identity_t<T>> src)
{
    constexpr int pixel = L.stored * sizeof(T), used = L.used * sizeof(T);
    const ptrdiff_t width = frame.src.width, height = frame.src.height, left = frame.left, top = frame.top;
    const Rows<char> bytes = bytesOf(inner);
    if (!L.hasAlpha() && width * pixel >= leastRow) {
        writeSides(frame, pixel, rule, bytes, bytesOf(src), bytesOf(src), width * pixel);
    } else {
        if (isElsewhere(src, inner)) copyPixels<L>(frame.src, inner, src);
        const auto column = [=](ptrdiff_t x) { return Rows{bytes.first + x * pixel, bytes.step}; };
        for (ptrdiff_t x = -left; x < width + frame.right(); ++x)
            if (x < 0 || x >= width) copyParts<used, pixel, pixel>({1, height}, column(x), column(rule(x, width)));
    }
    const auto row = [=](ptrdiff_t y) { return Rows{inner(y) - left * L.stored, 0}; };
    for (ptrdiff_t y = -top; y < height + frame.bottom(); ++y)
        if (y < 0 || y >= height) copyPixels<L>({frame.dst.width, 1}, row(y), row(rule(y, height)));
}

/// Writes one value around a region. Alpha stays. The region is copied first, as above.
template <Layout L, class T>
void surround(Frame frame, Rows<T> inner, Rows<const std::type_identity_t<T>> src, const T *value)
{
    const s32 width = frame.src.width, height = frame.src.height, right = s32(frame.right());
    const auto set = [=](ptrdiff_t x, ptrdiff_t y, ImageSize size) {
        if (size.width && size.height) setPixels<L>(size, Rows{inner(y) + x * L.stored, inner.step}, value);
    };
    if constexpr (L.hasAlpha()) {
        if (isElsewhere(src, inner)) copyPixels<L>(frame.src, inner, src);
        set(-frame.left, 0, {frame.left, height});
        set(width, 0, {right, height});
    } else {
        char row[leastRow];
        std::memcpy(row, value, L.stored * sizeof(T));
        const auto first = [](ptrdiff_t, ptrdiff_t) { return ptrdiff_t{0}; };
        writeSides(frame, L.stored * sizeof(T), first, bytesOf(inner), bytesOf(src), {row, 0}, sizeof row);
    }
    set(-frame.left, -frame.top, {frame.dst.width, frame.top});
    set(-frame.left, height, {frame.dst.width, s32(frame.bottom())});
}

template <Layout L = C1, class T, class Value>
Status place(const T *src, s32 srcStep, ImageSize srcSize, T *dst, s32 dstStep, ImageSize dstSize, s32 top, s32 left,
             Value value)
{
    const Frame frame{srcSize, dstSize, top, left};
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, dst), positive(srcStep, dstStep), fits(frame), notNull(values))) return bad;
    surround<L>(frame, within<L>(frame, Rows{dst, dstStep}), {src, srcStep}, values);
    return StatusOk;
}

template <Layout L = C1, class T, class Value>
Status enclose(T *image, s32 step, ImageSize srcSize, ImageSize dstSize, s32 top, s32 left, Value value)
{
    const Frame frame{srcSize, dstSize, top, left};
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(image, values), positive(step), fits(frame))) return bad;
    const Rows region{image, step};
    surround<L>(frame, region, region, values);
    return StatusOk;
}

template <int E, Layout L, BorderRule rule>
Status extendInPlace(void *image, s32 step, ImageSize srcSize, ImageSize dstSize, s32 top, s32 left)
{
    const Frame frame{srcSize, dstSize, top, left};
    if (Status bad = firstOf(notNull(image), positive(step), fits(frame))) return bad;
    const Rows region{(Moved<E> *)image, step};
    extend<L, rule>(frame, region, region);
    return StatusOk;
}

template <int E, Layout L, BorderRule rule>
Status copyExtended(const void *src, s32 srcStep, ImageSize srcSize, void *dst, s32 dstStep, ImageSize dstSize, s32 top,
                    s32 left)
{
    const Frame frame{srcSize, dstSize, top, left};
    const Status bad = firstOf(notNull(src, dst), positive(srcStep, dstStep), fits(frame));
    const bool checksFirst = rule == wrapIndex; // the others never look at srcStep where the images are one
    if (src == dst && !(checksFirst && bad))
        return extendInPlace<E, L, rule>(dst, dstStep, srcSize, dstSize, top, left);
    if (bad) return bad;
    extend<L, rule>(frame, within<L>(frame, Rows{(Moved<E> *)dst, dstStep}), {(const Moved<E> *)src, srcStep});
    return StatusOk;
}

/// Around a volume lies a value, or its own pixels go on if there is none.
template <class T, class... Value>
Status placeVolume(const T *src, s32 srcPlaneStep, s32 srcStep, VolumeSize srcSize, T *dst, s32 dstPlaneStep,
                   s32 dstStep, VolumeSize dstSize, s32 top, s32 left, s32 front, const Value *...value)
{
    const Frame frame{{srcSize.width, srcSize.height}, {dstSize.width, dstSize.height}, top, left};
    if (Status bad = firstOf(notNull(src, dst), notEmpty(frame.src), notEmpty(frame.dst),
                             failIf(srcSize.depth < 1 || dstSize.depth < 1, StatusBadSize), positive(srcStep, dstStep),
                             failIf(srcPlaneStep < srcStep || dstPlaneStep < dstStep, StatusBadStep),
                             failIf(top < 0 || left < 0 || front < 0, StatusBadSize), notNull(value...), fits(frame),
                             failIf(dstSize.depth < s64{srcSize.depth} + front, StatusBadSize)))
        return bad;
    for (ptrdiff_t z = 0; z < dstSize.depth; ++z) {
        const Rows to{Rows{dst, dstPlaneStep}(z), dstStep};
        const ptrdiff_t plane = replicateIndex(z - front, srcSize.depth);
        const Rows from{Rows{src, srcPlaneStep}(plane), srcStep};
        if constexpr (sizeof...(value) == 0) extend<C1, replicateIndex>(frame, within<C1>(frame, to), from);
        else if (plane == z - front) surround<C1>(frame, within<C1>(frame, to), from, value...);
        else setPixels<C1>(frame.dst, to, value...);
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT_L(axoiCopyConstBorder_8u_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axorCopyConstBorder_8u_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_16s_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_16u_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_32f_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_64f_C1V, placeVolume)

AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C1R, copyExtended<1, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C1R, copyExtended<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C1R, copyExtended<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C1R, copyExtended<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C1R, copyExtended<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C3R, copyExtended<1, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C3R, copyExtended<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C3R, copyExtended<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C3R, copyExtended<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C3R, copyExtended<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C4R, copyExtended<1, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C4R, copyExtended<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C4R, copyExtended<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C4R, copyExtended<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C4R, copyExtended<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_AC4R, copyExtended<1, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_AC4R, copyExtended<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_AC4R, copyExtended<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_AC4R, copyExtended<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_AC4R, copyExtended<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C1IR, extendInPlace<1, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C1IR, extendInPlace<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C1IR, extendInPlace<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C1IR, extendInPlace<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C1IR, extendInPlace<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C3IR, extendInPlace<1, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C3IR, extendInPlace<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C3IR, extendInPlace<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C3IR, extendInPlace<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C3IR, extendInPlace<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C4IR, extendInPlace<1, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C4IR, extendInPlace<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C4IR, extendInPlace<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C4IR, extendInPlace<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C4IR, extendInPlace<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_AC4IR, extendInPlace<1, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_AC4IR, extendInPlace<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_AC4IR, extendInPlace<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_AC4IR, extendInPlace<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_AC4IR, extendInPlace<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axorCopyReplicateBorder_8u_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyReplicateBorder_16s_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyReplicateBorder_16u_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyReplicateBorder_32f_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyReplicateBorder_64f_C1V, placeVolume)

AXOI_EXPORT_L(axoiCopyMirrorBorder_8u_C1R, copyExtended<1, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16s_C1R, copyExtended<2, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16u_C1R, copyExtended<2, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32s_C1R, copyExtended<4, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32f_C1R, copyExtended<4, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_8u_C3R, copyExtended<1, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16s_C3R, copyExtended<2, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16u_C3R, copyExtended<2, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32s_C3R, copyExtended<4, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32f_C3R, copyExtended<4, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_8u_C4R, copyExtended<1, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16s_C4R, copyExtended<2, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16u_C4R, copyExtended<2, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32s_C4R, copyExtended<4, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32f_C4R, copyExtended<4, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_8u_C1IR, extendInPlace<1, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16s_C1IR, extendInPlace<2, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16u_C1IR, extendInPlace<2, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32s_C1IR, extendInPlace<4, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32f_C1IR, extendInPlace<4, C1, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_8u_C3IR, extendInPlace<1, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16s_C3IR, extendInPlace<2, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16u_C3IR, extendInPlace<2, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32s_C3IR, extendInPlace<4, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32f_C3IR, extendInPlace<4, C3, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_8u_C4IR, extendInPlace<1, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16s_C4IR, extendInPlace<2, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_16u_C4IR, extendInPlace<2, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32s_C4IR, extendInPlace<4, C4, mirrorIndex>)
AXOI_EXPORT_L(axoiCopyMirrorBorder_32f_C4IR, extendInPlace<4, C4, mirrorIndex>)

AXOI_EXPORT_L(axoiCopyWrapBorder_32s_C1R, copyExtended<4, C1, wrapIndex>)
AXOI_EXPORT_L(axoiCopyWrapBorder_32f_C1R, copyExtended<4, C1, wrapIndex>)
AXOI_EXPORT_L(axoiCopyWrapBorder_32s_C1IR, extendInPlace<4, C1, wrapIndex>)
AXOI_EXPORT_L(axoiCopyWrapBorder_32f_C1IR, extendInPlace<4, C1, wrapIndex>)
