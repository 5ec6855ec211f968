#pragma once

#include "axoi/stats.h"
#include "core/checks.h"

namespace own {

/// The sums of x^p y^q times the value, as [q][p]. Those of higher than third order are 0.
using Moments = double[4][4];

} // namespace own

/// What lies in the caller's block, at any address.
struct MomentState {
    static constexpr own::s32 built = 35;

    own::s32 tag;
    AccuracyHint hint;
    own::s32 channels; // -1 before there are moments
    own::s32 unused;
    own::Moments moments[3];
};
static_assert(sizeof(MomentState) == 400);

namespace own {

/// The moment about the point (-x, -y).
double movedMoment(const Moments &m, int p, int q, double x, double y);

/// The moment about the centroid.
double centralMoment(const Moments &m, int p, int q);

/// What normalizes a moment of an order.
double normOfMoment(const Moments &m, int order);

/// Calls f(moments) if the state has moments of this order for the channel.
template <class F>
Status withMoments(const MomentState *state, s32 p, s32 q, s32 channel, const double *result, F f)
{
    if (Status bad = notNull(state, result)) return bad;
    const MomentState s = get(state);
    if (Status bad = firstOf(failIf(s.tag != MomentState::built, StatusSpecMismatch),
                             failIf(p < 0 || q < 0 || s64{p} + q > 3, StatusBadSize),
                             failIf(channel < 0 || channel >= s.channels, StatusBadChannel)))
        return bad;
    return f(s.moments[channel]);
}

/// Whether one can divide by the sum of the values. A NaN won't do.
inline Status hasMass(const Moments &m)
{
    const bool has = m[0][0] > 0x1p-52 || m[0][0] < -0x1p-52;
    return failIf(!has, StatusDegenerateMoments);
}

} // namespace own
