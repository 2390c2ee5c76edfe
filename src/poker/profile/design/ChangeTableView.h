// The table designs side by side. Until the player has rated the game they stay behind a lock.
#pragma once

#include "poker/profile/ShopView.h"
#include "poker/profile/design/TableItem.h"

namespace poker {

class ChangeTableView : public ShopView {
public:
    static constexpr std::string_view SELECT_EVENT = "selectEvent";  // data: the TableData in the middle
    static constexpr std::string_view RATE_EVENT = "rateEvent";
    static std::vector<std::string_view> assets();

    void setLock(bool lock, bool isVip);  // begins with the first design again
    using ShopView::next;

protected:
    void initialize() override;
    void draw() override;
    void refreshButtons() override;
    void act() override;

private:
    Ref<display::Container> addLayer(double y);  // pixels
    void addText(display::Container& layer, std::string_view key, std::string_view style, double y);
    const TableData& current() const { return tables_.at(static_cast<std::size_t>(carousel_->currentIndex())); }

    std::vector<TableData> tables_;
    std::vector<Ref<kit::Control>> centred_;
    Ref<display::Container> lock_;  // over the designs
};

}  // namespace poker
