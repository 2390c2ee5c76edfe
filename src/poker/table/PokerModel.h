// The game session: the link to the game server, the open tables, and every way to a table and away from it.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/server/actions/LobbyActions.h"
#include "poker/server/link/GameLinkService.h"
#include "poker/table/PokerEvent.h"
#include "poker/table/kinds/UserTablePreferences.h"

namespace poker {

class CroupierEntity;
class Invitation;
class ManagerEntity;
class TableOfBraceletManagers;
class TableOfDashManagers;
class TableEntity;
class TableOfSngManagers;

class PokerModel : public EventDispatcher {
public:
    PokerModel();
    ~PokerModel() override;

    void onLogin();  // once the login data are in
    void update();   // once a frame
    void setIsLockUpdate(bool isLocked) { isLockUpdate_ = isLocked; }

    const Ref<GameLinkService>& gameLinkService() const { return gameLinkService_; }
    const Ref<IDataModelReader>& dataModel() const { return dataModel_; }
    const Ref<ManagerEntity>& currentManager() const { return currentManager_; }
    void setCurrentManager(const Ref<ManagerEntity>& manager);
    void unsetCurrentManager() { setCurrentManager(nullptr); }
    Ref<CroupierEntity> currentCroupier() const;
    void removeCurrentCroupier();

    PresetsVO tableSettings;
    UserTablePreferences userTablePreferences;
    TableOptionsVO defaultTable, holdemTable;
    Ref<const PresetsVO> findStartTable();  // none: he has too few chips for any table
    void updateHoldemTablesOptions();

    // Made by onLogin().
    const Ref<TableOfSngManagers>& tableOfSngManagers() const { return tableOfSngManagers_; }
    const Ref<TableOfDashManagers>& tableOfDashManagers() const { return tableOfDashManagers_; }
    const Ref<TableOfBraceletManagers>& tableOfBraceletManagers() const { return tableOfBraceletManagers_; }
    Ref<const SngManagerVO> currentSngManagerVO;
    Ref<const DashManagerVO> currentDashManagerVO;
    Ref<const BraceletManagerVO> currentBraceletManagerVO;

    const std::string& lastActiveManagerId() const { return lastActiveManagerId_; }
    void setLastActiveManagerId(const std::string& id);
    Ref<Invitation> acceptedInvitation;

    int getBigBlindByManagerId(std::string_view id) const;
    int getGameSpeedByManagerId(std::string_view id) const;
    int getTipDealerByManagerId(std::string_view id) const;
    int getPlayersCountByManagerId(std::string_view id) const;
    Value lastTableParams() const;  // of the last active one, for the analytics: "manager" and "blind_value"
    Ref<const ManagerVO> findManagerInfoById(std::string_view id) const;
    int currentBackgroundTableId() const;

    // To a table.
    void sitin();
    void enterTournament();
    void enterDashPoker();
    void enterToHoldemTable(const std::string& managerId, double buyIn, bool autoRebuy);
    void enterTableAsWatcher();
    void enterTableAsWatcherByManager(const std::string& managerId);
    void watchTable(const std::string& manager, const std::string& croupier);
    void changeTableAndWatch(const std::string& manager, const std::string& croupier);
    void changeTableAndSitin();
    void changeTableAndEnterTableAsWatcher();
    void changeTableAndEnterTournament();

    // Back to the table where the user still sits. The callback gets a Ref<const ZrManagerAndCroupierVO> or none.
    void requestManagerAndCroupier(const Handler& callback);
    void responseManagerAndCroupier(const Records<ZrManagerAndCroupierVO>& locks);
    void restoreTable(const std::string& manager, const std::string& croupier);
    void setIsNowDashFlag(bool isNowDash) { isNowDashFlag_ = isNowDash; }

    bool isAt(const ZrInvitePubActionVO& table) const;
    void invitation(const Ref<const ZrInvitePubActionVO>& invitationVO);
    void acceptInvitation(const Ref<Invitation>& invitation);
    void inviteAddToFriendConfirm(const Ref<const ZrInviteConfirmPubActionVO>& invitationVO);
    void goToBraceletTournament(const Ref<const BraceletManagerVO>& braceletManagerVO);

private:
    // The open tables. The new one stands last.
    Ref<TableEntity> openTable(const std::string& croupier);
    void makeCurrent(int index);
    void makeLastCurrent();
    void dropCurrentTable();  // leaves it, and tells nobody
    void closeTable(const Ref<CroupierEntity>& croupier);
    void moveTo(const std::string& croupier);
    void giveBack(const std::string& croupier);
    void watch(const std::string& croupier);
    void onLeaveTable();
    void askForPoints();

    // The current table kind.
    ManagerEntity& enterManager(const std::string& id);
    void setKind(const std::string& manager);  // with its record in the catalogues
    void refreshPresets(const std::string& managerId);
    Text kindOfPresets();
    void onNoKind();
    void onHandoff(const std::string& croupier);
    void onHotTable(const std::string& croupier);
    void onNoPlace();
    void onDash(const std::string& croupier);
    void onNowDash(double seconds);
    void onNowDashOver();
    template <class Read> int ask(std::string_view managerId, Read read) const;

    // The table that the game proposes.
    double findBigBlind(double highest) const;
    TableOptionsVO computeOptions(const Ref<const DefaultTableVO>& table) const;
    double buyinByCount(const DefaultTableVO& table, const TableOptionsVO& options) const;

    Ref<IDataModelReader> dataModel_;
    Ref<GameLinkService> gameLinkService_;
    Ref<ManagerEntity> currentManager_;
    std::vector<Ref<CroupierEntity>> croupiers_;
    int currentIndex_ = -1;
    Ref<TableOfSngManagers> tableOfSngManagers_;
    Ref<TableOfDashManagers> tableOfDashManagers_;
    Ref<TableOfBraceletManagers> tableOfBraceletManagers_;
    std::string lastActiveManagerId_;
    bool isLockUpdate_ = false, isNowDashFlag_ = false;
    bool leavesOnHandoff_ = false;  // the old table is left once there is a new one
    loop::Timer nowDashTimer_;
    Handler lockCallback_;  // of who waits for the tables that hold the user's chips
};

}  // namespace poker
