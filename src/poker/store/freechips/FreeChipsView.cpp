/*
 * Lays out the task list above a progress bar and the bonus for doing all tasks. initialize()
 * builds everything with the bonus controls hidden, and update() then sets rows, bonus and bar
 * together from one state. Presses on the bonus button leave as COLLECT; the view itself decides
 * nothing about the tasks.
 */
#include "poker/store/freechips/FreeChipsView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

std::string texture(std::string_view id) { return "popups/earn-free-chips/" + std::string(id); }

}  // namespace

void FreeChipsView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    initTitle("base-popup-view-title-label-5-style", Strings::getString("free_chips_title"));
    initRoundCloseButton();
    initWaitingAnimationMC();

    list_ = make<MList>();
    list_->setSelectable(false);
    list_->setRowFactory([] { return make<FreeChipsListItem>(); });
    // The height of 370 equals five rows of 74, and the list ends at 444, just above the bar's
    // title at 454.
    addPiece(*contentLayer_, list_, {.x = 26, .y = 74, .width = 776, .height = 370});

    addText(*contentLayer_, Strings::getString("free_chips_progressbar_title"),
            "free-chips-progressbar-title-label-style", 26, 454, 535);
    std::vector<Ref<gpu::Texture>> chips;
    for (const std::string_view chip : {"blue-01", "green-01", "pink-01", "purple-01", "red-01"})
        chips.push_back(inject<AssetsProxy>()->getTexture(texture("chips-progress/" + std::string(chip))));
    progressBar_ = make<MChipsStyleProgressBar>(inject<AssetsProxy>()->getTexture(texture("chips-progress/back")),
                                                chips, display::Point{scaleValue(11), scaleValue(8)});
    progressBar_->setScale(0.92);  // leaves room for the button
    addPiece(*contentLayer_, progressBar_, {.x = 26, .y = 484});

    collectButton_ =
        addButton(*contentLayer_, emitting(COLLECT), "", "free-chips-collect-btn-style", {.x = 566, .y = 448}, 190);
    // The check mark and its text lie where the button is, so the two must not be visible together
    // with it.
    check_ = addImage(*contentLayer_, texture("list-item/check"), {.x = 600, .y = 490});
    complete_ = addText(*contentLayer_, Strings::getString("free_chips_complete"),
                        "free-chips-list-item-complete-label-style", 654, 496, 140);
    // Until the first update() it is unknown whether the bonus is still to be had, so neither
    // state is shown.
    collectButton_->setVisible(false), check_->setVisible(false), complete_->setVisible(false);
    hideDuringAnimation();
}

void FreeChipsView::update(const std::vector<FreeChipsOptionVO>& options, double progress,
                           const CollectAllVO& collectAll) {
    // The rows are replaced as a whole, so the caller always passes the full list.
    list_->setDataProvider(make<kit::ListData>(std::vector<Any>(options.begin(), options.end())));
    // Two separate conditions: ready decides whether the button can be pressed, complete whether
    // it is there at all. While tasks are open it is visible but disabled, so the player sees the
    // amount he can earn.
    collectButton_->setEnabled(collectAll.ready);
    collectButton_->setVisible(!collectAll.complete);
    collectButton_->setLabel(fill(Strings::getString("free_chips_collect_button"), numberToString(collectAll.amount)));
    check_->setVisible(collectAll.complete);
    complete_->setVisible(collectAll.complete);
    // Rounded to whole percents: 2 of 3 tasks come in as 0.6667, become floor(67.17) = 67 and are
    // set as 0.67.
    progressBar_->setValue(std::floor(progress * 100 + 0.5) / 100);
}

}  // namespace poker
