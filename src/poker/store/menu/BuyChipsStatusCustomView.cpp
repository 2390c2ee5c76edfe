/*
 * Puts a web picture behind the buy menu and holds back the base's completion until the popup has
 * arrived and the picture is loaded or LONGEST_WAIT has passed. The arrival, the load event and
 * the timer all end in completeWhenBothAreThere, so they may come in any order.
 */
#include "poker/store/menu/BuyChipsStatusCustomView.h"

#include "platform/display/FrameClip.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double LONGEST_WAIT = 5000;

}  // namespace

void BuyChipsStatusCustomView::initializePopup() {
    BuyChipsStatusView::initializePopup();
    // Takes 40 off the height that the base has just set, so the base must run first.
    setHeight(height() - scaleValue(40));
    bg_->setHeight(height());
    vipPanel_->removeFromParent();  // the picture would cover it

    background_ = addWebPicture(
        *contentLayer_,
        urlFactory_->getCustomBuyMenuImageUrl(dataModel_->customizationVO()->customBuyMenuId.value_or("")),
        {.x = -98, .y = -105, .width = 1024, .height = 768});
    // Index 0 puts the picture behind the other content, and the title is added last to lie in
    // front.
    contentLayer_->addChildAt(background_->image(), 0);
    contentLayer_->addChild(titleLbl_);
    background_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT,
                                  on(this, &BuyChipsStatusCustomView::completeWhenBothAreThere));
    background_->load();
    loop::after(LONGEST_WAIT, on(this, &BuyChipsStatusCustomView::showWithoutPicture));

    waitingAnimationMC_->setVisible(true);  // from the start: the picture may take longer than the way in
    waitingAnimationMC_->play();
}

void BuyChipsStatusCustomView::completeInitialization() {
    hasArrived_ = true;
    completeWhenBothAreThere();
}

void BuyChipsStatusCustomView::completeWhenBothAreThere() {
    const bool isReady = hasWaited_ || (background_ && background_->isLoaded());
    // The test of initialized() keeps the base from completing twice, as when the picture arrives
    // after the wait has already ended.
    if (hasArrived_ && isReady && !initialized()) BuyChipsStatusView::completeInitialization();
}

void BuyChipsStatusCustomView::showWithoutPicture() {
    hasWaited_ = true;
    completeWhenBothAreThere();
}

}  // namespace poker
