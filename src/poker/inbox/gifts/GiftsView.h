// The gifts that players send each other at a table, on five shelves.
#pragma once

#include "poker/inbox/gifts/GiftListItem.h"
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

// The events of its cells pass through it.
class GiftsView : public BaseTitlePurpleStylePopupView {
public:
    static constexpr std::string_view BUY_FOR_TABLE_EVENT = "buy_for_table_event", BUY_GIFT_EVENT = "buy_gift_event",
                                      CHANGE_TAB_EVENT = "change_tab_event";  // data: the shelf's id
    static constexpr std::array<std::string_view, 5> TABS{"popular", "romantic", "bar", "fun", "luxury"};

    const Ref<MList>& giftList() const { return giftList_; }
    void setTab(std::string_view tab, const std::vector<Ref<TableGiftData>>& gifts);
    void setButtons(bool canSend, bool canPay);

protected:
    void initializePopup() override;

private:
    Ref<MButton> addButton(std::string_view event, std::string_view textKey, double x);

    Ref<MList> giftList_;
    Ref<MButton> buyForTableButton_, buyGiftButton_;
    std::array<Ref<MButton>, TABS.size()> tabs_;
};

}  // namespace poker
