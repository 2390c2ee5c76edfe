// What must never be read in a log or a report.
#pragma once

namespace poker {

// Whoever learns a session key, a token or a password hands it over at once. Known for the life of the process.
struct Secrets {
    static void keep(std::string_view value);  // a value below 6 characters would mask half of the log: it is not kept
    static bool isSecret(std::string_view name);      // of a member whose value nobody may read
    static std::string clean(std::string_view text);  // also masks such members of JSON objects, whole or cut off
};

}  // namespace poker
