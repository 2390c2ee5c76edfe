// Where the font files of this machine lie.
#pragma once

#include <filesystem>

namespace art {

// By file name, "Manrope-ExtraBold.ttf". Throws when no installed package brings it.
const std::filesystem::path& fontFile(const std::string& name);

}  // namespace art
