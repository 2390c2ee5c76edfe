// The dealer, who thanks for tips and tells the news of the table.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/tableview/player/SpeakerView.h"
#include "poker/toolkit/tools/PriorityQueue.h"

namespace poker {

// His lines wait for each other, the most important first.
class DealerView : public SpeakerView {
public:
    static constexpr int IF_YOU_PLAYER_PRIORITY = 5;  // when it comes, those that wait are dropped
    static constexpr int IF_OTHER_PLAYER_PRIORITY = 3;
    static constexpr std::string_view LABEL_STYLE = "DealerView-LABEL_STYLE";

    DealerView() : SpeakerView(kit::Direction::RIGHT) {}

    void addToQueue(const std::string& message, int priority);
    Ref<kit::Callout> showChatMessage(const std::string& message) override;  // now
    bool queueIsEmpty() const { return queue_.length() == 0; }

protected:
    void initialize() override;
    void updateChatMarkerPosition() override;
    void onTimeout() override;

private:
    Inject<IPositions> positions_;
    PriorityQueue<std::string> queue_;
    double shownAt_ = 0;
};

}  // namespace poker
