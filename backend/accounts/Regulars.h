// The computer players who come to this house: who they are, where each of them is just now, and when he moves on.
#pragma once

#include "backend/dealer/Table.h"
#include "platform/loop/Loop.h"

namespace backend {

class Casino;

class Regulars : public Object {
public:
    enum class Place { AWAY, LOBBY, TABLE };
    struct Regular {
        Chips bigBlind;          // of the tables that he likes
        std::string name, face;  // his first ones
        Place place = Place::AWAY;
        std::string table = {};  // where he sits, whether anybody sees it or not
        double until = 0;        // seconds of the loop
        int promised = 0;        // hands that he plays before he goes
        std::string host = {};   // who has asked him to come
    };

    explicit Regulars(Casino& casino) : casino_(casino) {}
    ~Regulars() override { timer_.cancel(); }

    void open();  // with all who were here before, and as many as a house needs
    void wake();  // their day goes on while anybody is signed in

    const Regular* find(const std::string& player) const;  // none: a person
    bool isHere(const std::string& player) const;
    std::set<std::string> at(const std::string& table) const;
    std::vector<std::string> some(std::size_t count) const;               // different ones
    std::vector<std::string> friendsFor(Chips chips, std::size_t count);  // of a newcomer with so many chips
    // Who plays for such stakes and can pay; if possible with a face that nobody at this table has.
    std::string freeFor(Chips bigBlind, Chips price, const Table& table);
    std::string hire(Chips bigBlind, const std::set<std::string>& atTable = {});  // with another face than these

    void sitDown(const std::string& player, const std::string& table);
    void standUp(const std::string& player);
    void playElsewhere(const std::string& player);  // where nobody sees him
    void clear(const std::string& table);           // it is gone
    void promise(const std::string& player);        // to stay for some hands
    void playHand(const std::string& player);
    bool isTired(const std::string& player) const;
    void call(const std::string& player, const std::string& host);  // comes soon, or not

    void keep() { hired_.clear(); }
    void undo();  // who was hired by an act that failed has never been here

private:
    using All = std::map<std::string, Regular>;
    std::vector<const All::value_type*> shuffled() const;
    double speed() const;
    double after(double least, double most) const;  // of their day, in seconds
    bool mayPlay() const;
    void settle(const std::string& player, Regular& regular);  // wherever he may be at this hour
    void setTable(const std::string& player, Regular& regular, const std::string& table);
    void moveTo(Place place, const std::string& player, Regular& regular);
    void moveOn(const std::string& player, Regular& regular);
    void comeIn(const std::string& player, Regular& regular);
    void goHome(const std::string& player, Regular& regular);
    void onTime();

    Casino& casino_;
    All all_;
    std::map<std::string, std::set<std::string>> seated_;  // by their tables
    std::vector<std::string> hired_;
    loop::Timer timer_;
};

}  // namespace backend
