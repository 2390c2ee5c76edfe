/*
 * Registers the models and services of the game with the injector and adapts two of them to narrow
 * getter interfaces. Code that asks for IUserIdGetter, ISnapshotGetter or ILoginStatsGetter gets a
 * small object which reads the model at each call, so it sees the present value and needs no
 * header of the model.
 */
#include "poker/model/WireModel.h"

#include "poker/assets/UrlFactory.h"
#include "poker/core/Getters.h"
#include "poker/model/DataModel.h"
#include "poker/model/MobileModel.h"
#include "poker/model/Notifications.h"
#include "poker/model/SettingsModel.h"
#include "poker/model/TempModel.h"
#include "poker/model/TutorialModel.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/invite/InviteFriendsEventsService.h"
#include "poker/status/StatusInfoDataService.h"

namespace poker {

namespace {

// What the rooms below know of the player.
struct UserId : Object, IUserIdGetter {
    Inject<MobileModel> model;
    std::optional<std::string> userId() const override {
        const std::string& id = model->userId;
        // An empty id means that no user is known yet and becomes nullopt, so callers test for
        // presence instead of comparing with an empty string.
        return id.empty() ? std::nullopt : std::optional(id);
    }
};
struct Snapshot : Object, ISnapshotGetter {
    Inject<DataModel> model;
    // The reference leads into the model's own value: what a caller writes through it changes the
    // model, but edit() announces nothing.
    Value& snapshot() override { return model->snapshot.edit(); }
};
struct LoginStats : Object, ILoginStatsGetter {
    Inject<DataModel> model;
    int loginCount() const override { return model->loginCount; }
    double lastLogin() const override { return model->lastLogin; }
    // An unset reference reads as an empty string, so callers cannot tell it from one that was set
    // empty.
    std::string refLogin() const override { return model->refLogin().value_or(""); }
    std::string refMKT() const override { return model->refMKT().value_or(""); }
};

}  // namespace

void wireModel(Injector& injector) {
    injector.map<DataModel>();
    injector.mapShared<IDataModelReader, DataModel>();
    injector.map<IUserIdGetter, UserId>();
    injector.map<ISnapshotGetter, Snapshot>();
    injector.map<ILoginStatsGetter, LoginStats>();
    injector.map<SettingsModel>();
    injector.map<TempModel>();
    injector.map<TutorialModel>();
    injector.map<NeedAnimationsModel>();
    injector.map<BansUsersModel>();
    injector.map<GameFriendsModel>();
    injector.map<InboxNotifications>();
    injector.map<FriendsNotifications>();
    injector.map<SlotNotifications>();
    injector.map<StatusInfoDataService>();
    injector.map<ShowWindowsInStartService>();
    injector.map<InviteFriendsEventsService>();
    injector.map<UrlFactory>();  // the records of gifts hold the address of their picture
}

}  // namespace poker
