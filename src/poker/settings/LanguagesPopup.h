// Lets the player choose another language. The game then starts anew in it.
#pragma once

#include "poker/model/SettingsModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/settings/MSettingsView.h"

namespace poker {

class LanguageItem : public SettingsOption {
public:
    static constexpr std::string_view STYLE = "LanguageItem.STYLE", SELECT_EVENT = "SELECT_EVENT";  // data: the code

    explicit LanguageItem(std::string locale) : locale_(std::move(locale)) {}

protected:
    void initialize() override;

private:
    const std::string locale_;
};

class LanguagesView : public SettingsPanel {
public:
    LanguagesView();
    std::vector<Ref<LanguageItem>> languageOptions;  // all but the present one

protected:
    void initialize() override;
};

class LanguagesMediator : public PopupOf<LanguagesView> {
protected:
    void initialize() override;
    void closeHandler() override;

private:
    void onSelectLanguage(std::string locale);
};

}  // namespace poker
