/*
 * Benchmarks mirroring, into a second picture and in place, and transposing. Each entry joins a
 * name and the bytes read and written per pixel to a set-up lambda, which takes an image size,
 * allocates the pictures and returns a closure that makes just the library call.
 */
#include "axoi/datamove.h"
#include "bench.h"

using namespace bench;

// Axis is an empty pack for transposing and holds one MirrorAxis for mirroring, so one template
// fits both signatures. The fold adds the axis number to the name, which tells the two 8u_C1R
// entries apart.
template <class T, class... Axis>
static Bench moving(std::string name, int channels,
                    Status (*move)(const T *, int32_t, T *, int32_t, ImageSize, Axis...), Axis... axis)
{
    ((name += " " + std::to_string(axis)), ...);
    const double bytes = double(channels * sizeof(T));
    return {name, {bytes, bytes}, [=](ImageSize size) {
                // Transposing swaps the sides, so a 640 x 480 source needs a 480 x 640
                // destination; mirroring keeps the size.
                const ImageSize turned = sizeof...(Axis) ? size : ImageSize{size.height, size.width};
                return [=, src = Picture<T>(size, channels), dst = Picture<T>(turned, channels)] {
                    move(src.first, src.step, dst.first, dst.step, size, axis...);
                };
            }};
}
template <class T>
static Bench inPlace(std::string name, int channels, MirrorAxis axis,
                     Status (*mirror)(T *, int32_t, ImageSize, MirrorAxis))
{
    const double bytes = double(channels * sizeof(T));
    return {name + " " + std::to_string(axis), {bytes, bytes}, [=](ImageSize size) {
                // The picture is made once per size, so a repeated run mirrors what the previous
                // one left.
                return [=, image = Picture<T>(size, channels)] { mirror(image.first, image.step, size, axis); };
            }};
}

static const Bench mirrors[] = {
    moving<uint8_t, MirrorAxis>("axoiMirror_8u_C1R", 1, axoiMirror_8u_C1R, MirrorTopBottom),
    moving<uint8_t, MirrorAxis>("axoiMirror_8u_C1R", 1, axoiMirror_8u_C1R, MirrorLeftRight),
    moving<uint8_t, MirrorAxis>("axoiMirror_8u_C3R", 3, axoiMirror_8u_C3R, MirrorBothAxes),
    moving<uint16_t, MirrorAxis>("axoiMirror_16u_AC4R", 4, axoiMirror_16u_AC4R, MirrorLeftRight),
    moving<float, MirrorAxis>("axoiMirror_32f_C1R", 1, axoiMirror_32f_C1R, MirrorLeftRight),
    inPlace<uint8_t>("axoiMirror_8u_C1IR", 1, MirrorLeftRight, axoiMirror_8u_C1IR),
    inPlace<uint8_t>("axoiMirror_8u_C3IR", 3, MirrorTopBottom, axoiMirror_8u_C3IR),
};
static const Bench transpositions[] = {
    moving<uint8_t>("axoiTranspose_8u_C1R", 1, axoiTranspose_8u_C1R),
    moving<uint8_t>("axoiTranspose_8u_C3R", 3, axoiTranspose_8u_C3R),
    moving<uint16_t>("axoiTranspose_16u_C1R", 1, axoiTranspose_16u_C1R),
    moving<float>("axoiTranspose_32f_C1R", 1, axoiTranspose_32f_C1R),
    moving<uint16_t>("axoiTranspose_16u_C4R", 4, axoiTranspose_16u_C4R),
    moving<uint16_t>("axoiTranspose_16u_C3R", 3, axoiTranspose_16u_C3R),
    moving<float>("axoiTranspose_32f_C4R", 4, axoiTranspose_32f_C4R),
};
