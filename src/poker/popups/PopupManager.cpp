/*
 * Creates popups from their definitions and keeps those that are not yet gone. A popup opened at
 * once is shown here, while a queued one is created through the same createPopup() but shown by
 * the queue. Closing goes through one filter, remove(), and each popup takes itself off the list
 * when it ends.
 */
#include "poker/popups/PopupManager.h"

#include "platform/base/Log.h"
#include "poker/model/DataModel.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {
constexpr std::string_view LOGIN_POPUP = "fb-login-for-features-popup";
}

Ref<Popup> PopupManager::createPopup(std::string_view type, const Any& params) {
    const PopupDefinition* definition = inject<PopupDefinitions>()->find(type);
    if (!definition) {
        base::log("popups", LogLevel::WARN, "Unknown popup type.", type);
        return nullptr;
    }
    // Empty params are replaced by the defaults of the type, or stay empty if there are none.
    const auto popup = make<Popup>(*this, *definition, params.isEmpty() ? defaultParams(type) : params);
    popups_.push_back(popup);
    return popup;
}

Ref<Popup> PopupManager::openPopup(std::string_view type, const Any& params) {
    const auto popup = createPopup(type, params);
    // show() may already end the popup, for instance when its build fails, so the caller can
    // receive one that is gone.
    if (popup) popup->show();
    return popup;
}

Ref<Popup> PopupManager::openPopupIfNot(std::string_view type, const Any& params) {
    // A popup that is still loading does not count as open. Null means either that one is shown or
    // that the type is unknown.
    return isOpenPopup(type) ? nullptr : openPopup(type, params);
}

Ref<PopupRequest> PopupManager::addRequest(std::string_view type, const Any& params, int priority,
                                           const PopupValidation& validation) {
    return queue_->addRequest(type, params, priority, validation);
}

// Each call for a guest is tracked as an opened login menu, so ask once for each attempt.
bool PopupManager::isGuest() const {
    const bool isGuest = inject<DataModel>()->guest();
    if (isGuest) Tracker::track("fb_login_menu_open");
    return isGuest;
}

Ref<Popup> PopupManager::openNeedFbLoginPopup(std::string_view type, const Any& params) {
    // For a guest the wanted type and params are dropped; they are not opened after the login.
    return isGuest() ? openPopup(LOGIN_POPUP) : openPopup(type, params);
}

void PopupManager::addToQueueNeedFbLoginPopup(std::string_view type, const Any& params) {
    isGuest() ? addRequest(LOGIN_POPUP) : addRequest(type, params);
}

bool PopupManager::isOpenPopup(std::string_view type) const {
    return std::ranges::any_of(
        popups_, [&](const auto& popup) { return popup->isShown() && (type.empty() || popup->type() == type); });
}

void PopupManager::removePopup(std::string_view type) {
    remove([&](const Popup& popup) { return popup.type() == type; });
}

void PopupManager::removeAllIfNotList(const std::vector<std::string_view>& types) {
    // An empty list matches no type, so everything shown is closed.
    remove([&](const Popup& popup) { return std::ranges::find(types, popup.type()) == types.end(); });
}

void PopupManager::remove(const std::function<bool(const Popup&)>& test) {
    // Runs over a copy, because a popup without a closing motion ends at once and erases itself
    // from popups_ during the loop.
    for (const auto& popup : std::vector(popups_))
        if (test(*popup)) popup->remove();
}

Any PopupManager::defaultParams(std::string_view type) const {
    const auto found = defaults_.find(type);
    return found == defaults_.end() ? Any() : found->second;
}

}  // namespace poker
