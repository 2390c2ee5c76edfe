// The parts of a row in the buy menu that look different while an event runs, and its stickers.
#pragma once

#include "poker/model/records/Prices.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

struct BuyMenuItemDataVO {
    Ref<const PokerPriceVO> pokerPriceVO;
    int listPosition = 0;  // from the top
};

struct IPriceListItemComponent : display::Container {
    IPriceListItemComponent() { setTouchable(false); }
    virtual void draw(const PokerPriceVO& price) = 0;
};

// How many chips it gives.
class NormalAmountChipsComponent : public IPriceListItemComponent {
public:
    static constexpr double WIDTH = 190;
    void init() override;
    void draw(const PokerPriceVO& price) override;

private:
    Ref<MLabel> amount_;
};

// With the amount without extras, struck through, below it.
class ActionAmountChipsComponent : public IPriceListItemComponent {
public:
    explicit ActionAmountChipsComponent(double profit) : profit_(profit) {}  // the event's share
    void init() override;
    void draw(const PokerPriceVO& price) override;

private:
    double profit_;
    Ref<MLabel> amount_, previous_;
    Ref<display::Quad> line_;
};

// The status points that it earns.
class NormalStatusPointsComponent : public IPriceListItemComponent {
public:
    void init() override;
    void draw(const PokerPriceVO& price) override;

private:
    Ref<MLabel> points_;
};

// As the points before the event and its factor.
class ActionStatusPointsComponent : public IPriceListItemComponent {
public:
    explicit ActionStatusPointsComponent(double statusPointsProfit) : factor_(1 + statusPointsProfit / 100) {}
    void init() override;
    void draw(const PokerPriceVO& price) override;

private:
    double factor_;
    std::vector<Ref<MLabel>> labels_;
};

struct BestValueComponent : display::Container {
    void init() override;
};
struct MostPopularComponent : display::Container {
    void init() override;
};

}  // namespace poker
