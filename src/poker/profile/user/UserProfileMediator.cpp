/*
 * Loads one profile, hands it to the popup's view and then carries out what the view's controls
 * ask for. initialize() sends the request, onProfile() parses the answer and fills the view, and
 * only then does listen() connect the events, so their handlers can rely on profile_ and
 * profileId_. Most handlers track the action and then call the server or open another popup. Some
 * change the view at once, without waiting for the server to answer.
 */
#include "poker/profile/user/UserProfileMediator.h"

#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/profile/user/UserProfileControlEventType.h"
#include "poker/profile/user/UserProfileEnterNameViewForMobile.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/social/FriendGifts.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/strings/Strings.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/TableEntity.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr std::string_view MENU = "user_profile_menu", TABLE = "table";

// Without start information both strings stay empty, and an empty user id stands for the user's
// own profile.
UserProfileMediator::UserProfileMediator(const Ref<UsersProfileStartInfoVO>& start)
    : userId_(start ? start->userId : ""), place_(start ? start->profileOpeningPlace : "") {}

void UserProfileMediator::free() {
    // The rename view sits on the stage and not inside this popup, so it would stay open after the
    // popup is gone.
    UserProfileEnterNameViewForMobile::hide();
    PopupOf::free();
}

void UserProfileMediator::initialize() {
    PopupOf::initialize();
    const Reply reply{.callback = on(this, &UserProfileMediator::onProfile)};
    // The user's own id can also arrive explicitly, for example from a list of players, and has to
    // lead to the same request as an empty one.
    const bool isOwn = userId_.empty() || userId_ == dataModel_->userId;
    isOwn ? serverConnector_->getUser(reply) : serverConnector_->getFriend(userId_, reply);
    view_->setWaitingAnimation(true);
}

void UserProfileMediator::onProfile(const Value& answer) {
    // The answer can come before the view has built its parts. The call is then put off with the
    // same answer bound to it and starts again from the top once the view is ready.
    if (!view_->initialized())
        return view_->addToCallAfterInitialise(on(this, &UserProfileMediator::onProfile).with(answer));
    profile_ = parseUsersProfile(answer);
    if (!profile_) return hideNotify();  // there is nothing to show
    // Taken from the answer, because userId_ may be empty. The requests about this player use this
    // id.
    profileId_ = profile_->userId.value_or("");
    view_->updateUserInfo(profile_);
    view_->extendsInfoPanel()->validate();
    // Has to follow the assignment of profile_, which onPhoto() and onRespect() read without a
    // null check.
    listen();
    refreshTournamentButton();
    view_->stopWaiting(300);
}

void UserProfileMediator::listen() {
    using Type = UserProfileControlEventType;
    using Self = UserProfileMediator;
    // Handlers may take different arguments, such as a bool or a name, so the method's type is
    // left open.
    const auto add = [this](std::string_view event, auto method) { view_->addEventListener(event, on(this, method)); };
    add(Type::SHOW_RENAME_INTERFACE_EVENT, &Self::onRename);
    add(Type::SHOW_CHANGE_AVATAR_INTERFACE_EVENT, &Self::onChangeAvatar);
    add(Type::ADD_FRIEND_EVENT, &Self::onAddFriend);
    add(Type::REMOVE_FRIEND_EVENT, &Self::onRemoveFriend);
    add(Type::RESPECT_EVENT, &Self::onRespect);
    add(Type::REPORT_EVENT, &Self::onReport);
    add(Type::BANS_USER_EVENT, &Self::onMute);
    add(Type::SEND_GIFT_EVENT, &Self::onSendGift);
    add(Type::CHANGE_TAB_PROFILE_EVENT, &Self::onTab);
    add(Type::SHOW_STATUS_INFO_POPUP_EVENT, &Self::onStatusInfo);
    add(Type::OPEN_VIP_EVENT, &Self::onVip);
    add(Type::EVENT_OPEN_TOURNAMENTS, &Self::onTournaments);
    add(Type::EVENT_CHANGE_SHOW_BRACELET, &Self::onShowBracelet);
    dataModel_->addEventListener(DataModelEventType::USER_PHOTO_UPDATE, on(this, &Self::onPhoto));
}

// Who plays a tournament does not go to another one.
void UserProfileMediator::refreshTournamentButton() {
    const auto screen = inject<IGameScreen>();
    // An inactive screen counts as having no table. The button is then enabled, as it is at an
    // ordinary table, and disabled only at a tournament table.
    const auto table = screen->isActive() ? screen->table() : nullptr;
    view_->extendsInfoPanel()->setCanGoToTournament(!table || !table->isTournament());
}

void UserProfileMediator::onPhoto() {
    // The event concerns the user's own photo, so it must not replace the picture on someone
    // else's profile.
    if (profile_->userType == UserType::I) view_->baseInfoPanel()->setUserPhoto(dataModel_->photo().value_or(""));
}

void UserProfileMediator::track(std::string_view event, Value params) const {
    // Adds the place of opening to whatever parameters the caller gives. Handlers that call
    // Tracker::track directly send their event without it.
    Tracker::track(event, MENU, params.set("profile_opening_place", place_));
}

// The user's own profile.

void UserProfileMediator::onRename() {
    track("change_name_btn_click");
    const double longest = inject<FlashVars>()->number("user_name_max_length", 8);
    // A limit below one is raised to 1, since a negative number does not convert to a valid size:
    // -1 becomes 1, 12 stays 12. The view is not stored here because it puts itself on the stage.
    make<UserProfileEnterNameViewForMobile>(static_cast<std::size_t>(std::max(1.0, longest)),
                                            on(this, &UserProfileMediator::onSaveName));
}

void UserProfileMediator::onSaveName(const std::string& name) {
    Tracker::track("save_name", MENU);
    // Drops the callback of an earlier rename, so that its late answer does not refresh the name
    // while a newer request is under way.
    serverConnector_->clearCallback(renameRequest_);
    renameRequest_ = serverConnector_->userRename(name, {.callback = on(this, &UserProfileMediator::onRenamed)});
}

// The server may have kept the old one.
void UserProfileMediator::onRenamed() { view_->baseInfoPanel()->setUserName(dataModel_->firstName().value_or("")); }

void UserProfileMediator::onChangeAvatar() {
    track("change_avatar_button_click", Value::map({{"guest", dataModel_->guest()}}));
    popupManager_->openPopup("change_avatar_popup");
}

void UserProfileMediator::onStatusInfo() {
    popupManager_->openPopup("status-info-popup", StatusInfoPopupParamsVO{"user_profile"});
}

void UserProfileMediator::onTournaments() {
    popupManager_->openPopup("bracelet-tournaments-cabinet-popup",
                             BraceletTournamentSettingsPopupParamsVO{{}, "profile"});
}

void UserProfileMediator::onShowBracelet(bool isShown) {
    Tracker::track(isShown ? "user_profile_menu_checkbox_bracelet_on" : "user_profile_menu_checkbox_bracelet_off", MENU,
                   Value::map({{"guest", dataModel_->guest()}}));
    // The setting goes to the server and the view follows at once. The value is the new state,
    // already inverted by the panel.
    serverConnector_->setDisplayBracelets(isShown);
    view_->baseInfoPanel()->setBraceletVisible(isShown);
}

// Friends and other players.

void UserProfileMediator::onAddFriend() {
    track("add_to_friends_button_click");
    serverConnector_->addToFriends(profileId_);
}

void UserProfileMediator::onRemoveFriend() {
    Tracker::track("remove_button_click", MENU);
    DialogMessageBoxPopupParamsVO question;
    question.yesText = Strings::getString("PROFILE_REMOVE_YES");
    question.noText = Strings::getString("PROFILE_REMOVE_NO");
    question.messageText = Strings::getString("PROFILE_REMOVE_QUESTION");
    // The removal hangs on the yes button; with any other outcome this mediator does nothing more.
    question.yesFunction = on(this, &UserProfileMediator::removeFriend);
    popupManager_->openPopup("dialog-message-box-popup", question);
}

void UserProfileMediator::removeFriend() {
    // The answer goes to the friends model and not to this mediator, which closes its popup a few
    // lines below without waiting.
    serverConnector_->friendsService_delete(
        profileId_, {.callback = on(inject<GameFriendsModel>().get(), &GameFriendsModel::updateFriendsData)});
    // The control panel can be of another type; the cast then gives null and the step is skipped.
    if (const auto panel = std::dynamic_pointer_cast<FriendControlPanel>(view_->controlPanel())) panel->showRemoved();
    closeHandler();
}

void UserProfileMediator::onSendGift() {
    track("sent_gift_button_click");
    serverConnector_->gifts_sendGift({profileId_}, freeGiftId());
}

void UserProfileMediator::onRespect() {
    track("respect_button_click");
    serverConnector_->respect(profileId_);
    // Counts from the likes that were loaded with the profile: 10 becomes 11 on screen before the
    // server has answered.
    view_->baseInfoPanel()->setRespectsValue(profile_->likes + 1);
    // A profile opened from the table closes after the respect is given; opened from elsewhere it
    // stays.
    if (place_ == TABLE) hideNotify();
}

void UserProfileMediator::onReport() {
    track("report_button_click", Value::map({{"reported_id", profileId_}}));
    serverConnector_->report(profileId_);
}

void UserProfileMediator::onMute(bool isMuted) {
    // The flag is the state asked for, not the present one: true adds the player to the list of
    // the muted, false takes him off.
    track("ban_button_click", Value::map({{"mute_state", isMuted ? "on" : "off"}, {"open_user_profile", profileId_}}));
    const auto muted = inject<BansUsersModel>();
    isMuted ? muted->addUserToBan(profileId_) : muted->removeUserFromBan(profileId_);
}

// All profiles.

void UserProfileMediator::onTab(const std::string& name) {
    track("change_tab_profile", Value::map({{"open_user_profile", userId_}, {"tab_name", name}}));
}

void UserProfileMediator::onVip() { popupManager_->openPopup("vip-club-popup", VipClubPopupVO{"profile_vip"}); }

}  // namespace poker
