/*
 * Benchmarks the box filter that makes up its own border, for odd and even masks from 3 to 201. As
 * the border is replicated, source and destination have the same size. The set-up sizes the work
 * buffer for the image and window, and the closure reuses it.
 */
#include "axoi/filter.h"
#include "bench.h"

using namespace bench;

template <class T, class F>
static Bench box(const char *name, F filter, int channels, int mask)
{
    const double bytes = channels * sizeof(T);
    // The pair holds the outer bytes, those of one pixel; inside the lambda the name is declared
    // again for the size of the work buffer.
    return {std::string(name) + ", " + std::to_string(mask), {bytes, bytes}, [=](ImageSize size) {
                int32_t bytes;
                const ImageSize window{mask, mask};
                // T must be uint8_t or uint16_t, as anything wider than one byte is passed as 16u.
                axoiFilterBoxBorderGetBufferSize(size, window, sizeof(T) == 1 ? ElementType8u : ElementType16u,
                                                 channels, &bytes);
                return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels),
                        buffer = randomBytes(std::size_t(bytes))] {
                    filter(src.first, src.step, dst.first, dst.step, size, window, BorderReplicate, nullptr,
                           static_cast<uint8_t *>(buffer.get()));
                };
            }};
}

// T is given by hand and must match the function's element type, while F is deduced.
#define BOX(T, name, channels, mask) box<T>(#name, name, channels, mask)
static const Bench benches[] = {
    BOX(uint8_t, axoiFilterBoxBorder_8u_C1R, 1, 3),   BOX(uint8_t, axoiFilterBoxBorder_8u_C1R, 1, 5),
    BOX(uint8_t, axoiFilterBoxBorder_8u_C1R, 1, 4),   BOX(uint8_t, axoiFilterBoxBorder_8u_C1R, 1, 31),
    BOX(uint8_t, axoiFilterBoxBorder_8u_C1R, 1, 15),  BOX(uint8_t, axoiFilterBoxBorder_8u_C3R, 3, 3),
    BOX(uint8_t, axoiFilterBoxBorder_8u_C3R, 3, 5),   BOX(uint8_t, axoiFilterBoxBorder_8u_C3R, 3, 15),
    BOX(uint8_t, axoiFilterBoxBorder_8u_C3R, 3, 31),  BOX(uint8_t, axoiFilterBoxBorder_8u_C4R, 4, 15),
    BOX(uint8_t, axoiFilterBoxBorder_8u_C4R, 4, 5),   BOX(uint8_t, axoiFilterBoxBorder_8u_AC4R, 4, 5),
    BOX(uint16_t, axoiFilterBoxBorder_16u_C1R, 1, 5), BOX(uint16_t, axoiFilterBoxBorder_16u_C1R, 1, 31),
    BOX(uint16_t, axoiFilterBoxBorder_16u_C4R, 4, 5), BOX(uint16_t, axoiFilterBoxBorder_16u_C1R, 1, 201),
};
