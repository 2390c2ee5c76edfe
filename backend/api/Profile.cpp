#include "backend/api/Profile.h"

#include "backend/api/Paths.h"

namespace backend {

namespace {

void getPoints(Call& call) { call.tellUser({"points", "level", "status_points", "chips"}); }

void setFlashParams(Call& call) {
    Value flags = call.me["flash_params"];
    flags.merge(call.fields["values"]);
    call.me.set("flash_params", flags);
}

constexpr Path PATHS[]{
    {"user/getPoints", getPoints},
    {"user/setFlashParams", setFlashParams},
};

}  // namespace

std::string photoOf(const Casino& casino, const Account& account) {
    return casino.address("cdn/poker-global/avatar/pka_" + account.text("avatar") + ".png");
}

Value publicProfile(const Casino& casino, const Account& account) {
    Value profile = Value::map({{"id", account.id}, {"photo", photoOf(casino, account)}});
    for (const std::string_view key : {"first_name", "level", "vipExpiration", "display_bracelets", "bracelets"})
        profile.set(key, account[key]);
    return profile.set("socId", account.text("socId"));
}

Paths profilePaths() { return PATHS; }

}  // namespace backend
