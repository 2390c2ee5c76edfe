// How many players are missing before a tournament can begin, and a light that walks while everybody waits.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class MissingPlayersPanel : public display::Container {
public:
    MissingPlayersPanel();
    void setPlayers(int count) { count_->setText(std::to_string(count)); }
    void dispose() override;

private:
    void step();

    Ref<kit::Label> count_;
    std::vector<Ref<display::DisplayObject>> lights_;
    std::size_t lit_ = 0;
    loop::Timer steps_;
};

}  // namespace poker
