#include "poker/lobby/controlpanel/CircleProgressBar.h"

#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double PI = std::numbers::pi, RUN = 1;  // seconds
constexpr std::pair PROGRESS{&CircleProgressBar::progressValue, &CircleProgressBar::setProgressValue};

}  // namespace

CircleProgressBar::CircleProgressBar(std::string_view emptyId, std::string_view fullId, double radius)
    : emptyA_(half(emptyId, radius, 0)),
      emptyB_(half(emptyId, radius, PI)),
      fullA_(half(fullId, radius, 0)),
      fullB_(half(fullId, radius, PI)) {
    for (const Half& part : {emptyA_, emptyB_, fullA_, fullB_}) addChild(part);
    setProgressValue(0);
}

CircleProgressBar::Half CircleProgressBar::half(std::string_view textureId, double radius, double rotation) {
    const auto holder = make<display::Container>();
    addAt(*holder, ImageFactory::createByTextureId(textureId), {radius, radius});
    holder->setRotation(rotation);
    return holder;
}

// The full half comes out from below the empty one; past the middle the second full half keeps what it leaves.
void CircleProgressBar::setProgressValue(double value) {
    if (std::isnan(value)) return;
    value_ = std::clamp(value, 0.0, 1.0);
    const bool isPastMiddle = value_ >= 0.5;
    fullA_->setRotation(2 * PI * value_);
    fullB_->setVisible(isPastMiddle);
    addChild(fullA_);
    addChild(isPastMiddle ? fullB_ : emptyA_);
}

void CircleProgressBar::setProgress(int stage, double progress, bool animate) {
    motion::mainClock().removeTweens(this);
    progress = std::clamp(progress, 0.0, 1.0);  // a tween has no way to infinity
    if (!animate) {
        showStage(stage);
        return setProgressValue(progress);
    }
    if (stage == stage_) {
        motion::animate(this, RUN).to(PROGRESS, progress);
        return;
    }
    motion::animate(this, RUN / 2)
        .to(PROGRESS, 1)
        .onComplete(on(this, &CircleProgressBar::beginStage).with(stage, progress));
}

// Counts from here on only: an update that comes while the old stage still runs full does not swallow the new one.
void CircleProgressBar::showStage(int stage) {
    stage_ = stage;
    emit(STAGE_SHOWN, stage);
}

void CircleProgressBar::beginStage(int stage, double progress) {
    showStage(stage);
    setProgressValue(0);
    motion::animate(this, RUN / 2).to(PROGRESS, progress);
}

}  // namespace poker
