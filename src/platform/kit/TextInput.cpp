/*
 * Edits UTF-8 text at a caret and shows it in a clipped window, with one field at a time holding
 * the keyboard. Typing, pasting, deleting and setText all end in replace, which filters, cuts,
 * moves the caret and emits CHANGE. setFocus and clearFocus hand over the shared Focus object and
 * add or remove the key listeners on the overlay stage. Events go out in the middle of that, so
 * the state is set before each one and checked again after it. draw then derives scrolling and
 * caret place from the text and the caret.
 */
#include "platform/kit/TextInput.h"

#include <SDL.h>

#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/display/Image.h"
#include "platform/display/Screen.h"

namespace kit {

namespace {

constexpr double BLINK_SECONDS = 0.5;

// Steps back over UTF-8 continuation bytes, which have the form 10xxxxxx. In "aé", the bytes 61 C3
// A9, going back from 3 passes A9 at 2 and stops at C3, so the result is 1.
std::size_t before(std::string_view text, std::size_t place) {  // the character's first byte
    if (place == 0) return 0;
    do --place;
    while (place > 0 && (text[place] & 0xC0) == 0x80);
    return place;
}

bool isIn(std::string_view set, char32_t character) {
    for (std::size_t place = 0; place < set.size();) {
        const char32_t first = base::nextCharacter(set, place);
        char32_t last = first;
        // After "A" in "A-Z" the place is at the hyphen; stepping over it reads "Z" as the end of
        // the range. A hyphen that ends the set has nothing after it and stands for itself.
        if (place + 1 < set.size() && set[place] == '-') last = base::nextCharacter(set, ++place);
        if (character >= first && character <= last) return true;
    }
    return false;
}

}  // namespace

Focus& Focus::current() { return loop::shared<Focus>(); }

void TextInput::init() {
    caretView_ = make<display::Quad>(2, 10);
    // Neither the caret nor the window takes touches, so that they go to the field itself.
    caretView_->setTouchable(false);
    window_->setTouchable(false);
    window_->addChild(view_);
    window_->addChild(caretView_);
    addChild(window_);
    Control::init();
}

void TextInput::listen() {
    addEventListener(display::TOUCH, on(this, &TextInput::onTouch));
    addEventListener(display::REMOVED_FROM_STAGE, on(this, &TextInput::onLeave));
    addEventListener(display::ENTER_FRAME, on(this, &TextInput::blink));
}

// Control characters below 32 are dropped, tabs included; a line break passes only in a multiline
// field. With "^0-9" the set is "0-9" and "5" is refused because it is in it, while "a" passes.
std::string TextInput::allowed(std::string_view text) const {
    const bool isExcluding = restrict_.starts_with('^');
    const std::string_view set = std::string_view(restrict_).substr(isExcluding);
    std::string result;
    for (std::size_t place = 0; place < text.size();) {
        const char32_t character = base::nextCharacter(text, place);
        const bool isControl = character < 32 && !(multiline_ && character == '\n');
        if (!isControl && (restrict_.empty() || isIn(set, character) != isExcluding)) base::append(result, character);
    }
    return result;
}

// The one place that changes text_. from and to are byte offsets and must lie on character
// borders, with from not above to. The limits are applied to the new piece only, so a later
// setRestrict or setMaxChars leaves the present text as it is until it is edited.
void TextInput::replace(std::size_t from, std::size_t to, std::string_view with) {
    std::string piece = allowed(with);
    const std::size_t kept =
        base::utf16Length(text_) - base::utf16Length(std::string_view(text_).substr(from, to - from));
    // The limit counts UTF-16 units, not bytes. With a limit of 5, replacing "bc" in "abcd" keeps
    // 2 units and leaves room for 3, so "xyz12" is cut to "xyz" and the text becomes "axyzd". The
    // comparison keeps the unsigned subtraction from wrapping when the text is already over the
    // limit.
    if (maxChars_ > 0) piece = base::utf16Cut(piece, maxChars_ > kept ? maxChars_ - kept : 0);
    const std::string changed = text_.substr(0, from) + piece + text_.substr(to);
    caret_ = from + piece.size();
    invalidate(DATA);
    // The caret may have moved even if the text is the same, so the redraw is asked for before
    // this return, but no event follows.
    if (changed == text_) return;
    text_ = changed;
    emit(CHANGE);
}

void TextInput::setText(std::string_view text) { replace(0, text_.size(), text); }

void TextInput::setProperties(const LabelProperties& properties) {
    properties_ = properties;
    invalidate(STYLES);
}
void TextInput::setPrompt(std::string_view prompt) {
    prompt_ = prompt;
    invalidate(DATA);
}
void TextInput::setPadding(double left, double top, double right, double bottom) {
    left_ = left, top_ = top, right_ = right, bottom_ = bottom;
    invalidate(SIZE);
}
void TextInput::setBackground(const Ref<display::DisplayObject>& background) {
    if (background_) background_->removeFromParent(true);
    background_ = background;
    if (background) addChildAt(background, 0);
    invalidate(SIZE);
}

void TextInput::setEnabled(bool enabled) {
    Control::setEnabled(enabled);
    if (!enabled) clearFocus();
}

void TextInput::setFocus() {
    Focus& focus = Focus::current();
    if (!isEnabled() || isFocused()) return;
    const Ref<Object> kept = self(this);  // whoever hears of it may take the field away
    // The former owner leaves completely, with its own events and listeners, before this field is
    // entered as owner.
    if (const auto other = focus.owner()) other->clearFocus();
    focus.owner_ = self(this);
    const Ref<display::Stage>& overlay = display::Screen::current().overlay();  // events of keys reach every layer
    overlay->addEventListener(display::TEXT_INPUT, on(this, &TextInput::onWritten));
    overlay->addEventListener(display::KEY_DOWN, on(this, &TextInput::onKey));
    caret_ = text_.size(), caretShown_ = true;
    invalidate(STATE);
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_StartTextInput();
    emit(FOCUS_IN);
    // A listener of FOCUS_IN or of the activating event may already have cleared the focus, hence
    // the check before each next step.
    if (isFocused()) bubble(SOFT_KEYBOARD_ACTIVATING);
    if (!isFocused()) return;
    // The keyboard is taken to cover the bottom of the overlay: with a height of 800 and a
    // keyboard of 300 the rectangle starts at 500. It is stored before the event so that listeners
    // can read it.
    focus.keyboard_ = {0, overlay->height() - focus.keyboardHeight_, overlay->width(), focus.keyboardHeight_};
    bubble(SOFT_KEYBOARD_ACTIVATE);
}

void TextInput::clearFocus() {
    if (!isFocused()) return;
    const Ref<Object> kept = self(this);
    Focus& focus = Focus::current();
    // The owner is dropped first, so listeners see the field as unfocused and a nested clearFocus
    // returns at once.
    focus.owner_.reset();
    const Ref<display::Stage>& overlay = display::Screen::current().overlay();
    overlay->removeEventListener(display::TEXT_INPUT, on(this, &TextInput::onWritten));
    overlay->removeEventListener(display::KEY_DOWN, on(this, &TextInput::onKey));
    invalidate(STATE);
    // Stopped before FOCUS_OUT, because a listener may focus another field, and stopping later
    // would end that field's input.
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_StopTextInput();
    emit(FOCUS_OUT);
    if (focus.isTextInputFocused()) return;  // another field has taken the keyboard over
    focus.keyboard_ = {};
    bubble(SOFT_KEYBOARD_DEACTIVATE);
}

void TextInput::onTouch(display::TouchEvent& event) {
    const display::Touch* ended = event.touch(this, display::TouchPhase::ENDED);
    // Focus comes when the finger lifts over the field, so a touch that slides off it does
    // nothing.
    if (ended && ended->isOver(*this)) setFocus();
}

void TextInput::onWritten(display::KeyEvent& event) { replace(caret_, caret_, event.character); }

void TextInput::onKey(display::KeyEvent& event) {
    // Whole characters, not bytes, are stepped over. At either end of the text the offset equals
    // the caret, so deleting there replaces an empty span and changes nothing.
    const std::size_t previous = before(text_, caret_);
    std::size_t next = caret_;
    if (caret_ < text_.size()) base::nextCharacter(text_, next);
    const bool isCommand = SDL_GetModState() & (KMOD_CTRL | KMOD_GUI);
    switch (event.code) {
        case SDLK_BACKSPACE: return replace(previous, caret_, {});
        case SDLK_DELETE: return replace(caret_, next, {});
        case SDLK_LEFT: caret_ = previous; break;
        case SDLK_RIGHT: caret_ = next; break;
        case SDLK_HOME: caret_ = 0; break;
        case SDLK_END: caret_ = text_.size(); break;
        case SDLK_ESCAPE: return clearFocus();
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            if (multiline_) return replace(caret_, caret_, "\n");
            return emit(ENTER);
        case SDLK_v:
            if (isCommand) replace(caret_, caret_, device::Application::current().clipboard());
            return;
        default: return;
    }
    // Reached only by the keys that move the caret: it shows at once and its blink starts afresh,
    // so it can be followed.
    caretShown_ = true, sinceBlink_ = 0;
    invalidate(STATE);
}

double TextInput::caretX() const {
    const text::Layout written =
        text::layout(std::string_view(text_).substr(0, caret_), {.format = properties_.format});
    return written.textWidth;
}

void TextInput::blink(double seconds) {
    if (!isFocused()) return;
    sinceBlink_ += seconds;
    if (sinceBlink_ < BLINK_SECONDS) return;
    sinceBlink_ = 0;
    caretShown_ = !caretShown_;
    caretView_->setVisible(caretShown_);
}

void TextInput::draw() {
    const bool isEmpty = text_.empty() && !isFocused();
    LabelProperties properties = properties_;
    if (!properties.format) properties.format = std::make_shared<const text::TextFormat>();
    // Stored back because caretX measures with properties_.format and needs the same format as the
    // view.
    properties_.format = properties.format;
    if (multiline_) properties.wrap = true;
    if (isEmpty) properties.alpha = 0.5;
    view_->setProperties(properties);
    view_->setText(isEmpty ? prompt_ : text_);
    const double size = properties.format->size, lineHeight = size * 1.18 + 4;
    setMeasuredSize((background_ ? background_->width() : 100),
                    background_ ? background_->height() : lineHeight + top_ + bottom_);
    const double room = width() - left_ - right_;
    view_->setBoxWidth(multiline_ ? room : NAN);
    if (background_) background_->setWidth(width()), background_->setHeight(height());
    window_->setX(left_);
    window_->setY(top_);
    window_->setClipRect(display::Rectangle{0, 0, room, height() - top_ - bottom_});
    const double caret = isFocused() && !multiline_ ? caretX() : 0;
    // With room for 100 and the caret at 120 the text moves to -24. The caret then stands at 98
    // and, being 2 wide, just fits. Up to 96 nothing moves.
    view_->setX(multiline_ ? 0 : -std::max(0.0, caret - room + 4));  // what is being written stays in sight
    view_->setY(multiline_ ? 0 : (height() - top_ - bottom_ - lineHeight) / 2);
    const auto& lines = view_->lines().lines;
    caretView_->setVisible(isFocused() && caretShown_);
    caretView_->setHeight(size);
    caretView_->setX(multiline_ && !lines.empty() ? lines.back().x + lines.back().width : view_->x() + caret + 2);
    caretView_->setY(view_->y() + (multiline_ && !lines.empty() ? lines.back().top : (lineHeight - size) / 2));
    // The cast holds because init creates caretView_ as a Quad.
    static_cast<display::Quad&>(*caretView_).setColour(properties.format->colour);
}

void TextInput::dispose() {
    // Leaves the focus before the rest is torn down, so that the overlay's key events no longer
    // lead to this field.
    clearFocus();
    Control::dispose();
}

}  // namespace kit
