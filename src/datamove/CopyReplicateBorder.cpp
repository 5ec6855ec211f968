/*
 * Places an image or a volume inside a larger one and continues it outwards by its own pixels,
 * with replicateIndex as the rule that says which pixel to repeat. The functions for images are
 * instances of the templates in Extend.h. Volumes have their own body here, which applies the rule
 * once across the planes and again within each plane.
 */
#include "axoi/datamove.h"
#include "core/export.h"
#include "datamove/Extend.h"

using namespace own;

// Elements are moved as unsigned integers of E bytes, so E = 8 serves the 64f export through u64.
template <int E>
static Status extendVolume(const void *src, s32 srcPlaneStep, s32 srcStep, VolumeSize srcSize, void *dst,
                           s32 dstPlaneStep, s32 dstStep, VolumeSize dstSize, s32 top, s32 left, s32 front)
{
    const VolumeFrame frame{srcSize, dstSize, top, left, front};
    const VolumeRows from{(const Moved<E> *)src, srcPlaneStep, srcStep};
    const VolumeRows to{(Moved<E> *)dst, dstPlaneStep, dstStep};
    // The last argument is where the volume function for constant borders passes the address of
    // its constant. There is none here, so src, which must be valid anyway, takes its place.
    if (Status bad = check(frame, from, to, src)) return bad;
    // Every destination plane is built from a source plane, and one source plane may serve
    // several. With front = 2, a source of 3 planes and a destination of 6, z - front runs from -2
    // to 3, and the rule has to bring each value into 0 to 2. The copyExtended called here takes a
    // layout first and a Frame. It isn't the checking one of Extend.h, so nothing here turns to
    // working in place, and the source must stay unchanged until the last plane is done.
    for (ptrdiff_t z = 0; z < dstSize.depth; ++z)
        copyExtended<C1, replicateIndex>(frame.plane(), to(z), from(replicateIndex(z - front, srcSize.depth)));
    return StatusOk;
}

// The leading number is the element's size in bytes and selects the checking functions of
// Extend.h. Given the same address for source and destination, copyExtended goes on to
// extendInPlace, where only the destination's step counts.
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C1R, copyExtended<1, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C1R, copyExtended<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C1R, copyExtended<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C1R, copyExtended<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C1R, copyExtended<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C3R, copyExtended<1, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C3R, copyExtended<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C3R, copyExtended<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C3R, copyExtended<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C3R, copyExtended<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C4R, copyExtended<1, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C4R, copyExtended<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C4R, copyExtended<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C4R, copyExtended<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C4R, copyExtended<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_AC4R, copyExtended<1, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_AC4R, copyExtended<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_AC4R, copyExtended<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_AC4R, copyExtended<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_AC4R, copyExtended<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C1IR, extendInPlace<1, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C1IR, extendInPlace<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C1IR, extendInPlace<2, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C1IR, extendInPlace<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C1IR, extendInPlace<4, C1, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C3IR, extendInPlace<1, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C3IR, extendInPlace<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C3IR, extendInPlace<2, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C3IR, extendInPlace<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C3IR, extendInPlace<4, C3, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_C4IR, extendInPlace<1, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_C4IR, extendInPlace<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_C4IR, extendInPlace<2, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_C4IR, extendInPlace<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_C4IR, extendInPlace<4, C4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_8u_AC4IR, extendInPlace<1, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16s_AC4IR, extendInPlace<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_16u_AC4IR, extendInPlace<2, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32s_AC4IR, extendInPlace<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axoiCopyReplicateBorder_32f_AC4IR, extendInPlace<4, AC4, replicateIndex>)
AXOI_EXPORT_L(axorCopyReplicateBorder_8u_C1V, extendVolume<1>)
AXOI_EXPORT_L(axorCopyReplicateBorder_16s_C1V, extendVolume<2>)
AXOI_EXPORT_L(axorCopyReplicateBorder_16u_C1V, extendVolume<2>)
AXOI_EXPORT_L(axorCopyReplicateBorder_32f_C1V, extendVolume<4>)
AXOI_EXPORT_L(axorCopyReplicateBorder_64f_C1V, extendVolume<8>)
