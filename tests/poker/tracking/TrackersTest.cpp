/*
 * Follows an event from Tracker::track() to the form that arrives at the server, and checks the
 * device and partner data gathered about an install. TrackersTest serves one host with two paths,
 * one for the event log and one for the vendor, and hands both trackers and the diary to the
 * tracking service. Its helpers read back the latest request and count logged errors. InstallTest
 * has no web server: it plays the answers of the platform's InstallTracking and AdvertisingId by
 * hand and compares the JSON built from them.
 */
#include "WebServer.h"
#include "platform/base/Convert.h"
#include "platform/device/Application.h"
#include "platform/device/Trackers.h"
#include "poker/model/MobileModel.h"
#include "poker/model/ModelWorld.h"
#include "poker/tracking/DeviceInfoFactory.h"
#include "poker/tracking/ITrackers.h"
#include "poker/tracking/ITrackingInfoFactory.h"
#include "poker/tracking/LogStore.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/WireTracking.h"
#include "poker/tracking/reports/UncaughtErrors.h"

namespace poker::trackersTest {
namespace {

constexpr auto EVENTS = "/log/api.php", ACTIONS = "/vendor/Default.aspx";

struct TrackersTest : ModelWorld {
    TrackersTest() {
        inject<FlashVars>()->merge(Value::map({{"ddd_server", "http://count.invalid/log/"},
                                               {"vendor_root", "http://count.invalid/vendor/"},
                                               {"ref", "spring"}}));
        wireTracking(*injector);
        net::serve("count.invalid", server);
        server->pages = {{EVENTS, {.body = "?"}}, {ACTIONS, {.body = "?"}}};
        // The 4 comes back as siteid in the vendor's form.
        inject<IDatabrainTracker>()->initialize(4, 1);
        const auto all = inject<ITrackingService>();
        all->add(inject<IVeltoTracker>());
        all->add(inject<IDatabrainTracker>());
        // Added last, the diary records the parameters as the trackers before it have left them.
        all->add(diary);
    }
    std::string sent(std::string_view path, std::string_view field) {
        advance(100);
        // Searches from the end, so that the answer comes from the latest request to this path. A
        // missing request and a missing field give different texts, which the failed comparison in
        // a test then shows.
        const auto last =
            std::ranges::find(server->asked.rbegin(), server->asked.rend(), path, &net::HttpRequest::path);
        if (last == server->asked.rend()) return "nothing";
        const net::Fields form = net::decodeForm(last->body);
        const auto found = std::ranges::find(form, field, &std::pair<std::string, std::string>::first);
        return found == form.end() ? "no such field" : found->second;
    }
    // Counts over the whole log, so the numbers within a test are running totals.
    static std::ptrdiff_t errors() {
        return std::ranges::count(LogStore::current().lines(), LogLevel::ERROR, &LogLine::level);
    }

    Ref<WebServer> server = make<WebServer>();
};

TEST_F(TrackersTest, TheEventLogHearsWhatIsKnown) {
    // NAN and null say nothing and are left out of the params, while 0 and false are values and
    // have to arrive.
    Tracker::track("buy", "menu", Value::map({{"price", NAN}, {"none", nullptr}, {"zero", 0}, {"no", false}}));
    Value event = json(sent(EVENTS, "doc")), params = event["params"];
    EXPECT_EQ(event["room"].write() + event["place"].write() + event["event"].write(), R"("lobby""menu""buy")");
    EXPECT_EQ(event["session_number"], Value(0));
    EXPECT_EQ(event["user_state"].write(), R"({"session_ref":"spring","session_ref_login":"","session_ref_mkt":""})");
    // Without a server time and a user these fields are left out, not sent as null or 0.
    for (const char* unknown : {"time", "user_id", "session_time"}) EXPECT_FALSE(event.has(unknown)) << unknown;
    EXPECT_FALSE(params.has("price") || params.has("none"));
    EXPECT_EQ(params["zero"], Value(0));
    EXPECT_EQ(params["no"], Value(false));
    // The caller passed no ref; it is added as none, apart from the session_ref that comes from
    // the settings.
    EXPECT_EQ(params["ref"], Value("none"));
    EXPECT_NE(diary->tracked.find(R"("device":"Desktop")"), std::string::npos) << "the trackers after it see it, too";

    inject<IServerTimeModel>()->setServerTime(1000);
    inject<MobileModel>()->userId = "7";
    Tracker::track("buy");
    event = json(sent(EVENTS, "doc"));
    EXPECT_EQ(event["user_id"], Value("7"));
    // The server time is set in seconds and sent in milliseconds: 1000 becomes at least 1000000,
    // more if time has gone on.
    EXPECT_GE(event["time"].asNumber().value_or(0), 1000000);
    EXPECT_FALSE(event.has("place"));
}

TEST_F(TrackersTest, AnEventIsSentFourTimesAtMost) {
    // A reference into the served pages, so each assignment below changes what the next request
    // gets.
    auto& status = server->pages[EVENTS].status;
    status = 500;
    Tracker::track("first");
    EXPECT_TRUE(runUntil([&] { return server->countOf(EVENTS) == 3; }));
    // After three failures the fourth try succeeds, which ends the tries without an error in the
    // log.
    status = 200;
    advance(5000);
    EXPECT_EQ(server->countOf(EVENTS), 4U);
    EXPECT_EQ(errors(), 0);
    status = 500;
    Tracker::track("second");
    advance(5000);
    // The second event fails on all four tries, 4 + 4 = 8, and its final loss is logged as one
    // error, not one for each try.
    EXPECT_EQ(server->countOf(EVENTS), 8U);
    EXPECT_EQ(errors(), 1);
    inject<FlashVars>()->merge(Value::map({{"ddd_server", ""}, {"vendor_root", ""}}));
    Tracker::track("third");
    advance(5000);
    // The total is the 8 requests of the event log and one vendor request for each of the first
    // two events.
    EXPECT_EQ(server->asked.size(), 10U) << "without an address nobody is asked";
    EXPECT_EQ(errors(), 1);
}

TEST_F(TrackersTest, TheVendorHearsActions) {
    constexpr std::uint32_t START = 12, PURCHASE = 25;
    // A purchase is worth its price, or its money if the price is no number, as with ? and 100, or
    // NaN if it has neither. Other types send 0 even when a price is given, and START leaves out
    // the content and both places as well.
    const struct {
        std::uint32_t type;
        Value params;
        std::string content, value, places;
    } cases[] = {{PURCHASE, Value::map({{"price", 4.99}, {"money", 3}}), "paid", "4.99", "menu lobby"},
                 {PURCHASE, Value::map({{"price", "?"}, {"money", 100}}), "paid", "100", "menu lobby"},
                 {PURCHASE, {}, "paid", "NaN", "menu lobby"},
                 {Tracker::CLICK, Value::map({{"price", 1}}), "paid", "0", "menu lobby"},
                 {START, Value::map({{"price", 1}}), "", "0", " "}};
    for (const auto& c : cases) {
        Tracker::track("paid", "menu", c.params, c.type);
        // Cuts places into two attributes: menu and lobby, or two empty texts when it is a single
        // blank.
        const std::size_t blank = c.places.find(' ');
        EXPECT_EQ(sent(ACTIONS, "ap"), "{ Content : '" + c.content + "', Name : '" + c.content + "', Value : '" +
                                           c.value + "', CustomAttribute1 : '" + c.places.substr(0, blank) +
                                           "', CustomAttribute2 : '" + c.places.substr(blank + 1) +
                                           "', CustomAttribute3 : '', Referrer : '', Title : '', windowId : ''   }");
        EXPECT_EQ(sent(ACTIONS, "at"), std::to_string(c.type));
    }
    EXPECT_EQ(sent(ACTIONS, "siteid"), "4");
}

TEST_F(TrackersTest, AnErrorInEveryFrameIsToldOnceAMinute) {
    inject<UncaughtErrors>();
    Secrets::keep("planted-secret");
    const auto failFor = [&](int seconds) {
        for (int i = 0; i < seconds; ++i) {
            clock->guard([] { throw std::runtime_error("broken planted-secret"); });
            advance(1000);
        }
    };
    // 59 errors, one a second, stay within the minute and count as one. Three more pass its end
    // and are told once again, which doubles both counts.
    failFor(59);
    EXPECT_EQ(server->countOf(EVENTS), 1U);
    EXPECT_EQ(server->countOf(ACTIONS), 2U) << "a crash and an event";
    // The secret is part of the error message, so each request that carries the message has to
    // hide it.
    for (const net::HttpRequest& request : server->asked) EXPECT_EQ(request.body.find("planted"), std::string::npos);
    failFor(3);
    EXPECT_EQ(server->countOf(EVENTS), 2U);
    EXPECT_EQ(server->countOf(ACTIONS), 4U);
}

// What brought the player.

struct InstallTest : ModelWorld {
    InstallTest() {
        device::Application::current().setSettings({.tablet = false});
        wireTracking(*injector);
    }
    std::string device() {
        Value info = inject<IDeviceInfoFactory>()->create();
        // These values depend on the device and the moment. They are checked for presence and then
        // removed, so that the rest can be compared as fixed text.
        for (const char* key : {"app_version", "deviceTime", "UID", "OpenUDID", "UDID"}) {
            EXPECT_TRUE(base::isThere(info[key])) << key;
            info.erase(key);
        }
        return info.write();
    }
    static std::string tracking() { return inject<ITrackingInfoFactory>()->create().write(); }
    static std::string calls() {
        std::string all;
        for (const std::string& call : service().calls()) all += call + ", ";
        return all;
    }
    static device::InstallTracking& service() { return device::InstallTracking::current(); }
};

TEST_F(InstallTest, APartnerIsAskedForUntilHeIsKnown) {
    const auto installs = inject<KtrAdapter>();
    diary->listen(*installs, KtrAdapter::PARTNER_INFO);
    const std::string before = device();
    EXPECT_EQ(before, R"({"isTest":0,"OS":"Android","deviceType":"phone","deviceModel":"Desktop",)"
                      R"("ID_TELEFONIA":"","MAC":""})");
    EXPECT_EQ(tracking(), "null");
    installs->initTrackerWithGroupId("group", "secret key", "");
    EXPECT_EQ(calls(), "initTrackerWithGroupId, track, getPartner, ");
    service().savePartner(R"({"partner":"p","publisher":"b","trackId":"t","affiliate":"a"})");
    EXPECT_EQ(diary->read(), "ktrPartnerInfo ");
    EXPECT_EQ(tracking(), R"({"partner":"p","publisher":"b","trackId":"t","affiliate":"a"})");
    EXPECT_NE(device().find(R"("partner":"p","publisher":"b")"), std::string::npos);
    service().savePartner(R"({"partner":"other"})");
    // Two answers have added just one getPartner, and the second answer brings no event: the
    // partner who is known stays.
    EXPECT_EQ(calls(), "initTrackerWithGroupId, track, getPartner, getPartner, ");
    EXPECT_EQ(diary->read(), "");
}

TEST_F(InstallTest, APartnerWhoCannotBeReadIsNobody) {
    const auto installs = inject<KtrAdapter>();
    diary->listen(*installs, KtrAdapter::PARTNER_INFO);
    service().savePartner("<html>");
    EXPECT_EQ(diary->read(), "");
    // The unreadable answer still leaves a record, with null in its fields, where the plain null
    // stood before.
    EXPECT_EQ(tracking(), R"({"partner":null,"publisher":null,"trackId":null})");
}

TEST_F(InstallTest, TheStartWaitsThreeSecondsForTheAdvertisingId) {
    device::AdvertisingId::current().isSupported = true;
    const auto factory = inject<IDeviceInfoFactory>();
    diary->listen(*factory, IDeviceInfoFactory::INITIALIZED);
    // The id is supported but not answered yet. The factory holds back at 2.9 seconds and gives up
    // waiting by 3.1.
    advance(2900);
    EXPECT_FALSE(factory->initialized());
    advance(200);
    EXPECT_TRUE(factory->initialized());
    EXPECT_FALSE(factory->create().has("advertisingIdentifier"));
    device::AdvertisingId::current().answer(std::string("ad-1"));
    EXPECT_EQ(factory->create()["advertisingIdentifier"], Value("ad-1"));
    // The late id is still taken in and told with a second event, so a listener has to cope with
    // being called twice.
    EXPECT_EQ(diary->read(), "initialized initialized ");
}

}  // namespace
}  // namespace poker::trackersTest
