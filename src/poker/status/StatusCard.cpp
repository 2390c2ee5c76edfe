/*
 * Rebuilds the card from scratch for each status id: a shared base picture in the status's tint,
 * with the initial and the translated name over it. The id picks a row of the table and, in upper
 * case, the names of the two label styles.
 */
#include "poker/status/StatusCard.h"

#include "platform/base/Texts.h"
#include "poker/status/StatusInfoViewData.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

struct CardLook {
    std::string_view id;
    std::uint32_t tint;
    double letterX;  // optical balance, in design units
};
constexpr CardLook LOOKS[] = {{StatusCardType::DIAMOND, 0xFF0201, 2},
                              {StatusCardType::PLATINUM, 0x0592D7, 2},
                              {StatusCardType::GOLD, 0xFF8C00, -3},
                              {StatusCardType::SILVER, 0xFFFFFF, 0},
                              {StatusCardType::BRONZE, 0xEFA374, 1}};

}  // namespace

void StatusCard::setCardsType(std::string_view statusId) {
    removeChildren(true);
    const auto look = std::ranges::find(LOOKS, statusId, &CardLook::id);
    // The old children are gone by now, so an unknown id leaves the card empty.
    if (look == std::end(LOOKS)) return;
    const auto picture = addImage(*this, "popups/status-info/cards/cards_base");
    picture->setColour(look->tint);
    // Scaled before the labels are added, since they take their width from the picture.
    picture->setScale(2.0 / 3);
    const std::string name = base::upperCase(statusId);
    const auto add = [&](std::string_view text, const std::string& style, double x, double y) {
        addLabel(*this, text, style, {.x = x, .y = y})->setWidth(picture->width());
    };
    // An id that reads GOLD in upper case gives the letter G in GOLD_LETTER_STYLE.
    add(name.substr(0, 1), name + "_LETTER_STYLE", look->letterX, 35);
    add(Strings::getUpperCaseString(StatusCardType::nameKey(statusId)), name + "_NAME_STYLE", 0, 132);
}

}  // namespace poker
