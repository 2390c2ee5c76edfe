// The money of one hand: the pots as the server tells them, and what each player has bet in this street.
#pragma once

#include "platform/base/Object.h"

namespace poker {

class PlayerEntity;

struct PotEntity {
    int id = 0;
    double value = 0;
    std::vector<Ref<PlayerEntity>> players;
};

struct WinPotEntity : PotEntity {
    std::vector<Ref<PlayerEntity>> winners;
    double gain = 0;  // for each of them
};

class PotEntities {
public:
    explicit PotEntities(std::string youId = "you") : youId_(std::move(youId)) { clear(); }

    void addBet(const std::string& playerId, double amount);
    double getPlayerBets(std::string_view playerId) const;
    double diff() const { return diff_; }  // how much more the last bettor has put in than the user
    double totalPot() const { return totalPot_; }

    const std::vector<PotEntity>& pots() const { return pots_; }
    void setPots(std::vector<PotEntity> pots);
    const std::vector<WinPotEntity>& winPots() const { return winPots_; }
    void setWinPots(std::vector<WinPotEntity> winPots);
    void clear();

private:
    template <class Pot> void startStreet(const std::vector<Pot>& pots);

    std::string youId_;
    std::map<std::string, double, std::less<>> bets_;
    double diff_ = 0, totalPot_ = 0;
    std::vector<PotEntity> pots_;
    std::vector<WinPotEntity> winPots_;
};

// What has happened in the betting of this street. Blinds count as a bet.
struct BetFactEntity {
    bool isBet = false;
    bool isReRaise = false;  // the last raise answered a bet
    bool isYou = false;      // the user has answered the last bet, or made it
    bool isMyBet = false;

    void clear() { *this = {}; }
    std::string toString() const;  // JSON
};

}  // namespace poker
