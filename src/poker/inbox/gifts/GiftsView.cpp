/*
 * Builds the gift shop's shelves, list and two buy buttons, and shows the state its mediator gives
 * it. Taps on shelves and buttons leave as events, with the shelf's id as data for the former. The
 * choice comes back through setTab and setButtons, so the view decides nothing about gifts or
 * chips.
 */
#include "poker/inbox/gifts/GiftsView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

// One style for each entry of TABS, in the same order, as both are read with one index.
static constexpr std::array<std::string_view, GiftsView::TABS.size()> TAB_STYLES{
    "gifts_view_favorites_tab_button_stile", "gifts_view_romantic_tab_button_stile",
    "gifts_view_cocktail_tab_button_stile", "gifts_view_emotion_tab_button_stile",
    "gifts_view_luxury_tab_button_stile"};

void GiftsView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    setTitle(Strings::getString("table_gifts_title"));
    initWaitingAnimationMC();
    for (std::size_t i = 0; i < TABS.size(); ++i)
        tabs_[i] = poker::addButton(*contentLayer_, emitting(CHANGE_TAB_EVENT, TABS[i]), "", TAB_STYLES[i],
                                    {.x = 12, .y = 84.0 + 78 * static_cast<double>(i)});
    addSliced(*contentLayer_, "popups/gifts/frame", display::Grid::nine({14, 14, 772, 322}),
              {.x = 136, .y = 84, .width = 680, .height = 378});
    giftList_ = makeList([] { return make<GiftListItem>(); }, kit::BarDisplay::FLOATING,
                         "custom_vertical_layout_scroll_bar_style");
    giftList_->setLayout({.kind = kit::Layout::TILED_ROWS});
    addPiece(*contentLayer_, giftList_, {.x = 128, .y = 100, .width = 684, .height = 350});
    buyForTableButton_ = addButton(BUY_FOR_TABLE_EVENT, "table_gifts_buy_for_table", 198);
    buyGiftButton_ = addButton(BUY_GIFT_EVENT, "table_gifts_buy_gift", 490);
}

// This member hides the free function of the same name, which is why calls to that one are written
// with poker::.
Ref<MButton> GiftsView::addButton(std::string_view event, std::string_view textKey, double x) {
    return poker::addButton(*contentLayer_, emitting(event), Strings::getString(textKey),
                            "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE", {.x = x, .y = 480, .width = 264}, 240);
}

void GiftsView::setTab(std::string_view tab, const std::vector<Ref<TableGiftData>>& gifts) {
    for (std::size_t i = 0; i < TABS.size(); ++i) {
        tabs_[i]->setSelected(TABS[i] == tab);
        // The open shelf cannot be tapped again, which would load it anew and lose the chosen
        // gift.
        tabs_[i]->setEnabled(TABS[i] != tab);
    }
    giftList_->setDataProvider(make<kit::ListData>(std::vector<Any>(gifts.begin(), gifts.end())));
}

// Without a gift both buttons are off. If the user cannot pay even one, the single-gift button
// stays on but offers chips, since send then opens that popup. canPay covers one gift only; the
// sum for the whole table is checked in send.
void GiftsView::setButtons(bool canSend, bool canPay) {
    buyGiftButton_->setEnabled(canSend);
    buyGiftButton_->setLabel(Strings::getString(canPay || !canSend ? "table_gifts_buy_gift" : "table_gifts_buy_chips"));
    buyForTableButton_->setEnabled(canSend && canPay);
}

}  // namespace poker
