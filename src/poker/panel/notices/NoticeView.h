// What every notice is made of. It is as large as all that lies in it.
#pragma once

#include "platform/base/Picture.h"
#include "poker/toolkit/controls/BaseView.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

class NoticeView : public BaseView {
protected:
    void draw() override;
};

// A plate with a picture, texts and a button, which takes the touches of the whole plate.
class NotificationOfferView : public NoticeView {
protected:
    template <class Extra> NotificationOfferView(const Extra& places, std::string_view buttonStyle)
        : NotificationOfferView(places.width, places.iPhoneStyle, places.iconRect, places.buyButtonRect, buttonStyle) {}

    Ref<MLabel> addText(std::string_view colour, const display::Rectangle& place);
    void setOffer(const Ref<Picture>& picture, std::string_view buttonLabel);
    virtual void click() = 0;

    const bool isPhone_;

private:
    NotificationOfferView(double width, bool isPhone, const display::Rectangle& icon, const display::Rectangle& button,
                          std::string_view buttonStyle);

    Ref<display::Image> image_;
    Ref<MCustomHitAreaButton> button_;
};

}  // namespace poker
