/*
 * Paints the demo's own pictures from formulas. Noise, summed at several scales, is the raw
 * material of clouds, ridges, wood and paper, and mix blends colours by it. makeHills gives a
 * whole scene, while makeTable, makePage and castShadow give the parts of a photographed page.
 * write blends text from a bit font into pixels that are already there, so the background has to
 * be painted first.
 */
#pragma once

#include <algorithm>
#include <array>
#include <cmath>
#include <string>
#include <vector>

#include "picture.h"

/// What the demo paints by itself: hills in haze, a page on a table, and letters.

/// A number from 0 to 1 for each place, the same in every run, with smooth ways between whole places.
inline double noise(double x, double y)
{
    // Hashes a place to a number: unsigned products wrap, so negative places work too, and nothing
    // has to be stored. The lowest 24 bits over 0xFFFFFF give 0 to 1, both included.
    const auto dot = [](int64_t i, int64_t j) {
        uint64_t bits = uint64_t(i) * 0x9E3779B97F4A7C15 ^ uint64_t(j) * 0xC2B2AE3D27D4EB4F;
        bits = (bits ^ bits >> 29) * 0xBF58476D1CE4E5B9;
        return double((bits ^ bits >> 32) & 0xFFFFFF) / 0xFFFFFF;
    };
    // Its slope is 0 at both ends, so that no creases show at whole places; 0.25 becomes 0.156 and
    // 0.5 stays.
    const auto ease = [](double t) { return t * t * (3 - 2 * t); };
    // floor, not a cast alone, as -0.5 must go to -1 with 0.5 left over.
    const auto i = int64_t(std::floor(x)), j = int64_t(std::floor(y));
    const double u = ease(x - double(i)), v = ease(y - double(j));
    return std::lerp(std::lerp(dot(i, j), dot(i + 1, j), u), std::lerp(dot(i, j + 1), dot(i + 1, j + 1), u), v);
}
/// Noise at several scales, each half as large and half as strong as the one before.
inline double roughness(double x, double y, int scales)
{
    double sum = 0, weight = 0.5;
    // The weights add up to less than 1, to 0.875 for three scales. The shifts by 17 and 5 keep
    // the scales from lining up at the origin.
    for (int i = 0; i < scales; ++i, x = 2 * x + 17, y = 2 * y + 5, weight /= 2) sum += weight * noise(x, y);
    return sum;
}

using Colour = std::array<double, 3>;
inline Colour mix(Colour a, Colour b, double part)
{
    // The clamp lets callers pass a part below 0 or above 1 to get a plain end colour, as sky does
    // at its top, where the first part is at least 1.1.
    for (int c = 0; c < 3; ++c) a[c] = std::lerp(a[c], b[c], std::clamp(part, 0.0, 1.0));
    return a;
}

inline Colour sky(double x, double y) // both from 0 to 1
{
    // The sun stands at 0.62, 0.27. Clouds change faster with y than with x, which draws them out
    // into flat bands.
    const double fromSun = std::hypot(x - 0.62, 1.1 * (y - 0.27)), cloud = roughness(2.5 * x + 2 * y, 12 * y, 7);
    Colour colour = mix({244, 216, 186}, {126, 154, 184}, 1.1 - 2.7 * y + 0.5 * fromSun);
    colour = mix(colour, {250, 234, 218}, 2.6 * (cloud - 0.46));
    return mix(colour, {255, 247, 228}, 1.2 * std::exp(-11 * fromSun));
}

/// How high a range of hills reaches: 0 is the farthest one, 5 the nearest.
inline double hilltop(int range, double x)
{
    // The result is measured from the top of the picture, so a smaller one is higher. 31 * range
    // moves each range to another stretch of noise. With hills at 0.42, range 0 lies at 0.42 and
    // range 2 at 0.622.
    const double hills = roughness((2.6 - 0.25 * range) * x + 31 * range, range, range < 2 ? 7 : 4);
    return 0.42 + 0.075 * range + 0.013 * range * range - 0.3 * (hills - 0.42);
}
/// How far the trees on it stand out.
inline double treetop(int range, double x)
{
    const double spacing = 0.0013 * (range + 1);
    double height = 0;
    // A tree is moved by up to one spacing and reaches 0.9 of one to each side, so neighbours
    // count too: seven are tried. The two farthest ranges have no trees and get 0.
    for (auto tree = int64_t(x / spacing) - 3, last = tree + 6; range > 1 && tree <= last; ++tree) {
        const double size = noise(double(tree), 100 + range),
                     middle = (double(tree) + noise(double(tree), 7)) * spacing;
        // A triangle with its tip at middle; beyond its foot the term is negative and max drops
        // it. Squaring the size makes tall trees rare.
        height = std::max(height, 0.008 * range * size * size * (1 - std::abs(x - middle) / (0.9 * spacing)));
    }
    return height;
}

inline Picture makeHills()
{
    struct Top {
        double hill, tree;
    };
    Picture p({1080, 810});
    // Ridges depend on the column alone, so they are worked out once for each column instead of
    // for each pixel.
    std::vector<std::array<Top, 6>> tops(p.size.width);
    for (int x = 0; x < p.size.width; ++x)
        for (int range = 0; range < 6; ++range) {
            const double u = double(x) / p.size.width, hill = hilltop(range, u);
            tops[x][range] = {hill, hill - treetop(range, u)};
        }
    for (int y = 0; y < p.size.height; ++y)
        for (int x = 0; x < p.size.width; ++x) {
            const double u = double(x) / p.size.width, v = double(y) / p.size.height;
            // Looks from the nearest range to the farthest and stops at the first that covers the
            // pixel; -1 means sky.
            int range = 5;
            while (range >= 0 && v < tops[x][range].tree) --range;
            Colour colour = sky(u, v);
            if (range >= 0) {
                // depth is negative in the trees above the ridge, hence the max below.
                const double depth = v - tops[x][range].hill, near = range / 5.0, fine = 700 - 100 * range;
                const double crowns = roughness(u * fine, v * fine * 0.6, 5),
                             woods = roughness(7 * u + range, 16 * v, 6);
                const Colour haze = mix({176, 190, 204}, {248, 218, 188}, std::exp(-14 * (u - 0.62) * (u - 0.62)));
                colour = mix({34, 52, 48}, {108, 108, 68}, 3.2 * (woods - 0.42));
                for (double &c : colour) c *= 0.1 + 1.8 * crowns;
                // Haze hides 86 percent of the farthest range at its ridge but 4 percent of the
                // nearest, and thickens further down the slope.
                colour = mix(colour, haze, 0.86 - 0.82 * near + (1.25 - near) * 2.6 * std::max(depth, 0.0));
            }
            const double grain = 6 * (noise(x * 7.3, y * 7.1) - 0.5);
            for (int c = 0; c < 3; ++c) p.at(x, y)[c] = uint8_t(std::clamp(colour[c] + grain, 0.0, 255.0));
        }
    return p;
}

// ---- A page on a table ----

inline Picture makeTable(ImageSize size)
{
    Picture p(size);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) {
            // Noise changes much faster with y than with x, which gives long streaks across the
            // table, and bend makes them wavy.
            const double bend = 14 * noise(x / 160.0, y / 60.0), rings = roughness(x / 140.0, (y + bend) / 5, 5);
            const Colour wood = mix({74, 46, 30}, {166, 116, 74}, 1.8 * (rings - 0.2));
            std::copy(wood.begin(), wood.end(), p.at(x, y));
        }
    return p;
}

/// Letters of 5 x 9 dots, from ',' to 'z'; each row takes 5 bits, from the lowest on.
constexpr uint64_t letters[] = {0x118c000000,
                                0xf8000,
                                0x18c000000,
                                0,
                                0x3a33ae62e,
                                0x3884210c4,
                                0x7c226422e,
                                0x3a306422e,
                                0x211f4a988,
                                0x3a3083c3f,
                                0x3a317844c,
                                0x10844221f,
                                0x3a317462e,
                                0x1910f462e,
                                0xc6018c0,
                                0,
                                0,
                                0,
                                0,
                                0,
                                0,
                                0x4631fc62e,
                                0x3e317c62f,
                                0x3a210862e,
                                0x3e318c62f,
                                0x7c217843f,
                                0x4217843f,
                                0x7a31e862e,
                                0x4631fc631,
                                0x38842108e,
                                0x19284211c,
                                0x452519531,
                                0x7c2108421,
                                0x4631ad771,
                                0x4631cd671,
                                0x3a318c62e,
                                0x4217c62f,
                                0x59358c62e,
                                0x45257c62f,
                                0x3e107043e,
                                0x10842109f,
                                0x3a318c631,
                                0x11518c631,
                                0x4775ac631,
                                0x462a22a31,
                                0x108422a31,
                                0x7c222221f,
                                0,
                                0,
                                0,
                                0,
                                0xf800000000,
                                0,
                                0x7a3e83800,
                                0x3e318bc21,
                                0x38210b800,
                                0x7a318fa10,
                                0x383f8b800,
                                0x84213c4c,
                                0xe87a318f800,
                                0x46318bc21,
                                0x388421804,
                                0x64a10843008,
                                0x24a32a421,
                                0x388421086,
                                0x56b5aac00,
                                0x46318bc00,
                                0x3a318b800,
                                0x10be318bc00,
                                0x1087a318f800,
                                0x4211b400,
                                0x3e0e0f800,
                                0x304213c42,
                                0x7a318c400,
                                0x11518c400,
                                0x2ab58c400,
                                0x454454400,
                                0xe87a318c400,
                                0x7c4447c00};

/// Writes a line of text. Dots run into each other as the scale grows.
inline void write(const Picture &p, double left, double top, double scale, Colour colour, const std::string &text)
{
    // A letter takes 6 columns, the sixth being the gap. Row 0 of '0' is the lowest five bits of
    // 0x3a33ae62e, 01110, so dots 1 to 3 are set. Places outside the text give 0, which lets the
    // blending below reach over its edges.
    const auto dot = [&](int x, int y) {
        if (x < 0 || y < 0 || y > 8 || x % 6 > 4 || x / 6 >= int(text.size())) return 0.0;
        const char c = text[x / 6];
        return c < ',' || c > 'z' ? 0.0 : double(letters[c - ','] >> (5 * y + x % 6) & 1);
    };
    // Cuts the text off at the picture's right and lower edges; left and top must not be negative.
    const double width = std::min((6 * double(text.size()) + 1) * scale, p.size.width - left),
                 height = std::min(10 * scale, p.size.height - top);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            // Goes from pixel centres to dot centres: at scale 6, pixels 0 to 5 lie around dot 0.
            const double u = (x + 0.5) / scale - 0.5, v = (y + 0.5) / scale - 0.5;
            const int i = int(std::floor(u)), j = int(std::floor(v));
            const double ink = std::lerp(std::lerp(dot(i, j), dot(i + 1, j), u - i),
                                         std::lerp(dot(i, j + 1), dot(i + 1, j + 1), u - i), v - j);
            uint8_t *const pixel = p.at(int(left) + x, int(top) + y);
            // Sharpens the blended edge: ink up to 0.1875 leaves the pixel as it is, and from
            // 0.8125 on it takes the full colour.
            const Colour mixed = mix({double(pixel[0]), double(pixel[1]), double(pixel[2])}, colour, 1.6 * ink - 0.3);
            std::copy(mixed.begin(), mixed.end(), pixel);
        }
}

inline Picture makePage(ImageSize size)
{
    Picture p(size);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) {
            const double fibres = 8 * roughness(x / 3.0, y / 3.0, 3);
            // fibres is at most 7, so the values stay between 229 and 244 and need no clamp.
            for (int c = 0; c < 3; ++c) p.at(x, y)[c] = uint8_t(244 - fibres - 4 * c);
        }
    write(p, 50, 40, 6, {120, 40, 36}, "Field notes");
    const char *const lines[] = {
        "An image is a pointer to its", "first pixel, a step in bytes",  "from one row to the next, and",
        "a size. It may lie anywhere:", "in a file, a frame, or within", "another image."};
    for (int i = 0; i < 6; ++i) write(p, 50, 130 + 54 * i, 3.1, {36, 38, 52}, lines[i]);
    return p;
}

/// Light from a window, with somebody standing in it.
inline void castShadow(const Picture &p)
{
    for (int y = 0; y < p.size.height; ++y)
        for (int x = 0; x < p.size.width; ++x) {
            // shadow runs smoothly from 0 to 1 across a slanting line that the sine makes wavy;
            // where it is 1, 45 percent of the light is left.
            const double u = double(x) / p.size.width, v = double(y) / p.size.height,
                         shadow = 1 / (1 + std::exp(-16 * (u + 0.5 * v - 0.85 + 0.06 * std::sin(7 * v)))),
                         light = (1.05 - 0.35 * u - 0.15 * v) * (1 - 0.55 * shadow);
            // light stays above 0 here, so only the upper end has to be cut off; 3 * c makes the
            // dark parts bluish.
            for (int c = 0; c < 3; ++c) p.at(x, y)[c] = uint8_t(std::min(255.0, p.at(x, y)[c] * light + 3 * c));
        }
}
