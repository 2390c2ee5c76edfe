// One screen at a time.
#pragma once

#include "platform/kit/Control.h"

namespace kit {

// Each showing makes a new screen: the old one is taken off and disposed, the new one gets its properties, becomes the
// active one and joins the stage; then "change". Nobody sees a half-set screen.
class Navigator : public Control {
public:
    struct Entry {
        std::function<Ref<display::DisplayObject>()> make;
        std::function<void(display::DisplayObject&)> properties = {};
        std::map<std::string, Handler, std::less<>> events = {};
    };

    void addScreen(std::string_view id, Entry entry) { screens_[std::string(id)] = std::move(entry); }
    Entry& screen(std::string_view id) { return screens_.at(std::string(id)); }  // to add properties later
    void clearScreen();
    void showScreen(std::string_view id);  // the active one: nothing happens

    const std::string& activeScreenId() const { return activeId_; }
    const Ref<display::DisplayObject>& activeScreen() const { return active_; }

private:
    std::map<std::string, Entry, std::less<>> screens_;
    std::string activeId_;
    Ref<display::DisplayObject> active_;
};

}  // namespace kit
