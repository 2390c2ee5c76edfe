// The player's own settings, kept on the device. It is there before everything else, to choose the language.
#pragma once

#include "poker/model/Stored.h"

namespace poker {

struct SettingsModel : Object {
    Stored<bool> dealerMessages{"dealerMessages1", true};
    Stored<bool> playersMessages{"playersMessages1", true};
    Stored<bool> tableSoundsMute{"tableSounds"};
    Stored<std::string> preferredLocale{"preferredLocale"};  // empty: that of the device
    // Their keys are the wrong way round on every device in the field.
    Stored<bool> highlightCombinations{"handStrength", true};
    Stored<bool> handStrength{"handStrengthLight", true};
};

}  // namespace poker
