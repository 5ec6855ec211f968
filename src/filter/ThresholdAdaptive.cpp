#include <array>
#include <cmath>
#include <limits>

#include "axoi/filter.h"
#include "core/export.h"
#include "filter/WindowColumns.h"

using namespace own;

/// A specification holds this, then its weights, one after another.
struct AdaptiveGaussSpec {
    u32 tag;
    s32 width;
};

namespace {

constexpr u32 gaussTag = 0x4B61738E;

Status checkMask(ImageSize mask)
{
    return failIf(mask.width != mask.height || mask.width < 1 || mask.width % 2 == 0, StatusBadMask);
}
Status checkBorder(BorderMode border)
{
    return firstOf(knownBorder(border), failIf((border & 15) == BorderMirror, StatusBadBorder));
}

/// The bytes of the work buffer.
Status bufferBytes(ImageSize size, double k, s32 *bytes)
{
    const double width = size.width, height = size.height, r = (k - 1) / 2;
    const auto up = [](double x) { return std::ceil(x / 32) * 32; };
    const double sums = up((up(width + 2 * r) + 4) * k + up(4 * width) * (k + 1));
    if (k > width || k > height) return giveSize(sums + up((width + 2 * r) * (height + 2 * r)), bytes);
    const double sides = 2 * up(r * width) + 2 * up(r * height);
    return giveSize(sums + sides + up((std::max(width, height) + 2 * r) * 3 * r), bytes);
}

/// What pixels above their thresholds become, and all others.
struct Values {
    u8 above, others;

    Vec<u8> where(Vec<u8> isAbove) const
    {
        return (Vec<u8>)_mm256_blendv_epi8((__m256i)all(others), (__m256i)all(above), (__m256i)isAbove);
    }
};

/// A row's own pixels.
struct Pixels {
    const u8 *row;
    ptrdiff_t n;

    Vec<u8> operator()(ptrdiff_t x) const { return elementsAt<u8>(row, x, n); }
};

// ---- Means of all pixels, in integers ----

/// A pixel lies above its threshold if pixel * area > sum - less.
struct Rule {
    Values values;
    s64 less;
};

/// Windows of up to 15x15, whose sums fit in 16 bits.
template <int Width = 0>
class ByteThresholds {
public:
    using Columns = ByteColumns;

    ByteThresholds(Window window, Columns columns, Rule rule) :
        columns(columns), width(window.width), area(all(u16(width * width))), values(rule.values)
    {
        const auto amount = [](s64 x) { return all(u16(std::clamp<s64>(x, 0, 0xFFFF))); };
        minus = amount(rule.less - 1), plus = amount(1 - rule.less);
    }
    void start(const u8 *row, ptrdiff_t n) { pixels = {row, n}; }
    Vec<u8> next(ptrdiff_t x) const
    {
        const auto [even, odd] = columns.template under<1>(x, Width ? Width : width);
        const auto isAbove = [this](Vec<u16> pixels, Vec<u16> sums) { // the product must reach a sum
            return (Vec<u16>)(subSat(addSat(subSat(sums, minus), plus), pixels * area) == 0);
        };
        const auto pairs = (Vec<u16>)pixels(x);
        return values.where((Vec<u8>)((isAbove(pairs & 0xFF, even) & 0xFF) | isAbove(pairs >> 8, odd) << 8));
    }

private:
    Columns columns;
    ptrdiff_t width;
    Vec<u16> area, minus, plus;
    Values values;
    Pixels pixels{};
};

template <class Column, class Sum>
class Thresholds : SumsAlong<1, Column, Sum> {
    using Base = SumsAlong<1, Column, Sum>;

public:
    using typename Base::Columns;

    Thresholds(Window window, Columns columns, Rule rule) :
        Base(window, columns, Sum(-rule.less)), area(all(Sum(window.width) * Sum(window.width))), values(rule.values)
    {
    }
    void start(const u8 *row, ptrdiff_t n) { Base::start(row, n), pixels = {row, n}; }
    Vec<u8> next(ptrdiff_t x)
    {
        u8 own[32];
        store(own, pixels(x));
        if constexpr (sizeof(Column) == 2) {
            const auto sixteen = [&](int i) {
                const auto [even, odd] = this->pairs(x + i);
                const auto pairs = (Vec<s32>)loadAs<u16>(own + i);
                return (Vec<s16>)((((pairs & 0xFFFF) * area > even) & 0xFFFF) | ((pairs >> 16) * area > odd) << 16);
            };
            const auto first = sixteen(0);
            return values.where((Vec<u8>)join<s8>(first, sixteen(16)));
        } else {
            const auto excess = [&](ptrdiff_t i) { return loadAs<Sum>(own + i) * area - this->sums(x + i); };
            const auto eight = [&](int i) { return (Vec<s32>)(eightFloats(excess, i) > 0); };
            const auto a = eight(0), b = eight(8), c = eight(16);
            return values.where((Vec<u8>)join<s8>(a, b, c, eight(24)));
        }
    }

private:
    Vec<Sum> area;
    Values values;
    Pixels pixels{};
};

Status thresholdBox(const Bordered &source, Rows<u8> dst, Bordered::Room room, bool copied, Values values, float delta)
{
    const ptrdiff_t k = source.window.width;
    const Rule rule{values, s64(std::ceil(float(k * k) * delta))};
    if (k == 3) return filterColumns<C1, u8, ByteThresholds<3>>(source, dst, room, copied, rule);
    if (k == 5) return filterColumns<C1, u8, ByteThresholds<5>>(source, dst, room, copied, rule);
    if (k <= 15) return filterColumns<C1, u8, ByteThresholds<>>(source, dst, room, copied, rule);
    if (k <= 128) return filterColumns<C1, u8, Thresholds<u16, s32>>(source, dst, room, copied, rule);
    if (k <= 2051) return filterColumns<C1, u8, Thresholds<s32, s32>>(source, dst, room, copied, rule);
    return filterColumns<C1, u8, Thresholds<s32, double>>(source, dst, room, copied, rule);
}

// ---- Means with Gaussian weights ----

struct Gauss {
    s32 width;
    const float *weights; // at any address
    float less;           // than the mean is the threshold
};

/// Both ends of a window's values, and inwards from there. Values of the next windows follow each.
struct AlongRow {
    const float *first, *last;
    void inwards() { ++first, --last; }
};
struct DownColumn { // of a ring of rows
    const float *first, *last, *begin, *end;
    ptrdiff_t row;
    void inwards()
    {
        first = first + row == end ? begin : first + row;
        last = (last == begin ? end : last) - row;
    }
};

/// The weighted sums of 32 windows from x on, those down columns less `less`. The order of the roundings is part of the
/// result: along a row and down a column, each has its own. A `Width` of 0 stands for 7 and more.
template <int Width, bool down, class Ends>
[[gnu::always_inline]] inline std::array<Vec<float>, 4> weigh(const Gauss &gauss, Ends ends, ptrdiff_t x)
{
    const int middle = (Width ? Width : gauss.width) / 2;
    std::array<Vec<float>, 4> sums{};
    const auto add = [&](int i, const Ends &e) __attribute__((always_inline))
    {
        const Vec<float> weight = all(get(gauss.weights + i));
        for (int j = 0; j < 4; ++j) {
            const auto first = load(e.first + x + 8 * j);
            sums[j] = fma(weight, i < middle ? first + load(e.last + x + 8 * j) : first, sums[j]);
        }
    };
    const auto subtract = [&] {
        for (auto &sum : sums) sum -= all(gauss.less);
    };
    if constexpr (Width) {
        Ends next = ends;
        next.inwards();
        Ends third = next;
        third.inwards();
        if (down) subtract();
        if (Width == 5 && down) add(2, third), add(0, ends), add(1, next);
        else if (Width == 5) add(1, next), add(2, third), add(0, ends);
        else add(1, next), add(0, ends);
    } else {
        for (int i = 0; i < middle; ++i, ends.inwards()) add(i, ends);
        add(middle, ends);
        if (down) subtract();
    }
    return sums;
}

template <int Width>
struct GaussThresholds {
    const Gauss &gauss;
    Values values;
    Pixels pixels;
    DownColumn column;

    Vec<u8> next(ptrdiff_t x) const
    {
        const auto thresholds = weigh<Width, true>(gauss, column, x);
        u8 own[32];
        store(own, pixels(x));
        const auto isAbove = [&](int i) { return (Vec<s32>)(loadAs<float>(own + 8 * i) > thresholds[i]); };
        return values.where((Vec<u8>)join<s8>(isAbove(0), isAbove(1), isAbove(2), isAbove(3)));
    }
};

/// The floats that a part takes: a ring of rows already summed up, a row's pixels, and a vector to spare.
s64 floatsFor(ptrdiff_t width, ptrdiff_t k) { return roundedUp(width, 32) * (k + 1) + k + 8; }

template <int Width>
void thresholdGauss(const Gauss &gauss, Rows<const u8> windows, ImageRect part, Rows<u8> dst, Values values,
                    float *ring)
{
    const ptrdiff_t k = Width ? Width : gauss.width, n = part.width, row = roundedUp(n, 32), all = n + k - 1;
    float *const end = ring + k * row, *const pixels = end;
    std::fill(pixels, ring + floatsFor(n, k), 0.f);
    for (ptrdiff_t y = 1 - k; y < part.height; ++y) {
        float *const last = ring + (y + k - 1) % k * row;
        for (ptrdiff_t x = 0; x < all; x += 8) store(pixels + x, elementsAt<float>(windows(y + k - 1), x, all));
        for (ptrdiff_t x = 0; x < n; x += 32) {
            const auto sums = weigh<Width, false>(gauss, AlongRow{pixels, pixels + k - 1}, x);
            for (int j = 0; j < 4; ++j) store(last + x + 8 * j, sums[j]);
        }
        if (y < 0) continue;
        const float *const first = last + row == end ? ring : last + row;
        writeResults<C1>(
            dst(part.y + y) + part.x, n,
            GaussThresholds<Width>{gauss, values, {windows(y + k / 2) + k / 2, n}, {first, last, ring, end, row}},
            (const char *)windows(y + k));
    }
}

Status thresholdGauss(const Bordered &source, Rows<u8> dst, Bordered::Room room, bool copied, Values values,
                      const Gauss &gauss)
{
    alignas(32) float few[0x4000];
    float *memory = few;
    const s64 floats = floatsFor(source.size.width, gauss.width);
    if (floats > s64(sizeof few / sizeof *few)) {
        Scratch scratch(room.first);
        memory = scratch.take<float>(ptrdiff_t(floats), 4);
        room = {(char *)room.first + scratch.taken(), room.bytes - ptrdiff_t(scratch.taken())};
    }
    source.inParts<u8, 1>(room, copied, [&](Rows<const u8> windows, ImageRect part) {
        if (gauss.width == 3) thresholdGauss<3>(gauss, windows, part, dst, values, memory);
        else if (gauss.width == 5) thresholdGauss<5>(gauss, windows, part, dst, values, memory);
        else thresholdGauss<0>(gauss, windows, part, dst, values, memory);
    });
    return StatusOk;
}

// ---- What callers see ----

Status checkArguments(ImageSize size, ImageSize mask, ElementType type, s32 channels)
{
    return firstOf(notEmpty(size), checkMask(mask), knownTypes<ElementType8u>(type),
                   failIf(channels != 1, StatusBadChannelCount));
}

Status getBoxSize(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), checkArguments(size, mask, type, channels))) return bad;
    return bufferBytes(size, mask.width, bytes);
}

Status getGaussSizes(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *specBytes, s32 *bytes)
{
    if (!specBytes) return StatusNullPointer;
    if (Status bad = getBoxSize(size, mask, type, channels, bytes)) return bad;
    *specBytes = 4 * mask.width + 32;
    return StatusOk;
}

Status initGauss(ImageSize size, ImageSize mask, ElementType type, s32 channels, float sigma, AdaptiveGaussSpec *spec)
{
    s32 bytes;
    if (Status bad = firstOf(notNull(spec), checkArguments(size, mask, type, channels))) return bad;
    if (Status bad = bufferBytes(size, mask.width, &bytes)) return bad;
    const s32 k = mask.width, r = k / 2;
    if (sigma <= 0) sigma = std::fma(0.3f, std::fma(float(k - 1), 0.5f, -1.f), 0.8f);
    put(spec, {gaussTag, k});
    float *const weights = (float *)(spec + 1);
    const float scale = std::max(sigma * (sigma + sigma), std::numeric_limits<float>::min()); // 0 / 0 is no weight
    float sum = 0;
    for (s32 i = 0; i < k; ++i) {
        const float weight = float(std::exp(double(-float(s64(i - r) * (i - r)) / scale)));
        put(weights + i, weight), sum += weight;
    }
    const float factor = 1 / sum;
    for (s32 i = 0; i < k; ++i) put(weights + i, get(weights + i) * factor);
    return StatusOk;
}

template <class Run>
Status threshold(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, s32 k, float delta, Values values,
                 BorderMode border, u8 borderValue, u8 *buffer, Run run)
{
    s32 bytes;
    if (Status bad = bufferBytes(size, k, &bytes)) return bad;
    const bool allAbove = delta > 255 || (k == 1 && delta > 0);
    if (allAbove || k == 1 || !(delta > -255)) {
        for (s32 y = 0; y < size.height; ++y)
            std::memset(Rows{dst, dstStep}(y), allAbove ? values.above : values.others, std::size_t(size.width));
        return StatusOk;
    }
    const bool copied = src == dst || rowsAreShort<C1, u8>(size, border);
    return run(Bordered{src, srcStep, size, Window({k, k}), border, &borderValue}, Rows{dst, dstStep},
               Bordered::Room{buffer, bytes}, copied, values);
}

Status box(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, ImageSize mask, float delta, u8 above,
           u8 others, BorderMode border, u8 borderValue, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size), checkMask(mask), checkBorder(border)))
        return bad;
    return threshold(src, srcStep, dst, dstStep, size, mask.width, delta, {above, others}, border, borderValue, buffer,
                     [=](auto... arguments) { return thresholdBox(arguments..., delta); });
}
Status gauss(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, float delta, u8 above, u8 others,
             BorderMode border, u8 borderValue, const AdaptiveGaussSpec *spec, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, spec, buffer), notEmpty(size), checkBorder(border))) return bad;
    const auto [tag, width] = get(spec);
    if (tag != gaussTag) return StatusSpecMismatch;
    // Else the last bit of a flat area's mean would decide whether that lies above itself.
    const Gauss means{width, (const float *)(spec + 1), delta - 0x1p-11f};
    return threshold(src, srcStep, dst, dstStep, size, width, delta, {above, others}, border, borderValue, buffer,
                     [&](auto... arguments) { return thresholdGauss(arguments..., means); });
}
} // namespace

AXOI_EXPORT(axoiThresholdAdaptiveBoxGetBufferSize, getBoxSize)
AXOI_EXPORT(axoiThresholdAdaptiveBox_8u_C1IR, box)
AXOI_EXPORT(axoiThresholdAdaptiveBox_8u_C1R, box)
AXOI_EXPORT(axoiThresholdAdaptiveGaussGetBufferSize, getGaussSizes)
AXOI_EXPORT(axoiThresholdAdaptiveGaussInit, initGauss)
AXOI_EXPORT(axoiThresholdAdaptiveGauss_8u_C1IR, gauss)
AXOI_EXPORT(axoiThresholdAdaptiveGauss_8u_C1R, gauss)
