// What a test finds on the screen: on the stage, or below one view.
#pragma once

#include <regex>

#include "platform/display/Screen.h"
#include "platform/kit/Button.h"
#include "platform/kit/Label.h"

inline const display::DisplayObject& wholeStage() { return *display::Screen::current().stage(); }

// All of a kind, from the back to the front.
template <class T> std::vector<Ref<T>> find(const display::DisplayObject& below = wholeStage()) {
    std::vector<Ref<T>> found;
    for (const auto& object : dynamic_cast<const display::Container&>(below).descendants())
        if (const auto match = std::dynamic_pointer_cast<T>(object)) found.push_back(match);
    return found;
}

inline bool isSeen(const display::DisplayObject& view) {
    const auto* object = &view;
    while (object && object->visible() && object->alpha() > 0) object = object->parent();
    return !object;
}

// The front-most one that can be seen; none when nothing is like that.
template <class T> Ref<T> findSeen(const std::function<bool(const T&)>& isLikeThat = {},
                                   const display::DisplayObject& below = wholeStage()) {
    const auto all = find<T>(below);
    const auto found = std::find_if(all.rbegin(), all.rend(),
                                    [&](const auto& one) { return isSeen(*one) && (!isLikeThat || isLikeThat(*one)); });
    return found == all.rend() ? nullptr : *found;
}

// All that can be seen, by their text or their look; and the front-most of them.
inline std::vector<Ref<kit::Button>> buttons(std::string_view name,
                                             const display::DisplayObject& below = wholeStage()) {
    auto found = find<kit::Button>(below);
    std::erase_if(found, [&](const auto& one) {
        return !isSeen(*one) || (one->label() != name && !std::ranges::count(one->styleNames(), name));
    });
    return found;
}
inline Ref<kit::Button> button(std::string_view name, const display::DisplayObject& below = wholeStage()) {
    const auto found = buttons(name, below);
    return found.empty() ? nullptr : found.back();
}

// What can be read, as "Join|500|".
inline std::string shownTexts(const display::DisplayObject& below = wholeStage()) {
    std::string all;
    for (const auto& control : find<kit::Control>(below)) {
        const auto* label = dynamic_cast<const kit::Label*>(control.get());
        const auto* button = dynamic_cast<const kit::Button*>(control.get());
        const std::string text = label ? label->text() : button ? button->label() : "";
        if (!text.empty() && isSeen(*control)) all += text + "|";
    }
    return all;
}

// "[key]" stands where a text has not been found.
inline void expectNoKeys() {
    const std::string texts = shownTexts();
    EXPECT_FALSE(std::regex_search(texts, std::regex(R"(\[[\w-]+\])"))) << texts;
}

// The whole of a text, or of several that follow each other.
inline bool sees(std::string_view text, const display::DisplayObject& below = wholeStage()) {
    return ("|" + shownTexts(below)).find("|" + std::string(text) + "|") != std::string::npos;
}
