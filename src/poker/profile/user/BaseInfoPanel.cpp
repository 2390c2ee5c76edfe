/*
 * Builds a player's panel from the profile once, in initialize, and lets setters change single
 * parts later. Most pieces get fixed places there; the respect icon, caption and count are created
 * without one, because their common width depends on the text, and draw lines them up.
 */
#include "poker/profile/user/BaseInfoPanel.h"

#include "poker/core/time/ServerTimeModel.h"
#include "poker/profile/user/VipItem.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

static constexpr double WIDTH = 287;

void BaseInfoPanel::initialize() {
    addPhoto();
    addVip();
    addFlag();
    name_ = addLabel(*this, "", "LABEL_MULLER_EXTRA_BOLD_28_FFFFFF_CENTER", {.x = 33, .y = 216, .width = 235}, 235);
    setUserName(profile_->firstName.value_or(""));
    respectIcon_ = addImage(*this, "popups/user-profile/common/icons/icon-respect", {.width = 19, .height = 20});
    respectsCaption_ = addLabel(*this, Strings::getString("PROFILE_RESPECTS"), "LABEL_MULLER_BOLD_15_FFAA00_CENTER");
    respects_ = addLabel(*this, "", "LABEL_MULLER_BOLD_15_FFFFFF_CENTER");
    setRespectsValue(profile_->likes);

    const auto bar = make<MProgressBarStyle5>("popups/user-profile/base-info/progress-level-bg",
                                              "popups/user-profile/base-info/progress-level-line");
    // A progress that is not a number would give the bar no usable value, so it counts as 0.
    bar->setValue(std::isnan(profile_->levelProgress) ? 0 : profile_->levelProgress);
    bar->setTouchable(false);
    addPiece(*this, bar, {.x = 30, .y = 273});
    addLabel(*this, Strings::getString("PROFILE_LEVEL") + " " + std::to_string(profile_->level),
             "LABEL_MULLER_BOLD_20_FFFFFF_CENTER", {.x = 0, .y = 300, .width = WIDTH}, 235);
}

void BaseInfoPanel::addPhoto() {
    addPiece(*this, photo_, {.x = 86, .y = 80});
    setUserPhoto(profile_->photo.value_or(""));
    bracelet_ = addImage(*this, "game/player/bracelet/iPad/right", {.x = 193, .y = 72, .width = 42, .height = 70});
    setBraceletVisible(profile_->showBracelets);
}

void BaseInfoPanel::addVip() {
    const double now = inject<IServerTimeModel>()->getServerTime();
    const auto own = profile_->userType == UserType::I ? make<PlayerVipItem>() : nullptr;
    const Ref<VipItem> badge = own ? own : make<VipItem>();
    // Strictly later than now: an expiration equal to the server time is already inactive. The
    // bonus time is passed as a difference, so a bonus at 960 with now at 900 gives 60.
    badge->setVipActive(profile_->vipExpiration > now);
    if (own) own->setVipNextBonusTime(profile_->vipNextBonus - now);
    addPiece(*this, badge, {.x = 15, .y = 126});
}

void BaseInfoPanel::addFlag() {
    constexpr double X = 220, Y = 154, SIZE = 47;
    // A single black pixel stretched to the flag's size holds the place. It stays when the profile
    // has no country, and otherwise is the image handed to the loader.
    const auto flag =
        addPiece(*this, ImageFactory::create(DynamicTextureFactory::getTextureFromColor(1, 1, 0xFF000000)),
                 {.x = X, .y = Y, .width = SIZE, .height = 33});
    const std::string country = profile_->country.value_or("");
    if (country.empty()) return;
    addLabel(*this, Strings::getFlagName(country), "LABEL_MULLER_BOLD_15_FFFFFF_CENTER",
             {.x = X, .y = Y + 37, .width = SIZE}, SIZE);
    flag_ = make<ImageLoader>(flag, inject<UrlFactory>()->getFlagImageUrl(country));
    flag_->load();
}

void BaseInfoPanel::setRespectsValue(double count) {
    respects_->setText(numberToString(count));
    // A new count can change the label's width, so the row has to be centred again in draw.
    invalidate();
}

void BaseInfoPanel::setUserName(std::string_view name) { name_->setText(limit(name, 13, "...", 2)); }

void BaseInfoPanel::draw() {
    // The widths below are right only after both labels have been validated.
    respectsCaption_->validate(), respects_->validate();
    const double gap = scaleValue(3);
    // At scale 1, with an icon of 19, a caption of 80 and a count of 20, the rest is 287 - 19 - 3
    // - 80 - 3 - 20 = 162. The icon starts at 81, the caption at 103 and the count at 186.
    double x = std::trunc(
        (scaleValue(WIDTH) - respectIcon_->width() - gap - respectsCaption_->width() - gap - respects_->width()) / 2);
    setPosition(*respectIcon_, x, scaleValue(246));
    x += respectIcon_->width() + gap;
    setPosition(*respectsCaption_, x, scaleValue(249));
    setPosition(*respects_, x + respectsCaption_->width() + gap, scaleValue(249));
}

}  // namespace poker
