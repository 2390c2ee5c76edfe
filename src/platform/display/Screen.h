// The window with all that is drawn in it: the stages of the game, and above them the overlay.
#pragma once

#include "platform/display/TouchProcessor.h"
#include "platform/gpu/Batch.h"
#include "platform/gpu/Context.h"
#include "platform/loop/Loop.h"

namespace display {

inline constexpr std::string_view WINDOW_RESIZED = "windowResized";

// One for the life of the loop; it survives restarts of the game. Without open() nothing is drawn, but all else works.
class Screen : public EventDispatcher {
public:
    static Screen& current() { return loop::shared<Screen>(); }
    void init() override;

    void open(const gpu::ContextSettings& settings);
    const Ref<gpu::Context>& context() const { return context_; }

    // The layers keep their size when the window gets another one, and are drawn as large as fits. fit() gives them the
    // size that suits the window: for who lays everything out anew.
    void fit();
    bool isFitted() const { return suitableSize() == std::pair(overlay_->width(), overlay_->height()); }

    // Preloader, alerts and developer tools: above all else, hit-tested first, there before the game's root.
    const Ref<Stage>& overlay() const { return overlay_; }
    const Ref<Stage>& stage() const { return stage_; }  // the game's; none between two starts
    void setStage(const Ref<Stage>& stage);
    void setDrawing(bool drawing);  // a frame in which nothing has changed costs no drawing

    TouchProcessor& touches() const { return *touches_; }
    void setTouchProcessor(const Ref<TouchProcessor>& touches) { touches_ = touches; }
    std::vector<Ref<Stage>> layers() const;               // from the bottom
    int drawCalls() const { return batch_.drawCalls(); }  // of the shown frame

private:
    template <class Action> void eachLayer(Action&& action) const {  // from the bottom
        for (const Ref<Stage>& layer : std::array{stage_, overlay_})
            if (layer) action(*layer);
    }
    void readInput();
    void openAccelerometer();
    void onWindow(int event);
    void enterFrame(double seconds);
    void draw();
    void drawAnew() { batch_.forget(); }  // the window may have lost what it showed
    std::pair<double, double> suitableSize() const;
    Matrix toWindow() const;  // from the layers' units to the window's pixels

    Ref<gpu::Context> context_;
    gpu::Batch batch_;
    Ref<Stage> overlay_ = make<Stage>(1136, 640), stage_;
    Ref<TouchProcessor> touches_;
    bool drawing_ = false;
};

}  // namespace display
