// Drawings that belong to one picture or a few, and the larger things that several of them show.
#pragma once

#include "art/shapes/Shapes.h"

namespace art {

// Table.cpp
void plate(Canvas& canvas, const Recipe& recipe);
// Paints only the leftmost 8 pixels: 2 of even dark, 2 that change, and 4 that fade out.
void levelTag(Canvas& canvas, const Recipe& recipe);
// Its plate has a fixed place and size, 101 by 146 at {33, 34}, whatever the size of the canvas.
void winner(Canvas& canvas, const Recipe& recipe);
void nobody(Canvas& canvas, const Recipe& recipe);
// The lowest 103 pixels are the bar. A higher canvas also gets a well above it, and the folder of
// the recipe decides how much room the buttons have.
void input(Canvas& canvas, const Recipe& recipe);
// Twenty bars in steps of 5.2 need a height of 103. From the bottom six are red, eight amber and
// six green.
void strength(Canvas& canvas, const Recipe& recipe);
// The card is taken to be 11 smaller than the canvas on each side, which leaves room for the
// light. The hole starts 2 inside the card, so no gap shows along its border.
void cardLight(Canvas& canvas, const Recipe& recipe);
void giftIcon(Canvas& canvas, const Recipe& recipe);
void pot(Canvas& canvas, const Recipe& recipe);
void bet(Canvas& canvas, const Recipe& recipe);
// Lobby.cpp
void bonus(Canvas& canvas, const Recipe& recipe);
void bar(Canvas& canvas, const Recipe& recipe);
void starFrame(Canvas& canvas, const Recipe& recipe);
void starBack(Canvas& canvas, const Recipe& recipe);
void starFill(Canvas& canvas, const Recipe& recipe);
// Popups.cpp
void popup(Canvas& canvas, const Recipe& recipe);
void popupHead(Canvas& canvas, const Recipe& recipe);
// Its head is 0 unless the recipe gives one, while popup falls back to 72.
void popupGold(Canvas& canvas, const Recipe& recipe);
void popupStar(Canvas& canvas, const Recipe& recipe);
void shop(Canvas& canvas, const Recipe& recipe);
void ticket(Canvas& canvas, const Recipe& recipe);
void digits(Canvas& canvas, const Recipe& recipe);
void graph(Canvas& canvas, const Recipe& recipe);
void offer(Canvas& canvas, const Recipe& recipe);
void brace(Canvas& canvas, const Recipe& recipe);
// Store.cpp
void priceRow(Canvas& canvas, const Recipe& recipe);
void bestOffer(Canvas& canvas, const Recipe& recipe);
void offerCards(Canvas& canvas, const Recipe& recipe);
void vipStrip(Canvas& canvas, const Recipe& recipe);
void statusCard(Canvas& canvas, const Recipe& recipe);
// Tournaments.cpp
void bracelet(Canvas& canvas, const Recipe& recipe);
void braceletBig(Canvas& canvas, const Recipe& recipe);
// The name of the recipe is the number of the frame, counted from 1.
void braceletSpin(Canvas& canvas, const Recipe& recipe);
// The name must start with the digit of the place, from 1 up. An ending of "r2" adds a laurel.
void place(Canvas& canvas, const Recipe& recipe);
// The name must start with the number of cells, from 1 to 3, since there are three metals to
// choose from.
void places(Canvas& canvas, const Recipe& recipe);
// The name "bg" gives three cells, another name two.
void placesPanel(Canvas& canvas, const Recipe& recipe);
void rounds(Canvas& canvas, const Recipe& recipe);
void laurel(Canvas& canvas, const Recipe& recipe);
void threeSteps(Canvas& canvas, const Recipe& recipe);
void threeDash(Canvas& canvas, const Recipe& recipe);
void threeJourney(Canvas& canvas, const Recipe& recipe);
// Slot.cpp
void jackpotTitle(Canvas& canvas, const Recipe& recipe);
// Journey.cpp
void corner(Canvas& canvas, const Recipe& recipe);

// Content.cpp
void avatar(Canvas& canvas, const Recipe& recipe);
void flagAvatar(Canvas& canvas, const Recipe& recipe);
void flag(Canvas& canvas, const Recipe& recipe);
void banner(Canvas& canvas, const Recipe& recipe);
void offerRow(Canvas& canvas, const Recipe& recipe);
void menuFrame(Canvas& canvas, const Recipe& recipe);
void notice(Canvas& canvas, const Recipe& recipe);
void news(Canvas& canvas, const Recipe& recipe);
void vipPanels(Canvas& canvas, const Recipe& recipe);
void vipCorner(Canvas& canvas, const Recipe& recipe);
void vipIcon(Canvas& canvas, const Recipe& recipe);
// Events.cpp
void eventForm(Canvas& canvas, const Recipe& recipe);
void eventChoice(Canvas& canvas, const Recipe& recipe);
void eventMatch(Canvas& canvas, const Recipe& recipe);
void eventHint(Canvas& canvas, const Recipe& recipe);
void eventWin(Canvas& canvas, const Recipe& recipe);
void eventBox(Canvas& canvas, const Recipe& recipe);
void eventPrize(Canvas& canvas, const Recipe& recipe);
void eventRoadWon(Canvas& canvas, const Recipe& recipe);
void eventStars(Canvas& canvas, const Recipe& recipe);
void eventReward(Canvas& canvas, const Recipe& recipe);
void eventChest(Canvas& canvas, const Recipe& recipe);
void eventOffer(Canvas& canvas, const Recipe& recipe);
void eventBurstReward(Canvas& canvas, const Recipe& recipe);
void eventContest(Canvas& canvas, const Recipe& recipe);
void eventLadder(Canvas& canvas, const Recipe& recipe);

// A popup's body with its light edge, and with a header when it has a height.
void drawPopup(Canvas& canvas, const Rectangle& box, const Paint& edge, double head = 0);
void drawPopupGold(Canvas& canvas, const Rectangle& box);

}  // namespace art
