/*
 * Tests how players look at the table: the plate, the ring for the time to act, photos, chat
 * balloons and the dealer's lines. Player entities go to PlayerViewsManager, which hands out a
 * view for each; tests then change the entity or emit its events and read labels, states and
 * pixels back from the view. Views that leave are used again for later players, so whatever an old
 * entity still does must not reach them. Time passes in milliseconds through advance().
 */
#include "poker/core/sound/Sounds.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/UsersProfileStartInfoVO.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/tableview/TableViewWorld.h"
#include "poker/tableview/dealer/DealerView.h"
#include "poker/tableview/player/PlayerViewsManager.h"
#include "poker/tableview/player/TimerForYou.h"

namespace poker::playerTest {
namespace {

struct PlayerTest : TableViewWorld {
    Ref<PlayerViewsManager> players = show(make<PlayerViewsManager>());

    // Emits the timer's event by hand, so no time has to pass. progress is the share used up: 0.4
    // puts the ring at 0.4 * actionTimeout().
    static void spend(PlayerEntity& player, double progress) {
        player.setState(PlayerEntity::PLAY_ACTION_TIMEOUT_STATE);
        player.actionTimeoutTimer().emit(TimeoutEntity::TIMEOUT_PROGRESS, progress);
    }
    // The texts on the plate: name, stack, last move.
    static std::vector<std::string> texts(const PlayerView& view) {
        // Labels come in the order of descendants(), and tests rely on it: index 0 is the name, 1
        // the stack, 2 the last move, 3 the level.
        std::vector<std::string> all;
        for (const auto& child : view.descendants())
            if (const auto label = std::dynamic_pointer_cast<kit::Label>(child)) all.push_back(label->text());
        return all;
    }
};

TEST_F(PlayerTest, TheBandVanishesClockwiseFromTheTop) {
    const auto ring = make<RoundedRectTimer>(101, 146, 16, 6);
    ring->setX(100), ring->setY(100);
    stage->addChild(ring);
    ring->maximum = 20;
    // Points of the band from the middle of the top round to it again.
    const display::Point POINTS[] = {{160, 97},  {203, 130}, {204, 200}, {170, 249},
                                     {120, 249}, {97, 200},  {97, 130},  {140, 97}};
    struct Case {
        double current;
        const char* shown;
        // Zero means that the colour is not checked.
        gpu::Argb colour;
    };
    // current is the time used up out of 20. At 5 a quarter is gone, which is the first two of the
    // eight points; at 10 it is half, four points. From 15 on the ring is in splash mode, while
    // 14.9 is still just short of it.
    for (const Case& c : {Case{0, "********", 0xFF00CC00},
                          {5, "..******", 0xFF77E500},
                          {8, "...*****", 0xFFEFFF00},
                          {10, "....****", 0xFFF2D600},
                          {14.9, "......**", 0xFFFA7400},
                          {15, "......**", 0},
                          {18, ".......*", 0},
                          {20, "........", 0}}) {
        ring->setCurrent(c.current);
        // Colours are compared exactly, and a half transparent band would mix with the black
        // behind it.
        ring->setAlpha(1);
        const auto drawn = picture();
        std::string shown;
        for (const display::Point& point : POINTS) {
            const gpu::Argb pixel = drawn->at(static_cast<int>(point.x), static_cast<int>(point.y));
            shown += pixel == 0xFF000000 ? '.' : '*';
        }
        EXPECT_EQ(shown, c.shown) << c.current;
        if (c.colour) {
            // This is the last of the points to vanish, so it still shows the band's colour at
            // 14.9.
            EXPECT_EQ(drawn->at(140, 97), c.colour) << c.current;
        }
        EXPECT_EQ(ring->splashMode(), c.current >= 15);
    }
    // The band had run out at 20, so the first point to vanish must be drawn again.
    ring->stopSplash();
    ring->reset();
    EXPECT_NE(picture()->at(160, 97), 0xFF000000) << "whole again";
}

TEST_F(PlayerTest, TheUserHearsHisLastSecondsOnce) {
    const auto ring = make<TimerForYou>(101, 146, 16, 6);
    ring->maximum = 20;
    // The alarm is due once current goes past 16.5: that value itself is silent, 16.51 plays it,
    // and 17 and 19 add no second one. After reset() it is armed again, so 18 makes the second
    // entry.
    for (const double current : {0.0, 16.5, 16.51, 17.0, 19.0}) {
        ring->setCurrent(current);
        EXPECT_EQ(sounds->names.size(), current > 16.5 ? 1U : 0U) << current;
    }
    ring->reset();
    ring->setCurrent(18);
    EXPECT_EQ(sounds->names, std::vector(2, std::string(Sounds::ZRPOKER_ALARM_3_SEC_02)));
}

TEST_F(PlayerTest, ThePlateFollowsItsPlayer) {
    const auto model = player("2", 3, 99900);
    model->setProfile(Value::map({{"id", "u2"}, {"first_name", "Maximilian"}, {"level", 7}}));
    const auto view = players->add(model);
    // The ten letters of Maximilian are cut to seven and an ellipsis.
    EXPECT_EQ(texts(*view), (std::vector<std::string>{"Maximil…", "99.9K", "", "lv. 7"}));
    // With this precision the stack is written out in full instead of as 99.9K.
    view->stackCounterController().setPrecision(12);
    EXPECT_EQ(texts(*view)[1], "99,900");
    EXPECT_EQ(view->state(), PlayerView::ACTIVE_STATE);

    model->status = "allin";
    // status and stack are merely assigned, so the view has to be told to read them.
    view->refreshStatus();
    EXPECT_EQ(texts(*view)[2], "ALL IN");
    model->stack = 0;
    view->refreshStack(false);
    // The count is still under way after 250 and done by 650. addToStack() below takes no such
    // time: 0 + 500 is shown at once.
    advance(250);
    EXPECT_NE(texts(*view)[1], "0") << "it counts down";
    advance(400);
    EXPECT_EQ(texts(*view)[1], "0");
    view->addToStack(500);
    EXPECT_EQ(texts(*view)[1], "500");

    // Several entity states share one look, and BUYIN_STATE alone hides the view. It is followed
    // by a visible state, so the way back from hidden is tested too.
    const std::pair<std::string_view, std::string_view> STATES[] = {
        {PlayerEntity::SITOUT_STATE, PlayerView::SITOUT_STATE},
        {PlayerEntity::PLAY_SHOWDOWN_STATE, PlayerView::SITOUT_STATE},
        {PlayerEntity::PLAY_NO_GAME_STATE, PlayerView::DARK_STATE},
        {PlayerEntity::READY2, PlayerView::DARK_STATE},
        {PlayerEntity::BUYIN_STATE, PlayerView::INVISIBLE_STATE},
        {PlayerEntity::PLAY_ACTION_TIMEOUT_STATE, PlayerView::ACTIVE_STATE}};
    for (const auto& [entity, look] : STATES) {
        model->setState(entity);
        EXPECT_EQ(view->state(), look) << entity;
        EXPECT_EQ(view->visible(), look != PlayerView::INVISIBLE_STATE);
    }
}

TEST_F(PlayerTest, TheRingComesAndGoesWithTheTimeToAct) {
    const auto model = player("2");
    const auto view = players->add(model);
    EXPECT_EQ(view->waiting()->alpha(), 0);
    spend(*model, 0.4);
    EXPECT_EQ(view->waiting()->current(), 0.4 * model->actionTimeout());
    advance(300);
    EXPECT_EQ(view->waiting()->alpha(), 1);
    // 0.8 is past three quarters of the time, where splash mode begins (15 of 20 in the ring's own
    // test).
    spend(*model, 0.8);
    EXPECT_TRUE(view->waiting()->splashMode());
    // Leaving the timeout state must both fade the ring out and end the splash, though the time
    // was not used up.
    model->setState(PlayerEntity::PLAY_WAIT_ACTION_STATE);
    advance(500);
    EXPECT_EQ(view->waiting()->alpha(), 0);
    EXPECT_FALSE(view->waiting()->splashMode());
}

TEST_F(PlayerTest, HisPictureOpensHisProfileAndTheGiftTheChoiceOfGifts) {
    struct Popups : PopupManager {
        // Expects the profile's params, as the profile is the one popup asked for here; params of
        // another type would not fit the cast.
        Ref<Popup> openPopup(std::string_view type, const Any& params) override {
            opened += std::string(type) + " " + params.as<Ref<UsersProfileStartInfoVO>>()->userId;
            return nullptr;
        }
        std::string opened;
    };
    struct Gifts : Object {
        void choose(Ref<PlayerEntity> receiver) { wanted = receiver; }
        Ref<PlayerEntity> wanted;
    };
    const auto popups = make<Popups>();
    const auto gifts = make<Gifts>();
    injector->map<PopupManager>(popups);
    // Listening on the stage also proves that the event bubbles up from the view.
    stage->addEventListener(PlayerView::SHOW_SEND_GIFT_POPUP_CLICK_EVENT, on(gifts.get(), &Gifts::choose));
    const auto model = player("2");
    model->setProfile(Value::map({{"id", "u2"}}));
    players->add(model);
    advance(20);
    tap(500, 310);
    EXPECT_EQ(popups->opened, "user-profile-popup u2");
    // This point, (430, 315), falls on the gift. The tap must not count for the picture as well,
    // so opened stays as it was.
    tap(480 - 50, 300 + 15);
    EXPECT_EQ(gifts->wanted, model);
    EXPECT_EQ(popups->opened, "user-profile-popup u2");
}

TEST_F(PlayerTest, AnotherPhotoTakesThePlaceOfTheOldOne) {
    const auto model = player("2", 5);
    players->add(model);
    for (const auto& [photo, colour] : {std::pair{"http://a/b.png", 0xFFFF0000}, {"http://a/c.png", 0xFF0000FF}}) {
        model->setProfile(Value::map({{"id", "u2"}, {"photo", photo}}));
        // A change that comes while the photo is still loading must not keep the answer from being
        // shown.
        model->emit(PlayerEntity::CHANGE);  // before it is here
        loader->answer(photo, make<gpu::Bitmap>(8, 8, colour));
        EXPECT_EQ(picture()->at(500, 330), colour);
    }
}

TEST_F(PlayerTest, AViewForgetsItsPlayer) {
    const auto first = player("2", 5);
    first->setProfile(Value::map({{"id", "u2"}, {"first_name", "Ann"}, {"photo", "http://a/b.png"}}));
    const auto view = players->add(first);
    loader->answer("http://a/b.png", make<gpu::Bitmap>(8, 8, 0xFFFF0000));
    EXPECT_EQ(picture()->at(500, 330), 0xFFFF0000) << "the photo";
    players->add(player("you", 2));
    players->add(player("3", 1));
    // The view of seat 5 was added first and must now come last, after seats 1 and 2.
    players->sortPlayersBySeats();
    // Refers to the manager's own list, so its size after the removals can be read from it.
    const auto& sorted = players->playersSortBySeats();
    EXPECT_EQ(sorted.back(), view);
    // Leaves a ring near its end and an open balloon, so that the removal has something to clear
    // away.
    spend(*first, 0.9);
    view->showChatMessage("bye");
    players->remove("2");
    // Removing the same id again must change nothing: two views remain.
    players->remove("2");
    EXPECT_EQ(sorted.size(), 2U);

    // The freed view goes to the next player. The old entity's new level and sit-out state must
    // leave it active and with an empty name.
    EXPECT_EQ(players->add(player("4")), view);
    first->setLevel(50);
    first->setState(PlayerEntity::SITOUT_STATE);
    EXPECT_EQ(view->state(), PlayerView::ACTIVE_STATE);
    EXPECT_EQ(texts(*view)[0], "");
    advance(1000);
    EXPECT_EQ(view->waiting()->alpha(), 0);
    EXPECT_FALSE(view->waiting()->splashMode());
}

TEST_F(PlayerTest, ALineIsCutAndGoesInItsTime) {
    const auto view = players->add(player("2"));
    // A shown line ends with this wide space, also after a cut or a closing tag.
    const std::string ten = "1234567890", end = "\u2002";
    const auto times = [&](std::size_t count) {
        std::string text;
        for (std::size_t i = 0; i < count; ++i) text += ten;
        return text;
    };
    struct Case {
        std::string said, shown;
        double ms;
    };
    // 19 letters stay 3000, 20 or more stay 6000. Up to 70 are shown whole; a longer line keeps 67
    // and gets three dots, which makes 70 again. Tags do not count and are kept, and an entity
    // counts as one letter: 60 + 1 + 8 + 1 = 70 in the last case is not cut, while 70 and one &lt;
    // is.
    const Case CASES[] = {{times(1) + "123456789", times(1) + "123456789" + end, 3000},
                          {times(2), times(2) + end, 6000},
                          {times(7), times(7) + end, 6000},
                          {times(8), times(6) + "1234567..." + end, 6000},
                          {"<b>" + times(7) + "12</b>", "<b>" + times(6) + "1234567...</b>" + end, 6000},
                          {times(7) + "&lt;", times(6) + "1234567..." + end, 6000},
                          {times(6) + "&amp;23456789&lt;", times(6) + "&amp;23456789&lt;" + end, 6000}};
    for (const Case& c : CASES) {
        const auto balloon = view->showChatMessage(c.said);
        bool isClosed = false;
        balloon->addEventListener(kit::CLOSE, base::later([&] { isClosed = true; }));
        EXPECT_EQ(find<kit::Label>(*balloon).back()->text(), c.shown);
        // The balloon must still stand 20 before its time and be gone 20 after it.
        advance(c.ms - 20);
        EXPECT_FALSE(isClosed) << c.said;
        advance(40);
        EXPECT_TRUE(isClosed) << c.said;
    }
}

TEST_F(PlayerTest, TheDealerThanksTheUserFirst) {
    addTexture("game/dealer/dealer", 150, 140, 0xFF808080);
    const auto dealer = make<DealerView>();
    // Gives the first label on the popup layer without the wide space at its end, or an empty
    // string when no balloon is open.
    const auto line = [] {  // in the balloon
        for (const auto& child : kit::PopUps::current().layer().descendants())
            if (const auto label = std::dynamic_pointer_cast<kit::Label>(child))
                return label->text().substr(0, label->text().find("\u2002"));
        return std::string();
    };
    // Asked for before the dealer is on the stage, so it is dropped and not kept for later.
    dealer->addToQueue("nobody hears this", 3);
    show(dealer);
    EXPECT_EQ(line(), "");
    dealer->addToQueue("one", 3);
    advance(300);
    dealer->addToQueue("two", 3);
    dealer->addToQueue("three", 3);
    // The higher number goes first, and once "you" is shown the queue is empty: "two" and "three"
    // are thrown away.
    dealer->addToQueue("you", 5);
    EXPECT_FALSE(dealer->queueIsEmpty());
    // 300 + 2650 = 2950 is still within the 3000 that "one" gets while others wait; 100 later its
    // time is over.
    advance(2650);
    EXPECT_EQ(line(), "one");
    advance(100);
    EXPECT_EQ(line(), "you");
    EXPECT_TRUE(dealer->queueIsEmpty());
    advance(2900);
    EXPECT_EQ(line(), "you");
    advance(150);
    EXPECT_EQ(line(), "");

    dealer->addToQueue("four", 3);
    advance(4000);
    // "four" has stood for 4000, more than those 3000, so "five" replaces it within 20. With
    // nothing behind it, "five" stays about 5000: it is there after 4920 and gone after 5070.
    dealer->addToQueue("five", 3);  // the one before has had its time
    advance(20);
    EXPECT_EQ(line(), "five");
    advance(4900);
    EXPECT_EQ(line(), "five");
    advance(150);
    EXPECT_EQ(line(), "");
}

}  // namespace
}  // namespace poker::playerTest
