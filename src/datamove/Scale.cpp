#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/convert.h"
#include "core/export.h"

using namespace own;

namespace {

Status check(const void *src, s32 srcStep, const void *dst, s32 dstStep, ImageSize size)
{
    return firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep));
}

template <class T>
inline constexpr auto top = std::make_unsigned_t<T>(u64{1} << (8 * sizeof(T) - 1));

/// The byte in every byte of the result. Signed types count from their smallest value.
template <class D>
struct RepeatedByte {
    auto operator()(const u8 *p) const
    {
        using U = std::make_unsigned_t<D>;
        return loadAs<U>(p) * U(U(-1) / 255) ^ (std::is_signed_v<D> ? top<D> : U{});
    }
};

template <Layout L, class D>
Status spread(const u8 *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = check(src, srcStep, dst, dstStep, size)) return bad;
    mapMixed<L>(size, RepeatedByte<D>{}, Rows{dst, dstStep}, Rows{src, srcStep});
    return StatusOk;
}

/// The highest byte of y * 255/256, rounded. For 128 values just below the middle between two results this gives the
/// upper one; all of them are in the lower half of the range, where the exact form rounds up a little later.
template <class S, bool exact>
struct Shrink {
    auto operator()(const S *p) const
    {
        using U = std::make_unsigned_t<S>;
        constexpr int bits = 8 * sizeof(S);
        const Vec<U> y = (Vec<U>)load(p) ^ (std::is_signed_v<S> ? top<S> : U{});
        constexpr U half = U{1} << (bits - 9);
        const Vec<U> rounding = exact ? (y >> (bits - 1)) + U(half - 1) : all(half);
        return (Vec<std::make_signed_t<S>>)((y - (y >> 8) + rounding) >> (bits - 8));
    }
};

template <Layout L, class S>
Status shrink(const S *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, AccuracyHint hint)
{
    if (Status bad = check(src, srcStep, dst, dstStep, size)) return bad;
    const Rows<u8> to{dst, dstStep};
    const Rows<const S> from{src, srcStep};
    if (hint == AccuracyHintHigh) mapMixed<L>(size, Shrink<S, true>{}, to, from);
    else mapMixed<L>(size, Shrink<S, false>{}, to, from);
    return StatusOk;
}

/// The range's length, unless there is none. Not inlined, so that it overflows as its caller has set the processor.
[[gnu::noinline]] Status measure(float least, float most, float &length)
{
    length = most - least;
    return failIf(std::islessequal(length, 0.0f), StatusEmptyValueRange);
}

/// Bytes to v * step + least. The alpha layout rounds once, the others twice.
template <bool fused>
struct FromBytes {
    Vec<float> step, least;

    Vec<float> operator()(const u8 *p) const
    {
        const auto v = loadAs<float>(p);
        return fused ? fma(v, step, least) : v * step + least;
    }
};

template <Layout L>
Status fromBytes(const u8 *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, float least, float most)
{
    float length;
    if (Status bad = firstOf(measure(least, most, length), check(src, srcStep, dst, dstStep, size))) return bad;
    mapMixed<L>(size, FromBytes<L.hasAlpha()>{all(length / 255), all(least)}, Rows{dst, dstStep}, Rows{src, srcStep});
    return StatusOk;
}

/// The alpha layout rounds twice, and to the nearest whatever the caller's mode; a NaN counts as the range's end, and
/// becomes 255. The others round once, in the caller's mode, and a NaN becomes 0.
template <bool alpha>
struct ToBytes {
    Vec<float> most, factor, offset;

    Vec<s32> operator()(const float *p) const
    {
        const auto v = load(p);
        return rounded(capped<u8>(alpha ? min(v, most) * factor + offset : fma(v, factor, offset)));
    }
};

template <Layout L>
Status toBytes(const float *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, float least, float most)
{
    const FloatControl quiet = quietControl(); // a range may be longer than any float
    float length;
    if (Status bad = firstOf(measure(least, most, length), check(src, srcStep, dst, dstStep, size))) return bad;
    const FloatControl control = integerControl(L.hasAlpha() ? u32{RoundNearest} : currentRounding());
    asm volatile("" : "+x"(length)); // keeps the compiler from dividing before the control has changed
    const float factor = 255 / length, offset = -(factor * least);
    mapMixed<L>(size, ToBytes<L.hasAlpha()>{all(most), all(factor), all(offset)}, Rows{dst, dstStep},
                Rows{src, srcStep});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiScale_16s8u_AC4R, shrink<AC4>)
AXOI_EXPORT(axoiScale_16s8u_C1R, shrink<C1>)
AXOI_EXPORT(axoiScale_16s8u_C3R, shrink<C3>)
AXOI_EXPORT(axoiScale_16s8u_C4R, shrink<C4>)
AXOI_EXPORT(axoiScale_16u8u_AC4R, shrink<AC4>)
AXOI_EXPORT(axoiScale_16u8u_C1R, shrink<C1>)
AXOI_EXPORT(axoiScale_16u8u_C3R, shrink<C3>)
AXOI_EXPORT(axoiScale_16u8u_C4R, shrink<C4>)
AXOI_EXPORT(axoiScale_32f8u_AC4R, toBytes<AC4>)
AXOI_EXPORT(axoiScale_32f8u_C1R, toBytes<C1>)
AXOI_EXPORT(axoiScale_32f8u_C3R, toBytes<C3>)
AXOI_EXPORT(axoiScale_32f8u_C4R, toBytes<C4>)
AXOI_EXPORT(axoiScale_32s8u_AC4R, shrink<AC4>)
AXOI_EXPORT(axoiScale_32s8u_C1R, shrink<C1>)
AXOI_EXPORT(axoiScale_32s8u_C3R, shrink<C3>)
AXOI_EXPORT(axoiScale_32s8u_C4R, shrink<C4>)
AXOI_EXPORT(axoiScale_8u16s_AC4R, spread<AC4>)
AXOI_EXPORT(axoiScale_8u16s_C1R, spread<C1>)
AXOI_EXPORT(axoiScale_8u16s_C3R, spread<C3>)
AXOI_EXPORT(axoiScale_8u16s_C4R, spread<C4>)
AXOI_EXPORT(axoiScale_8u16u_AC4R, spread<AC4>)
AXOI_EXPORT(axoiScale_8u16u_C1R, spread<C1>)
AXOI_EXPORT(axoiScale_8u16u_C3R, spread<C3>)
AXOI_EXPORT(axoiScale_8u16u_C4R, spread<C4>)
AXOI_EXPORT(axoiScale_8u32f_AC4R, fromBytes<AC4>)
AXOI_EXPORT(axoiScale_8u32f_C1R, fromBytes<C1>)
AXOI_EXPORT(axoiScale_8u32f_C3R, fromBytes<C3>)
AXOI_EXPORT(axoiScale_8u32f_C4R, fromBytes<C4>)
AXOI_EXPORT(axoiScale_8u32s_AC4R, spread<AC4>)
AXOI_EXPORT(axoiScale_8u32s_C1R, spread<C1>)
AXOI_EXPORT(axoiScale_8u32s_C3R, spread<C3>)
AXOI_EXPORT(axoiScale_8u32s_C4R, spread<C4>)
