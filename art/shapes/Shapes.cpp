/*
 * Turns a recipe into a picture by looking up its words in two fixed tables of functions. The
 * shape chooses the function, except that the shape "scene" hands the choice to the subject and
 * the second table. drawn() makes the canvas, lets the function found by drawingOf() paint on it
 * and then takes the picture. A word in neither table is no failure: it is reported and painted as
 * a flat surface. A new drawing needs a function with the common signature and a row here.
 */
#include "art/shapes/Shapes.h"

#include "art/scenes/Scenes.h"

#include <iostream>

namespace art {

using Table = std::map<std::string_view, Draw>;

static void spare(Canvas& canvas, const Recipe&) { canvas.fill(box(canvas.box()), tone("panel2").bottom); }

// The keys are views of literals, so they last as long as the program. The map sorts them itself,
// so the order of the rows is only for the reader.
static const Table SHAPES = {
    {"arrowhalf", arrowHalf},
    {"bar", goldBar},
    {"btn", button},
    {"callout", callout},
    {"card", card},
    {"cell", cell},
    {"check", check},
    {"chevron", chevron},
    {"chip", chip},
    {"chipside", chipSide},
    {"dot", pillShape},
    {"flat", flat},
    {"frame", frame},
    {"glow", glowShape},
    {"glyph", glyph},
    {"grid", grid},
    {"halfring", halfRing},
    {"icon", iconShape},
    {"iconbox", iconBox},
    {"knob", knob},
    {"line", rule},
    {"marks", marks},
    {"menu", menuEntry},
    {"page", page},
    {"part", part},
    {"pill", pillShape},
    {"plaque", plaque},
    {"pointer", pointer},
    {"portrait", portrait},
    {"ribbon", ribbon},
    {"seat", emptySeat},
    {"shade", shade},
    {"spare", spare},
    {"spinner", spinner},
    {"splash", splash},
    {"switch", switchHalf},
    {"switchback", switchBack},
    {"switchhole", switchHole},
    {"thing", thing},
    {"tab", tab},
    {"tabicon", tabIcon},
    {"tag", tag},
    {"tile", lobbyTile},
    {"thing", thing},
    {"toast", toast},
    {"toggle", toggle},
    {"track", track},
    {"well", well},
};

// A table of its own, because words may mean different things here: "bar" and "ribbon" stand in
// both tables with different functions.
static const Table SCENES = {
    {"bar", bar},
    {"best-offer", bestOffer},
    {"bet", bet},
    {"bonus", bonus},
    {"brace", brace},
    {"bracelet", bracelet},
    {"bracelet-big", braceletBig},
    {"bracelet-spin", braceletSpin},
    {"card-light", cardLight},
    {"corner", corner},
    {"digits", digits},
    {"gift-icon", giftIcon},
    {"graph", graph},
    {"input", input},
    {"jackpot-title", jackpotTitle},
    {"laurel", laurel},
    {"level-tag", levelTag},
    {"nobody", nobody},
    {"offer", offer},
    {"offer-cards", offerCards},
    {"place", place},
    {"places", places},
    {"places-panel", placesPanel},
    {"plate", plate},
    {"popup", popup},
    {"popup-gold", popupGold},
    {"popup-head", popupHead},
    {"popup-star", popupStar},
    {"price-row", priceRow},
    {"pot", pot},
    {"ribbon", vipStrip},
    {"rounds", rounds},
    {"shop", shop},
    {"star-back", starBack},
    {"star-fill", starFill},
    {"star-frame", starFrame},
    {"status-card", statusCard},
    {"strength", strength},
    {"three-dash", threeDash},
    {"three-journey", threeJourney},
    {"three-steps", threeSteps},
    {"ticket", ticket},
    {"winner", winner},
    // Of the content server
    {"avatar", avatar},
    {"banner", banner},
    {"event-box", eventBox},
    {"event-burst-reward", eventBurstReward},
    {"event-chest", eventChest},
    {"event-choice", eventChoice},
    {"event-contest", eventContest},
    {"event-form", eventForm},
    {"event-hint", eventHint},
    {"event-ladder", eventLadder},
    {"event-match", eventMatch},
    {"event-offer", eventOffer},
    {"event-prize", eventPrize},
    {"event-reward", eventReward},
    {"event-road-won", eventRoadWon},
    {"event-stars", eventStars},
    {"event-win", eventWin},
    {"flag", flag},
    {"flag-avatar", flagAvatar},
    {"menu-frame", menuFrame},
    {"news", news},
    {"notice", notice},
    {"offer-row", offerRow},
    {"vip-corner", vipCorner},
    {"vip-icon", vipIcon},
    {"vip-panels", vipPanels},
};

// The result is a plain function pointer and keeps no hold on the recipe. It can be null, so a
// caller must check it before the call.
Draw drawingOf(const Recipe& recipe) {
    const bool isScene = recipe.shape == "scene";
    const Table& table = isScene ? SCENES : SHAPES;
    const auto found = table.find(isScene ? recipe.subject : recipe.shape);
    return found == table.end() ? nullptr : found->second;
}

Picture drawn(const Recipe& recipe, double scale) {
    // The scale goes to the canvas alone; the drawing function is handed just the canvas and the
    // recipe.
    Canvas canvas(recipe.width, recipe.height, scale);
    const Draw draw = drawingOf(recipe);
    // Names the subject as well, since for an unknown scene the shape says only "scene". The run
    // goes on, so one missing drawing does not hold up the other pictures.
    if (!draw) std::cerr << recipe.id << ": nobody draws " << recipe.shape << ' ' << recipe.subject << " yet\n";
    (draw ? draw : flat)(canvas, recipe);
    return canvas.picture();
}

}  // namespace art
