// All that the game asks of the game server: one line of text to a table's croupier, a table kind's manager or a
// fixed address. Whoever sends the lines derives from it.
#pragma once

#include "platform/base/Numbers.h"
#include "poker/server/protocol/Frames.h"

namespace poker {

// Each public method is one command: it picks the receiver and the words, command() joins them
// into a line, and send() of the derived class takes the line away. No state is kept and no method
// returns a result, so a caller cannot learn here whether a line went out.
class ZrOutgoingAction {
public:
    using Id = const std::string&;
    using Text = std::string_view;

    // To a croupier. The option to top up the stack stands before the one to buy in again, whatever the caller's order.
    void buyin(Id croupier, double amount) { command(croupier, "buyin", amount); }
    // The two flags swap places on the way: with autoRebuy true and autoFillin false the line ends
    // in "0 1".
    void buyinWith(Id croupier, double chips, bool autoRebuy, bool autoFillin) {
        command(croupier, "buyin", chips, autoFillin, autoRebuy);
    }
    void rebuy(Id croupier) { command(croupier, "rebuy"); }
    // Here the parameters already stand in the order of the line, the reverse of buyinWith(). Both
    // are bool, so the compiler does not notice a swapped pair.
    void rebuyWith(Id croupier, double chips, bool autoRefill, bool autoRebuy) {
        command(croupier, "rebuy", chips, autoRefill, autoRebuy);
    }
    // Turned into text here, so word() passes it on as it is, without the round100() that the
    // other amounts go through.
    void balance(Id croupier, double chips) { command(croupier, "balance", base::numberText(chips)); }
    void state(Id croupier) { command(croupier, "state"); }
    void watch(Id croupier) { command(croupier, "watch"); }
    void sitout(Id croupier) { command(croupier, "sitout"); }
    void back(Id croupier) { command(croupier, "back"); }
    void standup(Id croupier) { command(croupier, "standup"); }
    void leave(Id croupier) { command(croupier, "leave"); }
    void reserve(Id croupier) { command(croupier, "reserve"); }
    void reserveWith(Id croupier, int seatNumber) { command(croupier, "reserve", seatNumber); }
    // Seat 3 gives "# reserve try 3"; the word "try" is all that sets the line apart from that of
    // reserveWith().
    void tryReserve(Id croupier, int seatNumber) { command(croupier, "reserve try", seatNumber); }
    void jumpin(Id croupier) { command(croupier, "jumpin reserve buyin"); }
    void jumpinToSeat(Id croupier, int seatNumber) { command(croupier, "jumpin reserve", seatNumber, "buyin"); }
    void jumpinWith(Id croupier, double chips, bool autoRebuy, bool autoFillin) {
        command(croupier, "jumpin reserve buyin", chips, autoFillin, autoRebuy);
    }
    void jumpinToSeatWith(Id croupier, int seatNumber, double chips, bool autoRebuy, bool autoFillin) {
        command(croupier, "jumpin reserve", seatNumber, "buyin", chips, autoFillin, autoRebuy);
    }
    void tryJumpin(Id croupier, int seatNumber, double chips, bool autoRebuy, bool autoFillin) {
        command(croupier, "jumpin reserve try", seatNumber, "buyin", chips, autoFillin, autoRebuy);
    }
    void fold(Id croupier) { command(croupier, "fold"); }
    void check(Id croupier) { command(croupier, "check"); }
    void call(Id croupier) { command(croupier, "call"); }
    void allin(Id croupier) { command(croupier, "allin"); }
    void raise(Id croupier, double amount) { command(croupier, "raise", amount); }
    void bet(Id croupier, double amount) { command(croupier, "bet", amount); }
    // The message is the tail of the line, without quotes or escapes, so its spaces look like
    // those between words.
    void chat(Id croupier, Text message) { command(croupier, "chat", message); }
    void pong(Id croupier) { command(croupier, "pong"); }
    void wait(Id croupier) { command(croupier, "wait"); }
    void rush(Id croupier) { command(croupier, "rush"); }
    void cancel(Id croupier) { command(croupier, "cancel"); }

    // The receiver is now a table kind's manager and no croupier. Both are plain strings, so the
    // compiler cannot tell them apart.
    void whereplay(Id manager) { command(manager, "whereplay"); }
    void wannajumpin(Id manager) { command(manager, "wannajumpin reserve buyin"); }
    void wannajumpinWith(Id manager, double chips, bool autoRebuy, bool autoFillin) {
        command(manager, "wannajumpin reserve buyin", chips, autoFillin, autoRebuy);
    }
    void wannajumpinToSeatWith(Id manager, int seatNumber, double chips, bool autoRebuy, bool autoFillin) {
        command(manager, "wannajumpin reserve", seatNumber, "buyin", chips, autoFillin, autoRebuy);
    }
    void tryWannajumpin(Id manager, int seatNumber, double chips, bool autoRebuy, bool autoFillin) {
        command(manager, "wannajumpin reserve try", seatNumber, "buyin", chips, autoFillin, autoRebuy);
    }
    void getHotTable(Id manager) { command(manager, "gethottable"); }

    // The constant is the receiver from Frames.h, the literal is the command.
    void account() { command(ACCOUNT, "account"); }
    void subscribe(Id id) { command(id, "subscribe"); }
    void unsubscribe(Id id) { command(id, "unsubscribe"); }
    void handparam(Text pocket, Text board) { command(HANDPARAM, "handparam", pocket, board); }

protected:
    // Neither public nor virtual: an object cannot be deleted through a pointer to this class.
    ~ZrOutgoingAction() = default;
    virtual void send(std::string_view receiver, const std::string& line) = 0;

private:
    // Puts a space before each word, so fold() gives "# fold". At least one word is needed,
    // because a fold over + has no value for an empty list.
    template <class... Words> void command(std::string_view receiver, const Words&... words) {
        send(receiver, "#" + ((" " + word(words)) + ...));
    }
    // Goes by the exact type: a flag becomes 1 or 0, a double is rounded first, a whole number is
    // written out, and the rest must convert to a string_view. A float does not, so it fails to
    // compile.
    template <class T> static std::string word(const T& value) {
        if constexpr (std::same_as<T, bool>) return value ? "1" : "0";
        else if constexpr (std::same_as<T, double>) return base::numberText(base::round100(value));
        else if constexpr (std::integral<T>) return std::to_string(value);
        else return std::string(std::string_view(value));
    }
};

}  // namespace poker
