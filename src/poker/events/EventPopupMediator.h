// What the popups of all daily events do alike, whatever they show.
#pragma once

#include "poker/events/EventPopupView.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/answers/FlagLists.h"

namespace poker {

// Closes with its event and draws itself anew when the event changes its state.
class EventPopupMediator : public PopupMediator {
public:
    static constexpr std::string_view PLACE = "DAILY_EVENT_POPUP";

    explicit EventPopupMediator(DailyEventPopupParamsVO params) : params_(std::move(params)) {}

protected:
    void initialize() override;

    virtual void refresh() {}                                 // the event runs, and may be another one of its kind
    virtual bool staysForNextEvent() const { return false; }  // of the same kind

    bool celebrateNewEvent();  // with a fanfare, when the player sees it for the first time
    std::string seenName() const { return dataModel_->dailyEventVO()->name.value_or(""); }  // among what he has seen
    bool markSeen(const std::string& what);                                                 // whether that is new

    void buyChips();
    virtual void openBuyMenu(const BuyChipsPopupParamsVO& params);  // in its turn
    void backToLobby();                                             // closes too
    void openRewardSoon();                                          // unless it is open
    void cancelReward() { reward_.cancel(); }
    Value trackingData() const;

    const DailyEventPopupParamsVO params_;
    Inject<IDailyEventsSystem> dailyEventsSystem_;
    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
    Inject<NeedAnimationsModel> seen_;

private:
    void update();
    void onState();
    bool isOtherKind() const;
    void openReward();
    Text type_, design_;  // of the event that it was opened for
    loop::Timer reward_;
};

}  // namespace poker
