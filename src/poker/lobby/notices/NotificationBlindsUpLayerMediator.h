// Invites to a table with higher blinds and, after a question, brings the player there.
#pragma once

#include "poker/lobby/notices/NoticeMediator.h"
#include "poker/lobby/notices/NotificationBlindsUpView.h"

namespace poker {

class NotificationBlindsUpLayerMediator : public EventPubMediator {
public:
    NotificationBlindsUpLayerMediator() : NotificationBlindsUpLayerMediator(make<NotificationBlindsUpView>()) {}
    void init() override;

protected:
    void show() override;

private:
    using Pub = Ref<const EventPubVO>;

    explicit NotificationBlindsUpLayerMediator(const Ref<NotificationBlindsUpView>& notice)
        : EventPubMediator(notice, NotificationBlindsUpView::HIGHER_BLINDS, NotificationBlindsUpView::NEXT_GROUP),
          notice_(notice) {}
    void fill(const Ref<Picture>& picture, const Pub& pub);
    void onClick();

    Ref<NotificationBlindsUpView> notice_;
    Pub shown_;
};

}  // namespace poker
