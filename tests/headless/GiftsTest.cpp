/*
 * Plays the inbox bonus and the gift at the table through the widgets themselves, while a headless
 * player keeps the session and the seat. Widgets are looked up anew in the popup layer by type and
 * label, so a popup that is not there yet gives null and runUntil can wait for it. Chips are
 * checked twice, in the player's model and in the account the backend keeps.
 */
#include "headless/PlayedScreen.h"
#include "platform/kit/PopUps.h"
#include "poker/inbox/InboxMediator.h"
#include "poker/inbox/WireInbox.h"
#include "poker/inbox/gifts/GiftsMediator.h"
#include "poker/table/TableEntity.h"
#include "poker/tableview/player/PlayerView.h"

namespace poker {
namespace {

struct GiftsTest : PlayedScreen {
    // The base constructor has run by now, so the inbox joins the injector that PlayedScreen has
    // filled.
    GiftsTest() { wireInbox(*Injector::current()); }

    // What is shown above the game; none while it is hidden or cannot be used.
    template <class T> static Ref<T> find(const std::function<bool(const T&)>& test = {}) {
        for (const auto& object : kit::PopUps::current().layer().descendants()) {
            const auto match = std::dynamic_pointer_cast<T>(object);
            if (!match || (test && !test(*match))) continue;
            // Climbs from the match to the root. One hidden ancestor stops the climb early and
            // leaves shown set; only a fully visible chain ends in null.
            const display::DisplayObject* shown = match.get();
            while (shown && shown->visible()) shown = shown->parent();
            if (!shown) return match;
        }
        return nullptr;
    }
    static Ref<MButton> button(std::string_view label) {
        return find<MButton>([&](const MButton& button) { return button.isEnabled() && button.label() == label; });
    }
    Value chips() const { return backend.account(player->model().userId().value())["chips"]; }
};

TEST_F(GiftsTest, TheBonusOfTheDayWaitsInTheInboxAndIsPaidOnce) {
    signIn();
    const double before = player->model().chips;
    inject<PopupManager>()->openPopup("inbox-popup");
    ASSERT_TRUE(runUntil([&] { return find<InboxDailyBonusTabView>() != nullptr; })) << "it is his first day";
    find<TabFrame>()->setTabByIndex(InboxView::REQUESTS);
    ASSERT_TRUE(button("Collect"));
    // Kept in a reference, since button() skips disabled buttons and a second lookup after the
    // first trigger could give null.
    const auto collect = button("Collect");
    collect->trigger();
    collect->trigger();
    ASSERT_TRUE(runUntil([&] { return player->model().chips != before; }));
    // Gives a second payment time to arrive: from 1000 chips the right end is 1500, and paying
    // twice would show 2000.
    advance(3000);
    EXPECT_EQ(player->model().chips, before + 500);
    EXPECT_EQ(chips(), Value(before + 500));
    EXPECT_FALSE(button("Collect"));
}

TEST_F(GiftsTest, AGiftArrivesAtTheSeat) {
    const auto table = make<PlayedTable>(player);
    stage->addChild(table);
    signIn();
    player->playNow();
    const auto other = [&]() -> Ref<PlayerEntity> {
        // Without a table the loop runs over an empty container of the same type, so other() gives
        // null and the wait goes on.
        for (const auto& guest : player->table() ? player->table()->players : decltype(player->table()->players)())
            if (guest->id != PlayerEntity::YOU) return guest;
        return nullptr;
    };
    const auto isSeated = [&] { return player->table() && player->table()->getPlayerById(PlayerEntity::YOU); };
    ASSERT_TRUE(runUntil([&] { return isSeated() && other(); }));
    const auto receiver = other();
    table->view->dispatchEventWith(PlayerView::SHOW_SEND_GIFT_POPUP_CLICK_EVENT, false, receiver);
    ASSERT_TRUE(runUntil([&] { return button("Send Gift") != nullptr; }));
    const double before = player->model().chips;
    button("Send Gift")->trigger();
    ASSERT_TRUE(runUntil([&] { return receiver->gift() != nullptr; }));
    EXPECT_EQ(receiver->gift()->id, "cheers");
    // Waited for apart from the gift, as the two changes need not come in the same frame.
    ASSERT_TRUE(runUntil([&] { return player->model().chips == before - 50; }));
    EXPECT_EQ(chips(), Value(before - 50));
}

}  // namespace
}  // namespace poker
