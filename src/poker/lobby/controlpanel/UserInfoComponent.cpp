/*
 * Shows the player's photo with the VIP mark, and the level with its ring. init() builds the parts
 * and fills in photo and VIP state; the level label stays empty until the first setProgress(),
 * when the ring reports its stage to showLevel(). Photo and level have separate tap areas, which
 * raise the same event with different names.
 */
#include "poker/lobby/controlpanel/UserInfoComponent.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/lobby/controlpanel/PanelParts.h"
#include "poker/strings/Strings.h"

namespace poker {

void UserInfoComponent::init() {
    const UserInfoDescription& place = inject<IPositions>()->controlPanelDescription.userInfoComponent;
    const double margin = scaleValue(10);

    const auto border = inject<AssetsProxy>()->getTexture(place.icon.borderId);
    // Without a border texture the size is 0 and only the margins take taps. A border of 60 with a
    // margin of 10 gives an area of 80.
    const double size = border ? border->width() : 0;
    addTapArea(*this, emitting(kit::TRIGGERED, AVATAR),
               {place.icon.x - margin, place.icon.y - margin, size + 2 * margin, size + 2 * margin});
    icon_ = addAt(*this, make<UserIcon>(size), place.icon);
    icon_->setTouchable(false);

    addLabelAt(*this, Strings::getString("PROFILE_LEVEL"), place.levelLabel.style, place.levelLabel);
    level_ = addLabelAt(*this, {}, place.levelValueLabel.style, place.levelValueLabel, 2);

    const UserInfoDescription::Progress& ring = place.progress;
    ring_ = addRing(*this, ring, {ring.x, ring.y}, on(this, &UserInfoComponent::showLevel));
    // The radius is negative, so subtracting it adds its length: radius -30 and margin 10 reach 40
    // from the centre, a square of 80.
    const double reach = margin - ring.radius;
    addTapArea(*this, emitting(kit::TRIGGERED, LEVEL), {ring.x - reach, ring.y - reach, 2 * reach, 2 * reach});

    updateUserInfo();
    dataModel_->addEventListener(DataModelEventType::USER_NAME_UPDATE, on(this, &UserInfoComponent::updateUserInfo));
    Container::init();
}

void UserInfoComponent::updateUserInfo() {
    const Handler onPhoto = on(this, &UserInfoComponent::onPhoto);
    // Drops the request for an earlier photo first, or one that loads late could replace the newer
    // picture.
    loader_->removeLoadImageHandlerForAllUrls(onPhoto);
    const std::string photo = dataModel_->photo().value_or("");
    if (photo.empty()) icon_->setIconTexture(inject<AssetsProxy>()->getTexture(AssetID::GAME_PLAYER_ICON_TEXTURE));
    else loader_->loadImage(photo, onPhoto);
    icon_->setVip(vipClubSystem_->isActive());
}

void UserInfoComponent::onPhoto(const Ref<Picture>& photo) { icon_->setIconBitmapData(photo); }

void UserInfoComponent::showLevel(int level) { level_->setText(std::to_string(level)); }

}  // namespace poker
