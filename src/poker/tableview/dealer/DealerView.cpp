/*
 * Draws the dealer and speaks his lines one at a time. A line that comes while he speaks goes into
 * the priority queue and brings the end of the open balloon forward. Each timeout takes the next
 * line out and shows it, which starts the following wait, until the queue is empty.
 */
#include "poker/tableview/dealer/DealerView.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double SHORTEST_MS = 3000, LONGEST_MS = 5000;  // a line rests shorter when others wait

}  // namespace

void DealerView::initialize() {
    const auto background = addImage(*this, AssetID::GAME_DEALER_DEALER_TEXTURE);
    setPosition(*background, -std::trunc(background->width() / 2), -std::trunc(background->height() / 2));
    const auto name = addLabel(*this, Strings::getString("seat_dealer"), LABEL_STYLE);
    name->validate();
    setPosition(*name, -name->width() / 2, scaleValue(-getValueByLocale(64, {}, {}, 67)));
    SpeakerView::initialize();
}

void DealerView::updateChatMarkerPosition() {
    setPosition(*chatMarker_, positions_->dealerBubbleChatPos.x, positions_->dealerBubbleChatPos.y);
}

Ref<kit::Callout> DealerView::showChatMessage(const std::string& message) {
    const auto balloon = SpeakerView::showChatMessage(message);
    closeAfter(queueIsEmpty() ? LONGEST_MS : SHORTEST_MS);
    shownAt_ = loop::now();
    return balloon;
}

void DealerView::addToQueue(const std::string& message, int priority) {
    if (isSpeaking()) {
        queue_.add(message, priority);
        // A line shown 1000 ms ago gets 2000 ms more; one that has had its 3000 ms closes after 1
        // ms, as the delay is kept above zero.
        closeAfter(std::max(1.0, shownAt_ + SHORTEST_MS - loop::now()));
    } else if (chatMarker_->stage()) {
        showChatMessage(message);
    }
}

void DealerView::onTimeout() {
    SpeakerView::onTimeout();
    const auto next = queue_.pop();
    if (!next) return;
    showChatMessage(next->object);
    // The important line is already out of the queue here, so only those behind it are lost.
    if (next->priority == IF_YOU_PLAYER_PRIORITY) queue_.clear();
}

}  // namespace poker
