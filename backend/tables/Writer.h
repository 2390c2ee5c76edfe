// Turns what happens at a table into the messages of the game link, anew for each receiver: nobody gets to see what is
// not his.
#pragma once

#include "backend/tables/Kind.h"

namespace backend {

class Casino;

class Writer : public TableListener {
public:
    Writer(Casino& casino, const Kind& kind, const Table& table, std::string sender)
        : casino_(casino), kind_(kind), table_(table), sender_(std::move(sender)) {}

    // Persons who have the table on their screens, seated or not, and since when.
    const std::map<std::string, double>& guests() const { return guests_; }
    void open(const std::string& guest);
    void close(const std::string& guest);
    const std::string& hand() const { return hand_; }                        // the id of the last one
    void setLeaving(const std::string& player) { leaving_.insert(player); }  // he will not stay as a watcher
    bool isLeaving(const std::string& player) const { return leaving_.contains(player); }

    void tell(const std::string& guest, const Value& action) const;
    void tellState(const std::string& guest) const;
    void tellError(const std::string& guest, int code) const;
    void tellInfo(const std::string& guest, std::string_view action) const;
    void tellLeave(const std::string& guest) const;  // his own
    // One message for each guest, made by the function from his id.
    template <class Function> void tellAll(Function&& action) const {
        for (const auto& [guest, since] : guests_) tell(guest, action(guest));
    }
    void tellProfile(const Seat& seat, const Value& more) const;  // with one thing more on it, for this once
    Value player(const std::string& id, const std::string& guest) const;

    void onReserved(const Seat& seat) override;
    void onFreed(const Seat& seat) override;
    void onStoodUp(const Seat& seat) override;
    void onSatIn(const Seat& seat) override;
    void onSatOut(const Seat& seat) override { tellAbout("sitout", seat); }
    void onBack(const Seat& seat) override { tellAbout("back", seat); }
    void onStack(const Seat& seat) override { tellAbout("br", seat, {{"br", seat.stack}}); }
    void onBlindsChanged() override;
    void onStart() override;
    void onBlinds() override;
    void onTurn(const Turn& turn) override;
    void onMove(const Move& move) override;
    void onStreet(std::span<const Card> cards) override;
    void onEnd(const Hand::Result& result) override;

private:
    Value info() const;
    Value seat(const Seat& seat, const std::string& guest) const;
    Value seatInHand(const Seat& seat, const std::string& guest) const;
    Value pot(const Pot& pot, std::size_t id, const std::string& guest) const;
    Value pots(const std::string& guest) const;
    Value turn(const Turn& turn, const std::string& guest) const;
    Value ids(const std::vector<int>& seats, const std::string& guest) const;
    const Seat& at(int number) const { return table_.seats()[static_cast<std::size_t>(number - 1)]; }
    template <class Make> Value list(Make&& make) const;  // of all who sit here
    template <class Make> void tellGone(const Seat& seat, Make&& action) const;
    void tellAbout(std::string_view action, const Seat& seat, std::initializer_list<base::Entry> more = {}) const;

    Casino& casino_;
    const Kind& kind_;
    const Table& table_;
    std::string sender_, hand_;
    std::map<std::string, double> guests_;
    std::set<std::string> leaving_;
    mutable std::map<std::string, std::string> profiles_;  // as text, for one hand
};

}  // namespace backend
