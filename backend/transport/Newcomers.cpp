/*
 * Gives each address its own allowance, drops those that are whole again once a minute, and
 * refuses who has used his up.
 */
#include "backend/transport/Newcomers.h"

namespace backend {

namespace {

constexpr double TIDY_AFTER_MS = 60000, MINUTES_AT_ONCE = 3;

}  // namespace

bool Newcomers::admit(const std::string& address) {
    const double aMinute = settings_.number("limits.new_a_minute");
    if (address.empty() || !aMinute) return true;
    // A changed rate starts everybody anew, since old allowances were built with the old one.
    if (std::exchange(aMinute_, aMinute) != aMinute) known_.clear();
    if (loop::now() >= tidied_ + TIDY_AFTER_MS) {
        tidied_ = loop::now();
        std::erase_if(known_, [](auto& known) { return known.second.isWhole(); });
    }
    return known_.try_emplace(address, aMinute / 60, MINUTES_AT_ONCE * aMinute).first->second.take();
}

}  // namespace backend
