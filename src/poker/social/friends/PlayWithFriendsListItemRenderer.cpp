/*
 * Draws one friend of the list with his chips, his whereabouts and the buttons to join or invite
 * him. On update the row asks the description for its social data, lets the base class fill the
 * common parts, and then derives status and buttons from the description. It keeps no state about
 * the friend, so a reused row has to set every visibility anew.
 */
#include "poker/social/friends/PlayWithFriendsListItemRenderer.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

using enum PlayWithFriendType;

PlayWithFriendsListItemRenderer::PlayWithFriendsListItemRenderer()
    : BaseFriendListItem({.background = "popups/play-with-friends/die",
                          .nameStyle = "LABEL_HELVETICA_NEUE_FONT_CYR_34_FFFFFF_BOLD_LEFT",
                          .stackStyle = "LABEL_HELVETICA_NEUE_CYR_MEDIUM_FONT_24_C8871E_CENTER",
                          .width = 760,
                          .height = 95,
                          .nameLength = 20,
                          .iconX = 8,
                          .iconY = 7,
                          .iconSize = 80,
                          .nameWidth = 340}) {}

void PlayWithFriendsListItemRenderer::initialize() {
    BaseFriendListItem::initialize();
    separator_ = addImage(*this, "popups/play-with-friends/white-line", {.y = 52});
    status_ = addLabel(*this, "", "LABEL_HELVETICA_NEUE_CYR_MEDIUM_FONT_24_1EA532_LEFT", {.y = 53}, 220);
    lastSeen_ = addLabel(*this, "", "LABEL_HELVETICA_NEUE_CYR_MEDIUM_FONT_24_OA82DC_LEFT", {.y = 53}, 220);
    const auto add = [this](std::string_view event, std::string_view key, std::string_view style, double x) {
        return addButton(event, Strings::getString(key), style, {.x = x, .y = 20, .width = 150}, 130);
    };
    join_ = add(FRIEND_JOIN_TO_TABLE, "join", "BUTTON_GREEN_165_54_STYLE", 446);
    invite_ = add(FRIEND_INVITE, "invite", "BUTTON_BLUE_165_54_STYLE", 600);
    // Stands in the same place as the invite button, x = 600, so only one of the two may be
    // visible.
    note_ = addLabel(*this, Strings::getString("invite_fb_friends_popup_invite_text"),
                     "poker.view.popup.play_with_friends.views.PlayWithFriendsListItemRenderer-INVITED_MSG_LABEL_STYLE",
                     {.x = 600, .y = 21, .width = NOTE_WIDTH}, NOTE_WIDTH);
}

void PlayWithFriendsListItemRenderer::update() {
    const auto who = std::static_pointer_cast<PlayWithFriendItemListDescription>(who_);
    // Harmless to repeat: once the social user is there, the call returns at once.
    who->loadSocialUser();
    BaseFriendListItem::update();
    showStatus(*who);
    const bool mayInviteAgain = who->playWithFriendType() == ON_TABLE;  // he may have been busy
    join_->setVisible(who->canJoin());
    note_->setVisible(who->invitedTimeout());
    // Needs the note's visibility from the line before. A friend at a table gets the button back
    // when the note goes; others, once invited, do not.
    invite_->setVisible(!note_->visible() && (mayInviteAgain || !who->invited()));
}

// Behind the chips, however many they are.
void PlayWithFriendsListItemRenderer::showStatus(const PlayWithFriendItemListDescription& who) {
    const PlayWithFriendType type = who.playWithFriendType();
    status_->setText(type == ON_TABLE ? Strings::getString("table") + ": " + who.blinds
                                      : Strings::getString("in_lobby"));
    status_->setVisible(type == ON_TABLE || type == ON_LOBBY);
    lastSeen_->setText(getTimeAgoFormatString(who.lastTimeAgo));
    // Status and last visit share one place. Somebody not in the game shows neither, nor the
    // separator.
    lastSeen_->setVisible(type == OFFLINE);
    separator_->setVisible(type != NOT_IN_GAME);
    // The width of the chips' label is only right after validation, and everything behind it is
    // placed by that width.
    stack_->validate();
    separator_->setX(stack_->x() + stack_->width() + scaleValue(10));
    // The texts start 12 units behind the separator, which itself stands 10 units behind the
    // chips.
    for (const auto& text : {status_, lastSeen_}) text->setX(separator_->x() + scaleValue(12));
}

}  // namespace poker
