// Two lists among the user's flags on the server: animations already seen, and players whose chat is muted.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Value.h"

namespace poker {

class FlashParamsService;

// It lies in the flags themselves, so that every reader sees a change at once.
class FlagList : public Object {
protected:
    explicit FlagList(std::string_view key) : key_(key) {}
    bool has(std::string_view entry) const;
    void add(const std::string& entry);  // both save also when nothing changes
    void remove(const std::string& entry);

private:
    Value list() const;
    void save();

    Inject<FlashParamsService> flashParams_;
    std::string_view key_;
};

struct NeedAnimationsModel : FlagList {
    NeedAnimationsModel() : FlagList("HAS_ANIMATED_LIST") {}
    bool hasAnimated(std::string_view animationId) const { return has(animationId); }
    void addAnimation(const std::string& animationId) { add(animationId); }
};

struct BansUsersModel : FlagList {
    BansUsersModel() : FlagList("USERS_BANS_LIST") {}
    bool userIsBanned(std::string_view userId) const { return has(userId); }
    void addUserToBan(const std::string& userId) { add(userId); }
    void removeUserFromBan(const std::string& userId) { remove(userId); }
};

}  // namespace poker
