/*
 * Draws the chairs and, above them, the felt of the current table. Both pictures go through
 * show(), which removes the old image before it puts the new, centred one in its place.
 */
#include "poker/tableview/TableBackgroundView.h"

#include "platform/base/Log.h"
#include "poker/assets/AssetID.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/table/TableEntity.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void TableBackgroundView::setTableEntity(const Ref<TableEntity>& table) {
    table_ = table;
    const int seats = table_->currentTableNumberSits();
    // Chairs exist for 5 and 9 seats; with another number the chairs shown before are left as they
    // are.
    if (seats == 5) show(chairs_, AssetID::CHAIRS5_TEXTURE, 0);
    if (seats == 9) show(chairs_, AssetID::CHAIRS9_TEXTURE, 0);
    updateTableBackground();
}

void TableBackgroundView::updateTableBackground() {
    // A new design can be chosen before the first table has come; setTableEntity() then draws the
    // felt.
    if (!table_) return;
    const std::string_view felt = AssetID::tableTexture(table_->currentTableBackgroundId());
    base::log("crash_vip", LogLevel::LOG, "updateTableBackground", felt);
    show(felt_, felt, numChildren());
}

void TableBackgroundView::show(Ref<display::Image>& shown, std::string_view textureId, std::size_t index) {
    if (shown) shown->removeFromParent(true);
    shown = ImageFactory::createByTextureId(textureId);
    RelativePlacer::forTable().pivotToCenter(*shown);
    addChildAt(shown, index);
}

}  // namespace poker
