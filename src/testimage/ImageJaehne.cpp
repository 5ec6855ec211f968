#include <cmath>
#include <limits>

#include "axoi/testimage.h"
#include "core/arraymath.h"
#include "core/checks.h"
#include "core/convert.h"
#include "core/export.h"
#include "testimage/Spread.h"

using namespace own;

namespace {

constexpr s32 most = 512;

/// Sine and cosine of one part of the phase: pi / (2 height) times the square of the distance to the middle of a side.
struct Waves {
    float sine[most], cosine[most];

    void compute(s32 first, s32 n, s32 side, s32 height)
    {
        for (s32 i = 0; i < n; ++i) {
            const double distance = (2 * double(first + i) - (side - 1)) / 2,
                         turns = distance * distance / (4. * height);
            sine[i] = float((turns - std::nearbyint(turns)) * (2 * M_PI));
        }
        std::fill(sine + n, sine + most, 0.f);
        mathSinCos_32f(sine, sine, cosine, most);
    }
};

/// The sine of a sum is sin a cos b + cos a sin b. Each row serves its mirror image, too.
template <Layout L, class T>
Status zonePlate(T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(dst), positive(dstStep), notEmpty(size))) return bad;
    constexpr bool whole = std::is_integral_v<T>, isSigned = whole && std::is_signed_v<T>;
    constexpr float amplitude = whole ? float(1 << (8 * sizeof(T) - 1 - isSigned)) : 0.5f,
                    middle = isSigned ? 0 : amplitude;
    const Rows rows{dst, dstStep};
    const Spread<L, T> spread;
    const s32 upper = size.height - size.height / 2;
    Waves columns, lines;
    for (ptrdiff_t x = 0; x < size.width; x += most) {
        const s32 n = s32(std::min<ptrdiff_t>(most, size.width - x));
        columns.compute(s32(x), n, size.width, size.height);
        for (s32 y = 0; y < upper; y += most) {
            const s32 m = std::min(most, upper - y);
            lines.compute(y, m, size.height, size.height);
            for (s32 i = 0; i < m; ++i) {
                const Vec<float> sine = all(lines.sine[i] * amplitude), cosine = all(lines.cosine[i] * amplitude);
                const auto values = [&](ptrdiff_t i) {
                    const auto v =
                        fma(load(columns.sine + i), cosine, fma(load(columns.cosine + i), sine, all(middle)));
                    if constexpr (!whole) return min(max(v, Vec<float>{}), all(1.f));
                    else return truncated((Vec<float>)_mm256_round_ps((__m256)capped<T>(v), _MM_FROUND_TO_NEAREST_INT));
                };
                T run[most];
#pragma GCC unroll 2
                for (s32 j = 0; j < n; j += lanes<T>) store(run + j, joined<T>(values, j));
                for (s32 row : {y + i, size.height - 1 - y - i})
                    spread({n, 1}, {rows(row) + x * L.stored, 0}, {run, 0});
            }
        }
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiImageJaehne_16s_AC4R, zonePlate<AC4>)
AXOI_EXPORT(axoiImageJaehne_16s_C1R, zonePlate<C1>)
AXOI_EXPORT(axoiImageJaehne_16s_C3R, zonePlate<C3>)
AXOI_EXPORT(axoiImageJaehne_16s_C4R, zonePlate<C4>)
AXOI_EXPORT(axoiImageJaehne_16u_AC4R, zonePlate<AC4>)
AXOI_EXPORT(axoiImageJaehne_16u_C1R, zonePlate<C1>)
AXOI_EXPORT(axoiImageJaehne_16u_C3R, zonePlate<C3>)
AXOI_EXPORT(axoiImageJaehne_16u_C4R, zonePlate<C4>)
AXOI_EXPORT(axoiImageJaehne_32f_AC4R, zonePlate<AC4>)
AXOI_EXPORT(axoiImageJaehne_32f_C1R, zonePlate<C1>)
AXOI_EXPORT(axoiImageJaehne_32f_C3R, zonePlate<C3>)
AXOI_EXPORT(axoiImageJaehne_32f_C4R, zonePlate<C4>)
AXOI_EXPORT(axoiImageJaehne_8u_AC4R, zonePlate<AC4>)
AXOI_EXPORT(axoiImageJaehne_8u_C1R, zonePlate<C1>)
AXOI_EXPORT(axoiImageJaehne_8u_C3R, zonePlate<C3>)
AXOI_EXPORT(axoiImageJaehne_8u_C4R, zonePlate<C4>)
