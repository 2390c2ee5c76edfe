/*
 * Rebuilds the badge from nothing on each update. A label id in the customization brings a picture
 * from the web and ends the work there; without an id, a running daily event gives its profit as a
 * slanted percentage.
 */
#include "poker/store/menu/BuyChipsPercentLabelComponent.h"

#include "platform/base/Numbers.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void BuyChipsPercentLabelComponent::update() {
    constexpr double WIDTH = 193, HEIGHT = 131, LABEL = 125;
    removeChildren(true);
    // Lets go of the previous picture, so that a badge that turns to text or to nothing doesn't
    // keep it.
    picture_ = nullptr;
    const auto& look = dataModel_->customizationVO();
    if (!look || !look->buyMenuLabel) return;
    if (const std::string id = look->buyMenuLabelId.value_or(""); !id.empty()) {
        picture_ =
            addWebPicture(*this, urlFactory_->getBuyMenuDiscountLabelImageUrl(id), {.width = WIDTH, .height = HEIGHT});
        return picture_->load();
    }
    const auto& event = dataModel_->dailyEventVO();
    if (!event) return;  // there is no percentage to tell
    addImage(*this, "popups/buy-menu/daily-event/percent-label-bg");
    const auto label = addText(*this, "+" + base::numberText(event->profit) + "%",
                               "BuyChipsStatusCyberView_PERCENT_LABEL", WIDTH / 2, HEIGHT / 2, LABEL);
    // The pivot needs the label's measured size. With the pivot in its middle, the label turns
    // about the centre of the area.
    label->validate();
    label->setPivotX(label->width() / 2), label->setPivotY(label->height() / 2);
    label->setRotation(gradeToRadians(-30));
}

}  // namespace poker
