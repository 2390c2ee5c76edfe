/*
 * Feeds JSON messages to parseAction and checks which record type comes out and what its fields
 * hold. Cases go through expect, which parses the text, compares the record's type and only then
 * casts and runs the given test; the streets use parse alone. SetUp makes the fixture's injector
 * the current one, and through it the flash vars decide how some kinds are read. Every test gets a
 * fresh fixture, so a flag changed in one does not reach the next.
 */
#include "poker/server/actions/ActionParser.h"

#include "World.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/FlashVars.h"
#include "poker/server/actions/LobbyActions.h"
#include "poker/server/actions/TableActions.h"

namespace poker::actionParserTest {
namespace {

struct ActionsTest : World {
    void SetUp() override {
        // parseAction takes only the message, so what else it needs comes from the current
        // injector. A test that parses before this line would meet whatever injector was current
        // earlier.
        Injector::setCurrent(injector.get());
        injector->map<FlashVars>(flashVars);
        injector->map<UrlFactory>();
    }
    // The text must be valid JSON, because the parsed value is taken without a check. "null" is
    // valid and gives a plain action.
    static Ref<const ZrActionVO> parse(std::string_view json) { return parseAction(Value::tryParse(json).value()); }

    // The kind gives this record, and the record holds what the test says.
    template <class T> static void expect(std::string_view json, const std::function<bool(const T&)>& test) {
        const auto action = parse(json);
        // typeid looks at the object behind the reference, so a record derived from T fails as
        // well. ASSERT leaves this helper on a mismatch, which keeps the static_cast below from
        // seeing a wrong type; the calling test still goes on with its next case.
        ASSERT_EQ(typeid(*action).name(), typeid(T).name()) << json;
        EXPECT_TRUE(test(static_cast<const T&>(*action))) << json;
    }

    Ref<Injector> injector = make<Injector>();
    // On by default here: a handoff then takes its origin from "manager". TheWayFromTableToTable
    // switches it off to see the other reading.
    Ref<FlashVars> flashVars = make<FlashVars>(Value::map({{"erlang_update", true}}));
};

// For kinds where the record type is the whole test. Being generic, it fits the std::function of
// any T.
constexpr auto ANY = [](const auto&) { return true; };

TEST_F(ActionsTest, MovesOfAPlayer) {
    // Takes the base record, so one check serves all six moves.
    const auto hasAll = [](const ZrBasePlayerActionVO& v) {
        return v.player->isCurrentUser() && v.player->payload.size() == 1 && v.bet == 50 && v.pot == 100 &&
               v.stack == 850;
    };
    // The keys differ from the fields: "pp" becomes pot and "br" becomes stack. The pot comes as
    // the text "100" and must still equal 100. The player's payload is JSON written inside a text,
    // so it is parsed a second time into a map with one entry.
    const auto sample = [](const std::string& kind) {
        return R"({"a":")" + kind + R"(","player":{"id":"you","payload":"{\"id\":7}"},"bet":50,"pp":"100","br":850})";
    };
    expect<ZrFoldActionVO>(sample("fold"), hasAll);
    expect<ZrCheckActionVO>(sample("check"), hasAll);
    expect<ZrCallActionVO>(sample("call"), hasAll);
    expect<ZrAllinActionVO>(sample("allin"), hasAll);
    expect<ZrBetActionVO>(sample("bet"), hasAll);
    expect<ZrRaiseActionVO>(sample("raise"), hasAll);
    // A missing number is NaN, not 0, so a bet that was not sent differs from a bet of nothing.
    // NaN equals nothing, itself included, hence std::isnan and not ==.
    expect<ZrFoldActionVO>(R"({"a":"fold"})", [](auto& v) {
        return !v.player && std::isnan(v.bet) && std::isnan(v.pot) && std::isnan(v.stack);
    });
}

TEST_F(ActionsTest, SnapshotsAndStreets) {
    // The tail of a message, to which each case puts its kind in front. It mixes texts, numbers
    // and nulls on purpose: the checks below depend on these exact values, so a change here
    // touches every snapshot and street.
    const std::string rest = R"(,"gn":12,"board":["Ah",null],"info":{"type":"cash","sb":5,"bb":10,"min_buyin":20,
        "max_buyin":200,"num_seats":0,"num_sits":9,"poor_timeout":30,"sitout_timeout":60,"action_timeout":15,
        "reserve_timeout":20,"buyin_fixed_amount":"false"},"current_player":"you","players":[{"player":{"id":123,
        "payload":"no json"},"sn":"3","br":2000,"state":"play","pos":null,"has_cards":1,"hole":["Kd","2c"],
        "sitout_timer":null,"made_hand":["Kd"],"hand_id":2,"hand_strength":9,"mr":10},null],"pots":[{"id":1,
        "pot_gross":300,"participants":["you","5"],"winners":["5"],"gain":150,"pot_net":290}],"state":"wait"})";
    const auto hasPots = [](auto& v) { return v.pots.size() == 1 && v.pots[0]->participants.size() == 2; };
    const auto hasPlayers = [](auto& v) {
        // Taken before the size is checked, so the message must hold at least one player who is
        // not null.
        const auto& seat = *v.playersStates[0];
        // Shows how loose values are read: the number 12 becomes the text "12", num_seats 0 gives
        // way to num_sits 9, and the text "false" counts as true. A payload that is no JSON still
        // gives a map, a null pos becomes the text "null", and a missing pot is 0. The null player
        // stays in the list as an empty entry, so the size is 2.
        return v.gameID == "12" && v.info->numSeats == 9 && v.info->buyinFixedAmount && v.info->bigBlind == 10 &&
               v.playersStates.size() == 2 && !v.playersStates[1] && seat.player->id == "123" &&
               seat.player->payload.isMap() && seat.seatNumber == 3 && seat.pos == "null" && seat.pot == 0 &&
               seat.hasCards && seat.hole == Cards{"Kd", "2c"};
    };
    // The message carries a board and pots, but a start must not take them over.
    expect<ZrStartActionVO>(R"({"a":"start")" + rest,
                            [&](auto& v) { return hasPlayers(v) && v.board.empty() && v.pots.empty(); });
    expect<ZrStart2ActionVO>(R"({"a":"start2")" + rest,
                             [&](auto& v) { return hasPlayers(v) && hasPots(v) && v.currentPlayer == "you"; });
    // The null card stays as an empty text, so the board keeps two entries and the cards their
    // places. A null sitout_timer gives 0 here.
    expect<ZrStateActionVO>(R"({"a":"state")" + rest, [&](auto& v) {
        return hasPlayers(v) && hasPots(v) && v.state == "wait" && v.board == Cards{"Ah", ""} &&
               v.playersStates[0]->sitoutTimeout == 0;
    });
    // The same null sitout_timer gives NaN in an end message, unlike the 0 in a state message. The
    // seat also carries the results of the hand, such as madeHand and moneyReturn.
    expect<ZrEndActionVO>(R"({"a":"end")" + rest, [&](auto& v) {
        const auto& seat = *v.playersStates[0];
        return hasPlayers(v) && hasPots(v) && v.pots[0]->winners == std::vector<std::string>{"5"} &&
               v.pots[0]->gain == 150 && std::isnan(seat.sitoutTimeout) && seat.madeHand == Cards{"Kd"} &&
               seat.handId == 2 && seat.handStrength == 9 && seat.moneyReturn == 10;
    });
    // A street takes its cards from "cards"; the board ["Ah",null] in the shared tail must not
    // leak in.
    const auto isStreet = [&](const ZrStreetActionVO& v) { return v.cards == Cards{"2c"} && hasPots(v); };
    for (const char* kind : {"flop", "turn", "river"}) {
        const auto action = parse(R"({"a":")" + std::string(kind) + R"(","cards":["2c"])" + rest);
        // The cast to a reference throws std::bad_cast when the record is no street. It accepts
        // derived records, so the exact type of each street is left open here.
        EXPECT_TRUE(isStreet(dynamic_cast<const ZrStreetActionVO&>(*action))) << kind;
    }
}

TEST_F(ActionsTest, WhatElseHappensAtATable) {
    // Here num_seats stands alone, as the text "5", and gives the seats itself; in the snapshots
    // above it is 0 and num_sits counts.
    const auto hasInfo = [](const IZrInfoActionVO& v) { return v.info->smallBlind == 5 && v.info->numSeats == 5; };
    const std::string info = R"(,"info":{"sb":5,"num_seats":"5"})";
    expect<ZrBuyinActionVO>(R"({"a":"buyin")" + info + "}", hasInfo);
    expect<ZrRebuyActionVO>(R"({"a":"rebuy")" + info + "}", hasInfo);
    expect<ZrBlindsChangeVO>(R"({"a":"blinds_change")" + info + "}", hasInfo);
    // Player, seat and stack lie at the top of the message but end up together in playerState.
    expect<ZrSitinActionVO>(R"({"a":"sitin","player":{"id":"5"},"sn":2,"br":100)" + info + "}", [&](auto& v) {
        return hasInfo(v) && v.playerState->player->id == "5" && v.playerState->seatNumber == 2;
    });
    // Without "info" in the message the record still has an info object, with NaN in its figures,
    // so it can be read without a null check. A missing reason is empty.
    expect<ZrErrorActionVO>(R"({"a":"error","code":"403"})",
                            [](auto& v) { return v.code == 403 && !v.reason && std::isnan(v.info->bigBlind); });

    // Ends with a comma, so every kind must add one more field. Where there is nothing to add,
    // "x":0 keeps the JSON valid.
    const std::string player = R"(,"player":{"id":"5"},)";
    const auto isFive = [](auto& v) { return v.player->id == "5"; };
    expect<ZrBackActionVO>(R"({"a":"back")" + player + R"("x":0})", isFive);
    expect<ZrSitoutActionVO>(R"({"a":"sitout")" + player + R"("x":0})", isFive);
    expect<ZrBrActionVO>(R"({"a":"br")" + player + R"("br":70})", [&](auto& v) { return isFive(v) && v.stack == 70; });
    expect<ZrCardActionVO>(R"({"a":"card")" + player + R"("card":"Ts"})", [](auto& v) { return v.card == "Ts"; });
    // Spaces and the line break at the ends are cut off; inner spaces and letters outside ASCII
    // stay.
    expect<ZrChatActionVO>(R"({"a":"chat")" + player + R"("msg":"  Öl ünd ß\n"})",
                           [](auto& v) { return v.message == "Öl ünd ß"; });
    // A missing message turns into the text "undefined", not into an empty one.
    expect<ZrChatActionVO>(R"({"a":"chat"})", [](auto& v) { return v.message == "undefined"; });
    expect<ZrLeaveActionVO>(R"({"a":"leave")" + player + R"("reason":"kick"})",
                            [](auto& v) { return v.reason == "kick"; });
    // A null reason becomes the text "null", while the missing reason of an error above stays
    // empty. Code that tests for a reason has to know which kind it holds.
    expect<ZrStandupActionVO>(R"({"a":"standup")" + player + R"("reason":null})",
                              [](auto& v) { return v.reason == "null"; });
    expect<ZrShowActionVO>(R"({"a":"show")" + player + R"("hole":["2c"]})", [](auto& v) { return v.hole.size() == 1; });
    // The act has no upper amount in the message, so maxAmount is NaN and must not be compared as
    // a number.
    expect<ZrActActionVO>(
        R"({"a":"act")" + player + R"("br":9,"time_to_act":15,"acts":[{"act":"call","min_amount":5}]})", [&](auto& v) {
            return isFive(v) && v.timeToAct == 15 && v.acts[0]->type == "call" && v.acts[0]->minAmount == 5 &&
                   std::isnan(v.acts[0]->maxAmount);
        });

    const auto blinds = [](std::size_t count) {
        // The count is captured by value, because the returned lambda outlives the call that made
        // it.
        return [count](const ZrBlindsActionVO& v) { return !v.smallBlind && v.bigBlinds.size() == count; };
    };
    // "bb" may be one object or a list of them; both end up as a list. Without "bb" the list is
    // empty.
    expect<ZrBlindsActionVO>(R"({"a":"blinds","bb":{"blind":10}})", blinds(1));
    expect<ZrBlindsActionVO>(R"({"a":"blinds","bb":[{"blind":10},{"blind":10}]})", blinds(2));
    expect<ZrBlindsActionVO>(R"({"a":"blinds"})", blinds(0));
    expect<ZrReservedActionVO>(R"({"a":"reserved","sn":"3"})", [](auto& v) { return v.seatNumber == 3; });
    // A missing seat number is 0, not NaN as for a missing bet.
    expect<ZrFreeActionVO>(R"({"a":"free"})", [](auto& v) { return v.seatNumber == 0; });
    expect<ZrWaiterActionVO>(R"({"a":"waiter","position":4})", [](auto& v) { return v.position == 4; });
    expect<ZrInfoActionVO>(R"({"a":"info","msgId":8})", [](auto& v) { return v.msgId == 8; });
    expect<ZrTournamentEndVO>(R"({"a":"tournament_end","rank":2,"prize":500})",
                              [](auto& v) { return v.rank == 2 && v.prize == 500; });
    expect<ZrPingActionVO>(R"({"a":"ping"})", ANY);
    expect<ZrDealedActionVO>(R"({"a":"dealed"})", ANY);
    expect<ZrShowdownActionVO>(R"({"a":"showdown"})", ANY);
    // The pocket stays one text and is not split into cards. The board stays empty although "bd"
    // has a text.
    expect<ZrHandParamVO>(
        R"({"a":"handparam","pocket":"Ah,Kd","bd":"3fd","cb":1,"ebh_hand":5,"ebh_level":2,"odds":0.5})",
        [](auto& v) { return v.pocket == "Ah,Kd" && !v.board && v.cb == 1 && v.ebh_level == 2; });
}

TEST_F(ActionsTest, AProfileBringsGiftLikeAndTip) {
    // The profile goes in as a text, and write() escapes its quotes. The cases can so be written
    // as plain JSON, though the parser has to read two layers.
    const auto payload = [](const std::string& profile) {
        return Value::map({{"a", "payload"}, {"player", Value::map({{"id", "you"}, {"payload", profile}})}}).write();
    };
    // Ids may be numbers or texts and come out as texts: fromId 5 gives "5", and [7,"8"] gives "7"
    // and "8". The tip names no sender, so the player of the message, "you", becomes it.
    expect<ZrPayloadActionVO>(payload(R"({"gift":{"_id":"cake","fromId":5,"params":{"friendIds":[7,"8"],"uniqid":"u1"}},
                                          "like":{"from":5},"tip":{"amount":10}})"),
                              [](auto& v) {
                                  return v.tableGiftVO->id == "cake" && v.idSender == "5" && v.uniqId == "u1" &&
                                         v.idsReceivers == std::vector<std::string>{"7", "8"} &&
                                         v.likeData.has("from") && v.dealerTipVO->senderId == "you";
                              });
    // An empty list as gift and 0 as tip both mean that there is none. The receivers and uniqId
    // are then empty, while the gift and tip records are null.
    expect<ZrPayloadActionVO>(payload(R"({"gift":[],"tip":0})"), [](auto& v) {
        return !v.tableGiftVO && v.idsReceivers.empty() && v.uniqId == "" && !v.dealerTipVO;
    });
    // Even without a player there is a playerState; only the player in it is null.
    expect<ZrPayloadActionVO>(R"({"a":"payload"})", [](auto& v) { return !v.playerState->player && !v.tableGiftVO; });
}

TEST_F(ActionsTest, TheWayFromTableToTable) {
    const auto goes = [](std::string from, std::string to) {
        return [=](auto& v) { return v.from == from && v.to == to; };
    };
    // Holds two possible origins, m1 and c9, so the result shows which key was read.
    const std::string rest = R"(,"manager":"m1","from":"c9","to":"c1"})";
    expect<ZrHandoffActionVO>(R"({"a":"handoff")" + rest, goes("m1", "c1"));
    expect<ZrHotTableActionVO>(R"({"a":"hot_table")" + rest, goes("m1", "c1"));
    // A dash reads "from" even with the flag on, unlike the two kinds above.
    expect<ZrDashActionVO>(R"({"a":"dash")" + rest, goes("c9", "c1"));
    // With the flag on, "from" is no fallback for a missing manager: the origin becomes
    // "undefined", not c9. An empty "to" stays empty.
    expect<ZrHandoffActionVO>(R"({"a":"handoff","from":"c9","to":""})", goes("undefined", ""));
    // Must come after the cases that expect m1. The new value counts for the next message, so the
    // flag is read while parsing and not kept from SetUp.
    flashVars->merge(Value::map({{"erlang_update", false}}));
    expect<ZrHandoffActionVO>(R"({"a":"handoff")" + rest, goes("c9", "c1"));
    expect<ZrNowDashActionVO>(R"({"a":"now_dash","timeout":3})", [](auto& v) { return v.timeout == 3; });
    expect<ZrTableListStatusActionVO>(
        R"({"a":"tablelist_status","managers":[{"manager":"m1","croupiers":[{"croupier":"c1","players_num":4}]}]})",
        [](auto& v) { return v.managers[0]->id == "m1" && v.managers[0]->croupiers[0]->playersNum == 4; });
    expect<ZrTableListUpdateActionVO>(R"({"a":"tablelist_update","manager":"m1","croupier":"c1","players_num":5})",
                                      [](auto& v) { return v.croupier == "c1" && v.playersNum == 5; });
}

TEST_F(ActionsTest, Pushes) {
    expect<ZrAccountActionVO>(
        R"({"a":"account","chips":"1500","locked_chips":5,"locks":[{"manager":"m1","croupier":"c1"}]})",
        [](auto& v) { return v.chips == 1500 && !v.reason && v.locks[0]->croupier == "c1"; });
    // The data are JSON inside a text here, and are parsed once more to get at socId and the rest.
    expect<ZrInvitePubActionVO>(
        R"({"a":"invite_pub","data":"{\"socId\":\"s\",\"manager\":\"m1\",\"croupiers_user\":3}"})",
        [](auto& v) { return v.friendId == "s" && !v.croupier && v.croupiers_user == 3; });
    // Data sent as an object and not as a text are not read: the friend stays empty although socId
    // is there.
    expect<ZrInvitePubActionVO>(R"({"a":"invite_pub","data":{"socId":"s"}})",
                                [](auto& v) { return !v.friendId && std::isnan(v.croupiers_user); });
    // The points lie two levels deep, under payload and status_points. When that inner part is
    // missing, as in the next case, the figures are NaN.
    expect<ZrPaymentCompletePubActionVO>(
        R"({"a":"payment_complete_pub","type":"chips","payload":{"status_points":{"got":5,"total":50}},"user":{"chips":9}})",
        [](auto& v) { return v.got_status_points == 5 && v.total_status_points == 50 && v.user_data.has("chips"); });
    expect<ZrPaymentCompletePubActionVO>(R"({"a":"payment_complete_pub","payload":{}})",
                                         [](auto& v) { return std::isnan(v.total_status_points); });
    // The number 12 under "gn" becomes a text, as in the snapshots.
    expect<ZrEventPubActionVO>(R"({"a":"event_pub","title":"T","text_id":"level_up","style":6,"gn":12})", [](auto& v) {
        return v.title == "T" && v.textId == "level_up" && v.style == 6 && v.gn == "12" && !v.action;
    });
    expect<ZrPromoPubActionVO>(R"({"a":"promo_pub","promo":{"type":"x"}})",
                               [](auto& v) { return v.promo.has("type"); });
    expect<ZrInboxPubActionVO>(R"({"a":"inbox_pub","type":"leaderboard","id":4,"attributes":{"place":1}})",
                               [](auto& v) { return v.requestType == "leaderboard" && v.id == "4"; });
    expect<ZrSysNotificationPubActionVO>(R"({"a":"sys_notification","type":"confirm_you","friendId":"5"})",
                                         [](auto& v) { return v.requestType == "confirm_you" && v.friendId == "5"; });
    expect<ZrSpinsPubActionVO>(R"({"a":"spins_pub","free_spins":2,"spins":3})",
                               [](auto& v) { return v.freeSpins == 2 && v.spins == 3; });
    expect<ZrFriendPubActionVO>(R"({"a":"friend_online","userId":"5","online":1})", [](auto& v) { return v.isOnline; });
    expect<ZrUserDeletePubActionVO>(R"({"a":"user_delete","friendId":"5"})",
                                    [](auto& v) { return v.userId == "5" && !v.status; });
    expect<ZrKtrPubActionVO>(R"({"a":"ktr_pub","param":"p"})", [](auto& v) { return v.param == "p"; });
    // The status is the step number as a text, taken from "sp_step".
    expect<ZrNewStatusPubActionVO>(R"({"a":"new_status_pub","sp_step":3})", [](auto& v) { return v.status == "3"; });
    // Starts without a comma and closes the object, so the part in front of it must end with a
    // comma.
    const std::string mission = R"("starId":2,"stepId":3,"award":{"new_star":0}})";
    expect<ZrSmInitPubActionVO>(R"({"a":"sm_init",)" + mission, [](auto& v) { return v.missionVO->starId == 2; });
    expect<ZrSmUpdatePubActionVO>(R"({"a":"sm_update",)" + mission, [](auto& v) { return v.missionVO->starId == 2; });
    expect<ZrChatDealerActionVO>(R"({"a":"chat_dealer","textId":"hi","data":{"first_name":"Ann"}})",
                                 [](auto& v) { return v.textId == "hi" && v.data.has("first_name"); });
    // The figures come from two places: the gold bars from "goldbars", the tickets from "user".
    expect<ZrBraceletTournamentEndVO>(
        R"({"a":"bracelet_tournament_end","place":1,"goldbars":{"got":2,"remaining":7},"user":{"bracelet_tickets":{"m":1}}})",
        [](auto& v) { return v.gotGoldBars == 2 && v.remainingGoldBars == 7 && v.braceletTickets.has("m"); });
    // Missing gold bars count as 0, whereas missing status points are NaN.
    expect<ZrBraceletTournamentEndVO>(R"({"a":"bracelet_tournament_end"})", [](auto& v) { return v.gotGoldBars == 0; });
    expect<ZrRateUsActionVO>(R"({"a":"rate_us_pub"})", ANY);
    expect<ZrGiftPubActionVO>(R"({"a":"gift_pub","gift":{"x":1}})", [](auto& v) { return v.gift.has("x"); });
}

TEST_F(ActionsTest, AnUnknownKindIsAPlainAction) {
    // Kinds are compared with their case, so "FOLD" is no fold. Its text is kept as the type,
    // while a message without a kind and a null message both give "undefined".
    for (const auto& [json, type] : {std::pair{R"({"a":"FOLD"})", "FOLD"}, {"{}", "undefined"}, {"null", "undefined"}})
        expect<ZrActionVO>(json, [&](auto& v) { return v.type == type; });
}

}  // namespace
}  // namespace poker::actionParserTest
