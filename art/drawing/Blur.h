// Soft shadows: the alpha of a picture, blurred as a Gaussian would.
#pragma once

struct _cairo_surface;

namespace art {

class Picture;

_cairo_surface* blurredAlpha(const Picture& picture, double deviation);  // a mask of the same size, for the caller

}  // namespace art
