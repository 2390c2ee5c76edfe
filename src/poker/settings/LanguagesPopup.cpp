/*
 * Offers the other languages as rows of buttons and carries a choice through to the restart. A tap
 * on a row brings its locale code to the mediator, which asks in a native alert and closes the
 * popup at once. Only a yes stores the new locale and, after a short rest, emits the restart.
 */
#include "poker/settings/LanguagesPopup.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view PLACE = "language_popup";
constexpr double REST = 50;  // before the new start

// Falls back to the code itself when the locale has no name.
std::string nameOf(std::string_view locale) { return Strings::getLocaleNameBy(locale).value_or(std::string(locale)); }

Value change(const std::string& locale) {
    return Value::map({{"language_old", Strings::getLocale()}, {"language_new", locale}});
}

void changeLanguage(const std::string& locale) {
    // Tracked apart from the tap, which counts even when the answer is no.
    Tracker::track("language_changed", PLACE, change(locale));
    inject<SettingsModel>()->preferredLocale = locale;
    loop::after(REST, base::later([] { Context::eventDispatcher().emit(GlobalEvents::RESTART); }));
}

}  // namespace

void LanguageItem::initialize() {
    SettingsOption::initialize();
    const auto button = ButtonFactory::create(emitting(SELECT_EVENT, locale_), nameOf(locale_), STYLE);
    button->setAutoFlatten(false);
    addChild(button);
    place(*button, 214, 2);
}

LanguagesView::LanguagesView() : SettingsPanel(Strings::getUpperCaseString("setting_popup_select_language_label")) {
    Strings::Locales locales = Strings::availableLocales();
    // Sorts by locale code, so the names on the buttons need not stand in alphabetical order.
    std::ranges::sort(locales);
    for (const std::string& locale : locales)
        if (!Strings::isLocale(locale)) languageOptions.push_back(make<LanguageItem>(locale));
}

void LanguagesView::initialize() {
    SettingsPanel::initialize();
    for (const auto& row : languageOptions) rows_->addChild(row);
}

void LanguagesMediator::initialize() {
    PopupOf::initialize();
    for (const auto& row : view_->languageOptions)
        row->addEventListener(LanguageItem::SELECT_EVENT, on(this, &LanguagesMediator::onSelectLanguage));
}

void LanguagesMediator::onSelectLanguage(std::string locale) {
    Tracker::track("change_language_btn_click", PLACE, change(locale));
    // The question stays when the popup is gone.
    NativeAlert::show(Strings::getString("language_alert_title"),
                      fill(Strings::getString("language_alert_message"), nameOf(locale)),
                      Strings::getString("language_alert_no"), {}, Strings::getString("language_alert_yes"),
                      base::later([locale] { changeLanguage(locale); }));
    // The question may still be open now, so the callback above holds its own copy of the locale
    // and nothing of this mediator.
    closeHandler();
}

void LanguagesMediator::closeHandler() {
    PopupOf::closeHandler();
    Tracker::track("language_menu_close", PLACE);
}

}  // namespace poker
