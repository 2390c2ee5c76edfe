// A value between two ends.
#pragma once

#include "platform/kit/Button.h"

namespace kit {

inline constexpr std::string_view BEGIN_INTERACTION = "beginInteraction";
inline constexpr std::string_view END_INTERACTION = "endInteraction";

// Every change, also by drag or tap, goes through setValue(). Dragged to the end it gives exactly the end. The minimum
// of a vertical one is at the bottom.
class Slider : public Control {
public:
    using ButtonFactory = std::function<Ref<Button>()>;
    enum class Tracks { SINGLE, MIN_MAX };

    double minimum() const { return minimum_; }
    double maximum() const { return maximum_; }
    double value() const { return value_; }
    void setMinimum(double minimum);
    void setMaximum(double maximum);
    virtual void setValue(double value);
    void setStep(double step) { step_ = step; }  // 0: free
    void setPage(double page) { page_ = page; }  // a tap on the track moves by it; 0: to the finger
    void setVertical(bool vertical);
    bool isVertical() const { return vertical_; }
    void setLiveDragging(bool live) { live_ = live; }
    void setTracks(Tracks tracks);
    void setPaddings(double minimum, double maximum);  // may be negative

    void setMinimumTrack(std::string_view styleName, ButtonFactory factory = {}) {
        minimumMaker_ = {std::string(styleName), std::move(factory)};
    }
    void setMaximumTrack(std::string_view styleName, ButtonFactory factory = {}) {
        maximumMaker_ = {std::string(styleName), std::move(factory)};
    }
    void setThumb(std::string_view styleName, ButtonFactory factory = {}) {
        thumbMaker_ = {std::string(styleName), std::move(factory)};
    }
    const Ref<Button>& thumb() const { return thumb_; }

protected:
    void initialize() override;
    void draw() override;
    virtual void measure();
    virtual void makeMaximumTrack();
    virtual void layoutTrack();
    virtual void layoutThumb();
    void onTrackTouch(display::TouchEvent& event);

    struct Maker {
        std::string styleName;
        ButtonFactory factory;
        Ref<Button> make() const;
    };
    double fraction() const {  // a new maximum may have come before its value
        return maximum_ > minimum_ ? std::clamp((value_ - minimum_) / (maximum_ - minimum_), 0.0, 1.0) : 0;
    }
    double range() const;  // how far the thumb can go

    Maker minimumMaker_, maximumMaker_, thumbMaker_;
    Ref<Button> minimumTrack_, maximumTrack_, thumb_;
    display::Point minimumSize_, maximumSize_;  // of the tracks, as their looks made them
    double minimumPadding_ = 0, maximumPadding_ = 0;
    Tracks tracks_ = Tracks::SINGLE;

private:
    void onThumbTouch(display::TouchEvent& event);
    double valueAt(double thumbPlace) const;

    double minimum_ = 0, maximum_ = 0, value_ = 0, step_ = 0, page_ = 0, grabbed_ = 0, dragged_ = 0;
    bool vertical_ = false, live_ = true, dragging_ = false;
};

}  // namespace kit
