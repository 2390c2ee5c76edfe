// All that the game knows about the player: balances, level, catalogues, store, events and flags. Features read it and
// listen for exactly the properties that they show.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/DataModelEventType.h"
#include "poker/model/Property.h"
#include "poker/model/records/DailyEvents.h"
#include "poker/model/records/Inbox.h"
#include "poker/model/records/Levels.h"
#include "poker/model/records/MiniGames.h"
#include "poker/model/records/Notices.h"
#include "poker/model/records/Store.h"
#include "poker/model/records/TableGifts.h"
#include "poker/model/records/TableKinds.h"

namespace poker {

using Texts = std::vector<std::string>;
using UserAvatars = std::map<std::string, Text, std::less<>>;  // addresses by avatar id

// Each property is built with a pointer to the model and, unless it survives resets, enters itself
// in a list of the PropertyModel base, which C++ builds before the fields. Most of what a property
// does stands in its declaration as event, rules and first value; those declared with Own leave
// the events to a private setter.
class DataModel : public PropertyModel {
    // Records are held by reference to const, so a change means putting a new record in the
    // property. A reader who kept the old one goes on seeing it unchanged.
    template <class T> using Record = Property<Ref<const T>>;
    template <class T> using RecordList = Property<Records<T>>;
    // The setter decides itself what counts as a change and which events follow. It writes with
    // store() or edit(), as those in the source file do.
    template <class T, void (DataModel::*SETTER)(T)> using Own = OwnProperty<DataModel, T, SETTER>;

    void setGuest(bool isGuest);
    void setFlashParamsVO(Ref<FlashParamsVO> flags);
    void setPoints(double count);
    void setSpins(int count);
    void setFreeSpins(int count);
    void setLevel(int reached);
    void setStoreVO(Ref<const StoreVO> store);
    void setMissionVO(Ref<const JourneyMissionVO> mission);

public:
    DataModel();
    ~DataModel() override;

    // Identity and session.
    Property<Text> sessionKey{this};
    Property<Text> userId{this};
    Property<Text> password{this};  // of the game link
    Property<Text> socId{this, DataModelEventType::USER_SOC_ID_UPDATED, WITHOUT_DATA};
    Property<Text> firstName{this, DataModelEventType::USER_NAME_UPDATE, EVERY_SET | WITHOUT_DATA};
    Property<Text> lastName{this};
    Property<Text> photo{this, DataModelEventType::USER_PHOTO_UPDATE};
    Own<bool, &DataModel::setGuest> guest{this};
    Property<bool> merged{this};
    Property<bool> isDev{this};
    Property<bool> isTest{this};
    // As with the other doubles that are given no first value, NaN means that it has not been set
    // yet.
    Property<double> created{this, DataModelEventType::CREATED_UPDATED};
    Property<double> viralCreated{this};
    Property<int> viralLevel{this};
    Property<Text> referrer{this};
    Property<Text> referrerSource{this};
    // SURVIVES keeps a property out of reset(), so this outlives the next login, while referrer
    // and referrerSource above start afresh.
    Property<Value> referrerParams{this, {}, SURVIVES};
    Property<Text> refLogin{this, {}, SURVIVES};
    Property<Text> refMKT{this, {}, SURVIVES};
    Property<int> loginCount{this};
    Property<double> lastLogin{this};
    Property<int> daysInGame{this};
    Property<int> straightDaysInGame{this};
    Property<Value> split{this};
    Property<Text> support{this};
    Property<bool> pushOn{this};
    Property<Text> manager{this};  // the table kind where the user last played
    // Given a first value because a default-built text would name none of the DataModelState
    // values. A reset goes back to it.
    Property<std::string> initState{this, DataModelEventType::STATE_UPDATED, 0,
                                    std::string(DataModelState::WAITING_AUTH_LOGIN)};
    Property<bool> lastResponseSuccess{this};
    Record<ResponseErrorVO> lastResponseErrorVO{this};
    Property<Value> snapshot{this, {}, 0, Value::map()};  // filled in place, sent with each analytics event
    // The merge changes the object already held, so whoever shares it sees the additions. Setting
    // null clears the property.
    Own<Ref<FlashParamsVO>, &DataModel::setFlashParamsVO> flashParamsVO{this};  // a later one is merged into the first

    // Balances and payments.
    Property<double> chips{this, DataModelEventType::CHIPS_UPDATED};
    Own<double, &DataModel::setPoints> points{this};
    // Starts at 0, not at NaN, so the first count after a reset goes out as a difference as well:
    // 12 spins send 12.
    Own<int, &DataModel::setSpins> spins{this};
    Own<int, &DataModel::setFreeSpins> freeSpins{this};
    Property<int> goldBars{this};
    Property<int> bracelets{this};
    Property<bool> displayBracelets{this};
    Record<BraceletsTicketsVO> braceletsTickets{this, {}, SURVIVES};
    Property<int> goldbarsForBracelet{this, {}, SURVIVES};
    Property<double> payCount{this, DataModelEventType::PAY_COUNT_UPDATED};
    Property<double> money{this};
    Property<double> firstPayBTime{this};
    Property<int> promoUsed{this};
    Property<double> autoRechargeAmount{this};
    Property<double> bonusUserInviteConfirm{this};

    // Level, status and VIP club.
    Own<int, &DataModel::setLevel> level{this};
    Property<int> previousLevel{this};
    // Searched by id, which is compared with the level number. A reset empties the list, so
    // getLevelProgress() finds no bounds and gives 0 until it is loaded again.
    RecordList<UserLevelVO> userLevelVOs{this};
    // Also the key into managersConfig, where getCurrentTablesConfigVO() looks for the tables of
    // this status.
    Property<Text> status{this, DataModelEventType::UPDATE_USER_STATUS};
    Property<double> statusPoints{this, DataModelEventType::STATUS_POINTS_UPDATED, WITHOUT_DATA};
    RecordList<StatusVO> statusesVOs{this, {}, SURVIVES};
    Property<bool> createdBeforeSs{this, {}, SURVIVES};
    // Selects the record in vipConfig whose subscriptionId leads to the price of a membership.
    Property<int> vipLevel{this, {}, SURVIVES};
    // Server time in seconds. While it is NaN, IVipClubSystem::isActive() is false, because a
    // comparison with NaN fails.
    Property<double> vipExpiration{this, {}, SURVIVES};
    Property<double> vipNextBonus{this, {}, SURVIVES};
    Property<double> vipDailyBonus{this, {}, SURVIVES};
    Property<double> vipClubReleaseDate{this, {}, SURVIVES};
    Record<VipConfigsVO> vipConfig{this, {}, SURVIVES};
    Property<Value> vipTexts{this, {}, SURVIVES};

    // Statistics.
    Property<int> handsWon{this};
    Property<int> handsPlayed{this, DataModelEventType::HANDS_PLAYED_UPDATED, EVERY_SET};
    Property<double> biggestWin{this};
    Property<int> winRatio{this};
    Property<Texts> bestHand{this};

    // Catalogues, table kinds and gifts.
    RecordList<ManagerVO> managerVOs{this};
    RecordList<SngManagerVO> sngManagerVOs{this};
    RecordList<DashManagerVO> dashManagerVOs{this, {}, SURVIVES};
    RecordList<BraceletManagerVO> braceletManagerVOs{this, {}, SURVIVES};
    Property<ManagersConfig> managersConfig{this};
    RecordList<TableGiftVO> giftVOs{this};
    Property<Text> tableGiftsDefaultTab{this, {}, SURVIVES};
    Record<UserTableGiftsVO> userTableGiftsVO{this, {}, SURVIVES};
    RecordList<AvatarVO> allAvatarVOs{this, {}, SURVIVES};
    Property<UserAvatars> userAvatarObjects{this, {}, SURVIVES};
    Record<CustomizationVO> customizationVO{this, {}, SURVIVES};

    // Store, promotions and bonuses.
    Own<Ref<const StoreVO>, &DataModel::setStoreVO> storeVO{this};
    Record<PromoVO> superSalePromoVO{this, {}, SURVIVES};
    // Its mere presence adds one to the count on the inbox badge.
    Record<PromoInboxVO> promoInboxVO{this, DataModelEventType::PROMO_INBOX_UPDATED};
    Record<PromoCatchVO> promoCatchVO{this, DataModelEventType::PROMO_CATCH_UPDATED};
    // Price ids as text. An id that the store does not know is left out of the popup's list.
    Property<Texts> holdemTablesPopupPriceIds{this};
    Property<Value> nonPayerMenuList{this, {}, SURVIVES};
    Record<HourlyBonusVO> hourlyBonusVO{this};
    Record<DailyBonusVO> dailyBonusVO{this, DataModelEventType::DAILY_BONUS_UPDATE};
    RecordList<FreeChipsVO> freeChipsVOs{this};
    Record<CollectAllVO> collectAllVO{this};
    Record<GiftCodeVO> giftCodeVO{this};

    // Events and small games.
    Record<DailyEventVO> dailyEventVO{this, DataModelEventType::DAILY_EVENT_UPDATED, SURVIVES};
    Record<SlotEventVO> slotEventVO{this, DataModelEventType::SLOT_EVENT_UPDATED, SURVIVES};
    Record<GachaCollectionVO> gachaCollectionVO{this, DataModelEventType::GACHA_UPDATED, SURVIVES};
    Own<Ref<const JourneyMissionVO>, &DataModel::setMissionVO> missionVO{this};
    Record<JackpotVO> jackpot{this};
    Record<PaytableVO> paytable{this};
    Record<SlotResultVO> slotResult{this};
    Record<LeaderboardVO> leaderboardVO{this, DataModelEventType::LEADERBOARD_UPDATED};

    // Friends, inbox and messages.
    RecordList<RequestVO> requestVOs{this, DataModelEventType::REQUESTS_UPDATED};  // a push adds to it with edit()
    Record<FbConnectVO> fbConnectVO{this};
    Property<int> likes{this, {}, SURVIVES};
    Property<int> likesLeft{this, {}, SURVIVES};
    Property<int> likesMax{this, {}, SURVIVES};
    Property<int> reportsLeft{this, {}, SURVIVES};
    Property<int> reportsMax{this, {}, SURVIVES};
    Property<bool> liked{this, DataModelEventType::LIKED};
    Record<EventPubVO> eventPubVO{this, DataModelEventType::EVENT_PUB};
    Record<NoticeVO> noticeVO{this};
    Record<NoticePopupVO> noticePopup{this, {}, SURVIVES};
    Property<double> banChatTime{this, {}, 0, 0};  // server second until which the user's chat is banned
    // True while the ban ends later than now: a ban until 1000 holds at 999 and is over at 1000.
    bool banChat() const;

    // Null when the level list does not contain the present level, as before the list is loaded.
    Ref<const UserLevelVO> currentUserLevelVO() const { return findLevel(level); }
    double getLevelProgress() const;  // of the way from the level below to this one
    Ref<const FreeChipsVO> getFreeChipsVO(std::string_view type) const;
    // The menu flag must match exactly, so the default gives only prices outside the menu, not all
    // of them.
    Records<PokerPriceVO> getPriceVOs(std::string_view product, bool inMenu = false) const;
    Ref<const PokerPriceVO> getPriceVO(int serviceId) const;
    Records<PokerPriceVO> getSortedHoldemTablesPopupPriceVOs() const;
    Ref<const PokerPriceVO> getMinHoldemTablesPopupPriceVO(double chips) const;
    using RequestTypes = std::span<const std::string_view>;
    // Keeps the order of requestVOs. The types are a view, so the caller's array must live until
    // the call returns; an empty one finds nothing.
    Records<RequestVO> getRequestVOs(RequestTypes types, bool excludeCollected = false) const;
    // A request without an id still takes its place in the text: 12, none and 15 give "12,,15".
    std::string getRequestIds(RequestTypes types, bool excludeCollected = false) const;  // joined by ","
    Ref<const TablesConfigVO> getCurrentTablesConfigVO() const;
    Ref<const GachaVO> getGachaVO(std::string_view gachaId) const;
    bool isInSplit(std::string_view test, int group) const;
    Value buyMenuSet() const;  // of the store, for the trackers

    void reset();                                      // before each login
    // Builds a new store record from the present prices, or from none when no store is loaded,
    // since the old record is const. PROMO_ADDED follows once the new store is in place.
    void addPromo(const Ref<const PromoVO>& promoVO);  // in place of the store's present one

private:
    Ref<const UserLevelVO> findLevel(double id) const;
    // Looks at both counts whichever setter called it. When a load sets one after the other, the
    // first check sees the new count of one beside the old count of the other.
    void checkSpins() const;

    Inject<IServerTimeModel> serverTime_;
    bool announcesGuest_ = false;  // also when the flag stays as it is
};

using IDataModelReader = const DataModel;  // reads and listens

}  // namespace poker
