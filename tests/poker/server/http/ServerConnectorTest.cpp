/*
 * Runs ServerConnector against a fake server and checks what it sends, how often it repeats, which
 * handlers it calls and which addresses it refuses. The handlers of the connector and those of a
 * single call all write into one Calls object, so a single text shows both their order and their
 * number. The helper heard lets time pass, then returns that text and empties it, so each check
 * sees only what came since the last one. A second server under another host must stay without
 * requests.
 */
#include "poker/server/http/ServerConnector.h"

#include "poker/model/PokerFlashVars.h"
#include "poker/server/ServerWorld.h"
#include "poker/tracking/Secrets.h"

namespace poker::serverConnectorTest {
namespace {

struct ServerConnectorTest : ServerWorld {
    struct Calls : Object {
        void onData() { heard += "data "; }
        void onCallback() { heard += "callback "; }
        // The answer is kept apart from the text of calls, so that only the login test needs to
        // look at it.
        void onError(std::string, std::string message, std::string path, std::string response) {
            answer = response;
            heard += "error(" + message + "," + path + ") ";
        }
        void onErrorCallback(std::string message) { heard += "errorCallback(" + message + ") "; }
        void onFinished() { heard += "finished "; }
        void fail() { throw std::runtime_error("A listener fails."); }
        std::string heard, answer;
    };

    void SetUp() override {
        connector = inject<ServerConnector>();
        connector->dataHandler = on(calls.get(), &Calls::onData);
        connector->errorHandler = on(calls.get(), &Calls::onError);
        net::serve("other.host", other);
    }
    // The default time leaves room for all repeats, which take 3 * 333 = 999 ms. A shorter wait
    // could miss the final error.
    std::string heard(double ms = 5000) {
        advance(ms);
        return std::exchange(calls->heard, {});
    }

    Ref<HttpServer> other = make<HttpServer>();
    Ref<Calls> calls = make<Calls>();
    Ref<ServerConnector> connector;
    // Stands after calls, because members are initialized in the order of their declaration and
    // this one uses calls.
    Reply both{on(calls.get(), &Calls::onCallback), on(calls.get(), &Calls::onErrorCallback)};
};

TEST_F(ServerConnectorTest, SignsWhatItSends) {
    inject<MobileModel>()->userId = "7";
    inject<DataModel>()->sessionKey = "s1";
    // User, session key and time are fixed, since the expected form is compared byte by byte. With
    // a running clock the text and its signature would differ on each run.
    inject<IServerTimeModel>()->setServerTime(1500000000);
    connector->userRename(">ÿë", both);
    EXPECT_EQ(heard(), "data callback ");
    EXPECT_EQ(server->paths.at(0), "/user/reName");
    // The expected text has both + and / in it, so the URL variant of base64 would not pass.
    const net::Fields expected{
        {"params",
         "eyJtZXRob2QiOiJ1c2VyL3JlTmFtZSIsIm5ld05hbWVTdHJpbmciOiI+w7/DqyIsInVzZXJJZCI6IjciLCJyIjoxNTAwMDAwMDAwLCJzZXNz"
         "aW9ua2V5IjoiczEiLCJzb2NpYWxOZXR3b3JrIjoiZmIifQ=="},
        {"snsig", "6ba33a935ecd8fdc5d587412b86f6169"}};
    EXPECT_EQ(server->form, expected);
}

TEST_F(ServerConnectorTest, EachCallCarriesItsOwnFields) {
    connector->authLogin();
    advance(10);
    Value sent = server->params();
    for (const char* key : {"userId", "socId", "sessionkey", "access_token", "r", "trackingInfo"})
        EXPECT_FALSE(sent.has(key)) << key;
    // The device info is a text with JSON in it, so it has to be parsed once more.
    EXPECT_TRUE(Value::tryParse(*sent["deviceInfo"].asText())->has("UID"));
    EXPECT_EQ(*sent["ref"].asText(), "wall");

    inject<MobileModel>()->userId = "7";
    inject<MobileModel>()->socId = "soc";
    inject<MobileModel>()->fbLogin = true;
    inject<MobileModel>()->fbAccessToken = "token";
    connector->userGetLoginData();
    advance(10);
    sent = server->params();
    EXPECT_EQ(*sent["socId"].asText(), "soc");
    EXPECT_EQ(*sent["access_token"].asText(), "token");
    EXPECT_TRUE(sent["sessionkey"].isNull());

    connector->sendGifts("cake", {"5"});
    advance(10);
    // Friend ids go out as a real list, whereas the gift ids below are joined to one text with
    // commas.
    EXPECT_EQ(server->params()["friendIds"].write(), R"(["5"])");
    connector->inbox_collectRequest({"1", "2"});
    advance(10);
    EXPECT_EQ(*server->params()["giftIds"].asText(), "1,2");

    connector->ping("p1", true);
    EXPECT_EQ(heard(), "data data data data ");
    // A ping has no params and no signature: its fields lie open in the form, in this order, so
    // params() cannot read it.
    const net::Fields plain{{"method", "ping"},        {"id", "p1"},   {"login_success", "true"},
                            {"access_token", "token"}, {"debug", "1"}, {"socialNetwork", "fb"}};
    EXPECT_EQ(server->form, plain);
}

TEST_F(ServerConnectorTest, RepeatsThreeTimesThenFailsOnce) {
    struct Case {
        int failures;
        const char* answer;
        const char* heard;
        std::size_t transfers;
    };
    // Four failures use up the first try and three repeats, and the error is told once. After two
    // failures the third transfer succeeds and nobody hears of the trouble. An answer that is no
    // JSON is not repeated, because it came with status 200.
    for (const Case& c :
         {Case{4, "{}", "error(Status 500,user/getPoints) errorCallback(Status 500) ", 4},
          Case{2, "{}", "data callback ", 3},
          Case{0, "<html>", "error(The answer is no JSON.,user/getPoints) errorCallback(The answer is no JSON.) ",
               1}}) {
        server->failures = c.failures;
        server->answer = c.answer;
        server->times.clear();
        connector->getPoints(both);
        EXPECT_EQ(heard(), c.heard);
        ASSERT_EQ(server->times.size(), c.transfers);
        // The gaps are exact, since advance moves the clock: four transfers span 3 * 333 = 999 ms,
        // one transfer 0.
        EXPECT_EQ(server->times.back() - server->times.front(), 333.0 * static_cast<double>(c.transfers - 1));
    }
}

TEST_F(ServerConnectorTest, ALoginGivesNoSecretAway) {
    // Both answers fail as JSON, so they reach the error handler as text and could end up in a
    // log. The first has words before the object. The second breaks off inside the password, with
    // line breaks around the colon and an escaped quote, and everything from there on must be
    // masked.
    for (const auto& [answer, shown] :
         {std::pair{R"(Notice: x {"sessionkey":"fresh-key","userId":"7"})",
                    R"(Notice: x {"sessionkey":"***","userId":"7"})"},
          std::pair{"{\"userId\":\"7\",\n\"password\" :\n\"cut \\\"o", "{\"userId\":\"7\",\n\"password\" :\n\"***"}}) {
        server->answer = answer;
        connector->authLogin(both);
        heard();
        EXPECT_EQ(calls->answer, shown);
    }
    // The device's UID counts as a secret as well and is masked in any text, not only in a field
    // with a known name.
    const std::string id = base::text(json(base::text(server->params(), "deviceInfo").value()), "UID").value();
    EXPECT_EQ(Secrets::clean("guest " + id), "guest ***");
}

// The configuration goes along, and over them.
TEST_F(ServerConnectorTest, NoLinkTouchesTheFieldsOfALogin) {
    inject<MobileModel>()->userId = "7";
    for (const auto& login : {&ServerConnector::authLogin, &ServerConnector::userGetLoginData}) {
        (*connector.*login)(both);
        heard();
        const Value sent = server->params();
        // Tested both ways: "ref" has to be open, and each other field that a login sends has to
        // be closed.
        for (const auto& [field, value] : sent.entries()) EXPECT_EQ(isOpenToInvoke(field), field == "ref") << field;
    }
}

TEST_F(ServerConnectorTest, WhatIsClearedStaysSilent) {
    const auto finished = on(calls.get(), &Calls::onFinished);
    server->failures = 1;
    RequestId id = connector->setFlashParams(Value::map(), both, finished);
    // The first try has failed by now and the repeat is due after 333 ms, so the request is
    // cleared between the two. The repeat still goes out, which makes two transfers, but only
    // onFinished is called.
    advance(100);
    connector->clearResponse(id);
    EXPECT_EQ(heard(), "finished ");
    EXPECT_EQ(server->paths.size(), 2u);

    id = connector->setFlashParams(Value::map(), both, finished);
    // Clears less than clearResponse: the reply stays silent, but the data handler still gets the
    // answer. The id 0 below belongs to no request and changes nothing.
    connector->clearCallback(id);
    connector->clearResponse(0);
    EXPECT_EQ(heard(), "data finished ");
}

TEST_F(ServerConnectorTest, AFailingHandlerStopsNobodyElse) {
    connector->dataHandler = on(calls.get(), &Calls::fail);
    const auto finished = on(calls.get(), &Calls::onFinished);
    connector->setFlashParams(Value::map(), both, finished);
    // The exception from the data handler must not keep the later steps away; a caller that waits
    // for onFinished would otherwise wait for ever.
    EXPECT_EQ(heard(), "callback finished ");
}

TEST_F(ServerConnectorTest, NothingReachesAnotherHost) {
    for (const char* path : {"//other.host/x", "http://other.host/x", "http:\\\\other.host/x", "../x"}) {
        connector->sendRequest(path, {}, both);
        // The refusal is not told during the call but later from the loop, so the caller has the
        // id before any handler runs.
        EXPECT_EQ(calls->heard, "");
        EXPECT_EQ(heard(), "errorCallback(Not sent to this address.) ") << path;
    }
    // The path alone is fine here; the "method" field is checked too and leads to the refusal.
    connector->sendRequest("user/getPoints", Value::map({{"method", "//other.host/x"}}), both);
    EXPECT_EQ(heard(), "errorCallback(Not sent to this address.) ");
    // As the refusal comes later, clearing the id at once still silences it.
    connector->clearResponse(connector->sendRequest("//other.host/x", {}, both));
    EXPECT_EQ(heard(), "");
    connector->gameEventOpenBox();
    EXPECT_EQ(heard(), "data ");
    // Of all calls so far only the last one reached the server.
    EXPECT_EQ(server->paths, std::vector<std::string>{"/gameEvent/openBox"});
    EXPECT_TRUE(other->paths.empty());

    // A refused main address from the configuration is told to the connector's error handler too,
    // unlike a refused path, which only the caller hears of.
    inject<FlashVars>()->merge(Value::map({{"server_main", "http://198.51.100.1/"}}));
    connector->getPoints(both);
    EXPECT_EQ(heard(), "error(Not sent to this address.,user/getPoints) errorCallback(Not sent to this address.) ");
}

}  // namespace
}  // namespace poker::serverConnectorTest
