// A small popup about another player, with his photo.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Value.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

class PlayerNewsView : public BasePopupView {
public:
    PlayerNewsView(std::string_view title, const Value& player);

protected:
    void initialize() override;
    void addInfo(std::string_view text);
    void addButton(std::string_view event, std::string_view text, std::string_view style, const PictureBox& box);
    std::string firstName() const;

    static constexpr double TEXT_X = 218;  // right of the photo

private:
    const Value player_;  // "first_name", "photo", "vipExpiration"
    void onPhoto(const Ref<Picture>& photo) { icon_->setIconBitmapData(photo); }

    const std::string titleText_;
    Ref<UserIcon> icon_;
    Inject<ICoreLoaderFacade> loader_;
};

}  // namespace poker
