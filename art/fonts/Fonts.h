// The font files that ship with the game, as fonts.json lists them.
#pragma once

namespace art {

// Throws when the texts of the game hold a character that no face of the list can show.
void makeFonts(const std::string& folder);  // into fonts/

// Each character of the text that none of these files holds, once; but no emoji. A collection is asked for its face of
// the locale.
std::string missingCharacters(std::string_view text, std::string_view locale = {});

}  // namespace art
