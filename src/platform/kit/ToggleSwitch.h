// On or off, with a thumb that slides between.
#pragma once

#include "platform/kit/Button.h"

namespace kit {

// "change" comes only when the player flips it, at once, before the thumb has arrived; code is silent.
class ToggleSwitch : public Control {
public:
    bool isSelected() const { return selected_; }
    void setSelected(bool selected);
    void toggle();  // as the player does

    void setTexts(std::string_view on, std::string_view off);
    void setOnProperties(const LabelProperties& properties);
    void setOffProperties(const LabelProperties& properties);
    void setThumbName(std::string_view name);
    void setTrackName(std::string_view name);

protected:
    void listen() override;
    void initialize() override;
    void draw() override;
    virtual void layoutChildren();  // thumb, then tracks
    virtual void layoutTracks();    // texts too; also while the thumb is dragged
    virtual void onSwitchTouch(display::TouchEvent& event);
    virtual void onThumbTouch(display::TouchEvent& event);
    void select(bool selected);  // the player's choice, with the slide
    double range() const { return std::max(0.0, width() - thumb_->width()); }

    const Ref<Button>& thumb() const { return thumb_; }
    TextView& onLabel() const { return *onLabel_; }
    TextView& offLabel() const { return *offLabel_; }

    bool ignoreNextTap_ = false;
    std::optional<int> touch_;  // on the thumb
    double thumbStart_ = 0, touchStart_ = 0;

private:
    void slide();
    void arrived();
    double thumbPlace() const { return thumb_->x(); }
    void setThumbPlace(double x);

    bool selected_ = false;
    std::string thumbName_, trackName_;
    Ref<Button> track_, thumb_;
    Ref<display::Container> texts_ = make<display::Container>();
    Ref<TextView> onLabel_ = make<TextView>(), offLabel_ = make<TextView>();
    bool sliding_ = false;
};

}  // namespace kit
