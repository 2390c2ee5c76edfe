// Opens the event of the day, fills with its progress and sparkles when that changes.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/LoadingGAFAnimation.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

class TopGameEventButtonComponent : public kit::Control {
public:
    static constexpr std::string_view STYLE = "top-game-screen-panel-easter-button-style",
                                      NON_ACTIVE_STYLE = "top-game-screen-panel-non-active-button-style";

    void setProgressAndValue(double progress);  // 0 to 1
    virtual void setActive(bool) {}             // whether the user's table counts for the event
    void setEnabled(bool enabled) override;

protected:
    // A button with the event's own picture over it.
    struct Face {
        Ref<MButton> button;
        std::string edge, edgeBg;
        EventSliderExtra area;
        Ref<MEasterProgressBar> bar = nullptr;
        void setVisible(bool isVisible) const { button->setVisible(isVisible), bar->setVisible(isVisible); }
    };
    void addFace(std::string_view style, std::string_view edge, std::string_view edgeBg, const EventSliderExtra& area);
    void addSparkle();

    std::vector<Face> faces_;  // the first one can be disabled
    Inject<IPositions> positions_;

private:
    void addBar(Face& face);

    std::string imageId_;  // of the event whose pictures it has
    Ref<LoadingGAFAnimation> sparkle_;
    std::optional<double> progress_;
};

// Looks the same at every table.
class TopGameEasterButtonComponent : public TopGameEventButtonComponent {
public:
    TopGameEasterButtonComponent();
};

// Turns grey at a table whose stakes are too low.
class TopGameBustButtonComponent : public TopGameEventButtonComponent {
public:
    TopGameBustButtonComponent();
    void setActive(bool isActive) override;
};

}  // namespace poker
