// One call of a signed-in player, and what he gets for it.
#pragma once

#include "backend/Casino.h"

namespace backend {

// Nothing was done, and the player hears why.
struct Refusal : std::runtime_error {
    using runtime_error::runtime_error;
};

struct Call {
    Casino& casino;
    Account& me;
    const Value& fields;
    Value answer = Value::map();  // balances that have changed join its "user" by themselves

    std::string text(std::string_view key) const { return fields[key].asText() ? *fields[key].asText() : ""; }
    double number(std::string_view key) const { return fields[key].asNumber().value_or(NAN); }
    void tellUser(std::initializer_list<std::string_view> keys);
};

// The first 500 of a list, or of a text with commas between them; each counts once.
std::vector<std::string> idsIn(const Value& list);

// Calls that change something count once, however often the same form arrives.
struct Path {
    std::string_view name;
    void (*run)(Call&);
    bool changes = false;
};

}  // namespace backend
