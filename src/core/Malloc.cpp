#include "axocore.h"
#include "axoi/core.h"
#include "core/export.h"
#include "core/scratch.h"

namespace {

/// The two forms differ in the allocator they call and in what a row too long for an int32_t leaves in *step: 0, or its
/// low bits.
enum Form { Plain, Long };

template <int BytesPerPixel, Form form>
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

/// A name and its twin that ends in _L.
#define AXOI_EXPORT_MALLOC(name, bytesPerPixel)            \
    AXOI_EXPORT(name, allocateImage<bytesPerPixel, Plain>) \
    AXOI_EXPORT(name##_L, allocateImage<bytesPerPixel, Long>)

AXOI_EXPORT_MALLOC(axoiMalloc_8u_C1, 1)
AXOI_EXPORT_MALLOC(axoiMalloc_16s_C1, 2)
AXOI_EXPORT_MALLOC(axoiMalloc_16u_C1, 2)
AXOI_EXPORT_MALLOC(axoiMalloc_8u_C2, 2)
AXOI_EXPORT_MALLOC(axoiMalloc_8u_C3, 3)
AXOI_EXPORT_MALLOC(axoiMalloc_16s_C2, 4)
AXOI_EXPORT_MALLOC(axoiMalloc_16u_C2, 4)
AXOI_EXPORT_MALLOC(axoiMalloc_32f_C1, 4)
AXOI_EXPORT_MALLOC(axoiMalloc_32s_C1, 4)
AXOI_EXPORT_MALLOC(axoiMalloc_8u_AC4, 4)
AXOI_EXPORT_MALLOC(axoiMalloc_8u_C4, 4)
AXOI_EXPORT_MALLOC(axoiMalloc_16s_C3, 6)
AXOI_EXPORT_MALLOC(axoiMalloc_16u_C3, 6)
AXOI_EXPORT_MALLOC(axoiMalloc_16s_AC4, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_16s_C4, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_16u_AC4, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_16u_C4, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_32f_C2, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_32fc_C1, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_32s_C2, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_32sc_C1, 8)
AXOI_EXPORT_MALLOC(axoiMalloc_32f_C3, 12)
AXOI_EXPORT_MALLOC(axoiMalloc_32s_C3, 12)
AXOI_EXPORT_MALLOC(axoiMalloc_32f_AC4, 16)
AXOI_EXPORT_MALLOC(axoiMalloc_32f_C4, 16)
AXOI_EXPORT_MALLOC(axoiMalloc_32fc_C2, 16)
AXOI_EXPORT_MALLOC(axoiMalloc_32s_AC4, 16)
AXOI_EXPORT_MALLOC(axoiMalloc_32s_C4, 16)
AXOI_EXPORT_MALLOC(axoiMalloc_32sc_C2, 16)
AXOI_EXPORT_MALLOC(axoiMalloc_32fc_C3, 24)
AXOI_EXPORT_MALLOC(axoiMalloc_32sc_C3, 24)
AXOI_EXPORT_MALLOC(axoiMalloc_32fc_AC4, 32)
AXOI_EXPORT_MALLOC(axoiMalloc_32fc_C4, 32)
AXOI_EXPORT_MALLOC(axoiMalloc_32sc_AC4, 32)
AXOI_EXPORT_MALLOC(axoiMalloc_32sc_C4, 32)
