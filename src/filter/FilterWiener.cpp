#include <cmath>

#include "axoi/filter.h"
#include "core/control.h"
#include "core/export.h"
#include "filter/WindowColumns.h"
#include "stats/Extremes.h"

using namespace own;

namespace {

/// As many sums as the work buffer holds of each kind.
double roomFor(s32 width, s32 maskWidth, s32 channels)
{
    const double w = width;
    return channels == 4 ? 4 * w + 4 : std::floor((channels == 3 ? 3 * w + 6 : w + maskWidth + 6) / 4) * 4;
}
double bufferBytes(s32 width, s32 maskWidth, s32 channels) { return 16 * roomFor(width, maskWidth, channels) + 15; }

/// The sum under each element's window and that of the squares, for one row after another. What the rows that enter and
/// leave change in them runs along the row. `Sum` holds both: integers, or doubles.
template <int C, class T, class Sum>
class WindowMoments {
public:
    /// n elements in each row; the window of the first one begins at windows(0).
    WindowMoments(Rows<const T> windows, ptrdiff_t n, ImageSize mask, u8 *buffer, double room) :
        windows(windows), n(n), ahead(ptrdiff_t{mask.width - 1} * C), height(mask.height),
        area(double(mask.width) * mask.height)
    {
        Scratch memory(buffer);
        sums = (Sum *)memory.take<double>(ptrdiff_t(room), 16),
        squares = (Sum *)memory.take<double>(ptrdiff_t(room), 16);
    }

    /// Moves on to row y, which follows the one before; or begins with row 0.
    void follow(ptrdiff_t y)
    {
        bool finite = true;
        if (y) {
            finite = add<true>(windows(y + height - 1), windows(y - 1));
        } else {
            for (ptrdiff_t x = 0; x < n; x += v) store(sums + x, Vec<Sum>{}), store(squares + x, Vec<Sum>{});
            for (ptrdiff_t row = 0; row < height; ++row) finite &= add<false>(windows(row), nullptr);
        }
        if (!finite) addUp(y);
    }

    /// Of the eight elements from x on.
    struct Moments {
        Vec<float> mean, spread; // the variance times the window's area
    };
    Moments operator()(ptrdiff_t x) const
    {
        if constexpr (std::is_integral_v<Sum>) {
            const auto s = load(sums + x), q = load(squares + x);
            const auto part = all(1 / float(area));
            return {toFloat(s) * part, toFloat(q * s32(area) - s * s) * part}; // exact, though both products may wrap
        } else {
            const ptrdiff_t rest = std::min(x + v, (n - 1) / v * v); // the buffer may end after the first four
            const auto mean = [this](ptrdiff_t x) { return load(sums + x) * (1 / area); };
            const auto spread = [=, this](ptrdiff_t x) { return load(squares + x) - load(sums + x) * mean(x); };
            return {toFloat(mean(x), mean(rest)), toFloat(spread(x), spread(rest))};
        }
    }

private:
    static constexpr int v = lanes<Sum>;

    struct Running {
        Vec<Sum> before;
        Vec<Sum> follow(Vec<Sum> entering, Vec<Sum> leaving)
        {
            const Vec<Sum> change = running<C>(entering - movedUp<C>(leaving)) + before;
            before = lastOf<C>(change - leaving);
            return change;
        }
    };

    /// Adds what a row brings, less what another one takes with it. Returns whether that was all finite.
    template <bool leaves>
    bool add(const T *in, const T *out)
    {
        struct Change {
            Vec<Sum> sum, square;
        };
        const auto at = [=, this](ptrdiff_t x) -> Change {
            const auto entering = elementsAt<Sum>(in, x, n + ahead);
            if constexpr (!leaves) return {entering, entering * entering};
            const auto leaving = elementsAt<Sum>(out, x, n + ahead), change = entering - leaving;
            return {change, change * (entering + leaving)};
        };
        Sum first[2][v]{}; // the columns before the last one of the first window, for each channel
        for (ptrdiff_t x = 0; x < ahead; ++x) {
            const Sum entering = get(in + x), leaving = leaves ? get(out + x) : Sum{}, change = entering - leaving;
            first[0][x % C] += change, first[1][x % C] += change * (entering + leaving);
        }
        for (auto &channels : first)
            for (int i = C; i < v; ++i) channels[i] = channels[i - C];
        Running sum{load(first[0])}, square{load(first[1])};
        for (ptrdiff_t x = 0; x < n; x += v) {
            const Change entering = at(x + ahead), leaving = at(x);
            store(sums + x, load(sums + x) + sum.follow(entering.sum, leaving.sum));
            store(squares + x, load(squares + x) + square.follow(entering.square, leaving.square));
        }
        const Vec<Sum> rest = square.before * 0;
        return rest[0] + rest[1] + rest[2] + rest[3] == 0;
    }

    /// Each window by itself, so that what is no number stays in the windows that hold it.
    [[gnu::noinline]] void addUp(ptrdiff_t y)
    {
        for (ptrdiff_t x = 0; x < n; x += v) {
            Vec<Sum> sum{}, square{};
            for (ptrdiff_t row = y; row < y + height; ++row)
                for (ptrdiff_t i = x; i <= x + ahead; i += C) {
                    const auto a = elementsAt<Sum>(windows(row), i, n + ahead);
                    sum += a, square += a * a;
                }
            store(sums + x, sum), store(squares + x, square);
        }
    }

    Rows<const T> windows;
    ptrdiff_t n, ahead, height;
    double area;
    Sum *sums, *squares;
};

/// A row's results, from the noise in each channel times the window's area.
template <Layout L, class T, class Moments>
class Denoised {
public:
    Denoised(const Moments &moments, const float *noise) : moments(moments)
    {
        for (int i = 0; i < L.stored + 7; ++i) channels[i] = noise[i % L.stored];
    }
    void start(const T *pixels, ptrdiff_t elements) { row = pixels, n = elements; }
    Vec<T> next(ptrdiff_t x) const
    {
        if constexpr (std::is_same_v<T, float>) return eight(x);
        else return joined<T>([this](ptrdiff_t i) { return rounded(eight(i)); }, x);
    }

private:
    Vec<float> eight(ptrdiff_t x) const
    {
        if (x >= n) return Vec<float>{};
        const auto [mean, spread] = moments(x);
        const auto pixels = elementsAt<float>(row, x, n), noise = load(channels + x % L.stored);
        const auto gain = max(spread - noise, Vec<float>{}) / max(spread, noise);
        return noise < 0x1p-23f ? pixels : fma(gain, pixels - mean, mean);
    }

    const Moments &moments;
    float channels[12];
    const T *row = nullptr;
    ptrdiff_t n = 0;
};

/// The means of `moments.spread` over the image.
template <int C, class Moments>
void estimate(Moments &moments, ptrdiff_t n, ImageSize size, double *noise)
{
    constexpr int tile = C == 3 ? 24 : 8;
    double totals[tile]{};
    for (s32 y = 0; y < size.height; ++y) {
        moments.follow(y);
        for (ptrdiff_t x = 0; x < n; x += 8) {
            float spread[8];
            store(spread, max(moments(x).spread, Vec<float>{})); // also 0 for a NaN
            std::fill(spread + std::min<ptrdiff_t>(n - x, 8), spread + 8, 0.f);
            double *const to = totals + x % tile;
            store(to, load(to) + loadAs<double>(spread)), store(to + 4, load(to + 4) + loadAs<double>(spread + 4));
        }
    }
    for (int c = 0; c < C; ++c) {
        noise[c] = 0;
        for (int i = c; i < tile; i += C) noise[c] += totals[i];
        noise[c] /= double(size.width) * size.height;
    }
}

/// The largest difference between two values of a type, or of an image.
template <Layout L, class T>
double rangeOf(Rows<const T> windows, ImageSize size)
{
    if constexpr (std::is_integral_v<T>) return std::numeric_limits<std::make_unsigned_t<T>>::max();
    const auto found = extremesOf(size, L, windows);
    const auto &least = found.least.values, &most = found.most.values;
    double low = highest<T>, high = lowest<T>;
    for (int c = 0; c < L.used; ++c) low = std::fmin(low, least[c]), high = std::fmax(high, most[c]);
    return high > low ? high - low : 0;
}

template <Layout L, class T, class Sum>
void filter(Rows<const T> src, Rows<const T> windows, Rows<T> dst, ImageSize size, ImageSize mask, float *levels,
            u8 *buffer)
{
    constexpr float least = 0x1p-23f;
    const ptrdiff_t n = ptrdiff_t{size.width} * L.stored - (L.stored - L.used);
    const double area = double(mask.width) * mask.height,
                 range = rangeOf<L>(windows, {size.width + mask.width - 1, size.height + mask.height - 1}),
                 scale = range * range * area;
    WindowMoments<L.stored, T, Sum> moments(windows, n, mask, buffer, roomFor(size.width, mask.width, L.stored));
    double noise[4]{};
    if (std::any_of(levels, levels + L.used, [](const float &level) { return get(&level) < least; })) {
        estimate<L.stored>(moments, n, size, noise);
        for (int c = 0; c < L.used; ++c) put(levels + c, range > 0 ? float(noise[c] / scale) : 0.f);
    } else {
        for (int c = 0; c < L.used; ++c) noise[c] = get(levels + c) * scale;
    }
    const float singles[] = {float(noise[0]), float(noise[1]), float(noise[2]), float(noise[3])};
    Denoised<L, T, decltype(moments)> results(moments, singles);
    for (s32 y = 0; y < size.height; ++y) {
        moments.follow(y);
        results.start(src(y), n);
        writeResults<L>(dst(y), n, results, (const char *)windows(y + mask.height));
    }
}

template <Layout L, class T>
Status wiener(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, ImageSize mask, ImagePoint anchor,
              float *levels, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, levels, buffer), notEmpty(size),
                             failIf(mask.width < 2 || mask.height < 2, StatusBadMask), anchorInMask(anchor, mask),
                             positive(srcStep, dstStep)))
        return bad;
    for (int c = 0; c < L.used; ++c)
        if (const float level = get(levels + c); !(level >= 0 && level < 1)) return StatusBadNoiseLevel;
    s32 bytes;
    if (Status bad = giveSize(bufferBytes(size.width, mask.width, L.stored), &bytes)) return bad;

    const FloatControl control = quietControl();
    // Windows reach as far to the right and down as the anchor says, not to the left and up.
    const Rows pixels{src, srcStep};
    const Rows windows{pixels(anchor.y + 1 - mask.height) + (anchor.x + 1 - ptrdiff_t{mask.width}) * L.stored, srcStep};
    if constexpr (sizeof(T) == 1)
        if (s64{mask.width} * mask.height <= 363) // the variance of larger ones doesn't fit in 32 bits
            return filter<L, T, s32>(pixels, windows, {dst, dstStep}, size, mask, levels, buffer), StatusOk;
    return filter<L, T, double>(pixels, windows, {dst, dstStep}, size, mask, levels, buffer), StatusOk;
}

Status getBufferSize(ImageSize size, ImageSize mask, s32 channels, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), knownChannels<1, 3, 4>(channels),
                             failIf(mask.width < 2 || mask.height < 2, StatusBadMask)))
        return bad;
    return giveSize(bufferBytes(size.width, mask.width, channels), bytes);
}

} // namespace

AXOI_EXPORT(axoiFilterWienerGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiFilterWiener_16s_AC4R, wiener<AC4>)
AXOI_EXPORT(axoiFilterWiener_16s_C1R, wiener<C1>)
AXOI_EXPORT(axoiFilterWiener_16s_C3R, wiener<C3>)
AXOI_EXPORT(axoiFilterWiener_16s_C4R, wiener<C4>)
AXOI_EXPORT(axoiFilterWiener_32f_AC4R, wiener<AC4>)
AXOI_EXPORT(axoiFilterWiener_32f_C1R, wiener<C1>)
AXOI_EXPORT(axoiFilterWiener_32f_C3R, wiener<C3>)
AXOI_EXPORT(axoiFilterWiener_32f_C4R, wiener<C4>)
AXOI_EXPORT(axoiFilterWiener_8u_AC4R, wiener<AC4>)
AXOI_EXPORT(axoiFilterWiener_8u_C1R, wiener<C1>)
AXOI_EXPORT(axoiFilterWiener_8u_C3R, wiener<C3>)
AXOI_EXPORT(axoiFilterWiener_8u_C4R, wiener<C4>)
