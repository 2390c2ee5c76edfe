#include "backend/api/Notices.h"

#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

const Value& popup() {
    static const Value popup = dataFile("notice.json");
    return popup;
}

bool isNew(const Account& account) { return !std::ranges::count(account["notices"].items(), popup()["noticeId"]); }

void display(Call& call) {
    const bool isShown = call.casino.settings.flag("notice_popup") && call.fields["noticeId"] == popup()["noticeId"];
    if (!isShown || !isNew(call.me)) return;
    Value seen = call.me["notices"];
    call.me.set("notices", seen.add(popup()["noticeId"]));
    for (const std::string_view product : {"chips", "spins"})
        reward(call.casino, call.me, product, base::real(popup(), product));
}

void sitIn(Call& call) {
    const Croupier* table = call.casino.floor.find(call.text("croupier"));
    if (!call.me.flag("isDev") || !table || table->kind.id != call.text("manager"))
        throw Refusal("Only for developers.");
}

constexpr Path PATHS[]{
    {"notice/displayNotice", display, true},
    {"cheat/sitin", sitIn},
};

}  // namespace

Paths noticePaths() { return PATHS; }

void addNotices(Call& call) {
    const Settings& settings = call.casino.settings;
    if (const std::string text = settings.text("service_notice"); !text.empty())
        call.answer.set("notice", Value::map({{"disable", true}, {"message", text}}));
    if (settings.flag("notice_popup") && isNew(call.me)) call.answer.set("noticePopup", popup());
}

}  // namespace backend
