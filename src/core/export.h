#pragma once

#include <string_view>
#include <type_traits>

/// Makes `implementation` the code of the exported function `name`, which a public header declares:
///
///     AXOI_EXPORT(axoiCopy_8u_C1R, copyPixels<1>)
///
/// Template arguments that follow from the prototype's parameter types need not be written, and `isLong` tells whether
/// the name ends in _L.
#define AXOI_EXPORT(name, ...)                                                                                 \
    extern "C" [[gnu::section(".data.rel.ro.ownExportSlots." #name)]] constexpr auto implementationOf_##name = \
        []<bool isLong = std::string_view(#name).ends_with("_L")>()                                            \
    {                                                                                                          \
        return own::Prototype<decltype(name)>::servedBy(__VA_ARGS__);                                          \
    }                                                                                                          \
    ();

/// The same for a function and its twin, whose name ends in _L:
///
///     AXOI_EXPORT_L(axoiResizeNearest_8u_C1R, resizeNearest<1, C1, isLong>)
#define AXOI_EXPORT_L(name, ...)   \
    AXOI_EXPORT(name, __VA_ARGS__) \
    AXOI_EXPORT(name##_L, __VA_ARGS__)

namespace own {

template <class Function>
struct Prototype;

template <class Result, class... Parameters>
struct Prototype<Result(Parameters...)> {
    static constexpr auto servedBy(Result (*implementation)(Parameters...)) { return implementation; }

    /// One implementation may serve several element types: where it has a pointer to void, the prototype may have any
    /// pointer.
    template <class R, class... P>
    static constexpr auto servedBy(R (*implementation)(P...))
    {
        static_assert(std::is_same_v<void(As<R, Result>, As<P, Parameters>...), void(R, P...)>,
                      "the implementation's parameters are not those of the exported function");
        return implementation;
    }

private:
    template <class Own, class Theirs>
    using As = std::conditional_t<std::is_void_v<std::remove_pointer_t<Own>> && std::is_convertible_v<Theirs, Own>, Own,
                                  Theirs>;
};

} // namespace own
