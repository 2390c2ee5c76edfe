// Controls with their text, their look and their listener in one line.
#pragma once

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

// Both ways to a button end in prepare(), so each gets the same hand cursor and automatic
// flattening.
struct ButtonFactory {
    template <class B = MButton> static Ref<B> create(const Handler& listener = {}, std::string_view label = {},
                                                      std::string_view style = {},
                                                      std::string_view eventType = kit::TRIGGERED) {
        return prepare(make<B>(), listener, label, style, eventType);
    }
    // For buttons that need arguments: prepare(make<BuyButton>(settings), ...).
    template <class B> static Ref<B> prepare(const Ref<B>& button, const Handler& listener = {},
                                             std::string_view label = {}, std::string_view style = {},
                                             std::string_view eventType = kit::TRIGGERED) {
        // An empty listener, style or label is skipped rather than set, so a button that brings
        // its own label or style from its constructor keeps it.
        if (listener) button->addEventListener(eventType, listener);
        if (!style.empty()) button->addStyleName(style);
        if (!label.empty()) button->setLabel(label);
        button->setUseHandCursor(true);
        // From here on each redraw of the button unflattens it and starts the count to the next
        // flattening.
        button->setAutoFlatten(true);
        return button;
    }
};

// Unlike addText(), these neither scale the place nor add the label to a parent; the caller does
// both.
struct LabelFactory {
    // At a place in pixels as given.
    template <class L = kit::Label>
    static Ref<L> create(std::string_view text = {}, std::string_view style = {}, double x = 0, double y = 0) {
        const auto label = make<L>();
        if (!style.empty()) label->addStyleName(style);
        label->setText(text);
        setPosition(*label, x, y);
        return label;
    }
    // The label has no width limit yet. Until the caller sets mMaxWidth its text is not shrunk.
    static Ref<MLabel> createMLabel(std::string_view text = {}, std::string_view style = {}, double x = 0,
                                    double y = 0) {
        return create<MLabel>(text, style, x, y);
    }
};

// The listener hears changes of the selected tab. It may be left out, whereas the three style
// names are handed on even when they are empty.
struct TabBarFactory {
    static Ref<MTabBar> create(const Handler& listener = {}, std::string_view customTabName = {},
                               std::string_view customFirstTabName = {}, std::string_view customLastTabName = {}) {
        const auto bar = make<MTabBar>();
        if (listener) bar->addEventListener(kit::CHANGE, listener);
        bar->setTabNames(customTabName, customFirstTabName, customLastTabName);
        return bar;
    }
};

}  // namespace poker
