// Atlases that lie in memory only while somebody shows them.
#pragma once

#include "platform/gpu/assets/AssetManager.h"

namespace poker {

struct ItemResourcesDescription {
    std::string id, path;              // path: the folder of its atlases
    std::vector<std::string> atlases;  // their names
};

class LoadRequest : public Object {
public:
    LoadRequest(std::vector<std::string> ids, const Handler& onComplete)
        : itemIds(std::move(ids)), onComplete_(onComplete) {}
    const std::vector<std::string> itemIds;
    void removeListener() { onComplete_ = {}; }  // for a user that goes away before the load has ended
    void complete() { std::exchange(onComplete_, {})(); }

private:
    Handler onComplete_;
};

// Counts the users of each item. Requests are served one after the other; one that finds nothing to load completes
// before load() returns when none is running.
class TextureLoader : public Object {
public:
    class Config {
    public:
        void add(std::string_view itemId, std::string_view path, std::vector<std::string> atlases);
        const ItemResourcesDescription& find(std::string_view itemId) const;  // throws for an unknown one

    private:
        std::map<std::string, ItemResourcesDescription, std::less<>> items_;
    };

    explicit TextureLoader(Ref<gpu::AssetManager> manager) : manager_(std::move(manager)) {}
    Config& config() { return config_; }
    // Where every atlas lies while the finer textures are in use, whatever its item says. Empty: they are not.
    void setHdFolder(std::string_view folder) { hdFolder_ = folder; }

    Ref<LoadRequest> load(const std::vector<std::string>& itemIds, const Handler& onComplete = {});
    void unload(std::string_view itemId);
    void unloadItems(const std::vector<std::string>& itemIds);

private:
    bool isInMemory(std::string_view atlas) const { return manager_->atlas(atlas) != nullptr; }
    void next();
    void progress(double ratio);
    void remove(std::string_view itemId);

    Ref<gpu::AssetManager> manager_;
    Config config_;
    std::string hdFolder_;
    std::map<std::string, int, std::less<>> users_;
    std::deque<Ref<LoadRequest>> waiting_;
    Ref<LoadRequest> current_;
};

}  // namespace poker
