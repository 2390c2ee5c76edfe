/*
 * Decides at a start whether to load the packaged textures or the finer ones, and whether the
 * latter come from the server, the device or both. startTextures() reads the state, has the
 * installed files checked by getCorruptFiles() if they are of the right address, and records in
 * the state what it chose. The result is a plain list of addresses with the matching scale.
 */
#include "poker/assets/TextureQueue.h"

#include "platform/base/Texts.h"
#include "platform/net/Address.h"

namespace poker {

namespace {

constexpr std::string_view CHANNEL = "hd_load_error", PACKAGE = "assets/textures/", DESCRIPTION = ".xml";

bool contains(const std::vector<std::string>& names, std::string_view name) {
    return std::ranges::find(names, name) != names.end();
}

void add(std::vector<std::string>& addresses, const std::string& folder, const std::vector<TextureFile>& files,
         const std::vector<std::string>& without = {}) {
    for (const TextureFile& file : files)
        if (!contains(without, file.name)) addresses.push_back(folder + std::string(file.name));
}

}  // namespace

TextureQueue startTextures(HdState& state, const TextureLists& lists, IFileStreamManager& files,
                           ILoggerService& logger) {
    logger.logch(CHANNEL, "loadTextures() begin");
    logger.logch(CHANNEL, "loadTextures() hdModel",
                 Value::map({{"isHdEnabled", state.isHdEnabled()},
                             {"isNeedUpdate", state.isNeedUpdate()},
                             {"autoUpdate", state.autoUpdate()}}));
    TextureQueue queue;
    // The packaged set is used if the finer one is not possible, or if it would need a download
    // that the player has not chosen. hdMode already being set overrides that choice.
    if (!state.isHdEnabled() || (state.isNeedUpdate() && !state.autoUpdate() && !state.hdMode)) {
        add(queue.addresses, std::string(PACKAGE), lists.packaged);
        return queue;
    }
    state.hdMode = true;
    queue.textureScale = 1;
    const std::string server = net::resolve(state.hdGraphicsPath(), "1x") + '/';
    const std::string cache = "file://" + files.getSubFolderPath(FileStreamFolder::SCREENS) + '/';
    // Installed files of another address are of no use, so the whole set is fetched, on-demand
    // atlases included.
    if (state.isNeedUpdate()) {
        state.hdLoadingFromServer = true;
        add(queue.addresses, server, lists.wholeHd);
        return queue;
    }
    logger.logch(CHANNEL, "loadTextures() check to valid files");
    const std::vector<std::string> corrupt = getCorruptFiles(lists.wholeHd, files, logger);
    logger.logch(CHANNEL,
                 corrupt.empty() ? "loadTextures() don't have invalid files" : "loadTextures() have invalid files");
    if (corrupt.empty()) {
        // The check covered the whole set, but only the atlases needed at the start are loaded;
        // the others stay on the device until asked for.
        add(queue.addresses, cache, lists.hd);
        return queue;
    }
    // If this repair is broken off, the next start finds no path and fetches the whole set instead
    // of relying on a partial one.
    state.setPathToGraphics({});  // until all is whole again
    state.hdLoadingFromServer = true;
    for (const std::string& name : corrupt) queue.addresses.push_back(server + name);
    // The intact files are queued too, from the device, so that together with the fetched ones the
    // list covers the whole set.
    add(queue.addresses, cache, lists.wholeHd, corrupt);
    return queue;
}

std::vector<std::string> getCorruptFiles(const std::vector<TextureFile>& expected, const IFileStreamManager& files,
                                         ILoggerService& logger) {
    std::vector<std::string> corrupt;
    for (const auto& [name, size] : expected) {
        // Pictures must exist with exactly the expected size, while descriptions need only exist
        // at this point.
        if (!files.checkFileExists(name)) {
            logger.logch(CHANNEL, "getCorruptFiles() don't exist file", name);
            corrupt.emplace_back(name);
        } else if (!name.ends_with(DESCRIPTION)) {
            const double actual = files.checkFileSize(name);
            if (actual == static_cast<double>(size)) continue;
            logger.logch(CHANNEL, "getCorruptFiles() don't check file size " + std::string(name) +
                                      ", need:" + std::to_string(size) + ", is:" + base::numberText(actual));
            corrupt.emplace_back(name);
        }
    }
    // One bad file makes all descriptions count as corrupt. If a.png has 900 of 1000 bytes, and
    // a.xml and b.xml exist, the result is a.png, a.xml, b.xml. A description already listed as
    // missing is not added twice.
    if (!corrupt.empty())
        for (const TextureFile& file : expected)
            if (file.name.ends_with(DESCRIPTION) && !contains(corrupt, file.name)) corrupt.emplace_back(file.name);
    logger.logch(CHANNEL, "getCorruptFiles() list", base::join(corrupt, ","));
    return corrupt;
}

}  // namespace poker
