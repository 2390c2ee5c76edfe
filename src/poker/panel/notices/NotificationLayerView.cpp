/*
 * Takes one notice through its stages: wait for the picture, fill and slide in, count down, slide
 * out. Each stage first calls freeNotice, so timers and image handlers of an earlier request
 * cannot act on a later one. The touchable flag tells a notice that is up from one that is hidden
 * or leaving.
 */
#include "poker/panel/notices/NotificationLayerView.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/core/screen/Scale.h"

namespace poker {

namespace {

constexpr double CANCEL_TIMEOUT = 3000;  // ms that the picture may take

}  // namespace

NotificationLayerView::NotificationLayerView(const Ref<BaseView>& notice) : notice_(notice) {
    notice_->setVisible(false);
    notice_->setTouchable(false);
    addChild(notice_);
}

void NotificationLayerView::showNotification(std::string_view pictureUrl, const Handler& fill, const Stay& stay) {
    freeNotice();
    deadline_.after(CANCEL_TIMEOUT, on(this, &NotificationLayerView::hideNotification));
    loader_->loadImage(pictureUrl, on(this, &NotificationLayerView::onPicture).with(fill, stay));
}

void NotificationLayerView::freeNotice() {
    deadline_.cancel();
    ticks_.cancel();
    loader_->removeLoadImageHandlerForAllUrls(on(this, &NotificationLayerView::onPicture));
}

void NotificationLayerView::onPicture(const Ref<Picture>& picture, const Handler& fill, const Stay& stay) {
    freeNotice();
    // Set before the fill handler runs, as that may read hideTimeout().
    stay_ = stay;
    fill(picture);
    notice_->validate();
    motion::mainClock().removeTweens(notice_);  // the notice before may still be leaving
    const auto& rest = positions_->notificationDisplayInfo;
    setPosition(*notice_, rest.x, -notice_->height());
    notice_->setVisible(true);
    notice_->setTouchable(true);
    motion::animate(notice_, 0.4).to(display::Y, rest.y);
    ticks_.every(stay.msPerTick, on(this, &NotificationLayerView::tick));
}

// With ticks = 5, TICK carries 4, 3, 2, 1 and 0, and the sixth tick hides the notice, about 6 s
// after it came at 1000 ms each.
void NotificationLayerView::tick() {
    --stay_.ticks;
    if (stay_.ticks >= 0) emit(TICK, stay_.ticks);
    else hideNotification();
}

void NotificationLayerView::hideNotification() {
    freeNotice();
    if (!notice_->touchable()) return;  // is not there, or leaves already
    notice_->setTouchable(false);
    motion::animate(notice_, 1, "easeIn")
        .to(display::X, RelativePlacer::forUI().baseWidth())
        .onComplete(on(this, &NotificationLayerView::onHidden));
}

}  // namespace poker
