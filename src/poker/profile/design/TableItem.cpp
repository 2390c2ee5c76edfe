/*
 * Draws one table design for the carousel. initialize builds the parts that stay, the light, the
 * lock and the VIP button, while update swaps the felt and shows or hides the lock and button to
 * suit the item's data.
 */
#include "poker/profile/design/TableItem.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

static constexpr double FELT_X = -55, FELT_Y = 10, FELT_SCALE = 210.0 / 223;  // it reaches below its neighbours

void TableItem::initialize() {
    setMeasuredSize(scaleValue(WIDTH), scaleValue(604));
    const auto positions = inject<IPositions>();
    const auto addCentred = [this](const auto& child, double y) {
        setPosition(*child, std::trunc((width() - child->width()) / 2), y);
        addChild(child);
        return child;
    };
    const double top = scaleValue(FELT_Y);
    addCentred(ImageFactory::createByTextureId("popups/rate-us/light"), positions->changeTableLightY + top);
    lock_ = addCentred(ImageFactory::createByTextureId("popups/rate-us/lock"), scaleValue(155));
    vipButton_ =
        ButtonFactory::create(bubbling(EVENT_VIP_OPEN), Strings::getString("VIP"), "TableItem.VIP_BUTTON_STYLE");
    // Gives the button its size first, since addCentred computes x from the child's width.
    vipButton_->validate();
    addCentred(vipButton_, scaleValue(263));
}

void TableItem::update() {
    const auto table = data().as<TableData>();
    // The item can be given new data, so the felt of the previous design is removed; on the first
    // update there is none.
    if (felt_) felt_->removeFromParent(true);
    felt_ = ImageFactory::createByTextureId(AssetID::tableTexture(table.id));
    felt_->setScale(FELT_SCALE);
    place(*felt_, {.x = FELT_X, .y = FELT_Y});
    // Index 0 keeps the new felt behind the light, lock and button, which were added earlier.
    addChildAt(felt_, 0);
    lock_->setVisible(table.showVipButton);
    vipButton_->setVisible(table.showVipButton);
}

}  // namespace poker
