// How a player pays for his seat: what both designs of the buy-in and rebuy popups do.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/toolkit/counters/CounterTexts.h"
#include "poker/toolkit/widgets/PreferenceToggle.h"
#include "poker/toolkit/widgets/SliderGroup.h"

namespace poker {

// What a view of either design shows. Its action button raises "triggered" on the view.
struct BuyinControls {
    virtual ~BuyinControls() = default;
    virtual void showBounds(double minimum, double maximum) = 0;
    virtual void showAmount(double amount, bool isCovered) = 0;  // by the balance
    virtual void showAction(bool isCovered) = 0;
    virtual void showTimeLeft(unsigned seconds, bool isCovered) = 0;

    Ref<SliderGroup> sliderGroup;
    Ref<MButton> actionBtn;
    Ref<PreferenceToggle> autoRebuyCheck;
    Ref<kit::Label> playerChips;
};

// What the chips are for: a reserved seat, or to go on playing.
struct BuyinPurpose {
    std::string_view name;
    bool takesSuggestion;  // of the lobby's table options, before the balance
    void (TableEntity::*buy)(double amount, bool autoRebuy, bool autoFillin);
    void (TableEntity::*giveUp)();
};
inline constexpr BuyinPurpose BUYIN{"buyin", true, &TableEntity::doBuyin, &TableEntity::doCancel};
inline constexpr BuyinPurpose REBUY{"rebuy", false, &TableEntity::doRebuy, &TableEntity::doStandup};

// Built for the current table. Closes after the purchase, by the player, or when the time is over.
class BaseBuyinMediator : public PopupMediator {
public:
    explicit BaseBuyinMediator(const BuyinPopupParamsVO& params, const BuyinPurpose& purpose = REBUY);

protected:
    void initialize() override;
    void closeHandler() override;
    virtual void onBuyinChange() { refreshBuyin(); }
    virtual double startAmount() const;
    virtual void onBounds();  // while a new table slides in, they come later than the popup
    virtual bool autoFillin() const { return false; }
    virtual void updateSettings() {}  // the player has bought in

    void refreshBuyin();
    double amount() const { return std::floor(controls_->sliderGroup->current()); }

    Inject<PokerModel> pokerModel_;
    Inject<IDataModelReader> dataModel_;
    const BuyinPurpose& purpose_;
    const Ref<TableEntity> table_;
    const Ref<BuyinEntity> buyin_;
    Ref<BuyinControls> controls_;

private:
    void showOffer();
    void setChips(double value, bool animate);
    void onChipsUpdated();
    void onTimeoutProgress();
    void onAction();
    void buyChipsRequest();

    Handler callback_;
    std::optional<bool> isCovered_;  // by the balance; unknown until the first refresh
    Ref<PokerChipsCounterController> counter_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
