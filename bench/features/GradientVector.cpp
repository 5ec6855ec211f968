/*
 * Benchmarks the Sobel gradient functions, asking in each entry for the x and y derivatives, the
 * magnitude or the angle. The set-up allocates the source, all four possible outputs and the work
 * buffer for a size; the returned closure passes pointers only for the outputs wanted.
 */
#include "axoi/features.h"
#include "bench.h"

using namespace bench;

namespace {

// The values are compared for equality and not combined as bits; Both means x and y together.
enum Wanted { Both = 3, Magnitude = 4, Angle = 8 };

// Value is the type of the argument after the border mode. The table's C3C1R functions take a
// pointer there and the C1R ones a number, so it also decides the channel count.
template <class T, class R, class Value>
Bench gradients(const char *name, Wanted wanted, MaskShape mask, NormKind norm,
                Status (*run)(const T *, int32_t, R *, int32_t, R *, int32_t, R *, int32_t, float *, int32_t, ImageSize,
                              MaskShape, NormKind, BorderMode, Value, uint8_t *))
{
    const int channels = std::is_pointer_v<Value> ? 3 : 1;
    // Derivatives and magnitude have type R, but the angle is a float: for 8u16s, Both writes 4
    // bytes per pixel, Magnitude 2 and Angle 4.
    const double written = wanted == Both ? 2 * sizeof(R) : wanted == Magnitude ? sizeof(R) : sizeof(float);
    return Bench(name, {double(sizeof(T)) * channels, written}, [=](ImageSize size) {
        int32_t bytes;
        axoiGradientVectorGetBufferSize(size, mask, 13, channels, &bytes);
        return [=, src = Picture<T>(size, channels), x = Picture<R>(size), y = Picture<R>(size),
                magnitude = Picture<R>(size), angle = Picture<float>(size), buffer = randomBytes(std::size_t(bytes))] {
            // Three zeros, one for each source channel, used only when Value is a pointer. The
            // choice needs if constexpr, as assigning an array to a number would not compile.
            const T black[3]{};
            Value value;
            if constexpr (std::is_pointer_v<Value>) value = black;
            else value = 0;
            // An output that is not wanted gets a null pointer, though its step is still passed.
            run(src.first, src.step, wanted == Both ? x.first : nullptr, x.step, wanted == Both ? y.first : nullptr,
                y.step, wanted == Magnitude ? magnitude.first : nullptr, magnitude.step,
                wanted == Angle ? angle.first : nullptr, angle.step, size, mask, norm, BorderReplicate, value,
                static_cast<uint8_t *>(buffer.get()));
        };
    });
}

// The norm argument is 2 for L1 and 4 for L2; entries without a magnitude pass 2.
const Bench benches[] = {
    gradients("axoiGradientVectorSobel_8u16s_C1R", Both, MaskShape3x3, 2, axoiGradientVectorSobel_8u16s_C1R),
    gradients("axoiGradientVectorSobel_8u16s_C1R, 5x5", Both, MaskShape5x5, 2, axoiGradientVectorSobel_8u16s_C1R),
    gradients("axoiGradientVectorSobel_8u16s_C1R, L1", Magnitude, MaskShape3x3, 2, axoiGradientVectorSobel_8u16s_C1R),
    gradients("axoiGradientVectorSobel_8u16s_C1R, L2", Magnitude, MaskShape3x3, 4, axoiGradientVectorSobel_8u16s_C1R),
    gradients("axoiGradientVectorSobel_8u16s_C1R, angle", Angle, MaskShape3x3, 2, axoiGradientVectorSobel_8u16s_C1R),
    gradients("axoiGradientVectorSobel_8u16s_C3C1R", Both, MaskShape3x3, 2, axoiGradientVectorSobel_8u16s_C3C1R),
    gradients("axoiGradientVectorSobel_16s32f_C1R", Both, MaskShape3x3, 2, axoiGradientVectorSobel_16s32f_C1R),
    gradients("axoiGradientVectorSobel_32f_C1R", Both, MaskShape3x3, 2, axoiGradientVectorSobel_32f_C1R),
    gradients("axoiGradientVectorSobel_32f_C1R, L2", Magnitude, MaskShape3x3, 4, axoiGradientVectorSobel_32f_C1R),
    gradients("axoiGradientVectorSobel_32f_C1R, angle", Angle, MaskShape3x3, 2, axoiGradientVectorSobel_32f_C1R),
    gradients("axoiGradientVectorSobel_32f_C3C1R", Both, MaskShape3x3, 2, axoiGradientVectorSobel_32f_C3C1R),
};

} // namespace
