// The popups of the social network, with friends who can be invited.
#include "PopupPages.h"
#include "poker/assets/UrlFactory.h"
#include "poker/model/DataModel.h"
#include "poker/social/FriendsModel.h"
#include "poker/social/UserSNInfoModel.h"
#include "poker/social/invite/InviteFbFriendsPopupMediator.h"
#include "poker/social/login/FBLoginMediator.h"

namespace {

using namespace poker;

// The name serves as the id as well, so the ten names must differ. It is also what ties the entry
// in the friends model to the person's details, which are added first.
void meetFriends() {
    constexpr std::pair<const char*, const char*> PEOPLE[] = {
        {"Clara", "blossom"},  {"Maximilian", "grumpy"}, {"Gwendolyn", "piper"}, {"Iris", "nice_nelly"},
        {"Kate", "blueberry"}, {"Bo", "wild"},           {"Jack", "expert"},     {"Eva", "snowhite"},
        {"Fred", "disco_boy"}, {"Paige", "paige"}};
    for (const auto& [name, face] : PEOPLE) {
        const auto user = std::make_shared<UserSNInfoVO>();
        user->uid = user->first_name = name;
        user->photo_medium_url = inject<UrlFactory>()->getAvatarImageUrl("face_" + std::string(face));
        inject<UserSNInfoModel>()->addUser(user);
        inject<FriendsModel>()->addFriend(name, false);
    }
}

// All are picked, then some, then nobody.
struct Invitations : Object {
    // The first popup is left as it opens. Six ids leave the second, so that 1, 4, 7 and 8 stay
    // picked, and all ten leave the third.
    void show() {
        for (const int listId : {0, 2, 3, 5, 6, 9}) leave(*popups[1], listId);
        for (int listId = 0; listId < 10; ++listId) leave(*popups[2], listId);
    }
    // Moves one id from the right list to the left, then updates the view with 1000 for each id
    // still picked: four give 4000, none gives 0.
    static void leave(const PopupMediator& popup, int listId) {
        const auto view = std::static_pointer_cast<InviteFbFriendsPopupView>(popup.view());
        // The length is read anew on each pass, since a removal shortens the list.
        for (int i = 0; i < view->right->length(); ++i)
            if (view->right->at(i).as<int>() == listId) view->right->remove(i);
        view->left->add(listId);
        view->update(1000.0 * view->right->length());
    }
    std::vector<Ref<PopupMediator>> popups;
};

Ref<display::DisplayObject> drawInvitations(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    meetFriends();
    // Shared, because the timer calls show after this function has returned. The three popups must
    // be in it by then, as show reaches for the second and the third by index.
    auto& shown = loop::shared<Invitations>();
    for (int i = 0; i < 3; ++i) shown.popups.push_back(make<InviteFbFriendsPopupMediator>());
    const auto pages = pictures::pagesOf(setting, shown.popups);
    loop::after(100, on(&shown, &Invitations::show));
    return pages;
}

Ref<display::DisplayObject> drawLogin(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    return pictures::pagesOf(setting, {make<FBLoginMediator>()});
}

const pictures::Picture INVITE{"invite-friends", drawInvitations}, LOGIN{"login-for-features", drawLogin};

}  // namespace
