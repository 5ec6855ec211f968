#include <cmath>
#include <limits>
#include <utility>

#include "axoi/filter.h"
#include "core/control.h"
#include "core/export.h"
#include "core/scratch.h"
#include "core/walk.h"
#include "filter/Bordered.h"

namespace {

using namespace own;

// A window's sum is made of the sums of its columns. These slide down the image: a row enters, and one leaves.

/// Sums of columns, one after another.
template <class Sum>
struct Columns {
    static constexpr int v = lanes<Sum>;

    Columns(Scratch &memory, ptrdiff_t n) : first(memory.take<Sum>(v + n, 32) + v) {}
    /// A row's elements, as sums.
    template <class T>
    static Vec<Sum> of(const T *row)
    {
        return loadAs<Sum>(row);
    }
    Vec<Sum> operator[](ptrdiff_t x) const { return load(first + x); }
    void set(ptrdiff_t x, Vec<Sum> sums) const { store(first + x, sums); }

    Sum *first; // with room for a vector before it
};

/// Sums of columns of bytes, those of even columns apart from those of odd ones: a mask and a shift part the bytes.
struct ByteColumns {
    static constexpr int v = 32;
    struct Sums {
        Vec<u16> even, odd;
        Sums operator+(Sums b) const { return {even + b.even, odd + b.odd}; }
        Sums operator-(Sums b) const { return {even - b.even, odd - b.odd}; }
    };

    ByteColumns(Scratch &memory, ptrdiff_t n) : even(memory.take<u8>(n + 2, 32)), odd(memory.take<u8>(n + 2, 32)) {}
    static Sums of(const u8 *row)
    {
        const auto pairs = (Vec<u16>)load(row);
        return {pairs & 0xFF, pairs >> 8};
    }
    Sums operator[](ptrdiff_t x) const { return {load(at(x)), load(at(x + 1))}; }
    void set(ptrdiff_t x, Sums sums) const { store(at(x), sums.even), store(at(x + 1), sums.odd); }

    /// Columns x, x + 2, x + 4 and so on.
    u16 *at(ptrdiff_t x) const { return (u16 *)(x & 1 ? odd + x - 1 : even + x); }

    u8 *even, *odd;
};

template <class Columns, class T>
void sumColumns(Columns columns, ptrdiff_t n, Rows<const T> windows, ptrdiff_t height)
{
    const auto sum = [=](ptrdiff_t x) {
        auto sums = columns.of(windows(0) + x);
        for (ptrdiff_t y = 1; y < height; ++y) sums = sums + columns.of(windows(y) + x);
        columns.set(x, sums);
    };
    const ptrdiff_t last = std::max<ptrdiff_t>(n - columns.v, 0);
    for (ptrdiff_t x = 0; x < last; x += columns.v) sum(x);
    sum(last);
}

template <class Columns, class T>
void slideColumns(Columns columns, ptrdiff_t n, const T *entering, const T *leaving)
{
    const auto next = [=](ptrdiff_t x) { return columns[x] + (columns.of(entering + x) - columns.of(leaving + x)); };
    const ptrdiff_t last = std::max<ptrdiff_t>(n - columns.v, 0);
    const auto end = next(last); // first, since the loop changes what it overlaps
    for (ptrdiff_t x = 0; x < last; x += columns.v) columns.set(x, next(x));
    columns.set(last, end);
}

/// Means of up to 257 bytes: their sums fit in 16 bits. A `Width` stands for windows of that width with an odd number
/// of bytes up to 201, and for means to the nearest: a product divides these exactly.
template <Layout L, int Width = 0>
class ByteMeans {
public:
    using Columns = ByteColumns;

    ByteMeans(Window window, Columns columns) : columns(columns), width(window.width)
    {
        const int area = int(window.width * window.height), bits = 31 - __builtin_clz(unsigned(area));
        if (Width)
            half = all(u16(area / 2)), factor = all(u16(((65536 << bits) + area - 1) / area)), shift = Count(bits);
        else reciprocal = all(1 / float(area));
    }
    void start() {}
    Vec<u8> next(ptrdiff_t x) const
    {
        constexpr int C = L.stored;
        const ptrdiff_t w = Width ? Width : width;
        const auto sum = [=, this](ptrdiff_t x) { return load(columns.at(x)); };
        Vec<u16> even = half, odd = half;
        if constexpr (C == 1) { // neighbours share all columns but one
            ptrdiff_t i = 1;
            for (; i + 1 < w; i += 2) even += sum(x + i) + sum(x + i + 1);
            if (i < w) even += sum(x + i);
            odd = even + sum(x + w), even += sum(x);
        } else {
            for (ptrdiff_t i = 0; i < w; ++i) even += sum(x + i * C), odd += sum(x + i * C + 1);
        }
        return (Vec<u8>)(means(even) | means(odd) << 8);
    }

private:
    Vec<u16> means(Vec<u16> sums) const
    {
        if (Width) return mulHigh(sums, factor) >> shift;
        const auto mean = [this](Vec<u32> sums) { return rounded(toFloat((Vec<s32>)sums) * reciprocal); };
        const auto pairs = (Vec<u32>)sums;
        return min((Vec<u16>)(mean(pairs & 0xFFFF) | mean(pairs >> 16) << 16), all(u16{255}));
    }

    Columns columns;
    ptrdiff_t width;
    Vec<u16> half{}, factor;
    Count shift{0};
    Vec<float> reciprocal;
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
template <Layout L, class T, class Column, class Sum, int Width = 0>
class Means {
public:
    using Columns = ::Columns<Column>;

    Means(Window window, Columns columns) : columns(columns.first), ahead((window.width - 1) * C)
    {
        const double area = double(window.width) * double(window.height);
        factor = all(1 / float(area)), offset = all(Sum(halvesUp ? -least * area : 0));
        if constexpr (C == 1 && Width) { // squares have the nearest factor in any mode
            constexpr float nearest = 1 / float(Width * Width);
            if (window.height == Width) factor = all(nearest);
        }
        columns.set(-columns.v, Vec<Column>{}); // for sums that run along the row
    }
    void start()
    {
        before = offset;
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
    const Column *columns;
    ptrdiff_t ahead;
};

/// Writes a row of n means, and asks for the memory that will be read next.
template <Layout L, class T, class Means>
void writeRow(T *dst, ptrdiff_t n, Means means, const T *soon)
{
    constexpr int v = lanes<T>;
    means.start();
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

template <Layout L, class Means, class T>
Status filter(const Bordered &source, Rows<T> dst, Bordered::Room buffer, bool copied)
{
    const Window window = source.window;
    const ptrdiff_t most = (source.size.width + window.width - 1) * L.stored + lanes<T> - 1; // as far as vectors reach
    // Small regions need all of the buffer for pixels.
    alignas(32) char few[4096];
    Scratch memory(few);
    typename Means::Columns columns(memory, most);
    if (memory.taken() > sizeof few) {
        memory = Scratch(buffer.first), columns = {memory, most};
        buffer = {(char *)buffer.first + memory.taken(), buffer.bytes - ptrdiff_t(memory.taken())};
    }
    const Means means(window, columns);
    const auto run = [&](Rows<const T> windows, ImageRect part) {
        const ptrdiff_t n = part.width * L.stored, all = n + (window.width - 1) * L.stored;
        sumColumns(columns, all, windows, window.height);
        for (ptrdiff_t y = 0; y < part.height; ++y) {
            if (y) slideColumns(columns, all, windows(y + window.height - 1), windows(y - 1));
            writeRow<L>(dst(part.y + y) + part.x * L.stored, n - (L.stored - L.used), means,
                        windows(y + window.height));
        }
    };
    source.inParts<T, L.stored>(buffer, copied, run);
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
    return giveSize(bufferSize(size, mask, type, channels), bytes);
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
    const Bordered source{src, srcStep, size, w, border, constant};
    const Rows to{dst, dstStep};
    const double bytes = bufferSize(size, mask, sizeof(T) == 1 ? ElementType8u : ElementType16u, L.stored);
    if (bytes > 0x7FFFFFFF) return StatusSizeOverflow;
    const Bordered::Room room{buffer, ptrdiff_t(bytes)};

    const double area = double(w.width) * double(w.height), most = double(1u << 31) / (1 << 8 * sizeof(T));
    if constexpr (sizeof(T) == 1) {
        const bool square = L.stored == 1 && w.width == w.height;
        if (area <= 257 && w.width < 12) { // few columns are added up faster than a sum runs along the row
            if (w.height % 2 && area <= 201 && (square || (_mm_getcsr() & RoundingBits) == RoundNearest)) {
                if (w.width == 3) return filter<L, ByteMeans<L, 3>>(source, to, room, copied);
                if (w.width == 5) return filter<L, ByteMeans<L, 5>>(source, to, room, copied);
                if (w.width == 7) return filter<L, ByteMeans<L, 7>>(source, to, room, copied);
            }
            return filter<L, ByteMeans<L>>(source, to, room, copied);
        }
        if (w.height <= 128 && area <= most) return filter<L, Means<L, T, u16, s32>>(source, to, room, copied);
    } else if (area <= most) {
        if (w.width == 3) return filter<L, Means<L, T, s32, s32, 3>>(source, to, room, copied);
        if (w.width == 5) return filter<L, Means<L, T, s32, s32, 5>>(source, to, room, copied);
    }
    if (area <= most) return filter<L, Means<L, T, s32, s32>>(source, to, room, copied);
    if (w.height <= most) return filter<L, Means<L, T, s32, double>>(source, to, room, copied);
    return filter<L, Means<L, T, double, double>>(source, to, room, copied);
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
