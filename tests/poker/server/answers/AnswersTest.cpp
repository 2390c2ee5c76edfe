/*
 * Passes server answers to the answer processors and checks what reaches the data model and which
 * events are heard, and when. In AnswersTest an answer comes either through the connector, whose
 * dataHandler SetUp ties to ServerAnswerProcessor, or straight in by process and respond. The
 * Listener copies figures from the model while an event runs, which shows how far the model was
 * filled at that moment. FlagsTest leaves the listener out and watches the saves that
 * FlashParamsService sends to the HTTP server.
 */
#include "platform/files/Files.h"
#include "poker/server/ServerWorld.h"

namespace poker::answersTest {
namespace {

struct AnswersTest : ServerWorld {
    struct Listener : Object {
        void hear(Event& event) {
            ++heard[event.type];
            // Each event overwrites these copies, so they show the model as it was at the last
            // event heard.
            chips = model->chips;
            statuses = model->statusesVOs().size();
        }
        // Counts the kinds of events heard so far, not the events, since heard has one entry for
        // each type.
        void callback() { heardAtCallback = heard.size(); }
        void fail() { throw std::runtime_error("A view fails."); }
        const DataModel* model = nullptr;
        std::map<std::string, int> heard;
        double chips = 0;
        std::size_t statuses = 0, heardAtCallback = 0;
    };

    void SetUp() override {
        listener->model = model.get();
        for (const auto event : {DataModelEventType::CHIPS_UPDATED, DataModelEventType::USER_NAME_UPDATE,
                                 DataModelEventType::DAILY_EVENT_UPDATED, DataModelEventType::REQUESTS_UPDATED})
            model->addEventListener(event, on(listener.get(), &Listener::hear));
        // Needed for the tests that send a request: without this handler the answer would not get
        // into the model. process below goes past the connector.
        const auto connector = inject<ServerConnector>();
        connector->dataHandler = on(inject<ServerAnswerProcessor>().get(), &ServerAnswerProcessor::process);
    }
    void process(std::string_view json) { inject<ServerAnswerProcessor>()->process(Value::tryParse(json).value()); }
    void respond(const std::string& response) { process(R"({"success":true,"response":)" + response + "}"); }

    Ref<Listener> listener = make<Listener>();
};

TEST_F(AnswersTest, TheLoginDataAreInBeforeAnybodyHears) {
    const Value login = Value::tryParse(files::read("backend/data/login.json").value()).value();
    server->answer =
        Value::map({{"success", true}, {"serverInfo", Value::map({{"time", 1500000000}})}, {"response", login}})
            .write();
    // The whole way is used here: request, answer, data handler, then callback.
    inject<ServerConnector>()->userGetLoginData({on(listener.get(), &Listener::callback)});
    advance(100);

    for (const char* event : {"chipsUpdated", "userNameUpdate", "requestsUpdated"})
        EXPECT_EQ(listener->heard[event], 1) << event;
    // Equal figures mean that every kind of event had been heard before the callback ran. Events
    // held back until after it would make the first one smaller.
    EXPECT_EQ(listener->heardAtCallback, listener->heard.size());
    EXPECT_EQ(listener->chips, 20000);
    EXPECT_EQ(listener->statuses, 5u);
    EXPECT_EQ(model->userId, "1001");
    EXPECT_EQ(model->managerVOs().size(), 28u);
    EXPECT_TRUE(model->lastResponseSuccess);
    EXPECT_EQ(inject<IServerTimeModel>()->getServerTime(), 1500000000);
}

TEST_F(AnswersTest, EachKeyHasItsOwnTest) {
    struct Case {
        const char* answer;
        std::function<bool()> test;
    };
    // The cases run in this order on one model, and some build on the one before. The error with
    // code 5 is still there after {"success":false} and goes only with the next response that has
    // no error. The text "true" is no success.
    const Case cases[] = {
        {R"({"success":true})", [&] { return model->lastResponseSuccess(); }},
        {R"({"success":"true"})", [&] { return !model->lastResponseSuccess; }},
        {R"({"response":{"error":{"code":5}}})", [&] { return model->lastResponseErrorVO->code == 5; }},
        {R"({"success":false})", [&] { return model->lastResponseErrorVO->code == 5; }},
        {R"({"response":{"x":1}})", [&] { return !model->lastResponseErrorVO; }},
        {R"({"response":{"managers":[{"manager":"m1"}],"requests":[{"id":"r","attributes":{}}]}})",
         [&] { return model->managerVOs().size() == 1 && model->requestVOs().size() == 1; }},
        {R"({"response":{"managers":[],"requests":[]}})",
         [&] { return model->managerVOs().size() == 1 && model->requestVOs().empty(); }},
        {R"({"response":{"userId":"9","split":{"raise":2},"user":{"id":"8","split":{"raise":1}}}})",
         [&] { return model->userId == "9" && *model->split()["raise"].asNumber() == 2; }},
        {R"({"response":{"allAvatars":[{"_id":"a"}],"user":{"guest":true}}})",
         [&] { return model->allAvatarVOs().size() == 1; }},
        {R"({"response":{"allAvatars":[{"_id":"a"}],"user":{"guest":false}}})",
         [&] { return model->allAvatarVOs().back()->id == "sn_photo"; }},
        {R"({"response":{"goldbars_for_bracelet":3}})", [&] { return model->goldbarsForBracelet == 3; }},
        {R"({"response":{"goldbars_for_bracelet":"3"}})", [&] { return model->goldbarsForBracelet == 0; }},
        {R"({"response":{"store_v2":{"prices":[],"gameEvent":{"id":"e"},"promoCatch":{"id":"c"}},
             "trigger_promos":{"special_offer":{"type":"paid_pack"}}}})",
         [&] { return model->dailyEventVO->id == "e" && model->storeVO->promoVO->type == "paid_pack"; }},
        {R"({"response":{"store_v2":{"promoCatch":[]}}})",
         [&] { return !model->dailyEventVO && !model->promoCatchVO && model->storeVO; }},
    };
    // An empty list of managers keeps the old one, while an empty list of requests clears them.
    // Where a value comes twice, the outer one wins: userId "9" over "8", split 2 over 1. A user
    // who is no guest gets the avatar sn_photo at the end of the list, and gold bars sent as the
    // text "3" count as 0.
    for (const Case& c : cases) {
        process(c.answer);
        EXPECT_TRUE(c.test()) << c.answer;
    }
    // Nothing is compared after these two; an exception would fail the test.
    process("null");
    process("[]");
}

TEST_F(AnswersTest, ABrokenKeySpoilsNoOther) {
    // No store can be built from this block, so storeVO stays null. The event from the same block
    // and the chips from another key must arrive all the same.
    respond(R"({"store_v2":{"prices":[{"id":1}],"gacha":{"x":1},"gameEvent":{"id":"e"}},
                "bonuses":{"daily_bonus":{}},"user":{"chips":700}})");
    EXPECT_EQ(model->chips, 700);
    EXPECT_EQ(model->dailyEventVO->id, "e");
    EXPECT_FALSE(model->storeVO);
    EXPECT_EQ(listener->heard["chipsUpdated"], 1);
    // Events wait while an answer is processed. If a broken key left that state on, this change
    // would stay silent and the count would remain 1.
    model->chips = 800;  // not held back
    EXPECT_EQ(listener->heard["chipsUpdated"], 2);
}

TEST_F(AnswersTest, AFailingListenerSpoilsNoOther) {
    model->addEventListener(DataModelEventType::LIKED, on(listener.get(), &Listener::fail));
    server->answer = R"({"response":{"user":{"liked":true,"chips":5},"requests":[]}})";
    inject<ServerConnector>()->getUser({on(listener.get(), &Listener::callback)});
    advance(100);
    // The two kinds are the chips and the requests. LIKED goes to the failing listener only, so it
    // is not counted, and its exception keeps neither the other events nor the callback away.
    EXPECT_EQ(listener->heard.size(), 2u);
    EXPECT_EQ(listener->heardAtCallback, 2u);
}

TEST_F(AnswersTest, ASpinChangesOnlyItsOwnFigures) {
    const auto spin = [&](std::string_view json) {
        inject<SlotAnswerProcessor>()->process(Value::tryParse(json).value());
    };
    model->spins = 3;
    // Spins of -1 are skipped, so 3 stays, while 0 free spins are taken. Neither chips figure gets
    // into the model, which still holds NaN. The text "4" in a reel is read as a number.
    spin(R"({"response":{"changed":{"spins":-1,"free_spins":0,"chips":90},
             "result":[{"payout":5,"reels":[[1,2],["3",4]],"paylines":[1]}],"user":{"chips":1}}})");
    EXPECT_EQ(model->spins, 3);
    EXPECT_EQ(model->freeSpins, 0);
    EXPECT_TRUE(std::isnan(model->chips));
    EXPECT_EQ(model->slotResult->reels, (std::vector<std::vector<int>>{{1, 2}, {3, 4}}));
    const auto before = model->slotResult();
    // Without a result the whole answer is dropped: the former result stays, and so do the 3 spins
    // despite the 9.
    spin(R"({"response":{"changed":{"spins":9},"result":[]}})");
    EXPECT_EQ(model->slotResult, before);
    EXPECT_EQ(model->spins, 3);
}

struct FlagsTest : ServerWorld {
    void SetUp() override { inject<MobileModel>()->userId = "7"; }
    static Value flag(const char* key, const Value& value) { return Value::map({{key, value}}); }
    Ref<FlashParamsService> service() { return inject<FlashParamsService>(); }
};

TEST_F(FlagsTest, AreSavedOneAfterTheOther) {
    const Value muted = Value::list({"5"});
    service()->setFlashParams(flag("a", 1));
    service()->setFlashParams(flag("USERS_BANS_LIST", muted));
    service()->setFlashParams(flag("a", 2));
    // The new Value shares its list with muted, so "6" also gets into the flag that is already
    // waiting. The save is written out only when its turn comes and therefore carries both ids.
    Value(muted).add("6");
    // The model has all flags at once, before the saves have gone out. The second "a" replaces the
    // value but keeps its place.
    EXPECT_EQ(inject<DataModel>()->flashParamsVO->data.write(), R"({"a":2,"USERS_BANS_LIST":["5","6"]})");

    std::string sent;
    // The server keeps only the last form, so each one is read before the next comes. The ASSERT
    // ends the test if no further request arrives, where the loop would otherwise run on.
    while (server->paths.size() < 3) {
        const auto before = server->paths.size();
        ASSERT_TRUE(runUntil([&] { return server->paths.size() > before; }));
        sent += server->params()["values"].write();
    }
    // Both saves of "a" are sent, in the order of the calls; the later one does not swallow the
    // earlier.
    EXPECT_EQ(sent, R"({"a":1}{"USERS_BANS_LIST":["5","6"]}{"a":2})");
}

TEST_F(FlagsTest, ALostSaveHoldsNothingUp) {
    // Uses up the first save: one try and three repeats get 500, which makes four transfers. The
    // fifth is then the save of "b".
    server->failures = 4;
    service()->setFlashParams(flag("a", 1));
    service()->setFlashParams(flag("b", 1));
    advance(5000);
    EXPECT_EQ(server->paths.size(), 5u);
    EXPECT_EQ(server->params()["values"].write(), R"({"b":1})");

    service()->setFlashParams(flag("c", 1));
    service()->setFlashParams(flag("d", 1));
    // Clearing the answers must not leave the queue waiting for one that nobody hears any more.
    inject<ServerConnector>()->clearResponses();
    inject<MobileModel>()->userId = "8";  // not his flag
    advance(5000);
    // Only one of the two saves went out, 5 + 1 = 6. The other was still waiting for user 7 when
    // the id changed, and is not sent under user 8.
    EXPECT_EQ(server->paths.size(), 6u);
}

TEST_F(FlagsTest, ADayIsAText) {
    // Both times are noon in UTC, so the date is the same in time zones less than twelve hours
    // away. The day has no leading zero.
    for (const auto& [seconds, text] : {std::pair{1420459200, "Mon Jan 5 2015"}, {1500033600, "Fri Jul 14 2017"}})
        EXPECT_EQ(FlashParamsService::dateFlag(seconds), text);
}

}  // namespace
}  // namespace poker::answersTest
