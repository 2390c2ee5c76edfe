// The first lesson: everything is dark but the lobby's Play Now button, which works as always.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

class LobbyTutorialMediator : public PopupOf<display::Container> {
public:
    void free() override;

protected:
    void initialize() override;

private:
    void borrowButton(const Ref<MButton>& button);
    void placeButton();  // the lobby may still be laid out

    Ref<MButton> playNowBtn_;
    Ref<display::DisplayObject> dummy_;  // keeps its place in the lobby
};

}  // namespace poker
