#include "geometry/Resample.h"

namespace own {

template <int taps, int group>
void GatherPlan::make(const TileAxis &x, const Form &form, const Lists &lists)
{
    // The first and the last pixel that a tap takes. Only taps beyond the source can be out of order.
    s32 low = INT_MAX, high = INT_MIN;
    for (s32 i = 0; i < x.count; i = i == x.before ? std::max(i + 1, x.count - x.after - 1) : i + 1)
        for (int k = 0; k < taps; ++k) low = std::min(low, x.tap(i, k, taps)), high = std::max(high, x.tap(i, k, taps));
    const ptrdiff_t pitch = form.pitch, window = form.window();
    begin = low * pitch;
    length = (ptrdiff_t{high} - low + 1) * pitch;
    const ptrdiff_t end = begin + std::max(length, form.least()); // shorter rows are copied to be read
    constexpr int loads = taps / group, orders = group > 1 ? loads : 1;
    const int lanes = 32 / form.laneSize;

    constexpr ptrdiff_t mostDistance = 1 << 30; // fits the lists
    for (; count < x.count && steps < lists.most && (x.tap(count, 0, taps) - low) * pitch < mostDistance; ++steps) {
        // Each load begins with its first position's first tap, or as much before as it would reach beyond the end.
        // Loads that share a shuffle do so by the same distance.
        s32 first[loads], skip[loads], most = 0;
        for (int l = 0; l < loads; ++l) {
            first[l] = x.tap(count, l * group, taps);
            for (int t = 1; t < group; ++t) first[l] = std::min(first[l], x.tap(count, l * group + t, taps));
            skip[l] = s32(std::max<ptrdiff_t>(0, first[l] * pitch + window - end));
            most = std::max(most, skip[l]);
        }
        if (group == 1) std::fill_n(skip, loads, most);
        for (int l = 0; l < loads; ++l) lists.from[steps * loads + l] = s32(first[l] * pitch - skip[l] - begin);
        lists.position[steps] = count;

        const bool isBefore = count < x.before, isInner = !isBefore && count < x.count - x.after;
        before += isBefore, inner += isInner;
        const s32 last = isBefore ? x.before : isInner ? x.count - x.after : x.count;
        for (int lane = 0; lane + form.channels <= lanes && count < last; lane += form.channels, ++count) {
            s32 place[taps]; // of the taps in their loads, in elements
            bool fits = true;
            for (int k = 0; k < taps; ++k) {
                const int l = k / group;
                place[k] = skip[l] + (x.tap(count, k, taps) - first[l]) * form.pitch;
                fits &= place[k] >= 0 && place[k] + pitch <= window && (group > 1 || place[k] == place[0]);
            }
            if (!fits) break;
            for (int o = 0; o < orders; ++o) {
                u32 further = 0;
                for (int t = 0; t < group; ++t) further += u32(place[o * group + t]) * form.next[t];
                // A whole vector: the lanes behind this one's are the next positions'.
                u8 *const order = lists.order[o * (lists.most + 1) + steps];
                store(order + lane * form.laneSize, load(form.order) + (Vec<u8>)all(further));
            }
            mostLanes = std::max(mostLanes, lane + form.channels);
        }
    }
    stepsInLine = int(std::clamp<ptrdiff_t>(64 * steps / (length * form.elementSize), 1, 16));
}

template void GatherPlan::make<1, 1>(const TileAxis &, const Form &, const Lists &);
template void GatherPlan::make<2, 1>(const TileAxis &, const Form &, const Lists &);
template void GatherPlan::make<2, 2>(const TileAxis &, const Form &, const Lists &);
template void GatherPlan::make<4, 1>(const TileAxis &, const Form &, const Lists &);
template void GatherPlan::make<4, 2>(const TileAxis &, const Form &, const Lists &);
template void GatherPlan::make<6, 1>(const TileAxis &, const Form &, const Lists &);
template void GatherPlan::make<6, 2>(const TileAxis &, const Form &, const Lists &);

} // namespace own
