/*
 * Lays out the two lists, the reward column and the buttons in design units, and switches between
 * lists and hints when update is called. The view holds the list data but does not change it: its
 * owner edits left and right and then calls update, which derives what is visible from the two
 * lengths. A hint shares the place of a list and shows only while that list is empty and the other
 * is not.
 */
#include "poker/social/invite/InviteFbFriendsPopupView.h"

#include "poker/social/invite/InviteFbFriendListItem.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

// The left frame starts lower to leave room for the select-all button at y 84. The right one ends
// at 84 + 326 = 410, just above the send button at 416.
constexpr display::Rectangle LEFT{270, 142, 262, 396}, RIGHT{546, 84, 262, 326};
constexpr std::string_view GOLD_TEXT = "LABEL_HELVETICA_NEUE_FONT_CYR_30_C8871E_BOLD_CENTER_GRADIENT",
                           HINT_TEXT = "LABEL_HELVETICA_NEUE_FONT_CYR_23_FFFFFF_MEDIUM_CENTER";

std::string texture(std::string_view id) { return "popups/invite-fb-friends/" + std::string(id); }

}  // namespace

InviteFbFriendsPopupView::InviteFbFriendsPopupView(double bonus)
    : selectAllBtn(ButtonFactory::create({}, Strings::getString("invite_fb_friends_select_all"),
                                         "InviteFbFriendsPopupView-SELECT_ALL_BUTTON_STYLE")),
      sendNowButton(ButtonFactory::create({}, Strings::getString("send_now"), "BUTTON_YELLOW_386_136_STYLE")),
      bonus_(bonus) {}

void InviteFbFriendsPopupView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    initTitle("base-popup-view-title-label-5-style", Strings::getString("invite_friends_title"));
    initRoundCloseButton();
    initWaitingAnimationMC();
    addReward();

    selectAllBtn->mMaxWidth = scaleValue(132);
    selectAllBtn->setTriggeredSoundId("ZRpoker_markers");
    selectAllBtn->setChangedSoundId("");
    addPiece(*contentLayer_, selectAllBtn, {.x = LEFT.x + 15, .y = 84});
    addList(leftList, left, false, LEFT);
    addList(rightList, right, true, RIGHT);

    sendNowButton->mMaxWidth = scaleValue(220);
    addPiece(*contentLayer_, sendNowButton, {.x = RIGHT.x - 4, .y = 416, .width = 270});
    addHints();
    hideDuringAnimation();
}

void InviteFbFriendsPopupView::addReward() {
    constexpr double X = 18, WIDTH = 236;
    addImage(*contentLayer_, texture("chips"), {.x = X + 18, .y = 146});
    addImage(*contentLayer_, texture("slot/bg"), {.x = X, .y = 298});
    addPiece(*contentLayer_, counter_, {.x = X + 2, .y = 298});
    addText(*contentLayer_, Strings::getString("invite_fb_friends_chips"), GOLD_TEXT, X, 364, WIDTH);
    // NaN means that the bonus is unknown, and the line that names it is then left out. That line
    // has to stay last, as the return skips all that follows.
    if (std::isnan(bonus_)) return;
    addText(*contentLayer_, fill(Strings::getString("get_chips_for_every_friend"), base::numberText(bonus_)),
            "LABEL_HELVETICA_NEUE_CYR_16_FFFFFF_MEDIUM_CENTER", X, 412, WIDTH);
}

void InviteFbFriendsPopupView::addList(const Ref<MList>& list, const Ref<kit::ListData>& data, bool isPicked,
                                       const display::Rectangle& frame) {
    addSliced(*contentLayer_, texture(isPicked ? "border-right" : "border-left"),
              display::Grid::nine({20, 20, 222, 290}),
              {.x = frame.x, .y = frame.y, .width = frame.width, .height = frame.height});
    // Rows report a tap themselves with a bubbling event, so the list's own selection is off.
    list->setSelectable(false);
    list->setLayout({.kind = kit::Layout::VERTICAL, .gap = scaleValue(4)});
    // isPicked is captured by value because the list can make rows after this call has returned.
    list->setRowFactory([isPicked] { return make<InviteFbFriendListItem>(isPicked); });
    list->setBars(kit::BarDisplay::FIXED, {}, MList::SCROLL_BAR_STYLE);
    list->setDataProvider(data);
    // Inset by 8 at the left, top and bottom and by 4 at the right: a frame 262 wide leaves 262 -
    // 12 = 250 for the list.
    addPiece(*contentLayer_, list,
             {.x = frame.x + 8, .y = frame.y + 8, .width = frame.width - 12, .height = frame.height - 16});
}

// They stand where a list would be empty.
void InviteFbFriendsPopupView::addHints() {
    // Hint coordinates count from the frame's corner, where the container is placed below.
    addImage(*hintLeft_, texture("hints/icon"), {.x = 91, .y = 60});
    addText(*hintLeft_, Strings::getString("invite_fb_friends_hurray"),
            "LABEL_HELVETICA_NEUE_FONT_CYR_23_C8871E_BOLD_CENTER_GRADIENT", 10, 155, 242);
    addText<kit::Label>(*hintLeft_, Strings::getString("invite_fb_friends_click_send_now"), HINT_TEXT, 10, 190, 242);
    addImage(*hintLeft_, texture("hints/arrow"), {.x = 101, .y = 270});
    addPiece(*contentLayer_, hintLeft_, {.x = LEFT.x, .y = LEFT.y});

    addImage(*hintRight_, texture("hints/arrow"), {.x = 161, .y = 90})->setScaleX(-1);
    addText<kit::Label>(*hintRight_, Strings::getString("invite_fb_friends_select_friends"), HINT_TEXT, 10, 155, 242);
    addPiece(*contentLayer_, hintRight_, {.x = RIGHT.x, .y = RIGHT.y});
}

void InviteFbFriendsPopupView::update(double chips) {
    // With no friends at all both are true: no list and no hint shows, and sending is disabled.
    const bool isNobodyLeft = left->length() == 0, isNobodyPicked = right->length() == 0;
    // A NaN must not reach the cast, whose result would be undefined. 0 times NaN is NaN too, so
    // an unknown bonus shows as 0 however many are picked.
    counter_->setJackpot(std::isnan(chips) ? 0 : static_cast<std::int64_t>(chips));
    leftList->setVisible(!isNobodyLeft);
    rightList->setVisible(!isNobodyPicked);
    hintLeft_->setVisible(isNobodyLeft && !isNobodyPicked);
    hintRight_->setVisible(isNobodyPicked && !isNobodyLeft);
    sendNowButton->setEnabled(!isNobodyPicked);
    selectAllBtn->setSelected(isNobodyLeft);
    selectAllBtn->setLabel(
        Strings::getString(isNobodyLeft ? "invite_fb_friends_unselect_all" : "invite_fb_friends_select_all"));
}

}  // namespace poker
