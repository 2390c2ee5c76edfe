/*
 * Shows the smiles named in a localized string as tiles of buttons, each with a picture loaded by
 * its id. The row bubbles SELECT with the id when tapped. Rows may get their data before or after
 * they are initialized, and both ways lead to showPicture.
 */
#include "poker/panel/chat/SmilesListView.h"

#include "platform/base/Texts.h"
#include "poker/assets/AssetID.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

namespace {

// A plain white square as large as the icon, shown while a picture loads.
Ref<gpu::Texture> placeholder() {
    const double size = scaleValue(SmilesListItemRenderer::ICON_SIZE);
    return DynamicTextureFactory::getTextureFromColor(size, size, 0xFFFFFFFF);
}

}  // namespace

void SmilesListItemRenderer::initialize() {
    button_ = addButton(*this, on(this, &SmilesListItemRenderer::onTap), {}, BUTTON_STYLE);
    picture_ = make<ImageLoader>(ImageFactory::create(placeholder()), "");
    picture_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &SmilesListItemRenderer::onPicture));
    // Catches up on data that came before picture_ existed; setData leaves the loading to this
    // call then.
    showPicture();
}

// The list is 160 wide, so two tiles of 65 fit beside each other and a third would need 195.
void SmilesListItemRenderer::draw() { setMeasuredSize(scaleValue(65), scaleValue(72)); }

void SmilesListItemRenderer::setData(const Any& smileId) {
    // Empty data leaves the row with its former smile.
    if (smileId.isEmpty()) return;
    Row::setData(smileId);
    if (isInitialized()) showPicture();
}

void SmilesListItemRenderer::showPicture() {
    const std::string id = data().as<std::string>();
    if (id.empty()) return;
    // Put in first, so a row that gets another id does not show the old smile under it.
    picture_->image()->setTexture(placeholder());
    picture_->loadFromUrl(inject<UrlFactory>()->getSmileImageUrl(id));
}

void SmilesListView::initialize() {
    std::vector<Any> smiles;
    for (const std::string& id : base::split(Strings::getString("smiles_list"), ";")) smiles.emplace_back(id);

    background_ =
        addSliced(*this, AssetID::GAME_RESIZE_CHAT_SMILES_WINDOW_TEXTURE, display::Grid::three(37.5, 5.5, true));
    list_ = makeList([] { return make<SmilesListItemRenderer>(); }, kit::BarDisplay::FIXED);
    list_->setDataProvider(make<kit::ListData>(smiles));
    list_->verticalScrollBarOffsetX = scaleValue(7);
    list_->setLayout({.kind = kit::Layout::TILED_ROWS});
    addPiece(*this, list_, {.x = 25, .y = 5});
}

void SmilesListView::draw() {
    // Set before the list, whose height is taken from it: 10 less leaves 5 above and 5 below.
    background_->setHeight(heightAboveKeyboard(100));
    list_->setWidth(scaleValue(160));
    list_->setHeight(background_->height() - scaleValue(10));
}

}  // namespace poker
