// What the player sets takes effect at once; most of it is stored when the popup closes.
#pragma once

#include "poker/assets/HDModel.h"
#include "poker/model/DataModel.h"
#include "poker/model/SettingsModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/settings/MSettingsView.h"
#include "poker/social/IMobileLoginManager.h"

namespace poker {

// Stands between MSettingsView and the injected models: it builds the view from the HD state and
// hands it the login state, so the view needs neither model.
class MSettingsMediator : public PopupOf<MSettingsView> {
protected:
    // The HD state is read once, when the view is made. Without HD the view's hdOption is null, so
    // code that uses that row has to test it first.
    Ref<MSettingsView> makeView() override { return make<MSettingsView>(hdModel_->isHdEnabled()); }
    void initialize() override;
    void closeHandler() override;

private:
    void listen();
    // Read from the model at each call, with no copy kept here: the player counts as logged in
    // while canChangeFbUser is false.
    bool isLogin() const { return !mobileModel_->canChangeFbUser; }
    void updateView() { view_->update(isLogin()); }
    void openNext(std::string_view popup, const Any& params = {});

    void onShowSupport();
    void onShowSelectTable();
    void onShowSelectLanguage();
    void onTableNoiseChange();
    void onHighlightCombinationsChange();
    void onHandStrengthChange();
    void fbConnectOptionChangeHandler();
    void hdOptionChangeHandler();
    void rateUsHandler();

    Inject<IDataModelReader> dataModel_;
    Inject<IVeltoStorage> storage_;
    Inject<PopupManager> popupManager_;
    Inject<IMusicManager> musicManager_;
    Inject<ITableSoundManager> tableSoundManager_;
    Inject<SettingsModel> settings_;
    Inject<MobileModel> mobileModel_;
    Inject<IMobileLoginManager> loginManager_;
    Inject<ServerConnector> serverConnector_;
    Inject<HDModel> hdModel_;
};

}  // namespace poker
