#include "geometry/Kernels.h"

using namespace own;

namespace {

/// Adds an axis's tables: the source position at or before each position, and `each` weights for it. put(weights, i,
/// fraction) writes those of position i, which lies so far behind its source position.
template <class W, class Put>
[[gnu::noinline]] void addTables(ResizeSpec &spec, ResizeAxis &axis, s32 each, Put put)
{
    const ptrdiff_t count = ptrdiff_t{axis.dstLength} * each;
    s32 *const index = spec.addTable<s32>(axis.index, axis.dstLength);
    W *const weights = spec.addTable<W>(axis.weights, count + lanes<W>);
    store(weights + count, Vec<W>{}); // they are read by vectors
    const double ratio = axis.ratio();
    for (s32 i = 0; i < axis.dstLength; ++i) {
        const double at = std::fma(i + 0.5, ratio, -0.5), before = std::floor(at);
        index[i] = s32(before);
        put(weights, i, at - before);
    }
    countBeyond(axis, index);
}

/// A pixel whose middle lies between two takes the lower one.
void addNearest(ResizeSpec &spec, ResizeAxis &axis)
{
    s32 *const index = spec.addTable<s32>(axis.index, axis.dstLength);
    for (s32 i = 0; i < axis.dstLength; ++i) index[i] = s32(std::fma(i + 0.5, axis.ratio(), -1e-10));
}

/// The weight of a position's second tap. In fixed point 1 is -2^15, which is the largest that 16 bits have.
void addLine(ResizeSpec &spec, ResizeAxis &axis)
{
    if (spec.weightType == ElementType16s)
        addTables<s16>(spec, axis, 1, [](s16 *weights, s32 i, double fraction) {
            weights[i] = s16(-2 * s32(std::fma(fraction, 1 << 14, 1e-7)));
        });
    else if (spec.weightType == ElementType32f)
        addTables<float>(spec, axis, 1, [](float *weights, s32 i, double fraction) { weights[i] = float(fraction); });
    else addTables<double>(spec, axis, 1, [](double *weights, s32 i, double fraction) { weights[i] = fraction; });
}

/// A kernel of four or six taps: its weights lie in planes of singles, or, in fixed point, of pairs of 16 bits with 14
/// bits of fraction.
template <class Kernel>
void addKernel(ResizeSpec &spec, const Kernel &kernel)
{
    for (ResizeAxis *axis : {&spec.y, &spec.x}) {
        const s32 taps = 2 * axis->radius;
        const ptrdiff_t n = axis->dstLength;
        if (spec.weightType == ElementType16s)
            addTables<s16>(spec, *axis, taps, [&](s16 *pairs, s32 i, double fraction) {
                const auto w = kernel.weights(float(fraction));
                for (s32 k = 0; k < taps; ++k)
                    pairs[(k / 2 * n + i) * 2 + k % 2] = s16(s32(double(w[k] * 16384) + 1e-7));
            });
        else
            addTables<float>(spec, *axis, taps, [&](float *planes, s32 i, double fraction) {
                const auto w = kernel.weights(float(fraction));
                for (s32 k = 0; k < taps; ++k) planes[k * n + i] = w[k];
            });
    }
}

/// A kernel that grows where an axis shrinks: its weights lie in planes if neither does, else each position's together.
template <class W, class Kernel>
void addGrowing(ResizeSpec &spec, Kernel kernel)
{
    const bool planes = !spec.x.shrinks() && !spec.y.shrinks();
    for (ResizeAxis *axis : {&spec.y, &spec.x}) {
        const double scale = std::min(1.0, double(axis->dstLength) / axis->srcLength);
        if (axis->shrinks()) axis->radius = s32(std::ceil(axis->radius * (double(axis->srcLength) / axis->dstLength)));
        const s32 taps = 2 * axis->radius;
        addTables<W>(spec, *axis, taps, [&](W *weights, s32 i, double fraction) {
            const auto weight = [&](s32 k) { return kernel(std::fabs(scale * (k + 1 - axis->radius - fraction))); };
            double sum = 0;
            for (s32 k = 0; k < taps; ++k) sum += weight(k);
            for (s32 k = 0; k < taps; ++k)
                weights[planes ? ptrdiff_t{k} * axis->dstLength + i : ptrdiff_t{i} * taps + k] = W(weight(k) / sum);
        });
    }
}

} // namespace

Status own::buildSpec(const ResizeSpec &wanted, ResizeSpec *block)
{
    const bool antialiasing = wanted.antialiasing;
    const s32 least = antialiasing ? 4 : 1; // its query refuses smaller sources
    s32 specSize, initBufSize;
    if (Status bad = resizeSpecSize({std::max(wanted.x.srcLength, least), std::max(wanted.y.srcLength, least)},
                                    {wanted.x.dstLength, wanted.y.dstLength}, wanted.elementType, wanted.interpolation,
                                    antialiasing, &specSize, &initBufSize))
        return bad;
    ResizeSpec &spec = *new (aligned(block)) ResizeSpec(wanted);
    const auto addAll = [&](auto kernel) {
        if (spec.weightType == ElementType64f) addGrowing<double>(spec, kernel);
        else addGrowing<float>(spec, kernel);
    };
    const FloatControl control = antialiasing ? FloatControl(0, 0) : flushingControl();
    switch (spec.interpolation) {
    case InterpolationNearest:
        addNearest(spec, spec.y), addNearest(spec, spec.x);
        break;
    case InterpolationLinear:
        if (antialiasing) addAll([](double d) { return std::max(0.0, 1 - d); });
        else addLine(spec, spec.y), addLine(spec, spec.x);
        break;
    case InterpolationCubic:
        if (antialiasing) addAll(CubicKernel(spec.B, spec.C));
        else addKernel(spec, CubicKernel(spec.B, spec.C, spec.weightType == ElementType16s));
        break;
    case InterpolationLanczos:
        if (antialiasing) addAll([lobes = spec.x.radius](double d) { return lanczos(d, lobes); });
        else if (spec.x.radius == 2) addKernel(spec, LanczosKernel<2>());
        else addKernel(spec, LanczosKernel<3>());
    }
    return StatusOk;
}
