/*
 * Plays what a player is given at the table and fetches the user's points from the server. The
 * flights start at one player's view and end at another's, both looked up by id when the animation
 * starts. What lasts, such as the gift on its receiver, is set apart from the flight, so it does
 * not depend on the views being there.
 */
#include "poker/tableview/commands/RewardCommands.h"

#include "platform/display/Properties.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

using display::ALPHA, display::SCALE, display::X, display::Y;

GetPointsAnimationCommand::GetPointsAnimationCommand(const Ref<ServerConnector>& serverConnector)
    : serverConnector_(serverConnector) {
    // A missing connector is reported here, where the command is built; execute() then does
    // nothing.
    if (serverConnector || !ErrorsLogger::activateWindows()) return;
    const auto info = make<BaseErrorInfo>();
    info->errorName = "serverConnector == null";
    info->setErrorDescription("[GetPointsAnimationCommand]->constructor: serverConnector == null");
    const auto report = make<FullErrorReport>();
    report->setDefaultInfo(info);
    ErrorsLogger::showErrorReport(report);
}

void GetPointsAnimationCommand::execute() {
    if (serverConnector_) serverConnector_->getPoints();
}

void AddXPAnimationCommand::executeWithAnimation() {
    label_ = addLabel(*players_, fill(Strings::getString("ADD_XP"), numberToSmartFormat(points_, 3)),
                      "LABEL_HELVETICA_7_BOLD_FONT_24_E8C32D_CENTER", {.y = 85, .width = 150});
    // Centres the label a little left of the origin: at a scale of 1 and a width of 150, its left
    // edge is at -6 - 75 = -81.
    label_->setX(scaleValue(-6) - label_->width() / 2);
    label_->setAlpha(0);
    // The label fades in, stays for 500 milliseconds, then rises while it fades out. The user's
    // level is refreshed as the rise begins.
    play({[this] { move(label_, 7.0 / 24).to(ALPHA, 1); }, [this] { loop::after(500, arrival()); },
          [this] {
              if (const auto you = players_->playerYouView()) you->refreshLevel();
              move(label_, 0.5).to(ALPHA, 0).to(Y, label_->y() - scaleValue(170));
          },
          [this] { label_->removeFromParent(true); }});
}

void AddXPAnimationCommand::clear() {
    stop();
    label_->removeFromParent(true);
}

void FlyReceivedGiftAnimationCommand::executeWithAnimation() {
    play({[this] { fly(); }, [this] { land(); }});
}

void FlyReceivedGiftAnimationCommand::fly() {
    const auto from = players_->getPlayerById(sender_->id), to = players_->getPlayerById(receiver_->id);
    // Without both views nothing flies, but land() still follows and gives the gift.
    if (!from || !to) return;
    // Half the icon is taken off at both ends, so that its middle follows the path: from 100, an
    // icon 40 wide starts at 80.
    const double left = PlayerView::giftIconWidth() / 2, up = PlayerView::giftIconHeight() / 2;
    flying_ = addAt(*players_, gifts_->createGiftView(gift_), {from->x() - left, from->y() - up});
    move(flying_, 1, "easeInOut")
        .to(X, to->x() + PlayerView::giftPosX() - left)
        .to(Y, to->y() + PlayerView::giftPosY() - up);
}

void FlyReceivedGiftAnimationCommand::land() {
    receiver_->setGift(gift_);
    // Empty when the flight never began, as when the command is cleared early.
    if (flying_) flying_->removeFromParent(true);
}

void FlyReceivedRespectAnimationCommand::executeWithAnimation() {
    const auto from = players_->getPlayerById(giver_->id), to = players_->getPlayerById(receiver_->id);
    if (!from || !to) return complete();
    icon_ = addAt(*players_, ImageFactory::createByTextureId("game/respect-icon"), {from->x(), from->y()});
    // With the pivot in the middle, the icon grows and shrinks around its centre and lands with it
    // on the receiver.
    icon_->setPivotX(icon_->width() / 2);
    icon_->setPivotY(icon_->height() / 2);
    icon_->setScale(0.35);
    icon_->setAlpha(0);
    play({[this] { move(icon_, 0.125).to(SCALE, 1).to(ALPHA, 1); },
          [this, to] { move(icon_, 0.292).delay(0.375).to(X, to->x()).to(Y, to->y()); },
          [this] { move(icon_, 0.167).delay(0.375).to(SCALE, 0.35).to(ALPHA, 0); },
          [this] { icon_->removeFromParent(true); }});
}

}  // namespace poker
