/*
 * Turns a client's text line into a verb, a seat and chips. The words are read from left to right,
 * and isSeat says which of the two a number means.
 */
#include "backend/tables/Command.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace backend {

std::optional<Chips> chipsOf(double amount) {
    // Put as a negation so that NAN, which fails both comparisons, gives nothing as well.
    if (!(amount >= 1 && amount <= 1e15)) return {};
    return static_cast<Chips>(amount);
}

Command::Command(std::string_view line) {
    if (!line.starts_with("# ")) return;
    line.remove_prefix(2);
    verb = line.substr(0, line.find(' '));
    text = line.substr(std::min(line.size(), verb.size() + 1));

    // "# jumpin reserve 3 buyin 5000 0 1" gives seat 3 and the numbers 5000, 0, 1: no refills, but
    // rebuys.
    std::vector<double> numbers;
    bool isSeat = verb == "reserve";
    for (const std::string& word : base::split(text, " ")) {
        const double number = word.empty() ? NAN : base::toNumber(word);
        if (word == "reserve") isSeat = true;
        else if (word == "buyin") isSeat = false;
        else if (!isSeat) numbers.push_back(number);
        else if (number >= 1 && number <= 9) seat = static_cast<int>(number);
    }
    if (!numbers.empty()) chips = chipsOf(numbers[0]);
    refills = numbers.size() > 1 && numbers[1] == 1;
    rebuys = numbers.size() > 2 && numbers[2] == 1;
}

}  // namespace backend
