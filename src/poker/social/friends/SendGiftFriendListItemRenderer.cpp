/*
 * Draws one friend in the list of gifts, with his number, a gift button and a note about a gift
 * already sent. A tap emits SELECT, the mediator marks the friend, and update derives button and
 * note from his description again.
 */
#include "poker/social/friends/SendGiftFriendListItemRenderer.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

SendGiftFriendListItemRenderer::SendGiftFriendListItemRenderer()
    : BaseFriendListItem({.background = "popups/friends/item-background",
                          .nameStyle = "friend-list-item-renderer-name-label-style",
                          .stackStyle = "friend-list-item-renderer-label-style",
                          .nameLength = 13,
                          .iconX = 62,
                          .nameWidth = 380}) {}

void SendGiftFriendListItemRenderer::initialize() {
    BaseFriendListItem::initialize();
    number_ = addLabel(*this, "", "send-gift-friend-list-item-renderer-number-label-style",
                       {.x = 4, .y = 32, .width = 56}, 50);
    send_ = addButton(SELECT, Strings::getInboxSendGiftButton(),
                      "send-gift-friend-list-item-renderer-send-free-spins-button_style", {.x = 562, .y = 17}, 140);
    note_ = addLabel(*this, Strings::getFriendsPopupSendGiftText(),
                     "poker.view.popup.friends.views.SendGiftFriendListItemRenderer-SENDED_FREE_SPINS_LABEL_STYLE",
                     {.x = 582, .y = 20, .width = NOTE_WIDTH}, NOTE_WIDTH);
}

void SendGiftFriendListItemRenderer::update() {
    BaseFriendListItem::update();
    // The index counts from 0 and is given by the mediator after sorting, so the first row shows
    // 1.
    number_->setText(numberToString(who_->index + 1));
    send_->setVisible(who_->canSendGift && !who_->sendedFreeSpins());
    // The note follows a timeout of its own. When that is over, the button still stays away as
    // long as the gift counts as sent, and the place is empty.
    note_->setVisible(who_->sendedFreeSpinsTimeout());
}

}  // namespace poker
