/*
 * Keeps web pictures by address in up to three forms: packed bytes, pixels and a texture. add()
 * and texture() fill an entry, use() stamps it with a growing counter, and makeRoom() drops pixels
 * and textures in the order of these stamps.
 */
#include "poker/core/files/WebPictures.h"

#include "platform/gpu/bitmap/Codec.h"

namespace poker {

std::size_t WebPictures::Entry::bytes() const {
    // Four bytes a pixel: 100 by 50 takes 20000, and twice that if pixels and an equally large
    // texture page are both there. The cast keeps the product out of int.
    const auto size = [](int width, int height) { return 4 * static_cast<std::size_t>(width) * height; };
    return (pixels ? size(pixels->width(), pixels->height()) : 0) +
           (texture ? size(texture->page().width(), texture->page().height()) : 0);
}

WebPictures::Entry& WebPictures::use(std::string_view url) {
    Entry& entry = entries_.try_emplace(std::string(url)).first->second;
    entry.used = ++uses_;
    return entry;
}

void WebPictures::add(const std::string& url, const Ref<const std::string>& packed, const Ref<gpu::Bitmap>& pixels) {
    Entry& entry = use(url);
    entry.packed = packed, entry.pixels = pixels;
    makeRoom();
}

void WebPictures::remove(std::string_view url) {
    if (const auto found = entries_.find(url); found != entries_.end()) entries_.erase(found);
}

Ref<const std::string> WebPictures::packed(std::string_view url) const {
    const auto found = entries_.find(url);
    return found == entries_.end() ? nullptr : found->second.packed;
}

// Asks packed() first because use() would create an entry for an unknown address.
Ref<gpu::Bitmap> WebPictures::pixels(std::string_view url) { return packed(url) ? use(url).pixels : nullptr; }

Ref<gpu::Texture> WebPictures::texture(std::string_view url, const Ref<gpu::Bitmap>& bitmap) {
    Entry& entry = use(url);
    gpu::TexturePage::Reload reload;
    // The function holds the packed bytes themselves and not the entry, so it still works after
    // the entry has been erased.
    if (entry.packed) reload = [packed = entry.packed] { return gpu::decodePicture(*packed); };
    if (!entry.texture) entry.texture = gpu::Texture::fromBitmap(bitmap, 1, std::move(reload));
    // makeRoom() may clear this texture or erase the entry, so the reference must not be used
    // after it.
    const auto texture = entry.texture;  // a very large one goes at once
    makeRoom();
    return texture;
}

void WebPictures::dropTextures() {
    for (auto& [url, entry] : entries_) entry.texture = nullptr;
    std::erase_if(entries_, [](const auto& entry) { return !entry.second.packed; });
}

void WebPictures::setMostBytes(std::size_t bytes) {
    mostBytes_ = bytes;
    makeRoom();
}

void WebPictures::makeRoom() {
    std::size_t bytes = 0;
    std::vector<std::map<std::string, Entry, std::less<>>::iterator> oldest;
    for (auto entry = entries_.begin(); entry != entries_.end(); ++entry) {
        bytes += entry->second.bytes();
        if (entry->second.bytes() > 0) oldest.push_back(entry);
    }
    if (bytes <= mostBytes_) return;
    std::ranges::sort(oldest, {}, [](const auto& entry) { return entry->second.used; });
    for (const auto& entry : oldest) {
        // Must come before the references are cleared, since bytes() would then give 0 and too
        // much would be dropped.
        bytes -= entry->second.bytes();
        entry->second.pixels = nullptr, entry->second.texture = nullptr;
        // Without packed bytes nothing is left to keep. Erasing from a map leaves the other
        // collected iterators valid.
        if (!entry->second.packed) entries_.erase(entry);
        if (bytes <= mostBytes_) return;
    }
}

}  // namespace poker
