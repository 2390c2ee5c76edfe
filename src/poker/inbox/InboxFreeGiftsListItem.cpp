/*
 * Draws a row that holds either a request or an offer, and turns a click on its button into a
 * bubbling event. initialize() builds the parts of both kinds and a button for each entry of
 * CHOICES; update() then shows one kind and fills it through showRequest() or showOffer(). The
 * same row can be given other data later, so update() also has to undo what the last item left. It
 * keeps the item in item_, which onButton() sends along with the event.
 */
#include "poker/inbox/InboxFreeGiftsListItem.h"

#include "poker/inbox/RequestUtil.h"
#include "poker/model/records/PriceUtil.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view PLATE = "popups/inbox/plate";
constexpr double PLATE_HEIGHT = 88, TITLE_HEIGHT = 76, SMALLEST_TITLE = 12;
constexpr int LONGEST_NAME = 9;

struct Choice {
    std::string_view event, label, style, tracked;
};
// buttons_ is filled in this order, and showButton() and onButton() use the same index for both
// lists. BUY has to stay last, because showOffer() reaches its button through buttons_.back().
constexpr Choice CHOICES[] = {
    {InboxFreeGiftsListItem::COLLECT, "inbox_collect", "inbox-free-gifts-list-item-collect-and-share-button-style",
     "gifts_item_collect_button_click"},
    {InboxFreeGiftsListItem::COLLECT_AND_SEND_BACK, "inbox_collect_and_send_back",
     "inbox-free-gifts-list-item-collect-and-send-back-button-style", "gifts_item_collect_and_send_back_button_click"},
    {InboxFreeGiftsListItem::HELP, "inbox_help", "inbox-free-gifts-list-item-help-button-style",
     "gifts_item_help_button_click"},
    {InboxFreeGiftsListItem::BUY, "promo_buy_btn", "inbox-free-gifts-list-item-buy-button-style",
     "gifts_item_buy_button_click"},
};

std::string amountOf(const PokerPriceVO& price) {
    static constexpr std::array COUNTED{ProductType::CHIPS, ProductType::SPINS, ProductType::PACKS,
                                        ProductType::TICKET};
    const std::string product = price.product.value_or("");
    // Products outside the list, and a price without a product, give an empty text, so the offer
    // shows no amount.
    if (!std::ranges::count(COUNTED, product)) return {};
    return numberToString(price.amount) + " " +
           Strings::getProductPlural(product, price.amount, Strings::RU_EN_LOCALES());
}

}  // namespace

void InboxFreeGiftsListItem::initialize() {
    setMeasuredSize(scaleValue(WIDTH), scaleValue(HEIGHT));
    plate_ = addImage(*this, PLATE);
    offerPicture_ = make<ImageLoader>(plate_, "");
    addRequestParts();
    addOfferParts();
    for (const Choice& choice : CHOICES) {
        buttons_.push_back(addButton(*this, on(this, &InboxFreeGiftsListItem::onButton),
                                     Strings::getString(choice.label), choice.style, {.x = 594, .width = 165}, 150));
        centreInHeight(*buttons_.back(), scaleValue(PLATE_HEIGHT));
    }
}

void InboxFreeGiftsListItem::addRequestParts() {
    addChild(request_);
    addPiece(*request_, icon_, {.x = 12, .y = 9});
    title_ = addText<kit::Label>(*request_, "", "inbox-free-gifts-list-item-title-label-style", 96, 0, 354);
    // The style has to be applied before its format can be read. The format is kept here at full
    // size, before any title has shrunk it.
    title_->applyStyle();
    titleFormat_ = title_->properties().format;
    amount_ = addText<kit::Label>(*request_, "", "free-chips-list-item-amount-label-style", 456, 0, 128);
}

void InboxFreeGiftsListItem::addOfferParts() {
    addChild(offer_);
    offerTitle_ = addLabel(*offer_, "", "inbox-free-gifts-list-item-promo-title-label-style", {.x = 150, .y = 12}, 434);
    offerAmount_ =
        addLabel(*offer_, "", "inbox-free-gifts-list-item-promo-chips-label-style", {.x = 150, .y = 45}, 220);
    offerPoints_ = addLabel(*offer_, "", "LABEL_MULLER_BOLD_22_55E200_LEFT", {.y = 45}, 200);
}

void InboxFreeGiftsListItem::update() {
    // Both loaders are cleared whichever kind comes next, so that no picture of the previous item
    // stays on the row.
    photo_->clear();
    offerPicture_->clear();
    item_ = data().as<Ref<const InboxFreeGiftsVO>>();
    // offerPicture_ works on this same image, so a row that showed an offer needs its plain plate
    // back before it shows a request.
    plate_->setTexture(inject<AssetsProxy>()->getTexture(PLATE));
    const bool isOffer = item_->promoInboxVO != nullptr;
    offer_->setVisible(isOffer);
    request_->setVisible(!isOffer);
    // A row without an offer must carry a request, since it is dereferenced here without a check.
    isOffer ? showOffer(*item_->promoInboxVO) : showRequest(*item_->requestVO);
}

void InboxFreeGiftsListItem::showRequest(const RequestVO& request) {
    showTitle(RequestUtil::getTitle(request));
    amount_->setText(RequestUtil::getAmountText(request));
    centreInHeight(*amount_, scaleValue(PLATE_HEIGHT));
    const auto picture = RequestUtil::getPicture(request);
    icon_->setIconTexture(inject<AssetsProxy>()->getTexture(picture.textureId));
    // The mark needs both the sender's own picture and an expiry later than the server's time. For
    // other pictures the payload isn't read at all.
    icon_->setVip(picture.isSender &&
                  base::real(request.attributesVO->payload, "vipExpiration") > serverTime_->getServerTime());
    photo_->loadFromUrl(picture.url);
    // A request that can't be collected gets the help button. One that can be collected offers a
    // gift in return while canSendBack holds, and plain collecting otherwise.
    showButton(!RequestUtil::isCollectable(request) ? HELP : item_->canSendBack ? COLLECT_AND_SEND_BACK : COLLECT);
}

// Some languages need more words than the plate has room for.
void InboxFreeGiftsListItem::showTitle(const std::string& title) {
    title_->setText(title);
    // Shrinks a copy, so that the next title starts at full size again and not at the size to
    // which a long one fell.
    text::TextFormat format = *titleFormat_;
    title_->setFormat(format);
    // The height is known only after validate(), which therefore runs before the first test and
    // after each change. The size falls by one until the title fits into 76 design units or is no
    // longer above 12; a title still too tall then keeps that size.
    for (title_->validate(); title_->height() > scaleValue(TITLE_HEIGHT) && format.size > SMALLEST_TITLE;
         title_->validate()) {
        --format.size;
        title_->setFormat(format);
    }
    centreInHeight(*title_, scaleValue(PLATE_HEIGHT));
}

void InboxFreeGiftsListItem::showOffer(const PromoInboxVO& offer) {
    // The list of prices must not be empty. The mediator's setData() leaves out an offer that has
    // none.
    const PokerPriceVO& price = *offer.priceVOs.front();
    const std::string id = offer.id.value_or("");
    offerPicture_->loadFromUrl(inject<UrlFactory>()->getPromoInboxImageUrl(id));
    offerTitle_->setText(fill(Strings::getString("inbox_promo_title_" + id),
                              limit(dataModel_->firstName().value_or(""), LONGEST_NAME, "…")));
    offerAmount_->setText(amountOf(price));
    // The points stand right after the amount, so its width has to be measured first. An amount
    // 100 design units wide puts them at 150 + 100 + 14 = 264.
    offerAmount_->validate();
    offerPoints_->setText(fill(Strings::getString("buy_menu_status_points"), numberToString(price.statusPoints)));
    offerPoints_->setX(offerAmount_->x() + offerAmount_->width() + scaleValue(14));
    showButton(BUY);
    buttons_.back()->setLabel(fill(Strings::getString("promo_buy_btn"), moneyToString(price.price)));
}

void InboxFreeGiftsListItem::showButton(std::string_view event) {
    for (std::size_t i = 0; i < buttons_.size(); ++i) buttons_[i]->setVisible(CHOICES[i].event == event);
}

void InboxFreeGiftsListItem::onButton(Event& event) {
    // currentTarget is the button that carries the listener, even if the click hit something
    // inside it. Its place in buttons_ is also its place in CHOICES.
    const auto button = std::ranges::find(buttons_, event.currentTarget, &Ref<MButton>::get);
    const Choice& choice = CHOICES[button - buttons_.begin()];
    const auto& request = item_->requestVO;
    // An offer has no request, so it is tracked with an empty value in place of the item's type.
    Tracker::track(choice.tracked, "inbox_popup",
                   request ? Value::map({{"item", request->type.value_or("")}}) : Value());
    bubble(choice.event, item_);
}

}  // namespace poker
