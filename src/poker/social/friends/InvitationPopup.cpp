/*
 * Shows who invites the player and to which table, and accepts the invitation on a tap. The view's
 * constructor looks up the table's manager and turns it into texts for stakes and players;
 * initialize then lays them out as captioned lines above the button. The button's event reaches
 * the mediator, which accepts the invitation and hides the popup. The mediator also frees the
 * invitation when it is freed itself.
 */
#include "poker/social/friends/InvitationPopup.h"

#include "poker/social/friends/FriendDescription.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr double VALUE_X = 97, VALUE_WIDTH = 210;

Ref<MLabel> text(std::string_view text, std::string_view style, const PictureBox& box, double maxWidth) {
    const auto label = LabelFactory::createMLabel(text, style);
    label->mMaxWidth = scaleValue(maxWidth);
    place(*label, box);
    return label;
}

}  // namespace

// The caption may take 97 - 6 = 91 units, which leaves a gap of 6 before the value at 97. The
// value starts empty and is filled by addLine.
JoinYourFriendComponent::JoinYourFriendComponent(std::string_view caption, std::string_view underline)
    : TwoLabelsComponent(text(caption, "LABEL_HELVETICA_NEUE_MEDIUM_FONT_CYR_24_C8871E_LEFT", {.y = 5}, VALUE_X - 6),
                         text("", "LABEL_HELVETICA_NEUE_FONT_CYR_30_FFFFFF_BOLD_LEFT", {.x = VALUE_X}, VALUE_WIDTH)),
      underline_(underline) {}

void JoinYourFriendComponent::init() {
    if (!underline_.empty()) addImage(*this, underline_, {.y = 40});
    TwoLabelsComponent::init();
}

InvitationView::InvitationView(const ZrInvitePubActionVO& invitation)
    : PlayerNewsView(Strings::getString("join_your_friend_title"), invitation.payload) {
    // An invitation without a manager is looked up under an empty id. If no table is found, stakes
    // and players stay empty, and their lines appear with captions only.
    const auto table = inject<Managers>()->getManagerById(invitation.manager.value_or(""));
    if (!table) return;
    stakes_ = blindsOf(*table);
    players_ = playersOf(*table, invitation.croupiers_user);
}

void InvitationView::initialize() {
    PlayerNewsView::initialize();
    constexpr std::string_view LINE = "popups/join-your-friend/yellow-line";
    addLine("invitation_player", limit(firstName(), 14, "…"), 92, LINE);
    addLine("invitation_stakes", stakes_, 146, LINE);
    addLine("invitation_players", players_, 200);
    // Centred over a width of 563: (563 - 386) / 2 = 88.5 on either side.
    addButton(ACCEPT_INVITATION, Strings::getString("accept"), "BUTTON_YELLOW_386_136_STYLE",
              {.x = (563 - 386) / 2.0, .y = 250, .width = 386});
}

void InvitationView::addLine(std::string_view caption, const std::string& value, double y, std::string_view underline) {
    const auto line = make<JoinYourFriendComponent>(Strings::getString(caption), underline);
    line->setValue(value);
    addPiece(*contentLayer_, line, {.x = TEXT_X, .y = y});
}

void InvitationMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(InvitationView::ACCEPT_INVITATION, on(this, &InvitationMediator::onAccept));
}

void InvitationMediator::onAccept() {
    // A second tap while the popup is already leaving must not accept the invitation again.
    if (isLeaving()) return;
    Tracker::track("accept_btn_click", "invitation_popup");
    invitation_->accept();
    hideNotify();
}

void InvitationMediator::free() {
    invitation_->free();
    PopupOf::free();
}

}  // namespace poker
