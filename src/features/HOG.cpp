#include <cmath>
#include <numbers>

#include "axoi/features.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/scratch.h"
#include "features/Gradient.h"
#include "filter/Bordered.h"

using namespace own;

/// What an Init writes at the very address that it gets. A table follows it: how much a pixel of a block counts in each
/// of the block's four cells.
struct HogSpec {
    s32 tag;
    HogConfig config;
    s32 cellsAcross, cellsDown;
    s32 blockLength, descriptorLength; // in floats
};

namespace {

constexpr s32 hogTag = 0x4B61738F;
constexpr int cells = 4, mostBins = 16;

/// What follows from a configuration.
struct Blocks {
    explicit Blocks(const HogConfig &c) :
        across((c.windowSize.width - c.blockSize) / c.blockStride + 1),
        down((c.windowSize.height - c.blockSize) / c.blockStride + 1), length(cells * c.binCount),
        descriptor(std::min(s64{across} * down, s64{1} << 40) * length) // more than that has no size anyway
    {
    }
    s32 across, down, length;
    s64 descriptor; // floats
};

Status checkConfig(const HogConfig &c)
{
    const auto holds = [&](s32 length) { return (length - c.blockSize) % c.blockStride == 0; };
    const bool known = c.cellSize >= 2 && c.cellSize <= 16 && c.blockSize == 2 * c.cellSize && c.blockStride > 0 &&
                       c.blockStride % c.cellSize == 0 && c.binCount >= 2 && c.binCount <= mostBins &&
                       !(c.sigma <= 0) && !(c.clipThreshold <= 0);
    if (!known) return StatusUnsupportedCombination;
    const ImageSize window = c.windowSize;
    return failIf(window.width < c.blockSize || window.height < c.blockSize || !holds(window.width) ||
                      !holds(window.height),
                  StatusBadSize);
}

Status getSize(const HogConfig *config, s32 *size)
{
    if (Status bad = notNull(size, config)) return bad;
    const HogConfig c = get(config);
    if (Status bad = checkConfig(c)) return bad;
    *size = 16 * c.blockSize * c.blockSize + 72;
    return StatusOk;
}

Status init(const HogConfig *config, HogSpec *spec)
{
    if (Status bad = notNull(config, spec)) return bad;
    const HogConfig c = get(config);
    if (Status bad = checkConfig(c)) return bad;
    const Blocks blocks(c);
    const int b = c.blockSize;

    // A bilinear weight for the first cell, which is 0 from the middle of the second on, times a Gaussian. The others'
    // are its mirror images.
    const auto weight = [&](int row, int column) -> float {
        if (std::max(row, column) >= b - c.cellSize / 2) return 0;
        const auto share = [&](int at) { return 1 - std::abs((float(at) + 0.5f) / float(c.cellSize) - 0.5f); };
        const float down = float(row - c.cellSize) + 0.5f, across = float(column - c.cellSize) + 0.5f;
        return share(row) * share(column) * std::exp(-(down * down + across * across) * (1 / (c.sigma * c.sigma * 2)));
    };
    put(spec, HogSpec{hogTag, c, 2, 2, blocks.length, s32(blocks.descriptor)});
    auto to = (float *)(spec + 1);
    for (int row = 0; row < b; ++row)
        for (int column = 0; column < b; ++column)
            for (const int x : {column, b - 1 - column})
                for (const int y : {row, b - 1 - row}) put(to++, weight(y, x));
    return StatusOk;
}

constexpr Status isHogSpec(const HogSpec &spec) { return failIf(spec.tag != hogTag, StatusSpecMismatch); }
constexpr Status holdsWindow(ImageSize region, ImageSize window)
{
    return failIf(region.width < window.width || region.height < window.height, StatusBadSize);
}

constexpr Status fitsBuffer(ImageSize region)
{
    return failIf(s64{region.width} * region.height > 0x7FFFFFFF / 12, StatusSizeOverflow);
}

Status getBufferSize(const HogSpec *block, ImageSize region, s32 *size)
{
    if (Status bad = notNull(block, size)) return bad;
    const HogSpec spec = get(block);
    if (Status bad = firstOf(isHogSpec(spec), holdsWindow(region, spec.config.windowSize), fitsBuffer(region)))
        return bad;
    *size = 12 * region.width * region.height;
    return StatusOk;
}

Status getDescriptorSize(const HogSpec *block, s32 *size)
{
    if (Status bad = notNull(block, size)) return bad;
    const HogSpec spec = get(block);
    if (Status bad = isHogSpec(spec)) return bad;
    return giveSize(4 * Blocks(spec.config).descriptor, size);
}

/// The neighbours' differences, of pixels as they are.
constexpr auto itself = [](auto p) { return p(0); };
using CentralDifference = Gradient<1, itself, rise3, rise3>;

/// A pixel's vote: the magnitude of its gradient, shared between two neighbouring bins by its direction.
struct Votes {
    float lower, upper;
};

/// The votes of a region, from its columns' gradients.
class VoteImage {
public:
    VoteImage(Scratch &memory, ImageSize size, s32 binCount) :
        votes(memory.take<Votes>(ptrdiff_t{size.width} * size.height, 1)),
        bins(memory.take<u8>(ptrdiff_t{size.width} * size.height)), width(size.width), binCount(binCount)
    {
    }

    /// Directions turn by half a circle through all bins, so that opposite gradients share one.
    void add(Place place, Vec<float> x, Vec<float> y, ptrdiff_t i)
    {
        constexpr float pi = std::numbers::pi_v<float>, tiny = 0x1p-52f;
        const Vec<float> xx = x * x, yy = y * y;
        const auto flat = xx >= yy;
        const Vec<float> smaller = flat ? yy : xx, larger = flat ? xx : yy,
                         quotient = x * y / (fma(smaller, all(0.28f), larger) + tiny);
        const Vec<float> left = x < 0   ? all(pi)
                                : y < 0 ? all(2 * pi)
                                        : all(0.f),
                         up = y >= 0 ? all(pi / 2) : all(3 * pi / 2), angle = flat ? left + quotient : up - quotient;
        const Vec<float> at = angle * float(binCount / std::numbers::pi) - 0.5f,
                         whole = (Vec<float>)_mm256_floor_ps((__m256)at), part = at - whole,
                         length = sqrt(fma(x, x, yy));
        Vec<s32> bin = truncated(whole);
        bin = bin < 0 ? bin + binCount : bin >= binCount ? bin - binCount : bin;
        bin = min(max(bin, all(0)), all(binCount - 1)); // where there is no direction
        const Vec<float> upper = length * part, lower = length * (1 - part);
        const ptrdiff_t first = place.y * width + place.x + i;
        const auto low = _mm256_unpacklo_ps((__m256)lower, (__m256)upper),
                   high = _mm256_unpackhi_ps((__m256)lower, (__m256)upper);
        Votes eight[8];
        store((float *)eight, (Vec<float>)_mm256_permute2f128_ps(low, high, 0x20));
        store((float *)(eight + 4), (Vec<float>)_mm256_permute2f128_ps(low, high, 0x31));
        const auto count = std::size_t(std::min<ptrdiff_t>(8, place.n - i));
        u64 numbers;
        _mm_storel_epi64((__m128i *)&numbers, _mm256_castsi256_si128((__m256i)join<u8>(bin, bin, bin, bin)));
        if (count == 8) {
            std::memcpy((void *)(votes + first), eight, sizeof eight), put((u64 *)(bins + first), numbers);
        } else {
            std::memcpy((void *)(votes + first), eight, count * sizeof(Votes));
            std::memcpy(bins + first, &numbers, count);
        }
    }

    /// The histograms of a block's four cells.
    void addUp(const HogConfig &c, const float *weights, ptrdiff_t x, ptrdiff_t y, float (&sums)[mostBins][cells]) const
    {
        // Neighbouring pixels vote for the same bins: four histograms in turn don't wait for each other. Each bin keeps
        // what goes to the next one beside its own, so that one vector holds both, and no other shares its memory.
        alignas(32) float parts[4][mostBins][2 * cells]{};
        const auto upperHalf = _mm256_setr_epi32(0, 0, 0, 0, 1, 1, 1, 1);
        for (int row = 0; row < c.blockSize; ++row)
            for (int column = 0; column < c.blockSize; ++column, weights += cells) {
                const ptrdiff_t at = (y + row) * width + x + column;
                const auto both = (Vec<float>)_mm256_permutevar_ps(
                    _mm256_castpd_ps(_mm256_set1_pd(get((const double *)(votes + at)))), upperHalf);
                float *const bin = parts[column % 4][bins[at]];
                store(bin, fma(both, twice(weights), load(bin)));
            }
        for (int bin = 0; bin < c.binCount; ++bin) {
            const int before = (bin ? bin : c.binCount) - 1;
            for (int cell = 0; cell < cells; ++cell) {
                sums[bin][cell] = 0;
                for (const auto &part : parts) sums[bin][cell] += part[bin][cell] + part[before][cells + cell];
            }
        }
    }

private:
    Votes *votes;
    u8 *bins;
    ptrdiff_t width;
    s32 binCount;
};

/// Writes a block cell by cell: scaled to a length of 1, cut off at the threshold, and scaled again.
void writeBlock(const HogConfig &c, const float (&sums)[mostBins][cells], float *to)
{
    constexpr float tiny = 0x1p-23f;
    const auto scale = [&](auto value) {
        float squares = tiny;
        for (int bin = 0; bin < c.binCount; ++bin)
            for (int cell = 0; cell < cells; ++cell) squares += value(bin, cell) * value(bin, cell);
        return 1 / std::sqrt(squares + tiny);
    };
    const float first = scale([&](int bin, int cell) { return sums[bin][cell]; });
    const auto clipped = [&](int bin, int cell) { return std::min(sums[bin][cell] * first, c.clipThreshold); };
    const float second = scale(clipped);
    for (int cell = 0; cell < cells; ++cell)
        for (int bin = 0; bin < c.binCount; ++bin) put(to++, clipped(bin, cell) * second);
}

bool fits(ImagePoint at, ImageSize window, ImageSize region)
{
    return at.x >= 0 && at.y >= 0 && at.x <= region.width - window.width && at.y <= region.height - window.height;
}

/// The part of a region that windows cover, without those that don't fit into it.
struct Cover {
    Cover(const ImagePoint *windows, s32 count, ImageSize window, ImageSize region)
    {
        ImagePoint last{};
        for (s32 i = 0; i < count; ++i) {
            const ImagePoint w = get(windows + i);
            if (!fits(w, window, region)) continue;
            first = {std::min(first.x, w.x), std::min(first.y, w.y)};
            last = {std::max(last.x, w.x), std::max(last.y, w.y)};
            size = {last.x - first.x + window.width, last.y - first.y + window.height};
        }
    }
    ImagePoint first{0x7FFFFFFF, 0x7FFFFFFF};
    ImageSize size{};
};

/// Writes the blocks of windows, in lines one after another. What an earlier window has in common is copied from it.
class Descriptors {
public:
    Descriptors(Scratch &memory, const HogConfig &c, const VoteImage &votes, ImageSize size, const float *weights,
                float *dst) :
        config(c),
        blocks(c), votes(votes), weights(weights), across((size.width - c.blockSize) / c.blockStride + 1), first(dst),
        to(dst)
    {
        const ptrdiff_t places = across * ((size.height - c.blockSize) / c.blockStride + 1);
        owners = memory.take<Owner>(places, 1);
        std::memset((void *)owners, 0, std::size_t(places) * sizeof(Owner));
    }

    void write(ImagePoint window)
    {
        const Owner now{window, ++windows};
        const s32 stride = config.blockStride;
        const bool down = config.columnMajor;
        const s32 lines = down ? blocks.across : blocks.down, ofLine = down ? blocks.down : blocks.across;
        for (s32 line = 0; line < lines; ++line)
            for (s32 k = 0, n; k < ofLine; k += n, to += ptrdiff_t{n} * blocks.length) {
                const s32 x = window.x + (down ? line : k) * stride, y = window.y + (down ? k : line) * stride;
                Owner *const owner = owners + y / stride * across + x / stride;
                const ptrdiff_t next = down ? across : 1;
                const Owner before = get(owner);
                const s32 right = x - before.window.x, below = y - before.window.y;
                n = 1;
                if (before.number && right % stride == 0 && below % stride == 0) {
                    while (k + n < ofLine && get(owner + n * next).number == before.number) ++n;
                    const ptrdiff_t column = right / stride, row = below / stride,
                                    index = down ? column * blocks.down + row : row * blocks.across + column;
                    std::memcpy(to, first + (before.number - 1) * ptrdiff_t(blocks.descriptor) + index * blocks.length,
                                std::size_t(n) * blocks.length * sizeof(float));
                } else {
                    float sums[mostBins][cells];
                    votes.addUp(config, weights, x, y, sums);
                    writeBlock(config, sums, to);
                }
                for (s32 j = 0; j < n; ++j) put(owner + j * next, now);
            }
    }

private:
    /// The window that last had a block at a place.
    struct Owner {
        ImagePoint window;
        s32 number; // 0: there is none
    };
    static_assert(sizeof(Owner) == 12);

    const HogConfig &config;
    const Blocks blocks;
    const VoteImage &votes;
    const float *weights;
    const ptrdiff_t across;
    Owner *owners;
    const float *first;
    float *to;
    s32 windows = 0;
};

template <int Channels, class T, class Value>
Status describe(const T *src, s32 srcStep, ImageSize region, const ImagePoint *windows, s32 count, float *dst,
                const HogSpec *block, BorderMode border, Value value, u8 *buffer)
{
    const T *const constant = addressOf(value);
    if (Status bad = notNull(block, src, dst, buffer, constant)) return bad;
    const HogSpec spec = get(block);
    const HogConfig &c = spec.config;
    if (Status bad = firstOf(isHogSpec(spec), positive(srcStep), failIf(srcStep % s32{sizeof(T)}, StatusStepAlignment),
                             holdsWindow(region, c.windowSize), failIf(count < 1, StatusInvalidArgument),
                             failIf(!windows && count > 1, StatusNullPointer), knownBorder(border), fitsBuffer(region)))
        return bad;
    const ImagePoint origin{0, 0};
    if (!windows) windows = &origin;

    // Only what whole blocks fill counts, and of that only what windows cover.
    const auto filled = [&](s32 length) { return length - (length - c.blockSize) % c.blockStride; };
    const ImageSize all = {filled(region.width), filled(region.height)};
    const auto [first, size] = Cover(windows, count, c.windowSize, all);
    if (!size.width) return StatusOk;
    border |= (first.x > 0 ? BorderLeftInMemory : 0) | (first.y > 0 ? BorderTopInMemory : 0) |
              (first.x + size.width < all.width ? BorderRightInMemory : 0) |
              (first.y + size.height < all.height ? BorderBottomInMemory : 0);

    Scratch memory(buffer);
    VoteImage votes(memory, size, c.binCount);
    using W = std::conditional_t<std::is_integral_v<T>, s32, float>;
    const MaskSource source{Rows{src, srcStep}(first.y) + ptrdiff_t{first.x} * Channels, srcStep, size, border,
                            constant};
    eachGradient<CentralDifference, W, Channels, T>(source, [&](auto x, auto y, Place place) {
        for (ptrdiff_t i = 0; i < place.n; i += 8) votes.add(place, toFloat(x(i)), toFloat(y(i)), i);
    });

    Descriptors descriptors(memory, c, votes, size, (const float *)(block + 1), dst);
    for (s32 i = 0; i < count; ++i)
        if (const ImagePoint w = get(windows + i); fits(w, c.windowSize, all))
            descriptors.write({w.x - first.x, w.y - first.y});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiHOGGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiHOGGetDescriptorSize, getDescriptorSize)
AXOI_EXPORT(axoiHOGGetSize, getSize)
AXOI_EXPORT(axoiHOGInit, init)
AXOI_EXPORT(axoiHOG_16s32f_C1R, describe<1>)
AXOI_EXPORT(axoiHOG_16s32f_C3R, describe<3>)
AXOI_EXPORT(axoiHOG_16u32f_C1R, describe<1>)
AXOI_EXPORT(axoiHOG_16u32f_C3R, describe<3>)
AXOI_EXPORT(axoiHOG_32f_C1R, describe<1>)
AXOI_EXPORT(axoiHOG_32f_C3R, describe<3>)
AXOI_EXPORT(axoiHOG_8u32f_C1R, describe<1>)
AXOI_EXPORT(axoiHOG_8u32f_C3R, describe<3>)
