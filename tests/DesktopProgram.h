// A program of the desktop, such as the browser, that writes down each word that it is given.
#pragma once

#include <unistd.h>

#include <filesystem>

#include "platform/files/Files.h"

struct DesktopProgram {
    DesktopProgram(const std::string& folder, const std::string& name) : words(folder + "/words") {
        const std::string file = folder + "/" + name;
        files::write(file,
                     "#!/bin/sh\nprintf '%s|' \"$@\" > '" + words + "-new'; mv '" + words + "-new' '" + words + "'\n");
        std::filesystem::permissions(file, std::filesystem::perms::owner_all);
        setenv("PATH", (folder + ":" + path).c_str(), 1);
    }
    ~DesktopProgram() { setenv("PATH", path.c_str(), 1); }
    std::string read() const {  // it runs beside the test
        for (int i = 0; i < 1000 && !files::exists(words); ++i) usleep(10000);
        const std::string said = files::read(words).value_or("nothing");
        files::remove(words);
        return said;
    }
    const std::string words, path = getenv("PATH");
};
