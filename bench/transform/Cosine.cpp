/*
 * Benchmarks cosine transforms of whole images and of 8x8 blocks, the zigzag reordering, and
 * wavelet transforms. `image` and `wavelet` query sizes, initialise a spec and return a closure
 * that only transforms; `blocks` needs no spec and walks through one long row. Closures keep the
 * spec's memory through `keep`, because the spec itself is a bare pointer.
 */
#include "axoi/transform.h"
#include "bench.h"

using namespace bench;

static Bench image(std::string name, int channels,
                   Status (*transform)(const float *, int32_t, float *, int32_t, const Dct2DSpec *, uint8_t *))
{
    return {name, {4. * channels, 4. * channels}, [=](ImageSize size) {
                int32_t specSize, initSize, workSize;
                axoiDCTFwdGetSize_32f(size, &specSize, &initSize, &workSize);
                // The extra byte keeps `init` from being empty when no init memory is needed. The
                // closure doesn't name `init`, so it is released after setup, whereas `work` is
                // captured.
                const auto block = randomBytes(specSize), init = randomBytes(initSize + 1),
                           work = randomBytes(workSize);
                const auto spec = static_cast<Dct2DSpec *>(block.get());
                axoiDCTFwdInit_32f(spec, size, static_cast<uint8_t *>(init.get()));
                return [=, keep = block, src = Picture<float>(size, channels), dst = Picture<float>(size, channels)] {
                    transform(src.first, src.step, dst.first, dst.step, spec, static_cast<uint8_t *>(work.get()));
                };
            }};
}

/// One call for each block of a picture whose blocks lie one after another.
template <class T>
static Bench blocks(std::string name, Status (*transform)(const T *, T *))
{
    return {name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
                // A single row has no padding between its blocks, so block n starts at element 64
                // * n.
                const Picture<T> src({size.width * size.height, 1}), dst({size.width * size.height, 1});
                // Brings 16-bit values into -255 to 255, since the remainder keeps its sign.
                if constexpr (sizeof(T) == 2)
                    for (int i = 0; i < size.width * size.height; ++i) src.first[i] = T(src.first[i] % 256);
                return [=] {
                    // The pixel count must be a multiple of 64, or the last block would reach past
                    // the end. 1920 x 1080 makes 32400 blocks.
                    for (int i = 0; i < size.width * size.height; i += 64) transform(src.first + i, dst.first + i);
                };
            }};
}

static Bench wavelet(std::string name, int low, int high, bool inverse)
{
    name += " " + std::to_string(low) + "/" + std::to_string(high);
    // Each band has a quarter of the pixels, so four bands of floats come to 4 bytes per pixel of
    // the whole, the same as the other side.
    return {name, {4, 4}, [=](ImageSize size) {
                // Both filters read their taps from the start of this array, so neither may be
                // longer than 16. Entries after the ninth are zero.
                const float taps[16] = {1, 2, 3, 4, 5, 4, 3, 2, 1};
                int32_t specSize, workSize;
                (inverse ? axoiWTInvGetSize_32f : axoiWTFwdGetSize_32f)(1, low, low / 2, high, high / 2, &specSize,
                                                                        &workSize);
                const auto block = randomBytes(specSize), work = randomBytes(workSize);
                const auto spec = static_cast<WtSpec *>(block.get());
                (inverse ? axoiWTInvInit_32f_C1R : axoiWTFwdInit_32f_C1R)(spec, taps, low, low / 2, taps, high,
                                                                          high / 2);
                const ImageSize half = {size.width / 2, size.height / 2};
                // The 32 extra rows and columns leave a margin of 16 on each side, because the
                // filters reach past the edges of the region.
                const Picture<float> whole({size.width + 32, size.height + 32});
                const Picture<float> bands[] = {Picture<float>({half.width + 32, half.height + 32}),
                                                Picture<float>({half.width + 32, half.height + 32}),
                                                Picture<float>({half.width + 32, half.height + 32}),
                                                Picture<float>({half.width + 32, half.height + 32})};
                return [=, keep = block, a = bands[0], b = bands[1], c = bands[2], d = bands[3]] {
                    // Skips the margin: 16 rows down and 16 pixels across. The step is in bytes,
                    // hence the division by the size of a float.
                    const auto at = [](const Picture<float> &p) { return p.first + 16 * (p.step / 4) + 16; };
                    const auto buffer = static_cast<uint8_t *>(work.get());
                    // `half` is the size of a band, and both directions take it; the inverse reads
                    // the bands and writes the whole, the forward transform the reverse.
                    if (inverse)
                        axoiWTInv_32f_C1R(at(a), a.step, at(b), b.step, at(c), c.step, at(d), d.step, half, at(whole),
                                          whole.step, spec, buffer);
                    else
                        axoiWTFwd_32f_C1R(at(whole), whole.step, at(a), a.step, at(b), b.step, at(c), c.step, at(d),
                                          d.step, half, spec, buffer);
                };
            }};
}

// A wavelet's name is only a label. The last argument chooses the function, so the two must agree.
static const Bench all[] = {
    image("axoiDCTFwd_32f_C1R", 1, axoiDCTFwd_32f_C1R),
    image("axoiDCTFwd_32f_C3R", 3, axoiDCTFwd_32f_C3R),
    image("axoiDCTFwd_32f_AC4R", 4, axoiDCTFwd_32f_AC4R),
    blocks("axoiDCT8x8Fwd_32f_C1", axoiDCT8x8Fwd_32f_C1),
    blocks("axoiDCT8x8Fwd_16s_C1", axoiDCT8x8Fwd_16s_C1),
    blocks("axoiDCT8x8Inv_16s_C1", axoiDCT8x8Inv_16s_C1),
    blocks("axoiDCT8x8Inv_2x2_16s_C1", axoiDCT8x8Inv_2x2_16s_C1),
    blocks("axoiDCT8x8To4x4Inv_16s_C1", axoiDCT8x8To4x4Inv_16s_C1),
    blocks("axoiZigzagFwd8x8_16s_C1", axoiZigzagFwd8x8_16s_C1),
    wavelet("axoiWTFwd_32f_C1R", 2, 2, false),
    wavelet("axoiWTFwd_32f_C1R", 5, 3, false),
    wavelet("axoiWTFwd_32f_C1R", 9, 7, false),
    wavelet("axoiWTInv_32f_C1R", 5, 3, true),
    wavelet("axoiWTInv_32f_C1R", 9, 7, true),
};
