#pragma once

#include "core/types.h"

namespace own {

/// Whether work that reads and writes so many bytes should go past the caches: it is larger than they are, and would
/// only empty them. Stores that do so are followed by ownStoreFence.
bool streams(s64 bytes);

/// Copies to memory past the caches.
void streamCopy(const void *from, void *to, ptrdiff_t bytes);

/// Copies a run of any length, 0 included, and returns `to`. The source does not overlap the destination unless it is
/// the destination.
void *ownCopyVec_8u(const void *from, void *to, ptrdiff_t bytes);

/// Asks for memory that will be read soon. Processors see by themselves what follows in the same page, but not the next
/// row of a strip.
inline void fetchSoon(const void *from, ptrdiff_t bytes)
{
    for (ptrdiff_t i = 0; i < bytes; i += 64) __builtin_prefetch((const char *)from + i);
}

/// A pixel that fills runs of memory. Its size in bytes divides 96.
class Pattern {
public:
    Pattern(const void *pixel, int size);

    /// `bytes` is a whole number of pixels, 0 included. Stores past the caches are not fenced.
    void fill(void *to, ptrdiff_t bytes, bool stream = false) const;

private:
    alignas(32) char repeated[128];
};

/// Orders all stores past the caches before whatever the thread stores next.
void ownStoreFence();

} // namespace own
