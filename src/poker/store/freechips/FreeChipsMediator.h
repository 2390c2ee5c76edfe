// Starts the tasks that bring free chips and asks the server what came of them.
#pragma once

#include "poker/popups/PopupManager.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/IMobileLoginManager.h"
#include "poker/store/freechips/FreeChipsView.h"
#include "poker/table/RateUsService.h"

namespace poker {

class FreeChipsMediator : public PopupMediator {
public:
    void init() override;
    void free() override;

protected:
    void initialize() override;

private:
    struct Task;
    static const Task TASKS[];

    void refresh();
    void stopWaiting() { view_->setWaitingAnimation(false); }
    void askForTasks();
    void complete(std::string_view task);
    Reply reply();  // only the answer to the latest request counts

    void onGet(const FreeChipsOptionVO& option);
    void connect();
    void like();
    void inviteFriends();
    void sendEmail();
    void rate();
    void onCollect();
    void onLogin();

    Ref<FreeChipsView> view_;
    RequestId request_ = 0;
    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<FlashVars> flashVars_;
    Inject<PopupManager> popupManager_;
    Inject<RateUsService> rateUsService_;
    Inject<IMobileLoginManager> loginManager_;
};

}  // namespace poker
