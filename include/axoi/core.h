/* The library's version (axoiGetLibVersion), and memory for images (axoiMalloc, axoiFree). */
#ifndef AXOI_CORE_H
#define AXOI_CORE_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Tells a program which library it has loaded and lends it memory for images. axoiGetLibVersion
   returns a pointer to one constant record of the type below, so a caller reads it and does not
   change or free it. The allocation functions share one pattern: width and height go in, a pointer
   comes back, and the row step arrives through pStep. Pointer and step belong together, because
   the functions that move pixels need both to find a row. The null result has to be tested before
   first use, and axoiFree ends the life of the memory. */
typedef struct LibraryVersion {
    int32_t major;
    int32_t minor;
    int32_t patch;
    int32_t build;
    /* Four characters with no room set aside for a closing zero: a code of four letters fills the
       array completely. Print or compare it with a length limit of 4, not as a C string. */
    char targetCode[4];
    /* The texts are pointers into the library's own constant data, so they are not for axoiFree.
       Where pointers have 8 bytes, the fields above end at byte 20 and this one starts at 24;
       moving a field shifts the rest for programs that are already compiled. */
    const char *libraryName;
    const char *versionText;
    const char *buildDate;
} LibraryVersion;

/* The version of the library that is loaded: a constant record. */
const LibraryVersion *axoiGetLibVersion(void);

/* Memory for an image of width x height pixels, or null. *pStep receives the row step in bytes, a multiple of 64. */
void *axoiMalloc_16s_AC4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16s_AC4_L(int32_t width, int32_t height, int32_t *pStep);
/* One int16_t for a pixel, so 100 pixels need 200 bytes, and the smallest step that is a multiple
   of 64 is 256. Use the step that comes back instead of computing it, since rows are not packed. */
void *axoiMalloc_16s_C1(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16s_C1_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16s_C2(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16s_C2_L(int32_t width, int32_t height, int32_t *pStep);
/* Three int16_t make 6 bytes, so 100 pixels take 600 bytes and the step is at least 640. That is
   no whole number of pixels: go from row to row with a byte pointer, not with a pointer to pixels. */
void *axoiMalloc_16s_C3(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16s_C3_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16s_C4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16s_C4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_AC4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_AC4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C1(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C1_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C2(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C2_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C3(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C3_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_16u_C4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_AC4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_AC4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_C1(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_C1_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_C2(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_C2_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_C3(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_C3_L(int32_t width, int32_t height, int32_t *pStep);
/* The step is an int32_t, which limits the width. With 16 bytes for a pixel, the largest multiple
   of 64 below 2^31 is 2147483584, room for 134217724 pixels in a row. */
void *axoiMalloc_32f_C4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32f_C4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_AC4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_AC4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C1(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C1_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C2(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C2_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C3(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C3_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32fc_C4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_AC4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_AC4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C1(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C1_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C2(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C2_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C3(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C3_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32s_C4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_AC4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_AC4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C1(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C1_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C2(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C2_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C3(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C3_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_32sc_C4_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_AC4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_AC4_L(int32_t width, int32_t height, int32_t *pStep);
/* The result is void *: C assigns it to a uint8_t * as it is, while C++ needs a cast. */
void *axoiMalloc_8u_C1(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_C1_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_C2(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_C2_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_C3(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_C3_L(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_C4(int32_t width, int32_t height, int32_t *pStep);
void *axoiMalloc_8u_C4_L(int32_t width, int32_t height, int32_t *pStep);

/* Gives back what any of the above returned. */
void axoiFree(void *p);

#ifdef __cplusplus
}
#endif

#endif
