/*
 * Turns a profile from the server into the texts and flags that a row shows, and fetches the photo
 * when it is a new one. It also decides what the row's button does and supplies the keys by which
 * lists are sorted. New data, a loaded photo and a sent or expired note each raise the change
 * event.
 */
#include "poker/social/friends/FriendDescription.h"

#include "platform/base/Numbers.h"
#include "platform/gpu/bitmap/Bitmap.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double NOTE_TIME = 5000;

// NaN counts as zero. Left in a sort key it would break the ordering, as it compares false with
// everything.
double orZero(double number) { return std::isnan(number) ? 0 : number; }

}  // namespace

std::string blindsOf(const ManagerVO& table) {
    return numberToSmartFormat(table.bigBlind / 2) + " / " + numberToSmartFormat(table.bigBlind);
}

std::string playersOf(const ManagerVO& table, double players) {
    return numberToString(orZero(players)) + " / " + numberToString(table.numSeats);
}

void FriendDescription::setFriendProfileVO(const Ref<const FriendProfileVO>& profile, double serverTime) {
    // Must be compared before profile_ is replaced, or the photo would never seem new.
    const bool hasNewPhoto = profile->photo != profile_->photo;
    profile_ = profile;
    name = profile->firstName;
    stack = numberToSmartFormat(orZero(profile->chips));
    managerVO = profile->manager.empty() ? nullptr : managers_->getManagerById(profile->manager);
    blinds = managerVO ? blindsOf(*managerVO) : "-";
    players = managerVO ? playersOf(*managerVO, profile->numPlayers) : "-";
    // The later of the two times counts: at 1000, with 400 and 700, he was here 300 seconds ago.
    // If one of them is NaN, fmax takes the other.
    lastTimeAgo = base::toInt32(serverTime - std::fmax(profile->lastGame, profile->lastLog));
    canSendGift = profile->giftNextSend < serverTime;
    vipActive = profile->vipExpiration > serverTime;
    changed();
    if (!hasNewPhoto) return;
    const Handler waiting = on(this, &FriendDescription::setPhoto);
    loader_->removeLoadImageHandlerForAllUrls(waiting);  // an older one may still be on its way
    loader_->loadImage(profile->photo, waiting);
}

void FriendDescription::setPhoto(const Ref<Picture>& picture) {
    photo = picture;
    changed();
}

FriendAction FriendDescription::action() const {
    // Somebody not yet confirmed also gets DELETE, which is how his request is turned down.
    if (isDeleting || !isConfirmed()) return FriendAction::DELETE;
    return isAtTable() ? FriendAction::JOIN : FriendAction::INVITE;
}

void FriendDescription::send(Sent& sent) {
    sent.isSent = true;
    // isSent stays set, while the note lasts only as long as the timer runs. The change at its end
    // makes the row drop the note.
    sent.note.after(NOTE_TIME, on(this, &FriendDescription::changed));
    changed();
}

// Tuples compare from left to right and the smaller comes first, so flags are negated where true
// should lead. Of two friends online who are otherwise equal, a big blind of 200 gives -200 and
// stands before -100.
FriendDescription::Order FriendDescription::order() const {
    const bool isOnline = profile_->online;
    const double blind = managerVO ? orZero(managerVO->bigBlind) : 0;
    return {profile_->statusFriend, !isOnline, isOnline ? placeOrder() : 0, !vipActive,
            isOnline ? -blind : lastTimeAgo};
}

std::pair<bool, double> FriendDescription::wealthOrder() const { return {!vipActive, -orZero(profile_->chips)}; }

}  // namespace poker
