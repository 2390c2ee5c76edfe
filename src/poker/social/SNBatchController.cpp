/*
 * Loads the player's own info and the friends who play side by side, and all friends' info after
 * the latter. Results go into the shared models first and are then announced, so listeners can
 * look them up there. The run number lets these answers be dropped when initialize() has been
 * called again; getUidsInfo() works apart from the runs.
 */
#include "poker/social/SNBatchController.h"

namespace poker {

void SNBatchController::initialize() {
    ++run_;
    controller_->getUserInfo({mobileModel_->socId}, on(this, &SNBatchController::onOwnInfo).with(run_));
    controller_->getAppFriends(on(this, &SNBatchController::onAppFriends).with(run_));
}

void SNBatchController::complete(Step step) {
    if (std::exchange(steps_, steps_ | step) != ALL && steps_ == ALL) emit(INITIAL_SN_FINISHED);
}

void SNBatchController::onOwnInfo(const Records<UserSNInfoVO>& users, int run) {
    if (run != run_) return;
    // Without a user there is no GOT_USER_INFO, but the step still counts as done.
    if (!users.empty()) {
        users_->addUser(users.front());
        emit(GOT_USER_INFO, users.front());
    }
    complete(OWN_INFO);
}

void SNBatchController::onAppFriends(const std::vector<std::string>& uids, int run) {
    if (run != run_) return;
    for (const std::string& uid : uids) friendsModel_->addFriend(uid, true);
    emit(GOT_APP_FRIENDS, friendsModel_->appFriends());
    complete(APP_FRIENDS);
    // Asked only now because onFriendsInfo() takes whoever is not in the model yet for one who
    // does not play.
    controller_->getFriendsInfo(on(this, &SNBatchController::onFriendsInfo).with(run));
}

void SNBatchController::onFriendsInfo(const Records<UserSNInfoVO>& users, int run) {
    if (run != run_) return;
    for (const auto& user : users) {
        users_->addUser(user);
        // If A was added as an app friend and the answer holds A and B, A is left as he is and B
        // is added as one to invite.
        if (!friendsModel_->isFriend(user->uid)) friendsModel_->addFriend(user->uid, false);
    }
    emit(GOT_FRIENDS_INFO, friendsModel_->friends());
    complete(FRIENDS_INFO);
}

void SNBatchController::getUidsInfo(const std::vector<std::string>& uids, const Handler& done) {
    // No ids means no request: the handler is called before this method returns.
    if (uids.empty()) done();
    else controller_->getUserInfo(uids, on(this, &SNBatchController::onUidsInfo).with(done));
}

void SNBatchController::onUidsInfo(const Records<UserSNInfoVO>& users, Handler done) {
    for (const auto& user : users) users_->addUser(user);
    done();
}

}  // namespace poker
