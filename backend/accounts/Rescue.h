// What can still be read of damaged accounts.
#pragma once

namespace backend {

// Begins the file anew with it. The old one stays beside it, as "….damaged".
void rescueAccounts(const std::string& path);

}  // namespace backend
