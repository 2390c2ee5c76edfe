// The game's buttons.
#pragma once

#include "poker/toolkit/controls/AutoFlatten.h"

namespace poker {

// Sounds when it is pressed, fits its label into a width, and moves label and icon while it is held down.
class MButton : public AutoFlattenToggleButton {
public:
    static constexpr std::string_view STATE_CHANGED = "stateChanged";  // the state's name

    MButton() = default;
    ClassNames styleClasses() const override { return {"MButton"}; }

    using Offset = std::optional<double>;  // none: as at rest
    virtual Offset downLabelOffsetX() const { return downLabelX_; }
    virtual Offset downLabelOffsetY() const { return downLabelY_; }
    virtual Offset downStateIconOffsetX() const { return downIconX_; }
    virtual Offset downStateIconOffsetY() const { return downIconY_; }
    void setDownLabelOffsetX(Offset x) { change(downLabelX_, x); }
    void setDownLabelOffsetY(Offset y) { change(downLabelY_, y); }
    void setDownStateIconOffsetX(Offset x) { change(downIconX_, x); }
    void setDownStateIconOffsetY(Offset y) { change(downIconY_, y); }
    void setIconOffsetX(double x) override;
    void setIconOffsetY(double y) override;

    // Empty: silent. The second sounds at every change of the selection, by code too.
    void setTriggeredSoundId(std::string_view id) { triggeredSound_ = id; }
    void setChangedSoundId(std::string_view id) { changedSound_ = id; }

    double mMaxWidth = std::numeric_limits<double>::quiet_NaN();  // of the label; counts from the next new text on
    bool useCurrencyIcon = false;

    bool isUpState() const { return state() == kit::ButtonState::UP; }
    bool isDownState() const { return state() == kit::ButtonState::DOWN; }
    bool isOverState() const { return state() == kit::ButtonState::HOVER; }

    void setLabel(std::string_view label) override;
    void forgetBaseFormats() { baseFormats_ = {}, needsFit_ = true; }  // a new look begins with its own text sizes
    void dispose() override;

protected:
    void draw() override;
    void setState(kit::ButtonState state) override;
    void layoutContent() override;
    void onTriggered() override;
    void onChange() override;

private:
    void change(Offset& offset, Offset value);
    void fitLabel();

    Offset downLabelX_, downLabelY_, downIconX_, downIconY_;
    double restingIconX_ = 0, restingIconY_ = 0;
    std::string triggeredSound_ = "ZRpoker_button_little_03", changedSound_ = "ZRpoker_markers";
    std::array<Ref<const text::TextFormat>, 8> baseFormats_;  // before the first fit, for each set of properties
    bool needsFit_ = false;
};

// Answers to touches over another area than its own.
class MCustomHitAreaButton : public MButton {
public:
    ClassNames styleClasses() const override { return {"MCustomHitAreaButton", "MButton"}; }
    void setCustomHitArea(std::optional<display::Rectangle> area);

protected:
    void updateHitArea() override;

private:
    std::optional<display::Rectangle> custom_;
};

// Keeps label and icon still when it is pressed while selected.
class MTabButton : public MButton {
public:
    ClassNames styleClasses() const override { return {"MTabButton", "MButton"}; }
    void setDownStateSelectedIconOffsetY(Offset y) { selectedIconY_ = y; }
    void setDownSelectedLabelOffsetY(Offset y) { selectedLabelY_ = y; }
    Offset downStateIconOffsetY() const override {
        return isSelected() && selectedIconY_ ? selectedIconY_ : MButton::downStateIconOffsetY();
    }
    Offset downLabelOffsetY() const override {
        return isSelected() && selectedLabelY_ ? selectedLabelY_ : MButton::downLabelOffsetY();
    }

private:
    Offset selectedIconY_, selectedLabelY_;
};

}  // namespace poker
