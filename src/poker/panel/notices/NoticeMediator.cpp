/*
 * Brings news from the data model to a notice layer at the right moment. News of a fitting style
 * and hand waits for the start of the hand, then for the next turn of the loop, and is shown if no
 * popup is open. Only the latest news counts: whatever was still waiting is called off when more
 * arrives.
 */
#include "poker/panel/notices/NoticeMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/records/Notices.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"

namespace poker {

void NoticeMediator::requestShow() { showTimer_.after(0, on(this, &NoticeMediator::showStep)); }

void NoticeMediator::showStep() {
    // The notice is given up here and not tried again when the popup closes.
    if (popupManager_->isOpenPopup()) return;
    show();
    Context::eventDispatcher().emit(GlobalEvents::SHOW_NOTIFICATION);
}

void NoticeMediator::free() {
    layer_->dispose();
    GameScreenPart::free();
}

void EventPubMediator::init() {
    dataModel_->addEventListener(DataModelEventType::EVENT_PUB, on(this, &EventPubMediator::onEventPub));
    NoticeMediator::init();
}

void EventPubMediator::onEventPub(const Ref<const EventPubVO>& pub) {
    // Both ends of the range belong to it. News of other styles leaves a waiting notice alone.
    if (!pub || pub->style < firstStyle_ || pub->style > lastStyle_) return;
    pub_ = pub;
    showTimer_.cancel();
    const Handler onStart = on(this, &EventPubMediator::requestShow);
    // Without this the start of a hand at the former table would show the new notice. The handler
    // made here must equal the one registered by an earlier call.
    if (const auto before = waitsAt_.lock()) before->removeEventListener(TableToViewEvent::START, onStart);

    const auto croupier = pokerModel_->currentCroupier();
    const auto table = croupier ? croupier->table() : nullptr;
    // News without gn is dropped, an empty gn fits any hand, and another value must be the id of
    // the current one.
    if (!table || !pub->gn || (!pub->gn->empty() && *pub->gn != table->gameID())) return;
    // This start has already been announced, so waiting for the event would delay the notice to
    // the next hand.
    if (table->gameState() == GameState::START_GAME) return requestShow();
    table->once(TableToViewEvent::START, onStart);
    waitsAt_ = table;
}

}  // namespace poker
