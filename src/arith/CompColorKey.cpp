#include "axoi/arith.h"
#include "core/checks.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/walk.h"

using namespace own;

namespace {

/// The pixels of y where those of x are the key. Pixels are integers of type P.
template <class P, class V>
V throughKey(V x, V y, P key)
{
    return (V)_mm256_blendv_epi8((__m256i)x, (__m256i)y, (__m256i)((Vec<P>)x == key));
}

/// Pixels of three channels, which are 24 bytes, with room for a fourth one.
template <class T>
Vec<T> loadWithFourth(const T *p)
{
    // The upper half begins 4 bytes early, so that nothing behind the pixels is read.
    const auto order = sizeof(T) == 1 ? _mm256_setr_epi8(0, 1, 2, -1, 3, 4, 5, -1, 6, 7, 8, -1, 9, 10, 11, -1, 4, 5, 6,
                                                         -1, 7, 8, 9, -1, 10, 11, 12, -1, 13, 14, 15, -1)
                                      : _mm256_setr_epi8(0, 1, 2, 3, 4, 5, -1, -1, 6, 7, 8, 9, 10, 11, -1, -1, 4, 5, 6,
                                                         7, 8, 9, -1, -1, 10, 11, 12, 13, 14, 15, -1, -1);
    return (Vec<T>)shuffle((Vec<u8>)halves(p, p + 8 / sizeof(T)), (Vec<u8>)order);
}

template <class T>
void storeWithoutFourth(T *p, Vec<T> pixels)
{
    const auto order = sizeof(T) == 1 ? _mm_setr_epi8(0, 1, 2, 4, 5, 6, 8, 9, 10, 12, 13, 14, -1, -1, -1, -1)
                                      : _mm_setr_epi8(0, 1, 2, 3, 4, 5, 8, 9, 10, 11, 12, 13, -1, -1, -1, -1);
    const auto together = (__m256i)shuffle((Vec<u8>)pixels, (Vec<u8>)_mm256_broadcastsi128_si256(order));
    const auto first = _mm256_permutevar8x32_epi32(together, _mm256_setr_epi32(0, 1, 2, 4, 5, 6, 7, 7));
    std::memcpy(p, &first, 24);
}

template <Layout L, class T, class Key>
Status throughColour(const T *a, s32 aStep, const T *b, s32 bStep, T *dst, s32 dstStep, ImageSize size, Key colour)
{
    const T *const key = addressOf(colour);
    if (Status bad = firstOf(notNull(a, b, dst, key), notEmpty(size), positive(aStep, bStep, dstStep))) return bad;
    constexpr int bytes = sizeof(T);
    using P = std::conditional_t<L.stored == 1, T, std::conditional_t<bytes == 1, u32, u64>>;
    P pixel{};
    std::memcpy(&pixel, key, std::size_t(L.stored) * bytes);
    const Rows to{dst, dstStep};
    const Rows first{a, aStep}, second{b, bStep};
    if constexpr (L.stored == 3) {
        const auto pixels = [pixel](T *d, const T *x, const T *y) {
            storeWithoutFourth(d, throughKey(loadWithFourth(x), loadWithFourth(y), pixel));
        };
        walk<L, 24 / bytes>(size, pixels, to, first, second);
    } else {
        const auto pixels = [pixel](int, Vec<T> x, Vec<T> y) { return throughKey(x, y, pixel); };
        map<L>(size, pixels, to, first, second);
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiCompColorKey_16s_C1R, throughColour<C1>)
AXOI_EXPORT(axoiCompColorKey_16s_C3R, throughColour<C3>)
AXOI_EXPORT(axoiCompColorKey_16s_C4R, throughColour<C4>)
AXOI_EXPORT(axoiCompColorKey_16u_C1R, throughColour<C1>)
AXOI_EXPORT(axoiCompColorKey_16u_C3R, throughColour<C3>)
AXOI_EXPORT(axoiCompColorKey_16u_C4R, throughColour<C4>)
AXOI_EXPORT(axoiCompColorKey_8u_C1R, throughColour<C1>)
AXOI_EXPORT(axoiCompColorKey_8u_C3R, throughColour<C3>)
AXOI_EXPORT(axoiCompColorKey_8u_C4R, throughColour<C4>)
