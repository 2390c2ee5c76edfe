/*
 * Makes the strip's labels and button once and fills them from the club's state and its current
 * price. An active membership puts the days left on the button, and otherwise it shows the price.
 * The lower line is filled from left to right, because the reward's width decides where the next
 * text starts and how much room it has.
 */
#include "poker/store/menu/VipPanel.h"

#include "platform/base/Convert.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

static constexpr double GAP = 6, CROWN = 394;  // between words; on the ribbon

void VipPanel::init() {
    addImage(*this, "popups/buy-menu/vip/ribbon");
    top_ = addLabel(*this, "", "LABEL_MULLER_BOLD_19_FFEA00_LEFT", {.x = 28, .y = 12});
    reward_ = addLabel(*this, "", "LABEL_MULLER_BLACK_23_FFFFFF_LEFT", {.x = 28, .y = 33});
    bottom_ = addLabel(*this, "", "LABEL_MULLER_BOLD_23_FFFFFF_LEFT_FOR_VIP", {.y = 33});
    for (auto& word : duration_) word = addLabel(*this, "", "LABEL_MULLER_EXTRA_BOLD_13_FFFFFF_CENTER");
    button_ =
        addButton(*this, bubbling(VIP_BUTTON_PRESS), "", "vip-button-style", {.x = 648, .y = 14, .width = 156}, 140);
    Container::init();
}

// As the server words it: a text's key and what fills it.
std::string VipPanel::serverText(std::string_view key) const {
    const Value& text = dataModel_->vipTexts()[key];
    // An entry holds a string's key and then a list whose first item fills it. Without a key the
    // line stays empty, and a missing filler becomes an empty text.
    const auto id = base::text(text[0]);
    return id ? fill(Strings::getString(*id), base::text(text[1][0]).value_or("")) : "";
}

void VipPanel::setVipState(const IVipClubSystem& club) {
    const auto price = club.currentPriceVO();
    setVisible(club.isActive() || price);  // nobody shows a button that sells nothing
    if (!visible()) return;
    // An inactive club has a price here, since the panel would have been hidden otherwise. An
    // active one may have none, which is why the later uses test it.
    button_->setLabel(club.isActive() ? fill(Strings::getLeftDays(club.leftDays()), club.leftDays())
                                      : moneyToString(price->price));
    // The room ends at the crown: from 28 to 394 leaves 366.
    top_->mMaxWidth = scaleValue(CROWN) - top_->x();
    top_->setText(serverText("bm_top"));
    reward_->setText(price ? numberToString(price->vipDailyBonus) : "");
    // Brings the reward's width up to date, or the text after it would be placed by the old
    // number.
    reward_->validate();
    bottom_->setX(reward_->x() + reward_->width() + scaleValue(GAP));
    bottom_->mMaxWidth = scaleValue(CROWN) - bottom_->x();
    bottom_->setText(serverText("bm_bottom"));

    // The duration is turned into whole or broken days by DAY. Without a price all three words are
    // emptied, so none is left standing round a missing number.
    const std::string days = price ? base::numberText(price->vipDuration / IVipClubSystem::DAY) : "";
    duration_[0]->setText(days.empty() ? "" : Strings::getString("VIP_RIBBON_BEFORE"));
    duration_[1]->setText(days);
    duration_[2]->setText(days.empty() ? "" : Strings::getString("VIP_RIBBON_AFTER"));
    // Comes after all three texts are set, as the row is centred by their widths.
    centreRow({duration_.begin(), duration_.end()}, 581, 29, GAP);
}

}  // namespace poker
