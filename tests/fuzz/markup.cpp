// Markup comes from players and servers.
#include "platform/text/Markup.h"
#include "platform/base/Texts.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    const std::string_view input(data, size);
    text::withoutMarkup(input);
    if (text::withoutMarkup(base::escapeMarkup(input)) != input) std::abort();  // an escaped text stays as it is
    return 0;
}
