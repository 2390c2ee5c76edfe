// The pots of the hand in one row, and above them the name of the hand that wins.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/tableview/bets/BetView.h"

namespace poker {

// Each new text pops up from below.
class WinCombinationInfo : public Object {
public:
    WinCombinationInfo(const Ref<display::Container>& layer, std::string_view styleName);
    void setPos(double x, double y) { rest_ = {x, y}; }
    void setText(std::string_view text);
    double alpha() const { return info_->alpha(); }
    void setAlpha(double alpha) { info_->setAlpha(alpha); }
    const Ref<kit::Label>& info() const { return info_; }  // for who fades it
    void dispose() { info_->removeFromParent(true); }

private:
    void settle();

    Ref<kit::Label> info_;
    display::Point rest_;
};

class BankView : public Object {
public:
    static constexpr std::string_view WIN_COMBINATION_INFO_TEXT_STYLE = "win-combination-info-text-style";

    explicit BankView(const Ref<display::Container>& layer);

    void addPot(const Ref<PotView>& pot);
    void layout();
    void clear();
    Ref<PotView> getPotViewById(int id) const;  // none: there is no such pot
    void removePotViewById(int id);
    void free();
    const Ref<WinCombinationInfo>& winCombination() const { return winCombination_; }

private:
    Ref<display::Container> layer_;
    Inject<IPositions> positions_;
    Ref<WinCombinationInfo> winCombination_;
    std::vector<Ref<PotView>> pots_;
};

}  // namespace poker
