#include "datamove/Mirror.h"

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/memory.h"
#include "datamove/Copy.h"
#include "datamove/Transpose.h"

using namespace own;

namespace {

// Pixels have P bytes, of which the first Q are moved: the others are alpha.

/// n pixels in the same order. The runs don't overlap.
template <int P, int Q>
void copyRun(const char *src, char *dst, ptrdiff_t n)
{
    if constexpr (P == Q) std::memcpy(dst, src, std::size_t(n) * P);
    else copyPixels<AC4, Moved<P / 4>>({s32(n), 1}, {(Moved<P / 4> *)dst, 0}, {(const Moved<P / 4> *)src, 0});
}

/// Reverses the pixels that fill a vector of 16 bytes, or of 32 where pixels divide 16.
template <int P, int Q, class V>
struct Reverser {
    static constexpr int some = sizeof(V) / P, touched = 16 % P ? some + 1 : some; // pixels
    static constexpr auto order = [] {
        std::array<std::array<s8, 32>, 2> order{};
        for (int i = 0; i < 32; ++i) {
            const int at = i % 16 + 16 / P * P - 16, pixel = 16 / P - 1 - at / P; // they lie at the end
            order[0][i] = s8(at < 0 ? -1 : pixel * P + at % P);
            order[1][i] = i % P < Q ? 0 : -1;
        }
        return order;
    }();

    V operator()(const char *from) const
    {
        if constexpr (sizeof(V) == 32)
            return _mm256_shuffle_epi8((V)halves(from + 16, from), get((const V *)&order[0]));
        else return _mm_shuffle_epi8(get((const V *)from), get((const V *)&order[0]));
    }
    /// Up to `end`. What is written before whole pixels is to be written again.
    void store(char *end, V v) const
    {
        const auto to = (V *)end - 1;
        const V kept = get((const V *)&order[1]);
        put(to, Q < P ? (v & ~kept) | (get(to) & kept) : v);
    }
};

/// n pixels in reverse order. Read forwards, so that the processor sees what comes next.
template <int P, int Q>
void reverseRun(const char *src, char *dst, ptrdiff_t n)
{
    char *const end = dst + n * P;
    ptrdiff_t i = 0;
    const auto inVectors = [&]<class V>(V) {
        constexpr Reverser<P, Q, V> reversed;
        constexpr int some = reversed.some, touched = reversed.touched;
        if (n < touched) return false;
        for (; n - i >= 3 * some + touched; i += 4 * some) {
            V v[4];
            for (int k = 0; k < 4; ++k) v[k] = reversed(src + (i + k * some) * P);
            for (int k = 0; k < 4; ++k) reversed.store(end - (i + k * some) * P, v[k]);
        }
        for (; n - i >= touched; i += some) reversed.store(end - i * P, reversed(src + i * P));
        if (i < n && Q == P) { // the last vector overlaps the one before it, which would have to wait for its alpha
            i = n - touched;
            reversed.store(end - i * P, reversed(src + i * P));
            i += some;
        }
        return true;
    };
    if (16 % P || !inVectors(__m256i{})) inVectors(__m128i{});
    for (; i < n; ++i) std::memcpy(end - (i + 1) * P, src + i * P, Q);
}

enum Order { Same, Reversed };

/// Two runs of n pixels change places.
template <int P, int Q, Order order>
void exchange(char *a, char *b, ptrdiff_t n)
{
    constexpr auto move = order == Reversed ? reverseRun<P, Q> : copyRun<P, Q>;
    constexpr ptrdiff_t most = 3072 / P;
    char held[most * P];
    for (ptrdiff_t i = 0; i < n; i += most) {
        const ptrdiff_t some = std::min(most, n - i);
        char *const c = a + i * P, *const d = b + (order == Reversed ? n - i - some : i) * P;
        move(c, held, some), move(d, c, some), copyRun<P, Q>(held, d, some);
    }
}
template <int P, int Q>
void reverseInPlace(char *row, ptrdiff_t n)
{
    exchange<P, Q, Reversed>(row, row + (n - n / 2) * P, n / 2);
}

Status checkAxis(MirrorAxis axis)
{
    return failIf(axis < MirrorTopBottom || axis > MirrorBothAxes, StatusBadMirrorAxis);
}

template <int P, int Q>
Status mirrorInPlace(void *image, s32 step, ImageSize size, MirrorAxis axis)
{
    if (Status bad = firstOf(notNull(image), notEmpty(size), checkAxis(axis))) return bad;
    const Rows rows{(char *)image, step};
    const ptrdiff_t width = size.width, height = size.height;
    if (axis == MirrorLeftRight)
        for (ptrdiff_t y = 0; y < height; ++y) reverseInPlace<P, Q>(rows(y), width);
    else
        for (ptrdiff_t y = 0; y < height / 2; ++y)
            (axis == MirrorBothAxes ? exchange<P, Q, Reversed> : exchange<P, Q, Same>)(rows(y), rows(height - 1 - y),
                                                                                       width);
    if (axis == MirrorBothAxes && height % 2) reverseInPlace<P, Q>(rows(height / 2), width);
    return StatusOk;
}

template <int P, int Q>
Status mirror(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size, MirrorAxis axis)
{
    if (src == dst && srcStep == dstStep) return mirrorInPlace<P, Q>(dst, dstStep, size, axis);
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), checkAxis(axis))) return bad;
    const Rows from{(const char *)src, srcStep};
    Rows to{(char *)dst, dstStep};
    if (axis != MirrorLeftRight) to = {to(size.height - 1), -to.step}; // upwards
    if (axis != MirrorTopBottom) {
        const ptrdiff_t row = ptrdiff_t{size.width} * P;
        for (s32 y = 0; y < size.height; ++y) {
            // Written from their ends, long rows come as a surprise to the processor.
            if (axis == MirrorLeftRight && row > 4096 && y + 1 < size.height) fetchSoon(to(y + 1), row);
            reverseRun<P, Q>(from(y), to(y), size.width);
        }
    } else if constexpr (P == Q) {
        copyRows(size, to, from, P);
    } else {
        for (s32 y = 0; y < size.height; ++y) copyRun<P, Q>(from(y), to(y), size.width);
    }
    return StatusOk;
}

/// Whether two regions, whose widths are in bytes, have one in common. They may lie side by side in one image.
bool meet(Rows<const char> a, Area aSize, Rows<const char> b, Area bSize)
{
    for (ptrdiff_t y = 0; y < aSize.height; ++y) {
        const ptrdiff_t ahead = a(y) - b.first - bSize.width,
                        row =
                            ahead < 0 ? 0 : ahead / b.step + 1; // the first one that ends behind the beginning of a(y)
        if (row < bSize.height && b(row) < a(y) + aSize.width) return true;
    }
    return false;
}

/// The same, and mirrors at diagonals. Elements have P bytes, and so have pixels.
template <int P>
Status mirrorAnyAxis(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size, MirrorAxis axis)
{
    if (axis != MirrorMainDiagonal && axis != MirrorAntiDiagonal)
        return mirror<P, P>(src, srcStep, dst, dstStep, size, axis);
    if (Status bad = firstOf(notNull(src, dst), positive(srcStep, dstStep),
                             failIf(srcStep % P || dstStep % P, StatusBadStep), notEmpty(size)))
        return bad;
    const Area source{size.height, size.width};
    Rows from{(const char *)src, srcStep};
    Rows to{(char *)dst, dstStep};
    if (meet(from, {source.width * P, source.height}, to, {ptrdiff_t{size.width} * P, size.height}))
        return StatusUnsupportedCombination;
    if (axis == MirrorAntiDiagonal) // upwards through both
        from = {from(source.height - 1), -from.step}, to = {to(size.height - 1), -to.step};
    transpose<P>(source, to, from);
    return StatusOk;
}

} // namespace

template <int ElementSize>
Status own::flipArray(const void *src, void *dst, s32 length)
{
    if (Status bad = checkArrays(length, src, dst)) return bad;
    if (src == dst) reverseInPlace<ElementSize, ElementSize>((char *)dst, length);
    else reverseRun<ElementSize, ElementSize>((const char *)src, (char *)dst, length);
    return StatusOk;
}
template Status own::flipArray<1>(const void *, void *, s32);
template Status own::flipArray<2>(const void *, void *, s32);
template Status own::flipArray<4>(const void *, void *, s32);
template Status own::flipArray<8>(const void *, void *, s32);
template Status own::flipArray<12>(const void *, void *, s32);

AXOI_EXPORT(axoiMirror_16s_AC4IR, mirrorInPlace<8, 6>)
AXOI_EXPORT(axoiMirror_16s_AC4R, mirror<8, 6>)
AXOI_EXPORT(axoiMirror_16s_C1IR, mirrorInPlace<2, 2>)
AXOI_EXPORT(axoiMirror_16s_C1R, mirrorAnyAxis<2>)
AXOI_EXPORT(axoiMirror_16s_C3IR, mirrorInPlace<6, 6>)
AXOI_EXPORT(axoiMirror_16s_C3R, mirror<6, 6>)
AXOI_EXPORT(axoiMirror_16s_C4IR, mirrorInPlace<8, 8>)
AXOI_EXPORT(axoiMirror_16s_C4R, mirror<8, 8>)
AXOI_EXPORT(axoiMirror_16u_AC4IR, mirrorInPlace<8, 6>)
AXOI_EXPORT(axoiMirror_16u_AC4R, mirror<8, 6>)
AXOI_EXPORT(axoiMirror_16u_C1IR, mirrorInPlace<2, 2>)
AXOI_EXPORT(axoiMirror_16u_C1R, mirrorAnyAxis<2>)
AXOI_EXPORT(axoiMirror_16u_C3IR, mirrorInPlace<6, 6>)
AXOI_EXPORT(axoiMirror_16u_C3R, mirror<6, 6>)
AXOI_EXPORT(axoiMirror_16u_C4IR, mirrorInPlace<8, 8>)
AXOI_EXPORT(axoiMirror_16u_C4R, mirror<8, 8>)
AXOI_EXPORT(axoiMirror_32f_AC4IR, mirrorInPlace<16, 12>)
AXOI_EXPORT(axoiMirror_32f_AC4R, mirror<16, 12>)
AXOI_EXPORT(axoiMirror_32f_C1IR, mirrorInPlace<4, 4>)
AXOI_EXPORT(axoiMirror_32f_C1R, mirrorAnyAxis<4>)
AXOI_EXPORT(axoiMirror_32f_C3IR, mirrorInPlace<12, 12>)
AXOI_EXPORT(axoiMirror_32f_C3R, mirror<12, 12>)
AXOI_EXPORT(axoiMirror_32f_C4IR, mirrorInPlace<16, 16>)
AXOI_EXPORT(axoiMirror_32f_C4R, mirror<16, 16>)
AXOI_EXPORT(axoiMirror_32s_AC4IR, mirrorInPlace<16, 12>)
AXOI_EXPORT(axoiMirror_32s_AC4R, mirror<16, 12>)
AXOI_EXPORT(axoiMirror_32s_C1IR, mirrorInPlace<4, 4>)
AXOI_EXPORT(axoiMirror_32s_C1R, mirrorAnyAxis<4>)
AXOI_EXPORT(axoiMirror_32s_C3IR, mirrorInPlace<12, 12>)
AXOI_EXPORT(axoiMirror_32s_C3R, mirror<12, 12>)
AXOI_EXPORT(axoiMirror_32s_C4IR, mirrorInPlace<16, 16>)
AXOI_EXPORT(axoiMirror_32s_C4R, mirror<16, 16>)
AXOI_EXPORT(axoiMirror_8u_AC4IR, mirrorInPlace<4, 3>)
AXOI_EXPORT(axoiMirror_8u_AC4R, mirror<4, 3>)
AXOI_EXPORT(axoiMirror_8u_C1IR, mirrorInPlace<1, 1>)
AXOI_EXPORT(axoiMirror_8u_C1R, mirrorAnyAxis<1>)
AXOI_EXPORT(axoiMirror_8u_C3IR, mirrorInPlace<3, 3>)
AXOI_EXPORT(axoiMirror_8u_C3R, mirror<3, 3>)
AXOI_EXPORT(axoiMirror_8u_C4IR, mirrorInPlace<4, 4>)
AXOI_EXPORT(axoiMirror_8u_C4R, mirror<4, 4>)
