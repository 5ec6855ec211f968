#include "filter/Deconvolution.h"

#include <algorithm>
#include <cmath>

using namespace own;

namespace {

/// Some rows or columns of the kernel.
struct Range {
    s32 first, last;
    bool operator==(const Range &) const = default;
};

/// How a row or a column of the frame takes its values: the pixel that it repeats, and the parts of the kernel whose
/// sums are their ratio.
struct FramePlace {
    s32 pixel;
    Range above, below; // of the numerator, and of the denominator
};

FramePlace placeOf(const BlurKernel &k, s32 i, s32 size)
{
    const s32 last = k.side - 1, before = k.before(), after = k.after();
    if (i < before) return {0, {last - i, last}, {after, last}};
    i -= before;
    if (i >= size) return {size - 1, {0, after - 1 - (i - size)}, {0, after}};
    const Range inside{std::max(0, before - i), std::min(last, size - 1 + after - i)};
    return {i, inside, inside};
}

/// A sum of taps. Neighbours in a margin mostly have the same one.
class PartialSum {
public:
    explicit PartialSum(const BlurKernel &kernel) : kernel(kernel) {}
    float operator()(Range newRows, Range newColumns)
    {
        if (newRows == rows && newColumns == columns) return sum;
        rows = newRows, columns = newColumns, sum = 0;
        for (ptrdiff_t i = rows.first; i <= rows.last; ++i)
            for (ptrdiff_t j = columns.first; j <= columns.last; ++j) sum += kernel.taps[i * kernel.side + j];
        return sum;
    }

private:
    const BlurKernel &kernel;
    Range rows{0, -1}, columns{0, -1};
    float sum = 0;
};

} // namespace

void own::makeFrame(const Channel<const float> &image, ImageSize size, const BlurKernel &k, const Channel<float> &frame)
{
    const s32 before = k.before(), last = k.side - 1;
    const ImageSize all = k.frameOf(size);
    for (s32 y = 0; y < size.height; ++y)
        for (s32 x = 0; x < size.width; ++x) frame.set(before + x, before + y, image(x, y));

    PartialSum above(k), below(k);
    const auto fill = [&](s32 x, s32 y) {
        const FramePlace row = placeOf(k, y, size.height);
        FramePlace column = placeOf(k, x, size.width);
        const s32 beyond = x - before - size.width;
        if (beyond >= 0 && y < before) column.above = {0, beyond}; // this corner gets brighter further out
        else if (x >= before && beyond < 0) column.above = {last - column.above.last, last - column.above.first};
        float denominator = below(row.below, column.below);
        if (std::abs(denominator) < k.threshold) denominator = 1;
        frame.set(x, y, above(row.above, column.above) * image(column.pixel, row.pixel) / denominator);
    };
    const auto inMargins = [&](s32 length, s32 inner, auto f) {
        for (s32 i = 0; i < length; ++i)
            if (i < before || i >= before + inner) f(i);
    };
    inMargins(all.height, size.height, [&](s32 y) {
        for (s32 x = 0; x < all.width; ++x) fill(x, y);
    });
    inMargins(all.width, size.width, [&](s32 x) {
        for (s32 y = before; y < before + size.height; ++y) fill(x, y);
    });
}
