// A friend calls the player to his table.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/social/friends/PlayerNewsView.h"
#include "poker/toolkit/controls/TwoLabelsComponent.h"

namespace poker {

// A caption with its value to the right, over an optional line.
class JoinYourFriendComponent : public TwoLabelsComponent {
public:
    explicit JoinYourFriendComponent(std::string_view caption, std::string_view underline = {});
    void init() override;

private:
    // Kept as a string because init runs after the constructor, when the text behind the argument
    // may be gone.
    const std::string underline_;
};

class InvitationView : public PlayerNewsView {
public:
    static constexpr std::string_view ACCEPT_INVITATION = "accept-invitation";
    explicit InvitationView(const ZrInvitePubActionVO& invitation);

protected:
    void initialize() override;

private:
    void addLine(std::string_view caption, const std::string& value, double y, std::string_view underline = {});

    // Worked out in the constructor, before the pieces exist; both are empty if the table was not
    // found.
    std::string stakes_, players_;
};

class InvitationMediator : public PopupOf<InvitationView> {
public:
    explicit InvitationMediator(const InvitationPopupParamsVO& params) : invitation_(params.invitation) {}
    void free() override;

protected:
    // The view needs the invitation's record at construction, so invitation_ must be set before
    // this is called.
    Ref<InvitationView> makeView() override { return make<InvitationView>(*invitation_->VO()); }
    void initialize() override;

private:
    void onAccept();
    // Held for the whole life of the popup, since accepting and freeing both go through it.
    const Ref<Invitation> invitation_;
};

}  // namespace poker
