#pragma once

#include <limits>

#include "core/checks.h"
#include "transform/Fourier.h"

/// Fourier transforms of images: what FFT.cpp and DFT.cpp give names to, and what other families call. Cosine
/// transforms share the specification.
namespace own {

/// The first word of a specification. One whose making failed has none of these.
enum class SpecKind : s32 { FftComplex = 27, FftReal, DftComplex, DftReal, DctForward = 33, DctInverse };

/// What a specification begins with, at a multiple of 64 bytes within the caller's memory. The plans of its sides lie
/// at these distances from it; if they are alike, there is one.
struct SidesSpec {
    SpecKind kind;
    ImageSize size;
    u32 rows, columns;

    template <class Plan>
    const Plan &plan(u32 distance) const
    {
        return *(const Plan *)((const char *)this + distance);
    }
};

/// The bytes of a specification, of the memory that making it takes, and of the buffer that each transform takes. All
/// three may lie anywhere.
struct FourierSizes {
    Status give(s32 *specSize, s32 *initSize, s32 *workSize) const
    {
        if (std::max({spec, init, work}) > std::numeric_limits<s32>::max()) return StatusSizeOverflow;
        *specSize = s32(spec), *initSize = s32(init), *workSize = s32(work);
        return StatusOk;
    }
    s64 spec, init, work;
};

/// Those for one sequence, of which other specifications make up theirs.
FourierSizes sequenceSizes(s32 length, Domain);

/// The size query and the making of a specification. The pointers aren't null, but for `init`, and the size isn't
/// empty; the rest is checked.
Status getSizes(SpecKind, ImageSize, TransformNormFlag, s32 *spec, s32 *init, s32 *work);
Status makeSpec(SpecKind, ImageSize, TransformNormFlag, void *spec, void *init);

struct ImageTransform {
    SpecKind kind;
    Direction direction;
    Layout layout = C1; // of real images
};

/// Checks the arguments and transforms an image. dst may be src.
Status transformImage(const ImageTransform &, const void *src, s32 srcStep, void *dst, s32 dstStep, const void *spec,
                      void *work);

/// The forward transform of a real image with one channel, of which only the rows first .. end - 1 aren't zero. The
/// others aren't read.
Status transformBand(SpecKind, const void *src, s32 srcStep, void *dst, s32 dstStep, const void *spec, void *work,
                     s32 first, s32 end);

/// What transformImage does with a real image, of which each side has its plan. A single row has a real one.
void transformReal(Layout, Direction, ImageSize, const FourierPlan &rows, const FourierPlan &columns,
                   Rows<const float> src, Rows<float> dst, float *work);

/// The same as functions for names.
template <SpecKind Kind, Direction D, Layout L = C1>
Status image(const void *src, s32 srcStep, void *dst, s32 dstStep, const void *spec, u8 *work)
{
    return transformImage({Kind, D, L}, src, srcStep, dst, dstStep, spec, work);
}

} // namespace own
