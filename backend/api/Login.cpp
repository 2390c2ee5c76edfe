#include "backend/api/Login.h"

#include "backend/accounts/People.h"
#include "backend/api/Paths.h"
#include "backend/api/Profile.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

std::string deviceOf(const Value& fields) {
    return base::text(base::mapInText(fields, "deviceInfo"), "UID").value_or("");
}

void signIn(Call& call) {
    call.me.add("login_count", 1);
    call.answer.set("userId", call.me.id).set("sessionkey", call.casino.sessions.newKey(call.me.id));
    call.tellUser({"id", "login_count"});
}

void getLoginData(Call& call) {
    Casino& casino = call.casino;
    const Account& me = call.me;
    Value& answer = call.answer = Value::map();
    answer.merge(casino.catalogue);  // its lists are shared, its maps of the player are replaced

    const std::string key = call.text("sessionkey");
    answer.set("userId", me.id);
    answer.set("sessionkey", casino.sessions.isValid(me.id, key) ? key : casino.sessions.newKey(me.id));
    Value user = Value::map(), profile = Value::map();
    for (const auto& [name, value] : casino.catalogue["user"].entries()) user.set(name, me[name]);
    for (const auto& [name, value] : casino.catalogue["profile"].entries()) profile.set(name, me[name]);
    user.set("chips", casino.book.balance(me.id)).set("password", casino.sessions.newPassword(me.id));
    answer.set("user", user).set("profile", profile.set("photo", photoOf(casino, me)));
    answer.set("split", casino.settings["split"]).set("support", casino.address("support?form=1"));
}

constexpr Path PATHS[]{
    {"auth/login", signIn, true},
    {"user/getLoginData", getLoginData},
};

}  // namespace

Account& whoSignsIn(Casino& casino, const Value& fields, Account* signedIn) {
    if (signedIn && signedIn->flag("guest")) return *signedIn;
    const std::string device = deviceOf(fields);
    Account* known = casino.accounts.find(base::text(fields, "userId").value_or(""));
    const bool isHis = known && known->flag("guest") && !device.empty() && known->text("device") == device;
    return isHis ? *known : newGuest(casino, device);
}

Paths loginPaths() { return PATHS; }

}  // namespace backend
