/*
 * Takes the HTTP server's answers apart and stores the pieces in the DataModel. process sets the
 * clock and the success flag, then walks the RESPONSE table, where each Row names a key, a test
 * for its value and a function that stores it. Rows such as "user" and "store_v2" open a nested
 * table through applyAll. All of this lies between freezeDispatch and unfreezeDispatch.
 * SlotAnswerProcessor uses no table and no freeze: it checks that the spin is there and reads its
 * few fields directly.
 */
#include "poker/server/answers/ServerAnswerProcessor.h"

#include "platform/base/Log.h"
#include "poker/model/Notifications.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/Tracker.h"

namespace poker {

using base::isThere;

namespace {

using Model = DataModel;

// What a row's function gets besides its own value. The whole response comes along because a row
// in a nested table may need a key outside its object, as "prices" does. Both members are
// references, so an Answer must not outlive the call of process.
struct Answer {
    DataModel& model;
    const Value& response;
};

// When a row counts: always, with the key whatever its value, with any value but null, or with none of the empty lists
// that the server sends for an object without keys.
enum class If { ALWAYS, KEY, PRESENT, USABLE };

// apply is a plain function pointer, so the lambdas in the tables can't capture anything and reach
// the model through Answer.
struct Row {
    std::string_view key;
    If test;
    void (*apply)(Answer&, const Value&);
};

// Only a list is asked for its size, so [] fails while an empty map passes.
bool isUsable(const Value& value) { return isThere(value) && !(value.isList() && value.size() == 0); }

// The tests differ most for null: KEY lets it through, PRESENT and USABLE don't. So "promoInbox":
// null runs its row and clears the property, while an answer without that key leaves the old one.
bool counts(If test, const Value& value) {
    switch (test) {
        case If::ALWAYS: return true;
        case If::KEY: return !value.isMissing();
        case If::PRESENT: return isThere(value);
        case If::USABLE: return isUsable(value);
    }
    return false;
}

// In the order of the rows. One that fails leaves its old value and stops nobody.
void apply(std::span<const Row> rows, Answer& answer, const Value& object) {
    for (const Row& row : rows) {
        // A missing key gives a missing value and no error. ALWAYS rows run with it, which is how
        // "gameEvent" gets cleared by a store that doesn't mention it.
        const Value& value = object[row.key];
        if (!counts(row.test, value)) continue;
        // The try stands inside the loop, so a throw costs one row. Nested tables run through this
        // function too: a bad "level" is caught in the inner loop, and the rest of "user" is still
        // stored.
        try {
            row.apply(answer, value);
        } catch (const std::exception& error) {
            base::log("PhpServer", LogLevel::ERROR, "Answer key", row.key, "left out:", error.what());
        }
    }
}

// As the property's type wants it.
template <class T> T as(const Value& value) {
    // The exact type decides, at compile time. In a list of texts, an element for which base::text
    // finds nothing becomes an empty text. A property of a type not named here gets the value
    // unconverted.
    if constexpr (std::same_as<T, bool>) return base::flag(value);
    else if constexpr (std::same_as<T, int>) return base::integer(value);
    else if constexpr (std::same_as<T, double>) return base::real(value);
    else if constexpr (std::same_as<T, Text>) return base::text(value);
    else if constexpr (std::same_as<T, Texts>)
        return parseAll(value, [](const Value& element) { return base::text(element).value_or(""); });
    else return value;
}

// Has no body and needs none: it appears only inside decltype, which reads T from its return type.
// A Property<int> gives int, and set then converts with as<int>.
template <class T> T valueOf(const Property<T>&);

// Each PROPERTY makes a function of its own with the signature that Row wants. The conversion
// follows the property's declared type, so a change of type in DataModel also changes how the key
// is read.
template <auto PROPERTY> void set(Answer& answer, const Value& value) {
    answer.model.*PROPERTY = as<decltype(valueOf(answer.model.*PROPERTY))>(value);
}
// The result of PARSE replaces the old value whole. The value isn't checked here, so the row's
// test decides what may reach PARSE: with KEY, as for "buyMenuCustomization", null may.
template <auto PROPERTY, auto PARSE> void parse(Answer& answer, const Value& value) {
    answer.model.*PROPERTY = PARSE(value);
}
// For rows where null or [] means that the thing is over: the property then becomes nullptr, and
// PARSE never sees such a value.
template <auto PROPERTY, auto PARSE> void parseOrClear(Answer& answer, const Value& value) {
    if (isUsable(value)) answer.model.*PROPERTY = PARSE(value);
    else answer.model.*PROPERTY = nullptr;
}

// Rows with a step of their own.

void applyError(Answer& answer, const Value& value) {
    // The row is ALWAYS, so a usable response without "error" wipes the error of an earlier one.
    answer.model.lastResponseErrorVO = isThere(value) ? parseResponseError(value) : nullptr;
}

void applySessionKey(Answer& answer, const Value& value) {
    answer.model.sessionKey = base::text(value);
    Secrets::keep(answer.model.sessionKey().value_or(""));
}

void applyPassword(Answer& answer, const Value& value) {
    answer.model.password = base::text(value);
    Secrets::keep(answer.model.password().value_or(""));
}

void applyStatusPoints(Answer& answer, const Value& value) { answer.model.statusPoints = base::real(value); }

void applyTickets(Answer& answer, const Value& value) {
    answer.model.braceletsTickets = std::make_shared<BraceletsTicketsVO>(BraceletsTicketsVO{value});
}

// Also ends the event of a store that has none.
constexpr Row STORE[] = {
    {"prices", If::KEY,
     [](Answer& answer, const Value&) {
         // The row's own value isn't used; its key only decides whether the store is parsed. The
         // offer lies outside "store_v2", hence the way through the whole response, and an
         // unusable offer is replaced by a default Value.
         const Value& offer = answer.response["trigger_promos"]["special_offer"];
         answer.model.storeVO = parseStore(answer.response["store_v2"], isUsable(offer) ? offer : Value());
     }},
    {"promoInbox", If::KEY, parseOrClear<&Model::promoInboxVO, parsePromoInbox>},
    {"promoCatch", If::KEY, parseOrClear<&Model::promoCatchVO, parsePromoCatch>},
    {"buyMenuCustomization", If::KEY, parse<&Model::customizationVO, parseCustomization>},
    {"comfortMenu", If::USABLE, set<&Model::holdemTablesPopupPriceIds>},
    {"gameEvent", If::ALWAYS, parseOrClear<&Model::dailyEventVO, parseDailyEvent>},
    {"nonPayerMenu", If::USABLE, set<&Model::nonPayerMenuList>},
    {"gacha", If::KEY, parseOrClear<&Model::gachaCollectionVO, parseGachaCollection>},
};

constexpr Row TRIGGER_PROMOS[] = {
    {"special_offer", If::USABLE,
     [](Answer& answer, const Value& value) { answer.model.addPromo(parseTriggerPromo(value)); }},
    {"super_sale", If::USABLE, parse<&Model::superSalePromoVO, parseTriggerPromo>},
};

constexpr Row BONUSES[] = {
    {"hourly_bonus", If::PRESENT, parse<&Model::hourlyBonusVO, parseHourlyBonus>},
    {"daily_bonus", If::PRESENT,
     [](Answer& answer, const Value& value) {
         const auto bonus = parseDailyBonus(value);
         answer.model.dailyBonusVO = bonus;
         Tracker::track("get_spin_event", {},
                        Value::map({{"add_free_spins_count", bonus->claim_amount}, {"reason", "daily_bonus"}}));
     }},
};

constexpr Row PROFILE[] = {
    {"hands_won", If::PRESENT, set<&Model::handsWon>},     {"hands_played", If::PRESENT, set<&Model::handsPlayed>},
    {"biggest_win", If::PRESENT, set<&Model::biggestWin>}, {"win_ratio", If::PRESENT, set<&Model::winRatio>},
    {"best_hand", If::PRESENT, set<&Model::bestHand>},     {"photo", If::PRESENT, set<&Model::photo>},
};

// These counts go to the notification objects and not into the DataModel. Once "info" is usable,
// both are called even when their key is missing, with whatever base::real makes of that.
constexpr Row INFO[] = {
    {"friends_online", If::ALWAYS,
     [](Answer&, const Value& value) { inject<FriendsNotifications>()->initFriendsOnlineCount(base::real(value)); }},
    {"inbox_requests", If::ALWAYS,
     [](Answer&, const Value& value) { inject<InboxNotifications>()->initRequestCount(base::real(value)); }},
};

// With PRESENT, 0 and false are stored and null leaves the old value; USABLE leaves it for an
// empty list, too. An answer can therefore carry just some of the user's keys without wiping the
// others.
constexpr Row USER[] = {
    {"id", If::PRESENT, set<&Model::userId>},
    {"password", If::PRESENT, applyPassword},
    {"level", If::PRESENT, set<&Model::level>},
    {"status_points", If::PRESENT, applyStatusPoints},
    {"chips", If::PRESENT, set<&Model::chips>},
    {"points", If::PRESENT, set<&Model::points>},
    {"split", If::PRESENT, set<&Model::split>},
    {"liked", If::PRESENT, set<&Model::liked>},
    {"likes", If::PRESENT, set<&Model::likes>},
    {"first_pay_b_time", If::PRESENT, set<&Model::firstPayBTime>},
    {"login_count", If::PRESENT, set<&Model::loginCount>},
    {"prevlog", If::PRESENT, set<&Model::lastLogin>},
    {"days_in", If::PRESENT, set<&Model::daysInGame>},
    {"days_in_cont", If::PRESENT, set<&Model::straightDaysInGame>},
    {"referrer", If::PRESENT, set<&Model::referrer>},
    {"referrer_source", If::PRESENT, set<&Model::referrerSource>},
    {"referrer_params", If::PRESENT, set<&Model::referrerParams>},
    {"created", If::PRESENT, set<&Model::created>},
    {"viral_created", If::PRESENT, set<&Model::viralCreated>},
    {"viral_level", If::PRESENT, set<&Model::viralLevel>},
    {"isDev", If::PRESENT, set<&Model::isDev>},
    {"isTest", If::PRESENT, set<&Model::isTest>},
    {"merged", If::PRESENT, set<&Model::merged>},
    {"guest", If::PRESENT, set<&Model::guest>},
    {"pushOn", If::PRESENT, set<&Model::pushOn>},
    {"spins", If::PRESENT, set<&Model::spins>},
    {"free_spins", If::PRESENT, set<&Model::freeSpins>},
    {"jackpot", If::PRESENT, parse<&Model::jackpot, parseJackpot>},
    {"flash_params", If::USABLE, parse<&Model::flashParamsVO, parseFlashParams>},
    {"first_name", If::USABLE, set<&Model::firstName>},
    {"last_name", If::USABLE, set<&Model::lastName>},
    {"pay_count", If::PRESENT, set<&Model::payCount>},
    {"money", If::PRESENT, set<&Model::money>},
    {"sp_step", If::PRESENT, set<&Model::status>},
    {"promo_used", If::PRESENT, set<&Model::promoUsed>},
    {"ref_login", If::PRESENT, set<&Model::refLogin>},
    {"ref_mkt", If::PRESENT, set<&Model::refMKT>},
    {"goldbars", If::PRESENT, set<&Model::goldBars>},
    {"bracelets", If::PRESENT, set<&Model::bracelets>},
    {"display_bracelets", If::PRESENT, set<&Model::displayBracelets>},
    {"bracelet_tickets", If::PRESENT, applyTickets},
    {"manager", If::USABLE, set<&Model::manager>},
    {"socId", If::USABLE, set<&Model::socId>},
    {"vipLevel", If::USABLE, set<&Model::vipLevel>},
    {"vipExpiration", If::USABLE, set<&Model::vipExpiration>},
    {"vipNextBonus", If::USABLE, set<&Model::vipNextBonus>},
    {"vipClubReleaseDate", If::USABLE, set<&Model::vipClubReleaseDate>},
    {"vipDailyBonus", If::USABLE, set<&Model::vipDailyBonus>},
};

// Gives a table the signature of Row::apply, so that a row can open the object under its key. The
// same Answer goes along, and nested rows still see the whole response. ROWS is a reference
// argument, so a table must have static storage and be declared above the row that names it.
template <const auto& ROWS> void applyAll(Answer& answer, const Value& object) { apply(ROWS, answer, object); }

// The picture from the social network is an avatar, too.
void applyAvatars(Answer& answer, const Value& value) {
    // A new list, because copies of a Value share their content: adding to one would change the
    // server's answer itself.
    Value avatars = Value::list(value.items());
    // Relies on the order in RESPONSE: "user" comes before "allAvatars", so guest already has this
    // answer's value. A guest gets no such entry.
    if (!answer.model.guest)
        avatars.add(Value::map({{"_id", "sn_photo"},
                                {"type", AvatarType::FACE},
                                {"price_chips", 0},
                                {"serviceId", 0},
                                {"level", 0},
                                {"bought", false}}));
    answer.model.allAvatarVOs = parseAvatars(avatars);
}

void applyOwnAvatars(Answer& answer, const Value& value) {
    // Filled from nothing and then assigned, so an id that the answer no longer lists disappears.
    UserAvatars avatars;
    for (const auto& [id, url] : value.entries()) avatars[id] = base::text(url);
    answer.model.userAvatarObjects = avatars;
}

void applyGoldbarsForBracelet(Answer& answer, const Value& value) {
    const double number = value.asNumber().value_or(0);
    const int whole = base::toInt32(number);
    // Takes whole numbers only: 5 stays 5, while 2.5 is cut to 2, differs from it and gives 0. A
    // number that doesn't fit an int can't equal its int either and gives 0 as well.
    answer.model.goldbarsForBracelet = whole == number ? whole : 0;
}

// The order matters where two rows fill one property. "user" sets userId, split, jackpot and
// flashParamsVO from its own keys, and later rows set them again from "userId", "split", "jackpot"
// and "flashParams". The later one wins: with an "id" of 7 inside "user" and a "userId" of 8
// beside it, the model ends with 8.
constexpr Row RESPONSE[] = {
    {"error", If::ALWAYS, applyError},
    {"sessionkey", If::PRESENT, applySessionKey},
    {"bonusUserInviteConfirm", If::PRESENT, set<&Model::bonusUserInviteConfirm>},
    {"support", If::PRESENT, set<&Model::support>},
    {"managers", If::USABLE, parse<&Model::managerVOs, parseManagers>},
    {"dashManagers", If::USABLE, parse<&Model::dashManagerVOs, parseDashManagers>},
    {"sngManagers", If::USABLE, parse<&Model::sngManagerVOs, parseSngManagers>},
    {"braceletManagers", If::USABLE, parse<&Model::braceletManagerVOs, parseBraceletManagers>},
    {"levels", If::USABLE, parse<&Model::userLevelVOs, parseUserLevels>},
    {"table_gifts", If::USABLE, parse<&Model::giftVOs, parseTableGifts>},
    {"table_gifts_default_tab", If::USABLE, set<&Model::tableGiftsDefaultTab>},
    {"user_table_gifts", If::USABLE, parse<&Model::userTableGiftsVO, parseUserTableGifts>},
    {"store_v2", If::USABLE, applyAll<STORE>},
    {"slotEvent", If::USABLE, parse<&Model::slotEventVO, parseSlotEvent>},
    {"trigger_promos", If::USABLE, applyAll<TRIGGER_PROMOS>},
    {"bonuses", If::USABLE, applyAll<BONUSES>},
    {"profile", If::USABLE, applyAll<PROFILE>},
    {"giftCode", If::USABLE, parse<&Model::giftCodeVO, parseGiftCode>},
    {"autorecharge", If::USABLE,
     [](Answer& answer, const Value& value) { answer.model.autoRechargeAmount = base::real(value, "amount"); }},
    {"user", If::USABLE, applyAll<USER>},
    {"userId", If::USABLE, set<&Model::userId>},
    {"split", If::PRESENT, set<&Model::split>},
    {"freeChips", If::USABLE, parse<&Model::freeChipsVOs, parseFreeChips>},
    {"collectAll", If::USABLE, parse<&Model::collectAllVO, parseCollectAll>},
    {"requests", If::PRESENT, parse<&Model::requestVOs, parseRequests>},
    {"fbconnect", If::USABLE, parse<&Model::fbConnectVO, parseFbConnect>},
    {"leaderboard", If::USABLE, parse<&Model::leaderboardVO, parseLeaderboard>},
    {"jackpot", If::USABLE, parse<&Model::jackpot, parseJackpot>},
    {"paytable", If::USABLE, parse<&Model::paytable, parsePaytable>},
    {"flashParams", If::USABLE, parse<&Model::flashParamsVO, parseFlashParams>},
    {"info", If::USABLE, applyAll<INFO>},
    {"mission", If::USABLE, parse<&Model::missionVO, parseJourneyMission>},
    {"managers_config", If::USABLE, parse<&Model::managersConfig, parseManagersConfig>},
    {"notice", If::PRESENT, parse<&Model::noticeVO, parseNotice>},
    {"allAvatars", If::PRESENT, applyAvatars},
    {"userAvatars", If::PRESENT, applyOwnAvatars},
    {"goldbars_for_bracelet", If::PRESENT, applyGoldbarsForBracelet},
    {"statusConfig", If::PRESENT, parse<&Model::statusesVOs, parseStatuses>},
    {"createdBeforeSs", If::PRESENT, set<&Model::createdBeforeSs>},
    {"banChatTime", If::USABLE, set<&Model::banChatTime>},
    {"noticePopup", If::USABLE, parse<&Model::noticePopup, parseNoticePopup>},
    {"vipConfig", If::USABLE, parse<&Model::vipConfig, parseVipConfigs>},
    {"vipTexts", If::USABLE, set<&Model::vipTexts>},
    {"likesLeft", If::PRESENT, set<&Model::likesLeft>},
    {"reportsLeft", If::PRESENT, set<&Model::reportsLeft>},
    {"likesMax", If::PRESENT, set<&Model::likesMax>},
    {"reportsMax", If::PRESENT, set<&Model::reportsMax>},
};

// The time stands at the top of the answer, beside "response" and not in it. Without a number
// there the clock keeps running as it was.
void setClock(IServerTimeModel& clock, const Value& answer) {
    if (const auto seconds = answer["serverInfo"]["time"].asNumber()) clock.setServerTime(*seconds);
}

}  // namespace

void ServerAnswerProcessor::process(const Value& answer) {
    // Leaves before the freeze, so there is nothing to undo.
    if (!isUsable(answer)) return;
    // No return may stand between this and unfreezeDispatch, or the model would stay frozen. What
    // a row throws is caught in apply and doesn't get this far.
    dataModel_->freezeDispatch();
    setClock(*serverTime_, answer);
    const Value &success = answer["success"], &response = answer["response"];
    // A "success" that is there but isn't a flag counts as false; a missing one leaves the old
    // value.
    if (isThere(success)) dataModel_->lastResponseSuccess = success.asFlag() && *success.asFlag();
    Answer applied{*dataModel_, response};
    // Without a usable response not even the ALWAYS rows run, so the last error and the store's
    // event stay as they are.
    if (isUsable(response)) apply(RESPONSE, applied, response);
    dataModel_->unfreezeDispatch();
}

void SlotAnswerProcessor::process(const Value& answer) {
    setClock(*serverTime_, answer);
    // Each missing step gives a missing value, so the whole path can be written without checks;
    // the next line tests where it ended.
    const Value &changed = answer["response"]["changed"], &spin = answer["response"]["result"][0];
    // The clock is set by now. Without both parts the model isn't touched, and the previous
    // slotResult stays.
    if (!isThere(changed) || !isThere(spin)) return;

    auto result = std::make_shared<SlotResultVO>();
    result->payout = base::real(spin, "payout");
    // One inner list for each column, in the order of the answer.
    for (const Value& column : spin["reels"].items())
        result->reels.push_back(parseAll(column, [](const Value& symbol) { return base::integer(symbol); }));
    result->paylines = integers(spin, "paylines");
    // The new balance stays in the result; dataModel->chips isn't written here.
    result->chips = base::real(changed, "chips");
    // Assigned only when it is filled, as no freeze holds anything back here.
    dataModel->slotResult = result;
    const double spins = base::real(changed, "spins"), freeSpins = base::real(changed, "free_spins");
    // NaN fails this test too, since every comparison with it is false. A 3 is stored; NaN or -1
    // leaves the old number.
    if (spins >= 0) dataModel->spins = base::toInt32(spins);
    if (freeSpins >= 0) dataModel->freeSpins = base::toInt32(freeSpins);
    if (const Value& jackpot = answer["response"]["jackpot"]; isUsable(jackpot))
        dataModel->jackpot = parseJackpot(jackpot);  // for the next opening
}

}  // namespace poker
