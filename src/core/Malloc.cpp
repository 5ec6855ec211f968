#include "axocore.h"
#include "axoi/core.h"
#include "core/export.h"
#include "core/scratch.h"

namespace {

/// The two forms differ in the allocator they call and in what a row too long for an int32_t leaves in *step: 0, or its
/// low bits.
enum Form { Plain, Long };

template <int BytesPerPixel, Form form = Plain>
void *allocateImage(int32_t width, int32_t height, int32_t *step)
{
    if (!step) return nullptr;
    *step = 0;
    if (width < 1 || height < 1) return nullptr;
    const int64_t row = int64_t{width} * BytesPerPixel, padded = own::roundedUp(row);
    if (form == Plain && row > INT32_MAX) return nullptr;
    *step = int32_t(padded);
    if (padded > INT32_MAX / height) return nullptr;
    const auto bytes = int32_t(padded * height);
    return form == Plain ? axoMalloc(bytes) : axoMalloc_L(bytes);
}

} // namespace

AXOI_EXPORT(axoiMalloc_8u_C1, allocateImage<1>)
AXOI_EXPORT(axoiMalloc_16s_C1, allocateImage<2>)
AXOI_EXPORT(axoiMalloc_16u_C1, allocateImage<2>)
AXOI_EXPORT(axoiMalloc_8u_C2, allocateImage<2>)
AXOI_EXPORT(axoiMalloc_8u_C3, allocateImage<3>)
AXOI_EXPORT(axoiMalloc_16s_C2, allocateImage<4>)
AXOI_EXPORT(axoiMalloc_16u_C2, allocateImage<4>)
AXOI_EXPORT(axoiMalloc_32f_C1, allocateImage<4>)
AXOI_EXPORT(axoiMalloc_32s_C1, allocateImage<4>)
AXOI_EXPORT(axoiMalloc_8u_AC4, allocateImage<4>)
AXOI_EXPORT(axoiMalloc_8u_C4, allocateImage<4>)
AXOI_EXPORT(axoiMalloc_16s_C3, allocateImage<6>)
AXOI_EXPORT(axoiMalloc_16u_C3, allocateImage<6>)
AXOI_EXPORT(axoiMalloc_16s_AC4, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_16s_C4, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_16u_AC4, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_16u_C4, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_32f_C2, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_32fc_C1, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_32s_C2, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_32sc_C1, allocateImage<8>)
AXOI_EXPORT(axoiMalloc_32f_C3, allocateImage<12>)
AXOI_EXPORT(axoiMalloc_32s_C3, allocateImage<12>)
AXOI_EXPORT(axoiMalloc_32f_AC4, allocateImage<16>)
AXOI_EXPORT(axoiMalloc_32f_C4, allocateImage<16>)
AXOI_EXPORT(axoiMalloc_32fc_C2, allocateImage<16>)
AXOI_EXPORT(axoiMalloc_32s_AC4, allocateImage<16>)
AXOI_EXPORT(axoiMalloc_32s_C4, allocateImage<16>)
AXOI_EXPORT(axoiMalloc_32sc_C2, allocateImage<16>)
AXOI_EXPORT(axoiMalloc_32fc_C3, allocateImage<24>)
AXOI_EXPORT(axoiMalloc_32sc_C3, allocateImage<24>)
AXOI_EXPORT(axoiMalloc_32fc_AC4, allocateImage<32>)
AXOI_EXPORT(axoiMalloc_32fc_C4, allocateImage<32>)
AXOI_EXPORT(axoiMalloc_32sc_AC4, allocateImage<32>)
AXOI_EXPORT(axoiMalloc_32sc_C4, allocateImage<32>)
AXOI_EXPORT(axoiMalloc_8u_C1_L, allocateImage<1, Long>)
AXOI_EXPORT(axoiMalloc_16s_C1_L, allocateImage<2, Long>)
AXOI_EXPORT(axoiMalloc_16u_C1_L, allocateImage<2, Long>)
AXOI_EXPORT(axoiMalloc_8u_C2_L, allocateImage<2, Long>)
AXOI_EXPORT(axoiMalloc_8u_C3_L, allocateImage<3, Long>)
AXOI_EXPORT(axoiMalloc_16s_C2_L, allocateImage<4, Long>)
AXOI_EXPORT(axoiMalloc_16u_C2_L, allocateImage<4, Long>)
AXOI_EXPORT(axoiMalloc_32f_C1_L, allocateImage<4, Long>)
AXOI_EXPORT(axoiMalloc_32s_C1_L, allocateImage<4, Long>)
AXOI_EXPORT(axoiMalloc_8u_AC4_L, allocateImage<4, Long>)
AXOI_EXPORT(axoiMalloc_8u_C4_L, allocateImage<4, Long>)
AXOI_EXPORT(axoiMalloc_16s_C3_L, allocateImage<6, Long>)
AXOI_EXPORT(axoiMalloc_16u_C3_L, allocateImage<6, Long>)
AXOI_EXPORT(axoiMalloc_16s_AC4_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_16s_C4_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_16u_AC4_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_16u_C4_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_32f_C2_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_32fc_C1_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_32s_C2_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_32sc_C1_L, allocateImage<8, Long>)
AXOI_EXPORT(axoiMalloc_32f_C3_L, allocateImage<12, Long>)
AXOI_EXPORT(axoiMalloc_32s_C3_L, allocateImage<12, Long>)
AXOI_EXPORT(axoiMalloc_32f_AC4_L, allocateImage<16, Long>)
AXOI_EXPORT(axoiMalloc_32f_C4_L, allocateImage<16, Long>)
AXOI_EXPORT(axoiMalloc_32fc_C2_L, allocateImage<16, Long>)
AXOI_EXPORT(axoiMalloc_32s_AC4_L, allocateImage<16, Long>)
AXOI_EXPORT(axoiMalloc_32s_C4_L, allocateImage<16, Long>)
AXOI_EXPORT(axoiMalloc_32sc_C2_L, allocateImage<16, Long>)
AXOI_EXPORT(axoiMalloc_32fc_C3_L, allocateImage<24, Long>)
AXOI_EXPORT(axoiMalloc_32sc_C3_L, allocateImage<24, Long>)
AXOI_EXPORT(axoiMalloc_32fc_AC4_L, allocateImage<32, Long>)
AXOI_EXPORT(axoiMalloc_32fc_C4_L, allocateImage<32, Long>)
AXOI_EXPORT(axoiMalloc_32sc_AC4_L, allocateImage<32, Long>)
AXOI_EXPORT(axoiMalloc_32sc_C4_L, allocateImage<32, Long>)
