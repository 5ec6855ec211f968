#pragma once

#include <axoi/geometry.h>
#include <functional>

#include "core/control.h"
#include "support/image.h"

namespace test {

/// Calls a function that resizes. An image of whole numbers raises no floating-point exceptions, and one of floats none
/// over what lies in unused memory.
template <class T, class... P>
Status resizeQuietly(Status (*resize)(const T *, P...), const std::type_identity_t<T> *src,
                     std::type_identity_t<P>... arguments)
{
    constexpr u32 flags = std::is_integral_v<T> ? u32{FlagBits} : u32{InvalidFlag} | u32{ZeroDivisorFlag};
    _mm_setcsr(_mm_getcsr() & ~u32{FlagBits});
    const Status status = call(resize, src, arguments...);
    EXPECT_EQ(_mm_getcsr() & flags, 0);
    return status;
}

/// Memory that ends where readable memory does.
class Block {
public:
    explicit Block(s32 size) : pages(std::size_t(size)), size(size)
    {
        for (char *p = pages.begin; p < pages.end; p += 8) put((u64 *)p, randomBits());
    }
    Block(const Block &other) : pages(std::size_t(other.size)), size(other.size)
    {
        std::memcpy(pages.end - size, other.pages.end - size, std::size_t(size));
    }
    template <class T>
    operator T *() const
    {
        return (T *)(pages.end - size);
    }
    bool operator==(const Block &other) const
    {
        return !std::memcmp(pages.end - size, other.pages.end - size, std::size_t(size));
    }

private:
    Pages pages;
    s32 size;
};

/// A specification, and the buffer for tiles up to a size: not a byte more than the library asks for.
struct Resizing {
    using Init = std::function<Status(ImageSize, ImageSize, ResizeSpec *)>;

    Resizing(ImageSize src, ImageSize dst, ImageSize tile, int channels, InterpolationKind kind, const Init &init,
             bool wide = false, bool antialiasing = false) :
        spec(specSize(src, dst, kind, wide, antialiasing)),
        buffer(bufferSize(src, dst, tile, channels, init))
    {
    }

    /// The source pixel that a call for the tile at `offset` begins with.
    template <class T>
    const T *source(const Image<T> &image, ImagePoint offset, int left = 0, int top = 0) const
    {
        ImagePoint from;
        EXPECT_EQ(axoiResizeGetSrcOffset_8u(spec, offset, &from), StatusOk);
        return Rows{image.first, image.step}(from.y + top) + (from.x + left) * image.channels;
    }

    Block spec, buffer;

private:
    static s32 specSize(ImageSize src, ImageSize dst, InterpolationKind kind, bool wide, bool antialiasing)
    {
        s32 size = 0, initBufSize;
        EXPECT_EQ(
            (wide ? axoiResizeGetSize_64f : axoiResizeGetSize_8u)(src, dst, kind, antialiasing, &size, &initBufSize),
            StatusOk);
        return size;
    }
    s32 bufferSize(ImageSize src, ImageSize dst, ImageSize tile, int channels, const Init &init) const
    {
        s32 size = 0;
        const u32 control = controlState();
        EXPECT_EQ(init(src, dst, spec), StatusOk);
        EXPECT_EQ(controlState(), control);
        EXPECT_EQ(axoiResizeGetBufferSize_8u(spec, tile, u32(channels), &size), StatusOk);
        return size;
    }
};

/// A resized image and a tile of it, of all sizes up to `most`.
struct Trial {
    Trial(int leastSrc, ImageSize most) :
        src{between(leastSrc, most.width), between(leastSrc, most.height)}, dst{between(1, most.width),
                                                                                between(1, most.height)},
        offset{between(0, dst.width - 1), between(0, dst.height - 1)}, tile{between(1, dst.width - offset.x),
                                                                            between(1, dst.height - offset.y)}
    {
    }
    static int between(int low, int high) { return low + int(randomBits() % u64(high - low + 1)); }

    ImageSize src, dst;
    ImagePoint offset;
    ImageSize tile;
};

inline std::ostream &operator<<(std::ostream &out, const Trial &t)
{
    return out << t.src.width << "x" << t.src.height << " to " << t.dst.width << "x" << t.dst.height << ", tile at "
               << t.offset.x << ", " << t.offset.y;
}

/// The types and layouts that these kinds of resizing have.
#define RESIZED(CHECK, type) CHECK(type, C1) CHECK(type, C3) CHECK(type, C4)
#define EACH_RESIZED(CHECK) RESIZED(CHECK, 8u) RESIZED(CHECK, 16u) RESIZED(CHECK, 16s) RESIZED(CHECK, 32f)

} // namespace test
