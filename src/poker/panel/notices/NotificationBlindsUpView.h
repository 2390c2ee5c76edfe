// An invitation to a table with higher blinds.
#pragma once

#include "poker/panel/notices/NoticeView.h"

namespace poker {

class NotificationBlindsUpView : public NotificationOfferView {
public:
    static constexpr std::string_view CLICK_EVENT = "notification-blinds-up-click-event";  // bubbles
    static constexpr int HIGHER_BLINDS = 7, NEXT_GROUP = 8;                                // its styles

    NotificationBlindsUpView();
    // The next group of tables has one longer message and no title.
    void setData(const std::string& title, const std::string& message, const Ref<Picture>& picture, int style);

protected:
    void click() override { bubble(CLICK_EVENT); }

private:
    Ref<MLabel> title_, message_, groupMessage_;
};

}  // namespace poker
