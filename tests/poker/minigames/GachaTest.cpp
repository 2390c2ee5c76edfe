/*
 * Checks the puzzle collection from its state on the server clock to the popups that show,
 * celebrate and pay it. The tests put a collection into the model and read the state from
 * GachaSystem; the popups follow the same model. Won pieces wait in puzzleVO until
 * tryDispatchPuzzleAnimation() hands them on, which empties it. Time is moved by hand, so the
 * tests can look into the middle of an animation. Collecting a reward is checked through the
 * requests made and the hide-view event.
 */
#include "platform/files/Files.h"
#include "poker/core/sound/Sounds.h"
#include "poker/minigames/gacha/GachaMachineAnimationPopup.h"
#include "poker/minigames/gacha/GachaMediator.h"
#include "poker/minigames/gacha/GachaWinPopup.h"
#include "poker/popups/PopupWorld.h"

namespace poker::gachaTest {
namespace {

struct GachaTest : PopupWorld {
    explicit GachaTest(std::string_view locale = "en") : PopupWorld(locale) {
        for (const auto event : {GachaSystem::CHANGE_STATE, GachaSystem::CHANGE_STATE_TO_FULL_COLLECTION})
            diary->listen(*gacha, event);
        // The ids are those that collection() names in serviceIds, which is how the popup finds
        // what it offers.
        sell({price(601, 1.99, 60000), price(602, 4.99, 180000), price(603, 9.99, 420000)});
    }
    static Value chips(double amount) { return Value::map({{"chips", amount}}); }
    // Of 9 pieces each puzzle has these; the witch's reward is as told.
    static Ref<GachaCollectionVO> collection(double until, bool isDone, bool hasReward, const Value& witch = {}) {
        auto vo = std::make_shared<GachaCollectionVO>();
        vo->id = "halloween", vo->dateTo = until, vo->isDone = isDone, vo->serviceIds = {601, 602, 603};
        // No reward is an empty map, not a null value.
        vo->uncollectedReward = hasReward ? chips(500000) : Value::map();
        vo->reward = std::make_shared<const GachaRewardVO>(500000);
        // The order decides the place on the picture: black_cat is the first puzzle and witch the
        // second, as in "mcPuzzle_second_3".
        for (const auto& [id, amount] : {std::pair{"black_cat", 50000}, {"witch", 60000}, {"haunted_house", 70000}}) {
            const bool isWitch = id == std::string_view("witch");
            // Passing a reward map for the witch also marks her puzzle as full, even when the
            // collection as a whole is not done.
            vo->gachaVOs.push_back(std::make_shared<const GachaVO>(
                GachaVO{id, {1, 2}, isWitch ? witch : Value(), isDone || (isWitch && witch.isMap())}));
            vo->gachasConfig.push_back(std::make_shared<const GachaConfigVO>(
                GachaConfigVO{id, std::make_shared<const GachaRewardVO>(amount)}));
        }
        return vo;
    }
    Ref<clips::Bundle> bundle(std::string_view name) {
        const auto clips = make<clips::Bundle>();
        clips->convert(
            files::read(files::path(files::Folder::PACKAGE) + "/assets/gaf/" + std::string(name) + ".zip").value());
        advance(50);
        return clips;
    }
    Ref<GachaMediator> openCollection(const Ref<const GachaCollectionVO>& collection) {
        // The collection has to be in the model before the system starts and the popup is built
        // from it.
        model->gachaCollectionVO = collection;
        gacha->initialize();
        const auto popup =
            open<GachaMediator>(PopupOpening{"gacha-popup", GachaPopupParamsVO{"test"}, bundle("halloween")});
        diary->listen(*popup, PopupMediator::HIDE_VIEW);
        return popup;
    }
    Ref<clips::Clip> part(std::string_view name) const {
        // Takes the first clip that has such a child, so clips left on the stage from an earlier
        // popup could answer instead.
        for (const auto& clip : find<clips::Clip>())
            if (const auto child = clip->child(name)) return child;
        return nullptr;
    }
    int asked(std::string_view path) const { return static_cast<int>(std::ranges::count(server->paths, path)); }

    const Ref<GachaSystem> gacha = inject<GachaSystem>();
};

TEST_F(GachaTest, TheStateFollowsTheCollectionAndTheClock) {
    gacha->initialize();
    // The clock stands at about 1000, so an end of 1100 is ahead and 1000 is already over. A
    // reward still to be collected separates "full_collection" from "done", and without isDone it
    // changes nothing. The last case stays in the model for the clock below.
    const struct {
        Ref<const GachaCollectionVO> collection;
        std::string_view state;
    } cases[] = {{collection(1100, false, false), "in_progress"}, {collection(1100, true, true), "full_collection"},
                 {collection(1100, true, false), "done"},         {collection(1000, false, false), "none"},
                 {collection(1002, false, true), "in_progress"},  {nullptr, "none"},
                 {collection(1002, false, true), "in_progress"}};
    for (const auto& [collection, state] : cases) {
        model->gachaCollectionVO = collection;
        EXPECT_EQ(gacha->state(), state);
    }
    // Starting twice must not double the listeners or the timer: the end still asks for the price
    // list once.
    gacha->initialize();  // a second login
    server->paths.clear();
    advance(1000);
    // The end is 1002 and one second has passed since 1000, which leaves 1.
    EXPECT_EQ(gacha->leftTime(), 1);
    advance(3000);
    EXPECT_EQ(gacha->state(), "none");
    EXPECT_EQ(asked("/user/getActualPriceList"), 1);
}

TEST_F(GachaTest, ShowsWhatHeHasAndWhatItCosts) {
    // 90061 seconds are 25 hours, 1 minute and 1 second; the counter shows hours beyond 24 and no
    // days.
    const auto popup = openCollection(collection(1000 + 90061, false, false));
    advance(200);
    const std::string texts = shownTexts(*popup->view());
    for (const char* text : {"25:01:01|", "500,000|", "50,000|60,000|70,000|", "60,000|+ 10 Status Points|BUY $1.99|"})
        EXPECT_NE(texts.find(text), std::string::npos) << text << " is not in " << texts;
    EXPECT_EQ(texts.find("Collect"), std::string::npos) << texts;
    // Pieces 1 and 2 are owned, so the cover over 2 is gone while the one over 3 remains.
    EXPECT_FALSE(part("mcPuzzle_first_2")->visible());
    EXPECT_TRUE(part("mcPuzzle_first_3")->visible());
    EXPECT_TRUE(part("mcBottomPanel_en")->visible());
    EXPECT_FALSE(part("mcFinalPanel_en")->visible());

    model->gachaCollectionVO = nullptr;  // it is over
    EXPECT_NE(diary->read().find("hide-view"), std::string::npos);
}

TEST_F(GachaTest, AWonPieceOpensAndItsFullPuzzleIsCelebrated) {
    const auto popup = openCollection(collection(9000, false, false));
    popups->read();
    const auto puzzle = std::make_shared<PuzzleVO>();
    gacha->puzzleVO = puzzle;
    gacha->tryDispatchPuzzleAnimation();
    // A puzzle without pieces is not handed on and stays where it was.
    EXPECT_EQ(gacha->puzzleVO, puzzle) << "nothing is in it";

    const auto won = std::make_shared<PuzzleVO>();
    // There is no dragon in the collection; it must not keep the other two pieces from opening.
    for (const auto& [id, piece] : {std::pair{"witch", 3}, {"black_cat", 4}, {"dragon", 1}})
        won->gachaItemVOs.push_back(std::make_shared<const GachaItemVO>(GachaItemVO{id, piece}));
    gacha->puzzleVO = won;
    gacha->tryDispatchPuzzleAnimation();
    EXPECT_FALSE(gacha->puzzleVO);
    advance(500);
    // Half a second in, the covers are half faded.
    for (const char* cover : {"mcPuzzle_second_3", "mcPuzzle_first_4"}) EXPECT_NEAR(part(cover)->alpha(), 0.5, 0.05);
    EXPECT_FALSE(part("mcCheck_second")->visible());
    // The full collection arrives while the covers fade. The popup has to keep its bottom panel
    // until the animation is through, or the last piece would not be seen opening.
    model->gachaCollectionVO = collection(9000, true, true, chips(60000));  // that was the last one
    EXPECT_TRUE(part("mcBottomPanel_en")->visible());
    advance(600);
    EXPECT_TRUE(part("mcCheck_second")->visible());
    EXPECT_EQ(popups->read(), "gacha-win-popup ");

    gacha->dispatchFullCollectionState();
    EXPECT_TRUE(part("mcFinalPanel_en")->visible());
    // However many buttons carry the label, the reward is asked for once.
    for (const auto& collect : buttons("Collect")) collect->trigger();
    advance(100);
    EXPECT_EQ(asked("/gacha/collectGachaCollectionReward"), 1);
    EXPECT_EQ(server->paths.back(), "/user/getActualPriceList");
    EXPECT_NE(diary->read().find("hide-view"), std::string::npos);
}

TEST_F(GachaTest, AFullPuzzleIsCollectedEvenWithoutItsPicture) {
    const auto collect = [&](bool isDone) {
        model->gachaCollectionVO = collection(9000, isDone, isDone, chips(60000));
        sounds->names.clear();
        server->paths.clear();
        const auto popup = open<GachaWinMediator>(GachaWinPopupParamsVO{"halloween", "witch"});
        // Opened without a bundle, the popup is empty at first. After six seconds it shows the
        // amount and the button all the same, so the reward can still be collected.
        EXPECT_EQ(shownTexts(*popup->view()), "");
        advance(6000);
        EXPECT_EQ(shownTexts(*popup->view()), "Collect|60,000|");
        // Empties the diary, so that what is returned comes from the collecting alone.
        diary->read();
        popup->view()->emit(GachaWinView::COLLECT_EVENT);
        advance(100);
        EXPECT_EQ(server->paths, (std::vector<std::string>{"/gacha/collectGachaReward", "/user/getActualPriceList"}));
        return diary->read();
    };
    EXPECT_EQ(collect(false), "hide-view ");
    EXPECT_EQ(std::ranges::count(sounds->names, Sounds::ZRPOKER_ROUND_1_WIN), 1);
    // With the whole collection done, collecting the puzzle announces the full collection before
    // the popup hides, and the bigger win sound is played.
    EXPECT_EQ(collect(true), "change_state_to_full_collection hide-view ");
    EXPECT_EQ(std::ranges::count(sounds->names, Sounds::ZRPOKER_BIG_WIN_BRASLET), 1);
}

TEST_F(GachaTest, TheMachineGivesOutThePiecesAlsoWhenItIsRemoved) {
    const auto clips = bundle("gacha-machine-ani");
    for (const bool isRemoved : {false, true}) {
        const auto won = std::make_shared<PuzzleVO>();
        // One piece is needed, even a blank one, because an empty puzzle would not be handed on.
        won->gachaItemVOs = {std::make_shared<const GachaItemVO>()};
        gacha->puzzleVO = won;
        const auto popup = open<GachaMachineAnimationMediator>(
            PopupOpening{"", GachaMachineAnimationPopupParamsVO{!isRemoved}, clips});
        diary->listen(*popup, PopupMediator::HIDE_VIEW);
        const auto end = part("winState");
        EXPECT_EQ(end->child("animation_true")->visible(), !isRemoved);
        EXPECT_EQ(end->child("animation_false")->visible(), isRemoved);
        advance(6900);
        EXPECT_EQ(diary->read(), "");
        // In the second round the mediator is freed shortly before its end. The view must still be
        // hidden, and the pieces given out afterwards, or they would be lost to the player.
        if (isRemoved) popup->free();
        advance(200);
        EXPECT_EQ(diary->read(), "hide-view ");
        // Hiding comes first; the pieces follow within the next 700 ms.
        EXPECT_TRUE(gacha->puzzleVO);
        advance(700);
        EXPECT_FALSE(gacha->puzzleVO);
        // Otherwise part("winState") could find the clip of the first round.
        stage->removeChildren(true);
    }
}

}  // namespace
}  // namespace poker::gachaTest
