#include "poker/lobby/controlpanel/StatusComponent.h"

#include "poker/lobby/controlpanel/PanelParts.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void StatusComponent::init() {
    const UserInfoDescription& place = positions_->controlPanelDescription.userInfoComponent;
    const UserInfoDescription::StatusImage& image = place.statusImage;
    addChild(tapArea(emitting(kit::TRIGGERED), {image.x, image.y, image.width, image.height}));
    addChild(panelLabel(place.statusLabel, Strings::getString("PROFILE_STATUS")));

    ring_ = make<CircleProgressBar>(place.progress.backId, place.progress.fillId, place.progress.radius);
    ring_->addEventListener(CircleProgressBar::STAGE_SHOWN, on(this, &StatusComponent::showStatus));
    setPosition(*ring_, place.status.x, place.status.y);
    ring_->setTouchable(false);
    addChild(ring_);

    picture_ = ImageFactory::create(DynamicTextureFactory::getTextureEmpty(image.width, image.width));
    setPosition(*picture_, image.x, image.y);
    addChild(picture_);
    Container::init();
}

void StatusComponent::setProgress(const StatusInfoViewData& status, bool animate) {
    const auto& types = StatusCardType::TYPES_LIST;
    const auto index = std::ranges::find(types, status.currentStatus) - types.begin();
    ring_->setProgress(static_cast<int>(index), status.currentStatusRatio(), animate);
}

void StatusComponent::showStatus(int index) {
    const auto& images = positions_->controlPanelDescription.userInfoComponent.statusImage.images;
    if (static_cast<std::size_t>(index) < images.size())  // below the lowest status there is none to show
        picture_->setTexture(inject<AssetsProxy>()->getTexture(images[static_cast<std::size_t>(index)]));
}

}  // namespace poker
