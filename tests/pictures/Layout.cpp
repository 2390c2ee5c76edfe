// Every item of the device's layout as a named box: the table, the lobby, the avatar shop with the choice of a table.
// What is tapped is gold, what opens over other things green.
#include "Game.h"
#include "platform/display/Image.h"
#include "platform/kit/Label.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/assets/AssetID.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/core/screen/Scale.h"
#include "poker/layout/IPositions.h"

namespace {

using namespace poker;

// Draws the positions that IPositions holds as outlined boxes with names, without making the real
// views. draw starts the game's services, which the sheets need for positions and textures, and
// stacks a Table, a Lobby and a Popups sheet in a scroll container. Each fills itself in
// initialize, through helpers of Sheet that all end in box. Table and Lobby share the control
// panel through their base.
constexpr std::uint32_t TAPPED = 0xFFC84A, SHOWN = 0x5AA2F2, OPENED = 0x4CCB7F;

struct Sheet : kit::Control {
    explicit Sheet(const pictures::Setting& setting) : tablet(setting.tablet) {
        setWidth(setting.width);
        setHeight(setting.height);
        // Boxes that reach beyond the screen are cut off here, so they cannot run into the next
        // page.
        setClipRect(Rectangle{0, 0, setting.width, setting.height});
    }

    // Takes a rectangle in the sheet's own coordinates. The order is the order of depth: a faint
    // fill, four solid edges that lie inside the rectangle, then the name on top. With an empty
    // name only the box is seen.
    void box(std::string_view name, const Rectangle& place, std::uint32_t colour = SHOWN) {
        const double line = scaleValue(1);
        quad(place, colour, 0.18);
        quad({place.x, place.y, place.width, line}, colour);
        quad({place.x, place.bottom() - line, place.width, line}, colour);
        quad({place.x, place.y, line, place.height}, colour);
        quad({place.right() - line, place.y, line, place.height}, colour);

        text::TextFormat small;
        small.size = scaleValue(11), small.colour = 0xFFFFFF;
        const auto label = make<kit::Label>();
        label->setFormat(small);
        label->setText(name);
        label->setX(place.x + scaleValue(3));
        label->setY(place.y + scaleValue(1));
        addChild(label);
    }
    void quad(const Rectangle& place, std::uint32_t colour, double alpha = 1) {
        const auto part = make<display::Quad>(place.width, place.height, colour);
        part->setX(place.x);
        part->setY(place.y);
        part->setAlpha(alpha);
        addChild(part);
    }

    // Items that have no size are as large as their picture.
    template <class Item> void item(std::string_view name, const Item& item, std::string_view textureId,
                                    std::uint32_t colour = SHOWN, Point from = {}) {
        // Any type with x and y will do, so descriptions and plain points go the same way. from is
        // the corner of the panel around the item: {100, 20} with an item at {5, 8} gives a box at
        // {105, 28}. The texture is used without a check, so textureId has to name one that is
        // loaded.
        const auto texture = inject<AssetsProxy>()->getTexture(textureId);
        box(name, {from.x + item.x, from.y + item.y, texture->width(), texture->height()}, colour);
    }
    // Here x and y are the middle of the picture, not its corner: a texture 40 wide at x 100 gives
    // a box from 80 to 120.
    void centred(std::string_view name, double x, double y, std::string_view textureId, std::uint32_t colour = SHOWN) {
        const auto texture = inject<AssetsProxy>()->getTexture(textureId);
        item(name, Point{x - texture->width() / 2, y - texture->height() / 2}, textureId, colour);
    }
    std::string_view either(std::string_view phone, std::string_view pad) const { return tablet ? pad : phone; }

    bool tablet;
    // Injected with the sheet, so the positions have to be mapped before one is made.
    Inject<IPositions> p;
};

struct ControlPanel : Sheet {
    using Sheet::Sheet;

    void controlPanel() {
        const ControlPanelDescription& panel = p->controlPanelDescription;
        // The background pictures come first, so that the buttons lie above them.
        for (const ImageDescription& image : panel.images) item("", image, image.textureId, 0x6F62B5);
        for (const Point& line : panel.buttonsSeparator.positions)
            item("", line, panel.buttonsSeparator.imageId, 0xFFFFFF);

        const std::string_view button =
            either(AssetID::CONTROL_PANEL_IPHONE_BTN_UP, AssetID::CONTROL_PANEL_IPAD_BTN_UP);
        // These four have no size of their own and take that of the common button picture. The box
        // shows the label field as it stands.
        for (const auto* one : {&panel.friendsBtn, &panel.leadersBtn, &panel.inboxBtn, &panel.earnChipsBtn})
            item(one->label, *one, button, TAPPED);
        // On a phone the settings button has its own picture; on a tablet it is as large as the
        // others.
        item("settings", panel.settingsBtn, either(AssetID::CONTROL_PANEL_IPHONE_BTN_SETTINGS_UP, button), TAPPED);
        item("promotion", panel.promoInfoComponent,
             either(AssetID::CONTROL_PANEL_IPHONE_BTN_PROMO_UP, AssetID::CONTROL_PANEL_IPAD_BTN_PROMO_UP), TAPPED);

        const ChipsInfoDescription& chips = panel.chipsInfoComponent;
        // What belongs to the chips is placed from this corner, which is therefore passed on as
        // from. Without it the boxes would gather at the top left of the sheet.
        const Point corner{chips.x, chips.y};
        item("chips", chips.bg,
             either(AssetID::CONTROL_PANEL_IPHONE_CHIPS_PLATE, AssetID::CONTROL_PANEL_IPAD_CHIPS_BACK), TAPPED, corner);
        item("", chips.chips, AssetID::CONTROL_PANEL_CHIPS_FISH_TEXTURE, SHOWN, corner);
        item("buy", chips.buyButton,
             either(AssetID::CONTROL_PANEL_IPHONE_BTN_BUY_UP, AssetID::CONTROL_PANEL_IPAD_BTN_BUY_UP), TAPPED, corner);
        // The label gives a largest width but no height here, so the box gets 24 scaled units.
        box("amount", {corner.x + chips.label.x, corner.y + chips.label.y, chips.label.mMaxWidth, scaleValue(24)});

        const UserInfoDescription& user = panel.userInfoComponent;
        item("avatar", user.icon, user.icon.defaultId, TAPPED, {user.x, user.y});
        centred("level", user.x + user.progress.x, user.y + user.progress.y, user.progress.fillId);
        // Takes its size from the same fill picture as the level, only its place is its own.
        centred("status", user.x + user.status.x, user.y + user.status.y, user.progress.fillId, TAPPED);
        for (const auto* label : {&user.levelLabel, &user.statusLabel, &user.levelValueLabel})
            box("", {user.x + label->x, user.y + label->y, label->width, scaleValue(16)});
    }
};

struct Table : ControlPanel {
    using ControlPanel::ControlPanel;

    // The layout itself decides whether the control panel is seen during a game. What opens over
    // other things is added last, so that it lies on top.
    void initialize() override {
        if (p->controlPanelDescription.howShowInGameScreen == "visible") controlPanel();
        table();
        topBar();
        actionPanel();
        opened();
    }

    void table() {
        const double x = p->tableDisplayInfo.x, y = p->tableDisplayInfo.y;
        // Offsets count from the table's origin and mean the middle of a picture: with the table
        // at x 100, a seat at 50 is centred on 150.
        const auto at = [&](std::string_view name, double left, double top, std::string_view textureId) {
            centred(name, x + left, y + top, textureId);
        };
        int number = 0;
        // The places are those of a table for nine. Bets and dealer buttons also count from the
        // table's origin, not from their seat, so moving a seat does not move them.
        for (const SeatInfo& seat : p->getSeatPositions(9)) {
            at("seat " + std::to_string(++number), seat.x, seat.y, AssetID::GAME_PLAYER_BACK_TEXTURE);
            at("bet", seat.betX, seat.betY, AssetID::GAME_CHIPS_CHIPS_RED_TEXTURE);
            at("D", seat.dealerBtnX, seat.dealerBtnY, AssetID::DEALER_BUTTON_TEXTURE);
        }
        at("deck", p->dealerCardPosX, p->dealerCardPosY, "cards/back");
        at("total", p->bankInfoPosX, p->bankInfoPosY, AssetID::GAME_POT_BG_TEXTURE);
        at("pots", p->bankPosX, p->bankPosY, AssetID::GAME_POT_BG_TEXTURE);
        at("board", p->tableCardsPosX, p->tableCardsPosY, "cards/back");
    }

    void topBar() {
        const std::string_view button =
            either(AssetID::GAME_TOP_PANEL_FOR_PHONE_MENU_BTN_UP_TEXTURE, AssetID::GAME_TOP_PANEL_MENU_BTN_UP_TEXTURE);
        // Hidden buttons are left out. Generic, so that each button's description can have its own
        // type; all take the size of the menu button.
        const auto add = [&](std::string_view name, const auto& info) {
            if (info.extra.visible) item(name, info, button, TAPPED);
        };
        add("menu", p->gameScreenTableActionsButtonDisplayInfo);
        add("slot", p->gameScreenSlotButtonDisplayInfo);
        add("get chips", p->gameScreenGetChipsButtonDisplayInfo);
        add("chat", p->gameScreenSettingsButtonDisplayInfo);
        add("missions", p->gameScreenMissionsButtonDisplayInfo);
    }

    void actionPanel() {
        const GameActionPanelDescription& panel = p->gameActionPanelDescription;
        // These have a width and a height in the layout, so no texture is asked for.
        for (const auto* one :
             {&panel.foldBtn, &panel.checkFoldBtn, &panel.checkBtn, &panel.callBtn, &panel.callAnyBtn, &panel.raiseBtn})
            box(one->labelId, {one->x, one->y, one->width, one->height}, TAPPED);
        item("hand", p->playerCardsCombinationComboBoxDisplayInfo,
             AssetID::GAME_PLAYER_CARDS_COMBINATION_COMBINATION_TABLE_BG_TEXTURE, TAPPED);
        // Everything below belongs to the chat, so anything new that does not depend on it has to
        // go above this line.
        if (!p->chatWithDealerDisplayInfo.extra.visible) return;
        const auto& chat = p->chatDescription.smallWindow;
        item("chat", chat.bg, AssetID::GAME_CHAT_SMALL_WINDOW_BG_TEXTURE);
        // The button counts from the corner of the chat's background, which is passed as from.
        item("open", chat.btn, AssetID::GAME_CHAT_SMALL_WINDOW_BTN_UP_TEXTURE, TAPPED, chat.bg);
    }

    void opened() {
        const RaiseDescription& raise = p->gameActionPanelDescription.raise;
        item("raise", raise, raise.background.textureId, OPENED);
        const auto& menu = p->gameScreenTableActionsButtonDisplayInfo;
        // The menu keeps the left edge of its button and begins posY below the button's top.
        box("table menu",
            {menu.x, menu.y + p->tableMenuDescription.posY, p->tableMenuDescription.width,
             p->tableMenuDescription.height},
            OPENED);
        const auto& toggle = p->playerCardsCombinationComboBoxDisplayInfo;
        const auto& hands = p->playerCardsCombinationTableOfCombinationDisplayInfo;
        // A row's place adds up three offsets: the toggle, the table of hands and the row itself.
        // The width leaves row.x free on both sides: 300 with row.x 10 gives 280.
        for (const auto& row : hands.extra.items)
            box("",
                {toggle.x + hands.x + row.x, toggle.y + hands.y + row.y, hands.extra.width - 2 * row.x,
                 row.extra.height},
                OPENED);
        item("notice", p->notificationDisplayInfo,
             either(AssetID::NOTIFICATION_IPHONE_BG1_TEXTURE, AssetID::NOTIFICATION_IPAD_BG1_TEXTURE), OPENED);
    }
};

struct Lobby : ControlPanel {
    using ControlPanel::ControlPanel;

    // Unlike the table, the lobby draws the control panel without asking the layout.
    void initialize() override {
        controlPanel();
        const PictureButtonExtra& event = p->dailyEventDisplayInfo.extra;
        box("event", {p->dailyEventDisplayInfo.x, p->dailyEventDisplayInfo.y, event.width, event.height}, TAPPED);
        item("hourly bonus", p->bonusChipsInfo,
             either(AssetID::LOBBY_PHONE_BONUS_PLASCHKA_TEXTURE, AssetID::LOBBY_PAD_BONUS_CHIPS_PLASCHKA_TEXTURE),
             TAPPED);
    }
};

// Both popups are as large as their background and stand in the middle of the screen.
struct Popups : Sheet {
    using Sheet::Sheet;

    void initialize() override {
        const auto ground = inject<AssetsProxy>()->getTexture(AssetID::POPUPS_AVATARS_BG_TEXTURE);
        // Worked out before the first box, since the places below count from it. A screen 1000
        // wide with a ground 800 wide gives x 100. The boxes of both popups use this one corner,
        // taken from the avatar shop's background.
        corner = {(width() - ground->width()) / 2, (height() - ground->height()) / 2};

        item("close", p->changeAvatarCloseButtonDisplayInfo, button, TAPPED, corner);
        at("tabs", p->changeAvatarTabBarDisplayInfo.x, p->changeAvatarTabBarDisplayInfo.y, 600, TAPPED);
        column("chips", p->changeAvatarLeftColumnDisplayInfo);
        column("level", p->changeAvatarRightColumnDisplayInfo);
        // The layout gives only the height of these two, so their left edges are set here.
        at("back", scaleValue(250), p->changeAvatarNavigationButtonY, 66, TAPPED);
        at("next", scaleValue(1047), p->changeAvatarNavigationButtonY, 66, TAPPED);
        // Centred by taking off half the width: 120 for 240, and below 200 for 400 and 400 for
        // 800. Change both numbers together.
        at("buy", ground->width() / 2 - scaleValue(120), p->changeAvatarButtonY, 240, TAPPED);

        item("close table", p->changeTableCloseButtonDisplayInfo, button, OPENED, corner);
        at("title", ground->width() / 2 - scaleValue(200), p->changeTableTitleY, 400, OPENED);
        at("tables", ground->width() / 2 - scaleValue(400), p->changeTableListY, 800, OPENED);
        at("light", ground->width() / 2 - scaleValue(200), p->changeTableLightY, 400, OPENED);
        at("select", ground->width() / 2 - scaleValue(120), p->changeTableButtonY, 240, OPENED);
    }
    // The box begins under the column's title, so y moves down by the title's height while the
    // column's own height stays as it is.
    void column(std::string_view name, const ItemDisplayInfo<ChangeAvatarColumnExtra>& info) {
        box(name, {corner.x + info.x, corner.y + info.y + info.extra.label_title_height, info.extra.width,
                   info.extra.height});
    }
    // x and y have to be scaled already, while units is scaled here; a scaled width would be
    // scaled twice. All these boxes are 60 units high.
    void at(std::string_view name, double x, double y, double units, std::uint32_t colour) {
        box(name, {corner.x + x, corner.y + y, scaleValue(units), scaleValue(60)}, colour);
    }

    // The base is constructed before this member, so tablet is set by the time either reads it.
    const std::string_view button =
        either(AssetID::GAME_TOP_PANEL_FOR_PHONE_MENU_BTN_UP_TEXTURE, AssetID::GAME_TOP_PANEL_MENU_BTN_UP_TEXTURE);
    Point corner;
};

Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    pictures::startGame(setting);
    const auto pages = make<kit::ScrollContainer>();
    // The vertical layout puts the sheets one under another, so each of them draws from its own
    // zero.
    pages->setLayout({.kind = kit::Layout::VERTICAL});
    pages->setWidth(setting.width);
    pages->setHeight(setting.height);
    pages->addChild(make<Table>(setting));
    pages->addChild(make<Lobby>(setting));
    pages->addChild(make<Popups>(setting));
    return pages;
}
const pictures::Picture LAYOUT{"layout", draw};

}  // namespace
