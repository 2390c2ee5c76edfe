/*
 * Keeps one button by the dealer, either to tip him or to open the current promotion with its
 * countdown. Store events call rebuild(), which fades out the old button and builds the one that
 * fits now. The tip button is enabled from three things: no tip is on its way, the user is
 * playing, and his chips cover the amount. Each change of these ends in refreshTip().
 */
#include "poker/tableview/dealer/DealerOffer.h"

#include "platform/base/Texts.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/layout/IPositions.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/PopupTypes.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/ManagerEntity.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/tracking/Tracker.h"

namespace poker {

DealerOffer::DealerOffer(const Ref<ITablePopups>& popups) : popups_(popups) {
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &DealerOffer::refreshTip));
    // In this layout the tip button is made once and promotions are not followed, as the store
    // listeners are added only below.
    if (!inject<IPositions>()->gameScreenBuyButtonDisplayInfo.extra.visible) {
        showTip(110, -55);
        return;
    }
    storeSystem_->addEventListener(StoreSystemEventType::NEW_PROMO, on(this, &DealerOffer::rebuild));
    storeSystem_->addEventListener(StoreSystemEventType::PRICES_UPDATED, on(this, &DealerOffer::rebuild));
    rebuild();
}

// The old button fades while the new one appears.
void DealerOffer::rebuild() {
    constexpr double FADE = 0.5;
    // The name of the old countdown event is needed here, before showPromo() stores a new one;
    // otherwise the old listener would stay.
    storeSystem_->removeEventListener(std::exchange(countdownEvent_, {}), on(this, &DealerOffer::onCountdown));
    // A button still fading from an earlier rebuild goes at once, so no more than one fades at a
    // time.
    if (fading_) fading_->removeFromParent(true);
    if (countdown_) std::exchange(countdown_, nullptr)->removeFromParent(true);
    // Both fields are emptied, so that afterwards only the one built below is set.
    const auto tip = std::exchange(tip_, nullptr), promo = std::exchange(promo_, nullptr);
    fading_ = promo ? promo : tip;
    if (fading_) {
        // A press on the fading button must not count any more.
        fading_->setTouchable(false);
        // It may still be fading in, and that tween would work against this one.
        motion::mainClock().removeTweens(fading_);
        motion::animate(fading_, FADE).to(display::ALPHA, 0);
    }
    if (const auto current = storeSystem_->getCurrentPromoVO()) showPromo(*current);
    else showTip(130, -65);
    const auto& shown = promo_ ? promo_ : tip_;
    shown->setAlpha(0);
    motion::animate(shown, FADE).to(display::ALPHA, 1);
}

void DealerOffer::setTableEntity(const Ref<TableEntity>& table) {
    const bool isNew = table && table != table_;
    table_ = table;
    // Both ways refresh the button, but only a new table also ends the wait for an answer. With no
    // table the button keeps its state.
    isNew ? setIsTipOver(true) : refreshTip();  // a tip on its way went to the dealer before
}

// The tip.

void DealerOffer::showTip(double width, double x) {
    // The label gets 14 less than the button: 96 of 110, or 116 of 130.
    tip_ = addButton(*this, on(this, &DealerOffer::onTip), Strings::getString("TIP_DEALER"), DEALER_TIPS_BUTTON,
                     {.x = x, .y = 46, .width = width}, width - 14);
    setIsTipOver(true);
}

void DealerOffer::setIsPlaying(bool isPlaying) {
    isPlaying_ = isPlaying;
    refreshTip();
}

void DealerOffer::setIsTipOver(bool isOver) {
    isTipOver_ = isOver;
    // There is no tip button while a promotion shows, but the flag is kept all the same.
    if (tip_) tip_->setLabel(Strings::getString(isOver ? "TIP_DEALER" : "TIPPING_DEALER"));
    refreshTip();
}

void DealerOffer::refreshTip() {
    // The table is checked first because tipAmount() reads it. Chips equal to the tip are enough:
    // 100 chips allow a tip of 100, 99 do not.
    if (tip_ && table_) tip_->setEnabled(isTipOver_ && isPlaying_ && tipAmount() <= dataModel_->chips());
}

double DealerOffer::tipAmount() const { return pokerModel_->getTipDealerByManagerId(table_->managerId()); }

void DealerOffer::onTip() {
    if (!table_) return;
    const double amount = tipAmount();
    inject<ServerConnector>()->tip(amount, {.callback = on(this, &DealerOffer::onTipAnswer)});
    // Disables the button until an answer or a new table frees it, so that a second press does not
    // send another tip.
    setIsTipOver(false);

    const auto& manager = pokerModel_->currentManager();
    const auto croupier = pokerModel_->currentCroupier();
    const auto you = table_->getPlayerById(PlayerEntity::YOU);
    // Missing people are tracked with empty ids, and the blind below as 0, so a tip is tracked
    // without them too.
    Value params = Value::map({{"manager", manager ? manager->id : ""}, {"croupier", croupier ? croupier->id() : ""}});
    if (table_->isBraceletTournamentPoker()) params.set("round_id", table_->managerId());
    params.set("blind_value", manager ? pokerModel_->getBigBlindByManagerId(manager->id) : 0);
    params.set("table_cards", base::join(table_->cards, ","));
    params.set("hand_cards", you ? you->card1 + "," + you->card2 : "");
    params.set("tip_chips_amount", amount);
    Tracker::track("dealer_tip_btn_click", {}, params);
}

// One that was taken comes to all at the table.
void DealerOffer::onTipAnswer(const Value& answer) {
    // Anything but a plain true, a missing field included, frees the button for another try. After
    // a success it stays disabled here.
    if (!(answer["success"] == Value(true))) setIsTipOver(true);
}

// The promotion.

void DealerOffer::showPromo(const PromoVO& promo) {
    const bool isNormal = promo.priorityType == PromoPriorityType::NORMAL;
    promo_ = addButton(*this, on(this, &DealerOffer::onPromo), {},
                       isNormal ? NORMAL_ACTION_BUTTON : TRIGGER_ACTION_BUTTON, {.x = -71, .y = 38});
    promo_->setAutoFlatten(false);
    countdown_ = addLabel(*this, {}, isNormal ? NORMAL_ACTION_LABEL : TRIGGER_ACTION_LABEL, {.x = -21, .y = 51});
    // The countdown lies over the button, so touches have to pass through it.
    countdown_->setTouchable(false);
    // Kept so that rebuild() can remove the listener under the same name.
    countdownEvent_ = promo.name.value_or("");
    storeSystem_->addEventListener(countdownEvent_, on(this, &DealerOffer::onCountdown));
}

void DealerOffer::onCountdown() {
    // The event may come when the promotion has just ended; the text then stays as it is.
    if (countdown_ && storeSystem_->getCurrentPromoVO()) countdown_->setText(countdownText(storeSystem_->remaining()));
}

void DealerOffer::onPromo() {
    const auto promo = storeSystem_->getCurrentPromoVO();
    const std::string popup = promo ? promoPopupType(promo->type.value_or("")) : std::string();
    // Empty without a promotion, or when its type has no popup; nothing is opened or tracked then.
    if (popup.empty()) return;
    const std::string reason = "btn_click_" + promo->name.value_or("");
    // The popups are held weakly and may have gone; the press is tracked even so.
    if (const auto popups = popups_.lock()) popups->createPopup(popup, PromoPopupParamsVO{reason, true});
    Tracker::track("promo_popup_open_table_button_click", {}, PromoUtil::getPromoTrackerParams(*promo, reason));
}

}  // namespace poker
