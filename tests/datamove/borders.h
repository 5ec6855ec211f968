#pragma once

#include "datamove/moves.h"

namespace test {

/// Which of n pixels stands at place t, or `outside` for none.
using Source = int (*)(int t, int n);
constexpr int outside = -1;

/// Compares the two forms of a border with its definition, byte by byte: elements have odd addresses. The regions are
/// from one pixel large, in margins that are narrower and much wider than they are.
///
/// copy(src, srcStep, srcSize, dst, dstStep, dstSize, top, left, value) and extend(image, step, srcSize, dstSize, top,
/// left, value) call the functions.
template <class T>
void checkBorder(int channels, int used, Source source, auto copy, auto extend)
{
    constexpr int element = sizeof(T);
    const struct {
        int top, left, bottom, right;
    } margins[] = {{0, 0, 0, 0}, {1, 1, 1, 1}, {2, 3, 0, 0}, {0, 0, 1, 5}, {8, 8, 8, 8}, {3, 40, 9, 71}};
    for (ImageSize size : {ImageSize{1, 1}, {2, 3}, {3, 2}, {7, 1}, {33, 4}, {50, 9}})
        for (auto [top, left, bottom, right] : margins) {
            const ImageSize larger{size.width + left + right, size.height + top + bottom};
            const bool atEnd = size.width % 2;
            const Image<u8> src(Shape{size, 3, atEnd}, channels * element), value(ImageSize{1, 1}, channels * element);
            Image<u8> dst(Shape{larger, 5, !atEnd}, channels * element), inPlace = dst;
            const auto place = [&](int x, int y) {
                return std::pair{source(x - left, size.width), source(y - top, size.height)};
            };
            const auto expected = dst.with(
                [&](int x, int y, int b) {
                    const auto [u, v] = place(x, y);
                    return u == outside || v == outside ? value(0, 0, b) : src(u, v, b);
                },
                used * element);
            ASSERT_EQ(copy((const T *)src.first, src.step, size, (T *)dst.first, dst.step, larger, top, left,
                           (const T *)value.first),
                      StatusOk);
            ASSERT_TRUE(same(dst, expected)) << size.width << " pixels, " << left << " before them";

            const auto isInner = [&](int x, int y) {
                return x >= left && x < left + size.width && y >= top && y < top + size.height;
            };
            inPlace.fill(
                [&](int x, int y, int b) { return isInner(x, y) ? src(x - left, y - top, b) : inPlace(x, y, b); });
            const auto extended =
                inPlace.with([&](int x, int y, int b) { return isInner(x, y) ? inPlace(x, y, b) : expected(x, y, b); },
                             used * element);
            ASSERT_EQ(extend((T *)(inPlace.first + top * inPlace.step + left * channels * element), inPlace.step, size,
                             larger, top, left, (const T *)value.first),
                      StatusOk);
            ASSERT_TRUE(same(inPlace, extended)) << "in place, " << size.width << " pixels, " << left << " before them";
        }
}

/// The same for the functions that take no value.
template <class T>
void checkExtension(int channels, int used, Source source,
                    Status (*copy)(const T *, s32, ImageSize, T *, s32, ImageSize, s32, s32),
                    Status (*extend)(T *, s32, ImageSize, ImageSize, s32, s32))
{
    checkBorder<T>(
        channels, used, source,
        [=](auto src, auto srcStep, auto srcSize, auto dst, auto dstStep, auto dstSize, auto top, auto left, auto) {
            return call(copy, src, srcStep, srcSize, dst, dstStep, dstSize, top, left);
        },
        [=](auto image, auto step, auto srcSize, auto dstSize, auto top, auto left, auto) {
            return call(extend, image, step, srcSize, dstSize, top, left);
        });
}

/// The same for a volume. copy(src, srcPlaneStep, srcStep, srcSize, dst, ..., top, left, front, value) calls the
/// function.
template <class T>
void checkVolume(Source source, auto copy)
{
    const VolumeSize size{5, 4, 3}, larger{12, 9, 8};
    const int top = 3, left = 2, front = 4;
    // The rows of all planes are those of one image, with a row between the planes.
    const int srcPlane = size.height + 1, dstPlane = larger.height + 1;
    const Image<u8> src(Shape{{size.width, srcPlane * size.depth}, 3}, sizeof(T)), value(ImageSize{1, 1}, sizeof(T));
    Image<u8> dst(Shape{{larger.width, dstPlane * larger.depth}, 5}, sizeof(T));
    const auto expected = dst.with([&](int x, int y, int b) {
        const int z = y / dstPlane, row = y % dstPlane;
        const int u = source(x - left, size.width), v = source(row - top, size.height),
                  w = source(z - front, size.depth);
        return row == larger.height                           ? dst(x, y, b)
               : u == outside || v == outside || w == outside ? value(0, 0, b)
                                                              : src(u, w * srcPlane + v, b);
    });
    ASSERT_EQ(copy((const T *)src.first, srcPlane * src.step, src.step, size, (T *)dst.first, dstPlane * dst.step,
                   dst.step, larger, top, left, front, (const T *)value.first),
              StatusOk);
    ASSERT_TRUE(same(dst, expected));
}

} // namespace test

/// Calls check(..., copy, extend) with both forms of a border, and with their twins.
#define CHECK_BORDER(check, name, ...)     \
    check(__VA_ARGS__, name##R, name##IR); \
    check(__VA_ARGS__, name##R_L, name##IR_L);
