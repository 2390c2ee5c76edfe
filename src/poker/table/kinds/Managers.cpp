/*
 * Finds cash-table managers by seats, action time and big blind, narrowed to those open to the
 * user's status. initialize() must come first, as it stores the list and the data model. The blind
 * lists and the parameter set are computed then and again by updatePropertiesByChangeUserStatus(),
 * which has to be called after a status change. The other lookups walk the full list and read the
 * status at that moment, so until that call they can disagree with hasManager().
 */
#include "poker/table/kinds/Managers.h"

namespace poker {

namespace {

// A user without a status finds every manager closed.
bool isOpen(const ManagerVO& manager, const Text& status) {
    return status && std::ranges::find(manager.statuses, *status) != manager.statuses.end();
}

// Distinct and ascending.
template <class Filter> std::vector<double> blindsOf(const Records<ManagerVO>& managers, Filter filter) {
    // The set sorts and removes duplicates: 50, 20, 50 becomes 20, 50. NaN is kept out because it
    // would break the set's ordering.
    std::set<double> blinds;
    for (const auto& manager : managers)
        if (!std::isnan(manager->bigBlind) && filter(*manager)) blinds.insert(manager->bigBlind);
    return {blinds.begin(), blinds.end()};
}

}  // namespace

void Managers::initialize(const Records<ManagerVO>& managerVOs, const Ref<IDataModelReader>& dataModelReader) {
    managers_ = managerVOs;
    dataModel_ = dataModelReader;
    // Independent of the status, so it is computed here and not at each refresh.
    bigBlinds_ = blindsOf(managers_, [](const ManagerVO&) { return true; });
    updatePropertiesByChangeUserStatus();
}

void Managers::updatePropertiesByChangeUserStatus() {
    if (!dataModel_) return;
    const auto open = [&](const ManagerVO& manager) { return isOpen(manager, dataModel_->status); };
    bigBlindsByUserStatus_ = blindsOf(managers_, open);
    // Emptied first, or combinations open under the former status would remain.
    parameters_.clear();
    for (const auto& manager : managers_)
        if (!std::isnan(manager->bigBlind) && open(*manager))
            parameters_.emplace(manager->bigBlind, manager->numSeats, manager->actionTimeout);
}

Text Managers::getManagerId(int numSeats, int actionTimeout, double bigBlind) const {
    const auto manager = getManagerByNumberOfSeatsActionTimeoutBigBlind(numSeats, actionTimeout, bigBlind);
    return manager ? manager->id : std::nullopt;
}

Ref<const ManagerVO> Managers::getManagerByNumberOfSeatsActionTimeoutBigBlind(int numSeats, int actionTimeout,
                                                                              double bigBlind) const {
    // Filtered by status by default, so a closed manager gives null even when its numbers match.
    const auto managers = getManagerVOs(numSeats, actionTimeout);
    const auto found = std::ranges::find(managers, bigBlind, &ManagerVO::bigBlind);
    return found == managers.end() ? nullptr : *found;
}

Text Managers::getManagerWithMinBigBlindId(int numSeats, int actionTimeout) const {
    const auto managers = getManagerVOs(numSeats, actionTimeout);
    const auto lowest = std::ranges::min_element(managers, {}, &ManagerVO::bigBlind);
    return lowest == managers.end() ? std::nullopt : (*lowest)->id;
}

Ref<const ManagerVO> Managers::getManagerById(std::string_view id) const {
    const auto found = std::ranges::find_if(managers_, [&](const auto& manager) { return manager->id == id; });
    return found == managers_.end() ? nullptr : *found;
}

Records<ManagerVO> Managers::getManagerVOs(int numSeats, int actionTimeout, bool filterByStatus) const {
    Records<ManagerVO> found;
    std::ranges::copy_if(managers_, std::back_inserter(found), [&](const auto& manager) {
        // With the filter on and no data model yet, nothing passes.
        return manager->numSeats == numSeats && manager->actionTimeout == actionTimeout &&
               (!filterByStatus || (dataModel_ && isOpen(*manager, dataModel_->status)));
    });
    return found;
}

// The order must be that of the tuples stored above: big blind, seats, action time.
bool Managers::hasManager(double bigBlind, int numSeats, int actionTimeout) const {
    return parameters_.contains({bigBlind, numSeats, actionTimeout});
}

}  // namespace poker
