#include <cmath>
#include <limits>
#include <utility>

#include "axoi/filter.h"
#include "core/control.h"
#include "core/export.h"
#include "core/walk.h"
#include "filter/Bordered.h"

namespace {

using namespace own;

// A window's sum is made of the sums of its columns. These slide down the image: a row enters, and one leaves.

template <class Column, class T>
void sumColumns(Column *columns, ptrdiff_t n, Rows<const T> windows, ptrdiff_t height)
{
    constexpr int v = lanes<Column>;
    const ptrdiff_t last = std::max<ptrdiff_t>(n - v, 0);
    for (ptrdiff_t x = 0;; x = std::min(x + v, last)) {
        Vec<Column> sum{};
        for (ptrdiff_t y = 0; y < height; ++y) sum += loadAs<Column>(windows(y) + x);
        store(columns + x, sum);
        if (x == last) return;
    }
}

template <class Column, class T>
void slideColumns(Column *columns, ptrdiff_t n, const T *entering, const T *leaving)
{
    constexpr int v = lanes<Column>;
    const ptrdiff_t last = std::max<ptrdiff_t>(n - v, 0);
    const auto next = [=](ptrdiff_t x) {
        return load(columns + x) + (loadAs<Column>(entering + x) - loadAs<Column>(leaving + x));
    };
    const auto end = next(last); // first, since the loop changes what it overlaps
    for (ptrdiff_t x = 0; x < last; x += v) store(columns + x, next(x));
    store(columns + last, end);
}

/// Means of an odd number of bytes, to the nearest. Up to 201 of them, sums fit in 16 bits and a product divides
/// exactly.
template <Layout L, int Width>
class ByteMeans {
public:
    using Column = u16;

    explicit ByteMeans(Window window)
    {
        const int area = int(window.width * window.height), bits = 31 - __builtin_clz(unsigned(area));
        half = all(u16(area / 2)), factor = all(u16(((65536 << bits) + area - 1) / area)), shift = Count(bits);
    }
    void start(const Column *first) { columns = first; }
    Vec<u8> next(ptrdiff_t x) const { return join<u8>(sixteen(columns + x), sixteen(columns + x + 16)); }

private:
    Vec<s16> sixteen(const Column *column) const
    {
        Vec<u16> sum = load(column) + half;
        for (int i = 1; i < Width; ++i) sum += load(column + i * L.stored);
        return (Vec<s16>)(mulHigh(sum, factor) >> shift);
    }

    Vec<u16> half, factor;
    Count shift{0};
    const Column *columns = nullptr;
};

/// The lanes of a, moved up by K, with zeros below them.
template <int K, class V>
V movedUp(V a)
{
    return [&]<int... I>(std::integer_sequence<int, I...>)
    {
        return __builtin_shufflevector(V{}, a, (I < K ? I : int(sizeof...(I)) + I - K)...);
    }
    (std::make_integer_sequence<int, lanes<Lane<V>>>{});
}

/// The last C lanes of a, again and again.
template <int C, class V>
V lastOf(V a)
{
    return [&]<int... I>(std::integer_sequence<int, I...>)
    {
        return __builtin_shufflevector(a, a, (int(sizeof...(I)) - C + I % C)...);
    }
    (std::make_integer_sequence<int, lanes<Lane<V>>>{});
}

/// To each lane of a, those of its channel before it are added.
template <int C, int K = C, class V>
V running(V a)
{
    if constexpr (K < lanes<Lane<V>>) return running<C, 2 * K>(a + movedUp<K>(a));
    else return a;
}

/// Means of any elements: the exact sum, in single precision, times that of 1 / area. `Sum` holds every window's sum,
/// `Column` every column's. The columns of a window `Width` wide are added up; sums of others run along the row.
template <Layout L, class T, class Column_, class Sum, int Width = 0>
class Means {
public:
    using Column = Column_;

    explicit Means(Window window) : ahead((window.width - 1) * C)
    {
        const double area = double(window.width) * double(window.height);
        factor = all(1 / float(area)), offset = all(Sum(halvesUp ? -least * area : 0));
    }
    void start(const Column *first)
    {
        columns = first, before = offset;
        if (Width) return;
        for (ptrdiff_t x = ahead % v ? ahead % v - v : 0; x < ahead; x += v) follow(columnsAt(x));
    }
    Vec<T> next(ptrdiff_t x)
    {
        if constexpr (sizeof(T) == 2) {
            return sixteen<T>(x);
        } else {
            const auto first = sixteen<s16>(x);
            return join<T>(first, sixteen<s16>(x + 16));
        }
    }

private:
    static constexpr int C = L.stored, v = lanes<Sum>, least = std::numeric_limits<T>::min();
    static constexpr bool halvesUp = sizeof(T) == 2 && C == 4;

    Vec<Sum> columnsAt(ptrdiff_t x) const
    {
        if constexpr (std::is_same_v<Column, Sum>) return load(columns + x);
        else return loadAs<Sum>(columns + x);
    }
    /// The sums after `before`, from what each adds to the one before it.
    Vec<Sum> follow(Vec<Sum> change)
    {
        change = running<C>(change);
        const Vec<Sum> sums = change + before;
        before = C == 3 ? lastOf<C>(sums) : before + lastOf<C>(change);
        return sums;
    }
    Vec<Sum> sums(ptrdiff_t x)
    {
        if constexpr (Width == 0) return follow(columnsAt(x + ahead) - columnsAt(x - C));
        Vec<Sum> sum = offset;
        for (int i = 0; i < Width; ++i) sum += columnsAt(x + i * C);
        return sum;
    }
    Vec<s32> means(Vec<float> sums) const
    {
        if constexpr (halvesUp) return truncated(fma(sums, factor, all(0.5f))) + least;
        else return rounded(sums * factor);
    }
    Vec<s32> eight(ptrdiff_t x)
    {
        if constexpr (v == 8) {
            return means(toFloat(sums(x)));
        } else {
            const auto low = _mm256_cvtpd_ps((__m256d)sums(x)), high = _mm256_cvtpd_ps((__m256d)sums(x + v));
            return means((Vec<float>)_mm256_set_m128(high, low));
        }
    }
    template <class Result>
    Vec<Result> sixteen(ptrdiff_t x)
    {
        if constexpr (C == 1 && sizeof(Column) == 2) { // two pixels to a lane
            const __m256i change = (__m256i)(load(columns + x + ahead) - load(columns + x - 1));
            const Vec<s32> odd = follow((Vec<s32>)_mm256_madd_epi16(change, _mm256_set1_epi16(1))),
                           even = odd - ((Vec<s32>)change >> 16);
            return (Vec<Result>)(means(toFloat(even)) | means(toFloat(odd)) << 16);
        } else {
            const auto first = eight(x);
            return join<Result>(first, eight(x + 8));
        }
    }

    Vec<float> factor;
    Vec<Sum> offset, before;
    const Column *columns = nullptr;
    ptrdiff_t ahead;
};

/// Writes a row of n means, and asks for the memory that will be read next.
template <Layout L, class T, class Means>
void writeRow(T *dst, ptrdiff_t n, Means means, const typename Means::Column *columns, const T *soon)
{
    constexpr int v = lanes<T>;
    means.start(columns);
    for (ptrdiff_t x = 0; x < n; x += v) {
        const Vec<T> result = means.next(x);
        if (x + v > n) {
            T rest[v];
            store(rest, result);
            for (ptrdiff_t i = x; i < n; ++i)
                if (i % L.stored < L.used) put(dst + i, rest[i - x]);
            return;
        }
        if constexpr (L.hasAlpha()) store(dst + x, withAlpha<L>(result, load(dst + x)));
        else store(dst + x, result);
        __builtin_prefetch(soon + x);
    }
}

template <Layout L, class T, class Means>
Status filter(const Means &means, const Bordered &source, Rows<T> dst, Bordered::Room buffer, bool copied)
{
    using Column = typename Means::Column;
    const Window window = source.window;
    // Vectors reach beyond the columns on both sides, on the left to read zeros.
    constexpr int before = 8, after = lanes<T> - 1;
    const auto columns = (Column *)buffer.first + before;
    std::memset(buffer.first, 0, before * sizeof(Column));
    const ptrdiff_t most = (source.size.width + window.width - 1) * L.stored,
                    used = (before + most + after) * ptrdiff_t{sizeof(Column)};
    const auto run = [&](Rows<const T> windows, ImageRect part) {
        const ptrdiff_t n = part.width * L.stored, all = n + (window.width - 1) * L.stored;
        sumColumns(columns, all, windows, window.height);
        for (ptrdiff_t y = 0; y < part.height; ++y) {
            if (y) slideColumns(columns, all, windows(y + window.height - 1), windows(y - 1));
            writeRow<L>(dst(part.y + y) + part.x * L.stored, n - (L.stored - L.used), means, columns,
                        windows(y + window.height));
        }
    };
    source.inParts<T, L.stored>({(char *)buffer.first + used, buffer.bytes - used}, copied, run);
    return StatusOk;
}

/// The size of the work buffer. Callers rely on it, so it stays what it is, whatever the filters need. As a double it
/// is exact up to far more than counts.
double bufferSize(ImageSize size, ImageSize mask, ElementType type, int channels)
{
    const int element = type == ElementType8u ? 1 : type == ElementType32f ? 4 : 2;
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
    if (width < 2 * w || height < 2 * h) rows = std::max(rows, wide * high * channels * element);
    else if (type == ElementType32f && channels == 1) rows = up(width, 8) * h * 4 + 64, pointers = 0;
    return 4 * channels * (strips(wide, h) + strips(high, w)) + sums + rows + pointers;
}

Status getBufferSize(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *bytes)
{
    const bool known =
        type == ElementType8u || type == ElementType16u || type == ElementType16s || type == ElementType32f;
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), notEmptyMask(mask), failIf(!known, StatusBadElementType),
                             failIf(channels != 1 && channels != 3 && channels != 4, StatusBadChannelCount)))
        return bad;
    const double result = bufferSize(size, mask, type, channels);
    if (result > 0x7FFFFFFF) return StatusSizeOverflow;
    *bytes = s32(result);
    return StatusOk;
}

enum FirstCheck { BorderFirst, PointersFirst };

template <Layout L, FirstCheck first = BorderFirst, class T>
Status filterBox(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, ImageSize mask, BorderMode border,
                 const T *borderValue, u8 *buffer)
{
    const Status badBorder = knownBorder(border),
                 badImage =
                     firstOf(notNull(src, dst, buffer), positive(srcStep, dstStep), notEmpty(size), notEmptyMask(mask));
    if (Status bad = first == BorderFirst ? firstOf(badBorder, badImage) : firstOf(badImage, badBorder)) return bad;
    T constant[4]{};
    if ((border & 15) == BorderConstant) {
        if (!borderValue) return StatusNullPointer;
        std::memcpy(constant, borderValue, L.used * sizeof(T));
    }

    const Window w(mask);
    const bool inPlace = src == dst, inMemory = (border & BorderAllInMemory) == BorderAllInMemory;
    if (inPlace && (inMemory || (size.width > mask.width && size.height > mask.height))) srcStep = dstStep;
    // While rows are short, copies of them all cost less than narrow parts at both ends.
    const bool copied = inPlace || (!inMemory && ptrdiff_t{size.width} * L.stored * int{sizeof(T)} < 1500);
    const auto filterBy = [&](const auto &means) {
        const double bytes = bufferSize(size, mask, sizeof(T) == 1 ? ElementType8u : ElementType16u, L.stored);
        return filter<L>(means, {src, srcStep, size, w, border, constant}, Rows<T>{dst, dstStep},
                         {buffer, ptrdiff_t(bytes)}, copied);
    };

    const double area = double(w.width) * double(w.height), most = double(1u << 31) / (1 << 8 * sizeof(T));
    if constexpr (sizeof(T) == 1) {
        const bool square = L.stored == 1 && w.width == w.height;
        if (w.height % 2 && area <= 201 && (square || (_mm_getcsr() & RoundingBits) == RoundNearest)) {
            if (w.width == 3) return filterBy(ByteMeans<L, 3>(w));
            if (w.width == 5) return filterBy(ByteMeans<L, 5>(w));
            if (w.width == 7) return filterBy(ByteMeans<L, 7>(w));
        }
        if (w.height <= 128 && area <= most) return filterBy(Means<L, T, u16, s32>(w));
    } else if (area <= most) {
        if (w.width == 3) return filterBy(Means<L, T, s32, s32, 3>(w));
        if (w.width == 5) return filterBy(Means<L, T, s32, s32, 5>(w));
    }
    if (area <= most) return filterBy(Means<L, T, s32, s32>(w));
    if (w.height <= most) return filterBy(Means<L, T, s32, double>(w));
    return filterBy(Means<L, T, double, double>(w));
}

} // namespace

AXOI_EXPORT(axoiFilterBoxBorderGetBufferSize, getBufferSize)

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
