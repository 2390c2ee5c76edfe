// The ten gold bars of a bracelet: those that the player has, those that he could win and those that he has just won.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class BarsPanel : public display::Container {
public:
    static constexpr int BARS_FOR_BRACELET = 10;
    static constexpr double WIDTH = 499;  // of the bars, in design units
    // Bubbles with the id of a sound, for each bar that comes or goes. The panel itself is silent.
    static constexpr std::string_view BARS_PANEL_EVENT_SOUND = "BARS_PANEL_EVENT_SOUND";

    BarsPanel();
    void reset();
    void setHaveBars(int count);
    void setMaybeBars(int count);  // behind those that he has
    void setNewBars(int count);
    // One bar after the other, never more than there is room for.
    void setMaybeBarsWithAnimation(int count) { startAnimation(maybe_, count); }
    void setNewBarsWithAnimation(int count) { startAnimation(new_, count); }
    Handler onNewBarsAnimationComplete;  // (all bars)

    void setPanelVisible(bool visible) { panel_->setVisible(visible); }
    void setBarsCountVisible(bool visible) { countLabel_->setVisible(visible); }
    void dispose() override;

private:
    struct Bars {
        std::vector<Ref<display::DisplayObject>> pictures;
        int count = 0, goal = 0;  // differ while they move
    };
    std::vector<Ref<display::DisplayObject>> addRow(std::string_view picture);
    void show();
    void startAnimation(Bars& bars, int count);
    void animate();
    bool step(Bars& bars);

    Bars have_, maybe_, new_;
    Ref<display::DisplayObject> panel_;
    Ref<MLabel> countLabel_;
    loop::Timer animation_;
};

}  // namespace poker
