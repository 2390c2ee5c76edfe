// The button below the dealer: a tip for him or, on phones, the promotion that runs.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/PokerModel.h"
#include "poker/tableview/ITablePopups.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class TableEntity;

// A child of the dealer. Follows the promotions and the user's chips by itself.
class DealerOffer : public display::Container {
public:
    static constexpr std::string_view DEALER_TIPS_BUTTON = "DEALER_TIPS_BUTTON";
    static constexpr std::string_view NORMAL_ACTION_BUTTON = "TABLE_VIEW_NORMAL_ACTION_BUTTON";
    static constexpr std::string_view TRIGGER_ACTION_BUTTON = "TABLE_VIEW_TRIGGER_ACTION_BUTTON";
    static constexpr std::string_view NORMAL_ACTION_LABEL = "TABLE_VIEW_NORMAL_ACTION_LABEL";
    static constexpr std::string_view TRIGGER_ACTION_LABEL = "TABLE_VIEW_TRIGGER_ACTION_LABEL";

    explicit DealerOffer(const Ref<ITablePopups>& popups);

    void setTableEntity(const Ref<TableEntity>& table);
    void setIsPlaying(bool isPlaying);  // who watches gives no tips
    void setIsTipOver(bool isOver);     // the last one has arrived at the dealer

private:
    void rebuild();
    void showTip(double width, double x);
    void showPromo(const PromoVO& promo);
    void refreshTip();
    double tipAmount() const;
    void onTip();
    void onTipAnswer(const Value& answer);
    void onPromo();
    void onCountdown();

    std::weak_ptr<ITablePopups> popups_;
    Ref<TableEntity> table_;
    Ref<MButton> tip_, promo_, fading_;
    Ref<MLabel> countdown_;
    std::string countdownEvent_;
    bool isPlaying_ = false, isTipOver_ = false;
    Inject<PokerModel> pokerModel_;
    Inject<IDataModelReader> dataModel_;
    Inject<StoreSystem> storeSystem_;
};

}  // namespace poker
