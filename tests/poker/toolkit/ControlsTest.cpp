#include "GameWorld.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace {

using namespace poker;

struct ControlsTest : GameWorld {
    // What a look of the theme gave to a control.
    static double sizeOf(const kit::LabelProperties& properties) { return properties.format->size; }
};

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
    for (int frame = 0; frame < 4; ++frame) picture();
    EXPECT_TRUE(button->isFlattened());
    button->setLabel("Join");
    EXPECT_TRUE(button->isFlattened());
    button->setLabel("Leave");
    EXPECT_FALSE(button->isFlattened());
    for (int frame = 0; frame < 4; ++frame) picture();
    EXPECT_TRUE(button->isFlattened());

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
}

TEST_F(ControlsTest, LooksAreFoundByClassAndName) {
    const auto label = make<MLabel>();
    label->addStyleName("TodayResultsComponent.NO_SUCH_STYLE");
    label->applyStyle();
    EXPECT_EQ(sizeOf(label->properties()), 20) << "the default of its own class";

    const auto skin = gpu::Texture::fromColour(4, 4, 0xFFFFFFFF);
    assets->assetManager().addTexture("game/top-panel/for-phone/buy-chips-btn/up", skin);
    const auto buy = make<Named<MButton>>(ClassNames{"PhoneBuyButton", "MButton"});
    buy->addStyleName("top-game-screen-panel-get-chips-button-style");
    buy->applyStyle();
    EXPECT_TRUE(buy->skin());

    const auto badge = make<Named<kit::Label>>(ClassNames{"BigBadge", "Badge"});
    badge->addStyleName("Badge.STYLE");
    badge->applyStyle();
    EXPECT_FALSE(badge->properties().format) << "one row of its own cuts it off from its base";
}

TEST_F(ControlsTest, ASwitchFollowsTheFingerOrTogglesOnce) {
    const auto toggle = make<MToggleSwitch>();
    toggle->setTexts("ON", "OFF");
    stage->addChild(toggle);
    toggle->setWidth(120), toggle->setHeight(40);
    advance(20);
    const auto diary = make<Diary>();
    diary->listen(*toggle, {kit::CHANGE});
    tap(60, 20);
    EXPECT_TRUE(toggle->isSelected());
    EXPECT_EQ(diary->lines, "change ");
}

TEST_F(ControlsTest, AnAnimationBeginsAndEndsEmpty) {
    const std::vector<Ref<gpu::Texture>> frames(3, gpu::Texture::fromColour(4, 4, 0xFFFFFFFF));
    const auto clip = FrameAnimationFactory::create(frames, 24, true, 2, 1);
    EXPECT_EQ(clip->numFrames(), 6u);
    const auto isEmpty = [&] { return clip->texture() != frames[0]; };
    EXPECT_TRUE(isEmpty());
    clip->advance(2.5 / 24);
    EXPECT_FALSE(isEmpty());
    clip->advance(3.0 / 24);
    EXPECT_TRUE(isEmpty());
}

}  // namespace
