#pragma once

/// The forms of a family, for tests of every type and layout:
///
///     #define CHECK(type, layout, suffix) check<layout>(axoiHalve_##type##_##layout##R##suffix);
///     EACH_LAYOUT(CHECK, 16s, Sfs);
///     EACH_LAYOUT(CHECK, 32f, );
///     #undef CHECK
#define EACH_LAYOUT(CHECK, type, ...) \
    CHECK(type, C1, __VA_ARGS__)      \
    CHECK(type, C3, __VA_ARGS__)      \
    CHECK(type, C4, __VA_ARGS__)      \
    CHECK(type, AC4, __VA_ARGS__)

/// The same for one layout of all types that pixels are moved in.
#define EACH_TYPE(CHECK, layout, ...) \
    CHECK(8u, layout, __VA_ARGS__)    \
    CHECK(16s, layout, __VA_ARGS__)   \
    CHECK(16u, layout, __VA_ARGS__)   \
    CHECK(32s, layout, __VA_ARGS__)   \
    CHECK(32f, layout, __VA_ARGS__)
