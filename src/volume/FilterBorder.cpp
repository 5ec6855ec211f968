#include "core/convert.h"
#include "core/export.h"
#include "filter/WindowSums.h"
#include "volume/Bordered.h"

using namespace own;

namespace {

template <class Sum, class Tap, class T, class Write>
void filterVolume(const VolumeFilterSpec &spec, const Tap *taps, const BorderedVolume<T> &source, Volume<T> dst,
                  u8 *buffer, const Write &write)
{
    const StoredTaps<Sum, Tap> stored{taps, spec.size.width, spec.size.height};
    // Windows that lie in memory need no copies, unless rows are shorter than what is read of them.
    const bool inPlace = source.border == VolumeInMemory && source.size.width >= 64;
    const ptrdiff_t across = source.across(), plane = across * source.down();
    T *const copies = Scratch(buffer).take<T>(0, 32);
    s32 copied = 0;
    for (s32 z = 0; z < source.size.depth; ++z) {
        for (; !inPlace && copied < z + spec.size.depth; ++copied)
            source.copyRows(copied, 0, source.down(), copies + copied * plane);
        Rows<const T> first{copies + z * plane, across * ptrdiff_t{sizeof(T)}};
        ptrdiff_t planeStep = plane * ptrdiff_t{sizeof(T)};
        if (inPlace) {
            const Rows<const T> rows = source.volume(z - spec.size.depth / 2);
            first = {rows(-(spec.size.height / 2)) - spec.size.width / 2, rows.step},
            planeStep = source.volume.planeStep;
        }
        windowSums(Windows<T>{&first, spec.size.depth, 1, planeStep}, stored, dst(z), source.size.width,
                   source.size.height, write);
    }
}

/// The kinds of kernels: of whole numbers for one element type, of singles for all but 64f, of doubles for these.
enum : s32 { KernelSingles = 100, KernelDoubles = 101 };

template <class T>
void filterByKernel(const VolumeFilterSpec *block, const BorderedVolume<T> &source, Volume<T> to, u8 *buffer)
{
    const VolumeFilterSpec spec = get(block);
    if constexpr (std::is_floating_point_v<T>) {
        filterVolume<T>(spec, (const T *)(block + 1), source, to, buffer, StoreSums());
    } else {
        const auto taps = (const s16 *)(block + 1);
        const auto inSingles = [&](const auto *taps, float scale) {
            filterVolume<float>(
                spec, taps, source, to, buffer,
                wholeNumbers([scale = all(scale)](const Vec<float> *sum) { return rounded(capped<T>(*sum * scale)); }));
        };
        const auto inDoubles = [&](auto finish) {
            filterVolume<double>(spec, taps, source, to, buffer, wholeNumbers(finish));
        };
        if (spec.kind == KernelSingles) return inSingles((const float *)(block + 1), 1);
        // Sums are exact in singles up to 2^24, in doubles always.
        double most = 0;
        for (ptrdiff_t i = 0; i < ptrdiff_t(countOf(spec.size)); ++i) most += std::abs(double(get(taps + i)));
        const float scale = 1 / float(spec.divisor);
        if (spec.inDoubles)
            inDoubles([scale = all(1 / double(spec.divisor))](const Vec<double> *sums) {
                return rounded(capped<T>(sums[0] * scale), capped<T>(sums[1] * scale));
            });
        else if (most * (sizeof(T) == 1 ? 255 : 65535) < 0x1p24) inSingles(taps, scale);
        else
            inDoubles([scale = all(scale)](const Vec<double> *sums) {
                return rounded(capped<T>(toFloat(sums[0], sums[1]) * scale));
            });
    }
}

Status getSize(VolumeSize kernel, VolumeSize size, ElementType type, ElementType kernelType, s32 channels,
               s32 *specSize, s32 *bufferSize)
{
    const Status known = kernelType == ElementType64f
                             ? knownTypes<ElementType64f>(type)
                             : firstOf(knownTypes<ElementType16s, ElementType32f>(kernelType), usualType(type));
    if (Status bad = firstOf(notNull(specSize, bufferSize), notEmpty(kernel), notEmpty(size), known,
                             failIf(channels != 1, StatusBadChannel)))
        return bad;
    return giveSizes(countOf(kernel) * elementBytes(kernelType) + sizeof(VolumeFilterSpec),
                     borderedBytes(kernel, size, elementBytes(type)) + tapsBytes(kernel), specSize, bufferSize);
}

template <class Tap>
Status init(const Tap *taps, VolumeSize kernel, s32 divisor, ElementType type, s32 channels, VolumeFilterSpec *block)
{
    const Status known = sizeof(Tap) == 8   ? knownTypes<ElementType64f>(type)
                         : sizeof(Tap) == 4 ? usualType(type)
                                            : knownTypes<ElementType8u, ElementType16u, ElementType16s>(type);
    if (Status bad = firstOf(notNull(taps, block), notEmpty(kernel), known, failIf(channels != 1, StatusBadChannel),
                             failIf(!divisor, StatusZeroDivisor)))
        return bad;
    const double count = countOf(kernel), bytes = count * sizeof(Tap);
    if (bytes + sizeof(VolumeFilterSpec) > 0x7FFFFFFF) return StatusSizeOverflow;
    const s32 kind = sizeof(Tap) == 2 ? type : sizeof(Tap) == 4 ? KernelSingles : KernelDoubles;
    VolumeFilterSpec spec{volumeFilterTag, kind, kernel, divisor, 0, {}};
    if constexpr (sizeof(Tap) == 2) {
        s64 sum = 0;
        for (ptrdiff_t i = 0; i < ptrdiff_t(count); ++i) sum += get(taps + i);
        spec.inDoubles = type == ElementType16u || (type == ElementType8u ? sum * 255 >= 0x7FFFFFFF : sum >= 65536);
    }
    put(block, spec);
    std::memcpy((void *)(block + 1), taps, std::size_t(bytes));
    return StatusOk;
}
template <class Tap>
Status initPlain(const Tap *taps, VolumeSize kernel, ElementType type, s32 channels, VolumeFilterSpec *block)
{
    return init(taps, kernel, 1, type, channels, block);
}

} // namespace

AXOI_EXPORT_L(axorFilterBorderGetSize, getSize)
AXOI_EXPORT_L(axorFilterBorderInit_16s, init)
AXOI_EXPORT_L(axorFilterBorderInit_32f, initPlain)
AXOI_EXPORT_L(axorFilterBorderInit_64f, initPlain)
AXOI_EXPORT_L(axorFilterBorder_16s_C1V, filterBordered<filterByKernel<s16>, KernelSingles, ElementType16s>)
AXOI_EXPORT_L(axorFilterBorder_16u_C1V, filterBordered<filterByKernel<u16>, KernelSingles, ElementType16u>)
AXOI_EXPORT_L(axorFilterBorder_32f_C1V, filterBordered<filterByKernel<float>, KernelSingles>)
AXOI_EXPORT_L(axorFilterBorder_64f_C1V, filterBordered<filterByKernel<double>, KernelDoubles>)
AXOI_EXPORT_L(axorFilterBorder_8u_C1V, filterBordered<filterByKernel<u8>, KernelSingles, ElementType8u>)
