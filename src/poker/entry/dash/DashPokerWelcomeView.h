// Explains the dash game in three pictures. Its button raises PLAY_EVENT.
#pragma once

#include "poker/entry/dash/DashView.h"

namespace poker {

class DashPokerWelcomeView : public DashView {
public:
    static constexpr std::string_view PLAY_EVENT = "PLAY_EVENT";
    static std::vector<std::string_view> getAssets();

    DashPokerWelcomeView() : DashView("rush_poker_title", true) {}

protected:
    void initialize() override;
    void draw() override;

private:
    void onPlay() { dispatchEventWith(PLAY_EVENT); }

    Ref<MButton> playBtn_;
};

}  // namespace poker
