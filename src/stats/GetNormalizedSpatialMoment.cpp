#include "core/export.h"
#include "stats/Moment.h"

using namespace own;

static Status getNormalizedSpatialMoment(const MomentState *state, s32 m, s32 n, s32 channel, ImagePoint offset,
                                         double *value)
{
    return withMoments(state, m, n, channel, value, [&](const Moments &moments) {
        *value = movedMoment(moments, m, n, offset.x, offset.y); // stays where it cannot be normalized
        if (Status bad = hasMass(moments)) return bad;
        *value *= normOfMoment(moments, m + n);
        return Status{StatusOk};
    });
}

AXOI_EXPORT(axoiGetNormalizedSpatialMoment_64f, getNormalizedSpatialMoment)
