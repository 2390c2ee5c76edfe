/*
 * Sends a request to a long list of people, one dialog after another. Each answer starts the next
 * dialog until no ids are left.
 */
#include "poker/social/BatchedRequests.h"

#include "platform/base/Texts.h"

namespace poker {

void BatchedRequests::send(std::vector<std::string> socIds, const std::string& title, const std::string& message) {
    waiting_ = std::move(socIds);
    title_ = title;
    message_ = message;
    sendNext();
}

void BatchedRequests::sendNext() {
    if (waiting_.empty()) return;
    // For 120 ids the dialogs take 50, 50 and 20.
    const auto end = waiting_.begin() + std::min<std::ptrdiff_t>(50, std::ssize(waiting_));
    const std::string to = base::join({waiting_.begin(), end}, ",");
    // Taken off before the dialog opens, so a cancelled batch is not offered again.
    waiting_.erase(waiting_.begin(), end);
    controller_->sendRequest(Value::map({{"title", title_}, {"message", message_}, {"to", to}}),
                             on(this, &BatchedRequests::onSent));
}

void BatchedRequests::onSent(const std::optional<std::vector<std::string>>& to) {
    if (to) sent_(*to);
    sendNext();
}

}  // namespace poker
