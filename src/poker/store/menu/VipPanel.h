// The strip of the buy menu that sells the VIP club, or counts its days.
#pragma once

#include "poker/model/IVipClubSystem.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class VipPanel : public display::Container {
public:
    static constexpr std::string_view VIP_BUTTON_PRESS = "vip-button-press-event";  // bubbles

    void init() override;
    void setVipState(const IVipClubSystem& club);

private:
    std::string serverText(std::string_view key) const;

    Ref<MButton> button_;
    Ref<MLabel> top_, reward_, bottom_;
    std::array<Ref<MLabel>, 3> duration_;  // "NEXT", the days, "DAYS"
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
