/*
 * Lays out the table designs in a carousel with a lock layer above it. setLock is the entry for
 * data: it rebuilds tables_ and the carousel's items together, so that the carousel's index also
 * finds the design in tables_. refreshButtons and act rely on that match through current().
 */
#include "poker/profile/design/ChangeTableView.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Strings.h"
#include "poker/table/RateUsService.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

// Design ids in the order shown, so place and id can differ: place 3 holds design 5.
static constexpr int DESIGNS[] = {0, 1, 2, 5, 4, 3};
static constexpr int LOCKED_DESIGN = 2;  // the place of the one that shows behind the lock

std::vector<std::string_view> ChangeTableView::assets() {
    std::vector<std::string_view> ids(std::begin(AssetID::TABLE_TEXTURES), std::end(AssetID::TABLE_TEXTURES));
    ids.insert(ids.end(), {"popups/avatars/bg-shadow", "popups/avatars/bg", "popups/rate-us/lock"});
    return ids;
}

void ChangeTableView::initialize() {
    ShopView::initialize();
    setPosition(*closeBtn_, positions_->changeTableCloseButtonDisplayInfo.x,
                positions_->changeTableCloseButtonDisplayInfo.y);
    addCarousel(width() + 2 * margin(), scaleValue(TableItem::WIDTH), scaleValue(604), positions_->changeTableListY);
    carousel_->setRowFactory([] { return make<TableItem>(); });
    addButtons(Strings::getString("change_table_button_text"), positions_->changeTableButtonY,
               positions_->changeTableNavigationButtonY);
    const auto titles = addLayer(positions_->changeTableTitleY);
    addText(*titles, "change_table_title1_text", "TITLE_STYLE", 0);
    addText(*titles, "change_table_title2_text", "TITLE_STYLE", 29);

    lock_ = addLayer(positions_->changeTableListY);
    centre(*addImage(*lock_, "popups/rate-us/lock"), width(), 155);
    // Collected in centred_, as the texts are, because draw centres them by the width they have at
    // that time.
    centred_.push_back(addButton(*lock_, emitting(RATE_EVENT), Strings::getString("change_table_rate_us_button_text"),
                                 "ChangeTableView.RATE_BUTTON_STYLE", {.y = 263}));
    addText(*lock_, "change_table_rate_us_title_text", "RATE_TITLE_STYLE", 340);
    addText(*lock_, "change_table_rate_us_title_description_text", "RATE_DESCRIPTION_STYLE", 364);
    hideDuringAnimation();
}

Ref<display::Container> ChangeTableView::addLayer(double y) {
    const auto layer = addPiece(*contentLayer_, make<display::Container>());
    layer->setY(y);
    return layer;
}

void ChangeTableView::addText(display::Container& layer, std::string_view key, std::string_view style, double y) {
    const auto text = LabelFactory::create(Strings::getString(key), "ChangeTableView." + std::string(style));
    centred_.push_back(addPiece(layer, text, {.y = y}));
}

void ChangeTableView::draw() {
    ShopView::draw();
    for (const auto& control : centred_) centre(*control, width());
}

void ChangeTableView::setLock(bool lock, bool isVip) {
    tables_.clear();
    std::vector<Any> items;
    for (const int id : DESIGNS) {
        // The VIP button appears on one design at most, and not while the lock is shown. For a
        // player who has rated but is no member, the VIP_TABLE entry gets true and the others
        // false.
        tables_.push_back({id, id == RateUsService::VIP_TABLE && !isVip && !lock});
        items.emplace_back(tables_.back());
    }
    carousel_->setDataProvider(make<kit::ListData>(items));
    carousel_->setTouchable(!lock);
    carousel_->showItem(lock ? LOCKED_DESIGN : 0);
    // Has to come before refreshButtons, which takes the locked state from this layer's
    // visibility.
    lock_->setVisible(lock);
    refreshButtons();
}

void ChangeTableView::refreshButtons() {
    // Before the first setLock there are no designs, and current() would throw from at().
    if (tables_.empty()) return;
    refreshArrows(lock_->visible());
    // A design that shows its VIP button can't be selected, so act is left to the designs open to
    // the player.
    actionButton_->setEnabled(!lock_->visible() && !current().showVipButton);
}

void ChangeTableView::act() { emit(SELECT_EVENT, current()); }

}  // namespace poker
