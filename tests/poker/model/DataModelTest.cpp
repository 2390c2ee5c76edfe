/*
 * Sets properties on the model and checks which events, derived values and tracking records
 * follow. The diary gathers events as one line of text, and reading it empties it, so each
 * expectation covers only what happened since the last read. Events are noted from the moment a
 * test listens, which is why some values are set before that. The order of assignments is part of
 * what is tested, as are freezing, resetting and setting the same value again.
 */
#include "ModelWorld.h"
#include "poker/core/GlobalEvents.h"

namespace poker::dataModelTest {
namespace {

using namespace DataModelEventType;

using DataModelTest = ModelWorld;

TEST_F(DataModelTest, AnAnswerIsToldOnceWhenAllOfItIsThere) {
    model->spins = 3;
    diary->listen(*model, CHIPS_UPDATED, SPINS_UPDATED, USER_PHOTO_UPDATE);
    // While frozen, the new values can already be read (500 + 4 = 504) but no event goes out.
    // Afterwards each property speaks once, in the order of its first change. Spins went 3, 5, 4
    // and report -1, the last step, not the whole change of +1.
    model->freezeDispatch();
    model->spins = 5;
    model->chips = 500;
    model->photo = "a.png";
    model->spins = 4;
    EXPECT_EQ(diary->read(), "");
    EXPECT_EQ(model->chips + model->spins, 504);
    model->unfreezeDispatch();
    EXPECT_EQ(diary->read(), "spinsUpdated=-1 chipsUpdated=500 userPhotoUpdate=a.png ");
    model->chips = 500;
    EXPECT_EQ(diary->read(), "");
}

TEST_F(DataModelTest, OnlyWhoHadALevelRises) {
    diary->listen(*model, LEVEL_UPDATED, LEVEL_UP);
    model->level = 7;
    EXPECT_EQ(diary->read(), "levelUpdated=7 ");
    // The first level only sets a starting point; from then on a rise sends levelUp before
    // levelUpdated and is tracked.
    model->level = 8;
    EXPECT_EQ(diary->read(), "levelUp=8 levelUpdated=8 ");
    EXPECT_EQ(model->previousLevel, 7);
    EXPECT_EQ(diary->tracked, "level_up{\"level\":8}\n");
}

TEST_F(DataModelTest, ProgressNeedsNoOrderOfArrival) {
    struct Case {
        int level;
        double points, progress;
    };
    // Progress runs from the previous row's points to the level's own: (1750 - 1000) / (2500 -
    // 1000) = 0.5. Level 1 starts from 0, and a level that is not in the list gives 0.
    for (const auto& [level, points, progress] : {Case{5, 1750, 0.5}, Case{1, 50, 0.5}, Case{9, 50, 0}}) {
        model->reset();
        model->level = level;
        model->points = points;
        // Zero here on the later rounds also shows that reset dropped the level list of the round
        // before.
        EXPECT_EQ(model->getLevelProgress(), 0);
        model->userLevelVOs = parseUserLevels(json(R"([{"id":1,"points":100},{"id":4,"points":1000},
                                                       {"id":5,"points":2500}])"));
        EXPECT_EQ(model->getLevelProgress(), progress) << level;
    }
}

TEST_F(DataModelTest, GainedPointsFlyAtOnce) {
    diary->listen(*bus, GlobalEvents::ADD_USERS_XP);
    model->points = 900;  // the first ones are no gain
    // Freezing holds back the model's own events, but the gain of 960 - 900 = 60 goes over the bus
    // at once.
    model->freezeDispatch();
    model->points = 960;
    EXPECT_EQ(diary->read(), "ADD_USERS_XP=60 ");
}

TEST_F(DataModelTest, ALoginBeginsWithoutTheLastOne) {
    diary->listen(*model, RESET, CHIPS_UPDATED, USER_STATUS_UPDATED, STATE_UPDATED, REQUESTS_UPDATED);
    model->chips = 5;
    model->vipLevel = 2;
    model->initState = std::string(DataModelState::GL_INITIALIZED);
    model->snapshot.edit().set("room", "lobby");
    model->flashParamsVO = parseFlashParams(json(R"({"a":1,"b":3})"));
    const Value before = model->snapshot;
    // Throws away the events of the setup, so that the next read shows what reset alone sends: no
    // chipsUpdated, although chips become NaN.
    diary->read();

    model->reset();
    EXPECT_EQ(diary->read(), "reset ");
    EXPECT_TRUE(std::isnan(model->chips));
    EXPECT_EQ(model->vipLevel, 2);
    EXPECT_EQ(model->snapshot->size(), 0u);
    // The copy taken earlier keeps its entry; reset must not reach into it.
    EXPECT_EQ(before.size(), 1u);
    EXPECT_FALSE(model->flashParamsVO);

    model->guest = false;
    model->guest = false;
    model->initState = std::string(DataModelState::WAITING_AUTH_LOGIN);
    EXPECT_EQ(diary->read(), "guestStatusUpdated=0 ");
}

TEST_F(DataModelTest, LaterFlagsJoinTheFirstOnes) {
    const auto first = parseFlashParams(json(R"({"a":1,"b":3})"));
    model->flashParamsVO = first;
    model->flashParamsVO = parseFlashParams(json(R"({"a":2})"));
    // The first record stays in place and is itself changed, so whoever holds it sees the merged
    // flags: a is replaced, b is kept.
    EXPECT_EQ(model->flashParamsVO(), first);
    EXPECT_EQ(first->data.write(), R"({"a":2,"b":3})");
}

TEST_F(DataModelTest, AnotherRecordCountsEvenWhenItSaysTheSame) {
    diary->listen(*model, MISSION_UPDATED, MISSION_STAR_CHANGE, DAILY_EVENT_UPDATED);
    const auto mission = [](int star) {
        return parseJourneyMission(Value::map({{"starId", star}, {"stepId", 1}, {"award", Value::map()}}));
    };
    const auto first = mission(1);
    // Records are compared by identity. The repeated first is silent, an equal but new record is
    // told, and only another star adds missionStarChange.
    for (const auto& next : {first, first, mission(1), mission(2)}) model->missionVO = next;
    EXPECT_EQ(diary->read(), "missionUpdated missionUpdated missionUpdated missionStarChange ");
    const auto event = parseDailyEvent({});
    for (const auto& next : {event, event, parseDailyEvent({}), Ref<const DailyEventVO>()}) model->dailyEventVO = next;
    EXPECT_EQ(diary->read(), "dailyEventUpdated=0 dailyEventUpdated=0 dailyEventUpdated=0 ");
}

TEST_F(DataModelTest, PricesAreFoundByWhatTheyGive) {
    EXPECT_FALSE(model->getPriceVO(7));
    model->storeVO = parseStore(json(R"({"prices":[
        {"id":30,"product":"chips","amount":1000,"bonus":0.5,"prices":{"USD":2},"params":{}},
        {"id":"7","product":"chips","inMenu":true,"prices":{"USD":1},"params":{}},
        {"id":"12","product":"chips","amount":9000,"prices":{"USD":5},"params":{}},
        {"id":"13","product":"chips","prices":{},"params":{}}]})"));
    // Without the second argument only prices outside the menu are returned, here 30, 12 and 13.
    EXPECT_EQ(model->getPriceVOs("chips").size(), 3u);
    EXPECT_EQ(model->getPriceVOs("chips", true).at(0), model->getPriceVO(7));

    // Unknown ids drop out and the rest go by price, the one without a price last.
    model->holdemTablesPopupPriceIds = {"13", "12", "99", "30", "x"};
    std::string ids;
    for (const auto& price : model->getSortedHoldemTablesPopupPriceVOs()) ids += *price->id + " ";
    EXPECT_EQ(ids, "30 12 13 ");
    // The bonus counts: 1000 chips and 0.5 more make 1500, so 1501 already needs price 12.
    EXPECT_EQ(model->getMinHoldemTablesPopupPriceVO(1500)->id, "30");
    EXPECT_EQ(model->getMinHoldemTablesPopupPriceVO(1501)->id, "12");
    EXPECT_FALSE(model->getMinHoldemTablesPopupPriceVO(9001));

    for (const char* promo : {R"({"name":"w1"})", R"({"name":"w1"})"}) model->addPromo(parsePromo(json(promo)));
    EXPECT_EQ(diary->tracked, "change_current_promo_event{\"promo_name\":\"w1\",\"promo_type\":null}\n");
    EXPECT_EQ(model->storeVO->promoVO->name, "w1");
    EXPECT_EQ(model->storeVO->priceVOs.size(), 4u);
}

TEST_F(DataModelTest, RequestsAreFoundByTheirKind) {
    model->requestVOs = parseRequests(json(R"([{"id":"a1","type":"leaderboard","attributes":{}},
        {"id":"a2","type":"leaderboard","collected":true,"attributes":{}},{"id":"b1","type":"test","attributes":{}}])"));
    const std::array kinds{RequestType::LEADERBOARD};
    EXPECT_EQ(model->getRequestIds(kinds), "a1,a2");
    // The second argument leaves out requests that were already collected.
    EXPECT_EQ(model->getRequestIds(kinds, true), "a1");
    EXPECT_EQ(model->getRequestIds(RequestType::collectAndShareTypes), "a1,a2,b1");
    EXPECT_EQ(model->getRequestIds({}), "");
}

TEST_F(DataModelTest, AChatBanEndsByTheServersClock) {
    model->banChatTime = 1010;
    EXPECT_FALSE(model->banChat());  // no clock yet
    inject<IServerTimeModel>()->setServerTime(1000);
    EXPECT_TRUE(model->banChat());
    // The clock moves in milliseconds: 10000 of them bring 1000 to 1010, and the ban is over at
    // that very second.
    advance(10000);
    EXPECT_FALSE(model->banChat());
}

}  // namespace
}  // namespace poker::dataModelTest
