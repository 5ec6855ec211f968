/*
 * Averages the pixels under a window around each pixel of byte, 16-bit and float images, with a
 * border rule for what lies outside. filterBox checks the arguments, settles the source step and
 * picks a route: a shortcut for 3x3 windows of bytes, sumFloats for floats, integerMeans for the
 * rest. integerMeans chooses by area, width and the current rounding mode a class that turns sums
 * of columns into means, and hands it to filterColumns. These classes share one shape: a Columns
 * type, a constructor from the window, start for a row and next for a vector of results. The work
 * buffer must be as large as windowBufferSize tells for the same size, mask, type and channels,
 * since filterBox counts on that many bytes.
 */
#include <cmath>
#include <limits>

#include "axoi/filter.h"
#include "core/control.h"
#include "core/export.h"
#include "filter/FloatSums.h"
#include "filter/SmallWindows.h"
#include "filter/WindowColumns.h"

using namespace own;

namespace {

/// Means of up to 257 bytes: their sums fit in 16 bits. `exact` ones are to the nearest, of an odd number of bytes up
/// to 201, or of 225: a product divides their sums exactly. A `Width` stands for windows of that width.
template <Layout L, bool exact, int Width = 0>
class ByteMeans {
public:
    using Columns = ByteColumns;

    // The factor is 2^(16 + bits) / area rounded up, with 2^bits the largest power of two not
    // above the area. For area 9, bits is 3 and the factor 58255: a sum of 14 plus half, 4, gives
    // 18 * 58255 >> 16 = 16, and 16 >> 3 = 2, the nearest to 1.56. An area of 1 must not come here
    // as exact: its factor, 65536, does not fit in 16 bits.
    ByteMeans(Window window, Columns columns) : columns(columns), width(window.width)
    {
        const int area = int(window.width * window.height), bits = 31 - __builtin_clz(unsigned(area));
        if (exact)
            half = all(u16(area / 2)), factor = all(u16(((65536 << bits) + area - 1) / area)), shift = Count(bits);
        else reciprocal = all(1 / float(area));
    }
    void start(const void *, ptrdiff_t) {}
    Vec<u8> next(ptrdiff_t x) const
    {
        // half goes in with the sums, so that the division, which rounds down, ends at the
        // nearest; it stays 0 where the float product does the rounding.
        const auto [even, odd] = columns.template under<L.stored>(x, Width ? Width : width, half);
        return (Vec<u8>)(means(even) | means(odd) << 8);
    }

protected:
    Vec<u16> means(Vec<u16> sums) const
    {
        if (exact) return mulHigh(sums, factor) >> shift;
        const auto mean = [this](Vec<u32> sums) { return rounded(toFloat((Vec<s32>)sums) * reciprocal); };
        const auto pairs = (Vec<u32>)sums;
        // Rounding upwards can make 256 of a full window of 255s, which would spill into the
        // neighbouring byte when next packs the two halves.
        return min((Vec<u16>)(mean(pairs & 0xFFFF) | mean(pairs >> 16) << 16), all(u16{255}));
    }

    Columns columns;
    ptrdiff_t width;
    Vec<u16> half{}, factor;
    Count shift{0};
    Vec<float> reciprocal;
};

/// The same for wide windows, whose sums are made of those of three windows a third as wide.
template <Layout L, bool exact>
class WideByteMeans : ByteMeans<L, exact> {
    static constexpr int C = L.stored;

public:
    struct Columns : ByteColumns {
        Columns(Scratch &memory, ptrdiff_t n) : ByteColumns(memory, n), thirds(memory, n) {}
        ByteColumns thirds;
    };

    WideByteMeans(Window window, Columns columns) :
        ByteMeans<L, exact>(window, columns), thirds(columns.thirds), third(window.width / 3)
    {
    }
    // Must run before next on each row. It goes 2 * third pixels past n because next reads the
    // last third that far to the right.
    void start(const void *, ptrdiff_t n)
    {
        for (ptrdiff_t x = 0; x < n + 2 * third * C; x += 32) thirds.set(x, this->columns.template under<C>(x, third));
    }
    Vec<u8> next(ptrdiff_t x) const
    {
        auto sums = thirds[x] + thirds[x + third * C] + thirds[x + 2 * third * C];
        // Adds the one or two columns left when the width is no multiple of 3: for width 14 the
        // thirds cover 4 columns each, and columns 12 and 13 come here.
        for (ptrdiff_t i = 3 * third; i < this->width; ++i) sums = sums + this->columns[x + i * C];
        return (Vec<u8>)(this->means(sums.even + this->half) | this->means(sums.odd + this->half) << 8);
    }

private:
    ByteColumns thirds;
    ptrdiff_t third;
};

/// Ninths of sums of bytes, to the nearest: a product divides them exactly.
struct Ninths {
    // The second argument is ignored; 4 is half of 9 rounded down, which makes the division round
    // to the nearest.
    Vec<u16> operator()(Vec<u16> sums, Vec<u16>) const { return mulHigh(sums + 4, factor) >> 3; }

    Vec<u16> factor = all(u16((65536 * 8 + 8) / 9));
};

/// Means of any elements: the exact sum, in single precision, times that of 1 / area.
template <Layout L, class T, class Column, class Sum, int Width = 0>
class Means : SumsAlong<L.stored, Column, Sum, Width> {
    static constexpr int C = L.stored, least = std::numeric_limits<T>::min();
    // With 16-bit elements in four stored channels, halves go up in any rounding mode. The sums
    // start at -least * area, so they are never negative and truncation rounds down; means then
    // adds least back. For s16 and area 2, a sum of -5 becomes 65531, then 32765.5 + 0.5 = 32766,
    // and the mean is -2.
    static constexpr bool halvesUp = sizeof(T) == 2 && C == 4;
    using Base = SumsAlong<C, Column, Sum, Width>;

public:
    using typename Base::Columns, Base::start;

    Means(Window window, Columns columns) :
        Base(window, columns, halvesUp ? Sum(-least * double(window.width) * double(window.height)) : 0)
    {
        factor = all(1 / float(double(window.width) * double(window.height)));
        if constexpr (C == 1 && Width) { // squares have the nearest factor in any mode
            // constexpr makes the compiler do this division, so the rounding mode at run time
            // cannot change it as it can the one above.
            constexpr float nearest = 1 / float(Width * Width);
            if (window.height == Width) factor = all(nearest);
        }
    }
    Vec<T> next(ptrdiff_t x)
    {
        if constexpr (sizeof(T) == 2) {
            return sixteen<T>(x);
        } else {
            // Kept in a statement of its own, as the order in which arguments are evaluated is not
            // fixed and the sums must be asked for from left to right.
            const auto first = sixteen<s16>(x);
            return join<T>(first, sixteen<s16>(x + 16));
        }
    }

private:
    Vec<s32> means(Vec<float> sums) const
    {
        if constexpr (halvesUp) return truncated(fma(sums, factor, all(0.5f))) + least;
        else return rounded(sums * factor);
    }
    template <class Result>
    Vec<Result> sixteen(ptrdiff_t x)
    {
        if constexpr (C == 1 && sizeof(Column) == 2) { // two pixels to a lane
            const auto [even, odd] = this->pairs(x);
            // The OR needs even means from 0 to 65535: a sign would overwrite the odd pixel above
            // it.
            return (Vec<Result>)(means(toFloat(even)) | means(toFloat(odd)) << 16);
        } else {
            const auto eight = [this](ptrdiff_t x) {
                return means(eightFloats([this](ptrdiff_t x) { return this->sums(x); }, x));
            };
            const auto first = eight(x);
            return join<Result>(first, eight(x + 8));
        }
    }

    Vec<float> factor;
};

/// The size of the work buffer: as a double it is exact up to far more than counts.
double bufferSize(ImageSize size, ImageSize mask, ElementType type, int channels)
{
    const int element = elementBytes(type);
    const double width = size.width, height = size.height, w = mask.width, h = mask.height, wide = width + w - 1,
                 high = height + h - 1, above = std::floor((h + 1) / 2);
    const auto up = [](double x, int to) { return std::ceil(x / to) * to; };
    const auto strips = [](double length, double across) {
        return length * (2 * (across - 1 + std::floor(across / 2)) + (across == 2));
    };
    double sums = (width + w + 3) * (channels == 1 ? 4 : 16), pointers = 4 * above,
           rows = above * up(width * channels * element, 32) + 64;
    if (element == 2 && channels == 1)
        sums = w == h && (w == 3 || w == 5) ? (w - 1) * up(4 * width, 32) + 64 : 8 * (width + w) + 152;
    // An image less than twice the mask in either direction gets room for all of it with its
    // border. This case comes first, so small float images keep it too.
    if (width < 2 * w || height < 2 * h) rows = std::max(rows, wide * high * channels * element);
    else if (type == ElementType32f && channels == 1) rows = up(width, 8) * h * 4 + 64, pointers = 0;
    return 4 * channels * (strips(wide, h) + strips(high, w)) + sums + rows + pointers;
}

} // namespace

Status own::windowBufferSize(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), notEmptyMask(mask), usualType(type),
                             knownChannels<1, 3, 4>(channels)))
        return bad;
    return giveSize(bufferSize(size, mask, type, channels), bytes);
}

namespace {

template <Layout L, class T>
Status integerMeans(const Bordered &source, Rows<T> to, Bordered::Room room, bool copied)
{
    const Window w = source.window;
    const s64 area = s64{w.width} * w.height;
    if constexpr (sizeof(T) == 1) {
        // An odd area has no ties, so exact means agree with rounding to the nearest. In another
        // rounding mode only one-channel squares up to 7 x 7 keep them; a 5 x 3 window then takes
        // the float product.
        const bool square = L.stored == 1 && w.width == w.height && w.width <= 7,
                   exact = area % 2 && (area <= 201 || area == 225) &&
                           (square || (_mm_getcsr() & RoundingBits) == RoundNearest);
        // 257 * 255 = 65535 is the largest sum that 16 bits hold. Widths 1, 9 and 11 take the
        // float product even where exact is true.
        if (area <= 257 && w.width < 12) { // few columns are added up faster than a sum runs along the row
            if (exact && w.width == 3) return filterColumns<L, T, ByteMeans<L, true, 3>>(source, to, room, copied);
            if (exact && w.width == 5) return filterColumns<L, T, ByteMeans<L, true, 5>>(source, to, room, copied);
            if (exact && w.width == 7) return filterColumns<L, T, ByteMeans<L, true, 7>>(source, to, room, copied);
            return filterColumns<L, T, ByteMeans<L, false>>(source, to, room, copied);
        }
        if (area <= 257 && w.width < 36) {
            if (exact) return filterColumns<L, T, WideByteMeans<L, true>>(source, to, room, copied);
            return filterColumns<L, T, WideByteMeans<L, false>>(source, to, room, copied);
        }
    } else if (fitsWord<T>(area)) {
        if (w.width == 3) return filterColumns<L, T, Means<L, T, s32, s32, 3>>(source, to, room, copied);
        if (w.width == 5) return filterColumns<L, T, Means<L, T, s32, s32, 5>>(source, to, room, copied);
    }
    // The lambda's arguments serve only for their types, by which withSums tells the element types
    // for columns and sums.
    return withSums<T>(w, [&]<class Column, class Sum>(Column, Sum) {
        return filterColumns<L, T, Means<L, T, Column, Sum>>(source, to, room, copied);
    });
}

template <Layout L, FirstCheck first = BorderFirst, class T>
Status filterBox(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, ImageSize mask, BorderMode border,
                 const T *borderValue, u8 *buffer)
{
    s32 bytes;
    if (Status bad = checkWindow<first>(src, srcStep, dst, dstStep, size, mask, border, borderValue, buffer))
        return bad;
    if (Status bad = windowBufferSize(size, mask, elementType<T>, L.stored, &bytes)) return bad;
    const Constant<L, T> constant(border, borderValue);

    const Window w(mask);
    const bool inPlace = src == dst, inMemory = (border & BorderAllInMemory) == BorderAllInMemory;
    // In place, both steps describe the same rows, so the destination's wins. This has to precede
    // source, which keeps the step.
    if (inPlace && (inMemory || (size.width > mask.width && size.height > mask.height))) srcStep = dstStep;
    // In place, results would overwrite source rows that later windows still need, hence the copy.
    const bool copied = inPlace || rowsAreShort<L, T>(size, border);
    const Bordered source{src, srcStep, size, w, border, constant.values};
    const Rows to{dst, dstStep};
    // Ninths rounds to the nearest whatever the mode, so several channels come here only in that
    // mode. Where sumSmallWindows returns false, the general route below does the work.
    if constexpr (sizeof(T) == 1 && !L.hasAlpha())
        if (mask.width == 3 && mask.height == 3 && (L.stored == 1 || (_mm_getcsr() & RoundingBits) == RoundNearest) &&
            sumSmallWindows<L>({src, srcStep, size, border, constant.values}, SymmetricTaps<3>(ones), to, Ninths()))
            return StatusOk;
    const Bordered::Room room{buffer, bytes};
    if constexpr (std::is_floating_point_v<T>)
        return sumFloats<L>(source, to, float(1 / (double(w.width) * double(w.height))), room), StatusOk;
    else return integerMeans<L>(source, to, room, copied);
}

} // namespace

AXOI_EXPORT(axoiFilterBoxBorderGetBufferSize, windowBufferSize)

AXOI_EXPORT(axoiFilterBoxBorder_8u_C1R, filterBox<C1, PointersFirst>)
AXOI_EXPORT(axoiFilterBoxBorder_8u_C3R, filterBox<C3>)
AXOI_EXPORT(axoiFilterBoxBorder_8u_C4R, filterBox<C4>)
AXOI_EXPORT(axoiFilterBoxBorder_8u_AC4R, filterBox<AC4, PointersFirst>)
AXOI_EXPORT(axoiFilterBoxBorder_16u_C1R, filterBox<C1>)
AXOI_EXPORT(axoiFilterBoxBorder_16u_C3R, filterBox<C3>)
AXOI_EXPORT(axoiFilterBoxBorder_16u_C4R, filterBox<C4>)
AXOI_EXPORT(axoiFilterBoxBorder_16u_AC4R, filterBox<AC4, PointersFirst>)
AXOI_EXPORT(axoiFilterBoxBorder_16s_C1R, filterBox<C1>)
AXOI_EXPORT(axoiFilterBoxBorder_16s_C3R, filterBox<C3>)
AXOI_EXPORT(axoiFilterBoxBorder_16s_C4R, filterBox<C4>)
AXOI_EXPORT(axoiFilterBoxBorder_16s_AC4R, filterBox<AC4>)
AXOI_EXPORT(axoiFilterBoxBorder_32f_C1R, filterBox<C1, PointersFirst>)
AXOI_EXPORT(axoiFilterBoxBorder_32f_C3R, filterBox<C3>)
AXOI_EXPORT(axoiFilterBoxBorder_32f_C4R, filterBox<C4>)
AXOI_EXPORT(axoiFilterBoxBorder_32f_AC4R, filterBox<AC4>)
