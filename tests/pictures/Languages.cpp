// The buttons and words of one language, in their looks: tests/shots languages --locale es OUT.png.
#include "Game.h"
#include "platform/display/Image.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Numbers.h"

namespace {

using namespace poker;

struct Sample {
    const char *className, *style, *key;
};

constexpr Sample SAMPLES[] = {
    {"MButton", "poker.view.screens.LobbyScreen-INVITE_FRIENDS_BUTTON_STYLE", "lobby_invite_friends"},
    {"MButton", "LobbySJButton.ENABLED_BUTTON_STYLE", "lobby_stars_journey"},
    {"MButton", "poker.view.screens.LobbyScreen-PLAY_NOW_BUTTON_STYLE", "lobby_play_now"},
    {"MButton", "poker.view.screens.LobbyScreen-HOLDEM_TABLES_BUTTON_STYLE", "lobby_holdem_tables"},
    {"MButton", "poker.view.screens.LobbyScreen-SNG_TOURNAMENTS_BUTTON_STYLE", "lobby_sit_n_go_tournaments"},
    {"LobbySlotButton", "poker.view.screens.LobbyScreen-JACKPOT_SLOT_BUTTON_STYLE", "lobby_jackpot_slot"},
    {"MButton", "poker.view.screens.LobbyScreen-DASH_POKER_BUTTON_STYLE", "lobby_dash_poker"},
    {"ControlPanelButton", "control-panel-friends-button-style", "control-panel-friends-button-label"},
    {"ControlPanelButton", "control-panel-leaders-button-style", "control-panel-leaders-button-label"},
    {"ControlPanelButton", "control-panel-inbox-button-style", "control-panel-inbox-button-label"},
    {"ControlPanelButton", "control-panel-earn-chips-button-style", "control-panel-earn-chips-button-label"},
    {"ControlPanelButton", "control-panel-settings-button-style", "control-panel-settings-button-label"},
    {"BuyButton", "control-panel-get-chips-button-style", "control-panel-buy-button-label"},
    {"MButton", "invite-button-style", "seat_invite"},
    {"MButton", "sit-button-style", "seat_sit"},
    {"MButton", "friend-list-item-renderer-invite-button_style", "invite"},
    {"MButton", "friend-list-item-renderer-join-button_style", "join"},
    {"MButton", "friend-list-item-renderer-delete-button_style", "delete"},
    {"MButton", "friends-list-view-invite-more-friends-button-style", "friends_popup_invite_more_friends_label"},
    {"MButton", "send-gift-friend-list-item-renderer-send-free-spins-button_style", "free_spins"},
    {"MButton", "send-gift-friend-list-view-send-free-spins-to-all-button-style", "send_free_spins_to_all"},
    {"MButton", "slot-popup-pay-table-button", "slot_pay_table"},
    {"MButton", "facebook-connect-option-log-in-button-style", "settings_login"},
    {"MButton", "facebook-connect-option-log-out-button-style", "settings_logout"},
    {"MButton", "CustomerSupportOption.STYLE", "setting_popup_support"},
    {"MButton", "free-chips-collect-btn-style", "free_chips_collect_button"},
    {"MButton", "ChangeAvatarView.BUTTON_STYLE", "change_avatar_select_button"},
    {"MButton", "ChangeTableView.RATE_BUTTON_STYLE", "change_table_rate_us_button_text"},
    {"MButton", "chat-and-dealer-view-for-mobile-resize-back-button-style", "chat_back"},
    {"MButton", "chat-and-dealer-view-for-mobile-resize-send-button-style", "chat_send"},
};

// Wears the looks of any class, whether it is written yet or not.
struct SampleButton : MButton {
    explicit SampleButton(std::string name) : className(std::move(name)) {}
    ClassNames styleClasses() const override { return {className}; }
    std::string className;
};

struct Sheet : display::Container {
    explicit Sheet(double widest) : widest(widest) {}

    void init() override {
        addChild(make<display::Quad>(widest, 2000, 0x1E1838));
        const StringTable& table = StringTable::of(Strings::getLocale());
        std::string words(findLanguage(table.locale())->name);
        for (const std::string& word :
             {table.getString("straight_flush"), table.timeWord("day", 2) + " " + table.getString("ago"),
              moneyToString(1234567), table.date(1425556800)})
            words += "   |   " + word;
        put(LabelFactory::create(words));
        x = widest;
        for (const Sample& sample : SAMPLES)
            put(ButtonFactory::prepare(make<SampleButton>(sample.className), {}, Strings::getString(sample.key),
                                       sample.style));
        Container::init();
    }

    // To the right of the last one, or below all.
    void put(const Ref<kit::Control>& control) {
        addChild(control);
        control->validate();
        if (x + control->width() + 14 > widest) x = 14, y = below + 14;
        control->setX(x);
        control->setY(y);
        x += control->width() + 14, below = std::max(below, y + control->height());
    }

    double widest, x = 14, y = 14, below = 0;
};

Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    pictures::startGame(setting);
    return make<Sheet>(setting.width);
}
const pictures::Picture LANGUAGES{"languages", draw};

}  // namespace
