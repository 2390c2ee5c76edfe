/*
 * Plans local notifications under fixed ids. An update cancels the ids of its kind, works out
 * times in server seconds, chooses a text for each and hands them to plan, which lets future times
 * through to sendNotification. Because the ids are fixed, an update can be repeated whenever the
 * data change.
 */
#include "poker/app/LocalPushService.h"

#include <fmt/chrono.h>

#include "platform/base/Convert.h"
#include "platform/base/Log.h"
#include "platform/base/Random.h"
#include "platform/loop/Loop.h"
#include "poker/core/Constants.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

// The day is added to the first two ids, so VIP reminders use 4 to 6 and daily ones 10 to 12. A
// new id has to stay clear of both ranges.
enum ReminderId { VIP_BONUS = 4, DAILY_BONUS = 10, INSTALL_24 = 100024, INSTALL_48 = 100048 };

constexpr double ONE_DAY = 86400, FARTHEST_TIME = 1e11;  // seconds; some thousand years
constexpr int REMINDED_DAYS = 3;

// The clamp comes before the cast because a double beyond the integer's range must not be
// converted; an infinite time becomes 1e11.
std::int64_t wholeSeconds(double time) { return static_cast<std::int64_t>(std::clamp(time, 0.0, FARTHEST_TIME)); }

std::string takeAny(std::vector<std::string>& texts) {
    // The list must not be empty. The chosen text leaves it, so the next call on the same list
    // draws from the rest.
    const auto taken = texts.begin() + static_cast<std::ptrdiff_t>(base::random().below(texts.size()));
    std::string text = std::move(*taken);
    texts.erase(taken);
    return text;
}

std::vector<std::string> numbered(std::string_view name, int count) {
    std::vector<std::string> texts;
    for (int i = 1; i <= count; ++i) texts.push_back(std::string(name) + std::to_string(i));
    return texts;
}

}  // namespace

void LocalPushService::sendNotification(const std::string& textId, double time, int id) {
    const std::int64_t seconds = wholeSeconds(time);
    base::log("push_android_bug", LogLevel::LOG, fmt::format("{:%F %T}", loop::localDate(seconds)), textId, id);
    pushNotifications_->send(Strings::getString("android_" + textId), static_cast<double>(seconds),
                             Strings::getString("android_title_" + textId), 0, id);
}

void LocalPushService::plan(const std::string& textId, double time, int id) {
    // An unknown time given as NaN fails this comparison as well and is dropped.
    if (time > serverTime_->getServerTime()) sendNotification(textId, time, id);
}

void LocalPushService::cancel(std::initializer_list<int> ids) {
    for (const int id : ids) pushNotifications_->cancelLocalNotification(id);
}

void LocalPushService::updateInstallPushes() {
    cancel({INSTALL_24, INSTALL_48});
    auto first = numbered("push_install_24_text_", 3), second = numbered("push_install_48_text_", 3);
    plan(takeAny(first), dataModel_->created + ONE_DAY, INSTALL_24);
    plan(takeAny(second), dataModel_->created + 2 * ONE_DAY, INSTALL_48);
}

void LocalPushService::updateDailyBonusPush() {
    cancel({DAILY_BONUS, DAILY_BONUS + 1, DAILY_BONUS + 2});
    const auto& bonus = dataModel_->dailyBonusVO();
    // Stands after the cancel, so a player without a bonus or outside the split also loses the
    // reminders planned earlier.
    if (!bonus || !dataModel_->isInSplit(Splits::DAILY_BONUS_TIME, 2)) return;
    std::vector<std::string> texts = bonus->pushTexts;
    // Two texts give reminders for two days, since each day uses one up.
    for (int day = 0; day < REMINDED_DAYS && !texts.empty(); ++day)
        plan(takeAny(texts), bonus->time + day * ONE_DAY, DAILY_BONUS + day);
}

void LocalPushService::updateVipPush() {
    cancel({VIP_BONUS, VIP_BONUS + 1, VIP_BONUS + 2});
    constexpr std::string_view NAME = "local_push_notification_push_text_";
    auto texts = numbered(NAME, 6);
    for (int day = 0; day < REMINDED_DAYS; ++day) {
        // The text depends on how much VIP time is left at the moment of the reminder. With 2.5
        // days left at the first bonus, day 0 takes one of texts 1 to 6, day 1 has 1.5 days left
        // and takes text 7, and day 2 has 0.5 left and takes text 8.
        const double time = dataModel_->vipNextBonus + day * ONE_DAY, left = dataModel_->vipExpiration - time;
        if (!(left > 0)) return;
        if (day == 0)
            base::log("push_errors", LogLevel::LOG, "next vip bonus",
                      fmt::format("{:%F %T} UTC", fmt::gmtime(wholeSeconds(time))));
        const std::string last = std::string(NAME) + (left > ONE_DAY ? "7" : "8");
        plan(left > 2 * ONE_DAY ? takeAny(texts) : last, time, VIP_BONUS + day);
    }
}

}  // namespace poker
