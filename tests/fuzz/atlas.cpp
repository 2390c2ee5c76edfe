// Descriptions of atlases may come from the web.
#include "platform/gpu/assets/Atlas.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    const auto atlas = gpu::readAtlas("atlas", {data, size});
    if (atlas && atlas->image.find('/') != std::string::npos) std::abort();  // a name, never a path
    return 0;
}
