/*
 * Places pots in a row centred on the bank position and pops up a text for the winning
 * combination. Adding a pot doesn't place it, so layout() has to follow once the row is complete.
 * clear() disposes the pots but keeps the label for the next hand, while free() takes the label
 * away as well and so comes last.
 */
#include "poker/tableview/bets/BankView.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

WinCombinationInfo::WinCombinationInfo(const Ref<display::Container>& layer, std::string_view styleName)
    : info_(LabelFactory::create({}, styleName)) {
    info_->setAlpha(0);
    layer->addChild(info_);
}

void WinCombinationInfo::setText(std::string_view text) {
    info_->setText(text);
    if (text.empty()) return;
    // A tween left from the previous text would go on changing the values set below.
    motion::mainClock().removeTweens(info_);
    // The pivot is taken from the label's size, which has to match the new text first.
    info_->validate();
    info_->setPivotX(info_->width() / 2);
    info_->setPivotY(info_->height() / 2);
    setPosition(*info_, rest_.x, rest_.y - scaleValue(32));
    info_->setScale(0.3);
    info_->setAlpha(0);
    motion::animate(info_, 0.2)
        .to(display::ALPHA, 1)
        .to(display::SCALE, 1.1)
        .to(display::Y, rest_.y)
        .onComplete(on(this, &WinCombinationInfo::settle));
}

void WinCombinationInfo::settle() { motion::animate(info_, 0.1).to(display::SCALE, 1); }

BankView::BankView(const Ref<display::Container>& layer)
    : layer_(layer), winCombination_(make<WinCombinationInfo>(layer, WIN_COMBINATION_INFO_TEXT_STYLE)) {
    winCombination_->setPos(positions_->winCombinationInfoPosX, positions_->winCombinationInfoPosY);
}

void BankView::addPot(const Ref<PotView>& pot) {
    pots_.push_back(pot);
    // setView() only stores the chips, so they join the pot here and then move with it.
    pot->addChild(pot->view());
    layer_->addChild(pot);
    pot->showBG();
}

void BankView::layout() {
    // With equal plates, three pots give a middle of 1 and stand at -1, 0 and 1 steps; two stand
    // at -0.5 and 0.5.
    const double middle = (static_cast<double>(pots_.size()) - 1) / 2;
    for (std::size_t i = 0; i < pots_.size(); ++i) {
        const double step = pots_[i]->bg()->width() * 1.2;
        setPosition(*pots_[i], (static_cast<double>(i) - middle) * step + positions_->bankPosX, positions_->bankPosY);
        pots_[i]->layout();
    }
}

void BankView::clear() {
    // The list is emptied before the first pot is disposed.
    for (const auto& pot : std::exchange(pots_, {})) pot->dispose();
    winCombination_->setText({});
    winCombination_->setAlpha(0);
}

Ref<PotView> BankView::getPotViewById(int id) const {
    const auto found = std::ranges::find(pots_, id, &PotView::id);
    return found == pots_.end() ? nullptr : *found;
}

void BankView::removePotViewById(int id) {
    const auto pot = getPotViewById(id);
    if (!pot) return;
    std::erase(pots_, pot);
    pot->dispose();
}

void BankView::free() {
    clear();
    winCombination_->dispose();
}

}  // namespace poker
