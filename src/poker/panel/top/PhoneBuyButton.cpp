/*
 * Rebuilds the discount sticker on the buy button whenever the daily event is updated, and moves
 * it along when the button is pressed. The season's settings decide whether there is a sticker and
 * whether it is a loaded picture or the built-in badge. Only the badge gets a text, taken from the
 * event's profit.
 */
#include "poker/panel/top/PhoneBuyButton.h"

#include "platform/base/Numbers.h"
#include "poker/assets/AssetID.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

// Starts from nothing each time, so it can be called again at will. Without a season, or with its
// label switched off, the sticker stays empty.
void PhoneBuyButtonActionLabelComponent::update() {
    removeChildren(true);
    loader_ = nullptr;
    const Ref<const CustomizationVO> season = dataModel_->customizationVO;
    if (!season || !season->buyLabel) return;
    const std::string id = season->buyLabelId.value_or("");
    if (!id.empty()) {
        // An empty texture holds the place, as the loader needs an image to work on; background_
        // must therefore be set before the loader is made.
        addPicture(DynamicTextureFactory::getTextureEmpty(scaleValue(51), scaleValue(39)));
        loader_ = make<ImageLoader>(background_, inject<UrlFactory>()->getGamePhoneDiscountLabelImageUrl(id));
        return loader_->load();
    }
    addPicture(inject<AssetsProxy>()->getTexture(AssetID::GAME_TOP_PANEL_FOR_PHONE_BUY_CHIPS_BTN_BADGE_TEXTURE));
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (!event) return;
    // A profit of 50 reads "+50%".
    const auto label =
        LabelFactory::createMLabel("+" + base::numberText(event->profit) + "%", "LABEL_MULLER_BLACK_24_CE0000_CENTER",
                                   scaleValue(-24), scaleValue(78));
    label->setWidth(scaleValue(70));
    label->setRotation(-23 * std::numbers::pi / 180);
    addChild(label);
}

void PhoneBuyButtonActionLabelComponent::addPicture(const Ref<gpu::Texture>& texture) {
    background_ = ImageFactory::create(texture);
    background_->setScale(1.2);
    addPiece(*this, background_, {.x = -24, .y = 51});
}

// Sets the place outright instead of adding to it, so repeated layouts in one state do not push
// the sticker further.
void PhoneBuyButtonActionLabelComponent::upDownChange(bool isDownState) { setY(isDownState ? scaleValue(4) : 0); }

void PhoneBuyButton::initialize() {
    MButton::initialize();
    setAutoFlatten(false);
    // Taps on the sticker must go to the button below it.
    sticker_->setTouchable(false);
    addChild(sticker_);
    inject<IDataModelReader>()->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                                 on(this, &PhoneBuyButton::onLabelUpdate));
    // The listener hears only later updates, so the present state is drawn by hand.
    onLabelUpdate();
}

void PhoneBuyButton::layoutContent() {
    MButton::layoutContent();
    sticker_->upDownChange(isDownState());
}

}  // namespace poker
