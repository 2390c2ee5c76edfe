// Takes what waits in the inbox, and thanks friends for their gifts.
#pragma once

#include "poker/core/Mediator.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/inbox/InboxFreeGiftsTabView.h"
#include "poker/model/Notifications.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/store/StoreSystem.h"

namespace poker {

// The server pays, and its answer brings the new list. What was taken is gone at once.
class InboxFreeGiftsTabMediator : public Mediator {
public:
    using Row = Ref<InboxFreeGiftsVO>;

    explicit InboxFreeGiftsTabMediator(const Ref<InboxFreeGiftsTabView>& view) : Mediator(view), tab_(view) {}
    void init() override;

    void setData(const Records<RequestVO>& requests);  // those that nobody has collected yet
    int inboxListLength() const { return static_cast<int>(rows_.size()); }

private:
    Row rowOf(const Ref<const RequestVO>& request) const;
    void showRows();
    bool take(const std::vector<Row>& rows);
    void sendBack(const std::vector<Row>& rows);

    bool collect(const Row& row, std::string_view button);
    void onCollect(const Row& row) { collect(row, "Collect"); }
    void onCollectAndSendBack(const Row& row);
    void onHelp(const Row& row);
    void onCollectAll();
    void onBuy(const Row& row);
    void onFreeSpins(int change);

    const Ref<InboxFreeGiftsTabView> tab_;
    std::vector<Row> rows_;  // an offer comes first

    Inject<ServerConnector> serverConnector_;
    Inject<DataModel> dataModel_;
    Inject<IServerTimeModel> serverTime_;
    Inject<ISoundManager> soundManager_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<InboxNotifications> inboxNotifications_;
    Inject<StoreSystem> storeSystem_;
};

}  // namespace poker
