/*
 * Runs kit controls on a stage with simulated fingers and frames, and checks what they show, where
 * they lie and which events they send. The fixture puts a button of 100 x 40 at the stage's
 * origin, so a tap at (50, 20) hits its middle; tests add their own controls to the same stage.
 * Skins, labels and layout are settled by validate() or by a frame, so tests call validate() or
 * advance() before they read them. The Diary joins the types of the events it hears into one line,
 * which also shows their order.
 */
#include "Fingers.h"
#include "Fonts.h"
#include "platform/display/Image.h"
#include "platform/kit/Button.h"
#include "platform/kit/Callout.h"
#include "platform/kit/Label.h"
#include "platform/kit/Navigator.h"
#include "platform/kit/Slider.h"
#include "platform/kit/TextInput.h"
#include "platform/kit/ToggleSwitch.h"

namespace {

using display::TouchPhase;
using kit::ButtonState;

Ref<display::Quad> quad(double width, double height) { return make<display::Quad>(width, height); }

struct ButtonTest : FingerWorld {
    Ref<Diary> diary = make<Diary>();
    Ref<kit::Button> button = make<kit::Button>();
    void SetUp() override {
        loadFonts();
        button->setSkin(quad(100, 40));
        stage->addChild(button);
        advance(20);
    }
};

TEST_F(ButtonTest, EachStateShowsTheNextBestSkin) {
    const auto up = quad(100, 40), down = quad(100, 40), selected = quad(100, 40);
    button->setSkin(up);
    button->setSkin(down, ButtonState::DOWN);
    const auto shown = [&] {
        button->validate();
        return button->getChildAt(0);
    };
    struct Case {
        bool isDown, isSelected, hasSelectedSkin;
        Ref<display::DisplayObject> skin;
    };
    // Selected and down at once shows the selected skin, or without one falls back to up, not to
    // down. Down alone shows the down skin even if there is one for selected.
    for (const Case& c : {Case{false, false, false, up}, Case{true, false, false, down}, Case{false, true, false, up},
                          Case{true, true, false, up}, Case{false, true, true, selected},
                          Case{true, true, true, selected}, Case{true, false, true, down}}) {
        button->setSkin(c.hasSelectedSkin ? selected : nullptr, ButtonState::UP, true);
        button->setSelected(c.isSelected);
        touch(c.isDown ? TouchPhase::BEGAN : TouchPhase::ENDED, 50, 20);
        EXPECT_EQ(shown(), c.skin) << c.isDown << c.isSelected << c.hasSelectedSkin;
        // Gives up the touch, so that the next case starts with a button that is not held.
        touch(TouchPhase::CANCELLED, 50, 20);
    }
}

TEST_F(ButtonTest, TellsTheTapBeforeTheChange) {
    struct Reader : Object {
        std::string read;
        Ref<kit::Button> button;
        void hear(Event& event) { read += event.type + (button->isSelected() ? " on " : " off "); }
    };
    const auto reader = make<Reader>();
    reader->button = button;
    button->setToggle(true);
    for (const auto type : {kit::TRIGGERED, kit::CHANGE})
        button->addEventListener(type, on(reader.get(), &Reader::hear));
    tap(50, 20);
    // Whoever hears the tap still reads the old selection; it flips between the two events.
    EXPECT_EQ(reader->read, "triggered off change on ");
    touch(TouchPhase::BEGAN, 50, 20);
    EXPECT_EQ(button->state(), ButtonState::DOWN);
    touch(TouchPhase::MOVED, 50, 200);
    EXPECT_EQ(button->state(), ButtonState::UP);
    touch(TouchPhase::ENDED, 50, 200);
    EXPECT_EQ(reader->read, "triggered off change on ");
    button->removeEventListeners();  // of others: it can be pressed as before
    tap(50, 20);
    EXPECT_FALSE(button->isSelected());
    button->setEnabled(false);
    tap(50, 20);
    EXPECT_FALSE(button->isSelected());
    EXPECT_EQ(reader->read, "triggered off change on ");
}

TEST_F(ButtonTest, SmallButtonsHaveLargeHitAreas) {
    button->setX(200);
    button->setMinTouchHeight(100);
    advance(20);
    // The missing 100 - 40 = 60 is shared by both sides, so the area reaches from -30 to 70: 69
    // hits the button, 71 falls through to the stage.
    EXPECT_EQ(stage->hitTest({250, -0.0}), button.get());
    EXPECT_EQ(stage->hitTest({250, 69}), button.get());
    EXPECT_EQ(stage->hitTest({250, 71}), stage.get());
}

TEST_F(ButtonTest, PartialPropertiesKeepTheRestOfTheDefault) {
    text::TextFormat format;
    format.size = 30;
    button->setLabel("Call");
    button->setLabelProperties({.format = std::make_shared<text::TextFormat>(format)});
    // Names the alpha alone; the format is left open and comes from the default, with size 30.
    button->setLabelProperties({.alpha = 0.5}, ButtonState::DOWN);
    touch(TouchPhase::BEGAN, 50, 20);
    button->validate();
    // Child 0 is the skin and child 1 the text on it, centred at 100 / 2 = 50.
    const auto& label = dynamic_cast<kit::TextView&>(*button->getChildAt(1));
    EXPECT_EQ(label.properties().format->size, 30);
    EXPECT_EQ(label.properties().alpha, 0.5);
    EXPECT_NEAR(label.x() + label.width() / 2, 50, 0.01);
}

TEST_F(ButtonTest, ALabelWrapsAtItsLargestWidth) {
    const auto label = make<kit::Label>();
    label->setProperties({.wrap = true});
    label->setMaxWidth(100);
    label->setText("Call");
    label->validate();
    const double width = label->width(), line = label->height();
    EXPECT_LT(width, 100);
    label->setText("Call, raise, fold or check, as you like it");
    label->validate();
    EXPECT_EQ(label->width(), 100);
    EXPECT_GT(label->height(), 2 * line);
    // The width must follow the text again and not stay at the 100 of the wrapped one.
    label->setText("Call");
    label->validate();
    EXPECT_EQ(label->width(), width);
}

TEST_F(ButtonTest, SlidersReachTheirEndsExactly) {
    const auto slider = make<kit::Slider>();
    const auto made = [](double width, double height) {
        return [=] {
            const auto part = make<kit::Button>();
            part->setSkin(quad(width, height));
            return part;
        };
    };
    slider->setMinimumTrack("", made(200, 20));
    slider->setThumb("", made(20, 20));
    slider->setMaximum(3);
    slider->setStep(1);
    slider->setY(300);
    stage->addChild(slider);
    // With steps of 1, 1.5 goes up to 2, while 9 is held at the maximum of 3.
    slider->setValue(1.5);
    EXPECT_EQ(slider->value(), 2);
    slider->setValue(9);
    EXPECT_EQ(slider->value(), 3);
    // As doubles, 0.1 + 0.2 is slightly more than 0.3. A finger far beyond the track must give
    // this very maximum, not a value that misses it by a rounding error. The thumb then stops at
    // 200 - 20 = 180, its right edge on the track's end.
    slider->setMaximum(0.1 + 0.2);
    slider->setStep(0);
    slider->setValue(0);
    diary->listen(*slider, {kit::BEGIN_INTERACTION, kit::END_INTERACTION});
    advance(20);
    drag({10, 310}, {900, 310});
    EXPECT_EQ(slider->value(), slider->maximum());
    EXPECT_EQ(diary->lines, "beginInteraction endInteraction ");
    EXPECT_EQ(slider->thumb()->x(), 180);
}

TEST_F(ButtonTest, SwitchesTellOnlyThePlayersChoice) {
    struct Switch : kit::ToggleSwitch {
        void initialize() override {
            kit::ToggleSwitch::initialize();
            thumb()->setSkin(quad(40, 40));
        }
    };
    const auto toggle = make<Switch>();
    toggle->setWidth(100);
    toggle->setY(300);
    stage->addChild(toggle);
    advance(20);
    diary->listen(*toggle, {kit::CHANGE});
    // A choice made in code is silent, while the tap and the drag below send one change each.
    toggle->setSelected(true);
    EXPECT_EQ(diary->lines, "");
    advance(500);
    tap(10, 320);
    EXPECT_EQ(diary->lines, "change ");
    EXPECT_FALSE(toggle->isSelected());
    advance(500);
    drag({20, 320}, {90, 320});
    EXPECT_TRUE(toggle->isSelected());
    EXPECT_EQ(diary->lines, "change change ");
}

TEST_F(ButtonTest, PopupsBlockWhatLiesBelowAndMayCloseThemselves) {
    struct Popup : kit::Control {
        void initialize() override {
            const auto close = make<kit::Button>();
            close->setSkin(quad(300, 200));
            close->addEventListener(kit::TRIGGERED, on(this, &Popup::onClose));
            addChild(close);
        }
        void draw() override { setMeasuredSize(300, 200); }
        // Removes and disposes the popup while its own child is still sending the event that led
        // here.
        void onClose() { kit::PopUps::current().remove(this, true); }
    };
    diary->listen(*button, {kit::TRIGGERED});
    const auto popup = make<Popup>();
    kit::PopUps::current().add(popup);
    advance(20);
    // The popup's middle lies at (350 + 150, 200 + 100) = (500, 300), where the later tap meets
    // the close button.
    EXPECT_EQ(popup->x(), 350);
    EXPECT_EQ(popup->y(), 200);
    tap(50, 20);
    EXPECT_EQ(diary->lines, "");
    tap(500, 300);
    EXPECT_FALSE(kit::PopUps::current().contains(popup.get()));
    tap(50, 20);
    EXPECT_EQ(diary->lines, "triggered ");
    kit::PopUps::current().add(popup);
    // Leaves without a word to PopUps, which must notice by the next frame and stop blocking the
    // button.
    popup->removeFromParent();
    advance(20);
    tap(50, 20);
    EXPECT_EQ(diary->lines, "triggered triggered ");
}

TEST_F(ButtonTest, AFailedPopupBlocksNothing) {
    struct Popup : kit::Control {
        void initialize() override {
            if (!failsLater) fail();
        }
        void draw() override { fail(); }
        void fail() { throw std::runtime_error("broken"); }
        bool failsLater = false;
    };
    diary->listen(*button, {kit::TRIGGERED});
    // false throws in initialize(), true in draw(). Either way add() lets no exception out and has
    // dropped the popup when it returns, before a frame has passed.
    for (const bool failsLater : {false, true}) {
        const auto popup = make<Popup>();
        popup->failsLater = failsLater;
        kit::PopUps::current().add(popup);
        EXPECT_FALSE(kit::PopUps::current().contains(popup.get()));
        tap(50, 20);
    }
    EXPECT_EQ(diary->lines, "triggered triggered ");
}

TEST_F(ButtonTest, APopupMayTakeAnotherWithIt) {
    struct Popup : kit::Control {
        void dispose() override {
            Control::dispose();
            if (other) kit::PopUps::current().remove(other.get(), true);
        }
        Ref<kit::Control> other;
    };
    const auto first = make<Popup>(), second = make<Popup>(), overlay = make<Popup>();
    // Disposing the overlay removes second as well, so PopUps may lose one entry while still
    // clearing up after another.
    overlay->other = second;
    kit::PopUps::current().setOverlayFactory([overlay]() -> Ref<display::DisplayObject> { return overlay; });
    kit::PopUps::current().add(first);
    kit::PopUps::current().add(second, false);
    first->removeFromParent();
    second->removeFromParent();
    advance(20);
    EXPECT_FALSE(kit::PopUps::current().contains(second.get()));
    EXPECT_EQ(kit::PopUps::current().layer().numChildren(), 0u);
}

TEST_F(ButtonTest, CalloutsPointAndClose) {
    button->setX(900);
    // The button spans 900 to 1000 at the top of the stage. There is no room above it, so DOWN is
    // taken and the callout starts at 40, the button's lower edge. Centred under 950 it would span
    // 800 to 1100; it is moved to 700 to end at 1000.
    const auto callout = kit::Callout::show(quad(300, 50), button, {kit::Direction::UP, kit::Direction::DOWN});
    diary->listen(*callout, {kit::CLOSE});
    advance(20);
    EXPECT_EQ(callout->direction(), kit::Direction::DOWN);
    EXPECT_EQ(callout->x(), 700);
    EXPECT_EQ(callout->y(), 40);
    tap(750, 60);
    EXPECT_EQ(diary->lines, "");
    tap(100, 500);
    EXPECT_EQ(diary->lines, "close ");
    const auto second = kit::Callout::show(quad(300, 50), button, {kit::Direction::DOWN});
    diary->listen(*second, {kit::CLOSE});
    // A callout whose control leaves the stage has nothing to point at and closes without a tap.
    button->removeFromParent();
    EXPECT_EQ(diary->lines, "close close ");
}

TEST_F(ButtonTest, InputsObeyTheirLimits) {
    const auto input = make<kit::TextInput>();
    input->setWidth(200);
    input->setY(300);
    input->setMaxChars(4);
    input->setRestrict("^ ");
    stage->addChild(input);
    kit::Focus::current().setKeyboardHeight(250);
    diary->listen(*stage, {kit::SOFT_KEYBOARD_ACTIVATE, kit::SOFT_KEYBOARD_DEACTIVATE});
    advance(20);
    tap(50, 310);
    EXPECT_EQ(kit::Focus::current().keyboardRect().height, 250);
    display::KeyEvent written(display::TEXT_INPUT, 0, "a b😀cde");
    display::Screen::current().overlay()->dispatchEvent(written);
    // The space is refused before the limit of 4 applies. That counts UTF-16 units: a and b take
    // one each and the emoji two, so c no longer fits. Backspace then takes the emoji as a whole.
    EXPECT_EQ(input->text(), "ab😀");
    display::KeyEvent back(display::KEY_DOWN, '\b', "");
    display::Screen::current().overlay()->dispatchEvent(back);
    EXPECT_EQ(input->text(), "ab");
    // Taking the focused input off the stage ends its focus, which sends the keyboard away.
    input->removeFromParent();
    EXPECT_FALSE(kit::Focus::current().isTextInputFocused());
    EXPECT_EQ(diary->lines, "softKeyboardActivate softKeyboardDeactivate ");
}

TEST_F(ButtonTest, AnInputThatVanishesWhenItIsTouchedLeavesNoKeyboard) {
    struct Remover : Object {
        void remove(Event& event) { static_cast<display::DisplayObject*>(event.target)->removeFromParent(true); }
    };
    const auto remover = make<Remover>();
    auto input = make<kit::TextInput>();
    kit::Focus::current().setKeyboardHeight(250);
    input->addEventListener(kit::FOCUS_IN, on(remover.get(), &Remover::remove));
    stage->addChild(input);
    // exchange empties the variable, so the temporary is the last reference held here and ends
    // with the statement. The listener takes the input off the stage in the middle of setFocus(),
    // which must cope with that and leave no keyboard of 250 behind.
    std::exchange(input, nullptr)->setFocus();
    EXPECT_EQ(kit::Focus::current().keyboardRect().height, 0);
    EXPECT_FALSE(kit::Focus::current().isTextInputFocused());
}

TEST_F(ButtonTest, ScreensFollowEachOther) {
    const auto navigator = make<kit::Navigator>();
    std::string left;
    struct Lobby : kit::Control {
        Lobby(const kit::Navigator& on, std::string& where) : navigator(on), left(where) {}
        // Notes the id at the moment of disposal, when the navigator must still name the screen
        // that is leaving.
        void dispose() override { left += navigator.activeScreenId() + " ", kit::Control::dispose(); }
        const kit::Navigator& navigator;
        std::string& left;
    };
    stage->addChild(navigator);
    diary->listen(*navigator, {kit::CHANGE});
    for (const char* id : {"lobby", "game"}) navigator->addScreen(id, {[&] { return make<Lobby>(*navigator, left); }});
    navigator->showScreen("lobby");
    const auto lobby = navigator->activeScreen();
    // Showing the active screen again does nothing, so three calls tell two changes.
    navigator->showScreen("lobby");
    navigator->showScreen("game");
    EXPECT_TRUE(lobby->isDisposed());
    EXPECT_EQ(navigator->activeScreenId(), "game");
    EXPECT_EQ(diary->lines, "change change ");
    navigator->clearScreen();
    EXPECT_EQ(left, "lobby game ") << "each counts until it has gone";
    EXPECT_EQ(navigator->activeScreenId(), "");
}

}  // namespace
