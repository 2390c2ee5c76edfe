/*
 * Builds the panel's strip, refreshes its parts from the model and the store, and turns taps into
 * popup requests. initialize() makes the parts, hooks up their taps and fills them without
 * animation; the update methods check for null parts, so they may be called earlier. The shortcuts
 * come from one table, and a single handler serves them. Taps on shortcuts, player, chips and
 * promotion are tracked before the popup is requested, while a status tap only makes the request.
 */
#include "poker/lobby/controlpanel/ControlPanelView.h"

#include "poker/core/Constants.h"
#include "poker/model/Notifications.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/PopupTypes.h"
#include "poker/toolkit/controls/ControlPanelButton.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

using Panel = ControlPanelDescription;
using View = ControlPanelView;

// Gives the table a plain function pointer for each kind of notifications. The service is looked
// up when a button is built, not when the constant table is set up.
template <class Notifications> void count(const Handler& badge) { inject<Notifications>()->addToSignal(badge); }

// One row makes one button, added in this order. The place is a pointer to a member, because the
// layout is known only at run time. A row without a count leaves the pointer null, and its badge
// gets no source.
constexpr struct {
    std::string_view style;
    ControlPanelButtonDescription Panel::*place;
    std::string_view event, popup;
    void (*count)(const Handler& badge) = nullptr;  // what its badge shows
} SHORTCUTS[] = {
    {View::FRIENDS_BUTTON_STYLE, &Panel::friendsBtn, "friends_menu_open", "friends-popup", count<FriendsNotifications>},
    {View::LEADERS_BUTTON_STYLE, &Panel::leadersBtn, "leaderboard_menu_open", "leaderboard-popup"},
    {View::INBOX_BUTTON_STYLE, &Panel::inboxBtn, "inbox_menu_open", "inbox-popup", count<InboxNotifications>},
    {View::EARN_CHIPS_BUTTON_STYLE, &Panel::earnChipsBtn, "earn_free_chips_menu_open", "free-chips"},
    {View::SETTINGS_BUTTON_STYLE, &Panel::settingsBtn, "settings_menu_open", "settings-popup"}};

}  // namespace

void ControlPanelView::show() {
    // The parent is held weakly, so the panel doesn't keep it alive; once it is gone, this does
    // nothing.
    if (const auto parent = shownIn_.lock()) parent->addChild(self(this));
}

void ControlPanelView::initialize() {
    const Panel& panel = positions_->controlPanelDescription;
    const double screenWidth = RelativePlacer::forUI().baseWidth();
    for (const ImageDescription& image : panel.images) {
        const auto bar = addAt(*this, ImageFactory::createByTextureId(image.textureId), image);
        // Only a bar narrower than the screen is stretched, and it then starts at the left edge.
        // On a base width of 1000 a bar of 800 becomes 1000 at x 0, while one of 1200 keeps its
        // size and place.
        if (bar->width() >= screenWidth) continue;
        bar->setX(0);
        bar->setWidth(screenWidth);
    }
    const Point badgePosition = positions_->type == "PHONE" ? Point{82, -3} : Point{50, 3};  // at the icon's corner
    for (const auto& shortcut : SHORTCUTS) {
        const ControlPanelButtonDescription& place = panel.*shortcut.place;
        const Handler onTap = on(this, &ControlPanelView::onShortcut).with(shortcut.event, shortcut.popup);
        const auto button = ButtonFactory::prepare(make<ControlPanelButton>(make<Badge>(), badgePosition), onTap,
                                                   place.label, shortcut.style);
        addAt(*this, button, place);
        // The count goes from the service straight to the button, without passing through the
        // panel. The check is needed, as calling a null pointer would crash.
        if (shortcut.count) shortcut.count(on(button.get(), &ControlPanelButton::updateBadgeValue));
    }
    for (const Point& line : panel.buttonsSeparator.positions)
        addAt(*this, ImageFactory::createByTextureId(panel.buttonsSeparator.imageId), line);

    add(chips_, panel.chipsInfoComponent, on(this, &ControlPanelView::onChips));
    // Player and status share one origin: both parts read their own offsets from this same
    // description.
    add(user_, panel.userInfoComponent, on(this, &ControlPanelView::onUser));
    add(status_, panel.userInfoComponent, on(this, &ControlPanelView::onStatus));
    add(promo_, panel.promoInfoComponent, on(this, &ControlPanelView::onPromo));
    // Stays hidden until update() finds a promotion.
    promo_->setVisible(false);

    // These come after the parts are made, since they skip null ones. The user info is not among
    // them, because that part fills itself in its init().
    updateChips(false);
    updateProgress(false);
    updateStatus(false);
}

// T needs a default constructor and has to raise kit::TRIGGERED. The member is set here, and from
// then on the update methods reach the part.
template <class T, class Place> void ControlPanelView::add(Ref<T>& part, const Place& place, const Handler& onTap) {
    part = addAt(*this, make<T>(), place);
    part->addEventListener(kit::TRIGGERED, onTap);
}

// What it shows.

void ControlPanelView::updateUserInfo() {
    if (user_) user_->updateUserInfo();
}
void ControlPanelView::updateChips(bool animate) {
    if (chips_) chips_->setChips(dataModel_->chips, animate);
}
void ControlPanelView::updateProgress(bool animate) {
    // The level ring also waits for the list of statuses: while that is empty, nothing is passed
    // on and the ring stays as it was.
    if (user_ && !dataModel_->statusesVOs().empty())
        user_->setProgress(dataModel_->getLevelProgress(), dataModel_->level, animate);
}
void ControlPanelView::updateStatus(bool animate) {
    if (status_ && !dataModel_->statusesVOs().empty())
        status_->setProgress(statuses_->getStatusInfoViewData(dataModel_->statusPoints), animate);
}

void ControlPanelView::update() {
    // While actual prices are awaited, the promotion stays as it was, shown or hidden, and its
    // countdown stands still.
    if (!promo_ || storeSystem_->waitingActualPrices()) return;
    const auto promo = storeSystem_->getCurrentPromoVO();
    // Switches the component as a whole; which of its two looks shows inside is up to
    // setPromoPriorityType() below.
    promo_->setVisible(promo != nullptr);
    if (!promo) return;
    promo_->setRemainingTime(storeSystem_->remaining());
    promo_->setPromoPriorityType(promo->priorityType);
}

// What a tap opens.

void ControlPanelView::onShortcut(const std::string& event, const std::string& popup) {
    Tracker::track(event, Tracker::TOP_PANEL);
    popupManager_->addRequest(popup);
}

// The part is AVATAR or LEVEL of UserInfoComponent. It goes only to the tracker; the popup gets
// the same start info for both.
void ControlPanelView::onUser(const std::string& part) {
    const Value params = Value::map({{"profile_opening_place", part}});
    Tracker::track("user_profile_menu_open", Tracker::TOP_PANEL,
                   TrackersUtils::getParamsForUserProfileMenuOpen(params, dataModel_->likes));
    popupManager_->addRequest("user-profile-popup", make<UsersProfileStartInfoVO>(dataModel_->userId().value_or(""),
                                                                                  std::string(Tracker::TOP_PANEL)));
}

void ControlPanelView::onStatus() {
    popupManager_->addRequest("status-info-popup", StatusInfoPopupParamsVO{std::string(Tracker::TOP_PANEL)});
}

void ControlPanelView::onChips() {
    const std::string reason(TrackerEventsReason::BUY_MENU_BTN_CLICK);
    Tracker::track("buy_menu_open_btn_click", Tracker::TOP_PANEL,
                   Value::map({{"reason", reason}, {"buy_menu_set", dataModel_->buyMenuSet()}}));
    popupManager_->addRequest("buy-chips-popup", BuyChipsPopupParamsVO{true, reason});
}

void ControlPanelView::onPromo() {
    const auto promo = storeSystem_->getCurrentPromoVO();
    // The promotion is asked for anew, as it may have changed since the last update(). Without
    // one, or with a type that gives no popup name, the tap is neither tracked nor answered.
    const std::string popup = promo ? promoPopupType(promo->type.value_or("")) : std::string();
    if (popup.empty()) return;
    // A promotion named "spring" gives "btn_click_spring", which goes to both the tracker and the
    // popup.
    const std::string reason = "btn_click_" + promo->name.value_or("");
    Value params = PromoUtil::getPromoTrackerParams(*promo, reason);
    params.set("popup_type", popup);
    Tracker::track("promo_popup_open_btn_click", Tracker::TOP_PANEL, params);
    // The check holds its own copy of the popup name and looks the store up itself, so it depends
    // neither on this call's locals nor on the panel.
    popupManager_->addRequest(popup, PromoPopupParamsVO{reason, false}, 0,
                              [popup] { return inject<StoreSystem>()->isOffered(popup); });
}

}  // namespace poker
