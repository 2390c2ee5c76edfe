// The road from the lobby to a cash table: which stakes, seats and speeds there are for the player, and what his choice
// costs.
#pragma once

#include "poker/entry/tables/HoldemTablesView.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/PokerModel.h"

namespace poker {

class StoreSystem;
class Managers;
class TempModel;

class HoldemTablesMediator : public PopupOf<HoldemTablesView> {
public:
    explicit HoldemTablesMediator(const HoldemTablesPopupParamsVO& params)
        : selectManagerAction_(params.selectManagerAction) {}
    void init() override;
    void free() override;

    // Where on the slider the share of each stake ends, for the number of stakes in each group. All groups are equally
    // wide.
    static std::vector<double> sliderSteps(const std::vector<std::size_t>& groups);

protected:
    void initialize() override;
    void closeHandler() override;

private:
    void readStakes();
    void chooseDefault();
    void listen();

    double bigBlind() const { return stakes_.empty() ? 0 : stakes_[current_]; }
    std::size_t stakeOf(double progress) const;
    void moveTo(std::size_t stake);
    void onBlindsChange();
    void onMinus();
    void onPlus();
    void onBlindsChosen();
    void onPlayersChange();
    void onSpeedChange();
    void changed(std::string_view event, std::string_view what);

    void refreshControls();
    void refreshToggles();
    void refreshGraph();

    int seats() const;
    int timeout() const;
    double shortfall() const;  // chips that the player lacks for the smallest buy-in; else 0 or less
    PresetsVO presets() const;
    void onAction();
    void play();
    void buyChips();
    void onPayment(bool isSold);
    void forgetTable();

    const Handler selectManagerAction_;
    std::vector<double> stakes_, steps_;  // big blinds, and where their shares of the slider end
    std::size_t current_ = 0;
    std::optional<std::size_t> shown_;  // after the last move of the slider

    Inject<IDataModelReader> dataModel_;
    Inject<StoreSystem> storeSystem_;
    Inject<Managers> managers_;
    Inject<PokerModel> pokerModel_;
    Inject<TempModel> tempModel_;
};

}  // namespace poker
