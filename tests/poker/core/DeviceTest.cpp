/*
 * Checks what the game knows about its device and who receives a touch: which screens count as
 * tablets, and how alerts, blockers and tools above the game keep touches from it. The touch tests
 * put a large quad on the stage, tap on it and count what its listener hears, so a count that does
 * not grow means that something above has taken the touch.
 */
#include "Fingers.h"
#include "Fonts.h"
#include "Found.h"
#include "platform/display/Image.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/core/device/ScreenBlocker.h"
#include "poker/core/time/DeluxeTouchProcessor.h"

namespace poker::deviceTest {
namespace {

using display::Screen;
using display::TouchPhase;

struct Counter : Object {
    void touched() { ++touches; }
    int touches = 0;
};

struct DeviceTest : FingerWorld {
    DeviceTest() { loadFonts(); }
    // Taps the middle of a view, converted from its own coordinates, so that it works wherever the
    // view lies.
    void tap(const display::DisplayObject& view) {
        const display::Point middle = view.localToGlobal({view.width() / 2, view.height() / 2});
        FingerWorld::tap(middle.x, middle.y);
    }
    static Ref<kit::Button> button(std::string_view label) { return ::button(label, *Screen::current().overlay()); }
};

TEST_F(DeviceTest, ATabletIsLargeAndNotTooNarrow) {
    struct Case {
        device::Settings settings;
        bool tablet;
    };
    // With 96 dpi, 1024 by 768 has a diagonal of 1280 / 96, about 13.3 inches; with 300 dpi it is
    // about 4.3, too small unless the system calls the device a tablet. At 1280 by 800 the sides
    // stand at 1.6 to 1 instead of 1.33, and then even that flag does not help.
    for (const Case& c : {Case{{.screenWidth = 1280, .screenHeight = 800, .dpi = 96}, false},
                          Case{{.screenWidth = 1024, .screenHeight = 768, .dpi = 96}, true},
                          Case{{.screenWidth = 1024, .screenHeight = 768, .dpi = 300}, false},
                          Case{{.screenWidth = 1280, .screenHeight = 800, .tablet = true}, false},
                          Case{{.screenWidth = 1024, .screenHeight = 768, .dpi = 300, .tablet = true}, true}}) {
        device::Application::current().setSettings(c.settings);
        EXPECT_EQ(PokerDeviceCapabilities::isTablet(), c.tablet) << c.settings.screenWidth;
    }
    EXPECT_EQ(GpuProfileUtil::compareProfiles("standard", "baselineExtended"), 2);
    EXPECT_EQ(GpuProfileUtil::compareProfiles("baselineExtended", "standard"), -2);
    // An unknown profile gives NaN, which is equal to nothing, itself included, so it has to be
    // tested with isnan().
    EXPECT_TRUE(std::isnan(GpuProfileUtil::compareProfiles("enhanced", "standard")));
}

struct Answers : Object {
    void add(std::string answer) { all += answer; }
    std::string all;
};

TEST_F(DeviceTest, EachAlertAnswersForItselfOnce) {
    const auto answers = make<Answers>();
    const auto says = [&](const char* what) { return on(answers.get(), &Answers::add).with(what); };
    const auto game = make<display::Quad>(1000, 600);
    const auto taps = make<Counter>();
    game->addEventListener(display::TOUCH, on(taps.get(), &Counter::touched));
    stage->addChild(game);
    NativeAlert::show("Lower", "", "first", says("1"));
    NativeAlert::show("Upper", "A message", "second", says("2"), "third", says("3"));
    EXPECT_EQ(Screen::current().overlay()->numChildren(), 2u);
    // Found while the upper alert is still open and kept for later, when that alert has gone.
    const auto lower = button("first");
    FingerWorld::tap(10, 10);
    EXPECT_EQ(taps->touches, 0) << "the game waits";
    tap(*button("third"));
    // Only the pressed button answers, and only its own alert closes; "second" and the lower alert
    // stay silent.
    EXPECT_EQ(answers->all, "3");
    EXPECT_EQ(Screen::current().overlay()->numChildren(), 1u);
    tap(*lower);
    EXPECT_EQ(answers->all, "31");
    EXPECT_EQ(Screen::current().overlay()->numChildren(), 0u);
}

TEST_F(DeviceTest, ABlockerTakesTouchesWhileItIsVisible) {
    const auto counter = make<Counter>();
    const auto view = make<display::Quad>(1000, 600);
    view->addEventListener(display::TOUCH, on(counter.get(), &Counter::touched));
    const auto blocker = make<ScreenBlocker>(1000, 600);
    stage->addChild(view);
    // Added after the view, so it lies above it and is hit first.
    stage->addChild(blocker);
    FingerWorld::tap(10, 10);
    EXPECT_EQ(counter->touches, 0);
    blocker->setVisible(false);
    FingerWorld::tap(10, 10);
    // One tap reaches the listener twice, and the tap under the visible blocker has not been kept
    // for later.
    EXPECT_EQ(counter->touches, 2);
}

TEST_F(DeviceTest, TouchesForTheDeveloperToolsStayAwayFromTheGame) {
    const auto counter = make<Counter>();
    const auto view = make<display::Quad>(1000, 600), tools = make<display::Quad>(100, 100);
    view->addEventListener(display::TOUCH, on(counter.get(), &Counter::touched));
    stage->addChild(view);
    // The tools cover 0 to 100 in both directions, so (50, 50) is above them and (500, 500) is
    // not.
    Screen::current().overlay()->addChild(tools);
    const auto processor = make<DeluxeTouchProcessor>(Screen::current().layers());
    Screen::current().setTouchProcessor(processor);
    // Taps far from the tools, so the answer depends on where the pointer hovered last and not on
    // the place of the tap.
    const auto reaches = [&] {
        const int before = counter->touches;
        FingerWorld::tap(500, 500);
        return counter->touches > before;
    };
    touch(TouchPhase::HOVER, 50, 50);
    EXPECT_TRUE(reaches());
    processor->setExcludeTouchUnderNativeDisplayObject(true);
    touch(TouchPhase::HOVER, 50, 50);
    EXPECT_FALSE(reaches());
    // Switching on what is already on must not forget that the pointer is above the tools.
    processor->setExcludeTouchUnderNativeDisplayObject(true);
    EXPECT_FALSE(reaches());
    touch(TouchPhase::HOVER, 500, 500);
    EXPECT_TRUE(reaches());
    touch(TouchPhase::HOVER, 50, 50);
    // Switching off frees the game at once, although the pointer has not left the tools.
    processor->setExcludeTouchUnderNativeDisplayObject(false);
    EXPECT_TRUE(reaches());
}

}  // namespace
}  // namespace poker::deviceTest
