/*
 * Shows one task as a row: the controls are built once in initialize(), and draw() fills them
 * again from the row's current data. A finished task shows the check mark and its text where an
 * open one has the button.
 */
#include "poker/store/freechips/FreeChipsListItem.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void FreeChipsListItem::initialize() {
    setWidth(scaleValue(776));
    setHeight(scaleValue(74));
    // Entries 0 and 1 are read with at(), which throws when they are missing, so setTextures() has
    // to come first.
    addChild(ImageFactory::create(textures_.at(0).texture));
    icon_ = addPlaceholder(*this, {.x = 12, .y = 5, .width = 64, .height = 64});
    title_ = addLabel(*this, "", "free-chips-list-item-title-label-style", {.x = 92}, 400);
    progress_ = addPiece(*this, LabelFactory::create("", "free-chips-list-item-progress-label-style"));
    check_ = addPiece(*this, ImageFactory::create(textures_.at(1).texture), {.x = 588, .y = 17});
    complete_ = addLabel(*this, Strings::getString("free_chips_complete"), "free-chips-list-item-complete-label-style",
                         {.x = 642}, 105);
    getButton_ = addButton(*this, on(this, &FreeChipsListItem::onGet), "", "free-chips-list-item-get-button-style",
                           {.x = 570, .y = 10, .width = 194}, 170);
}

void FreeChipsListItem::draw() {
    const auto option = data().as<FreeChipsOptionVO>();
    // Without a task the row keeps what it showed before.
    if (!option.freeChipsVO) return;
    const FreeChipsVO& task = *option.freeChipsVO;
    icon_->setTexture(inject<AssetsProxy>()->getTexture(option.texture));
    title_->setText(option.text);
    progress_->setText(std::to_string(task.currentProgress) + "/" + std::to_string(task.totalProgress));
    // A task of a single step needs no count: 0/1 stays hidden, while 2/5 is shown until the task
    // is complete.
    progress_->setVisible(!task.complete && task.totalProgress > 1);
    for (const Ref<kit::Label>& label : {Ref<kit::Label>(title_), progress_, Ref<kit::Label>(complete_)}) {
        // A label knows its size for the new text only after validate(), and both the centring
        // here and the right alignment below depend on it.
        label->validate();
        label->setY(std::round((height() - label->height()) / 2));
    }
    // Right-aligned: the count ends at 556, which leaves 14 before the button at 570, however many
    // digits it has.
    progress_->setX(scaleValue(556) - progress_->width());
    getButton_->setLabel(fill(Strings::getString("free_chips_get_button"), numberToString(task.amount)));
    getButton_->setVisible(!task.complete);
    check_->setVisible(task.complete);
    complete_->setVisible(task.complete);
}

}  // namespace poker
