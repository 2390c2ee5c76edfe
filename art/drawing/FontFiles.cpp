/*
 * Asks fontconfig once for the files of the installed fonts and answers lookups by bare file name
 * from that list.
 */
#include "art/drawing/FontFiles.h"

#include <fontconfig/fontconfig.h>

namespace art {

using Files = std::map<std::string, std::filesystem::path>;

static Files installedFonts() {
    const std::unique_ptr<FcConfig, void (*)(FcConfig*)> config(FcInitLoadConfigAndFonts(), FcConfigDestroy);
    const std::unique_ptr<FcPattern, void (*)(FcPattern*)> all(FcPatternCreate(), FcPatternDestroy);
    const std::unique_ptr<FcObjectSet, void (*)(FcObjectSet*)> wanted(FcObjectSetBuild(FC_FILE, nullptr),
                                                                      FcObjectSetDestroy);
    // The empty pattern matches every font, and the object set asks for nothing but the file path.
    // Without a result the map stays empty and each lookup throws.
    const std::unique_ptr<FcFontSet, void (*)(FcFontSet*)> fonts(FcFontList(config.get(), all.get(), wanted.get()),
                                                                 FcFontSetDestroy);
    Files files;
    for (int i = 0; fonts && i < fonts->nfont; ++i) {
        FcChar8* file = nullptr;
        if (FcPatternGetString(fonts->fonts[i], FC_FILE, 0, &file) != FcResultMatch) continue;
        const std::filesystem::path path = reinterpret_cast<const char*>(file);
        // When two folders hold a file of the same name, emplace keeps the first one listed.
        files.emplace(path.filename(), path);
    }
    return files;
}

const std::filesystem::path& fontFile(const std::string& name) {
    // Filled at the first call and never changed afterwards, so the returned references stay
    // valid, but fonts installed later go unseen.
    static const Files files = installedFonts();
    const auto found = files.find(name);
    if (found == files.end()) throw std::runtime_error("Font file missing: " + name);
    return found->second;
}

}  // namespace art
