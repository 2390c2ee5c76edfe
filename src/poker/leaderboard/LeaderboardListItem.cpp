/*
 * Adds the score to the common leaderboard row: one amount, or bracelets and bars. Each override
 * calls the base version first, so the common pieces exist and are filled before its own.
 */
#include "poker/leaderboard/LeaderboardListItem.h"

#include "platform/base/Numbers.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void LeaderboardListItem::initialize() {
    BaseLeaderboardListItem::initialize();
    amount_ =
        addPiece(*this, LabelFactory::create("", "leaderboard-list-item-amount-label-style"), {.x = NAME_X, .y = 40});
}

void LeaderboardListItem::update() {
    BaseLeaderboardListItem::update();
    const double rating = data().as<Ref<const RatingVO>>()->rating;
    // Either the formatted number alone or, for a rating of 12, the number and the form of
    // "hands_plural" that goes with 12.
    amount_->setText(moneyFormat_ ? numberToString(rating)
                                  : base::numberText(rating) + " " + Strings::getPluralString("hands_plural", rating));
}

void BraceletLeaderboardListItem::initialize() {
    BaseLeaderboardListItem::initialize();
    bracelets_ = addAmount("leaderboard_bracelets", NAME_X);
    // The second pair starts at 147 + 180 = 327.
    bars_ = addAmount("leaderboard_bars", NAME_X + 180);
}

Ref<MLabel> BraceletLeaderboardListItem::addAmount(std::string_view captionKey, double x) {
    const auto caption = addLabel(*this, Strings::getString(captionKey),
                                  "BraceletLeaderboardListItem.CAPTION_LABEL_STYLE", {.x = x, .y = 44}, 106);
    // Lays the caption out now, because its width is needed below: at scale one, a caption at 147
    // that is 60 wide puts the amount at 147 + 60 + 5 = 212.
    caption->validate();
    const auto amount = addLabel(*this, "", "BraceletLeaderboardListItem.AMOUNT_LABEL_STYLE", {.y = 37}, 72);
    amount->setX(caption->x() + caption->width() + scaleValue(5));
    return amount;
}

void BraceletLeaderboardListItem::update() {
    BaseLeaderboardListItem::update();
    const auto rating = data().as<Ref<const BraceletRatingVO>>();
    bracelets_->setText(numberToShortString(rating->bracelets));
    bars_->setText(numberToShortString(rating->goldBars));
}

}  // namespace poker
