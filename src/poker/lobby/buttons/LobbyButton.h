// A feature of the lobby that may be announced as new.
#pragma once

#include "platform/display/FrameClip.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

class LobbyButton : public MButton {
public:
    explicit LobbyButton(bool useNewArrow = false) : useNewArrow_(useNewArrow) {}
    ClassNames styleClasses() const override { return {"LobbyButton", "MButton"}; }
    void dispose() override;

protected:
    void initialize() override;
    void draw() override;

private:
    const bool useNewArrow_;
    Ref<display::FrameClip> arrow_;  // moves, so that the button is never flattened with it
};

}  // namespace poker
