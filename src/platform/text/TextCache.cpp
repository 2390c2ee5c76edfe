/*
 * Keeps laid out texts by content and style and drops the least recently used when they exceed a
 * budget. get() either moves a known text to the front of uses_ or builds one, adds its bytes and
 * makes room. Drawing waits until a texture or offset is wanted.
 */
#include "platform/text/TextCache.h"

#include "platform/loop/Loop.h"
#include "platform/text/Effects.h"

namespace text {

FinishedText::FinishedText(std::string_view text, const TextStyle& style)
    : layout_(std::make_shared<const Layout>(layout(text, style))), style_(style) {}

// Estimated from the measured size at 4 bytes a pixel, so it is the same before and after drawing.
// makeRoom() relies on subtracting what get() added.
std::size_t FinishedText::bytes() const {
    const double around = style_.filters ? 2 * reach(*style_.filters) : 0;
    return sizeof *this + layout_->glyphs.size() * sizeof(Glyph) +
           4 * static_cast<std::size_t>((layout_->width + around) * (layout_->height + around));
}

std::pair<const Ref<gpu::Texture>&, gpu::Point> FinishedText::drawn() const {
    // The flag also covers texts without a bitmap, which are not drawn again at each call.
    if (!std::exchange(isDrawn_, true)) {
        const Drawn drawn = draw(*layout_, style_);
        // Captures layout and style instead of this, so it can outlive the text.
        const auto again = [layout = layout_, style = style_] { return draw(*layout, style).bitmap; };
        if (drawn.bitmap) texture_ = gpu::Texture::fromBitmap(drawn.bitmap, 1, again);
        offset_ = {static_cast<double>(drawn.x), static_cast<double>(drawn.y)};
    }
    return {texture_, offset_};
}

TextCache& TextCache::current() { return loop::shared<TextCache>(); }

void TextCache::init() { loop::Loop::current().atDispose().add(on(this, &TextCache::clear)); }

void TextCache::clear() {
    texts_.clear();
    uses_.clear();
    bytes_ = 0;
}

void TextCache::setMostBytes(std::size_t bytes) {
    mostBytes_ = bytes;
    makeRoom();
}

std::size_t TextCache::Hash::operator()(const Key& key) const {
    const TextFormat& format = *key.style.format;
    const std::hash<std::string> ofText;
    const std::hash<double> ofNumber;
    // Texts that differ only in, say, boldness share a hash; equality tells them apart.
    return ((ofText(key.text) * 31 + ofText(format.font)) * 31 + ofNumber(format.size)) * 31 + format.colour;
}

Ref<const FinishedText> TextCache::get(std::string_view text, const TextStyle& style) {
    Key key{std::string(text), style};
    if (const auto found = texts_.find(key); found != texts_.end()) {
        // splice keeps the iterator stored in the entry valid.
        uses_.splice(uses_.begin(), uses_, found->second.use);
        return found->second.text;
    }
    const auto finished = make<FinishedText>(text, style);
    const auto place = texts_.emplace(std::move(key), Entry{finished, {}}).first;
    // Points at the key inside the map, whose address survives rehashing.
    uses_.push_front(&place->first);
    place->second.use = uses_.begin();
    bytes_ += finished->bytes();
    // May drop even the new text if it alone exceeds the budget; the caller still holds it.
    makeRoom();
    return finished;
}

void TextCache::makeRoom() {
    while (bytes_ > mostBytes_ && !uses_.empty()) {
        const auto oldest = texts_.find(*uses_.back());
        bytes_ -= oldest->second.text->bytes();
        uses_.pop_back();
        texts_.erase(oldest);
    }
}

}  // namespace text
