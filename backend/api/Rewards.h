// What the house gives to a player, and how he hears of it.
#pragma once

#include "backend/Casino.h"

namespace backend {

// A message from "pub"; lost while he is away.
void push(Casino& casino, const std::string& account, std::string_view action, Value message = Value::map());

// "chips", "spins" or "vip" (days), at once.
void reward(Casino& casino, Account& account, std::string_view product, double amount);
void collect(Casino& casino, Account& account, const Request& gift);  // from his inbox
const Value& tierOf(const Casino& casino, const Account& account);    // of his status, in the catalogue
std::string tierWith(const Casino& casino, double points);
void addStatusPoints(Casino& casino, Account& account, double points);

// Into his inbox, where he collects it. Its id.
struct Gift {
    std::string_view type, product = "chips";
    double amount = 0;
    Value more = {};  // attributes of its kind
    std::string sender = {};
};
std::string give(Casino& casino, const std::string& account, const Gift& gift);
void announce(Casino& casino, const std::string& account, const Gift& gift);  // gives it, and counts it on his screen

// "event_pub" on his screen, with the same words on a gift in his inbox.
struct News {
    std::string_view action, textId, title;
    Value userdata;
    double chips = 0;
    int style = 1;  // 0 has no plate
    std::string image = {}, hand = {};
};
void congratulate(Casino& casino, const std::string& account, const News& news);

// A line above his table, without a gift. The other languages have words of their own for it, which know no figures.
void note(Casino& casino, const std::string& account, std::string_view textId, std::string_view title,
          std::string_view text);
std::string grouped(Chips amount);  // "10,000"

// What may happen only so often a day.
bool mayToday(const Casino& casino, const Account& account, std::string_view what, int limit = 1);
int countToday(const Casino& casino, const Account& account, std::string_view what);
void noteToday(const Casino& casino, Account& account, std::string_view what);

}  // namespace backend
