/*
 * Sends property changes at once or, while frozen, holds them until unfreezeDispatch.
 */
#include "poker/shell/BaseModel.h"

namespace poker {

void BaseModel::dispatchProperty(std::string_view name, const Any& data) {
    if (!frozen_) return EventDispatcher::dispatchEventWith(name, false, data);
    const auto held = std::ranges::find(held_, name, [](const auto& change) { return std::string_view(change.first); });
    // One entry per name: changes a=1, b=2, a=3 go out as a=3, then b=2.
    if (held == held_.end()) held_.emplace_back(name, data);
    else held->second = data;
}

void BaseModel::unfreezeDispatch() {
    frozen_ = false;
    // The list is emptied first, so handlers can dispatch new changes during the loop without
    // touching it.
    for (const auto& [name, data] : std::exchange(held_, {})) EventDispatcher::dispatchEventWith(name, false, data);
}

void BaseModel::dispatchEventWith(std::string_view, bool, const Any&) {
    throw std::logic_error("'dispatchEventWith' is denied. You should use 'dispatchProperty'.");
}

}  // namespace poker
