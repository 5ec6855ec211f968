/*
 * Registers timings of copies: between interleaved layouts, between interleaved and planar images,
 * and under a mask. Each group has a template that states the traffic, allocates the pictures
 * during preparation and returns a closure with the single call to time. The macros supply the
 * function's name as text, and the static arrays trigger the registration.
 */
#include "axoi/datamove.h"
#include "bench.h"

using namespace bench;

// The signature shared by the unmasked interleaved copies, whatever their channel counts.
template <class T>
using Function = Status (*)(const T *, int32_t, T *, int32_t, ImageSize);

/// A pixel has `from` elements in the source and `to` in the destination.
template <class T>
static Bench copies(const char *name, Function<T> function, int from, int to)
{
    // The two directions are counted apart: axoiCopy_8u_C1C3R reads 1 byte and writes 3. Whole
    // pixels count even where a single channel is copied out, as in axoiCopy_8u_C3C1R.
    return Bench(name, {double(sizeof(T)) * from, double(sizeof(T)) * to}, [=](ImageSize size) {
        return [=, src = Picture<T>(size, from), dst = Picture<T>(size, to)] {
            function(src.first, src.step, dst.first, dst.step, size);
        };
    });
}
#define COPIES(name, from, to) copies(#name, name, from, to)

// The numbers follow the layouts in the names, source first, and the pictures are allocated from
// them. Too small a number would let the function run past a row.
static const Bench whole[] = {
    COPIES(axoiCopy_8u_C1R, 1, 1),    COPIES(axoiCopy_8u_C3R, 3, 3),     COPIES(axoiCopy_32f_C4R, 4, 4),
    COPIES(axoiCopy_8u_AC4R, 4, 4),   COPIES(axoiCopy_16s_AC4R, 4, 4),   COPIES(axoiCopy_32f_AC4R, 4, 4),
    COPIES(axoiCopy_8u_C3CR, 3, 3),   COPIES(axoiCopy_16s_C4CR, 4, 4),   COPIES(axoiCopy_8u_C1C3R, 1, 3),
    COPIES(axoiCopy_32f_C1C4R, 1, 4), COPIES(axoiCopy_8u_C3C1R, 3, 1),   COPIES(axoiCopy_16s_C4C1R, 4, 1),
    COPIES(axoiCopy_8u_C3AC4R, 3, 4), COPIES(axoiCopy_16s_C3AC4R, 3, 4), COPIES(axoiCopy_32f_C3AC4R, 3, 4),
    COPIES(axoiCopy_8u_AC4C3R, 4, 3), COPIES(axoiCopy_32f_AC4C3R, 4, 3),
};

// Splits an interleaved image into planes. The overload below does the opposite, and the type of
// the function pointer picks between them.
template <class T, int N>
static Bench planes(const char *name, Status (*function)(const T *, int32_t, T *const *, int32_t, ImageSize))
{
    return Bench(name, {double(sizeof(T)) * N, double(sizeof(T)) * N}, [=](ImageSize size) {
        return [=, src = Picture<T>(size, N), a = Picture<T>(size), b = Picture<T>(size), c = Picture<T>(size),
                d = Picture<T>(size)] {
            // Four planes exist even when N is 3, and the traffic counts N of them. They have the
            // same size and type, so the step of the first serves for all.
            T *const dst[] = {a.first, b.first, c.first, d.first};
            function(src.first, src.step, dst, a.step, size);
        };
    });
}
// Joins planes into an interleaved image, with the same bytes counted for reading as for writing.
template <class T, int N>
static Bench planes(const char *name, Status (*function)(const T *const *, int32_t, T *, int32_t, ImageSize))
{
    return Bench(name, {double(sizeof(T)) * N, double(sizeof(T)) * N}, [=](ImageSize size) {
        return [=, dst = Picture<T>(size, N), a = Picture<T>(size), b = Picture<T>(size), c = Picture<T>(size),
                d = Picture<T>(size)] {
            const T *const src[] = {a.first, b.first, c.first, d.first};
            function(src, a.step, dst.first, dst.step, size);
        };
    });
}
// T and N are given explicitly because N does not appear in the function's type and cannot be
// deduced.
#define PLANES(T, N, name) planes<T, N>(#name, name)

static const Bench planar[] = {
    PLANES(uint8_t, 3, axoiCopy_8u_C3P3R),  PLANES(uint8_t, 4, axoiCopy_8u_C4P4R),
    PLANES(int16_t, 3, axoiCopy_16s_C3P3R), PLANES(int16_t, 4, axoiCopy_16s_C4P4R),
    PLANES(float, 3, axoiCopy_32f_C3P3R),   PLANES(float, 4, axoiCopy_32f_C4P4R),
    PLANES(uint8_t, 3, axoiCopy_8u_P3C3R),  PLANES(uint8_t, 4, axoiCopy_8u_P4C4R),
    PLANES(int16_t, 3, axoiCopy_16s_P3C3R), PLANES(int16_t, 4, axoiCopy_16s_P4C4R),
    PLANES(float, 3, axoiCopy_32f_P3C3R),   PLANES(float, 4, axoiCopy_32f_P4C4R),
};

/// Masks select random pixels, or all pixels of random runs.
template <class T>
static Bench masked(const char *name, int channels, bool runs,
                    Status (*function)(const T *, int32_t, T *, int32_t, ImageSize, const uint8_t *, int32_t))
{
    // One byte of mask is read along with each pixel, so axoiCopy_8u_C3MR counts as 4 bytes read
    // and 3 written.
    const double pixel = double(sizeof(T)) * channels;
    return Bench(std::string(name) + (runs ? ", runs" : ", single pixels"), {pixel + 1, pixel}, [=](ImageSize size) {
        const Picture<uint8_t> mask(size);
        // For runs, i / 100 is the same for 100 bytes, and one bit of its product decides for them
        // all: bytes 0 to 99 are 0, 100 to 199 are 1, and 200 to 399 are 0 again. Runs carry on
        // from one row into the next. Otherwise the lowest bit of each random byte is kept.
        for (int64_t i = 0; i < int64_t{mask.step} * size.height; ++i)
            mask.first[i] = runs ? i / 100 * 2654435761 >> 20 & 1 : mask.first[i] & 1;
        // The mask is captured too, and the copy shares its memory, so the pattern is built once
        // and outlives preparation.
        return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels)] {
            function(src.first, src.step, dst.first, dst.step, size, mask.first, mask.step);
        };
    });
}
// Expands to two entries for a function, first with single pixels and then with runs; the suffix
// of the name tells them apart.
#define MASKED(name, channels) masked(#name, channels, false, name), masked(#name, channels, true, name)

// The number is the channel count of source and destination alike, 4 for both AC4MR and C4MR.
static const Bench selected[] = {
    MASKED(axoiCopy_8u_C1MR, 1),  MASKED(axoiCopy_8u_C3MR, 3),  MASKED(axoiCopy_32f_C1MR, 1),
    MASKED(axoiCopy_16s_C3MR, 3), MASKED(axoiCopy_32f_C3MR, 3), MASKED(axoiCopy_8u_AC4MR, 4),
    MASKED(axoiCopy_16s_C4MR, 4),
};
