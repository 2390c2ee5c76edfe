// The map of the journey: a wheel behind a window, with the player and his friends on its rim. A finger turns it.
#pragma once

#include "platform/display/Touch.h"
#include "platform/kit/Control.h"
#include "poker/minigames/journey/Icon.h"
#include "poker/model/DataModel.h"
#include "poker/social/GameFriendsModel.h"

namespace poker {

class Globe : public kit::Control {
public:
    static constexpr int PLACES = 30;  // one for each mission of the three stars

    void init() override;
    void update();  // everybody stands on his place, and the player's turns to the top

    double angle() const { return map_->rotation(); }

private:
    void put(Icon::Kind kind, const Text& photoUrl, int place);
    void turn(double angle);
    void onTouch(display::TouchEvent& event);

    const Ref<display::Container> map_ = make<display::Container>(), icons_ = make<display::Container>();
    double grip_ = 0;  // where the wheel was taken
    Inject<IDataModelReader> dataModel_;
    Inject<GameFriendsModel> gameFriends_;
};

}  // namespace poker
