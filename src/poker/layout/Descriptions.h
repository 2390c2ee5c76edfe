// What the device layout tells about each area of the screen, in plain records. A text that a layout leaves out is
// empty, a flag false, a number none.
#pragma once

#include "platform/base/Rectangle.h"

namespace poker {

using gpu::Point;
using gpu::Rectangle;

struct NoExtra {};

// One laid-out item. The style is a style's name or a picture's id, as its reader expects.
template <class Extra = NoExtra> struct ItemDisplayInfo {
    double x = 0, y = 0;
    std::string style = {};
    Extra extra = {};
};

struct ImageDescription {
    double x = 0, y = 0;
    std::string_view textureId;
};

// The bottom action panel of the game screen.

struct ButtonDescription {
    double x = 0, y = 0, width = 0, height = 0;
    std::string style = {}, labelId = {};  // the label is the text itself
    std::optional<double> iconOffsetX = {}, iconOffsetY = {}, labelOffsetX = {}, labelOffsetY = {},
                          downStateIconOffsetY = {};
};

struct SitoutTimerDescription {
    struct Background {
        double x = 0, y = 0;
        std::string_view textureId;
        bool visible = false;
    };
    Background background;
    Point label;  // its middle
};

struct RaiseDescription {
    struct Text {
        double x = 0, y = 0, width = 0;
    };
    struct Slider {
        double x = 0, y = 0, padding = 0;
    };
    struct Buttons {
        double width = 0;
        Point allin, pot, pot_34, pot_12;
    };
    double x = 0, y = 0, width = 0, height = 0;
    bool isMobile = false;  // a vertical slider, shown only while the player raises
    Text text;
    ImageDescription background;
    Slider slider;
    Buttons buttons;
};

struct GameActionPanelDescription {
    ButtonDescription foldBtn, checkBtn, callBtn, allinBtn, raiseBtn, betBtn, confirmBtn, checkFoldBtn, callAnyBtn;
    ButtonDescription foldOption, dashOption, checkOption, callOption, allinOption, checkFoldOption, callAnyOption;
    ButtonDescription backBtn;
    SitoutTimerDescription sitoutTimer;
    RaiseDescription raise;
    std::optional<Point> banner = {};  // none: there is no advertising at the table
};

enum class ChatWithDealerType { IN_PANEL_FOR_TABLET, IN_PANEL_FOR_TABLET_RESIZE };

struct ChatWithDealerExtra {
    bool visible = false;  // if not, there is no chat inside the panel
    ChatWithDealerType type = ChatWithDealerType::IN_PANEL_FOR_TABLET_RESIZE;
};

struct ChatDescription {
    struct ScrollArea {
        double x = 0, y = 0, width = 0, height = 0;
        int numberOfStrings = 0;
    };
    struct SmallWindow {
        Point bg, btn;
        ScrollArea scrollArea;
    };
    SmallWindow smallWindow;
};

// The top bar of the game screen. Sizes of sliders are design pixels.

struct VisibleExtra {
    bool visible = false;  // if not, the button is not built
};

struct SlotButtonExtra : VisibleExtra {
    double animationShiftX = 0, animationShiftY = 0, animationScaleX = 1, animationScaleY = 1;
};

struct GetChipsButtonExtra : VisibleExtra {
    bool isPhone = false;
};

struct MissionsButtonExtra : VisibleExtra {
    double sliderY = 0, sliderHeight = 0, sliderShiftDown = 0, sliderWidth = 0;
    std::string_view sliderUpTextureId = {}, sliderDownTextureId = {}, sliderOverTextureId = {};
};

struct EventSliderExtra : VisibleExtra {
    double sliderY = 0, sliderHeight = 0, sliderWidth = 0, sliderImageHeight = 0, sliderImageWidth = 0;
};

// Names of pictures in the folder of the current event.
struct EventButtonExtra : EventSliderExtra {
    std::string_view edgeBg, edge;
    double animationPosX = 0, animationPosY = 0, animationScaleX = 1, animationScaleY = 1;
};

struct BustEventButtonExtra : EventSliderExtra {
    std::string_view activeEdgeBg, activeEdge, nonActiveEdgeBg, nonActiveEdge;
};

struct TableMenuDescription {
    double width = 0, height = 0, gap = 0, posY = 0;
};

// The control panel of lobby and table. Places inside a component count from its corner.

struct PanelLabelDescription {
    double x = 0, y = 0, width = 0;
    std::string_view style;
};

struct ControlPanelButtonDescription {
    double x = 0, y = 0;
    std::string label;
};

struct ButtonsSeparatorDescription {
    std::string_view imageId;
    std::vector<Point> positions;
};

struct PromoInfoDescription {
    double x = 0, y = 0;
    bool iPhoneStyle = false;
};

struct ChipsInfoDescription {
    struct Label {
        double x = 0, y = 0, mMaxWidth = 0;
    };
    struct ActionLabel {  // the discount sticker on the buy button
        double bgX = 0, bgY = 0, bgWidth = 0, bgHeight = 0;
        std::string_view bgPrefix, labelStyle;
        double labelX = 0, labelY = 0, labelRotate = 0, labelWidth = 0, offsetY = 0;
    };
    double x = 0, y = 0;
    Point bg;
    Label label;
    ControlPanelButtonDescription buyButton;
    Point chips;
    ActionLabel buyButtonActionLabel;
};

struct UserInfoDescription {
    struct Progress {
        double x = 0, y = 0;
        std::string_view backId, fillId;
        double radius = 0;
    };
    struct StatusImage {
        double x = 0, y = 0, width = 0, height = 0;
        std::vector<std::string_view> images = {};  // by status, the lowest first
    };
    struct Icon {
        double x = 0, y = 0;
        std::string_view defaultId, borderId;
    };
    double x = 0, y = 0;  // also of the status component
    PanelLabelDescription levelLabel, statusLabel, levelValueLabel;
    Progress progress;  // the ring of the level; the ring of the status looks the same
    Point status;
    StatusImage statusImage;
    Icon icon;
};

struct ControlPanelDescription {
    std::string_view howShowInGameScreen;  // "visible" or "invisible"
    std::vector<ImageDescription> images;
    ControlPanelButtonDescription friendsBtn, leadersBtn, inboxBtn, earnChipsBtn, settingsBtn;
    ButtonsSeparatorDescription buttonsSeparator;
    PromoInfoDescription promoInfoComponent;
    ChipsInfoDescription chipsInfoComponent;
    UserInfoDescription userInfoComponent;
};

// The lobby.

struct LobbyScreenDescription {
    struct Background {
        double x = 0, y = 0;
        std::string_view textureId;                         // phones
        std::string_view textureId1 = {}, textureId2 = {};  // tablets: the layer at the back, the one before it
    };
    struct ButtonsCont {
        double y = 0, gap = 0, paddingLeft = 0, paddingRight = 0, iconScale = 1;
    };
    Background bg;
    ButtonsCont buttonsCont;
};

enum class BonusChipsPanelType { PHONE, PAD };

struct PictureButtonExtra {
    std::string_view image;  // name of a picture in the folder of the event
    double width = 0, height = 0;
    std::string_view disableLabelStyle, enableLabelStyle, timerLabelStyle;
    Point disableLabelPos, enableLabelPos, timerLabelPos;
};

struct BadgeDescription {
    double x_shift = 0, y_shift = 0, height_label = 0;
};

// The panel that names the player's hand, and its table of the ten hands.

struct CombinationLabelExtra {
    ItemDisplayInfo<> label;
};

struct CombinationRowExtra {
    double startCardPosX = 0, startCardPosY = 0, startCardPosWidth = 0, startCardPosHeight = 0, cardInterval = 0;
    std::string_view labelStyle, selectLabelStyle;
    double height = 0, labelPosX = 0;
};

struct CombinationTableExtra {
    double width = 0;
    Point closeButtonPosition;                                     // from the table's corner
    std::vector<ItemDisplayInfo<CombinationRowExtra>> items = {};  // the lowest hand first
};

// Notices. A label takes place and width of its rectangle, an icon is as high as it is wide.

struct NotificationExtra {
    double width = 0;
    bool iPhoneStyle = false;
    Rectangle titleLabelRect = {}, messageLabelRect = {};
    Rectangle levelUpTitleLabelRect = {}, levelUpMessageLabelRect = {}, levelUpStatusLabelRect = {};
};

struct NotificationPromoExtra {
    double width = 0;
    bool iPhoneStyle = false;
    Rectangle iconRect = {}, titleLabelRect = {}, messageLabelRect = {}, statusLabelRect = {}, buyButtonRect = {},
              timerRect = {};
};

struct NotificationBlindsUpExtra {
    double width = 0;
    bool iPhoneStyle = false;
    Rectangle iconRect = {}, titleLabelRect = {}, messageLabelRect = {}, messageGroupUpRect = {}, buyButtonRect = {};
};

// Popups and players.

struct SlotDescription {
    bool showSpinButton = false;
    double spinButtonPosX = 0, spinButtonPosY = 0;
};

struct ChangeAvatarColumnExtra {
    double width = 0, height = 0;  // of the plate
    double label_title_height = 0, label_amount_height = 0;
    std::optional<Rectangle> icon = {};
};

struct BraceletExtra {
    std::string_view imageId;
    double scale = 1;  // the icon is as large as its picture divided by this
};

}  // namespace poker
