/*
 * Tells a player the service notice and offers a popup with a reward, once for each notice id.
 * addNotices puts both into the login answer; display pays for the popup when the game sends its
 * id back, and notes that id in the account's "notices", which ends the offer.
 */
#include "backend/api/Notices.h"

#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "backend/api/Season.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

// What a setting or the season wants to tell; missing when there is nothing. Each season has an id of its own.
Value popupOf(const Casino& casino) {
    static const Value popup = dataFile("notice.json");
    if (casino.settings.flag("notice_popup")) return popup;
    const Season season = seasonOf(casino);
    if (!season.hasNotice) return {};
    // The deep copy keeps the season's id out of the static popup, which all calls share.
    return popup.deepCopy().set("noticeId", season.name + "_" + std::to_string(season.from));
}

bool isNew(const Account& account, const Value& popup) {
    return popup.isMap() && !std::ranges::count(account["notices"].items(), popup["noticeId"]);
}

void display(Call& call) {
    const Value popup = popupOf(call.casino);
    // Any id but that of the current, still new popup is ignored without a refusal. The id is
    // noted before the rewards, so a repeated call ends here.
    if (!isNew(call.me, popup) || !(call.fields["noticeId"] == popup["noticeId"])) return;
    call.me.edit("notices", Value::list()).add(popup["noticeId"]);
    for (const std::string_view product : {"chips", "spins"})
        reward(call.casino, call.me, product, base::real(popup, product));
}

void sitIn(Call& call) {
    // Only checks and changes nothing: the table must exist and its kind must be the given
    // manager.
    const Croupier* table = call.casino.floor.find(call.text("croupier"));
    if (!call.me.flag("isDev") || !table || table->kind.id != call.text("manager"))
        throw Refusal("Only for developers.");
}

}  // namespace

Paths noticePaths() {
    static constexpr Path PATHS[]{
        {"notice/displayNotice", display, true},
        {"cheat/sitin", sitIn},
    };
    return PATHS;
}

void addNotices(Call& call) {
    const Settings& settings = call.casino.settings;
    if (const std::string text = settings.text("service_notice"); !text.empty())
        call.answer.set("notice", Value::map({{"disable", true}, {"message", text}}));
    if (const Value popup = popupOf(call.casino); isNew(call.me, popup)) call.answer.set("noticePopup", popup);
}

}  // namespace backend
