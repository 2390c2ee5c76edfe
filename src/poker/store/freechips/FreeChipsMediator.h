// Starts the tasks that bring free chips and asks the server what came of them.
#pragma once

#include "poker/popups/PopupManager.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/IMobileLoginManager.h"
#include "poker/store/freechips/FreeChipsView.h"
#include "poker/table/RateUsService.h"

namespace poker {

// Keeps no copy of the tasks: replies only trigger refresh(), which reads the data model anew.
class FreeChipsMediator : public PopupOf<FreeChipsView> {
protected:
    void initialize() override;

private:
    struct Task;
    // Defined in the source file beside the methods it points to; being a member lets it name
    // private ones.
    static const Task TASKS[];

    void refresh();
    void askForTasks();
    // For requests that change the list. Pass the id that comes back to waitFor(), or an older
    // reply is not cleared.
    Reply refreshes() { return {.callback = on(this, &FreeChipsMediator::refresh)}; }
    void waitFor(RequestId request);

    void onGet(const FreeChipsOptionVO& option);
    void connect();
    void like();
    void inviteFriends();
    void sendEmail();
    void rate();
    void onCollect();
    void onLogin();

    // The request that is waited for; 0 before the first.
    RequestId request_ = 0;
    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<FlashVars> flashVars_;
    Inject<PopupManager> popupManager_;
    Inject<RateUsService> rateUsService_;
    Inject<IMobileLoginManager> loginManager_;
};

}  // namespace poker
