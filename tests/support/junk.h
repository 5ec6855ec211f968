#pragma once

#include <cfenv>

#include "support/image.h"

namespace test {

/// Covers the stack below the caller with the largest numbers and with signalling NaNs, or with what differs from them
/// in these bits.
[[gnu::noinline]] inline void fillStack(own::u64 flipped = 0)
{
    [[maybe_unused]] volatile own::u64 junk[1 << 14];
    for (int i = 0; i < 1 << 14; ++i) junk[i] = flipped ^ (i % 2 ? 0x7FEFFFFFFFFFFFFF : 0x7F7FFFFF7FA00000);
}

/// Whether f raises an exception, if only over what happens to lie on the stack. A caller may have the processor stop
/// at one.
template <class F>
bool raises(F f)
{
    fillStack();
    std::feclearexcept(FE_ALL_EXCEPT);
    f();
    return std::fetestexcept(FE_INVALID | FE_OVERFLOW | FE_DIVBYZERO);
}

/// Calls a function that raises none.
template <class R, class... P>
R callQuietly(R (*function)(P...), std::type_identity_t<P>... arguments)
{
    R result{};
    EXPECT_FALSE(raises([&] { result = call(function, arguments...); }));
    return result;
}

} // namespace test
