#pragma once

#include "core/scratch.h"
#include "transform/Fourier.h"

/// Orthonormal cosine transforms of one sequence of any length: forward the sum over j of x(j) cos(pi (2j + 1) k / 2N),
/// inverse its transposition.
namespace own {

/// What the transforms of one length need. It begins a block of memory that also holds its tables, and may be moved.
struct CosinePlan {
    s32 length;
    float first, others; // factors of frequency 0, and of the others where no table holds them
    u32 fourier;         // the distance in bytes of a FourierPlan; 0: short sequences are summed up as defined

    /// Whether several rows are transformed at once.
    bool byRows() const { return !fourier || length % 2; }
    const float *table() const { return (const float *)((const char *)this + 64); }
    const FourierPlan &plan() const { return *(const FourierPlan *)((const char *)this + fourier); }
};

/// The bytes of a plan with its tables, of the memory that is needed to make it, and of the work buffer of a call; and
/// what comes on top of that for rows, and for each strip of eight columns. Those of lengths below 36 and of powers of
/// two up to 1024 are contract.
struct CosineSizes {
    s64 plan, init, work, rows, strip;
};
CosineSizes cosineSizes(s32 length);

/// `memory` begins at a multiple of 64.
void makeCosinePlan(void *memory, s32 length, void *init);

/// A row of an even length; dst may be src. The work buffer begins at a multiple of 64.
void transformRow(const CosinePlan &, Direction, const float *src, float *dst, float *work);

/// The columns of an image in place. An alpha channel stays as it is.
void transformColumns(const CosinePlan &, Direction, Rows<float> image, ptrdiff_t width, Layout, float *work);

/// Up to sixteen rows of a short or odd length, whose elements are `channels` apart.
void transformManyRows(const CosinePlan &, Direction, Rows<const float> src, Rows<float> dst, int rows, int channels,
                       float *work);

} // namespace own
