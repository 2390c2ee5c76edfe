/*
 * Shows the chest of one purchase with the chips it adds, and plays its growth. show first puts
 * everything into its final state and stops what still runs, then calls change only if the growth
 * is to be seen. The number is drawn twice, old and new, in two clipped containers whose shared
 * edge moves from left to right.
 */
#include "poker/events/chest/BonusChipsPurchaseItem.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/assets/catalogue/TextureFiles.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr int LAST_STEP = 11;
constexpr std::string_view PICTURES = "popups/gacha-event/treasure-island/";
constexpr std::pair VALUE{&BonusChipsProgressBar::value, &BonusChipsProgressBar::setValue};

// The chest grows with steps 4 and 7.
std::size_t chestAt(int step) { return step < 4 ? 0 : step < 7 ? 1 : 2; }

Ref<display::Image> addPicture(display::Container& parent, std::string_view name, const PictureBox& box) {
    return addImage(parent, std::string(PICTURES) + std::string(name), box);
}

}  // namespace

void BonusChipsProgressBar::init() {
    // Both labels get the same place and width, so that the clipped halves join into one line of
    // text.
    for (const auto& [label, part] : {std::pair(&old_, oldPart_), {&normal_, normalPart_}}) {
        addChild(part);
        *label = addText<kit::Label>(*part, "", "LABEL_LASCO_BOLD_FONT_16_f9e508_CENTER", 0, 0, WIDTH);
    }
    Container::init();
}

void BonusChipsProgressBar::setTexts(std::string_view oldText, std::string_view normalText) {
    old_->setText(oldText);
    normal_->setText(normalText);
}

void BonusChipsProgressBar::setValue(double value) {
    value_ = std::clamp(value, 0.0, 1.0);
    const double width = scaleValue(WIDTH), height = scaleValue(40), edge = width * value_;
    normalPart_->setClipRect(display::Rectangle{0, 0, edge, height});
    oldPart_->setClipRect(display::Rectangle{edge, 0, width - edge, height});
}

void BonusChipsPurchaseItem::init() {
    setTouchable(false);
    addChild(normal_);
    for (std::size_t i = 0; i < chests_.size(); ++i)
        chests_[i] = addPicture(*normal_, "chest" + std::to_string(i + 1), {.x = 10, .y = 0});
    flash_ = make<LoadingGAFAnimation>(GAFAssets::CHANGE_CHEST_ANI);
    setPosition(*flash_, scaleValue(10), 0);
    flash_->setVisible(false);
    // Added after the chests and before the ribbon, so the flash covers the former and stays below
    // the latter.
    normal_->addChild(flash_);
    addPicture(*normal_, "text-ribbon", {.x = 7.5, .y = 142});
    addPiece(*normal_, texts_, {.x = (260 - BonusChipsProgressBar::WIDTH) / 2, .y = 155});
    lastOffer_ = addPicture(*this, "special-offer-ribbon", {.x = 25, .y = 0, .width = 210, .height = 205});
    lastOffer_->setVisible(false);
    Container::init();
}

void BonusChipsPurchaseItem::show(const ChestBonus& bonus) {
    const bool isLast = bonus.step >= LAST_STEP;
    normal_->setVisible(!isLast);
    lastOffer_->setVisible(isLast);
    // At step 7 the chest goes from picture 1 to 2; held back, it stays at 1.
    const std::size_t before = chestAt(bonus.step - 1), now = bonus.isHeldBack ? before : chestAt(bonus.step);
    for (std::size_t i = 0; i < chests_.size(); ++i) {
        // A tween left from an earlier call would go on changing the alpha set below.
        motion::mainClock().removeTweens(chests_[i]);
        chests_[i]->setAlpha(i == now ? 1 : 0);
    }
    motion::mainClock().removeTweens(texts_);
    texts_->setTexts("+" + numberToString(bonus.oldValue),
                     "+" + numberToString(bonus.isHeldBack ? bonus.oldValue : bonus.value));
    texts_->setValue(1);
    // The tween that hides the flash at its end may just have been removed, so it is hidden here.
    endChange();
    if (bonus.changes && !isLast) change(before, now);
}

// Expects two different chests, as steps 4 and 7 give. The old one fades from 0.75 to 0.95 and the
// new one comes from 0.9 to 1.3, under the flash, which is hidden when the new one is there.
void BonusChipsPurchaseItem::change(std::size_t before, std::size_t now) {
    texts_->setValue(0);
    motion::animate(texts_, 1).to(VALUE, 1);
    flash_->setVisible(true);
    flash_->showAnimationTimes(1, 0);
    chests_[before]->setAlpha(1);
    chests_[now]->setAlpha(0);
    motion::animate(chests_[before], 0.2).delay(0.75).to(display::ALPHA, 0);
    motion::animate(chests_[now], 0.4)
        .delay(0.9)
        .to(display::ALPHA, 1)
        .onComplete(on(this, &BonusChipsPurchaseItem::endChange));
}

}  // namespace poker
