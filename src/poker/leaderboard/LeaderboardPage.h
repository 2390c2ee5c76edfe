// What the pages of the leaderboard share: the list on the left, and beside it a column that concerns the player.
#pragma once

#include "poker/model/records/Notices.h"
#include "poker/toolkit/controls/BaseView.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

class LeaderboardPage : public BaseView {
public:
    static constexpr std::string_view PLACE = "leaderboard_popup";  // in analytics
    static constexpr double COLUMN_X = 569, COLUMN_WIDTH = 220;     // of the popup, in design units

    virtual void updateList() = 0;

protected:
    explicit LeaderboardPage(kit::List::RowFactory makeRow);
    void initialize() override;

    template <class Rating> void showRows(const Records<Rating>& ratings) {
        list_->setDataProvider(make<kit::ListData>(std::vector<Any>(ratings.begin(), ratings.end())));
    }
    Ref<MButton> addButton(const Handler& listener, std::string_view textKey, std::string_view style);

private:
    const Ref<MList> list_;
};

}  // namespace poker
