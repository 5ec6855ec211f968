/*
 * Registers timings of the library's own large copy and fill, which work on a contiguous length
 * and know nothing of rows.
 */
#include "core/checkedmemory.h"

#include "bench.h"

using namespace bench;

static const Bench copy("ownCopyLarge_8u", {1, 1}, [](ImageSize size) {
    return [bytes = size.width * size.height, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size)] {
        own::ownCopyLarge_8u(src.first, dst.first, bytes);
    };
});

// The same function on four times the bytes, to show how the length matters.
static const Bench copy32("ownCopyLarge_8u, 4 bytes a pixel", {4, 4}, [](ImageSize size) {
    return [bytes = 4 * size.width * size.height, src = Picture<uint8_t>(size, 4), dst = Picture<uint8_t>(size, 4)] {
        own::ownCopyLarge_8u(src.first, dst.first, bytes);
    };
});

// Nothing is read, so the yardstick copies 2 bytes for each 4 written.
static const Bench set("ownSet_32s", {0, 4}, [](ImageSize size) {
    return [size, dst = Picture<int32_t>(size)] { own::ownSet_32s(12345, dst.first, size.width * size.height); };
});
