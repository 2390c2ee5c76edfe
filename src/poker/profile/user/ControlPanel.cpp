/*
 * Fills the area below a player's picture with rows of actions, in one variant each for the user,
 * a friend and another player. Every initialize reads the profile, and where needed the daily
 * limits, to decide whether a row starts as a button or as a notice. A press bubbles an event up
 * to whoever listens, and the respect, gift, friend request and report rows then turn into a
 * notice without waiting for an answer.
 */
#include "poker/profile/user/ControlPanel.h"

#include "poker/profile/user/UserProfileControlEventType.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

using Events = UserProfileControlEventType;

namespace {

constexpr std::string_view RESPECT_ICON = "popups/user-profile/common/icons/icon-respect",
                           ADD_ICON = "popups/user-profile/control-panel/icons/icon-add",
                           REMOVE_ICON = "popups/user-profile/control-panel/icons/icon-remove",
                           GIFT_ICON = "popups/user-profile/control-panel/icons/icon-send-gift",
                           REPORT_ICON = "popups/user-profile/control-panel/icons/icon-report",
                           TICK_ICON = "popups/user-profile/control-panel/icons/checkbox";

std::string leftText(std::string_view key, int left, int most) { return fill(Strings::getString(key), left, most); }

}  // namespace

// A row.

Ref<MButton> ActionRow::addButton(const Handler& listener, std::string_view label, std::string_view style) {
    // Remembered so that clear can hide it. The prefix is needed because this method's own name
    // hides the free function.
    return button_ = poker::addButton(*this, listener, label, style, {.width = width_});
}

void ActionRow::clear() {
    // Hidden, not removed: clear also runs from within the button's own listener, for example in
    // onRespect.
    if (button_) button_->setVisible(false);
    // Each notice has a container of its own, so dropping that takes the old board, icon and label
    // with it.
    if (notice_) notice_->removeFromParent(true);
    notice_ = addPiece(*this, make<display::Container>());
    notice_->setTouchable(false);
}

void ActionRow::showBoard(std::string_view iconId, const Text& text) {
    clear();
    const auto board = addSliced(*notice_, "popups/user-profile/control-panel/bord-one-line",
                                 display::Grid::three(5, 2), {.width = width_});
    const auto icon = iconId.empty() ? nullptr : addImage(*notice_, iconId);
    if (icon) {  // in the middle when it is alone
        // With text the icon stands at 9. Alone on a board 113 wide, an icon of 30 goes to 41,
        // half of the remaining 83 cut to a whole pixel.
        icon->setX(text.text.empty() ? std::trunc((board->width() - icon->width()) / 2) : scaleValue(9));
        icon->setY(std::trunc((board->height() - icon->height()) / 2));
    }
    // The label gets what the icon leaves: in a row of 235 it starts at 40 and is 195 wide, and
    // without an icon it has the full 235.
    const double left = icon ? 40 : 0;
    const auto label = addLabel(*notice_, text.text, text.style, {.x = left, .width = width_ - left}, width_ - left);
    // The height is needed for the vertical centring in the next step.
    label->validate();
    label->setY(std::trunc((board->height() - label->height()) / 2));
}

void ActionRow::showText(const Text& text) {
    clear();
    addLabel(*notice_, text.text, text.style, {.y = 6, .width = width_}, width_);
}

// All panels.

Ref<ActionRow> ControlPanel::addRow(double x, double y, double width) {
    return addPiece(*this, make<ActionRow>(width), {.x = x, .y = y});
}

void ControlPanel::addRespectRow() {
    respect_ = addRow(LEFT, 391);
    // A respect already given comes first, whatever is left for today. Only then does the limit
    // decide between the button and a board with the remaining count, such as 0 of 5.
    if (profile_->isLiked) {
        respect_->showDone(RESPECT_ICON, Strings::getString("PROFILE_RESPECTED"));
    } else if (dataModel_->likesLeft > 0) {
        respect_->addButton(on(this, &ControlPanel::onRespect), Strings::getString("PROFILE_RESPECT"),
                            "BLUE_55HEIGHT_RESPECT_BUTTON_STYLE");
    } else {
        respect_->showBoard(RESPECT_ICON,
                            {leftText("PROFILE_LEFT_RESPECTS", dataModel_->likesLeft, dataModel_->likesMax)});
    }
}

void ControlPanel::onRespect() {
    // The event goes first, then the row changes. likesLeft is not read again here, so the row
    // shows the deed and not a new count.
    bubble(Events::RESPECT_EVENT);
    respect_->showDone(RESPECT_ICON, Strings::getString("PROFILE_RESPECTED"));
}

// The user's own.

void PlayerControlPanel::initialize() {
    // Added first so that the icons and counts lie on top of it.
    addSliced(*this, "popups/user-profile/control-panel/board-two-lines", display::Grid::three(5, 3),
              {.x = LEFT, .y = 328, .width = WIDTH});
    addCount(RESPECT_ICON, "PROFILE_DAILY_RESPECTS", dataModel_->likesLeft, dataModel_->likesMax, 335);
    addCount(REPORT_ICON, "PROFILE_DAILY_REPORTS", dataModel_->reportsLeft, dataModel_->reportsMax, 372);
    const auto add = [this](std::string_view event, std::string_view key, double y) {
        addRow(LEFT, y)->addButton(bubbling(event), Strings::getString(key),
                                   "BasePurpleStylePopupView.PURPLE_58_BUTTON_STYLE");
    };
    add(Events::SHOW_CHANGE_AVATAR_INTERFACE_EVENT, "PROFILE_CHANGE_AVATAR", 412);
    add(Events::SHOW_RENAME_INTERFACE_EVENT, "PROFILE_EDIT_NAME", 472);
}

void PlayerControlPanel::addCount(std::string_view iconId, std::string_view key, int left, int most, double y) {
    constexpr double X = 43;
    addImage(*this, iconId, {.x = X, .y = y, .width = 26, .height = 28});
    // The columns fit side by side: the caption runs from 72 to at most 212, and the count from
    // 218 to 258. With 3 left of 10 it reads "3/10".
    addLabel(*this, Strings::getString(key), "LABEL_MULLER_BOLD_18_FFAA00_LEFT", {.x = X + 29, .y = y + 5}, 140);
    addLabel(*this, fill("{0}/{1}", left, most), "LABEL_MULLER_EXTRA_BOLD_18_FFFFFF_RIGHT",
             {.x = X + 175, .y = y + 5, .width = 40}, 40);
}

// A friend's.

void FriendControlPanel::initialize() {
    // The row must exist before the choice below, because showSentGift writes into gift_.
    gift_ = addRow(LEFT, 331);
    if (profile_->canSendGift)
        gift_->addButton(on(this, &FriendControlPanel::onSendGift), Strings::getString("PROFILE_SEND_GIFT"),
                         "GREEN_55HEIGHT_SEND_GIFT_BUTTON_STYLE");
    else showSentGift();
    addRespectRow();
    remove_ = addRow(LEFT, 472);
    if (profile_->isCanDelete)
        remove_->addButton(bubbling(Events::REMOVE_FRIEND_EVENT), Strings::getString("PROFILE_REMOVE"),
                           "PURPLE_55HEIGHT_REMOVE_FRIEND_BUTTON_STYLE");
    else remove_->showText({Strings::getString("PROFILE_REMOVE_CAN_NOT"), "LABEL_MULLER_BOLD_18_904BCC_CENTER"});
}

void FriendControlPanel::onSendGift() {
    bubble(Events::SEND_GIFT_EVENT);
    showSentGift();
}

void FriendControlPanel::showSentGift() { gift_->showDone(GIFT_ICON, Strings::getString("PROFILE_GIFT_SENT")); }
void FriendControlPanel::showRemoved() { remove_->showDone(REMOVE_ICON, Strings::getString("PROFILE_REMOVED")); }

// Another player's.

void UserControlPanel::initialize() {
    add_ = addRow(LEFT, 331);
    add_->addButton(on(this, &UserControlPanel::onAddFriend), Strings::getString("PROFILE_ADD_FRIEND"),
                    "GREEN_55HEIGHT_ADD_FRIEND_BUTTON_STYLE");
    addRespectRow();
    addReportRow();
    addChatRow();
}

void UserControlPanel::onAddFriend() {
    bubble(Events::ADD_FRIEND_EVENT);
    add_->showDone(ADD_ICON, Strings::getString("PROFILE_REQUEST_SENT"));
}

void UserControlPanel::addReportRow() {
    constexpr double HALF = 113;
    addLabel(*this, Strings::getString("PROFILE_REPORT"), "LABEL_MULLER_BOLD_18_FFAA00_CENTER",
             {.x = LEFT, .y = 448, .width = HALF}, HALF);
    // Half a row, so that the chat button fits beside it: this one ends at 33 + 113 = 146 and the
    // other starts at 153.
    report_ = addRow(LEFT, 472, HALF);
    // A report made today wins over the limit, so the tick shows even when no reports are left.
    if (profile_->isReportedToday) showReported();
    else if (dataModel_->reportsLeft > 0)
        report_->addButton(on(this, &UserControlPanel::onReport), "", "PURPLE_55HEIGHT_REPORT_BUTTON_STYLE");
    else report_->showBoard("", {leftText("PROFILE_LEFT_REPORTS", dataModel_->reportsLeft, dataModel_->reportsMax)});
}

void UserControlPanel::onReport() {
    bubble(Events::REPORT_EVENT);
    showReported();
}

// The empty text makes showBoard centre the tick.
void UserControlPanel::showReported() { report_->showBoard(TICK_ICON, {}); }

void UserControlPanel::addChatRow() {
    addLabel(*this, Strings::getString("PROFILE_CHAT"), "LABEL_MULLER_BOLD_18_FFAA00_RIGHT",
             {.x = 153, .y = 448, .width = 67}, 67);
    chatState_ = addLabel(*this, "", "LABEL_MULLER_BOLD_18_FFFFFF_RIGHT", {.x = 223, .y = 448}, 43);
    chat_ =
        addRow(153, 472, 113)->addButton(on(this, &UserControlPanel::onChat), "", "PURPLE_55HEIGHT_CHAT_BUTTON_STYLE");
    chat_->setAutoFlatten(false);
    chat_->setTriggeredSoundId("");
    chat_->setToggle(true);
    // Selected stands for muted, here and in onChat.
    chat_->setSelected(profile_->isBannedUser);
    showChat(profile_->isBannedUser);
}

void UserControlPanel::onChat() {  // the button flips right after this
    // isSelected still gives the old state, so its opposite is the one being chosen. With the chat
    // on it is false; isMuted becomes true, the event carries true and the label changes to
    // PROFILE_OFF.
    const bool isMuted = !chat_->isSelected();
    bubble(Events::BANS_USER_EVENT, isMuted);
    showChat(isMuted);
}

void UserControlPanel::showChat(bool isMuted) {
    // The label tells the state of the chat, not of the mute, hence "off" for a muted player.
    chatState_->setText(Strings::getString(isMuted ? "PROFILE_OFF" : "PROFILE_ON"));
}

}  // namespace poker
