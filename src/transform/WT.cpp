#include <algorithm>
#include <cmath>

#include "axoi/transform.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/known.h"
#include "core/memory.h"
#include "core/scratch.h"
#include "transform/FourierLanes.h"

using namespace own;

/// What an Init writes into the caller's block, at any address. The low filter's taps follow it, then the high one's.
struct WtSpec {
    s32 tag, lengths[2], anchors[2];
};

namespace {

enum Tag : s32 { ForwardC1 = 50, InverseC1 = 51, ForwardC3 = 52, InverseC3 = 53 };

Status checkFilters(s32 low, s32 anchorLow, s32 high, s32 anchorHigh)
{
    const bool outside = anchorLow < 0 || anchorLow >= low || anchorHigh < 0 || anchorHigh >= high;
    return firstOf(failIf(low < 2 || high < 2, StatusBadSize), failIf(outside, StatusBadAnchor));
}

/// The pixels that a filter reaches beyond an inverse transform's bands, before them and after.
constexpr s64 bandLeft(s64 length, s64 anchor) { return (length - 1 - anchor) / 2; }
constexpr s64 bandRight(s64 anchor) { return (anchor + 1) / 2; }

constexpr ptrdiff_t strip = 256; // columns of a band at a time

/// More than the transforms need, but contract.
template <bool inverse>
Status getSize(s32 channels, s32 low, s32 anchorLow, s32 high, s32 anchorHigh, s32 *specSize, s32 *bufferSize)
{
    if (Status bad = firstOf(notNull(specSize, bufferSize), knownChannels<1, 3>(channels),
                             checkFilters(low, anchorLow, high, anchorHigh)))
        return bad;
    const s64 pixel = 4 * s64{channels};
    s64 spec = 16 * (s64{low} + high) + (inverse ? 240 : 144), buffer, second;
    for (s64 n : {low, high}) {
        if (!inverse) spec += 16 + (channels == 1 ? roundedUp(4 * n, 16) + 16 * ((n + 1) / 2) : roundedUp(12 * n, 16));
        else if (channels == 1) spec += 16 + roundedUp(4 * n, 16) + 32 * ((n + 1) / 2);
        else spec += 32 + roundedUp(4 * n, 16) + roundedUp(4 * ((n + 1) / 2), 16) + roundedUp(4 * (n / 2), 16);
    }
    if (inverse) {
        buffer = bandLeft(low, anchorLow) + bandRight(anchorLow) + strip;
        second = bandLeft(high, anchorHigh) + bandRight(anchorHigh) + strip;
    } else {
        buffer = second = std::max(s64{low} - 1 - anchorLow, s64{high} - 1 - anchorHigh) +
                          std::max(anchorLow, anchorHigh) - 1 + 2 * strip;
    }
    buffer = roundedUp(pixel * buffer, 32) + pixel * second + 16;
    s32 specBytes, bufferBytes;
    if (Status bad = firstOf(giveSize(spec, &specBytes), giveSize(buffer, &bufferBytes))) return bad;
    *specSize = specBytes, *bufferSize = bufferBytes;
    return StatusOk;
}

template <Tag tag>
Status init(WtSpec *spec, const float *tapsLow, s32 low, s32 anchorLow, const float *tapsHigh, s32 high, s32 anchorHigh)
{
    if (Status bad = firstOf(notNull(spec, tapsLow, tapsHigh), checkFilters(low, anchorLow, high, anchorHigh)))
        return bad;
    put(spec, {tag, {low, high}, {anchorLow, anchorHigh}});
    const auto taps = (char *)spec + sizeof(WtSpec);
    std::memcpy(taps, tapsLow, std::size_t(low) * sizeof(float));
    std::memcpy(taps + std::size_t(low) * sizeof(float), tapsHigh, std::size_t(high) * sizeof(float));
    return StatusOk;
}

/// Whether this is what an Init has written. Other blocks may end behind their tag.
template <Tag tag>
Status isSpec(const WtSpec *spec)
{
    if (get((const s32 *)spec) != tag) return StatusSpecMismatch;
    const auto [built, lengths, anchors] = get(spec);
    return failIf(checkFilters(lengths[0], anchors[0], lengths[1], anchors[1]), StatusSpecMismatch);
}

/// Both filters: the low one is number 0.
struct Bank {
    explicit Bank(const WtSpec *spec) : header(get(spec))
    {
        taps[0] = (const float *)((const char *)spec + sizeof(WtSpec)), taps[1] = taps[0] + header.lengths[0];
    }
    ptrdiff_t length(int f) const { return header.lengths[f]; }
    ptrdiff_t anchor(int f) const { return header.anchors[f]; }
    float tap(int f, ptrdiff_t i) const { return get(taps[f] + i); }

    WtSpec header;
    const float *taps[2];
};

// ---- The one operation of all passes ----

struct Term {
    float tap;
    const float *run;
};

/// out = the sum of K runs, each times its tap, or with `more` adds it.
template <int K, bool more>
[[gnu::noinline]] void addRuns(const Term *terms, ptrdiff_t n, float *out)
{
    Vec<float> taps[K];
    const float *runs[K];
#pragma GCC unroll 8
    for (int k = 0; k < K; ++k) taps[k] = all(terms[k].tap), runs[k] = terms[k].run;
    const auto eight = [&](ptrdiff_t i) {
        Vec<float> sum = more ? fma(taps[0], load(runs[0] + i), load(out + i)) : taps[0] * load(runs[0] + i);
#pragma GCC unroll 8
        for (int k = 1; k < K; ++k) sum = fma(taps[k], load(runs[k] + i), sum);
        return sum;
    };
    ptrdiff_t i = 0;
    for (; i + 16 <= n; i += 16) {
        const Vec<float> first = eight(i), second = eight(i + 8);
        store(out + i, first), store(out + i + 8, second);
    }
    if (!more && i < n && n >= 16) { // which repeats some
        const Vec<float> first = eight(n - 16), second = eight(n - 8);
        store(out + n - 16, first), store(out + n - 8, second);
        return;
    }
    for (; i < n; ++i) {
        float sum = more ? std::fma(terms[0].tap, get(runs[0] + i), get(out + i)) : terms[0].tap * get(runs[0] + i);
        for (int k = 1; k < K; ++k) sum = std::fma(terms[k].tap, get(runs[k] + i), sum);
        put(out + i, sum);
    }
}

/// The same for any number of them; term(k) gives each.
template <class F>
void addTerms(ptrdiff_t count, F term, ptrdiff_t n, float *out)
{
    constexpr int most = 8;
    for (ptrdiff_t first = 0; first < count; first += most) {
        const int some = int(std::min<ptrdiff_t>(most, count - first));
        Term terms[most];
        for (int k = 0; k < some; ++k) terms[k] = term(first + k);
        withOneOf<1, 2, 3, 4, 5, 6, 7, most>(
            some, [&](auto k) { (first ? addRuns<k, true> : addRuns<k, false>)(terms, n, out); });
    }
}

// ---- Forward ----

/// Whether what strips read and write next is no longer in the caches. Processors don't see by themselves which row
/// comes after one that ends with its strip.
template <int C>
bool isFar(ImageSize band)
{
    return streams(32 * s64{C} * band.width * band.height);
}

/// Parts the even and the odd ones of n pixels.
template <int C>
void part(const float *pixels, ptrdiff_t n, float *even, float *odd)
{
    ptrdiff_t i = 0;
    if constexpr (C == 1)
        for (; i + 16 <= n; i += 16) {
            const auto [evens, odds] = loadPairs(pixels + i);
            store(even + i / 2, evens), store(odd + i / 2, odds);
        }
    for (; i < n; ++i)
        for (int c = 0; c < C; ++c) put((i % 2 ? odd : even) + i / 2 * C + c, get(pixels + i * C + c));
}

/// Both filters go down the columns into two rows, each stored as its even, then its odd pixels; so what goes along
/// these is made of runs as well. dst has the bands in their order: the horizontal filter changes slower.
template <int C>
void forward(const Bank &bank, Rows<const float> src, const Rows<float> (&dst)[4], ImageSize size, float *buffer)
{
    const ptrdiff_t left = std::max(bank.length(0) - 1 - bank.anchor(0), bank.length(1) - 1 - bank.anchor(1)),
                    right = std::max(bank.anchor(0), bank.anchor(1)) - 1;
    float *const rows[] = {buffer, buffer + (left + right + 2 * strip) * C};
    const bool far = isFar<C>(size);
    for (ptrdiff_t first = 0; first < size.width; first += strip) {
        const ptrdiff_t width = std::min<ptrdiff_t>(strip, size.width - first), n = left + 2 * width + right,
                        odds = (n + 1) / 2 * C;
        for (ptrdiff_t y = 0; y < size.height; ++y) {
            if (far) {
                for (int i = 2; i < 4; ++i) fetchSoon(src(2 * y + right + i) + (2 * first - left) * C, n * C * 4);
                for (const Rows<float> &band : dst) fetchSoon(band(y + 1) + first * C, width * C * 4);
            }
            for (int f = 0; f < 2; ++f) {
                constexpr ptrdiff_t piece = 512;
                float filtered[piece * C];
                for (ptrdiff_t x = 0; x < n; x += piece) {
                    const ptrdiff_t count = std::min(piece, n - x);
                    const auto term = [&](ptrdiff_t j) {
                        return Term{bank.tap(f, j), src(2 * y + bank.anchor(f) - j) + (2 * first - left + x) * C};
                    };
                    addTerms(bank.length(f), term, count * C, filtered);
                    part<C>(filtered, count, rows[f] + x / 2 * C, rows[f] + odds + x / 2 * C);
                }
            }
            for (int band = 0; band < 4; ++band) {
                const int down = band % 2, along = band / 2;
                const auto term = [&](ptrdiff_t j) {
                    const ptrdiff_t x = left + bank.anchor(along) - j;
                    return Term{bank.tap(along, j), rows[down] + (x % 2 ? odds : 0) + x / 2 * C};
                };
                addTerms(bank.length(along), term, width * C, dst[band](y) + first * C);
            }
        }
    }
}

template <int C, Tag tag>
Status forwardWavelet(const float *src, s32 srcStep, float *approx, s32 approxStep, float *detailX, s32 detailXStep,
                      float *detailY, s32 detailYStep, float *detailXY, s32 detailXYStep, ImageSize size,
                      const WtSpec *spec, u8 *buffer)
{
    const Status badImages = notNull(src, approx, detailX, detailY, detailXY);
    if (Status bad = firstOf(notNull(spec, buffer), C == 1 ? badImages : Status{StatusOk})) return bad;
    if (Status bad = firstOf(isSpec<tag>(spec), badImages, notEmpty(size),
                             positive(srcStep, approxStep, detailXStep, detailYStep, detailXYStep)))
        return bad;
    const Rows<float> dst[] = {
        {approx, approxStep}, {detailX, detailXStep}, {detailY, detailYStep}, {detailXY, detailXYStep}};
    forward<C>(Bank(spec), {src, srcStep}, dst, size, (float *)buffer);
    return StatusOk;
}

// ---- Inverse ----

template <int C>
void weave(const float *even, const float *odd, ptrdiff_t n, float *to)
{
    ptrdiff_t i = 0;
    if constexpr (C == 1)
        for (; i + 8 <= n; i += 8) storePairs(to + 2 * i, {load(even + i), load(odd + i)});
    for (; i < n; ++i)
        for (int c = 0; c < C; ++c)
            put(to + 2 * i * C + c, get(even + i * C + c)), put(to + (2 * i + 1) * C + c, get(odd + i * C + c));
}

/// The taps that meet output pixel `at`: every second one of both filters. run(f, i) is the band pixel that tap i of
/// filter f meets there, as a distance from pixel at / 2.
template <class F>
void addBoth(const Bank &bank, ptrdiff_t at, F run, ptrdiff_t n, float *out)
{
    const ptrdiff_t first[] = {(at + bank.anchor(0)) % 2, (at + bank.anchor(1)) % 2},
                    low = (bank.length(0) - first[0] + 1) / 2, high = (bank.length(1) - first[1] + 1) / 2;
    const auto term = [&](ptrdiff_t i) {
        const int f = i >= low;
        const ptrdiff_t tap = first[f] + 2 * (i - f * low);
        return Term{bank.tap(f, tap), run(f, (at + bank.anchor(f) - tap) / 2)};
    };
    addTerms(low + high, term, n, out);
}

template <int C>
void inverse(const Bank &bank, const Rows<const float> (&src)[4], Rows<float> dst, ImageSize size, float *buffer)
{
    ptrdiff_t left[2], right[2];
    for (int f = 0; f < 2; ++f)
        left[f] = bandLeft(bank.length(f), bank.anchor(f)), right[f] = bandRight(bank.anchor(f));
    float *const rows[] = {buffer, buffer + (left[0] + right[0] + strip) * C};
    const bool far = isFar<C>(size);
    for (ptrdiff_t first = 0; first < size.width; first += strip) {
        const ptrdiff_t width = std::min<ptrdiff_t>(strip, size.width - first);
        for (ptrdiff_t y = 0; y < 2 * ptrdiff_t{size.height}; ++y) {
            if (far) {
                for (const Rows<const float> &band : src) fetchSoon(band(y / 2 + 2) + first * C, width * C * 4);
                fetchSoon(dst(y + 1) + 2 * first * C, width * C * 8);
            }
            for (int along = 0; along < 2; ++along) {
                const auto run = [&](int down, ptrdiff_t row) {
                    return src[down + 2 * along](row) + (first - left[along]) * C;
                };
                addBoth(bank, y, run, (left[along] + width + right[along]) * C, rows[along]);
            }
            float parts[2][strip * C];
            for (int odd = 0; odd < 2; ++odd) {
                const auto run = [&](int f, ptrdiff_t column) { return rows[f] + (left[f] + column) * C; };
                addBoth(bank, odd, run, width * C, parts[odd]);
            }
            weave<C>(parts[0], parts[1], width, dst(y) + 2 * first * C);
        }
    }
}

template <int C, Tag tag>
Status inverseWavelet(const float *approx, s32 approxStep, const float *detailX, s32 detailXStep, const float *detailY,
                      s32 detailYStep, const float *detailXY, s32 detailXYStep, ImageSize size, float *dst, s32 dstStep,
                      const WtSpec *spec, u8 *buffer)
{
    if (Status bad = notNull(spec, buffer)) return bad;
    if (Status bad = firstOf(isSpec<tag>(spec), notNull(dst, approx, detailX, detailY, detailXY), notEmpty(size),
                             positive(approxStep, detailXStep, detailYStep, detailXYStep, dstStep)))
        return bad;
    const Rows<const float> src[] = {
        {approx, approxStep}, {detailX, detailXStep}, {detailY, detailYStep}, {detailXY, detailXYStep}};
    inverse<C>(Bank(spec), src, {dst, dstStep}, size, (float *)buffer);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiWTFwdGetSize_32f, getSize<false>)
AXOI_EXPORT(axoiWTFwdInit_32f_C1R, init<ForwardC1>)
AXOI_EXPORT(axoiWTFwdInit_32f_C3R, init<ForwardC3>)
AXOI_EXPORT(axoiWTFwd_32f_C1R, forwardWavelet<1, ForwardC1>)
AXOI_EXPORT(axoiWTFwd_32f_C3R, forwardWavelet<3, ForwardC3>)
AXOI_EXPORT(axoiWTInvGetSize_32f, getSize<true>)
AXOI_EXPORT(axoiWTInvInit_32f_C1R, init<InverseC1>)
AXOI_EXPORT(axoiWTInvInit_32f_C3R, init<InverseC3>)
AXOI_EXPORT(axoiWTInv_32f_C1R, inverseWavelet<1, InverseC1>)
AXOI_EXPORT(axoiWTInv_32f_C3R, inverseWavelet<3, InverseC3>)
