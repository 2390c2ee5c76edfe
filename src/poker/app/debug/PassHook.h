// A secret word that somebody types on a keyboard, wherever he is.
#pragma once

#include "platform/display/Touch.h"

namespace poker {

// Calls its listener, which may take the hook, each time when the whole word has been typed without a wrong key.
class PassHook : public Object {
public:
    // There is one for the three of them. A hook that is excluded from text inputs rests while somebody writes there.
    static Ref<PassHook> hook(const Ref<EventDispatcher>& target, const Handler& listener, const std::string& password,
                              bool enabled = true, bool excludeTextInput = true);
    // All of the target, all of this listener there, or one.
    static void unhook(const Ref<EventDispatcher>& target, const std::optional<Handler>& listener = {},
                       const std::optional<std::string>& password = {});

    PassHook(Ref<EventDispatcher> target, Handler listener, std::string password);

    const Ref<EventDispatcher>& target() const { return target_; }
    const Handler& listener() const { return listener_; }
    const std::string& password() const { return password_; }
    bool enabled() const { return enabled_; }
    void setEnabled(bool enabled);
    bool excludeTextInput() const { return excludeTextInput_; }
    void setExcludeTextInput(bool exclude) { excludeTextInput_ = exclude; }

private:
    void onKey(display::KeyEvent& event);

    Ref<EventDispatcher> target_;
    Handler listener_;
    std::string password_;
    std::size_t next_ = 0;  // character that is expected
    bool enabled_ = false, excludeTextInput_ = true;
};

}  // namespace poker
