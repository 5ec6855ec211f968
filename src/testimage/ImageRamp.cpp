#include "axoi/testimage.h"
#include "core/checks.h"
#include "core/convert.h"
#include "core/export.h"
#include "datamove/Set.h"
#include "testimage/Ramp.h"
#include "testimage/Spread.h"

using namespace own;

namespace {

/// v, rounded half away from 0 as a sum in single precision does it, for joined. 0 for a NaN.
template <class T>
auto awayFromZero(Vec<float> v)
{
    if constexpr (std::is_same_v<T, float>) return v;
    else {
        constexpr float least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
        v = min(max((Vec<float>)((Vec<s32>)v & (v <= std::numeric_limits<float>::infinity())), all(least)), all(most));
        const auto sign = (Vec<s32>)v & (std::is_signed_v<T> ? s32(0x80000000) : 0);
        return truncated(v + (Vec<float>)(sign | (Vec<s32>)all(0.5f)));
    }
}
/// The same for one value.
template <class T>
T valueOf(float v)
{
    return joined<T>([=](ptrdiff_t) { return awayFromZero<T>(all(v)); }, 0)[0];
}

template <Layout L, class T>
void fillPixels(Rows<T> rows, ImageSize size, T value)
{
    const T pixel[] = {value, value, value, value};
    setPixels<L>(size, rows, pixel);
}

template <Layout L, class T>
void rampAlongX(Rows<T> rows, ImageSize size, float offset, float slope)
{
    if (slope == 0 && std::is_integral_v<T>) return fillPixels<L>(rows, size, valueOf<T>(offset));
    if constexpr (L.hasAlpha()) { // anew after each run
        constexpr s32 most = 1024 / sizeof(T);
        const Spread<L, T> spread;
        T run[most];
        for (ptrdiff_t x = 0; x < size.width; x += most) {
            const s32 n = s32(std::min<ptrdiff_t>(most, size.width - x));
            rampRow(run, n, offset, slope);
            spread({n, size.height}, {rows(0) + x * L.stored, rows.step}, {run, 0});
            offset = std::fma(float(n), slope, offset);
        }
    } else {
        T *const first = rows(0);
        rampRow(first, size.width, offset, slope);
        if constexpr (L.stored > 1)
            for (ptrdiff_t x = size.width - 1; x >= 0; --x) {
                const T value = get(first + x);
                for (int c = 0; c < L.stored; ++c) put(first + x * L.stored + c, value);
            }
        if (size.height > 1) copyPixels<L>({size.width, size.height - 1}, Rows{rows(1), rows.step}, {first, 0});
    }
}

template <Layout L, class T>
void rampAlongBoth(Rows<T> rows, ImageSize size, float offset, float slope)
{
    constexpr s32 most = 512;
    const Spread<L, T> spread;
    float columns[most];
    T run[most];
    for (ptrdiff_t x = 0; x < size.width; x += most) {
        const s32 n = s32(std::min<ptrdiff_t>(most, size.width - x));
        for (s32 i = 0; i < n; ++i) columns[i] = float(s32(x) + i);
        std::fill(columns + n, columns + most, 0.f);
        for (s32 y = 0; y < size.height; ++y) {
            const auto values = [&, row = all(float(y))](ptrdiff_t i) {
                return awayFromZero<T>(fma(all(slope), load(columns + i) * row, all(offset)));
            };
            for (s32 i = 0; i < n; i += lanes<T>) store(run + i, joined<T>(values, i));
            spread({n, 1}, {rows(y) + x * L.stored, 0}, {run, 0});
        }
    }
}

template <Layout L, class T>
Status ramp(T *dst, s32 dstStep, ImageSize size, float offset, float slope, RampAxis axis)
{
    if (Status bad = firstOf(notNull(dst), positive(dstStep), notEmpty(size))) return bad;
    const Rows<T> rows = wholeElements(Rows{dst, dstStep});
    if (axis == RampAxisX) rampAlongX<L>(rows, size, offset, slope);
    else if (axis == RampAxisXY) rampAlongBoth<L>(rows, size, offset, slope);
    else if (axis == RampAxisY)
        for (s32 y = 0; y < size.height; ++y)
            fillPixels<L>(Rows{rows(y), 0}, {size.width, 1}, valueOf<T>(std::fma(slope, float(y), offset)));
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiImageRamp_16s_AC4R, ramp<AC4>)
AXOI_EXPORT(axoiImageRamp_16s_C1R, ramp<C1>)
AXOI_EXPORT(axoiImageRamp_16s_C3R, ramp<C3>)
AXOI_EXPORT(axoiImageRamp_16s_C4R, ramp<C4>)
AXOI_EXPORT(axoiImageRamp_16u_AC4R, ramp<AC4>)
AXOI_EXPORT(axoiImageRamp_16u_C1R, ramp<C1>)
AXOI_EXPORT(axoiImageRamp_16u_C3R, ramp<C3>)
AXOI_EXPORT(axoiImageRamp_16u_C4R, ramp<C4>)
AXOI_EXPORT(axoiImageRamp_32f_AC4R, ramp<AC4>)
AXOI_EXPORT(axoiImageRamp_32f_C1R, ramp<C1>)
AXOI_EXPORT(axoiImageRamp_32f_C3R, ramp<C3>)
AXOI_EXPORT(axoiImageRamp_32f_C4R, ramp<C4>)
AXOI_EXPORT(axoiImageRamp_8u_AC4R, ramp<AC4>)
AXOI_EXPORT(axoiImageRamp_8u_C1R, ramp<C1>)
AXOI_EXPORT(axoiImageRamp_8u_C3R, ramp<C3>)
AXOI_EXPORT(axoiImageRamp_8u_C4R, ramp<C4>)
