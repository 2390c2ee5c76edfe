/*
 * Wires the game's services into an injector of its own and then acts on their events. Signing in
 * is a chain of callbacks: login, login data, connection to the game server, authorization, and
 * last the question whether a table is still held. From then on the session's table events move
 * place_ between lobby and table, and the frame handler answers when it is his turn. Steps and
 * failures are told line by line through the told signal.
 */
#include "headless/HeadlessPlayer.h"

#include "platform/base/Texts.h"
#include "poker/app/ServiceEntity.h"
#include "poker/app/WireGame.h"
#include "poker/core/Context.h"
#include "poker/core/WireCore.h"
#include "poker/model/PokerFlashVars.h"
#include "poker/model/WireModel.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/server/WireServer.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/WireTable.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableLogEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/WireTracking.h"

namespace poker {

HeadlessPlayer::HeadlessPlayer(const Value& deployment) {
    // Has to come first: the inject calls at the end of this constructor name no injector and rely
    // on the context begun here.
    Context::begin(injector_, make<EventDispatcher>());
    wireCore(*injector_, make<FlashVars>(pokerDefaults(BuildInfo::appVersion(), deployment)));
    wireTracking(*injector_);
    wireServer(*injector_, deployment);
    wireModel(*injector_);
    wireTable(*injector_);
    wireFeatures(*injector_);
    injector_->map<PopupDefinitions>();  // without a screen none can open
    Strings::init("en");
    session_ = inject<PokerModel>();
    pushes_ = make<ServiceEntity>(*session_);
    model_ = inject<DataModel>();
}

// Clears the context whoever began it, so the next player may be made only after this one is gone.
HeadlessPlayer::~HeadlessPlayer() { Context::begin(nullptr, nullptr); }

void HeadlessPlayer::init() {
    Tracker::init([this] { return std::string(place_ == Place::TABLE ? "game" : "lobby"); });
    const auto processor = inject<ServerAnswerProcessor>();
    // Set before signIn sends its first request, so that no answer finds the connector without a
    // handler.
    inject<ServerConnector>()->dataHandler = on(processor.get(), &ServerAnswerProcessor::process);
    session_->addEventListener(PokerEvent::CHANGE_TABLE, on(this, &HeadlessPlayer::onTable));
    session_->addEventListener(PokerEvent::NO_TABLE, on(this, &HeadlessPlayer::onNoTable));
    const auto& link = session_->gameLinkService();
    link->addEventListener(GameLinkService::AUTH_OK, on(this, &HeadlessPlayer::onAuthorized));
    // Each kind of failure ends in the same handler, which tells a wanted end from a lost link by
    // isLeaving_.
    for (const std::string_view event : GameLinkService::FAILURES)
        link->addEventListener(event, on(this, &HeadlessPlayer::onLinkLost));
    loop::frame().add(on(this, &HeadlessPlayer::onFrame));
}

// Null while the session has no croupier, which is the normal state in the lobby; callers that may
// run there must check.
Ref<TableEntity> HeadlessPlayer::table() const {
    const auto croupier = session_->currentCroupier();
    return croupier ? croupier->table() : nullptr;
}

// The state is set before the line is told, so a listener that looks at place() or error() already
// sees the failure.
void HeadlessPlayer::fail(const std::string& reason) {
    error_ = reason;
    place_ = Place::OFFLINE;
    say(reason);
}

// The way in.

void HeadlessPlayer::signIn() {
    // The same player may sign in again, so the error and the data of the last time are dropped
    // before the request goes out.
    error_.clear();
    model_->reset();
    inject<ServerConnector>()->authLogin(
        {.callback = on(this, &HeadlessPlayer::onLogin), .errorCallback = on(this, &HeadlessPlayer::onNoAnswer)});
}

void HeadlessPlayer::onNoAnswer(const std::string& reason) { fail("The HTTP server does not answer: " + reason); }

void HeadlessPlayer::onLogin() {
    inject<MobileModel>()->userId = model_->userId().value_or("");
    inject<ServerConnector>()->userGetLoginData(
        {.callback = on(this, &HeadlessPlayer::onLoginData), .errorCallback = on(this, &HeadlessPlayer::onNoAnswer)});
}

void HeadlessPlayer::onLoginData() {
    // An answer that arrives can still be a refusal; the error callback covers only the case of no
    // answer.
    if (!model_->lastResponseSuccess) return fail("The server does not give the login data.");
    say("Signed in as user " + model_->userId().value_or("") + " with " + base::numberText(model_->chips) + " chips");
    const auto managers = inject<Managers>();
    managers->initialize(model_->managerVOs, model_);
    const Value flags = model_->flashParamsVO ? model_->flashParamsVO->data : Value();
    // A flag that the server leaves out counts as on. Only one that is present and not true
    // switches its setting off, so with no flash parameters both settings are on.
    const auto isOn = [&](std::string_view flag) { return !flags.has(flag) || base::isTrue(flags[flag]); };
    // Filled by position, so the order must follow the fields of the settings. The fifth value is
    // the first big blind, or 0 when the list is empty, because front() on an empty list is
    // undefined.
    session_->tableSettings = {9,
                               false,
                               isOn("AUTO_BUY_IN"),
                               isOn("AUTO_FILL_IN"),
                               managers->bigBlinds().empty() ? 0 : managers->bigBlinds().front(),
                               10};
    session_->onLogin();
    session_->gameLinkService()->connect(model_->userId().value_or(""), model_->password().value_or(""));
}

// Asks for a seat he may still hold from before; onLocks gets null when there is none.
void HeadlessPlayer::onAuthorized() { session_->requestManagerAndCroupier(on(this, &HeadlessPlayer::onLocks)); }

void HeadlessPlayer::onLocks(const Ref<const ZrManagerAndCroupierVO>& lock) {
    // Set before restoreTable, because onTable sets TABLE and a later assignment here would
    // overwrite it.
    place_ = Place::LOBBY;
    say("At the game server");
    if (lock) session_->restoreTable(lock->manager, lock->croupier);
}

void HeadlessPlayer::onLinkLost(const LinkFailure& failure) {
    session_->removeCurrentCroupier();
    session_->unsetCurrentManager();
    // Set after the session is emptied, as onNoTable would set LOBBY if it ran meanwhile. It is
    // needed here too, since a wanted end does not go through fail().
    place_ = Place::OFFLINE;
    // Reads the mark and clears it in one step: after leave() the end of the link is no error, but
    // the next loss, after a new signIn, is one again.
    if (!std::exchange(isLeaving_, false)) fail("The game server is gone: " + failure.message);
}

// At the table.

void HeadlessPlayer::playNow() {
    const auto presets = session_->findStartTable();
    if (!presets) return fail("No table is open to " + base::numberText(model_->chips) + " chips.");
    session_->tableSettings = *presets;
    session_->sitin();
}

// Leaving a table takes two steps. doLeave only gives up the seat; onNoTable then sees isLeaving_
// and closes the link, and onLinkLost sets OFFLINE. In the lobby the link is closed at once.
void HeadlessPlayer::leave() {
    isLeaving_ = true;
    if (const auto table = this->table()) table->doLeave();
    else session_->gameLinkService()->close("Done");
}

void HeadlessPlayer::onTable(const Ref<TableEntity>& table) {
    place_ = Place::TABLE;
    say("Table " + table->croupier()->id() + " of " + table->managerId());
    // A table's listeners are hung on the table itself, so each new table needs them again.
    table->addEventListener(TableToViewEvent::CARDS, on(this, &HeadlessPlayer::onCards));
    table->addEventListener(TableToViewEvent::BUYIN, on(this, &HeadlessPlayer::onBuyin));
    table->addEventListener(TableToViewEvent::REBUY_AFTER_END_GAME, on(this, &HeadlessPlayer::onRebuy));
    table->addEventListener(TableToViewEvent::END, on(this, &HeadlessPlayer::onEnd));
}

void HeadlessPlayer::onNoTable() {
    place_ = Place::LOBBY;
    say("no-table");
    if (isLeaving_) session_->gameLinkService()->close("Done");
}

void HeadlessPlayer::onFrame() {
    // Runs even when plays is false, and before the table is fetched, since the update may change
    // which table is current.
    session_->update();
    const auto table = this->table();
    if (!plays || !table || !table->possibleActions->act) return;
    const PossibleActionsEntity& choice = *table->possibleActions;
    if (choice.showCheck) table->doCheck();
    else if (choice.showCall) table->doCall();
    else table->doFold();
}

void HeadlessPlayer::onCards(const Ref<PlayerEntity>& player) {
    if (player->isYou()) say("Cards " + player->card1 + " " + player->card2);
}

// On a dash table the seat is bought at the table kind.
void HeadlessPlayer::onBuyin() {
    if (table() && table()->isDashPoker()) session_->enterDashPoker();
}

void HeadlessPlayer::onRebuy() {
    if (!plays) return;
    // Buys in for the least the table allows and hands on the automatic settings under which he
    // sat down. With plays off he stays without chips.
    table()->doRebuy(table()->buyinEntity()->minimum(), session_->tableSettings.autoRebuy,
                     session_->tableSettings.autoFillin);
}

void HeadlessPlayer::onEnd(const HandEnded& ended) {
    // Raised before the line is told, so the first hand is told as 1.
    ++hands_;
    say("Hand " + std::to_string(hands_) + ": board " + base::join(table()->cards, " "));
    const auto& pots = table()->pots->winPots();
    // Pots and winner lists share their index, so winnerEntries must be at least as long as
    // winPots. A pot of 300 shared by two players gives two lines, each with the winner's own
    // chips.
    for (std::size_t i = 0; i < pots.size(); ++i)
        for (const auto& winner : ended.winnerEntries[i])
            say("Pot of " + base::numberText(pots[i].value) + ": " + winner->player + " wins " +
                base::numberText(winner->chips) + (winner->combination ? " with " + *winner->combination : ""));
}

}  // namespace poker
