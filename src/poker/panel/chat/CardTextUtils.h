// Cards as players read them: "Td" is 10♦.
#pragma once

#include "poker/server/actions/TableRecords.h"

namespace poker {

// Colours and font for the HTML form; the views must refer to text that outlives the look.
struct CardTextLook {
    std::string_view black = "#000000", red = "#ff0000", font = "Arial";
};

// Holds no state. Invalid codes don't throw, and in the lists they keep their place as an empty or
// shortened text.
struct CardTextUtils {
    static std::string cardCodeToString(std::string_view cardCode);
    static std::string cardCodeToHtmlString(std::string_view cardCode, const CardTextLook& look = {});
    static std::vector<std::string> cardCodeListToStringList(const Cards& cards);
    static std::vector<std::string> cardCodeListToHtmlStringList(const Cards& cards, const CardTextLook& look = {});
};

}  // namespace poker
