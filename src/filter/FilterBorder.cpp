/*
 * Filters images with any kernel, with borders made up around them, and reproduces set ways of
 * rounding to the last bit. filterBorderGetSize tells the sizes, init writes an aligned
 * specification with the taps and their faster forms behind it, and setMode may change its offset
 * and accuracy. filterBorder then tries filterSmall for bytes; otherwise it cuts the image into
 * parts, asks roundingOf how to round in each, and has filterPart pair a form of the taps with a
 * finisher that turns sums into pixels. Taps are found by their distance from the specification,
 * so a copy of the struct alone has none.
 */
#include "filter/FilterBorder.h"

#include <cmath>

#include "axocore.h"
#include "axoi/filter.h"
#include "core/control.h"
#include "core/convert.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/Bordered.h"
#include "filter/SmallWindows.h"
#include "filter/WindowSums.h"

using namespace own;

/// What an Init writes into the caller's block, from its first multiple of 64 bytes on. The taps follow it: in single
/// precision for floats, else in double precision, and for whole numbers in both.
struct FilterBorderSpec {
    static constexpr u32 Tag = 0x4B617401;
    // Singles already include the divisor; WholeNumbers leave it to the rounding of the sums.
    enum Kind : s32 { Singles, Doubles, WholeNumbers };

    u32 tag;
    Kind kind;
    ElementType type;
    ImageSize size;
    s32 channels, divisor = 1, offset = 0;
    RoundingMode mode;
    s32 accurate = 0, extreme = 0; // extreme: a tap is 32767 or -32768
    float reciprocal = 1;          // of the divisor
    float unit = 0;                // of a kernel with few bits, else 0
    s32 factored = 0;              // whether the kernel is a column times a row
    // Times the largest pixel this bounds every sum, which decides whether 32 bits or single
    // precision can hold it.
    double total = 0;              // of the taps' magnitudes
    s16 bits = -1, small[25]{};    // a small square kernel as whole numbers over 2^bits, if it is one
    s32 unused[3]{};               // up to the taps

    s64 count() const { return s64{size.width} * size.height; }
    Taps<double> doubles() const { return {(const double *)((const char *)this + 128), size.width, size.height}; }
    Taps<float> singles() const
    {
        // Whole numbers are kept twice, doubles first: a 3x3 kernel has its doubles at byte 128
        // and its singles at 128 + 72 = 200.
        const ptrdiff_t before = kind == WholeNumbers ? ptrdiff_t(count()) * 8 : 0;
        return {(const float *)((const char *)this + 128 + before), size.width, size.height};
    }
    // The column and then the row lie right behind the singles, and the pairs of fewBits behind
    // the row. All these places follow from kind and size, so both must be set before anything is
    // written there.
    FactoredTaps factors() const
    {
        const float *column = singles().first + count();
        return {column, column + size.height, size.width, size.height};
    }
    FewBitTaps fewBits() const { return {(const s16 *)(factors().row + size.width), unit, size.width, size.height}; }
    /// Finds out which ways there are to add up faster.
    void prepare()
    {
        // The singles must be filled in by now. These two calls write into the block behind them,
        // through the pointers that the const accessors give.
        unit = findUnit(singles(), (s16 *)fewBits().pairs);
        factored = factor(singles(), (float *)factors().column, kind == WholeNumbers);
        const bool isPower = divisor > 0 && !(divisor & (divisor - 1)), isSquare = size.width == size.height;
        // With another divisor the quotients are not fractions over a power of two. At most 25
        // taps fit into small.
        if ((kind == WholeNumbers && !isPower) || !isSquare || count() > 25) return;
        // Looks for the fewest bits that make all taps whole and at most 256 in size. Taps 1 2 1,
        // 2 4 2, 1 2 1 over 16 fail with 3 bits, as 1 * 8 / 16 is a half, and fit with 4, where
        // small gets the taps themselves.
        for (int i = 0; i <= 8 && bits < 0; ++i) {
            const double scale = double(1 << i) / (kind == WholeNumbers ? divisor : 1);
            const auto tap = [&](int k) { return singles().first[k] * scale; };
            int fitting = 0;
            for (int k = 0; k < count(); ++k) fitting += std::abs(tap(k)) <= 256 && tap(k) == std::trunc(tap(k));
            if (fitting < count()) continue;
            bits = s16(i);
            for (int k = 0; k < count(); ++k) small[k] = s16(tap(k));
        }
    }
};
// The accessors expect the taps 128 bytes after the start, so a new field has to take its room
// from unused.
static_assert(sizeof(FilterBorderSpec) == 128);

namespace {

using Spec = FilterBorderSpec;

// ---- Sizes ----

double up(double bytes, double to) { return std::ceil(bytes / to) * to; }

/// The buffer's part for copies of the image with its borders.
double copiesSize(ImageSize kernel, ImageSize size, int pixelBytes)
{
    // If the kernel is smaller than the image both ways, strips along the edges are enough, else
    // the whole enlarged image counts. A 3x3 kernel on 100 x 50 bytes gives max(102 * 3, 3 * 52) =
    // 306, rounded up to 320, plus 32: 352.
    const double kw = kernel.width, kh = kernel.height, w = size.width + kw - 1, h = size.height + kh - 1;
    const auto strip = [](double k) { return k - 1 + (k == 2 ? 2 : std::floor(k / 2)); };
    const bool isLarge = kernel.width < size.width && kernel.height < size.height;
    return up((isLarge ? std::max(w * strip(kh), strip(kw) * h) : w * h) * pixelBytes, 32) + 32;
}

/// Whether a kernel of whole numbers is kept as one of singles.
bool becomesSingles(ImageSize kernel, ElementType type, s32 channels)
{
    // Both filterBorderGetSize and init ask this, so that the size and the contents of the block
    // agree. Signed values keep whole taps for one channel if the kernel is at least 3 wide and 2
    // high, and for two channels if it is not a line.
    return type == ElementType16u ||
           (type == ElementType16s &&
            (channels > 2 || kernel.width == 1 || kernel.height == 1 || (channels == 1 && kernel.width < 3)));
}

/// The buffer's other part.
double sumsSize(ImageSize kernel, double width, ElementType type, bool whole, s32 channels)
{
    const double kw = kernel.width, kh = kernel.height, taps = 16 * kw * kh, row = 4 * channels * width;
    const bool is8u = type == ElementType8u, is16s = type == ElementType16s, one = channels == 1, isRow = kh == 1,
               isColumn = kw == 1 && (!isRow || is8u || (is16s && one));
    // Two channels, and whole kernels for other types than these two, keep the zero and need no
    // room here.
    double bytes = 0;
    if (channels == 2 || (whole && !is8u && !is16s)) {
    } else if (whole && is16s) {
        bytes = row + 2 * taps;
    } else if (whole && isColumn) {
        bytes = channels * (80 * kh + up(8 * width, 32));
    } else if (whole) {
        // One channel of bytes, 100 wide, with a 3x3 kernel: 400 + 32 * 4 * 3 = 784, which ends as
        // 832 + 128 = 960.
        bytes = row + (one && !isRow ? 32 * up(kw, 2) * kh : taps);
    } else if (type == ElementType32f) {
        bytes = one ? 2 * taps : taps;
    } else if (isColumn) {
        bytes = is8u ? 4 * std::max(channels, 3) * width + 16 * up(kh, 2) + 44 : row + (is16s && one ? 16 : taps);
    } else if (isRow) {
        bytes = is8u ? 4 * row : 2 * row;
    } else {
        bytes = type == ElementType16u && one ? row + 28 : up(2 * row, 32) + 2 * row + taps + (channels == 4 ? 0 : 28);
    }
    // The answer can thus depend on the processor, so the size should come from the machine that
    // filters.
    if (whole && is8u && ownGetFeature(FeatureAvx512)) bytes = std::max(bytes, 64 * kh * std::ceil(kw / 4));
    return bytes > 0 ? up(bytes, 64) + 128 : 0;
}

/// Part of the buffer for doubles.
double olderBufferSize(ImageSize kernel, s32 width)
{
    return kernel.width == 1 && kernel.height >= 3 && width >= 16 ? 32. * kernel.height : 0;
}

double specSize(ImageSize kernel, ElementType kernelType)
{
    // For a 3x3 kernel of 16-bit taps: 18 bytes become 64, the pairs take 2 * 160 * 3 = 960, and
    // with 191 the sum is 1215. The 191 leave room for the struct's 128 bytes and for 63 skipped
    // to reach an aligned address.
    const double pairs = kernelType == ElementType64f ? 0 : std::ceil(kernel.width / 2.) * 160 * kernel.height;
    return up(double(kernel.width) * kernel.height * elementBytes(kernelType), 64) + up(pairs, 64) + 191;
}
// Takes a double, so that a size is judged before it is cast to an integer.
Status fitsSize(double bytes) { return failIf(bytes > 0x7FFFFFFF, StatusSizeOverflow); }

// ---- Specifications ----

constexpr u32 accurateFlag = 0x10;

/// Whole numbers have a divisor.
template <class Tap>
Status init(const Tap *kernel, ImageSize size, s32 divisor, ElementType type, s32 channels, u32 mode, Spec *block)
{
    constexpr bool whole = std::is_integral_v<Tap>, doubles = std::is_same_v<Tap, double>;
    const u32 rounding = mode & ~accurateFlag;
    const Status badType = doubles ? knownTypes<ElementType64f>(type)
                           : whole ? knownTypes<ElementType8u, ElementType16u, ElementType16s>(type)
                                   : usualType(type);
    // Sums of doubles are stored as they are, so for them just the default mode is accepted.
    const bool rounds = doubles ? rounding == RoundNearestEven : rounding <= RoundHalfAway;
    if (Status bad = firstOf(notNull(kernel, block), notEmpty(size), badType,
                             failIf(channels < 1 || channels > (doubles ? 1 : 4), StatusBadChannel),
                             failIf(!rounds, StatusBadRoundingMode), failIf(!divisor, StatusZeroDivisor),
                             fitsSize(specSize(size, elementType<Tap>))))
        return bad;
    // The accuracy flag has no effect on doubles.
    const bool singles = !doubles && (!whole || becomesSingles(size, type, channels)),
               accurate = !doubles && mode & accurateFlag;
    // Sets every field anew, those not named to their defaults, so nothing from an earlier use of
    // the block remains.
    Spec *spec = aligned(block);
    *spec = {.tag = Spec::Tag,
             .kind = doubles   ? Spec::Doubles
                     : singles ? Spec::Singles
                               : Spec::WholeNumbers,
             .type = type,
             .size = size,
             .channels = channels,
             .divisor = divisor,
             .mode = RoundingMode(rounding),
             .accurate = accurate && !singles,
             .reciprocal = 1 / float(divisor)};
    // Where the taps go depends on kind and size, so the pointers can be taken only after the
    // assignment above.
    const auto inSingles = (float *)spec->singles().first;
    const auto inDoubles = (double *)spec->doubles().first;
    if constexpr (whole) {
        const double factor = 1.0 / divisor;
        for (s64 i = 0; i < spec->count(); ++i) {
            const Tap tap = get(kernel + i);
            // For singles the divisor goes into the taps, multiplied in double precision and
            // rounded once. Otherwise taps stay whole, and the sum is divided.
            inSingles[i] = float(singles ? factor * tap : tap);
            if (singles) continue;
            inDoubles[i] = tap;
            spec->total += std::abs(double(tap));
            spec->extreme |= tap == 32767 || tap == -32768;
        }
    } else {
        std::memcpy(doubles ? (void *)inDoubles : inSingles, kernel, std::size_t(spec->count()) * sizeof(Tap));
    }
    // Needs the taps in place, since it searches them for faster forms.
    if (!doubles) spec->prepare();
    // The warning comes with a complete, usable specification: the kernel just has no more
    // accurate way.
    return accurate && (singles || (type == ElementType16s && channels > 1)) ? Status{WarningNoAccuratePath} : StatusOk;
}
template <class Tap>
Status initPlain(const Tap *kernel, ImageSize size, ElementType type, s32 channels, u32 mode, Spec *block)
{
    return init(kernel, size, 1, type, channels, mode, block);
}

// Changes a specification in place, so it must not run while another thread filters with it. The
// offset is replaced and not added to.
Status setMode(AccuracyHint hint, s32 offset, Spec *block)
{
    if (!block) return StatusNullPointer;
    Spec *spec = aligned(block);
    if (spec->tag != Spec::Tag) return StatusSpecMismatch;
    if (offset && spec->type != ElementType8u && spec->type != ElementType16u) return StatusUnsupportedCombination;
    // Signed values of several channels can keep the accuracy that init gave them but not gain it
    // here. Once another hint has cleared it, it takes a new init to get it back.
    spec->accurate = hint == AccuracyHintHigh && spec->kind == Spec::WholeNumbers &&
                     (spec->accurate || spec->type == ElementType8u || spec->channels == 1);
    spec->offset = offset;
    return StatusOk;
}

// ---- From sums to pixels ----

/// Rounds as told, whatever the processor's mode.
template <int how, class V>
V wholePart(V a)
{
    // The way is a template parameter because the instruction takes it as a constant.
    if constexpr (std::is_same_v<V, Vec<float>>) return (V)_mm256_round_ps((__m256)a, how | _MM_FROUND_NO_EXC);
    else return (V)_mm256_round_pd((__m256d)a, how | _MM_FROUND_NO_EXC);
}
template <class V>
V roundedAs(RoundingMode mode, V a)
{
    if (mode == RoundNearestEven) return wholePart<_MM_FROUND_TO_NEAREST_INT>(a);
    // Doubling the rest sends halves away from zero: 2.5 gives 2 + 1 = 3, -2.5 gives -2 - 1 = -3,
    // and 2.4 gives 2 + 0. Adding 0.5 first would go wrong just below a half, where the addition
    // itself can round up to 1.
    const V whole = wholePart<_MM_FROUND_TO_ZERO>(a), rest = a - whole;
    return mode == RoundTowardZero ? whole : whole + wholePart<_MM_FROUND_TO_ZERO>(rest + rest);
}

/// How sums become whole numbers. Callers compare stored results, so each way stays what it is to the last bit.
enum class Rounding {
    Callers,    // of singles, as the processor rounds
    Told,       // of singles, as the kernel's mode says
    Reciprocal, // times the divisor's reciprocal, fused with the offset
    Scaled,     // the same, rounded before the offset comes in; powers of two half to even
    Corrected,  // estimated with the reciprocal, then corrected as the mode says
    Exact,      // the exact quotient, as the mode says
    Shifted     // what Scaled and Corrected do for powers of two
};

template <class T>
void storeWhole(T *to, const Vec<s32> *whole, int vectors)
{
    // Four vectors of eight make one of bytes, two make one of 16-bit values, so the number of
    // vectors has to be a multiple of that.
    for (int i = 0; i < vectors; i += lanes<T> / 8)
        if constexpr (sizeof(T) == 1) store(to + 8 * i, join<T>(whole[i], whole[i + 1], whole[i + 2], whole[i + 3]));
        else store(to + 8 * i, join<T>(whole[i], whole[i + 1]));
}

template <class T>
inline constexpr Nan nanOf = std::is_same_v<T, u16> ? Nan::Least : Nan::Most;

/// Rounding::Callers.
template <class T>
struct RoundedSums {
    template <int V>
    void operator()(T *to, const Vec<float> (&sums)[V]) const
    {
        Vec<s32> whole[V];
        // The cap comes before the conversion, because a float beyond s32 would turn into the
        // lowest s32 and end at the wrong end of the range.
        for (int i = 0; i < V; ++i) whole[i] = rounded(capped<T, nanOf<T>>(sums[i] + offset));
        storeWhole(to, whole, V);
    }

    Vec<float> offset;
};

/// The other ways.
template <class T>
class RoundedQuotients {
public:
    RoundedQuotients(const Spec &spec, Rounding rounding) :
        offset(all(spec.offset)), divisor(all(spec.divisor)), singleOffset(all(float(spec.offset))),
        inverse(all(rounding == Rounding::Scaled ? spec.reciprocal : 1 / float(spec.divisor))),
        doubleOffset(all(double(spec.offset))), doubleDivisor(all(double(spec.divisor))), rounding(rounding),
        mode(spec.mode)
    {
        const s32 d = spec.divisor;
        const bool isPower = d > 0 && !(d & (d - 1)), isLine = spec.size.width == 1 || spec.size.height == 1,
                   isScaled = rounding == Rounding::Scaled, isCorrected = rounding == Rounding::Corrected;
        // Scaled sums round halves to even whatever the mode says, also when they are shifted.
        const bool toEven = isScaled || mode == RoundNearestEven;
        if (isPower && ((isScaled && d > 1) || (isCorrected && !isLine))) {
            this->rounding = Rounding::Shifted, shift = Count(__builtin_ctz(unsigned(d)));
            // Remainders are below d, so a limit of d rounds down. A divisor of 1 has the
            // remainder 0 and needs the limit 1: with 0, an odd quotient would lower it to -1 and
            // be raised by mistake.
            limit = all(d == 1 ? 1 : toEven ? d / 2 : mode == RoundTowardZero ? d : d / 2 - 1);
        } else if (isCorrected) {
            divisor = truncated(all(float(d))); // which may round
            // Half the divisor if halves go to even, one less if they go up. The shift is
            // unsigned, so it suits positive divisors.
            limit = (Vec<s32>)((Vec<u32>)divisor >> 1) - s32(!toEven);
        }
        odd = all(s32(toEven));
    }

    template <class Sums, int V>
    void operator()(T *to, const Sums (&sums)[V]) const
    {
        using Sum = Lane<Sums>;
        // Sums of doubles come four to a vector, so two vectors make one of whole numbers; for
        // singles it is one to one.
        constexpr int group = 8 / lanes<Sum>, results = V / group;
        Vec<s32> whole[results];
        for (int i = 0; i < results; ++i)
            if constexpr (std::is_same_v<Sum, float>) {
                whole[i] = rounding == Rounding::Told ? told(sums[i]) : quotient(sums[i], rounded(sums[i]));
            } else if (rounding == Rounding::Exact) {
                whole[i] = rounded(exact(sums[2 * i]), exact(sums[2 * i + 1]));
            } else {
                // Sums that get here are whole and within 32 bits, which roundingOf ensures, so
                // this conversion changes nothing.
                const Vec<s32> sum = rounded(sums[2 * i], sums[2 * i + 1]);
                whole[i] = quotient(toFloat(sum), sum);
            }
        storeWhole(to, whole, results);
    }

private:
    Vec<s32> told(Vec<float> sum) const { return rounded(roundedAs(mode, capped<T, nanOf<T>>(sum + singleOffset))); }
    Vec<double> exact(Vec<double> sum) const
    {
        // The offset joins before the division, so the total is rounded once. With sum 5, divisor
        // 2 and offset 1, halves to even give 7 / 2 = 3.5, so 4; rounding 2.5 first would give 2 +
        // 1 = 3.
        return capped<T>(roundedAs(mode, fma(doubleOffset, doubleDivisor, sum) / doubleDivisor));
    }

    /// Of the same sum twice.
    Vec<s32> quotient(Vec<float> single, Vec<s32> sum) const
    {
        // Here the offset joins before rounding too, while the ways below round the quotient and
        // then add it. Halves can therefore come out differently for odd offsets.
        if (rounding == Rounding::Reciprocal) return rounded(capped<T>(fma(single, inverse, singleOffset)));
        if (rounding == Rounding::Shifted) return shifted(sum) + offset;
        if (rounding == Rounding::Scaled) return rounded(single * inverse) + offset;
        return corrected(single, sum) + offset;
    }
    Vec<s32> shifted(Vec<s32> sum) const
    {
        // A true comparison is -1, so subtracting it adds one. With d = 4 and halves to even, 6
        // has quotient 1, rest 2 and limit 2 - 1, which gives 2; 10 has quotient 2, rest 2 and
        // limit 2, and stays 2.
        const Vec<s32> below = sum >> shift, rest = sum - (below << shift);
        return below - (rest > limit - (below & odd));
    }
    Vec<s32> corrected(Vec<float> single, Vec<s32> sum) const
    {
        const Vec<float> estimate = single * inverse;
        const Vec<s32> below = truncated(estimate), product = below * divisor;
        // Repairs an estimate that fell just short of a whole quotient: if one more divisor hits
        // the sum exactly, the result is one more.
        if (mode == RoundTowardZero) return below - (product + divisor == sum);
        // For even divisors the sum itself decides. With 6 and halves to even, 9 exceeds 6 + 3 - 1
        // and gives 2, while 15 does not exceed 12 + 3 and stays 2.
        if (!(divisor[0] & 1)) return below - (sum > product + limit - (below & odd));
        // An odd divisor leaves no exact halves, so the estimate can be rounded directly.
        return mode == RoundNearestEven ? rounded(estimate) : truncated(fma(single, inverse, all(0.5f)));
    }

    Vec<s32> offset, divisor;
    Vec<float> singleOffset, inverse;
    Vec<double> doubleOffset, doubleDivisor;
    // A quotient rounded down is one more where its remainder exceeds a limit, which is one less for an odd one.
    Vec<s32> odd{}, limit{};
    Count shift{0};
    Rounding rounding;
    RoundingMode mode;
};

/// What applies to a part of the image, and how the processor rounds meanwhile.
struct PartRounding {
    Rounding rounding;
    u32 processor;
};
template <Layout L, class T>
PartRounding roundingOf(const Spec &spec, ptrdiff_t width)
{
    constexpr int C = L.stored;
    const auto [columns, rows] = spec.size;
    const RoundingMode mode = spec.mode;
    // Half away from zero is no processor mode, so nearest stands for it; the finisher has to do
    // the rest.
    const u32 callers = currentRounding(), told = mode == RoundTowardZero ? RoundTruncate : RoundNearest;
    const bool accurate = spec.accurate, extreme = spec.extreme, away = mode == RoundHalfAway;
    // The order of these tests matters: later ones rely on what earlier ones have sorted out.
    if (std::is_floating_point_v<T>) return {Rounding::Callers, callers};
    if (spec.kind == Spec::Singles) {
        // The width is that of the part, so a narrow part at the edge may round in another way
        // than the middle.
        const bool wide = (std::is_same_v<T, s16> && C == 1) || width >= (sizeof(T) == 1 && C == 4 ? 9 : 8);
        return {wide ? Rounding::Callers : Rounding::Told, callers};
    }
    if (sizeof(T) == 2) {
        // With taps of 65534 in all, the largest sum is 65534 * 32768 = 2147418112, which s32
        // still holds. Larger totals stay in double precision.
        if (width < 16 || away || accurate || extreme || spec.total > 65534) return {Rounding::Exact, callers};
        return {Rounding::Scaled, told};
    }
    // 8421504 * 255 = 2147483520 is the largest such product that fits s32.
    if (spec.total > 8421504) return {Rounding::Exact, callers}; // sums beyond 32 bits
    if (C == 4 && mode == RoundNearestEven && !accurate && !extreme) return {Rounding::Reciprocal, callers};
    if (columns == 1 && (rows < 3 || width * C < 16)) return {Rounding::Exact, callers};
    if (columns == 1 || rows == 1) return {accurate ? Rounding::Corrected : Rounding::Scaled, callers};
    if (extreme || (C > 1 && (columns == 2 || width < (C == 3 ? 5 : 4)))) return {Rounding::Exact, callers};
    if (away) return {Rounding::Corrected, callers};
    if (accurate) return {Rounding::Corrected, told};
    return {C == 1 ? Rounding::Reciprocal : Rounding::Scaled, told};
}

/// Sums of singles, each in the way that takes the least work.
template <class T, class F>
void sumSingles(const Spec &spec, const Windows<T> &windows, Rows<T> to, ptrdiff_t n, ptrdiff_t height, const F &finish)
{
    const s64 count = spec.count();
    // The kernel being a column times a row is not enough; the factors must also serve this width
    // and pixel distance.
    const bool factored = spec.factored && spec.factors().serve(n, windows.pixel);
    if constexpr (sizeof(T) == 1)
        if (spec.unit != 0 && spec.fewBits().serve(n, height) && (!factored || count < 40))
            return windowSums(windows, spec.fewBits(), to, n, height, finish);
    // For floats the factors are used from ten taps on, so a 3x3 kernel is added up directly.
    if (factored && (sizeof(T) < 4 || count > 9)) windowSums(windows, spec.factors(), to, n, height, finish);
    else windowSums(windows, spec.singles(), to, n, height, finish);
}

/// One part. Not inlined, since the processor may round otherwise meanwhile.
template <class T>
[[gnu::noinline]] void filterPart(const Spec &spec, Rounding rounding, const Windows<T> &windows, Rows<T> to,
                                  ptrdiff_t n, ptrdiff_t height)
{
    if constexpr (std::is_same_v<T, double>) {
        windowSums(windows, spec.doubles(), to, n, height, StoreSums{});
    } else if constexpr (std::is_same_v<T, float>) {
        sumSingles(spec, windows, to, n, height, StoreSums{});
    } else if (rounding == Rounding::Callers) {
        sumSingles(spec, windows, to, n, height, RoundedSums<T>{all(float(spec.offset))});
    } else {
        const RoundedQuotients<T> finish(spec, rounding);
        // Whole numbers below 2^24 are exact in single precision.
        const bool small = rounding != Rounding::Exact && spec.total * (sizeof(T) == 1 ? 255 : 32768) < 1 << 24;
        if (std::is_same_v<T, u16> || spec.kind == Spec::Singles || small)
            sumSingles(spec, windows, to, n, height, finish);
        else windowSums(windows, spec.doubles(), to, n, height, finish);
    }
}

/// Sums over 2^bits, halves to even. Without bits, an offset is added.
template <class T>
struct HalvesToEven {
    HalvesToEven(int bits, int offset) :
        half(all(T(bits ? 1 << bits >> 1 : 1 + offset))), odd(all(T(bits ? 1 << bits : 0))), shift(bits)
    {
    }
    Vec<T> operator()(Vec<u16> sums, Vec<u16>) const
    {
        const auto s = (Vec<T>)sums;
        // With 2 bits, half is 2 and odd is 4. 10 has an even quotient, so (10 + 2 - 1) >> 2 = 2;
        // 6 has an odd one, so (6 + 2) >> 2 = 2.
        return (s + half + (Vec<T>)((s & odd) == 0)) >> shift; // one less for an even quotient
    }

    Vec<T> half, odd;
    Count shift;
};

/// Filters bytes if all ways to round give the same: the exact quotient by a power of two.
template <int N, Layout L>
bool filterSmall(const Spec &spec, const MaskSource &source, Rows<u8> to)
{
    // False means that nothing was decided here and the caller has to filter in the general way.
    // An offset is accepted just for whole taps, where no rounding can be affected by it.
    const int bits = spec.bits;
    if (spec.size.width != N || bits < 0 || spec.mode != RoundNearestEven || currentRounding() != RoundNearest ||
        std::abs(double(spec.offset)) > (bits ? 0 : 255))
        return false;
    // Symmetric taps with bits are added up unsigned; all others go to signed sums below, where an
    // offset can also be negative.
    if (bits && SymmetricTaps<N>::serve(spec.small))
        return sumSmallWindows<L>(source, SymmetricTaps<N>(spec.small), to, HalvesToEven<u16>(bits, 0));
    return SmallTaps<N>::serve(spec.small) &&
           sumSmallWindows<L>(source, SmallTaps<N>(spec.small), to, HalvesToEven<s16>(bits, spec.offset));
}

template <Layout L, class T>
Status filterBorder(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, BorderMode border,
                    const T *borderValue, const Spec *block, u8 *buffer)
{
    constexpr int pixel = L.stored * sizeof(T);
    if (Status bad =
            firstOf(notNull(src, dst, block, buffer), constantGiven(border, borderValue), notEmpty(size),
                    failIf(srcStep < 1 || dstStep < s64{size.width} * pixel, StatusBadStep), knownBorder(border)))
        return bad;
    const Spec &spec = *aligned(block);
    // Singles serve any type but double, whatever type init was told. Other kernels must match the
    // type, and with several channels they serve bytes alone.
    const bool fits =
        spec.kind == Spec::Singles ? sizeof(T) < 8 : spec.type == elementType<T> && (sizeof(T) == 1 || L.stored == 1);
    if (spec.tag != Spec::Tag || !fits) return StatusSpecMismatch;
    const double room = copiesSize(spec.size, size, pixel) + 126, readable = (spec.size.width - 1.) * pixel + 32;
    // Both are tested before they are cast for inParts further down.
    if (Status bad = fitsSize(std::max(room, readable))) return bad;

    const Constant<L, T> constant(border, borderValue);
    Rows<const T> from{src, srcStep};
    Rows<T> to{dst, dstStep};
    if constexpr (!std::is_same_v<T, s16>) from = wholeElements(from), to = wholeElements(to);
    const Bordered source{src, from.step, size, Window(spec.size), border, constant.values};
    if constexpr (sizeof(T) == 1) {
        const MaskSource small{src, srcStep, size, border, constant.values};
        // At most one of the two sizes matches the kernel. If neither takes it, the image goes on
        // to the general way.
        if (filterSmall<3, L>(spec, small, to) || filterSmall<5, L>(spec, small, to)) return StatusOk;
    }
    const FloatControl control = quietControl<T>();
    source.inParts<T, L.stored>(
        {buffer, ptrdiff_t(room), int(readable)}, false, [&](Rows<const T> windows, ImageRect part) {
            // Has to come before the control below: it reads the rounding in force, which the
            // control then replaces for this part.
            const auto [rounding, processor] = roundingOf<L, T>(spec, part.width);
            const FloatControl control(RoundingBits, processor);
            // From here on, widths count values and not pixels: 10 pixels of three channels are
            // 30.
            filterPart<T>(spec, rounding, {&windows, 1, L.stored}, {to(part.y) + part.x * L.stored, to.step},
                          ptrdiff_t{part.width} * L.stored, part.height);
        });
    return StatusOk;
}

} // namespace

Status own::filterBorderGetSize(ImageSize kernel, ImageSize size, ElementType type, ElementType kernelType,
                                s32 channels, s32 *specBytes, s32 *bufferBytes)
{
    const bool doubles = kernelType == ElementType64f;
    if (Status bad = firstOf(
            notEmpty(kernel), notEmpty(size), doubles ? knownTypes<ElementType64f>(type) : usualType(type),
            knownTypes<ElementType16s, ElementType32f, ElementType64f>(kernelType),
            failIf(channels < 1 || channels > (doubles ? 1 : 4), StatusBadChannel), notNull(specBytes, bufferBytes)))
        return bad;
    // A 16-bit kernel that init turns into singles is measured as one, with four bytes a tap.
    const bool whole = kernelType == ElementType16s && !becomesSingles(kernel, type, channels);
    const double spec = specSize(kernel, doubles || whole ? kernelType : ElementType32f),
                 copies = copiesSize(kernel, size, channels * elementBytes(type)),
                 buffer = copies + (doubles ? olderBufferSize(kernel, size.width) + 126
                                            : sumsSize(kernel, size.width, type, whole, channels) + 63);
    // One status covers both sizes. On failure the buffer's size becomes 0, and the
    // specification's is left as it was.
    if (Status bad = fitsSize(std::max(spec, buffer))) {
        *bufferBytes = 0;
        return bad;
    }
    *specBytes = s32(spec), *bufferBytes = s32(buffer);
    return StatusOk;
}

AXOI_EXPORT(axoiFilterBorderGetSize, filterBorderGetSize)
AXOI_EXPORT(axoiFilterBorderInit_16s, init)
AXOI_EXPORT(axoiFilterBorderInit_32f, initPlain)
AXOI_EXPORT(axoiFilterBorderInit_64f, initPlain)
AXOI_EXPORT(axoiFilterBorderSetMode, setMode)

AXOI_EXPORT(axoiFilterBorder_16s_C1R, filterBorder<C1>)
AXOI_EXPORT(axoiFilterBorder_16s_C3R, filterBorder<C3>)
AXOI_EXPORT(axoiFilterBorder_16s_C4R, filterBorder<C4>)
AXOI_EXPORT(axoiFilterBorder_16u_C1R, filterBorder<C1>)
AXOI_EXPORT(axoiFilterBorder_16u_C3R, filterBorder<C3>)
AXOI_EXPORT(axoiFilterBorder_16u_C4R, filterBorder<C4>)
AXOI_EXPORT(axoiFilterBorder_32f_C1R, filterBorder<C1>)
AXOI_EXPORT(axoiFilterBorder_32f_C3R, filterBorder<C3>)
AXOI_EXPORT(axoiFilterBorder_32f_C4R, filterBorder<C4>)
AXOI_EXPORT(axoiFilterBorder_64f_C1R, filterBorder<C1>)
AXOI_EXPORT(axoiFilterBorder_8u_C1R, filterBorder<C1>)
AXOI_EXPORT(axoiFilterBorder_8u_C3R, filterBorder<C3>)
AXOI_EXPORT(axoiFilterBorder_8u_C4R, filterBorder<C4>)
