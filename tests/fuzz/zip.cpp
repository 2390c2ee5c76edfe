// Archives may come from the web.
#include "platform/files/Zip.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    constexpr files::ZipLimits LIMITS{.entries = 4, .bytes = 10000};
    const auto entries = files::readZip({data, size}, LIMITS);
    std::size_t bytes = 0;
    if (entries)
        for (const auto& [name, content] : *entries) bytes += content.size();
    // The limits count unpacked content: four entries and 10000 bytes in all still pass. An
    // archive that is refused leaves the sum at 0.
    if (bytes > LIMITS.bytes || (entries && entries->size() > LIMITS.entries)) std::abort();
    return 0;
}
