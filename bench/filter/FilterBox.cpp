/*
 * Benchmarks the box filter on doubles, without border handling.
 */
#include "axoi/filter.h"
#include "bench.h"

using namespace bench;

static Bench box(int mask)
{
    return {"axoiFilterBox_64f_C1R, " + std::to_string(mask), {8, 8}, [=](ImageSize size) {
                // The windows need mask - 1 more pixels each way: for mask 3, a 640 wide result
                // reads 642 columns.
                const ImageSize source{size.width + mask - 1, size.height + mask - 1};
                return [=, src = Picture<double>(source), dst = Picture<double>(size)] {
                    axoiFilterBox_64f_C1R(src.first, src.step, dst.first, dst.step, size, {mask, mask}, {0, 0});
                };
            }};
}
static const Bench benches[] = {box(3), box(5), box(9)};
