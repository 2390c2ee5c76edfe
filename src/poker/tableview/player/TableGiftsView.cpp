#include "poker/tableview/player/TableGiftsView.h"

#include "poker/tableview/player/PlayerView.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

TableGiftsView::TableGiftsView(const Ref<const TableGiftVO>& gift)
    : PlayerIcon(DynamicTextureFactory::getTextureFromColor(PlayerView::giftIconWidth(), PlayerView::giftIconHeight(),
                                                            0xFF000000)),
      gift_(gift) {}

void TableGiftsView::init() {
    PlayerIcon::init();
    pictures_->loadImage(gift_->iconPath, on(this, &TableGiftsView::onPicture));
}

void TableGiftsView::onPicture(const Ref<Picture>& picture) { setIcon(gpu::Texture::fromBitmap(picture)); }

}  // namespace poker
