/*
 * Builds a notice from a style number, which picks a background and a family of text settings from
 * STYLES. Each setData throws the old children away and lays out background, picture and labels
 * anew, so nothing of the notice before remains. The places come from the layout, and the family
 * shifts them and completes the names of the label styles.
 */
#include "poker/panel/notices/NotificationView.h"

#include "platform/base/Texts.h"
#include "poker/layout/IPositions.h"

namespace poker {

namespace {

// How the texts of a family differ from the places that the layout gives.
struct Family {
    // Goes into the style name of the title and message labels; empty for the plain ones.
    std::string_view name;
    display::Point title, message;
    double margin;
    bool isUpperCase = false;
};
constexpr Family EVENT{"", {}, {}, 15, true}, STARS_JOURNEY{"sj-", {6, 0}, {7, -2}, 15},
    BLINDS{"blinds-", {-13, -5}, {-14, -4}, 45};

// Indexed by style number without a check, so the order of the rows matters and every style up to
// LAST_STYLE needs a row.
constexpr struct {
    std::string_view background;
    const Family& texts;
    double imageShift = -1;
} STYLES[] = {{"1", EVENT, 0},
              {"1", EVENT, 0},
              {"2", EVENT, 0},
              {"sj-bronze", STARS_JOURNEY},
              {"sj-silver", STARS_JOURNEY},
              {"sj-gold", STARS_JOURNEY},
              {"3", BLINDS}};

}  // namespace

void NotificationView::setData(const std::string& title, const std::string& message, int style,
                               const Ref<Picture>& picture, const std::optional<std::string>& statusPoints) {
    const NotificationExtra& places = inject<IPositions>()->notificationDisplayInfo.extra;
    const auto& look = STYLES[style];
    // Joins the parts between a device prefix and "-style": "sj-", "title" and "-label" give
    // "notification-iphone-sj-title-label-style" on an iPhone layout.
    const auto styled = [&](const auto&... parts) {
        std::string name = places.iPhoneStyle ? "notification-iphone-" : "notification-";
        return (name.append(parts), ...).append("-style");
    };
    removeChildren(true);

    const auto background = addButton(*this, bubbling(CLICK_EVENT), "", styled("bg-", look.background, "-button"));
    background->setWidth(places.width);
    background->setVisible(style != 0);  // the plainest style only takes its size
    // The inset of the picture needs the background's height.
    background->validate();

    const auto image = ImageFactory::create(gpu::Texture::fromBitmap(picture));
    const double side = scaleValue(places.iPhoneStyle ? 112 : 104);
    image->setWidth(side), image->setHeight(side);
    // Equal space above and below, cut to a whole number, and the same from the left: a height of
    // 141 and a side of 104 give 18. The style's shift then moves only y.
    const double inset = std::trunc((background->height() - side) / 2);
    addAt(*this, image, {inset, inset + scaleValue(look.imageShift)});

    const auto add = [&](const std::string& text, std::string_view name, const display::Rectangle& place,
                         const display::Point& shift) {
        addLabelAt(*this, text, styled(look.texts.name, name, "-label"),
                   {place.x + scaleValue(shift.x), place.y + scaleValue(shift.y), place.width}, look.texts.margin);
    };
    const Family& texts = look.texts;
    add(texts.isUpperCase ? base::upperCase(title) : title, "title",
        statusPoints ? places.levelUpTitleLabelRect : places.titleLabelRect, texts.title);
    add(message, "message", statusPoints ? places.levelUpMessageLabelRect : places.messageLabelRect, texts.message);
    // Uses the margin of EVENT, whatever family the style has.
    if (statusPoints)
        addLabelAt(*this, *statusPoints, styled("status-points-label"), places.levelUpStatusLabelRect, EVENT.margin);
    invalidate();
}

}  // namespace poker
