/*
 * Smooths 8-bit images while keeping edges, by repeated steps against the gradient of a penalty on
 * differences between neighbours. The size query tells how much memory the caller must bring,
 * init() fills a block with the penalty's constants, a transform and a table of factors, and
 * filter() checks that block and smooths one channel after another. Each step computes the
 * gradient, transforms it, scales every frequency by its factor, transforms back and subtracts the
 * result from the image. The block must be initialised for the same image size before filtering.
 */
#include <cmath>

#include "arith/Arrays.h"
#include "axoi/filter.h"
#include "core/control.h"
#include "core/export.h"
#include "transform/FourierImage.h"

using namespace own;

/// It begins a block of memory that also holds a Fourier transform and, `shares` bytes from here, what is left of each
/// frequency of the penalty.
struct IlsSpec {
    // Written last by init(), so it marks a block that is complete.
    u32 tag;
    s32 kind;
    ImageSize size;
    // What Slope needs, worked out once by init(). For power 0.8 they are 0.8, 0.8 / 2 - 1 = -0.6
    // and the caller's epsilon.
    float factor, exponent, epsilon;
    u32 shares;
};

namespace {

constexpr u32 ilsTag = 0x494C5331;
constexpr auto transformKind = SpecKind::DftReal;
constexpr ptrdiff_t transformAt = roundedUp(sizeof(IlsSpec));

// Rows of floats are padded to a rounded size. The product is taken in 64 bits, as 4 * width
// leaves the range of s32 from a width of 2^29 on.
ptrdiff_t rowBytes(ImageSize size) { return ptrdiff_t(roundedUp(4 * s64{size.width})); }

Status check(s32 kind, ImageSize size, ElementType type, s32 channels)
{
    return firstOf(failIf(kind != IlsKindPower && kind != IlsKindExponential, StatusInvalidArgument), notEmpty(size),
                   knownTypes<ElementType8u>(type), knownChannels<1, 3>(channels));
}

// The three sizes for the caller, and that of the transform's own part within the block, which
// init() needs to place the table behind it.
struct Sizes {
    s32 spec, init, work, transform;
};
// Neither type nor channels matter, since channels are smoothed one at a time as floats in the
// same buffer. Sums are made in double, so that large products don't wrap before giveSize sees
// them.
Status getSizes(ImageSize size, Sizes &sizes)
{
    s32 init, work;
    if (Status bad = getSizes(transformKind, size, NormDivInverse, &sizes.transform, &init, &work)) return bad;
    const double width = size.width, height = size.height, plane = height * double(rowBytes(size));
    const auto up = [](double bytes) { return std::ceil(bytes / 64) * 64; };
    // The table takes 4 * width * height bytes without padding, which the first product covers.
    // The 128 bytes must hold the header and what aligned() skips.
    return firstOf(giveSize(up(4 * height) * width + up(sizes.transform) + 128, &sizes.spec),
                   giveSize(6 * plane + std::max(init, work), &sizes.init),
                   giveSize(up(width) * height + 5 * plane + 512 + work, &sizes.work));
}

Status getBufferSize(s32 kind, ImageSize size, ElementType type, s32 channels, s32 *spec, s32 *init, s32 *work)
{
    Sizes sizes;
    if (Status bad = firstOf(check(kind, size, type, channels), notNull(spec, init, work))) return bad;
    // The sizes are gathered in a local first, so a failure leaves the caller's three values
    // untouched.
    if (Status bad = getSizes(size, sizes)) return bad;
    *spec = sizes.spec, *init = sizes.init, *work = sizes.work;
    return StatusOk;
}

Status init(s32 kind, ImageSize size, ElementType type, s32 channels, double lambda, double epsilon, double power,
            double sigma, IlsSpec *block, u8 *buffer)
{
    const FloatControl control = quietControl();
    const bool isPower = kind == IlsKindPower;
    Sizes sizes;
    // Sigma is a divisor below, but only for the exponential penalty; the power penalty ignores
    // it.
    if (Status bad = firstOf(check(kind, size, type, channels), notNull(block, buffer),
                             failIf(!isPower && sigma == 0, StatusZeroParameter)))
        return bad;
    if (Status bad = getSizes(size, sizes)) return bad;
    // filter() aligns the caller's pointer in the same way to find the block again, so a copy at
    // an address of different alignment would not be found.
    IlsSpec &spec = *aligned(block);
    // The tag stays 0 until everything else is done. If makeSpec fails, filter() will refuse the
    // block.
    spec = {0,
            kind,
            size,
            isPower ? float(power) : 2,
            float(isPower ? power / 2 - 1 : -0.5 * M_LOG2E / (sigma * sigma)),
            isPower ? float(epsilon) : 0,
            u32(transformAt + roundedUp(sizes.transform))};

    // The squared magnitude of each frequency of the differences between neighbours, in one direction. A single row or
    // column has none.
    const auto differences = [](double *values, s32 n) {
        for (s32 k = 0; k < n; ++k) {
            // With n = 4 the squares are 0, 2, 4 and 2 for k = 0 to 3.
            const double difference = n > 1 ? 2 * std::sin(M_PI * k / n) : 0;
            values[k] = difference * difference;
        }
        return values;
    };
    Scratch memory(buffer);
    const double *const along = differences(memory.take<double>(size.width, 8), size.width);
    const double *const down = differences(memory.take<double>(size.height, 8), size.height);
    // The slope divided by the difference, at a difference of 0. Up to a power of 2 this is its
    // largest value, so it bounds the step. For power 0.8 and epsilon 0.0001 it is about 201.
    const double curvature = isPower ? power * std::pow(epsilon, power / 2 - 1) : 2;
    auto share = (float *)((char *)&spec + spec.shares);
    for (s32 y = 0; y < size.height; ++y)
        for (s32 x = 0; x < size.width; ++x) { // as the transform packs them
            const bool packed = x == 0 || (x == size.width - 1 && size.width % 2 == 0);
            // In a row, the real and imaginary parts of a frequency are neighbours: columns 0, 1,
            // 2, 3 of a width of 4 belong to frequencies 0, 1, 1, 2. The packed columns are laid
            // out like that downwards too; in the others each row is a frequency of its own. With
            // lambda 1, curvature 2 and square 4 the share is 1 / (2 + 8) = 0.1. It is 0 where
            // square is 0, which keeps the image's mean, and also for lambda 0, which leaves the
            // image unchanged.
            const double square = along[(x + 1) / 2] + down[packed ? (y + 1) / 2 : y],
                         part = 1 / (2 / lambda + curvature * square);
            *share++ = square > 0 && std::isfinite(part) ? float(part) : 0;
        }
    // Must come after the loop: `along` and `down` lie in the buffer that is handed over here.
    if (Status bad = makeSpec(transformKind, size, NormDivInverse, (char *)&spec + transformAt, buffer)) return bad;
    spec.tag = ilsTag;
    return StatusOk;
}

// Pixels have 8 bits, so 18 are enough here.

/// 2^x; beyond -126 and 127 that of the nearer one.
Vec<float> powerOfTwo(Vec<float> x)
{
    // Keeps the exponent field between 1 and 254, so that the shift below can't run into the sign
    // or give infinity.
    x = min(max(x, all(-126.f)), all(127.f));
    // r lies between -0.5 and 0.5, where the short polynomial is accurate enough.
    const auto whole = (Vec<float>)_mm256_round_ps((__m256)x, _MM_FROUND_TO_NEAREST_INT | _MM_FROUND_NO_EXC),
               r = x - whole;
    Vec<float> q = all(0.0096663685f);
    for (float c : {0.0559219758f, 0.240223490f, 0.693121045f, 1.f}) q = fma(q, r, all(c));
    // Adding to the exponent bits multiplies by 2^whole. For x = 2.25, whole is 2, r is 0.25, q
    // about 1.189 and the result about 4.757.
    return (Vec<float>)((Vec<s32>)q + (rounded(whole) << 23));
}

/// The binary logarithm of positive normal numbers.
Vec<float> binaryLogarithm(Vec<float> x)
{
    // Splits x into 2^exponent times a number from 2/3 to 4/3, so that r stays within a third of
    // 0. For x = 6 the exponent is 3 and r = 0.75 - 1 = -0.25.
    const Vec<s32> bits = (Vec<s32>)x, exponent = (bits - 0x3F2AAAAB) >> 23; // of what is more than 2/3
    const Vec<float> r = (Vec<float>)(bits - (exponent << 23)) - 1.f;
    Vec<float> q = all(-0.273823401f);
    for (float c : {0.326568898f, -0.359242330f, 0.479268509f, -0.721356401f, 1.44270515f}) q = fma(q, r, all(c));
    // The polynomial has no constant term, so x = 1 gives exactly 0.
    return fma(q, r, toFloat(exponent));
}

/// The penalty's derivative at a difference d: factor d (d d + epsilon)^exponent, or factor d 2^(exponent d d).
template <IlsKind kind>
struct Slope {
    Vec<float> factor, exponent, epsilon;

    explicit Slope(const IlsSpec &s) : factor(all(s.factor)), exponent(all(s.exponent)), epsilon(all(s.epsilon)) {}
    Vec<float> operator()(Vec<float> d) const
    {
        const auto square = fma(d, d, epsilon);
        // The logarithm needs a positive normal number, but d and epsilon may both be 0. With this
        // bound the power stays finite and the slope at d = 0 is 0.
        const auto power = kind == IlsKindPower ? binaryLogarithm(max(square, all(0x1p-126f))) : square;
        return d * factor * powerOfTwo(power * exponent);
    }
};

/// dst = how much the penalty would change with each pixel of u, whose rows and columns go on at their beginning. Rows
/// have room for whole vectors. `above` holds the slopes between a row and the one above it.
template <IlsKind kind>
[[gnu::noinline]] void gradient(const Slope<kind> slope, Rows<const float> u, Rows<float> dst, ImageSize size,
                                float *above)
{
    const ptrdiff_t width = size.width, height = size.height;
    // The first row's upper neighbour is the last row. Later rows find their upper slopes here
    // because each row leaves its lower ones behind.
    for (ptrdiff_t x = 0; x < width; x += 8) store(above + x, slope(load(u(0) + x) - load(u(height - 1) + x)));
    for (ptrdiff_t y = 0; y < height; ++y) {
        const float *const row = u(y), *const next = u(y + 1 < height ? y + 1 : 0);
        // The slope across the seam serves twice: to the left of the first pixel and to the right
        // of the last.
        const float around = slope(all(row[0] - row[width - 1]))[0];
        Vec<float> before = all(around);
        for (ptrdiff_t x = 0; x < width; x += 8) {
            auto right = slope(load(row + x + 1) - load(row + x));
            // The last pixel's right neighbour was loaded from beyond the row, so its lane is
            // replaced. For a width of 10 that is lane 1 of the vector at x = 8.
            if (x + 8 >= width) right = Vec<s32>{0, 1, 2, 3, 4, 5, 6, 7} == s32(width - 1 - x) ? all(around) : right;
            // A pixel's left slope is the right slope of the pixel before it. Lane 7 of the
            // previous vector moves into lane 0 and the rest shift up by one, which saves
            // computing slopes twice.
            const auto last = (Vec<float>)_mm256_blend_ps((__m256)right, (__m256)before, 0x80),
                       left = __builtin_shufflevector(last, last, 7, 0, 1, 2, 3, 4, 5, 6),
                       below = slope(load(next + x) - load(row + x)), upper = load(above + x);
            // `upper` has been loaded already, so its place can take the slopes for the next row.
            // Each slope counts once with either sign, for the two pixels it lies between.
            store(above + x, below), store(dst(y) + x, (left - right) + (upper - below));
            before = right;
        }
    }
}

/// One channel of an image whose pixels lie C bytes apart.
template <int C>
void smooth(const IlsSpec &spec, Rows<const u8> src, Rows<u8> dst, s32 iterations, u8 *buffer)
{
    const FloatControl control = plainControl();
    const s32 width = spec.size.width, height = spec.size.height, step = s32(rowBytes(spec.size));
    const ptrdiff_t row = step / 4;
    Scratch memory(buffer);
    const Rows u{memory.take<float>(row * height), step};
    float *const above = memory.take<float>(row);
    const Rows g{memory.take<float>(row * height), step};
    // Taken last, as it stands for all that remains of the buffer, for the transform to work in.
    u8 *const work = memory.take<u8>(0);
    for (s32 y = 0; y < height; ++y) {
        for (ptrdiff_t x = 0; x < width; ++x) u(y)[x] = float(double(src(y)[x * C]) * 0.00392156862745098);
        // gradient() computes with whole vectors and so reads the padding too; it must not hold
        // leftovers.
        std::fill(u(y) + width, u(y) + row, 0.f);
    }
    const auto transform = [&](Direction direction) {
        transformImage({transformKind, direction}, g.first, step, g.first, step, (const char *)&spec + transformAt,
                       work);
    };
    // With 0 iterations the pixels go straight to the conversion below.
    while (iterations--) {
        const Rows<const float> now{u.first, step};
        if (spec.kind == IlsKindPower) gradient(Slope<IlsKindPower>(spec), now, g, spec.size, above);
        else gradient(Slope<IlsKindExponential>(spec), now, g, spec.size, above);
        transform(Direction::Forward);
        const auto shares = (const float *)((const char *)&spec + spec.shares);
        for (s32 y = 0; y < height; ++y) {
            // The table has no padding between its rows, unlike the spectrum, so the two are
            // indexed differently.
            const float *const share = shares + ptrdiff_t{y} * width;
            float *const spectrum = g(y);
            for (ptrdiff_t x = 0; x < width; ++x) spectrum[x] *= share[x];
        }
        transform(Direction::Inverse);
        for (s32 y = 0; y < height; ++y) ownSub_32f(g(y), u(y), u(y), width);
    }
    for (s32 y = 0; y < height; ++y) {
        float *const pixels = u(y);
        for (ptrdiff_t x = 0; x < width; x += 8) {
            // Clamping comes before the conversion, so that an overshoot to 260 becomes 255
            // instead of wrapping in u8. The integers replace the floats in the same memory, which
            // they fit exactly.
            const auto results = rounded(min(max(load(pixels + x) * 255, Vec<float>{}), all(255.f)));
            store((s32 *)pixels + x, results);
        }
        // Goes by single pixels, so that neither the other channels nor bytes beyond the row are
        // written.
        for (ptrdiff_t x = 0; x < width; ++x) dst(y)[x * C] = u8(((const s32 *)pixels)[x]);
    }
}

template <int C>
Status filter(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, s32 iterations, const IlsSpec *block,
              u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, block, buffer), failIf(srcStep < 0 || dstStep < 0, StatusBadStep),
                             notEmpty(size), failIf(iterations < 0, StatusInvalidArgument)))
        return bad;
    const IlsSpec &spec = *aligned(block);
    // The table and the transform fit one image size only.
    if (spec.tag != ilsTag || spec.size.width != size.width || spec.size.height != size.height)
        return StatusSpecMismatch;
    // Each channel starts afresh in the same buffer, so channels can't run at the same time with
    // it.
    for (int c = 0; c < C; ++c) smooth<C>(spec, {src + c, srcStep}, {dst + c, dstStep}, iterations, buffer);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiFilterILSGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiFilterILSInit, init)
AXOI_EXPORT(axoiFilterILS_8u_C1R, filter<1>)
AXOI_EXPORT(axoiFilterILS_8u_C3R, filter<3>)
