#include "art/shapes/Shapes.h"

#include "art/scenes/Scenes.h"

#include <iostream>

namespace art {

using Table = std::map<std::string_view, Draw>;

static void spare(Canvas& canvas, const Recipe&) { canvas.fill(box(canvas.box()), tone("panel2").bottom); }

static const Table SHAPES = {
    {"arrowhalf", arrowHalf}, {"bar", goldBar},       {"btn", button},      {"callout", callout},
    {"card", card},           {"cell", cell},         {"check", check},     {"chevron", chevron},
    {"chip", chip},           {"chipside", chipSide}, {"day", calendarDay}, {"dot", pillShape},
    {"emoji", emoji},         {"flat", flat},         {"frame", frame},     {"gem", gem},
    {"glow", glowShape},      {"glyph", glyph},       {"grid", grid},       {"halfring", halfRing},
    {"icon", iconShape},      {"iconbox", iconBox},   {"knob", knob},       {"lamp", lamp},
    {"line", rule},           {"marks", marks},       {"medal", medal},     {"menu", menuEntry},
    {"pile", pile},           {"pill", pillShape},    {"pin", pin},         {"plaque", plaque},
    {"pointer", pointer},     {"portrait", portrait}, {"ribbon", ribbon},   {"seat", emptySeat},
    {"shade", shade},         {"spare", spare},       {"spinner", spinner}, {"splash", splash},
    {"symbol", symbol},       {"tab", tab},           {"tabicon", tabIcon}, {"tile", lobbyTile},
    {"toast", toast},         {"toggle", toggle},     {"track", track},     {"well", well},
};

static const Table SCENES = {
    {"bar", bar},
    {"brace", brace},
    {"bracelet", bracelet},
    {"bracelet-big", braceletBig},
    {"bracelet-spin", braceletSpin},
    {"card-light", cardLight},
    {"chairs", chairs},
    {"chest", chest},
    {"corner", corner},
    {"digits", digits},
    {"drum", drum},
    {"felt", felt},
    {"graph", graph},
    {"input", input},
    {"jackpot-title", jackpotTitle},
    {"laurel", laurel},
    {"level-tag", levelTag},
    {"lever-base", leverBase},
    {"lobby", lobby},
    {"lobby-front", lobbyFront},
    {"map", journeyMap},
    {"nobody", nobody},
    {"offer", offer},
    {"place", place},
    {"places", places},
    {"places-panel", placesPanel},
    {"plate", plate},
    {"popup", popup},
    {"popup-gold", popupGold},
    {"popup-head", popupHead},
    {"popup-star", popupStar},
    {"ribbon", vipStrip},
    {"room", room},
    {"rounds", rounds},
    {"shop", shop},
    {"sky", sky},
    {"slot-body", slotBody},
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
    {"event", eventBack},
    {"event-button", eventButton},
    {"event-chest", eventChest},
    {"event-choice", eventChoice},
    {"event-form", eventForm},
    {"event-hint", eventHint},
    {"event-ladder", eventLadder},
    {"event-lock", eventLock},
    {"event-match", eventMatch},
    {"event-places", eventPlaces},
    {"event-pointer", eventPointer},
    {"event-prize", eventPrize},
    {"event-reward", eventReward},
    {"event-road", eventRoad},
    {"event-stars", eventStars},
    {"event-step", eventStep},
    {"event-win", eventWin},
    {"flag", flag},
    {"menu-frame", menuFrame},
    {"news", news},
    {"notice", notice},
    {"offer-row", offerRow},
    {"parade", parade},
    {"puzzle-done", puzzleDone},
    {"vip-corner", vipCorner},
    {"vip-icon", vipIcon},
    {"vip-panels", vipPanels},
};

Draw drawingOf(const Recipe& recipe) {
    const bool isScene = recipe.shape == "scene";
    const Table& table = isScene ? SCENES : SHAPES;
    const auto found = table.find(isScene ? recipe.subject : recipe.shape);
    return found == table.end() ? nullptr : found->second;
}

Picture drawn(const Recipe& recipe, double scale) {
    Canvas canvas(recipe.width, recipe.height, scale);
    const Draw draw = drawingOf(recipe);
    if (!draw) std::cerr << recipe.id << ": nobody draws " << recipe.shape << ' ' << recipe.subject << " yet\n";
    (draw ? draw : flat)(canvas, recipe);
    return canvas.picture();
}

}  // namespace art
