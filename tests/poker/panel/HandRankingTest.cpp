/*
 * Checks the table of hand rankings beside the game: which cards its rows show, when it opens and
 * closes, and when the whole panel is hidden. The mediator is driven by global events, with a
 * little time passed after each, and the tests look at the view it has built. A row is read back
 * by matching the textures on screen with the names of the card textures, so the real drawing is
 * checked.
 */
#include "poker/core/GlobalEvents.h"
#include "poker/panel/PanelWorld.h"
#include "poker/panel/ranking/PlayerCardsCombinationMediator.h"

namespace poker::handRankingTest {
namespace {

struct HandRankingTest : PanelWorld {
    HandRankingTest() {
        addTexture("game/player-cards-combination/combination-table-bg", 134, 48, 0xFF000000);
        addTexture("game/player-cards-combination/bg", 44, 542, 0xFF000000);
        mediator = make<PlayerCardsCombinationMediator>();
        panel = std::dynamic_pointer_cast<PlayerCardsCombinationView>(mediator->view());
        mediator->setTableModel(table);
        stage->addChild(mediator->view());
        advance(50);
    }
    void raise(std::string_view event, const Any& data = {}) {
        Context::eventDispatcher().emit(event, data);
        advance(20);
    }
    // The event carries the cards that form the hand apart from the kickers, as the row lights the
    // former and leaves the latter dim.
    void hold(int index, const Cards& cards, const Cards& kickers) {
        raise(GlobalEvents::UPDATE_CARDS_COMBINATION,
              std::make_shared<PokerCombinationData>(PokerCombinationData{cards, kickers, "", index}));
    }
    // The cards in the row of this hand; a star marks those that are lit.
    std::string row(int index) const {
        const auto rows = find<CombinationItem>(*panel->tableOfCombinations());
        std::string cards;
        // Hands are numbered from 1, rows from 0. The six characters cut off are "cards/", and the
        // highlight picture is passed over because it lies in the same folder without being a
        // card. Full opacity is what counts as lit.
        for (const auto& image : find<display::Image>(*rows.at(static_cast<std::size_t>(index - 1)))) {
            if (!image->texture()) continue;
            for (const auto& name : assets->assetManager().textureNames("cards/"))
                if (name != "cards/light-cards" && assets->getTexture(name) == image->texture())
                    cards += name.substr(6) + (image->alpha() == 1 ? "* " : " ");
        }
        return cards;
    }
    bool isOpen() const { return panel->tableOfCombinations()->visible(); }
    void tapToggle() { tap(panel->x() + 60, panel->y() + 30); }

    Ref<PlayerCardsCombinationMediator> mediator;
    Ref<PlayerCardsCombinationView> panel;
};

TEST_F(HandRankingTest, ShowsTheUsersCardsInTheRowOfHisHand) {
    EXPECT_EQ(row(3), "Kd Ks 2d 2h 9c ");
    hold(3, {"As", "Ad", "8s", "8c"}, {"5h"});
    EXPECT_EQ(row(3), "As* Ad* 8s* 8c* 5h ");
    hold(3, {"As", "Ad", "8s", "8c"}, {"Kh"});  // a better kicker
    EXPECT_EQ(row(3), "As* Ad* 8s* 8c* Kh ");
    hold(1, {"As"}, {"Kh"});
    // As soon as the hand moves to another row, the old row goes back to its sample cards, which
    // are dim.
    EXPECT_EQ(row(3), "Kd Ks 2d 2h 9c ");
    EXPECT_EQ(row(1), "As* Kh ");
    hold(1, {}, {});
    // A hand without cards is not the same as no hand: the row shows five backs here, and the
    // samples return only with the event that has no data.
    EXPECT_EQ(row(1), "back back back back back ");
    raise(GlobalEvents::UPDATE_CARDS_COMBINATION);
    EXPECT_EQ(row(1), "Qs 9d 6c 4s 2c ");
    hold(10, {"Ah", "Kh", "Qh", "Jh", "Th"}, {});
    // Setting the table model, even the same one, clears the user's cards, so the hearts give way
    // to the clubs of the sample.
    mediator->setTableModel(table);
    EXPECT_EQ(row(10), "Ac Kc Qc Jc Tc ");
}

TEST_F(HandRankingTest, MakesWayForOthers) {
    EXPECT_FALSE(isOpen());
    tapToggle();
    EXPECT_TRUE(isOpen());
    // A tap on the open table keeps it open, while one elsewhere closes it.
    tap(panel->x() - 60, panel->y() - 200);  // on the table
    EXPECT_TRUE(isOpen());
    tap(100, 100);
    EXPECT_FALSE(isOpen());
    for (const auto event : {GlobalEvents::SHOW_RISE_PANEL, GlobalEvents::SHOW_NOTIFICATION, GlobalEvents::SHOW_POPUP,
                             GlobalEvents::PLAYER_DO_ACT}) {
        // The first round leaves the whole panel hidden by SHOW_RISE_PANEL, so it has to be
        // brought back before the toggle can be tapped. The other events close the table but leave
        // the panel in sight.
        raise(GlobalEvents::HIDE_RISE_PANEL);
        tapToggle();
        EXPECT_TRUE(isOpen());
        raise(event);
        EXPECT_FALSE(isOpen()) << event;
        EXPECT_EQ(panel->visible(), event != GlobalEvents::SHOW_RISE_PANEL);
    }
}

TEST_F(HandRankingTest, IsThereOnlyForThoseWhoWantIt) {
    const auto choose = [&](bool wantsIt) {
        // The setting is changed before the event, since the event itself carries no value.
        inject<SettingsModel>()->highlightCombinations = wantsIt;
        raise(GlobalEvents::SETTINGS_HIGH_LIGHT_CHANGE);
        return panel->visible();
    };
    EXPECT_FALSE(choose(false));
    raise(GlobalEvents::SHOW_RISE_PANEL);
    // Two conditions must hold: the user wants the panel and the raise controls are closed.
    // Wanting it is remembered meanwhile, so closing the controls is enough to show it.
    EXPECT_FALSE(choose(true));
    raise(GlobalEvents::HIDE_RISE_PANEL);
    EXPECT_TRUE(panel->visible());
}

}  // namespace
}  // namespace poker::handRankingTest
