// Tells analytics how missions go: the first look at them, and what each hand has brought.
#pragma once

#include "poker/model/TempModel.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/table/PokerModel.h"

namespace poker {

class EasterDailyEventsTrackerSystem : public Object {
public:
    void init() override;
    void onPopupMissionOpen();

private:
    void onEvent();
    void reportHand(const PlayedHand& hand, const DailyEventVO& event, std::string_view name, const std::string& flag,
                    std::span<const std::string_view> keys);

    Inject<IDataModelReader> dataModel_;
    Inject<FlashParamsService> flashParams_;
    Inject<PokerModel> pokerModel_;
    Inject<TempModel> tempModel_;
};

}  // namespace poker
