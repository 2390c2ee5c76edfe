/*
 * Builds a news record from the table's current blinds and puts it into the injected DataModel in
 * place of the one before.
 */
#include "poker/table/hand/EventPubDispatcher.h"

#include "poker/model/records/Notices.h"
#include "poker/panel/notices/NotificationView.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/table/TableEntity.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

// The table must already have its new blinds when this is called, since the text is made from its
// getters.
void EventPubDispatcher::dispatchChangedBlindsEventPub(const TableEntity& table) {
    const auto blinds = numbersToOneSmartFormat({table.smallBlind(), table.bigBlind()}, 7);
    // A fresh const record each time, so a holder of the previous pointer keeps the previous news
    // unchanged.
    dataModel_->eventPubVO =
        std::make_shared<const EventPubVO>(EventPubVO{.title = Strings::getString(keys::EVENT_PUB_CHANGED_BLINDS),
                                                      .text = fill("{0} / {1}", blinds[0], blinds[1]),
                                                      .textId = {},
                                                      .image = "new_blinds.png",
                                                      .style = NotificationView::CHANGED_BLINDS,
                                                      .gn = table.gameID(),
                                                      .userData = {},
                                                      .action = ""});
}

}  // namespace poker
