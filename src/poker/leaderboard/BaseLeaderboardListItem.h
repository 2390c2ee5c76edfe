// What all rows of the leaderboard show: the place, the photo and the name.
#pragma once

#include "poker/model/records/Notices.h"
#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/TakesTextures.h"
#include "poker/toolkit/pictures/ImageLoader.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

// The first three places have plates of their own, and medals instead of a number.
class BaseLeaderboardListItem : public BaseListItem, public TakesTextures {
public:
    static constexpr std::string_view SHOW_FRIEND_INFO_EVENT = "show_friend_info_event";  // bubbles; data: the row

    BaseLeaderboardListItem() { addStyleName("leaderboard-list-item-style"); }
    void setTextures(const std::vector<LookTexture>& textures) override { textures_ = textures; }
    virtual Ref<const BaseRatingVO> rating() const = 0;

protected:
    void initialize() override;
    void draw() override;
    void update() override;

    static constexpr double NAME_X = 147;

private:
    void showPlace(int place);
    void onPress();

    // The plate of all places and those of the first three, then their medals.
    std::vector<LookTexture> textures_;
    std::vector<Ref<display::DisplayObject>> pictures_;
    const Ref<UserIcon> icon_ = make<UserIcon>();
    const Ref<ImageLoader> photo_ = make<ImageLoader>(icon_->photo(), "");
    Ref<kit::Label> place_, name_;
    double placeTextSize_ = 0;
};

}  // namespace poker
