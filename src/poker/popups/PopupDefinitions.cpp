/*
 * Keeps the popup rows by type and hands them out for lookup; definePopups() creates the shared
 * table on first use, so features can add their rows in any order.
 */
#include "poker/popups/PopupDefinitions.h"

namespace poker {

PopupDefinitions::PopupDefinitions() = default;
PopupDefinitions::~PopupDefinitions() = default;

void PopupDefinitions::add(PopupDefinition definition) {
    // Copied out first, since the row itself is moved in the same call. A later row of the same
    // type replaces the earlier one.
    std::string type = definition.type;
    rows_.insert_or_assign(std::move(type), std::move(definition));
}

const PopupDefinition* PopupDefinitions::find(std::string_view type) const {
    const auto found = rows_.find(type);
    return found == rows_.end() ? nullptr : &found->second;
}

void definePopups(Injector& injector, std::vector<PopupDefinition> rows) {
    if (!injector.has<PopupDefinitions>()) injector.map<PopupDefinitions>();
    for (PopupDefinition& row : rows) injector.get<PopupDefinitions>()->add(std::move(row));
}

}  // namespace poker
