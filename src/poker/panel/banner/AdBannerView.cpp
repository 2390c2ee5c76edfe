/*
 * Shows advertising pictures as an endless row behind a clipped window. The constructor reads the
 * banners from the flash variables, and a timer calls moveOn() to slide the row one place left;
 * page buttons jump straight to a picture through setCurrentImage(). All positions follow from
 * current_, the index of the picture before the visible one, so it must be changed before slotX()
 * or refreshPages() is used. Without banners the timer never starts.
 */
#include "poker/panel/banner/AdBannerView.h"

#include "platform/device/Application.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/tracking/Tracker.h"

namespace poker {

AdBannerView::AdBannerView(display::Point place, const Look& look) : look_(look) {
    setPosition(*this, place.x, place.y);
    const double width = scaleValue(look_.width), height = scaleValue(look_.height);
    const double x = scaleValue(look_.playButton.x), y = scaleValue(look_.playButton.y);
    window_->setClipRect(display::Rectangle{0, 0, scaleValue(look_.width - 2), height});
    addChild(window_);

    const auto play =
        addAt(*this,
              ButtonFactory::create<MCustomHitAreaButton>(
                  on(this, &AdBannerView::onPlay), Strings::getString("ad_banner_play_now"), look_.playButtonStyle),
              {x, y});
    play->addEventListener(MButton::STATE_CHANGED, on(this, &AdBannerView::onPlayButtonState));
    // The hit area is relative to the button, so it starts at minus the button's own place to
    // cover the banner from its upper left corner.
    play->setCustomHitArea(display::Rectangle{-x, -y, width, height});  // a tap anywhere

    const auto banners = Value::tryParse(inject<FlashVars>()->text("add_banner_settings"));
    if (banners)
        for (const Value& banner : banners->items()) add(banner);
    if (!items_.empty()) {
        timer_.every(look_.delay, on(this, &AdBannerView::moveOn));
        // Makes picture 0 the one before, so with several banners the row opens on picture 1; a
        // single banner shows itself.
        setCurrentImage(0);
    }
}

void AdBannerView::add(const Value& settings) {
    const auto text = [&](const char* key) { return settings[key].asText() ? *settings[key].asText() : std::string(); };
    const double width = scaleValue(look_.width), height = scaleValue(look_.height);
    Item item{text("path"), text("image"), ImageFactory::create(DynamicTextureFactory::getTextureEmpty(width, height)),
              nullptr, nullptr};
    item.loader = make<ImageLoader>(item.view, ((*inject<UrlFactory>()).*look_.url)(item.image));
    item.loader->load();
    window_->addChild(item.view);

    const int place = count();
    // place is taken before the item is stored, so it equals the item's index. The handler gets
    // the index before it, as setCurrentImage() expects: the first button passes -1, and shown()
    // gives (-1 + 1) % count = 0.
    item.page = addButton(*this, on(this, &AdBannerView::setCurrentImage).with(place - 1), {}, look_.pageButtonStyle,
                          {.x = look_.pageButton.x + look_.pageButtonStep * place, .y = look_.pageButton.y});
    items_.push_back(item);
}

// Counts places from the window, -1 being just left of it. With four pictures and current_ 1,
// picture 1 is at -1, 2 at 0, 3 at 1 and 0 at 2. Adding count() keeps the remainder from going
// negative. A lone picture would come out at -1, hence the separate case.
double AdBannerView::slotX(int item) const {
    if (count() == 1) return 0;
    return ((item - current_ + count()) % count() - 1) * scaleValue(look_.width);
}

void AdBannerView::refreshPages() {
    for (int i = 0; i < count(); ++i) items_[static_cast<std::size_t>(i)].page->setEnabled(i != shown());
}

// Jumps without animation. Running tweens are removed first, or they would pull the pictures away
// from their new places, and the timer restarts so that the chosen picture gets its full time.
void AdBannerView::setCurrentImage(int index) {
    current_ = index;
    for (int i = 0; i < count(); ++i) {
        const auto& view = items_[static_cast<std::size_t>(i)].view;
        motion::mainClock().removeTweens(view);
        view->setX(slotX(i));
        view->setVisible(true);
    }
    refreshPages();
    timer_.restart();
}

void AdBannerView::moveOn() {
    current_ = shown();
    for (int i = 0; i < count(); ++i) {
        const auto& view = items_[static_cast<std::size_t>(i)].view;
        const double x = slotX(i);
        motion::mainClock().removeTweens(view);
        // Pictures moving left stay visible, while the one wrapping from the left end to the right
        // is hidden. The test for 0 matters with two pictures: the one at the left then slides
        // right into the window and must be seen.
        view->setVisible(x <= view->x() || x == 0);  // nobody sees how it goes back to the end of the row
        if (!view->visible()) window_->setChildIndex(view, 0);
        motion::animate(view, 0.5).to(display::X, x);
    }
    refreshPages();
}

// Whoever points at a picture may look at it for as long as he likes.
void AdBannerView::onPlayButtonState(const std::string& state) {
    // Hovering stops the timer. Any other state starts it again only if it was stopped, so that
    // ordinary state changes don't prolong the current picture's time.
    if (state == kit::nameOf(kit::ButtonState::HOVER)) timer_.cancel();
    else if (!timer_.running() && !items_.empty()) timer_.restart();
}

void AdBannerView::onPlay() {
    // Also guards shown(), which takes a remainder by count().
    if (items_.empty()) return;
    const Item& item = items_[static_cast<std::size_t>(shown())];
    device::Application::current().openAddress(item.path);
    Tracker::track("banner_btn_click", {}, Value::map({{"transition_platform", item.image}}));
}

void AdBannerView::dispose() {
    // Timer and tweens run on outside this view, so they are stopped before it is disposed.
    timer_.cancel();
    for (const Item& item : items_) motion::mainClock().removeTweens(item.view);
    Control::dispose();
}

}  // namespace poker
