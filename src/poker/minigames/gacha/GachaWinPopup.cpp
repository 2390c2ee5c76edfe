/*
 * Shows the reward of one finished puzzle and asks the server for it when the player taps the
 * button. The mediator looks the amount up in the running collection, while the view draws it over
 * a picture that is loaded by address. When the whole collection is done, collecting also lets the
 * GachaSystem tell the collection's popup to change its look.
 */
#include "poker/minigames/gacha/GachaWinPopup.h"

#include "poker/core/sound/Sounds.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// The button is centred with these: (342 - 224) / 2 = 59.
constexpr double WIN_WIDTH = 342, BUTTON_WIDTH = 224;
constexpr double PATIENCE = 5000;  // ms; then the reward does without its picture

}  // namespace

void GachaWinView::initializePopup() {
    initBg("popups/gacha-event/win-background");
    initWaitingAnimationMC();

    // An empty texture holds the place until the loader has the picture. It is added first so that
    // the button and the amount lie above it.
    const auto image = addPiece(
        *contentLayer_, ImageFactory::create(DynamicTextureFactory::getTextureEmpty(scaleValue(335), scaleValue(389))),
        {.x = 3.5});
    addButton(*contentLayer_, emitting(COLLECT_EVENT), Strings::getString("buy_chips_collect"), GREEN,
              {.x = (WIN_WIDTH - BUTTON_WIDTH) / 2, .y = 418, .width = BUTTON_WIDTH});
    addLabel(*contentLayer_, numberToString(reward_), "LABEL_TT_SOUSES_BLACK_ITALIC_39_fdeb25_CENTER",
             {.y = 326, .width = WIN_WIDTH}, WIN_WIDTH);

    // For the puzzle "witch" the picture's name is "win_popup_witch".
    const std::string url =
        inject<UrlFactory>()->getGachaImageUrl(puzzle_.collectionId, "win_popup_" + puzzle_.gachaId);
    waitFor({make<ImageLoader>(image, url)}, PATIENCE);
}

// Finds the puzzle by its id, not by position. An unknown id or a missing collection gives 0.
double GachaWinMediator::reward() const {
    if (const auto& collection = gachaSystem_->gachaCollectionVO())
        for (const auto& puzzle : collection->gachasConfig)
            if (puzzle->id == params_.gachaId) return puzzle->reward->chips;
    return 0;
}

// Asks whether the collection as a whole is done, not which puzzle this popup is for. Without a
// collection the answer is no, and the smaller fanfare plays.
bool GachaWinMediator::isLastPuzzle() const {
    return gachaSystem_->gachaCollectionVO() && gachaSystem_->gachaCollectionVO()->isDone;
}

void GachaWinMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(GachaWinView::COLLECT_EVENT, on(this, &GachaWinMediator::collect));
    soundManager_->play(isLastPuzzle() ? Sounds::ZRPOKER_BIG_WIN_BRASLET : Sounds::ZRPOKER_ROUND_1_WIN);
    muteMusicService_->muteOnTime(isLastPuzzle() ? 10000 : 4000);
    Tracker::track("gacha_win_popup_open", "gacha_popup");
}

void GachaWinMediator::collect() {
    // Runs as the callback of the request, so the list is fetched after the server has handled the
    // reward.
    const Handler refresh = on(&*serverConnector_, &ServerConnector::getActualPriceList);
    serverConnector_->collectGachaReward(params_.gachaId, {.callback = refresh});
    // GachaView has held its old look back until this event, which makes it lay itself out again.
    if (isLastPuzzle()) gachaSystem_->dispatchFullCollectionState();
    hideNotify();
}

}  // namespace poker
