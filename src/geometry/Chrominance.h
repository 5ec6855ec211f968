#pragma once

#include "core/scratch.h"
#include "geometry/Resample.h"

/// Images whose chrominance has half as many samples as their luminance: in 4:2:0 along both axes, in 4:2:2 only along
/// rows. Chrominance sample k lies where pixel k lies, so a specification for the luminance serves both, and a plane of
/// chrominance takes axes of half the length.
namespace own {

template <ResizeTag tag>
struct Subsampled {
    static constexpr bool bothAxes = tag == ResizeTag420;
    static constexpr ImageSize least = {2, bothAxes ? 2 : 1};

    static constexpr bool isOdd(s32 x, s32 y) { return x % 2 || (bothAxes && y % 2); }
    static constexpr ImagePoint even(ImagePoint p) { return {p.x & ~1, bothAxes ? p.y & ~1 : p.y}; }
    static constexpr ImageSize even(ImageSize s) { return {s.width & ~1, bothAxes ? s.height & ~1 : s.height}; }
    static constexpr Status notTooSmall(ImageSize size)
    {
        return failIf(size.width < least.width || size.height < least.height, StatusBadSize);
    }

    /// The checks that queries and Inits begin with.
    static constexpr Status checkSizes(ImageSize src, ImageSize dst, const auto *...pointers)
    {
        const bool nothing = !src.width || !src.height || !dst.width || !dst.height;
        return firstOf(notNull(pointers...), failIf(nothing, WarningNothingToDo), notTooSmall(src), notTooSmall(dst));
    }
    /// The last column or row of an odd size is not resized.
    static constexpr Status cutSizes(ImageSize src, ImageSize dst)
    {
        return failIf(isOdd(src.width, src.height) || isOdd(dst.width, dst.height), WarningTileClipped);
    }
    static constexpr Status cutTile(const ResizeSpec &spec, ImageSize tile)
    {
        return isOdd(tile.width, tile.height) ? Status{WarningTileClipped} : notLarger(spec, tile);
    }

    static constexpr Status isSpec(const ResizeSpec &spec) { return failIf(spec.tag != tag, StatusSpecMismatch); }
    static constexpr Status checkOffset(ImagePoint offset)
    {
        return failIf(isOdd(offset.x, offset.y), StatusOddOffset);
    }

    static Status getBorderSize(const ResizeSpec *block, BorderSize *border)
    {
        if (Status bad = notNull(block, border)) return bad;
        const ResizeSpec &spec = *aligned(block);
        if (Status bad = isSpec(spec)) return bad;
        const s32 x = bothAxes ? spec.x.radius : 2 * spec.x.radius, y = spec.y.radius;
        *border = {x, y, x, y};
        return StatusOk;
    }

    static Status getSrcOffset(const ResizeSpec *block, ImagePoint dstOffset, ImagePoint *srcOffset)
    {
        if (Status bad = notNull(block, srcOffset)) return bad;
        const ResizeSpec &spec = *aligned(block);
        if (Status bad = firstOf(isSpec(spec), beginsInside(spec, dstOffset), checkOffset(dstOffset))) return bad;
        *srcOffset = even(tileSource(spec, dstOffset));
        return StatusOk;
    }

    static Status getSrcRoi(const ResizeSpec *block, ImagePoint dstOffset, ImageSize dstSize, ImagePoint *srcOffset,
                            ImageSize *srcSize)
    {
        if (Status bad = notNull(block, srcOffset, srcSize)) return bad;
        const ResizeSpec &spec = *aligned(block);
        if (Status bad =
                firstOf(isSpec(spec), beginsInside(spec, dstOffset), notTooSmall(dstSize), checkOffset(dstOffset)))
            return bad;
        const auto end = [&](const ResizeAxis &axis, s32 first, s32 size) {
            const s32 last = first + std::min(size, axis.dstLength - first);
            if (spec.interpolation == InterpolationSuper)
                return s32((s64{last} * axis.srcPeriod + axis.dstPeriod - 1) / axis.dstPeriod);
            return spec.table<s32>(axis.index)[last - 1] + 1;
        };
        *srcOffset = even(tileSource(spec, dstOffset));
        const ImagePoint right = {end(spec.x, dstOffset.x, dstSize.width) + 1,
                                  end(spec.y, dstOffset.y, dstSize.height) + bothAxes},
                         last = even(right);
        *srcSize = {last.x - srcOffset->x, last.y - srcOffset->y};
        return cutTile(spec, dstSize);
    }

    /// What a call for a tile refuses: its size is looked at before its pointers.
    static Status checkTile(InterpolationKind interpolation, ImagePoint offset, ImageSize size, const ResizeSpec *block,
                            const auto *...pointers)
    {
        if (Status bad = firstOf(failIf(!size.width || !size.height, WarningNothingToDo), notTooSmall(size),
                                 notNull(block, pointers...)))
            return bad;
        const ResizeSpec &spec = *aligned(block);
        return firstOf(isSpec(spec), failIf(spec.interpolation != interpolation, StatusSpecMismatch),
                       beginsInside(spec, offset), checkOffset(offset));
    }
};
constexpr Status checkChromaBorder(BorderMode border)
{
    const int rule = border & 255;
    return failIf(border > 255 || (rule != BorderReplicate && rule != BorderAllInMemory), StatusBadBorder);
}

/// The axis of a plane that has half the length.
inline ResizeAxis halved(const ResizeAxis &axis, const s32 *index)
{
    ResizeAxis half(axis.srcLength / 2, axis.dstLength / 2, axis.radius);
    half.srcPeriod = axis.srcPeriod, half.dstPeriod = axis.dstPeriod;
    countBeyond(half, index);
    return half;
}

/// The bytes of a block or a buffer, with room to align it.
constexpr Status giveChromaSize(s64 bytes, s32 *size)
{
    constexpr s64 most = 0x7FFFFFBF, alignment = 64;
    return bytes >= most ? Status{StatusSizeOverflow} : giveSize(bytes + alignment, size);
}

} // namespace own
