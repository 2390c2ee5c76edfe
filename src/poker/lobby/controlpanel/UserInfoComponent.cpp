#include "poker/lobby/controlpanel/UserInfoComponent.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/lobby/controlpanel/PanelParts.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void UserInfoComponent::init() {
    const UserInfoDescription& place = inject<IPositions>()->controlPanelDescription.userInfoComponent;
    const Handler onTap = on(this, &UserInfoComponent::onTap);
    const double margin = scaleValue(10);

    const auto border = inject<AssetsProxy>()->getTexture(place.icon.borderId);
    const double size = border ? border->width() : 0;
    addChild(tapArea(onTap.with(AVATAR),
                     {place.icon.x - margin, place.icon.y - margin, size + 2 * margin, size + 2 * margin}));
    icon_ = make<UserIcon>(size);
    setPosition(*icon_, place.icon.x, place.icon.y);
    icon_->setTouchable(false);
    addChild(icon_);

    addChild(panelLabel(place.levelLabel, Strings::getString("PROFILE_LEVEL")));
    level_ = panelLabel(place.levelValueLabel);
    level_->mMaxWidth -= scaleValue(2);
    addChild(level_);

    const UserInfoDescription::Progress& ring = place.progress;
    ring_ = make<CircleProgressBar>(ring.backId, ring.fillId, ring.radius);
    ring_->addEventListener(CircleProgressBar::STAGE_SHOWN, on(this, &UserInfoComponent::showLevel));
    setPosition(*ring_, ring.x, ring.y);
    ring_->setTouchable(false);
    addChild(ring_);
    const double reach = margin - ring.radius;
    addChild(tapArea(onTap.with(LEVEL), {ring.x - reach, ring.y - reach, 2 * reach, 2 * reach}));

    updateUserInfo();
    dataModel_->addEventListener(DataModelEventType::USER_NAME_UPDATE, on(this, &UserInfoComponent::updateUserInfo));
    Container::init();
}

void UserInfoComponent::updateUserInfo() {
    const Handler onPhoto = on(this, &UserInfoComponent::onPhoto);
    loader_->removeLoadImageHandlerForAllUrls(onPhoto);
    const std::string photo = dataModel_->photo().value_or("");
    if (photo.empty()) icon_->setIconTexture(inject<AssetsProxy>()->getTexture(AssetID::GAME_PLAYER_ICON_TEXTURE));
    else loader_->loadImage(photo, onPhoto);
    icon_->setVip(vipClubSystem_->isActive());
}

void UserInfoComponent::onPhoto(const Ref<Picture>& photo) { icon_->setIconBitmapData(photo); }

void UserInfoComponent::showLevel(int level) { level_->setText(std::to_string(level)); }

void UserInfoComponent::onTap(const std::string& part) { emit(kit::TRIGGERED, part); }

}  // namespace poker
