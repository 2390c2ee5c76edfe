/*
 * Lays out a popup that shows one stake at a time, with a slider for moving to another. The
 * constructor builds the pieces and draw places them. The owner supplies the content through
 * showStake and showAction, as the view itself decides neither the stake nor whether it is
 * covered.
 */
#include "poker/entry/dash/DashSettingsView.h"

#include "poker/entry/BalancePlate.h"
#include "poker/strings/Fill.h"
#include "poker/table/kinds/UserTablePreferences.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

// Blinds in the left half, the buy-in in the right one.
class DashSettingsView::BlindsInfo : public kit::Control {
public:
    void init() override {
        const auto panel = addImage(*this, "popups/_stuff/panel-4");
        // The control takes the panel's size before the columns are added, because addColumn reads
        // width() and height() to place its labels.
        setMeasuredSize(panel->width(), panel->height());
        blinds = addColumn(0, "user_table_preferences_blinds", "up-blinds-label");
        buyin = addColumn(width() / 2, "dash_buy_in", "up-blinds-buyin-label");
        Control::init();
    }
    Ref<kit::Label> blinds, buyin;

private:
    // Adds a title and, lower down, an empty label, and returns the latter so that showStake can
    // set its text.
    Ref<kit::Label> addColumn(double x, std::string_view title, std::string_view style) {
        const auto add = [&](std::string_view text, std::string_view look, double y) {
            const auto label = addPiece(*this, LabelFactory::create(text, look, x, std::trunc(height() * y)));
            label->setWidth(width() / 2);
            return label;
        };
        add(Strings::getString(title), "up-blinds-title-label", 0.2);
        return add({}, style, 0.4);
    }
};

DashSettingsView::DashSettingsView()
    : BaseMarkedTitlePopupView("dash_title", "popups/rush-poker-welcome/arrow", false),
      actionBtn(addButton(*contentLayer_, emitting(kit::TRIGGERED), {}, "BUTTON_YELLOW_386_136_STYLE", {.width = 386})),
      playerChips(addBalance(*contentLayer_, {50, 361}, {388, 345})),
      blindsInfo_(addPiece(*contentLayer_, make<BlindsInfo>())) {
    addPiece(*contentLayer_, sliderGroup);  // its mark reaches over their lower edge
}

void DashSettingsView::draw() {
    BaseMarkedTitlePopupView::draw();
    centre(*blindsInfo_, width(), 94);
    centre(*sliderGroup, width(), 276);
    // Only x lasts from this call, since setY then hangs the button 16 scaled units above the
    // lower edge.
    centre(*actionBtn, width());
    actionBtn->setY(height() - actionBtn->height() - scaleValue(16));
}

void DashSettingsView::showStake(double bigBlind) {
    // The small blind is half the big one, so a stake of 200 gives the pair 100 and 200.
    const auto blinds = numbersToOneSmartFormat({bigBlind / 2, bigBlind});
    blindsInfo_->blinds->setText(fill("{0} / {1}", blinds[0], blinds[1]));
    blindsInfo_->buyin->setText(numberToSmartFormat(BankrollPreferences::BUY_IN_DASH * bigBlind));
}

void DashSettingsView::showAction(bool isCovered) {
    actionBtn->setLabel(Strings::getString(isCovered ? "DASH_NOW" : "sit_n_go_buy_chips"));
}

}  // namespace poker
