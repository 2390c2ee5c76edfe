/*
 * Opens and closes the console, the panel and the statistics in answer to secret words, two-finger
 * gestures and the sign-in. start ties the words and gestures to the current screen and rebuilds
 * the views that were open; onLoginData then decides by the account what may stay. The panel's
 * word and the gestures ask isForThisUser each time, while the console's word does not. Changes of
 * console and panel end in excludeTouches, which has to match what is open.
 */
#include "poker/app/debug/DebugTools.h"

#include "platform/base/Convert.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "poker/core/time/DeluxeTouchProcessor.h"
#include "poker/model/DataModel.h"

namespace poker {

bool DebugTools::isForThisUser() {
    const Injector* services = Injector::current();
    // Before the game is wired there is no account to ask, and the answer is no.
    if (!services || !services->has<DataModel>()) return false;
    const auto user = inject<DataModel>();
    return user->isDev || user->isTest;
}

void DebugTools::start(const Value& deployment) {
    const auto& screen = display::Screen::current();
    const auto listen = [&](std::string_view key, const Handler& listener, bool excludesTextInput) {
        // A word that is missing or empty gets no hook, since PassHook throws on an empty one.
        const std::string word = base::text(deployment, key).value_or("");
        if (!word.empty()) PassHook::hook(screen.overlay(), listener, word, true, excludesTextInput);
    };
    // This word also works while a text is being written, the panel's does not.
    listen("console_password", on(this, &DebugTools::onConsolePassword), false);
    listen("panel_sequence", on(this, &DebugTools::onPanelSequence), true);
    fingers_.clear();
    for (const Ref<display::Stage>& layer : screen.layers()) {
        const auto& fingers = fingers_.emplace_back(make<display::TwoFingers>(*layer));
        fingers->addEventListener(display::ZOOM, on(this, &DebugTools::onZoom));
        fingers->addEventListener(display::PAN, on(this, &DebugTools::onPan));
    }
    // The field is emptied first, because set does nothing when the view seems to be there
    // already.
    if (std::exchange(statistics_, nullptr)) set(statistics_, true);
    if (std::exchange(console_, nullptr)) set(console_, true);
    if (std::exchange(panel_, nullptr)) set(panel_, true);
    excludeTouches();
}

void DebugTools::onLoginData() {
    const bool isMarked = isForThisUser();
    device::Application::current().wishes().showsStatistics = isMarked;
    set(statistics_, isMarked);
    // For a marked account console and panel stay as they are; for others even a console opened by
    // its word is closed.
    if (isMarked) return;
    setConsole(false);
    setPanel(false);
}

template <class View> void DebugTools::set(Ref<View>& view, bool isShown) {
    // Keeps an open view from being thrown away and built anew.
    if (isShown == static_cast<bool>(view)) return;
    if (view) view->removeFromParent(true);
    view = isShown ? make<View>() : nullptr;
}

void DebugTools::setConsole(bool isShown) {
    set(console_, isShown);
    excludeTouches();
}

void DebugTools::setPanel(bool isShown) {
    set(panel_, isShown);
    excludeTouches();
}

// What is tapped in a tool is not meant for the game below it.
void DebugTools::excludeTouches() const {
    // Another kind of touch processor is left alone. The statistics do not count here, so they
    // never hold back touches.
    if (auto* touches = dynamic_cast<DeluxeTouchProcessor*>(&display::Screen::current().touches()))
        touches->setExcludeTouchUnderNativeDisplayObject(console_ || panel_);
}

void DebugTools::onPanelSequence() {
    if (isForThisUser()) setPanel(!panel_);
}

void DebugTools::onZoom(double factor) {
    if (!isForThisUser()) return;
    // Spreading by 1.2 opens the console and closes the panel; pinching to 0.8 closes the console
    // and leaves the panel.
    setConsole(factor > 1);
    if (console_) setPanel(false);
}

void DebugTools::onPan(double down) {
    if (!isForThisUser()) return;
    // A pan with no vertical part, 0, counts as down and opens the panel.
    setPanel(down >= 0);
    if (panel_) setConsole(false);
}

}  // namespace poker
