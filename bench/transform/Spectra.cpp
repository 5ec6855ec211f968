/*
 * Times functions on packed spectra and on pictures of complex values. Two templates turn a
 * library function into a bench: one for products of two pictures, one for conversions from a
 * source to a destination. Both allocate their pictures when they are given a size, and the
 * function they return only makes the call.
 */
#include "axoi/transform.h"
#include "bench.h"

using namespace bench;

template <class F>
static Bench product(const char *name, int channels, F multiply)
{
    // Two sources of 4-byte floats are read for one that is written, so three channels count as 24
    // bytes in and 12 out.
    return {name, {8. * channels, 4. * channels}, [=](ImageSize size) {
                return [=, a = Picture<float>(size, channels), b = Picture<float>(size, channels),
                        dst = Picture<float>(size, channels)] {
                    multiply(a.first, a.step, b.first, b.step, dst.first, dst.step, size);
                };
            }};
}
static const Bench products[] = {
    product("axoiMulPack_32f_C1R", 1, axoiMulPack_32f_C1R), product("axoiMulPack_32f_C3R", 3, axoiMulPack_32f_C3R),
    product("axoiMulPack_32f_C4R", 4, axoiMulPack_32f_C4R), product("axoiMulPack_32f_AC4R", 4, axoiMulPack_32f_AC4R)};

/// Complex pixels are pairs of floats here.
using P = const Picture<float> &;
// Here the argument lists differ, so run is a small lambda that puts the same arguments in the
// order its function wants. from and to count floats, not complex values: 6 to 3 is three complex
// channels to three real ones.
template <class F>
static Bench values(const char *name, int from, int to, F run)
{
    return {name, {4. * from, 4. * to}, [=](ImageSize size) {
                return [=, src = Picture<float>(size, from), dst = Picture<float>(size, to), buffer = randomBytes(8)] {
                    run(src, dst, size, static_cast<uint8_t *>(buffer.get()));
                };
            }};
}
static const Complex32f *complexes(P p) { return reinterpret_cast<const Complex32f *>(p.first); }
static Complex32f *results(P p) { return reinterpret_cast<Complex32f *>(p.first); }

static const Bench forms[] = {
    values("axoiMagnitude_32fc32f_C1R", 2, 1,
           [](P s, P d, ImageSize size, uint8_t *) {
               axoiMagnitude_32fc32f_C1R(complexes(s), s.step, d.first, d.step, size);
           }),
    values("axoiPhase_32fc32f_C1R", 2, 1,
           [](P s, P d, ImageSize size, uint8_t *) {
               axoiPhase_32fc32f_C1R(complexes(s), s.step, d.first, d.step, size);
           }),
    values("axoiPolarToCart_32fc_C1R", 2, 2,
           [](P s, P d, ImageSize size, uint8_t *) {
               // The source's two channels serve as two planes side by side: each row holds width
               // floats for the first input, then width for the second, so one step does for both.
               axoiPolarToCart_32fc_C1R(s.first, s.first + size.width, s.step, size, results(d), d.step);
           }),
    values("axoiMagnitudePack_32f_C1R", 1, 1,
           [](P s, P d, ImageSize size, uint8_t *buffer) {
               axoiMagnitudePack_32f_C1R(s.first, s.step, d.first, d.step, size, buffer);
           }),
    values("axoiMagnitudePack_32f_C3R", 3, 3,
           [](P s, P d, ImageSize size, uint8_t *buffer) {
               axoiMagnitudePack_32f_C3R(s.first, s.step, d.first, d.step, size, buffer);
           }),
    values("axoiPhasePack_32f_C1R", 1, 1,
           [](P s, P d, ImageSize size, uint8_t *buffer) {
               axoiPhasePack_32f_C1R(s.first, s.step, d.first, d.step, size, buffer);
           }),
    values("axoiPackToCplxExtend_32f32fc_C1R", 1, 2,
           [](P s, P d, ImageSize size, uint8_t *) {
               axoiPackToCplxExtend_32f32fc_C1R(s.first, size, s.step, results(d), d.step);
           }),
    values("axoiCplxExtendToPack_32fc32f_C1R", 2, 1,
           [](P s, P d, ImageSize size, uint8_t *) {
               axoiCplxExtendToPack_32fc32f_C1R(complexes(s), s.step, size, d.first, d.step);
           }),
    values("axoiCplxExtendToPack_32fc32f_C3R", 6, 3,
           [](P s, P d, ImageSize size, uint8_t *) {
               axoiCplxExtendToPack_32fc32f_C3R(complexes(s), s.step, size, d.first, d.step);
           }),
};
