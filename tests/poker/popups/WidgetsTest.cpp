// The small controls of popups, as a player's fingers and their owners use them.
#include "GameWorld.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/widgets/LabelWithBgImage.h"
#include "poker/toolkit/widgets/PurpleStylePreferenceToggle.h"
#include "poker/toolkit/widgets/PurpleStyleSliderGroup.h"
#include "poker/toolkit/widgets/TabFrame.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace widgetsTest {

using namespace poker;

struct WidgetsTest : GameWorld {
    const Ref<Diary> log = make<Diary>();
};

// Puts a toggle on the stage, with 5 on the left and 9 on the right, and listens to it from before
// its first frame.
struct ToggleTest : WidgetsTest {
    ToggleTest() {
        log->listen(*seats, {kit::TRIGGERED});
        stage->addChild(seats);
        advance(20);
    }
    std::string state() {  // what has happened since the last call, and which side is chosen
        // A frame passes first, so that changes still pending are applied and counted. The log and
        // the chosen side are then joined: "triggered right" is one event with the right side
        // chosen.
        advance(20);
        const bool left = seats->leftButton->isSelected(), right = seats->rightButton->isSelected();
        return std::exchange(log->lines, "") + (left && right ? "both" : left ? "left" : right ? "right" : "none");
    }
    void press(const Ref<MButton>& button) {
        // A real tap on the middle of the button in stage coordinates, so it hits only a button
        // that has a size there.
        const gpu::Rectangle box = button->getBounds(stage.get());
        tap(box.x + box.width / 2, box.y + box.height / 2);
    }
    const Ref<PurpleStylePreferenceToggle> seats = make<PurpleStylePreferenceToggle>("Players", "5", "9", 5, 9);
};

TEST_F(ToggleTest, ATapChoosesTheOtherSideAndTellsOnce) {
    seats->leftButton->setHeight(50), seats->rightButton->setHeight(50);
    advance(20);
    press(seats->rightButton);
    EXPECT_EQ(state(), "triggered right");
    // The right side is already chosen, so a second tap on it changes nothing and tells nothing.
    press(seats->rightButton);
    EXPECT_EQ(state(), "right");
    press(seats->leftButton);
    EXPECT_EQ(seats->value(), Value(5));
    EXPECT_EQ(state(), "triggered left");
}

TEST_F(ToggleTest, ValuesSetByCode) {
    seats->setValue(5);
    EXPECT_EQ(state(), "left");
    // Two changes within one frame are told once, even though the value ends where it began.
    seats->setValue(9);
    seats->setValue(5);
    EXPECT_EQ(state(), "triggered left");
    // The chosen left side is switched off, so the choice moves to the right and is told. With
    // both sides off no side is chosen, and that is not told.
    seats->setButtonsEnabled(false, true);
    EXPECT_EQ(state(), "triggered right");
    seats->setButtonsEnabled(false, false);
    EXPECT_EQ(state(), "none");
    seats->setButtonsEnabled(true, true);
    // 7 belongs to neither side. The choice stays empty and nothing is told, even after the press
    // that follows.
    seats->setValue(7);
    seats->leftButton->setHeight(50);
    press(seats->leftButton);
    EXPECT_EQ(state(), "none");
}

TEST_F(WidgetsTest, ASliderBeginsALittleOffItsEnd) {
    // With the offset, a slider that stands on its minimum begins a little above it: 0.165 is 5.5%
    // of the range 0 to 3, while for 0 to 100 it is 0.99, so both stay below 1. An empty range, a
    // current value away from the minimum, or no offset leaves the value alone.
    const struct {
        double minimum, maximum, current;
        bool offset;
        double expected;
    } cases[] = {{0, 3, 0, true, 0.165}, {0, 100, 0, true, 0.99}, {0, 0, 0, true, 0},
                 {0, 3, 2, true, 2},     {0, 3, 0, false, 0},     {200, 4000, 1000, true, 1000}};
    for (const auto& slider : cases) {
        const auto group = make<SliderGroup>();
        group->config(slider.minimum, slider.maximum, slider.current, 1, 0, slider.offset);
        EXPECT_DOUBLE_EQ(group->current(), slider.expected) << slider.maximum;
    }
}

TEST_F(WidgetsTest, MinusAndPlusMoveByAPageAndStopAtTheEnds) {
    struct Group : PurpleStyleSliderGroup {
        using SliderGroup::minus_;
        using SliderGroup::plus_;
    };
    const auto group = make<Group>();
    stage->addChild(group);
    group->config(100, 1000, 100, 600);
    advance(20);
    // Listens only after the first frame, so that nothing told while the group sets itself up is
    // counted.
    log->listen(*group, {kit::CHANGE});
    const auto press = [&](const Ref<MButton>& button) {
        button->trigger();
        advance(20);
        return group->current();
    };
    // At the minimum, minus has nowhere to go. Plus then gives 100 + 600 = 700, and 1300 is cut to
    // 1000. The presses that leave the value as it was tell nothing, hence two changes for four
    // presses.
    EXPECT_EQ(press(group->minus_), 100);
    EXPECT_EQ(press(group->plus_), 700);
    EXPECT_EQ(press(group->plus_), 1000);
    EXPECT_EQ(press(group->plus_), 1000);
    EXPECT_EQ(log->lines, "change change ");
    // Half of the way from 100 to 1000 is 100 + 0.5 * 900 = 550. Progress set by code is not told
    // as a change.
    group->setProgress(0.5);
    advance(20);
    EXPECT_EQ(group->current(), 550);
    EXPECT_EQ(log->lines, "change change ");
    // Steps count from the minimum, not from zero, so 550 moves to 500, the nearest of 300, 500
    // and 700.
    group->setStep(200);  // 100, 300, 500...
    advance(20);
    EXPECT_EQ(group->current(), 500);
}

TEST_F(WidgetsTest, ALongTextWidensItsPlateToBothSides) {
    const auto picture = make<display::Quad>(1, 1);
    const auto plate = make<LabelWithBgImage>(picture, "buyin-view-player-chips-style");
    plate->setWidth(60), plate->setHeight(40);
    plate->setText("1");
    plate->validate();
    EXPECT_EQ(picture->width(), 60);
    // The picture becomes 5 wider than the label but keeps its middle at 30, half of the plate's
    // 60. A label of 95 would give a picture 100 wide that begins at -20.
    plate->setText("1,000,000,000");
    plate->validate();
    EXPECT_EQ(picture->width(), plate->label->width() + 5);
    EXPECT_DOUBLE_EQ(picture->x() + picture->width() / 2, 30);
}

TEST_F(WidgetsTest, APhotoFillsTheFrameWhateverItsShape) {
    const auto icon = make<UserIcon>(106);
    const auto empty = icon->photo()->texture();
    // The photo is three times as wide as it is high, yet it is shown at 92 by 94. Taking the
    // texture away brings back the one the icon began with.
    icon->setIconTexture(DynamicTextureFactory::getTextureFromColor(300, 100, 0xFFFFFFFF));
    EXPECT_EQ(icon->photo()->width(), 92);
    EXPECT_EQ(icon->photo()->height(), 94);
    icon->setIconTexture(nullptr);
    EXPECT_EQ(icon->photo()->texture(), empty);
}

TEST_F(WidgetsTest, TabsTellWhichPageToShow) {
    const auto frame = make<TabFrame>();
    std::vector<std::string> heard;
    const Handler hear = base::later([&](const Any& label) { heard.push_back(label.as<std::string>()); });
    frame->addEventListener(kit::CHANGE, hear);
    stage->addChild(frame);
    EXPECT_EQ(frame->selectedTabLabel(), "Tab 1");
    // Forgets what was told while the frame was set up, so that heard holds just the choices
    // below.
    heard.clear();
    // Replaces the tabs and chooses "Gifts". A choice made by code is told to listeners but makes
    // no sound.
    frame->addTabs({"Friends", "Gifts", "Requests"}, 1);
    EXPECT_TRUE(sounds->names.empty());
    frame->tabs()[2]->trigger();
    EXPECT_EQ(sounds->names.size(), 2u);  // of the tab left and of the tab taken
    // The tab is already chosen, and the next trigger meets a disabled frame, so neither of them
    // is heard.
    frame->tabs()[2]->trigger();
    frame->setEnabled(false);
    frame->tabs()[0]->trigger();
    EXPECT_EQ(heard, (std::vector<std::string>{"Gifts", "Requests"}));
    EXPECT_EQ(frame->selectedTabIndex(), 2);
    // Index 1 lies past the single tab, so no tab is chosen and nothing is told. The same goes for
    // an empty list, whose label is empty.
    frame->addTabs({"Friends"}, 1);
    EXPECT_EQ(frame->selectedTabIndex(), -1);
    frame->addTabs({});
    EXPECT_EQ(frame->selectedTabLabel(), "");
    EXPECT_EQ(heard.size(), 2u);

    // The frame was disabled above and would ignore the triggers below.
    frame->setEnabled(true);
    frame->addTabs(std::vector<std::string>(40, "Page"));
    sounds->names.clear();
    for (const auto& tab : frame->tabs()) tab->trigger();
    // The set drops repeats: going through 40 tabs plays three different sound names in all.
    EXPECT_EQ(std::set(sounds->names.begin(), sounds->names.end()).size(), 3u) << "each tab has its own";
}

}  // namespace widgetsTest
