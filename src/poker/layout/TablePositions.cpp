/*
 * Turns two constant seat tables, for five and for nine seats, and a few fixed points into the
 * table part of an IPositions. tablePositions() is the entry: it takes the table's centre from the
 * real screen size, then has seatInfoList() run each row through seatInfo(). Seat points and the
 * points given in percent go through put(), which writes device pixels by way of a share of the
 * design size. Nothing is kept between calls; the Ruler carries the scale.
 */
#include "poker/layout/TablePositions.h"

namespace poker {

namespace {

// In design pixels from the table's centre; "sit" from the chair.
struct Seat {
    // Added to sit as well, although sit counts from the chair: the first of the five seats gets
    // -42 + 2 = -40 there.
    Point shift;  // of all points of the seat
    Point chair, sit, dealerButton, chips, cards, cardsForYou;
    std::string_view textPosition, braceletPosition;
};

constexpr std::string_view LEFT = "POSITION_LEFT", RIGHT = "POSITION_RIGHT";

// clang-format off
constexpr Seat FIVE_SEATS[] = {
    // shift    chair             sit         dealer button  chips        cards             cards for you
    {{2, 0},    {-8, 190},        {-42, -19}, {59, 109},     {-41, 92},   {20, 186},        {42, 186},        "right", LEFT},
    {{-16, 25}, {-287, 165},      {-27, -44}, {-216, 98},    {-237, 68},  {-315, 161},      {-287, 165},      "left",  LEFT},
    {{3, 0},    {-227, -183},     {-39, -59}, {-156, -120},  {-200, -92}, {-255, -187},     {-227, -183},     "left",  LEFT},
    {{-1, -2},  {226.5, -181.8},  {-35, -57}, {157, -118},   {201, -92},  {254.5, -185.8},  {226.5, -181.8},  "right", RIGHT},
    {{12, 27},  {291, 163},       {-45, -46}, {222, 98},     {244, 67},   {319, 159},       {291, 163},       "right", RIGHT},
};

// Both tables run clockwise from the bottom seat, and the order of rows is the order of the
// resulting list. Except in the first row, cardsForYou equals the chair, so the two have to be
// changed together.
constexpr Seat NINE_SEATS[] = {
    {{0, -2},   {-8, 190},        {-39, -15}, {59, 108},     {-41, 93},   {20, 186},        {42, 186},        "right", LEFT},
    {{-24, -2}, {-187, 190},      {-13, -15}, {-116, 124},   {-137, 93},  {-215, 186},      {-187, 190},      "left",  LEFT},
    {{-2, -1},  {-366, 109},      {-55, 4},   {-298, 62},    {-229, 33},  {-394, 105},      {-366, 109},      "left",  LEFT},
    {{-2, 0},   {-366, -101},     {-55, -80}, {-298, -57},   {-229, -32}, {-398, -107},     {-366, -101},     "left",  LEFT},
    {{-24, 0},  {-187, -182},     {-13, -60}, {-115, -119},  {-160, -92}, {-215, -186},     {-187, -182},     "left",  LEFT},
    {{20, 0},   {188, -182},      {-57, -60}, {117, -119},   {160, -92},  {216, -186},      {188, -182},      "right", RIGHT},
    {{0, 0},    {367, -101},      {-19, -80}, {299, -57},    {231, -32},  {395, -105},      {367, -101},      "right", RIGHT},
    {{0, -1},   {367, 109},       {-19, 4},   {299, 62},     {231, 33},   {395, 105},       {367, 109},       "right", RIGHT},
    {{23, 2},   {185.5, 187.75},  {-60, -20}, {117, 123},    {139, 92},   {213.5, 183.75},  {185.5, 187.75},  "right", RIGHT},
};
// clang-format on

// The way through the percent decides on which side of a half pixel a point falls.
void put(double& x, double& y, const Ruler& s, double percentX, double percentY) {
    x = s.table.fromPercentWidth(percentX);
    y = s.table.fromPercentHeight(percentY);
}

SeatInfo seatInfo(const Ruler& s, const Seat& seat) {
    const auto at = [&](double& x, double& y, Point point) {
        // Truncation goes towards zero and comes before the shift: the chair at (226.5, -181.8)
        // with shift (-1, -2) becomes (226, -181) and then (225, -183). Rounding the sum instead
        // could move such a seat by a pixel.
        const double left = std::trunc(point.x) + seat.shift.x, top = std::trunc(point.y) + seat.shift.y;
        put(x, y, s, left / DESIGN_WIDTH * 100, top / DESIGN_HEIGHT * 100);
    };
    SeatInfo info{.betTextPosition = seat.textPosition, .braceletPosition = seat.braceletPosition};
    at(info.x, info.y, seat.chair);
    at(info.sitX, info.sitY, seat.sit);
    at(info.dealerBtnX, info.dealerBtnY, seat.dealerButton);
    at(info.betX, info.betY, seat.chips);
    at(info.cardPosX, info.cardPosY, seat.cards);
    at(info.cardForYouPosX, info.cardForYouPosY, seat.cardsForYou);
    return info;
}

std::vector<SeatInfo> seatInfoList(const Ruler& s, std::span<const Seat> seats) {
    std::vector<SeatInfo> list;
    for (const Seat& seat : seats) list.push_back(seatInfo(s, seat));
    return list;
}

}  // namespace

IPositions tablePositions(const Ruler& s) {
    IPositions p;
    // The other points count from here. On a screen of 1024 by 768 the centre is 512 across and
    // 357 down, from 357.12.
    p.tableDisplayInfo = {base::roundHalfUp(s.width * 0.5), base::roundHalfUp(s.height * 0.465)};
    p.seats5 = seatInfoList(s, FIVE_SEATS);
    p.seats9 = seatInfoList(s, NINE_SEATS);
    // These five are percentages of the design size already, so they skip the truncation and the
    // shift of the seats.
    put(p.dealerCardPosX, p.dealerCardPosY, s, 0, -30.15625);
    put(p.bankInfoPosX, p.bankInfoPosY, s, 0, -12.968750000000002);
    put(p.bankPosX, p.bankPosY, s, -3.5416666666666665, -9.53125);
    put(p.tableCardsPosX, p.tableCardsPosY, s, -0.20833333333333334, 1.40625);
    put(p.winCombinationInfoPosX, p.winCombinationInfoPosY, s, 0, -14.585937499999998);
    p.dealerBubbleChatPos = s.at(30, -25);
    return p;
}

}  // namespace poker
