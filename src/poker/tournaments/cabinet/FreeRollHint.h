// A bubble that tells whose status opens the free round of the day. Its pointer aims down.
#pragma once

#include "poker/status/StatusCard.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class FreeRollHint : public display::Container {
public:
    static constexpr double HEIGHT = 104, POINTER_X = 172;  // design units; of the tip
    FreeRollHint();
    void setStatusId(std::string_view statusId);

private:
    const Ref<StatusCard> card_ = make<StatusCard>();
    Ref<MLabel> text_;
};

}  // namespace poker
