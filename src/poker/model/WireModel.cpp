#include "poker/model/WireModel.h"

#include "poker/model/DataModel.h"
#include "poker/model/FlagLists.h"
#include "poker/model/GameFriendsModel.h"
#include "poker/model/Notifications.h"
#include "poker/model/SettingsModel.h"
#include "poker/model/StatusInfoDataService.h"
#include "poker/model/TempModel.h"
#include "poker/model/TutorialModel.h"
#include "poker/toolkit/pictures/UrlFactory.h"

namespace poker {

void wireModel(Injector& injector) {
    injector.map<DataModel>();
    injector.mapShared<IDataModelReader, DataModel>();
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
    injector.map<UrlFactory>();  // the records of gifts hold the address of their picture
}

}  // namespace poker
