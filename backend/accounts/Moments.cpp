/*
 * Finds noted times that lie further ahead than the casino could have set them and returns
 * corrected values for just these. Accounts::find writes the result back into the account.
 */
#include "backend/accounts/Moments.h"

#include "backend/Casino.h"
#include "backend/api/Slot.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

struct Moment {
    std::string_view name;       // a longer one begins with it
    double ahead = 0;            // seconds; what has happened is never ahead
    std::string_view part = {};  // of a map
    int unit = 1;                // in seconds
};
// Whatever sets one of these further ahead has to raise the limit here, or the time is cut short.
constexpr Moment MOMENTS[]{
    {"created"},
    {"prevlog"},
    {"lastlog"},
    {"last_game"},
    {"hourly_since"},
    {"helped"},
    {"asked_at"},
    {"invited_at"},
    {"jackpot", 0, "resetDate"},
    {"bonus_day", 0, {}, DAY},
    {"paid day", 0, {}, DAY},
    {"played elsewhere", 0, {}, DAY},
    {"table_gift", HOUR, "lifeTime"},
    {"vipNextBonus", DAY},
    {"next_step", 2 * DAY},
    {"next jackpot", LONGEST_JACKPOT},
    {"offer", OFFER_TIME, "end"},
};

}  // namespace

Value lateMoments(const Value& notes, double now) {
    Value late = Value::map();
    for (const auto& [name, note] : notes.entries())
        for (const Moment& moment : MOMENTS) {
            if (!name.starts_with(moment.name)) continue;
            // Counted in the unit of the note: with a DAY of 86400 seconds, 200000 gives day 2, so
            // a noted day 3 becomes 2.
            const double latest = std::floor((now + moment.ahead) / moment.unit);
            if (note.asNumber() > latest) late.set(name, latest);
            // The copy keeps the other fields and leaves the map in notes untouched.
            if (note[moment.part].asNumber() > latest) late.set(name, note.deepCopy().set(moment.part, latest));
        }
    return late;
}

}  // namespace backend
