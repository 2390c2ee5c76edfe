/*
 * Sorts requests by their path. Silenced paths get no answer, uploads go to reports_ together with
 * their promise, and answerTo deals with the rest before request returns. It tries the table of
 * doors first, then the setting that makes calls fail, and hands what remains to the Api. Whatever
 * changes the casino from here passes through its act or set, so a failed call leaves nothing half
 * written.
 */
#include "backend/Doors.h"

#include "backend/api/Device.h"
#include "backend/transport/Listeners.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace backend {

namespace {

constexpr std::string_view REPORTS = "errors/log/";

// The game signs its calls with the salt of the deployment that both sides read.
std::string signingSalt(const Settings& settings) {
    // Without a deployment setting the file in the game's package is used. If it cannot be read or
    // has no salt, the exception ends the construction of Doors.
    const std::string path = settings.text("deployment");
    const std::string file = path.empty() ? files::path(files::Folder::PACKAGE) + "/assets/deployment.json" : path;
    const auto deployment = Value::tryParse(files::read(file).value_or(""));
    const std::string* salt = deployment ? (*deployment)["signing_salt"].asText() : nullptr;
    if (!salt) throw std::runtime_error("No signing_salt in " + file);
    return *salt;
}

// Stands for all web pages that the club does not have.
std::string webPage() { return files::inside(files::Folder::PACKAGE, "backend/page.html"); }

net::HttpAnswer json(const Value& value) { return {.body = value.write()}; }

}  // namespace

// What an address begins with, and who answers to the rest of it.
struct Doors::Door {
    std::string_view begin;
    net::HttpAnswer (*open)(Doors& doors, const std::string& rest, const net::HttpRequest& request);
};

// casino_ is also declared first in the class, which decides the order: the other members are
// built from its settings.
Doors::Doors(const Value& settings)
    : casino_(make<Casino>(settings)),
      content_(casino_->settings),
      reports_(make<Reports>(casino_->settings)),
      api_(*casino_, signingSalt(casino_->settings)) {}

void Doors::connected(int, const Ref<net::Peer>& peer) { casino_->links.connected(peer); }

void Doors::request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) {
    const std::string path(plainPath(request.path));
    const auto& silent = casino_->settings["http.silent"].items();
    // The whole path has to match. The promise is never completed, so the caller waits until he
    // gives up. Uploads can be silenced too, because this comes before them.
    if (std::ranges::count(silent, Value(path))) return;
    if (path.starts_with(Reports::UPLOAD)) return reports_->store(request, answer);
    // Stands when answerTo throws, since the assignment inside guard is then never made.
    net::HttpAnswer result{.status = 500};
    loop::Loop::current().guard([&] { result = answerTo(path, request); });
    answer->complete(result);
}

std::string Doors::fileOf(std::string_view path) const {
    const std::string_view plain = plainPath(path);
    // An unknown report gives an empty name, and the web page takes its place.
    const std::string report = plain.starts_with(REPORTS) ? reports_->fileOf(plain.substr(REPORTS.size())) : "";
    return report.empty() ? webPage() : report;
}

net::HttpAnswer Doors::hear(std::string_view service, const net::HttpRequest& request) const {
    const auto form = readForm(request.body);
    if (!form) return {.status = 400};
    Value content = Value::map();
    for (const auto& [name, value] : *form) content.set(name, value);
    casino_->heard.write(service, content);
    return json("ok");
}

net::HttpAnswer Doors::answerTo(const std::string& path, const net::HttpRequest& request) {
    // The first door whose beginning matches gets what follows it: "cdn/cards/a.png" opens the
    // first one with "cards/a.png". The lambdas capture nothing, so they turn into plain function
    // pointers and the table can be constexpr.
    static constexpr Door DOORS[]{
        {"cdn/",
         [](Doors& doors, const std::string& rest, const net::HttpRequest&) { return doors.content_.get(rest); }},
        {REPORTS, [](Doors& doors, const std::string& rest,
                     const net::HttpRequest& request) { return doors.reports_->get(rest, request.address); }},
        {"helper/getCdn",
         [](Doors& doors, const std::string&, const net::HttpRequest&) {
             return json(Value::map({{"response", Value::map({{"url", doors.casino_->address("cdn")}})}}));
         }},
        {"device/",
         [](Doors& doors, const std::string& service, const net::HttpRequest& request) {
             const auto form = readForm(request.body);
             if (!form) return net::HttpAnswer{.status = 400};
             Value answer;
             // The answer is written as JSON only after act has returned. If the transaction
             // fails, the exception passes on to request, which answers 500.
             doors.casino_->act([&] { answer = answerDevice(*doors.casino_, service, *form, request.address); });
             return json(answer);
         }},
        {"support",
         [](Doors&, const std::string&, const net::HttpRequest&) {
             return net::HttpAnswer{.body = files::read(webPage()).value_or(""), .contentType = "text/html"};
         }},
        {"log/", [](Doors& doors, const std::string&,
                    const net::HttpRequest& request) { return doors.hear("event log", request); }},
        {"vendor/", [](Doors& doors, const std::string&,
                       const net::HttpRequest& request) { return doors.hear("vendor", request); }},
        {"track/", [](Doors& doors, const std::string&,
                      const net::HttpRequest& request) { return doors.hear("opened message", request); }},
    };
    for (const Door& door : DOORS)
        if (path.starts_with(door.begin)) return door.open(*this, path.substr(door.begin.size()), request);

    // Counts only calls that no door has taken. With fail_next at 2, two calls get http.status
    // while the number falls to 1 and then 0; the third reaches the Api.
    if (const double fails = casino_->settings.number("http.fail_next"); fails >= 1) {
        casino_->set(Value::map({{"http", Value::map({{"fail_next", fails - 1}})}}));
        return {static_cast<int>(casino_->settings.number("http.status")), "", "text/plain"};
    }
    return api_.request(path, request.body, request.address);
}

}  // namespace backend
