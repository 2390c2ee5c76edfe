/*
 * Ties the window to the frame loop: it reads the window's events, advances the stages and draws
 * them. Every place from the window goes through the inverse of the matrix that draws the layers,
 * so touches and pictures agree at any window size. The game's stage and the overlay are handled
 * alike, from the bottom up. Input and drawing wait for a context, while the layers advance
 * without one. Whatever may have spoilt the shown picture has to call drawAnew(), or the batch may
 * take the frame for unchanged.
 */
#include "platform/display/Screen.h"

#include <SDL.h>

#include "platform/device/Application.h"
#include "platform/loop/Loop.h"

namespace display {

namespace {

constexpr double HIGHEST = 0.75;  // of the width; a window that is higher has margins

Point pixels(const gpu::Context& context, double x, double y) {  // a window's points may hold several pixels
    int width = 1, height = 1;
    SDL_GetWindowSize(context.window(), &width, &height);
    // In a window 500 points and 1000 pixels wide, x = 30 becomes 60.
    return {x * context.width() / width, y * context.height() / height};
}

}  // namespace

void Screen::init() {
    loop::atFrame(loop::FrameStep::INPUT).add(on(this, &Screen::readInput));
    loop::atFrame(loop::FrameStep::ENTER_FRAME).add(on(this, &Screen::enterFrame));
    loop::atFrame(loop::FrameStep::DRAWING).add(on(this, &Screen::draw));
    // Made here, before any window is opened, so that touches() has something to refer to from the
    // start.
    touches_ = make<TouchProcessor>(layers());
}

void Screen::open(const gpu::ContextSettings& settings) {
    // Assigning the new context alone would build it while the old one still lives.
    context_ = nullptr;  // there is at most one
    // SDL would otherwise report a finger as a mouse too, and each touch would arrive twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    context_ = make<gpu::Context>(settings);
    context_->addEventListener(gpu::CREATED, on(this, &Screen::drawAnew));
    device::Application::current().addEventListener(device::ACTIVATE, on(this, &Screen::drawAnew));
    drawAnew();
    fit();
    openAccelerometer();
    loop::Loop::current().setFrameRate(context_->tier() == gpu::TIERS[0] ? 30 : 60);
}

// Pictures follow the tilt on tablets only.
void Screen::openAccelerometer() {
    // SDL_InitSubSystem() returns 0 on success, so any other number ends the attempt.
    if (!device::Application::current().isTablet() || SDL_InitSubSystem(SDL_INIT_SENSOR)) return;
    // Takes the first accelerometer that opens; one that fails to open is passed over.
    for (int sensor = 0; sensor < SDL_NumSensors(); ++sensor)
        if (SDL_SensorGetDeviceType(sensor) == SDL_SENSOR_ACCEL && SDL_SensorOpen(sensor)) return;
}

void Screen::fit() {
    if (!context_) return;
    const auto [width, height] = suitableSize();
    // The application learns the size even when the layers have it already and the next line
    // returns.
    device::Application::current().setScreenSize(width, height);
    if (isFitted()) return;
    eachLayer([&](Stage& layer) { layer.resize(width, height); });
}

std::pair<double, double> Screen::suitableSize() const {
    // Without a window the present size counts as suitable, so isFitted() is true.
    if (!context_) return {overlay_->width(), overlay_->height()};
    // A window of 1023 by 1000 is too high, so its width is cut to 1020 and the height becomes
    // 765. Dividing by 4 first keeps three quarters of the width a whole number.
    const int width = context_->width(), height = context_->height(), even = width / 4 * 4;
    if (height <= width * HIGHEST) return {width, height};
    return {even, even * HIGHEST};
}

Matrix Screen::toWindow() const {
    const double width = overlay_->width(), height = overlay_->height();
    // The smaller ratio lets the whole layer fit. Layers of 1136 by 640 in a window of 1920 by
    // 1080 are scaled by 1.6875 to a width of 1917; the margin of 1.5 is rounded to 2, so that the
    // layers begin on a whole pixel.
    const double scale = isFitted() ? 1 : std::min(context_->width() / width, context_->height() / height);
    return Matrix()
        .scale(scale, scale)
        .translate(std::round((context_->width() - scale * width) / 2),
                   std::round((context_->height() - scale * height) / 2));
}

void Screen::setDrawing(bool drawing) {
    drawing_ = drawing;
    drawAnew();
}

void Screen::setStage(const Ref<Stage>& stage) {
    stage_ = stage;
    // The processor is given its layers when it is made, so a new stage needs a new one. This also
    // replaces one set by setTouchProcessor(), which has to be set again after each change of
    // stage.
    touches_ = make<TouchProcessor>(layers());
}

std::vector<Ref<Stage>> Screen::layers() const {
    return stage_ ? std::vector{stage_, overlay_} : std::vector{overlay_};
}

void Screen::readInput() {
    if (!context_) return;
    const auto key = [&](std::string_view type, int code, std::string character) {
        KeyEvent event(type, code, std::move(character));
        // eachLayer() goes through copies of the references, so a listener may replace the stage
        // while its event is under way.
        eachLayer([&](Stage& layer) { layer.dispatchEvent(event); });
    };
    // Taken once for all events of this call. If a listener fits the layers anew on the way,
    // places follow the new size from the next call on.
    const Matrix fromWindow = toWindow().inverted();
    const auto place = [&](int x, int y) { return fromWindow.apply(pixels(*context_, x, y)); };
    // The mouse is touch 0, and fingers are numbered from 1.
    const auto mouse = [&](TouchPhase phase, int x, int y) { touches_->add({0, phase, place(x, y)}); };
    const auto finger = [&](TouchPhase phase, const SDL_TouchFingerEvent& touch) {
        // SDL gives fingers as shares of the window from 0 to 1, so they are multiplied by pixels
        // directly and do not pass through pixels().
        const Point touched{touch.x * context_->width(), touch.y * context_->height()};
        // A finger with the id 2005 becomes touch 6; adding 1 keeps every finger apart from the
        // mouse.
        touches_->add({static_cast<int>(touch.fingerId % 1000) + 1, phase, fromWindow.apply(touched)});
    };
    touches_->setKeys(SDL_GetModState() & KMOD_SHIFT, SDL_GetModState() & KMOD_CTRL);
    for (SDL_Event event; SDL_PollEvent(&event);) switch (event.type) {
            case SDL_MOUSEBUTTONDOWN: mouse(TouchPhase::BEGAN, event.button.x, event.button.y); break;
            case SDL_MOUSEBUTTONUP: mouse(TouchPhase::ENDED, event.button.x, event.button.y); break;
            case SDL_MOUSEMOTION:
                // The state holds the buttons that are down, so 0 means the mouse moves without
                // pressing.
                mouse(event.motion.state ? TouchPhase::MOVED : TouchPhase::HOVER, event.motion.x, event.motion.y);
                break;
            case SDL_MOUSEWHEEL: {
                int x = 0, y = 0;
                // The place is asked for separately, and goes through the same conversion as a
                // click.
                SDL_GetMouseState(&x, &y);
                touches_->wheel(place(x, y), event.wheel.preciseY);
                break;
            }
            case SDL_FINGERDOWN: finger(TouchPhase::BEGAN, event.tfinger); break;
            case SDL_FINGERMOTION: finger(TouchPhase::MOVED, event.tfinger); break;
            case SDL_FINGERUP: finger(TouchPhase::ENDED, event.tfinger); break;
            case SDL_KEYDOWN: key(KEY_DOWN, event.key.keysym.sym, {}); break;
            case SDL_KEYUP: key(KEY_UP, event.key.keysym.sym, {}); break;
            case SDL_TEXTINPUT: key(TEXT_INPUT, 0, event.text.text); break;
            case SDL_SENSORUPDATE:
                // SDL measures in metres per second squared; after the division 1 stands for the
                // pull of the earth.
                device::Application::current().setAcceleration(event.sensor.data[0] / SDL_STANDARD_GRAVITY);
                break;
            case SDL_WINDOWEVENT: onWindow(event.window.event); break;
            case SDL_QUIT: device::Application::current().exit(); break;
        }
}

void Screen::onWindow(int event) {
    if (event == SDL_WINDOWEVENT_SIZE_CHANGED) emit(WINDOW_RESIZED);
    if (event == SDL_WINDOWEVENT_EXPOSED || event == SDL_WINDOWEVENT_SHOWN || event == SDL_WINDOWEVENT_RESTORED)
        drawAnew();
    if (event == SDL_WINDOWEVENT_RESTORED) device::Application::current().activate();
    if (event != SDL_WINDOWEVENT_MINIMIZED) return;
    // The window may not hear of a release while it is minimized, so the touches end here, before
    // the application is told to rest.
    touches_->cancelAll();
    device::Application::current().deactivate();
}

void Screen::enterFrame(double seconds) {
    eachLayer([&](Stage& layer) { layer.advance(seconds); });
}

void Screen::draw() {
    if (!context_ || !drawing_) return;
    // The colour is made opaque; without a game's stage the background is black.
    batch_.begin(context_->width(), context_->height(), 0xFF000000 | (stage_ ? stage_->colour() : 0));
    const Matrix matrix = toWindow();
    // The part of the window that the layers cover. It serves as the clip both for the batch and
    // for each layer's state, so the margins keep the background colour.
    const Rectangle seen = matrix.apply(Rectangle{0, 0, overlay_->width(), overlay_->height()});
    batch_.setClip(seen);  // some things wait beyond the edge
    eachLayer([&](Stage& layer) { layer.render({batch_, matrix, 1, seen}); });
    // Only a frame that the batch reports as drawn is presented; otherwise the window keeps what
    // it shows.
    if (batch_.end()) context_->present();
}

}  // namespace display
