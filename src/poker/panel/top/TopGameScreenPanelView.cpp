/*
 * Builds the buttons that the layout asks for and turns each tap into an event named after the
 * button, for the owner to act on. Buttons that the layout hides are never made, so the members
 * for missions, event and slot can be null, and the setters check for that. Progress comes in
 * through the setters, which also decide whether missions or event is seen.
 */
#include "poker/panel/top/TopGameScreenPanelView.h"

#include "poker/assets/AssetID.h"

#include "poker/model/Notifications.h"
#include "poker/panel/top/TopGameEventButtonComponent.h"
#include "poker/panel/top/TopGameMissionsButtonComponent.h"
#include "poker/panel/top/TopGameSlotButton.h"
#include "poker/store/BuyButton.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

Ref<BuyButton> createPhoneBuyButton() {
    const auto px = [](double units) { return scaleValue(units); };
    const DiscountSticker::Look sticker{{px(-24), px(51), px(51), px(39), "", "LABEL_MULLER_BLACK_24_CE0000_CENTER",
                                         px(-24), px(78), gradeToRadians(-23), px(70), px(4)},
                                        AssetID::GAME_TOP_PANEL_FOR_PHONE_BUY_CHIPS_BTN_BADGE_TEXTURE,
                                        &UrlFactory::getGamePhoneDiscountLabelImageUrl,
                                        1.2};
    return ButtonFactory::prepare(make<BuyButton>(sticker), {}, {}, TopGameScreenPanelView::GET_CHIPS_BUTTON_STYLE);
}

// The kind is chosen once, when the panel is built. Without an event at that time the Easter
// button is made, which has a single face.
Ref<TopGameEventButtonComponent> createEventButton() {
    const Ref<const DailyEventVO> event = inject<IDataModelReader>()->dailyEventVO;
    if (event && event->isMissionBustLogic()) return make<TopGameBustButtonComponent>();
    return make<TopGameEasterButtonComponent>();
}

}  // namespace

TopGameScreenPanelView::TopGameScreenPanelView() {
    // Takes a function that creates the button, not the button, so that nothing is made for a
    // hidden place.
    const auto add = [&](const auto& place, std::string_view event, auto create) {
        // Has the type that create returns and starts out null, which is what the caller gets for
        // a hidden button.
        decltype(create()) button;
        if (!place.extra.visible) return button;
        button = addAt(*this, create(), place);
        // The event's name is bound to the listener, so one onTap serves all the buttons.
        button->addEventListener(kit::TRIGGERED, on(this, &TopGameScreenPanelView::onTap).with(event));
        return button;
    };
    // Wraps a style in a creating function, as add expects one.
    const auto plain = [](std::string_view style) { return [=] { return ButtonFactory::create({}, {}, style); }; };

    const auto& getChips = positions_->gameScreenGetChipsButtonDisplayInfo;
    add(positions_->gameScreenTableActionsButtonDisplayInfo, TABLE_ACTION_MENU, plain(MENU_BUTTON_STYLE));
    if (getChips.extra.isPhone) add(getChips, GET_CHIPS, createPhoneBuyButton);
    else add(getChips, GET_CHIPS, plain(GET_CHIPS_BUTTON_STYLE));
    add(positions_->gameScreenSettingsButtonDisplayInfo, SETTINGS, plain(SETTINGS_BUTTON_STYLE));
    missions_ = add(positions_->gameScreenMissionsButtonDisplayInfo, MISSIONS, make<TopGameMissionsButtonComponent>);
    event_ = add(positions_->gameScreenEventButtonDisplayInfo, EASTER, createEventButton);
    slot_ = add(positions_->gameScreenSlotButtonDisplayInfo, SLOT,
                [] { return ButtonFactory::create<TopGameSlotButton>({}, {}, SLOT_BUTTON_STYLE); });
    // With no slot button in the layout there is no badge to keep up to date.
    if (slot_) inject<SlotNotifications>()->addToSignal(on(slot_.get(), &TopGameSlotButton::updateBadgeValue));
}

void TopGameScreenPanelView::onTap(const std::string& event) {
    const auto& menu = positions_->gameScreenTableActionsButtonDisplayInfo;
    // The menu's resting place is measured from its button: a button at y 10 and a posY of 50 give
    // 60.
    if (event == TABLE_ACTION_MENU) return emit(event, Point{menu.x, menu.y + positions_->tableMenuDescription.posY});
    // The slot's tap can only come from an existing slot button, so slot_ is set when it is read.
    emit(event, event == SLOT ? Any(slot_->animationTime()) : Any());
}

void TopGameScreenPanelView::setMissionsProgress(bool enabled, double progress) {
    if (!missions_) return;
    missions_->setEnabled(enabled);
    missions_->setProgress(progress);
}

void TopGameScreenPanelView::setEasterProgress(bool enabled, double progress) {
    // The two share one place, so the missions give way while the event is enabled and return when
    // it is not.
    if (missions_) missions_->setVisible(!enabled);
    if (!event_) return;
    event_->setVisible(enabled);
    event_->setEnabled(enabled);
    // Also done while hidden, so that the bar does not keep the progress of an event that is gone.
    event_->setProgressAndValue(progress);
}

}  // namespace poker
