// Writes down what happens at a table, one short line each, with the seconds since the last start.
#pragma once

#include "backend/dealer/Table.h"
#include "platform/base/Numbers.h"

namespace backend {

struct Transcript : TableListener {
    // Kept by reference and told to call this object, so the table must outlive the transcript
    // while anything is still read from it.
    explicit Transcript(Table& watched) : table(watched) { table.add(*this); }

    void onFreed(const Seat& seat) override { write("free", seat); }
    void onStoodUp(const Seat& seat) override {
        line("standup " + std::to_string(seat.number) + " " + std::to_string(seat.stack));
    }
    void onSatIn(const Seat& seat) override { write("sitin", seat); }
    void onSatOut(const Seat& seat) override { write("sitout", seat); }
    void onBroke(const Seat& seat) override { write("broke", seat); }
    void onStart() override {
        // Taken before the line is written, so that the start line itself stands at zero seconds.
        start = table.now();
        std::string players;
        for (const Seat& seat : table.seats())
            if (seat.inHand) players += " " + std::to_string(seat.number) + ":" + std::to_string(seat.stack);
        line("start" + players);
    }
    void onBlinds() override {
        std::string posts;
        // The posts are read from the hand, as this call brings no arguments.
        for (const Move& post : table.hand()->blinds())
            posts += " " + std::to_string(post.seat) + ":" + std::to_string(post.added);
        line("blinds" + posts);
    }
    void onTurn(const Turn& turn) override {
        std::string choices;
        for (const Choice& choice : turn.choices) {
            choices += " " + name(choice.act);
            // An act without an amount is just its name. A call of 100 to 100 gives "call 100", a
            // raise of 200 to 1500 gives "raise 200-1500".
            if (choice.most) choices += " " + std::to_string(choice.least);
            if (choice.most != choice.least) choices += "-" + std::to_string(choice.most);
        }
        line("turn " + std::to_string(turn.seat) + choices);
    }
    void onMove(const Move& move) override {
        line(std::to_string(move.seat) + " " + name(move.act) + (move.added ? " " + std::to_string(move.added) : ""));
    }
    void onStreet(std::span<const Card> cards) override { line("board " + text(cards)); }
    void onEnd(const Hand::Result& result) override {
        std::string pots;
        for (const Pot& pot : result.pots) {
            // A pot of 300 shared by seats 2 and 5 reads "300 to 2 5".
            pots += " " + std::to_string(pot.amount) + " to";
            for (const int winner : pot.winners) pots += " " + std::to_string(winner);
        }
        line("end" + pots);
    }

    static std::string name(Act act) {
        // Indexed by the number of the act, so the order must be that of Act, and a new act needs
        // its name here.
        constexpr std::array NAMES{"fold", "check", "call", "bet", "raise", "allin"};
        return NAMES[static_cast<std::size_t>(act)];
    }
    // The parentheses make a string first, since two bare character pointers can't be added.
    void write(const char* what, const Seat& seat) { line(what + (" " + std::to_string(seat.number))); }
    void line(const std::string& what) { lines += base::fixedText(table.now() - start, 1) + " " + what + "\n"; }
    // Hands over the text and leaves none behind, so the next call gives just what has happened
    // since.
    std::string take() { return std::exchange(lines, {}); }

    Table& table;
    double start = 0;
    std::string lines;
};

}  // namespace backend
