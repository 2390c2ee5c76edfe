/*
 * Hands out seat views by player id and takes them back for reuse. On add, a view is chosen, shown
 * and bound to the player; remove undoes this and puts the view into the pool, except the user's
 * own, which you_ keeps. The sorted list is a snapshot, so it needs a new sort after an add.
 * Meanwhile a frame handler fades the timers.
 */
#include "poker/tableview/player/PlayerViewsManager.h"

namespace poker {

PlayerViewsManager::PlayerViewsManager() { loop::frame().add(on(this, &PlayerViewsManager::fadeTimers)); }

Ref<PlayerView> PlayerViewsManager::add(const Ref<PlayerEntity>& player) {
    Ref<PlayerView> view;
    if (player->isYou()) {
        if (!you_) you_ = make<PlayerYouView>();
        view = you_;
    } else if (pool_.empty()) {
        view = make<PlayerView>();
    } else {
        view = pool_.front();
        pool_.pop_front();
    }
    addChild(view);
    view->setModel(player);
    return views_[player->id] = view;
}

void PlayerViewsManager::remove(std::string_view id) {
    const auto found = views_.find(id);
    if (found == views_.end()) return;
    // Keeps the view alive while its entries are erased; it is disposed before it enters the pool.
    const Ref<PlayerView> view = found->second;
    views_.erase(found);
    std::erase(sorted_, view);
    view->removeFromParent();
    view->dispose();
    if (view != you_) pool_.push_back(view);
}

void PlayerViewsManager::removeAll() {
    while (!views_.empty()) remove(std::string(views_.begin()->first));
}

Ref<PlayerView> PlayerViewsManager::getPlayerById(std::string_view id) const {
    const auto found = views_.find(id);
    return found == views_.end() ? nullptr : found->second;
}

Ref<PlayerYouView> PlayerViewsManager::playerYouView() const {
    // The view in you_ outlives his stay at the table, so his entry in views_ decides.
    return getPlayerById(PlayerEntity::YOU) ? you_ : nullptr;
}

void PlayerViewsManager::eachPlayer(const std::function<void(PlayerView&)>& callback) const {
    if (!callback) return;
    // Walks a copy, so that a callback may add or remove players.
    for (const auto& [id, view] : std::map(views_)) callback(*view);
}

void PlayerViewsManager::sortPlayersBySeats() {
    sorted_.clear();
    for (const auto& [id, view] : views_) sorted_.push_back(view);
    std::ranges::sort(sorted_, {}, [](const Ref<PlayerView>& view) { return view->model()->seatNumber; });
}

void PlayerViewsManager::fadeTimers() {
    for (const auto& [id, view] : views_) {
        RoundedRectTimer& timer = *view->waiting();
        const bool isActing = view->model()->isActionTimeout();
        if (isActing ? timer.alpha() == 1 : timer.alpha() == 0) continue;
        // While it blinks, the alpha belongs to the tweens. Once the turn is over, stopSplash sets
        // it to 1, and later frames take it down by 0.1 each.
        if (!timer.splashMode()) timer.setAlpha(timer.alpha() + (isActing ? 0.1 : -0.1));
        else if (!isActing) timer.stopSplash();
        if (timer.alpha() == 0) timer.reset();
    }
}

void PlayerViewsManager::dispose() {
    removeAll();
    Container::dispose();
}

}  // namespace poker
