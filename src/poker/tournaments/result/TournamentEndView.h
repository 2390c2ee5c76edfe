// A winner's photo, his place and his prize. Only its button closes it.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/pictures/ImageLoader.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

class TournamentEndView : public BasePopupView {
public:
    static constexpr std::string_view CONTINUE_EVENT = "continue";

    // The text has a place for the name.
    explicit TournamentEndView(std::string_view text = "sit_n_go_win_text");
    void setPlaceAndPrize(int place, double prize);
    void setUserName(std::string_view name);
    void setPhoto(std::string_view url) { photo_->loadFromUrl(url); }

protected:
    void initialize() override;
    void draw() override;

private:
    // Title, plate and value, one below the other.
    struct Column {
        Ref<display::DisplayObject> plate;
        Ref<kit::Label> title, value;
    };
    Column createColumn(std::string_view title) const;

    std::string text_;
    const Ref<UserIcon> icon_;
    const Ref<ImageLoader> photo_;
    const Ref<kit::Label> name_;
    Column place_, prize_;
    const Ref<MButton> continueBtn_;
};

}  // namespace poker
