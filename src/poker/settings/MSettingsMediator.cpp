/*
 * Connects the settings popup with the models, managers and storage behind it. The toggles are
 * first filled from the current settings and only then listened to. Some switches act at once in
 * their handlers, while the two message options are read when the popup closes, which also saves
 * the volumes and the push setting. Rows that lead elsewhere either ask for another popup and
 * close this one or hand over to a service.
 */
#include "poker/settings/MSettingsMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/popups/PopupParams.h"
#include "poker/settings/SupportService.h"
#include "poker/table/RateUsService.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view SETTINGS_MENU = "settings_menu";

// For the tracker: "handStrengthState" and true give a map with "handStrengthState" set to "on".
Value onOrOff(std::string_view name, bool isOn) { return Value::map({{std::string(name), isOn ? "on" : "off"}}); }

}  // namespace

void MSettingsMediator::initialize() {
    PopupOf::initialize();
    // The toggles are filled before listen(), so this does not run the change handlers and their
    // tracking.
    view_->dealerMessagesOption->toggle->setSelected(settings_->dealerMessages);
    view_->playersMessagesOption->toggle->setSelected(settings_->playersMessages);
    // The model keeps the mute while the toggle shows the sound, hence the negation here and in
    // onTableNoiseChange().
    view_->tableNoiseOption->toggle->setSelected(!settings_->tableSoundsMute);
    view_->highlightCombinationsOption->toggle->setSelected(settings_->highlightCombinations);
    view_->handStrengthOption->toggle->setSelected(settings_->handStrength);
    // This row can be absent, so listen() checks for it as well.
    if (view_->hdOption) view_->hdOption->toggle->setSelected(hdModel_->autoUpdate());
    updateView();
    listen();
}

void MSettingsMediator::listen() {
    using Self = MSettingsMediator;
    const auto tap = [this](const CustomerSupportOption& row, void (Self::*handler)()) {
        row.button->addEventListener(kit::TRIGGERED, on(this, handler));
    };
    const auto flip = [this](const PushNotificationOption& row, void (Self::*handler)()) {
        row.toggle->addEventListener(kit::CHANGE, on(this, handler));
    };
    tap(*view_->supportOption, &Self::onShowSupport);
    tap(*view_->selectTableOption, &Self::onShowSelectTable);
    tap(*view_->languageOption, &Self::onShowSelectLanguage);
    tap(*view_->rateUsOption, &Self::rateUsHandler);
    flip(*view_->tableNoiseOption, &Self::onTableNoiseChange);
    flip(*view_->highlightCombinationsOption, &Self::onHighlightCombinationsChange);
    flip(*view_->handStrengthOption, &Self::onHandStrengthChange);
    if (view_->hdOption) flip(*view_->hdOption, &Self::hdOptionChangeHandler);
    // Here the option itself raises the change, unlike the rows above, where the toggle inside
    // does.
    view_->fbConnectOption->addEventListener(kit::CHANGE, on(this, &Self::fbConnectOptionChangeHandler));
    // The view is refreshed from these events; fbConnectOptionChangeHandler() does not touch it.
    for (const std::string_view event : {MobileLoginEventType::SUCCESS_LOGIN, MobileLoginEventType::CANCELED_LOGIN,
                                         MobileLoginEventType::ERROR, MobileLoginEventType::LOGOUT})
        loginManager_->addEventListener(event, on(this, &Self::updateView));
}

void MSettingsMediator::onShowSupport() {
    Tracker::track("support_btn_click", SETTINGS_MENU);
    inject<SupportService>()->callSupportForm();
}

void MSettingsMediator::openNext(std::string_view popup, const Any& params) {
    // The next popup is requested before this one closes. Closing goes through closeHandler(), so
    // the settings are saved on this way too.
    popupManager_->addRequest(popup, params);
    closeHandler();
}

void MSettingsMediator::onShowSelectTable() {
    Tracker::track("select_table_btn_click", SETTINGS_MENU);
    openNext("change-table-popup", ChangeTableVO{std::string(ChangeTableVO::MANUAL_OPEN_FROM_SETTINGS)});
}

void MSettingsMediator::onShowSelectLanguage() {
    Tracker::track("select_language_btn_click", SETTINGS_MENU);
    openNext("languages-popup");
}

void MSettingsMediator::onTableNoiseChange() {
    Tracker::track("table_noise_change", SETTINGS_MENU);
    settings_->tableSoundsMute = !view_->tableNoiseOption->toggle->isSelected();
    // Either source is enough for silence: with the stored flag set, switching table noise on
    // records the choice, but the tables stay mute.
    tableSoundManager_->setMute(storage_->getFlag(VeltoStorageKeys::MUTE_SOUNDS, false) || settings_->tableSoundsMute);
}

void MSettingsMediator::onHighlightCombinationsChange() {
    const bool isOn = view_->highlightCombinationsOption->toggle->isSelected();
    // Stored before the event goes out, so a listener that reads the settings finds the new value;
    // the event itself carries none.
    settings_->highlightCombinations = isOn;
    Tracker::track("highlight_combination_change", SETTINGS_MENU, onOrOff("highlight_state", isOn));
    Context::eventDispatcher().emit(GlobalEvents::SETTINGS_HIGH_LIGHT_CHANGE);
}

void MSettingsMediator::onHandStrengthChange() {
    const bool isOn = view_->handStrengthOption->toggle->isSelected();
    settings_->handStrength = isOn;
    Tracker::track("hand_strength_change", SETTINGS_MENU, onOrOff("handStrengthState", isOn));
    // Unlike the highlight event, this one brings the new value along.
    Context::eventDispatcher().emit(GlobalEvents::SETTINGS_HAND_STRENGTH_CHANGE, isOn);
}

void MSettingsMediator::fbConnectOptionChangeHandler() {
    const bool isIn = isLogin();
    Tracker::track(isIn ? "fb_logout_btn_click" : "fb_login_btn_click", SETTINGS_MENU);
    // A logout leaves the popup open, while starting a login closes it and so saves the settings.
    if (isIn) return loginManager_->logout();
    loginManager_->login();
    closeHandler();
}

// The finer pictures come with a new start.
void MSettingsMediator::hdOptionChangeHandler() {
    const bool isOn = view_->hdOption->toggle->isSelected();
    Tracker::track("hd_option_change ", SETTINGS_MENU, Value::map({{"hdOption_on", isOn}}));
    hdModel_->setAutoUpdate(isOn);
    // The choice is stored before the restart, which would otherwise come without it. Switching on
    // restarts only when hdMode is not yet in force; switching off is just stored.
    if (isOn && !hdModel_->hdMode) Context::eventDispatcher().emit(GlobalEvents::RESTART);
}

void MSettingsMediator::rateUsHandler() {
    Tracker::track("rate_us_click ", SETTINGS_MENU);
    inject<RateUsService>()->rate();
    closeHandler();
}

void MSettingsMediator::closeHandler() {
    // Read once for both the server and the local model, so the two get the same value.
    const bool isPushOn = dataModel_->pushOn;
    serverConnector_->setPushNotification(isPushOn);
    mobileModel_->pushNotifications = isPushOn;
    storage_->putData(VeltoStorageKeys::SOUND_VOLUME, soundManager_->volume());
    storage_->putData(VeltoStorageKeys::MUTE_SOUNDS, soundManager_->mute());
    storage_->putData(VeltoStorageKeys::MUSIC_VOLUME, musicManager_->volume());
    storage_->putData(VeltoStorageKeys::MUTE_MUSIC, musicManager_->mute());
    // These two toggles have no change handler here, so their state reaches the settings only at
    // this point.
    settings_->dealerMessages = view_->dealerMessagesOption->toggle->isSelected();
    settings_->playersMessages = view_->playersMessagesOption->toggle->isSelected();
    Tracker::track("settings_menu_close", SETTINGS_MENU,
                   Value::map({{"sound_volume", soundManager_->volume()}, {"music_volume", musicManager_->volume()}}));
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_SETTINGS_POPUP);
    // Comes last, after all that still reads the view.
    PopupOf::closeHandler();
}

}  // namespace poker
