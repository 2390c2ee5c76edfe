// A message, what is going on at the table, and an OK button, which raises "triggered".
#pragma once

#include "poker/popups/view/BasePopupView.h"

namespace poker {

class WaitNextHandView : public BasePopupView {
public:
    WaitNextHandView();
    void setPlayers(std::size_t players, int seats);
    void setBlinds(double smallBlind, double bigBlind);

protected:
    void initialize() override;
    void draw() override;

private:
    const Ref<kit::Label> message_, players_, blinds_;
    const Ref<MButton> okBtn_;
};

}  // namespace poker
