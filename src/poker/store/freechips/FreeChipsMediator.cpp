/*
 * Runs the free chips popup as a loop: it asks the server for the tasks, and the reply makes
 * refresh() rebuild the list from the data model. Pressing a row's button calls the method that
 * TASKS names for it, which may log in, open an address or send a request. The tasks are asked for
 * again when the game becomes active and when the login popup goes away. Requests whose reply
 * should redraw the list go through waitFor(), which holds on to one at a time.
 */
#include "poker/store/freechips/FreeChipsMediator.h"

#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/net/Address.h"
#include "poker/core/sound/Sounds.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view PLACE = "free_chips_popup";

bool openAddress(const std::string& address) { return device::Application::current().openAddress(address); }

void trackBonus(std::string_view place, double amount, std::string_view type) {
    Tracker::track("get_bonus", place,
                   Value::map({{"btn_type", "Collect"}, {"bonus_chips_amount", amount}, {"type", type}}));
}

}  // namespace

// Ties a task's id to its picture, the key of its title, its name in the analytics and the method
// that starts it.
struct FreeChipsMediator::Task {
    std::string_view id, icon, title, trackingType;
    void (FreeChipsMediator::*start)();
};

// The order here is the order of the rows. A new task needs an entry here, since refresh() shows
// none that the table lacks.
const FreeChipsMediator::Task FreeChipsMediator::TASKS[] = {
    {FreeChipsId::FB, "popups/earn-free-chips/list-item/icons/facebook", "free_chips_fb_item", "fb_connect",
     &FreeChipsMediator::connect},
    {FreeChipsId::LIKE, "popups/earn-free-chips/list-item/icons/like", "free_chips_like_item", "like_us",
     &FreeChipsMediator::like},
    {FreeChipsId::FRIENDS, "popups/earn-free-chips/list-item/icons/friends", "free_chips_friends_item",
     "invite_friends", &FreeChipsMediator::inviteFriends},
    {FreeChipsId::EMAIL, "popups/earn-free-chips/list-item/icons/email", "free_chips_email_item", "send_email",
     &FreeChipsMediator::sendEmail},
    {FreeChipsId::RATE, "popups/earn-free-chips/list-item/icons/rate", "free_chips_rate_item", "rate_us",
     &FreeChipsMediator::rate},
};

void FreeChipsMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(FreeChipsListItem::GET, on(this, &FreeChipsMediator::onGet));
    view_->addEventListener(FreeChipsView::COLLECT, on(this, &FreeChipsMediator::onCollect));
    view_->setWaitingAnimation(true);
    askForTasks();
    loginManager_->addEventListener(MobileLoginEventType::SUCCESS_LOGIN, on(this, &FreeChipsMediator::onLogin));
    // He may have done a task outside the game.
    device::Application::current().addEventListener(device::ACTIVATE, on(this, &FreeChipsMediator::askForTasks));
    Tracker::track("free_chips_open", PLACE);
}

// The list.

void FreeChipsMediator::askForTasks() { waitFor(serverConnector_->freeChips_getAllItemUser(refreshes())); }

// Only the answer to the latest request counts.
void FreeChipsMediator::waitFor(RequestId request) {
    // The new id is stored and the old one dropped in one step: with 5 pending and 8 coming in,
    // request_ becomes 8 and the response to 5 is cleared. The first call passes the initial 0.
    serverConnector_->clearResponse(std::exchange(request_, request));
}

void FreeChipsMediator::refresh() {
    // A reply can arrive before the view has built its controls; the refresh is then put off until
    // they exist.
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &FreeChipsMediator::refresh));
    view_->stopWaiting(300);
    const auto& collectAll = dataModel_->collectAllVO();
    if (!collectAll) return;
    std::vector<FreeChipsOptionVO> options;
    double completed = 0;
    for (const Task& task : TASKS) {
        const auto state = dataModel_->getFreeChipsVO(task.id);
        // A task that the data model does not hold gets no row, and rating also needs its flag.
        // Neither counts towards the progress below.
        if (!state || (task.id == FreeChipsId::RATE && !flashVars_->getBoolean("show_rate_us_in_earn_chips"))) continue;
        options.push_back({state, task.icon, Strings::getString(task.title)});
        completed += state->complete;
    }
    // The share is taken of the rows shown: 1 complete out of 4 gives 0.25. An empty list gives 0
    // and avoids a division by zero.
    view_->update(options, options.empty() ? 0 : completed / static_cast<double>(options.size()), *collectAll);
}

// The tasks.

void FreeChipsMediator::onGet(const FreeChipsOptionVO& option) {
    // The row carries no pointer to its table entry, so the entry is found again by the type of
    // its task.
    const auto task = std::ranges::find(TASKS, *option.freeChipsVO->type, &Task::id);
    (this->*task->start)();
    trackBonus("free_chips_vks_popup", option.freeChipsVO->amount, task->trackingType);
}

// A login that succeeds comes back through onLogin().
void FreeChipsMediator::connect() { loginManager_->login(); }

void FreeChipsMediator::like() {
    // A guest is sent to log in instead, and the task is not reported as done.
    if (dataModel_->guest) return connect();
    openAddress(flashVars_->text("fan_page"));
    // Sent without a callback, so this request does not redraw the list. The new state is fetched
    // when the player returns and the game becomes active.
    serverConnector_->freeChips_completeItem(std::string(FreeChipsId::LIKE));
}

void FreeChipsMediator::inviteFriends() {
    // No popup may come back, and then there is nothing to wait for. Otherwise its removal,
    // whatever the player chose, brings a new request for the tasks.
    if (const auto popup = popupManager_->openNeedFbLoginPopup("invite-fb-friends"))
        popup->addEventListener(Popup::REMOVED, on(this, &FreeChipsMediator::askForTasks));
}

void FreeChipsMediator::sendEmail() {
    const std::string body = base::replaceAll(Strings::getString("email_body"), "\n", "\r\n");  // as in a mail
    // Both texts are encoded because a bare & or # in them would end the field early.
    openAddress("mailto:?subject=" + net::percentEncode(Strings::getString("email_subject")) +
                "&body=" + net::percentEncode(body));
    waitFor(serverConnector_->freeChips_completeItem(std::string(FreeChipsId::EMAIL), refreshes()));
}

void FreeChipsMediator::rate() {
    // With a zero id nothing new is waited for, and the request before it stays the current one.
    if (const RequestId rating = rateUsService_->rate(refreshes())) waitFor(rating);
}

void FreeChipsMediator::onCollect() {
    trackBonus(PLACE, dataModel_->collectAllVO()->amount, "all_tasks_bonus");
    Tracker::track("free_chips_collect_btn_click", PLACE);
    waitFor(serverConnector_->freeChips_collectAll(refreshes()));
    soundManager_->play(Sounds::ZRPOKER_BUY_SCRAB_COINS);
}

// Another account has other tasks.
void FreeChipsMediator::onLogin() {
    const auto task = dataModel_->getFreeChipsVO(FreeChipsId::FB);
    // The popup is left alone only if the login task is listed and already complete.
    if (!task || !task->complete) hideNotify();
}

}  // namespace poker
