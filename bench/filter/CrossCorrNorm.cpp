/*
 * Benchmarks normalised cross-correlation of an image with a template, over the whole image or
 * part by part. The template is the image's own top left corner, so no second picture is needed.
 */
#include <axoi/filter.h>

#include <string>

#include "bench.h"

using namespace bench;

/// Wherever the template lies within a part of the image, and so for all parts; 0 stands for the whole image.
template <class F>
static Bench match(const char *name, F function, int side, int part, ConvAlgorithm norm)
{
    const std::string kind = norm == CorrNormPlain ? ", plain, " : ", coefficient, ";
    const std::string in = part ? " in " + std::to_string(part) : "";
    return {name + kind + std::to_string(side) + in, {1, 4}, [=](ImageSize size) {
                // The buffer is sized for one part and reused for all of them. ShapeValid + norm
                // must be the same here and in the call.
                const ImageSize parts = part ? ImageSize{part, part} : size, pattern = {side, side};
                int32_t bytes;
                axoiCrossCorrNormGetBufferSize(parts, pattern, ShapeValid + norm, &bytes);
                return [=, src = Picture<uint8_t>(size), dst = Picture<float>(size),
                        buffer = randomBytes(std::size_t(bytes))] {
                    // With part 0 both loops run once. Parts of 32 in a 640 x 480 image make 20 x
                    // 15 = 300 calls; a strip too narrow for a full part is left out. The
                    // destination step is in bytes, hence the division by 4 for a float pointer.
                    for (int y = 0; y + parts.height <= size.height; y += parts.height)
                        for (int x = 0; x + parts.width <= size.width; x += parts.width)
                            function(src.first + int64_t{y} * src.step + x, src.step, parts, src.first, src.step,
                                     pattern, dst.first + int64_t{y} * (dst.step / 4) + x, dst.step, ShapeValid + norm,
                                     static_cast<uint8_t *>(buffer.get()));
                };
            }};
}

static const Bench benches[] = {
    match("axoiCrossCorrNorm_8u32f_C1R", axoiCrossCorrNorm_8u32f_C1R, 32, 0, CorrNormPlain),
    match("axoiCrossCorrNorm_8u32f_C1R", axoiCrossCorrNorm_8u32f_C1R, 32, 0, CorrNormPassB),
    match("axoiCrossCorrNorm_8u32f_C1R", axoiCrossCorrNorm_8u32f_C1R, 12, 32, CorrNormPassB),
    match("axoiCrossCorrNorm_8u32f_C1R", axoiCrossCorrNorm_8u32f_C1R, 200, 0, CorrNormPassB),
};
