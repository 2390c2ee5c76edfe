#include "poker/store/freechips/FreeChipsView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

std::string texture(std::string_view id) { return "popups/earn-free-chips/" + std::string(id); }

}  // namespace

void FreeChipsView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    initTitle("base-popup-view-title-label-5-style", Strings::getString("free_chips_title"));
    initCloseButton("base-popup-view-close-button-2-style");
    initWaitingAnimationMC();

    list_ = make<MList>();
    list_->setElasticEdges(false);
    list_->setSelectable(false);
    list_->setRowFactory([] { return make<FreeChipsListItem>(); });
    setPosition(*list_, scaleValue(26), scaleValue(74));
    list_->setWidth(scaleValue(776));
    list_->setHeight(scaleValue(370));
    list_->addEventListener(FreeChipsListItem::ITEM_TRIGGER, on(this, &FreeChipsView::onItem));
    contentLayer_->addChild(list_);

    addText(*contentLayer_, Strings::getString("free_chips_progressbar_title"),
            "free-chips-progressbar-title-label-style", 26, 454, 535);
    std::vector<Ref<gpu::Texture>> chips;
    for (const std::string_view chip : {"blue-01", "green-01", "pink-01", "purple-01", "red-01"})
        chips.push_back(inject<AssetsProxy>()->getTexture(texture("chips-progress/" + std::string(chip))));
    progressBar_ = make<MChipsStyleProgressBar>(inject<AssetsProxy>()->getTexture(texture("chips-progress/back")),
                                                chips, display::Point{scaleValue(11), scaleValue(8)});
    setPosition(*progressBar_, scaleValue(26), scaleValue(484));
    progressBar_->setScale(0.92);  // leaves room for the button
    contentLayer_->addChild(progressBar_);

    collectButton_ = ButtonFactory::create(emitting(COLLECT), "", "free-chips-collect-btn-style");
    collectButton_->mMaxWidth = scaleValue(190);
    setPosition(*collectButton_, scaleValue(566), scaleValue(448));
    collectButton_->setVisible(false);
    contentLayer_->addChild(collectButton_);
    check_ = ImageFactory::createByTextureId(texture("list-item/check"));
    setPosition(*check_, scaleValue(600), scaleValue(490));
    check_->setVisible(false);
    contentLayer_->addChild(check_);
    complete_ = addText(*contentLayer_, Strings::getString("free_chips_complete"),
                        "free-chips-list-item-complete-label-style", 654, 496, 140);
    complete_->setVisible(false);
    hideDuringAnimation();
}

void FreeChipsView::draw() {
    BasePopupView::draw();
    drawTitle(12);
}

void FreeChipsView::drawCloseButton() {
    closeBtn_->validate();
    setPosition(*closeBtn_, width() - closeBtn_->width() + scaleValue(5), scaleValue(-5));
}

void FreeChipsView::update(const std::vector<FreeChipsOptionVO>& options, double progress,
                           const CollectAllVO& collectAll) {
    list_->setDataProvider(make<kit::ListData>(std::vector<Any>(options.begin(), options.end())));
    collectButton_->setEnabled(collectAll.ready);
    collectButton_->setVisible(!collectAll.complete);
    collectButton_->setLabel(fill(Strings::getString("free_chips_collect_button"), numberToString(collectAll.amount)));
    check_->setVisible(collectAll.complete);
    complete_->setVisible(collectAll.complete);
    progressBar_->setValue(std::floor(progress * 100 + 0.5) / 100);
}

}  // namespace poker
