// The game's sliders, switches, tabs and lists.
#pragma once

#include "platform/kit/List.h"
#include "platform/kit/Slider.h"
#include "platform/kit/TabBar.h"
#include "platform/kit/TextInput.h"
#include "platform/kit/ToggleSwitch.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Fills up to its thumb. A new value is applied a moment later, the last of several one after the other.
class MSlider : public kit::Slider {
public:
    static constexpr std::string_view LAYOUT_THUMB = "layout-thumb";  // after every placing of the thumb

    double thumbOffsetX = 0, thumbOffsetY = 0;  // across the direction only
    void setValue(double value) override;
    void updateTrack() { layoutTrack(); }

protected:
    void measure() override;
    void makeMaximumTrack() override;
    void layoutTrack() override;
    void layoutThumb() override;

private:
    void apply(double value) { kit::Slider::setValue(value); }
    Ref<display::Container> mask_;  // shows the maximum track up to the thumb
};

class MToggleSwitch : public kit::ToggleSwitch {
public:
    ClassNames styleClasses() const override { return {"MToggleSwitch"}; }
    double thumbOffsetX = 0, thumbOffsetY = 0, onLabelOffsetX = 0, offLabelOffsetX = 0;
    double onLabelOffsetY = 0, offLabelOffsetY = 0;
    bool immediateIsSelected() const { return immediate_; }  // what the running touch will give
    bool isInSelectProcess() const { return selecting_; }

protected:
    void layoutChildren() override;
    void layoutTracks() override;
    void onSwitchTouch(display::TouchEvent& event) override;
    void onThumbTouch(display::TouchEvent& event) override;

private:
    bool immediate_ = false, selecting_ = false;
};

class MTabBar : public kit::TabBar {
public:
protected:
    Ref<kit::Button> makeTab() override { return make<MTabButton>(); }
};

// Its bar may stand off the edge.
class MList : public kit::List {
public:
    static constexpr std::string_view SCROLL_BAR_STYLE = "mlist-scroll-bar-style";
    static constexpr std::string_view SCROLL_BAR_THUMB_STYLE = "mlist-scroll-bar-thumb-style";
    double verticalScrollBarOffsetX = 0;

protected:
    void layoutChildren() override;
};

// Its horizontal bar may have a place and a width of its own.
class MScrollContainer : public kit::ScrollContainer {
public:
    std::optional<double> horizontalScrollBarY, horizontalScrollBarWidth;

protected:
    void layoutChildren() override;
};

class MTextInput : public kit::TextInput {
public:
    ClassNames styleClasses() const override { return {"MTextInput"}; }
};

}  // namespace poker
