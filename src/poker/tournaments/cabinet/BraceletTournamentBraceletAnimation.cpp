/*
 * Shows a frame animation as soon as its atlas is there. init takes the lease and starts play at
 * once if the pictures are ready, otherwise the lease calls play later. dispose takes the clip off
 * the clock and lets the lease go.
 */
#include "poker/tournaments/cabinet/BraceletTournamentBraceletAnimation.h"

#include "platform/motion/Clock.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr std::string_view FIRST = "popups/bracelet_tournaments_cabinet_animation/01";
constexpr std::size_t REST_BEFORE = 9, REST_AFTER = 24;  // frames

}  // namespace

void BraceletTournamentBraceletAnimation::init() {
    lease_ = make<AtlasLease>(std::vector{FIRST}, std::vector<std::string>(),
                              on(this, &BraceletTournamentBraceletAnimation::play));
    if (lease_->isReady()) play();
    Container::init();
}

void BraceletTournamentBraceletAnimation::play() {
    // Cuts FIRST after its last slash, which leaves the folder as the prefix for the pictures.
    auto frames = inject<AssetsProxy>()->getTextures(FIRST.substr(0, FIRST.rfind('/') + 1));
    if (frames.empty()) return;
    // A copy, since the inserts below move the vector's elements.
    const auto atRest = frames.front();
    frames.insert(frames.begin(), REST_BEFORE, atRest);
    frames.insert(frames.end(), REST_AFTER, atRest);
    clip_ = FrameAnimationFactory::create(frames, 30, true);
    addChild(clip_);
    motion::mainClock().add(clip_);
}

void BraceletTournamentBraceletAnimation::dispose() {
    // There is no clip if the pictures had not come, or none were found.
    if (clip_) motion::mainClock().remove(clip_);
    lease_ = nullptr;
    Container::dispose();
}

}  // namespace poker
