/*
 * Shows a picture with a congratulation on it, and a centred row of a caption and the player's
 * points. init makes the labels; setCurrentStatusPoints needs them and can be called again for
 * each new value.
 */
#include "poker/status/FinalStatusPanel.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double MIDDLE = 414;  // of the popup

}  // namespace

void FinalStatusPanel::init() {
    const auto picture = addImage(*this, "popups/status-info/last-status/last_status");
    // Truncated so that the picture starts on a whole pixel.
    picture->setX(std::trunc(scaleValue(MIDDLE) - picture->width() / 2));
    centreInHeight(*addLabel(*this, Strings::getString("STATUS_INFO_FINAL_STATUS_TEXT"),
                             "LABEL_MULLER_BOLD_18_FFFFFF_CENTER", {.x = MIDDLE - 135, .width = 270}, 264),
                   picture->height(), scaleValue(16));  // below the crown
    caption_ = addLabel(*this, Strings::getString("STATUS_INFO_FINAL_STATUS_POINTS_TEXT"),
                        "LABEL_MULLER_BOLD_20_FFAA00_CENTER");
    points_ = addLabel(*this, "", "LABEL_MULLER_EXTRA_BOLD_20_FFFFFF_CENTER");
    Container::init();
}

void FinalStatusPanel::setCurrentStatusPoints(double points) {
    points_->setText(numberToString(points));
    // The text's width changes with the number, so the row is centred again after setText.
    centreRow({caption_, points_}, MIDDLE, 200, 5);
}

}  // namespace poker
