/*
 * Checks the text, number and colour helpers against exact results, and the queues against the
 * order in which they hand things out. Language and scale are global settings, made by
 * Strings::init and RelativePlacer. The fixture goes back to English before each test, so a test
 * may switch the language at its end.
 */
#include "World.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/screen/Scale.h"
#include "poker/model/records/Missions.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Colours.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/toolkit/tools/FuncQueue.h"
#include "poker/toolkit/tools/PriorityQueue.h"

namespace formatTest {

using namespace poker;

struct FormatTest : World {
    void SetUp() override { Strings::init("en"); }
};

TEST_F(FormatTest, ChipsHaveOneTextEach) {
    struct Case {
        double value;
        const char *full, *brief, *twoDecimals, *smart, *money;
    };
    // Short forms cut digits off and do not round: 99,999 gives 99.9K, not 100K. The smart form
    // still writes 99,999 out but shortens 999,999, while money is already short at 99,999. T is
    // the largest unit here, so 1.5e15 becomes 1,500T.
    for (const Case& c :
         {Case{999, "999", "999", "999", "999", "$999"}, Case{1000, "1,000", "1K", "1K", "1,000", "$1,000"},
          Case{1050, "1,050", "1K", "1.05K", "1,050", "$1,050"},
          Case{1500, "1,500", "1.5K", "1.50K", "1,500", "$1,500"},
          Case{99999, "99,999", "99.9K", "99.99K", "99,999", "$99.9K"},
          Case{999999, "999,999", "999.9K", "999.99K", "999.9K", "$999.9K"},
          Case{1999999, "1,999,999", "1.9M", "1.99M", "1.9M", "$1.9M"},
          Case{123456789, "123,456,789", "123.4M", "123.45M", "123.4M", "$123.4M"},
          Case{-1500, "-1,500", "-1.5K", "-1.50K", "-1,500", "$-1.5K"},
          Case{12.34, "12.34", "12.3", "12.34", "12.34", "$12.34"}, Case{0.05, "0.05", "0", "0.05", "0.05", "$0.05"},
          Case{1.5e15, "1,500,000,000,000,000", "1,500T", "1,500T", "1,500T", "$1,500T"}}) {
        EXPECT_EQ(numberToString(c.value), c.full);
        EXPECT_EQ(numberToShortString(c.value), c.brief);
        EXPECT_EQ(numberToDoubleShortString(c.value), c.twoDecimals);
        EXPECT_EQ(numberToSmartFormat(c.value), c.smart);
        EXPECT_EQ(moneyToSmartFormat(c.value), c.money);
    }
    // One number that is long enough to be shortened takes the others with it.
    EXPECT_EQ(numbersToOneSmartFormat({50000, 100000}), (std::vector<std::string>{"50K", "100K"}));
    EXPECT_EQ(numberDelimiter(1234.5, ",", 2), "1,234.50");
    EXPECT_EQ(numberToThousandString(25500, 1000) + numberToThousandString(25500, 500), "25K25,500");
    Strings::init("ru");
    EXPECT_EQ(numberToString(1234567), "1 234 567");
}

TEST_F(FormatTest, TimesHaveTheFieldsThatTheyNeed) {
    // A second that has begun counts in full: 59,001 ms make 60 seconds, written 00:01:00, or
    // 01:00 with minutes and seconds alone.
    EXPECT_EQ(convertMilliseconds(59001) + convertMilliseconds(59001, ":", "ms"), "00:01:0001:00");
    // 90,061 seconds are a day, an hour, a minute and a second; without a field for days, the day
    // adds 24 to the hours.
    EXPECT_EQ(convertMilliseconds(90061000) + " " + convertMilliseconds(90061000, ":", "dhms"), "25:01:01 1:01:01:01");
    EXPECT_EQ(convertSeconds(3599) + " " + convertSeconds(86400) + " " + convertMilliseconds(-5),
              "59:59 1:00:00:00 00:00:00");
    EXPECT_FALSE(durationText(1, ":", "x"));
    EXPECT_EQ(getTimeAgoFormatString(30), "1 minute ago");
    EXPECT_EQ(getTimeAgoFormatString(172800), "2 days ago");
    EXPECT_EQ(getTimeAgoFormatString(90000), Strings::getString("yesterday"));
}

TEST_F(FormatTest, NamesAreCutToTheirPlace) {
    EXPECT_EQ(limit("123456789", 8, "…"), "1234567…");
    EXPECT_EQ(limit("123456789", 9, "…"), "123456789");
    // The last argument is the room set aside for the dots: 13 - 2 = 11 characters stay.
    EXPECT_EQ(limit("12345678901234567890", 13, "...", 2), "12345678901...");
    // The emoji takes two places, the seventh and the eighth, but only seven are left beside the
    // dots. It is dropped whole, since half of it would be a broken character.
    EXPECT_EQ(limit("123456😀89012", 8, "…"), "123456…");
}

TEST_F(FormatTest, SmallTools) {
    RelativePlacer::initializeForTable(960, 640, 1.5);
    // Halves go up: 7.5 gives 8 and -7.5 gives -7.
    EXPECT_EQ(scaleValue(5), 8);
    EXPECT_EQ(scaleValue(-5), -7);
    EXPECT_EQ(scaleValue(0.5), 1);
    EXPECT_EQ(interpolateRGB(0xFFFFFF, 0, 0.25), 0xBFBFBFu);
    // Half brightness is 127.5: plain grey cuts it to 7F, but with a saturation of 1 the red is
    // rounded to 80.
    const std::pair<std::array<int, 3>, std::uint32_t> colours[] = {
        {{0, 100, 100}, 0xFF0000},   {{360, 100, 100}, 0xFF0000}, {{30, 100, 100}, 0xFF8000},
        {{120, 100, 100}, 0x00FF00}, {{240, 100, 100}, 0x0000FF}, {{200, 50, 80}, 0x66AACC},
        {{0, 0, 50}, 0x7F7F7F},      {{0, 1, 50}, 0x807E7E}};
    for (const auto& [hsb, colour] : colours)
        EXPECT_EQ(HSBtoRGB(hsb[0], hsb[1], hsb[2]), colour) << hsb[0] << ' ' << hsb[1];
    EXPECT_EQ(getCompletedMissionCount(3, 4), 23);
    EXPECT_THROW(getCompletedMissionCount(1, 11), std::out_of_range);
    // In doubles 0.1 * 3 is slightly more than 0.3, and the result must be the exact literal.
    EXPECT_EQ(roundToNearest(0.1 * 3, 0.1), 0.3);
    PriorityQueue<std::string> queue;
    // The texts a and c share a priority and leave in the order in which they came.
    for (const auto& [text, priority] : {std::pair("a", 3), {"b", 5}, {"c", 3}}) queue.add(text, priority);
    for (const char* next : {"b", "a", "c"}) EXPECT_EQ(queue.pop()->object, next);
    EXPECT_FALSE(queue.pop());
}

TEST_F(FormatTest, QueuedCallsRunInTurn) {
    struct Worker : Object {
        std::string done;
        void work(std::string name) { done += name; }
    };
    const auto worker = make<Worker>();
    const auto call = [&](const char* name) { return on(worker.get(), &Worker::work).with(name); };
    const auto queue = make<FuncQueue>();
    for (const char* name : {"a", "b"}) queue->appendSync(call(name));
    queue->append(call("c"));
    queue->appendSync(call("-"), 0, [] { return false; });
    // Given to appendMultiple, the group starts together, so d and f run before e, which waits 50
    // ms. Given to appendQueue, each call waits for the one before it, which gives def.
    FuncQueueGroup group;
    for (const char* name : {"d", "e", "f"}) group.appendSync(call(name), name[0] == 'e' ? 50 : 0);
    queue->appendMultiple(group);
    queue->appendQueue(group);
    queue->appendSync(call("g"));
    queue->next();
    // The call c was added with append, so the queue halts behind it until next() is called again.
    // The call "-" is then skipped, because its condition is false.
    EXPECT_EQ(worker->done, "abc");
    EXPECT_TRUE(queue->isWaitingResponse());
    queue->next();
    EXPECT_EQ(worker->done, "abcdf");
    advance(200);
    EXPECT_EQ(worker->done, "abcdfedefg");
    queue->appendDelay(100);
    queue->appendSync(call("never"));
    queue->next();
    // The delay is already running here; reset() must drop it together with the call behind it.
    queue->reset();
    advance(200);
    EXPECT_EQ(worker->done, "abcdfedefg");
}

}  // namespace formatTest
