#include "core/export.h"
#include "stats/Moment.h"

using namespace own;

static Status getCentralMoment(const MomentState *state, s32 m, s32 n, s32 channel, double *value)
{
    return withMoments(state, m, n, channel, value, [&](const Moments &moments) {
        if (Status bad = hasMass(moments)) return bad;
        *value = centralMoment(moments, m, n);
        return Status{StatusOk};
    });
}

AXOI_EXPORT(axoiGetCentralMoment_64f, getCentralMoment)
