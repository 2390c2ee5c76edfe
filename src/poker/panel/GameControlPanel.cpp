/*
 * Lays out the buttons for acting at a poker table and turns presses into GAME_ACTION events. A
 * change of the table leads through refresh to refreshNow, which rebuilds the strip from the idle
 * layout each time, then adds either the buttons of the user's turn or the toggles for acting
 * ahead. Two layers, game_ and sitout_, take turns being visible, and the visibility of sitout_ is
 * itself the sit-out state. The visibility of confirmBtn_ likewise marks the raise view as open.
 * Selections made ahead live in the table's possibleActions, and the toggles mirror them.
 */
#include "poker/panel/GameControlPanel.h"

#include "platform/base/Convert.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/sound/Sounds.h"
#include "poker/model/TempModel.h"
#include "poker/panel/banner/AdBannerView.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableEventLogger.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

void show(const Ref<MButton>& button, bool isVisible, bool isEnabled) {
    button->setVisible(isVisible);
    button->setEnabled(isEnabled);
}

}  // namespace

GameControlPanel::GameControlPanel() {
    const GameActionPanelDescription& places = positions_->gameActionPanelDescription;
    addChild(game_);
    addChild(sitout_);
    // isSitout reads this flag, and refreshNow at the end of the constructor would return at once
    // if it were still true.
    sitout_->setVisible(false);

    addAt(*game_, raiseView_, places.raise);
    // Closed means transparent and untouchable, not invisible, so that openRaise and closeRaise
    // can fade the view through its alpha.
    raiseView_->setTouchable(false);
    raiseView_->setAlpha(0);
    raiseView_->addEventListener(kit::CHANGE, on(this, &GameControlPanel::onRaiseChange));
    raiseView_->addEventListener(RaiseView::BUTTON_PRESS, on(this, &GameControlPanel::onShareOfPot));
    buildButtons(places);
    buildSitout(places);
    if (places.banner) game_->addChild(make<AdBannerForGameView>(*places.banner));

    tempModel_->addEventListener(TempModelEventType::STARTED_CARD_ANIMATION,
                                 on(this, &GameControlPanel::onCardAnimationStarted));
    // Makes up for the refresh calls that were dropped while the cards were moving.
    tempModel_->addEventListener(TempModelEventType::COMPLETED_CARD_ANIMATION, on(this, &GameControlPanel::refreshNow));
    Context::eventDispatcher().addEventListener(GlobalEvents::AUTO_RESIZE_EVENT_TIMEOUT,
                                                on(this, &GameControlPanel::onTimeout));
    refreshNow();
}

void GameControlPanel::buildButtons(const GameActionPanelDescription& places) {
    using Actions = PossibleActionsEntity;
    const auto press = [&](std::string_view action) { return on(this, &GameControlPanel::act).with(action); };
    const auto raise = [&](std::string_view action) {
        return on(this, &GameControlPanel::onRaisePressed).with(action);
    };
    const auto add = [&](const ButtonDescription& place, const Handler& listener = {},
                         std::string_view event = kit::TRIGGERED) {
        return addPiece(*game_, create(place, listener, event));
    };
    const auto toggle = [&](const ButtonDescription& place) {
        return add(place, on(this, &GameControlPanel::onToggle), kit::CHANGE);
    };

    foldBtn_ = add(places.foldBtn, press("fold"));
    checkBtn_ = add(places.checkBtn, press("check"));
    callBtn_ = add(places.callBtn, press("call"));
    allinBtn_ = add(places.allinBtn, press("allin"));
    raiseBtn_ = add(places.raiseBtn, raise("raise"));
    betBtn_ = add(places.betBtn, raise("bet"));
    // Without a listener: these two only stand grey in the place of their toggles and stay
    // disabled.
    checkFoldBtn_ = add(places.checkFoldBtn);
    callAnyBtn_ = add(places.callAnyBtn);
    dashOption_ = add(places.dashOption, press("dash"));
    foldOption_ = toggle(places.foldOption);
    checkOption_ = toggle(places.checkOption);
    callOption_ = toggle(places.callOption);
    // Pairs each toggle with the grey button it replaces and with the two model fields that offer
    // and select it, so the loops elsewhere need no case per action. The all-in toggle has no grey
    // partner.
    toggles_ = {
        {foldOption_, foldBtn_, &Actions::showFoldOption, &Actions::selectFoldOption},
        {toggle(places.checkFoldOption), checkFoldBtn_, &Actions::showCheckFoldOption, &Actions::selectCheckFoldOption},
        {checkOption_, checkBtn_, &Actions::showCheckOption, &Actions::selectCheckOption},
        {callOption_, callBtn_, &Actions::showCallOption, &Actions::selectCallOption},
        {toggle(places.callAnyOption), callAnyBtn_, &Actions::showCallAnyOption, &Actions::selectCallAnyOption},
        {toggle(places.allinOption), nullptr, &Actions::showAllinOption, &Actions::selectAllinOption}};
    confirmBtn_ = add(places.confirmBtn, on(this, &GameControlPanel::confirmRaise).with(false));
    confirmBtn_->setVisible(false);

    for (const Button& button : {callBtn_, callOption_}) button->mMaxWidth = scaleValue(isPhone() ? 162 : 110);
}

GameControlPanel::Button GameControlPanel::create(const ButtonDescription& place, const Handler& listener,
                                                  std::string_view event) {
    const auto button = ButtonFactory::create(listener, place.labelId, place.style, event);
    button->applyStyle();  // first, since the layout's offsets replace those of the look
    setPosition(*button, place.x, place.y);
    button->setWidth(place.width);
    button->setHeight(place.height);
    if (place.iconOffsetX) button->setIconOffsetX(*place.iconOffsetX);
    if (place.iconOffsetY) button->setIconOffsetY(*place.iconOffsetY);
    if (place.labelOffsetX) button->setLabelOffsetX(*place.labelOffsetX);
    if (place.labelOffsetY) button->setLabelOffsetY(*place.labelOffsetY);
    if (place.downStateIconOffsetY) button->setDownStateIconOffsetY(*place.downStateIconOffsetY);
    return button;
}

void GameControlPanel::buildSitout(const GameActionPanelDescription& places) {
    const auto& [background, label] = places.sitoutTimer;
    if (background.visible) addAt(*sitout_, ImageFactory::createByTextureId(background.textureId), background);
    sitout_->addChild(sitoutLabel_);
    sitout_->addChild(create(places.backBtn, on(this, &GameControlPanel::onBackPressed), kit::TRIGGERED));
}

void GameControlPanel::setTableEntity(const Ref<TableEntity>& table) {
    if (table != table_) leaveSitout();  // nobody sits out at a table that he has only just come to
    table_ = table;
    heard_.follow(table, {{PossibleActionsEntity::CHANGE, on(this, &GameControlPanel::onTableChange)},
                          {TableToViewEvent::SITOUT, on(this, &GameControlPanel::onSitout)},
                          {TableToViewEvent::BACK, on(this, &GameControlPanel::onBack)}});
    refresh();
}

PossibleActionsEntity GameControlPanel::possibleActions() const {
    // A copy, or a default one without a table. Changes to it would not reach the table, so
    // onToggle and onRaiseChange write through table_ instead.
    return table_ ? *table_->possibleActions : PossibleActionsEntity();
}

void GameControlPanel::onTableChange() {
    if (table_->tableState() == TableEntity::STANDUP_STATE) leaveSitout();
    refresh();
}

void GameControlPanel::refresh() {
    if (!tempModel_->isRunningCardAnimation()) refreshNow();
}

void GameControlPanel::refreshNow() {
    // The strip stays as it is during a sit-out; the methods that end one refresh it afterwards.
    if (isSitout()) return;
    const PossibleActionsEntity choice = possibleActions();
    // Must come before showIdle, because closing makes raiseBtn_ visible and the layout steps then
    // decide whether it stays.
    closeRaise();
    mirrorSelection(choice);
    showIdle();
    if (choice.play) {
        choice.act ? showTurn(choice) : showToggles(choice);
        // Reads which raise buttons are visible, so it must follow the layout and precede
        // openRaise, which hides them.
        configureRaise(choice);
    }
    setCallLabels();
    if (choice.play && choice.act && choice.needOpenRaise && dataModel_->isInSplit("raise", 2))
        openRaise(raiseBtn_->visible() ? "raise" : "bet", true);
}

void GameControlPanel::mirrorSelection(const PossibleActionsEntity& choice) {
    const bool isWaiting = choice.play && !choice.act;
    // setSelected can raise the same CHANGE event as a press; the flag keeps onToggle from writing
    // this back into the model. On the user's turn nothing is shown as selected.
    isRefreshing_ = true;
    for (const Toggle& toggle : toggles_) toggle.button->setSelected(isWaiting && choice.*toggle.isSelected);
    dashOption_->setSelected(isWaiting && choice.selectFoldOption);
    isRefreshing_ = false;
}

// All places with their grey buttons. The other layouts begin with it.
void GameControlPanel::showIdle() {
    for (const Button& button : {foldBtn_, checkBtn_, callBtn_, raiseBtn_, checkFoldBtn_, callAnyBtn_})
        show(button, true, false);
    for (const Button& button : {allinBtn_, betBtn_, dashOption_}) button->setVisible(false);
    for (const Toggle& toggle : toggles_) toggle.button->setVisible(false);
    if (isPhone()) callBtn_->setVisible(false);  // would show through the one for any amount, which lies on it
}

void GameControlPanel::showTurn(const PossibleActionsEntity& choice) {
    // Fold, check and call stay in place and turn grey when not allowed, while raise, all-in and
    // bet disappear.
    foldBtn_->setEnabled(choice.showFold);
    checkBtn_->setEnabled(choice.showCheck);
    show(callBtn_, true, choice.showCall);
    show(raiseBtn_, choice.showRaise, choice.showRaise);
    show(allinBtn_, choice.showAllin, choice.showAllin);
    show(betBtn_, choice.showBet, choice.showBet);
    callAnyBtn_->setVisible(!isPhone());
}

void GameControlPanel::showToggles(const PossibleActionsEntity& choice) {
    for (const auto& [button, inactive, isOffered, isSelected] : toggles_) {
        button->setVisible(choice.*isOffered);
        if (inactive) inactive->setVisible(!(choice.*isOffered));
    }
    // At a dash table the dash button takes the place of the fold toggle. Unlike a toggle it sends
    // its action at once, through act.
    if (table_->isDashPoker()) {
        dashOption_->setVisible(choice.showFoldOption);
        foldOption_->setVisible(false);
    }
    if (!isPhone()) return;
    callBtn_->setVisible(false);
    if (choice.showCallOption) {  // stands in the place of the check
        checkBtn_->setVisible(false);
        checkOption_->setVisible(false);
    }
}

void GameControlPanel::setCallLabels() {
    const auto you = table_ ? table_->getPlayerById(PlayerEntity::YOU) : nullptr;
    // With a highest bet of 200 and 50 already put in by the user, the label adds 150. Nothing is
    // added when there is no table, nothing left to call or the button is disabled.
    const double amount = you ? table_->getMaxPlayerBet() - you->bet : 0;
    const auto label = [&](const Button& button, const std::string& text) {
        button->setLabel(button->isEnabled() && amount > 0 ? text + " " + numberToSmartFormat(amount) : text);
    };
    label(callBtn_, positions_->gameActionPanelDescription.callBtn.labelId);
    label(callOption_, positions_->gameActionPanelDescription.callOption.labelId);
}

void GameControlPanel::onToggle(Event& event) {
    if (isRefreshing_ || !table_) return;
    isRefreshing_ = true;
    // Clears the old choice first, so at most one stays selected. Pressing a selected toggle again
    // leaves none, since its own state, now off, is what gets stored.
    table_->possibleActions->unselectAll();
    for (const Toggle& toggle : toggles_) {
        if (toggle.button.get() != event.target) toggle.button->setSelected(false);
        else (*table_->possibleActions).*toggle.isSelected = toggle.button->isSelected();
    }
    isRefreshing_ = false;
    table_->logger()->player_auto_decision_state_change();
}

// New cards change everything: what was selected before them is forgotten, in the model too.
void GameControlPanel::onCardAnimationStarted() {
    if (!isSitout()) {
        closeRaise();
        showIdle();
        setCallLabels();
    }
    // isRefreshing_ stays false here, so a toggle that goes off passes through onToggle, and that
    // clears the table's selection.
    for (const Toggle& toggle : toggles_) toggle.button->setSelected(false);
    dashOption_->setSelected(false);
}

void GameControlPanel::configureRaise(const PossibleActionsEntity& choice) {
    const bool isRange = raiseBtn_->visible() || betBtn_->visible();
    if (!isRange && !allinBtn_->visible()) return;
    // With a minimum of 40 and a maximum of 500 the third argument is 40, or 500 when only the
    // all-in button is visible.
    raiseView_->config(choice.minAmount, choice.maxAmount, isRange ? choice.minAmount : choice.maxAmount,
                       table_->smallBlind());
}

void GameControlPanel::openRaise(const std::string& action, bool isAutomatic) {
    raiseAction_ = action;
    isRaiseByUser_ = !isAutomatic;
    raiseView_->setTouchable(true);
    raiseBtn_->setVisible(false);
    betBtn_->setVisible(false);
    confirmBtn_->setVisible(true);
    // Stops a fade-out that closeRaise may have started, so that two tweens do not pull at the
    // same alpha.
    motion::mainClock().removeTweens(raiseView_);
    motion::animate(raiseView_, 0.2).to(display::ALPHA, 1);
    Context::eventDispatcher().emit(GlobalEvents::SHOW_RISE_PANEL);
}

void GameControlPanel::closeRaise() {
    raiseView_->setTouchable(false);
    if (!confirmBtn_->visible()) return;
    raiseBtn_->setVisible(true);
    confirmBtn_->setVisible(false);
    isRaiseByUser_ = false;
    motion::mainClock().removeTweens(raiseView_);
    motion::animate(raiseView_, 0.2).to(display::ALPHA, 0);
    Context::eventDispatcher().emit(GlobalEvents::HIDE_RISE_PANEL);
}

void GameControlPanel::onRaisePressed(const std::string& action) {
    openRaise(action, false);
    send({});
}

void GameControlPanel::onShareOfPot(const std::string& kind) {
    static const std::map<std::string_view, double> SHARES{
        {RaiseView::POT, 1}, {RaiseView::POT_34, 0.75}, {RaiseView::POT_12, 0.5}};
    // With a pot of 800, POT_34 sets 600. A kind that is not listed means all-in.
    const auto share = SHARES.find(kind);
    if (share == SHARES.end()) raiseView_->setAllIn();
    else if (table_) raiseView_->setValue(table_->pots->totalPot() * share->second);
    // Choosing a share makes an automatically opened raise the user's own, so onTimeout will
    // confirm it.
    isRaiseByUser_ = true;
}

void GameControlPanel::onRaiseChange() {
    if (!soundManager_->isPlaying(Sounds::ZRPOKER_RAISE_UP_ROLL)) soundManager_->playFx(Sounds::ZRPOKER_RAISE_UP_ROLL);
    if (table_) table_->possibleActions->needOpenRaise = false;  // once a turn is enough
}

void GameControlPanel::confirmRaise(bool isAutoRaise) {
    // Clears isRaiseByUser_ before sending, so that a later timeout does not confirm the same
    // raise again. Closing only fades the view, so its value can still be read below.
    closeRaise();
    if (raiseView_->isAllin()) send({"allin", {}, isAutoRaise});
    else send({raiseAction_, raiseView_->value(), isAutoRaise});
}

void GameControlPanel::onTimeout() {
    // A raise view that opened by itself is not confirmed unless he pressed a share of the pot.
    if (isRaiseByUser_) confirmRaise(true);
}

void GameControlPanel::act(const std::string& action) {
    closeRaise();
    send({action});
}

void GameControlPanel::onSitout(const Ref<PlayerEntity>& player) {
    if (!player || !player->isYou()) return;
    leaveSitout();
    sitoutTime_ = player->sitoutTimeout();
    // No real count is negative, so the first onSitoutProgress is sure to set the text.
    secondsLeft_ = -1;
    const auto& countdown = table_->sitoutTimeoutEntity();
    countdown_.follow(countdown, {{TimeoutEntity::TIMEOUT_PROGRESS, on(this, &GameControlPanel::onSitoutProgress)}});
    game_->setVisible(false);
    sitout_->setVisible(true);
    // Comes after the switch of layers: if the time is already up, leaveSitout can only switch
    // back while sitout_ is visible.
    onSitoutProgress(countdown->timeoutProgress());
}

void GameControlPanel::onSitoutProgress(double progress) {
    // Rounded up to whole seconds: of 30, progress 0.5 leaves 15, and 0.51 leaves 14.7, which also
    // shows as 15, so the text is not built again.
    const double left = std::ceil(sitoutTime_ * (1 - progress));
    if (left == secondsLeft_) return;
    secondsLeft_ = left;
    sitoutLabel_->setText(fillHtml("<font color='#0082d2'>{0}</font> <font color='#ffffff'>{1}</font>",
                                   Strings::getString("chat_sit_out"), convertMilliseconds(left * 1000, ":", "ms")));
    sitoutLabel_->validate();
    const gpu::Point& middle = positions_->gameActionPanelDescription.sitoutTimer.label;
    setPosition(*sitoutLabel_, middle.x - sitoutLabel_->width() / 2, middle.y - sitoutLabel_->height() / 2);
    if (left > 0) return;
    leaveSitout();
    refreshNow();
}

void GameControlPanel::leaveSitout() {
    countdown_.end();
    if (!isSitout()) return;
    game_->setVisible(true);
    sitout_->setVisible(false);
    showIdle();  // for as long as cards are being turned
}

void GameControlPanel::onBack() {
    leaveSitout();
    refresh();
}

void GameControlPanel::onBackPressed() {
    if (table_) table_->logger()->sit_back_btn_click();
    // The layers do not change here; that waits for onBack or another call of leaveSitout.
    send({"back"});
}

}  // namespace poker
