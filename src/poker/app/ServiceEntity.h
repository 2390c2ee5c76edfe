// What the game server pushes outside the tables: the balance, purchases, friends, notices. Applied on arrival.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/server/actions/LobbyActions.h"
#include "poker/server/link/GameLinkService.h"

namespace poker {

class PokerModel;

class ServiceActionProcessor : public Object {
public:
    explicit ServiceActionProcessor(PokerModel& model);

    void process(const Ref<const ZrActionVO>& action);
    void processPacket(const GameLinkPacket& packet);  // the server's own notices

private:
    template <class... Actions> bool takeAs(const Ref<const ZrActionVO>& action);
    void take(const Ref<const ZrAccountActionVO>& action);
    void take(const Ref<const ZrInvitePubActionVO>& action);
    void take(const Ref<const ZrPaymentCompletePubActionVO>& action);
    void take(const Ref<const ZrEventPubActionVO>& action);
    void take(const Ref<const ZrPromoPubActionVO>& action);
    void take(const Ref<const ZrInboxPubActionVO>& action);
    void take(const Ref<const ZrSysNotificationPubActionVO>& action);
    void take(const Ref<const ZrSpinsPubActionVO>& action);
    void take(const Ref<const ZrFriendPubActionVO>& action);
    void take(const Ref<const ZrUserDeletePubActionVO>& action);
    void take(const Ref<const ZrRateUsActionVO>&) {}  // nothing to do
    void take(const Ref<const ZrKtrPubActionVO>& action);
    void take(const Ref<const ZrNewStatusPubActionVO>& action);
    void take(const Ref<const ZrSmPubActionVO>& action);
    void take(const Ref<const ZrChatDealerActionVO>& action);
    void take(const Ref<const ZrBraceletTournamentEndVO>& action);

    void trackBalance(double difference, const Text& reason) const;
    void showDealerMessage();

    std::weak_ptr<PokerModel> pokerModel_;
    Inject<DataModel> dataModel_;
    Ref<const ZrChatDealerActionVO> dealerMessage_;  // the last one; waits for the next hand
};

// The three addresses from which pushes come, and the regular question for the balance.
class ServiceEntity : public Object {
public:
    static constexpr double ACCOUNT_INTERVAL = 600000;
    ServiceEntity(Ref<GameLinkService> link, Ref<ServiceActionProcessor> processor);
    ~ServiceEntity() override { stop(); }

private:
    void onPacket(const Ref<const GameLinkPacket>& packet);
    void start();
    void stop() { timer_.cancel(); }
    void ask() { link_->account(); }

    Ref<GameLinkService> link_;
    Ref<ServiceActionProcessor> processor_;
    loop::Timer timer_;
};

}  // namespace poker
