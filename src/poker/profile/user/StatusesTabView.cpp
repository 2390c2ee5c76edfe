/*
 * Shows a player's status card and, below it, either the way to the next status or a text for
 * those who hold the highest one. On the way, a counter drives showPoints(), which updates the bar
 * and the figures and asks for a redraw; draw() then centres the caption and the figures as one
 * row. The members left null by initialize() tell draw() which of the layouts was built.
 */
#include "poker/profile/user/StatusesTabView.h"

#include "poker/profile/user/UserProfileControlEventType.h"
#include "poker/status/StatusCard.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

static constexpr double MIDDLE = 252;

void StatusesTabView::initialize() {
    const bool isTop = profile_->statusInfoViewData.currentStatus == StatusCardType::DIAMOND;
    addImage(*this, "popups/user-profile/extension-info/bg-light-for-cards", {.y = 150});
    const auto card = make<StatusCard>();
    card->setCardsType(profile_->statusInfoViewData.currentStatus);
    addPiece(*this, card, {.x = 107, .y = 75});
    isTop ? addTop() : addWay();
    // Other players' profiles end with a line of text; the button for the benefits belongs to the
    // user's own.
    if (profile_->userType != UserType::I) {
        addLabel(*this, Strings::getString("PROFILE_EARN_STATUS"), "LABEL_MULLER_BOLD_18_904BCC_CENTER",
                 {.y = 380, .width = 507}, 490);
        return;
    }
    addButton(*this, bubbling(UserProfileControlEventType::SHOW_STATUS_INFO_POPUP_EVENT),
              Strings::getString("PROFILE_OPEN_IN_GAME_BENEFITS"), "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE",
              {.x = 116, .y = 375, .width = 271}, 250);
}

// Counts up to the points within the status.
void StatusesTabView::addWay() {
    // Caption and points are added without a position, since their common width changes with the
    // figures; draw() places them.
    caption_ = addLabel(*this, Strings::getString("PROFILE_STATUS_POINTS"), "LABEL_MULLER_BOLD_20_FFAA00_CENTER");
    points_ = addLabel(*this, "", "LABEL_MULLER_BOLD_20_FFFFFF_CENTER");
    progress_ = addPiece(*this,
                         make<MStatusInfoProgressBar>("popups/status-info/progress/progress-empty",
                                                      "popups/status-info/progress/progress-purple", 460),
                         {.x = 21, .y = 309});
    counter_->tickSignal().add(on(this, &StatusesTabView::showPoints));
    // The end is handled like a tick, so the final value is shown even if the last step does not
    // tick.
    counter_->endSignal().add(on(this, &StatusesTabView::showPoints));
    const StatusInfoViewData& status = profile_->statusInfoViewData;
    // Gives the bar and the label their first content before the counter has ticked.
    showPoints();
    // Points are counted from the start of the current status. With 1000 as its start, 1600 points
    // now and 3000 for the next, the counter runs to 600 and the view ends at 600/2000 with the
    // bar at 0.3.
    counter_->start(status.currentStatusPoints - status.prevStatusPoints);
}

void StatusesTabView::showPoints() {
    const StatusInfoViewData& status = profile_->statusInfoViewData;
    const double way = status.nextStatusPoints - status.prevStatusPoints, shown = std::trunc(counter_->currentValue());
    // Equal or reversed limits would divide by zero or give a negative share, so the bar stays
    // empty then.
    progress_->setValue(way > 0 ? shown / way : 0);
    points_->setText(numberToString(shown) + "/" + numberToString(way));
    // The new text may be wider or narrower, so the row has to be centred again in draw().
    invalidate();
}

void StatusesTabView::addTop() {
    // For another player the title alone is shown; caption_ and points_ stay null and draw() has
    // nothing to centre.
    if (profile_->userType != UserType::I) {
        addLabel(*this, Strings::getString("PROFILE_HIGHEST_STATUS"), "LABEL_MULLER_EXTRA_BOLD_30_FFAA00_CENTER",
                 {.y = 304, .width = 503}, 490);
        return;
    }
    addLabel(*this, Strings::getString("PROFILE_HIGHEST_STATUS_CONGRATS"), "LABEL_MULLER_BOLD_18_FFFFFF_CENTER",
             {.y = 261, .width = 503}, 490);
    caption_ = addLabel(*this, Strings::getString("PROFILE_STATUS_POINTS"), "LABEL_MULLER_BOLD_20_FFAA00_CENTER");
    points_ = addLabel(*this, numberToString(profile_->statusInfoViewData.currentStatusPoints),
                       "LABEL_MULLER_EXTRA_BOLD_20_FFFFFF_CENTER");
}

void StatusesTabView::draw() {
    // With a progress bar the row sits just above it, 284 against the bar's 309; without one it
    // goes lower.
    if (caption_) centreRow({caption_, points_}, MIDDLE, progress_ ? 284 : 335);
}

void StatusesTabView::dispose() {
    // The counter's signals lead to this view, so it is ended before the view itself is disposed
    // of.
    counter_->destroy();
    Control::dispose();
}

}  // namespace poker
