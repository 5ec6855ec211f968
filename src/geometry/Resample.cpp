#include "geometry/Resample.h"

namespace own {

template <int taps>
void GatherPlan::make(const TileAxis &x, const Form &form, const Lists &lists)
{
    // The first and the last pixel that a tap takes. Only taps beyond the source can be out of order.
    s32 low = INT_MAX, high = INT_MIN;
    for (s32 i = 0; i < x.count; i = i == x.before ? std::max(i + 1, x.count - x.after - 1) : i + 1)
        for (int k = 0; k < taps; ++k) low = std::min(low, x.tap(i, k, taps)), high = std::max(high, x.tap(i, k, taps));
    const ptrdiff_t channels = form.channels, window = form.window();
    begin = low * channels;
    length = (ptrdiff_t{high} - low + 1) * channels;

    constexpr ptrdiff_t mostDistance = 1 << 30; // fits the lists
    for (; count < x.count && loads < lists.most && (x.tap(count, 0, taps) - low) * channels < mostDistance; ++loads) {
        // A load begins with a tap of the first position, or as much before it as it would reach beyond the last pixel.
        s32 start[taps], nearest = INT_MAX, farthest = INT_MIN;
        for (int k = 0; k < taps; ++k) nearest = std::min(nearest, start[k] = x.tap(count, k, taps));
        if (form.together) std::fill_n(start, taps, nearest);
        for (int k = 0; k < taps; ++k) farthest = std::max(farthest, start[k]);
        const ptrdiff_t end = begin + std::max(length, form.least()),
                        skip = std::max<ptrdiff_t>(0, farthest * channels + window - end);
        for (int k = 0; k < form.loads(); ++k)
            lists.from[loads * form.loads() + k] = s32(start[k] * channels - skip - begin);
        lists.position[loads] = count;
        before += count < x.before;
        inner += count >= x.before && count < x.count - x.after;

        const s32 mostStep = s32((window - skip) / channels) - 1;
        const int lanes = 32 / form.laneSize;
        for (int lane = 0; lane + form.channels <= lanes; lane += form.channels) {
            s32 leastOf = INT_MAX, mostOf = INT_MIN;
            u32 shift = 0;
            for (int k = 0; k < taps; ++k) {
                const s32 step = x.tap(count, k, taps) - start[k];
                leastOf = std::min(leastOf, step), mostOf = std::max(mostOf, step);
                shift += u32(skip + step * channels) * form.step[k];
            }
            if (leastOf < 0 || mostOf > mostStep || (!form.together && leastOf != mostOf)) break;
            store(lists.order[loads] + lane * form.laneSize, load(form.order) + (Vec<u8>)all(shift));
            mostLanes = std::max(mostLanes, lane + form.channels);
            if (++count == x.count || count == x.before || count == x.count - x.after) break;
        }
    }
    loadsInLine = int(std::clamp<ptrdiff_t>(64 * loads / (length * form.elementSize), 1, 16));
}

template void GatherPlan::make<1>(const TileAxis &, const Form &, const Lists &);
template void GatherPlan::make<2>(const TileAxis &, const Form &, const Lists &);

} // namespace own
