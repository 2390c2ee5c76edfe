// A line or a page of text that the player writes.
#pragma once

#include "platform/display/Touch.h"
#include "platform/kit/Control.h"
#include "platform/kit/TextView.h"

namespace kit {

inline constexpr std::string_view ENTER = "enter";
inline constexpr std::string_view FOCUS_IN = "focusIn";
inline constexpr std::string_view FOCUS_OUT = "focusOut";
inline constexpr std::string_view SOFT_KEYBOARD_ACTIVATING = "softKeyboardActivating";  // these three bubble
inline constexpr std::string_view SOFT_KEYBOARD_ACTIVATE = "softKeyboardActivate";
inline constexpr std::string_view SOFT_KEYBOARD_DEACTIVATE = "softKeyboardDeactivate";

class TextInput;

// Which input has the focus, and how much of the screen the keyboard takes. One for all.
class Focus : public Object {
public:
    static Focus& current();
    bool isTextInputFocused() const { return owner_.lock() != nullptr; }
    Ref<TextInput> owner() const { return owner_.lock(); }

    // Height 0 while the keyboard is hidden; set before the event.
    const display::Rectangle& keyboardRect() const { return keyboard_; }
    void setKeyboardHeight(double height) { keyboardHeight_ = height; }  // of machines without one on the screen

private:
    friend class TextInput;
    std::weak_ptr<TextInput> owner_;
    display::Rectangle keyboard_;
    double keyboardHeight_ = 0;
};

// Pasted text obeys the same limits as written text.
class TextInput : public Control {
public:
    void init() override;

    const std::string& text() const { return text_; }
    void setText(std::string_view text);                        // raises "change" like the player's typing
    void setMaxChars(std::size_t count) { maxChars_ = count; }  // 0: any number
    // Characters that may be written, as "A-Z0-9"; "^" begins those that may not. Empty: all.
    void setRestrict(std::string_view characters) { restrict_ = characters; }
    void setMultiline(bool multiline) { multiline_ = multiline; }
    void setReturnLabel(std::string_view label) { returnLabel_ = label; }
    void setProperties(const LabelProperties& properties);
    void setPrompt(std::string_view prompt);  // shown while nothing is written
    void setPadding(double left, double top, double right, double bottom);
    void setBackground(const Ref<display::DisplayObject>& background);
    void setEnabled(bool enabled) override;

    void setFocus();
    void clearFocus();
    bool isFocused() const { return Focus::current().owner().get() == this; }
    void dispose() override;

protected:
    void listen() override;
    void draw() override;

private:
    void onTouch(display::TouchEvent& event);
    void onLeave() { clearFocus(); }
    void onWritten(display::KeyEvent& event);
    void onKey(display::KeyEvent& event);
    void replace(std::size_t from, std::size_t to, std::string_view with);
    std::string allowed(std::string_view text) const;
    double caretX() const;
    void blink(double seconds);

    std::string text_, restrict_, prompt_, returnLabel_;
    std::size_t maxChars_ = 0, caret_ = 0;  // in bytes
    bool multiline_ = false, caretShown_ = true;
    double left_ = 0, top_ = 0, right_ = 0, bottom_ = 0, sinceBlink_ = 0;
    Ref<display::DisplayObject> background_, caretView_;
    Ref<display::Container> window_ = make<display::Container>();
    Ref<TextView> view_ = make<TextView>();
    LabelProperties properties_;
};

}  // namespace kit
