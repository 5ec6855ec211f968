#include "axoi/core.h"
#include "core/export.h"

namespace {

constexpr LibraryVersion version = {
    AXOI_VERSION_MAJOR, AXOI_VERSION_MINOR, AXOI_VERSION_PATCH, AXOI_VERSION_BUILD, "q3",
    "axoIP AVX2 (q3)",  AXOI_VERSION_TEXT,  AXOI_BUILD_DATE,
};

const LibraryVersion *libraryVersion() { return &version; }

} // namespace

AXOI_EXPORT(axoiGetLibVersion, libraryVersion)
