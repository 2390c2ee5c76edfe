// Opens the missions of the Stars Journey. Its star fills with the progress of the present one.
#pragma once

#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

class TopGameMissionsButtonComponent : public kit::Control {
public:
    static constexpr std::string_view STYLE = "top-game-screen-panel-missions-button-style";

    TopGameMissionsButtonComponent();
    void setProgress(double progress) { bar_->setValue(progress); }  // 0 to 1
    void setEnabled(bool enabled) override;

private:
    void followButton();

    Ref<MMissionStarProgressBar> bar_;  // shows through a hole in the button
    Ref<MButton> button_;
};

}  // namespace poker
