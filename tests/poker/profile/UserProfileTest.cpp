/*
 * Checks the profile popup from the parsing of the server's answer to the buttons of the user, a
 * friend and a stranger. parseUsersProfile() combines the answer with the model and the loaded
 * friends to decide whose profile it is and what may be done with it. For the popup itself, show()
 * first gives the server the profile to answer with and afterwards a plain success for the
 * requests that the buttons send. press() works a button by its name, and the results are read
 * from the stage, server->paths, popups and diary.
 */
#include "poker/popups/PopupWorld.h"
#include "poker/profile/user/UserProfileEnterNameViewForMobile.h"
#include "poker/profile/user/UserProfileMediator.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/social/GameFriendsModel.h"

namespace userProfileTest {

using namespace poker;

// The player is user "1" and the profiles of others have the id "2". No reports are left, and only
// the levels 1 and 2 are known.
struct UserProfileTest : PopupWorld {
    UserProfileTest() {
        model->userId = "1";
        model->firstName = "Ann";
        model->likesLeft = 3, model->likesMax = 5, model->reportsLeft = 0, model->reportsMax = 5;
        model->userLevelVOs = Records<UserLevelVO>{level(1, 100), level(2, 300)};
    }
    static Ref<const UserLevelVO> level(int id, double points) {
        UserLevelVO level;
        level.id = id, level.points = points;
        return std::make_shared<const UserLevelVO>(level);
    }
    // The answers of the server: a card, or a list with more about the two players.
    static Value answer(const char* json, bool isCard = false) {
        // value() needs text that parses, so a mistake in a test's JSON ends that test here.
        const Value profile = Value::tryParse(json).value();
        return Value::map({{"success", true},
                           {"response", isCard ? Value::map({{"cardProfile", profile}})
                                               : Value::map({{"profiles", Value::list({profile})}})}});
    }
    void show(const char* json, const char* id = "2", const char* place = "leaderboard_popup") {
        // The answer must be in place before the popup opens, because the opening asks for the
        // profile.
        server->answer = answer(json).write();
        mediator = open<UserProfileMediator>(make<UsersProfileStartInfoVO>(id, place));
        advance(400);
        server->answer = R"({"success":true})";
        // Clears what the opening itself tracked, asked for and played, so that a test sees just
        // its own actions.
        diary->readTracked();
        server->paths.clear();
        sounds->names.clear();
    }
    void loadFriends(const char* type) {
        // Describes a friend list with player 2 as its single entry. The type decides later
        // whether the friend can be deleted. The answer stays set on the server after the call.
        server->answer = R"({"success":true,"response":{"pages":1,"profiles":[{"userId":"2","type":")" +
                         std::string(type) + R"(","profile":{"userId":"2"}}]}})";
        inject<GameFriendsModel>()->updateFriendsData();
        advance(100);
    }
    void press(std::string_view name) {
        const auto found = button(name);
        // A failed ASSERT_TRUE leaves press() but not the test that called it, so the test goes on
        // without the tap.
        ASSERT_TRUE(found) << name;
        found->trigger();
        advance(100);
    }
    Ref<UserProfileMediator> mediator;
};

TEST_F(UserProfileTest, KnowsWhoseProfileItIs) {
    const auto describe = [](const Value& answer) {
        const auto profile = parseUsersProfile(answer);
        // Indexed by the value of userType, so the names have to stand in the order of that enum.
        static const char* const TYPES[] = {"own", "friend", "other"};
        return TYPES[static_cast<int>(profile->userType)] + std::string(profile->canSendGift ? " gift" : "") +
               (profile->isCanDelete ? " delete" : "");
    };
    // The id comes as a number and still matches the user's "1". One's own profile allows neither
    // a gift nor deletion, whatever isFriend says.
    EXPECT_EQ(describe(answer(R"({"userId":1,"isFriend":true,"nextSend":5})")), "own");
    // The server time is 1000. A gift is possible from nextSend on, so 999 allows it, 1001 does
    // not, and neither does a missing nextSend.
    EXPECT_EQ(describe(answer(R"({"userId":"2","isFriend":true,"nextSend":999})")), "friend gift delete");
    EXPECT_EQ(describe(answer(R"({"userId":"2","isFriend":true,"nextSend":1001})")), "friend delete");
    EXPECT_EQ(describe(answer(R"({"userId":"2","isFriend":true})")), "friend delete");
    EXPECT_EQ(describe(answer(R"({"userId":"2","isFriend":false,"nextSend":5})")), "other");
    EXPECT_EQ(describe(answer(R"({"userId":"2","isFriend":true})", true)), "other") << "a card does not tell it";
    // For a card the loaded friend list decides. A friend of type "fb" can get a gift but cannot
    // be deleted, one of type "game" can be deleted.
    loadFriends("fb");
    EXPECT_EQ(describe(answer(R"({"userId":"2","nextSend":5})", true)), "friend gift");
    loadFriends("game");
    EXPECT_EQ(describe(answer(R"({"userId":"2"})", true)), "friend delete");
    // A profile that is no object and an empty list both give null, so callers have to check the
    // result.
    EXPECT_FALSE(parseUsersProfile(answer("[]")));
    EXPECT_FALSE(parseUsersProfile(Value::tryParse(R"({"response":{"profiles":[]}})").value()));
}

TEST_F(UserProfileTest, TellsTheWayToTheNextLevel) {
    const auto progress = [](int level, double points) {
        const std::string json =
            R"({"userId":"2","level":)" + std::to_string(level) + R"(,"points":)" + std::to_string(points) + "}";
        return parseUsersProfile(answer(json.c_str()))->levelProgress;
    };
    // Level 1 is complete at 100 points, so 25 points are a quarter of it.
    EXPECT_EQ(progress(1, 25), 0.25);
    EXPECT_EQ(progress(2, 300), 1) << "the last one is complete";
    // Levels 0 and 3 are not in the model's list, so there is no progress to tell, and NaN marks
    // that.
    EXPECT_TRUE(std::isnan(progress(0, 25)) && std::isnan(progress(3, 400)));
}

TEST_F(UserProfileTest, TheUserChangesHisNameAndWhatOthersSee) {
    show(R"({"userId":"1","first_name":"Ann","bracelets":2,"display_bracelets":true,"vipNextBonus":4599})", "");
    // 3/5 are the likes and 0/5 the reports left. The bonus is due at 4599, which is 3599 seconds
    // after the server time of 1000.
    EXPECT_TRUE(sees("3/5") && sees("0/5") && sees("59:59"));
    press("Edit Name");
    const auto input = find<MTextInput>().at(0);
    const auto save = button("SAVE");
    EXPECT_FALSE(save->isEnabled());
    EXPECT_EQ(input->width(), 516) << "taps anywhere between the buttons reach it";
    input->setText("Maxi");
    EXPECT_TRUE(save->isEnabled());
    server->answer = R"({"success":true,"response":{"user":{"first_name":"Maxi"}}})";
    // From here on the answers also go through ServerAnswerProcessor, so that the new first_name
    // in this one can take effect.
    inject<ServerConnector>()->dataHandler = on(inject<ServerAnswerProcessor>().get(), &ServerAnswerProcessor::process);
    press("SAVE");
    EXPECT_EQ(server->params()["newNameString"], Value("Maxi"));
    EXPECT_TRUE(sees("Maxi"));
    advance(300);
    EXPECT_TRUE(find<UserProfileEnterNameViewForMobile>().empty());

    diary->readTracked();
    press("Bracelets");
    // The box begins ticked because of display_bracelets, so one press sends false and tracks
    // "off", after the change of tab.
    press("TOURNAMENTS_PANEL_BRACELETS_SHOW_BUTTON_STYLE");
    EXPECT_EQ(server->params()["display_bracelets"], Value(false));
    EXPECT_EQ(diary->readTracked(),
              "change_tab_profile{\"open_user_profile\":\"\",\"tab_name\":\"Bracelets\",\"profile_opening_place\":"
              "\"leaderboard_popup\"}\nuser_profile_menu_checkbox_bracelet_off{\"guest\":false}\n");
    press("Open tournaments");
    // Only turns to another tab, which is why three popups are listed for the four presses.
    press("Status");
    press("Open In-Game Benefits");
    press("Change Avatar");
    EXPECT_EQ(popups->opened, "bracelet-tournaments-cabinet-popup status-info-popup change_avatar_popup ");

    press("Edit Name");
    // Closes the profile while the name is still being edited. The entry view must not be left
    // behind on the stage.
    mediator->free();
    advance(300);
    EXPECT_TRUE(find<UserProfileEnterNameViewForMobile>().empty()) << "it goes with the profile";
}

TEST_F(UserProfileTest, WithoutABraceletTheBoxOnlyExplains) {
    show(R"({"userId":"1","display_bracelets":true})", "1");
    press("Bracelets");
    const auto hint = find<NeedBraceletHint>().at(0);
    press("TOURNAMENTS_PANEL_BRACELETS_SHOW_BUTTON_STYLE");
    EXPECT_TRUE(hint->visible());
    advance(900);
    // The second press comes 1000 after the first and starts the time of the hint anew. At 1400
    // after it the hint is still there, at 1600 it is gone.
    press("TOURNAMENTS_PANEL_BRACELETS_SHOW_BUTTON_STYLE");
    advance(1300);
    EXPECT_TRUE(hint->visible());
    advance(200);
    EXPECT_FALSE(hint->visible());
    // A player without bracelets has nothing to show or hide, so the box sends no request.
    EXPECT_TRUE(server->paths.empty());
}

TEST_F(UserProfileTest, AFriendGetsAGiftAndIsRemovedOnlyAfterAQuestion) {
    show(R"({"userId":"2","isFriend":true,"nextSend":5,"isLiked":true})");
    EXPECT_TRUE(sees("Respected"));
    press("Send Gift");
    EXPECT_EQ(server->params()["giftId"], Value("free_chips"));
    EXPECT_TRUE(sees("Gift Sent") && !sees("Send Gift"));
    press("Remove");
    EXPECT_EQ(popups->opened, "dialog-message-box-popup ");
    // The one request so far is the gift. Remove has only opened the question.
    EXPECT_EQ(server->paths.size(), 1U);
    // Stands for the player's yes. The label changes at once, the deletion and the reload of the
    // friends follow with the clock, and then the popup closes.
    popups->last.as<DialogMessageBoxPopupParamsVO>().yesFunction();
    EXPECT_TRUE(sees("Removed"));
    advance(200);
    EXPECT_EQ(server->paths,
              (std::vector<std::string>{"/gifts/sendGift", "/friendsV2/delete", "/friendsV2/getFriendProfiles"}));
    EXPECT_EQ(diary->read(), "hide-view ");
}

TEST_F(UserProfileTest, AStrangerIsRespectedAndMuted) {
    // The player is banned before the popup opens, so the chat button has to begin at "off" and
    // lift the ban on its first press.
    inject<BansUsersModel>()->addUserToBan("2");
    advance(100);
    show(R"({"userId":"2","likes":1204})", "2", "table");
    EXPECT_TRUE(sees("off") && sees("Left:\n0/5"));
    press("PURPLE_55HEIGHT_CHAT_BUTTON_STYLE");
    EXPECT_FALSE(inject<BansUsersModel>()->userIsBanned("2"));
    EXPECT_TRUE(sees("on"));
    press("PURPLE_55HEIGHT_CHAT_BUTTON_STYLE");
    EXPECT_TRUE(inject<BansUsersModel>()->userIsBanned("2"));
    press("Add Friend");
    EXPECT_TRUE(sees("Request Sent"));
    EXPECT_EQ(diary->read(), "");
    // Respect raises 1204 to 1205. It also closes this popup, which was opened from the table,
    // while the friend request before it left it open.
    press("Respect");
    EXPECT_TRUE(sees("1,205"));
    EXPECT_EQ(diary->read(), "hide-view ") << "the player sits at the table and waits";
}

TEST_F(UserProfileTest, AProfileThatNeverComesClosesThePopup) {
    server->answer = R"({"success":true,"response":{}})";
    // Opened without any start info. The profile is still asked for, and an answer without one
    // closes the popup.
    mediator = open<UserProfileMediator>(Ref<UsersProfileStartInfoVO>());
    advance(400);
    EXPECT_EQ(server->paths, std::vector<std::string>{"/user/getUser"});
    EXPECT_EQ(diary->read(), "hide-view ");
}

}  // namespace userProfileTest
