// From the moment a popup is on the stage until it asks to be closed.
#include "GameWorld.h"
#include "platform/display/FrameClip.h"
#include "platform/kit/PopUps.h"
#include "platform/motion/Clock.h"
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"

namespace popupViewTest {

using namespace poker;

// Opens up protected parts of BasePopupView for the tests and writes down in what state its
// callbacks run. Set waits before the popup is opened, since initialize() reads it to decide
// whether a waiting animation is built.
struct ClassicPopup : BasePopupView {
    using BasePopupView::BasePopupView;
    void initialize() override {
        BasePopupView::initialize();
        if (waits) initWaitingAnimationMC();
    }
    void addHidden(double width) {
        // Wide but invisible content, to show that it does not count when a tap is judged to be
        // beside the popup.
        const auto quad = make<display::Quad>(width, 50, 0);
        quad->setVisible(false);
        contentLayer_->addChild(quad);
    }
    bool isContentShown() const { return contentLayer_->visible() && titleLbl_->visible() && panel_->visible(); }
    double fade() const { return contentLayer_->alpha(); }
    bool isWaiting() const { return waitingAnimationMC_->visible() && waitingAnimationMC_->isPlaying(); }
    void note(std::string what) {
        // The state is read when the callback runs, not when it is registered. So "first open
        // hidden, " means that the view already counted as initialized while its content was still
        // out of sight.
        diary += what + (initialized() ? " open" : " closed") + (isContentShown() ? " shown, " : " hidden, ");
    }
    Handler noting(const char* what) { return on(this, &ClassicPopup::note).with(std::string(what)); }
    using BasePopupView::closeBtn_;
    bool waits = false;
    std::string diary;
};

struct PurplePopup : BaseTitlePurpleStylePopupView {
    using BasePopupView::titleLbl_;
};

struct PopupViewTest : GameWorld {
    PopupViewTest() {
        stage->addChild(make<display::Container>());  // the game's root
        log->listen(*view, {kit::CLOSE});
    }
    void open() { kit::PopUps::current().add(view); }
    const Ref<ClassicPopup> view = make<ClassicPopup>();
    const Ref<Diary> log = make<Diary>();
};

TEST_F(PopupViewTest, ContentWaitsForTheEndOfTheShowAnimation) {
    view->addToCallAfterInitialise(view->noting("dropped"));
    // The reset empties the queue, so "dropped" must not turn up in the diary below.
    view->resetCallAfterInitialiseFunctions();
    view->addToCallAfterInitialise(view->noting("first"));
    view->addToCallAfterInitialise(view->noting("second"));
    open();
    advance(100);
    EXPECT_FALSE(view->isContentShown());
    EXPECT_TRUE(view->closeBtn_->visible());
    // Ends the opening by hand. The queued callbacks run first, in the order they were added and
    // with the content still hidden. Then the content turns visible at alpha 0 and fades in, which
    // is over within 250.
    view->completeInitialization();
    EXPECT_EQ(view->diary, "first open hidden, second open hidden, ");
    EXPECT_TRUE(view->isContentShown());
    EXPECT_EQ(view->fade(), 0);
    advance(250);
    EXPECT_EQ(view->fade(), 1);
    // The view is already initialized, so the callback runs at once instead of being queued.
    view->addToCallAfterInitialise(view->noting("late"));
    EXPECT_TRUE(view->diary.ends_with("late open shown, "));
}

TEST_F(PopupViewTest, TheWaitingAnimationStandsInForTheContent) {
    view->waits = true;
    open();
    // Asked for during the opening, the animation is held back until completeInitialization() and
    // then takes the place of the content.
    view->setWaitingAnimation(true);
    EXPECT_FALSE(view->isWaiting());
    view->completeInitialization();
    advance(100);
    EXPECT_TRUE(view->isWaiting());
    EXPECT_FALSE(view->isContentShown());
    view->setWaitingAnimation(false);
    EXPECT_FALSE(view->isWaiting());
    EXPECT_TRUE(view->isContentShown());
    view->dispose();
    advance(20);
    // A disposed view must leave nothing running on the shared clock.
    EXPECT_TRUE(motion::mainClock().isEmpty());
}

TEST_F(PopupViewTest, AViewMayShowItsContentFromTheStart) {
    const auto slots = make<ClassicPopup>(false, false);
    kit::PopUps::current().add(slots);
    advance(50);
    EXPECT_TRUE(slots->isContentShown());
    slots->completeInitialization();
    // Content that was visible from the start is not faded in again, so alpha is 1 right after the
    // opening ends.
    EXPECT_EQ(slots->fade(), 1);
}

TEST_F(PopupViewTest, ATapBesideThePopupClosesItOnce) {
    open();
    tap(2, 2);
    EXPECT_EQ(log->lines, "");  // still flying in
    view->completeInitialization();
    view->addHidden(2000);
    advance(50);
    // The box has some tolerance around it: 5 outside its edge does not close the popup, 11
    // outside does. After the first close a further tap outside is not told again, while the close
    // button still is.
    const gpu::Rectangle box = view->bounds();
    tap(box.x - 5, 300);
    tap(box.x + 50, 300);
    EXPECT_EQ(log->lines, "");
    tap(box.right() + 11, 300);
    EXPECT_EQ(log->lines, "close ");
    tap(box.x - 11, 300);
    EXPECT_EQ(log->lines, "close ");
    view->closeBtn_->trigger();
    EXPECT_EQ(log->lines, "close close ");
}

TEST_F(PopupViewTest, AViewThatGoesWhileItOpensRunsNothing) {
    view->waits = true;
    view->addToCallAfterInitialise(view->noting("late"));
    open();
    // Removed before completeInitialization(), the view has to drop its queued callback and its
    // animations.
    kit::PopUps::current().remove(view.get(), true);
    EXPECT_EQ(view->diary, "");
    EXPECT_TRUE(motion::mainClock().isEmpty());
}

TEST_F(PopupViewTest, ThePurpleTitleStandsInTheMiddle) {
    const auto profile = make<PurplePopup>();
    profile->setTitle("Profile");
    profile->validate();
    const auto& title = *profile->titleLbl_;
    EXPECT_EQ(profile->width(), 828);
    // Rules out a title without text, which could pass the check of the middle. That middle is
    // half of the width, 828 / 2 = 414.
    EXPECT_GT(title.width(), 50);
    EXPECT_NEAR(title.x() + title.width() / 2, 414, 1);
}

}  // namespace popupViewTest
