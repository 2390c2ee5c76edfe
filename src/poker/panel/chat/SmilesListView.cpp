#include "poker/panel/chat/SmilesListView.h"

#include "platform/base/Texts.h"
#include "poker/assets/AssetID.h"
#include "poker/panel/chat/PhrasesListView.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

Ref<gpu::Texture> placeholder() {
    const double size = scaleValue(SmilesListItemRenderer::ICON_SIZE);
    return DynamicTextureFactory::getTextureFromColor(size, size, 0xFFFFFFFF);
}

}  // namespace

void SmilesListItemRenderer::initialize() {
    button_ = ButtonFactory::create(on(this, &SmilesListItemRenderer::onTap), {}, BUTTON_STYLE);
    addChild(button_);
    picture_ = make<ImageLoader>(ImageFactory::create(placeholder()), "");
    picture_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &SmilesListItemRenderer::onPicture));
    showPicture();
}

void SmilesListItemRenderer::draw() { setMeasuredSize(scaleValue(65), scaleValue(72)); }

void SmilesListItemRenderer::setData(const Any& smileId) {
    if (smileId.isEmpty()) return;
    Row::setData(smileId);
    if (isInitialized()) showPicture();
}

void SmilesListItemRenderer::showPicture() {
    const std::string id = data().as<std::string>();
    if (id.empty()) return;
    picture_->image()->setTexture(placeholder());
    picture_->loadFromUrl(inject<UrlFactory>()->getSmileImageUrl(id));
}

void SmilesListItemRenderer::onTap() { bubble(SELECT, data()); }

void SmilesListView::initialize() {
    std::vector<Any> smiles;
    for (const std::string& id : base::split(Strings::getString("smiles_list"), ";")) smiles.emplace_back(id);

    const auto grid = display::Grid::three(scaleValue(37.5), scaleValue(5.5), true);
    background_ = ImageFactory::createSlicedByTextureId(AssetID::GAME_RESIZE_CHAT_SMILES_WINDOW_TEXTURE, grid);
    addChild(background_);
    list_->setAxes(kit::Axis::OFF, kit::Axis::ON);
    list_->setBars(kit::BarDisplay::FIXED, {}, MList::SCROLL_BAR_STYLE);
    list_->verticalScrollBarOffsetX = scaleValue(7);
    list_->setLayout({.kind = kit::Layout::TILED_ROWS});
    list_->setRowFactory([] { return make<SmilesListItemRenderer>(); });
    list_->setSelectable(false);
    list_->setDataProvider(make<kit::ListData>(smiles));
    addPiece(*this, list_, {.x = 25, .y = 5});
}

void SmilesListView::draw() {
    background_->setHeight(RelativePlacer::forUI().baseHeight() - kit::Focus::current().keyboardRect().height -
                           scaleValue(100));
    list_->setWidth(scaleValue(160));
    list_->setHeight(background_->height() - scaleValue(10));
}

}  // namespace poker
