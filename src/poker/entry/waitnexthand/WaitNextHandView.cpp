#include "poker/entry/waitnexthand/WaitNextHandView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

std::string styleOf(std::string_view part) {
    return "poker.view.popup.wait_next_hand.WaitNextHandView-" + std::string(part) + "_STYLE";
}

}  // namespace

WaitNextHandView::WaitNextHandView()
    : message_(LabelFactory::create(Strings::getString("wait_next_hand_popup_message"), styleOf("MESSAGE"))),
      players_(LabelFactory::create({}, styleOf("LABEL_LEFT"))),
      blinds_(LabelFactory::create({}, styleOf("LABEL_RIGHT"))),
      okBtn_(ButtonFactory::create(emitting(kit::TRIGGERED), Strings::getString("wait_next_hand_popup_button_label"),
                                   styleOf("BUTTON"))) {}

void WaitNextHandView::initialize() {
    initBg("popups/wait-next-hand/bg");
    place(*players_, {.x = 35, .y = 160});
    place(*blinds_, {.x = 220, .y = 160, .width = 305});
    for (const Ref<kit::Control>& part : std::initializer_list<Ref<kit::Control>>{message_, players_, blinds_, okBtn_})
        contentLayer_->addChild(part);
    hideDuringAnimation();
}

void WaitNextHandView::draw() {
    BasePopupView::draw();
    for (const auto& [part, y] :
         std::initializer_list<std::pair<Ref<kit::Control>, double>>{{message_, 40}, {okBtn_, 216}}) {
        centre(*part, width(), y);
    }
}

void WaitNextHandView::setPlayers(std::size_t players, int seats) {
    players_->setText(fillHtml(Strings::getString("wait_next_hand_popup_players"), players, seats));
}

void WaitNextHandView::setBlinds(double smallBlind, double bigBlind) {
    blinds_->setText(fillHtml(Strings::getString("wait_next_hand_popup_blinds"), numberToSmartFormat(smallBlind),
                              numberToSmartFormat(bigBlind)));
}

}  // namespace poker
