/*
 * Registers timings of table lookups with linear interpolation, for several pixel types, layouts
 * and numbers of levels. Preparation builds the levels and values, asks for the size of the
 * specification, allocates it and initialises it, in that order. The timed closure then only
 * applies the finished specification to an image.
 */
#include <vector>

#include "axoi/arith.h"
#include "bench.h"

using namespace bench;

template <class T, class V>
static Bench tables(std::string name, ChannelLayout layout, ElementType type, int levels,
                    Status (*init)(InterpolationKind, ChannelLayout, ImageSize, const V *const *, const V *const *,
                                   const int32_t *, LutSpec *),
                    Status (*apply)(const T *, int32_t, T *, int32_t, ImageSize, const LutSpec *))
{
    const double bytes = layout * sizeof(T);
    // The number of levels goes into the name, since axoiLUT_32f_C1R is listed with both 4 and 64.
    return {name + " " + std::to_string(levels), {bytes, bytes}, [=](ImageSize size) {
                std::vector<V> x, y[4];
                for (int i = 0; i < levels; ++i) {
                    // Levels run evenly from 0 to 160, divided as integers even when V is float:
                    // four levels give 0, 53, 106 and 160. At least two levels are needed, as one
                    // would divide by zero.
                    x.push_back(V(160 * i / (levels - 1)));
                    // Values differ by channel and wrap at 256. With four levels, channel 0 gets
                    // 0, 77, 154 and 231, and channel 3 gets 3 more each time.
                    for (int c = 0; c < 4; ++c) y[c].push_back(V((i * 77 + c) % 256));
                }
                // Four tables are passed whatever the layout; the channels share their levels but
                // have their own values.
                const V *const l[] = {x.data(), x.data(), x.data(), x.data()}, *const v[] = {&y[0][0], &y[1][0],
                                                                                             &y[2][0], &y[3][0]};
                const int32_t counts[] = {levels, levels, levels, levels};
                int32_t specBytes;
                axoiLUT_GetSize(InterpolationLinear, type, layout, size, counts, &specBytes);
                const auto block = randomBytes(specBytes);
                const auto spec = static_cast<LutSpec *>(block.get());
                // Values come before levels. Both parameters have the same type, so the compiler
                // would not notice a swap.
                init(InterpolationLinear, layout, size, v, l, counts, spec);
                // Naming block in the body makes [=] capture it. It owns the memory that spec
                // points into, which would otherwise be freed when preparation ends.
                return [=, src = Picture<T>(size, layout), dst = Picture<T>(size, layout)] {
                    (void)block;
                    apply(src.first, src.step, dst.first, dst.step, size, spec);
                };
            }};
}
static const Bench all[] = {
    tables("axoiLUT_8u_C1R", 1, ElementType8u, 4, axoiLUT_Init_8u, axoiLUT_8u_C1R),
    tables("axoiLUT_8u_C3R", 3, ElementType8u, 4, axoiLUT_Init_8u, axoiLUT_8u_C3R),
    tables("axoiLUT_8u_C4R", 4, ElementType8u, 4, axoiLUT_Init_8u, axoiLUT_8u_C4R),
    tables("axoiLUT_16u_C1R", 1, ElementType16u, 4, axoiLUT_Init_16u, axoiLUT_16u_C1R),
    tables("axoiLUT_32f_C1R", 1, ElementType32f, 4, axoiLUT_Init_32f, axoiLUT_32f_C1R),
    tables("axoiLUT_32f_C1R", 1, ElementType32f, 64, axoiLUT_Init_32f, axoiLUT_32f_C1R),
    tables("axoiLUT_32f_C3R", 3, ElementType32f, 4, axoiLUT_Init_32f, axoiLUT_32f_C3R),
};
