/*
 * Parses the build's record on first use and looks up texts in it; a missing key gives an empty
 * text.
 */
#include "poker/tracking/BuildInfo.h"

#include "platform/base/Convert.h"

namespace poker {

extern const char* const BUILD_RECORD;  // written by the build

const Value& BuildInfo::data() {
    // Parsed once and kept. An unreadable record becomes an empty map.
    static const Value record = Value::tryParse(BUILD_RECORD).value_or(Value::map());
    return record;
}

std::string BuildInfo::text(std::string_view key) { return base::text(data(), key).value_or(""); }

}  // namespace poker
