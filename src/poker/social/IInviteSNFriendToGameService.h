// Invites friends of the social network who do not play yet. This one knows none.
#pragma once

#include "platform/base/Handler.h"

namespace poker {

// Each kind of answer has one receiver, the last who asked.
struct IFbFriendDescription : Object {
    virtual std::string socId() const = 0;
    virtual void getName(const Handler& name) = 0;    // (first name, last name), at once when they are known
    virtual void getPhoto(const Handler& photo) = 0;  // Ref<Picture>
};

struct IInviteSNFriendToGameService : Object {
    virtual void sendRequests(const std::vector<std::string>& /*socIds*/) {}

    // The one who is suggested at the table.
    virtual Ref<IFbFriendDescription> fakeFbFriendDescription() const { return nullptr; }
    virtual bool hasFriends() const { return false; }  // who do not play yet
    virtual bool isCanShowFakeFriend() const { return false; }
    virtual void onShowFakeFriend() {}
    virtual void updateFakeUserParams() {}  // suggests another one
};

}  // namespace poker
