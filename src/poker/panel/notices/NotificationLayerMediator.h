// Shows good news at the table, and holds the missions of the Stars Journey back meanwhile.
#pragma once

#include "poker/minigames/journey/ServiceUpdateJourneyMission.h"
#include "poker/panel/notices/NoticeMediator.h"
#include "poker/panel/notices/NotificationView.h"

namespace poker {

class NotificationLayerMediator : public EventPubMediator {
public:
    NotificationLayerMediator() : NotificationLayerMediator(make<NotificationView>()) {}
    void init() override;
    void free() override;

protected:
    void showStep() override;
    void show() override;

private:
    explicit NotificationLayerMediator(const Ref<NotificationView>& notice)
        : EventPubMediator(notice, NotificationView::FIRST_STYLE, NotificationView::LAST_STYLE), notice_(notice) {}
    void fill(const Ref<Picture>& picture, const Ref<const EventPubVO>& pub);

    Ref<NotificationView> notice_;
    Inject<ServiceUpdateJourneyMission> journey_;
};

}  // namespace poker
