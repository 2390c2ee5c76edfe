/*
 * Puts a discount sticker on a purchase button: a loaded picture, or the event's percents on a
 * plate. The sticker is rebuilt from the data model at the button's init() and again whenever the
 * daily event changes. Each layout of the button shifts it to match the pressed state.
 */
#include "poker/store/BuyButton.h"

#include "platform/base/Numbers.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

void DiscountSticker::update() {
    removeChildren(true);
    loader_ = nullptr;
    const auto& custom = dataModel_->customizationVO();
    const auto& event = dataModel_->dailyEventVO();
    if (!custom || !custom->buyLabel) return;
    const auto& place = look_.place;
    const std::string id = custom->buyLabelId.value_or("");
    if (id.empty() && !event) return;  // no percents to promise
    // A label id wins over the percents and needs no event. Its picture starts as an empty texture
    // of the final size, which the loader fills.
    const auto picture =
        id.empty() ? ImageFactory::createByTextureId(look_.plateId)
                   : ImageFactory::create(DynamicTextureFactory::getTextureEmpty(place.bgWidth, place.bgHeight));
    picture->setScale(look_.scale);
    addAt(*this, picture, {place.bgX, place.bgY});
    if (!id.empty()) {
        // Held in a field, as loading goes on after this method has returned.
        loader_ = make<ImageLoader>(picture, ((*urlFactory_).*look_.url)(std::string(place.bgPrefix) + id));
        return loader_->load();
    }
    // The profit is already in percent here: 50 reads "+50%".
    const auto label = LabelFactory::createMLabel("+" + base::numberText(event->profit) + "%", place.labelStyle);
    label->setWidth(place.labelWidth);
    label->setRotation(place.labelRotate);
    addAt(*this, label, {place.labelX, place.labelY});
}

void BuyButton::init() {
    onLabelUpdate();
    inject<IDataModelReader>()->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                                 on(this, &BuyButton::onLabelUpdate));
    MButton::init();
}

void BuyButton::initialize() {
    MButton::initialize();
    setAutoFlatten(false);  // the picture comes later
}

void BuyButton::layoutContent() {
    MButton::layoutContent();
    sticker_->setPressed(isDownState());
    addChild(sticker_);  // stays on top of new skins and texts
}

}  // namespace poker
