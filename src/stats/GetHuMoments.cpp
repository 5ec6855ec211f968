#include "core/export.h"
#include "stats/Moment.h"

using namespace own;

static Status getHuMoments(const MomentState *state, s32 channel, double *hu)
{
    return withMoments(state, 0, 0, channel, hu, [&](const Moments &moments) {
        if (Status bad = hasMass(moments)) return bad;
        const double second = normOfMoment(moments, 2), third = normOfMoment(moments, 3);
        const auto normal = [&](int p, int q) { return centralMoment(moments, p, q) * (p + q == 2 ? second : third); };
        const double sum = normal(2, 0) + normal(0, 2), difference = normal(2, 0) - normal(0, 2), mixed = normal(1, 1);
        const double a = normal(3, 0) + normal(1, 2), b = normal(2, 1) + normal(0, 3);
        const double u = normal(3, 0) - 3 * normal(1, 2), v = 3 * normal(2, 1) - normal(0, 3);
        const double f = a * (a * a - 3 * b * b), g = b * (3 * a * a - b * b);
        hu[0] = sum;
        hu[1] = difference * difference + 4 * mixed * mixed;
        hu[2] = u * u + v * v;
        hu[3] = a * a + b * b;
        hu[4] = u * f + v * g;
        hu[5] = difference * (a * a - b * b) + 4 * mixed * a * b;
        hu[6] = v * f - u * g;
        return Status{StatusOk};
    });
}

AXOI_EXPORT(axoiGetHuMoments_64f, getHuMoments)
