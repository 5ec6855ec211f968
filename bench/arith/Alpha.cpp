/*
 * Registers timings of compositing two images, of premultiplying one, and of combining two by a
 * colour key. Each helper returns a Bench with a closure that allocates pictures for a given size
 * and hands back a second closure making one call. The static arrays exist so that the Bench
 * constructors run and enter the functions in the program's list.
 */
#include "axoi/arith.h"
#include "bench.h"

using namespace bench;

template <class T>
static Bench compose(std::string name, AlphaOp op,
                     Status (*run)(const T *, int32_t, const T *, int32_t, T *, int32_t, ImageSize, AlphaOp))
{
    // Bytes of one four-channel pixel. For 8u that is 4, so a composition reads 8 and writes 4;
    // for 32f it reads 32 and writes 16.
    const double bytes = 4 * sizeof(T);
    // The operator is appended as its number, which tells apart the entries that share a function.
    return {name + " " + std::to_string(op), {2 * bytes, bytes}, [=](ImageSize size) {
                // The pictures are made while this closure is built, so allocation and filling
                // stay outside the timed call.
                return [=, a = Picture<T>(size, 4), b = Picture<T>(size, 4), dst = Picture<T>(size, 4)] {
                    run(a.first, a.step, b.first, b.step, dst.first, dst.step, size, op);
                };
            }};
}
#define COMPOSE(type, op) compose("axoiAlphaComp_" #type "_AC4R", op, axoiAlphaComp_##type##_AC4R)
static const Bench compositions[] = {
    COMPOSE(8u, AlphaOpOver),  COMPOSE(8u, AlphaOpIn),          COMPOSE(8u, AlphaOpOverPremul),
    COMPOSE(16u, AlphaOpOver), COMPOSE(16u, AlphaOpOverPremul), COMPOSE(16s, AlphaOpOver),
    COMPOSE(32s, AlphaOpOver), COMPOSE(32f, AlphaOpOver),
};

template <class T>
static Bench premultiply(const char *name, Status (*run)(const T *, int32_t, T *, int32_t, ImageSize))
{
    return {name, {4. * sizeof(T), 4. * sizeof(T)}, [=](ImageSize size) {
                return [=, src = Picture<T>(size, 4), dst = Picture<T>(size, 4)] {
                    run(src.first, src.step, dst.first, dst.step, size);
                };
            }};
}
static const Bench products[] = {premultiply("axoiAlphaPremul_8u_AC4R", axoiAlphaPremul_8u_AC4R),
                                 premultiply("axoiAlphaPremul_16u_AC4R", axoiAlphaPremul_16u_AC4R)};

// Reads two images and writes one, so three channels count as 6 bytes read and 3 written.
static Bench keyed(const char *name, int channels,
                   Status (*run)(const uint8_t *, int32_t, const uint8_t *, int32_t, uint8_t *, int32_t, ImageSize,
                                 const uint8_t *))
{
    return {name, {2. * channels, double(channels)}, [=](ImageSize size) {
                return [=, a = Picture<uint8_t>(size, channels), b = Picture<uint8_t>(size, channels),
                        dst = Picture<uint8_t>(size, channels)] {
                    // One value for each of up to four channels.
                    const uint8_t key[] = {1, 2, 3, 4};
                    run(a.first, a.step, b.first, b.step, dst.first, dst.step, size, key);
                };
            }};
}
static const Bench keys[] = {keyed("axoiCompColorKey_8u_C3R", 3, axoiCompColorKey_8u_C3R),
                             keyed("axoiCompColorKey_8u_C4R", 4, axoiCompColorKey_8u_C4R)};
