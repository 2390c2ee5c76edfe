// Finished texts. The same text in the same style is laid out, drawn and uploaded once.
#pragma once

#include <list>

#include "platform/gpu/Texture.h"
#include "platform/text/Drawing.h"

namespace text {

// Measured at once, drawn when its picture is first wanted.
class FinishedText : public Object {
public:
    FinishedText(std::string_view text, const TextStyle& style);

    double width() const { return layout_->width; }
    double height() const { return layout_->height; }
    const Layout& lines() const { return *layout_; }
    const Ref<gpu::Texture>& texture() const { return drawn().first; }  // none when there is nothing to see
    gpu::Point offset() const { return drawn().second; }                // of the texture from the text's corner
    std::size_t bytes() const;                                          // that it takes once it is drawn

private:
    std::pair<const Ref<gpu::Texture>&, gpu::Point> drawn() const;

    Ref<const Layout> layout_;
    TextStyle style_;
    mutable bool isDrawn_ = false;
    mutable Ref<gpu::Texture> texture_;
    mutable gpu::Point offset_;
};

// The least recently used go first when all together take too much memory. Who shows a text keeps it.
class TextCache : public Object {
public:
    static TextCache& current();
    void init() override;

    Ref<const FinishedText> get(std::string_view text, const TextStyle& style);
    void setMostBytes(std::size_t bytes);
    void clear();
    std::size_t size() const { return texts_.size(); }

private:
    struct Key {
        std::string text;
        TextStyle style;
        bool operator==(const Key&) const = default;
    };
    struct Hash {
        std::size_t operator()(const Key& key) const;
    };
    struct Entry {
        Ref<const FinishedText> text;
        std::list<const Key*>::iterator use;
    };
    void makeRoom();

    std::unordered_map<Key, Entry, Hash> texts_;
    std::list<const Key*> uses_;  // the latest first
    std::size_t bytes_ = 0, mostBytes_ = 32 << 20;
};

}  // namespace text
