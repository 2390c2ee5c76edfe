// The rings round the player's level and status.
#pragma once

#include "platform/display/Container.h"

namespace poker {

// Filled clockwise by turning half rings, so that nothing is drawn anew. Its place is the centre.
class CircleProgressBar : public display::Container {
public:
    static constexpr std::string_view STAGE_SHOWN = "stageShown";  // the number of the level or status

    // The radius is below 0: that is where the pictures begin.
    CircleProgressBar(std::string_view emptyId, std::string_view fullId, double radius);

    double progressValue() const { return value_; }
    void setProgressValue(double value);  // 0 to 1

    // How much of this stage is done. An animated ring runs full before another stage begins.
    void setProgress(int stage, double progress, bool animate);

private:
    using Half = Ref<display::Container>;
    static Half half(std::string_view textureId, double radius, double rotation);
    void showStage(int stage);
    void beginStage(int stage, double progress);

    Half emptyA_, emptyB_, fullA_, fullB_;
    double value_ = 0;
    std::optional<int> stage_;
};

}  // namespace poker
