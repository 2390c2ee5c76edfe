// The table that the user likes best, and its packed form of a few bytes.
#pragma once

namespace poker {

namespace FillinPreferences {
inline constexpr int OFF = 0, AUTO = 1;
}
namespace RebuyPreferences {
inline constexpr int OFF = 0, AUTO = 1;
}
namespace SpeedPreferences {
inline constexpr int NORMAL = 0, FAST = 1;
}
namespace BankrollPreferences {
inline constexpr int DEFAULT = 100, MIN = 10, MAX = 200, BUY_IN_DASH = 20;
}

struct UserTablePreferences {
    int numPlayers = 9;
    int stake = 0;
    int speed = SpeedPreferences::NORMAL;
    int rebuy = RebuyPreferences::OFF;
    int fillin = FillinPreferences::OFF;
    int bankroll = BankrollPreferences::DEFAULT;  // is not packed

    bool changed() const { return true; }  // nobody has ever stored them
    void setDefault();                     // the stake stays
    std::string compress() const;
    void uncompress(std::string_view data);  // the defaults when it is broken
};

}  // namespace poker
