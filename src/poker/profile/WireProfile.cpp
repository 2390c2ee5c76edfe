/*
 * Registers the rating service and the popups of the profile with the injector. Each entry ties
 * the id under which a popup is opened to the function that builds its mediator; those made with
 * told also name a parameter type. The asset lists are collected here, when the wiring runs, and
 * not when a popup opens. Both shops slide in and share an overlay value, while the other two keep
 * the defaults.
 */
#include "poker/profile/WireProfile.h"

#include "poker/entry/tables/HoldemTablesMediator.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/profile/avatars/ChangeAvatarMediator.h"
#include "poker/profile/design/ChangeTableMediator.h"
#include "poker/profile/user/UserProfileMediator.h"

namespace poker {

void wireProfile(Injector& injector) {
    injector.map<RateUsService>();
    definePopups(injector,
                 {
                     {.type = "holdem-tables-popup", .build = told<HoldemTablesMediator, HoldemTablesPopupParamsVO>},
                     {.type = "change-table-popup",
                      .build = told<ChangeTableMediator, ChangeTableVO>,
                      .overlay = 1,
                      .motion = PopupMotion::SLIDE,
                      .assets = ChangeTableView::assets()},
                     {.type = "change_avatar_popup",
                      .build = plain<ChangeAvatarMediator>,
                      .overlay = 1,
                      .motion = PopupMotion::SLIDE,
                      .assets = ChangeAvatarView::assets()},
                     {.type = "user-profile-popup",
                      .build = told<UserProfileMediator, Ref<UsersProfileStartInfoVO>>,
                      .assets = UserProfileView::assets()},
                 });
}

}  // namespace poker
