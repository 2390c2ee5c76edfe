/*
 * Draws a row of the friends page and picks the state and the button that fit the friend now. All
 * pieces are made once in initialize, many of them on the same spot; update fills in the texts,
 * and showState then decides which of them are visible. The buttons share one event, so whoever
 * hears it must ask the friend for his action.
 */
#include "poker/social/friends/FriendListItemRenderer.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

FriendListItemRenderer::FriendListItemRenderer()
    : BaseFriendListItem({.background = "popups/friends/item-background",
                          .nameStyle = "friend-list-item-renderer-name-label-style",
                          .stackStyle = "friend-list-item-renderer-label-style",
                          .nameLength = 13,
                          .nameWidth = 266}) {}

void FriendListItemRenderer::initialize() {
    BaseFriendListItem::initialize();
    badge_ = addImage(*this, "popups/friends/fb-icon", {.x = 4, .y = 4});
    level_ = addLabel(*this, "", "friend-list-item-renderer-label-style", {.x = 94, .y = 52}, 77);
    separator_ = addImage(*this, "popups/play-with-friends/white-line", {.x = 178, .y = 51});
    // The base class has put the chips at 94, where the level now stands, so they move to the
    // right of the separator.
    place(*stack_, {.x = 188});
    addTable();
    // Both labels take the same box, so showState must never show them together.
    const auto addState = [this](std::string_view text, std::string_view style) {
        return addLabel(*this, text, style, {.x = 370, .y = 32, .width = 220}, 220);
    };
    timeAgo_ = addState("", "friend-list-item-renderer-blue-label-style");
    inLobby_ = addState(Strings::getString("in_lobby"), "friend-list-item-renderer-green-label-style");
    addButtons();
}

void FriendListItemRenderer::addTable() {
    // The lines only inform, so they should not take touches.
    table_->setTouchable(false);
    const auto addLine = [this](std::string_view title, double y) {
        addLabel(*table_, Strings::getString(title) + ":", "friend-list-item-renderer-title-style",
                 {.x = 360, .y = y + 1, .width = 100}, 100);
        return addLabel(*table_, "", "friend-list-item-renderer-label-2-style", {.x = 470, .y = y}, 140);
    };
    blinds_ = addLine("user_table_preferences_blinds", 18);
    players_ = addLine("user_table_preferences_players", 48);
    addChild(table_);
}

void FriendListItemRenderer::addButtons() {
    // Three buttons lie on one spot and raise the same event. No two of them show at once, because
    // each needs a different action.
    const auto add = [this](std::string_view key, std::string_view style) {
        return addButton(FRIEND_ACTION_EVENT, Strings::getString(key), style, {.x = 622, .y = 17}, 112);
    };
    join_ = add("join", "friend-list-item-renderer-join-button_style");
    invite_ = add("invite", "friend-list-item-renderer-invite-button_style");
    delete_ = add("delete", "friend-list-item-renderer-delete-button_style");
    // The button for a request raises that event too; it needs no other, since action() gives
    // DELETE for everybody unconfirmed.
    cancelRequest_ =
        addButton(FRIEND_ACTION_EVENT, "", "friend-list-item-renderer-delete-invite-button_style", {.x = 708, .y = 24});
    // Lies over the invite button and takes its place for a while after a tap.
    note_ = addLabel(*this, Strings::getString("friends_popup_invite_text"),
                     "poker.view.popup.friends.views.FriendListItemRenderer-INVITED_MSG_LABEL_STYLE",
                     {.x = 612, .y = 20, .width = NOTE_WIDTH}, NOTE_WIDTH);
}

void FriendListItemRenderer::update() {
    BaseFriendListItem::update();
    const bool isConfirmed = who_->isConfirmed();
    // A request shows neither level nor chips, so the name moves down from 6 to 22. It is set on
    // each update because the same row can be given another friend, or his status can change.
    place(*name_, {.y = isConfirmed ? 6 : 22});
    level_->setText(Strings::getString("user_info_panel_level_label") + " " +
                    numberToString(who_->friendProfileVO()->level));
    blinds_->setText(who_->blinds);
    players_->setText(who_->players);
    timeAgo_->setText(getTimeAgoFormatString(who_->lastTimeAgo));
    badge_->setVisible(who_->isOfSocialNetwork());
    for (const auto& part : {Ref<display::DisplayObject>(level_), separator_, Ref<display::DisplayObject>(stack_)})
        part->setVisible(isConfirmed);
    cancelRequest_->setVisible(!isConfirmed);
    showState();
}

void FriendListItemRenderer::showState() {
    // Take a confirmed friend who is offline while nothing is being deleted: the action is INVITE,
    // so the time since his last visit and the invite button show. After a tap the note replaces
    // the button, and when its timer ends that spot stays empty, since invited() remains true.
    const FriendAction action = who_->action();
    const bool isConfirmed = who_->isConfirmed(), isOnline = who_->friendProfileVO()->online;
    const bool canInvite = action == FriendAction::INVITE && !isOnline;
    table_->setVisible(isConfirmed && who_->isAtTable());
    inLobby_->setVisible(action == FriendAction::INVITE && isOnline);
    // Reads the visibility set in the two lines above, so it must follow them. It fills the state
    // column when neither the table nor the lobby label does.
    timeAgo_->setVisible(isConfirmed && !table_->visible() && !inLobby_->visible());
    // A friend at a table that allows no sitting in gets no button at all, as his action is still
    // JOIN.
    join_->setVisible(action == FriendAction::JOIN && who_->friendProfileVO()->sitinAllowed);
    invite_->setVisible(canInvite && !who_->invited());
    note_->setVisible(canInvite && who_->invitedTimeout());
    delete_->setVisible(isConfirmed && action == FriendAction::DELETE);
    // Friends from the social network keep the button, but it is disabled: they cannot be removed
    // here.
    delete_->setEnabled(!who_->isOfSocialNetwork());
}

}  // namespace poker
