/*
 * Registers timings of copying an image into a larger one with a border that is replicated,
 * mirrored, wrapped or constant. One template serves them all: the constant, where there is one,
 * comes as an extra argument, and the pack is empty otherwise.
 */
#include "axoi/datamove.h"
#include "bench.h"

using namespace bench;

/// A region of the given size within a margin of 8 pixels.
template <class T>
static Bench borders(const char *name, int channels, auto function, auto... value)
{
    // Traffic counts the inner image only. At 640x480 the destination is 656x496, about 6 percent
    // more pixels than are counted.
    return Bench(name, {double(sizeof(T)) * channels, double(sizeof(T)) * channels}, [=](ImageSize size) {
        // Twice the margin of 8 in each direction; it has to agree with the 8, 8 in the call
        // below.
        const ImageSize outer{size.width + 16, size.height + 16};
        return [=, src = Picture<T>(size, channels), dst = Picture<T>(outer, channels)] {
            function(src.first, src.step, size, dst.first, dst.step, outer, 8, 8, value...);
        };
    });
}
#define BORDERS(T, channels, name, ...) borders<T>(#name, channels, name __VA_OPT__(, ) __VA_ARGS__)

// One value for each of up to four channels. The closures keep only a pointer to it, which stays
// valid because the array is static.
static const uint8_t grey[] = {1, 2, 3, 4};
static const Bench all[] = {
    BORDERS(uint8_t, 1, axoiCopyReplicateBorder_8u_C1R),
    BORDERS(uint8_t, 3, axoiCopyReplicateBorder_8u_C3R),
    BORDERS(uint8_t, 4, axoiCopyReplicateBorder_8u_AC4R),
    BORDERS(int16_t, 1, axoiCopyReplicateBorder_16s_C1R),
    BORDERS(float, 1, axoiCopyReplicateBorder_32f_C1R),
    BORDERS(float, 4, axoiCopyReplicateBorder_32f_C4R),
    BORDERS(uint8_t, 1, axoiCopyMirrorBorder_8u_C1R),
    BORDERS(uint8_t, 3, axoiCopyMirrorBorder_8u_C3R),
    BORDERS(float, 1, axoiCopyMirrorBorder_32f_C1R),
    BORDERS(float, 1, axoiCopyWrapBorder_32f_C1R),
    BORDERS(uint8_t, 1, axoiCopyConstBorder_8u_C1R, uint8_t(1)),
    BORDERS(uint8_t, 3, axoiCopyConstBorder_8u_C3R, grey),
    BORDERS(uint8_t, 4, axoiCopyConstBorder_8u_AC4R, grey),
    BORDERS(float, 1, axoiCopyConstBorder_32f_C1R, 1.f),
};
