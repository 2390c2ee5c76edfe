/*
 * Lets a toggle button send out help markers and hide them again. The container builds one hidden
 * marker for each hint, and onToggle() makes them fly from the toggle to their own places. A
 * marker that has arrived can be pressed and then opens a callout with its text, which it holds
 * until the callout closes.
 */
#include "poker/toolkit/controls/HintsContainer.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

// The touch area is relative to the button: {-14, -4, 58, 40} begins 14 units to its left and 4
// above it.
Ref<MCustomHitAreaButton> makeButton(const Handler& listener, std::string_view style, const display::Rectangle& touch) {
    const auto button = ButtonFactory::create<MCustomHitAreaButton>(listener, "", style);
    button->setCustomHitArea(inPixels(touch));
    return button;
}

Ref<kit::Callout> makeCallout() {
    const auto callout = make<kit::Callout>();
    callout->addStyleName("hint-callout-style");
    return callout;
}

}  // namespace

HintsItem::HintsItem(const HintsItemDataVO& hint)
    : hint_(hint),
      hintButton_(makeButton(on(this, &HintsItem::explain), "HINTS_ITEM_HINT_ITEM_BUTTON_STYLE", {-14, -4, 58, 40})) {
    addChild(hintButton_);
    setVisible(false);
}

// The start is in pixels, as read from the toggle, while the target comes from the hint's design
// units and is scaled here.
void HintsItem::flyFrom(double x, double y) {
    setPosition(*this, x, y);
    setVisible(true);
    setAlpha(0);
    // Cannot be pressed in flight; arrived() enables it again.
    hintButton_->setEnabled(false);
    // A flight still under way from an earlier toggle would otherwise pull at the same properties.
    motion::mainClock().removeTweens(this);
    motion::animate(self(this), 0.5)
        .to(display::X, scaleValue(hint_.posX))
        .to(display::Y, scaleValue(hint_.posY))
        .to(display::ALPHA, 1)
        .onComplete(on(this, &HintsItem::arrived));
}

void HintsItem::explain() {
    // One callout at a time for each marker. onClosed() clears the reference, and without that the
    // marker could not explain itself again.
    if (callout_) return;
    const auto label = LabelFactory::createMLabel(hint_.text, "LABEL_MULLER_BOLD_20_000000_LEFT");
    label->setWidth(scaleValue(380));
    callout_ = kit::Callout::show(label, hintButton_, {hint_.calloutDirection}, true, makeCallout);
    callout_->once(kit::CLOSE, on(this, &HintsItem::onClosed));
}

HintsContainer::HintsContainer(const HintsDataVO& hints)
    : toggle_(
          makeButton(on(this, &HintsContainer::onToggle), "HINTS_CONTAINER_HINT_BUTTON_STYLE", {-18, -18, 74, 74})) {
    for (const HintsItemDataVO& hint : hints.hintsItemDataVOs) items_.push_back(addPiece(*this, make<HintsItem>(hint)));
    toggle_->setToggle(true);
    // Without hints there is nothing to send out, so the question mark does not show either.
    toggle_->setVisible(!items_.empty());
    addPiece(*this, toggle_, {.x = hints.hintBtnPosX, .y = hints.hintBtnPosY});
}

void HintsContainer::onToggle() {  // comes before the selection flips
    for (const auto& item : items_)
        if (toggle_->isSelected()) item->setVisible(false);
        else item->flyFrom(toggle_->x(), toggle_->y());
}

}  // namespace poker
