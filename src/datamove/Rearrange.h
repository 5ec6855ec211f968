#pragma once

#include <concepts>
#include <cstdlib>

#include "datamove/Copy.h"

namespace own {

/// A pixel of so many bytes, at any address.
template <int Size>
struct Pixel {
    char bytes[Size];
};

/// The channels of images that hold the same pixels: <3> is one image, <1, 1, 1> are three planes.
template <int... Channels>
struct Images {
};

/// Planes, with their numbers C...: Images<one<C>...>.
template <int>
inline constexpr int one = 1;

constexpr int noChannel = -1;

/// Gives every channel of the destinations one of the sources' channels. Elements have `Element` bytes; channels are
/// numbered through the images.
///
/// The kernel computes `tile` pixels: twice as many as fill 16 bytes with one channel. Each half of the pixels stays in
/// its half of the vectors, so that within these 16 bytes one shuffle moves all that a piece of the destinations takes
/// from a piece of the sources.
template <int Element, class To, class From>
class Rearrange;

template <int Element, int... To, int... From>
class Rearrange<Element, Images<To...>, Images<From...>> {
public:
    static constexpr int tile = 32 / Element;

    /// source[c] is the channel that channel c takes. Where it is noChannel, the pixels in `rest` stand, which are as
    /// many as fill 32 bytes.
    ///
    /// Bytes from three channels to four, with source = {2, 1, 0, noChannel}: 16 pixels are 48 bytes in each half, so
    /// pieces 0, 1 and 2 of the source hold bytes 0 to 15, 16 to 31 and 32 to 47. Piece 1 of the destination holds
    /// pixels 4 to 7, which begin at bytes 12, 15, 18 and 21:
    ///
    ///     order[1][0] = 14 13 12 --  -- -- 15 --  -- -- -- --  -- -- -- --    of bytes 0 to 15
    ///     order[1][1] = -- -- -- --   1  0 -- --   4  3  2 --   7  6  5 --    of bytes 16 to 31
    ///
    /// where -- is a number from 128 on. The two shuffles and `rest` together are the result.
    explicit Rearrange(const std::array<int, (To + ...)> &source, Vec<u8> rest = Vec<u8>{}) : source(source), rest(rest)
    {
        Vec<u8> origins{}; // where the channels' elements begin in the sources' pixels
        for (std::size_t c = 0; c < source.size(); ++c) origins[c] = origins[c + 16] = u8(source[c] * Element);
        for (int j = 0; j < int(to.size()); ++j)
            for (int i = 0; i < int(from.size()); ++i) {
                if (!meet(to[j], j, from[i], i)) continue;
                // Where the byte's channel begins in a pixel of this source: 2, 1, 0 and 255, beyond the pixel's 3
                // bytes.
                const Vec<u8> origin = shuffle(origins, load(channels[j].data())) - u8(from[i].first * Element);
                const auto isHere = origin < u8(from[i].channels * Element);
                // Where its pixel begins in the piece: at 12, 15, 18 and 21, or 16 less. Numbers from 16 on, negative
                // ones among them, get their highest bit, which makes a shuffle give 0.
                const Vec<u8> place = origin + load(places[j][i].data());
                order[j][i] = addSat(isHere ? place : all(u8{0x80}), all(u8{0x70}));
            }
        if constexpr (splitsFour) {
            const Vec<u8> first[] = {order[0][0], order[1][0], order[2][0], order[3][0]};
            Vec<u8> groups[4];
            transpose(first, groups);
            regroup = groups[0];
        }
        if constexpr (joinsFour) {
            regroup = all(u8{0x80});
            for (int i = 0; i < 4; ++i) regroup = order[0][i] < 0x80 ? order[0][i] + u8(4 * i) : regroup;
        }
    }

    void operator()(Pixel<To * Element> *...dst, const Pixel<From * Element> *...src) const
    {
        u8 *const d[] = {(u8 *)dst...};
        const u8 *const s[] = {(const u8 *)src...};
        Vec<u8> pieces[from.size()], result[to.size()];
#pragma GCC unroll 8
        for (int i = 0; i < int(from.size()); ++i) {
            const u8 *p = s[from[i].image] + 16 * (i - from[i].first);
            pieces[i] = from[i].channels == 1 ? load(p) : halves(p, p + 16 * from[i].channels);
        }
        if constexpr (splitsFour || joinsFour) {
            for (auto &piece : pieces) piece = splitsFour ? shuffle(piece, regroup) : piece;
            transpose(pieces, result);
            for (auto &piece : result) piece = (joinsFour ? shuffle(piece, regroup) : piece) | rest;
        }
#pragma GCC unroll 4
        for (int j = 0; j < int(to.size()) && !splitsFour && !joinsFour; ++j) {
            result[j] = rest;
#pragma GCC unroll 8
            for (int i = 0; i < int(from.size()); ++i)
                if (meet(to[j], j, from[i], i)) result[j] |= shuffle(pieces[i], order[j][i]);
        }
#pragma GCC unroll 4
        for (int j = 0; j < int(to.size()); ++j) {
            u8 *p = d[to[j].image] + 16 * (j - to[j].first);
            if (to[j].channels == 1) store(p, result[j]);
            else storeHalves(p, p + 16 * to[j].channels, result[j]);
        }
    }

    /// Runs over a region. A source may be the destination, and gives the channels that stay as they are. Where not all
    /// elements are taken, those of a row's last pixel are left alone: the image may end before them.
    void run(Area size, Rows<char> dst, std::same_as<Rows<const char>> auto... src) const
    {
        const ptrdiff_t elements = size.width * Element;
        if (size.height > 1 && ((std::abs(dst.step) < elements * To) || ...)) { // rows meet, and the later ones win
            for (ptrdiff_t y = 0; y < size.height; ++y) run({size.width, 1}, {dst(y), 0}, Rows{src(y), 0}...);
            return;
        }
        const Area rows = asOneRow(size.width, size.height,
                                   ((dst.step == elements * To) && ...) && ((src.step == elements * From) && ...));
        const ptrdiff_t whole = rows.width - (from.size() > to.size());
        constexpr int worthVectors = tile / 2;
        if (whole < worthVectors) return moveSingly(0, rows, dst, src...);
        walk<C1, tile>({whole, rows.height}, *this, Rows{(Pixel<((To * Element) + ...)> *)dst.first, dst.step},
                       Rows{(const Pixel<From * Element> *)src.first, src.step}...);
        moveSingly(whole, rows, dst, src...);
    }

private:
    /// Moves the pixels from column x on one by one, and touches no element but those that move.
    void moveSingly(ptrdiff_t x, Area rows, Rows<char> dst, std::same_as<Rows<const char>> auto... src) const
    {
        for (ptrdiff_t y = 0; y < rows.height && x < rows.width; ++y) {
            const char *const first[] = {src(y)...};
            struct {
                const char *from;
                char *to;
                ptrdiff_t step;
            } moves[to.size()];
            int count = 0;
            for (int c = 0; c < int(to.size()); ++c) {
                char *const at = dst(y) + c * Element;
                const Place image = from[std::max(source[c], 0)];
                const char *const origin = first[image.image] + (source[c] - image.first) * Element;
                if (source[c] == noChannel) moves[count++] = {(const char *)&rest + c * Element, at, 0};
                else if (origin != at || image.channels != int(to.size())) // else it is there
                    moves[count++] = {origin, at, image.channels * Element};
            }
            for (ptrdiff_t i = x; i < rows.width; ++i) {
                char taken[to.size()][Element] = {}; // before any is written: the destination may be a source
                for (int k = 0; k < count; ++k) std::memcpy(taken[k], moves[k].from + i * moves[k].step, Element);
                for (int k = 0; k < count; ++k)
                    std::memcpy(moves[k].to + i * ptrdiff_t{to.size()} * Element, taken[k], Element);
            }
        }
    }

    /// The image of a channel, and where its channels begin. It has as many pieces as channels, so this is also the
    /// image of a piece.
    struct Place {
        int image, first, channels;
    };
    template <int... Channels>
    static constexpr auto placesOf()
    {
        std::array<Place, (Channels + ...)> all{};
        int image = 0, next = 0;
        const auto add = [&](int channels) {
            for (int first = next; next < first + channels; ++next) all[next] = {image, first, channels};
            ++image;
        };
        (add(Channels), ...);
        return all;
    }
    static constexpr auto to = placesOf<To...>(), from = placesOf<From...>();

    /// Whether two pieces have a pixel in common.
    static constexpr bool meet(Place a, int i, Place b, int j)
    {
        const int x = 16 * (i - a.first), y = 16 * (j - b.first), m = a.channels * Element, n = b.channels * Element;
        return x / m <= (y + 15) / n && y / n <= (x + 15) / m;
    }

    /// For each byte of piece j: its channel, and where its pixel and its byte within an element lie in piece i.
    using Bytes = std::array<u8, 32>;
    static constexpr auto channels = [] {
        std::array<Bytes, to.size()> all{};
        for (int j = 0; j < int(to.size()); ++j)
            for (int b = 0; b < 32; ++b)
                all[j][b] = u8(to[j].first + (16 * (j - to[j].first) + b % 16) / Element % to[j].channels);
        return all;
    }();
    static constexpr auto places = [] {
        std::array<std::array<Bytes, from.size()>, to.size()> all{};
        for (int j = 0; j < int(to.size()); ++j)
            for (int i = 0; i < int(from.size()); ++i)
                for (int b = 0; b < 32; ++b) {
                    const int at = 16 * (j - to[j].first) + b % 16, pixel = at / (to[j].channels * Element);
                    all[j][i][b] = u8(pixel * from[i].channels * Element + at % Element - 16 * (i - from[i].first));
                }
        return all;
    }();

    // Between four planes and pixels of four channels, groups of 4 bytes of one channel change places as a whole.
    static constexpr bool splitsFour = sizeof...(To) == 4 && sizeof...(From) == 1 && from.size() == 4,
                          joinsFour = sizeof...(From) == 4 && sizeof...(To) == 1 && to.size() == 4;

    /// Group j of piece i becomes group i of piece j.
    static void transpose(const Vec<u8> *pieces, Vec<u8> *result)
    {
        const auto at = [=](int i) { return (__m256i)pieces[i]; };
        const __m256i a = _mm256_unpacklo_epi32(at(0), at(1)), b = _mm256_unpacklo_epi32(at(2), at(3)),
                      c = _mm256_unpackhi_epi32(at(0), at(1)), d = _mm256_unpackhi_epi32(at(2), at(3));
        result[0] = (Vec<u8>)_mm256_unpacklo_epi64(a, b);
        result[1] = (Vec<u8>)_mm256_unpackhi_epi64(a, b);
        result[2] = (Vec<u8>)_mm256_unpacklo_epi64(c, d);
        result[3] = (Vec<u8>)_mm256_unpackhi_epi64(c, d);
    }

    std::array<int, to.size()> source;
    Vec<u8> rest, regroup{}, order[to.size()][from.size()];
};

} // namespace own
