/*
 * Benchmarks the functions that generate or disturb test images: noise, ramps and the Jaehne
 * pattern. `TYPES` lists the same six benchmarks for a pixel type, and the table applies it to
 * three types.
 */
#include "axoi/testimage.h"
#include "bench.h"

using namespace bench;

template <class T>
static Bench noise(const char *name, Status (*add)(T *, int32_t, ImageSize, T, T, uint32_t *))
{
    return {name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
                return [=, image = Picture<T>(size)] {
                    // Starting from the same seed makes each call draw the same noise. The image
                    // isn't reset, though, so the noise adds up over calls.
                    uint32_t seed = 1;
                    add(image.first, image.step, size, T(0), T(20), &seed);
                };
            }};
}
template <class T>
static Bench ramp(std::string name, RampAxis axis, Status (*fill)(T *, int32_t, ImageSize, float, float, RampAxis))
{
    // Picks a letter by the enumerator's value, which must therefore be 0, 1 or 2; `b` stands for
    // both axes.
    return {name + " " + "xyb" [axis],
            { sizeof(T), sizeof(T) },
            [=](ImageSize size) {
                return [=, image = Picture<T>(size)] { fill(image.first, image.step, size, 0, 0.1f, axis); };
            }};
}
template <class T>
static Bench plate(const char *name, Status (*fill)(T *, int32_t, ImageSize))
{
    return {name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
                return [=, image = Picture<T>(size)] { fill(image.first, image.step, size); };
            }};
}
// The ramp rows share a label, and only the letter added by `ramp` separates them.
#define TYPES(type)                                                                  \
    noise("axoiAddRandUniform_" #type "_C1IR", axoiAddRandUniform_##type##_C1IR),    \
        noise("axoiAddRandGauss_" #type "_C1IR", axoiAddRandGauss_##type##_C1IR),    \
        ramp("axoiImageRamp_" #type "_C1R", RampAxisX, axoiImageRamp_##type##_C1R),  \
        ramp("axoiImageRamp_" #type "_C1R", RampAxisY, axoiImageRamp_##type##_C1R),  \
        ramp("axoiImageRamp_" #type "_C1R", RampAxisXY, axoiImageRamp_##type##_C1R), \
        plate("axoiImageJaehne_" #type "_C1R", axoiImageJaehne_##type##_C1R)

static const Bench all[] = {TYPES(8u), TYPES(16s), TYPES(32f)};
