// Bitmaps from and to the bytes of picture files.
#pragma once

#include "platform/gpu/bitmap/Bitmap.h"

namespace gpu {

inline constexpr int LARGEST_PICTURE = 4096;  // a side, tested before anything is decoded

// The GPU's own limit, where it is lower. A larger picture counts as broken.
void limitPictures(int side);

std::optional<std::pair<int, int>> pictureSize(std::string_view bytes);  // as its head gives it; none as below
Ref<Bitmap> decodePicture(std::string_view bytes);          // PNG or JPEG; none when it is neither, broken or too large
Ref<Bitmap> decodeOnThread(std::string_view bytes);         // the same beside the loop
Ref<const GpuPixels> decodeForGpu(std::string_view bytes);  // there, too
std::string encodePng(const Bitmap& bitmap);
std::string encodeJpeg(const Bitmap& bitmap, int quality = 85);  // 0 to 100

}  // namespace gpu
