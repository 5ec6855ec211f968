/* What the library asks of the system. A program may put a library of its own in this one's place: same file name, same
 * functions. */
#ifndef AXOCORE_H
#define AXOCORE_H

#include <stddef.h>
#include <stdint.h>

#ifdef __cplusplus
extern "C" {
#endif

/* Memory that begins at a multiple of 64 bytes, or null. */
void *axoMalloc(int32_t bytes);
void *axoMalloc_L(ptrdiff_t bytes);

/* Takes back memory from either; null is nothing. */
void axoFree(void *memory);

/* The size of the processor's largest cache and of a cache line. 0 is success. */
int32_t axoGetMaxCacheSizeB(int32_t *bytes);
int32_t axo_get_cache_line_size(int32_t *bytes);

/* Whether the processor has all the features of the mask: 1 or 0. */
int32_t ownGetFeature(uint64_t mask);
enum {
    FeatureAvx2 = 1 << 15,
    FeatureAvx512 = 1 << 27, /* with operations on bytes and words */
    FeatureFma = 1 << 28
};

#ifdef __cplusplus
}
#endif

#endif
