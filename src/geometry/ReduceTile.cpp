#include "core/known.h"
#include "geometry/Taps.h"

using namespace own;

namespace {

/// The sums of n elements of several rows, times the rows' weights: row(k) is the first element of row k. Up to a
/// vector is written beyond the last. So many rows behind these are fetched.
template <class T, class V, class RowOf>
void addRows(RowOf row, const V *weights, int count, int fetched, ptrdiff_t n, V *sums)
{
    constexpr int lanes = own::lanes<V>, together = 32; // rows: sums of sums lose less than one long sum
    const auto add = [&]<int Vectors>(std::integral_constant<int, Vectors>, ptrdiff_t i, auto take) {
        Vec<V> total[Vectors]{};
        for (int first = 0; first < count; first += together) {
            Vec<V> sum[Vectors]{};
            for (int k = first; k < std::min(count, first + together); ++k) {
                const T *p = row(k) + i;
                asm("" : "+r"(p)); // one address for all vectors: g++ 12 would compute eight
                const auto weight = all(weights[k]);
                for (int v = 0; v < Vectors; ++v) sum[v] = fma(take(p + v * lanes), weight, sum[v]);
            }
            for (int v = 0; v < Vectors; ++v) total[v] += sum[v];
        }
        for (int v = 0; v < Vectors; ++v) store(sums + i + v * lanes, total[v]);
    };
    constexpr std::integral_constant<int, 1> one;
    constexpr std::integral_constant<int, 8> many; // as many as there are registers for
    const auto whole = [](const T *p) { return loadAs<V>(p); };
    if (n < lanes)
        return add(one, 0, [n](const T *p) {
            T few[own::lanes<V>]{};
            std::memcpy(few, p, std::size_t(n) * sizeof(T));
            return loadAs<V>(few);
        });
    ptrdiff_t i = 0;
    for (; i + many * lanes <= n; i += many * lanes) {
        for (int k = count; k < count + fetched; ++k) fetchSoon(row(k) + i, many * lanes * ptrdiff_t{sizeof(T)});
        add(many, i, whole);
    }
    for (; i + lanes <= n; i += lanes) add(one, i, whole);
    if (i < n) add(one, n - lanes, whole);
}

/// The first n elements from p on, and zeros behind them.
template <class T>
Vec<T> loadFirst(const T *p, int n)
{
    static constexpr s32 mask[16] = {-1, -1, -1, -1, -1, -1, -1, -1};
    const auto kept = (__m256i)load(mask + 8 - n * int(sizeof(T)) / 4);
    return (Vec<T>)_mm256_maskload_epi32((const int *)p, kept);
}

/// The sum of each vector's lanes.
Vec<float> laneSums(const Vec<float> (&v)[8])
{
    const auto sum = [](auto a, auto b) { return _mm256_hadd_ps((__m256)a, (__m256)b); };
    const __m256 low = sum(sum(v[0], v[1]), sum(v[2], v[3])), high = sum(sum(v[4], v[5]), sum(v[6], v[7]));
    return (Vec<float>)_mm256_permute2f128_ps(low, high, 0x20) + (Vec<float>)_mm256_permute2f128_ps(low, high, 0x31);
}
Vec<double> laneSums(const Vec<double> (&v)[4])
{
    const __m256d low = _mm256_hadd_pd((__m256d)v[0], (__m256d)v[1]),
                  high = _mm256_hadd_pd((__m256d)v[2], (__m256d)v[3]);
    return (Vec<double>)_mm256_permute2f128_pd(low, high, 0x20) + (Vec<double>)_mm256_permute2f128_pd(low, high, 0x31);
}

/// Makes `count` positions' pixels of their taps, up to a vector beyond the last. pixels(i) are the taps of position i,
/// in a line where pixels of three channels take the place of four, and its weights lie `distance` behind those of the
/// position before.
template <int Channels, class V, class Pixels>
void addTaps(Pixels pixels, const V *weights, ptrdiff_t distance, int taps, s32 count, V *results)
{
    if constexpr (Channels == 1) {
        constexpr int lanes = own::lanes<V>;
        const int whole = taps / lanes * lanes, rest = taps - whole;
        const auto products = [&](s32 i) {
            const V *const p = pixels(i), *const w = weights + i * distance;
            // Nothing beyond the taps counts, not even with a weight of 0: it may be a NaN.
            Vec<V> sum = rest ? loadFirst(p + whole, rest) * loadFirst(w + whole, rest) : Vec<V>{};
            for (int k = 0; k < whole; k += lanes) sum = fma(load(p + k), load(w + k), sum);
            return sum;
        };
        for (s32 i = 0; i < count; i += lanes) {
            Vec<V> sums[lanes];
            for (int k = 0; k < lanes; ++k) sums[k] = products(std::min(i + k, count - 1));
            store(results + i, laneSums(sums));
        }
    } else {
        for (s32 i = 0; i < count; ++i) {
            const float *const p = pixels(i), *const w = weights + i * distance;
            const auto pair = [w](int k) { // of weights, each for a pixel
                const auto order = _mm256_setr_epi32(0, 0, 0, 0, 1, 1, 1, 1);
                return (Vec<float>)_mm256_permutevar_ps((__m256)all(get((const double *)(w + k))), order);
            };
            Vec<float> sum{}, other{};
            int k = 0;
            for (; k + 4 <= taps; k += 4) {
                sum = fma(load(p + 4 * k), pair(k), sum);
                other = fma(load(p + 4 * k + 8), pair(k + 2), other);
            }
            if (k < taps) sum = fma(load(p + 4 * k), pair(k), sum);
            const auto pixels = (__m256)(sum + other);
            _mm_storeu_ps(results + i * Channels,
                          _mm_add_ps(_mm256_castps256_ps128(pixels), _mm256_extractf128_ps(pixels, 1)));
        }
    }
}

/// Source columns side by side, as the taps of some positions see them: sums of pixels of several rows, and copies of
/// these beyond the source.
template <int Channels, class T>
class TapLine {
public:
    using V = std::conditional_t<std::is_same_v<T, double>, double, float>;
    static constexpr int wide = Channels == 1 ? 1 : 4, capacity = 8192 / wide; // values of a pixel, and pixels

    explicit TapLine(const TileAxis &x) : x(x) {}

    /// Takes the columns from source position `first` on.
    void place(s32 first, s32 count)
    {
        if (first == this->first && count == this->count) return;
        this->first = first, this->count = count;
        low = INT_MAX, high = INT_MIN, begin = end = first;
        for (s32 at = first; at < first + count; ++at) {
            const s32 taken = x.within(at);
            low = std::min(low, taken), high = std::max(high, taken);
            if (taken != at) continue;
            if (begin == end) begin = at;
            end = at + 1;
        }
    }

    /// Their pixels, with row(k) as the source pixel in row k that the tile's source offset has.
    template <class RowOf>
    const V *fill(RowOf row, const V *weights, int rows, int fetched)
    {
        const ptrdiff_t skipped = ptrdiff_t{low - x.origin} * Channels, n = ptrdiff_t{high - low + 1} * Channels;
        addRows<T>([=](int k) { return row(k) + skipped; }, weights, rows, fetched, n, sums);
        sums[n] = 0; // a fourth value for the last pixel
        if (Channels != 3 && end - begin == count) return sums;

        const V *const from = sums + ptrdiff_t{begin - low} * Channels;
        V *const to = line + ptrdiff_t{begin - first} * wide;
        if constexpr (Channels == 3) {
            const auto order = _mm256_setr_epi32(0, 1, 2, 2, 3, 4, 5, 5);
            for (ptrdiff_t i = 0; i < end - begin; i += 2)
                store(to + 4 * i, (Vec<float>)_mm256_permutevar8x32_epi32((__m256i)load(from + 3 * i), order));
        } else {
            std::copy_n(from, ptrdiff_t{end - begin} * Channels, to);
        }
        const auto copy = [&](s32 from, s32 to) {
            for (s32 at = from; at < to; ++at)
                std::copy_n(sums + ptrdiff_t{x.within(at) - low} * Channels, wide, line + ptrdiff_t{at - first} * wide);
        };
        copy(first, begin);
        copy(end, first + count);
        return line;
    }

private:
    const TileAxis &x;
    s32 first = 0, count = 0;
    s32 low = 0, high = 0;  // the columns that they come from
    s32 begin = 0, end = 0; // those of them that are no copies
    alignas(32) V sums[capacity * Channels + 16], line[capacity * wide + 16];
};

/// The last step: whole numbers are rounded, or cut off as CutOff does.
template <class T, bool cutOff>
struct Last {
    template <class V>
    static auto join(const V *results, V lift)
    {
        return [ results, lift = all(lift) ](ptrdiff_t i) __attribute__((always_inline))
        {
            const auto v = load(results + i);
            if constexpr (!std::is_integral_v<T>) return v;
            else if constexpr (cutOff) return truncated(capped<T>(v * lift));
            else return rounded(capped<T>(v));
        };
    }
};

/// First down the columns, straight from the source, then along the line that this gives.
template <int Channels, class T>
void reduce(const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst)
{
    using Columns = TapLine<Channels, T>;
    using V = typename Columns::V;
    constexpr int mostResults = 4096;
    alignas(32) V results[mostResults + lanes<V>];
    const TileAxis &x = tile.x, &y = tile.y;
    const int tapsX = 2 * spec.x.radius, tapsY = 2 * spec.y.radius;
    const V lift = V(1 + std::min(tapsX + tapsY, 128) * 0x1p-24); // less than one in 65535
    const bool fetches = std::abs(src.step) * s64{y.reach()} > farCache;
    const int fetched = fetches ? (y.reach() + y.count - 1) / y.count : 0;
    Columns columns(x);
    for (s32 done = 0, count; done < x.count; done += count) {
        // As many positions as have their taps in a line, or one, whose taps may fill several.
        const auto reach = [&](s32 last) { return x.at(last) - x.at(done) + tapsX; };
        for (count = 1; done + count < x.count && (count + 1) * Channels <= mostResults &&
                        reach(done + count) <= Columns::capacity;)
            ++count;
        const s32 first = x.at(done) - spec.x.radius + 1, pixels = reach(done + count - 1);
        const V *const weights = spec.table<V>(spec.x.weights) + ptrdiff_t{x.offset + done} * tapsX;
        const ptrdiff_t n = ptrdiff_t{count} * Channels;
        for (s32 j = 0; j < y.count; ++j) {
            const bool edge = j < y.before || j >= y.count - y.after;
            const T *const top = src(y.tap(j, 0, tapsY));
            const auto row = [&](int k) { return edge ? src(y.tap(j, k, tapsY)) : Rows<const T>{top, src.step}(k); };
            const V *const weightsY = spec.table<V>(spec.y.weights) + ptrdiff_t{y.offset + j} * tapsY;
            for (s32 k = 0; k < pixels; k += Columns::capacity) {
                const s32 part = std::min(pixels - k, Columns::capacity);
                columns.place(first + k, part);
                const V *const line = columns.fill(row, weightsY, tapsY, fetched);
                const auto taps = [&](s32 i) { return line + ptrdiff_t{x.at(done + i) - x.at(done)} * Columns::wide; };
                if (pixels <= Columns::capacity) {
                    addTaps<Channels>(taps, weights, tapsX, tapsX, count, results);
                } else {
                    V sums[2 * lanes<V>];
                    addTaps<Channels>(taps, weights + k, tapsX, part, 1, sums);
                    for (int c = 0; c < Channels; ++c) results[c] = k ? results[c] + sums[c] : sums[c];
                }
            }

            const TileAxis here = x.part(done, count);
            const ptrdiff_t left = edge ? n : here.before * Channels, right = edge ? n : n - here.after * Channels;
            T *const out = dst(j) + ptrdiff_t{done} * Channels;
            const V *const from = results;
            writeRow<Last<T, true>>(out, 0, left, n, false, from, lift);
            writeRow<Last<T, false>>(out, left, right, n, false, from, lift);
            writeRow<Last<T, true>>(out, right, n, n, false, from, lift);
        }
    }
}

} // namespace

template <class T>
void own::reduceTile(int channels, const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst)
{
    withOneOf<1, 3, 4>(channels, [&](auto constant) {
        if constexpr (sizeof(T) < 8 || constant() == 1) reduce<constant()>(spec, tile, src, dst);
    });
}
template void own::reduceTile(int, const ResizeSpec &, const Tile &, Rows<const u8>, Rows<u8>);
template void own::reduceTile(int, const ResizeSpec &, const Tile &, Rows<const u16>, Rows<u16>);
template void own::reduceTile(int, const ResizeSpec &, const Tile &, Rows<const s16>, Rows<s16>);
template void own::reduceTile(int, const ResizeSpec &, const Tile &, Rows<const float>, Rows<float>);
template void own::reduceTile(int, const ResizeSpec &, const Tile &, Rows<const double>, Rows<double>);
