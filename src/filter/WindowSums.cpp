#include "filter/WindowSums.h"

#include <cmath>

using namespace own;

bool own::factor(const Taps<float> &taps, float *factors, bool whole)
{
    const int width = taps.width, height = taps.height, n = width * height;
    if (width == 1 || height == 1) return false;
    const auto tap = [&](int i) { return double(taps.first[i]); };
    int least = -1;
    bool dyadic = true;
    for (int i = 0; i < n; ++i) {
        if (!std::isfinite(tap(i))) return false;
        if (tap(i) != 0 && (least < 0 || std::abs(tap(i)) < std::abs(tap(least)))) least = i;
        dyadic &= tap(i) * 0x1p20 == std::trunc(tap(i) * 0x1p20);
    }
    if (least < 0) return false;
    float *const column = factors, *const row = factors + height;
    for (int y = 0; y < height; ++y) column[y] = taps.first[y * width + least % width];
    for (int x = 0; x < width; ++x) {
        row[x] = float(tap(least / width * width + x) / tap(least));
        if (whole && row[x] != std::trunc(row[x])) return false;
    }
    // Sums of taps with few bits are exact, and a half has to stay one.
    const double allowed = whole || dyadic ? 0 : 0x1p-21;
    for (int i = 0; i < n; ++i)
        if (std::abs(double(column[i / width]) * row[i % width] - tap(i)) > std::abs(tap(i)) * allowed) return false;
    return true;
}

float own::findUnit(const Taps<float> &taps, s16 *pairs)
{
    const int width = taps.width, height = taps.height, n = width * height;
    double least = 0;
    for (int i = 0; i < n; ++i) {
        const double size = std::abs(double(taps.first[i]));
        if (!std::isfinite(size)) return 0;
        if (size > 0 && (least == 0 || size < least)) least = size;
    }
    if (least == 0) return 0;
    for (int parts = 1; parts <= 4; ++parts) {
        const double unit = least / parts;
        const auto times = [&](int i) { return taps.first[i] / unit; };
        double above = 0, below = 0;
        bool fits = true;
        for (int i = 0; i < n && fits; ++i) {
            const double exact = times(i), number = std::floor(exact + 0.5);
            fits = std::abs(exact - number) <= std::abs(number) * 0x1p-23;
            (number > 0 ? above : below) += std::abs(number);
            fits = fits && above <= 127 && below <= 127;
        }
        if (!fits) continue;
        const auto byte = [&](int row, int x) {
            return row < 0 || row >= height ? 0 : int(std::floor(times(row * width + x) + 0.5));
        };
        for (int row = 0; row <= height; row += 2)
            for (int x = 0; x < width; ++x)
                for (int r = 0; r < 2; ++r) *pairs++ = s16((byte(row - r, x) & 255) | byte(row + 1 - r, x) * 256);
        return float(unit);
    }
    return 0;
}
