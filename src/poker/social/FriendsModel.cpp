/*
 * Keeps every friend in the full list and in one of the two partial lists. Duplicates are not
 * checked here: a uid added twice stands twice.
 */
#include "poker/social/FriendsModel.h"

namespace poker {

void FriendsModel::addFriend(const std::string& uid, bool hasApp) {
    friends_.push_back(uid);
    (hasApp ? appFriends_ : notAppFriends_).push_back(uid);
}

void FriendsModel::reInit() {
    for (auto* list : {&friends_, &appFriends_, &notAppFriends_}) list->clear();
}

}  // namespace poker
