#include "platform/text/TextCache.h"

#include "platform/loop/Loop.h"

namespace text {

std::pair<const Ref<gpu::Texture>&, gpu::Point> FinishedText::drawn() const {
    if (!std::exchange(isDrawn_, true)) {
        const Drawn drawn = draw(layout_, style_);
        if (drawn.bitmap) texture_ = gpu::Texture::fromBitmap(drawn.bitmap);
        offset_ = {static_cast<double>(drawn.x), static_cast<double>(drawn.y)};
    }
    return {texture_, offset_};
}

TextCache& TextCache::current() { return loop::shared<TextCache>(); }

void TextCache::init() { loop::Loop::current().atDispose().add(on(this, &TextCache::clear)); }

void TextCache::clear() { texts_.clear(); }

std::size_t TextCache::Hash::operator()(const Key& key) const {
    const TextFormat& format = *key.style.format;
    std::size_t hash = std::hash<std::string>()(key.text);
    for (const double part : {format.size, static_cast<double>(format.colour),
                              key.style.filters ? static_cast<double>(key.style.filters->size()) : 0})
        hash = hash * 31 + std::hash<double>()(part);
    return hash * 31 + std::hash<std::string>()(format.font);
}

Ref<const FinishedText> TextCache::get(std::string_view text, const TextStyle& style) {
    const auto [place, isNew] = texts_.try_emplace(Key{std::string(text), style});
    if (isNew) place->second.text = make<FinishedText>(text, style);
    place->second.when = ++uses_;
    const Ref<const FinishedText> found = place->second.text;
    constexpr std::uint64_t BETWEEN_CHECKS = 256;
    if (isNew && ++sinceCheck_ >= BETWEEN_CHECKS) makeRoom();
    return found;
}

void TextCache::makeRoom() {
    sinceCheck_ = 0;
    std::size_t bytes = 0;
    std::vector<std::uint64_t> times;
    for (const auto& [key, used] : texts_) bytes += used.text->bytes(), times.push_back(used.when);
    if (bytes <= mostBytes_) return;
    std::ranges::nth_element(times, times.begin() + static_cast<std::ptrdiff_t>(times.size() / 2));
    const std::uint64_t middle = times[times.size() / 2];
    std::erase_if(texts_, [&](const auto& entry) { return entry.second.when < middle; });  // the older half
}

}  // namespace text
