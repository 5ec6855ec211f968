#include "core/export.h"
#include "stats/Moment.h"

using namespace own;

static Status getSpatialMoment(const MomentState *state, s32 m, s32 n, s32 channel, ImagePoint offset, double *value)
{
    return withMoments(state, m, n, channel, value, [&](const Moments &moments) {
        *value = movedMoment(moments, m, n, offset.x, offset.y);
        return StatusOk;
    });
}

AXOI_EXPORT(axoiGetSpatialMoment_64f, getSpatialMoment)
