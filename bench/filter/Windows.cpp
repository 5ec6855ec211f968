/*
 * Benchmarks the Bartlett and Hamming windows, plain and separable, on float and 8-bit pictures.
 */
#include <axoi/filter.h>

#include "bench.h"

using namespace bench;

// T cannot be deduced from a function passed as F, so WINDOW spells it out.
template <class T, class F>
static Bench window(const char *name, F function)
{
    return {name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
                int32_t bytes;
                // This one query sizes the buffer for all functions in the list, so a function
                // added there has to manage with that size.
                axoiWinBartlettGetBufferSize(ElementType8u, size, &bytes);
                return [=, src = Picture<T>(size), dst = Picture<T>(size), buffer = randomBytes(std::size_t(bytes))] {
                    function(src.first, src.step, dst.first, dst.step, size, static_cast<uint8_t *>(buffer.get()));
                };
            }};
}

#define WINDOW(T, name) window<T>(#name, name)
static const Bench benches[] = {
    WINDOW(float, axoiWinBartlettSep_32f_C1R), WINDOW(float, axoiWinBartlett_32f_C1R),
    WINDOW(float, axoiWinHamming_32f_C1R),     WINDOW(uint8_t, axoiWinHammingSep_8u_C1R),
    WINDOW(uint8_t, axoiWinBartlett_8u_C1R),   WINDOW(uint8_t, axoiWinHamming_8u_C1R),
};
#undef WINDOW
