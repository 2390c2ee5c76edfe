// Where the build has put what it makes: beside the running program.
#pragma once

#include <filesystem>

inline const std::string BUILD_FOLDER = std::filesystem::read_symlink("/proc/self/exe").parent_path();
