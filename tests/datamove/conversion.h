#pragma once

#include "support/forms.h"
#include "support/image.h"

namespace test {

/// A function from one image to another.
template <class S, class D, class... Extra>
using Function = Status (*)(const S *, s32, D *, s32, ImageSize, Extra...);

/// Runs a function on an image of value()s, and compares every element with expected(its source).
template <class S, class D, class... Extra>
void checkElements(Layout layout, Shape shape, Function<S, D, Extra...> function, auto value, auto expected,
                   std::type_identity_t<Extra>... extra)
{
    Image<S> src(shape, layout.stored);
    src.fill([&](int, int, int) { return value(); });
    Image<D> dst(shape, layout.stored);
    const auto result = dst.with([&](int x, int y, int c) { return expected(src(x, y, c)); }, layout.used);
    ASSERT_EQ(call(function, src.first, src.step, dst.first, dst.step, shape.size, extra...), StatusOk);
    ASSERT_TRUE(same(dst, result));
}

} // namespace test
