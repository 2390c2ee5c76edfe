// Everything that is pressed.
#pragma once

#include "platform/display/Touch.h"
#include "platform/kit/Control.h"
#include "platform/kit/TextView.h"

namespace kit {

enum class ButtonState { UP, HOVER, DOWN, DISABLED };
std::string_view nameOf(ButtonState state);  // "up", "hover", "down", "disabled"

enum class IconPosition { LEFT, LEFT_BASELINE, RIGHT, TOP, BOTTOM, MANUAL };

// One value for each of the four states, and again for each of them while selected. A state without its own shows that
// of the up state; a selected one first that of the selected up state.
template <class T> class StateValues {
public:
    T& at(ButtonState state, bool selected = false) { return values_[index(state, selected)]; }
    const T& at(ButtonState state, bool selected = false) const { return values_[index(state, selected)]; }
    std::array<std::size_t, 3> order(ButtonState state, bool selected) const {
        return {index(state, selected), index(ButtonState::UP, selected), index(ButtonState::UP, false)};
    }
    std::array<T, 8>& all() { return values_; }
    const std::array<T, 8>& all() const { return values_; }

private:
    static std::size_t index(ButtonState state, bool selected) {
        return static_cast<std::size_t>(state) + (selected ? 4 : 0);
    }
    std::array<T, 8> values_{};
};

// Raises "triggered" when a touch begins and ends on it, then, being a toggle, flips and raises "change".
class Button : public Control {
public:
    Button() = default;
    explicit Button(std::string_view styleName) { addStyleName(styleName); }
    ClassNames styleClasses() const override { return {"Button"}; }
    const std::string& label() const { return label_; }
    virtual void setLabel(std::string_view label);

    using View = Ref<display::DisplayObject>;
    void setSkin(const View& skin, ButtonState state = ButtonState::UP, bool selected = false);  // none clears
    void setIcon(const View& icon, ButtonState state = ButtonState::UP, bool selected = false);
    const View& skin(ButtonState state = ButtonState::UP, bool selected = false) const {
        return skins_.at(state, selected).view;
    }
    const View& icon(ButtonState state = ButtonState::UP, bool selected = false) const {
        return icons_.at(state, selected);
    }
    void setLabelProperties(const LabelProperties& properties, ButtonState state = ButtonState::UP,
                            bool selected = false);
    const LabelProperties& labelProperties(ButtonState state = ButtonState::UP, bool selected = false) const {
        return labelProperties_.at(state, selected);
    }

    double labelOffsetX() const { return labelOffsetX_; }
    double labelOffsetY() const { return labelOffsetY_; }
    void setLabelOffsetX(double x);
    void setLabelOffsetY(double y);
    double iconOffsetX() const { return iconOffsetX_; }
    double iconOffsetY() const { return iconOffsetY_; }
    virtual void setIconOffsetX(double x);
    virtual void setIconOffsetY(double y);
    void setIconPosition(IconPosition position);
    IconPosition iconPosition() const { return iconPosition_; }
    void setPadding(double left, double top, double right, double bottom);

    ButtonState state() const { return state_; }
    bool isToggle() const { return toggle_; }
    void setToggle(bool toggle) { toggle_ = toggle; }
    bool isSelected() const { return selected_; }
    virtual void setSelected(bool selected);
    void setEnabled(bool enabled) override;
    void setKeepDownStateOnRollOut(bool keep) { keepsDown_ = keep; }
    void setUseHandCursor(bool use) { usesHand_ = use; }
    bool useHandCursor() const { return usesHand_; }

    // Where touches count, in own coordinates: live, and worked out again after each resize. At first the box, grown
    // evenly to the least touch size.
    display::Rectangle& hitArea() { return hitArea_; }
    void setMinTouchWidth(double width);
    void setMinTouchHeight(double height);
    display::DisplayObject* hitTest(display::Point point) override;

    void trigger();  // as if tapped

protected:
    void listen() override;
    void draw() override;
    virtual void setState(ButtonState state);
    virtual void layoutContent();
    virtual void layoutSingle(display::DisplayObject& child);  // label or icon alone
    virtual void updateHitArea();
    virtual void onTriggered() {}  // before the listeners hear of it; they may have removed all of theirs
    virtual void onChange() {}
    virtual void onTouch(display::TouchEvent& event);

    TextView* labelView() const { return labelView_.get(); }  // none while there is no text
    const View& currentIcon() const { return currentIcon_; }

private:
    struct Skin {
        View view;
        double width = 0, height = 0;  // as it was given
    };
    void refreshSkin();
    void refreshLabel();
    void show(View& current, const View& next, std::size_t index);
    double centredX(double length) const;  // between the paddings
    double centredY(double length) const;

    std::string label_;
    StateValues<Skin> skins_;
    StateValues<View> icons_;
    StateValues<LabelProperties> labelProperties_;
    View currentSkin_, currentIcon_;
    Ref<TextView> labelView_;
    double labelOffsetX_ = 0, labelOffsetY_ = 0, iconOffsetX_ = 0, iconOffsetY_ = 0;
    double paddingLeft_ = 0, paddingTop_ = 0, paddingRight_ = 0, paddingBottom_ = 0;
    double minTouchWidth_ = 0, minTouchHeight_ = 0;
    IconPosition iconPosition_ = IconPosition::LEFT;
    ButtonState state_ = ButtonState::UP;
    display::Rectangle hitArea_;
    std::optional<int> touch_;
    bool toggle_ = false, selected_ = false, keepsDown_ = false, usesHand_ = false;
};

// A toggle from the start.
class Check : public Button {
public:
    Check() { setToggle(true); }
    ClassNames styleClasses() const override { return {"Check", "Button"}; }
};

}  // namespace kit
