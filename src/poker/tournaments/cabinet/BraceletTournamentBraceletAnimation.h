// The light that runs over the bracelet of the cabinet. Its pictures are loaded when it is first shown.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/FrameClip.h"
#include "poker/assets/AtlasLease.h"

namespace poker {

class BraceletTournamentBraceletAnimation : public display::Container {
public:
    void init() override;
    void dispose() override;

private:
    void play();

    Ref<AtlasLease> lease_;
    Ref<display::FrameClip> clip_;
};

}  // namespace poker
