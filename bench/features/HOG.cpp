/*
 * Benchmarks HOG descriptors for one window and for a whole grid of them. The set-up lists the
 * window positions, builds the spec and sizes the buffers, so that the returned closure only
 * computes descriptors.
 */
#include <vector>

#include "axoi/features.h"
#include "bench.h"

using namespace bench;

/// Windows of 64 x 128 pixels, 8 apart, up to a number of them.
static Bench windows(const char *name, std::size_t most)
{
    const HogConfig config{0, 8, 16, 8, 9, 8, 0.2f, {64, 128}};
    constexpr double descriptor = 3780 * sizeof(float);
    // Counts the windows in a 640 x 480 image: 584 / 8 = 73 across and 360 / 8 = 45 down, 3285 in
    // all. At 3780 floats, or 15120 bytes, a window, that is about 162 bytes written per pixel.
    const double all = most == 1 ? 1 : (640 - 64 + 8) / 8. * (480 - 128 + 8) / 8;
    return Bench(name, {0, descriptor * all / (640 * 480)}, [=](ImageSize size) {
        std::vector<ImagePoint> places;
        for (int y = 0; y + 128 <= size.height; y += 8)
            for (int x = 0; x + 64 <= size.width; x += 8)
                if (places.size() < most) places.push_back({x, y});
        int32_t specBytes, bufferBytes;
        // The order matters: the spec's size comes first, then its initialisation, and only then
        // the buffer size, which is asked of the finished spec.
        axoiHOGGetSize(&config, &specBytes);
        const auto memory = randomBytes(std::size_t(specBytes));
        const auto spec = static_cast<HogSpec *>(memory.get());
        axoiHOGInit(&config, spec);
        axoiHOGGetBufferSize(spec, size, &bufferBytes);
        // keep holds the block that spec points into; the raw pointer alone would not keep it
        // alive after set-up.
        return [=, keep = memory, src = Picture<uint8_t>(size), buffer = randomBytes(std::size_t(bufferBytes)),
                dst = randomBytes(places.size() * std::size_t(descriptor))] {
            axoiHOG_8u32f_C1R(src.first, src.step, size, places.data(), int32_t(places.size()),
                              static_cast<float *>(dst.get()), spec, BorderReplicate, 0,
                              static_cast<uint8_t *>(buffer.get()));
        };
    });
}

static const Bench benches[] = {
    windows("axoiHOG_8u32f_C1R, many windows", 1u << 30),
    windows("axoiHOG_8u32f_C1R, one window", 1),
};
