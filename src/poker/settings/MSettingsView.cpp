/*
 * Builds the rows of the settings and lays them out in a scrolling column. The constructor makes
 * the rows once, with texts from Strings and sound managers from the injector, and
 * SettingsPanel::initialize sets up the frame and the column. The column gets its rows in update,
 * in an order that depends on whether the player is logged in; a later call fills it again with
 * the same row objects.
 */
#include "poker/settings/MSettingsView.h"

#include "poker/core/screen/Scale.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

Ref<PushNotificationOption> toggleRow(std::string_view key) {
    return make<PushNotificationOption>(Strings::getString(key));
}

Ref<CustomerSupportOption> buttonRow(std::string_view key, std::string_view buttonText) {
    return make<CustomerSupportOption>(Strings::getString(key), buttonText);
}

}  // namespace

void SettingsPanel::initialize() {
    initBg("popups/settings/background");
    initTitle("settings-view-title-style", title_, 26);
    initRoundCloseButton();
    rows_->setLayout({.kind = kit::Layout::VERTICAL, .horizontal = kit::Place::MIDDLE, .vertical = kit::Place::MIDDLE});
    rows_->setBars(kit::BarDisplay::FIXED, {}, MList::SCROLL_BAR_STYLE);
    setPosition(*rows_, scaleValue(26), scaleValue(86));
    // The left inset comes off the width twice, so an equal margin stays on the right: at scale 1
    // a panel 700 wide leaves 700 - 52 = 648 for the column.
    rows_->setWidth(width() - 2 * scaleValue(26));
    rows_->setHeight(scaleValue(358));
    contentLayer_->addChild(rows_);
}

// The music row gets no table manager, so only the sound slider moves the volume of the table's
// sounds as well.
MSettingsView::MSettingsView(bool enableHDMode)
    : SettingsPanel(Strings::getString("settings_title")),
      soundOption(make<SoundOption>(inject<ISoundManager>(), inject<ITableSoundManager>(), "popups/settings/volume-min",
                                    "popups/settings/volume-max")),
      musicOption(make<SoundOption>(inject<IMusicManager>(), nullptr, "popups/settings/music-min",
                                    "popups/settings/music-max")),
      tableNoiseOption(toggleRow("settings_table_sounds_options")),
      highlightCombinationsOption(toggleRow("settings_highlight_combinations_options")),
      handStrengthOption(toggleRow("settings_hand_strength_options")),
      dealerMessagesOption(toggleRow("settings_dealer_messages_options")),
      playersMessagesOption(toggleRow("settings_players_messages_options")),
      hdOption(enableHDMode ? toggleRow("settings_hd_options") : nullptr),
      supportOption(buttonRow("setting_popup_customer_support_label", Strings::getString("setting_popup_support"))),
      selectTableOption(buttonRow("setting_popup_select_table_label", Strings::getString("setting_popup_select"))),
      languageOption(buttonRow("setting_popup_select_language_label", Strings::getLocaleName().value_or(""))),
      rateUsOption(buttonRow("settings_rate_us", Strings::getString("settings_rate_us_button"))),
      fbConnectOption(make<FacebookConnectOption>(Strings::getString("settings_facebook_connect"))) {}

void MSettingsView::update(bool isLogin) {
    fbConnectOption->setLogin(isLogin);
    kit::LayoutGroup& column = rows_->content();
    column.removeChildren();
    // A null entry is a row to leave out. fbConnectOption stands here twice, but one of the two is
    // null whatever isLogin is, so it is added once: at the top when logged out, just above
    // supportOption when logged in. That makes 13 rows with HD and 12 without.
    const std::initializer_list<Ref<SettingsOption>> rows{
        isLogin ? nullptr : fbConnectOption,
        rateUsOption,
        musicOption,
        soundOption,
        tableNoiseOption,
        highlightCombinationsOption,
        handStrengthOption,
        languageOption,
        selectTableOption,
        dealerMessagesOption,
        playersMessagesOption,
        hdOption,
        isLogin ? fbConnectOption : nullptr,
        supportOption,
    };
    for (const auto& row : rows)
        if (row) column.addChild(row);
}

}  // namespace poker
