/*
 * Checks how the outcome of a login is pinged, how the app's version is compared with the one in
 * the store, and which update alert can be dismissed. Settings go into FlashVars through
 * configure(), and the server's answer is a JSON text set before the call that asks for it.
 * Outcomes are read from the server's paths and form, from the events in the diary, or from the
 * buttons left in the overlay.
 */
#include "platform/kit/Button.h"
#include "poker/app/PingService.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/popups/PopupWorld.h"
#include "poker/tracking/CcLoggerService.h"
#include "poker/tracking/UpdateManager.h"

namespace poker::startServicesTest {
namespace {

struct StartServicesTest : PopupWorld {
    void configure(std::initializer_list<base::Entry> settings) { inject<FlashVars>()->merge(Value::map(settings)); }
    static std::vector<Ref<kit::Button>> alertButtons() {
        return find<kit::Button>(*display::Screen::current().overlay());
    }
};

TEST_F(StartServicesTest, TheFirstOutcomeOfTheLoginIsToldWithTheIdOfTheStart) {
    const auto pings = make<PingService>();
    server->answer = R"({"success":true,"response":{"pingModel":{"id":"p1"}}})";
    pings->ping1();
    advance(50);
    EXPECT_TRUE(server->paths.empty());  // switched off
    configure({{"ping_enabled", true}});
    pings->ping1();
    advance(50);
    pings->ping2(false);
    // Only ping1() and ping2(false) reach the server. The later outcome and the repeated ping1()
    // add no path, and the id p1 comes from the first answer.
    pings->ping2(true);
    pings->ping1();
    advance(50);
    EXPECT_EQ(server->paths, (std::vector<std::string>{"/ping", "/ping"}));
    const auto sent = [&](const char* key, const char* value) {
        return std::ranges::count(server->form, std::pair<std::string, std::string>(key, value)) == 1;
    };
    EXPECT_TRUE(sent("id", "p1") && sent("login_success", "false"));
}

TEST_F(StartServicesTest, TheFirstPartThatDiffersDecidesAboutTheUpdate) {
    configure({{"gplay_page", "https://store.invalid/poker"}, {"mobile_details", "http://poker.invalid/details.json"}});
    const auto updates = make<UpdateManager>();
    for (const std::string_view event :
         {IUpdateManager::UPDATE_AVAILABLE, IUpdateManager::UPDATE_NOT_FOUND, IUpdateManager::FAILED_TO_GET_UPDATES})
        diary->listen(*updates, event);
    const std::string own = MobileUtil::getAppVersion();
    // With .1 added, the own version differs in an extra part only, which is a revision. 9999 is
    // higher in the first part, hence major, and 0.9999.9999 is lower there, so its large later
    // parts no longer count. This needs an own first part from 1 to 9998.
    const struct {
        std::string version;
        std::string_view outcome;
    } cases[] = {{own, "UPDATE_NOT_FOUND "},
                 {own + ".1", "UPDATE_AVAILABLE=revision "},
                 {"9999", "UPDATE_AVAILABLE=major "},
                 {"0.9999.9999", "UPDATE_NOT_FOUND "}};
    for (const auto& c : cases) {
        server->answer = R"({"google":{"version":")" + c.version + R"("}})";
        updates->checkUpdate();
        advance(50);
        EXPECT_NE(diary->read().find(c.outcome), std::string::npos) << c.version;
    }
    for (const char* answer : {"{}", "<html>"}) {
        server->answer = answer;
        updates->checkUpdate();
        advance(6000);
        EXPECT_NE(diary->read().find("FAILED_TO_GET_UPDATES"), std::string::npos) << answer;
    }
}

TEST_F(StartServicesTest, OnlyAnOptionalUpdateCanBeDeclined) {
    const auto updates = make<UpdateManager>();
    const auto buttonsAfter = [&](std::size_t pressed) {
        // at() throws if there is no such button, so a missing alert fails the test here.
        alertButtons().at(pressed)->trigger();
        advance(500);
        return alertButtons().size();
    };
    updates->showOptionalUpdateAlert();
    EXPECT_EQ(buttonsAfter(1), 2U);  // back from the store
    EXPECT_EQ(buttonsAfter(0), 0U);
    updates->showRequiredUpdateAlert();
    // The required alert has a single button, and pressing it leaves the alert open.
    EXPECT_EQ(buttonsAfter(0), 1U);
}

}  // namespace
}  // namespace poker::startServicesTest
