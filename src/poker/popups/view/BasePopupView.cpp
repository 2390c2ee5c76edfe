/*
 * Builds a popup's frame, keeps its content back until the popup is open, and reports when the
 * player wants to close it. The init methods create the parts, and draw() places those that depend
 * on sizes. completeInitialization() is the turning point: before it calls are held and content is
 * hidden, after it the waiting state decides what is seen. Loaded pictures and the timer both end
 * a wait through setWaitingAnimation(false). The close button and a tap beside the popup both end
 * in close(), which just emits kit::CLOSE.
 */
#include "poker/popups/view/BasePopupView.h"

#include "platform/display/Properties.h"
#include "platform/display/Stage.h"
#include "platform/kit/PopUps.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

namespace {

constexpr int FRAMES_TO_FLATTEN = 100;
constexpr double FADE_TIME = 0.2;
constexpr double TOUCH_INDENT = 10;  // around the popup, where a tap does not close it yet
constexpr double CLOSE_INDENT = 8;   // on both sides of the close button, where the title ends
constexpr double MARK_GAP = 12;      // between the title and its marks

struct PopupTitle : MLabel {
    ClassNames styleClasses() const override { return {"Label"}; }
};

}  // namespace

BasePopupView::BasePopupView(bool useContentFade, bool hideContentOnAnimation)
    : fades_(useContentFade), hides_(hideContentOnAnimation) {}

void BasePopupView::init() {
    // The layers go in first, so that the close button and the waiting animation, added to the
    // view itself later, lie above them.
    addChild(passiveLayer_);
    addChild(contentLayer_);
    BaseView::init();
}

void BasePopupView::initialize() {
    initBg("popups/_stuff/style5/popup_background", display::Grid::nine({20, 62, 666, 424}),
           {.width = 706, .height = 522});
    // The panel leaves 20 on three sides of the frame: 20 + 666 = 706 - 20 across, and 82 + 420 =
    // 522 - 20 down.
    initPanel("popups/_stuff/panel-1", display::Grid::nine({20, 20, 18, 298}),
              {.x = 20, .y = 82, .width = 666, .height = 420});
    initTitle("base-popup-view-title-label-style");
    initCloseButton("base-popup-view-close-button-style");
    hideDuringAnimation();
}

void BasePopupView::draw() {
    BaseView::draw();
    drawTitle();
    drawFrame();
}

void BasePopupView::drawFrame() {
    drawCloseButton();
    drawWaitingAnimationMC();
    // Flattened after the title and its marks have been placed, since they are part of this layer.
    passiveLayer_->smartFlatten(FRAMES_TO_FLATTEN);
    hideDuringAnimation();
}

void BasePopupView::initBg(std::string_view textureId, const display::Grid& grid, const PictureBox& box) {
    takeBg(ImageFactory::createSlicedByTextureId(textureId, inPixels(grid)), box);
}

void BasePopupView::initBackground(double width, double height, std::uint32_t argb) {
    takeBg(ImageFactory::create(DynamicTextureFactory::getTextureFromColor(1, 1, argb)),
           {.width = width, .height = height});
}

void BasePopupView::takeBg(const Ref<display::DisplayObject>& bg, const PictureBox& box) {
    bg_ = bg;
    placeToPassiveLayer(bg, box);
    // Read after placing, because the box may have given the picture another size.
    setWidth(bg->width());
    setHeight(bg->height());
}

void BasePopupView::initPanel(std::string_view textureId, const display::Grid& grid, const PictureBox& box) {
    // Remembered in panel_, unlike other decorations, so that getContent() lets it wait and fade
    // with the content.
    panel_ = addBgDecoration(textureId, grid, box);
}

Ref<display::DisplayObject> BasePopupView::addBgDecoration(std::string_view textureId, const display::Grid& grid,
                                                           const PictureBox& box) {
    const auto picture = ImageFactory::createSlicedByTextureId(textureId, inPixels(grid));
    placeToPassiveLayer(picture, box);
    return picture;
}

void BasePopupView::placeToPassiveLayer(const Ref<display::DisplayObject>& target, const PictureBox& box) {
    addPiece(*passiveLayer_, target, box);
}

void BasePopupView::initTitle(std::string_view styleName, std::string_view text, double y) {
    // An empty text keeps what setTitle() may have stored before the label existed.
    if (!text.empty()) title_ = text;
    titleY_ = y;
    titleLbl_ = LabelFactory::create<PopupTitle>(title_, styleName);
    passiveLayer_->addChild(titleLbl_);
}

void BasePopupView::initTitleMarks(std::string_view textureId, double middle) {
    // Two pictures of the same texture; drawTitle() puts the first on the left and the second on
    // the right.
    marks_ = {addBgDecoration(textureId), addBgDecoration(textureId)};
    marksMiddle_ = middle;
}

void BasePopupView::initCloseButton(std::string_view styleName, const std::optional<display::Point>& corner) {
    closeCorner_ = corner;
    closeBtn_ = ButtonFactory::create(on(this, &BasePopupView::clickHandler), "", styleName);
    addChild(closeBtn_);
}

void BasePopupView::initWaitingAnimationMC(std::string_view texturesId) {
    waitingAnimationMC_ = FrameAnimationFactory::createByTexturesId(texturesId);
    waitingAnimationMC_->setVisible(false);
    addChild(waitingAnimationMC_);
    // The clock moves the clip from here on, so dispose() has to take it off again.
    motion::mainClock().add(waitingAnimationMC_);
}

void BasePopupView::setTitle(std::string_view title) {
    if (title == title_) return;
    title_ = title;
    // The label itself gets the text in drawTitle() at the next redraw.
    invalidate();
}

void BasePopupView::drawTitle() {
    if (!titleLbl_) return;
    titleLbl_->setText(title_);
    // The room is settled before the title is centred, because the marks are placed by the label's
    // final edges.
    if (const double room = titleRoom(); changes(titleLbl_->mMaxWidth, room)) titleLbl_->invalidate();
    centre(*titleLbl_, width(), titleY_);
    if (marks_.empty()) return;
    const double gap = scaleValue(MARK_GAP), y = scaleValue(marksMiddle_) - std::trunc(marks_[0]->height() / 2);
    setPosition(*marks_[0], titleLbl_->x() - gap - marks_[0]->width(), y);
    setPosition(*marks_[1], titleLbl_->x() + titleLbl_->width() + gap, y);
}

// As much on the left as the close button takes on the right.
double BasePopupView::titleRoom() const {
    // The width is needed now, perhaps before the button was ever drawn. At scale 1, a view of 706
    // with a button of 50 leaves 706 - 2 * (50 + 16) = 574; marks 30 wide take 42 more on each
    // side, which leaves 490.
    if (closeBtn_) closeBtn_->validate();
    const double button = (closeBtn_ ? closeBtn_->width() : 0) + 2 * scaleValue(CLOSE_INDENT);
    return width() - 2 * (button + (marks_.empty() ? 0 : marks_[0]->width() + scaleValue(MARK_GAP)));
}

void BasePopupView::drawCloseButton() {
    if (!closeBtn_ || !closeCorner_) return;
    closeBtn_->validate();
    // The button's right edge lies at the view's right edge plus the corner's x. With CLOSE_INSIDE
    // at scale 1, a button of 50 in a view of 706 starts at 648 and ends at 698.
    setPosition(*closeBtn_, width() - closeBtn_->width() + scaleValue(closeCorner_->x), scaleValue(closeCorner_->y));
}

void BasePopupView::drawWaitingAnimationMC(double offsetX, double offsetY) {
    if (!waitingAnimationMC_) return;
    setPosition(*waitingAnimationMC_, std::trunc((width() - waitingAnimationMC_->width()) / 2) + scaleValue(offsetX),
                std::trunc((height() - waitingAnimationMC_->height()) / 2) + scaleValue(offsetY));
}

void BasePopupView::completeInitialization() {
    complete_ = true;
    // The list is emptied first and complete_ is already true, so a call that adds another runs it
    // at once and does not change the list being walked.
    for (const Handler& call : std::exchange(heldCalls_, {})) call();
    if (isDisposed()) return;  // one of them has closed the popup
    invalidate();
    drawWaiting();
    // A popup without a close button gets no overlay listener, so a tap beside it does not close
    // it.
    const auto overlay = closeBtn_ ? kit::PopUps::current().overlayOf(this) : nullptr;
    overlay_ = overlay;
    if (overlay) overlay->addEventListener(display::TOUCH, on(this, &BasePopupView::onOverlayTouch));
}

void BasePopupView::addToCallAfterInitialise(const Handler& call) {
    if (complete_) call();
    else heldCalls_.push_back(call);
}

void BasePopupView::setWaitingAnimation(bool play) {
    // Drops the timer of an earlier wait, which would otherwise end this one too soon.
    patience_.cancel();
    needWaitingAnimation_ = play;
    // Before the opening just the wish is kept; completeInitialization() acts on it.
    if (complete_) drawWaiting();
}

void BasePopupView::drawWaiting() {
    if (waitingAnimationMC_) {
        needWaitingAnimation_ ? waitingAnimationMC_->play() : waitingAnimationMC_->stop();
        waitingAnimationMC_->setVisible(needWaitingAnimation_);
    }
    // Without an animation the content shows even during a wait, as nothing would stand in its
    // place.
    setContentVisible(!needWaitingAnimation_ || !waitingAnimationMC_);
}

void BasePopupView::waitFor(std::vector<Ref<ImageLoader>> pictures, double ms) {
    awaited_ = std::move(pictures);
    setWaitingAnimation(true);
    // Has to follow setWaitingAnimation(), which cancels the timer. With an empty list, or a
    // picture that never completes, this timer is what ends the wait.
    patience_.after(ms, on(this, &BasePopupView::endWaiting));
    for (const auto& picture : awaited_) {
        picture->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &BasePopupView::onPicture));
        picture->load();
    }
}

void BasePopupView::stopWaiting(double ms) { patience_.after(ms, on(this, &BasePopupView::endWaiting)); }

void BasePopupView::onPicture() {
    if (std::ranges::all_of(awaited_, &ImageLoader::isLoaded)) endWaiting();
}

std::vector<Ref<display::DisplayObject>> BasePopupView::getContent() const {
    std::vector<Ref<display::DisplayObject>> content{contentLayer_, panel_, titleLbl_};
    // Not every popup has a panel or a title; callers use the items without checking for null.
    std::erase(content, nullptr);
    return content;
}

void BasePopupView::setContentVisible(bool visible) {
    if (!changes(contentVisible_, visible)) return;
    if (visible) passiveLayer_->smartFlatten(FRAMES_TO_FLATTEN);
    for (const auto& item : getContent()) {
        item->setVisible(visible);
        if (!visible || !fades_) continue;
        // A fade still running would go on changing the alpha next to the new one. Hiding needs no
        // fade and happens at once.
        motion::mainClock().removeTweens(item);
        item->setAlpha(0);
        motion::animate(item, FADE_TIME).to(display::ALPHA, 1);
    }
}

// Again at every redraw, for what the popup has built since.
void BasePopupView::hideDuringAnimation() {
    // Once the popup is open, a redraw must not hide the content again. Setting contentVisible_ to
    // false lets the later setContentVisible(true) count as a change and start the fade.
    if (!hides_ || complete_) return;
    contentVisible_ = false;
    for (const auto& item : getContent()) item->setVisible(false);
}

void BasePopupView::clickHandler(Event& event) {
    // Overrides get the clicks of their own buttons here too, so the sender is compared.
    if (event.currentTarget == closeBtn_.get()) close();
}

void BasePopupView::onOverlayTouch(display::TouchEvent& event) {
    const auto overlay = overlay_.lock();
    const display::Touch* lifted = event.touch(overlay.get(), display::TouchPhase::ENDED);
    using enum display::TouchPhase;
    // While another finger is still on the overlay, the lifted one does not count as a tap.
    for (const auto running : {BEGAN, MOVED, STATIONARY})
        if (event.touch(overlay.get(), running)) return;
    // With the popup's left edge at 100 and scale 1, a tap at 92 is still ignored and one at 88
    // closes.
    if (!lifted || getBounds(stage()).grown(scaleValue(TOUCH_INDENT)).contains(lifted->position)) return;
    overlayClickHandler();
}

void BasePopupView::overlayClickHandler() {
    // The listener goes before close(), so that more taps on the overlay do not ask for closing
    // again.
    if (const auto overlay = overlay_.lock())
        overlay->removeEventListener(display::TOUCH, on(this, &BasePopupView::onOverlayTouch));
    close();
}

void BasePopupView::dispose() {
    if (waitingAnimationMC_) motion::mainClock().remove(waitingAnimationMC_);
    // Calls still held belong to a popup that never opened; they are dropped without being run.
    heldCalls_.clear();
    BaseView::dispose();
}

}  // namespace poker
