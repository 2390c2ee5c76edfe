// The plate behind a player's picture, name and stack.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"

namespace poker {

// As large as its background; the winner's glow sticks out.
class PlayerInfoPanel : public display::Container {
public:
    static constexpr std::string_view ENABLED_STATE = "enabled-state";
    static constexpr std::string_view DISABLED_STATE = "disabled-state";
    static constexpr std::string_view WINNER_STATE = "winner-state";

    PlayerInfoPanel();

    void setVip(bool vip);
    const std::string& state() const { return state_; }
    void setState(std::string_view state);
    void enabled() { setState(ENABLED_STATE); }
    void disabled() { setState(DISABLED_STATE); }
    void winnerAnimation() { setState(WINNER_STATE); }

    double width() const override { return background_->width(); }
    double height() const override { return background_->height(); }

private:
    Ref<display::Image> background_, winnerBorder_;
    std::string state_{ENABLED_STATE};
};

}  // namespace poker
