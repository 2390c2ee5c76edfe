// All fonts of the game, straight from the system's packages, for tests that set texts.
#pragma once

#include <unistd.h>
#include <filesystem>
#include <fstream>

#include "BuildFolder.h"
#include "platform/base/Texts.h"
#include "platform/text/Fonts.h"

// Loads the game's font list with its file names replaced by full paths to the system's fonts. The
// list is rewritten once per program, on the first call, and kept in the build folder; each call
// then loads it for its own locale.
inline void loadFonts(std::string_view locale = {}) {
    namespace fs = std::filesystem;
    static const fs::path folder = [] {
        std::ifstream source(BUILD_FOLDER + "/../../art/fonts.json");
        std::string list{std::istreambuf_iterator<char>(source), {}};
        // The quotes are part of what is searched for, so that a name is not replaced inside a
        // longer one.
        for (const char* place : {"opentype/inter", "truetype/manrope", "opentype/noto", "truetype/dejavu"})
            for (const auto& file : fs::directory_iterator(fs::path("/usr/share/fonts") / place))
                list = base::replaceAll(list, '"' + file.path().filename().string() + '"',
                                        '"' + file.path().string() + '"');
        const fs::path made = fs::path(BUILD_FOLDER) / "all-fonts";
        fs::create_directories(made);
        // Written under a name with the process's number and then renamed, so that tests running
        // side by side never read half a list.
        const fs::path written = made / ("fonts.json." + std::to_string(getpid()));
        std::ofstream(written) << list;
        fs::rename(written, made / "fonts.json");
        return made;
    }();
    text::Fonts::current().load(folder, locale);
}
