// One run of the game's display tree, from its first root to the next restart.
#pragma once

#include "platform/display/Screen.h"

namespace display {

inline constexpr std::string_view ROOT_CREATED = "rootCreated";
inline constexpr std::string_view CONTEXT_CREATED = "contextCreated";  // also after each loss of the GPU

// Makes stage and root, and tells of both on later turns. dispose() takes them and empties every list that the platform
// keeps for the whole process; a new one can be made in the same call. The first one raises "resize" on its stage once
// somebody listens: a start waits for it, though a desktop's window has its size at once.
class Framework : public EventDispatcher {
public:
    using RootFactory = std::function<Ref<DisplayObject>()>;
    explicit Framework(RootFactory rootFactory) : rootFactory_(std::move(rootFactory)) {}
    void init() override;

    const Ref<Stage>& stage() const { return stage_; }
    const Ref<DisplayObject>& root() const { return root_; }
    void start() { Screen::current().setDrawing(true); }
    void stop() { Screen::current().setDrawing(false); }
    void dispose();

private:
    void createRoot();
    void tellSize();
    void tellContext() { emit(CONTEXT_CREATED); }

    RootFactory rootFactory_;
    Ref<Stage> stage_;
    Ref<DisplayObject> root_;
};

}  // namespace display
