// Chips with their amount: a player's bet, chips that fly, a pot.
#pragma once

#include "platform/display/Image.h"
#include "platform/kit/Label.h"
#include "poker/assets/AssetID.h"

namespace poker {

// Its origin is the middle of the chips; the plate with the amount goes off to one side. The caller decides where the
// chip picture lies: in the view, or beside it in the layer of the pots.
class BetView : public kit::Control {
public:
    static constexpr std::string_view LABEL_STYLE = "BetView-LABEL_STYLE";
    static constexpr std::string_view UP = "up", DOWN = "down", LEFT = "left", RIGHT = "right";

    BetView() : BetView(AssetID::GAME_PLAYER_BET_BG_TEXTURE, LABEL_STYLE) {}

    void setValue(std::string_view amount) { label_->setText(amount); }  // formatted by the caller
    const Ref<display::Image>& view() const { return view_; }
    void setView(const Ref<display::Image>& chips);  // the one before is thrown away
    void setTextPosition(std::string_view side) { side_ = side; }
    void showBG() { bg_->setVisible(true); }
    void hideBG() { bg_->setVisible(false); }
    const Ref<display::Image>& bg() const { return bg_; }

    void layout();  // does nothing without chips
    void clear();   // no chips, no amount, no plate
    void dispose() override;

protected:
    BetView(std::string_view plateId, std::string_view labelStyle);
    void initialize() override;

private:
    void returnChips();

    Ref<display::Image> bg_, view_;
    Ref<kit::Label> label_;
    std::string side_;
};

// One pot in the row of pots.
class PotView : public BetView {
public:
    static constexpr std::string_view LABEL_STYLE = "PotView-LABEL_STYLE";
    explicit PotView(int id) : BetView(AssetID::GAME_POT_BG_TEXTURE, LABEL_STYLE), id_(id) {}
    int id() const { return id_; }

private:
    int id_;
};

}  // namespace poker
