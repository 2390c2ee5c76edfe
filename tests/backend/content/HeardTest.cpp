/*
 * Sends messages to the services that only listen, and reads back the file in which the server
 * notes them, one JSON value to a line. The fixture points the setting "heard" to a file in a
 * folder of its own, so what the tests post through the player ends up there.
 */
#include <filesystem>

#include "../Player.h"
#include "OwnFolder.h"
#include "platform/base/Texts.h"

namespace backend::heardTest {
namespace {

struct HeardTest : CasinoTest {
    HeardTest() { set({{"heard", file}}); }
    // A line that cannot be parsed becomes a null value and is not dropped, so it still counts in
    // the size and spoils a comparison. Empty lines are skipped, and a file that does not exist
    // gives no lines.
    std::vector<Value> lines() const {
        std::vector<Value> all;
        for (const std::string& line : base::split(files::read(file).value_or(""), "\n"))
            if (!line.empty()) all.push_back(Value::tryParse(line).value_or(Value()));
        return all;
    }
    // Has to stand before the file, whose path is made from it. Both are ready when the body of
    // the constructor uses them, because members are initialized first.
    const OwnFolder folder;
    const std::string file = folder + "/heard.jsonl";
};

TEST_F(HeardTest, EachServiceLeavesAReadableLineWithoutTheDevice) {
    me->signIn();
    // The doc is JSON inside a text; in the file it appears as a nested value, with its line break
    // still escaped, or the entry would take two lines.
    me->post("log/releases/api.php", net::encodeForm({{"method", "Logging/log"}, {"doc", R"({"event":"a\nb"})"}}));
    me->post("vendor/Default.aspx", net::encodeForm({{"at", "2"}}));
    me->post("track/mobileClick", net::encodeForm({{"data", base::base64(R"({"userId":"7","statId":"s"})")}}));
    const Value device = Value::map({{"UID", "d1"}, {"OpenUDID", "d1"}, {"deviceModel", "Desktop"}});
    me->call("user/updateKTRInfo",
             Value::map({{"deviceInfo", device.write()}, {"trackingInfo", Value::map({{"partner", "p"}})}}));
    std::string heard;
    for (Value line : lines()) {
        // Compares only the length of the time.
        EXPECT_EQ(line["time"].write().size(), std::string_view("\"2026-01-01 00:00:00\"").size());
        heard += line["service"].write() + line["content"].write() + "\n";
    }
    EXPECT_EQ(heard, R"("event log"{"method":"Logging/log","doc":{"event":"a\nb"}}
"vendor"{"at":"2"}
"opened message"{"data":{"userId":"7","statId":"s"}}
"install"{"user_id":")" + me->id +
                         R"(","deviceInfo":{"deviceModel":"Desktop"},"trackingInfo":{"partner":"p"}}
)");
}

TEST_F(HeardTest, TheFileBeginsAnewBeforeItIsTooLong) {
    // Fills the file with line breaks to 10 bytes below 5 MiB, which lines() does not count. The
    // first message no longer fits, so the file starts again with it and the second is added: two
    // lines, and far less than 1000 bytes.
    files::write(file, std::string((5 << 20) - 10, '\n'));
    me->post("vendor/Default.aspx", "at=1");
    me->post("vendor/Default.aspx", "at=2");
    EXPECT_EQ(lines().size(), 2U);
    EXPECT_LT(files::size(file), 1000U);
    set({{"heard", ""}});
    // After the change of the setting, a third message no longer reaches the file.
    me->post("vendor/Default.aspx", "at=3");
    EXPECT_EQ(lines().size(), 2U);
}

}  // namespace
}  // namespace backend::heardTest
