#include <algorithm>

#include "axoi/stats.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/scale.h"
#include "stats/NormSums.h"

namespace own {

namespace {

Status sadGetBufferSize(ImageSize src, ImageSize tpl, ElementType type, s32 channels, ConvAlgorithm algorithm,
                        s32 *bytes)
{
    const bool isKnown =
        type == ElementType8u || type == ElementType16u || type == ElementType16s || type == ElementType32f;
    if (Status bad = firstOf(notNull(bytes), notEmpty(src), notEmpty(tpl), failIf(!isKnown, StatusBadElementType),
                             failIf(channels != 1 || algorithm != ShapeValid, StatusUnsupportedCombination)))
        return bad;
    *bytes = 0;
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
            const s64 at = b.first() + x + y * b.rows.step - a.first();
            if (at < 0) continue;
            const s64 row = std::min<s64>(at / a.rows.step, a.size.height - 1);
            if (at - row * a.rows.step <= a.width()) return true;
        }
    return false;
}

/// Results and columns of the template that are computed at a time.
constexpr int places = 32, columns = 240;

/// The sums at 32 places. add() takes a row of up to 240 columns of the template, and reads whole vectors of the image;
/// after 256 rows at most, addTo() is called and they begin anew.
template <class T>
class Differences {
public:
    using Total = u64;

    void add(const T *src, const T *tpl, int n)
    {
        auto a = low, b = high; // copies, which stay in registers
        for (int i = 0; i < n; ++i) {
            const auto value = all(get(tpl + i));
            a.add(distance(load(src + i), value)), b.add(distance(load(src + i + 16), value));
        }
        low = a, high = b;
    }
    void addTo(u64 *totals) const
    {
        low.each([&](int i, s64 sum) { totals[i] += u64(sum); });
        high.each([&](int i, s64 sum) { totals[16 + i] += u64(sum); });
    }

private:
    tally::Sum<u16> low, high;
};

template <>
class Differences<u8> {
public:
    using Total = u64;

    void add(const u8 *src, const u8 *tpl, int n)
    {
        Vec<u16> a{}, b{}; // of the places 0 to 7 and 16 to 23, and of the others
        int i = 0;
        for (; i + 8 <= n; i += 8) {
            const auto p = (__m256i)load(src + i), q = (__m256i)load(src + i + 8),
                       eight = _mm256_set1_epi64x(get((const s64 *)(tpl + i)));
            a += (Vec<u16>)_mm256_mpsadbw_epu8(p, eight, 0) + (Vec<u16>)_mm256_mpsadbw_epu8(p, eight, 0b101101);
            b += (Vec<u16>)_mm256_mpsadbw_epu8(q, eight, 0) + (Vec<u16>)_mm256_mpsadbw_epu8(q, eight, 0b101101);
        }
        for (; i < n; ++i) {
            const auto d = distance(load(src + i), all(tpl[i]));
            a += (Vec<u16>)low(d), b += (Vec<u16>)high(d);
        }
        sums[0] += (Vec<u32>)low(a), sums[1] += (Vec<u32>)high(a);
        sums[2] += (Vec<u32>)low(b), sums[3] += (Vec<u32>)high(b);
    }
    void addTo(u64 *totals) const
    {
        for (int i = 0; i < places; ++i) totals[i] += sums[i % 16 / 4][i % 4 + i / 16 * 4];
    }

private:
    Vec<u32> sums[4]{};
};

template <>
class Differences<float> {
public:
    using Total = float;

    void add(const float *src, const float *tpl, int n)
    {
        Vec<float> all4[4];
        std::copy_n(sums, 4, all4); // which stay in registers
        for (int i = 0; i < n; ++i)
            for (int k = 0; k < 4; ++k) all4[k] += magnitude(load(src + i + 8 * k) - all(get(tpl + i)));
        std::copy_n(all4, 4, sums);
    }
    void addTo(float *totals) const
    {
        for (int k = 0; k < 4; ++k) store(totals + 8 * k, load(totals + 8 * k) + sums[k]);
    }

private:
    Vec<float> sums[4]{};
};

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
    const ImageSize size{srcSize.width - tplSize.width + 1, srcSize.height - tplSize.height + 1};
    const Region from{Rows{src, srcStep}, srcSize}, pattern{Rows{tpl, tplStep}, tplSize};
    const Region to{Rows{dst, dstStep}, size};
    if (overlap(from, to) || overlap(pattern, to) || overlap(to, pattern)) return StatusUnsupportedCombination;
    if (scaleFactor < 0) return StatusInvalidArgument;

    using Total = typename Differences<T>::Total;
    for (s32 y = 0; y < size.height; ++y)
        for (s32 x = 0; x < size.width; x += places) {
            const int n = std::min(places, size.width - x);
            Total totals[places]{};
            Differences<T> sums;
            int rows = 0;
            for (s32 ty = 0; ty < tplSize.height; ++ty)
                for (s32 tx = 0; tx < tplSize.width; tx += columns) {
                    const int width = std::min(columns, tplSize.width - tx);
                    const T *p = from.rows(ptrdiff_t{y} + ty) + x + tx;
                    T copy[columns + 2 * places]; // of the end of a row, behind which nothing may be read
                    if (x + places >= size.width) {
                        std::memcpy(copy, p, std::size_t(width + n - 1) * sizeof(T));
                        p = copy;
                    }
                    sums.add(p, pattern.rows(ty) + tx, width);
                    if (++rows % 256 == 0) sums.addTo(totals), sums = {};
                }
            sums.addTo(totals);
            for (int i = 0; i < n; ++i) {
                if constexpr (std::is_same_v<D, float>) put(to.rows(y) + x + i, totals[i]);
                else put(to.rows(y) + x + i, scaled<s32>(s64(totals[i]), scaleFactor % 32));
            }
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

} // namespace own
