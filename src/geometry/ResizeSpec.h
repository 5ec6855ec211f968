#pragma once

#include <algorithm>
#include <cmath>
#include <new>
#include <numeric>

#include "axoi/geometry.h"
#include "core/checks.h"
#include "core/control.h"
#include "core/scratch.h"

namespace own {

/// How the positions of a resized row or column lie over the source's.
struct ResizeAxis {
    ResizeAxis(s32 srcLength, s32 dstLength, s32 radius) :
        srcLength(srcLength), dstLength(dstLength), srcPeriod(srcLength / std::gcd(srcLength, dstLength)),
        dstPeriod(dstLength / std::gcd(srcLength, dstLength)), radius(radius)
    {
    }

    /// Source positions for each destination position.
    double ratio() const { return double(srcPeriod) / dstPeriod; }
    bool shrinks() const { return srcLength > dstLength; }

    /// The source position at which a tile's source region begins: the same in every rounding mode, since the caller
    /// may ask for it in one and resize in another.
    s32 srcOffset(s32 dstOffset) const
    {
        const FloatControl control(RoundingBits, RoundNearest);
        return positionBefore(dstOffset);
    }

    s32 srcLength, dstLength;
    s32 srcPeriod, dstPeriod;            // the lengths without their common factor
    s32 radius;                          // a position has twice as many taps; 0: it has one, inside the source
    s32 countBefore = 0, countAfter = 0; // positions with taps before the source and after it
    u32 index = 0, weights = 0;          // tables: the first one has the source position at or before each position

private:
    [[gnu::noinline]] s32 positionBefore(s32 dstOffset) const { return s32(std::floor(dstOffset * ratio())); }
};

enum ResizeTag : u32 {
    ResizeTagPlain = 0x4B617389,
    ResizeTagLong = 0x4B61738C, // made by a function whose name ends in L
    ResizeTag420 = 0x4B61738A,  // for images with chrominance of half the size in both directions
    ResizeTag422 = 0x4B61738B   // or only in one
};
constexpr ResizeTag resizeTag(bool isLong) { return isLong ? ResizeTagLong : ResizeTagPlain; }

} // namespace own

/// What an Init writes into the caller's block. Tables follow it, and are named by their distance from its beginning:
/// the sizes that callers ask for are the same in all builds.
struct ResizeSpec {
    ResizeSpec(own::ResizeTag tag, InterpolationKind interpolation, ElementType elementType, ElementType weightType,
               own::s32 radius, ImageSize src, ImageSize dst, double B = 0, double C = 0) :
        tag(tag),
        interpolation(interpolation), elementType(elementType), weightType(weightType),
        y(src.height, dst.height, radius), x(src.width, dst.width, radius), B(B), C(C)
    {
    }

    template <class T>
    const T *table(own::u32 place) const
    {
        return (const T *)((const char *)this + place);
    }

    /// Adds a table behind the others.
    template <class T>
    T *addTable(own::u32 &place, own::ptrdiff_t length)
    {
        place = (end + sizeof(T) - 1) / sizeof(T) * sizeof(T);
        std::memset((char *)this + end, 0, place - end);
        end = own::u32(place + length * sizeof(T));
        return (T *)((char *)this + place);
    }

    bool moved() const { return shiftX != 0 || shiftY != 0; }

    own::ResizeTag tag;
    InterpolationKind interpolation;
    ElementType elementType; // 64f only where the images are
    ElementType weightType;  // 16s: fixed point
    own::u32 antialiasing = 0;
    own::u32 end = sizeof(ResizeSpec); // of the tables
    own::ResizeAxis y, x;
    double shiftX = 0, shiftY = 0; // of area means: how far the image is moved
    bool smoothEdge = false;       // whether pixels that it then covers in part are blended
    own::u8 unused[7]{};           // padding would hold what lay on the stack
    double B, C;                   // of a cubic
};

namespace own {

static_assert(sizeof(ResizeSpec) <= 184); // for which the queries leave room, and for a vector behind two tables

/// The checks that queries and Inits begin with, in their order.
constexpr Status checkSizes(ImageSize src, ImageSize dst, s32 leastSource, const auto *...pointers)
{
    const bool nothing = !src.width || !src.height || !dst.width || !dst.height;
    return firstOf(notNull(pointers...), failIf(nothing, WarningNothingToDo), notEmpty(dst),
                   failIf(src.width < leastSource || src.height < leastSource, StatusBadSize));
}
constexpr Status checkLongSizes(ImageSize src, ImageSize dst)
{
    return failIf(std::max({src.width, src.height, dst.width, dst.height}) > 0x1FFFFFF, StatusSizeOverflow);
}

/// 0 is a kind that none of them does.
constexpr Status knownInterpolation(InterpolationKind kind)
{
    return failIf(kind && kind != InterpolationNearest && kind != InterpolationLinear && kind != InterpolationCubic &&
                      kind != InterpolationSuper && kind != InterpolationLanczos,
                  StatusBadInterpolation);
}
constexpr Status checkLobes(u32 lobes) { return failIf(lobes != 2 && lobes != 3, StatusUnsupportedCombination); }

/// A tile may go on beyond the destination, which is worth a warning only if it is larger.
constexpr Status beginsInside(const ResizeSpec &spec, ImagePoint dstOffset)
{
    return failIf(dstOffset.x < 0 || dstOffset.y < 0 || dstOffset.x >= spec.x.dstLength ||
                      dstOffset.y >= spec.y.dstLength,
                  StatusOffsetOutOfRange);
}
constexpr Status notLarger(const ResizeSpec &spec, ImageSize tile)
{
    return failIf(tile.width > spec.x.dstLength || tile.height > spec.y.dstLength, WarningTileClipped);
}

/// The part of a tile that lies in the destination.
constexpr ImageSize insideOf(const ResizeSpec &spec, ImagePoint offset, ImageSize size)
{
    return {std::min(size.width, spec.x.dstLength - offset.x), std::min(size.height, spec.y.dstLength - offset.y)};
}

/// What a call for a tile refuses; `interpolation` is 0 with antialiasing.
inline Status checkTile(const ResizeSpec *block, bool isLong, InterpolationKind interpolation, int elementSize,
                        const void *src, s32 srcStep, const void *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                        const u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, block, buffer), failIf(!size.width || !size.height, WarningNothingToDo)))
        return bad;
    const ResizeSpec &spec = *aligned(block);
    const bool antialiasing = !interpolation;
    const bool readable =
        elementSize == 8 ? spec.weightType == ElementType64f
                         : spec.weightType == ElementType32f || (elementSize == 1 && spec.weightType == ElementType16s);
    return firstOf(failIf(spec.tag != resizeTag(isLong) || !readable, StatusSpecMismatch), notEmpty(size),
                   failIf(srcStep % elementSize || dstStep % elementSize, StatusBadStep), beginsInside(spec, offset),
                   failIf(bool(spec.antialiasing) != antialiasing, StatusUnsupportedCombination),
                   failIf(!antialiasing && spec.interpolation != interpolation, StatusSpecMismatch));
}

/// The bytes of a specification and of the buffer for its Init.
Status resizeSpecSize(ImageSize src, ImageSize dst, ElementType type, InterpolationKind interpolation,
                      bool antialiasing, s32 *specSize, s32 *initBufSize);

/// The source pixel at which the region for a tile begins.
ImagePoint tileSource(const ResizeSpec &spec, ImagePoint dstOffset);

/// Writes a specification with its tables. Its sizes are checked but for those of the tables; its weights are of type
/// 16s, 32f or, for linear ones and with antialiasing, 64f.
Status buildSpec(const ResizeSpec &wanted, ResizeSpec *block);

/// Counts the positions with taps outside the source.
inline void countBeyond(ResizeAxis &axis, const s32 *index)
{
    axis.countBefore = axis.countAfter = 0;
    for (s32 i = 0; i < axis.dstLength; ++i) {
        axis.countBefore += index[i] < axis.radius - 1;
        axis.countAfter += index[i] >= axis.srcLength - axis.radius;
    }
}

} // namespace own
