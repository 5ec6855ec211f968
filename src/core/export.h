#pragma once

#include <string_view>
#include <type_traits>

#include "core/types.h"

/// Makes `implementation` the code of the exported function `name`, which a public header declares:
///
///     AXOI_EXPORT(axoiCopy_8u_C1R, copyPixels<1>)
///
/// Template arguments that follow from the prototype's parameter types need not be written, and `isLong` tells whether
/// the name ends in _L. For a function in place the implementation may be one whose destination is an image of its own:
/// it gets the image as source and as destination.
#define AXOI_EXPORT(name, ...)                                                                                    \
    extern "C" [[gnu::section(".data.rel.ro.ownExportSlots." #name)]] constexpr auto implementationOf_##name =    \
        []<bool isLong = std::string_view(#name).ends_with("_L"), class Named = own::Prototype<decltype(name)>>() \
    {                                                                                                             \
        if constexpr (!own::isInPlace(#name) || requires { Named::servedBy(__VA_ARGS__); })                       \
            return Named::servedBy(__VA_ARGS__);                                                                  \
        else return Named::servedInPlaceBy([](auto... arguments) { return __VA_ARGS__(arguments...); });          \
    }                                                                                                             \
    ();

/// The same for a function and its twin, whose name ends in _L:
///
///     AXOI_EXPORT_L(axoiResizeNearest_8u_C1R, resizeNearest<1, C1, isLong>)
#define AXOI_EXPORT_L(name, ...)   \
    AXOI_EXPORT(name, __VA_ARGS__) \
    AXOI_EXPORT(name##_L, __VA_ARGS__)

namespace own {

/// Whether a name's last part, but for _L, says so: C1IR, AC4IRSfs.
constexpr bool isInPlace(std::string_view name)
{
    if (name.ends_with("_L")) name.remove_suffix(2);
    return name.find('I', name.rfind('_')) != name.npos;
}

/// Calls f, whose destination is an image or an array of its own, with the arguments of a function in place.
template <class F, class T>
Status callInPlace(F f, T *srcDst)
{
    return f(srcDst, srcDst);
}
template <class F, class T, class... More>
Status callInPlace(F f, T *srcDst, s32 step, More... more)
{
    return f(srcDst, step, srcDst, step, more...);
}
template <class F, class S, class T, class... More>
Status callInPlace(F f, const S *src, s32 srcStep, T *srcDst, s32 step, More... more)
{
    return f(src, srcStep, srcDst, step, srcDst, step, more...);
}
template <class F, class Value, class T, class... More>
Status callInPlace(F f, Value value, T *srcDst, s32 step, More... more)
{
    return f(srcDst, step, value, srcDst, step, more...);
}

template <class Function>
class Prototype;

template <class Result, class... Parameters>
class Prototype<Result(Parameters...)> {
    template <class Own, class Theirs>
    using As = std::conditional_t<std::is_void_v<std::remove_pointer_t<Own>> && std::is_convertible_v<Theirs, Own>, Own,
                                  Theirs>;

public:
    static constexpr auto servedBy(Result (*implementation)(Parameters...)) { return implementation; }

    /// One implementation may serve several element types: where it has a pointer to void, the prototype may have any
    /// pointer.
    template <class R, class... P,
              class = std::enable_if_t<std::is_same_v<As<R, Result>(As<P, Parameters>...), R(P...)>>>
    static constexpr auto servedBy(R (*implementation)(P...))
    {
        return implementation;
    }

    template <class F>
    static constexpr auto servedInPlaceBy(F)
    {
        return +[](Parameters... arguments) { return callInPlace(F(), arguments...); };
    }
};

} // namespace own
