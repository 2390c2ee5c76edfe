// Who a player is: photo, name, country, respects and level.
#pragma once

#include "poker/profile/user/UserProfileUserIcon.h"
#include "poker/profile/user/UsersProfilePopupParamsVO.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// The setters for respects, bracelet and name use controls that are null until initialize has run.
// The photo exists from construction on, so setUserPhoto doesn't depend on that.
class BaseInfoPanel : public kit::Control {
public:
    explicit BaseInfoPanel(Ref<const UsersProfilePopupParamsVO> profile) : profile_(std::move(profile)) {}

    void setRespectsValue(double count);
    void setBraceletVisible(bool visible) { bracelet_->setVisible(visible); }
    void setUserName(std::string_view name);
    void setUserPhoto(std::string_view url) { photo_->load(url); }

protected:
    void initialize() override;
    void draw() override;

private:
    void addPhoto();
    void addFlag();
    void addVip();

    const Ref<const UsersProfilePopupParamsVO> profile_;
    const Ref<UserProfileUserIcon> photo_ = make<UserProfileUserIcon>();
    Ref<display::DisplayObject> bracelet_, respectIcon_;
    // Held as a member so that the loader stays referenced after addFlag returns; null when the
    // profile has no country.
    Ref<ImageLoader> flag_;
    Ref<MLabel> name_, respectsCaption_, respects_;
};

}  // namespace poker
