/*
 * Answers at once for users in the model and gathers the other questions until the timer fires,
 * then asks for them together. Two askers for the same uid share one entry, so the id is sent once
 * and both are answered.
 */
#include "poker/social/UserSNInfoService.h"

namespace poker {

void UserSNInfoService::getUserSNInfo(std::string_view uid, const Handler& info) {
    if (uid.empty() || !info) throw std::invalid_argument("Parameter cannot be null.");
    if (const auto user = users_->getUser(uid)) return info(user);
    waiting_[std::string(uid)].add(info);
    // A running timer is not started anew, so further questions cannot put off the first one.
    if (!timer_.running()) timer_.after(1000, on(this, &UserSNInfoService::askForAll));
}

void UserSNInfoService::askForAll() {
    std::vector<std::string> uids;
    for (const auto& [uid, askers] : waiting_) uids.push_back(uid);
    // waiting_ is emptied as the request goes out; what is asked from then on belongs to the next
    // round.
    batch_->getUidsInfo(uids, on(this, &UserSNInfoService::onUsers).with(std::exchange(waiting_, {})));
}

void UserSNInfoService::onUsers(const Askers& askers) {
    for (const auto& [uid, infos] : askers)
        if (const auto user = users_->getUser(uid)) infos.dispatch(user);
}

}  // namespace poker
