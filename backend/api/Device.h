// Stands in for the services that a device has beside the game: its store, its social network, its push messages, its
// install tracking.
#pragma once

#include "backend/Casino.h"
#include "platform/net/Address.h"

namespace backend {

// A guest is known by his device, so its id is kept only to be recognised.
std::string deviceKey(std::string_view id);

// "store", "social", "push" or "partner".
Value answerDevice(Casino& casino, std::string_view service, const net::Fields& form, const std::string& address);

std::string socialIdOf(Casino& casino, std::string_view token);  // whose token it is; empty: nobody's
Value socialPerson(const Casino& casino, std::string_view id);   // as the network describes him; missing: unknown
// A message for a player who wants any. The second one reaches him only while he is not signed in.
void tellDevice(Casino& casino, const std::string& account, std::string_view title, std::string_view text);
void notifyDevice(Casino& casino, const std::string& account, std::string_view title, std::string_view text);

}  // namespace backend
