// A purchase that is offered for some seconds.
#pragma once

#include "poker/panel/notices/NoticeView.h"

namespace poker {

class NotificationPromoView : public NotificationOfferView {
public:
    static constexpr std::string_view CLICK_EVENT = "notification-promo-click-event";  // bubbles; data: the seconds

    NotificationPromoView();
    void setData(const std::string& title, const std::string& message, const Ref<Picture>& picture, double cost,
                 double timerValue, double statusPoints);
    void timeoutUpdate(double timerValue);

protected:
    void draw() override;
    void click() override { bubble(CLICK_EVENT, timerValue_->text()); }

private:
    Ref<MLabel> title_, message_, status_, timerCaption_, timerValue_;
};

}  // namespace poker
