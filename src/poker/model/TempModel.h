// What one feature leaves for another during a run.
#pragma once

#include "platform/base/Changes.h"
#include "platform/base/EventDispatcher.h"
#include "poker/model/records/TableKinds.h"

namespace poker {

namespace TempModelEventType {
inline constexpr std::string_view STARTED_CARD_ANIMATION = "startedCardAnimation";
inline constexpr std::string_view COMPLETED_CARD_ANIMATION = "completedCardAnimation";
}  // namespace TempModelEventType

// The last hand as the table saw it, for those who report what it was worth.
struct PlayedHand {
    double stack = 0, gain = 0, playersCount = 0;  // 0 when the player only watched
};

class TempModel : public EventDispatcher {
public:
    bool gameScreenHasOpen = false;
    bool disableBalloons = false;  // the chat covers the table
    bool preventPopupsOnExitToLobby = false;
    bool waitAwardForSngTournament = false;
    bool autoReserve = false;                // the next snapshot takes the first free seat
    Handler buyCompleteSelectManagerAction;  // with the presets below, once the purchase is through
    Ref<const PresetsVO> buyCompleteSelectManagerActionPresetsVO;
    Text lastTab;  // of the gift shop
    double lastScrollPosition = 0;
    bool hasBuyComplete = false;
    std::optional<PlayedHand> lastHand;  // until somebody has reported it

    bool isRunningCardAnimation() const { return isRunningCardAnimation_; }
    void setRunningCardAnimation(bool isRunning) {
        if (!changes(isRunningCardAnimation_, isRunning)) return;
        emit(isRunning ? TempModelEventType::STARTED_CARD_ANIMATION : TempModelEventType::COMPLETED_CARD_ANIMATION);
    }

private:
    bool isRunningCardAnimation_ = false;
};

}  // namespace poker
