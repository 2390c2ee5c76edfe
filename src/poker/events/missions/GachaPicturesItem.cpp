/*
 * Loads one or two event pictures that lie in the same box and fades the earlier into the later.
 * startLoad() picks the two from the event's step, startLoadByUrl() makes their loaders, and
 * onLoaded() waits until the needed ones are there before it reports and schedules the fade.
 * init() has to run first, because each new loader takes over the image of the one before it.
 */
#include "poker/events/missions/GachaPicturesItem.h"

#include "platform/base/Log.h"
#include "platform/display/Properties.h"
#include "poker/model/DataModel.h"

namespace poker {

namespace {
constexpr double START_DELAY = 0.2, FADE_TIME = 1;
}

void GachaPicturesItem::init() {
    previous_ = addEventPicture(*this, box_);
    current_ = addEventPicture(*this, box_);
    Container::init();
}

// They are numbered from 0, the steps from 1.
void GachaPicturesItem::startLoad(bool needAnimation, bool withoutLast) {
    const Ref<const DailyEventVO> event = inject<DataModel>()->dailyEventVO;
    // Step 3 fades picture 1 into 2, and withoutLast makes that 0 into 1. At step 1, or without an
    // event, both come out as 0 and nothing fades.
    const int step = event ? static_cast<int>(event->step) - withoutLast : 0;
    base::log("gacha_bug", LogLevel::LOG, "GachaPicturesItem.startLoad:", step);
    startLoadByUrl(needAnimation, eventPictureUrl(std::max(0, step - 2)), eventPictureUrl(std::max(0, step - 1)));
}

void GachaPicturesItem::startLoadByUrl(bool needAnimation, std::string_view previous, std::string_view current) {
    // The images outlive their loaders, so a delayed start or a tween left from an earlier load
    // would still change their alpha.
    stop();
    needAnimation_ = needAnimation, fades_ = needAnimation && previous != current;
    previous_ = make<ImageLoader>(previous_->image(), previous);
    current_ = make<ImageLoader>(current_->image(), current);
    showOnly(fades_ ? previous_ : current_);
    for (const auto& picture : {previous_, current_})
        picture->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &GachaPicturesItem::onLoaded));
    // Without a fade the earlier picture stays hidden, so it is not loaded, and
    // isLoadPictureComplete() does not ask for it.
    if (fades_) previous_->load();
    current_->load();
}

bool GachaPicturesItem::isLoadPictureComplete() const {
    return current_->isLoaded() && (!fades_ || previous_->isLoaded());
}

// Runs for each picture that arrives; when two are needed, the first one returns here.
void GachaPicturesItem::onLoaded() {
    if (!isLoadPictureComplete()) return;
    if (needAnimation_ && startsByItself_)
        start_ = motion::mainClock().delayCall(on(this, &GachaPicturesItem::initStartAnimation), START_DELAY);
    emit(LOADING_COMPLETE_EVENT);
    bubble(START_ANIMATION_EVENT);
}

// Without a fade this only bubbles the event. With animationAutoStart off, onLoaded() does not
// schedule it and the owner has to call it.
void GachaPicturesItem::initStartAnimation() {
    if (fades_) {
        showOnly(previous_);
        motion::animate(previous_->image(), FADE_TIME).to(display::ALPHA, 0);
        motion::animate(current_->image(), FADE_TIME).to(display::ALPHA, 1);
    }
    bubble(START_ANIMATION_EVENT);
}

void GachaPicturesItem::showOnly(const Ref<ImageLoader>& picture) {
    for (const auto& one : {previous_, current_}) one->image()->setAlpha(one == picture ? 1 : 0);
}

void GachaPicturesItem::stop() {
    motion::mainClock().remove(start_);
    for (const auto& picture : {previous_, current_}) motion::mainClock().removeTweens(picture->image());
}

void GachaPicturesItem::dispose() {
    stop();
    previous_->clear();
    current_->clear();
    Container::dispose();
}

}  // namespace poker
