#include "poker/store/menu/VipPanel.h"

#include "platform/base/Convert.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

// Side by side, from x on; gives the right edge.
double lineUp(const std::vector<Ref<MLabel>>& labels, double x) {
    const double gap = scaleValue(6);
    for (const auto& label : labels) {
        label->setX(x);
        label->validate();
        x += label->width() + gap;
    }
    return x - gap;
}

}  // namespace

void VipPanel::init() {
    addChild(ImageFactory::createByTextureId("popups/buy-menu/vip/ribbon"));
    const auto add = [this](std::string_view style, double y) {
        const auto label = LabelFactory::createMLabel("", style, scaleValue(28), scaleValue(y));
        addChild(label);
        return label;
    };
    top_ = add("LABEL_MULLER_BOLD_19_FFEA00_LEFT", 12);
    reward_ = add("LABEL_MULLER_BLACK_23_FFFFFF_LEFT", 33);
    bottom_ = add("LABEL_MULLER_BOLD_23_FFFFFF_LEFT_FOR_VIP", 33);
    for (int i = 0; i < 3; ++i) duration_.push_back(add("LABEL_MULLER_EXTRA_BOLD_13_FFFFFF_CENTER", 29));
    button_ = ButtonFactory::create(bubbling(VIP_BUTTON_PRESS), "", "vip-button-style");
    setPosition(*button_, scaleValue(648), scaleValue(14));
    button_->setWidth(scaleValue(156));
    button_->mMaxWidth = scaleValue(140);
    addChild(button_);
    Container::init();
}

// As the server words it: a text's key and what fills it.
std::string VipPanel::serverText(std::string_view key) const {
    const Value& text = dataModel_->vipTexts()[key];
    const auto id = base::text(text[0]);
    return id ? fill(Strings::getString(*id), base::text(text[1][0]).value_or("")) : "";
}

void VipPanel::setVipState(const IVipClubSystem& club) {
    const auto price = club.currentPriceVO();
    setVisible(club.isActive() || price);  // nobody shows a button that sells nothing
    if (!visible()) return;
    button_->setLabel(club.isActive() ? fill(Strings::getLeftDays(club.leftDays()), club.leftDays())
                                      : moneyToString(price->price));
    top_->setText(serverText("bm_top"));
    reward_->setText(price ? numberToString(price->vipDailyBonus) : "");
    bottom_->setText(serverText("bm_bottom"));
    lineUp({reward_, bottom_}, reward_->x());

    const std::string days = price ? base::numberText(price->vipDuration / IVipClubSystem::DAY) : "";
    duration_[0]->setText(days.empty() ? "" : Strings::getString("VIP_RIBBON_BEFORE"));
    duration_[1]->setText(days);
    duration_[2]->setText(days.empty() ? "" : Strings::getString("VIP_RIBBON_AFTER"));
    const double width = lineUp(duration_, 0);
    lineUp(duration_, std::round(scaleValue(580) - width / 2));
}

}  // namespace poker
