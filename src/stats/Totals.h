#pragma once

#include <tuple>

#include "core/walk.h"
#include "stats/Tallies.h"

/// Exact totals of each channel of images with 8- or 16-bit elements, as many in one pass as are wanted:
///
///     const auto [sums, squares] = totals<C3, SumTally<u8, C3>, ProductTally<u8, C3>>(
///         size, [](auto v) { return std::tuple(v, Factors{v, v}); }, Rows{src, step});
///
/// The function makes a term for each tally of a vector of each image; for one image, it may also ask for the vector's
/// first element within its tile, as PerChannel does. Zeros must give zeros: they stand for what the end of a row lacks
/// of a vector.
namespace own {

/// A total in two parts, so that any image's fits.
struct Total {
    s64 high, low;

    operator double() const { return double(high) * 0x1p32 + double(low); }
    explicit operator s64() const { return (high << 32) + low; }
};
using Channels = std::array<Total, 4>;

/// What gather() hands to the tallies: of each row `whole` bytes, and then of the step that begins at `last` those that
/// `mask` leaves, if there is one.
struct Piece {
    const char *first[2];
    ptrdiff_t step[2], rows, whole, last;
    const char *mask;
};

/// What it has to know of them. They take `step` bytes at a time, so that each lane always meets the same channel.
struct Gatherer {
    int images, elementSize, step, most;
    void (*add)(void *work, const Piece &piece);
    void (*total)(void *work, Channels *totals); // adds the tallies' to the totals, and clears them
};
void gather(const Gatherer &gatherer, ptrdiff_t width, ptrdiff_t height, const Rows<const char> *src, void *work,
            Channels *totals);

template <Layout L, class T, class Terms, int images, class... Tallies>
struct Gathering {
    // Additions to two tallies don't wait for each other, as long as both fit into registers.
    static constexpr int tile = L.stored == 3 ? 3 : sizeof(std::tuple<Tallies...>) <= 6 * 32 ? 2 : 1;
    static constexpr bool paired = (Tallies::paired || ...);
    static constexpr int step = (paired ? 64 : 32) * tile;
    using Places = std::array<std::tuple<Tallies...>, tile>; // tallies for each vector of a tile
    struct Work {
        Places places;
        Terms terms;
    };

    /// Gives each tally its term of one vector, or of two.
    template <std::size_t K = 0, class... Given>
    static void give(std::tuple<Tallies...> &tallies, const Given &...terms)
    {
        auto &tally = std::get<K>(tallies);
        if constexpr (std::tuple_element_t<K, std::tuple<Tallies...>>::paired || !paired)
            tally.add(std::get<K>(terms)...);
        else (tally.add(std::get<K>(terms)), ...);
        if constexpr (K + 1 < sizeof...(Tallies)) give<K + 1>(tallies, terms...);
    }

    [[gnu::noinline]] static void add(void *work, const Piece &piece)
    {
        Places places = ((const Work *)work)->places; // a copy, which stays in registers
        const Terms termsOf = ((const Work *)work)->terms;
        const char *a = piece.first[0], *b = piece.first[1];
        const auto take = [&](ptrdiff_t at, auto read) {
            const auto terms = [&](int i) {
                if constexpr (images == 2) return termsOf(read(a + at + i, i), read(b + at + i, i));
                else if constexpr (std::is_invocable_v<Terms, Vec<T>>) return termsOf(read(a + at + i, i));
                else return termsOf(i / int(sizeof(T)) % tileOf<L, T>, read(a + at + i, i));
            };
#pragma GCC unroll 3
            for (int i = 0; i < tile; ++i)
                if constexpr (paired) give(places[i], terms(32 * i), terms(32 * (i + tile)));
                else give(places[i], terms(32 * i));
        };
        for (ptrdiff_t y = 0; y < piece.rows; ++y, a += piece.step[0], b += piece.step[1]) {
#pragma GCC unroll 2
            for (ptrdiff_t i = 0; i != piece.whole; i += step)
                take(i, [](const char *from, int) { return held(load((const T *)from)); });
            if (piece.mask)
                take(piece.last, [&](const char *from, int i) {
                    return load((const T *)from) & load((const T *)(piece.mask + i));
                });
        }
        const ptrdiff_t additions = piece.rows * (piece.whole / step + (piece.mask != nullptr));
        for (auto &place : places) std::apply([&](auto &...tally) { (tally.settle(additions), ...); }, place);
        ((Work *)work)->places = places;
    }

    static void total(void *work, Channels *totals)
    {
        Places &places = ((Work *)work)->places;
        for (int place = 0; place < tile; ++place) {
            Channels *to = totals;
            const auto add = [&]<class Tally>(const Tally &tally) {
                s64 sums[L.stored]{};
                tally.each([&](int i, s64 total) {
                    s64 &sum = sums[(place * lanes<T> + i) % L.stored];
                    sum = Tally::join(sum, total);
                });
                for (int c = 0; c < L.stored; ++c) {
                    auto &[high, low] = (*to)[c];
                    const s64 sum = Tally::join(low, sums[c]);
                    high += sum >> 32, low = u32(sum);
                }
                ++to;
            };
            std::apply([&](const auto &...tally) { (add(tally), ...); }, places[place]);
        }
        places = {};
    }

    static constexpr int most = std::min({Tallies::most / (paired && !Tallies::paired ? 2 : 1)...});
    static constexpr Gatherer gatherer{images, sizeof(T), step, most, add, total};
};

template <Layout L, class... Tallies, class Terms, class T, class... Second>
auto totals(ImageSize size, Terms terms, Rows<const T> first, Second... second)
{
    using All = Gathering<L, T, Terms, 1 + sizeof...(Second), Tallies...>;
    const Rows<const char> src[] = {{(const char *)first.first, first.step},
                                    {(const char *)second.first, second.step}...};
    typename All::Work work{{}, terms};
    std::array<Channels, sizeof...(Tallies)> totals{};
    gather(All::gatherer, ptrdiff_t{size.width} * L.stored, size.height, src, &work, totals.data());
    return totals;
}

} // namespace own
