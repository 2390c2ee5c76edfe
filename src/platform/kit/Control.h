// Base of everything that has a look, a size of its own and redraws itself when something changed.
#pragma once

#include "platform/base/Changes.h"
#include "platform/base/ClassNames.h"
#include "platform/display/Container.h"

namespace kit {

inline constexpr std::string_view TRIGGERED = "triggered";
inline constexpr std::string_view CHANGE = "change";
inline constexpr std::string_view CLOSE = "close";

// What changed since the last draw().
enum Flag : unsigned { DATA = 1, STYLES = 2, SELECTED = 4, SIZE = 8, STATE = 16, SCROLL = 32, ALL = 63 };

// Its life: constructor and init(); the owner sets properties and style names; it reaches the stage or is validated,
// whichever is first, which runs its look and then initialize(), once; draw() before each frame in which something is
// invalid; dispose(). What the owner sets before the look is overwritten by it, what it sets after wins.
class Control : public display::Container {
public:
    virtual ClassNames styleClasses() const { return {"Control"}; }  // the first that has any looks

    const std::vector<std::string>& styleNames() const { return styleNames_; }
    void addStyleName(std::string_view name);
    void setStyleName(std::string_view name);  // this one alone
    void applyStyle();                         // now, where the look is needed before the stage; it runs only once

    void invalidate(unsigned flags = ALL);
    bool isInvalid(unsigned flags = ALL) const { return invalid_ & flags; }
    void validate();  // sizes are right from here on, also off the stage
    bool isInitialized() const { return initialized_; }

    // The box, without the scale. One that the owner set holds; else the control measures itself.
    double width() const override { return width_; }
    double height() const override { return height_; }
    void setWidth(double width) override;  // NaN: not set
    void setHeight(double height) override;
    double explicitWidth() const { return explicitWidth_; }  // NaN when the owner set none
    double explicitHeight() const { return explicitHeight_; }
    void setMinWidth(double width);
    void setMinHeight(double height);
    void setMaxWidth(double width);
    void setMaxHeight(double height);
    double minWidth() const { return minWidth_; }
    double maxWidth() const { return maxWidth_; }
    double maxHeight() const { return maxHeight_; }

    // If not, it raises no events of its own, but still covers what lies below it.
    bool isEnabled() const { return enabled_; }
    virtual void setEnabled(bool enabled);

    display::Rectangle getBounds(const display::DisplayObject* space) const override;
    display::DisplayObject* hitTest(display::Point point) override;  // the box takes touches, also without children
    void dispose() override;

protected:
    virtual void initialize() {}                        // once: on the stage or at the first validate(), already styled
    virtual void draw() {}                              // after something changed
    void setMeasuredSize(double width, double height);  // explicit sizes and limits apply on top; invalidates nothing
    void enterStage() override;

private:
    friend class Validator;
    static constexpr int MOST_ROUNDS = 10;  // of drawing, for one frame
    void prepare();
    void putOff();  // to the next frame
    bool resize(double width, double height);

    std::vector<std::string> styleNames_;
    unsigned invalid_ = ALL, invalidNext_ = 0;
    bool styled_ = false, initialized_ = false, drawing_ = false, enabled_ = true, queued_ = false;
    std::uint64_t pass_ = 0;  // the validator's last one that it had a turn in
    int turns_ = 0;
    double width_ = 0, height_ = 0, measuredWidth_ = 0, measuredHeight_ = 0;
    double explicitWidth_ = NOT_SET, explicitHeight_ = NOT_SET;
    double minWidth_ = 0, minHeight_ = 0, maxWidth_ = INFINITY, maxHeight_ = INFINITY;

    static constexpr double NOT_SET = std::numeric_limits<double>::quiet_NaN();
};

}  // namespace kit
