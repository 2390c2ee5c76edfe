/*
 * Sends property changes at once or, while frozen, gathers them until unfreezeDispatch(). The
 * public dispatchEventWith() throws, so changes cannot bypass the gathering.
 */
#include "poker/core/BaseModel.h"

namespace poker {

void BaseModel::dispatchProperty(std::string_view name, const Any& data) {
    // The qualified call reaches the base class; the override here would throw.
    if (!frozen_) return EventDispatcher::dispatchEventWith(name, false, data);
    const auto held = std::ranges::find(held_, name, [](const auto& change) { return std::string_view(change.first); });
    if (held == held_.end()) held_.emplace_back(name, data);
    else held->second = data;
}

void BaseModel::unfreezeDispatch() {
    frozen_ = false;
    std::exception_ptr failure;  // of a listener; the other names go out all the same
    // The list is emptied first, so a listener that freezes again fills a new one.
    for (const auto& [name, data] : std::exchange(held_, {})) {
        try {
            EventDispatcher::dispatchEventWith(name, false, data);
        } catch (...) {
            // Of several failures the last is rethrown.
            failure = std::current_exception();
        }
    }
    if (failure) std::rethrow_exception(failure);
}

void BaseModel::dispatchEventWith(std::string_view, bool, const Any&) {
    throw std::logic_error("'dispatchEventWith' is denied. You should use 'dispatchProperty'.");
}

}  // namespace poker
