#define Status int /* as some system headers do */
#include <axoi.h>

#include <string.h>

/* A caller in plain C, as small as they come. */
int main(void)
{
    int32_t step = 0;
    uint8_t *pixels = axoiMalloc_8u_C3(100, 10, &step);
    if (!pixels || step != 320) return 1;
    memset(pixels, 0, (size_t)step * 10);
    axoiFree(pixels);
    return strcmp(axoiGetLibVersion()->targetCode, "q3") != 0;
}
