#include <axoi.h>

#include "support/junk.h"

using namespace test;

namespace {

constexpr ImageSize size = {20, 16}, other = {31, 12}, smaller = {12, 10};
constexpr double affine[2][3] = {{0.75, 0, 0.3}, {0, 0.75, 0.3}},
                 perspective[3][3] = {{0.8, 0.6, -3}, {-0.6, 0.8, 9}, {1e-3, 1e-4, 1}},
                 from[4][2] = {{0, 0}, {19, 0}, {19, 15}, {0, 15}}, to[4][2] = {{3, 1}, {29, 2}, {25, 11}, {5, 9}},
                 doubles[] = {1, 2, 3, 4, 5, 6, 7, 8, 9};
constexpr float floats[] = {1, 2, 3, 4, 5, 6, 7, 8, 9};
constexpr s16 words[] = {1, 2, 3, 4, 5, 6, 7, 8, 9};
constexpr s32 levels[] = {0, 1, 2, 5, 7}, counts[] = {5, 5, 5};
constexpr const s32 *wholeCurves[] = {levels, levels, levels};
constexpr const float *curves[] = {floats, floats, floats};
constexpr HogConfig hog = {0, 8, 16, 8, 9, 2, 0.2f, {32, 32}};

/// Any specification.
struct Spec {
    template <class T>
    operator T *() const
    {
        return (T *)memory;
    }
    u8 *memory;
};

struct Init {
    const char *name;
    Status (*init)(Spec spec, u8 *buffer);
    bool hasGaps = false; // between its tables, which stay as they were
};
#define INIT(name, ...) #name, [](Spec spec, [[maybe_unused]] u8 * buffer) { return name(__VA_ARGS__); }
const Init inits[] = {
    {INIT(axoiResizeNearestInit_8u, size, other, spec)},
    {INIT(axoiResizeLinearInit_64f, size, other, spec)},
    {INIT(axoiResizeCubicInit_8u, size, other, 0, 0.5f, spec, buffer)},
    {INIT(axoiResizeLanczosInit_32f, size, other, 3, spec, buffer)},
    {INIT(axoiResizeAntialiasingCubicInit_64f, size, other, 0, 0.5, spec, buffer)},
    {INIT(axoiResizeSuperShiftInit_8u, size, smaller, 0.3, 0.4, BorderTransparent, nullptr, 1, 1, spec)},
    {INIT(axoiResizeYUV420SuperInit, size, smaller, spec)},
    {INIT(axoiResizeFilterInit_8u_C1R, spec, size, other, ResizeFilterHann)},
    {INIT(axoiWarpAffineLinearInit, size, other, ElementType32f, affine, 0, 3, BorderTransparent, nullptr, 1, spec)},
    {INIT(axoiWarpPerspectiveCubicInit, size, axoiWarpGetRectInfinite(), other, ElementType8u, perspective, 0, 1, 0,
          0.5, BorderConstant, doubles, 0, spec, buffer)},
    {INIT(axoiWarpQuadLinearInit, size, from, other, to, QuadTransformPerspective, ElementType8u, 3, BorderTransparent,
          nullptr, 1, spec)},
    {INIT(axoiLUT_Init_8u, InterpolationCubic, LayoutC3, size, wholeCurves, wholeCurves, counts, spec)},
    {INIT(axoiLUT_Init_32f, InterpolationLinear, LayoutC3, size, curves, curves, counts, spec)},
    {INIT(axoiHOGInit, &hog, spec)},
    {INIT(axoiFilterBorderInit_16s, words, {3, 3}, 9, ElementType8u, 3, RoundNearestEven, spec)},
    {INIT(axoiFilterBorderInit_64f, doubles, {3, 3}, ElementType64f, 1, RoundNearestEven, spec)},
    {INIT(axoiFilterBilateralBorderInit, BilateralGauss, size, 3, ElementType8u, 3, DistanceAbsolute, 4, 5, spec)},
    {INIT(axoiFilterBilateralInit, BilateralGauss, size, 5, ElementType8u, 3, DistanceAbsolute, 4, 5, spec)},
    {INIT(axoiThresholdAdaptiveGaussInit, size, {5, 5}, ElementType8u, 1, 2, spec)},
    {INIT(axoiFilterILSInit, IlsKindPower, size, ElementType8u, 1, 1, 0.1, 0.8, 1, spec, buffer), true},
    {INIT(axoiDeconvFFTInit_32f_C1R, spec, floats, 3, 4, 0.1f), true},
    {INIT(axoiDeconvLRInit_32f_C1R, spec, floats, 3, size, 0.1f), true},
    {INIT(axoiHistogramInit, ElementType8u, curves, counts, 3, spec)},
    {INIT(axoiHistogramUniformInit, ElementType32f, floats, floats + 3, counts, 3, spec)},
    {INIT(axoiMomentInit_64f, spec, AccuracyHintFast)},
    {INIT(axoiFFTInit_R_32f, 5, 3, NormDivInverse, AccuracyHintNone, spec, buffer), true},
    {INIT(axoiDFTInit_C_32fc, {34, 30}, NormDivInverse, AccuracyHintNone, spec, buffer), true},
    {INIT(axoiDCTFwdInit_32f, spec, {30, 33}, buffer), true},
    {INIT(axoiWTFwdInit_32f_C1R, spec, floats, 3, 1, floats, 4, 2)},
    {INIT(axorFilterBorderInit_16s, words, {3, 3, 1}, 9, ElementType8u, 1, spec)},
    {INIT(axorFilterMedianInit, {3, 3, 3}, ElementType8u, 1, spec)},
};
#undef INIT

} // namespace

// Whoever stores or compares them would see what lay in memory or on the stack.
TEST(Specifications, dependOnNothingButArguments)
{
    constexpr std::size_t room = 1 << 16;
    alignas(64) static u8 specs[2][room], buffer[room];
    for (const auto &[name, init, hasGaps] : inits) {
        for (int i : {0, 1}) {
            std::memset(specs[i], i && !hasGaps ? 255 : 0, room), std::memset(buffer, i ? 255 : 0, room);
            fillStack(i ? ~u64{} : 0);
            EXPECT_GE(init({specs[i]}, buffer), StatusOk) << name;
        }
        // What hasn't been written lies before the first byte that is the same, and behind the last.
        const auto isSame = [&](std::size_t k) { return specs[0][k] == specs[1][k]; };
        std::size_t k = 0, end = room;
        while (k < end && !isSame(k)) ++k;
        while (k < end && !isSame(end - 1)) --end;
        while (k < end && isSame(k)) ++k;
        EXPECT_EQ(k, end) << name;
    }
}
