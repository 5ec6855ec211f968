/*
 * Slides a template over an image and writes the sum of absolute differences for each place where
 * the template fits entirely. After its checks, sad() takes up to 32 places of a result row
 * together and cuts the template into blocks, whose differences addDifferences() adds to common
 * totals. The overloads for bytes, 16-bit elements and floats compute all 32 places even if fewer
 * are wanted. The last places of a row therefore work on copied image rows, where reading too far
 * does no harm.
 */
#include <algorithm>

#include "axoi/stats.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/scale.h"
#include "stats/NormSums.h"

using namespace own;

namespace {

Status sadGetBufferSize(ImageSize src, ImageSize tpl, ElementType type, s32 channels, ConvAlgorithm algorithm,
                        s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), notEmpty(src), notEmpty(tpl), usualType(type),
                             failIf(channels != 1 || algorithm != ShapeValid, StatusUnsupportedCombination)))
        return bad;
    *bytes = 0;
    // No memory is asked for, as sad() leaves its buffer argument unused.
    return StatusOk;
}

/// Where an image lies.
template <class T>
struct Region {
    Rows<T> rows;
    ImageSize size;

    s64 first() const { return s64(std::uintptr_t(rows.first)); }
    s64 width() const { return s64{size.width - 1} * s64{sizeof(T)}; } // to the last element
};

/// Whether a corner of the second image lies in a row of the first one.
template <class A, class B>
bool overlap(const Region<A> &a, const Region<B> &b)
{
    for (s64 x : {s64{0}, b.width()})
        for (s64 y : {0, b.size.height - 1}) {
            // The offset counts bytes from the start of the first image. It is divided by that
            // image's step next, so sad() must have refused steps below 1 before.
            const s64 at = b.first() + x + y * b.rows.step - a.first();
            if (at < 0) continue;
            // An offset behind the last row is measured from that row: with a step of 100 and 3
            // rows, 350 gives row 2 and 150 bytes into it, which is outside a row of 100 bytes.
            const s64 row = std::min<s64>(at / a.rows.step, a.size.height - 1);
            if (at - row * a.rows.step <= a.width()) return true;
        }
    return false;
}

/// Results, and columns and rows of the template, that are computed at a time.
constexpr int places = 32, columns = 240, rows = 256;

/// Each adds to the sums at 32 places what a part of the template differs, and reads whole vectors of the image.
template <class T>
void addDifferences(int width, int height, Rows<const T> src, Rows<const T> tpl, u64 *totals)
{
    // A block has at most 240 * 256 = 61440 elements, so even differences of 65535 stay within 32
    // bits.
    tally::Sum<u16> low, high; // have room for 2^16 additions
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            // One template element meets 32 neighbouring image elements, so that lane i adds to
            // the sum at place i.
            const auto value = all(get(tpl(y) + x));
            low.add(distance(held(load(src(y) + x)), value)), high.add(distance(held(load(src(y) + x + 16)), value));
        }
    low.each([&](int i, s64 sum) { totals[i] += u64(sum); });
    high.each([&](int i, s64 sum) { totals[16 + i] += u64(sum); });
}

void addDifferences(int width, int height, Rows<const u8> src, Rows<const u8> tpl, u64 *totals)
{
    Vec<u32> sums[4]{};
    for (int y = 0; y < height;) {
        Vec<u16> a{}, b{}; // of the places 0 to 7 and 16 to 23, and of the others
        // A 16-bit lane holds 257 differences of 255, which make 65535. At a width of 100 that
        // allows 2 rows before the sums must be widened; a width of at most 240 allows at least
        // one.
        for (const int end = std::min(height, y + 257 / width); y < end; ++y) {
            const u8 *p = src(y), *t = tpl(y);
            int x = 0;
            for (; x + 8 <= width; x += 8) {
                // Each 16-byte half serves eight places, hence the second load 8 bytes on. It
                // reaches one byte further than the 32 places need.
                const auto first = (__m256i)load(p + x), second = (__m256i)load(p + x + 8),
                           eight = _mm256_set1_epi64x(get((const s64 *)(t + x)));
                a += (Vec<u16>)_mm256_mpsadbw_epu8(first, eight, 0);
                // The constant selects bytes 4 to 7 of the template's eight in both halves and
                // moves the image by 4 as well, where 0 takes bytes 0 to 3.
                a += (Vec<u16>)_mm256_mpsadbw_epu8(first, eight, 0b101101);
                b += (Vec<u16>)_mm256_mpsadbw_epu8(second, eight, 0);
                b += (Vec<u16>)_mm256_mpsadbw_epu8(second, eight, 0b101101);
            }
            for (; x < width; ++x) {
                // The up to 7 columns left go one by one, each for all 32 places, and must be
                // split between a and b in the same order as above.
                const auto d = distance(load(p + x), all(t[x]));
                a += (Vec<u16>)low(d), b += (Vec<u16>)high(d);
            }
        }
        sums[0] += (Vec<u32>)low(a), sums[1] += (Vec<u32>)high(a);
        sums[2] += (Vec<u32>)low(b), sums[3] += (Vec<u32>)high(b);
    }
    u32 inOrder[places];
    // The lower half of sums[k] belongs to the places from 4k on and the upper half to those from
    // 16 + 4k on: for k = 1, places 4 to 7 and 20 to 23.
    for (int k = 0; k < 4; ++k) storeHalves(inOrder + 4 * k, inOrder + 4 * k + 16, sums[k]);
    for (int i = 0; i < places; ++i) totals[i] += inOrder[i];
}

void addDifferences(int width, int height, Rows<const float> src, Rows<const float> tpl, float *totals)
{
    // A block is summed from zero and joins the totals at the end, so the block size influences
    // how floats are rounded.
    Vec<float> sums[4]{};
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            for (int k = 0; k < 4; ++k) sums[k] += magnitude(load(src(y) + x + 8 * k) - all(get(tpl(y) + x)));
    for (int k = 0; k < 4; ++k) store(totals + 8 * k, load(totals + 8 * k) + sums[k]);
}

template <class T, class D>
Status sad(const T *src, s32 srcStep, ImageSize srcSize, const T *tpl, s32 tplStep, ImageSize tplSize, D *dst,
           s32 dstStep, ConvAlgorithm algorithm, s32 scaleFactor, u8 *)
{
    const auto whole = [](s32 step, int size) { return failIf(step < 1 || step % size, StatusBadStep); };
    if (Status bad = firstOf(notNull(src, tpl, dst), whole(srcStep, sizeof(T)), whole(tplStep, sizeof(T)),
                             whole(dstStep, sizeof(D)), notEmpty(srcSize), notEmpty(tplSize),
                             failIf(tplSize.width > srcSize.width || tplSize.height > srcSize.height, StatusBadSize),
                             failIf(algorithm != ShapeValid, StatusUnsupportedCombination)))
        return bad;
    // The template is no larger than the image here, so both sides are at least 1: a width of 100
    // and a template of 10 give 91 places.
    const ImageSize size{srcSize.width - tplSize.width + 1, srcSize.height - tplSize.height + 1};
    const Region<const T> from{{src, srcStep}, srcSize}, pattern{{tpl, tplStep}, tplSize};
    const Region<D> to{{dst, dstStep}, size};
    // The template is tested both ways, since either it or the result may enclose the other.
    if (overlap(from, to) || overlap(pattern, to) || overlap(to, pattern)) return StatusUnsupportedCombination;
    if (scaleFactor < 0) return StatusInvalidArgument;

    constexpr int copied = 16;
    T copy[copied][columns + 2 * places]{}; // behind a row's end it holds numbers, too
    for (s32 y = 0; y < size.height; ++y)
        for (ptrdiff_t x = 0; x < size.width; x += places) {
            const int n = int(std::min<ptrdiff_t>(places, size.width - x));
            // This holds for a full 32 places, too, if they end the row. Elsewhere another place
            // follows, and its last image element is the one that the byte version reads in
            // excess.
            const bool isLast = n == size.width - x; // behind it nothing may be read
            std::conditional_t<std::is_same_v<D, float>, float, u64> totals[places]{};
            for (s32 ty = 0, height; ty < tplSize.height; ty += height) {
                // Copied blocks are limited to the 16 rows of the copy.
                height = std::min(isLast ? copied : rows, tplSize.height - ty);
                for (ptrdiff_t tx = 0; tx < tplSize.width; tx += columns) {
                    const int width = int(std::min<ptrdiff_t>(columns, tplSize.width - tx));
                    Rows<const T> part{from.rows(ptrdiff_t{y} + ty) + x + tx, srcStep};
                    if (isLast) {
                        // With 5 places and 10 columns, 14 elements are needed: place 4 reads
                        // elements 4 to 13.
                        for (int r = 0; r < height; ++r)
                            std::memcpy(copy[r], part(r), std::size_t(width + n - 1) * sizeof(T));
                        part = {copy[0], sizeof copy[0]};
                    }
                    addDifferences(width, height, part, Rows<const T>{pattern.rows(ty) + tx, tplStep}, totals);
                }
            }
            D *const results = to.rows(y) + x;
            // Totals from n on come from leftovers in the copy and are dropped. The factor counts
            // modulo 32, so 35 scales like 3.
            for (int i = 0; i < n; ++i)
                if constexpr (std::is_same_v<D, float>) put(results + i, totals[i]);
                else put(results + i, scaled<s32>(s64(totals[i]), scaleFactor % 32));
        }
    return StatusOk;
}
Status sadOfFloats(const float *src, s32 srcStep, ImageSize srcSize, const float *tpl, s32 tplStep, ImageSize tplSize,
                   float *dst, s32 dstStep, ConvAlgorithm algorithm, u8 *buffer)
{
    return sad(src, srcStep, srcSize, tpl, tplStep, tplSize, dst, dstStep, algorithm, 0, buffer);
}

} // namespace

AXOI_EXPORT(axoiSADGetBufferSize, sadGetBufferSize)
AXOI_EXPORT(axoiSAD_16s32s_C1RSfs, sad)
AXOI_EXPORT(axoiSAD_16u32s_C1RSfs, sad)
AXOI_EXPORT(axoiSAD_32f_C1R, sadOfFloats)
AXOI_EXPORT(axoiSAD_8u32s_C1RSfs, sad)
