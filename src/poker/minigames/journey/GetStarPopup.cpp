/*
 * Shows the chips for a star on a bronze, silver or gold card, and collects them at a press of the
 * button. The view only emits COLLECT_EVENT; the mediator tracks the press, sends the request and
 * hides the popup, without waiting for an answer.
 */
#include "poker/minigames/journey/GetStarPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/controls/TextFit.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view GET_STAR = "get_star_popup", CHIP = "popups/missions_get_star/chip";
constexpr std::array<std::string_view, 3> CARDS{"popups/missions_get_star/bronze", "popups/missions_get_star/silver",
                                                "popups/missions_get_star/gold"};

}  // namespace

std::vector<std::string_view> GetStarView::getAssets() {
    std::vector<std::string_view> assets(CARDS.begin(), CARDS.end());
    assets.push_back(CHIP);
    return assets;
}

void GetStarView::initialize() {
    // Ids outside 1 to 3 fall to the nearest card: 0 becomes 1 and takes index 0, bronze, while 5
    // becomes 3 and takes index 2, gold.
    initBg(CARDS[static_cast<std::size_t>(std::clamp(starId_, 1, 3) - 1)]);
    initTitle("base-popup-view-title-label-5-style", Strings::getString("get_star_title_label"), 25);
    addBgDecoration(CHIP, {}, {.x = 265, .y = 380});
    addText<kit::Label>(*passiveLayer_, Strings::getString("get_star_reward_label"),
                        "LABEL_HELVETICA_NEUE_CYR_MEDIUM_FONT_26_FEFEFE_RIGHT", 7, 377, 250);
    const auto value =
        addPiece(*passiveLayer_,
                 LabelFactory::create(numberToString(reward_), "LABEL_HELVETICA_NEUE_CYR_BOLD_FONT_50_FEFEFE_LEFT"),
                 {.x = 300, .y = 368});
    // Leaves 20 units free at the right edge, so that a long number has a bound to be fitted into.
    value->setWidth(width() - value->x() - scaleValue(20));
    value->validate();  // takes its look
    fontAutoResize(*value);
    button_ = addButton(*contentLayer_, emitting(COLLECT_EVENT), Strings::getString("stars_journey_info_ok_button"),
                        "BUTTON_YELLOW_386_136_STYLE");
}

void GetStarView::draw() {
    BasePopupView::draw();
    // Centred at every draw, from the width of that moment.
    centre(*button_, width(), 422);
}

void GetStarMediator::initialize() {
    PopupOf::initialize();
    // Heard once, so a second press cannot send the request again.
    view_->once(GetStarView::COLLECT_EVENT, on(this, &GetStarMediator::collect));
    Tracker::track("get_star_popup_open", GET_STAR);
}

void GetStarMediator::collect() {
    Tracker::track("collect_btn_click", GET_STAR, Value::map({{"starId", params_.starId}, {"reward", params_.reward}}));
    serverConnector_->inbox_collectRequest({params_.requestId});
    inboxNotifications_->removeRequest();
    hideNotify();
}

}  // namespace poker
