/*
 * Fills an IPositions for tablets, from the action panel and the top bar to the lobby and the
 * popups. tabletPositions() starts from the record of tablePositions() and hands it, with one
 * Ruler, to a helper for each area of the screen. The helpers write separate fields, so after that
 * first step their order is free. Where the screen is larger than the scaled layout, right() ties
 * a part to the right edge and actionPanel() ties its parts to the middle of the bottom edge.
 * Numbers passed through s are design pixels; the others are stored as written.
 */
#include "poker/assets/AssetID.h"
#include "poker/layout/ActionButton.h"
#include "poker/layout/TablePositions.h"

namespace poker {

namespace tablet {

using Panel = GameActionPanelDescription;
using enum ActionKind;

// The screen may be a little larger than the layout: what stands on its right side keeps to the edge.
double right(const Ruler& s, double x) { return s.width - s(TABLET_WIDTH - x); }

// Reckoned from two sides: the user, chips and promo parts from the left, the five buttons from
// the right edge. On a screen 40 pixels wider than the scaled layout the buttons move right by 40,
// and the extra room opens between them and the promo part.
void controlPanel(ControlPanelDescription& panel, const Ruler& s) {
    panel.howShowInGameScreen = "visible";
    panel.images = {{0, 0, AssetID::CONTROL_PANEL_IPAD_UP_LINE}};
    panel.friendsBtn = {right(s, 658), 0, s.text("control-panel-friends-button-label")};
    panel.leadersBtn = {right(s, 731), 0, s.text("control-panel-leaders-button-label")};
    panel.inboxBtn = {right(s, 804), 0, s.text("control-panel-inbox-button-label")};
    panel.earnChipsBtn = {right(s, 877), 0, s.text("control-panel-earn-chips-button-label")};
    panel.settingsBtn = {right(s, 950), 0, s.text("control-panel-settings-button-label")};
    panel.buttonsSeparator.imageId = AssetID::CONTROL_PANEL_IPAD_LINE;
    panel.buttonsSeparator.positions = {{s(520), 0}};
    // Each line lies 2 design pixels left of its button, 656 beside 658 and so on in steps of 73,
    // so both rows of numbers change together.
    for (double x : {656, 729, 802, 875, 948}) panel.buttonsSeparator.positions.push_back({right(s, x), 0});
    panel.promoInfoComponent = {s(519), s(8)};

    ChipsInfoDescription& chips = panel.chipsInfoComponent;
    chips.x = s(194);
    chips.y = s(12);
    // Only the locale "de" gets 11 instead of 14 as the second value.
    chips.label = {s(48), s.input.locale == "de" ? s(11) : s(14), s(155)};
    chips.buyButton = {s(215), s(-6), s.text("control-panel-buy-button-label")};
    chips.chips = s.at(10, 14);
    chips.buyButtonActionLabel = {.bgX = s(-63),
                                  .bgY = s(4),
                                  .bgWidth = s(122),
                                  .bgHeight = s(108),
                                  .bgPrefix = "pad_",
                                  .labelStyle = "LABEL_MULLER_BLACK_18_CF0000_CENTER",
                                  .labelX = s(-63),
                                  .labelY = s(79),
                                  .labelRotate = -std::numbers::pi / 6,
                                  .labelWidth = s(80),
                                  .offsetY = s(3)};

    UserInfoDescription& user = panel.userInfoComponent;
    user.x = s(12);
    user.y = s(15);
    user.levelLabel = {s(62), s(47), s(60), "LABEL_HELVETICA_NEUE_CUR_BOLD_FONT_12_FFFFFF_CENTER"};
    user.statusLabel = {s(127), s(47), s(46), "LABEL_HELVETICA_NEUE_CUR_BOLD_FONT_12_FFFFFF_CENTER"};
    user.levelValueLabel = {s(76), s(9), s(35), "LABEL_HELVETICA_CE_FONT_24_FFFFFF_CENTER"};
    user.progress = {s(94), s(26), AssetID::CONTROL_PANEL_IPAD_PROGRESS_BAR_EMPTY,
                     AssetID::CONTROL_PANEL_IPAD_PROGRESS_BAR_FULL, s.exact(-23)};
    user.status = s.at(151, 26);
    user.statusImage = {s(126), s(2), s(49), s(65)};
    // Must follow the line above, whose braces replace the whole record and with it the list of
    // images.
    user.statusImage.images = {AssetID::CONTROL_PANEL_IPAD_STATUSES_BRONZE, AssetID::CONTROL_PANEL_IPAD_STATUSES_SILVER,
                               AssetID::CONTROL_PANEL_IPAD_STATUSES_GOLD, AssetID::CONTROL_PANEL_IPAD_STATUSES_PLATINUM,
                               AssetID::CONTROL_PANEL_IPAD_STATUSES_MAXIMUM};
    user.icon = {0, 0, AssetID::CONTROL_PANEL_IPAD_AVATAR_BACK, AssetID::CONTROL_PANEL_IPAD_AVATAR_BORDER};
}

// Boxes are in design pixels from the panel's corner, in two rows that start at 0 and 69. Several
// entries share one box, such as raise, bet and confirm, so only one of them can be seen there at
// a time. The member pointer names the field of the panel that the entry fills.
constexpr struct {
    double x, y, width, height;
    ActionButton button;
} ACTION_BUTTONS[] = {
    {11, 0, 132, 67, {&Panel::foldBtn, BUTTON, "MOBILE_BUTTON_FOLD_STYLE", "fold"}},
    {11, 0, 132, 67, {&Panel::foldOption, TOGGLE, "MOBILE_CHECK_FOLD_STYLE", "fold"}},
    {11, 0, 132, 67, {&Panel::dashOption, BUTTON, "MOBILE_CHECK_DASH_STYLE", "dash"}},
    {151, 0, 132, 67, {&Panel::checkBtn, BUTTON, "MOBILE_BUTTON_CALL_STYLE", "check"}},
    {151, 0, 132, 67, {&Panel::checkOption, TOGGLE, "MOBILE_CHECK_CHECK_STYLE", "check"}},
    {740, 0, 132, 67, {&Panel::callBtn, BUTTON, "MOBILE_BUTTON_CALL_STYLE", "call"}},
    {740, 0, 132, 67, {&Panel::callOption, TOGGLE, "MOBILE_CHECK_CHECK_STYLE", "call"}},
    {881, 0, 132, 67, {&Panel::allinBtn, BUTTON, "MOBILE_BUTTON_BET_STYLE", "allin"}},
    {881, 0, 132, 67, {&Panel::raiseBtn, BUTTON, "MOBILE_BUTTON_BET_STYLE", "raise"}},
    {881, 0, 132, 67, {&Panel::betBtn, BUTTON, "MOBILE_BUTTON_BET_STYLE", "bet"}},
    {881, 0, 132, 67, {&Panel::confirmBtn, BUTTON, "MOBILE_BUTTON_BET_STYLE", "confirm"}},
    {881, 0, 132, 67, {&Panel::allinOption, BUTTON, "MOBILE_CHECK_BET_STYLE", "allin"}},
    {11, 69, 272, 67, {&Panel::checkFoldBtn, BUTTON, "MOBILE_BUTTON_CALL_ANY_STYLE", "checkfold"}},
    {11, 69, 272, 67, {&Panel::checkFoldOption, TOGGLE, "MOBILE_CHECK_CHECK_FOLD_STYLE", "checkfold"}},
    {740, 69, 272, 67, {&Panel::callAnyBtn, BUTTON, "MOBILE_BUTTON_CALL_ANY_STYLE", "callany"}},
    {740, 69, 272, 67, {&Panel::callAnyOption, TOGGLE, "MOBILE_CHECK_CHECK_FOLD_STYLE", "callany"}},
    {740, 69, 272, 63, {&Panel::backBtn, BUTTON, "", "back"}},
};

// The screen may be up to an eighth larger than the layout: what belongs to the panel hangs on its corner.
void actionPanel(IPositions& p, const Ruler& s) {
    // Centres the panel across the screen and sets it on the bottom edge. With 40 pixels to spare,
    // left is 20, and at scale one the button at 740 starts at 760. The 138 hold both rows, as the
    // lower one ends at 69 + 67 = 136.
    const double left = (s.width - s(TABLET_WIDTH)) / 2, top = s.height - s(138);

    GameActionPanelDescription& panel = p.gameActionPanelDescription;
    for (const auto& [x, y, width, height, button] : ACTION_BUTTONS) {
        const Rectangle box{left + s(x), top + s(y), s(width), s(height)};
        // Replaces the whole description in the field named by the entry. The last argument is -3
        // for a push button and -8 for a toggle, not scaled here.
        panel.*button.target = button.describe(s, box, button.kind == BUTTON ? -3 : -8);
    }
    // Has to come after the loop, which would overwrite these fields; the style of backBtn is
    // empty in the table and gets its value here.
    panel.checkFoldOption.labelOffsetX = panel.callAnyOption.labelOffsetX = {};
    panel.backBtn.style = "game-control-panel-sitout-back-button-style";
    panel.sitoutTimer = {{left + s(740), top, AssetID::GAME_ACTION_PANEL_SITOUT_TIMER_BG_FOR_TABLET_TEXTURE, true},
                         {left + s(874), top + s(30)}};

    RaiseDescription& raise = panel.raise;
    raise.x = left + s(867);
    // Reaches upwards from the buttons: with a height of 403 it ends 9 design pixels below the top
    // of the action panel.
    raise.y = top + s(-394);
    raise.width = s(186);
    raise.height = s(403);
    raise.isMobile = true;
    raise.text = {s(17), s(7), s(117)};
    raise.background = {0, 0, AssetID::GAME_ACTION_PANEL_RAISE_PAD_BG_TEXTURE};
    raise.slider = {s(103), s(49), s(-10)};
    raise.buttons = {s(67), s.at(8, 56), s.at(8, 137), s.at(8, 216), s.at(8, 296)};

    p.chatWithDealerDisplayInfo.extra = {true, ChatWithDealerType::IN_PANEL_FOR_TABLET_RESIZE};
    // Starts in the gap between the button groups: the left one ends at 11 + 272 = 283 and the
    // right one begins at 740.
    p.chatDescription.smallWindow = {{left + s(292), top + s(1)}, s.at(384, 74), {s(6), s(6), s(378), s(116), 20}};
    p.playerCardsCombinationComboBoxDisplayInfo = {
        left + s(890), top + s(-60), "", {{0, s(21), "LABEL_MULLER_EXTRA_BOLD_14_FFFFFF_CENTER"}}};
}

void topBar(IPositions& p, const Ruler& s) {
    const double top = s(96), pitch = s(70);
    // At scale one and a width of 1024, left is 10, from 10.24, the second button stands at 80 and
    // the event buttons at 952.
    const double left = base::roundHalfUp(s.width * 0.01), event = s.width - pitch - s(2);
    const EventSliderExtra slider{{true}, 8, 40, 60, 57, 55};

    p.gameScreenTableActionsButtonDisplayInfo = {left, top, "", {true}};
    p.gameScreenSlotButtonDisplayInfo = {left + pitch, top, "", {{true}, s.exact(9.5), s(18), 1, 1}};
    // Negating the scaled 5 keeps the last two values exact opposites, whichever way s rounds.
    p.tableMenuDescription = {s(160), s(205), -s(5), s(5)};

    MissionsButtonExtra missions{{true}, 8, 35, 3, 60};
    missions.sliderUpTextureId = AssetID::GAME_TOP_PANEL_MISSIONS_BTN_BG_UP_TEXTURE;
    missions.sliderDownTextureId = AssetID::GAME_TOP_PANEL_MISSIONS_BTN_BG_DOWN_TEXTURE;
    missions.sliderOverTextureId = AssetID::GAME_TOP_PANEL_MISSIONS_BTN_BG_OVER_TEXTURE;
    p.gameScreenMissionsButtonDisplayInfo = {event, top, "", missions};

    const EventButtonExtra easter{slider, "form-bg-ipad", "form-ipad", 0, 0, 1, 1};
    // The same spot as the missions button, and the bust event button takes it too.
    p.gameScreenEventButtonDisplayInfo = {event, top, "", easter};
    const BustEventButtonExtra bust{slider, "enableGameButton/form-bg-ipad", "enableGameButton/form-ipad",
                                    "disableGameButton/form-bg-ipad", "disableGameButton/form-ipad"};
    p.gameScreenBustEventButtonDisplayInfo = {event, top, "", bust};
}

void handRanking(IPositions& p, const Ruler& s) {
    const CombinationRowExtra row{.startCardPosX = 0,
                                  .startCardPosY = s(3),
                                  .startCardPosWidth = s(25),
                                  .startCardPosHeight = s(35),
                                  .cardInterval = s(27),
                                  .labelStyle = "LABEL_MULLER_BOLD_13_919191_LEFT",
                                  .selectLabelStyle = "LABEL_MULLER_BOLD_13_FFFFFF_LEFT",
                                  .height = s(40),
                                  .labelPosX = s(138)};
    auto& table = p.playerCardsCombinationTableOfCombinationDisplayInfo;
    // Assigning the braces resets the extra, so the rows can be added only afterwards.
    table = {s(-110), s(-412), "", {s(231), s.at(150, 426)}};
    // Fills from the bottom up: the first row lies at 373, the tenth at 373 - 360 = 13, and the
    // step of 40 matches the row height. The whole offset is scaled at once, so rounding errors
    // don't add up from row to row.
    for (int i = 0; i < 10; ++i) table.extra.items.push_back({s(15), s(373 - 40 * i), "", row});
}

void notices(IPositions& p, const Ruler& s) {
    // The three notices share this place, 15 design pixels from the right edge. Their inner
    // rectangles come from s.rect, which leaves the height at 0.
    const double width = s(501), x = s.width - width - s(15), y = s(96);

    p.notificationDisplayInfo = {x, y, "", {width}};
    NotificationExtra& event = p.notificationDisplayInfo.extra;
    event.titleLabelRect = s.rect(120, 30, 392);
    event.messageLabelRect = s.rect(120, 70, 392);
    event.levelUpTitleLabelRect = s.rect(120, 20, 392);
    event.levelUpMessageLabelRect = s.rect(120, 60, 392);
    event.levelUpStatusLabelRect = s.rect(120, 88, 392);

    p.notificationPromoDisplayInfo = {x, y, "", {width}};
    NotificationPromoExtra& promo = p.notificationPromoDisplayInfo.extra;
    // The columns don't touch: the icon goes from 14 to 118, the texts from 125 to 375 and the buy
    // button from 383 to 478, within the width of 501. The blinds notice keeps the same columns.
    promo.iconRect = s.rect(14, 12, 104);
    promo.titleLabelRect = s.rect(125, 12, 250);
    promo.messageLabelRect = s.rect(125, 37, 250);
    promo.statusLabelRect = s.rect(125, 62, 250);
    promo.buyButtonRect = s.rect(383, 20, 95);
    promo.timerRect = s.rect(125, 87, 250);

    p.notificationBlindsUpDisplayInfo = {x, y, "", {width}};
    NotificationBlindsUpExtra& blinds = p.notificationBlindsUpDisplayInfo.extra;
    blinds.iconRect = s.rect(14, 12, 104);
    blinds.titleLabelRect = s.rect(125, 16, 250);
    blinds.messageLabelRect = s.rect(125, 62, 250);
    blinds.messageGroupUpRect = s.rect(125, 27, 250);
    blinds.buyButtonRect = s.rect(383, 20, 95);
}

void lobby(IPositions& p, const Ruler& s) {
    p.lobbyScreenDescription.bg = {0, 0, "", AssetID::LOBBY_PAD_BG_1_TEXTURE, AssetID::LOBBY_PAD_BG_2_TEXTURE};
    p.lobbyScreenDescription.buttonsCont = {s(234), s(-4), 0, 0, 0.84};
    p.bonusChipsInfo = {right(s, 805), s(91), "", BonusChipsPanelType::PAD};

    PictureButtonExtra button{.image = "event_button_lobby_ipad",
                              .width = s(164),
                              .height = s(127),
                              .disableLabelStyle = "LABEL_MULLER_BOLD_19_E82C0C_CENTER",
                              .enableLabelStyle = "LABEL_MULLER_BOLD_19_55E200_CENTER",
                              .timerLabelStyle = "LABEL_MULLER_BOLD_23_FFFFFF_LEFT",
                              .disableLabelPos = s.at(0, 73),
                              .enableLabelPos = s.at(0, 73),
                              .timerLabelPos = s.at(33, 91)};
    p.dailyEventDisplayInfo = {s(20), s(105), "", button};
    // The gacha button takes the place of the daily event button and differs only in its picture.
    // The change must stand between the two lines, or the event would get the wrong one.
    button.image = "lobby_button_ipad";
    p.gachaDisplayInfo = {s(20), s(105), "", button};

    p.slotBadgeDescription = {130, 25};
    p.badgeDescription = {0, 1, 20};
}

void popups(IPositions& p, const Ruler& s) {
    // Popup points count from the left and the top, without right() or the centring of the action
    // panel, so extra room on the screen doesn't move them.
    p.changeAvatarCloseButtonDisplayInfo = {s(197), s(25)};
    p.changeAvatarTabBarDisplayInfo = {s(272), s(22)};
    p.changeAvatarLeftColumnDisplayInfo = {
        s(193), s(670), "", {s(227), s(47), s(25), s(30), Rectangle{s(10), s(33), s(30), s(30)}}};
    p.changeAvatarRightColumnDisplayInfo = {s(1039), s(670), "", {s(135), s(47), s(25), s(30)}};
    p.changeAvatarNavigationButtonY = s(540);
    p.changeAvatarButtonY = s(630);

    p.changeTableCloseButtonDisplayInfo = {s(197), s(25)};
    p.changeTableShowNavigationButtons = true;
    p.changeTableNavigationButtonY = s(549);
    p.changeTableButtonY = s(627);
    p.changeTableListY = s(73);
    p.changeTableTitleY = s(51);
    p.changeTableLightY = s(453);

    p.slotDescription = {true, 135, 658};
}

}  // namespace tablet

IPositions tabletPositions(const LayoutInput& input) {
    using namespace tablet;
    // Holds a reference to input and so must not outlive it; it is used only within this call.
    const Ruler s(input);
    // Comes first because it returns a whole record: assigned later, it would wipe what the
    // helpers wrote.
    IPositions p = tablePositions(s);
    p.type = "TABLET";
    p.playerBraceletLeftDisplayInfo = {-73, -92, "", {AssetID::GAME_PLAYER_BRACELET_IPAD_LEFT_TEXTURE, 2}};
    p.playerBraceletRightDisplayInfo = {25, -88, "", {AssetID::GAME_PLAYER_BRACELET_IPAD_RIGHT_TEXTURE, 2}};
    actionPanel(p, s);
    topBar(p, s);
    handRanking(p, s);
    notices(p, s);
    controlPanel(p.controlPanelDescription, s);
    lobby(p, s);
    popups(p, s);
    return p;
}

}  // namespace poker
