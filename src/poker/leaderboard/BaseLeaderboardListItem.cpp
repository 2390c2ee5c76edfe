/*
 * Builds and fills the common part of a leaderboard row. initialize() makes the pieces once from
 * the textures, which therefore have to be set before it. update() then writes the player's data
 * into them, with showPlace() choosing plate, medal or number, and draw() measures the row. The
 * index in pictures_ carries the meaning: 0 is the plain plate, 1 to 3 are the prize plates and 4
 * to 6 the medals.
 */
#include "poker/leaderboard/BaseLeaderboardListItem.h"

#include "platform/base/Texts.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

namespace {

constexpr int PRIZES = 3;
constexpr double WIDTH = 490;

}  // namespace

void BaseLeaderboardListItem::initialize() {
    for (const LookTexture& texture : textures_) {
        const auto picture = texture.image();
        if (!picture) continue;
        const bool isMedal = pictures_.size() > PRIZES;
        addPiece(*this, picture, isMedal ? PictureBox{.x = 9, .y = 6} : PictureBox{.width = WIDTH});
        pictures_.push_back(picture);
    }
    addPiece(*this, icon_, {.x = 70});
    place_ = addText<kit::Label>(*this, "", "leaderboard-list-item-position-label-style", 0, 0, 72);
    place_->applyStyle();  // its text size is the one to begin with
    name_ =
        addPiece(*this, LabelFactory::create("", "leaderboard-list-item-username-label-style"), {.x = NAME_X, .y = 11});

    // Added last, so that its empty picture lies over the photo and the name and takes the press.
    const auto profile = ButtonFactory::create(on(this, &BaseLeaderboardListItem::onPress));
    profile->setSkin(ImageFactory::create(DynamicTextureFactory::getTextureEmpty(scaleValue(300), scaleValue(84))));
    addPiece(*this, profile, {.x = 70});
}

void BaseLeaderboardListItem::draw() {
    BaseListItem::draw();
    // The size has to be set first, as both calls below centre by the height.
    setMeasuredSize(scaleValue(WIDTH), pictures_.empty() ? scaleValue(85) : pictures_[0]->height() - scaleValue(3));
    centreInHeight(*place_, height(), scaleValue(3));
    centreInHeight(*icon_, height(), scaleValue(3));
}

void BaseLeaderboardListItem::update() {
    const auto rating = this->rating();
    const Value& user = rating->payload;
    showPlace(rating->place);
    name_->setText(limit(base::text(user, "first_name").value_or(""), 18, "...", 2));
    icon_->setVip(base::real(user, "vipExpiration") > inject<IServerTimeModel>()->getServerTime());
    icon_->setIconTexture(nullptr);
    photo_->loadFromUrl(base::text(user, "photo").value_or(""));
}

void BaseLeaderboardListItem::showPlace(int place) {
    const int prize = place >= 1 && place <= PRIZES ? place : 0;
    for (std::size_t i = 0; i < pictures_.size(); ++i) {
        const int shows = static_cast<int>(i);
        // Place 2 shows pictures 2 and 5; place 7 gives prize 0 and shows picture 0 alone. Without
        // the check of prize, picture 3 would then show as well.
        pictures_[i]->setVisible(shows == prize || (prize && shows == prize + PRIZES));
    }
    place_->setVisible(!prize);
    place_->setText(numberToString(place));
    text::TextFormat smaller = *place_->properties().format;  // a long number stays left of the photo
    // Kept from the first call, or each update would shrink a size that is already shrunk.
    if (placeTextSize_ == 0) placeTextSize_ = std::trunc(smaller.size);
    const double tooLong = std::max(0.0, static_cast<double>(base::utf16Length(place_->text())) - 5);
    // Up to five characters keep the full size, six get 0.88 of it and seven 0.76; from twelve on
    // the floor of 0.2 holds.
    smaller.size = placeTextSize_ * std::max(0.2, 1 - tooLong * 0.12);
    place_->setFormat(smaller);
}

void BaseLeaderboardListItem::onPress() { bubble(SHOW_FRIEND_INFO_EVENT, self(this)); }

}  // namespace poker
