#include "core/export.h"
#include "geometry/RemapKinds.h"

using namespace own;

namespace {

/// Brings the source's pixels at later positions into the caches. What is no place in an image raises no exception.
template <int pixel, class P>
void fetch(Rows<const char> rows, const P *x, const P *y, int count)
{
    const auto whole = [](P v) {
        if (!std::isless(std::abs(v), P(1 << 30))) return 0;
        if constexpr (sizeof(P) == 4) return _mm_cvttss_si32(_mm_set_ss(v));
        else return _mm_cvttsd_si32(_mm_set_sd(v));
    };
    for (int k = 0; k < count; k += std::max(1, 64 / pixel)) {
        const auto at =
            std::uintptr_t(whole(get(y + k))) * std::uintptr_t(rows.step) + std::uintptr_t(whole(get(x + k))) * pixel;
        _mm_prefetch((const char *)(std::uintptr_t(rows.first) + at), _MM_HINT_T0);
    }
}

/// False for what is no number.
template <class P>
bool isOutside(const SourceWindow &w, P x, P y)
{
    return std::isless(x, P(w.left)) || std::isgreater(x, P(w.right)) || std::isless(y, P(w.top)) ||
           std::isgreater(y, P(w.bottom));
}

/// Up to a pixel outside the window, the nearest one of its edge fades into what was there.
template <Layout L, class T, class P>
void fade(const RemapSource &source, P x, P y, T *dst)
{
    struct Axis {
        s32 at;
        P distance;
        bool outside;
    };
    const auto axis = [](P v, s32 first, s32 last) -> Axis {
        if (v < P(first)) return {first, P(first) - v, true};
        if (v > P(last)) return {last, v - P(last), true};
        return {v < P(last) ? s32(v) : last, 1, false}; // a single may lie behind the last of many
    };
    const SourceWindow &w = source.window;
    if (!(x >= P(w.left) - 1 && x <= P(w.right) + 1 && y >= P(w.top) - 1 && y <= P(w.bottom) + 1)) return;
    const Axis a = axis(x, w.left, w.right), b = axis(y, w.top, w.bottom);
    const P weight = a.outside && b.outside ? std::fma(a.distance - 1, 1 - b.distance, P(1)) : a.distance * b.distance;
    const T *const pixel = (const T *)source.rows(b.at) + ptrdiff_t{a.at} * L.stored;
    for (int c = 0; c < L.used; ++c) {
        const P inside = P(get(pixel + c)), difference = P(get(dst + c)) - inside;
        if constexpr (std::is_floating_point_v<T>) {
            put(dst + c, std::fma(weight, difference, inside));
        } else {
            const P sum = L.stored == 1 ? inside + weight * difference : std::fma(weight, difference, inside);
            put(dst + c, T(std::nearbyint(sum)));
        }
    }
}

} // namespace

template <Layout L, class T>
Status own::remap(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, const MapElement<T> *xMap,
                  s32 xMapStep, const MapElement<T> *yMap, s32 yMapStep, T *dst, s32 dstStep, ImageSize size,
                  SampleInterpolation interpolation)
{
    using P = MapElement<T>;
    constexpr int pixel = L.stored * sizeof(T), used = L.used * sizeof(T);
    const bool smooth = interpolation & SampleSmoothEdge;
    SampleInterpolation kind = interpolation & ~SampleSmoothEdge;
    const bool known = kind == SampleNearest || kind == SampleLinear || kind == SampleCubic ||
                       kind == SampleCatmullRom || kind == SampleLanczos;
    if (Status bad =
            firstOf(notNull(src, dst, xMap, yMap), checkRegions(srcSize, srcRoi, {0, 0, size.width, size.height}),
                    failIf(!known, StatusBadInterpolation), positive(srcStep, dstStep, xMapStep, yMapStep),
                    checkInside(srcSize, srcRoi)))
        return bad;

    kind = possibleKind(kind, srcSize);
    const RemapSource source{{(const char *)src, srcStep}, srcSize, windowOf(cutTo(srcSize, srcRoi))};
    const auto sample = Samplers<T, L.stored>::of(kind, smooth ? Remapping::Smooth : Remapping::Plain);
    const bool spreadsNan =
        !smooth && sizeof(P) == 4 && (kind == SampleLanczos || (kind == SampleLinear && std::is_same_v<T, float>));
    const Rows xs{xMap, xMapStep}, ys{yMap, yMapStep};
    const FloatControl quiet = quietControl<T>();
    for (s32 row = 0; row < size.height; ++row)
        for (ptrdiff_t column = 0; column < size.width; column += mostPlaces) {
            const int count = int(std::min<ptrdiff_t>(mostPlaces, size.width - column));
            const s32 later = std::min(row + 4, size.height - 1);
            fetch<pixel>(source.rows, xs(later) + column, ys(later) + column, count);

            const P *const x = xs(row) + column, *const y = ys(row) + column;
            T *const to = Rows{dst, dstStep}(row) + column * L.stored;
            PlacesIn<P> places;
            std::memcpy(places.x, x, std::size_t(count) * sizeof(P));
            std::memcpy(places.y, y, std::size_t(count) * sizeof(P));
            for (int k = count; k % 8; ++k) places.x[k] = P(source.window.left), places.y[k] = P(source.window.top);
            const Held held = hold(places, source.window, count);
            samplePlaces<pixel, used>(source, sample, places, count, held.inside, (char *)to, writesNoMore<T>(kind));
            if (smooth)
                for (int k = 0; k < count; ++k)
                    if (!((held.inside | held.unordered) >> k & 1))
                        fade<L>(source, get(x + k), get(y + k), to + k * L.stored);
            if (spreadsNan && held.unordered)
                for (int k = 0; k < count; ++k)
                    if (held.unordered >> k & 1 && !isOutside(source.window, get(x + k), get(y + k)))
                        for (int c = 0; c < L.used; ++c)
                            put(to + k * L.stored + c, std::numeric_limits<T>::quiet_NaN()); // 0 of integers
        }
    return StatusOk;
}

// For bilinear warps.
template struct own::Samplers<u8, 1>;
template struct own::Samplers<u8, 3>;
template struct own::Samplers<u8, 4>;
template struct own::Samplers<u16, 1>;
template struct own::Samplers<u16, 3>;
template struct own::Samplers<u16, 4>;
template struct own::Samplers<float, 1>;
template struct own::Samplers<float, 3>;
template struct own::Samplers<float, 4>;

AXOI_EXPORT(axoiRemap_16s_AC4R, remap<AC4, s16>)
AXOI_EXPORT(axoiRemap_16s_C1R, remap<C1, s16>)
AXOI_EXPORT(axoiRemap_16s_C3R, remap<C3, s16>)
AXOI_EXPORT(axoiRemap_16s_C4R, remap<C4, s16>)
AXOI_EXPORT(axoiRemap_16u_AC4R, remap<AC4, u16>)
AXOI_EXPORT(axoiRemap_16u_C1R, remap<C1, u16>)
AXOI_EXPORT(axoiRemap_16u_C3R, remap<C3, u16>)
AXOI_EXPORT(axoiRemap_16u_C4R, remap<C4, u16>)
AXOI_EXPORT(axoiRemap_32f_AC4R, remap<AC4, float>)
AXOI_EXPORT(axoiRemap_32f_C1R, remap<C1, float>)
AXOI_EXPORT(axoiRemap_32f_C3R, remap<C3, float>)
AXOI_EXPORT(axoiRemap_32f_C4R, remap<C4, float>)
AXOI_EXPORT(axoiRemap_64f_AC4R, remap<AC4, double>)
AXOI_EXPORT(axoiRemap_64f_C1R, remap<C1, double>)
AXOI_EXPORT(axoiRemap_64f_C3R, remap<C3, double>)
AXOI_EXPORT(axoiRemap_64f_C4R, remap<C4, double>)
AXOI_EXPORT(axoiRemap_8u_AC4R, remap<AC4, u8>)
AXOI_EXPORT(axoiRemap_8u_C1R, remap<C1, u8>)
AXOI_EXPORT(axoiRemap_8u_C3R, remap<C3, u8>)
AXOI_EXPORT(axoiRemap_8u_C4R, remap<C4, u8>)
