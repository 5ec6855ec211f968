/*
 * Exports axoFree under the name axoiFree, without code in between.
 */
#include "axocore.h"
#include "axoi/core.h"
#include "core/export.h"

AXOI_EXPORT(axoiFree, axoFree)
