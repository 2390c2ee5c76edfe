// One table on the game link: it takes the players' commands, lets time pass, and is gone when no person is left. What
// a seat costs and pays is up to each game.
#pragma once

#include "backend/players/ComputerPlayers.h"
#include "backend/tables/Command.h"
#include "backend/tables/Writer.h"
#include "platform/loop/Loop.h"

namespace backend {

class Croupier : public Object, protected TableListener {
public:
    Croupier(Casino& casino, const Kind& kind, std::string id);
    ~Croupier() override;
    void init() override;

    const std::string id;
    const Kind& kind;

    virtual void open() = 0;  // with the first computer players
    virtual bool hasRoom() const { return !table_.freeSeats().empty(); }
    virtual void invite(const std::string&) {}                        // a computer player, by his friend
    virtual void makeRoom() {}                                        // a person found no seat
    virtual void thank(const std::string&) {}                         // a player, for a gift
    virtual void paidOut(const std::string&) {}                       // a person has his chips of another table
    void advance(double time = 0);                                    // at least to the present
    void welcome(const std::string& person, const Command& command);  // the manager has just found a seat for him here
    void watch(const std::string& guest);
    void command(const std::string& person, const Command& command);
    void lose(const std::string& person);                       // his link is gone; a seat waits for him
    void sendHome(std::map<std::string, double> before) const;  // all who are or were here: the table is gone

    const Table& table() const { return table_; }
    const std::map<std::string, double>& guests() const { return writer_.guests(); }
    int persons() const { return static_cast<int>(guests().size()); }
    virtual bool isPlaying(const std::string& player) const;
    bool isLeaving(const std::string& player) const { return writer_.isLeaving(player); }  // after the hand
    int seated() const { return kind.rules.seats - static_cast<int>(table_.freeSeats().size()); }
    virtual Chips tip() const { return table_.rules().bigBlind; }
    void showProfile(const std::string& player, const Value& more) const;  // to all, with one thing more on it

protected:
    virtual void seat(const std::string& person, const Command& command) = 0;
    virtual void fold(const std::string& person, const Command& command);
    virtual void reserve(const std::string&, const Command&) {}
    virtual void buyIn(const std::string&, const Command&) {}
    virtual void buyAgain(const std::string&, const Command&) {}
    virtual void jumpIn(const std::string&, const Command&) {}
    virtual void standUp(const std::string& person) { table_.leave(person); }
    virtual void remind(const std::string&) {}  // of what he still has to do
    virtual void settle() {}                    // at the end of whatever has happened
    virtual double nextArrival() const { return Seat::NEVER; }
    virtual void arrive() {}  // of a computer player

    virtual void hear() {}  // what a person says
    void say(const std::string& player, const std::string& line) const;

    bool isPerson(const std::string& player) const { return !computers_.has(player); }
    void addComputer(const std::string& player);
    void leave(const std::string& person);
    void onStoodUp(const Seat& seat) override;
    void onFreed(const Seat& seat) override { onStoodUp(seat); }
    void onStart() override { allIn_.clear(); }
    void onMove(const Move& move) override;
    void onEnd(const Hand::Result& result) override;
    void onBreak() override { table_.setNextCards(takeCards()); }

    void finish();

    Casino& casino_;
    Table table_;
    Writer writer_;
    ComputerPlayers computers_;

private:
    struct Verb;
    static const std::map<std::string_view, Verb> VERBS;

    template <Act act> void move(const std::string& person, const Command& command);
    void state(const std::string& person, const Command&);
    void sitOut(const std::string& person, const Command&) { table_.sitOut(person); }
    void back(const std::string& person, const Command&) { table_.back(person); }
    void leave(const std::string& person, const Command&) { leave(person); }
    void standUp(const std::string& person, const Command&) { standUp(person); }
    void cancel(const std::string& person, const Command&);
    void chat(const std::string& person, const Command& command);
    void pong(const std::string& person, const Command&) { unanswered_.erase(person); }

    Value spoken(const std::string& player, const std::string& line, const std::string& guest) const;
    std::vector<Card> takeCards();  // that the settings want on top of the next deck
    void onTime();
    void askWatchers();

    loop::Timer timer_, question_;
    double due_ = 0;
    std::map<std::string, int> unanswered_;  // questions whether a watcher is still there
    std::map<std::string, double> lastChat_;
    std::set<int> allIn_;  // seats
};

}  // namespace backend
