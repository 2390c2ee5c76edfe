/*
 * Listens to released keys on a target and calls a listener once a given word has been typed.
 * Hooks are made through hook, which keeps them in a list shared across the loop, so the caller
 * need not hold what it gets. unhook takes them out of that list again. Each hook remembers only
 * how many characters have matched so far.
 */
#include "poker/app/debug/PassHook.h"

#include "platform/base/Log.h"
#include "platform/kit/TextInput.h"
#include "platform/loop/Loop.h"

namespace poker {

namespace {

struct Hooks : Object {
    std::vector<Ref<PassHook>> all;
};

}  // namespace

Ref<PassHook> PassHook::hook(const Ref<EventDispatcher>& target, const Handler& listener, const std::string& password,
                             bool enabled, bool excludeTextInput) {
    auto& all = loop::shared<Hooks>().all;
    // Hooks with a dead listener would otherwise pile up, as nothing else looks for them.
    std::erase_if(all, [](const auto& hook) { return hook->listener().isDead(); });
    // Asking again with the same three, as DebugTools does at each start, finds the old hook
    // instead of adding one that would fire too.
    const auto found = std::ranges::find_if(all, [&](const auto& hook) {
        return hook->target() == target && hook->listener() == listener && hook->password() == password;
    });
    const Ref<PassHook> hook =
        found == all.end() ? all.emplace_back(make<PassHook>(target, listener, password)) : *found;
    // Applies to a found hook as well, so the latest call decides.
    hook->setEnabled(enabled);
    hook->setExcludeTextInput(excludeTextInput);
    return hook;
}

void PassHook::unhook(const Ref<EventDispatcher>& target, const std::optional<Handler>& listener,
                      const std::optional<std::string>& password) {
    std::erase_if(loop::shared<Hooks>().all, [&](const auto& hook) {
        // A listener or password that is left out matches any.
        const bool isMeant = hook->target() == target && (!listener || hook->listener() == *listener) &&
                             (!password || hook->password() == *password);
        // Somebody may still hold the hook, and it would go on hearing keys after leaving the
        // list.
        if (isMeant) hook->setEnabled(false);
        return isMeant;
    });
}

PassHook::PassHook(Ref<EventDispatcher> target, Handler listener, std::string password)
    : target_(std::move(target)), listener_(std::move(listener)), password_(std::move(password)) {
    // The empty word is refused because onKey reads password_[next_] before it checks the length.
    if (!target_ || !listener_ || password_.empty())
        throw std::invalid_argument("A secret word needs a place, a listener and a text.");
}

void PassHook::setEnabled(bool enabled) {
    // Without a change nothing is registered, so switching on twice does not count each key twice.
    if (!changes(enabled_, enabled)) return;
    if (enabled) target_->addEventListener(display::KEY_UP, on(this, &PassHook::onKey));
    else target_->removeEventListener(display::KEY_UP, on(this, &PassHook::onKey));
}

// A released key brings its code only; that of a letter or digit is its character.
void PassHook::onKey(display::KeyEvent& event) {
    // A wrong key sets the count to 0 and is not tried as a first character: for AB, the keys A,
    // A, B give 1, 0, 0, and the word has to be begun anew.
    next_ = event.code == password_[next_] ? next_ + 1 : 0;
    if (next_ < password_.size()) return;
    // Reset before the call, so that the word can be typed again and nothing is left to do if the
    // listener takes the hook.
    next_ = 0;
    if (!excludeTextInput_ || !kit::Focus::current().isTextInputFocused()) return listener_(self(this));
    base::logOnce("Debug", LogLevel::WARN, "A secret word does nothing while a text is being written.");
}

}  // namespace poker
