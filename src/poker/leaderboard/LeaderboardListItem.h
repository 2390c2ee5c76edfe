// The rows of the leaderboard's tabs.
#pragma once

#include "poker/leaderboard/BaseLeaderboardListItem.h"

namespace poker {

// The biggest pot in chips, or the number of hands won.
class LeaderboardListItem : public BaseLeaderboardListItem {
public:
    explicit LeaderboardListItem(bool moneyFormat) : moneyFormat_(moneyFormat) {}
    ClassNames styleClasses() const override { return {"LeaderboardListItem"}; }
    Ref<const BaseRatingVO> rating() const override { return data().as<Ref<const RatingVO>>(); }

protected:
    void initialize() override;
    void update() override;

private:
    bool moneyFormat_;
    Ref<kit::Label> amount_;
};

// Bracelets and gold bars.
class BraceletLeaderboardListItem : public BaseLeaderboardListItem {
public:
    ClassNames styleClasses() const override { return {"BraceletLeaderboardListItem"}; }
    Ref<const BaseRatingVO> rating() const override { return data().as<Ref<const BraceletRatingVO>>(); }

protected:
    void initialize() override;
    void update() override;

private:
    Ref<MLabel> addAmount(std::string_view captionKey, double x);
    Ref<MLabel> bracelets_, bars_;
};

}  // namespace poker
