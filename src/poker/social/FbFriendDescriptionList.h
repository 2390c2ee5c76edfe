// The friends whom the player can invite. They are known by their place in the list, the list id.
#pragma once

#include "poker/social/FbFriendDescription.h"
#include "poker/social/FriendsModel.h"

namespace poker {

class FbFriendDescriptionList : public Object {
public:
    std::vector<int> friendsList() const;  // all list ids
    const std::vector<std::string>& friendsIdList() const {
        return friendsModel_->notAppFriends();
    }  // their social ids

    // None for an id that is not in the list. Who scrolls also wants the next ones: they are loaded ahead.
    Ref<FbFriendDescription> getDescription(int listId, bool needLoad = true);

private:
    void loadAhead(int listId);

    std::map<std::string, Ref<FbFriendDescription>, std::less<>> descriptions_;  // by social id
    Inject<FriendsModel> friendsModel_;
};

}  // namespace poker
