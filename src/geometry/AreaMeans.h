#pragma once

#include "core/control.h"
#include "core/convert.h"
#include "core/known.h"
#include "datamove/Copy.h"
#include "datamove/Transpose.h"
#include "geometry/Halve.h"

/// Resizing by area means: a pixel is the mean of the source area that it covers, and pixels cut by the area's sides
/// count with the part inside. Sixteen destination rows are made at a time: the source rows that each of them covers
/// are summed up, these sums are transposed, and then each source column lies in one or two vectors, and a pixel is the
/// weighted sum of neighbouring columns, whatever the ratio and the channels.
namespace own {

/// One axis. A position begins somewhere within a source pixel, and covers what lies before the next one's place.
/// Beyond the source its edge pixels go on.
class AreaAxis {
public:
    explicit AreaAxis(const ResizeAxis &axis, double shift = 0, bool moved = false) :
        p(axis.srcPeriod), q(axis.dstPeriod), length(axis.srcLength), shift(shift), moved(moved)
    {
    }

    /// Parts of a pixel are whole numbers of 1 / unit of it, unless the image is moved.
    int unit() const { return moved ? 1 : q; }
    /// What a position covers, in units.
    double covered() const { return moved ? ratio() : p; }
    double ratio() const { return double(p) / q; }
    int wholeRatio() const { return p / q; }
    bool endsBetweenPixels() const { return !moved && q == 1; }
    bool isMoved() const { return moved; }

    /// In which pixels positions begin, and which part of these lies before them.
    template <class W>
    void places(s32 first, s32 n, s32 *pixels, W *parts) const
    {
        if (moved) {
            for (s32 i = 0; i < n; ++i) {
                const double at = (double(first) + i - shift) * p / q;
                const double pixel = std::clamp(std::floor(at + 1e-10), 0.0, double(length - 1));
                pixels[i] = s32(pixel), parts[i] = std::abs(at - pixel) < 1e-10 ? 0 : W(at - pixel);
            }
            return;
        }
        s32 pixel = s32(s64{first} * p / q), part = s32(s64{first} * p % q);
        for (s32 i = 0; i < n; ++i) {
            pixels[i] = pixel, parts[i] = W(part);
            pixel += p / q, part += p % q;
            if (part >= q) part -= q, ++pixel;
        }
    }

private:
    s32 p, q, length;
    double shift;
    bool moved;
};

/// Makes means of sums of 2 to 256 bytes, rounded in the caller's mode, by a reciprocal of 16 bits. It is rounded to
/// the nearer side; where it is too small, 1 more in the sums makes up for that.
class MeansOfFew {
public:
    explicit MeansOfFew(u32 count) : count(u16(count))
    {
        int bits = 0;
        while (2u << bits < count) ++bits;
        const u32 one = 1u << (16 + bits), rest = one % count, mode = _mm_getcsr() & RoundingBits;
        more = rest != 0 && 2 * rest <= count;
        reciprocal = u16(one / count + (rest != 0 && !more)), shift = Count(bits);
        bias = u16((mode == RoundNearest ? count / 2 : mode == RoundUp ? count - 1 : 0) + more);
        odd = mode == RoundNearest && count % 2 == 0;
    }
    Vec<u16> operator()(Vec<u16> sums) const
    {
        const auto v = sums + bias, means = mulHigh(v, all(reciprocal)) >> shift;
        const auto halves = (Vec<u16>)(v - means * count == more);
        return means & ~(halves & odd);
    }

private:
    Count shift{0};
    u16 count, reciprocal, bias, more, odd; // the last is 1 where halves go to the even neighbour
};

/// Sums down the columns have type V, those along the rows type W.
template <int Channels, class T, class V, class W>
class AreaMeans {
    static constexpr int group = 16, span = 1024 / sizeof(V), stride = span + 32; // destination rows, source elements
    // Rows of whole numbers are added up as such.
    using Loaded = std::conditional_t<std::is_integral_v<T> && std::is_same_v<V, float>, s32, V>;
    typedef V Column[group];
    typedef T Result[group];

public:
    AreaMeans(const AreaAxis &x, const AreaAxis &y, Rows<const T> src, ImagePoint origin) :
        x(x), y(y), src(src), origin(origin)
    {
    }

    /// Writes a region of destination positions. The buffer has 8 bytes for each column, for one more, and to align.
    void write(ImageRect region, Rows<T> dst, u8 *buffer)
    {
        const s32 width = region.width;
        Scratch scratch(buffer);
        pixels = scratch.take<s32>(width + 1, 4), parts = scratch.take<W>(width + 1, 4);
        x.places(region.x, width + 1, pixels, parts);
        constexpr s32 room = span / Channels - 2;
        const s32 most = s32(room / x.ratio()); // positions in a strip; 0: not even one fits
        fetches = double(std::abs(src.step)) * y.ratio() * region.height > nearCache;
        for (s32 top = 0; top < region.height; top += rows) {
            rows = std::min(group, region.height - top);
            y.places(region.y + top, rows + 1, rowPixels, rowParts);
            const Rows<T> to{dst(top), dst.step};
            for (s32 i = 0; i < width; i += std::max(most, 1))
                if (most) strip(i, std::min(most, width - i), to);
                else wide(i, to);
        }
    }

private:
    /// The weighted sum of what lies between two places: at(k) is the value of the k-th pixel.
    template <class Sum, class At>
    [[gnu::always_inline]] static Vec<Sum> between(s32 from, Sum before, s32 to, Sum part, Sum unit, At at)
    {
        const auto value = [](auto v) {
            if constexpr (std::is_same_v<decltype(v), Vec<Sum>>) return v;
            else return toFloat(v);
        };
        constexpr ptrdiff_t most = 1 << 15; // whose sum fits in 32 bits
        const s32 n = to - from;
        if (n == 0) return value(at(0)) * all(Sum(part - before));
        Vec<Sum> sum{};
        for (ptrdiff_t first = before != 0; first < n; first += most) {
            const ptrdiff_t end = std::min<ptrdiff_t>(n, first + most);
            auto whole = at(first);
            for (ptrdiff_t k = first + 1; k < end; ++k) whole += at(k);
            sum += value(whole) * all(unit);
        }
        if (before != 0) sum += value(at(0)) * all(Sum(unit - before));
        if (part != 0) sum += value(at(n)) * all(part);
        return sum;
    }

    /// Adds up, for each destination row, n elements of the rows that it covers, from a source pixel on.
    void sumRows(s32 pixel, ptrdiff_t n)
    {
        for (int r = 0; r < rows; ++r) {
            const s32 from = rowPixels[r], to = rowPixels[r + 1];
            const V before = rowParts[r], part = rowParts[r + 1], unit = V(y.unit());
            const Rows<const T> row{src(from - origin.y) + (pixel - origin.x) * ptrdiff_t{Channels}, src.step};
            if (n < lanes<V>) {
                T narrow[lanes<V>]{};
                store(sums[r], between(from, before, to, part, unit, [&](ptrdiff_t k) {
                          std::memcpy(narrow, row(k), std::size_t(n) * sizeof(T));
                          return loadAs<Loaded>(narrow);
                      }));
                continue;
            }
            if (fetches) // what the next strip takes from these rows
                for (s32 k = 0; k < to - from; ++k)
                    for (ptrdiff_t i = span; i < 2 * span; i += 64 / sizeof(T))
                        _mm_prefetch((const char *)(row(k) + i), _MM_HINT_T1);
            const auto run = [&, row](auto count) {
                for (ptrdiff_t at = 0; at < n; at += lanes<V>) {
                    const ptrdiff_t i = std::min(at, n - lanes<V>);
                    store(sums[r] + i, between(from, before, from + count, part, unit,
                                               [&](ptrdiff_t k) { return loadAs<Loaded>(row(k) + i); }));
                }
            };
            if (!withOneOf<1, 2, 3>(to - from, run)) run(to - from);
        }
    }

    void strip(s32 first, s32 n, Rows<T> dst)
    {
        const s32 begin = pixels[first], end = pixels[first + n] + (parts[first + n] != 0);
        const ptrdiff_t length = (end - begin) * ptrdiff_t{Channels}, written = n * ptrdiff_t{Channels};
        sumRows(begin, length);
        constexpr ptrdiff_t rowBytes = stride * sizeof(V);
        const ptrdiff_t across = sizeof(T) > 1 && rows <= 8 ? 8 : group; // bytes are turned by sixteens
        transpose<sizeof(V)>({std::max<ptrdiff_t>(length, 8), across}, {(char *)turned, sizeof(Column)},
                             {(const char *)sums, rowBytes});
        if (x.endsBetweenPixels()) sumColumns<true>(first, n, begin);
        else sumColumns<false>(first, n, begin);
        // Through the memory of the columns: old row sums stay numbers, for lanes that have no row next time.
        transpose<sizeof(T)>({across, std::max<ptrdiff_t>(written, 32)}, {(char *)turned, rowBytes},
                             {(const char *)results, sizeof(Result)});
        for (int r = 0; r < rows; ++r)
            std::memcpy(dst(r) + first * ptrdiff_t{Channels}, (const char *)turned + r * rowBytes,
                        std::size_t(written) * sizeof(T));
    }

    static void storeBytes(u8 *to, __m256i words)
    {
        _mm_storeu_si128((__m128i *)to,
                         _mm_packus_epi16(_mm256_castsi256_si128(words), _mm256_extracti128_si256(words, 1)));
    }
    static void storeMeans(T *to, Vec<float> a, Vec<float> b)
    {
        if constexpr (std::is_same_v<T, float>) store(to, a), store(to + 8, b);
        else if constexpr (sizeof(T) == 2) store(to, join<T>(rounded(a), rounded(b)));
        else storeBytes(to, (__m256i)join<s16>(rounded(a), rounded(b)));
    }

    /// A position's places are `least` pixels apart, or one more, in an order that no branch predictor learns: the last
    /// two terms get weights that are chosen without a branch. Only at a moved image's ends they lie nearer.
    template <bool whole>
    void sumColumns(s32 first, s32 n, s32 begin)
    {
        constexpr bool floats = std::is_same_v<W, float>;
        const s32 least = x.wholeRatio();
        const W unit = W(x.unit());
        const double area = x.covered() * y.covered();
        const MeansOfFew means(sizeof(W) == 2 ? u32(area) : 2);
        Result *out = results;
        for (s32 i = first; i < first + n; ++i) {
            const Column *at = turned + (pixels[i] - begin) * ptrdiff_t{Channels};
            const s32 apart = pixels[i + 1] - pixels[i];
            const W before = parts[i], part = parts[i + 1];
            const bool more = apart > least;
            const W next = more ? unit : part, last = more ? part : W(0);
            const ptrdiff_t middle = floats && next == 0 ? 0 : ptrdiff_t{least} * Channels,
                            end = floats && last == 0 ? 0 : ptrdiff_t{least + 1} * Channels;
            for (int c = 0; c < Channels; ++c, ++at, ++out) {
                const auto sum = [&](int lane) __attribute__((always_inline))
                {
                    const auto column = [&](ptrdiff_t k) { return loadAs<W>(at[k] + lane); };
                    if (floats && !whole && apart < least) [[unlikely]]
                        return between(0, before, apart, part, unit, [&](ptrdiff_t k) { return column(k * Channels); });
                    Vec<W> sum = column(0);
                    if constexpr (whole) {
                        for (s32 k = 1; k < least; ++k) sum += column(k * Channels);
                    } else {
                        sum *= all(W(unit - before));
                        if (least > 1) {
                            Vec<W> inner = column(Channels);
                            for (s32 k = 2; k < least; ++k) inner += column(k * Channels);
                            sum += inner * all(unit);
                        }
                        sum += weighted(column(middle), next) + weighted(column(end), last);
                    }
                    return sum;
                };
                if constexpr (sizeof(W) == 2) {
                    storeBytes(*out, (__m256i)means(sum(0)));
                } else { // divisions, so that ties are ties in every rounding mode
                    const auto mean = [&](int lane) {
                        return __builtin_convertvector(sum(lane), Vec<float>) / float(area);
                    };
                    storeMeans(*out, mean(0), rows > 8 ? mean(8) : Vec<float>{});
                }
            }
        }
    }

    /// Nothing with a weight of 0, even where there is an infinity.
    static Vec<W> weighted(Vec<W> column, W weight)
    {
        const Vec<W> value = column * all(weight);
        if constexpr (std::is_same_v<T, float>) return (Vec<W>)((Vec<s32>)value & all(-s32(weight != 0)));
        else return value;
    }

    /// A position that is wider than a strip.
    void wide(s32 i, Rows<T> dst)
    {
        const s32 from = pixels[i], last = pixels[i + 1], end = last + (parts[i + 1] != 0);
        const double unit = x.unit(), area = x.covered() * y.covered();
        double totals[group][Channels]{};
        for (s32 at = from; at < end; at += span / Channels) {
            const s32 n = std::min(end - at, span / Channels);
            sumRows(at, n * ptrdiff_t{Channels});
            for (int r = 0; r < rows; ++r)
                for (s32 k = 0; k < n; ++k) {
                    const double weight = (at + k == last ? parts[i + 1] : unit) - (at + k == from ? parts[i] : 0);
                    for (int c = 0; c < Channels; ++c) totals[r][c] += sums[r][k * Channels + c] * weight;
                }
        }
        for (int r = 0; r < rows; ++r)
            for (int c = 0; c < Channels; ++c) {
                const float mean = float(totals[r][c] / area);
                put(dst(r) + i * ptrdiff_t{Channels} + c, T(std::is_same_v<T, float> ? mean : std::nearbyint(mean)));
            }
    }

    const AreaAxis x, y;
    const Rows<const T> src;
    const ImagePoint origin;
    s32 *pixels;
    W *parts;
    int rows;
    bool fetches;
    s32 rowPixels[group + 1];
    V rowParts[group + 1];
    alignas(32) V sums[group][stride]{};
    alignas(32) Column turned[stride];
    alignas(32) Result results[stride];
};

/// Writes a region of destination positions; `src` begins with the pixel at `origin`.
template <int Channels, class T>
void writeAreaMeans(const AreaAxis &x, const AreaAxis &y, ImageRect region, Rows<const T> src, ImagePoint origin,
                    Rows<T> dst, u8 *buffer)
{
    if constexpr (sizeof(T) == 1) {
        // With whole weights, sums down the columns fit in 16 bits, those along the rows in 32, or in 16 as well.
        const double area = x.covered() * y.covered();
        if (!x.isMoved() && area <= 256)
            return AreaMeans<Channels, T, u16, u16>(x, y, src, origin).write(region, dst, buffer);
        if (!x.isMoved() && y.covered() <= 257 && area <= 1 << 23)
            return AreaMeans<Channels, T, u16, s32>(x, y, src, origin).write(region, dst, buffer);
    }
    AreaMeans<Channels, T, float, float>(x, y, src, origin).write(region, dst, buffer);
}

/// A tile of an image that isn't moved. Halves between two whole numbers go to the even one in most halved images,
/// whatever the rounding mode.
template <Layout L, class T>
void reduceTile(const ResizeAxis &x, const ResizeAxis &y, ImagePoint offset, ImageSize size, Rows<const T> src,
                ImagePoint origin, Rows<T> dst, u8 *buffer)
{
    if (x.ratio() == 1 && y.ratio() == 1) return copyPixels<L>(size, dst, src);
    if (x.ratio() == 2 && y.ratio() == 2) {
        if constexpr (std::is_same_v<T, float>) return halve<L.stored>(size, src, dst);
        else if (L.stored == 1 || sizeof(T) == 2 || (_mm_getcsr() & RoundingBits) == RoundNearest)
            return halve<L.stored, false>(size, src, dst, buffer);
    }
    writeAreaMeans<L.stored>(AreaAxis(x), AreaAxis(y), {offset.x, offset.y, size.width, size.height}, src, origin, dst,
                             buffer);
}

} // namespace own
