/*
 * Shows the player's status as a picture with a ring for the way to the next one. setProgress()
 * hands the ring the status as a stage number, and the ring reports that number back to
 * showStatus() when it takes effect. In an animated change the old picture thus stays until the
 * ring has run full.
 */
#include "poker/lobby/controlpanel/StatusComponent.h"

#include "poker/lobby/controlpanel/PanelParts.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

StatusComponent::StatusComponent() {
    const UserInfoDescription& place = positions_->controlPanelDescription.userInfoComponent;
    const UserInfoDescription::StatusImage& image = place.statusImage;
    addTapArea(*this, emitting(kit::TRIGGERED), {image.x, image.y, image.width, image.height});
    addLabelAt(*this, Strings::getString("PROFILE_STATUS"), place.statusLabel.style, place.statusLabel);
    ring_ = addRing(*this, place.progress, place.status, on(this, &StatusComponent::showStatus));
    picture_ =
        addAt(*this, ImageFactory::create(DynamicTextureFactory::getTextureEmpty(image.width, image.width)), image);
}

void StatusComponent::setProgress(const StatusInfoViewData& status, bool animate) {
    const auto& types = StatusCardType::TYPES_LIST;
    // The stage is the place in the list: the third type gives 2. A status that is not listed
    // gives the length of the list.
    const auto index = std::ranges::find(types, status.currentStatus) - types.begin();
    ring_->setProgress(static_cast<int>(index), status.currentStatusRatio(), animate);
}

void StatusComponent::showStatus(int index) {
    const auto& images = positions_->controlPanelDescription.userInfoComponent.statusImage.images;
    // An index past the images leaves the picture as it is.
    if (static_cast<std::size_t>(index) < images.size())  // below the lowest status there is none to show
        picture_->setTexture(inject<AssetsProxy>()->getTexture(images[static_cast<std::size_t>(index)]));
}

}  // namespace poker
