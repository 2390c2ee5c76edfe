/*
 * Checks the status popup: the progress towards the next level, the column marked as the player's,
 * the table of benefits and the hints. The fixture fills the model with levels 1,000 points apart,
 * and the tests change points and chips while the popup is open. Since the numbers run to their
 * new values, the tests look at them both on the way and after the run.
 */
#include "poker/popups/PopupWorld.h"
#include "poker/status/StatusInfoMediator.h"

namespace statusPopupTest {

using namespace poker;

struct StatusPopupTest : PopupWorld {
    // The levels begin at 0, 1000, 2000 points and so on. The chips multiplier grows with them: 1
    // + 1000 / 5000 = 1.2 for the second level, and 1.8 for the one at 4000.
    StatusPopupTest() {
        Records<StatusVO> levels;
        double points = 0;
        for (const std::string_view id : StatusCardType::TYPES_LIST) {
            StatusVO level;
            level.id = std::string(id), level.points = points;
            level.chipsMult = 1 + points / 5000, level.pointsMult = 1.5, level.spinsMult = 2;
            levels.push_back(std::make_shared<const StatusVO>(level));
            points += 1000;
        }
        model->statusesVOs = levels;
        model->chips = 100;
    }
    // The points are set before the chips, so whatever reacts to the changed chips already finds
    // the new points.
    void change(double points) {
        model->statusPoints = points;
        model->chips = model->chips + 1;
    }
    // Gives the x of the last Sliced object in the table, or 0 if there is none. The tests compare
    // differences of it, so the place of the table itself does not matter.
    double frameX() const {  // of the player's column
        const auto table = find<StatusesTable>().at(0);
        double x = 0;
        for (const auto& object : table->descendants())
            if (std::dynamic_pointer_cast<display::Sliced>(object)) x = object->x();
        return x;
    }
};

TEST_F(StatusPopupTest, FollowsThePointsToTheTop) {
    model->statusPoints = 1000;
    open<StatusInfoMediator>(StatusInfoPopupParamsVO{"slot"});
    EXPECT_EQ(server->paths.back(), "/user/getUser");
    EXPECT_EQ(diary->readTracked(),
              "status_info_popup_open{\"status_opening_place\":\"slot\",\"status_points\":1000,\"game_place\":"
              "\"other\"}\n");
    advance(1100);
    // 1000 points are exactly the start of the second level, so the progress to the third begins
    // at 0 of 1,000.
    EXPECT_TRUE(sees("0%") && sees("0 / 1,000") && sees("S") && sees("G")) << shownTexts();
    const double silver = frameX();

    change(1500);
    advance(500);
    // Half a second later the old text is gone and the final one is not yet reached.
    EXPECT_FALSE(sees("0 / 1,000") || sees("500 / 1,000")) << "it is on its way";
    advance(700);
    EXPECT_TRUE(sees("50%") && sees("500 / 1,000"));
    change(2250);
    advance(1100);
    // 2250 points lie 250 above the third level, a quarter of the way to the fourth. The pair of
    // level letters moves on by one as well.
    EXPECT_TRUE(sees("25%") && sees("250 / 1,000") && sees("G") && sees("P") && !sees("S"));
    // One level further is one column of 109 to the right.
    EXPECT_EQ(frameX() - silver, 109);

    change(12345);
    advance(100);
    EXPECT_TRUE(sees("12,345") && sees("Total Status Points:"));
    EXPECT_FALSE(sees("Your status") || sees("Status Points:"));
    // Far above the last threshold the frame stops at the last column, three to the right of the
    // second. There is no next level, so the total is shown instead of a fraction.
    EXPECT_EQ(frameX() - silver, 3 * 109);
}

TEST_F(StatusPopupTest, TellsWhatALevelGivesInWholePercents) {
    // 1.15 has no exact binary form, and 1.15 - 1 is slightly below 0.15. Cutting off the decimals
    // would give 14%, so the percentage has to be rounded.
    for (const auto& [multiplier, text] :
         {std::pair(1.0, "0%"), {1.1, "10%"}, {1.2, "20%"}, {1.15, "15%"}, {1.5, "50%"}}) {
        SimpleStatusData level;
        level.chipsMult = multiplier;
        EXPECT_EQ(level.getChipsMultString(), text);
    }
    model->statusPoints = 1;
    open<StatusInfoMediator>(StatusInfoPopupParamsVO{"slot"});
    EXPECT_TRUE(sees("-") && sees("20%") && sees("80%") && sees("x1.5") && sees("x2")) << shownTexts();
}

TEST_F(StatusPopupTest, ExplainsOneBenefitAtATime) {
    model->statusPoints = 1;
    open<StatusInfoMediator>(StatusInfoPopupParamsVO{"slot"});
    diary->readTracked();
    const auto hints = buttons("STATUSES_TABLE_HINT_BUTTON");
    ASSERT_EQ(hints.size(), 5U);
    // Both taps are tracked under the names of their benefits, yet one callout is left, because
    // the second takes the place of the first.
    for (const std::size_t i : {0, 2}) hints[i]->trigger();
    EXPECT_EQ(diary->readTracked(),
              "status_info_popup_info_btn_click{\"status_opening_place\":\"slot\",\"clicked_info_btn\":"
              "\"chips_package\"}\nstatus_info_popup_info_btn_click{\"status_opening_place\":\"slot\","
              "\"clicked_info_btn\":\"free_spins\"}\n");
    // The callout is still there 5.9 seconds after the taps and gone at 6.1.
    advance(5900);
    EXPECT_EQ(find<kit::Callout>().size(), 1U);
    advance(200);
    EXPECT_TRUE(find<kit::Callout>().empty());
}

TEST_F(StatusPopupTest, AnAnswerAfterTheClosingCountsForNobody) {
    // Connects the answers to the real processor. Without it the chips would stay at 100 whatever
    // the popup did.
    inject<ServerConnector>()->dataHandler = on(inject<ServerAnswerProcessor>().get(), &ServerAnswerProcessor::process);
    server->answer = R"({"success":true,"response":{"user":{"chips":7}}})";
    const auto popup = make<StatusInfoMediator>(StatusInfoPopupParamsVO{"slot"});
    stage->addChild(popup->view());
    // The popup is freed before the clock moves, so the answer to its request arrives with nobody
    // waiting. The 7 chips in it must not reach the model.
    popup->free();
    advance(1000);
    EXPECT_EQ(model->chips, 100);
}

}  // namespace statusPopupTest
