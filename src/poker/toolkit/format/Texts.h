// Texts cut to their place. Lengths count UTF-16 units.
#pragma once

namespace poker {

// The filler replaces as many characters as it has, or as many as the shift says. Never ends inside a character.
std::string limit(std::string_view text, int limit, std::string_view filler = "...", int shift = -1);
std::string uniqid(std::string_view initial = {});

}  // namespace poker
