/*
 * Shows a gift as an icon that starts as an opaque black block of the gift icon's size. The
 * picture is requested in init, not in the constructor, and replaces the block when it arrives.
 */
#include "poker/tableview/player/TableGiftsView.h"

#include "poker/assets/UrlFactory.h"
#include "poker/tableview/player/PlayerView.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

TableGiftsView::TableGiftsView(const Ref<const TableGiftVO>& gift)
    : PlayerIcon(DynamicTextureFactory::getTextureFromColor(PlayerView::giftIconWidth(), PlayerView::giftIconHeight(),
                                                            0xFF000000)),
      gift_(gift) {}

void TableGiftsView::init() {
    PlayerIcon::init();
    // The gift must not be null here, though its id may be missing; the address is then built from
    // empty text.
    loader_->loadImage(inject<UrlFactory>()->getGiftImageUrl(gift_->id.value_or("")),
                       on(this, &TableGiftsView::onPicture));
}

void TableGiftsView::onPicture(const Ref<Picture>& picture) { setIcon(gpu::Texture::fromBitmap(picture)); }

}  // namespace poker
