// Help for a view: a question mark that sends out markers, each of which explains what it stands at.
#pragma once

#include "platform/kit/Callout.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Places are design units.
struct HintsItemDataVO {
    double posX = 0, posY = 0;
    std::string text;
    kit::Direction calloutDirection = kit::Direction::RIGHT;
};
struct HintsDataVO {
    double hintBtnPosX = 0, hintBtnPosY = 0;
    std::vector<HintsItemDataVO> hintsItemDataVOs;
};

class HintsItem : public display::Container {
public:
    explicit HintsItem(const HintsItemDataVO& hint);

    void flyFrom(double x, double y);
    const Ref<MCustomHitAreaButton>& hintButton() const { return hintButton_; }

private:
    void arrived() { hintButton_->setEnabled(true); }
    void explain();
    void onClosed() { callout_ = nullptr; }

    HintsItemDataVO hint_;
    Ref<MCustomHitAreaButton> hintButton_;
    Ref<kit::Callout> callout_;
};

class HintsContainer : public display::Container {
public:
    explicit HintsContainer(const HintsDataVO& hints);

private:
    void onToggle();

    std::vector<Ref<HintsItem>> items_;
    Ref<MCustomHitAreaButton> toggle_;
};

}  // namespace poker
