/*
 * Builds the collection's popup on top of an artwork clip and keeps it in step with the
 * GachaSystem. The state decides which panels, offers and buttons are visible, and won pieces fade
 * in before the puzzles are read again from the data model. The view neither buys nor collects: it
 * emits events and leaves the rest to its mediator.
 */
#include "poker/minigames/gacha/GachaView.h"

#include "poker/core/Constants.h"
#include "poker/core/sound/Sounds.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

// COLUMN is the step from one puzzle to the next. The third starts at 2 * 264 = 528, so its offer
// button reaches from 563 to 796 and stays within WIDTH.
constexpr double WIDTH = 829, HEIGHT = 555, COLUMN = 264, FADE_SECONDS = 1;
constexpr double DONE_PANEL_SHIFT = 100;  // of the artwork

// The artwork's names for the puzzles.
constexpr std::pair<std::string_view, std::string_view> DICTIONARY[] = {
    {"first", "black_cat"}, {"second", "witch"}, {"third", "haunted_house"}};

// The artwork has a panel for each of two languages: "mcFinalPanel" becomes "mcFinalPanel_ru" in
// Russian and "mcFinalPanel_en" in every other locale.
std::string localPanel(std::string_view name) {
    return std::string(name) + (Strings::getLocale() == "ru" ? "_ru" : "_en");
}

}  // namespace

void GachaView::initializePopup() {
    initBg("popups/gacha-event/background", display::Grid::three(10, 2), {.width = WIDTH});
    addBgDecoration("popups/gacha-event/panel", display::Grid::three(5, 2), {.x = 12, .y = 12, .width = 802});
    place(*this, {.width = WIDTH, .height = HEIGHT});
    addArtwork();
    time_ = addLabel(*contentLayer_, "", "LABEL_MULLER_EXTRA_BOLD_36_FFFFFF_LEFT", {.y = 89});
    const auto& collection = gachaSystem_->gachaCollectionVO();
    if (!collection) return;  // the mediator closes it

    const std::string reward = numberToString(collection->reward->chips);
    addText(*contentLayer_, reward, "LABEL_MULLER_EXTRA_BOLD_38_FFFFFF_LEFT", 31, 97, 300);
    addPuzzles(*collection);
    addOffers(*collection);
    addCollectionReward(reward);

    // Listening starts last, because layOutByState uses the collect label and button without a
    // check, and they exist only from addCollectionReward on.
    gachaSystem_->addEventListener(GachaSystem::CHANGE_STATE, on(this, &GachaView::onState));
    gachaSystem_->addEventListener(GachaSystem::CHANGE_TIME, on(this, &GachaView::updateTime));
    gachaSystem_->addEventListener(GachaSystem::ADD_PUZZLE, on(this, &GachaView::addPuzzle));
    gachaSystem_->addEventListener(GachaSystem::CHANGE_STATE_TO_FULL_COLLECTION, on(this, &GachaView::layOutByState));
    // Events tell only of changes, so the present state and time have to be fetched once.
    layOutByState();
    updateTime();
}

// The picture.

void GachaView::addArtwork() {
    artwork_->setLoop(false);
    // The frame carries the language, so the clip stands still on it and is not played.
    artwork_->goTo(Strings::getLocale() == "ru" ? 2 : 1);
    artwork_->setScale(scaleValue(1, false) / 2);  // drawn at twice the design's size
    setPosition(*artwork_, scaleValue(7), scaleValue(-5));
    addChildAt(artwork_, 1);  // below the content

    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE", {});
    if (const auto holder = artwork_->child("mcBtnClose")) {  // its place; the button lies above the content
        // The holder lies inside the scaled and shifted artwork, so its origin has to be converted
        // to this view's coordinates.
        const display::Point place = holder->transformTo(this).apply(display::Point{});
        setPosition(*closeBtn_, place.x, place.y);
    }
    // Remembered before anything moves the panel. layOutByState counts from this value, so
    // repeated calls do not push it further down.
    if (const auto panel = artwork_->child(localPanel("mcFinalPanel"))) finalPanelY_ = panel->y();
}

// The reward is matched by position and the progress by id, so gachasConfig has to list the
// puzzles in the order of DICTIONARY.
void GachaView::addPuzzles(const GachaCollectionVO& collection) {
    for (std::size_t i = 0; i < std::size(DICTIONARY); ++i) {
        const auto& [group, gachaId] = DICTIONARY[i];
        const auto profit =
            addText(*contentLayer_, "", "LABEL_MULLER_BLACK_32_ffcc00_CENTER", 20 + COLUMN * i, 299, 265);
        // With fewer entries than columns the label stays empty.
        if (i < collection.gachasConfig.size())
            profit->setText(numberToString(collection.gachasConfig[i]->reward->chips));
        const auto wrapper = make<GachaWrapper>(artwork_, group, profit);
        wrapper->setGachaVO(dataModel_->getGachaVO(gachaId));
        // addPuzzle finds the wrapper of a won piece by this key.
        wrappers_[std::string(gachaId)] = wrapper;
    }
}

Ref<MButton> GachaView::addButton(const Handler& listener, const std::string& text, double x, double y) {
    const auto button = ButtonFactory::create(listener, text, GREEN);
    button->setAutoFlattenStep(10);
    addPiece(*contentLayer_, button, {.x = x, .y = y, .width = 233});
    return button;
}

// The offers.

void GachaView::addOffers(const GachaCollectionVO& collection) {
    // Limited by the columns as well, so a fourth offer would not be shown.
    for (std::size_t i = 0; i < collection.serviceIds.size() && i < std::size(DICTIONARY); ++i) {
        const int serviceId = collection.serviceIds[i];
        const auto price = dataModel_->getPriceVO(serviceId);
        // An offer without a price leaves its column empty. The others keep their places, as x
        // depends on i and not on the number of offers added.
        if (!price) continue;
        const double x = COLUMN * i;
        offers_.push_back(
            {serviceId, addText(*contentLayer_, "", "LABEL_MULLER_BLACK_30_FFFFFF_CENTER", 27 + x, 399, 245),
             addText(*contentLayer_, "", "LABEL_MULLER_BOLD_18_55E200_CENTER", 27 + x, 432, 245),
             addButton(on(this, &GachaView::buy).with(serviceId),
                       fill(Strings::getString("promo_buy_btn"), moneyToString(price->price)), 35 + x, 453)});
    }
    // The labels were made empty; they are filled by the same code that serves later price
    // updates.
    updateStatusLabels();
}

void GachaView::updateStatusLabels() {
    for (const Offer& offer : offers_) {
        const auto price = dataModel_->getPriceVO(offer.serviceId);
        // If the price has disappeared, the last texts remain.
        if (!price) continue;
        offer.chips->setText(numberToString(price->amount));
        offer.status->setText(fill(Strings::getString("buy_menu_status_points"), numberToString(price->statusPoints)));
    }
}

void GachaView::setEnabled(bool enabled) {
    for (const Offer& offer : offers_) offer.button->setTouchable(enabled);
}

void GachaView::buy(int serviceId) {
    // Takes the price that holds at the moment of the tap. If there is none any more, the tap has
    // no effect.
    if (const auto price = dataModel_->getPriceVO(serviceId)) emit(BUY_EVENT, price);
}

// The states.

void GachaView::addCollectionReward(const std::string& chips) {
    collectValue_ = addText(*contentLayer_, chips, "LABEL_MULLER_EXTRA_BOLD_30_FFFFFF_CENTER", 0, 440, WIDTH);
    // Centred under the amount: (829 - 233) / 2 = 298. The 233 has to agree with the width in
    // addButton.
    collectButton_ = addButton(emitting(COLLECT_COLLECTION_REWARD_EVENT), Strings::getString("buy_chips_collect"),
                               (WIDTH - 233) / 2, 484);
}

// A collection that has just been finished keeps its look until the player has seen the last puzzle's reward.
void GachaView::onState() {
    if (gachaSystem_->state() == GachaSystem::STATE_NONE) return close();
    // The full state is skipped here and laid out on CHANGE_STATE_TO_FULL_COLLECTION, which
    // GachaWinMediator causes when the last reward is collected.
    if (gachaSystem_->state() != GachaSystem::STATE_FULL_COLLECTION) layOutByState();
    updateTime();
}

// There are three looks. A running collection shows the offers, a full one the final panel with
// its reward and button, and a finished one the final panel alone, moved down by 100.
void GachaView::layOutByState() {
    const bool isOpen = gachaSystem_->state() == GachaSystem::STATE_IN_PROGRESS,
               isFull = gachaSystem_->state() == GachaSystem::STATE_FULL_COLLECTION;
    if (const auto panel = artwork_->child(localPanel("mcBottomPanel"))) panel->setVisible(isOpen);
    if (const auto panel = artwork_->child(localPanel("mcFinalPanel"))) {
        panel->setVisible(!isOpen);
        panel->setY(finalPanelY_ + (isOpen || isFull ? 0 : DONE_PANEL_SHIFT));
    }
    for (const Offer& offer : offers_) {
        offer.chips->setVisible(isOpen);
        offer.status->setVisible(isOpen);
        offer.button->setVisible(isOpen);
    }
    collectValue_->setVisible(isFull);
    collectButton_->setVisible(isFull);
}

void GachaView::updateTime() {
    const double left = gachaSystem_->leftTime();
    // The time is NaN before the first measurement and can fall below zero at the end. Neither is
    // greater than 0, so both show as zero.
    time_->setText(convertMilliseconds(left > 0 ? left * MeasurementUnits::MILLISECONDS_IN_SECOND : 0));
    // The new text must be laid out before its width is read. The label is then set with its right
    // edge 31 from the popup's, which has to be redone whenever the text gets wider or narrower.
    time_->validate();
    time_->setX(width() - scaleValue(31) - time_->width());
}

// Pieces that were won.

void GachaView::addPuzzle(const Ref<const PuzzleVO>& won) {
    // Relies on at least one piece, because front() is taken below; the GachaSystem does not emit
    // an empty set. Pieces of a puzzle that has no wrapper are passed over.
    soundManager_->play(Sounds::ZRSLOT_SPIN_STOP_1);
    for (const auto& item : won->gachaItemVOs)
        if (const auto wrapper = wrappers_.find(item->gachaId.value_or("")); wrapper != wrappers_.end())
            wrapper->second->openPuzzle(item->puzzleId, FADE_SECONDS);
    // Waits 1 * 1000 ms, just as long as the fade lasts.
    loop::after(FADE_SECONDS * 1000, on(this, &GachaView::onPuzzleShown).with(won->gachaItemVOs.front()));
}

void GachaView::onPuzzleShown(const Ref<const GachaItemVO>& first) {
    // All puzzles are refreshed, not only the first piece's, since one purchase can bring pieces
    // for several. The event follows, so a reward popup opens over up-to-date pictures.
    for (const auto& [gachaId, wrapper] : wrappers_) wrapper->setGachaVO(dataModel_->getGachaVO(gachaId));
    emit(PUZZLE_ANIMATION_COMPLETE_EVENT, first);
}

}  // namespace poker
