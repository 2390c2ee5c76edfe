/*
 * Connects the collection's view with the store, the server and the GachaSystem. A tap on an offer
 * goes from the view to the store; the pieces it brings reach the view through the GachaSystem,
 * and when they have been shown the view reports back and the reward popup of a finished puzzle
 * can open.
 */
#include "poker/minigames/gacha/GachaMediator.h"

#include "poker/core/sound/Sounds.h"
#include "poker/model/records/PriceUtil.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr std::string_view GACHA = "gacha_popup";

void GachaMediator::initialize() {
    PopupOf::initialize();
    // Leaving here also protects the loop at the end, which dereferences the collection.
    if (gachaSystem_->state() == GachaSystem::STATE_NONE) return hideNotify();  // it ended before it was seen
    view_->addEventListener(GachaView::BUY_EVENT, on(this, &GachaMediator::buy));
    view_->addEventListener(GachaView::COLLECT_COLLECTION_REWARD_EVENT, on(this, &GachaMediator::collect));
    view_->addEventListener(GachaView::PUZZLE_ANIMATION_COMPLETE_EVENT, on(this, &GachaMediator::onPuzzleShown));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED, on(this, &GachaMediator::onPaid));
    storeSystem_->addEventListener(StoreSystemEventType::PRICES_UPDATED, on(this, &GachaMediator::onPrices));
    Tracker::track("gacha_popup_open", GACHA,
                   Value::map({{"reason", reason_},
                               {"time_left", gachaSystem_->leftTime()},
                               {"login_count", inject<ShowWindowsInStartService>()->getLoginCountsInThisDay()}}));
    // Rewards of puzzles that were finished earlier and never collected are offered again at each
    // opening.
    for (const auto& gacha : gachaSystem_->gachaCollectionVO()->gachaVOs) openWinPopup(gacha);
}

void GachaMediator::openWinPopup(const Ref<const GachaVO>& gacha) {
    // Callers need not check first: an unknown puzzle and one without a waiting reward are both
    // passed over.
    if (!gacha || !gacha->uncollectedReward.size()) return;
    const std::string collectionId = gachaSystem_->gachaCollectionVO()->id.value_or("");
    popupManager_->openPopup("gacha-win-popup", GachaWinPopupParamsVO{collectionId, gacha->gachaId.value_or("")});
}

void GachaMediator::buy(const Ref<const PokerPriceVO>& price) {
    // Locked until the store reports a completed payment, so that a second tap does not buy twice.
    view_->setEnabled(false);
    storeSystem_->buy(price, reason_);
    Tracker::track("buy_btn_click", GACHA, PriceUtil::getPriceTrackerParams(*price).set("reason", reason_));
}

void GachaMediator::collect() {
    // Passed as the callback of the request, so that the new list is fetched after the server has
    // dealt with the reward.
    const Handler refresh = on(&*serverConnector_, &ServerConnector::getActualPriceList);
    serverConnector_->collectGachaCollectionReward(gachaSystem_->gachaCollectionVO()->id.value_or(""),
                                                   {.callback = refresh});
    soundManager_->play(Sounds::ZRPOKER_BIG_WIN_BRASLET);
    muteMusicService_->muteOnTime(10000);
    hideNotify();
}

}  // namespace poker
