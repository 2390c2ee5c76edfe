/*
 * Builds the lobby from the descriptions in IPositions: a background, a row of buttons that
 * scrolls sideways, two event buttons and the panel of bonus chips. Most buttons track the tap and
 * then ask PopupManager for a popup. Play Now opens none itself: it emits an event and leaves the
 * seating to the listener. Music is shared between successive lobby screens, paused when one is
 * disposed of and resumed by the next.
 */
#include "poker/lobby/LobbyScreen.h"

#include "poker/core/sound/Sounds.h"
#include "poker/lobby/ParallaxLayer.h"
#include "poker/lobby/bonus/BonusSystem.h"
#include "poker/lobby/bonus/PadBonusChipsPanel.h"
#include "poker/lobby/bonus/PhoneBonusChipsPanel.h"
#include "poker/lobby/buttons/DailyEventButton.h"
#include "poker/lobby/buttons/GachaButton.h"
#include "poker/lobby/buttons/LobbyButton.h"
#include "poker/lobby/buttons/LobbySlotButton.h"
#include "poker/model/Notifications.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/strings/Strings.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableParams.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr double TILE_TEXT_WIDTH = 134;

void LobbyScreen::initialize() {
    addBackground();
    addButtons();
    playMusic();
    const auto &event = positions_->dailyEventDisplayInfo, &gacha = positions_->gachaDisplayInfo;
    addAt(*this, make<DailyEventButton>(event.extra), event);
    addAt(*this, make<GachaButton>(gacha.extra), gacha);
    const auto bonusSystem = inject<BonusSystem>();
    // The bonus may not be known yet. The panel is then added on the event, and once() keeps a
    // repeated event from adding a second one.
    if (bonusSystem->initialized) addBonusPanel();
    else bonusSystem->once(BonusSystem::INITIALIZE, on(this, &LobbyScreen::addBonusPanel));
}

void LobbyScreen::dispose() {
    // Paused and not stopped, so that playMusic() of the next lobby can go on from the same point.
    // An empty name means that there is no music to pause.
    if (!Sounds::lobbyMusic().empty()) musicManager_->pause(Sounds::lobbyMusic());
    kit::Control::dispose();
}

void LobbyScreen::draw() {
    // The row takes the full size of the screen although it starts at row.y, so its buttons are
    // centred around half the height plus row.y: 340 for a height of 600 and an offset of 40.
    buttons_->setWidth(width());
    buttons_->setHeight(height());
}

void LobbyScreen::addBackground() {
    const auto& bg = positions_->lobbyScreenDescription.bg;
    // Without a texture in the description the layered background is used; otherwise the picture
    // is made to cover the screen.
    if (bg.textureId.empty()) return addChild(make<ParallaxLayer>());
    coverScreen(*addAt(*this, ImageFactory::createByTextureId(bg.textureId), bg));
}

// Creates a button of the given class, limits the width of its text and appends it to the row, so
// the order of calls in addButtons() is the order on screen.
template <class B>
Ref<B> LobbyScreen::addButton(const Handler& listener, std::string_view key, std::string_view style) {
    const auto button = ButtonFactory::create<B>(listener, Strings::getString(key), style);
    button->mMaxWidth = scaleValue(TILE_TEXT_WIDTH);
    // This scales the button as a whole, its text included, so the width limit above is multiplied
    // by it too.
    button->setScale(positions_->lobbyScreenDescription.buttonsCont.iconScale);
    return addPiece(*buttons_, button);
}

void LobbyScreen::addButtons() {
    const auto& row = positions_->lobbyScreenDescription.buttonsCont;
    buttons_ = make<kit::ScrollContainer>();
    buttons_->setY(row.y);
    buttons_->setAxes(kit::Axis::AUTOMATIC, kit::Axis::OFF);
    buttons_->setLayout({.kind = kit::Layout::HORIZONTAL,
                         .gap = row.gap,
                         .left = row.paddingLeft,
                         .right = row.paddingRight,
                         .horizontal = kit::Place::MIDDLE,
                         .vertical = kit::Place::MIDDLE});
    addChild(buttons_);

    playNowBtn = addButton(on(this, &LobbyScreen::playNow), "lobby_play_now",
                           "poker.view.screens.LobbyScreen-PLAY_NOW_BUTTON_STYLE");
    addButton(on(this, &LobbyScreen::openHoldemTables), "lobby_holdem_tables",
              "poker.view.screens.LobbyScreen-HOLDEM_TABLES_BUTTON_STYLE");
    addButton<LobbyButton>(on(this, &LobbyScreen::openBraceletTournaments), "lobby_bracelet_tournaments",
                           "poker.view.screens.LobbyScreen-BRACELET_BUTTON_STYLE");
    // Binds both names to the handler now, for a tap that comes later. The callers pass literals,
    // so the views stay valid for as long as the handler lives.
    const auto open = [this](std::string_view event, std::string_view popup) {
        return on(this, &LobbyScreen::open).with(event, popup);
    };
    const auto slot =
        addButton<LobbySlotButton>(open("jackpot_slot_menu_open", "slot-popup"), "lobby_jackpot_slot", "");
    // The badge follows the signal, so the lobby need not pass new values on to the button.
    inject<SlotNotifications>()->addToSignal(on(slot.get(), &LobbySlotButton::updateBadgeValue));
    addButton(open("tournaments_settings_menu_open", "tournament-settings-popup"), "lobby_sit_n_go_tournaments",
              "poker.view.screens.LobbyScreen-SNG_TOURNAMENTS_BUTTON_STYLE");
    addButton(on(this, &LobbyScreen::openDashPoker), "lobby_dash_poker",
              "poker.view.screens.LobbyScreen-DASH_POKER_BUTTON_STYLE");
    addButton(open("stars_journey_menu_open", "stars-journey-popup"), "lobby_stars_journey",
              "LobbySJButton.ENABLED_BUTTON_STYLE");
    addButton(on(this, &LobbyScreen::openInviteFriends), "lobby_invite_friends",
              "poker.view.screens.LobbyScreen-INVITE_FRIENDS_BUTTON_STYLE");
}

void LobbyScreen::playMusic() {
    // The entry sound is played even when there is no lobby music.
    soundManager_->play(Sounds::ZRPOKER_ENTER_TO_LOBBY);
    const std::string& music = Sounds::lobbyMusic();
    if (music.empty()) return;
    // A track paused by an earlier lobby is resumed; one that is not paused is started as a loop.
    if (musicManager_->isPaused(music)) musicManager_->resume(music);
    else musicManager_->playLoop(music);
}

// Runs either within initialize() or later from the event of BonusSystem, so it relies on nothing
// but injected objects.
void LobbyScreen::addBonusPanel() {
    const auto& info = positions_->bonusChipsInfo;
    const auto& bonus = inject<BonusSystem>()->hourlyBonus;
    // Any type other than PAD gets the phone panel.
    if (info.extra == BonusChipsPanelType::PAD) addAt(*this, make<PadBonusChipsPanel>(bonus), info);
    else addAt(*this, make<PhoneBonusChipsPanel>(bonus), info);
}

// Tells the presets of the table that the listener has found.
void LobbyScreen::playNow() {
    // Set before the event, because the listener acts within emit() and would otherwise run under
    // the former game type.
    Tracker::setCashGameType(Tracker::GAME_TYPE_PLAY_NOW);
    emit(ON_SELECT_MANAGER);
    // Must follow emit(): the settings and the buy-in are read here, after the listener has chosen
    // them.
    Tracker::track("play_now_btn_click", {},
                   tableParams(pokerModel_->tableSettings)
                       .set("total_chips", inject<IDataModelReader>()->chips())
                       .set("buyin_chips", pokerModel_->defaultTable.buyin));
}

void LobbyScreen::openHoldemTables() {
    Tracker::setCashGameType(Tracker::GAME_TYPE_HOLDEM_TABLES);
    Tracker::track("table_settings_menu_open");
    // Refreshed before the popup is requested, so that it does not start from old options.
    pokerModel_->updateHoldemTablesOptions();
    popupManager_->addRequest("holdem-tables-popup");
}

void LobbyScreen::openBraceletTournaments() {
    Tracker::track("bracelet_tournaments_settings_menu_open");
    // The text names the place the player comes from: "lobby" here, "ratings_menu" from the
    // leaderboard.
    popupManager_->addRequest("bracelet-tournaments-cabinet-popup",
                              BraceletTournamentSettingsPopupParamsVO{{}, "lobby"});
}

void LobbyScreen::openDashPoker() {
    // When the service answers true the settings open through the common path; otherwise the
    // welcome popup comes first, under an event of its own.
    if (inject<ShowWindowsInStartService>()->isRushPokerWelcomePopupShow())
        return open("dash_menu_open", "dash_settings_popup");
    Tracker::track("dash_welcome_menu_open");
    popupManager_->openPopup("dash_welcome_popup");
}

void LobbyScreen::openInviteFriends() {
    Tracker::track("invite_fb_friends_menu_open");
    popupManager_->addToQueueNeedFbLoginPopup("invite-fb-friends");
}

// The common end of the buttons that need no preparation: track first, then request the popup.
void LobbyScreen::open(std::string event, std::string popup) {
    Tracker::track(event);
    popupManager_->addRequest(popup);
}

}  // namespace poker
