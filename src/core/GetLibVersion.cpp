/*
 * Hands out the address of one constant record with static storage, which callers must not free.
 */
#include "axoi/core.h"
#include "core/export.h"

static const LibraryVersion *libraryVersion()
{
    static constexpr LibraryVersion version = {
        AXOI_VERSION_MAJOR, AXOI_VERSION_MINOR, AXOI_VERSION_PATCH, AXOI_VERSION_BUILD, "q3",
        "axoIP AVX2 (q3)",  AXOI_VERSION_TEXT,  AXOI_BUILD_DATE,
    };
    return &version;
}

AXOI_EXPORT(axoiGetLibVersion, libraryVersion)
