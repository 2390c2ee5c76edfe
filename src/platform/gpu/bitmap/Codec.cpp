/*
 * Turns PNG and JPEG bytes into bitmaps and back with SDL_image. Each decoding first passes
 * pictureSize(), which reads the sides straight from the head, so a picture that is too large is
 * refused before memory is taken for its pixels. decodeForGpu() goes through decodeOnThread() to
 * decodePicture() and converts the result, while both encoders share encode().
 */
#include "platform/gpu/bitmap/Codec.h"

#include <SDL_image.h>

#include <atomic>

namespace gpu {

namespace {

std::atomic<int> largest = LARGEST_PICTURE;  // asked beside the loop, too

using Surface = std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>;

// The highest byte comes first, as both formats write it: 01 02 gives 258. The caller makes sure
// that the bytes exist.
std::uint32_t number(std::string_view bytes, std::size_t at, std::size_t length) {
    std::uint32_t result = 0;
    for (std::size_t i = 0; i < length; ++i) result = result << 8 | static_cast<unsigned char>(bytes[at + i]);
    return result;
}

std::optional<std::pair<std::uint32_t, std::uint32_t>> writtenSize(std::string_view bytes) {
    if (bytes.starts_with("\x89PNG\r\n\x1a\n") && bytes.size() >= 24)
        return std::pair(number(bytes, 16, 4), number(bytes, 20, 4));
    if (!bytes.starts_with("\xff\xd8")) return {};
    // Walks from segment to segment until one describes the frame. Nine bytes must be left,
    // because the width ends at at + 8.
    for (std::size_t at = 2; at + 9 <= bytes.size() && bytes[at] == '\xff';) {
        const std::uint32_t marker = number(bytes, at + 1, 1);
        // C4, C8 and CC lie in the same range but do not start a frame.
        const bool isFrame = marker >= 0xC0 && marker <= 0xCF && marker != 0xC4 && marker != 0xC8 && marker != 0xCC;
        if (isFrame) return std::pair(number(bytes, at + 7, 2), number(bytes, at + 5, 2));
        // The length counts its own two bytes but not the marker's two, so 16 moves on by 18. A
        // repeated FF is filling and moves on by one.
        at += marker == 0xFF ? 1 : 2 + number(bytes, at + 2, 2);
    }
    return {};
}

// The surface borrows the pixels, so the bitmap must outlive it and must not be edited meanwhile.
Surface surfaceOf(const Bitmap& bitmap) {
    void* pixels = const_cast<Argb*>(bitmap.pixels());
    return {SDL_CreateRGBSurfaceWithFormatFrom(pixels, bitmap.width(), bitmap.height(), 32, bitmap.width() * 4,
                                               SDL_PIXELFORMAT_ARGB8888),
            SDL_FreeSurface};
}

template <class Save> std::string encode(const Bitmap& bitmap, Save&& save) {
    // Five bytes a pixel and 64 KiB on top: 100 by 100 gives 115536 bytes. Even the largest bitmap
    // stays within the int that SDL takes.
    std::string bytes(static_cast<std::size_t>(bitmap.width()) * bitmap.height() * 5 + 65536, '\0');
    SDL_RWops* file = SDL_RWFromMem(bytes.data(), static_cast<int>(bytes.size()));
    const Surface surface = surfaceOf(bitmap);
    const bool works = file && surface && save(surface.get(), file) == 0;
    // The position is the length written, and it must be asked before the file is closed.
    const Sint64 length = file ? SDL_RWtell(file) : 0;
    if (file) SDL_RWclose(file);
    if (!works) throw BitmapError(std::string("The picture cannot be encoded: ") + SDL_GetError());
    bytes.resize(static_cast<std::size_t>(length));
    return bytes;
}

}  // namespace

// Can lower the limit but not lift it above LARGEST_PICTURE.
void limitPictures(int side) { largest = std::min(side, LARGEST_PICTURE); }

std::optional<std::pair<int, int>> pictureSize(std::string_view bytes) {
    const auto size = writtenSize(bytes);
    const auto most = static_cast<std::uint32_t>(largest.load());
    // Subtracting 1 from an unsigned 0 wraps to the largest number, so this one test refuses 0 as
    // well as 4097.
    if (!size || size->first - 1 >= most || size->second - 1 >= most) return {};
    return std::pair(static_cast<int>(size->first), static_cast<int>(size->second));
}

Ref<Bitmap> decodePicture(std::string_view bytes) {
    if (!pictureSize(bytes)) return nullptr;
    static const int known = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);  // once, before two threads can come at once
    if (!known) return nullptr;
    SDL_RWops* file = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    // The 1 lets SDL_image close the file, also when loading fails.
    const Surface read{IMG_Load_RW(file, 1), SDL_FreeSurface};
    if (!read) return nullptr;
    const auto result = make<Bitmap>(read->w, read->h);
    result->edit();  // its pixels are its own
    // Without this, alpha would be used to blend onto the empty target instead of being copied.
    SDL_SetSurfaceBlendMode(read.get(), SDL_BLENDMODE_NONE);
    return SDL_BlitSurface(read.get(), nullptr, surfaceOf(*result).get(), nullptr) == 0 ? result : nullptr;
}

Ref<Bitmap> decodeOnThread(std::string_view bytes) {
    const Ref<Bitmap> picture = decodePicture(bytes);
    SDL_TLSCleanup();  // SDL does this only for threads of its own
    return picture;
}

Ref<const GpuPixels> decodeForGpu(std::string_view bytes) {
    const Ref<const Bitmap> picture = decodeOnThread(bytes);
    return picture ? std::make_shared<const GpuPixels>(*picture) : nullptr;
}

std::string encodePng(const Bitmap& bitmap) {
    // The 0 leaves the file open, since encode() still asks for its position and closes it.
    return encode(bitmap, [](SDL_Surface* surface, SDL_RWops* file) { return IMG_SavePNG_RW(surface, file, 0); });
}

std::string encodeJpeg(const Bitmap& bitmap, int quality) {
    return encode(bitmap, [&](SDL_Surface* surface, SDL_RWops* file) {
        return IMG_SaveJPG_RW(surface, file, 0, std::clamp(quality, 0, 100));
    });
}

}  // namespace gpu
