// A row of the buy menu: what one offer gives, and what it costs.
#pragma once

#include "poker/store/menu/PriceListItemParts.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

class PriceListItem : public kit::Control {
public:
    static constexpr std::string_view BUY = "buy_event";  // a tap anywhere on it; bubbles, with its BuyMenuItemDataVO
    static constexpr double WIDTH = 787, HEIGHT = 76;

    PriceListItem(bool isDiamondStatus, double profit, Ref<IPriceListItemComponent> statusPoints)
        : isDiamondStatus_(isDiamondStatus), profit_(profit), statusPoints_(std::move(statusPoints)) {}
    void setData(const BuyMenuItemDataVO& item);
    const BuyMenuItemDataVO& data() const { return item_; }

protected:
    void initialize() override;
    void draw() override;

private:
    void drawHighlight(int best);
    void onBuy() { bubble(BUY, item_); }

    bool isDiamondStatus_;
    double profit_;  // the event's share
    BuyMenuItemDataVO item_;
    Ref<NormalAmountChipsComponent> normalAmount_;
    Ref<ActionAmountChipsComponent> actionAmount_;
    Ref<IPriceListItemComponent> statusPoints_;
    Ref<MLabel> bonus_, total_;
    Ref<MCustomHitAreaButton> buyButton_;
    Ref<display::DisplayObject> highlight_;
    Ref<display::Image> chips_;
    Ref<display::Container> best_, popular_;
    Ref<ImageLoader> mark_;
    Inject<UrlFactory> urlFactory_;
};

}  // namespace poker
