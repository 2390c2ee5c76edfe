// An event that needs no popup of its own: its picture, its time, what there is to win, and a choice.
#pragma once

#include "poker/events/EventPopupView.h"
#include "poker/events/simple/EventChoice.h"

namespace poker {

struct DailyEventLook {
    bool hasBigCountdown;  // of minutes, and no word about its state
    bool hasLobbyButton;
    const ChoiceLook& choice;
};
extern const DailyEventLook DEFAULT_LOOK, BURST_LOOK, EURO_2016_LOOK;

class DailyEventView : public EventPopupView {
public:
    explicit DailyEventView(const DailyEventLook& look)
        : EventPopupView({700, 558, {.width = 700, .height = 558}}), look_(look) {}
    void update();  // after a change of the event

    const Ref<MButton> yesButton = make<MButton>(), noButton = make<MButton>();

protected:
    void build() override;
    std::string backgroundName() const override;

private:
    void addPrizePool();
    void addState();

    const DailyEventLook& look_;
    Ref<kit::Label> state_;
    Ref<EventChoice> choice_;
};

}  // namespace poker
