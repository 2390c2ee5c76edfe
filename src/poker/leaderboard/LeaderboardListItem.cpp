#include "poker/leaderboard/LeaderboardListItem.h"

#include "platform/base/Numbers.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void LeaderboardListItem::initialize() {
    BaseLeaderboardListItem::initialize();
    amount_ = LabelFactory::create("", "leaderboard-list-item-amount-label-style", scaleValue(NAME_X), scaleValue(40));
    addChild(amount_);
}

void LeaderboardListItem::update() {
    BaseLeaderboardListItem::update();
    const double rating = data().as<Ref<const RatingVO>>()->rating;
    amount_->setText(moneyFormat_ ? numberToString(rating)
                                  : base::numberText(rating) + " " + Strings::getPluralString("hands_plural", rating));
}

void BraceletLeaderboardListItem::initialize() {
    BaseLeaderboardListItem::initialize();
    bracelets_ = addAmount("leaderboard_bracelets", NAME_X);
    bars_ = addAmount("leaderboard_bars", NAME_X + 180);
}

Ref<MLabel> BraceletLeaderboardListItem::addAmount(std::string_view captionKey, double x) {
    const auto caption =
        LabelFactory::createMLabel(Strings::getString(captionKey), "BraceletLeaderboardListItem.CAPTION_LABEL_STYLE",
                                   scaleValue(x), scaleValue(44));
    caption->mMaxWidth = scaleValue(106);
    addChild(caption);
    caption->validate();
    const auto amount = LabelFactory::createMLabel("", "BraceletLeaderboardListItem.AMOUNT_LABEL_STYLE",
                                                   caption->x() + caption->width() + scaleValue(5), scaleValue(37));
    amount->mMaxWidth = scaleValue(72);
    addChild(amount);
    return amount;
}

void BraceletLeaderboardListItem::update() {
    BaseLeaderboardListItem::update();
    const auto rating = data().as<Ref<const BraceletRatingVO>>();
    bracelets_->setText(numberToShortString(rating->bracelets));
    bars_->setText(numberToShortString(rating->goldBars));
}

}  // namespace poker
