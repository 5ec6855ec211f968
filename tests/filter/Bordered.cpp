#include "filter/Bordered.h"

#include "core/vec.h"
#include "support/bordered.h"

using namespace test;

namespace {

/// A filter that tells every pixel of its window apart.
template <class At>
u16 blend(Window window, At at)
{
    u32 sum = 0;
    for (int j = 0; j < window.height; ++j)
        for (int i = 0; i < window.width; ++i) sum = sum * 31 + at(i, j);
    return u16(sum ^ sum >> 16);
}

template <int Channels>
void check(ImageSize size, ImageSize mask, BorderMode border, bool inPlace, bool copied)
{
    const Window window(mask);
    const BorderedImage<u16> src(Shape{size, copied ? 3 : 0, !inPlace}, Channels, mask, border);
    BorderedImage<u16> dst = src, expected = src;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < Channels; ++c)
                expected.set(x, y, c, blend(window, [&](int i, int j) {
                                 return src(x + i - int(window.left), y + j - int(window.top), c);
                             }));

    // No more room than the contract asks for.
    const bool small = size.width <= mask.width || size.height <= mask.height;
    const ptrdiff_t across = size.width + window.width - 1, down = size.height + window.height - 1,
                    strip = std::max(across * (window.height + window.bottom - 1),
                                     (window.width + window.right - 1) * down),
                    pixels = small ? across * down : strip + (inPlace ? across : 0);
    Image<u8> buffer(Shape{{int(pixels * Channels * 2), 1}, 0, true});
    const BorderedImage<u16> &from = inPlace ? dst : src;
    Image<int> calls(size);
    calls.fill([](int, int, int) { return 0; });
    const Bordered source{from.first(), from.image.step, size, window, border, src.constant};
    source.inParts<u16, Channels>({buffer.first, buffer.shape.size.width}, inPlace || copied,
                                  [&](Rows<const u16> windows, ImageRect part) {
                                      for (int y = 0; y < part.height + mask.height - 1; ++y)
                                          load((const u8 *)windows(y)); // 32 bytes of any row
                                      for (int y = 0; y < part.height; ++y)
                                          for (int x = 0; x < part.width; ++x) {
                                              calls.set(part.x + x, part.y + y, 0, calls(part.x + x, part.y + y) + 1);
                                              for (int c = 0; c < Channels; ++c)
                                                  dst.set(part.x + x, part.y + y, c, blend(window, [&](int i, int j) {
                                                              return get(windows(y + j) + (x + i) * Channels + c);
                                                          }));
                                          }
                                  });
    ASSERT_TRUE(same(dst.image, expected.image))
        << "mask " << mask.width << "x" << mask.height << ", border " << border << (inPlace ? ", in place" : "");
    ASSERT_TRUE(same(calls, calls.with([](int, int, int) { return 1; })));
}

} // namespace

TEST(Bordered, showsAFilterEveryWindowOnce)
{
    for (int i = 0; i < 3000 && !HasFatalFailure(); ++i) {
        const ImageSize size = {randomUpTo(i % 3 ? 30 : 5), randomUpTo(i % 4 ? 30 : 5)},
                        mask = {randomUpTo(6), randomUpTo(6)};
        const BorderMode border = i % 9 ? randomBorder() : BorderAllInMemory;
        if (i % 2) check<1>(size, mask, border, i % 5 == 0, i % 7 == 0);
        else check<3>(size, mask, border, i % 5 == 0, i % 7 == 0);
    }
    check<1>({3000, 5}, {3, 1}, BorderReplicate, false, true); // there is no room for a row
}
