#pragma once

#include <algorithm>
#include <cmath>

#include "axoi/geometry.h"
#include "core/checks.h"
#include "geometry/Quad.h"

namespace own {

enum WarpTag : u32 {
    WarpTagPlain = 0x4B617394,
    WarpTagLong = 0x4B617395, // made by a function whose name ends in L
    WarpTagPerspective = 0x4B617396,
    WarpTagPerspectiveLong = 0x4B617397
};
constexpr WarpTag warpTag(bool isLong) { return isLong ? WarpTagLong : WarpTagPlain; }

/// The columns of each row that a polygon covers. The spans lie behind the specification, at this distance.
struct WarpRows {
    s32 first = 0, last = -1;
    u32 spans = 0;
};

/// What a warp writes, and its map there and back.
struct WarpCover {
    /// The bytes that the queries count for the rows.
    s64 rowsSize() const
    {
        const auto size = [](const Coverage &covered) { return covered.any() ? 8 * s64{covered.rows()} + 16 : 24; };
        return size(inner) + (hasOuter ? size(outer) : 0);
    }

    Status status = StatusOk;
    Matrix forward{}, backward{};
    Coverage inner, outer; // as in the specification
    bool hasOuter = false;
};

} // namespace own

/// What an Init writes into the caller's block, from the next multiple of 8 bytes on.
struct alignas(8) WarpSpec {
    own::u32 tag = 0;
    ImageSize src{}, dst{};
    ImageRect srcRoi{}; // with whose first pixel calls begin
    QuadTransformKind transform = QuadTransformAffine;
    ElementType type = 0;
    InterpolationKind interpolation = 0;
    own::s32 channels = 0;
    BorderMode border = 0;
    own::u32 end = sizeof(WarpSpec); // of the tables
    double coeffs[9]{};              // from the destination to the source
    double valueB = 0, valueC = 0;   // of the cubics
    double constant[4]{};
    own::WarpRows inner;   // the pixels whose taps lie in the source
    own::WarpRows outer;   // and all that the source has a part in, where that makes a difference
    Status status = 0;     // of all calls
    bool shifts = false;   // by whole pixels: coeffs aren't used
    bool scales = false;   // each axis by itself
    own::u32 resizing = 0; // where a ResizeSpec does what it can of that
    ImagePoint resized{};  // and the first pixel that it makes
    bool smoothEdge = false, clockwise = false;
    bool finite = false; // of perspective warps: whether srcRoi ends the source
    own::s32 shift[2]{};
    own::Quad quad{}; // where the source's corners go

    own::Span span(const own::WarpRows &rows, own::s32 y) const
    {
        if (y < rows.first || y > rows.last) return {0, -1};
        return ((const own::Span *)((const char *)this + rows.spans))[y - rows.first];
    }
    /// Once the region and the kind of transform are there.
    void add(const own::WarpCover &cover);
};

namespace own {

constexpr s32 warpRecord = 312; // for which the queries leave room
static_assert(sizeof(WarpSpec) + 7 <= warpRecord);

template <class Spec>
requires std::is_same_v<std::remove_const_t<Spec>, WarpSpec> Spec *warpSpecIn(Spec *block)
{
    return (Spec *)((std::uintptr_t(block) + 7) / 8 * 8);
}

/// An empty specification in a caller's block. Its padding is 0, too, so that equal ones are equal byte for byte.
inline WarpSpec &beginSpec(WarpSpec *block)
{
    static constexpr WarpSpec empty;
    return *(WarpSpec *)std::memcpy(warpSpecIn(block), &empty, sizeof empty);
}

/// The source region that has no ends.
constexpr ImageRect infiniteRect{-(1 << 30), -(1 << 30), 0x7FFFFFFF, 0x7FFFFFFF};

// ---- Borders ----

/// The kind of a border word; 0 if it has only flags for all sides.
constexpr BorderMode warpBorderKind(BorderMode border) { return border == BorderAllInMemory ? 0 : border & 15; }
constexpr bool isWarpBorder(BorderMode border)
{
    const BorderMode kind = border & 15;
    return u32(border) < 256 && (border == BorderAllInMemory || kind == BorderReplicate || kind == BorderConstant ||
                                 kind == BorderTransparent);
}
/// Pixels beyond the source stay as they are.
constexpr bool keepsBeyond(BorderMode border)
{
    const BorderMode kind = warpBorderKind(border);
    return kind != BorderReplicate && kind != BorderConstant;
}

// ---- Checks that queries and Inits share ----

constexpr Status checkWarpInterpolation(InterpolationKind kind)
{
    return failIf(kind != InterpolationNearest && kind != InterpolationLinear && kind != InterpolationCubic,
                  StatusBadInterpolation);
}
constexpr Status checkWarpLengths(ImageSize src, ImageSize dst)
{
    return failIf(std::max({src.width, src.height, dst.width, dst.height}) > 0x1FFFFFF, StatusSizeOverflow);
}
/// Interpolation needs two pixels on each axis.
constexpr Status notThin(ImageSize src) { return failIf(src.width == 1 || src.height == 1, StatusBadSize); }

/// Two products so near to each other that their difference is no determinant.
inline bool cancelOut(double a, double b)
{
    return std::abs(a) <= 1e-200 ? std::abs(b) <= 1e-10 : std::abs((a - b) / a) <= 1e-10;
}

} // namespace own
