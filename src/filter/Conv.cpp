#include <cmath>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/FilterBorder.h"
#include "filter/FourierTiles.h"
#include "filter/Products.h"
#include "filter/RoundingOrder.h"
#include "filter/RowResults.h"

using namespace own;

namespace {

// ---- What to do ----

/// The way that callers count on: it settles the buffer's size and how results are rounded, whichever way is taken.
enum class Way { Full, FullFourier, Valid, ValidSmall, ValidFourier };
constexpr bool isFourier(Way way) { return way == Way::FullFourier || way == Way::ValidFourier; }

struct Plan {
    bool swapped; // the first image is the kernel
    ImageSize image, kernel, dst;
    bool valid;
    Way way;
};

constexpr s64 areaOf(ImageSize size) { return s64{size.width} * size.height; }

Status checkAlgorithm(ConvAlgorithm word)
{
    return failIf((word & 0xFF) > MethodFourier || ((word & 0xFF0000) && (word & 0xFF0000) != ShapeValid),
                  StatusBadAlgorithmBits);
}

/// From checked arguments.
Status makePlan(ImageSize first, ImageSize second, ElementType type, ConvAlgorithm word, Plan &plan)
{
    const bool valid = word & ShapeValid;
    const bool swapped = first.width < second.width || (valid && first.height < second.height);
    if (swapped) std::swap(first, second);
    const int sign = valid ? -1 : 1;
    const s64 width = first.width + sign * (s64{second.width} - 1),
              height = first.height + sign * (s64{second.height} - 1);
    if (width < 1 || height < 1) return StatusBadSize;
    if (std::max(width, height) > 0x7FFFFFFF) return StatusSizeOverflow;
    plan = {.swapped = swapped,
            .image = first,
            .kernel = second,
            .dst = {s32(width), s32(height)},
            .valid = valid,
            .way = {}};

    struct Limits {
        s64 full, kernel, small;
    };
    const Limits limits = type == ElementType8u    ? Limits{4897, 361, 121}
                          : type == ElementType16s ? Limits{4425, 400, 144}
                                                   : Limits{2961, 225, 144};
    const s64 kernel = areaOf(second), dst = areaOf(plan.dst);
    const int method = word & 0xFF;
    if (!valid) {
        const bool few = dst < limits.full || kernel < 121;
        plan.way = method == MethodDirect || (method == MethodAuto && few) ? Way::Full : Way::FullFourier;
    } else if (method == MethodDirect || (method == MethodAuto && kernel < limits.kernel)) {
        plan.way = Way::Valid;
    } else {
        const bool small = method == MethodAuto && dst < limits.small;
        plan.way = small ? Way::ValidSmall : Way::ValidFourier;
    }
    return StatusOk;
}

/// Tiles of Fourier transforms, and the results that one gives.
struct Tiles {
    ImageSize size{}, step{};
    FourierTiles::Bytes bytes{};
};

Status makeTiles(const Plan &plan, Tiles &tiles)
{
    const ImageSize kernel = plan.kernel, dst = plan.dst;
    const bool alone = !plan.valid && areaOf(plan.image) <= 7 * areaOf(kernel);
    const int orderX = alone ? orderOf(dst.width) : tileOrder(kernel.width, dst.width, 8),
              orderY = alone ? orderOf(dst.height) : tileOrder(kernel.height, dst.height, 8);
    if (FourierTiles::getSizes(orderX, orderY, tiles.size, tiles.bytes)) return StatusSizeOverflow;
    tiles.step = alone ? dst : ImageSize{tiles.size.width - kernel.width + 1, tiles.size.height - kernel.height + 1};
    return StatusOk;
}

/// The buffer's size.
Status getBytes(const Plan &plan, ElementType type, s64 channels, s64 &bytes)
{
    const s64 taps = areaOf(plan.kernel), row = 4 * s64{plan.dst.width};
    const bool alone = channels == 1, floats = type == ElementType32f;
    if (isFourier(plan.way)) {
        Tiles tiles;
        if (Status bad = makeTiles(plan, tiles)) return bad;
        const auto [spec, init, work] = tiles.bytes;
        bytes = roundedUp(spec) + roundedUp(init) + roundedUp(work) + roundedUp(8 * channels * areaOf(tiles.size));
    } else if (plan.way == Way::Full || !alone) {
        bytes = floats ? 0 : roundedUp(channels * row);
    } else if (type == ElementType8u || (type == ElementType16s && plan.way == Way::ValidSmall)) {
        constexpr s64 tooMany = 1 << 30; // more could exceed 64 bits, too
        bytes = plan.way == Way::Valid ? row + 16 * std::min(taps, tooMany) : roundedUp(row);
    } else {
        s32 spec, buffer;
        if (Status bad = filterBorderGetSize(plan.kernel, plan.dst, type, ElementType32f, 1, &spec, &buffer))
            return bad;
        const s64 before = plan.way == Way::Valid ? roundedUp(4 * taps) : roundedUp(row) * plan.dst.height;
        bytes = before + spec + buffer + 4 * s64{plan.kernel.width};
    }
    bytes += 64;
    return failIf(bytes > 0x7FFFFFFF, StatusSizeOverflow);
}

Status getBufferSize(ImageSize first, ImageSize second, ElementType type, s32 channels, ConvAlgorithm word, s32 *bytes)
{
    if (Status bad =
            firstOf(notNull(bytes), notEmpty(first), notEmpty(second),
                    failIf((word & 0xFF) > MethodFourier, StatusBadAlgorithmBits), knownChannels<1, 3, 4>(channels)))
        return bad;
    *bytes = 0;
    Plan plan;
    s64 size = 0;
    if (Status bad = firstOf(checkAlgorithm(word), knownTypes<ElementType8u, ElementType16s, ElementType32f>(type)))
        return bad;
    if (Status bad = makePlan(first, second, type, word, plan)) return bad;
    if (Status bad = getBytes(plan, type, channels, size)) return bad;
    *bytes = s32(size);
    return StatusOk;
}

// ---- From sums to pixels ----

/// Sums as floats, times the divisor's reciprocal, and what they become.
template <class T>
struct Quotients {
    explicit Quotients(s32 divisor) : reciprocal(all(1 / float(divisor))) {}
    Vec<float> at(const auto *sums) const { return capped<T>(loadAs<float>(sums) * reciprocal); }
    void operator()(const auto *sums, T *dst, ptrdiff_t n) const
    {
        storeRow(dst, n, [&](ptrdiff_t i) { return rounded(at(sums + i)); });
    }

    Vec<float> reciprocal;
};

// ---- Convolution ----

template <class T, int C>
[[gnu::noinline]] void convolveWhole(const Operands<T, C> &o, Way way, s32 divisor)
{
    const s64 taps = areaOf(o.kernelSize);
    const Quotients<T> quotients(divisor);
    if constexpr (C == 1) {
        if (way == Way::Full && taps == 1) // the exact quotient, towards zero
            return Products(o).run([divisor = all(double(divisor))](const auto *sums, T *dst, ptrdiff_t n) {
                const auto exact = [&](ptrdiff_t i) { return capped<T>(loadAs<double>(sums + i) / divisor); };
                storeRow(dst, n, [&](ptrdiff_t i) { return truncated(exact(i), exact(i + 4)); });
            });
        if constexpr (std::is_same_v<T, s16>)
            if (way == Way::Full && sumOfMagnitudes(o) > 512) return convolveInOrder(o, quotients);
    } else if constexpr (std::is_same_v<T, u8>) {
        if (way == Way::Full && o.imageSize.width < 4) // halves go up
            return Products(o).run([&](const auto *sums, T *dst, ptrdiff_t n) {
                storeRow(dst, n, [&](ptrdiff_t i) { return truncated(quotients.at(sums + i) + 0.5f); });
            });
    }
    Products(o).run(quotients);
}

/// Sums from transforms are off by less than this part of the product of the kernel's length, as a vector, and the
/// tile's.
constexpr double transformError = 0x1p-18;

/// Replaces a row's sums by exact ones where an error could change a pixel. `error` is that of the quotients.
template <class T, int C>
void settle(const Operands<T, C> &o, ptrdiff_t x, ptrdiff_t y, int channel, float *sums, ptrdiff_t n,
            const Quotients<T> &quotients, float error)
{
    constexpr float least = std::numeric_limits<T>::min();
    for (ptrdiff_t i = 0; i < n; i += 8) {
        const Vec<float> q = max(quotients.at(sums + i), all(least)), rest = q - toFloat(rounded(q)),
                         limit = 0.5f - error - max(q, -q) * 0x1p-22f;
        const auto doubtful = (Vec<float>)((rest > limit) | (rest < -limit));
        auto lanes = unsigned(_mm256_movemask_ps((__m256)doubtful));
        if (n - i < 8) lanes &= (1u << (n - i)) - 1;
        for (; lanes; lanes &= lanes - 1) {
            const int lane = __builtin_ctz(lanes);
            sums[i + lane] = float(double(o.sum(x + i + lane, y, channel)));
        }
    }
}

/// Channel by channel, in tiles. Whole numbers become what exact sums give.
template <class T, int C>
[[gnu::noinline]] Status convolveTiles(const Operands<T, C> &o, const Tiles &t, s32 divisor, u8 *buffer)
{
    constexpr bool whole = std::is_integral_v<T>;
    buffer = aligned(buffer);
    const FourierTiles tiles{t.size, buffer, buffer + roundedUp(t.bytes.spec) + roundedUp(t.bytes.init)};
    const auto tile = (float *)(tiles.work + roundedUp(t.bytes.work)), kernels = tile + tiles.area();
    if (Status bad = tiles.prepare(buffer + roundedUp(t.bytes.spec))) return bad;
    double lengths[C]; // of the kernels, as vectors
    for (int c = 0; c < C; ++c) {
        float *const kernel = kernels + c * tiles.area();
        std::memset(kernel, 0, std::size_t(tiles.area()) * 4);
        for (ptrdiff_t i = 0; i < o.kernelSize.height; ++i)
            for (ptrdiff_t j = 0; j < o.kernelSize.width; ++j) kernel[i * t.size.width + j] = o.tap(i, j, c);
        lengths[c] = std::sqrt(tiles.sumOfSquares(kernel));
        if (Status bad = tiles.toSpectrum(kernel, o.kernelSize.height)) return bad;
    }

    const Quotients<T> quotients(divisor);
    const ZeroPadded<T> image = o.padded();
    const auto convolveTile = [&](ptrdiff_t x, ptrdiff_t y, ImageSize part) -> Status {
        for (int c = 0; c < C; ++c) {
            image.template readChannel<C>(c, x - o.before.x, y - o.before.y, t.size, tile);
            [[maybe_unused]] double error = 0;
            if constexpr (whole) {
                error = transformError * lengths[c] * std::sqrt(tiles.sumOfSquares(tile)) / std::abs(double(divisor));
                if (error > 0.02) { // too many sums would be doubtful
                    Operands<T, C> rest = o;
                    rest.dst.first = o.dst(y) + x * C, rest.dstSize = part;
                    rest.before = {s32(o.before.x - x), s32(o.before.y - y)};
                    Products(rest).run(quotients);
                    return StatusOk;
                }
            }
            if (Status bad = tiles.correlate(kernels + c * tiles.area(), tile, t.size.height)) return bad;
            for (ptrdiff_t i = 0; i < part.height; ++i) {
                float *const sums = tile + i * t.size.width;
                if constexpr (whole) settle(o, x, y + i, c, sums, part.width, quotients, float(error));
                T few[256];
                for (ptrdiff_t j = 0; j < part.width; j += 256) {
                    const ptrdiff_t n = std::min<ptrdiff_t>(256, part.width - j);
                    T *const to = o.dst(y + i) + (x + j) * C + c, *const results = C == 1 ? to : few;
                    if constexpr (whole) quotients(sums + j, results, n);
                    else std::memcpy(results, sums + j, std::size_t(n) * 4);
                    for (ptrdiff_t k = 0; C > 1 && k < n; ++k) put(to + k * C, few[k]);
                }
            }
        }
        return StatusOk;
    };
    for (s64 y = 0; y < o.dstSize.height; y += t.step.height)
        for (s64 x = 0; x < o.dstSize.width; x += t.step.width)
            if (Status bad = convolveTile(ptrdiff_t(x), ptrdiff_t(y),
                                          {s32(std::min<s64>(t.step.width, o.dstSize.width - x)),
                                           s32(std::min<s64>(t.step.height, o.dstSize.height - y))}))
                return bad;
    return StatusOk;
}

template <int C, class T>
Status convolve(const T *first, s32 firstStep, ImageSize firstSize, const T *second, s32 secondStep,
                ImageSize secondSize, T *dst, s32 dstStep, s32 divisor, ConvAlgorithm word, u8 *buffer)
{
    constexpr ElementType type = elementType<T>;
    if (Status bad = firstOf(notNull(first, second, dst), notEmpty(firstSize), notEmpty(secondSize),
                             positive(firstStep, secondStep, dstStep), notNull(buffer),
                             failIf(!divisor, StatusZeroDivisor), checkAlgorithm(word)))
        return bad;
    Plan plan;
    s64 bytes = 0;
    if (Status bad = makePlan(firstSize, secondSize, type, word, plan)) return bad;
    if (Status bad = getBytes(plan, type, C, bytes)) return bad;

    Operands<T, C> o{{first, firstStep}, {second, secondStep}, {dst, dstStep}, plan.image, plan.kernel, plan.dst, {}};
    if (plan.swapped) std::swap(o.image, o.kernel);
    if (!plan.valid) o.before = {plan.kernel.width - 1, plan.kernel.height - 1};
    const FloatControl quiet = quietControl<T>();
    const FloatControl control(RoundingBits, isFourier(plan.way) ? u32{RoundNearest} : currentRounding());
    if (isFourier(plan.way) && areaOf(plan.kernel) >= 225) { // smaller ones take less time product by product
        Tiles tiles;
        if (Status bad = makeTiles(plan, tiles)) return bad;
        return convolveTiles(o, tiles, divisor, buffer);
    }
    if constexpr (std::is_same_v<T, float>)
        Products(o).run([](const float *sums, float *dst, ptrdiff_t n) { std::memcpy(dst, sums, std::size_t(n) * 4); });
    else convolveWhole(o, plan.way, divisor);
    return StatusOk;
}

template <int C>
Status convolveFloats(const float *first, s32 firstStep, ImageSize firstSize, const float *second, s32 secondStep,
                      ImageSize secondSize, float *dst, s32 dstStep, ConvAlgorithm word, u8 *buffer)
{
    return convolve<C>(first, firstStep, firstSize, second, secondStep, secondSize, dst, dstStep, 1, word, buffer);
}

} // namespace

AXOI_EXPORT(axoiConvGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiConv_16s_C1R, convolve<1>)
AXOI_EXPORT(axoiConv_16s_C3R, convolve<3>)
AXOI_EXPORT(axoiConv_16s_C4R, convolve<4>)
AXOI_EXPORT(axoiConv_32f_C1R, convolveFloats<1>)
AXOI_EXPORT(axoiConv_32f_C3R, convolveFloats<3>)
AXOI_EXPORT(axoiConv_32f_C4R, convolveFloats<4>)
AXOI_EXPORT(axoiConv_8u_C1R, convolve<1>)
AXOI_EXPORT(axoiConv_8u_C3R, convolve<3>)
AXOI_EXPORT(axoiConv_8u_C4R, convolve<4>)
