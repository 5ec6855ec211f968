#pragma once

#include <utility>

#include "core/control.h"
#include "core/scratch.h"
#include "filter/Bordered.h"
#include "filter/RowResults.h"

/// Exact sums under a window, of integers. A window's sum is made of the sums of its columns. These slide down the
/// image: a row enters, and one leaves.
namespace own {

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

    /// The sums under windows of C channels from x on, added to `first`.
    template <int C>
    Sums under(ptrdiff_t x, ptrdiff_t width, Vec<u16> first = Vec<u16>{}) const
    {
        const auto sum = [=, this](ptrdiff_t x) { return load(at(x)); };
        Vec<u16> even = first, odd = first;
        if constexpr (C == 1) { // neighbours share all columns but one
            ptrdiff_t i = 1;
            for (; i + 1 < width; i += 2) even += sum(x + i) + sum(x + i + 1);
            if (i < width) even += sum(x + i);
            odd = even + sum(x + width), even += sum(x);
        } else {
            for (ptrdiff_t i = 0; i < width; ++i) even += sum(x + i * C), odd += sum(x + i * C + 1);
        }
        return {even, odd};
    }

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

/// The lanes of a, moved up by K, with zeros below them.
template <int K, class V>
V movedUp(V a)
{
    constexpr int n = lanes<Lane<V>>;
    return withFirst<n>([=](auto... i) { return __builtin_shufflevector(V{}, a, (i < K ? i : n + i - K)...); });
}

/// The last C lanes of a, again and again.
template <int C, class V>
V lastOf(V a)
{
    constexpr int n = lanes<Lane<V>>;
    return withFirst<n>([=](auto... i) { return __builtin_shufflevector(a, a, (n - C + i % C)...); });
}

/// To each lane of a, those of its channel before it are added.
template <int C, int K = C, class V>
V running(V a)
{
    if constexpr (K < lanes<Lane<V>>) return running<C, 2 * K>(a + movedUp<K>(a));
    else return a;
}

/// Sums that run along a row of C channels: each is the one before it in its channel, and a change.
template <int C, class Sum>
struct RunningSums {
    Vec<Sum> follow(Vec<Sum> change)
    {
        change = running<C>(change);
        const Vec<Sum> sums = change + before;
        before = C == 3 ? lastOf<C>(sums) : before + lastOf<C>(change);
        return sums;
    }

    Vec<Sum> before;
};

/// The sums of windows, one after another along a row of C channels. `Sum` holds every window's sum, `Column` every
/// column's. The columns of a window `Width` wide are added up; sums of others run along the row.
template <int C, class Column, class Sum, int Width = 0>
class SumsAlong {
public:
    using Columns = own::Columns<Column>;

    /// All sums begin at `offset`.
    SumsAlong(Window window, Columns columns, Sum offset) :
        columns(columns.first), ahead((window.width - 1) * C), offset(all(offset))
    {
        columns.set(-columns.v, Vec<Column>{}); // for sums that run along the row
    }
    void start(const void *, ptrdiff_t)
    {
        along.before = offset;
        if (Width) return;
        for (ptrdiff_t x = ahead % v ? ahead % v - v : 0; x < ahead; x += v) along.follow(columnsAt(x));
    }
    Vec<Sum> sums(ptrdiff_t x)
    {
        if constexpr (Width == 0) return along.follow(columnsAt(x + ahead) - columnsAt(x - C));
        Vec<Sum> sum = offset;
        for (int i = 0; i < Width; ++i) sum += columnsAt(x + i * C);
        return sum;
    }

    /// The same for columns of 16 bits, two pixels to a lane.
    struct Pairs {
        Vec<s32> even, odd;
    };
    Pairs pairs(ptrdiff_t x)
    {
        static_assert(C == 1 && sizeof(Column) == 2 && Width == 0);
        const __m256i change = (__m256i)(load(columns + x + ahead) - load(columns + x - 1));
        const Vec<s32> odd = along.follow((Vec<s32>)_mm256_madd_epi16(change, _mm256_set1_epi16(1)));
        return {odd - ((Vec<s32>)change >> 16), odd};
    }

protected:
    static constexpr int v = lanes<Sum>;

    const Column *columns;
    ptrdiff_t ahead;
    RunningSums<C, Sum> along;

private:
    Vec<Sum> columnsAt(ptrdiff_t x) const
    {
        if constexpr (std::is_same_v<Column, Sum>) return load(columns + x);
        else return loadAs<Sum>(columns + x);
    }

    Vec<Sum> offset;
};

/// Eight sums in single precision, rounded once; next(x) are the sums from x on.
template <class Next>
Vec<float> eightFloats(Next next, ptrdiff_t x)
{
    using Sum = Lane<decltype(next(x))>;
    if constexpr (lanes<Sum> == 8) {
        return toFloat(next(x));
    } else {
        const auto first = next(x);
        return toFloat(first, next(x + 4));
    }
}

/// Whether 32 bits hold the sum of so many integers of type T.
template <class T>
constexpr bool fitsWord(s64 count)
{
    return count <= 1 << (31 - 8 * sizeof(T));
}
/// Calls run(Column{}, Sum{}) with types that hold the sums of a window's columns, and its own.
template <class T, class F>
Status withSums(const Window &window, const F &run)
{
    const bool fits = fitsWord<T>(s64{window.width} * window.height);
    if constexpr (sizeof(T) == 1)
        if (fits && window.height <= 128) return run(u16{}, s32{});
    if (fits) return run(s32{}, s32{});
    const FloatControl quiet = quietControl(); // vectors reach beyond a row, where any double may lie
    if (fitsWord<T>(window.height)) return run(s32{}, double{});
    return run(double{}, double{});
}

/// Covers a region with what Results(window, columns, rule...) makes of the sums of its columns. Each row begins with
/// results.start(its n own elements, n); results.next(x) is then called for one vector after another.
template <Layout L, class T, class Results, class D, class... Rule>
Status filterColumns(const Bordered &source, Rows<D> dst, Bordered::Room buffer, bool copied, const Rule &...rule)
{
    const Window window = source.window;
    const ptrdiff_t most = (source.size.width + window.width - 1) * L.stored + lanes<T> - 1; // as far as vectors reach
    // Small regions need all of the buffer for pixels.
    alignas(32) char few[4096];
    Scratch memory(few);
    typename Results::Columns columns(memory, most);
    if (memory.taken() > sizeof few) {
        memory = Scratch(buffer.first), columns = {memory, most};
        buffer = {(char *)buffer.first + memory.taken(), buffer.bytes - ptrdiff_t(memory.taken())};
    }
    Results results(window, columns, rule...);
    const auto run = [&](Rows<const T> windows, ImageRect part) {
        const ptrdiff_t n = part.width * L.stored, all = n + (window.width - 1) * L.stored;
        sumColumns(columns, all, windows, window.height);
        for (ptrdiff_t y = 0; y < part.height; ++y) {
            if (y) slideColumns(columns, all, windows(y + window.height - 1), windows(y - 1));
            results.start(windows(y + window.top) + window.left * L.stored, n);
            writeResults<L>(dst(part.y + y) + part.x * L.stored, n - (L.stored - L.used), results,
                            (const char *)windows(y + window.height));
        }
    };
    source.inParts<T, L.stored>(buffer, copied, run);
    return StatusOk;
}

// ---- What means and sums under a window have in common ----

/// The bytes of their work buffer.
Status windowBufferSize(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *bytes);

/// Their arguments, tested in one of two orders.
enum FirstCheck { BorderFirst, PointersFirst };
template <FirstCheck first>
Status checkWindow(const void *src, s32 srcStep, const void *dst, s32 dstStep, ImageSize size, ImageSize mask,
                   BorderMode border, const void *borderValue, const u8 *buffer)
{
    const Status badBorder = knownBorder(border),
                 badImage =
                     firstOf(notNull(src, dst, buffer), positive(srcStep, dstStep), notEmpty(size), notEmptyMask(mask));
    return firstOf(first == BorderFirst ? badBorder : badImage, first == BorderFirst ? badImage : badBorder,
                   constantGiven(border, borderValue));
}

} // namespace own
