// A row of the inbox: what somebody sent, or the offer above all that.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/pictures/ImageLoader.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

struct InboxFreeGiftsVO {
    Ref<const RequestVO> requestVO = nullptr;
    bool canSendBack = false;                        // the friend may get a gift, too
    Ref<const PromoInboxVO> promoInboxVO = nullptr;  // in place of a request
};

// The events of its buttons bubble, with the InboxFreeGiftsVO.
class InboxFreeGiftsListItem : public BaseListItem {
public:
    static constexpr std::string_view COLLECT = "collect", COLLECT_AND_SEND_BACK = "collect-and-send-back",
                                      HELP = "help", BUY = "buy";
    static constexpr double WIDTH = 771, HEIGHT = 91;  // design units

protected:
    void initialize() override;
    void update() override;

private:
    void addRequestParts();
    void addOfferParts();
    void showRequest(const RequestVO& request);
    void showOffer(const PromoInboxVO& offer);
    void showTitle(const std::string& title);
    void showButton(std::string_view event);
    void onButton(Event& event);

    Ref<const InboxFreeGiftsVO> item_;
    Ref<display::Image> plate_;
    const Ref<display::Container> request_ = make<display::Container>(), offer_ = make<display::Container>();
    const Ref<UserIcon> icon_ = make<UserIcon>();
    const Ref<ImageLoader> photo_ = make<ImageLoader>(icon_->photo(), "");
    Ref<ImageLoader> offerPicture_;
    Ref<kit::Label> title_, amount_;
    Ref<const text::TextFormat> titleFormat_;  // before it shrinks
    Ref<MLabel> offerTitle_, offerAmount_, offerPoints_;
    std::vector<Ref<MButton>> buttons_;

    Inject<IDataModelReader> dataModel_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
