// The pixels of a picture, for those who only pass them on.
#pragma once

namespace gpu {
class Bitmap;
}

namespace base {
using Picture = gpu::Bitmap;
}

using base::Picture;
