/*
 * Reads back what the game reports about its player. The backend writes each message it hears as a
 * line of JSON into a file in the storage folder, and the tests search that file and the game's
 * own log. One looks for the expected events and the partner's name, the other makes sure that the
 * device id appears in neither.
 */
#include "headless/GameOnScreen.h"
#include "platform/base/Texts.h"
#include "platform/device/DeviceServer.h"
#include "poker/tracking/LogStore.h"

namespace poker::whatOthersHearTest {
namespace {

struct WhatOthersHearTest : GameOnScreen {
    WhatOthersHearTest()
        : GameOnScreen(Value::map({{"heard", "heard.jsonl"}, {"partner", Value::map({{"partner", "spring"}})}}), true) {
    }
    static std::string heard() {
        return files::read(files::inside(files::Folder::STORAGE, "heard.jsonl")).value_or("");
    }
};

TEST_F(WhatOthersHearTest, AnEngineerSeesEveryEventArrive) {
    playNow();
    advance(1000);
    std::string events, installs;
    for (const std::string& line : base::split(heard(), "\n")) {
        // A line that cannot be parsed becomes an empty value and is passed over by the checks
        // below.
        const Value told = Value::tryParse(line).value_or(Value()), content = told["content"], event = content["doc"];
        if (told["service"] == Value("install")) installs += content["trackingInfo"].write();
        // Both parts keep their quotes and stand side by side, so room lobby and event gl_auth_ok
        // give "lobby""gl_auth_ok", the form searched for below.
        if (event.isMap()) events += event["room"].write() + event["event"].write() + " ";
        if (event["event"] == Value("take_a_sit")) {
            EXPECT_TRUE(event["user_state"]["chips"].asNumber()) << line;
            EXPECT_EQ(event["params"]["ref"], Value("spring"));
        }
    }
    // The texts of all install reports are joined, so this also fails when a second one is sent.
    EXPECT_EQ(installs, R"({"partner":"spring","publisher":null,"trackId":null})");
    for (const char* event : {R"("preloader""app_download_start")", R"("lobby""gl_auth_ok")", R"("game""take_a_sit")"})
        EXPECT_NE(events.find(event), std::string::npos) << event << " is not in " << events;
    EXPECT_NE(heard().find("\"vendor\""), std::string::npos);
}

TEST_F(WhatOthersHearTest, NobodyLearnsTheIdWithWhichAGuestSignsIn) {
    const std::string id = device::deviceId();
    EXPECT_EQ(heard().find(id), std::string::npos);
    for (const LogLine& line : LogStore::current().lines())
        EXPECT_EQ(line.text.find(id), std::string::npos) << line.text;
}

}  // namespace
}  // namespace poker::whatOthersHearTest
