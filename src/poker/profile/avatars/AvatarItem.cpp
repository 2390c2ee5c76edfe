/*
 * Shows one avatar as a card whose look follows its distance from the middle of the carousel. The
 * pieces are made once in initialize(); update() then fills them from the item's data, and
 * onPlaced() sets only transparency and scale. The name exists twice, in blue and in white, so
 * that one can fade into the other as the card moves.
 */
#include "poker/profile/avatars/AvatarItem.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

namespace {

constexpr double CARD = 231, PICTURE_Y = 42, PRICE_Y = 283;

Ref<gpu::Texture> noPicture() { return DynamicTextureFactory::getTextureFromColor(1, 1, 0xFF000000); }

}  // namespace

void AvatarItem::initialize() {
    setMeasuredSize(scaleValue(WIDTH), scaleValue(HEIGHT));
    // With the pivot in its middle the card shrinks towards its centre and not towards a corner.
    // That is why it is placed at 130, 115.5, the middle of its square.
    card_->setPivotX(scaleValue(CARD / 2));
    card_->setPivotY(scaleValue(CARD / 2));
    addPiece(*this, card_, {.x = WIDTH / 2, .y = CARD / 2});
    const auto image =
        addPiece(*card_, ImageFactory::create(noPicture()), {.x = 0, .y = PICTURE_Y, .width = CARD, .height = CARD});
    picture_ = make<ImageLoader>(image, "");
    const auto addText = [this](std::string_view style, double y) {
        return addLabel(*card_, "", style, {.x = 0, .y = y, .width = CARD}, CARD - 10);
    };
    nameAside_ = addText("AvatarItem.NAME_BLUE_LABEL_STYLE", 0);
    nameInMiddle_ = addText("AvatarItem.NAME_WHITE_LABEL_STYLE", 0);
    owned_ = addText("AvatarItem.OWNED_LABEL_STYLE", PRICE_Y);
    owned_->setText(Strings::getString("change_avatar_item_owned_text"));
    selected_ = addPiece(
        *card_,
        LabelFactory::create(Strings::getString("change_avatar_item_selected_text"), "AvatarItem.SELECTED_LABEL_STYLE"),
        {.x = 0, .y = PRICE_Y, .width = CARD});
    price_ = ButtonFactory::create({}, "", "AvatarItem.PRICE_LABEL_BUTTON");
    // The price borrows a button's look but has no handler, so it must not catch touches.
    price_->setTouchable(false);
    price_->mMaxWidth = scaleValue(CARD - 50);
    addPiece(*card_, price_, {.x = 0, .y = PRICE_Y, .width = CARD});

    // The lock comes last, to lie above the picture and the texts.
    card_->addChild(lock_);
    addImage(*lock_, "popups/avatars/lock", {.x = 193, .y = 0});
    addLabel(*lock_, Strings::getString("change_avatar_item_unlock_text"), "AvatarItem.UNLOCK_LABEL_STYLE",
             {.x = 3, .y = 8}, 185);
    level_ = addLabel(*lock_, "", "AvatarItem.LEVEL_LABEL_STYLE", {.x = 190, .y = 8, .width = 40}, 34);
}

void AvatarItem::update() {
    const auto avatar = data().as<Ref<const AvatarBundleVO>>();
    for (const auto& name : {nameAside_, nameInMiddle_}) {
        name->setText(avatar->name.value_or(""));
        // A locked card shows the lock's own text in the name's place.
        name->setVisible(avatar->available);
    }
    lock_->setVisible(!avatar->available);
    level_->setText(std::to_string(avatar->avatarVO->level));
    showPrice(*avatar);
    // Blanks the former avatar first, or its picture would stay under the new name until the new
    // one has loaded.
    picture_->image()->setTexture(noPicture());
    picture_->loadFromUrl(avatar->url.value_or(""));
    onPlaced();
}

// Exactly one of the selected, owned and price marks is visible. An avatar that costs nothing
// counts as owned once the level is reached; before that it shows the price button with the text
// for free ones. A price of 5000 in chips gets the chip icon, a price of 0 never does.
void AvatarItem::showPrice(const AvatarBundleVO& avatar) {
    const bool isOwned = avatar.owned || (avatar.available && avatar.price == 0);
    selected_->setVisible(avatar.selected);
    owned_->setVisible(isOwned && !avatar.selected);
    price_->setVisible(!isOwned && !avatar.selected);
    const bool isInChips = avatar.buyForChips && avatar.price != 0;
    price_->setIcon(isInChips ? ImageFactory::createByTextureId("popups/avatars/chip") : nullptr);
    price_->setLabel(avatar.price == 0 ? Strings::getString("buy_chips_free")
                     : isInChips       ? numberToString(avatar.price)
                                       : moneyToString(avatar.price));
}

void AvatarItem::onPlaced() {
    // Also called from update(), when the cell may not be ready or on show yet.
    if (!isInitialized() || !isShown()) return;
    const double distance = std::abs(index() * width() - owner()->horizontalScrollPosition()) / width();  // in cells
    const double nearness = std::clamp(1 - 2 * distance, 0.0, 1.0);
    // In the middle, alpha 1.15 and scale 1.1 are both cut to 1, so a card stays at full strength
    // for a short way. One cell away they are 0.71 and 0.96, two cells away 0.27 and 0.82. The
    // names have already changed over completely at half a cell.
    card_->setAlpha(std::clamp(1.15 - 0.44 * distance, 0.0, 1.0));
    card_->setScale(std::min(1.1 - 0.14 * distance, 1.0));
    nameAside_->setAlpha(1 - nearness);
    nameInMiddle_->setAlpha(nearness);
}

}  // namespace poker
