#include <cmath>

#include "axoi/transform.h"
#include "core/export.h"
#include "transform/Spectra.h"

using namespace own;

namespace {

/// Pairs of real and imaginary pixels, side by side. Every product is rounded as ownMul_32fc does it.
template <Layout L, int tile, bool conjugate>
struct SpectrumProduct {
    void operator()(float *dst, const float *a, const float *b) const
    {
        if constexpr (L.stored == 1) {
            const auto x = (__m256)load(a), y = (__m256)load(b), re = _mm256_moveldup_ps(y), im = _mm256_movehdup_ps(y),
                       turned = _mm256_permute_ps(x, 0xB1) * im;
            store(dst, (Vec<float>)(conjugate ? _mm256_fmsubadd_ps(x, re, turned) : _mm256_fmaddsub_ps(x, re, turned)));
        } else if constexpr (L.stored == 4) {
            const auto part = [](const float *p) { return L.used < 4 ? three(p) : _mm_loadu_ps(p); };
            const auto [re, im] = product(part(a), part(a + 4), part(b), part(b + 4));
            store(dst, (Vec<float>)_mm256_set_m128(im, re)); // at once, since it may be loaded again
        } else {
            const auto second = [](const float *p) { return _mm_permute_ps(_mm_loadu_ps(p + 2), 0xF9); };
            for (int i = 0; i < tile; i += 6) {
                const auto [re, im] = product(three(a + i), second(a + i), three(b + i), second(b + i));
                _mm_storeu_ps(dst + i, _mm_insert_ps(re, im, 0x30));
                _mm_storel_pi((__m64 *)(dst + i + 4), _mm_permute_ps(im, 0x09));
            }
        }
    }

private:
    /// Three channels and the last one again, so that what follows them raises no exception.
    static __m128 three(const float *p) { return _mm_permute_ps(_mm_loadu_ps(p), 0xA4); }

    struct Channels {
        __m128 re, im;
    };
    static Channels product(__m128 aRe, __m128 aIm, __m128 bRe, __m128 bIm)
    {
        if (conjugate) return {_mm_fmadd_ps(aRe, bRe, aIm * bIm), _mm_fmsub_ps(aIm, bRe, aRe * bIm)};
        return {_mm_fmsub_ps(aRe, bRe, aIm * bIm), _mm_fmadd_ps(aIm, bRe, aRe * bIm)};
    }
};

} // namespace

template <Layout L, bool conjugate>
Status own::multiplyPacked(const float *a, s32 aStep, const float *b, s32 bStep, float *dst, s32 dstStep,
                           ImageSize size)
{
    if (Status bad = firstOf(notNull(a, b, dst), positive(aStep, bStep, dstStep), notEmpty(size))) return bad;
    constexpr int C = L.stored, tile = C == 3 ? 24 : 8;
    const ptrdiff_t width = size.width, height = size.height, pairs = (width - 1) / 2;
    if (pairs)
        walk<L, tile>(Area{2 * pairs, height}, SpectrumProduct<L, tile, conjugate>{}, Rows{dst + C, dstStep},
                      Rows{a + C, aStep}, Rows{b + C, bStep});
    for (ptrdiff_t x = 0; x < width; x += width % 2 ? width : std::max<ptrdiff_t>(width - 1, 1)) // the packed columns
        for (int c = 0; c < L.used; ++c) {
            const Rows<const float> from{a + x * C + c, aStep}, by{b + x * C + c, bStep};
            const Rows<float> to{dst + x * C + c, dstStep};
            const auto real = [&](ptrdiff_t y) { put(to(y), get(from(y)) * get(by(y))); };
            real(0);
            for (ptrdiff_t y = 1; y + 1 < height; y += 2) {
                const float aRe = get(from(y)), aIm = get(from(y + 1)), bRe = get(by(y)), bIm = get(by(y + 1)),
                            sign = conjugate ? 1 : -1;
                put(to(y), std::fma(aRe, bRe, sign * (aIm * bIm)));
                put(to(y + 1), std::fma(aIm, bRe, -sign * (aRe * bIm)));
            }
            if (height % 2 == 0) real(height - 1);
        }
    return StatusOk;
}

AXOI_EXPORT(axoiMulPackConj_32f_AC4IR, multiplyPacked<AC4, true>)
AXOI_EXPORT(axoiMulPackConj_32f_AC4R, multiplyPacked<AC4, true>)
AXOI_EXPORT(axoiMulPackConj_32f_C1IR, multiplyPacked<C1, true>)
AXOI_EXPORT(axoiMulPackConj_32f_C1R, multiplyPacked<C1, true>)
AXOI_EXPORT(axoiMulPackConj_32f_C3IR, multiplyPacked<C3, true>)
AXOI_EXPORT(axoiMulPackConj_32f_C3R, multiplyPacked<C3, true>)
AXOI_EXPORT(axoiMulPackConj_32f_C4IR, multiplyPacked<C4, true>)
AXOI_EXPORT(axoiMulPackConj_32f_C4R, multiplyPacked<C4, true>)
AXOI_EXPORT(axoiMulPack_32f_AC4IR, multiplyPacked<AC4, false>)
AXOI_EXPORT(axoiMulPack_32f_AC4R, multiplyPacked<AC4, false>)
AXOI_EXPORT(axoiMulPack_32f_C1IR, multiplyPacked<C1, false>)
AXOI_EXPORT(axoiMulPack_32f_C1R, multiplyPacked<C1, false>)
AXOI_EXPORT(axoiMulPack_32f_C3IR, multiplyPacked<C3, false>)
AXOI_EXPORT(axoiMulPack_32f_C3R, multiplyPacked<C3, false>)
AXOI_EXPORT(axoiMulPack_32f_C4IR, multiplyPacked<C4, false>)
AXOI_EXPORT(axoiMulPack_32f_C4R, multiplyPacked<C4, false>)
