// The window or the offscreen picture that the GPU draws into.
#pragma once

#include "platform/base/EventDispatcher.h"

struct SDL_Window;

namespace gpu {

inline constexpr std::string_view CREATED = "created";  // first and after each loss
inline constexpr std::string_view LOST = "lost";

// The names of the GPU's abilities, in rising order.
inline constexpr std::string_view TIERS[] = {"baselineConstrained", "baseline", "baselineExtended",
                                             "standardConstrained", "standard", "standardExtended"};

struct ContextSettings {
    std::string title = "Poker";
    int width = 1136, height = 640;
    bool offscreen = false, fullscreen = false;
    std::string tier = "standard";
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
    SDL_Window* window() const { return window_; }

    void present();      // shows what was drawn
    void loseContext();  // what the system of a phone does; for debugging

    struct Pipeline;  // program and buffers that all batches share
    Pipeline& pipeline() { return *pipeline_; }
    int generation() const { return generation_; }  // which textures belong to the present context

private:
    void create();
    void destroy();

    inline static Context* current_ = nullptr;
    ContextSettings settings_;
    std::string driver_;
    SDL_Window* window_ = nullptr;
    void* context_ = nullptr;
    std::unique_ptr<Pipeline> pipeline_;
    int generation_ = 0;
};

}  // namespace gpu
