// The window or the offscreen picture that the GPU draws into.
#pragma once

#include "platform/base/EventDispatcher.h"

struct SDL_Window;

namespace gpu {

inline constexpr std::string_view CREATED = "created";  // again, after each loss; the first one is there at once

// The names of the GPU's abilities, in rising order.
inline constexpr std::string_view TIERS[] = {"baselineConstrained", "baseline", "baselineExtended",
                                             "standardConstrained", "standard", "standardExtended"};

struct ContextSettings {
    std::string title = "Poker";
    int width = 1136, height = 640;
    int leastWidth = 0, leastHeight = 0;  // to which a window can be made smaller; 0: any
    bool offscreen = false, fullscreen = false;
    std::string tier = "standard";  // told as it stands, also when it is none of TIERS
};

// There is at most one. Textures need it only while they are drawn, and come back by themselves after a loss.
class Context : public EventDispatcher {
public:
    explicit Context(ContextSettings settings = {});
    ~Context() override;
    static Context* current() { return current_; }

    const std::string& driver() const { return driver_; }  // SDL's name of the video driver, such as "offscreen"
    const std::string& tier() const { return settings_.tier; }
    int width() const;  // in device pixels
    int height() const;
    SDL_Window* window() const { return window_.get(); }

    void present();                               // shows what was drawn
    int presented() const { return presented_; }  // how often
    void loseContext();                           // what the system of a phone does; for debugging

    struct Pipeline;  // program and buffers that all batches share; lives as long as what the GPU knows
    const Ref<Pipeline>& pipeline() const { return pipeline_; }

private:
    void create();

    inline static Context* current_ = nullptr;
    ContextSettings settings_;
    std::string driver_;
    int presented_ = 0;
    std::unique_ptr<SDL_Window, void (*)(SDL_Window*)> window_;
    std::unique_ptr<void, void (*)(void*)> context_;
    Ref<Pipeline> pipeline_;
};

}  // namespace gpu
