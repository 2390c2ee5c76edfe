/*
 * Plays a bracelet animation and brings in the title, the texts and the button as the clip reaches
 * certain frames. initialize builds the controls invisible and starts the clip after a delay of
 * 400, while onFrame looks at the clip's current frame on each tick and takes at most one step.
 * The mediator hands the view the bracelet count and the clips, and puts sound, muted music and
 * tracking around it.
 */
#include "poker/tournaments/BraceletTournamentGetPopup.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/core/sound/MuteMusicService.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr int TITLE_FRAME = 10, TEXT_FRAME = 25, LOOP_FRAME = 35;

std::string style(std::string_view name) { return "BraceletTournamentGetView." + std::string(name) + "_STYLE"; }

}  // namespace

void BraceletTournamentGetView::initialize() {
    clip_->setLoop(false);
    clip_->setScale(scaleValue(1, false) / 2);  // drawn at twice the design's size
    addPiece(*this, clip_, {.x = -502, .y = -370});

    title_ =
        add(LabelFactory::create(Strings::getString("bracelet_tournament_get_title"), style("TITLE_LABEL")), -322, 2.5);
    title_->setAlpha(0);
    // The second text names the count, so it needs at least two bracelets. With a single one the
    // first text stands alone and moves from 38 to 51.
    const bool hasMore = numBracelets_ > 1;
    texts_.push_back(
        add(LabelFactory::createMLabel(Strings::getString("bracelet_tournament_get_first_text"), style("FIRST_LABEL")),
            hasMore ? 38 : 51, 0.5));
    if (hasMore)
        texts_.push_back(add(
            LabelFactory::createMLabel(fill(Strings::getString("bracelet_tournament_get_second_text"), numBracelets_),
                                       style("SECOND_LABEL")),
            69, 0.5));
    button = ButtonFactory::create(on(this, &BraceletTournamentGetView::close),
                                   Strings::getString("bracelet_tournament_get_button"), style("BUTTON"));
    button->setWidth(scaleValue(330));
    add(button, 103, 1);
    loop::after(400, on(this, &BraceletTournamentGetView::play));
    loop::frame().add(on(this, &BraceletTournamentGetView::onFrame));
}

// Centred under the middle of the screen, and not yet seen.
template <class L> Ref<L> BraceletTournamentGetView::add(const Ref<L>& control, double y, double scale) {
    addChild(control);
    // The pivot is half of the width, cut to a whole number, so the control must be validated
    // before its width is read.
    control->validate();
    control->setPivotX(std::trunc(control->width() / 2));
    control->setY(scaleValue(y));
    control->setScale(scale);
    control->setVisible(false);
    return control;
}

void BraceletTournamentGetView::onFrame() {
    const int frame = clip_->currentFrame();
    // The branches exclude each other, so one tick takes one step. If the title shows at frame 10,
    // the button follows on the next tick, before the texts, which wait for frame 25. Comparing
    // with >= means that a frame passed over between two ticks loses nothing.
    if (frame == clip_->frameCount()) clip_->goToAndPlay(LOOP_FRAME);
    else if (frame >= TITLE_FRAME && !title_->visible()) revealTitle();
    else if (frame >= TEXT_FRAME && !texts_.front()->visible()) revealTexts();
    else if (frame >= TITLE_FRAME) button->setVisible(true);
}

void BraceletTournamentGetView::revealTitle() {
    title_->setVisible(true);
    motion::animate(title_, 0.1).to(display::Y, scaleValue(-217)).to(display::SCALE, 1).to(display::ALPHA, 1);
}

void BraceletTournamentGetView::revealTexts() {
    for (const auto& text : texts_) {
        text->setVisible(true);
        motion::animate(text, 0.4).to(display::SCALE, 1);
    }
}

// The count is read once, here. The clips are dereferenced at once, so the popup's definition has
// to name a bundle.
BraceletTournamentGetMediator::BraceletTournamentGetMediator(const PopupOpening& opening)
    : PopupMediator(make<BraceletTournamentGetView>(inject<IDataModelReader>()->bracelets, *opening.clips)) {}

void BraceletTournamentGetMediator::initialize() {
    PopupMediator::initialize();
    soundManager_->play(Sounds::ZRPOKER_BIG_WIN_BRASLET);
    inject<MuteMusicService>()->muteOnTime(10000);
    Tracker::track("bracelet_tournament_get_popup_open");
}

void BraceletTournamentGetMediator::closeHandler() {
    PopupMediator::closeHandler();
    Tracker::track("bracelet_tournament_get_popup_close");
}

}  // namespace poker
