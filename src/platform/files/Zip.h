// Reads zip archives that may come from outside.
#pragma once

#include "platform/base/Object.h"

namespace files {

struct ZipLimits {
    std::size_t entries = 64, bytes = 64 << 20;  // unpacked, all together
};

// All entries by name. The names are only names: nobody makes paths of them. None for a broken archive, or for one
// that holds more than it may; tested before memory is taken.
std::optional<std::map<std::string, std::string>> readZip(std::string_view archive, const ZipLimits& limits = {});

}  // namespace files
