#include <algorithm>

#include "axoi/stats.h"
#include "core/export.h"
#include "core/walk.h"
#include "stats/Extremes.h"

using namespace own;

namespace {

/// The extremes of each column of some rows.
template <class T>
[[gnu::noinline]] void columnExtremes(int width, int height, Rows<const T> src, T *least, T *most)
{
    const auto take = [&]<int vectors>(std::integral_constant<int, vectors>, int x) {
        Vec<T> low[vectors], high[vectors];
        std::fill_n(low, vectors, all(highest<T>)), std::fill_n(high, vectors, all(lowest<T>));
        Rows<const T> from{src.first + x, src.step};
        for (int y = 0; y < height; ++y, from.first = from(1)) {
            // Strips are too short for the processor to see where they go.
            for (int i = 0; i < vectors; i += 2) _mm_prefetch((const char *)from.first + 512 + 32 * i, _MM_HINT_T0);
            for (int k = 0; k < vectors; ++k) {
                const auto v = held(load(from.first + k * lanes<T>));
                low[k] = min(v, low[k]), high[k] = max(v, high[k]);
            }
        }
        for (int k = 0; k < vectors; ++k)
            store(least + x + k * lanes<T>, low[k]), store(most + x + k * lanes<T>, high[k]);
    };
    if (width < lanes<T>) {
        std::fill_n(least, width, highest<T>), std::fill_n(most, width, lowest<T>);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                const T v = get(src(y) + x);
                least[x] = std::min(least[x], v), most[x] = std::max(most[x], v);
            }
        return;
    }
    constexpr std::integral_constant<int, 1> one;
    constexpr std::integral_constant<int, 4> four;
    int x = 0;
    for (; x + 4 * lanes<T> <= width; x += 4 * lanes<T>) take(four, x);
    for (; x + lanes<T> <= width; x += lanes<T>) take(one, x);
    if (x < width) take(one, width - lanes<T>);
}

/// Each extreme becomes that of several columns, from its own on. To have that of `width`, join it to what stands as
/// much further on as is returned.
template <class T>
int spread(T *least, T *most, int count, int width)
{
    int done = 1;
    for (; 2 * done <= width; done *= 2)
        for (int i = 0; i < count; i += lanes<T>) {
            store(least + i, min(load(least + i), load(least + i + done)));
            store(most + i, max(load(most + i), load(most + i + done)));
        }
    return width - done;
}

template <class T>
Status blockExtremes(const T *src, s32 srcStep, ImageSize size, T *least, s32 leastStep, T *most, s32 mostStep,
                     ImageSize block, T *leastOfAll, T *mostOfAll)
{
    const s64 across = block.width < 1 ? 0 : (s64{size.width} + block.width - 1) / block.width;
    const auto holds = [](s32 step, s64 elements) { return failIf(step < elements * s64{sizeof(T)}, StatusBadStep); };
    if (Status bad = firstOf(notNull(src), failIf(!least && !most, StatusNullPointer), notEmpty(size), notEmpty(block),
                             holds(srcStep, size.width), least ? holds(leastStep, across) : StatusOk,
                             most ? holds(mostStep, across) : StatusOk))
        return bad;

    auto lowOfAll = all(highest<T>), highOfAll = all(lowest<T>); // in any lane
    T *toLeast, *toMost;
    const auto give = [&](T low, T high) {
        nanIfNone(low, high);
        if (least) put(toLeast++, low);
        if (most) put(toMost++, high);
    };

    constexpr int strip = 2048 / sizeof(T); // columns at a time, unless a block has more
    const int width = std::min(block.width, size.width), whole = std::max(width, strip / width * width);
    ptrdiff_t y = 0;
    for (s64 top = 0; top < size.height; top += block.height, ++y) {
        toLeast = least ? Rows{least, leastStep}(y) : nullptr, toMost = most ? Rows{most, mostStep}(y) : nullptr;
        const int height = int(std::min<s64>(block.height, size.height - top));
        for (s64 left = 0; left < size.width; left += whole) {
            const int n = int(std::min<s64>(whole, size.width - left));
            const Rows<const T> from{Rows{src, srcStep}(ptrdiff_t(top)) + left, srcStep};
            if (width > strip) {
                const auto found = extremesOf({n, height}, C1, from);
                const T low = found.least.values[0], high = found.most.values[0];
                lowOfAll = min(all(low), lowOfAll), highOfAll = max(all(high), highOfAll); // not a NaN
                give(low, high);
                continue;
            }
            T lows[2 * strip + 2 * lanes<T>], highs[2 * strip + 2 * lanes<T>];
            columnExtremes(n, height, from, lows, highs);
            std::fill_n(lows + n, width + lanes<T>, highest<T>), std::fill_n(highs + n, width + lanes<T>, lowest<T>);
            for (int i = 0; i < n; i += lanes<T>)
                lowOfAll = min(load(lows + i), lowOfAll), highOfAll = max(load(highs + i), highOfAll);
            const int further = spread(lows, highs, n, width);
            for (int i = 0; i < n; i += width)
                give(std::min(lows[i], lows[i + further]), std::max(highs[i], highs[i + further]));
        }
    }
    T low = highest<T>, high = lowest<T>;
    for (int i = 0; i < lanes<T>; ++i) low = std::min<T>(low, lowOfAll[i]), high = std::max<T>(high, highOfAll[i]);
    nanIfNone(low, high);
    const bool leastLast = block.width == 16 && block.height == 16; // shows where both go to one place
    if (mostOfAll && leastLast) put(mostOfAll, high);
    if (leastOfAll) put(leastOfAll, low);
    if (mostOfAll && !leastLast) put(mostOfAll, high);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiBlockMinMax_16s_C1R, blockExtremes)
AXOI_EXPORT(axoiBlockMinMax_16u_C1R, blockExtremes)
AXOI_EXPORT(axoiBlockMinMax_32f_C1R, blockExtremes)
AXOI_EXPORT(axoiBlockMinMax_8u_C1R, blockExtremes)
