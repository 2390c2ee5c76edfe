/*
 * Hands out random secrets in hex and checks guesses against them, per account. Keys and passwords
 * are kept in separate short lists, so the last few of a player work side by side.
 */
#include "backend/accounts/Sessions.h"

#include "platform/base/Codecs.h"

namespace backend {

namespace {

// The newest stands in front and the oldest drop off: with valid at 2, a third password ends the
// first.
std::string newSecret(std::deque<std::string>& secrets, std::size_t valid) {
    secrets.push_front(base::hex(base::secureRandomBytes(16)));
    secrets.resize(std::min(secrets.size(), valid));
    return secrets.front();
}

bool holds(const std::deque<std::string>& secrets, std::string_view guess) {
    return std::ranges::count_if(secrets, [&](const std::string& secret) { return isSame(secret, guess); }) > 0;
}

}  // namespace

// Gathers the differences over the whole common length instead of stopping at the first one.
// Unequal lengths count from the start, so a mere prefix doesn't match.
bool isSame(std::string_view a, std::string_view b) {
    unsigned char difference = a.size() != b.size();
    for (std::size_t i = 0; i < std::min(a.size(), b.size()); ++i)
        difference |= static_cast<unsigned char>(a[i] ^ b[i]);
    return !difference;
}

std::string Sessions::newKey(const std::string& account) {
    of(account).told.clear();
    return newSecret(of(account).keys, 4);
}

bool Sessions::isValid(const std::string& account, std::string_view key) const {
    const auto session = sessions_.find(account);
    return session != sessions_.end() && holds(session->second.keys, key);
}

std::string Sessions::newPassword(const std::string& account) { return newSecret(of(account).passwords, 2); }

bool Sessions::isPassword(const std::string& account, std::string_view password) const {
    const auto session = sessions_.find(account);  // nobody fills the memory with made-up names
    return session != sessions_.end() && holds(session->second.passwords, password);
}

}  // namespace backend
