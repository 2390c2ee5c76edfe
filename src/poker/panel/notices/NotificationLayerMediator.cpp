/*
 * Shows general news from the server as a notice that a click merely hides. Style and hand are
 * checked by the base class; here the picture is requested, the texts are filled in when it
 * arrives, and the journey is told how long the notice takes.
 */
#include "poker/panel/notices/NotificationLayerMediator.h"

#include "platform/base/Convert.h"
#include "poker/model/records/Levels.h"
#include "poker/model/records/Notices.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double HIDE_TIMEOUT = 3500;  // ms

}  // namespace

void NotificationLayerMediator::init() {
    layer_->addEventListener(NotificationView::CLICK_EVENT, on(layer_.get(), &NotificationLayerView::hideNotification));
    EventPubMediator::init();
}

void NotificationLayerMediator::showStep() {
    EventPubMediator::showStep();
    journey_->onShowNotificationJourneyMissionVO(HIDE_TIMEOUT);
}

void NotificationLayerMediator::show() {
    // The news goes along with the request, as pub_ may hold a later one when the picture is
    // there.
    layer_->showNotification(urlFactory_->getNotificationEventImageUrl(pub_->image.value_or("")),
                             on(this, &NotificationLayerMediator::fill).with(pub_),
                             {.ticks = 0, .msPerTick = HIDE_TIMEOUT});
}

void NotificationLayerMediator::fill(const Ref<Picture>& picture, const Ref<const EventPubVO>& pub) {
    const std::string textId = pub->textId.value_or("");
    std::optional<std::string> statusPoints;
    // A new level also shows its status points: news with level 12 takes them from the level whose
    // id is 12. If none matches, or for another action, the notice goes without.
    if (pub->action == "level_up")
        for (const auto& level : dataModel_->userLevelVOs())
            if (level->id == base::integer(pub->userData, "level"))
                statusPoints =
                    poker::fill(Strings::getString(keys::BUY_MENU_STATUS_POINTS), numberToString(level->statusPoints));
    notice_->setData(Strings::getServerStringTitle(textId, pub->title.value_or(""), pub->userData),
                     Strings::getServerStringText(textId, pub->text.value_or("")), pub->style, picture, statusPoints);
}

void NotificationLayerMediator::free() {
    // Takes back the time announced in showStep before the layer is disposed of.
    journey_->onShowNotificationJourneyMissionVO(0);
    EventPubMediator::free();
}

}  // namespace poker
