/*
 * Benchmarks scaling with the constants 1.5 and -20, within one element type and between two.
 */
#include "axoi/datamove.h"
#include "bench.h"

using namespace bench;

template <class S, class D>
static Bench scaled(std::string name, AccuracyHint hint,
                    Status (*scale)(const S *, int32_t, double, double, D *, int32_t, ImageSize, AccuracyHint))
{
    // Bytes per pixel follow from the types: 8u32f reads 1 and writes 4.
    return {name + (hint == AccuracyHintHigh ? ", accurate" : ""), {sizeof(S), sizeof(D)}, [=](ImageSize size) {
                return [=, src = Picture<S>(size), dst = Picture<D>(size)] {
                    scale(src.first, src.step, 1.5, -20, dst.first, dst.step, size, hint);
                };
            }};
}
// Lists a function without and with the accuracy hint; the suffix keeps the two names apart.
#define BOTH(name) scaled(#name, AccuracyHintNone, name), scaled(#name, AccuracyHintHigh, name)

static const Bench all[] = {BOTH(axoiScaleC_8u_C1R),    BOTH(axoiScaleC_8u16u_C1R), BOTH(axoiScaleC_16s_C1R),
                            BOTH(axoiScaleC_8u32f_C1R), BOTH(axoiScaleC_32f8u_C1R), BOTH(axoiScaleC_32f_C1R)};
