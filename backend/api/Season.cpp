/*
 * Turns a second into the season that holds it, with its bounds, event and look. The day is
 * matched against the calendar's rows in their order, and an ordinary week is cut short where a
 * row borders on it. The setting "season" replaces this search with one named row. Spans count
 * whole days, both ends included, until seasonOf turns them into seconds.
 */
#include "backend/api/Season.h"

#include "backend/Casino.h"
#include "platform/base/Convert.h"
#include "platform/base/Numbers.h"

namespace backend {

namespace {

using namespace std::chrono;

struct Days {
    sys_days from, to;  // the first and the last one

    bool hold(sys_days day) const { return from <= day && day <= to; }
};

// Read at the first call and kept to the end of the program, so pointers to its rows stay valid.
const Value& calendar() {
    static const Value calendar = dataFile("calendar.json");
    return calendar;
}

// The Sunday after the first full moon of spring, by the tables of the church (for the years 1900 to 2199).
sys_days easterOf(year year) {
    const int golden = static_cast<int>(year) % 19, moon = (19 * golden + 24) % 30;
    const bool isLate = moon == 29 || (moon == 28 && golden > 10);
    // The day after the full moon, so a moon on a Sunday moves on a whole week. In 2024 golden is
    // 10 and moon 4: next is Tuesday, 26 March, and Easter 31 March.
    const sys_days next = sys_days(year / March / 22) + days(moon - isLate);
    return next + (Sunday - weekday(next));
}

sys_days dayOf(year year, const Value& text) {  // "12-28"
    const std::string date = base::linkText(text);
    const auto number = [&](std::size_t at) { return static_cast<unsigned>(base::toNumber(date.substr(at, 2))); };
    return year / month(number(0)) / day(number(3));
}

// A row that turns the year belongs to the one in which it begins.
std::optional<Days> daysOf(const Value& row, year year) {
    if (static_cast<int>(year) % std::max(1, base::integer(row, "everyYears"))) return std::nullopt;
    if (row.has("fromEaster")) {
        const sys_days easter = easterOf(year);
        return Days{easter + days(base::integer(row, "fromEaster")), easter + days(base::integer(row, "toEaster"))};
    }
    const Days found{dayOf(year, row["from"]), dayOf(year, row["to"])};
    // A row from 12-28 to 01-03 ends before it begins, so its end moves into the next year.
    return found.to < found.from ? Days{found.from, dayOf(year + years(1), row["to"])} : found;
}

struct Found {
    const Value* row = nullptr;  // none in an ordinary week
    Days days = {};
};

Found rowOf(sys_days day) {
    const year thisYear = year_month_day(day).year();
    // Last year's start is tried too, as 2 January may lie in a row that began in December.
    for (const Value& row : calendar()["rows"].items())
        for (const year begun : {thisYear, thisYear - years(1)})
            if (const auto days = daysOf(row, begun); days && days->hold(day)) return {&row, *days};
    return {};
}

// Runs again and again, for as long as it does in the year.
Found rowNamed(std::string_view name, sys_days day) {
    for (const Value& row : calendar()["rows"].items()) {
        if (!(row["name"] == Value(name))) continue;
        std::optional<Days> own;
        // Goes back to the latest year that has the row: with everyYears 4, 2026 leads to 2024.
        for (year year = year_month_day(day).year(); !own; --year) own = daysOf(row, year);
        const days length = own->to - own->from;
        // Cuts the days since 1970 into spans of the row's length, without gaps. For seven days,
        // day 20000 leaves 1, so its span is 19999 to 20005.
        const sys_days from = day - day.time_since_epoch() % (length + days(1));
        return {&row, {from, from + length}};
    }
    return {};
}

sys_days mondayOf(sys_days day) { return day - (weekday(day) - Monday); }

// From Monday to Sunday, as far as no row has these days.
Days weekOf(sys_days day) {
    // The day itself must have no row, since only its neighbours are asked. Before a row that
    // begins on Friday, a Wednesday gets Monday to Thursday.
    Days week{day, day};
    while (week.from > mondayOf(day) && !rowOf(week.from - days(1)).row) week.from -= days(1);
    while (week.to < mondayOf(day) + days(6) && !rowOf(week.to + days(1)).row) week.to += days(1);
    return week;
}

const Value& eventOfWeek(sys_days day) {
    const auto& events = calendar()["weeks"].items();
    // Each Monday raises the quotient by one. The list must not be empty, or the remainder would
    // divide by zero.
    return events[static_cast<std::size_t>(mondayOf(day).time_since_epoch() / weeks(1)) % events.size()];
}

std::int64_t secondsOf(sys_days day) { return sys_seconds(day).time_since_epoch().count(); }

}  // namespace

Season seasonOf(const Settings& settings, std::int64_t time) {
    const std::string wanted = settings.text("season");
    const auto today = floor<days>(sys_seconds(seconds(time)));
    const auto [row, found] = wanted.empty() ? rowOf(today) : rowNamed(wanted, today);
    if (!row && !wanted.empty()) return {};
    const Days days = row ? found : weekOf(today);
    // The first day picks the event, so a row over several weeks keeps the same one.
    const Value& event = row && row->has("event") ? (*row)["event"] : eventOfWeek(days.from);
    // The end is the midnight after the last day, so a single day spans 86400 seconds.
    Season season{.event = {base::text(event, "type").value_or(""), base::text(event, "view").value_or("")},
                  .from = secondsOf(days.from),
                  .to = secondsOf(days.to + std::chrono::days(1))};
    if (!row) return season;
    season.name = base::linkText(*row, "name");
    season.hasPuzzles = base::flag(*row, "puzzles");
    season.doublesSlot = base::flag(*row, "doublesSlot");
    season.hasNotice = base::flag(*row, "notice");
    if (row->has("look")) season.look = (*row)["look"];
    return season;
}

Season seasonOf(const Casino& casino) { return seasonOf(casino.settings, casino.time()); }

bool isNewcomer(const Casino& casino, const Account& account) {
    return account.number("days_in") <= 2 && casino.settings.text("season").empty();
}

}  // namespace backend
