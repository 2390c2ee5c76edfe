// Blinks beside the only button that leads on.
#pragma once

#include "platform/display/Container.h"
#include "platform/loop/Loop.h"

namespace poker {

class BraceletTournamentsArrow : public display::Container {
public:
    BraceletTournamentsArrow();
    void pointTo(bool right);  // appears a little later, or turns
    void hide();
    void dispose() override;

private:
    void appear();
    void blink();

    Ref<display::DisplayObject> lit_;
    loop::Timer appears_, blinks_;
};

}  // namespace poker
