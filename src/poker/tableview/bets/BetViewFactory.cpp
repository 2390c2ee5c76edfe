/*
 * Picks a chip picture by the size of a bet and recycles the pictures through a pool. The texture
 * is set on each loan, so a returned picture may keep its old one.
 */
#include "poker/tableview/bets/BetViewFactory.h"

#include "platform/base/Numbers.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr std::size_t MOST_SPARE_PICTURES = 20;

Ref<display::Image> createPicture() {
    const auto picture = ImageFactory::createByTextureId(BetViewFactory::CHIPS[0].textureId);
    picture->setPivotX(base::roundHalfUp(picture->width() / 2));
    picture->setPivotY(base::roundHalfUp(picture->height() / 2));
    return picture;
}

}  // namespace

BetViewFactory::BetViewFactory() : pool_(MOST_SPARE_PICTURES, createPicture) {}

const BetViewFactory::Chip& BetViewFactory::chipFor(double bet) {
    // Written as a negation so that NaN is caught too; infinity would never leave the loop below.
    if (!(bet >= 1) || std::isinf(bet)) return CHIPS.back();
    while (bet >= MULT * CHIPS[1].value) bet /= MULT;  // the colours begin anew
    // 3000 stays under 5000 and gets the 1000 chip; 7000 is divided down to 7 and gets the 5 chip.
    return *std::prev(std::ranges::upper_bound(CHIPS, bet, {}, &Chip::value));
}

Ref<display::Image> BetViewFactory::createChipsView(double bet) {
    const auto picture = pool_.from();
    picture->setTexture(assets_->getTexture(chipFor(bet).textureId));
    return picture;
}

void BetViewFactory::removeChipsView(const Ref<display::Image>& view) {
    // A picture pooled twice could be lent to two owners.
    if (!view || pool_.contains(view)) return;
    view->setVisible(true);
    view->setAlpha(1);
    view->setX(0);
    view->setY(0);
    pool_.to(view);
}

}  // namespace poker
