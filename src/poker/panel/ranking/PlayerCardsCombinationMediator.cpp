/*
 * Links the panel to the global events. Updates of the combination reach it only while a table is
 * set. The panel itself is visible when the setting is on and the raise panel is closed, while its
 * table of hands closes on a notification, a popup, a player's act, the raise panel or a touch
 * elsewhere.
 */
#include "poker/panel/ranking/PlayerCardsCombinationMediator.h"

#include "platform/display/Stage.h"
#include "platform/display/Touch.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"

namespace poker {

void PlayerCardsCombinationMediator::init() {
    // The stage is known only once the panel is on it. Listening before setView catches the event
    // even if that call adds the panel at once.
    panel_->once(display::ADDED_TO_STAGE, on(this, &PlayerCardsCombinationMediator::onShown));
    setView(panel_);
    const EventDispatcher& bus = Context::eventDispatcher();
    const Handler onRaise = on(this, &PlayerCardsCombinationMediator::onRaisePanel);
    bus.addEventListener(GlobalEvents::SHOW_RISE_PANEL, onRaise.with(true));
    bus.addEventListener(GlobalEvents::HIDE_RISE_PANEL, onRaise.with(false));
    for (const auto event : {GlobalEvents::SHOW_NOTIFICATION, GlobalEvents::SHOW_POPUP, GlobalEvents::PLAYER_DO_ACT})
        bus.addEventListener(event, on(this, &PlayerCardsCombinationMediator::hideTable));
    bus.addEventListener(GlobalEvents::SETTINGS_HIGH_LIGHT_CHANGE, on(this, &PlayerCardsCombinationMediator::refresh));
    refresh();
}

void PlayerCardsCombinationMediator::onShown() {
    panel_->stage()->addEventListener(display::TOUCH, on(this, &PlayerCardsCombinationMediator::onTouch));
}

void PlayerCardsCombinationMediator::onTouch(display::TouchEvent& event) {
    const display::Touch* began = event.touch(panel_->stage(), display::TouchPhase::BEGAN);
    // The table is a child of the panel, so touches on it do not close it.
    if (began && !began->isOn(panel_.get())) hideTable();
}

void PlayerCardsCombinationMediator::onRaisePanel(bool isOpen) {
    isRaising_ = isOpen;
    // Otherwise the table would still be open when the panel comes back.
    if (isOpen) hideTable();
    refresh();
}

void PlayerCardsCombinationMediator::setTableModel(const Ref<TableEntity>& table) {
    const EventDispatcher& bus = Context::eventDispatcher();
    const Handler onUpdate = on(this, &PlayerCardsCombinationMediator::onCombination);
    // Removed first in each case, so a change of table does not add a second listener and a null
    // table leaves none.
    bus.removeEventListener(GlobalEvents::UPDATE_CARDS_COMBINATION, onUpdate);
    if (!table) return;
    bus.addEventListener(GlobalEvents::UPDATE_CARDS_COMBINATION, onUpdate);
    // Clears the hand of the table before until the first update comes.
    onCombination(nullptr);
}

void PlayerCardsCombinationMediator::onCombination(const Ref<PokerCombinationData>& combination) {
    const PokerCombinationData& hand = combination ? *combination : PokerCombinationData();
    panel_->setCurrentIndex(hand.index, hand);
}

}  // namespace poker
