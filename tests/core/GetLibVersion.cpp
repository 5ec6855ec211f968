/*
 * Checks that the version record is one shared object whose text repeats its numbers and whose
 * build date has the expected form.
 */
#include <axoi/core.h>

#include <string>

#include "support/image.h"

TEST(GetLibVersion, describesTheLibraryInOneRecord)
{
    const LibraryVersion *version = axoiGetLibVersion();
    EXPECT_EQ(version, axoiGetLibVersion());
    // Given the length, the string keeps both zeros, so all four bytes are compared.
    EXPECT_EQ(std::string(version->targetCode, 4), std::string("q3\0\0", 4));
    EXPECT_STREQ(version->libraryName, "axoIP AVX2 (q3)");

    char text[64];
    std::snprintf(text, sizeof text, "%d.%d.%d (r0x%x)", version->major, version->minor, version->patch,
                  unsigned(version->build));
    EXPECT_STREQ(version->versionText, text);

    char month[4];
    int day, year, length = 0;
    // %n stores the characters read and isn't counted among the 3 fields.
    EXPECT_EQ(std::sscanf(version->buildDate, "%3[A-Za-z] %2d %4d%n", month, &day, &year, &length), 3);
    EXPECT_EQ(length, 11);
    EXPECT_TRUE(std::strstr("JanFebMarAprMayJunJulAugSepOctNovDec", month)) << month;
}
