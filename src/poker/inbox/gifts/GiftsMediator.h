// Sends a gift to a player at the table, or to all of them.
#pragma once

#include "poker/inbox/gifts/GiftsView.h"
#include "poker/model/TempModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/table/PokerModel.h"

namespace poker {

// Opens where the player has closed it, and on the first shelf after a gift was sent. The table shows the gift when the
// game server tells it.
class GiftsMediator : public PopupOf<GiftsView> {
public:
    explicit GiftsMediator(const GiftPopupParamsVO& params) : params_(params) {}
    void free() override;

protected:
    void initialize() override;
    void closeHandler() override;

private:
    using Gift = Ref<TableGiftData>;

    void build();
    std::vector<Gift> giftsOf(std::string_view tab) const;
    std::string defaultTab() const;
    void showTab(std::string_view tab);
    void onTab(const std::string& tab);
    void select(const Gift& gift);

    void send(const std::vector<std::string>& receivers, std::string_view event, const base::Entry& told);
    void sendToPlayer();
    void sendToTable();
    void onSelectAndBuy(const Gift& gift);

    const GiftPopupParamsVO params_;
    Gift selected_;
    RequestId request_ = 0;

    Inject<ServerConnector> serverConnector_;
    Inject<DataModel> dataModel_;
    Inject<PopupManager> popupManager_;
    Inject<TempModel> tempModel_;
    Inject<PokerModel> pokerModel_;
};

}  // namespace poker
