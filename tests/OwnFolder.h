// A folder that one test has for itself, since tests run side by side. It goes with its owner.
#pragma once

#include <stdlib.h>

#include <filesystem>

struct OwnFolder : std::string {
    OwnFolder() : std::string((std::filesystem::temp_directory_path() / "poker-test-XXXXXX").string()) {
        if (!mkdtemp(data())) throw std::runtime_error("No folder for the test: " + *this);
    }
    OwnFolder(const OwnFolder&) = delete;
    ~OwnFolder() { std::filesystem::remove_all(c_str()); }
};
