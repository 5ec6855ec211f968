/*
 * Places an image inside a larger one and fills the frame around it with a constant. The images
 * are described by a Frame, checked, and handed to the routines of Border.h: copySurrounded for
 * two images, surround where source and destination share memory. Volumes are handled plane by
 * plane with the same routines.
 */
#include "axoi/datamove.h"
#include "core/constant.h"
#include "core/export.h"
#include "datamove/Border.h"

using namespace own;

namespace {

// Value is deduced from the exported signature, so one body can serve a constant passed by itself
// and one passed by address. addressOf brings both to a pointer to elements.
template <Layout L = C1, class T, class Value>
Status place(const T *src, s32 srcStep, ImageSize srcSize, T *dst, s32 dstStep, ImageSize dstSize, s32 top, s32 left,
             Value value)
{
    const Frame frame{srcSize, dstSize, top, left};
    const T *const values = addressOf(value);
    // Everything is checked before the first write, so a bad argument leaves the destination
    // untouched. Unlike the plain copies, steps must be positive here.
    if (Status bad = firstOf(notNull(src, dst), positive(srcStep, dstStep), fits(frame), notNull(values))) return bad;
    copySurrounded<L>(frame, Rows{dst, dstStep}, {src, srcStep}, values);
    return StatusOk;
}

// The same within one image: a single step holds for both sizes.
template <Layout L = C1, class T, class Value>
Status enclose(T *image, s32 step, ImageSize srcSize, ImageSize dstSize, s32 top, s32 left, Value value)
{
    const Frame frame{srcSize, dstSize, top, left};
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(image, values), positive(step), fits(frame))) return bad;
    const Rows region{image, step};
    // The region is passed as destination and as source, so surround has to cope with the two
    // being the same memory.
    surround<L>(frame, region, region, values);
    return StatusOk;
}

// Only single-channel elements are handled, and the constant comes by address.
template <class T>
Status placeVolume(const T *src, s32 srcPlaneStep, s32 srcStep, VolumeSize srcSize, T *dst, s32 dstPlaneStep,
                   s32 dstStep, VolumeSize dstSize, s32 top, s32 left, s32 front, const T *value)
{
    const VolumeFrame frame{srcSize, dstSize, top, left, front};
    const VolumeRows from{src, srcPlaneStep, srcStep};
    const VolumeRows to{dst, dstPlaneStep, dstStep};
    if (Status bad = check(frame, from, to, value)) return bad;
    // Each destination plane either holds a source plane with its frame or is the constant
    // throughout. With front = 2, a source of 3 planes and a destination of 6, planes 2 to 4 take
    // source planes 0 to 2, while 0, 1 and 5 are filled. z - front is negative before the source
    // begins, hence the test against 0.
    for (ptrdiff_t z = 0; z < dstSize.depth; ++z)
        if (const ptrdiff_t plane = z - front; plane >= 0 && plane < srcSize.depth)
            copySurrounded<C1>(frame.plane(), to(z), from(plane), value);
        else setPixels<C1>(frame.plane().dst, to(z), value);
    return StatusOk;
}

} // namespace

AXOI_EXPORT_L(axoiCopyConstBorder_8u_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C1R, place)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C3R, place<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C4R, place<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_AC4R, place<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C1IR, enclose)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C3IR, enclose<C3>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_C4IR, enclose<C4>)
AXOI_EXPORT_L(axoiCopyConstBorder_8u_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16s_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_16u_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32s_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axoiCopyConstBorder_32f_AC4IR, enclose<AC4>)
AXOI_EXPORT_L(axorCopyConstBorder_8u_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_16s_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_16u_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_32f_C1V, placeVolume)
AXOI_EXPORT_L(axorCopyConstBorder_64f_C1V, placeVolume)
