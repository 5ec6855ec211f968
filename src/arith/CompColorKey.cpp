#include "arith/Composition.h"
#include "core/constant.h"
#include "core/export.h"

using namespace own;

namespace {

/// The pixels of y where those of x are the key. Pixels are integers of type P.
template <class P, class V>
V throughKey(V x, V y, P key)
{
    return (V)_mm256_blendv_epi8((__m256i)x, (__m256i)y, (__m256i)((Vec<P>)x == key));
}

/// Eight pixels of three bytes, or four of three 16-bit elements: 24 bytes, with room for a fourth channel in each.
struct ThreeInFour {
    s8 apart[2][2][16], together[2][16]; // [element size - 1]

    constexpr ThreeInFour() : apart{}, together{}
    {
        for (int size = 1; size <= 2; ++size)
            for (int i = 0; i < 16; ++i) {
                const int slot = 4 * size, pixel = 3 * size;
                const int from = i % slot < pixel ? i / slot * pixel + i % slot : -1;
                apart[size - 1][0][i] = s8(from);
                apart[size - 1][1][i] = s8(from < 0 ? -1 : from + 4); // of the last 16 bytes
                together[size - 1][i] = s8(i < 12 ? i / pixel * slot + i % pixel : -1);
            }
    }
    template <int size>
    Vec<u8> load(const void *p) const
    {
        const auto bytes = (const s8 *)p;
        return shuffle((Vec<u8>)halves(bytes, bytes + 8), (Vec<u8>)halves(apart[size - 1][0], apart[size - 1][1]));
    }
    template <int size>
    void store(void *p, Vec<u8> pixels) const
    {
        const auto packed = _mm256_permutevar8x32_epi32((__m256i)shuffle(pixels, (Vec<u8>)twice(together[size - 1])),
                                                        _mm256_setr_epi32(0, 1, 2, 4, 5, 6, 7, 7));
        std::memcpy(p, &packed, 24);
    }
};
constexpr ThreeInFour threeInFour;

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
            const Vec<u8> chosen = throughKey(threeInFour.load<bytes>(x), threeInFour.load<bytes>(y), pixel);
            threeInFour.store<bytes>(d, chosen);
        };
        walk<L, 24 / bytes>(size, pixels, to, first, second);
    } else {
        const auto pixels = [pixel](int, Vec<T> x, Vec<T> y) { return throughKey(x, y, pixel); };
        map<L>(size, pixels, to, first, second);
    }
    return StatusOk;
}

// ---- With constant alphas ----

/// As AlphaCompC computes it, but for single precision in all operations other than the first.
template <AlphaOp op>
Vec<u8> keyed(Vec<u8> x, u8 alpha, Vec<u8> y, u8 other)
{
    if constexpr (op == AlphaOpOver) return composed<op, Alphas::PixelConstants>(x, all(alpha), y, all(other));
    const float a = alpha, b = other, restOfA = 255 - a, restOfB = 255 - b;
    constexpr float square = 1 / 65025.f;
    const auto quarter = [=](Vec<s32> xs, Vec<s32> ys) {
        const Vec<float> x = toFloat(xs), y = toFloat(ys);
        if constexpr (op == AlphaOpIn) return rounded(a * square * b * x);
        else if constexpr (op == AlphaOpOut) return rounded(a * square * restOfB * x);
        else if constexpr (op == AlphaOpAtop) return rounded((x * (a * b) + y * (b * restOfA)) * square);
        else if constexpr (op == AlphaOpXor) return rounded((x * (a * restOfB) + y * (b * restOfA)) * square);
        else return rounded((x * a + y * b) * (1 / 255.f));
    };
    return widened<u8>(widened<s16>(quarter))(x, y);
}

Status composeThroughColour(const u8 *a, s32 aStep, u8 alpha, const u8 *b, s32 bStep, u8 other, u8 *dst, s32 dstStep,
                            ImageSize size, const u8 *key, AlphaOp op)
{
    if (Status bad = firstOf(notNull(a, b, dst, key), notEmpty(size), checkOperation(op, AlphaOpPlus))) return bad;
    const u32 pixel = get((const u32 *)key);
    withOperation<u8, AlphaOpPlus>(op, [&]<AlphaOp op>() {
        const auto pixels = [=](int, Vec<u8> x, Vec<u8> y, Vec<u8> old) { // alphas count in the key
            const auto isKey = (__m256i)((Vec<u32>)x == pixel);
            const auto colours = _mm256_blendv_epi8((__m256i)keyed<op>(x, alpha, y, other), (__m256i)y, isKey);
            return withAlpha<AC4>((Vec<u8>)colours, old);
        };
        const Rows to{dst, dstStep};
        map<C4>(size, pixels, to, Rows{a, aStep}, Rows{b, bStep}, Rows<const u8>(to));
    });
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
AXOI_EXPORT(axoiAlphaCompColorKey_8u_AC4R, composeThroughColour)
