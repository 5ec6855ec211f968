#pragma once

#include "arith/TwoValues.h"

namespace test {

/// Compares a function of two images, or of constants, with f, in every type and layout.
#define CHECK_LOGIC(f, name)              \
    EACH_LAYOUT(CHECK_FORM, 8u, f, name)  \
    EACH_LAYOUT(CHECK_FORM, 16u, f, name) \
    EACH_LAYOUT(CHECK_FORM, 32s, f, name)
#define CHECK_FORM(type, layout, f, name) \
    checkLogic<layout>(f, AXOI_PAIR(name, type, layout, ), AXOI_PAIR(name##C, type, layout, ));

template <Layout L, class T, class Value>
void checkLogic(auto f, Status (*images)(const T *, s32, const T *, s32, T *, s32, ImageSize),
                Status (*imagesInPlace)(const T *, s32, T *, s32, ImageSize),
                Status (*constant)(const T *, s32, Value, T *, s32, ImageSize),
                Status (*constantInPlace)(Value, T *, s32, ImageSize))
{
    checkImages<L>(f, images, imagesInPlace);
    checkConstant<L>(f, constant, constantInPlace);
}

} // namespace test
