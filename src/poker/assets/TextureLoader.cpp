/*
 * Loads items, each a group of atlases, and removes them when their last user has gone. load()
 * counts users and queues a request, next() hands the missing files to the asset manager, and
 * progress() finishes the request and starts the following one. current_ marks the one in work, so
 * only one request runs at a time.
 */
#include "poker/assets/TextureLoader.h"

#include "platform/loop/Loop.h"
#include "poker/assets/UrlFactory.h"

namespace poker {

void TextureLoader::Config::add(std::string_view itemId, std::string_view path, std::vector<std::string> atlases) {
    // Adding a known id again replaces its description.
    items_[std::string(itemId)] = {std::string(itemId), std::string(path), std::move(atlases)};
}

const ItemResourcesDescription& TextureLoader::Config::find(std::string_view itemId) const {
    const auto found = items_.find(itemId);
    if (found == items_.end()) throw std::out_of_range("Could not find itemId = " + std::string(itemId));
    return found->second;
}

Ref<LoadRequest> TextureLoader::load(const std::vector<std::string>& itemIds, const Handler& onComplete) {
    for (const std::string& id : itemIds) config_.find(id);  // an unknown one changes nothing
    std::vector<std::string> missing;
    // Only the first user of an item has it loaded. A second request made meanwhile gets an empty
    // list, but it waits behind the first and so completes after it.
    for (const std::string& id : itemIds)
        if (++users_[id] == 1) missing.push_back(id);
    const auto request = make<LoadRequest>(std::move(missing), onComplete);
    waiting_.push_back(request);
    if (!current_) next();
    return request;
}

void TextureLoader::next() {
    if (waiting_.empty()) return;
    current_ = waiting_.front();
    waiting_.pop_front();
    bool isNeeded = false;
    for (const std::string& id : current_->itemIds) {
        // All its users left while the request was queued, so nothing is fetched for it.
        if (!users_.contains(id)) continue;
        const ItemResourcesDescription& item = config_.find(id);
        for (const std::string& atlas : item.atlases) {
            if (isInMemory(atlas)) continue;
            // A set finer folder takes the place of the item's own path.
            const std::string file = joinUrl({hdFolder_.empty() ? item.path : hdFolder_, atlas});
            for (const char* extension : {".png", ".xml"}) manager_->enqueue(file + extension);
            isNeeded = true;
        }
    }
    if (isNeeded) manager_->load(on(this, &TextureLoader::progress));
    else progress(1);
}

void TextureLoader::progress(double ratio) {
    if (ratio < 1) return;
    // The handler below may drop the last reference to this loader, which is still needed for
    // next().
    const Ref<Object> kept = self(this);
    const Ref<LoadRequest> done = current_;
    // unload() has already removed the item, but its atlases may have arrived since, so they are
    // removed once more.
    for (const std::string& id : done->itemIds)
        if (!users_.contains(id)) remove(id);                // given back while it was on its way
    // current_ is still set here, so a load() made by the handler only joins the queue and is
    // started by next() below.
    loop::Loop::current().guard([&] { done->complete(); });  // it may build a whole popup
    current_ = nullptr;
    next();
}

void TextureLoader::unload(std::string_view itemId) {
    const auto user = users_.find(itemId);
    // With two users the first unload only lowers the count to 1; the second removes the atlases.
    // An item without users is ignored.
    if (user == users_.end() || --user->second > 0) return;
    users_.erase(user);
    remove(itemId);
}

void TextureLoader::unloadItems(const std::vector<std::string>& itemIds) {
    for (const std::string& id : itemIds) unload(id);
}

void TextureLoader::remove(std::string_view itemId) {
    for (const std::string& atlas : config_.find(itemId).atlases) manager_->removeAtlas(atlas);
}

}  // namespace poker
