/*
 * Benchmarks the bilateral filter at three radii. The set-up asks for the sizes of the spec and
 * the work buffer, allocates both and initialises the spec, so that the closure only filters.
 */
#include "axoi/filter.h"
#include "bench.h"

using namespace bench;

template <class T, class Filter>
static Bench disk(std::string name, int channels, int radius, Filter filter)
{
    const double pixel = double(channels * sizeof(T));
    return {name + " radius " + std::to_string(radius), {pixel, pixel}, [=](ImageSize size) {
                // T must be uint8_t or float, as anything not one byte wide is passed as 32f.
                const ElementType type = sizeof(T) == 1 ? ElementType8u : ElementType32f;
                int32_t specBytes, bufferBytes;
                axoiFilterBilateralBorderGetBufferSize(BilateralGauss, size, radius, type, channels, DistanceAbsolute,
                                                       &specBytes, &bufferBytes);
                const auto spec = randomBytes(specBytes), buffer = randomBytes(bufferBytes);
                // The spec is tied to the size, radius, type and channels, so these must match the
                // size query above, and a new image size needs a new spec.
                axoiFilterBilateralBorderInit(BilateralGauss, size, radius, type, channels, DistanceAbsolute, 1000, 5,
                                              static_cast<BilateralBorderSpec *>(spec.get()));
                return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels)] {
                    filter(src.first, src.step, dst.first, dst.step, size, BorderReplicate, nullptr,
                           static_cast<BilateralBorderSpec *>(spec.get()), static_cast<uint8_t *>(buffer.get()));
                };
            }};
}
// Radii 1, 2 and 4 reach across 3, 5 and 9 pixels.
#define RADII(T, name, channels) \
    disk<T>(#name, channels, 1, name), disk<T>(#name, channels, 2, name), disk<T>(#name, channels, 4, name)

static const Bench all[] = {
    RADII(uint8_t, axoiFilterBilateralBorder_8u_C1R, 1),
    RADII(uint8_t, axoiFilterBilateralBorder_8u_C3R, 3),
    RADII(float, axoiFilterBilateralBorder_32f_C1R, 1),
    RADII(float, axoiFilterBilateralBorder_32f_C3R, 3),
};
