// Tells analytics how missions go: the first look at them, and what each hand has brought.
#pragma once

#include "poker/events/IDailyEventsSystem.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/table/PokerModel.h"

namespace poker {

class EasterDailyEventsTrackerSystem : public Object {
public:
    void init() override;
    void onPopupMissionOpen();

    // The last hand, as the table saw it. The event that follows tells what it was worth.
    bool hasGameEnd = false;
    double stack = 0, poker_win_amount = 0, table_players_count = 0;

private:
    void onEvent();
    void reportHand(const DailyEventVO& event, std::string_view name, const std::string& flag,
                    std::span<const std::string_view> keys);

    Inject<IDataModelReader> dataModel_;
    Inject<FlashParamsService> flags_;
    Inject<PokerModel> session_;
};

}  // namespace poker
