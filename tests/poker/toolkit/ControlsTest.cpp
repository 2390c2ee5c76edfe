/*
 * Tests themed buttons, labels, a switch, counters and frame clips in a simulated game whose
 * frames move on when a test calls picture() or advance(). A control is made, given its look and
 * then read back through its properties. Looks and sizes settle with validate(), applyStyle() or
 * the next frames, so an expectation placed before that step would read the old state. A diary
 * notes event names as text, so one comparison checks both their number and their order.
 */
#include "GameWorld.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/counters/CounterTexts.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace controlsTest {

using namespace poker;

struct ControlsTest : GameWorld {
    // What a look of the theme gave to a control.
    static double sizeOf(const kit::LabelProperties& properties) { return properties.format->size; }
};

// Stands in for a subclass by answering with a list of class names of the test's choice. The list
// runs from the class itself to its base, and looks are searched in that order.
template <class Base> struct Named : Base {
    explicit Named(ClassNames classes) : names(std::move(classes)) {}
    ClassNames styleClasses() const override { return names; }
    ClassNames names;
};

TEST_F(ControlsTest, AButtonSoundsOnceAndFlattensAgain) {
    const auto diary = make<Diary>();
    const auto button = ButtonFactory::create(on(diary.get(), &Diary::write), "Join", "BUTTON_GREEN_165_54_STYLE");
    button->setWidth(165), button->setHeight(54);
    diary->listen(*button, {MButton::STATE_CHANGED});
    stage->addChild(button);
    // A button is flattened after some frames without a change, and four are enough. Setting the
    // same text again is no change, a new text is one.
    for (int frame = 0; frame < 4; ++frame) picture();
    EXPECT_TRUE(button->isFlattened());
    button->setLabel("Join");
    EXPECT_TRUE(button->isFlattened());
    button->setLabel("Leave");
    EXPECT_FALSE(button->isFlattened());
    for (int frame = 0; frame < 4; ++frame) picture();
    EXPECT_TRUE(button->isFlattened());

    // Emptied so that the tap alone is compared: two state changes, down and up again, and then
    // the trigger.
    diary->lines.clear();
    tap(80, 20);
    EXPECT_EQ(diary->lines, "stateChanged stateChanged triggered ");
    EXPECT_EQ(sounds->names, std::vector<std::string>{"ZRpoker_button_little_03"});
}

TEST_F(ControlsTest, TextsShrinkToTheirWidthAndGrowBack) {
    const auto button = ButtonFactory::create({}, "Play now", "BUTTON_GREEN_165_54_STYLE");
    const auto label = LabelFactory::createMLabel("Play now", "control-panel-get-chips-label-style");
    for (const auto& control : {Ref<kit::Control>(button), Ref<kit::Control>(label)}) {
        stage->addChild(control);
        control->validate();
    }
    const double buttonSize = sizeOf(button->labelProperties()), labelSize = sizeOf(label->properties());
    button->mMaxWidth = label->mMaxWidth = 140;
    // Each case starts from the size that the one before left: shrunk, back to full size, then
    // down to the least size, 5, because nothing fits into a width of 3.
    const struct {
        const char* text;
        double width;
        bool isSmaller;
    } cases[] = {{"A far longer text than that", 140, true}, {"Play", 140, false}, {"Impossible", 3, true}};
    for (const auto& [text, width, isSmaller] : cases) {
        button->mMaxWidth = label->mMaxWidth = width;
        button->setLabel(text), label->setText(text);
        advance(20);
        EXPECT_EQ(sizeOf(button->labelProperties()) < buttonSize, isSmaller) << text;
        EXPECT_EQ(sizeOf(label->properties()) < labelSize, isSmaller) << text;
    }
    EXPECT_EQ(sizeOf(button->labelProperties()), 5);
    EXPECT_EQ(sizeOf(label->properties()), 5);
    // The look brings its full size back, so the frames after it must fit the text once more to
    // the width of 3, which is still set.
    for (const auto& control : {Ref<kit::Control>(button), Ref<kit::Control>(label)}) control->applyStyle();
    advance(20);
    EXPECT_EQ(sizeOf(button->labelProperties()), 5) << "a look that comes later is fitted too";
    EXPECT_EQ(sizeOf(label->properties()), 5);
}

TEST_F(ControlsTest, LooksAreFoundByClassAndName) {
    const auto label = make<MLabel>();
    label->addStyleName("TodayResultsComponent.NO_SUCH_STYLE");
    label->applyStyle();
    EXPECT_EQ(sizeOf(label->properties()), 20) << "the default of its own class";

    const auto skin = gpu::Texture::fromColour(4, 4, 0xFFFFFFFF);
    assets->assetManager().addTexture("game/top-panel/for-phone/settings-btn/up", skin);
    // No rows belong to the first class, so the search goes on to MButton.
    const auto button = make<Named<MButton>>(ClassNames{"OneWithoutRows", "MButton"});
    button->addStyleName("top-game-screen-panel-settings-button-style");
    button->applyStyle();
    EXPECT_TRUE(button->skin());

    const auto badge = make<Named<kit::Label>>(ClassNames{"BigBadge", "Badge"});
    badge->addStyleName("Badge.STYLE");
    badge->applyStyle();
    EXPECT_FALSE(badge->properties().format) << "one row of its own cuts it off from its base";
}

struct KoreanControlsTest : GameWorld {
    KoreanControlsTest() : GameWorld("ko") {}
};

TEST_F(KoreanControlsTest, OnlyLabelsStandHigher) {
    const auto label = LabelFactory::createMLabel("패", "");
    const auto button = ButtonFactory::create({}, "패", "BUTTON_GREEN_165_54_STYLE");
    const auto back = ButtonFactory::create({}, "패", "game-control-panel-sitout-back-button-style");
    for (const Ref<kit::Control>& control : std::initializer_list<Ref<kit::Control>>{label, button, back})
        control->applyStyle();
    EXPECT_EQ(label->pivotY(), 3) << "for a text of 20";
    EXPECT_EQ(button->pivotY(), 0);
    EXPECT_EQ(button->labelProperties(kit::ButtonState::DOWN).alpha, 0.7);
    EXPECT_EQ(back->labelProperties(kit::ButtonState::DOWN).alpha, 1) << "as its look says";
}

TEST_F(ControlsTest, ASwitchFollowsTheFingerOrTogglesOnce) {
    device::Application::current().setSettings({.dpi = 100});
    assets->assetManager().addTexture("popups/settings/stug", gpu::Texture::fromColour(40, 40, 0xFFFFFFFF));
    const auto toggle = make<MToggleSwitch>();
    toggle->addStyleName("push-notification-option-toggle-switch-style");
    stage->addChild(toggle);
    toggle->setWidth(48), toggle->setHeight(40);  // the thumb has 8 pixels to go
    advance(20);
    const auto diary = make<Diary>();
    diary->listen(*toggle, {kit::CHANGE});
    // 20 to 25 takes the thumb to 5 of its 8 pixels, past the middle, and 30 to 28 takes it from 8
    // back to 6, still past it. 30 to 30 does not move and counts as a tap, which toggles. Longer
    // drags stop at the end. Each row starts from the state that the last one left, so their order
    // matters.
    const struct {
        double from, to;
        bool isSelected;
        const char* changes;
    } drags[] = {{20, 25, true, "change "},
                 {30, 28, true, ""},
                 {30, 30, false, "change "},
                 {20, 60, true, "change "},
                 {30, 80, true, ""}};
    for (const auto& [from, to, isSelected, changes] : drags) {
        diary->lines.clear();
        drag({from, 20}, {to, 20});
        advance(500);
        EXPECT_EQ(toggle->isSelected(), isSelected) << from << " to " << to;
        EXPECT_EQ(diary->lines, changes) << from << " to " << to;
    }
}

TEST_F(ControlsTest, CountersEndOnTheExactNumber) {
    const auto stack = make<kit::Label>();
    const auto chips = make<PokerChipsCounterController>(make<PokerCounter>(), stack);
    const Ref<ICounter> counter = chips->counter();
    const auto ends = make<Diary>();
    int ticks = 0;
    counter->tickSignal().add(base::later([&] { ++ticks; }));
    counter->endSignal().add(base::later([&] { ends->lines += "end "; }));
    // Runs until the counter has ticked count times more or has stopped; without the second
    // condition a finished counter would keep this looping for ever.
    const auto frames = [&](int count) {
        for (const int last = ticks + count; ticks < last && counter->isRunning();) advance(1000.0 / 60);
    };
    chips->setValue(100);
    frames(30);
    EXPECT_NEAR(counter->currentValue(), 50, 1e-9);
    chips->setValue(1350.5);
    EXPECT_NEAR(counter->currentValue(), 50, 1e-9) << "aimed anew, it goes on from there";
    frames(100);
    // 30 ticks took the first run halfway, so a run has 60. Aiming anew starts a full run: 30 + 60
    // = 90. The run that was cut short gives no end signal.
    EXPECT_EQ(ticks, 90);
    EXPECT_EQ(ends->lines, "end ");
    EXPECT_EQ(stack->text(), "1,351");
    // Without a duration the number is set at once and without a tick, so the count stays at 90.
    counter->setDuration(0);
    chips->setValue(0);
    EXPECT_EQ(stack->text(), "0");
    EXPECT_EQ(ticks, 90);
}

TEST_F(ControlsTest, AnAnimationBeginsAndEndsEmpty) {
    // One texture fills all three places, so comparing with the first is enough to tell a picture
    // from an empty frame.
    const std::vector<Ref<gpu::Texture>> frames(3, gpu::Texture::fromColour(4, 4, 0xFFFFFFFF));
    const auto clip = FrameAnimationFactory::create(frames, 24, true, 2, 1);
    EXPECT_EQ(clip->numFrames(), 6u);
    const auto isEmpty = [&] { return clip->texture() != frames[0]; };
    EXPECT_TRUE(isEmpty());
    // The half frame keeps clear of rounding at the borders: 2.5 shows frame 2, a picture, and 3
    // more make 5.5, the last of the 6 frames, which is empty.
    clip->advance(2.5 / 24);
    EXPECT_FALSE(isEmpty());
    clip->advance(3.0 / 24);
    EXPECT_TRUE(isEmpty());
}

}  // namespace controlsTest
