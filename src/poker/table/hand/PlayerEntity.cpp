/*
 * Keeps one player's state and turns its changes into events: setState raises CHANGE_STATE_EVENT,
 * while pictures, level and bracelet raise CHANGE. setProfile starts the loading of pictures,
 * which come back later through onPhoto and onGiftPicture. startTimeoutToAct starts the timer to
 * act, update drives it, and its progress returns to onActionProgress. PlayerPool uses players
 * again, so reset has to cut off what is still pending for the former one.
 */
#include "poker/table/hand/PlayerEntity.h"

#include "platform/base/Changes.h"
#include "platform/base/Log.h"
#include "platform/net/PictureLoader.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/server/protocol/Names.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/hand/TimeoutEntity.h"

namespace poker {

PlayerEntity::PlayerEntity() : actionTimeoutTimer_(make<TimeoutEntity>()) {
    actionTimeoutTimer_->addEventListener(TimeoutEntity::TIMEOUT_PROGRESS, on(this, &PlayerEntity::onActionProgress));
}

PlayerEntity::~PlayerEntity() { giftCheck_.cancel(); }

void PlayerEntity::setState(std::string_view state) {
    if (state_ == state) return;
    state_ = state;
    // The timer is ended before the event goes out, so listeners react after it.
    if (state_ == UNDEFINED_STATE || state_ == PLAY_WAIT_ACTION_STATE) actionTimeoutTimer_->end();
    emit(CHANGE_STATE_EVENT);
}

void PlayerEntity::setProfile(const Value& profile) {
    // Compared before profile_ is overwritten. With the same photo the old icon stays while it is
    // loaded again.
    if (!(profile["photo"] == profile_["photo"])) icon_ = nullptr;  // until the new one is here
    profile_ = profile;
    if (!profile_.isMap()) return;
    if (const Text name = base::text(profile_, "first_name")) name_ = name;
    // A profile without this field leaves the earlier expiry in force.
    if (base::flag(profile_, "vipExpiration")) vipExpiration_ = base::real(profile_, "vipExpiration");
    if (const Text photo = base::text(profile_, "photo")) loader_->loadImage(*photo, on(this, &PlayerEntity::onPhoto));
    if (const Value& gift = profile_["gift"]; gift.isMap()) {
        setGift(parseTableGift(gift));
        base::log("gifts_show_error", LogLevel::LOG, "set profile gift", id, gift_->id.value_or(""));
    }
    setShowBracelet(base::flag(profile_, "display_bracelets") && base::real(profile_, "bracelets") > 0);
    setLevel(base::real(profile_, "level"));
}

void PlayerEntity::setHole(const Cards& cards) {
    hole_ = cards;
    if (cards.size() != 2) return;
    card1 = cards[0];
    card2 = cards[1];
}

void PlayerEntity::setGift(const Ref<const TableGiftVO>& gift) {
    gift_ = gift;
    // A disabled or expired gift is kept in gift_, but no picture is loaded for it.
    if (gift_ && gift_->enable && !(serverTime_->getServerTime() > static_cast<double>(gift_->lifeTime)))
        loader_->loadImage(inject<UrlFactory>()->getGiftImageUrl(gift_->id.value_or("")),
                           on(this, &PlayerEntity::onGiftPicture));
}

void PlayerEntity::setShowBracelet(bool isShown) {
    if (changes(showBracelet_, isShown)) emit(CHANGE);
}

void PlayerEntity::setLevel(double level) {
    const double old = std::exchange(level_, level);
    // NaN differs from itself, so without the second test setting NaN twice would raise CHANGE
    // though nothing changed.
    if (old != level && !(std::isnan(old) && std::isnan(level))) emit(CHANGE);
}

Text PlayerEntity::userId() const { return base::text(profile_, "id"); }
Text PlayerEntity::socId() const { return base::text(profile_, "socId"); }
bool PlayerEntity::isVip() const { return vipExpiration_ - serverTime_->getServerTime() >= 0; }
bool PlayerEntity::isFold() const { return status == ZrPlayerStatus::FOLD; }
bool PlayerEntity::smallBlind() const { return pos == ZrPlayerPosition::SMALL_BLIND; }
bool PlayerEntity::bigBlind() const { return pos == ZrPlayerPosition::BIG_BLIND; }
bool PlayerEntity::isPlay() const { return isWaitAction() || isActionTimeout(); }

void PlayerEntity::update() {
    if (isActionTimeout()) actionTimeoutTimer_->update();
}

void PlayerEntity::startTimeoutToAct(double timeToAct) {
    // Takes the full time from setActionTimeout, so that must be set first. If the player is in
    // this state already, the timer starts anew but setState raises nothing.
    actionTimeoutTimer_->beginWith(actionTimeout_, timeToAct);
    setState(PLAY_ACTION_TIMEOUT_STATE);
}

void PlayerEntity::sitout(double timeout) {
    sitoutTimeout_ = timeout;
    setState(SITOUT_STATE);
}

void PlayerEntity::back() { setState(PLAY_NO_GAME_STATE); }

void PlayerEntity::reset() {
    // Without this, a picture requested for the former player could arrive later and land on the
    // next one.
    loader_->removeLoadImageHandlerForAllUrls(on(this, &PlayerEntity::onPhoto));
    loader_->removeLoadImageHandlerForAllUrls(on(this, &PlayerEntity::onGiftPicture));
    giftCheck_.cancel();
    actionTimeoutTimer_->end();
    removeEventListeners();
    // Assigns the PlayerFields part alone: the timer, its subscription from the constructor and
    // the injected services stay.
    static_cast<PlayerFields&>(*this) = {};
}

Ref<PlayerEntity> PlayerPool::create() {
    // A use count of one means that only the pool holds him.
    const auto free = std::ranges::find(players_, 1, &Ref<PlayerEntity>::use_count);
    if (free == players_.end()) return players_.emplace_back(make<PlayerEntity>());
    // This copy keeps him alive through erase. At the back of the queue he is the last to be
    // considered next time.
    const Ref<PlayerEntity> player = *free;
    players_.erase(free);
    players_.push_back(player);
    player->reset();
    return player;
}

void PlayerEntity::onActionProgress(double progress) {
    // With 20 seconds to act, the window opens after 1 - 0.5 / 20 = 0.975 and closes before 1.
    if (isYou() && isActionTimeout() && progress < 1 && progress > 1 - BEFORE_TIMEOUT_IN_SECONDS / actionTimeout_)
        Context::eventDispatcher().emit(GlobalEvents::AUTO_RESIZE_EVENT_TIMEOUT);
}

void PlayerEntity::onPhoto(const Any& photo) {
    icon_ = net::pictureOf(photo);
    emit(CHANGE);
}

void PlayerEntity::onGiftPicture(const Any& picture) {
    giftIcon_ = net::pictureOf(picture);
    emit(CHANGE);
    giftCheck_.every(1000, on(this, &PlayerEntity::checkGift));
}

void PlayerEntity::checkGift() {
    // gift_ itself outlives its time; just the picture goes.
    if (!gift_ || !(serverTime_->getServerTime() > static_cast<double>(gift_->lifeTime))) return;
    loader_->removeLoadImageHandlerForAllUrls(on(this, &PlayerEntity::onGiftPicture));
    giftCheck_.cancel();
    giftIcon_ = nullptr;
    emit(CHANGE);
}

}  // namespace poker
