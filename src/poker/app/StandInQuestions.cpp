/*
 * Turns a question from the device layer into a yes-or-no alert and passes the player's choice
 * back through the answer handler. start() has to run first, since it registers ask() as the
 * asker. The text of a purchase comes from the price the store system holds as wanted, not from
 * the question itself.
 */
#include "poker/app/StandInQuestions.h"

#include "platform/device/DeviceServer.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

// Products sold as a single thing, with the string key of each name. Chips and spins are absent
// because offer() counts them.
constexpr struct Ware {
    std::string_view product, name;
} WARES[] = {
    {"vip", "VIP_ACCOUNT"}, {"ticket", "bracelet_tournament_round_2"}, {"skip", "stars_journey_info_skip_button"}};

}  // namespace

void StandInQuestions::start() { device::setAsker(on(this, &StandInQuestions::ask)); }

void StandInQuestions::ask(const Value& question, const Handler& answer) {
    // A bundleId marks a purchase and is looked at first; then comes a request, and last the
    // general network question with a name.
    const bool isPurchase = question.has("bundleId");
    const auto word = [&](std::string_view key) { return base::text(question, key).value_or(""); };
    std::string text;
    if (isPurchase) text = offer();
    else if (question.has("request")) text = word("request") + "\n" + word("to");
    else text = poker::fill(Strings::getString("server_network_question"), word("name"));
    NativeAlert::show(Strings::getString(isPurchase ? "server_store" : "server_network"), text,
                      Strings::getString("language_alert_no"), answer.with(false),
                      Strings::getString("language_alert_yes"), answer.with(true));
}

std::string StandInQuestions::offer() const {
    const auto& price = storeSystem_->wanted();
    if (!price) return "";
    const std::string cost = moneyToString(price->price), product = price->product.value_or("");
    // A product that is neither counted nor listed in WARES is asked about by its cost alone,
    // followed by a question mark.
    if (product != "chips" && product != "spins") {
        const auto ware = std::ranges::find(WARES, product, &Ware::product);
        if (ware == std::end(WARES)) return cost + "?";
        return poker::fill(Strings::getString("server_store_question"), Strings::getString(ware->name), cost);
    }
    // The profit of a daily event is in percent and raises chips, not spins: a profit of 100 is
    // passed on as 1.
    const auto event = dataModel_->dailyEventVO();
    const bool hasMore = product == "chips" && event && event->profit > 0;
    const double amount = totalAmount(*price, hasMore ? event->profit / 100 : 0);
    return poker::fill(Strings::getString("server_store_question"),
                       numberToString(amount) + " " + Strings::getProductPlural(product, amount), cost);
}

}  // namespace poker
