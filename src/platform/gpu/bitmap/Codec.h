// Bitmaps from and to the bytes of picture files.
#pragma once

#include "platform/gpu/bitmap/Bitmap.h"

namespace gpu {

inline constexpr int LARGEST_PICTURE = 4096;  // a side, tested before anything is decoded

Ref<Bitmap> decodePicture(std::string_view bytes);   // PNG or JPEG; none when it is neither, broken or too large
Ref<Bitmap> decodeOnThread(std::string_view bytes);  // the same on a thread that does nothing else
std::string encodePng(const Bitmap& bitmap);
std::string encodeJpeg(const Bitmap& bitmap, int quality = 85);  // 0 to 100

}  // namespace gpu
