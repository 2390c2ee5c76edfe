/*
 * Narrows the catalogues of texture files to what this device and language need.
 * selectTextureFiles() holds the rules; the functions for names, sizes, counts and the three lists
 * of a start all go through it and therefore agree. The last function works the other way round,
 * from texture ids to the atlases that must still be loaded.
 */
#include "poker/assets/AssetsUtil.h"

#include "platform/base/Texts.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

constexpr std::string_view AFTER_PAYMENT = "after-payment";

// "phone-1.png" has the word "phone", and "iphone-1.png" has not.
bool hasWord(std::string_view name, std::string_view word) {
    // Dots become dashes first, so the extension is a word of its own and "phone-1.png" splits
    // into "phone", "1" and "png".
    const std::vector<std::string> words = base::split(base::replaceAll(std::string(name), ".", "-"), "-");
    return std::ranges::find(words, word) != words.end();
}

std::string_view stem(std::string_view fileName) { return fileName.substr(0, fileName.rfind('.')); }

}  // namespace

// Only the picture of an atlas matches. Its .xml does not, so the description is loaded at the
// start even when the picture is left out.
bool isDownloadableImage(std::string_view fileName) {
    return fileName.ends_with(".png") && hasWord(fileName, "dl") &&
           fileName.find(AFTER_PAYMENT) == std::string_view::npos;
}

TextureFiles selectTextureFiles(std::span<const TextureFile> list, bool isTablet, std::string_view locale,
                                bool includeDL) {
    Strings::Locales others = Strings::locales();
    // What remains are the words that rule a file out: every language but the current one, and the
    // name of the other device class. On a tablet set to "de", "phone-1.png" and files marked with
    // another language go; a file without such a word suits everybody.
    std::erase(others, locale);
    others.emplace_back(isTablet ? "phone" : "pad");
    const auto isWanted = [&](const TextureFile& file) {
        // This comes before the other tests, so such a file is kept whatever its language, its
        // device word or includeDL.
        if (file.name.find(AFTER_PAYMENT) != std::string_view::npos) return true;
        if (!includeDL && isDownloadableImage(file.name)) return false;
        return std::ranges::none_of(others, [&](const std::string& word) { return hasWord(file.name, word); });
    };
    TextureFiles files;
    std::ranges::copy_if(list, std::back_inserter(files), isWanted);
    std::ranges::sort(files, {}, &TextureFile::name);
    return files;
}

TextureFiles getTextureFiles(bool hd, bool includeDL) {
    // hd picks the catalogue only; device class and language are read anew at each call.
    return selectTextureFiles(hd ? Mobile1xAssetList : Android1xAssetList, PokerDeviceCapabilities::isTablet(),
                              Strings::getLocale(), includeDL);
}

std::vector<std::string> getTextureFileNames(bool hd, const std::vector<std::string>& excludeFileNames,
                                             bool includeDL) {
    std::vector<std::string> names;
    for (const TextureFile& file : getTextureFiles(hd, includeDL))
        if (std::ranges::find(excludeFileNames, file.name) == excludeFileNames.end()) names.emplace_back(file.name);
    return names;
}

double getTextureFilesSize(bool hd, bool includeDL) {
    double bytes = 0;
    for (const TextureFile& file : getTextureFiles(hd, includeDL)) bytes += static_cast<double>(file.size);
    return bytes;
}

std::size_t getTextureFilesCount(bool hd, bool includeDL) { return getTextureFiles(hd, includeDL).size(); }

// The order must follow the fields of TextureLists: packaged, hd, wholeHd. Only the last includes
// the pictures loaded on demand.
TextureLists textureLists() { return {getTextureFiles(), getTextureFiles(true), getTextureFiles(true, true)}; }

std::vector<std::string> getGAFAssets() {
    std::vector<std::string> files;
    for (const std::string_view name : GAFAssets::getAssets()) files.push_back(std::string(name) + ".zip");
    return files;
}

std::vector<std::string> getDownloadableAtlasesByAssets(const gpu::AssetManager& manager,
                                                        const std::vector<std::string_view>& textureIds) {
    std::vector<std::string> atlases;
    for (const std::string_view id : textureIds) {
        // An id that is not in this map needs no load here and is passed over. Several textures of
        // one atlas add its name once.
        const auto found = manager.atlasesWithoutImage().find(id);
        if (found == manager.atlasesWithoutImage().end()) continue;
        // The name without its extension is what the loader takes as the atlas, since it appends
        // ".png" and ".xml" itself.
        const std::string_view name = stem(found->second->image);
        if (std::ranges::find(atlases, name) == atlases.end()) atlases.emplace_back(name);
    }
    return atlases;
}

}  // namespace poker
