/*
 * Moves a picture along the points of a road by a single tween over their count. walk replaces
 * whatever went before, setWalked turns the tween's value into a position, and arrive reports the
 * end even when there was no road.
 */
#include "poker/events/roads/RoadMarker.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void RoadMarker::init() {
    setTouchable(false);
    Container::init();
}

void RoadMarker::walk(const Ref<const Road>& road, int oldProgress, int progress, double delay) {
    // Comes first, so that the old walk can neither move the new picture nor report its arrival.
    motion::mainClock().removeTweens(this);
    if (picture_) picture_->removeFromParent(true);
    picture_ = nullptr;
    way_.clear();
    isWalking_ = true;
    if (road) {
        for (const auto& [x, y] : road->path.walk(oldProgress, progress))
            way_.push_back({scaleValue(x / 2 + road->shift.x), scaleValue(y / 2 + road->shift.y)});
        picture_ = addPiece(*this, make<GachaPicturesItem>(road->pointerSize.x, road->pointerSize.y, false));
        picture_->startLoadByUrl(true, eventPictureUrl(road->pointer(oldProgress)),
                                 eventPictureUrl(road->pointer(progress)));
    }
    // Puts the picture on the first point now; the tween starts only after the delay.
    setWalked(0);
    // A tween for each point would lose the rest of every frame.
    const double points = static_cast<double>(way_.size());
    motion::animate(this, road ? points * road->movieTime : 0)
        .to(std::pair(&RoadMarker::walked, &RoadMarker::setWalked), points)
        .delay(delay)
        .onComplete(on(this, &RoadMarker::arrive));
}

void RoadMarker::setWalked(double points) {
    walked_ = points;
    if (!picture_) return;
    // At 2.25 the picture is a quarter of the way from way_[1] to way_[2]. With five points the
    // final value 5 is held at index 4 with a share of 1, the exact end.
    const std::size_t next = std::min(static_cast<std::size_t>(points), way_.size() - 1);
    const display::Point from = way_[next > 0 ? next - 1 : 0], to = way_[next];
    const double share = points - static_cast<double>(next);
    setPosition(*picture_, from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
}

void RoadMarker::arrive() {
    isWalking_ = false;
    // A listener may start another walk and replace picture_, so the one that arrived is held
    // here.
    const Ref<GachaPicturesItem> arrived = picture_;
    emit(CAR_MOVIE_END_EVENT);
    if (arrived) arrived->initStartAnimation();
}

void RoadMarker::dispose() {
    motion::mainClock().removeTweens(this);
    Container::dispose();
}

}  // namespace poker
