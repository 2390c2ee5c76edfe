/*
 * Serves requests one at a time by priority. add() sorts a request in and tries next(), which
 * serves until a popup occupies the queue; when that popup reports REMOVED, onRemoved() frees the
 * place and goes on.
 */
#include "poker/popups/PopupQueueManager.h"

#include "platform/loop/Loop.h"

namespace poker {

Ref<PopupRequest> PopupQueueManager::addRequest(std::string_view type, const Any& params, int priority,
                                                const PopupValidation& validation) {
    return add({std::string(type), params, priority, validation, {}});
}

Ref<PopupRequest> PopupQueueManager::addExecutableRequest(std::string_view type, const Handler& run, const Any& params,
                                                          int priority, const PopupValidation& validation) {
    return add({std::string(type), params, priority, validation, run});
}

Ref<PopupRequest> PopupQueueManager::add(const PopupRequest& wanted) {
    const auto request = std::make_shared<PopupRequest>(wanted);
    // The list runs from high to low, and an equal priority goes behind its equals: a new 3 in 5,
    // 3, 3, 0 lands just before the 0.
    pending_.insert(std::ranges::upper_bound(pending_, request->priority, std::greater(), &PopupRequest::priority),
                    request);
    // With no popup in the way the request is served within this call, so the caller may get one
    // that no longer waits.
    next();
    return request;
}

void PopupQueueManager::removeRequest(const Ref<PopupRequest>& request) {
    if (request && request == request_ && popup_) popup_->remove();
    else std::erase(pending_, request);
}

Ref<PopupRequest> PopupQueueManager::getRequestByType(std::string_view type) const {
    const auto found = std::ranges::find(pending_, type, &PopupRequest::type);
    return found == pending_.end() ? nullptr : *found;
}

void PopupQueueManager::next() {
    while (!popup_ && !pending_.empty()) {
        const auto request = pending_.front();
        // Taken out before it is served, because serving can add requests or end a popup and so
        // enter next() again.
        pending_.erase(pending_.begin());
        loop::Loop::current().guard([&] { serve(request); });  // one that fails holds nobody back
    }
}

void PopupQueueManager::serve(const Ref<PopupRequest>& request) {
    if (request->isValid && !request->isValid()) return;
    // Leaves popup_ empty, so the next request follows as soon as the handler returns.
    if (request->run) return (*request->run)(request->params);
    popup_ = build_(request->type, request->params);
    if (!popup_) return;
    request_ = request;
    // Must come before show(), which can end the popup at once; otherwise the queue would stay
    // occupied.
    popup_->once(Popup::REMOVED, on(this, &PopupQueueManager::onRemoved));
    popup_->show();
}

void PopupQueueManager::onRemoved() {
    // Cleared before next(), whose loop stops while popup_ is set.
    popup_ = nullptr;
    request_ = nullptr;
    next();
}

}  // namespace poker
