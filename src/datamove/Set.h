#pragma once

#include "core/memory.h"
#include "datamove/Copy.h"

namespace own {

/// Fills a region whose pixels have so many bytes.
void fillRows(const Pattern &pattern, ImageSize size, Rows<char> dst, int pixel);

/// Gives every pixel of a region the value whose channels lie at `value`. Alpha keeps its own.
template <Layout L, class T>
void setPixels(ImageSize size, Rows<T> dst, const std::type_identity_t<T> *value)
{
    constexpr int pixel = L.stored * sizeof(T), used = L.used * sizeof(T);
    if constexpr (L.hasAlpha()) {
        char copy[used];
        std::memcpy(copy, value, used);
        copyParts<used, pixel, 0>(size, bytesOf(dst), {copy, 0});
    } else {
        fillRows(Pattern(value, pixel), size, bytesOf(dst), pixel);
    }
}

} // namespace own
