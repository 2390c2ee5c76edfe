/*
 * Takes one popup through its states: hidden, waiting while its textures and animations load,
 * shown, leaving, gone. show() puts the view on the layer when everything is there; otherwise it
 * opens the waiting popup, and loaded() calls it again later. remove() starts the way out, and
 * end() finishes it, also for a popup that failed before it was seen. A mediator may close its
 * popup in the middle of show(), so the state is set before the view is added and read again
 * afterwards.
 */
#include "poker/popups/Popup.h"

#include "platform/base/Log.h"
#include "platform/display/Image.h"
#include "platform/display/Properties.h"
#include "platform/kit/PopUps.h"
#include "platform/motion/Clock.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/screen/Scale.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

namespace {

constexpr std::string_view WAITING_POPUP = "waiting-popup";

constexpr double secondsOf(PopupMotion motion) { return motion == PopupMotion::SLIDE ? 0.35 : 0.25; }

void toWholePixels(display::DisplayObject& view) { setPosition(view, std::trunc(view.x()), std::trunc(view.y())); }

// What the view grows from and shrinks into, in its own pixels. It stays where it is.
void hold(display::DisplayObject& view, double x, double y) {
    // A new pivot alone would make the view jump, so the position moves by the same distance in
    // the parent's pixels. With x 100, pivot 0 and scale 1, a new pivot of 200 gives x 300.
    setPosition(view, view.x() + (x - view.pivotX()) * view.scaleX(), view.y() + (y - view.pivotY()) * view.scaleY());
    view.setPivotX(x);
    view.setPivotY(y);
}

void holdMiddle(display::DisplayObject& view) {
    // width() includes the scale, so dividing by it gives the view's own pixels: 200 at scale 0.5
    // is 400, with its middle at 200. This also fits a view that is closed halfway through its
    // growth. The scale must not be 0.
    hold(view, std::trunc(view.width() / view.scaleX() / 2), std::trunc(view.height() / view.scaleY() / 2));
}

}  // namespace

Popup::Popup(PopupManager& manager, const PopupDefinition& definition, Any params)
    : manager_(self(&manager)), definition_(definition), opening_{definition.type, std::move(params), nullptr} {
    // Changes only this popup's copy of the row.
    if (GpuProfileUtil::isBaselineConstrained()) definition_.motion = PopupMotion::NONE;
}

void Popup::init() {
    if (!definition_.bundle.empty()) unpack();
    if (!definition_.assets.empty())
        lease_ = make<AtlasLease>(definition_.assets, std::vector<std::string>(), on(this, &Popup::loaded));
    if (isReady()) build();
}

void Popup::unpack() {
    const std::string* bytes = inject<AssetsProxy>()->assetManager().bytes(definition_.bundle);
    unpacks_ = true;
    opening_.clips = make<clips::Bundle>();
    // The flag and both listeners are in place before convert(), so a result that comes during the
    // call is not missed.
    opening_.clips->once("complete", on(this, &Popup::unpacked));
    opening_.clips->once("error", on(this, &Popup::failed));
    opening_.clips->convert(bytes ? *bytes : "");
}

void Popup::unpacked() {
    unpacks_ = false;
    loaded();
}

// Nobody waits for what cannot come.
void Popup::failed() {
    base::log("popups", LogLevel::ERROR, "An animation is broken.", definition_.bundle);
    if (const auto manager = manager_.lock(); manager && state_ == State::WAITING) manager->removePopup(WAITING_POPUP);
    end();
}

// Called for the textures and for the animations; whichever ends last finds isReady() true and
// goes on. The first check is needed because an empty lease_ counts as ready. The state returns to
// HIDDEN since show() acts on no other.
void Popup::loaded() {
    if (!lease_ && !definition_.assets.empty()) return;  // still within init()
    if (!isReady() || state_ != State::WAITING) return;
    state_ = State::HIDDEN;
    if (const auto manager = manager_.lock()) manager->removePopup(WAITING_POPUP);
    show();
}

// One that cannot be built costs itself alone: show() then ends it, and the next one comes.
void Popup::build() {
    const auto mediator = [&] {
        mediator_ = definition_.build(opening_);
        if (!mediator_) return;
        mediator_->setPopupType(type());
        mediator_->addEventListener(PopupMediator::HIDE_VIEW, on(this, &Popup::remove));
    };
    // A build that returns no mediator does not count as failed here, but show() ends the popup in
    // both cases.
    hasFailed_ = !loop::Loop::current().guard(mediator);
}

void Popup::show() {
    if (state_ != State::HIDDEN) return;
    const auto kept = self(this);  // its own mediator may close it meanwhile
    if (!isReady()) {
        state_ = State::WAITING;
        if (const auto manager = manager_.lock()) manager->openPopup(WAITING_POPUP);
        return;
    }
    if (!mediator_ && !hasFailed_) build();
    if (!mediator_ || hasFailed_) return end();
    // Adding the view can bring it to the stage, where the mediator's initialize() runs and may
    // already ask to close. remove() obeys only in this state, so it must be set first.
    state_ = State::SHOWN;
    const auto overlay = [darkness = definition_.overlay.value_or(0)] {
        const auto quad = make<display::Quad>(100, 100, 0);
        quad->setAlpha(darkness);
        return quad;
    };
    const auto view = mediator_->view();
    kit::PopUps::current().add(view, true, definition_.isCentered,
                               definition_.overlay ? kit::PopUps::OverlayFactory(overlay) : nullptr);
    if (state_ != State::SHOWN) return;                              // closed by its own mediator
    if (!kit::PopUps::current().contains(view.get())) return end();  // it has failed
    toWholePixels(*view);
    if (!loop::Loop::current().guard([&] { moveIn(); })) return end();
    Context::eventDispatcher().emit(GlobalEvents::SHOW_NOTIFICATION);
}

void Popup::center() {
    if (!mediator_ || !mediator_->view()) return;
    const auto view = mediator_->view();
    kit::PopUps::current().centre(*view);
    toWholePixels(*view);
}

void Popup::moveIn() {
    using enum PopupMotion;
    const PopupMotion motion = definition_.motion;
    if (motion == NONE || motion == ONLY_SHRINK || !mediator_->useShowAnimation) return arrived();
    const auto view = mediator_->view();
    if (const auto overlay = kit::PopUps::current().overlayOf(view.get())) {
        const double darkness = overlay->alpha();
        overlay->setAlpha(0);
        motion::animate(overlay, secondsOf(motion)).to(display::ALPHA, darkness);
    }
    view->setTouchable(false);
    // For ONLY_DARKEN this tween changes nothing on the view and only times the call of arrived().
    auto& tween = motion::animate(view, secondsOf(motion)).onComplete(on(this, &Popup::arrived));
    if (motion == GROW) {
        holdMiddle(*view);
        view->setScale(0.5);
        view->setAlpha(0.1);
        // As the alpha aims at 2, it passes 1 after (1 - 0.1) / (2 - 0.1), about 47% of the way,
        // before the view has its full size.
        tween.to(display::SCALE, 1).to(display::ALPHA, 2);
    } else if (motion == SLIDE) {
        view->setX(-view->width());
        // With a base width of 1024, a view 600 wide comes to rest at x 212.
        tween.to(display::X, std::trunc((RelativePlacer::forUI().baseWidth() - view->width()) / 2));
    }
}

void Popup::arrived() {
    const auto view = mediator_->view();
    // Moves the pivot back to the corner without a visible shift, as the sliding and centring code
    // counts from there.
    hold(*view, 0, 0);
    view->setTouchable(true);
    if (const auto popup = std::dynamic_pointer_cast<BasePopupView>(view)) popup->completeInitialization();
}

void Popup::remove() {
    // A popup that still loads is left alone, and a second call while it leaves does nothing.
    if (state_ != State::SHOWN) return;
    state_ = State::LEAVING;
    mediator_->leave();
    moveOut();
}

void Popup::moveOut() {
    using enum PopupMotion;
    const PopupMotion motion = definition_.motion;
    if (motion == NONE || motion == ONLY_DARKEN || !mediator_->useCloseAnimation) return end();
    const auto view = mediator_->view();
    // Closed on its way in, the view still has a tween whose completion would call arrived() and
    // make it touchable again.
    motion::mainClock().removeTweens(view);
    if (const auto overlay = kit::PopUps::current().overlayOf(view.get())) {
        motion::mainClock().removeTweens(overlay);
        motion::animate(overlay, secondsOf(motion)).to(display::ALPHA, 0);
    }
    view->setTouchable(false);
    auto& tween = motion::animate(view, secondsOf(motion)).onComplete(on(this, &Popup::end));
    if (motion == SLIDE) {
        tween.to(display::X, -view->width());
    } else {
        holdMiddle(*view);
        tween.to(display::SCALE, 0).to(display::ALPHA, 0.1);
    }
}

void Popup::end() {
    // Setting GONE first lets nested calls return at once, so REMOVED is emitted a single time.
    if (std::exchange(state_, State::GONE) == State::GONE) return;
    // The manager's list may hold the last reference, and the next line drops it.
    const auto kept = self(this);
    if (const auto manager = manager_.lock()) std::erase(manager->popups_, kept);
    if (mediator_) {
        // Taken before free(), which clears the mediator's view.
        const auto view = mediator_->view();
        loop::Loop::current().guard([&] { mediator_->free(); });  // or its overlay would stay
        if (view) {
            motion::mainClock().removeTweens(view);
            kit::PopUps::current().remove(view.get());
            loop::Loop::current().guard([&] { view->removeFromParent(true); });
        }
    }
    mediator_ = nullptr;
    // Let go after the view has been removed, because the view draws with these textures.
    lease_ = nullptr;
    emit(REMOVED);
}

}  // namespace poker
