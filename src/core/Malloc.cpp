/*
 * Allocates images: computes a padded row length, reports it as the step and requests step times
 * height bytes. A single template serves all pixel formats, which differ only in their bytes per
 * pixel, and both the plain and the _L functions.
 */
#include "axocore.h"
#include "axoi/core.h"
#include "core/export.h"
#include "core/scratch.h"

using namespace own;

/// Where a row is too long for an s32, *step becomes 0, or its low bits in functions whose names end in _L.
template <int BytesPerPixel, bool isLong>
static void *allocateImage(s32 width, s32 height, s32 *step)
{
    constexpr s32 most = std::numeric_limits<s32>::max();
    if (!step) return nullptr;
    *step = 0;
    // The step is already 0 here, so a bad size leaves a defined step. A height of at least 1 also
    // keeps the division below valid.
    if (width < 1 || height < 1) return nullptr;
    // Widened before multiplying: 1000000000 pixels of 4 bytes make 4000000000, too many for an
    // s32.
    const s64 row = s64{width} * BytesPerPixel, padded = roundedUp(row);
    if (!isLong && row > most) return nullptr;
    *step = s32(padded);
    // Dividing avoids an overflowing product. For a height of 2 the limit is 1073741823, so a row
    // of 1073741824 bytes is refused. The step stays set although null is returned. The limit
    // holds for _L too.
    if (padded > most / height) return nullptr;
    const s32 bytes = s32(padded * height);
    return isLong ? axoMalloc_L(bytes) : axoMalloc(bytes);
}

// The number is channels times bytes per channel. AC4 counts its alpha, and complex elements count
// twice: 32fc_C3 takes 3 * 8 = 24.
AXOI_EXPORT_L(axoiMalloc_8u_C1, allocateImage<1, isLong>)
AXOI_EXPORT_L(axoiMalloc_16s_C1, allocateImage<2, isLong>)
AXOI_EXPORT_L(axoiMalloc_16u_C1, allocateImage<2, isLong>)
AXOI_EXPORT_L(axoiMalloc_8u_C2, allocateImage<2, isLong>)
AXOI_EXPORT_L(axoiMalloc_8u_C3, allocateImage<3, isLong>)
AXOI_EXPORT_L(axoiMalloc_16s_C2, allocateImage<4, isLong>)
AXOI_EXPORT_L(axoiMalloc_16u_C2, allocateImage<4, isLong>)
AXOI_EXPORT_L(axoiMalloc_32f_C1, allocateImage<4, isLong>)
AXOI_EXPORT_L(axoiMalloc_32s_C1, allocateImage<4, isLong>)
AXOI_EXPORT_L(axoiMalloc_8u_AC4, allocateImage<4, isLong>)
AXOI_EXPORT_L(axoiMalloc_8u_C4, allocateImage<4, isLong>)
AXOI_EXPORT_L(axoiMalloc_16s_C3, allocateImage<6, isLong>)
AXOI_EXPORT_L(axoiMalloc_16u_C3, allocateImage<6, isLong>)
AXOI_EXPORT_L(axoiMalloc_16s_AC4, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_16s_C4, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_16u_AC4, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_16u_C4, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_32f_C2, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_32fc_C1, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_32s_C2, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_32sc_C1, allocateImage<8, isLong>)
AXOI_EXPORT_L(axoiMalloc_32f_C3, allocateImage<12, isLong>)
AXOI_EXPORT_L(axoiMalloc_32s_C3, allocateImage<12, isLong>)
AXOI_EXPORT_L(axoiMalloc_32f_AC4, allocateImage<16, isLong>)
AXOI_EXPORT_L(axoiMalloc_32f_C4, allocateImage<16, isLong>)
AXOI_EXPORT_L(axoiMalloc_32fc_C2, allocateImage<16, isLong>)
AXOI_EXPORT_L(axoiMalloc_32s_AC4, allocateImage<16, isLong>)
AXOI_EXPORT_L(axoiMalloc_32s_C4, allocateImage<16, isLong>)
AXOI_EXPORT_L(axoiMalloc_32sc_C2, allocateImage<16, isLong>)
AXOI_EXPORT_L(axoiMalloc_32fc_C3, allocateImage<24, isLong>)
AXOI_EXPORT_L(axoiMalloc_32sc_C3, allocateImage<24, isLong>)
AXOI_EXPORT_L(axoiMalloc_32fc_AC4, allocateImage<32, isLong>)
AXOI_EXPORT_L(axoiMalloc_32fc_C4, allocateImage<32, isLong>)
AXOI_EXPORT_L(axoiMalloc_32sc_AC4, allocateImage<32, isLong>)
AXOI_EXPORT_L(axoiMalloc_32sc_C4, allocateImage<32, isLong>)
