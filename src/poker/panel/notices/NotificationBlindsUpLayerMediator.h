// Invites to a table with higher blinds and, after a question, brings the player there.
#pragma once

#include "poker/panel/notices/NoticeMediator.h"
#include "poker/panel/notices/NotificationBlindsUpView.h"

namespace poker {

class NotificationBlindsUpLayerMediator : public EventPubMediator {
public:
    NotificationBlindsUpLayerMediator() : NotificationBlindsUpLayerMediator(make<NotificationBlindsUpView>()) {}
    void init() override;

protected:
    void showStep() override;
    void show() override;

private:
    struct Invitation {
        Ref<const EventPubVO> pub;
        Ref<const ManagerVO> kind;  // of the proposed table
    };

    explicit NotificationBlindsUpLayerMediator(const Ref<NotificationBlindsUpView>& notice)
        : EventPubMediator(notice, NotificationBlindsUpView::HIGHER_BLINDS, NotificationBlindsUpView::NEXT_GROUP),
          notice_(notice) {}
    void fill(const Ref<Picture>& picture, const Invitation& invitation);
    void onClick();
    static Value trackerParams(const Invitation& invitation);

    Ref<NotificationBlindsUpView> notice_;
    Invitation next_, shown_;
};

}  // namespace poker
