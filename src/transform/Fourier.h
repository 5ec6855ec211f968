#pragma once

#include <algorithm>

#include "core/scratch.h"
#include "transform/FourierLanes.h"

/// Fourier transforms of one sequence of any length: forward with exp(-2 pi i j k / n), inverse with exp(+2 pi i j k /
/// n).
namespace own {

enum class Domain { Complex, Real };
enum class Direction { Forward, Inverse };

/// The order of a real sequence's spectrum R0, R1 + i I1, R2 + i I2, ... up to half its length: what follows mirrors
/// it. The first imaginary part is 0, and so is the last one of an even length.
enum class SpectrumOrder {
    Pack,    // R0, R1, I1, R2, I2, ..., and for an even length the last real part: as many values as the sequence
    Perm,    // the same, but the last real part of an even length comes second
    Default, // all complex values, zeros included: one value more, and for an even length two
};

/// What the transforms of one length need. It begins a block of memory that also holds its tables, and may be moved.
struct FourierPlan {
    float forwardScale, inverseScale; // factors of the results; 1 at first

    s32 length;            // of the sequence
    s32 n;                 // the complex values to transform: the length, or half of an even one of a real sequence
    s32 lanes, run;        // n is their product: a sequence is cut into `lanes` interleaved ones of `run` values
    s32 passes, radix[20]; // run is the product of these. No passes: the transform is a convolution with a chirp

    // Tables, by their distance in bytes from here.
    u32 roots[20];            // for each pass
    u32 order, place;         // s32[run]: which value of its lane a block holds before the passes, and the reverse
    u32 joint;                // the twiddles that join the lanes
    u32 fold;                 // the roots that make a real spectrum from a complex one of half the length
    u32 chirp, filter, inner; // for the convolution: also its plan

    float scale(Direction d) const { return d == Direction::Forward ? forwardScale : inverseScale; }

    /// Where the block with value i stands before the passes.
    ptrdiff_t blockOf(ptrdiff_t i) const
    {
        return ptrdiff_t{run} * (u32(i) % u32(lanes)) + table<s32>(place)[u32(i) / u32(lanes)];
    }

    template <class T>
    const T *table(u32 distance) const
    {
        return (const T *)((const char *)this + distance);
    }
};

/// The bytes of a plan with its tables, and of the work buffer that each call needs. Both begin at a multiple of 64.
s64 planBytes(s32 length, Domain);
s64 workBytes(s32 length, Domain);

/// The work buffer is needed only meanwhile.
FourierPlan &makePlan(void *memory, s32 length, Domain, void *work);

/// Where the sequence lies that comes next: in two runs of n floats each. A transform has them fetched meanwhile, since
/// the order in which the next one reads them would keep it waiting for memory.
struct Next {
    const float *a = nullptr, *b = nullptr;
};

constexpr bool isPower(s32 length) { return !(length & (length - 1)); } // of two

/// Of an image with so many strips of columns, how many the work buffer has room for. The sizes of buffers for
/// short columns are contract.
inline constexpr int mostStrips = 8;
constexpr bool isLong(s32 length) { return length > 1024; }
constexpr s64 stripsInBuffer(s32 length, s64 strips) { return isLong(length) ? std::min<s64>(strips, mostStrips) : 1; }

/// Complex values, real part first. dst may be src.
void transform(const FourierPlan &, const float *src, float *dst, float *work, Direction, Next = {});

/// Between a real sequence and its spectrum. dst may be src.
void realForward(const FourierPlan &, const float *src, float *dst, float *work, SpectrumOrder = SpectrumOrder::Pack);
void realInverse(const FourierPlan &, const float *src, float *dst, float *work, SpectrumOrder = SpectrumOrder::Pack);

/// Complex values with separate real and imaginary parts, forward to interleaved ones and back. The buffer has room for
/// n values at least.
void transformFromPlanes(const FourierPlan &, const float *re, const float *im, float *dst, float *work, Next);
void transformToPlanes(const FourierPlan &, float *src, float *re, float *im, float *work, Next); // src is lost

/// Deals the first Used of every C channels of n pixels to planes of n values.
template <int C, int Used = C>
[[gnu::noinline]] void toPlanes(const float *__restrict pixels, float *__restrict planes, ptrdiff_t n)
{
    for (ptrdiff_t i = 0; i < n; ++i)
#pragma GCC unroll 4
        for (int c = 0; c < Used; ++c) put(planes + c * n + i, get(pixels + C * i + c));
}
/// And back, from planes that lie `distance` values apart.
template <int C, int Used = C>
[[gnu::noinline]] void fromPlanes(const float *__restrict planes, float *__restrict pixels, ptrdiff_t n,
                                  ptrdiff_t distance)
{
    for (ptrdiff_t i = 0; i < n; ++i)
#pragma GCC unroll 4
        for (int c = 0; c < Used; ++c) put(pixels + C * i + c, get(planes + c * distance + i));
}

} // namespace own
