// Plays the real game without a screen: does by itself what the start-up, the lobby and the table's buttons do.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEvents.h"

namespace poker {

class ServiceEntity;

class HeadlessPlayer : public Object {
public:
    enum class Place { OFFLINE, LOBBY, TABLE };

    explicit HeadlessPlayer(const Value& deployment);
    ~HeadlessPlayer() override;
    void init() override;

    void signIn();   // at both servers; then to his table, if he still sits at one
    void playNow();  // takes a seat where his chips allow it
    void leave();    // the table, then the game server

    Place place() const { return place_; }
    const std::string& error() const { return error_; }
    Ref<TableEntity> table() const;
    PokerModel& session() const { return *session_; }
    const DataModel& model() const { return *model_; }
    int hands() const { return hands_; }  // played to their end

    bool plays = true;         // on his turn: checks, else calls, else folds; goes on when he is broke
    Signal<std::string> told;  // the road, line by line

private:
    void say(const std::string& line) { told.dispatch(line); }
    void fail(const std::string& reason);
    void onNoAnswer(const std::string& reason);
    void onLogin();
    void onLoginData();
    void onAuthorized();
    void onLocks(const Ref<const ZrManagerAndCroupierVO>& lock);
    void onLinkLost(const LinkFailure& failure);
    void onFrame();
    void onTable(const Ref<TableEntity>& table);
    void onNoTable();
    void onCards(const Ref<PlayerEntity>& player);
    void onBuyin();
    void onRebuy();
    void onEnd(const HandEnded& ended);

    Ref<Injector> injector_ = make<Injector>();
    Ref<PokerModel> session_;
    Ref<ServiceEntity> pushes_;
    Ref<DataModel> model_;
    Place place_ = Place::OFFLINE;
    bool isLeaving_ = false;
    std::string error_;
    int hands_ = 0;
};

}  // namespace poker
