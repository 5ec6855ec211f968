/*
 * Looks for cheaper forms of a filter's taps: factor splits them into a column times a row, and
 * findUnit writes them as small whole numbers times one unit. Both measure the taps against the
 * one nearest to 0, and give up if there is none.
 */
#include "filter/WindowSums.h"

#include <cmath>

using namespace own;

/// The tap that is nearest to 0 without being 0, or -1 where there is none, or one is no number.
static int leastOf(const Taps<float> &taps)
{
    int least = -1;
    for (int i = 0; i < taps.width * taps.height; ++i) {
        const float size = std::abs(taps.first[i]);
        if (!std::isfinite(size)) return -1;
        if (size > 0 && (least < 0 || size < std::abs(taps.first[least]))) least = i;
    }
    return least;
}

bool own::factor(const Taps<float> &taps, float *factors, bool whole)
{
    const int width = taps.width, height = taps.height, n = width * height;
    if (width == 1 || height == 1) return false;
    const auto tap = [&](int i) { return double(taps.first[i]); };
    const int least = leastOf(taps);
    if (least < 0) return false;
    float *const column = factors, *const row = factors + height;
    for (int y = 0; y < height; ++y) column[y] = taps.first[y * width + least % width];
    for (int x = 0; x < width; ++x) {
        // The row is relative to the least tap, so its own entry is 1 and the others are 0 or at
        // least 1 in size. Taps 1 2 over 2 4 give the column 1 2 and the row 1 2.
        row[x] = float(tap(least / width * width + x) / tap(least));
        if (whole && row[x] != std::trunc(row[x])) return false;
    }
    // Sums of taps with few bits are exact, and a half has to stay one.
    const bool dyadic =
        std::all_of(taps.first, taps.first + n, [](double t) { return t * 0x1p20 == std::trunc(t * 0x1p20); });
    // The tolerance is relative, so a tap of 0 needs a product of exactly 0.
    const double allowed = whole || dyadic ? 0 : 0x1p-21;
    for (int i = 0; i < n; ++i)
        if (std::abs(double(column[i / width]) * row[i % width] - tap(i)) > std::abs(tap(i)) * allowed) return false;
    return true;
}

float own::findUnit(const Taps<float> &taps, s16 *pairs)
{
    const int width = taps.width, height = taps.height, n = width * height;
    const int least = leastOf(taps);
    if (least < 0) return 0;
    for (int parts = 1; parts <= 4; ++parts) {
        // Taps of 0.5 and 0.75 fail with the unit 0.5, but are 2 and 3 times 0.25 when parts is 2.
        const double unit = std::abs(double(taps.first[least])) / parts;
        const auto times = [&](int i) { return taps.first[i] / unit; };
        double above = 0, below = 0;
        bool fits = true;
        for (int i = 0; i < n && fits; ++i) {
            const double exact = times(i), number = std::floor(exact + 0.5);
            fits = std::abs(exact - number) <= std::abs(number) * 0x1p-23;
            (number > 0 ? above : below) += std::abs(number);
            // Each number then fits a signed byte, and sums of its products with bytes stay within
            // 127 * 255 = 32385, which 16 bits hold.
            fits = fits && above <= 127 && below <= 127;
        }
        if (!fits) continue;
        const auto byte = [&](int row, int x) {
            return row < 0 || row >= height ? 0 : int(std::floor(times(row * width + x) + 0.5));
        };
        // Each column gets rows (row, row + 1), then (row - 1, row), low byte first, for the same
        // taps one row further down. Going on to `height` itself keeps the last tap of the second
        // kind when the height is even.
        for (int row = 0; row <= height; row += 2)
            for (int x = 0; x < width; ++x)
                for (int r = 0; r < 2; ++r) *pairs++ = s16((byte(row - r, x) & 255) | byte(row + 1 - r, x) * 256);
        return float(unit);
    }
    return 0;
}
