#pragma once

#include "datamove/Border.h"

/// The bodies of the functions that continue a region by its own pixels. An element has E bytes.
namespace own {

template <int E, Layout L, BorderRule rule>
Status extendInPlace(void *image, s32 step, ImageSize srcSize, ImageSize dstSize, s32 top, s32 left)
{
    const Frame frame{srcSize, dstSize, top, left};
    if (Status bad = firstOf(notNull(image), positive(step), fits(frame))) return bad;
    const Rows region{(Moved<E> *)image, step};
    extend<L, rule>(frame, region, region);
    return StatusOk;
}

template <int E, Layout L, BorderRule rule>
Status copyExtended(const void *src, s32 srcStep, ImageSize srcSize, void *dst, s32 dstStep, ImageSize dstSize, s32 top,
                    s32 left)
{
    const Frame frame{srcSize, dstSize, top, left};
    const Status bad = firstOf(notNull(src, dst), positive(srcStep, dstStep), fits(frame));
    const bool checksFirst = rule == wrapIndex; // the others never look at srcStep where the images are one
    if (src == dst && !(checksFirst && bad))
        return extendInPlace<E, L, rule>(dst, dstStep, srcSize, dstSize, top, left);
    if (bad) return bad;
    copyExtended<L, rule>(frame, Rows{(Moved<E> *)dst, dstStep}, {(const Moved<E> *)src, srcStep});
    return StatusOk;
}

} // namespace own
