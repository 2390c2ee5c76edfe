/*
 * Keeps the list of open tables and the current table kind, and works out which blind and buy-in
 * suit the user's chips. openTable() only appends a croupier with its table; makeCurrent() then
 * moves currentIndex_ and tells the listeners, so opening a table takes both steps.
 * setCurrentManager() replaces the table kind and ties its answers to the model's handlers. The
 * tournament catalogues stay null until onLogin(). Both proposals, the start table and the holdem
 * table, come from computeOptions().
 */
#include "poker/table/PokerModel.h"

#include "poker/core/FlashVars.h"
#include "poker/model/TempModel.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/RateUsService.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/hand/TableEventLogger.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/table/kinds/Invitation.h"
#include "poker/table/kinds/ManagerEntity.h"
#include "poker/table/kinds/Managers.h"

namespace poker {

namespace {

// Rounds down to a multiple of unit: 1234 with 50 gives 1200. A unit of zero gives NaN, not zero.
double wholeMultiple(double value, double unit) { return std::floor(value / unit) * unit; }

}  // namespace

PokerModel::PokerModel() : dataModel_(inject<IDataModelReader>()) {
    const auto flashVars = inject<FlashVars>();
    gameLinkService_ = make<GameLinkService>(flashVars->text("poker_host"),
                                             static_cast<int>(flashVars->number("poker_port", DEFAULT_PORT)),
                                             flashVars->getBoolean("gl_server_tracker_enabled"));
    // This first kind does not pass through setCurrentManager(), so none of the model's handlers
    // listen to it and no presets are taken from it.
    currentManager_ = make<ManagerEntity>("manager1", gameLinkService_);
}

PokerModel::~PokerModel() { nowDashTimer_.cancel(); }

void PokerModel::onLogin() {
    tableOfSngManagers_ = std::make_shared<TableOfSngManagers>(dataModel_->sngManagerVOs);
    tableOfDashManagers_ = std::make_shared<TableOfDashManagers>(dataModel_->dashManagerVOs);
    tableOfBraceletManagers_ = std::make_shared<TableOfBraceletManagers>(dataModel_->braceletManagerVOs);
}

// A table may close while it is updated; the one behind it then waits for the next frame.
void PokerModel::update() {
    // The size is read again on each pass because an update can close or open tables, and the lock
    // is tested before each table, so it can also stop the round halfway. The local Ref keeps a
    // croupier alive that is removed from the list during its own update.
    for (std::size_t i = 0; i < croupiers_.size() && !isLockUpdate_; ++i) {
        const Ref<CroupierEntity> croupier = croupiers_[i];
        croupier->update();
    }
}

void PokerModel::setLastActiveManagerId(const std::string& id) {
    lastActiveManagerId_ = id;
    inject<DataModel>()->manager = id;
}

// The open tables.

Ref<CroupierEntity> PokerModel::currentCroupier() const {
    // An index of -1, or one past the end, means no current table. std::ssize is signed, which
    // keeps the comparison with a negative index right.
    return currentIndex_ >= 0 && currentIndex_ < std::ssize(croupiers_) ? croupiers_[currentIndex_] : nullptr;
}

// The table gets its kind from currentManager_, so the new kind has to be entered before this
// call. The table is not current yet when it is returned.
Ref<TableEntity> PokerModel::openTable(const std::string& croupierId) {
    const std::string manager = currentManager_ ? currentManager_->id : "";
    const auto croupier = make<CroupierEntity>(croupierId, manager, *this);
    const auto logger = std::make_shared<TableEventLogger>(croupier, tableSettings, currentSngManagerVO);
    const auto table = make<TableEntity>(manager, logger, *this);
    croupier->setTable(table);
    table->buyinEntity()->setAutoRebuy(tableSettings.autoRebuy);
    table->buyinEntity()->setAutoFillin(tableSettings.autoFillin);
    table->addEventListener(PokerEvent::YOU_PLAYER_LEAVE_TABLE, on(this, &PokerModel::onLeaveTable));
    table->addEventListener(PokerEvent::START_GAME, emitting(PokerEvent::START_GAME));
    croupiers_.push_back(croupier);
    return table;
}

// With no croupier at the index, such as -1 from makeLastCurrent() on an empty list, the listeners
// hear NO_TABLE and the last active kind stays as it was. Otherwise that kind is set before
// CHANGE_TABLE goes out, so listeners already read the new one.
void PokerModel::makeCurrent(int index) {
    currentIndex_ = index;
    const auto croupier = currentCroupier();
    if (!croupier) {
        gameLinkService_->endWait();
        return emit(PokerEvent::NO_TABLE);
    }
    setLastActiveManagerId(croupier->manager());
    emit(PokerEvent::CHANGE_TABLE, croupier->table());
}

void PokerModel::makeLastCurrent() { makeCurrent(static_cast<int>(croupiers_.size()) - 1); }

void PokerModel::removeCurrentCroupier() {
    const auto croupier = currentCroupier();
    if (!croupier) return;
    // The flag counts for one removal only. Without it the server is not told here that the user
    // leaves; the table is just closed.
    if (std::exchange(leavesOnHandoff_, false)) croupier->leave();
    closeTable(croupier);
    makeLastCurrent();
}

void PokerModel::dropCurrentTable() {
    const auto croupier = currentCroupier();
    if (!croupier) return;
    croupier->leave();
    closeTable(croupier);
    // Set to -1 even if other tables are open, because the old index could now point at a
    // different one. The caller has to make a table current again.
    currentIndex_ = -1;
}

// The argument must not refer to an element of croupiers_ itself, since std::erase moves elements
// while it still compares with it. Both callers pass a Ref of their own.
void PokerModel::closeTable(const Ref<CroupierEntity>& croupier) {
    croupier->free();
    std::erase(croupiers_, croupier);
}

// The current table kind.

void PokerModel::setCurrentManager(const Ref<ManagerEntity>& manager) {
    // The old kind is freed even when none follows. Passing the manager that is already current
    // would free it and then activate it again.
    if (currentManager_) currentManager_->free();
    currentManager_ = manager;
    if (!manager) return;
    manager->activate();
    manager->addEventListener(ManagerEntity::HANDOFF, on(this, &PokerModel::onHandoff));
    manager->addEventListener(ManagerEntity::NO_PLACE, on(this, &PokerModel::onNoPlace));
    manager->addEventListener(ManagerEntity::HOT_TABLE, on(this, &PokerModel::onHotTable));
    manager->addEventListener(ManagerEntity::DASH, on(this, &PokerModel::onDash));
    manager->addEventListener(ManagerEntity::NOW_DASH, on(this, &PokerModel::onNowDash));
    refreshPresets(manager->id);
}

// The reference holds only until the next change of kind, so use it at once and do not store it.
ManagerEntity& PokerModel::enterManager(const std::string& id) {
    setCurrentManager(make<ManagerEntity>(id, gameLinkService_));
    return *currentManager_;
}

void PokerModel::refreshPresets(const std::string& managerId) {
    const auto take = [&](const auto& kind) {
        tableSettings.numberOfSeats = kind->numSeats;
        tableSettings.fastSpeed = kind->actionTimeout == Managers::SMALL_TIMEOUT;
        tableSettings.bigBlind = kind->bigBlind;
        tableSettings.buyinMultiplier = kind->defBuyin;
    };
    const auto isCurrent = [&](const auto& kind) { return kind && kind->id == managerId; };
    // The current tournament leaves the presets alone. The match is made with the current records,
    // so these must be set before the kind is entered, as setKind() does.
    if (isCurrent(currentBraceletManagerVO) || isCurrent(currentSngManagerVO)) return;
    if (isCurrent(currentDashManagerVO)) take(currentDashManagerVO);
    else if (const auto manager = findManagerInfoById(managerId)) take(manager);
}

// Facts of a table kind by its id. Cash tables first.

Ref<const ManagerVO> PokerModel::findManagerInfoById(std::string_view id) const {
    return inject<Managers>()->getManagerById(id);
}

// Asks the cash tables first, then the dash, sng and bracelet catalogues, skipping those that are
// still null. The optional keeps "found, with the value 0" apart from "not found", so a real 0
// ends the search. An id that nobody knows also gives 0.
template <class Read> int PokerModel::ask(std::string_view managerId, Read read) const {
    const auto askIn = [&](const auto& catalogue) {
        const auto kind = catalogue ? catalogue->findById(managerId) : nullptr;
        return kind ? std::optional<double>(read(*kind)) : std::nullopt;
    };
    if (const auto cash = findManagerInfoById(managerId)) return base::toInt32(read(*cash));
    std::optional<double> answer = askIn(tableOfDashManagers_);
    if (!answer) answer = askIn(tableOfSngManagers_);
    if (!answer) answer = askIn(tableOfBraceletManagers_);
    return base::toInt32(answer.value_or(0));
}

int PokerModel::getBigBlindByManagerId(std::string_view id) const {
    return ask(id, [](const auto& kind) -> double {
        // The field is tested at compile time, so one lambda serves all record types. A kind
        // without a big blind gives 0, the same as an unknown id.
        if constexpr (requires { kind.bigBlind; }) return kind.bigBlind;
        else return 0;
    });
}

int PokerModel::getGameSpeedByManagerId(std::string_view id) const {
    return ask(id, [](const auto& kind) -> double { return kind.actionTimeout; });
}

// moveTo() takes a result other than 0 as proof that the kind is known.
int PokerModel::getPlayersCountByManagerId(std::string_view id) const {
    return ask(id, [](const auto& kind) -> double {
        if constexpr (requires { kind.numSeats; }) return kind.numSeats;
        else return kind.numberOfSeats;
    });
}

// A big blind, or a hundredth of a tournament's buy-in; of a bracelet tournament that of its paid round counts.
int PokerModel::getTipDealerByManagerId(std::string_view id) const {
    return ask(id, [&]<class Kind>(const Kind& kind) -> double {
        if constexpr (requires { kind.bigBlind; }) return kind.bigBlind;
        else if constexpr (std::same_as<Kind, BraceletManagerVO>) {
            // Rounds 0 and 2 take the buy-in from the record for 1 at the same level, or give 0 if
            // there is none. A buy-in of 5000 makes a tip of 50. The catalogue cannot be null
            // here, as this record was just found in it.
            if (kind.round != 0 && kind.round != 2) return kind.buyin / 100;
            const auto paid = tableOfBraceletManagers_->getManagerVO(1, kind.tournamentLevel);
            return paid ? paid->buyin / 100 : 0;
        } else return kind.buyin / 100;
    });
}

Value PokerModel::lastTableParams() const {
    // Dividing by 2.0 keeps the half: a big blind of 25 is reported as 12.5.
    return Value::map(
        {{"manager", lastActiveManagerId_}, {"blind_value", getBigBlindByManagerId(lastActiveManagerId_) / 2.0}});
}

int PokerModel::currentBackgroundTableId() const { return inject<RateUsService>()->getCurrentTable(); }

// The table that the game proposes.

double PokerModel::findBigBlind(double highest) const {
    const std::vector<double>& blinds = inject<Managers>()->bigBlindsByUserStatus();
    const auto above = std::ranges::partition_point(blinds, [&](double blind) { return blind <= highest; });
    return above == blinds.begin() ? 0 : *std::prev(above);
}

TableOptionsVO PokerModel::computeOptions(const Ref<const DefaultTableVO>& table) const {
    const double chips = dataModel_->chips;
    TableOptionsVO options;
    if (!table) {
        options.numberOfSeats = tableSettings.numberOfSeats;
        options.fastSpeed = tableSettings.fastSpeed;
        // Without a configured table the blind may take 4 % of the chips and the buy-in 40 %. With
        // 1000 chips and blinds of 10, 20 and 50 that is a blind of 20 and a buy-in of 400,
        // rounded to whole half-blinds.
        options.bigBlind = findBigBlind(chips * 4 / 100);
        options.buyin = wholeMultiple(chips * 40 / 100, options.bigBlind / 2);
        return options;
    }
    // The range is a percentage, and share is the part of the chips that the table may use. In
    // this record NaN marks a value that is not configured. Dividing by 10 below finds a blind
    // that the amount covers at least ten times.
    const double range = table->bankrollRange, share = chips * range / 100;
    const bool isKnown = table->numberOfSeats == Managers::NUM_SEATS_5 || table->numberOfSeats == Managers::NUM_SEATS_9;
    options.numberOfSeats = isKnown ? table->numberOfSeats : Managers::NUM_SEATS_9;
    options.fastSpeed = table->actionTimeout == Managers::SMALL_TIMEOUT;
    options.bigBlind = std::isnan(table->bigBlind) ? findBigBlind(share / 10) : table->bigBlind;

    if (!std::isnan(table->bankroll)) {
        const double affordable = findBigBlind(chips / 10);
        if (chips >= table->bankroll) {
            options.bigBlind = std::min(options.bigBlind, affordable);
            options.buyin = table->bankroll;
        } else {
            // Example with 600 chips, a bankroll of 1000, a range of 50, a configured blind of 100
            // and blinds of 10, 20, 50 and 100: 50 is affordable, which is less than 100, so the
            // blind is sought again below 300 / 10 and becomes 20. The buy-in is 300.
            if (affordable < options.bigBlind) options.bigBlind = findBigBlind(share / 10);
            options.buyin = wholeMultiple(share, options.bigBlind / 2);
        }
    } else if (!std::isnan(table->bbCount)) {
        // The configured blind gives way to one derived from the count: a share of 2000 at 100 big
        // blinds allows a blind of up to 20. If no blind is that low, 20 chips or more still get a
        // table with a blind of 2.
        options.buyin = std::floor(share);
        options.bigBlind = findBigBlind(options.buyin / table->bbCount);
        if (options.bigBlind > 0) options.buyin = buyinByCount(*table, options);
        else if (chips >= 20) options = {2, chips, options.numberOfSeats, options.fastSpeed};
    } else {
        options.bigBlind = findBigBlind(share / 10);
        // At most 200 big blinds are brought along, however large the share. A share of 10000 at a
        // blind of 20 becomes 4000.
        options.buyin = std::floor(std::min(share, 200 * options.bigBlind));
    }
    // A user who may use only part of his chips brings whole big blinds: 350 at a blind of 100
    // becomes 300. At a range of 100 the amount stays as computed above.
    if (range != 100) options.buyin = wholeMultiple(options.buyin, options.bigBlind);
    return options;
}

// How many big blinds the user brings: the most of his group's choices that leave him a reserve.
double PokerModel::buyinByCount(const DefaultTableVO& table, const TableOptionsVO& options) const {
    if (!table.managersGroups || !table.blindsGroups) return options.bigBlind * table.bbCount;
    const auto& groups = *table.managersGroups;
    // The second group applies if it lists this blind, otherwise the first. The bool then serves
    // as the index, 0 or 1, into blindsGroups, whose size is checked beforehand.
    const bool isSecond = groups.size() > 1 && std::ranges::count(groups[1], options.bigBlind) > 0;
    if (table.blindsGroups->size() <= static_cast<std::size_t>(isSecond)) return options.buyin;
    const std::vector<double>& counts = (*table.blindsGroups)[isSecond];
    // On entry options.buyin is the user's share, not yet the result. With a blind of 20, a share
    // of 2000, a reserveKoef of 2 and counts of 20, 40 and 100, the count 100 would need 4000, but
    // 40 needs 1600 and fits, so he brings 800. The search runs from the back, so the counts must
    // ascend to yield the most. If none fits, he brings the whole share.
    const auto fits = [&](double count) { return count * options.bigBlind * table.reserveKoef <= options.buyin; };
    const auto count = std::find_if(counts.rbegin(), counts.rend(), fits);
    return count == counts.rend() ? options.buyin : *count * options.bigBlind;
}

// Also stores the proposal in defaultTable, from which sitin() later takes the buy-in. The presets
// are a changed copy, so tableSettings stays as it is until the caller applies them.
Ref<const PresetsVO> PokerModel::findStartTable() {
    const auto config = dataModel_->getCurrentTablesConfigVO();
    defaultTable = computeOptions(config ? config->defaultTableVO : nullptr);
    // Written as a negation so that NaN is turned away as well as 0.
    if (!(defaultTable.bigBlind > 0)) return nullptr;
    const auto presets = std::make_shared<PresetsVO>(tableSettings);
    presets->numberOfSeats = defaultTable.numberOfSeats;
    presets->fastSpeed = defaultTable.fastSpeed;
    presets->bigBlind = defaultTable.bigBlind;
    return presets;
}

void PokerModel::updateHoldemTablesOptions() {
    const auto config = dataModel_->getCurrentTablesConfigVO();
    // A missing configuration is no error: computeOptions() then works from the chips and the
    // present table settings.
    holdemTable = computeOptions(config ? config->holdemTableVO : nullptr);
}

}  // namespace poker
