/*
 * Slides a template over an image and gives each place a correlation or a squared distance, plain
 * or normalised. matchBufferSize and matchImages derive the same plan from equal arguments, so the
 * buffer is cut up just as it was measured. The template is read once and kept as taps or as a
 * spectrum; then the image goes by in tiles. For each tile the windows' denominators come first,
 * because transforms leave their sums in the tile's own memory, and finish joins both before the
 * rows are written.
 */
#include "filter/Matching.h"

#include <cmath>

#include "core/control.h"
#include "filter/FourierTiles.h"
#include "filter/WindowSums.h"

using namespace own;

namespace {

constexpr float least = 0x1p-23f; // what is less counts as zero
constexpr double noise = 0x1p-44; // of a tile's sum of squares: no less is known of a window's

s64 areaOf(ImageSize size) { return s64{size.width} * size.height; }

Status checkAlgorithm(Likeness likeness, ConvAlgorithm word)
{
    // The method in the low byte is only checked: matchImages chooses between plain sums and
    // transforms by their cost.
    const int shape = word & 0xFF0000, norm = word & 0xFF00;
    return failIf((word & 0xFF) > MethodFourier || shape > ShapeSame || norm % 0x100 ||
                      norm > (likeness == Likeness::Correlation ? CorrNormPassB : CorrNormPassA),
                  StatusBadAlgorithmBits);
}

/// Tiles of the image, each with the windows of `step` results, and the buffer's parts.
struct Plan {
    ImageSize dst, tile, step;
    ImagePoint before; // what a result's window begins before it
    FourierTiles::Bytes bytes;
    s64 denominators, total;
};

Status makePlan(Likeness likeness, ImageSize image, ImageSize pattern, ConvAlgorithm word, Plan &p)
{
    const int shape = word & 0xFF0000, norm = word & 0xFF00;
    const s32 w = pattern.width, h = pattern.height;
    if (shape == ShapeValid) {
        p.dst = {image.width - w + 1, image.height - h + 1}, p.before = {0, 0};
    } else if (shape == ShapeSame) {
        p.dst = image, p.before = {w / 2, h / 2};
    } else {
        // Added up in 64 bits, as a full result may be larger than the 32-bit fields of its size
        // can hold.
        if (std::max(s64{image.width} + w, s64{image.height} + h) - 1 > 0x7FFFFFFF) return StatusSizeOverflow;
        // The first window shares just one element with the image, at the window's last column and
        // row.
        p.dst = {image.width + (w - 1), image.height + (h - 1)}, p.before = {w - 1, h - 1};
    }
    const bool correlation = likeness == Likeness::Correlation;
    const ImageSize all = shape == ShapeValid ? image : p.dst;
    const bool alone = correlation && shape != ShapeSame && areaOf(all) <= 8 * areaOf(pattern);
    if (Status bad =
            FourierTiles::getSizes(alone ? orderOf(all.width) : tileOrder(w, p.dst.width, 10),
                                   alone ? orderOf(all.height) : tileOrder(h, p.dst.height, 10), p.tile, p.bytes))
        return bad;
    // Only windows that lie wholly inside the tile count: 64 columns and a template of 8 give 57.
    p.step = {p.tile.width - w + 1, p.tile.height - h + 1};
    // A cyclic transform lets windows run over the tile's end into its first w - 1 columns, which
    // hold the zeros before the image. With an image of 5 columns, a template of 3 and a tile of
    // 8, one tile then gives all 7 results instead of 6.
    if (shape == ShapeFull && p.tile.width >= p.dst.width && p.tile.height >= p.dst.height) p.step = p.dst;

    p.denominators = 0;
    s64 work = p.bytes.work;
    if (!correlation || norm) {
        p.denominators = roundedUp(4 * areaOf(p.step));
        work = std::max(work, (norm == CorrNormPassB ? 16 : 8) * s64{p.step.width});
    }
    // The two tiles are for the image's part and the template; the last 64 bytes make up for
    // aligning the buffer's start.
    p.total = p.bytes.spec + p.bytes.init + work + p.denominators + 2 * roundedUp(4 * areaOf(p.tile)) + 64;
    if (p.total > 0x7FFFFFFF) return StatusSizeOverflow;
    p.bytes.work = s32(work);
    return StatusOk;
}

/// The template as numbers, and as taps: without its mean, if that matters.
struct TemplateTaps {
    double squares = 0, deviations = 0;

    /// In place, in rows of a tile.
    TemplateTaps(float *taps, ptrdiff_t step, ImageSize size, bool withoutMean)
    {
        const auto each = [=](auto f) {
            for (ptrdiff_t y = 0; y < size.height; ++y)
                for (ptrdiff_t x = 0; x < size.width; ++x) f(taps[y * step + x]);
        };
        double sum = 0;
        each([&](float &tap) { sum += tap, squares += double(tap) * tap; });
        if (!withoutMean) return;
        const double mean = sum / double(areaOf(size));
        // The deviation is added before the tap is overwritten. Taps 1, 2, 3 have the mean 2, give
        // deviations = 2 and become -1, 0, 1. As they now add up to about 0, a window's own mean
        // drops out of its sum of products.
        each([&](float &tap) { deviations += (tap - mean) * (tap - mean), tap = float(tap - mean); });
        // Rounding can leave a constant template with a tiny rest; as 0 it makes matchImages give
        // 0 for its windows.
        if (deviations <= noise * squares) deviations = 0;
    }
};

/// Sums of all windows of a tile, from sums of their columns, which move down with them.
class WindowTotals {
public:
    /// The memory has room for two doubles a column, and for four at least.
    WindowTotals(const float *tile, ImageSize size, ImageSize window, double *memory) :
        tile(tile), size(size), window(window), sums(memory), squares(memory + roundedUp(size.width, 4))
    {
    }

    /// Stores f(sums, sums of squares) for n windows in each of `height` rows. Beyond the tile there are zeros.
    template <class F>
    void run(ptrdiff_t n, ptrdiff_t height, Rows<float> to, const F &f)
    {
        std::fill(sums, squares + roundedUp(size.width, 4), 0.);
        for (ptrdiff_t y = 0; y < window.height; ++y) move(y, -1);
        for (ptrdiff_t y = 0; y < height; ++y) {
            Running sum(sums, window.width, size.width), square(squares, window.width, size.width);
            float *const d = to(y);
            // next keeps a running sum, so x must go up from 0 by 4 without gaps. The copy below
            // stops at n.
            for (ptrdiff_t x = 0; x < n; x += 4) {
                const auto results = __builtin_convertvector(f(sum.next(x), square.next(x)), Floats);
                std::memcpy(d + x, &results, std::size_t(std::min<ptrdiff_t>(n - x, 4)) * 4);
            }
            move(y + window.height, y);
        }
    }

private:
    typedef float Floats __attribute__((vector_size(16)));

    /// The sum of a window's columns, of which one enters and one leaves with each step.
    struct Running {
        Running(const double *columns, ptrdiff_t window, ptrdiff_t end) : columns(columns), window(window), end(end)
        {
            Vec<double> four{};
            ptrdiff_t x = 0;
            for (; x + 4 <= window; x += 4) four += load(columns + x);
            double first = four[0] + four[1] + four[2] + four[3];
            for (; x < window; ++x) first += columns[x];
            sum = all(first);
        }
        /// The sums of the windows x .. x + 3.
        Vec<double> next(ptrdiff_t x)
        {
            const ptrdiff_t entering = x + window;
            Vec<double> change{};
            // Columns from `end` on count as 0, for windows that reach over the tile's edge.
            if (entering + 4 <= end) change = load(columns + entering);
            else
                for (ptrdiff_t i = 0; entering + i < end; ++i) change[i] = columns[entering + i];
            change -= load(columns + x);
            // Running totals of the four changes. For columns 1 to 6 and a window of 2, sum is 3
            // and the changes are 2, 2, 2, 2; upTo becomes 2, 4, 6, 8, the results are 3, 5, 7, 9,
            // and sum moves on to 11 for x + 4.
            const Vec<double> pairs = change + __builtin_shufflevector(change, Vec<double>{}, 4, 0, 4, 2),
                              upTo = pairs + __builtin_shufflevector(pairs, Vec<double>{}, 4, 4, 1, 1),
                              result = sum + __builtin_shufflevector(upTo, Vec<double>{}, 4, 0, 1, 2);
            sum += __builtin_shufflevector(upTo, upTo, 3, 3, 3, 3);
            return result;
        }

        const double *columns;
        ptrdiff_t window, end;
        Vec<double> sum;
    };

    /// Takes a row in and leaves one out, if the tile has them.
    void move(ptrdiff_t in, ptrdiff_t out)
    {
        const Vec<double> withIn = all(in < size.height ? 1. : 0.), withOut = all(out < 0 ? 0. : 1.);
        // A row outside the tile is replaced by the nearest one inside, so that the loads stay
        // within its rows; the factor 0 then cancels it.
        const float *a = tile + std::min<ptrdiff_t>(in, size.height - 1) * size.width,
                    *b = tile + std::max<ptrdiff_t>(out, 0) * size.width;
        for (ptrdiff_t x = 0; x < size.width; x += 4) {
            const Vec<double> p = loadAs<double>(a + x) * withIn, q = loadAs<double>(b + x) * withOut;
            store(sums + x, load(sums + x) + (p - q));
            store(squares + x, load(squares + x) + (p * p - q * q));
        }
    }

    const float *tile;
    const ImageSize size, window;
    double *const sums, *const squares;
};

/// From sums of products to results. `of` has each window's sum of squares or, for the coefficient, of squared
/// deviations; for correlations, 0 if there is no result.
void finish(Likeness likeness, int norm, const TemplateTaps &pattern, Area area, Rows<float> sums, Rows<const float> of)
{
    const double length = std::sqrt(norm == CorrNormPassB ? pattern.deviations : pattern.squares);
    // For the coefficient a length of 0 may stay, because matchImages then makes all of `of` 0 as
    // well, and the mask below drops the quotients.
    const Vec<float> a = all(norm == CorrNormPassB ? float(length) : std::max(float(length), least)),
                     squares = all(float(pattern.squares));
    const Rows<const float> from = sums;
    if (likeness == Likeness::Correlation) {
        const auto f = [=](int, Vec<float> sum, Vec<float> of) {
            // The mask turns quotients without a meaning, such as 0 / 0, into +0.
            return (Vec<float>)((Vec<s32>)(sum / (a * sqrt(of))) & (of > 0.f));
        };
        return map<C1>(area, f, sums, from, of);
    }
    // The squared difference multiplied out: a window 3, 4 and a template 1, 2 give 25 - 2 * 11 +
    // 5 = 8, the same as 2 * 2 + 2 * 2.
    const auto distance = [=](Vec<float> sum, Vec<float> of) { return of - 2 * sum + squares; };
    if (norm) {
        const auto f = [=](int, Vec<float> sum, Vec<float> of) {
            const Vec<float> d = distance(sum, of);
            // Multiplying by 2^23 is dividing by `least`, which takes the place of a denominator
            // close to 0.
            return of < least ? d * 0x1p23f : d / (a * sqrt(of));
        };
        map<C1>(area, f, sums, from, of);
    } else {
        map<C1>(
            area, [=](int, Vec<float> sum, Vec<float> of) { return distance(sum, of); }, sums, from, of);
    }
}

} // namespace

Status own::matchBufferSize(Likeness likeness, ImageSize image, ImageSize pattern, ConvAlgorithm word, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), checkSizes(image, pattern), checkAlgorithm(likeness, word))) return bad;
    *bytes = 0;
    Plan plan;
    if (Status bad = makePlan(likeness, image, pattern, word, plan)) return bad;
    *bytes = s32(plan.total);
    return StatusOk;
}

Status own::matchImages(Likeness likeness, const MatchedImages &m, ConvAlgorithm word, u8 *buffer)
{
    Plan p;
    if (Status bad = checkAlgorithm(likeness, word)) return bad;
    if (Status bad = makePlan(likeness, m.imageSize, m.patternSize, word, p)) return bad;
    const FloatControl control = quietControl();
    const int norm = word & 0xFF00;
    const s32 w = m.patternSize.width, h = m.patternSize.height;
    const ptrdiff_t across = p.tile.width;

    // Few products are added up one by one.
    const s64 results = s64{std::min(p.step.width, p.dst.width)} * std::min(p.step.height, p.dst.height);
    // An 8x8 template with a tile of 64x64 and 57x57 results takes 64 * 3249 = 207936 products,
    // less than 110 * 4096 = 450560, and goes directly. A 16x16 one with 49x49 results takes
    // 614656 and is transformed.
    const bool directly = w * s64{h} <= 900 && w * s64{h} * results < 110 * areaOf(p.tile);
    // Plain sums cannot wrap around as a transform does, so a step widened for full results goes
    // back to windows inside the tile. The denominators still fit, since a part never exceeds the
    // result.
    if (directly) p.step = {p.tile.width - w + 1, p.tile.height - h + 1};

    Scratch memory(aligned(buffer));
    const auto take = [&]<class T>(T, s64 bytes) { return memory.take<T>(ptrdiff_t(bytes / s64{sizeof(T)}), 16); };
    u8 *const spec = take(u8{}, p.bytes.spec), *const init = take(u8{}, p.bytes.init),
              *const work = take(u8{}, p.bytes.work);
    const FourierTiles tiles{p.tile, spec, work};
    const s64 tileBytes = roundedUp(4 * tiles.area());
    float *const denominators = take(float{}, p.denominators), *const tile = take(float{}, tileBytes),
                 *const pattern = take(float{}, tileBytes);
    const auto taps = (float *)spec; // instead of the transforms' tables, which take more

    float *const kernel = directly ? taps : pattern;
    const ptrdiff_t kernelStep = directly ? w : across;
    // Taps for plain sums are packed w to a row. For a transform the template fills the corner of
    // a whole tile, with zeros after it.
    m.read(m.pattern, m.patternSize, 0, 0, directly ? Area(m.patternSize) : Area(p.tile), kernel);
    // Must come before toSpectrum, which works in place and leaves no taps to measure.
    const TemplateTaps numbers(kernel, kernelStep, m.patternSize, norm == CorrNormPassB);
    if (!directly) {
        if (Status bad = tiles.prepare(init)) return bad;
        if (Status bad = tiles.toSpectrum(pattern, h)) return bad;
    }

    for (s64 y = 0; y < p.dst.height; y += p.step.height)
        for (s64 x = 0; x < p.dst.width; x += p.step.width) {
            const Area part(ptrdiff_t(std::min<s64>(p.step.width, p.dst.width - x)),
                            ptrdiff_t(std::min<s64>(p.step.height, p.dst.height - y)));
            m.read(m.image, m.imageSize, ptrdiff_t(x) - p.before.x, ptrdiff_t(y) - p.before.y, p.tile, tile);

            const Rows<float> of{denominators, part.width * 4};
            WindowTotals totals(tile, p.tile, m.patternSize, (double *)work);
            if (likeness == Likeness::Distance) {
                totals.run(part.width, part.height, of, [](auto, auto squares) { return squares; });
            } else if (norm == CorrNormPassA) {
                // A 0 here makes finish give 0, where a tiny denominator would blow up the
                // quotient.
                totals.run(part.width, part.height, of,
                           [](auto, auto squares) { return squares < double(least) ? 0. : squares; });
            } else if (norm == CorrNormPassB) {
                // Rounding errors of the running sums grow with the tile's whole sum of squares,
                // so smaller deviations count as none. For a template without deviations, infinity
                // rules out all windows.
                const double perPixel = 1 / (double(w) * h), none = std::numeric_limits<double>::infinity(),
                             flat = numbers.deviations > 0 ? noise * tiles.sumOfSquares(tile) : none;
                totals.run(part.width, part.height, of, [=](auto sum, auto squares) {
                    // A window 1, 2, 3 gives 14 - 36 / 3 = 2.
                    const auto deviations = squares - sum * sum * perPixel;
                    return deviations > flat ? deviations : 0.;
                });
            }

            Rows<float> sums{tile, across * 4};
            if (directly) {
                const Rows<const float> windows = sums;
                // The sums go where a transform would keep the template, since the tile must stay
                // whole while its windows are read.
                sums.first = pattern;
                // There is room for whole tiles of sums.
                const ptrdiff_t n = std::min<ptrdiff_t>(roundedUp(part.width, 24), across);
                windowSums(Windows<float>{&windows, 1, 1}, Taps<float>{taps, w, h}, sums, n, part.height, StoreSums{});
            } else if (Status bad = tiles.correlate(pattern, tile, p.tile.height)) {
                return bad;
            }
            if (likeness == Likeness::Distance || norm) finish(likeness, norm, numbers, part, sums, of);
            for (ptrdiff_t i = 0; i < part.height; ++i)
                m.write(sums(i), part.width, m.dst(ptrdiff_t(y) + i), ptrdiff_t(x), m.scaleFactor);
        }
    return StatusOk;
}
