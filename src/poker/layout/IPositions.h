// Where everything lies on this device. Filled once, from the screen's size, and never changed.
#pragma once

#include "platform/base/Injector.h"
#include "poker/layout/Descriptions.h"
#include "poker/layout/SeatInfo.h"

namespace poker {

// Device pixels, except where design pixels are named. Places at the table count from its centre, those in a popup from
// the popup's corner, all others from the screen's.
struct IPositions {
    std::string_view type;               // "PHONE" or "TABLET"
    ItemDisplayInfo<> tableDisplayInfo;  // the table's centre on the screen

    // The table.
    const std::vector<SeatInfo>& getSeatPositions(int seats) const;  // clockwise from the bottom; empty unless 5 or 9
    std::vector<SeatInfo> seats5, seats9;
    double tableCardsPosX = 0, tableCardsPosY = 0;                  // middle of the board cards
    double bankInfoPosX = 0, bankInfoPosY = 0;                      // total of the pots
    double bankPosX = 0, bankPosY = 0;                              // middle of the pots
    double dealerCardPosX = 0, dealerCardPosY = 0;                  // the deck
    double winCombinationInfoPosX = 0, winCombinationInfoPosY = 0;  // name of the winning hand
    Point dealerBubbleChatPos;                                      // from the dealer
    ItemDisplayInfo<BraceletExtra> playerBraceletLeftDisplayInfo;   // design pixels from the player
    ItemDisplayInfo<BraceletExtra> playerBraceletRightDisplayInfo;

    // Around the table.
    GameActionPanelDescription gameActionPanelDescription;
    ItemDisplayInfo<ChatWithDealerExtra> chatWithDealerDisplayInfo;  // its place is in chatDescription
    ChatDescription chatDescription;                                 // tablets
    TableMenuDescription tableMenuDescription;
    ItemDisplayInfo<VisibleExtra> gameScreenTableActionsButtonDisplayInfo;
    ItemDisplayInfo<SlotButtonExtra> gameScreenSlotButtonDisplayInfo;
    ItemDisplayInfo<GetChipsButtonExtra> gameScreenGetChipsButtonDisplayInfo;
    ItemDisplayInfo<VisibleExtra> gameScreenSettingsButtonDisplayInfo;
    ItemDisplayInfo<MissionsButtonExtra> gameScreenMissionsButtonDisplayInfo;
    ItemDisplayInfo<EventButtonExtra> gameScreenEventButtonDisplayInfo;  // at the place of the missions
    ItemDisplayInfo<BustEventButtonExtra> gameScreenBustEventButtonDisplayInfo;
    ItemDisplayInfo<VisibleExtra> gameScreenBuyButtonDisplayInfo;  // not visible: tips for the dealer instead
    ItemDisplayInfo<CombinationLabelExtra> playerCardsCombinationComboBoxDisplayInfo;
    ItemDisplayInfo<CombinationTableExtra> playerCardsCombinationTableOfCombinationDisplayInfo;  // from the combo box

    // All three notices rest at the place of the first one.
    ItemDisplayInfo<NotificationExtra> notificationDisplayInfo;
    ItemDisplayInfo<NotificationPromoExtra> notificationPromoDisplayInfo;
    ItemDisplayInfo<NotificationBlindsUpExtra> notificationBlindsUpDisplayInfo;

    // Lobby and control panel.
    ControlPanelDescription controlPanelDescription;
    LobbyScreenDescription lobbyScreenDescription;
    ItemDisplayInfo<BonusChipsPanelType> bonusChipsInfo;
    ItemDisplayInfo<PictureButtonExtra> dailyEventDisplayInfo;
    ItemDisplayInfo<PictureButtonExtra> gachaDisplayInfo;
    Point slotBadgeDescription;         // design pixels
    BadgeDescription badgeDescription;  // design pixels

    // Popups.
    SlotDescription slotDescription;  // design pixels
    ItemDisplayInfo<> changeAvatarCloseButtonDisplayInfo;
    ItemDisplayInfo<> changeAvatarTabBarDisplayInfo;
    ItemDisplayInfo<ChangeAvatarColumnExtra> changeAvatarLeftColumnDisplayInfo;   // chips
    ItemDisplayInfo<ChangeAvatarColumnExtra> changeAvatarRightColumnDisplayInfo;  // level
    double changeAvatarNavigationButtonY = 0;
    double changeAvatarButtonY = 0;
    ItemDisplayInfo<> changeTableCloseButtonDisplayInfo;
    bool changeTableShowNavigationButtons = false;
    double changeTableNavigationButtonY = 0;
    double changeTableButtonY = 0;
    double changeTableListY = 0;
    double changeTableTitleY = 0;
    double changeTableLightY = 0;
};

struct LayoutInput {
    double width, height, scaleFactor;
    std::string locale;
    std::function<std::string(std::string_view key)> text;
};

IPositions phonePositions(const LayoutInput& input);
IPositions tabletPositions(const LayoutInput& input);

// The value of the current language where one is given, else the first.
double getValueByLocale(double value, std::optional<double> en = {}, std::optional<double> ru = {},
                        std::optional<double> cn = {});
double userProfileViewTitleYPos();  // design pixels

// Makes IPositions a service, filled when it is first asked for.
void wireLayout(Injector& injector, bool tablet);

}  // namespace poker
