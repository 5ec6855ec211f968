#pragma once

#include "core/checks.h"
#include "core/control.h"
#include "core/memory.h"
#include "core/walk.h"
#include "datamove/Mirror.h"
#include "transform/FourierLanes.h"

/// Complex pixels, and packed spectra as include/axoi/transform.h describes them. A complex value is two floats.
namespace own {

/// dst = a b for packed spectra, or a times the conjugate of b. dst may be a source.
template <Layout L, bool conjugate>
Status multiplyPacked(const float *a, s32 aStep, const float *b, s32 bStep, float *dst, s32 dstStep, ImageSize size);

/// For functions whose special values are nobody's fault.
inline FloatControl untrapped() { return {ExceptionMasks, ExceptionMasks, ControlBits | FlagBits}; }

/// Values go through arrays of so many on the stack.
inline constexpr int runLength = 256;

/// Makes a value of every frequency of a packed spectrum. Kind::of(values, results, n) does so for n complex ones, and
/// Kind::mirror(results, n) gives those of their conjugates, for the frequencies that aren't stored.
template <class Kind, int C>
void unfold(Rows<const float> src, Rows<typename Kind::Result> dst, ImageSize size)
{
    using Result = typename Kind::Result;
    const ptrdiff_t width = size.width, height = size.height, pairs = (width - 1) / 2;
    const bool far = streams((4 + s64{sizeof(Result)}) * C * width * height);
    for (ptrdiff_t y = 0; y < height; ++y) {
        constexpr ptrdiff_t most = runLength / C;
        for (ptrdiff_t k = 0; k < pairs; k += most) {
            const ptrdiff_t n = std::min(most, pairs - k);
            const float *values = src(y) + (1 + 2 * k) * C;
            Result *const to = dst(y) + (1 + k) * C, *const mirrored = dst(y ? height - y : 0) + (width - k - n) * C;
            if (far) { // processors don't see that the next row is in turn
                const ptrdiff_t bytes = n * C * ptrdiff_t{sizeof(Result)};
                fetchSoon((const char *)values + src.step, n * C * 8);
                fetchSoon((const char *)to + dst.step, bytes), fetchSoon((const char *)mirrored - dst.step, bytes);
            }
            float gathered[2 * runLength];
            if constexpr (C > 1) {
                for (ptrdiff_t i = 0; i < 2 * C * n; i += 2 * C)
                    for (int part = 0; part < 2 * C; ++part)
                        gathered[i + part] = get(values + i + part / 2 + part % 2 * C);
                values = gathered;
            }
            Result results[runLength];
            Kind::of(values, results, n * C);
            std::memcpy(to, results, std::size_t(n) * C * sizeof(Result));
            Kind::mirror(results, n * C);
            flipArray<C * sizeof(Result)>(results, mirrored, s32(n));
        }
    }
    // Frequency 0 lies down the first column, and half the width, if that is one, down the last.
    for (int half = 0; half < 2 - size.width % 2; ++half)
        for (int c = 0; c < C; ++c) {
            const ptrdiff_t from = half * (width - 1) * C + c, to = half * width / 2 * C + c;
            const auto set = [&](ptrdiff_t y, const float *re, const float *im) {
                float value[2]{};
                std::memcpy(value, re, 4);
                if (im) std::memcpy(value + 1, im, 4);
                Result result[1];
                Kind::of(value, result, 1);
                put(dst(y) + to, result[0]);
                if (!im) return;
                Kind::mirror(result, 1);
                put(dst(height - y) + to, result[0]);
            };
            set(0, src(0) + from, nullptr);
            for (ptrdiff_t y = 1; 2 * y < height; ++y) set(y, src(2 * y - 1) + from, src(2 * y) + from);
            if (height % 2 == 0) set(height / 2, src(height - 1) + from, nullptr);
        }
}

/// Unfolding needs no buffer, but its size, and that one is asked for, are contract.
template <class Kind, int C>
Status unfoldPacked(const float *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size), positive(srcStep, dstStep))) return bad;
    const FloatControl control = untrapped();
    unfold<Kind, C>({src, srcStep}, {dst, dstStep}, size);
    return StatusOk;
}
Status unfoldingBufferSize(s32 channels, ImageSize size, s32 *bytes);

} // namespace own
