// What nearly every popup is made of: a frame, a title, a close button, and content that waits until the popup is open.
#pragma once

#include "platform/kit/Layout.h"
#include "platform/loop/Loop.h"
#include "poker/toolkit/controls/BaseView.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// While the popup flies in, only frame, decorations and close button show. Then completeInitialization() runs the calls
// that were held back, fades the content in, and from then on a tap beside the popup closes it.
//
// A popup either takes the classic frame of initialize() or builds its own there from the blocks below. Its draw()
// calls this draw() first. All numbers are design units, also those of the grids.
class BasePopupView : public BaseView {
public:
    explicit BasePopupView(bool useContentFade = true, bool hideContentOnAnimation = true);
    void init() override;

    std::string popupType;  // the id that it was opened by

    virtual void completeInitialization();  // the popup is open; an override may call it later, when it is ready
    bool initialized() const { return complete_; }
    void addToCallAfterInitialise(const Handler& call);  // at once when it is open already
    void resetCallAfterInitialiseFunctions() { heldCalls_.clear(); }

    void setWaitingAnimation(bool play);  // in the place of the content; counts from the opening on
    void stopWaiting(double ms);          // so much later, once the content is complete
    void waitFor(std::vector<Ref<ImageLoader>> pictures, double ms);  // loads them; at most so long
    void setTitle(std::string_view title);
    void dispose() override;

protected:
    static constexpr display::Point CLOSE_INSIDE{-8, 8}, CLOSE_ON_CORNER{5, -5};

    void initialize() override;  // the classic frame, 706 x 522
    void draw() override;

    // The background gives the view its size. The grid says how the picture is sliced; without one it is whole.
    void initBg(std::string_view textureId, const display::Grid& grid = {}, const PictureBox& box = {});
    void initBackground(double width = 1024, double height = 768, std::uint32_t argb = 0);
    void initPanel(std::string_view textureId, const display::Grid& grid = {}, const PictureBox& box = {});  // content
    Ref<display::DisplayObject> addBgDecoration(std::string_view textureId, const display::Grid& grid = {},
                                                const PictureBox& box = {});
    void placeToPassiveLayer(const Ref<display::DisplayObject>& target, const PictureBox& box = {});
    void initTitle(std::string_view styleName, std::string_view text = {}, double y = 12);
    void initTitleMarks(std::string_view textureId, double middle);  // a small picture on either side of the title
    // The corner is its right upper one, seen from that of the popup. Without one, who makes the button places it.
    void initCloseButton(std::string_view styleName, const std::optional<display::Point>& corner = CLOSE_INSIDE);
    void initRoundCloseButton(const display::Point& corner = CLOSE_ON_CORNER) {
        initCloseButton("base-popup-view-close-button-2-style", corner);
    }
    void initWaitingAnimationMC(std::string_view texturesId = "popups/waiting/animation/");

    void drawTitle();
    virtual double titleRoom() const;  // in pixels; a longer title shrinks
    void drawCloseButton();
    void drawWaitingAnimationMC(double offsetX = 0, double offsetY = 0);
    void drawFrame();  // what every redraw ends with, whatever the frame

    virtual std::vector<Ref<display::DisplayObject>> getContent() const;  // what waits and fades
    void setContentVisible(bool visible);
    void hideDuringAnimation();

    void close() { emit(kit::CLOSE); }
    virtual void clickHandler(Event& event);  // for the popup's own buttons too
    virtual void overlayClickHandler();       // the player tapped beside the popup

    const Ref<SmartFlattenSprite> passiveLayer_ = make<SmartFlattenSprite>();  // pictures and texts that never change
    const Ref<kit::LayoutGroup> contentLayer_ = make<Content>();               // the popup's own controls
    Ref<display::DisplayObject> bg_, panel_;
    Ref<MLabel> titleLbl_;
    double titleY_ = 0;
    Ref<MButton> closeBtn_;
    std::optional<display::Point> closeCorner_;
    Ref<display::FrameClip> waitingAnimationMC_;

private:
    // As large as all that it holds, seen or not: a tap between the controls, or beside the popup, is not for it.
    struct Content : kit::LayoutGroup {
        display::DisplayObject* hitTest(display::Point point) override { return Container::hitTest(point); }
    };
    void takeBg(const Ref<display::DisplayObject>& bg, const PictureBox& box);
    void drawWaiting();
    void onOverlayTouch(display::TouchEvent& event);
    void onPicture();
    void endWaiting() { setWaitingAnimation(false); }

    std::string title_;
    std::vector<Ref<display::DisplayObject>> marks_;
    double marksMiddle_ = 0;
    std::vector<Handler> heldCalls_;
    std::weak_ptr<display::DisplayObject> overlay_;
    std::vector<Ref<ImageLoader>> awaited_;
    loop::Timer patience_;
    bool fades_, hides_;
    bool complete_ = false, contentVisible_ = true, needWaitingAnimation_ = false;
};

}  // namespace poker
