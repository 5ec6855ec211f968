#pragma once

#include "core/border.h"
#include "filter/FixedMask.h"

/// Bytes under windows of 3 x 3 or 5 x 5 with taps of whole numbers, whose sums fit in 16 bits. Each row is read once:
/// what it gives to windows that reach further down waits on the stack.
namespace own {

/// 32 numbers of 16 bits, in the order that unpacking bytes gives and packing takes back.
struct Words {
    Vec<u16> low, high;

    Words operator+(Words b) const { return {low + b.low, high + b.high}; }
    Words operator*(Vec<u16> b) const { return {low * b, high * b}; }
};
inline Words toWords(Vec<u8> a) { return {(Vec<u16>)low(a), (Vec<u16>)high(a)}; }

/// Two taps, bytes with a sign, for a and b.
inline Vec<u16> pairOfTaps(int first, int second) { return all(u16((first & 255) | second << 8)); }
inline Words inPairs(Vec<u8> a, Vec<u8> b)
{
    return {(Vec<u16>)_mm256_unpacklo_epi8((__m256i)a, (__m256i)b),
            (Vec<u16>)_mm256_unpackhi_epi8((__m256i)a, (__m256i)b)};
}
inline Words dotPairs(Words pairs, Vec<u16> taps)
{
    return {(Vec<u16>)dotPairs((Vec<u8>)pairs.low, (Vec<s8>)taps),
            (Vec<u16>)dotPairs((Vec<u8>)pairs.high, (Vec<s8>)taps)};
}

/// What waits of N - 1 rows, the oldest first, in one place of theirs. A new row replaces the oldest one.
template <int N>
struct Waiting {
    Words operator()(int row) const { return {load(rows[row] + place), load(rows[row] + place + 16)}; }
    void set(int row, Words w) const { store(rows[row] + place, w.low), store(rows[row] + place + 16, w.high); }

    std::array<u16 *, N - 1> rows;
    ptrdiff_t place;
};

/// Any taps. Those above 0, and those below, add up to 127 at most. Sums have a sign, and those of windows wait.
template <int N>
class SmallTaps {
public:
    static constexpr int side = N;

    static bool serve(const s16 *taps)
    {
        int above = 0, below = 0;
        for (int i = 0; i < N * N; ++i) (taps[i] > 0 ? above : below) += std::abs(taps[i]);
        return above <= 127 && below <= 127;
    }
    explicit SmallTaps(const s16 *taps)
    {
        for (int y = 0; y < N; ++y, taps += N)
            for (int i = 0; i < N; i += 2) pairs[y][i / 2] = pairOfTaps(taps[i], i + 1 < N ? taps[i + 1] : 0);
    }

    /// The sums of the windows that a row completes. Its bytes under their columns are at(0) to at(N - 1).
    Words operator()(auto at, Waiting<N> windows) const
    {
        Words columns[N / 2 + 1]; // once for all, since stores might change what `at` reads
        for (int i = 0; i <= N / 2; ++i) columns[i] = inPairs(at(2 * i), 2 * i + 1 < N ? at(2 * i + 1) : Vec<u8>{});
        const auto part = [&](int y) {
            Words sum = dotPairs(columns[0], pairs[y][0]);
            for (int i = 1; i <= N / 2; ++i) sum = sum + dotPairs(columns[i], pairs[y][i]);
            return sum;
        };
        const Words total = windows(0) + part(N - 1);
        for (int k = 1; k < N - 1; ++k) windows.set(k, windows(k) + part(N - 1 - k));
        windows.set(0, part(0));
        return total;
    }

private:
    Vec<u16> pairs[N][N / 2 + 1];
};

/// A column times a row, both symmetric with ends of 1, that add up to 256 at most. Sums have no sign, and those of
/// rows wait.
template <int N>
class SymmetricTaps {
public:
    static constexpr int side = N;

    static bool serve(const s16 *taps)
    {
        int total = 0;
        bool fit = taps[0] == 1;
        for (int y = 0; y < N; ++y)
            for (int x = 0; x < N; ++x) {
                const int tap = taps[y * N + x], column = taps[y * N], row = taps[x];
                fit &= tap >= 0 && tap == column * row && column == taps[(N - 1 - y) * N] && row == taps[N - 1 - x];
                total += tap;
            }
        return fit && total <= 256;
    }
    explicit SymmetricTaps(const s16 *taps)
    {
        for (int i = 0; i < N / 2; ++i) along[i] = pairOfTaps(taps[2 * i], taps[2 * i + 1]);
        for (int i = 0; i <= N / 2; ++i) down[i] = all(u16(taps[i * N]));
    }

    Words operator()(auto at, Waiting<N> sums) const
    {
        Words sum = toWords(at(N - 1));
        for (int i = 0; i < N / 2; ++i) sum = sum + dotPairs(inPairs(at(2 * i), at(2 * i + 1)), along[i]);
        Words total = sums(0) + sum + sums(N / 2) * down[N / 2];
        for (int k = 1; k < N / 2; ++k) total = total + (sums(k) + sums(N - 1 - k)) * down[k];
        sums.set(0, sum);
        return total;
    }

private:
    Vec<u16> along[N / 2], down[N / 2 + 1];
};

/// Sums of squares.
inline constexpr s16 ones[25] = {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1};

/// Computes every pixel from the sum under its window: finish(Vec<u16> sums, Vec<u16> pixels) gives numbers with a
/// sign, which are saturated. Returns false for narrow regions, and where results would spoil pixels or each other.
template <Layout L, class Taps, class F>
[[gnu::noinline]] bool sumSmallWindows(const MaskSource &source, Taps taps, Rows<u8> dst, F finish)
{
    constexpr int N = Taps::side, C = L.stored, R = N / 2, beside = R * C, tile = 32, strip = 8192 / (N - 1);
    const auto &[pixels, step, size, border, constant, rowConstant, room] = source;
    const ptrdiff_t width = size.width, height = size.height, n = width * C;
    if (n < 2 * tile + beside || std::abs(dst.step) < n) return false;
    const Rows rows{(const u8 *)pixels, step};
    constexpr Reach reach{R, R, R, R};
    const InMemory across = columnsInMemory(size, border, reach), down = rowsInMemory(size, border, reach);
    // Results above their pixels replace none that are still to be read. Strips read pixels beside them again, which
    // only results further to the left leave alone.
    const auto areLeft = [&] {
        const ptrdiff_t left = (rows.first - dst.first) % rows.step;
        return left >= beside && left + across.end * C <= rows.step;
    };
    const bool areAbove =
        dst.step == step && (step > 0 ? dst.first < rows.first : dst.first > rows.first) && (n <= strip || areLeft());
    const Operand from{(char *)rows.first, step, 1}, to{(char *)dst.first, dst.step, 1};
    if (!areAbove && !areApart({(across.end - across.begin) * C, down.end - down.begin},
                               from.from(across.begin * C, down.begin), {n, height}, to))
        return false;
    ptrdiff_t others[2 * R]; // that stand for the pixels before the region and after it; less than 0 for a constant
    for (int i = 0; i < 2 * R; ++i) others[i] = across(border, i < R ? i - R : width + i - R) * C;
    u8 constants[strip + 3 * beside], begin[tile + 2 * beside], end[2 * tile + 2 * beside], nowhere[strip];
    if ((border & 15) == BorderConstant) Pattern(constant, C).fill(constants, ptrdiff_t{sizeof constants} / C * C);

    alignas(32) u16 memory[N - 1][strip + 2 * tile];
    std::array<u16 *, N - 1> waiting;
    for (int i = 0; i < N - 1; ++i) waiting[i] = memory[i];
    for (ptrdiff_t x = 0, m; x < n; x += m) {
        m = n - x <= strip ? n - x : std::min<ptrdiff_t>(strip, n - x - 2 * tile) / 12 * 12; // whole pixels
        const bool openLeft = x == 0 && across.begin == 0, openRight = x + m == n && across.end == width;
        for (ptrdiff_t y = -R; y < height + R; ++y) {
            // The first tile and the last two are read from copies where pixels beside them aren't in memory.
            const ptrdiff_t r = down(border, y);
            const bool isConstant = r < down.begin;
            const u8 *const row = isConstant ? constants + beside : rows(r) + x, *first = row,
                            *last = row + m - 2 * tile;
            const auto copyOther = [&](u8 *to, int i) {
                std::memcpy(to, others[i] < 0 ? constants : row - x + others[i], C);
            };
            if (openLeft && !isConstant) {
                std::memcpy(begin + beside, first, tile + beside);
                for (int i = 0; i < R; ++i) copyOther(begin + i * C, i);
                first = begin + beside;
            }
            if (openRight && !isConstant) {
                std::memcpy(end, last - beside, 2 * tile + beside);
                for (int i = 0; i < R; ++i) copyOther(end + beside + 2 * tile + i * C, R + i);
                last = end + beside;
            }

            // The first rows complete no sums. Both images are asked for their next rows: long ones would wait for
            // memory otherwise.
            const ptrdiff_t result = std::max<ptrdiff_t>(y - R, 0);
            u8 *const to = y < R ? nowhere : dst(result) + x;
            const u8 *const own = rows(result) + x;
            const auto compute = [&](const u8 *p, ptrdiff_t i, ptrdiff_t place) {
                __builtin_prefetch(p + rows.step), __builtin_prefetch(to + i + dst.step);
                const Words sum = taps([=](int k) { return load(p + (k - R) * C); }, Waiting<N>{waiting, place}),
                            pixel = toWords(load(own + i));
                const auto bytes =
                    narrow<u8>((Vec<s16>)finish(sum.low, pixel.low), (Vec<s16>)finish(sum.high, pixel.high));
                if constexpr (L.hasAlpha()) store(to + i, withAlpha<L>(bytes, load(to + i)));
                else store(to + i, bytes);
            };
            compute(first, 0, 0);
#pragma GCC unroll 2
            for (ptrdiff_t i = tile; i < m - 2 * tile; i += tile) compute(row + i, i, i);
            compute(last, m - 2 * tile, strip), compute(last + tile, m - tile, strip + tile);
            std::rotate(waiting.begin(), waiting.begin() + 1, waiting.end());
        }
    }
    return true;
}

} // namespace own
