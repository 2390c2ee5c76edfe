// What walks along the road of an event, at most as far as the player has come.
#pragma once

#include "poker/events/missions/GachaPicturesItem.h"
#include "poker/events/roads/RoadLook.h"

namespace poker {

class RoadMarker : public display::Container {
public:
    static constexpr std::string_view CAR_MOVIE_END_EVENT = "CAR_MOVIE_END_EVENT";

    void init() override;
    // Stands at the beginning of its way for the delay. Its picture changes when it has arrived. Without a road there
    // is no marker, only the event after the delay.
    void walk(const Ref<const Road>& road, int oldProgress, int progress, double delay);
    bool isWalking() const { return isWalking_; }
    void dispose() override;

private:
    double walked() const { return walked_; }
    void setWalked(double points);
    void arrive();

    Ref<GachaPicturesItem> picture_;
    std::vector<display::Point> way_;  // pixels
    double walked_ = 0;                // points; the first one takes its time too
    bool isWalking_ = false;
};

}  // namespace poker
