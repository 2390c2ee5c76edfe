// The settings: a column of rows.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/settings/SettingsOptions.h"

namespace poker {

// A panel with a scrolling column, for the settings and for the languages.
class SettingsPanel : public BasePopupView {
public:
    explicit SettingsPanel(std::string title) : title_(std::move(title)) {}

protected:
    void initialize() override;
    const Ref<MScrollContainer> rows_ = make<MScrollContainer>();

private:
    const std::string title_;
};

class MSettingsView : public SettingsPanel {
public:
    explicit MSettingsView(bool enableHDMode);
    void update(bool isLogin);  // the way to log in comes first, the way out last

    const Ref<SoundOption> soundOption, musicOption;
    const Ref<PushNotificationOption> tableNoiseOption, highlightCombinationsOption, handStrengthOption,
        dealerMessagesOption, playersMessagesOption;
    const Ref<PushNotificationOption> hdOption;  // none where the finer pictures cannot be used
    const Ref<CustomerSupportOption> supportOption, selectTableOption, languageOption, rateUsOption;
    const Ref<FacebookConnectOption> fbConnectOption;
};

}  // namespace poker
