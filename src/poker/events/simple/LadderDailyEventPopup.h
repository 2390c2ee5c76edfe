// An event that the player climbs by buying: a picture of the rung on which he stands.
#pragma once

#include "poker/events/missions/GachaPicturesItem.h"
#include "poker/events/simple/DailyEventMediator.h"
#include "poker/model/TempModel.h"

namespace poker {

class LadderDailyEventView : public DailyEventView {
public:
    LadderDailyEventView() : DailyEventView(DEFAULT_LOOK) {}
    void addGachaPictureItem(bool needAnimation);  // from the rung below

protected:
    void build() override;
    bool isReady() const override { return DailyEventView::isReady() && ladder_->isLoadPictureComplete(); }
    void onReady() override;

private:
    const Ref<GachaPicturesItem> ladder_ = make<GachaPicturesItem>(298, 375, false);
    Ref<motion::DelayedCall> climb_;
};

class LadderDailyEventMediator : public DailyEventMediator {
public:
    explicit LadderDailyEventMediator(const DailyEventPopupParamsVO& params)
        : DailyEventMediator(DEFAULT_LOOK, params) {}
    void free() override;

protected:
    Ref<DailyEventView> makeView() override { return ladder_ = make<LadderDailyEventView>(); }
    void initialize() override;
    void refresh() override;
    bool staysForNextEvent() const override { return true; }
    void closeHandler() override;
    void openBuyMenu(const BuyChipsPopupParamsVO& params) override;

private:
    void onButton() { isClosedByButton_ = true; }

    Ref<LadderDailyEventView> ladder_;
    std::optional<std::string> shown_;  // the event whose rung stands there
    bool isClosedByButton_ = false;
    Inject<TempModel> tempModel_;
};

}  // namespace poker
