#include "platform/display/Screen.h"

#include <SDL.h>

#include "platform/device/Application.h"
#include "platform/loop/Loop.h"

namespace display {

namespace {

Point pixels(const gpu::Context& context, double x, double y) {  // a window's points may hold several pixels
    int width = 1, height = 1;
    SDL_GetWindowSize(context.window(), &width, &height);
    return {x * context.width() / width, y * context.height() / height};
}

}  // namespace

void Screen::init() {
    loop::atFrame(loop::FrameStep::INPUT).add(on(this, &Screen::readInput));
    loop::atFrame(loop::FrameStep::ENTER_FRAME).add(on(this, &Screen::enterFrame));
    loop::atFrame(loop::FrameStep::DRAWING).add(on(this, &Screen::draw));
    touches_ = make<TouchProcessor>(layers());
}

void Screen::open(const gpu::ContextSettings& settings) {
    context_ = nullptr;  // there is at most one
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    context_ = make<gpu::Context>(settings);
    context_->addEventListener(gpu::CREATED, on(this, &Screen::drawAnew));
    device::Application::current().addEventListener(device::ACTIVATE, on(this, &Screen::drawAnew));
    drawAnew();
    resize();
    loop::Loop::current().setFrameRate(context_->tier() == gpu::TIERS[0] ? 30 : 60);
}

void Screen::setSize(double width, double height) {
    eachLayer([&](Stage& layer) {
        if (layer.width() != width || layer.height() != height) layer.resize(width, height);
    });
}

void Screen::setDrawing(bool drawing) {
    drawing_ = drawing;
    drawAnew();
}

void Screen::resize() { setSize(context_->width(), context_->height()); }

void Screen::setStage(const Ref<Stage>& stage) {
    stage_ = stage;
    touches_ = make<TouchProcessor>(layers());
}

std::vector<Ref<Stage>> Screen::layers() const {
    return stage_ ? std::vector{stage_, overlay_} : std::vector{overlay_};
}

void Screen::readInput() {
    if (!context_) return;
    const auto key = [&](std::string_view type, int code, std::string character) {
        KeyEvent event(type, code, std::move(character));
        eachLayer([&](Stage& layer) { layer.dispatchEvent(event); });
    };
    const auto mouse = [&](TouchPhase phase, int x, int y) { touches_->add({0, phase, pixels(*context_, x, y)}); };
    const auto finger = [&](TouchPhase phase, const SDL_TouchFingerEvent& touch) {
        const Point place{touch.x * overlay_->width(), touch.y * overlay_->height()};
        touches_->add({static_cast<int>(touch.fingerId % 1000) + 1, phase, place});
    };
    touches_->setKeys(SDL_GetModState() & KMOD_SHIFT, SDL_GetModState() & KMOD_CTRL);
    for (SDL_Event event; SDL_PollEvent(&event);) switch (event.type) {
            case SDL_MOUSEBUTTONDOWN: mouse(TouchPhase::BEGAN, event.button.x, event.button.y); break;
            case SDL_MOUSEBUTTONUP: mouse(TouchPhase::ENDED, event.button.x, event.button.y); break;
            case SDL_MOUSEMOTION:
                mouse(event.motion.state ? TouchPhase::MOVED : TouchPhase::HOVER, event.motion.x, event.motion.y);
                break;
            case SDL_MOUSEWHEEL: {
                int x = 0, y = 0;
                SDL_GetMouseState(&x, &y);
                touches_->wheel(pixels(*context_, x, y), event.wheel.preciseY);
                break;
            }
            case SDL_FINGERDOWN: finger(TouchPhase::BEGAN, event.tfinger); break;
            case SDL_FINGERMOTION: finger(TouchPhase::MOVED, event.tfinger); break;
            case SDL_FINGERUP: finger(TouchPhase::ENDED, event.tfinger); break;
            case SDL_KEYDOWN: key(KEY_DOWN, event.key.keysym.sym, {}); break;
            case SDL_KEYUP: key(KEY_UP, event.key.keysym.sym, {}); break;
            case SDL_TEXTINPUT: key(TEXT_INPUT, 0, event.text.text); break;
            case SDL_WINDOWEVENT: onWindow(event.window.event); break;
            case SDL_QUIT: device::Application::current().exit(); break;
        }
}

void Screen::onWindow(int event) {
    if (event == SDL_WINDOWEVENT_SIZE_CHANGED) resize();
    if (event == SDL_WINDOWEVENT_EXPOSED || event == SDL_WINDOWEVENT_SHOWN || event == SDL_WINDOWEVENT_RESTORED)
        drawAnew();
    if (event == SDL_WINDOWEVENT_RESTORED) device::Application::current().activate();
    if (event != SDL_WINDOWEVENT_MINIMIZED) return;
    touches_->cancelAll();
    device::Application::current().deactivate();
}

void Screen::enterFrame(double seconds) {
    eachLayer([&](Stage& layer) { layer.advance(seconds); });
}

void Screen::draw() {
    if (!context_ || !drawing_) return;
    batch_.begin(context_->width(), context_->height(), 0xFF000000 | (stage_ ? stage_->colour() : 0));
    eachLayer([&](Stage& layer) { layer.render({batch_, Matrix()}); });
    if (batch_.end()) context_->present();
}

}  // namespace display
