#include "poker/social/invite/InviteFbFriendsPopupView.h"

#include "poker/social/invite/InviteFbFriendListItem.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr display::Rectangle LEFT{270, 142, 262, 396}, RIGHT{546, 84, 262, 326};
constexpr std::string_view GOLD_TEXT = "LABEL_HELVETICA_NEUE_FONT_CYR_30_C8871E_BOLD_CENTER_GRADIENT",
                           HINT_TEXT = "LABEL_HELVETICA_NEUE_FONT_CYR_23_FFFFFF_MEDIUM_CENTER";

std::string texture(std::string_view id) { return "popups/invite-fb-friends/" + std::string(id); }

Ref<display::DisplayObject> addPicture(display::Container& parent, std::string_view id, double x, double y) {
    return addImage(parent, texture(id), {.x = x, .y = y});
}

}  // namespace

// The buttons are there before the view is: the mediator listens to them.
void InviteFbFriendsPopupView::init() {
    ButtonFactory::prepare(selectAllBtn, {}, Strings::getString("invite_fb_friends_select_all"),
                           "InviteFbFriendsPopupView-SELECT_ALL_BUTTON_STYLE");
    ButtonFactory::prepare(sendNowButton, {}, Strings::getString("send_now"), "BUTTON_YELLOW_386_136_STYLE");
    BasePopupView::init();
}

void InviteFbFriendsPopupView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    initTitle("base-popup-view-title-label-5-style", Strings::getString("invite_friends_title"));
    initCloseButton("base-popup-view-close-button-2-style");
    initWaitingAnimationMC();
    addReward();

    selectAllBtn->mMaxWidth = scaleValue(132);
    selectAllBtn->setTriggeredSoundId("ZRpoker_markers");
    selectAllBtn->setChangedSoundId("");
    addPiece(*contentLayer_, selectAllBtn, {.x = LEFT.x + 15, .y = 84});
    addList(leftList, left, false, LEFT);
    addList(rightList, right, true, RIGHT);

    setPosition(*sendNowButton, scaleValue(RIGHT.x - 4), scaleValue(416));
    sendNowButton->setWidth(scaleValue(270));
    sendNowButton->mMaxWidth = scaleValue(220);
    contentLayer_->addChild(sendNowButton);
    addHints();
    hideDuringAnimation();
}

void InviteFbFriendsPopupView::addReward() {
    constexpr double X = 18, WIDTH = 236;
    addPicture(*contentLayer_, "chips", X + 18, 146);
    addPicture(*contentLayer_, "slot/bg", X, 298);
    addPiece(*contentLayer_, counter_, {.x = X + 2, .y = 298});
    addText(*contentLayer_, Strings::getString("invite_fb_friends_chips"), GOLD_TEXT, X, 364, WIDTH);
    if (std::isnan(bonus_)) return;
    addText(*contentLayer_, fill(Strings::getString("get_chips_for_every_friend"), base::numberText(bonus_)),
            "LABEL_HELVETICA_NEUE_CYR_16_FFFFFF_MEDIUM_CENTER", X, 412, WIDTH);
}

void InviteFbFriendsPopupView::addList(const Ref<MList>& list, const Ref<kit::ListData>& data, bool isPicked,
                                       const display::Rectangle& frame) {
    addSliced(*contentLayer_, texture(isPicked ? "border-right" : "border-left"),
              display::Grid::nine({20, 20, 222, 290}),
              {.x = frame.x, .y = frame.y, .width = frame.width, .height = frame.height});
    list->setSelectable(false);
    list->setLayout({.kind = kit::Layout::VERTICAL, .gap = scaleValue(4)});
    list->setRowFactory([isPicked] { return make<InviteFbFriendListItem>(isPicked); });
    list->setBars(kit::BarDisplay::FIXED, {}, MList::SCROLL_BAR_STYLE);
    list->setDataProvider(data);
    addPiece(*contentLayer_, list,
             {.x = frame.x + 8, .y = frame.y + 8, .width = frame.width - 12, .height = frame.height - 16});
}

// They stand where a list would be empty.
void InviteFbFriendsPopupView::addHints() {
    addPicture(*hintLeft_, "hints/icon", 91, 60);
    addText(*hintLeft_, Strings::getString("invite_fb_friends_hurray"),
            "LABEL_HELVETICA_NEUE_FONT_CYR_23_C8871E_BOLD_CENTER_GRADIENT", 10, 155, 242);
    addText<kit::Label>(*hintLeft_, Strings::getString("invite_fb_friends_click_send_now"), HINT_TEXT, 10, 190, 242);
    addPicture(*hintLeft_, "hints/arrow", 101, 270);
    setPosition(*hintLeft_, scaleValue(LEFT.x), scaleValue(LEFT.y));

    const auto arrow = addPicture(*hintRight_, "hints/arrow", 161, 90);
    arrow->setScaleX(-1);
    addText<kit::Label>(*hintRight_, Strings::getString("invite_fb_friends_select_friends"), HINT_TEXT, 10, 155, 242);
    setPosition(*hintRight_, scaleValue(RIGHT.x), scaleValue(RIGHT.y));
    for (const auto& hint : {hintLeft_, hintRight_}) contentLayer_->addChild(hint);
}

void InviteFbFriendsPopupView::draw() {
    BasePopupView::draw();
    drawTitle(12);
}

void InviteFbFriendsPopupView::drawCloseButton() {
    closeBtn_->validate();
    setPosition(*closeBtn_, width() - closeBtn_->width() + scaleValue(5), scaleValue(-5));
}

void InviteFbFriendsPopupView::update(double chips) {
    const bool isNobodyLeft = left->length() == 0, isNobodyPicked = right->length() == 0;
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
