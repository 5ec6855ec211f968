/*
 * Registers a timing of axoiDotProdCol_32f_L2, called once for each destination row with pointers
 * to five source rows. Traffic counts a source pixel once, although up to five calls read it.
 */
#include "axoi/arith.h"
#include "bench.h"

using namespace bench;

/// Every row of the image from the five around it.
static const Bench columns("axoiDotProdCol_32f_L2, 5 rows", {4, 4}, [](ImageSize size) {
    // The source has four more rows than the destination, because the last row, height - 1, uses
    // source rows up to height + 3.
    return [=, src = Picture<float>({size.width, size.height + 4}), dst = Picture<float>(size)] {
        const float weights[] = {1, 4, 6, 4, 1};
        for (int y = 0; y < size.height; ++y) {
            const float *rows[5];
            // Steps are in bytes and the pointers are to floats, hence the division by 4.
            for (int k = 0; k < 5; ++k) rows[k] = src.first + (y + k) * (src.step / 4);
            axoiDotProdCol_32f_L2(rows, weights, 5, dst.first + y * (dst.step / 4), size.width);
        }
    };
});
