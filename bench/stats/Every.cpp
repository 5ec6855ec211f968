/*
 * Benchmarks pixelwise minimum, maximum and median over several images. `inPlace` covers the
 * functions whose second image is both operand and result; those with a separate destination are
 * written out in the table.
 */
#include <axoi/stats.h>

#include "bench.h"

using namespace bench;

namespace {

template <class T>
Bench inPlace(const char *name, Status (*function)(const T *, int32_t, T *, int32_t, ImageSize), int channels)
{
    // The destination is read as well as written, so four 8-bit channels count as 8 bytes in and 4
    // out.
    const double bytes = sizeof(T) * channels;
    return Bench(name, {2 * bytes, bytes}, [=](ImageSize size) {
        return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels)] {
            function(src.first, src.step, dst.first, dst.step, size);
        };
    });
}

const Bench all[] = {
    inPlace("axoiMinEvery_8u_C1IR", axoiMinEvery_8u_C1IR, 1),
    inPlace("axoiMaxEvery_8u_AC4IR", axoiMaxEvery_8u_AC4IR, 4),
    inPlace("axoiMaxEvery_16s_C3IR", axoiMaxEvery_16s_C3IR, 3),
    inPlace("axoiMinEvery_32f_C1IR", axoiMinEvery_32f_C1IR, 1),
    Bench("axoiMaxEvery_8u_C1R", {2, 1},
          [](ImageSize size) {
              return [=, a = Picture<uint8_t>(size), b = Picture<uint8_t>(size), dst = Picture<uint8_t>(size)] {
                  axoiMaxEvery_8u_C1R(a.first, a.step, b.first, b.step, dst.first, dst.step, size);
              };
          }),
    Bench("axoiMedian_8u_P3C1R", {3, 1},
          [](ImageSize size) {
              return [=, a = Picture<uint8_t>(size), b = Picture<uint8_t>(size), c = Picture<uint8_t>(size),
                      dst = Picture<uint8_t>(size)] {
                  // The function takes one step for all planes; `a.step` serves because the three
                  // pictures have the same size and type.
                  const uint8_t *const planes[] = {a.first, b.first, c.first};
                  axoiMedian_8u_P3C1R(planes, a.step, dst.first, dst.step, size);
              };
          }),
};

} // namespace
