// Offers a purchase to who has folded before the flop.
#pragma once

#include "poker/panel/notices/NoticeMediator.h"
#include "poker/panel/notices/NotificationPromoView.h"

namespace poker {

class NotificationPromoLayerMediator : public NoticeMediator {
public:
    NotificationPromoLayerMediator() : NotificationPromoLayerMediator(make<NotificationPromoView>()) {}
    void init() override;

protected:
    void show() override;

private:
    using Offer = Ref<const PromoCatchVO>;

    // Takes the view as a parameter so that the base class and notice_ share one object.
    explicit NotificationPromoLayerMediator(const Ref<NotificationPromoView>& notice)
        : NoticeMediator(notice), notice_(notice) {}
    void onFold();
    void fill(const Ref<Picture>& picture, const Offer& offer);
    void buy(const std::string& decisionSecond);
    Value trackerParams(const PromoCatchVO& offer) const;

    Ref<NotificationPromoView> notice_;
    // The offer of the latest fold, and the one whose picture has arrived.
    Offer offer_, shown_;
    // Read once at construction, so a later change of name is not seen. The base, built first,
    // provides dataModel_.
    const std::string userName_ = dataModel_->firstName().value_or("");
};

}  // namespace poker
