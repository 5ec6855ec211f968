#pragma once

#include "datamove/Copy.h"
#include "datamove/Rearrange.h"

namespace own {

/// Gives all channels but alpha the values of an image of one channel, whose rows may be one and the same.
template <Layout L, class T>
class Spread {
public:
    void operator()(ImageSize size, Rows<T> dst, Rows<const T> src) const
    {
        if constexpr (L.stored == 1) copyPixels<C1>(size, dst, src);
        else if constexpr (L.hasAlpha()) channels.run(size, bytesOf(dst), bytesOf(src), Rows<const char>(bytesOf(dst)));
        else channels.run(size, bytesOf(dst), bytesOf(src));
    }

private:
    using From = std::conditional_t<L.hasAlpha(), Images<1, L.stored>, Images<1>>;
    static constexpr std::array<int, L.stored> sources()
    {
        std::array<int, L.stored> all{};
        for (int c = L.used; c < L.stored; ++c) all[c] = 1 + c;
        return all;
    }
    Rearrange<sizeof(T), Images<L.stored>, From> channels{sources()};
};

} // namespace own
