/*
 * Checks which reminders LocalPushService plans for a new player, the daily bonus and the club.
 * Each test sets times in the model relative to a fixed NOW, calls one update method and reads the
 * device's schedule back as text. A repeated update replaces what the same one planned before,
 * which is why the later expectations hold no leftovers.
 */
#include "poker/app/LocalPushService.h"

#include "platform/device/Notifications.h"
#include "poker/app/PushNotificationService.h"
#include "poker/model/ModelWorld.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/CcLoggerService.h"

namespace poker::localPushServiceTest {
namespace {

struct LocalPushServiceTest : ModelWorld {
    static constexpr double NOW = 1420459200, HOUR = 3600;

    LocalPushServiceTest() {
        Strings::init("en");
        injector->map<ILoggerService, CcLoggerService>();
        injector->map<IPushNotificationService, PushNotificationService>();
        clock->setUnixTime(NOW);
        inject<IServerTimeModel>()->setServerTime(NOW);
        reminders = make<LocalPushService>();
    }
    // The ids and in how many hours they come.
    static std::string planned() {
        std::string all;
        for (const auto& one : device::Notifications::current().scheduled())
            all += base::numberText(one.id) + ":" + base::numberText((one.time - NOW) / HOUR) + " ";
        return all;
    }
    static std::string text(std::size_t index) {
        return device::Notifications::current().scheduled().at(index).message;
    }
    Ref<LocalPushService> reminders;
};

TEST_F(LocalPushServiceTest, ANewPlayerIsRemindedTwice) {
    // Reminders are due 24 and 48 hours after the start: at an age of 10 hours these are 14 and 38
    // hours away, at 25 only the second is left. An unknown age, NaN, plans nothing.
    for (const auto& [hours, expected] :
         {std::pair{10.0, "100024:14 100048:38 "}, {25.0, "100048:23 "}, {49.0, ""}, {std::nan(""), ""}}) {
        model->created = NOW - hours * HOUR;
        reminders->updateInstallPushes();
        EXPECT_EQ(planned(), expected) << hours;
    }
}

TEST_F(LocalPushServiceTest, TheDailyBonusHasAsManyDaysAsTexts) {
    const auto bonus = std::make_shared<DailyBonusVO>();
    bonus->time = NOW + HOUR;
    bonus->pushTexts = {"daily_bonus_push_1", "daily_bonus_push_2"};
    model->dailyBonusVO = Ref<const DailyBonusVO>(bonus);
    model->split = json(R"({"daily_bonus_time":2})");
    reminders->updateDailyBonusPush();
    // One reminder for each text, the first when the bonus is ready and the next a day later.
    EXPECT_EQ(planned(), "10:1 11:25 ");
    EXPECT_NE(text(0), text(1));
    model->split = json(R"({"daily_bonus_time":1})");
    reminders->updateDailyBonusPush();
    EXPECT_EQ(planned(), "");
}

TEST_F(LocalPushServiceTest, AMemberOfTheClubHearsWhenItEnds) {
    model->vipNextBonus = NOW + HOUR;
    // Bonuses fall at 1, 25 and 49 hours; the next, at 73, would come after the end at 61.
    model->vipExpiration = NOW + 61 * HOUR;
    reminders->updateVipPush();
    EXPECT_EQ(planned(), "4:1 5:25 6:49 ");
    EXPECT_EQ(text(1), Strings::getString("android_local_push_notification_push_text_7"));
    EXPECT_EQ(text(2), Strings::getString("android_local_push_notification_push_text_8"));
    // A bonus at the very moment of the end no longer counts.
    model->vipExpiration = NOW + HOUR;
    reminders->updateVipPush();
    EXPECT_EQ(planned(), "");
}

}  // namespace
}  // namespace poker::localPushServiceTest
