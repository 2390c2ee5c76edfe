/*
 * Checks the choice of a table design, both in the service that keeps it on the server and in the
 * popup where it is picked from a sliding carousel. Two conditions decide what can be picked: the
 * finished rateUs task opens the carousel, and club membership opens the first design. The fixture
 * begins with a rated player who is no member. A test changes that state, calls show() to open the
 * popup and fetch its buttons, and lets the clock run until a slide has ended before it looks at
 * the result.
 */
#include "poker/core/screen/Scale.h"
#include "poker/popups/PopupWorld.h"
#include "poker/profile/design/ChangeTableMediator.h"

namespace changeTableTest {

using namespace poker;

struct ChangeTableTest : PopupWorld {
    ChangeTableTest() {
        addTexture("popups/avatars/bg", 1363, 768);
        injector->map<IVipClubSystem>(club);
        // The task is in the model before the service that deals with ratings is injected.
        setRated(true);
        designs = inject<RateUsService>();
        log->listen(*designs, {RateUsService::CHANGE_TABLE_EVENT});
    }
    void addTexture(const std::string& id, double width, double height) {
        assets->assetManager().addTexture(id, gpu::Texture::fromBitmap(make<gpu::Bitmap>(width, height, 0xFF202020)));
    }
    void setRated(bool isRated) {
        FreeChipsVO task;
        task.type = "rateUs", task.complete = isRated;
        // Replaces the whole list of tasks, so rateUs is the only one the popup can find.
        model->freeChipsVOs = Records<FreeChipsVO>{std::make_shared<const FreeChipsVO>(task)};
    }
    void show() {
        open<ChangeTableMediator>(ChangeTableVO{"manual_open_from_settings"});
        advance(500);
        carousel = find<Carousel>().at(0);
        back = button("navigation_back_button"), next = button("navigation_next_button");
        select = button("ChangeAvatarView.BUTTON_STYLE");
    }
    Ref<Club> club = make<Club>();
    Ref<RateUsService> designs;
    Ref<::Diary> log = make<::Diary>();
    Ref<Carousel> carousel;
    Ref<kit::Button> back, next, select;
};

TEST_F(ChangeTableTest, TheServerKeepsTheDesign) {
    EXPECT_EQ(designs->getCurrentTable(), 5);
    advance(100);
    EXPECT_EQ(server->params()["values"]["CURRENT_USERS_TABLE"], Value(5)) << "it learns the default";
    designs->setCurrentTable(2);
    // Setting the same design again is told too: one event for the default and one for each of the
    // two calls make three.
    designs->setCurrentTable(2);
    EXPECT_EQ(designs->getCurrentTable(), 2);
    EXPECT_EQ(log->lines, "CHANGE_TABLE_EVENT CHANGE_TABLE_EVENT CHANGE_TABLE_EVENT ");
}

TEST_F(ChangeTableTest, OnlyMembersChooseTheFirstDesign) {
    show();
    // The popup opens on the first design. There is nothing before it to go back to, and without
    // membership it cannot be selected.
    EXPECT_FALSE(back->isEnabled() || select->isEnabled());
    button("TableItem.VIP_BUTTON_STYLE")->trigger();
    EXPECT_EQ(popups->opened, "vip-club-popup ");
    next->trigger();
    advance(600);
    EXPECT_TRUE(back->isEnabled() && select->isEnabled());
    // Joining the club brings the carousel back from the second design to the first, which can now
    // be selected.
    club->setActive(true);
    EXPECT_EQ(carousel->currentIndex(), 0);
    EXPECT_TRUE(select->isEnabled());
    select->trigger();
    EXPECT_EQ(designs->getCurrentTable(), 0);
    EXPECT_EQ(diary->read(), "hide-view ");
}

TEST_F(ChangeTableTest, ComesToRestWithADesignInTheMiddle) {
    show();
    const double cell = scaleValue(TableItem::WIDTH);
    // Drags 550 to the left. After the release the carousel settles exactly one cell further.
    drag({800, 300}, {250, 300});
    EXPECT_FALSE(select->touchable()) << "it still slides";
    advance(600);
    EXPECT_EQ(carousel->horizontalScrollPosition(), cell);
    EXPECT_TRUE(select->touchable());

    next->trigger();
    // A trigger during the slide must do nothing. The empty diary further down shows that it did
    // not close the popup.
    select->trigger();  // too early
    advance(100);
    const double caught = carousel->horizontalScrollPosition();
    // A touch in the middle of the slide takes over from it. The finger moves 30 to the left, so
    // the position may change by less than half a cell, and it stays put while the finger rests.
    touch(display::TouchPhase::BEGAN, 500, 300);
    touch(display::TouchPhase::MOVED, 480, 300);
    touch(display::TouchPhase::MOVED, 470, 300);
    EXPECT_LT(carousel->horizontalScrollPosition(), caught + cell / 2) << "it goes with the finger";
    const double held = carousel->horizontalScrollPosition();
    advance(300);
    EXPECT_EQ(carousel->horizontalScrollPosition(), held);
    touch(display::TouchPhase::ENDED, 470, 300);
    advance(1500);
    // No remainder means a whole number of cells, so a design stands in the middle.
    EXPECT_EQ(std::fmod(carousel->horizontalScrollPosition(), cell), 0);
    EXPECT_EQ(diary->read(), "");
    carousel->goTo(5);
    advance(600);
    EXPECT_FALSE(next->isEnabled());
}

TEST_F(ChangeTableTest, ARatingUnlocksTheDesigns) {
    setRated(false);
    // Even a member can do nothing here until the rating is done.
    club->active = true;
    show();
    EXPECT_FALSE(back->isEnabled() || next->isEnabled() || select->isEnabled() || carousel->touchable());
    EXPECT_EQ(carousel->currentIndex(), 2);
    const auto rate = button("ChangeTableView.RATE_BUTTON_STYLE");
    const auto asked = server->paths.size();
    rate->trigger();
    advance(100);
    EXPECT_EQ(server->paths.size(), asked) << "there is no page to rate it on";
    // An address that cannot be opened counts as little as a missing one: no request for the
    // reward goes out.
    inject<FlashVars>()->merge(Value::map({{"gplay_page", "invalid:page"}}));
    rate->trigger();
    advance(100);
    EXPECT_EQ(server->paths.size(), asked) << "nothing has opened";

    // Changed without an event, so the popup meets the lost membership only when the rating
    // unlocks the designs. It then moves from design 2 to 1, as 0 is for members.
    club->active = false;
    inject<FlashVars>()->merge(Value::map({{"gplay_page", "https://store.invalid/poker"}}));
    rate->trigger();
    // The task is completed before the clock moves on, so the popup finds it done when the server
    // has answered.
    setRated(true);
    advance(700);
    EXPECT_EQ(server->params()["itemType"], Value("rateUs"));
    EXPECT_FALSE(button("ChangeTableView.RATE_BUTTON_STYLE"));
    EXPECT_EQ(carousel->currentIndex(), 1) << "past the one for members";
    EXPECT_TRUE(select->isEnabled());
}

}  // namespace changeTableTest
