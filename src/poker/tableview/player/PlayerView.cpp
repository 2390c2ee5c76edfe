/*
 * Shows one PlayerEntity on a seat and keeps the display in step with it. setModel listens to the
 * entity and to its action timer, then refreshes the parts once by hand; clear ends the listening
 * and resets the view for another player. The entity's states are mapped to view states, which set
 * the alphas of the parts, while short tweens on the same alphas show the last move. Tweens and
 * states therefore have to stop each other before they begin. Photos come from a cache that
 * outlives the single view.
 */
#include "poker/tableview/player/PlayerView.h"

#include "platform/base/Texts.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/UsersProfileStartInfoVO.h"
#include "poker/strings/Strings.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/tableview/seats/BraceletPosition.h"
#include "poker/tableview/seats/SeatView.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/ImageUtils.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// Photos in the size of the plate, by the ids of their users. All tables share them.
struct Avatar {
    // The profile's photo value from which the texture was made; when the profile holds another,
    // the texture is out of date.
    Value address;
    Ref<gpu::Texture> texture;
};
// Entries stay until clearIconCache or removeIconFromCache drops them. The transparent std::less<>
// lets a string_view be looked up without making a string.
struct Avatars : Object {
    std::map<std::string, Avatar, std::less<>> all;
};

Ref<display::Image> defaultGift() {
    const auto gift = ImageFactory::createByTextureId(AssetID::POPUPS_GIFTS_ICON_GIFT_TEXTURE);
    gift->setSmoothing(false);
    gift->setAlpha(0.5);
    return gift;
}

struct Move {
    std::string_view status;
    std::uint32_t colour;
    std::string_view key;
};
// Found by the status in upper case: "raise" becomes "RAISE" and is shown in green with its
// translated word. A status without a row is shown as it stands, in white.
constexpr Move MOVES[] = {{"RAISE", 0x00B90F, "game_control_panel_for_web_raise"},
                          {"CALL", 0x00B90F, "game_control_panel_for_web_call"},
                          {"ALLIN", 0x00B90F, "game_control_panel_for_web_allin"},
                          {"FOLD", 0xD41E00, "game_control_panel_for_web_fold"},
                          {"CHECK", 0x0082D2, "game_control_panel_for_web_check"}};

}  // namespace

void PlayerView::clearIconCache() { loop::shared<Avatars>().all.clear(); }

void PlayerView::removeIconFromCache(std::string_view userId) {
    auto& avatars = loop::shared<Avatars>().all;
    // The next refreshIcon for this user builds the texture anew, even if his photo value is the
    // same.
    if (const auto found = avatars.find(userId); found != avatars.end()) avatars.erase(found);
}

// The order matters: makeTexts places the stack by plate_, makeButtons takes size and place from
// avatar_, and arrange adds what the others have made.
void PlayerView::initialize() {
    SpeakerView::initialize();
    makeCards();
    makePlate();
    makeTexts();
    makeButtons();
    arrange();
}

void PlayerView::makeCards() {
    const auto back = inject<AssetsProxy>()->getTexture(AssetID::CARD_BACK_TEXTURE);
    for (auto* card : {&card1_, &card2_}) {
        *card = make<CardView>(back);
        (*card)->setTouchable(false);
        (*card)->setAlpha(0);
    }
}

void PlayerView::makePlate() {
    avatar_ = ImageFactory::createByTextureId(AssetID::GAME_PLAYER_ICON_TEXTURE);
    // The view's origin is the player's middle, so parts are centred by moving them left by half
    // their width; trunc keeps that shift in whole pixels.
    setPosition(*avatar_, -std::trunc(avatar_->width() / 2), scaleValue(-53));
    plate_ = make<PlayerInfoPanel>();
    plate_->setTouchable(false);
    setPosition(*plate_, -std::trunc(plate_->width() / 2), -std::trunc(plate_->height() / 2));
    waiting_ = createProgress();
    setPosition(*waiting_, plate_->x() + scaleValue(5), plate_->y() + scaleValue(2));
    waiting_->setAlpha(0);
    level_ = make<LevelLabel>();
    // An empty texture holds the place until showBracelet knows the side of the seat.
    bracelet_ = ImageFactory::create(DynamicTextureFactory::getTextureEmpty(10, 10));
}

void PlayerView::makeTexts() {
    name_ = LabelFactory::createMLabel({}, PLAYER_NAME_LABEL_VIP_STYLE);
    name_->setWidth(scaleValue(100));
    name_->mMaxWidth = scaleValue(100);
    status_ = LabelFactory::create({}, PLAYER_STATUS_LABEL_STYLE);
    status_->setAlpha(0);
    stack_ = LabelFactory::create({}, PLAYER_STACK_LABEL_VIP_STYLE, plate_->x(),
                                  scaleValue(getValueByLocale(47, {}, {}, 44)));
    stack_->setWidth(plate_->width());
    stackCounterController_ = make<PlayerStackCounterController>(make<PokerCounter>(), stack_);
    stackCounterController_->counter()->setDuration(0.5);
}

void PlayerView::makeButtons() {
    profileButton_ = ButtonFactory::create(on(this, &PlayerView::onShowProfile));
    // An empty texture as large as the picture gives the button its area while the picture below
    // stays visible.
    profileButton_->setIcon(
        ImageFactory::create(DynamicTextureFactory::getTextureEmpty(avatar_->width(), avatar_->height())));
    setPosition(*profileButton_, avatar_->x(), avatar_->y());
    giftButton_ = ButtonFactory::create<MCustomHitAreaButton>(on(this, &PlayerView::onSendGift));
    giftButton_->setCustomHitArea(display::Rectangle{scaleValue(-5), scaleValue(-5), scaleValue(50), scaleValue(50)});
    giftButton_->setIcon(defaultGift());
}

Ref<RoundedRectTimer> PlayerView::createProgress() const {
    return make<RoundedRectTimer>(scaleValue(101), scaleValue(146), scaleValue(16), scaleValue(6));
}

// Also used to reorder children that are already here, so it relies on addChild bringing such a
// child to the top. The last in the list ends up above the others.
void PlayerView::arrange(std::initializer_list<Ref<display::DisplayObject>> fromBelow) {
    for (const auto& child : fromBelow) addChild(child);
}

void PlayerView::arrange() {
    arrange({card1_, card2_, waiting_, plate_, avatar_, name_, stack_, status_, profileButton_, giftButton_, level_,
             bracelet_});
}

void PlayerView::setChildIndexForShowCard() {
    arrange({waiting_, plate_, avatar_, profileButton_, giftButton_, level_, bracelet_, name_, card1_, card2_, stack_,
             status_});
}

void PlayerView::setChildIndexForHideCard() {
    arrange({card2_, card1_, waiting_, plate_, avatar_, name_, stack_, status_, profileButton_, giftButton_, level_,
             bracelet_});
}

void PlayerView::draw() {
    // The button's size is needed to centre it on the gift's point, and validating brings that
    // size up to date with the icon.
    giftButton_->validate();
    setPosition(*giftButton_, giftPosX() - giftButton_->width() / 2, giftPosY() - giftButton_->height() / 2);
}

// Expects a player, not null, as his timer and data are read here without a check.
void PlayerView::setModel(const Ref<PlayerEntity>& model) {
    validate();  // everything is built from here on
    model_ = model;
    heard_.follow(model, {{PlayerEntity::CHANGE_STATE_EVENT, on(this, &PlayerView::onModelChangeState)},
                          {PlayerEntity::CHANGE, on(this, &PlayerView::onChange)}});
    countdown_.follow(self(&model->actionTimeoutTimer()),
                      {{TimeoutEntity::TIMEOUT_PROGRESS, on(this, &PlayerView::onChangeTime)}});
    waiting_->minimum = 0;
    waiting_->maximum = model_->actionTimeout();
    onModelChangeState();
    refreshStack();
    refreshName();
    refreshIcon();
    refreshGift();
    refreshLevel();
    refreshBracelet();
    refreshVip();
}

// Without a player there is nothing to undo, so dispose after an earlier clear does not reset the
// parts twice.
void PlayerView::clear() {
    if (!model_) return;
    for (const auto& card : {card1_, card2_}) {
        card->setAlpha(0);
        card->setRotation(0);
        card->setBlackout(0);
    }
    setCardsBackTexture();
    avatar_->setTexture(inject<AssetsProxy>()->getTexture(AssetID::GAME_PLAYER_ICON_TEXTURE));
    name_->setText({});
    stopFades();
    status_->setAlpha(0);
    // The handlers read model_ without a check, so the listening must end before it becomes null.
    heard_.end(), countdown_.end();
    model_ = nullptr;
    // Otherwise the next endTimerFade would apply a goal that was set for this player.
    timerGoal_.reset();
    waiting_->stopSplash();
    waiting_->setCurrent(0);
    waiting_->reset();
    waiting_->setAlpha(0);
    stackCounterController_->setValue(0);
    stackCounterController_->counter()->stop();
    arrange();
    // Shows the seat again that was hidden while the player sat on it.
    setSeat(nullptr);
    // An empty name equals no state, so the next player's first setState takes effect even if it
    // asks for the look this one had.
    state_.clear();
}

void PlayerView::dispose() {
    // clear leaves the gift alone, so it is put back here. The button is null if the view was
    // never built; clear then returns at once, as a model is only set after building.
    if (giftButton_) giftButton_->setIcon(defaultGift());
    clear();
    SpeakerView::dispose();
}

// The player's data.

void PlayerView::onChange() {
    refreshName();
    refreshIcon();
    refreshGift();
    if (!model_->isYou() || std::isnan(model_->level())) refreshLevel();  // the user's own waits for its animation
    refreshBracelet();
    refreshVip();
}

void PlayerView::refreshName() {
    // A missing name leaves the old text, which clear has emptied after the last player.
    if (const Text& name = model_->name()) name_->setText(limit(*name, 8, "…"));
    name_->validate();
    setPosition(*name_, plate_->x() + (plate_->width() - name_->width()) / 2,
                scaleValue(getValueByLocale(-75, {}, {}, -78)));
}

void PlayerView::refreshVip() { plate_->setVip(model_->isVip()); }
void PlayerView::refreshBracelet() { bracelet_->setVisible(model_->showBracelet()); }
void PlayerView::refreshLevel() { level_->updateLevel(model_->level()); }

void PlayerView::refreshIcon() {
    if (!model_->icon()) return;
    // Players without a user id are kept under the id of their entity. A first visit creates an
    // entry with a null photo, which the next check takes as a reason to build it.
    auto& [address, photo] = loop::shared<Avatars>().all[model_->userId().value_or(model_->id)];
    if (const Value& now = model_->profile()["photo"]; !photo || !(address == now)) {  // he may have chosen another
        address = now;
        // Cropping and making a texture is done only for a new entry or a changed photo; otherwise
        // the views share the one that is there.
        photo = gpu::Texture::fromBitmap(resizeImage(*model_->icon(), static_cast<unsigned>(avatar_->width()),
                                                     static_cast<unsigned>(avatar_->height()), ResizeStyle::CROP));
    }
    avatar_->setTexture(photo);
}

void PlayerView::refreshGift() {
    auto icon = defaultGift();
    if (model_->giftIcon()) {
        icon = ImageFactory::create(gpu::Texture::fromBitmap(std::const_pointer_cast<Picture>(model_->giftIcon())));
        icon->setWidth(giftIconWidth());
        icon->setHeight(giftIconHeight());
    }
    giftButton_->setIcon(icon);
    // The new icon may have another size, so draw has to centre the button again.
    invalidate();
}

void PlayerView::refreshStack(bool withoutAnimation) {
    if (!model_) return;
    // The model's stack replaces whatever addToStack has added to the shown amount.
    shownStack_ = model_->stack;
    stackCounterController_->setValue(shownStack_);
    if (withoutAnimation) stackCounterController_->counter()->stop();
}

// Changes the number on show, not the model: with 500 shown and 200 added it reads 700 until
// refreshStack takes the model's stack again.
void PlayerView::addToStack(double amount) {
    shownStack_ += amount;
    stackCounterController_->setValue(shownStack_);
    stackCounterController_->counter()->stop();
}

// The last move.

void PlayerView::drawStatusText(std::string_view text) {
    const std::string status = base::upperCase(text);
    const auto* move = std::ranges::find(MOVES, status, &Move::status);
    const bool isMove = move != std::end(MOVES);
    // The style goes first because the colour is laid over its format. In the other order the
    // style could take the colour of the move away.
    status_->applyStyle();
    text::TextFormat format = status_->properties().format ? *status_->properties().format : text::TextFormat();
    format.colour = isMove ? move->colour : 0xFFFFFF;
    status_->setFormat(format);
    status_->setText(isMove ? Strings::getString(move->key) : status);
    status_->validate();
    setPosition(*status_, -status_->width() / 2, -status_->height() / 2);
}

void PlayerView::refreshStatus() {
    if (!model_ || !model_->isPlay()) return;
    drawStatusText(model_->status);
    // Earlier fades work on the same alphas and would pull against the new ones.
    stopFades();
    motion::animate(avatar_, 0.25).to(display::ALPHA, 0.2);
    // The word fades in for 0.25, rests for 2 and fades out for 0.25, so the picture is back after
    // 2.5. Both halves hang on this completion: if the tween is removed, showFaceAgain does not
    // run.
    motion::animate(status_, 0.25).to(display::ALPHA, 1).onComplete(on(this, &PlayerView::showFaceAgain));
}

void PlayerView::showFaceAgain() {
    motion::animate(status_, 0.25).to(display::ALPHA, 0).delay(2);
    motion::animate(avatar_, 0.25).to(display::ALPHA, 1).delay(2);
}

// Used for a fold: only the word goes, and the picture stays as dim as setState has made it.
void PlayerView::hideStatus() { motion::animate(status_, 0.2).to(display::ALPHA, 0).delay(2); }

void PlayerView::clearStatus() {
    if (model_ && model_->isPlay()) resetStatus();
}

// Sets no texture; it turns both cards back to angle 0 around the Y axis.
void PlayerView::setCardsBackTexture() {
    card1_->setRotationY(0);
    card2_->setRotationY(0);
}

// How the plate looks.

void PlayerView::onModelChangeState() {
    // Fold and winner have no row, as they are asked for through fold() and winner(). An entity
    // state without a row leaves the look as it is.
    static constexpr std::pair<std::string_view, std::string_view> STATES[] = {
        {PlayerEntity::UNDEFINED_STATE, DARK_STATE},
        {PlayerEntity::RESERVE_STATE, INVISIBLE_STATE},
        {PlayerEntity::BUYIN_STATE, INVISIBLE_STATE},
        {PlayerEntity::READY_STATE, DARK_STATE},
        {PlayerEntity::PLAY_WAIT_ACTION_STATE, ACTIVE_STATE},
        {PlayerEntity::PLAY_ACTION_TIMEOUT_STATE, ACTIVE_STATE},
        {PlayerEntity::PLAY_NO_GAME_STATE, DARK_STATE},
        {PlayerEntity::SITOUT_STATE, SITOUT_STATE},
        {PlayerEntity::REBUY_STATE, DARK_STATE}};
    // Such a player keeps both his look and his timer as they were.
    if (model_->isReady2()) return;
    if (model_->isActionTimeout()) showActTimeoutTimer();
    else hideActTimeoutTimer();
    for (const auto& [entity, view] : STATES)
        if (model_->state() == entity) setState(view);
}

void PlayerView::setState(std::string_view state) {
    // A repeated state must not restart the fades or write the status again.
    if (state_ == state) return;
    state_ = state;
    setVisible(state_ != INVISIBLE_STATE);
    if (state_ == WINNER_STATE) plate_->winnerAnimation();
    // A winner keeps the alphas he had and only gets the border. Later states call enabled or
    // disabled on the plate, which takes the border away.
    if (state_ == INVISIBLE_STATE || state_ == WINNER_STATE) return;
    stopFades();
    if (state_ == ACTIVE_STATE) {
        normalState();
        return shade(0, 1, 1, 1);
    }
    darkState();
    if (state_ == DARK_STATE) return shade(0, 0.6, 0.6, 0.4);
    if (state_ == SITOUT_STATE) {
        drawStatusText(Strings::getString("player_sit_out"));
        return shade(1, 0.6, 0.2, 0.2);
    }
    // Whatever was not handled above ends here as a fold. "FOLD" is a row of MOVES, so it appears
    // translated and in red.
    drawStatusText("FOLD");
    // Status and name keep their present alphas, so the word fades in from where it is instead of
    // jumping.
    shade(status_->alpha(), name_->alpha(), 0.6, 0.4);
    motion::animate(status_, 0.2).to(display::ALPHA, 1).onComplete(on(this, &PlayerView::hideStatus));
}

// The timer is left out because endTimerFade settles its fade. The callers set the alphas
// afterwards or begin new fades.
void PlayerView::stopFades() {
    for (const display::DisplayObject* part :
         std::initializer_list<const display::DisplayObject*>{avatar_.get(), status_.get(), name_.get(), stack_.get()})
        motion::mainClock().removeTweens(part);
}

// The level tag has no value of its own and is dimmed with the picture.
void PlayerView::shade(double status, double name, double stack, double picture) {
    status_->setAlpha(status);
    name_->setAlpha(name);
    stack_->setAlpha(stack);
    avatar_->setAlpha(picture);
    level_->setAlpha(picture);
}

// The time to act.

void PlayerView::onChangeTime(double progress) {
    if (!model_->isActionTimeout()) return;
    if (progress >= 1) return hideActTimeoutTimer();
    // The limit is read again in case it has changed since setModel. With a limit of 20 and a
    // progress of 0.25 the timer stands at 5.
    waiting_->maximum = model_->actionTimeout();
    waiting_->setCurrent(waiting_->maximum * progress);
}

void PlayerView::showActTimeoutTimer() {
    // The last move may have dimmed the picture, which should be clear when it is his turn.
    if (avatar_->alpha() < 1) motion::animate(avatar_, 0.25).to(display::ALPHA, 1);
    endTimerFade();
    fadeTimer(1);
}

void PlayerView::hideActTimeoutTimer() {
    motion::mainClock().removeTweens(waiting_);
    // A hidden timer needs no fade, only a reset for the next turn.
    if (waiting_->alpha() == 0) return waiting_->reset();
    endTimerFade();
    fadeTimer(0);
}

void PlayerView::fadeTimer(double alpha) {
    timerGoal_ = alpha;
    auto& fade = motion::animate(waiting_, 0.25).to(display::ALPHA, alpha);
    // The reset waits for the end of the fade, so the timer does not jump back while it can still
    // be seen.
    if (alpha == 0) fade.onComplete(on(this, &PlayerView::onTimerHidden));
}

// Brings a running fade to its goal before another begins. A hiding fade caught at alpha 0.4 goes
// to 0 and is reset here, as its own completion no longer comes. An empty timerGoal_ does not
// equal 0, so without a goal nothing is reset.
void PlayerView::endTimerFade() {
    if (timerGoal_) waiting_->setAlpha(*timerGoal_);
    if (timerGoal_ == 0) waiting_->reset();
    timerGoal_.reset();
    motion::mainClock().removeTweens(waiting_);
}

// Where he sits.

void PlayerView::setSeat(const Ref<SeatView>& seat) {
    // Leaving gives the seat back to the table; this needs the old seat_, so it comes before the
    // assignment.
    if (!seat && seat_) seat_->setVisible(true);
    seat_ = seat;
    if (!seat_) return;
    setPosition(*this, seat_->x(), seat_->y());
    const bool isReserving = model_ && model_->state() == PlayerEntity::RESERVE_STATE;
    // The seat is hidden under its player, but a reserved one stays visible, as the player himself
    // is invisible while he reserves.
    seat_->setVisible(isReserving || seat_->state() == SeatView::RESERVED_STATE);
    if (isReserving) seat_->setState(SeatView::RESERVED_STATE);
    // A seat at y 120 gets UP, one at -120 or exactly 0 gets DOWN.
    setChatCalloutDirection(seat_->y() > 0 ? kit::Direction::UP : kit::Direction::DOWN);
    setPosition(*level_, scaleValue(-50), scaleValue(-55));
    showBracelet();
}

// Needs a seat, which setSeat has checked. An empty side leaves the bracelet as it was, and any
// side other than left counts as right.
void PlayerView::showBracelet() {
    const std::string_view side = seat_->info.braceletPosition;
    if (side.empty()) return;
    const auto& info = side == BraceletPosition::POSITION_LEFT ? positions_->playerBraceletLeftDisplayInfo
                                                               : positions_->playerBraceletRightDisplayInfo;
    setPosition(*bracelet_, scaleValue(info.x), scaleValue(info.y));
    bracelet_->setTexture(inject<AssetsProxy>()->getTexture(info.extra.imageId));
    if (!bracelet_->texture()) return;
    // A texture 60 wide with a scale of 2 is shown 30 wide.
    bracelet_->setWidth(bracelet_->texture()->width() / info.extra.scale);
    bracelet_->setHeight(bracelet_->texture()->height() / info.extra.scale);
}

// What others do with him.

Ref<kit::Callout> PlayerView::createChatCallout(const std::string& text) {
    return showBalloon(text, model_ && model_->isVip() ? "balloon-vip-label-style" : "balloon-label-style");
}

void PlayerView::onShowProfile() {
    if (!model_) return;
    // The popup opens for the user and for others alike; only the tracking below differs. A player
    // without a user id passes an empty one.
    inject<PopupManager>()->openPopup("user-profile-popup",
                                      make<UsersProfileStartInfoVO>(model_->userId().value_or(""), "table"));
    const Value params = Value::map({{"profile_opening_place", "table"}});
    if (!model_->isYou()) return Tracker::track("show_friend_info", "table", params);
    Tracker::track("user_profile_menu_open", "table",
                   TrackersUtils::getParamsForUserProfileMenuOpen(params, inject<IDataModelReader>()->likes()));
}

void PlayerView::onSendGift() {
    // A click on a view without a player is dropped.
    if (model_) bubble(SHOW_SEND_GIFT_POPUP_CLICK_EVENT, model_);
}

}  // namespace poker
