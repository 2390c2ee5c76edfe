// Good news at the table: a hand, a win, a level, a mission, new blinds.
#pragma once

#include "poker/model/records/Notices.h"
#include "poker/panel/notices/NoticeView.h"

namespace poker {

class NotificationView : public NoticeView {
public:
    static constexpr std::string_view CLICK_EVENT = "notification-click-event";  // bubbles
    static constexpr int FIRST_STYLE = 0, LAST_STYLE = EventPubVO::CHANGED_BLINDS;

    // Only a new level tells its status points.
    void setData(const std::string& title, const std::string& message, int style, const Ref<Picture>& picture,
                 const std::optional<std::string>& statusPoints = {});
};

}  // namespace poker
