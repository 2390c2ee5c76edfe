/*
 * Runs the screen on which a table is played: it owns two table views, one of them on show, and
 * hands the current table model to that view, the button panel, the chat and the parts laid over
 * them. setTableModel() is the centre: a table that comes before build() is kept and handed over
 * there, and a change from one table to another slides in the second view. During a slide and a
 * while after it, both views are flattened and the poker model is locked. Button presses go the
 * other way, from the panel to the table model. GameScreenAccess answers from the youngest living
 * screen.
 */
#include "poker/tableview/GameScreen.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/Constants.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/panel/chat/ChatInPanel.h"
#include "poker/panel/notices/NotificationBlindsUpLayerMediator.h"
#include "poker/panel/notices/NotificationLayerMediator.h"
#include "poker/panel/notices/NotificationPromoLayerMediator.h"
#include "poker/panel/ranking/PlayerCardsCombinationMediator.h"
#include "poker/panel/top/TopGameScreenPanelMediator.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/ImageLoader.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// Holds the screen weakly, so it does not keep a closed screen alive. A newer screen overwrites
// the entry in init(), and instance() gives null once that one is gone.
struct Youngest : Object {
    std::weak_ptr<GameScreen> screen;
};

Ref<DealerView> dealerOnShow() {
    const auto screen = GameScreen::instance();
    return screen && screen->currentTableView() ? screen->currentTableView()->dealerView() : nullptr;
}

}  // namespace

Ref<GameScreen> GameScreen::instance() { return loop::shared<Youngest>().screen.lock(); }

void GameScreen::init() {
    DynamicScreen::init();
    loop::shared<Youngest>().screen = std::static_pointer_cast<GameScreen>(shared_from_this());
}

std::vector<std::string_view> GameScreen::getAssets() const {
    const int design = rateUsService_->getCurrentTable();
    const std::string_view felt = AssetID::tableTexture(design);
    base::log("crash_vip", LogLevel::LOG, "GameScreen", design, felt);
    return {felt, AssetID::GAME_SCREEN_BACKGROUND_TEXTURE};
}

void GameScreen::initialize() {
    const auto room = ImageFactory::createByTextureId(AssetID::GAME_SCREEN_BACKGROUND_TEXTURE);
    RelativePlacer::forUI().center(*room);
    coverScreen(*room);
    // Index 0 keeps the room picture below everything else. slide() counts on this when it inserts
    // the incoming view at index 1.
    addChildAt(room, 0);
    DynamicScreen::initialize();
}

void GameScreen::add(const Ref<GameScreenPart>& part) {
    parts_.push_back(part);
    addChild(part->view());
}

void GameScreen::build() {
    for (auto& view : views_) {
        view = make<TableView>();
        setPosition(*view, positions_->tableDisplayInfo.x, positions_->tableDisplayInfo.y);
        view->opensPopups = false;
    }
    view_ = views_[0];
    view_->opensPopups = true;
    // The view builds its pieces when it enters the stage, and setTableEntity() uses them without
    // a test, so it is added before the kept table is handed over below.
    addChild(view_);

    panel_ = make<GameControlPanel>();
    panel_->addEventListener(GameControlPanel::GAME_ACTION, on(this, &GameScreen::onGameAction));
    addChild(panel_);
    chat_ = make<ChatWithDealerMediator>();
    if (const auto chat = createChatInPanel(chat_)) addChild(chat);
    menu_ = make<TableActionViewMediator>();
    add(make<TopGameScreenPanelMediator>(menu_, chat_));
    add(menu_);
    add(make<PlayerCardsCombinationMediator>());
    loop::frame().add(on(this, &GameScreen::onFrame));
    // table_ is emptied first, because setTableModel() returns at once when it is given the table
    // it already holds.
    if (table_) setTableModel(std::exchange(table_, nullptr));
    emit(ON_CREATION_COMPLETE);

    add(make<NotificationLayerMediator>());
    add(make<NotificationPromoLayerMediator>());
    add(make<NotificationBlindsUpLayerMediator>());
    if (!table_) waiting_ = popupManager_->openPopup("waiting-popup");
    inject<TempModel>()->gameScreenHasOpen = true;
    rateUsService_->addEventListener(RateUsService::CHANGE_TABLE_EVENT, on(this, &GameScreen::onFelt));
    onFelt();  // another one may have been chosen while the pictures were on their way
    rateUsService_->gameTableHasShow = true;
    noise_->startNoise();

    const auto pictures = inject<ImagesPreloader>();
    std::vector<std::string> gifts;
    for (const auto& gift : inject<DataModel>()->giftVOs())
        gifts.push_back(inject<UrlFactory>()->getGiftImageUrl(gift->id.value_or("")));
    pictures->preloadGifts(gifts);
    pictures->preloadSmiles();
}

void GameScreen::onFelt() { updateAtlases(on(this, &GameScreen::refreshFelt)); }

// From table to table.

void GameScreen::setTableModel(const Ref<TableEntity>& table) {
    // Without a view the assignment also makes the next test true, so the call ends there and
    // build() finds the table in table_.
    if (!view_) table_ = table;  // shown as soon as there is a view
    if (table == table_) return;
    const auto before = std::exchange(table_, table);
    // Only a change between two real tables slides. If a third one comes during a slide, both
    // views are still in motion, so it goes straight into the incoming view.
    if (before && table && !isSliding_) slide();
    // slide() may have swapped view_, so the invitations are listened for only after it, on the
    // view that will show the new table.
    offers_.follow(view_, {{SeatViewsManager::INVITE_FRIEND_IN_GAME, on(this, &GameScreen::onInvite)}});
    view_->setChatWithDealerMediator(chat_);
    view_->setTableEntity(table);
    chat_->setTableModel(table);
    panel_->setTableEntity(table);
    for (const auto& part : parts_) part->setTableModel(table);
    popupManager_->removePopup("waiting-popup");
    heard_.follow(table, {{TableToViewEvent::BUYIN, on(this, &GameScreen::onBuyin)},
                          {TableToViewEvent::ACT, on(this, &GameScreen::onAct)}});
    // Listening has only just begun, so a buy-in that is already in its timeout state is offered
    // directly instead of waiting for its event.
    if (table && table->buyinEntity()->isTimeoutState()) offerBuyin();
}

// Swaps the two views and moves both to the left. With a base width of 1000 the incoming view
// starts at x 1500 and stops at 500, while the leaving one runs to -500. Adding the incoming view
// to the stage also builds it the first time, before setTableModel() gives it the table.
void GameScreen::slide() {
    const double width = RelativePlacer::forUI().baseWidth();
    const auto leaving = view_;
    leaving->hideAllBallons();
    leaving->opensPopups = false;
    view_ = leaving == views_[0] ? views_[1] : views_[0];
    view_->opensPopups = true;
    view_->setX(1.5 * width);
    addChildAt(view_, 1);
    motion::animate(leaving, 1, "easeOut")
        .to(display::X, -0.5 * width)
        .onComplete(on(this, &GameScreen::onSlid).with(leaving));
    motion::animate(view_, 1, "easeOut").to(display::X, 0.5 * width);
    isSliding_ = true;
    // The timer of an earlier slide may still be running and would lift the lock in the middle of
    // this one.
    unlock_.cancel();
    setLock(true);
}

// The lock outlasts the movement until the timer fires. The leaving view is emptied only now, when
// it can no longer be seen, and stays ready for the next slide.
void GameScreen::onSlid(const Ref<TableView>& leaving) {
    leaving->removeFromParent();
    isSliding_ = false;
    unlock_.after(5, on(this, &GameScreen::endLock));
    leaving->end();
}

// While tables move, nothing happens at them.
void GameScreen::setLock(bool isLocked) {
    for (const auto& view : views_) isLocked ? view->flatten() : view->unflatten();
    pokerModel_->setIsLockUpdate(isLocked);
}

// What the player does.

void GameScreen::onGameAction(const GameAction& choice) {
    using Act = void (*)(TableEntity&, const GameAction&);
    // Maps the action name sent by the panel to a call on the table. A missing bet counts as 0,
    // and an unknown name or a missing table does nothing.
    static constexpr std::pair<std::string_view, Act> ACTS[] = {
        {"fold", [](TableEntity& table, const GameAction&) { table.doFold(); }},
        {"dash", [](TableEntity& table, const GameAction&) { table.doDash(); }},
        {"check", [](TableEntity& table, const GameAction&) { table.doCheck(); }},
        {"call", [](TableEntity& table, const GameAction&) { table.doCall(); }},
        {"raise", [](TableEntity& table, const GameAction& c) { table.doRaise(c.bet.value_or(0), c.isAutoRaise); }},
        {"allin", [](TableEntity& table, const GameAction& c) { table.doAllin(false, c.isAutoRaise); }},
        {"bet", [](TableEntity& table, const GameAction& c) { table.doBet(c.bet.value_or(0), c.isAutoRaise); }},
        {"back", [](TableEntity& table, const GameAction&) { table.doBack(); }}};
    // Sent before the lookup, so listeners hear of the press even when no entry matches.
    Context::eventDispatcher().emit(GlobalEvents::PLAYER_DO_ACT);
    for (const auto& [name, act] : ACTS)
        if (table_ && name == choice.action) return act(*table_, choice);
}

void GameScreen::onBuyin() {
    if (!table_->isDashPoker()) return offerBuyin();
    pokerModel_->enterDashPoker();
    inject<UpdateControlPanelController>()->setCanUpdateChips(true);
}

void GameScreen::offerBuyin() {
    const bool fillsIn = inject<IDataModelReader>()->isInSplit(Splits::AUTO_FILL_IN, 1);
    // Goes along with the request as a condition: the croupier is looked up when the condition is
    // called, not when the request is made.
    const auto isAtTable = [] { return inject<PokerModel>()->currentCroupier() != nullptr; };
    popupManager_->addRequest(fillsIn ? "buyin-popup" : "new-buyin-popup", {}, 0, isAtTable);
}

// It is his turn: nothing may cover the table.
void GameScreen::onAct(const Ref<PlayerEntity>& player) {
    if (!player->isYou()) return;
    popupManager_->removeAllIfNotList({"daily-event-popup", "daily-event-reward-popup", "vip-club-popup"});
    chat_->emit(ChatWithDealerMediator::CLOSE_VIEW);
}

void GameScreen::onInvite() {
    popupManager_->addRequest("play-with-friends");
    Tracker::track("invite_friends_menu_open");
}

void GameScreen::dispose() {
    // A screen that was never built has no panel, chat or views to release, and a second call must
    // not release them twice.
    if (!view_ || isDisposed()) return DynamicScreen::dispose();
    unlock_.cancel();
    // The screen may close in the middle of a slide or before the timer fires. Unlocking here,
    // while the views still exist, keeps the poker model from staying locked after the screen has
    // gone.
    endLock();
    noise_->stopNoise();
    chat_->free();
    panel_->setTableEntity(nullptr);
    for (const auto& part : parts_) part->free();
    for (const auto& view : views_) view->dispose();
    if (const auto waiting = waiting_.lock()) waiting->remove();  // the table has never come
    table_ = nullptr;
    DynamicScreen::dispose();
}

// What the model asks.

bool GameScreenAccess::isActive() const {
    const auto screen = GameScreen::instance();
    return screen && screen->stage();
}

Ref<TableEntity> GameScreenAccess::table() const {
    const auto screen = GameScreen::instance();
    return screen ? screen->tableModel() : nullptr;
}

bool GameScreenAccess::isDealerQueueEmpty() const {
    const auto dealer = dealerOnShow();
    // With no screen, view or dealer the queue counts as empty, so the answer is false only when a
    // dealer really has something queued.
    return !dealer || dealer->queueIsEmpty();
}

void GameScreenAccess::showDealerMessage(const std::string& message) {
    if (const auto dealer = dealerOnShow()) dealer->showChatMessage(message);
}

}  // namespace poker
