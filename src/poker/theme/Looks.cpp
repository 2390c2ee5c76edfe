/*
 * Finds looks by class and name, lists them in the order they were first read, and tells which
 * pack stands in for another.
 */
#include "poker/theme/Looks.h"

namespace poker {

const Look* Looks::find(std::string_view className, std::string_view name) const {
    const auto look = looks.find(std::tie(className, name));
    return look == looks.end() ? nullptr : &look->second;
}

// The pointers lead into the map and hold only while it keeps its entries.
std::vector<const Look*> Looks::inFileOrder() const {
    std::vector<const Look*> all;
    for (const auto& [key, look] : looks) all.push_back(&look);
    std::ranges::sort(all, {}, &Look::place);
    return all;
}

std::string_view Looks::face(std::string_view pack) const {
    const auto face = faces.find(pack);
    return face == faces.end() ? pack : face->second.pack;
}

}  // namespace poker
