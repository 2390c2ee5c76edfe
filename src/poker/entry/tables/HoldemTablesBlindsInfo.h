// The blinds and the buy-in of the chosen stake, side by side.
#pragma once

#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class HoldemTablesBlindsInfo : public kit::Control {
public:
    void init() override;

    void setBlinds(std::string_view text) { blinds_->setText(text), invalidate(); }
    void setBuyin(std::string_view text) { buyin_->setText(text), invalidate(); }
    void highlightBuyin(bool highlight);  // the player can't pay it

protected:
    void draw() override;

private:
    Ref<MLabel> blindsHeader_, buyinHeader_, blinds_, buyin_;
    bool highlight_ = false;
};

}  // namespace poker
