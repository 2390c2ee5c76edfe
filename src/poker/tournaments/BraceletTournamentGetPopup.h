// Celebrates a bracelet.
#pragma once

#include "platform/clips/Clip.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

// Title, text and button come with the frames of the animation, whose end then runs for ever.
class BraceletTournamentGetView : public BasePopupView {
public:
    BraceletTournamentGetView(int numBracelets, const clips::Bundle& animation)
        : BasePopupView(false, false), numBracelets_(numBracelets), clip_(make<clips::Clip>(animation.timeline(0))) {}

    Ref<MButton> button;

protected:
    void initialize() override;

private:
    // Defined in the .cpp file, which is enough because initialize calls it there. It returns the
    // control with its own type, so that the result fits title_ and texts_ without a cast.
    template <class L> Ref<L> add(const Ref<L>& control, double y, double scale);
    void play() { clip_->play(); }
    void onFrame();
    void revealTitle();
    void revealTexts();

    // Fixed for the life of the view. Above 1 it brings in the second text.
    const int numBracelets_;
    const Ref<clips::Clip> clip_;
    Ref<kit::Label> title_;
    // Holds one text or two. onFrame reads front(), so initialize fills it before it adds the
    // frame handler.
    std::vector<Ref<MLabel>> texts_;
};

class BraceletTournamentGetMediator : public PopupMediator {
public:
    explicit BraceletTournamentGetMediator(const PopupOpening& opening);

protected:
    void initialize() override;
    void closeHandler() override;
};

}  // namespace poker
