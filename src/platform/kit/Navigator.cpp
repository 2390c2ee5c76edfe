/*
 * Maps ids to recipes and swaps what is shown. showScreen() checks the id, lets clearScreen()
 * dispose the old screen, then builds the next one and sends CHANGE last.
 */
#include "platform/kit/Navigator.h"

#include "platform/loop/Loop.h"

namespace kit {

void Navigator::clearScreen() {
    if (!active_) return;
    loop::Loop& loop = loop::Loop::current();
    loop.keepUntilTurnEnds(active_);  // often it is the one that asked
    loop.guard([&] { std::exchange(active_, nullptr)->removeFromParent(true); });
    if (!active_) activeId_.clear();  // what happens while it goes still happens there
}

void Navigator::showScreen(std::string_view id) {
    const auto found = screens_.find(id);
    if (found == screens_.end()) throw std::logic_error("No screen " + std::string(id));
    if (id == activeId_) return;
    // Entry and id are copied, since code that runs while the old screen goes may replace the
    // entry or free the text behind id.
    const Entry entry = found->second;
    const std::string name(id);
    clearScreen();
    const Ref<display::DisplayObject> screen = entry.make();
    if (entry.properties) entry.properties(*screen);
    for (const auto& [event, handler] : entry.events) screen->addEventListener(event, handler);
    activeId_ = name, active_ = screen;
    addChild(screen);
    emit(CHANGE);
}

}  // namespace kit
