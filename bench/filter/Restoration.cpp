/*
 * Benchmarks adaptive thresholds, Wiener and ILS smoothing, decimation and deinterlacing. Each
 * Bench takes a name, the bytes per pixel of source and destination, and a function of the image
 * size. That function does the set-up: it asks for memory sizes, allocates, fills a spec where one
 * is needed, and returns a closure. The closure owns the pictures and buffers and does little
 * besides the library call, so set-up stays out of the repeated work.
 */
#include "axoi/filter.h"
#include "bench.h"

using namespace bench;

// The result only borrows the memory, so the shared pointer has to outlive its use.
static uint8_t *bytesOf(const std::shared_ptr<void> &memory) { return static_cast<uint8_t *>(memory.get()); }

static Bench box(int k)
{
    return {"axoiThresholdAdaptiveBox_8u_C1R " + std::to_string(k), {1, 1}, [=](ImageSize size) {
                int32_t bytes;
                axoiThresholdAdaptiveBoxGetBufferSize(size, {k, k}, ElementType8u, 1, &bytes);
                return [=, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size), buffer = randomBytes(bytes)] {
                    axoiThresholdAdaptiveBox_8u_C1R(src.first, src.step, dst.first, dst.step, size, {k, k}, 5, 255, 0,
                                                    BorderReplicate, 0, bytesOf(buffer));
                };
            }};
}
static Bench gauss(int k)
{
    return {"axoiThresholdAdaptiveGauss_8u_C1R " + std::to_string(k), {1, 1}, [=](ImageSize size) {
                int32_t specBytes, bytes;
                axoiThresholdAdaptiveGaussGetBufferSize(size, {k, k}, ElementType8u, 1, &specBytes, &bytes);
                // The spec is built inside this block, and spec is a plain pointer into it that
                // owns nothing.
                const auto block = randomBytes(specBytes);
                const auto spec = static_cast<AdaptiveGaussSpec *>(block.get());
                axoiThresholdAdaptiveGaussInit(size, {k, k}, ElementType8u, 1, 0, spec);
                // A [=] capture takes only the names used in the body, and the call uses spec but
                // not block. Naming block in the body makes the closure hold a share of the
                // memory; otherwise it would be freed when the set-up returns and spec would
                // dangle.
                return [=, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size), buffer = randomBytes(bytes)] {
                    (void)block;
                    axoiThresholdAdaptiveGauss_8u_C1R(src.first, src.step, dst.first, dst.step, size, 5, 255, 0,
                                                      BorderReplicate, 0, spec, bytesOf(buffer));
                };
            }};
}
static const Bench thresholds[] = {box(3),   box(5),   box(15),   box(31),  gauss(3),
                                   gauss(5), gauss(7), gauss(15), gauss(31)};

template <class T>
static Bench wiener(std::string name, int channels, int k, float level,
                    Status (*filter)(const T *, int32_t, T *, int32_t, ImageSize, ImageSize, ImagePoint, float *,
                                     uint8_t *))
{
    // A level above 0 leaves the name at the mask size, as in "axoiFilterWiener_8u_C1R 5"; a level
    // of 0 gives "axoiFilterWiener_8u_C1R 5, estimated".
    name += " " + std::to_string(k) + (level > 0 ? "" : ", estimated");
    const double bytes = double(channels * sizeof(T));
    return {
        name, {bytes, bytes}, [=](ImageSize size) {
            // Hides the outer double of the same name, so the buffer below is sized by the
            // library's answer and not by the bytes per pixel.
            int32_t bytes;
            axoiFilterWienerGetBufferSize(size, {k, k}, channels, &bytes);
            // The filter takes no border mode, so the pixels under its window must exist in
            // memory. For k = 5 the source is 5 columns wider and 5 rows higher than the region,
            // and since src.first is passed unshifted, the spare pixels lie to the right and
            // below.
            return [=, src = Picture<T>({size.width + k, size.height + k}, channels), dst = Picture<T>(size, channels),
                    buffer = randomBytes(bytes)] {
                // The filter takes this array through a pointer to non-const, so it is filled anew
                // for each run and no run depends on what the last one left there. Four entries
                // cover the largest channel count in the list.
                float levels[] = {level, level, level, level};
                filter(src.first, src.step, dst.first, dst.step, size, {k, k}, {k - 1, k - 1}, levels, bytesOf(buffer));
            };
        }};
}
static const Bench denoised[] = {
    wiener("axoiFilterWiener_8u_C1R", 1, 5, 0.01f, axoiFilterWiener_8u_C1R),
    wiener("axoiFilterWiener_8u_C1R", 1, 5, 0, axoiFilterWiener_8u_C1R),
    wiener("axoiFilterWiener_8u_C3R", 3, 5, 0.01f, axoiFilterWiener_8u_C3R),
    wiener("axoiFilterWiener_8u_C4R", 4, 5, 0.01f, axoiFilterWiener_8u_C4R),
    wiener("axoiFilterWiener_16s_C1R", 1, 5, 0.01f, axoiFilterWiener_16s_C1R),
    wiener("axoiFilterWiener_32f_C1R", 1, 5, 0.01f, axoiFilterWiener_32f_C1R),
    wiener("axoiFilterWiener_32f_C4R", 4, 5, 0.01f, axoiFilterWiener_32f_C4R),
};

static Bench ils(const char *name, IlsKind kind, int iterations)
{
    return {
        name, {1, 1}, [=](ImageSize size) {
            int32_t specBytes, initBytes, bytes;
            axoiFilterILSGetBufferSize(kind, size, ElementType8u, 1, &specBytes, &initBytes, &bytes);
            const auto block = randomBytes(specBytes);
            const auto spec = static_cast<IlsSpec *>(block.get());
            // The buffer for the init call is a temporary that lives until the end of this
            // statement, which spans the whole call. The spec is needed in later runs as well, so
            // its block is kept by the closure.
            axoiFilterILSInit(kind, size, ElementType8u, 1, 1, 0.0001, 0.8, 0.1, spec, bytesOf(randomBytes(initBytes)));
            return [=, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size), buffer = randomBytes(bytes)] {
                (void)block;
                axoiFilterILS_8u_C1R(src.first, src.step, dst.first, dst.step, size, iterations, spec, bytesOf(buffer));
            };
        }};
}
static const Bench smoothed[] = {
    ils("axoiFilterILS_8u_C1R power, 1 iteration", IlsKindPower, 1),
    ils("axoiFilterILS_8u_C1R power, 4 iterations", IlsKindPower, 4),
    ils("axoiFilterILS_8u_C1R exponential, 1 iteration", IlsKindExponential, 1),
};

template <class F>
static Bench decimated(std::string name, F filter, DecimationFraction fraction, double share)
{
    // The fraction goes into the name as the number of its enumerator, not as a ratio. The share
    // scales only the destination bytes: 0.7 means 0.7 bytes written for each source byte.
    return {name + " " + std::to_string(fraction), {1, share}, [=](ImageSize size) {
                return [=, src = Picture<uint8_t>({size.width + 64, size.height + 16}), dst = Picture<uint8_t>(size)] {
                    // Starts 8 rows down and 32 columns in. As the source is 64 wider and 16
                    // higher than size, this leaves 32 spare columns on both sides and 8 spare
                    // rows above and below for the filter to read.
                    filter(src.first + 8 * src.step + 32, src.step, size, dst.first, dst.step, fraction);
                };
            }};
}
static const Bench fewer[] = {
    decimated("axoiDecimateFilterColumn_8u_C1R", axoiDecimateFilterColumn_8u_C1R, Fraction1of2, 0.5),
    decimated("axoiDecimateFilterColumn_8u_C1R", axoiDecimateFilterColumn_8u_C1R, Fraction7of10, 0.7),
    decimated("axoiDecimateFilterRow_8u_C1R", axoiDecimateFilterRow_8u_C1R, Fraction1of2, 0.5),
    decimated("axoiDecimateFilterRow_8u_C1R", axoiDecimateFilterRow_8u_C1R, Fraction3of4, 0.75),
    decimated("axoiDecimateFilterRow_8u_C1R", axoiDecimateFilterRow_8u_C1R, Fraction7of10, 0.7),
};
// Needs neither spec nor work buffer, so the set-up only makes the two pictures.
static const Bench deinterlaced("axoiDeinterlaceFilterCAVT_8u_C1R", {1, 1}, [](ImageSize size) {
    return [=, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size)] {
        axoiDeinterlaceFilterCAVT_8u_C1R(src.first, src.step, dst.first, dst.step, 100, size);
    };
});
