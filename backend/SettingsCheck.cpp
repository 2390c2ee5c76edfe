/*
 * Holds what somebody has set against settings.json, whose values show which keys exist and of
 * what kind each has to be. takeFaults walks both trees together, erases every entry that cannot
 * stand and describes it in a sentence; entries that pass are searched further down. What remains
 * can be merged, and the defaults fill the gaps.
 */
#include "backend/SettingsCheck.h"

#include "backend/Settings.h"
#include "backend/dealer/Card.h"
#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace backend {

namespace {

struct Bounds {
    std::string_view setting;
    double least, most;
};
// For numbers that have no bounds of their own below.
constexpr Bounds USUAL_BOUNDS{"", 0, 1e12};
constexpr Bounds BOUNDS[]{{"seed", 0, 9007199254740991}, {"listen.http", 1, 65535},         {"listen.link", 1, 65535},
                          {"http.status", 200, 599},     {"computer_players.filled", 0, 1}, {"event.progress", 0, 1}};

// None: any text.
std::vector<std::string> wordsFor(std::string_view setting) {
    if (setting == "store") return {"ask", "confirm", "cancel", "fail", "lose"};
    if (setting == "social") return {"ask", "sign_in", "cancel", "error"};
    if (setting == "computer_players.temper") return {"mixed", "tight", "loose", "calm", "bold"};
    if (setting != "season") return {};
    std::vector<std::string> seasons{"", "none"};
    const Value calendar = dataFile("calendar.json");
    for (const Value& row : calendar["rows"].items()) seasons.push_back(*row["name"].asText());
    return seasons;
}

std::string boundsFault(std::string_view setting, const Value& value) {
    const auto own = std::ranges::find(BOUNDS, setting, &Bounds::setting);
    const auto& [name, least, most] = own == std::end(BOUNDS) ? USUAL_BOUNDS : *own;
    // NAN fails both comparisons, so a value that is no number ends like 70000 for listen.http: "a
    // number from 1 to 65535".
    const double number = value.asNumber().value_or(NAN);
    if (least <= number && number <= most) return "";
    return "a number from " + base::numberText(least) + " to " + base::numberText(most);
}

std::string wordsFault(std::string_view setting, const Value& value) {
    const std::vector<std::string> words = wordsFor(setting);
    const std::string* text = value.asText();
    // An empty list of words accepts any text, but still no number or flag.
    if (text && (words.empty() || std::ranges::count(words, *text))) return "";
    return words.empty() ? "a text" : "one of \"" + base::join(words, "\", \"") + "\"";
}

// What it has to be; empty: it is that.
std::string faultIn(std::string_view setting, const Value& value, const Value& usual) {
    const auto isCard = [](const Value& card) { return card.asText() && cardOf(*card.asText()); };
    // The kind of the default picks the test, not the kind of the new value.
    if (usual.asFlag()) return value.asFlag() ? "" : "true or false";
    if (usual.asNumber()) return boundsFault(setting, value);
    if (usual.isText()) return wordsFault(setting, value);
    // Asked before the general test for lists, which does not look at the items.
    if (setting == "table.cards")
        return value.isList() && std::ranges::all_of(value.items(), isCard) ? "" : R"(a list of cards like "Ah")";
    if (usual.isList()) return value.isList() ? "" : "a list";
    // Only the event may be null instead of a group.
    const bool endsEvent = setting == "event" && value.isNull();
    return value.isMap() || endsEvent ? "" : "a group of settings";
}

void takeFaults(Value& changes, const Value& usual, const std::string& group, std::vector<std::string>& faults) {
    // Walks a copy of the entries, because erase below changes the map meanwhile.
    for (const auto& [key, value] : std::vector(changes.entries())) {
        const std::string name = "\"" + group + key + "\"";
        const std::string fault = usual.has(key) ? faultIn(group + key, value, usual[key]) : "";
        if (!usual.has(key)) faults.push_back("There is no setting " + name + ".");
        else if (!fault.empty()) faults.push_back(name + " must be " + fault + ", not " + value.write() + ".");
        else {
            // inner shares its map with value, so what is erased in it is gone from changes too.
            // The longer group makes a fault in chips below start read "start.chips".
            Value inner = value;
            takeFaults(inner, usual[key], group + key + ".", faults);
            continue;
        }
        changes.erase(key);
    }
}

}  // namespace

std::vector<std::string> takeFaults(Value& changes) {
    std::vector<std::string> faults;
    takeFaults(changes, dataFile("settings.json"), "", faults);
    return faults;
}

}  // namespace backend
