#include "poker/store/freechips/FreeChipsListItem.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void FreeChipsListItem::initialize() {
    constexpr double ICON = 64;
    setWidth(scaleValue(776));
    setHeight(scaleValue(74));
    addChild(ImageFactory::create(textures_.at(0).texture));
    icon_ = addPiece(*this,
                     ImageFactory::create(DynamicTextureFactory::getTextureEmpty(scaleValue(ICON), scaleValue(ICON))),
                     {.x = 12, .y = 5});
    title_ = LabelFactory::createMLabel("", "free-chips-list-item-title-label-style", scaleValue(92));
    title_->mMaxWidth = scaleValue(400);
    addChild(title_);
    progress_ = LabelFactory::create("", "free-chips-list-item-progress-label-style");
    addChild(progress_);

    check_ = addPiece(*this, ImageFactory::create(textures_.at(1).texture), {.x = 588, .y = 17});
    complete_ = LabelFactory::createMLabel(Strings::getString("free_chips_complete"),
                                           "free-chips-list-item-complete-label-style", scaleValue(642));
    complete_->mMaxWidth = scaleValue(105);
    addChild(complete_);

    getButton_ =
        ButtonFactory::create(on(this, &FreeChipsListItem::onGet), "", "free-chips-list-item-get-button-style");
    setPosition(*getButton_, scaleValue(570), scaleValue(10));
    getButton_->setWidth(scaleValue(194));
    getButton_->mMaxWidth = scaleValue(170);
    addChild(getButton_);
}

void FreeChipsListItem::draw() {
    const auto option = data().as<FreeChipsOptionVO>();
    if (!option.freeChipsVO) return;
    const FreeChipsVO& task = *option.freeChipsVO;
    icon_->setTexture(inject<AssetsProxy>()->getTexture(option.texture));
    title_->setText(option.text);
    progress_->setText(std::to_string(task.currentProgress) + "/" + std::to_string(task.totalProgress));
    progress_->setVisible(!task.complete && task.totalProgress > 1);
    for (const Ref<kit::Label>& label : {Ref<kit::Label>(title_), progress_, Ref<kit::Label>(complete_)}) {
        label->validate();
        label->setY(std::round((height() - label->height()) / 2));
    }
    progress_->setX(scaleValue(556) - progress_->width());
    getButton_->setLabel(fill(Strings::getString("free_chips_get_button"), numberToString(task.amount)));
    getButton_->setVisible(!task.complete);
    check_->setVisible(task.complete);
    complete_->setVisible(task.complete);
}

}  // namespace poker
