// The present mission of the journey, and the globe on which its thirty places lie.
#pragma once

#include "poker/minigames/journey/Globe.h"
#include "poker/minigames/journey/StarsJourneyInfoPopupParamsVO.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

// With the percentage beside it, which is no part of its size.
class MissionProgressProgressBar : public MProgressBarBase {
public:
    using MProgressBarBase::MProgressBarBase;
    void init() override;
    void setLabelText(std::string_view text) { label_->setText(text); }
    double width() const override { return background_->width(); }
    double height() const override { return background_->height(); }

private:
    Ref<kit::Label> label_;
};

class StarsJourneyView : public BasePopupView {
public:
    static constexpr std::string_view SKIP_EVENT = "SKIP_EVENT";
    static std::vector<std::string_view> getAssets();

    void update(const StarsJourneyInfoPopupParamsVO& info);

protected:
    void initialize() override;
    void draw() override;

private:
    void addGlobe();
    void addMission();
    void addCompletion();

    const Ref<Globe> globe_ = make<Globe>();
    const Ref<display::Container> mission_ = make<display::Container>(), completion_ = make<display::Container>();
    Ref<MLabel> number_, description_, reward_;
    Ref<MissionProgressProgressBar> progressBar_;
    Ref<display::Image> chips_;
    Ref<MButton> skipButton_;
};

}  // namespace poker
