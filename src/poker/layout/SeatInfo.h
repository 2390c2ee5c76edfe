// One seat of a table: where its player, cards, bet and buttons go.
#pragma once

namespace poker {

// In device pixels from the table's centre; sitX and sitY from the seat's own point.
struct SeatInfo {
    double x = 0, y = 0;
    double dealerBtnX = 0, dealerBtnY = 0;
    double betX = 0, betY = 0;
    std::string_view betTextPosition;  // "left" or "right"
    double cardPosX = 0, cardPosY = 0;
    double cardForYouPosX = 0, cardForYouPosY = 0;  // the player's own cards
    double sitX = 0, sitY = 0;
    std::string_view braceletPosition;  // "POSITION_LEFT" or "POSITION_RIGHT"
};

}  // namespace poker
