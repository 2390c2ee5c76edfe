/*
 * Draws a row with two labels on the same spot, of which one is visible, and a line of card images
 * with lights behind them. showBestHandCards rebuilds the images dimmed and remembers how many of
 * them make the hand; setSelect then switches the labels and lights up that many. So the cards
 * must be set before the row is selected.
 */
#include "poker/panel/ranking/CombinationItem.h"

#include "poker/assets/AssetID.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double DIMMED = 0.5, LIGHT_SIZE = 1.2;
constexpr std::uint32_t GREEN_STYLE = 0x00FF00;
constexpr std::size_t CARDS_IN_HAND = 5;

}  // namespace

CombinationItem::CombinationItem(Cards defaultCards, bool showBackground, std::string_view title,
                                 const CombinationRowExtra& setting)
    : defaultCards_(std::move(defaultCards)),
      setting_(setting),
      label_(LabelFactory::createMLabel(title, setting.labelStyle)),
      selectedLabel_(LabelFactory::createMLabel(title, setting.selectLabelStyle)) {
    if (showBackground) {
        const auto stripe =
            addSliced(*this, AssetID::GAME_PLAYER_CARDS_COMBINATION_LINE_TEXTURE, display::Grid::three(2, 2, true));
        stripe->setHeight(setting_.height);
        stripe->setX(setting_.height);
    }
    addChild(label_);
    addChild(selectedLabel_);
    // Added before the images, so the lights lie behind the cards.
    addChild(lights_);
    addChild(images_);
    setDefaultCards();
}

// Both labels take their height from label_, so the name does not jump on selection. At scale 1 a
// label 16 high gets y = 12, which centres it on 20.
void CombinationItem::draw() {
    label_->validate();
    const double y = scaleValue(20) - label_->height() / 2;
    for (const auto& label : {label_, selectedLabel_}) setPosition(*label, setting_.labelPosX, y);
}

void CombinationItem::setDefaultCards() {
    setSelect(false);
    showBestHandCards(defaultCards_);
}

// Without cards the row shows five card backs and ignores addCards; ownCards_ is then 0, so a
// selection lights none of them. The lights go too, as they belong to the old images.
void CombinationItem::showBestHandCards(const Cards& cards, const Cards& addCards) {
    const Ref<AssetsProxy> theme = inject<AssetsProxy>();
    ownCards_ = cards.size();
    images_->removeChildren(true);
    lights_->removeChildren(true);
    if (cards.empty())
        for (std::size_t i = 0; i < CARDS_IN_HAND; ++i) addCard(theme->getTexture(AssetID::CARD_BACK_TEXTURE));
    for (const Cards& part : {cards, cards.empty() ? Cards() : addCards})
        for (const std::string& card : part)
            addCard(theme->getTextureWithPrefix(AssetID::CARD_FACE_TEXTURE_PREFIX, card));
}

void CombinationItem::addCard(const Ref<gpu::Texture>& texture) {
    const auto image = ImageFactory::create(texture);
    // The number of images so far is the index of the new one: the third card stands two intervals
    // from the start.
    image->setX(setting_.startCardPosX + setting_.cardInterval * static_cast<double>(images_->numChildren()));
    image->setY(setting_.startCardPosY);
    image->setWidth(setting_.startCardPosWidth);
    image->setHeight(setting_.startCardPosHeight);
    image->setAlpha(DIMMED);
    images_->addChild(image);
}

void CombinationItem::setSelect(bool isSelected) {
    label_->setVisible(!isSelected);
    selectedLabel_->setVisible(isSelected);
    lights_->removeChildren(true);
    // The cards keep their alpha here; they become dim again only when showBestHandCards builds
    // new ones.
    if (!isSelected) return;
    // For a pair with three kickers ownCards_ is 2, so only the first two images light up.
    for (std::size_t i = 0; i < std::min(ownCards_, images_->numChildren()); ++i) {
        const auto card = images_->getChildAt(i);
        card->setAlpha(1);
        const auto light = ImageFactory::createByTextureId(AssetID::CARDS_LIGHT_CARDS_TEXTURE);
        light->setColour(GREEN_STYLE);
        light->setWidth(card->width() * LIGHT_SIZE);
        light->setHeight(card->height() * LIGHT_SIZE);
        // Centres the larger light on its card: for a card 50 wide the light is 60 wide and starts
        // 5 to the left.
        setPosition(*light, card->x() + (card->width() - light->width()) / 2,
                    card->y() + (card->height() - light->height()) / 2);
        lights_->addChild(light);
    }
}

}  // namespace poker
