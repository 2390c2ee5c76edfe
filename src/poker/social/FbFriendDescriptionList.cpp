/*
 * Gives each friend who can be invited one description, made when first asked for and kept by
 * social id. The list id only serves to find the social id, and a request normally also schedules
 * the loading of those that follow.
 */
#include "poker/social/FbFriendDescriptionList.h"

#include "platform/loop/Loop.h"

namespace poker {

std::vector<int> FbFriendDescriptionList::friendsList() const {
    std::vector<int> listIds(friendsIdList().size());
    std::iota(listIds.begin(), listIds.end(), 0);
    return listIds;
}

Ref<FbFriendDescription> FbFriendDescriptionList::getDescription(int listId, bool needLoad) {
    if (listId < 0 || listId >= std::ssize(friendsIdList())) return nullptr;
    const std::string& socId = friendsIdList()[listId];
    Ref<FbFriendDescription>& description = descriptions_[socId];
    if (!description) {
        description = make<FbFriendDescription>(socId);
        description->loadUserInfo();
    }
    // Put off to the loop, so the caller has his own description before the others are begun.
    if (needLoad) loop::after(1, on(this, &FbFriendDescriptionList::loadAhead).with(listId));
    return description;
}

void FbFriendDescriptionList::loadAhead(int listId) {
    // From list id 5 this takes 6 to 105, or stops at the first id past the end, where
    // getDescription() gives null. Passing false keeps each of them from loading ahead in turn.
    for (int next = listId + 1; next <= listId + 100 && getDescription(next, false); ++next) {}
}

}  // namespace poker
