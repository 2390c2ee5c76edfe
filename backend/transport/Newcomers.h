// What an address may bring that stays for good: new guests, purchases and social sign-ins, all together.
#pragma once

#include "backend/Settings.h"
#include "backend/transport/Allowance.h"

namespace backend {

class Newcomers {
public:
    explicit Newcomers(const Settings& settings) : settings_(settings) {}
    bool admit(const std::string& address);  // empty: this machine, which has no limit

private:
    const Settings& settings_;
    std::map<std::string, Allowance> known_;
    double aMinute_ = 0, tidied_ = 0;
};

}  // namespace backend
