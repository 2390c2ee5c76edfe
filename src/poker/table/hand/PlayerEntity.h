// One seated player: seat, cards, bets, the time to act, and what the profile shows. The user has the id "you".
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Injector.h"
#include "platform/base/Picture.h"
#include "platform/loop/Loop.h"
#include "poker/model/records/TableGifts.h"
#include "poker/server/actions/TableRecords.h"

namespace poker {

struct ICoreLoaderFacade;
struct IServerTimeModel;
struct PokerCombinationData;
class TimeoutEntity;

// All that a player forgets when he is taken for the next one.
struct PlayerFields {
    std::string id;
    std::string pos;  // ZrPlayerPosition
    int seatNumber = -1;
    std::string status;  // the last move, as the seat shows it
    double stack = 0;
    std::string card1, card2;  // empty: not dealt
    double bet = 0;            // of the street
    double currentBet = 0;     // of the last move
    double snapshotBet = 0;    // the part of the street's bet that a snapshot told
    Records<ZrActVO> acts;
    Cards madeHand;
    int handId = -1, handStrength = -1;
    bool hasCards = false;
    double gain = 0, moneyReturn = UNSET;
    bool dealerButton = false;
    Ref<PokerCombinationData> combination;

protected:
    std::string state_{"undefined-state"}, serverState_;
    Text name_;
    Value profile_;
    double actionTimeout_ = 20, sitoutTimeout_ = UNSET, level_ = UNSET, vipExpiration_ = 0;
    Cards hole_;
    bool showBracelet_ = false;
    Ref<const TableGiftVO> gift_;
    Ref<const Picture> icon_, giftIcon_;
};

class PlayerEntity : public EventDispatcher, public PlayerFields {
public:
    static constexpr std::string_view UNDEFINED_STATE = "undefined-state";
    static constexpr std::string_view RESERVE_STATE = "reserve";
    static constexpr std::string_view BUYIN_STATE = "buyin";
    static constexpr std::string_view READY_STATE = "ready";
    static constexpr std::string_view PLAY_WAIT_ACTION_STATE = "player-wait-action";
    static constexpr std::string_view PLAY_ACTION_TIMEOUT_STATE = "player-action-timeout";
    static constexpr std::string_view PLAY_NO_GAME_STATE = "player-no-game";
    static constexpr std::string_view PLAY_SHOWDOWN_STATE = "player-showdown";
    static constexpr std::string_view SITOUT_STATE = "sitout";
    static constexpr std::string_view REBUY_STATE = "rebuy";
    static constexpr std::string_view READY2 = "ready2";
    static constexpr std::string_view YOU = "you";
    static constexpr std::string_view CHANGE_STATE_EVENT = "change-state-event";
    static constexpr std::string_view CHANGE = "change";  // photo, gift, level or bracelet
    static constexpr double BEFORE_TIMEOUT_IN_SECONDS = 0.5;

    PlayerEntity();
    ~PlayerEntity() override;

    const std::string& state() const { return state_; }
    void setState(std::string_view state);
    const Text& name() const { return name_; }
    const Ref<const Picture>& icon() const { return icon_; }
    const Value& profile() const { return profile_; }
    void setProfile(const Value& profile);
    double actionTimeout() const { return actionTimeout_; }
    void setActionTimeout(double seconds) { actionTimeout_ = seconds; }
    double sitoutTimeout() const { return sitoutTimeout_; }
    void setSitoutTimeout(double seconds) { sitoutTimeout_ = seconds; }
    const Cards& hole() const { return hole_; }
    void setHole(const Cards& cards);
    const std::string& serverState() const { return serverState_; }
    void setServerState(std::string state) { serverState_ = std::move(state); }
    TimeoutEntity& actionTimeoutTimer() const { return *actionTimeoutTimer_; }
    const Ref<const TableGiftVO>& gift() const { return gift_; }
    void setGift(const Ref<const TableGiftVO>& gift);
    const Ref<const Picture>& giftIcon() const { return giftIcon_; }
    bool showBracelet() const { return showBracelet_; }
    void setShowBracelet(bool isShown);
    double level() const { return level_; }
    void setLevel(double level);

    bool isYou() const { return id == YOU; }
    Text userId() const;
    Text socId() const;
    bool isVip() const;
    bool isFold() const;
    bool smallBlind() const;
    bool bigBlind() const;
    bool isPlay() const;  // in the hand
    bool isPlayNoGame() const { return state_ == PLAY_NO_GAME_STATE; }
    bool isReady2() const { return state_ == READY2; }
    bool isWaitAction() const { return state_ == PLAY_WAIT_ACTION_STATE; }
    bool isActionTimeout() const { return state_ == PLAY_ACTION_TIMEOUT_STATE; }
    bool isSitout() const { return state_ == SITOUT_STATE; }

    void update();  // once a frame
    void startTimeoutToAct(double timeToAct);
    void sitout(double timeout);
    void back();
    void reset();  // as new; raises nothing

private:
    void onActionProgress(double progress);
    void onPhoto(const Any& photo);
    void onGiftPicture(const Any& picture);
    void checkGift();

    Ref<TimeoutEntity> actionTimeoutTimer_;
    Inject<ICoreLoaderFacade> loader_;
    Inject<IServerTimeModel> serverTime_;
    loop::Timer giftCheck_;
};

// Hands out the oldest player whom nobody else holds any more, as new.
class PlayerPool : public Object {
public:
    Ref<PlayerEntity> create();

private:
    std::deque<Ref<PlayerEntity>> players_;
};

}  // namespace poker
