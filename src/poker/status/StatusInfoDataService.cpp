/*
 * Works out where a number of points stands among the status tiers, and watches the player's
 * points for a change of status. getStatusInfoViewData calculates from the current tiers and
 * stores nothing. onStatusPoints runs on each points update, compares the result with the one kept
 * in seen_, opens the popup for a new status and tracks the difference in points.
 */
#include "poker/status/StatusInfoDataService.h"

#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tracking/Tracker.h"

namespace poker {

StatusInfoDataService::StatusInfoDataService() {
    dataModel_->addEventListener(DataModelEventType::STATUS_POINTS_UPDATED,
                                 on(this, &StatusInfoDataService::onStatusPoints));
}

StatusInfoViewData StatusInfoDataService::getStatusInfoViewData(double statusPoints) const {
    StatusInfoViewData view;
    view.currentStatusPoints = statusPoints;
    const Records<StatusVO>& tiers = dataModel_->statusesVOs;
    if (tiers.empty()) return view;

    // With more tiers than known types, the extra tiers share the last type.
    const auto idOf = [](std::size_t tier) {
        return std::string(StatusCardType::TYPES_LIST[std::min(tier, StatusCardType::TYPES_LIST.size() - 1)]);
    };
    const auto isAbove = [&](const auto& tier) { return tier->points > statusPoints; };
    // The tiers must rise by points. With tiers at 0, 100 and 500, 150 points give next = 2, so
    // the current tier is 1. At 500 points no tier is above and next is 3; current and next status
    // are then both the top one.
    const std::size_t next = std::ranges::find_if(tiers, isAbove) - tiers.begin();
    const std::size_t top = tiers.size() - 1;
    view.nextStatus = idOf(std::min(next, top));
    view.nextStatusPoints = tiers[std::min(next, top)]->points;
    // Below the first tier there is no current status, and currentStatus keeps its default.
    if (next > 0) {
        const std::size_t current = next > top ? top : next - 1;
        view.currentStatus = idOf(current);
        view.prevStatusPoints = tiers[current]->points;
    }
    for (const auto& tier : tiers)
        view.simpleStatusDataList.push_back({tier->id.value_or(""), ticketOf(tier->ticket), tier->points,
                                             tier->chipsMult, tier->pointsMult, tier->spinsMult});
    return view;
}

std::string StatusInfoDataService::ticketOf(const Text& managerId) const {
    // Each lookup below can come back empty, and a gap at any step ends in an empty text.
    if (!managerId || managerId->empty()) return "";
    const auto catalogue = inject<PokerModel>()->tableOfBraceletManagers();
    const auto round = catalogue ? catalogue->findById(*managerId) : nullptr;
    const auto paid = round ? catalogue->getManagerVO(1, round->tournamentLevel) : nullptr;
    return paid ? numberToShortString(paid->buyin) : "";
}

void StatusInfoDataService::onStatusPoints() {
    const Seen now{dataModel_->userId, getStatusInfoViewData(dataModel_->statusPoints).currentStatus,
                   dataModel_->statusPoints};
    // seen_ is replaced before the return, so the first update and a change of user only set the
    // mark for later comparison.
    const std::optional<Seen> before = std::exchange(seen_, now);
    if (!before || before->userId != now.userId) return;
    // Any difference counts, a lower status too.
    if (before->status != now.status) {
        inject<PopupManager>()->openPopup("status-get-popup",
                                          StatusGetPopupParamsVO{false, isLevelUp_ ? "level_up" : "payment"});
        inject<ShowWindowsInStartService>()->onShowGetStatusPopupInLobby();
    }
    Tracker::track("get_status_points_events", {},
                   Value::map({{"points_amount", now.points - before->points},
                               {"event_reason", isLevelUp_ ? "level_up" : "purchase"}}));
}

}  // namespace poker
