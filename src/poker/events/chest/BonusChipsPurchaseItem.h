// The chest of an event, and the chips that a purchase puts into it.
#pragma once

#include "platform/kit/Label.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/LoadingGAFAnimation.h"

namespace poker {

// The old number, over which the new one wipes from the left.
class BonusChipsProgressBar : public display::Container {
public:
    static constexpr double WIDTH = 145;
    void init() override;
    void setTexts(std::string_view oldText, std::string_view normalText);
    double value() const { return value_; }
    void setValue(double value);  // 0 to 1

private:
    double value_ = 1;
    Ref<kit::Label> old_, normal_;
    const Ref<display::Container> oldPart_ = make<display::Container>(), normalPart_ = make<display::Container>();
};

struct ChestBonus {
    double oldValue, value;
    int step;
    bool changes = false;     // before the player's eyes
    bool isHeldBack = false;  // still looks as it did a step ago
};

class BonusChipsPurchaseItem : public display::Container {
public:
    void init() override;
    void show(const ChestBonus& bonus);

private:
    void change(std::size_t before, std::size_t now);
    void endChange() { flash_->setVisible(false); }

    std::array<Ref<display::Image>, 3> chests_;
    const Ref<display::Container> normal_ = make<display::Container>();  // everything but the last offer
    const Ref<BonusChipsProgressBar> texts_ = make<BonusChipsProgressBar>();
    Ref<LoadingGAFAnimation> flash_;
    Ref<display::Image> lastOffer_;
};

}  // namespace poker
