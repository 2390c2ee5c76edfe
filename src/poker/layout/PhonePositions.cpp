/*
 * Fills the phone's layout record. phonePositions takes the record that tablePositions returns and
 * passes it, or one part of it, to a helper for each area, all measuring with the same Ruler. The
 * helpers write separate fields and read none of each other's, so only tablePositions has to come
 * first. Most places are design numbers put through the ruler and then counted from an edge or
 * from the middle of the screen.
 */
#include "poker/assets/AssetID.h"
#include "poker/layout/ActionButton.h"
#include "poker/layout/TablePositions.h"

namespace poker {

namespace phone {

using base::roundHalfUp;
using Panel = GameActionPanelDescription;
using enum ActionKind;

void controlPanel(ControlPanelDescription& panel, const Ruler& s) {
    // Left edges of two centred blocks, one for the controls and a wider one for the plates. If
    // s() returns its argument, a screen 960 wide gives left 0 and plate -88, so the plate sticks
    // out equally on both sides; at 1136 they are 88 and 0.
    const double left = roundHalfUp((s.width - s(960)) / 2), plate = roundHalfUp((s.width - s(1136)) / 2);
    const double bottom = roundHalfUp(s.height - s(102));

    panel.howShowInGameScreen = "invisible";
    panel.images = {{plate, -s(8), AssetID::CONTROL_PANEL_IPHONE_PLATE_BACK},
                    {plate, bottom, AssetID::CONTROL_PANEL_IPHONE_PLATE_BACK}};
    panel.friendsBtn = {left + s(2), bottom, s.text("control-panel-friends-button-label")};
    panel.leadersBtn = {left + s(242), bottom, s.text("control-panel-leaders-button-label")};
    panel.inboxBtn = {left + s(482), bottom, s.text("control-panel-inbox-button-label")};
    panel.earnChipsBtn = {left + s(722), bottom, s.text("control-panel-earn-chips-button-label-for-phone")};
    panel.settingsBtn = {left + s(869), s(13), ""};
    panel.buttonsSeparator.imageId = AssetID::CONTROL_PANEL_IPHONE_LINE;
    // The lines bound the four buttons above, which start 2 design pixels to the right of theirs:
    // 2, 242, 482 and 722. The step of 240 stands in both places and must change in both.
    for (double x : {0, 240, 480, 720, 960}) panel.buttonsSeparator.positions.push_back({left + s(x), bottom + s(1)});
    panel.promoInfoComponent = {left + s(657), 0, true};

    ChipsInfoDescription& chips = panel.chipsInfoComponent;
    chips.x = left + s(276);
    chips.y = s(12);
    chips.label = {s(50), s(16), s(180)};
    // The -12 cancels the component's own y of 12, which brings the button up to the top edge of
    // the screen.
    chips.buyButton = {s(238), s(-12), s.text("control-panel-buy-button-label")};
    chips.chips = s.at(10, 22);
    // Named fields must keep the order in which ActionLabel declares them, or this does not
    // compile. The rotation of minus pi / 6 is 30 degrees, written in radians.
    chips.buyButtonActionLabel = {.bgX = s(-61),
                                  .bgY = s(5),
                                  .bgWidth = s(159),
                                  .bgHeight = s(142),
                                  .bgPrefix = "phone_",
                                  .labelStyle = "LABEL_MULLER_BLACK_23_CF0000_CENTER",
                                  .labelX = s(-53),
                                  .labelY = s(93),
                                  .labelRotate = -std::numbers::pi / 6,
                                  .labelWidth = s(100),
                                  .offsetY = s(3)};

    UserInfoDescription& user = panel.userInfoComponent;
    user.x = left + s(12);
    user.y = s(12);
    user.levelLabel = {s(95), s(57), s(70), "LABEL_HELVETICA_NEUE_CUR_BOLD_FONT_18_FFFFFF_CENTER"};
    user.statusLabel = {s(176), s(57), s(70), "LABEL_HELVETICA_NEUE_CUR_BOLD_FONT_18_FFFFFF_CENTER"};
    user.levelValueLabel = {s(109), s(10), s(43), "LABEL_HELVETICA_CE_FONT_30_FFFFFF_CENTER"};
    user.progress = {s(132), s(30), AssetID::CONTROL_PANEL_IPHONE_PROGRESS_BAR_EMPTY,
                     AssetID::CONTROL_PANEL_IPHONE_PROGRESS_BAR_FULL, s.exact(-29)};
    user.status = s.at(213, 30);
    user.statusImage = {s(183), s(0), s(60), s(85)};
    user.statusImage.images = {
        AssetID::CONTROL_PANEL_IPHONE_STATUSES_BRONZE, AssetID::CONTROL_PANEL_IPHONE_STATUSES_SILVER,
        AssetID::CONTROL_PANEL_IPHONE_STATUSES_GOLD, AssetID::CONTROL_PANEL_IPHONE_STATUSES_PLATINUM,
        AssetID::CONTROL_PANEL_IPHONE_STATUSES_MAXIMUM};
    user.icon = {0, 0, AssetID::CONTROL_PANEL_IPHONE_AVATAR_BACK, AssetID::CONTROL_PANEL_IPHONE_AVATAR_BORDER};
}

// Rows with the same column get the same box: the fold button, the fold toggle and the dash toggle
// all lie in column 0. Columns run from 0 to 4, as the width is divided by five. Button and toggle
// of one action may differ in column: call is in 3 as a button and in 2 as a toggle.
constexpr struct {
    int column;
    ActionButton button;
} ACTION_BUTTONS[] = {
    {0, {&Panel::foldBtn, BUTTON, "PHONE_BUTTON_RED_STYLE", "fold"}},
    {0, {&Panel::foldOption, TOGGLE, "PHONE_CHECK_RED_STYLE", "fold"}},
    {0, {&Panel::dashOption, TOGGLE, "PHONE_CHECK_DASH_STYLE", "dash"}},
    {1, {&Panel::checkFoldBtn, BUTTON, "PHONE_BUTTON_BLUE_STYLE", "checkfold"}},
    {1, {&Panel::checkFoldOption, TOGGLE, "PHONE_CHECK_BLUE_STYLE", "checkfold"}},
    {2, {&Panel::checkBtn, BUTTON, "PHONE_BUTTON_BLUE_STYLE", "check"}},
    {2, {&Panel::checkOption, TOGGLE, "PHONE_CHECK_BLUE_STYLE", "check"}},
    {2, {&Panel::callOption, TOGGLE, "PHONE_CHECK_BLUE_STYLE", "call"}},
    {3, {&Panel::callBtn, BUTTON, "PHONE_BUTTON_BLUE_STYLE", "call"}},
    {3, {&Panel::callAnyBtn, BUTTON, "PHONE_BUTTON_BLUE_STYLE", "callany"}},
    {3, {&Panel::callAnyOption, TOGGLE, "PHONE_CHECK_BLUE_STYLE", "callany"}},
    {4, {&Panel::allinBtn, BUTTON, "PHONE_BUTTON_GREEN_STYLE", "allin"}},
    {4, {&Panel::raiseBtn, BUTTON, "PHONE_BUTTON_GREEN_STYLE", "raise"}},
    {4, {&Panel::betBtn, BUTTON, "PHONE_BUTTON_GREEN_STYLE", "bet"}},
    {4, {&Panel::allinOption, TOGGLE, "PHONE_CHECK_GREEN_STYLE", "allin"}},
    {4, {&Panel::confirmBtn, BUTTON, "PHONE_BUTTON_GREEN_STYLE", "confirm"}},
};

void actionPanel(GameActionPanelDescription& panel, const Ruler& s) {
    const double left = s(3) - s(4), top = s.height - s(79);
    // The numbers are chosen together so that the last column ends at the screen's edge. With a
    // scale of 1 and a screen 1136 wide, left is -1, pitch 225.2 and width 236.2, and column 4
    // runs from 899.8 to 1136.
    const double pitch = (s.width - s(10)) / 5;
    // The scale is divided out because both uses of width below put it through s() again.
    const double width = (pitch + s(3) + s(8)) / s.table.scaleFactor();  // in design pixels; neighbours overlap
    const double middle = (s.width - s(960)) / 2;

    for (const auto& [column, button] : ACTION_BUTTONS) {
        const Rectangle box{left + column * pitch, top, s(width), s(89)};
        // The dot binds tighter than the pointer-to-member operator, so this assigns to the
        // panel's field that button.target points at.
        panel.*button.target = button.describe(s, box, button.kind == BUTTON ? -5 : -10);
    }
    // Has to follow the loop, since describe() sets this offset to 0 for toggles and the loop
    // replaces the whole record.
    panel.checkFoldOption.labelOffsetX = s(2);
    // Stands in the centred block of 960 instead of a column. Its right end is at -1 + 640 + 313 =
    // 952 design pixels of that block.
    panel.backBtn = {left + middle + s(640),
                     top,
                     s(313),
                     s(73),
                     "game-control-panel-sitout-back-button-style",
                     s.text("game_control_panel_for_mobile_back")};
    panel.backBtn.labelOffsetY = s(-5);
    panel.sitoutTimer = {{middle + s(6), top, AssetID::GAME_ACTION_PANEL_SITOUT_TIMER_BG_FOR_PHONE_TEXTURE, true},
                         {middle + s(325), top + s(35)}};

    RaiseDescription& raise = panel.raise;
    // Hangs over the last column: x plus the width of 178 ends 9 design pixels before that
    // button's right edge, and y plus the height of 476 ends 7 above the row of buttons. In the
    // example above, x is 899.8 + 49.2 = 949 and the end is 1127.
    raise.x = left + 4 * pitch + s(width - 187);
    raise.y = top - s(483);
    raise.width = s(178);
    raise.height = s(476);
    raise.isMobile = true;
    raise.text = {s(24), s(12), s(144)};
    raise.background = {0, 0, AssetID::GAME_ACTION_PANEL_RAISE_PHONE_BG_TEXTURE};
    raise.slider = {s(128), s(67), s(-10)};
    // After the common width come the places from top to bottom: all-in, pot, three quarters,
    // half. The steps are 101, 100 and 99, so they are not multiples of one pitch.
    raise.buttons = {s(88), s.at(7, 69), s.at(7, 170), s.at(7, 270), s.at(7, 369)};
}

void topBar(IPositions& p, const Ruler& s) {
    const double top = s(6), gap = s(2), pitch = s(63) + s(8);
    // Counted from the right edge, while the first three buttons count from the left, so a wider
    // screen only widens the space between the groups. With a scale of 1 and a width of 960,
    // settings is 885 and event 814.
    const double settings = s.width - 2 * gap - pitch, event = settings - pitch;
    // The inner braces fill the VisibleExtra base. Heights come before widths: y 10, height 45,
    // width 72, then a picture 76 high and 72 wide. The numbers skip s() because sliders are kept
    // in design pixels.
    const EventSliderExtra slider{{true}, 10, 45, 72, 76, 72};

    p.gameScreenTableActionsButtonDisplayInfo = {gap, top, "", {true}};
    p.gameScreenSlotButtonDisplayInfo = {gap + pitch, top, "", {{true}, s(9), s(19), 1.32, 1.4}};
    p.gameScreenGetChipsButtonDisplayInfo = {gap + 2 * pitch, top, "", {{true}, true}};
    p.gameScreenSettingsButtonDisplayInfo = {settings, top, "", {true}};
    p.gameScreenBuyButtonDisplayInfo = {0, 0, "", {true}};
    p.tableMenuDescription = {s(207), s(260), -s(12), s(12)};

    // Not the order of the slider above: after y 10 and height 38 comes the shift of 4, and only
    // then the width of 73.
    MissionsButtonExtra missions{{true}, 10, 38, 4, 73};
    missions.sliderUpTextureId = AssetID::GAME_TOP_PANEL_FOR_PHONE_MISSIONS_BTN_BG_UP_TEXTURE;
    missions.sliderDownTextureId = AssetID::GAME_TOP_PANEL_FOR_PHONE_MISSIONS_BTN_BG_DOWN_TEXTURE;
    missions.sliderOverTextureId = AssetID::GAME_TOP_PANEL_FOR_PHONE_MISSIONS_BTN_BG_OVER_TEXTURE;
    // Missions, event and bust event all get this place and are all marked visible; the layout
    // does not choose between them.
    p.gameScreenMissionsButtonDisplayInfo = {event, top, "", missions};

    const EventButtonExtra easter{slider, "form-bg-iphone", "form-iphone", s(5), s(2), 1.13, 1.1};
    p.gameScreenEventButtonDisplayInfo = {event, top, "", easter};
    const BustEventButtonExtra bust{slider, "enableGameButton/form-bg-iphone", "enableGameButton/form-iphone",
                                    "disableGameButton/form-bg-iphone", "disableGameButton/form-iphone"};
    p.gameScreenBustEventButtonDisplayInfo = {event, top, "", bust};
}

// Both popups are wider than most phones: what stands at their sides is counted from the edges of the screen.
void popups(IPositions& p, const Ruler& s) {
    // The part of a centred popup that lies beyond the screen's left edge. Adding it turns a
    // distance from that edge into a place in the popup: on a screen 1136 wide, with a scale of 1,
    // left is 113.5 and a button 28 from the edge gets 141.5.
    const double left = (s(1363) - s.width) / 2;
    // Moves the close button and the tab bar further left on narrow screens: 0 at a width of 1136,
    // 8.5 at 1048, 17 at 960 and, with a scale of 1, no more below that. On wider screens it is
    // negative and moves them right.
    const double inset = std::min(17 * (1136 - s.width) / 176, s(17));

    p.changeAvatarCloseButtonDisplayInfo = {left + s(28) - inset, s(90)};
    p.changeAvatarTabBarDisplayInfo = {left + s(115) - inset, s(89)};
    p.changeAvatarLeftColumnDisplayInfo = {
        left + s(27), s(594), "", {s(252), s(52), s(30), s(37), Rectangle{s(10), s(40), s(32), s(32)}}};
    // Counted from the right edge: 172 less the plate's 148 leaves 24 design pixels free. No icon
    // is given, so the optional stays empty.
    p.changeAvatarRightColumnDisplayInfo = {left + s.width - s(172), s(594), "", {s(148), s(52), s(30), s(37)}};
    p.changeAvatarNavigationButtonY = s(520);
    p.changeAvatarButtonY = s(594);

    p.changeTableCloseButtonDisplayInfo = {left + s(28), s(81)};
    p.changeTableShowNavigationButtons = true;
    p.changeTableNavigationButtonY = s(520);
    p.changeTableButtonY = s(595);
    p.changeTableListY = s(85);
    p.changeTableTitleY = s(90);
    p.changeTableLightY = s(432);

    p.slotDescription = {true, 135, 615};
}

void handRanking(IPositions& p, const Ruler& s) {
    p.playerCardsCombinationComboBoxDisplayInfo = {
        s.width - s(146) - s(10), s(502), "", {{0, s(24), "LABEL_MULLER_EXTRA_BOLD_17_FFFFFF_CENTER"}}};

    const CombinationRowExtra row{.startCardPosX = 0,
                                  .startCardPosY = s(3),
                                  .startCardPosWidth = s(30),
                                  .startCardPosHeight = s(42),
                                  .cardInterval = s(33),
                                  .labelStyle = "LABEL_MULLER_BOLD_14_919191_LEFT",
                                  .selectLabelStyle = "LABEL_MULLER_BOLD_14_FFFFFF_LEFT",
                                  .height = s(48),
                                  .labelPosX = s(168)};
    auto& table = p.playerCardsCombinationTableOfCombinationDisplayInfo;
    // Counts from the combo box, which starts 156 design pixels before the screen's right edge.
    // The table therefore ends at -132 + 276 = 144, which is 12 before that edge, and its top is
    // at 502 - 494 = 8.
    table = {s(-132), s(-494), "", {s(276), s.at(185, 506)}};
    // The list starts with the lowest hand, but the highest is drawn on top: item 0 gets y 447 and
    // item 9 gets 15, before scaling. The step of 48 equals the row's height, so the two must
    // change together.
    for (int i = 0; i < 10; ++i) table.extra.items.push_back({s(15), (9 - i) * s(48) + s(15), "", row});
}

void notices(IPositions& p, const Ruler& s) {
    // Subtracting a negative number pushes the notice 8 design pixels past the right edge, and y
    // starts 5 above the top. With a scale of 1 and a screen 1136 wide, x is 583 and the end 1144.
    const double width = s(561), x = s.width - width - s(-8), y = s(-5);

    p.notificationDisplayInfo = {x, y, "", {width, true}};
    NotificationExtra& event = p.notificationDisplayInfo.extra;
    // The texts start at 137 and are 424 wide, which reaches the notice's full width of 561. The
    // other two notices stop theirs short, at 416 at the most, because their buy button begins at
    // 427.
    event.titleLabelRect = s.rect(137, 40, 424);
    event.messageLabelRect = s.rect(137, 80, 424);
    event.levelUpTitleLabelRect = s.rect(137, 30, 424);
    event.levelUpMessageLabelRect = s.rect(137, 70, 424);
    event.levelUpStatusLabelRect = s.rect(137, 100, 424);

    p.notificationPromoDisplayInfo = {x, y, "", {width, true}};
    NotificationPromoExtra& promo = p.notificationPromoDisplayInfo.extra;
    promo.iconRect = s.rect(19, 17, 114);
    promo.titleLabelRect = s.rect(137, 17, 277);
    promo.messageLabelRect = s.rect(137, 45, 277);
    promo.statusLabelRect = s.rect(137, 74, 250);
    promo.buyButtonRect = s.rect(427, 24, 106);
    promo.timerRect = s.rect(137, 100, 279);

    p.notificationBlindsUpDisplayInfo = {x, y, "", {width, true}};
    NotificationBlindsUpExtra& blinds = p.notificationBlindsUpDisplayInfo.extra;
    blinds.iconRect = s.rect(19, 17, 114);
    blinds.titleLabelRect = s.rect(137, 17, 277);
    blinds.messageLabelRect = s.rect(137, 73, 277);
    blinds.messageGroupUpRect = s.rect(137, 27, 277);
    blinds.buyButtonRect = s.rect(427, 24, 106);
}

void lobby(IPositions& p, const Ruler& s) {
    // Drops the fraction toward zero, where controlPanel rounds: an offset of -88.7 becomes -88
    // here but -89 there.
    p.lobbyScreenDescription.bg = {std::trunc((s.width - s(1136)) / 2), 0, AssetID::LOBBY_PHONE_BG_TEXTURE};
    p.lobbyScreenDescription.buttonsCont = {s(42), -s(36), -s(15), 0, 0.95};
    p.bonusChipsInfo = {s.width - s(554), s(100), "", BonusChipsPanelType::PHONE};

    PictureButtonExtra button{.image = "event_button_lobby_iphone",
                              .width = s(174),
                              .height = s(134),
                              .disableLabelStyle = "LABEL_MULLER_BOLD_20_E82C0C_CENTER",
                              .enableLabelStyle = "LABEL_MULLER_BOLD_20_55E200_CENTER",
                              .timerLabelStyle = "LABEL_MULLER_BOLD_24_FFFFFF_LEFT",
                              .disableLabelPos = s.at(0, 80),
                              .enableLabelPos = s.at(0, 80),
                              .timerLabelPos = s.at(36, 100)};
    p.dailyEventDisplayInfo = {s(14), s(100), "", button};
    // The daily event already holds its own copy, so only the second button gets this picture.
    // Both share place, size and label styles.
    button.image = "lobby_button_iphone";
    p.gachaDisplayInfo = {s(14), s(100), "", button};

    p.slotBadgeDescription = {155, 25};
    p.badgeDescription = {0, 0, 39};
}

}  // namespace phone

IPositions phonePositions(const LayoutInput& input) {
    using namespace phone;
    const Ruler s(input);
    IPositions p = tablePositions(s);
    p.type = "PHONE";
    p.playerBraceletLeftDisplayInfo = {-77, -93, "", {AssetID::GAME_PLAYER_BRACELET_IPHONE_LEFT_TEXTURE, 1}};
    p.playerBraceletRightDisplayInfo = {21, -89, "", {AssetID::GAME_PLAYER_BRACELET_IPHONE_RIGHT_TEXTURE, 1}};
    actionPanel(p.gameActionPanelDescription, s);
    topBar(p, s);
    handRanking(p, s);
    notices(p, s);
    controlPanel(p.controlPanelDescription, s);
    lobby(p, s);
    popups(p, s);
    return p;
}

}  // namespace poker
