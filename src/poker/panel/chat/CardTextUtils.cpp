/*
 * Turns two-character card codes, rank then suit, into text with a suit sign, plain or as coloured
 * HTML. The HTML form wraps the plain one, and the list forms convert card by card, keeping order
 * and length.
 */
#include "poker/panel/chat/CardTextUtils.h"

#include "poker/strings/Fill.h"

namespace poker {

std::string CardTextUtils::cardCodeToString(std::string_view cardCode) {
    static const std::map<char, std::string_view> SUITS{{'s', "♠"}, {'c', "♣"}, {'h', "♥"}, {'d', "♦"}};
    // Anything but two characters gives an empty text. An unknown suit leaves the rank alone: "Ax"
    // becomes "A".
    if (cardCode.size() != 2) return {};
    const auto suit = SUITS.find(cardCode[1]);
    const std::string rank = cardCode[0] == 'T' ? "10" : std::string(1, cardCode[0]);
    return suit == SUITS.end() ? rank : rank + std::string(suit->second);
}

std::string CardTextUtils::cardCodeToHtmlString(std::string_view cardCode, const CardTextLook& look) {
    // Hearts and diamonds are red; every other ending, even an invalid one, takes the black
    // colour.
    const bool isRed = cardCode.ends_with('h') || cardCode.ends_with('d');
    return fillHtml("<font color='{0}' face='{1}'>{2}</font>", isRed ? look.red : look.black, look.font,
                    cardCodeToString(cardCode));
}

std::vector<std::string> CardTextUtils::cardCodeListToStringList(const Cards& cards) {
    std::vector<std::string> texts;
    for (const std::string& card : cards) texts.push_back(cardCodeToString(card));
    return texts;
}

std::vector<std::string> CardTextUtils::cardCodeListToHtmlStringList(const Cards& cards, const CardTextLook& look) {
    std::vector<std::string> texts;
    for (const std::string& card : cards) texts.push_back(cardCodeToHtmlString(card, look));
    return texts;
}

}  // namespace poker
