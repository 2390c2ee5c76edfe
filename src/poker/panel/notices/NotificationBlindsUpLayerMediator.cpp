/*
 * Offers the player a table with higher blinds and takes him there on a click, with a question in
 * between if the configuration wants it. The news names the proposed table; showStep looks it up,
 * show asks for the picture, and fill writes the texts once that is there. Two invitations are
 * kept apart: next_ is the one being prepared, shown_ the one on the notice, and a click acts on
 * shown_. Opening, click and answer are each reported to the tracker.
 */
#include "poker/panel/notices/NotificationBlindsUpLayerMediator.h"

#include "platform/base/Convert.h"
#include "poker/core/Constants.h"
#include "poker/core/FlashVars.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/model/records/Notices.h"
#include "poker/popups/PopupParams.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/ManagerEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// Null when there is no current table kind or its id is not known; callers have to allow for both.
Ref<const ManagerVO> currentKind() {
    const auto manager = inject<PokerModel>()->currentManager();
    return manager ? inject<Managers>()->getManagerById(manager->id) : nullptr;
}

// Half the big blind, so 10 for 20, and 0 without a kind.
double smallBlind(const Ref<const ManagerVO>& kind) { return kind ? kind->bigBlind / 2 : 0; }

// The name of a group of tables in the player's language. None for one that the game does not know.
std::optional<std::string> groupName(const Text& group) {
    const auto& groups = ManagerProfGroups::QUEUE;
    // A missing group is looked up as an empty name.
    const auto found = std::ranges::find(groups, group.value_or(""));
    if (found == std::end(groups)) return std::nullopt;
    // The place in QUEUE is also the place in the localized list, so the two must keep the same
    // order.
    return Strings::getStringAt(keys::HOLDEM_TABLES_PROF_GROUPS, static_cast<std::size_t>(found - groups));
}

// Outlives the notice and its screen: the player may answer when both are gone.
void ask(const ManagerVO& kind, const std::function<void()>& enter) {
    const auto blinds = numbersToOneSmartFormat({kind.bigBlind / 2, kind.bigBlind}, 7);
    // Shared by both callbacks. It starts as a refusal, so closing the dialog in any way other
    // than by yes is reported as "reject".
    const auto answer = std::make_shared<std::string>("reject");
    DialogMessageBoxPopupParamsVO params;
    params.yesText = Strings::getString(keys::RAISE_BLINDS_DIAlOG_YES);
    params.noText = Strings::getString(keys::RAISE_BLINDS_DIAlOG_NO);
    params.messageText = poker::fill(Strings::getString(keys::RAISE_BLINDS_DIAlOG_MESSAGE), blinds[0], blinds[1]);
    // Has to run before closeFunction for "accept" to be reported. It holds enter and the answer
    // by value and nothing of the mediator.
    params.yesFunction = base::later([enter, answer] {
        enter();
        *answer = "accept";
    });
    params.closeFunction = base::later([answer] {
        // The blind is looked up when the dialog closes, not when the question was put.
        Tracker::track("manager_change_confirmation", "",
                       Value::map({{"confirmation", *answer}, {"blind_value", smallBlind(currentKind())}}));
    });
    inject<PopupManager>()->openPopup("dialog-message-box-popup", params);
}

}  // namespace

void NotificationBlindsUpLayerMediator::init() {
    // The view's click bubbles, so it can be heard at the layer.
    layer_->addEventListener(NotificationBlindsUpView::CLICK_EVENT,
                             on(this, &NotificationBlindsUpLayerMediator::onClick));
    EventPubMediator::init();
}

void NotificationBlindsUpLayerMediator::showStep() {
    const auto manager = base::text(pub_->userData, "manager");
    next_ = {pub_, inject<Managers>()->getManagerById(manager.value_or(""))};
    // Past this point next_ has a kind, and show, fill, onClick and trackerParams use it without
    // asking.
    if (next_.kind) EventPubMediator::showStep();  // else there is no such table
}

void NotificationBlindsUpLayerMediator::show() {
    Tracker::track("managers_change_hint_popup_open", "", trackerParams(next_));
    // The invitation is bound to the callback and not read from next_ in fill, since newer news
    // may have replaced next_ by the time the picture arrives.
    layer_->showNotification(urlFactory_->getNotificationEventImageUrl(pub_->image.value_or("")),
                             on(this, &NotificationBlindsUpLayerMediator::fill).with(next_),
                             {.ticks = inject<FlashVars>()->number("blinds_up_hint_timeout", 5)});
}

void NotificationBlindsUpLayerMediator::fill(const Ref<Picture>& picture, const Invitation& invitation) {
    // From here on a click means this invitation, whatever is prepared next.
    shown_ = invitation;
    const std::string name = limit(dataModel_->firstName().value_or(""), 9, "…");
    const std::string title = poker::fill(Strings::getString(keys::RAISE_BLINDS_TITLE), name);
    const auto group = groupName(invitation.kind->profGroup);
    // An invitation to the next group needs the group's name for its text. With style 8 and an
    // unknown group it is shown like style 7, with title and general text.
    if (group && invitation.pub->style == NotificationBlindsUpView::NEXT_GROUP) {
        const std::string text = Strings::getString(keys::RAISE_BLINDS_CHANGE_GROUP_TEXT);
        notice_->setData(title, poker::fill(text, name, *group), picture, NotificationBlindsUpView::NEXT_GROUP);
    } else {
        notice_->setData(title, Strings::getString(keys::RAISE_BLINDS_TEXT), picture,
                         NotificationBlindsUpView::HIGHER_BLINDS);
    }
}

void NotificationBlindsUpLayerMediator::onClick() {
    // Reported before the notice is hidden and before the player moves, so that the timeout and
    // the current table are still those of the click.
    Tracker::track("managers_change_hint_popup_btn_click", "",
                   trackerParams(shown_).set("decision_second", layer_->hideTimeout()));
    // Everything needed to enter is taken now, because the answer may come after this mediator and
    // its notice are gone. For the same reason the model is injected again inside and not reached
    // through the member.
    const auto enter = [id = shown_.kind->id.value_or(""), buyIn = base::real(shown_.pub->userData, "buyin"),
                        autoRebuy = pokerModel_->tableSettings.autoRebuy] {
        inject<PokerModel>()->enterToHoldemTable(id, buyIn, autoRebuy);
    };
    if (inject<FlashVars>()->getBoolean("blinds_up_hint_show_question")) ask(*shown_.kind, enter);
    else enter();
    layer_->hideNotification();
    inject<UpdateControlPanelController>()->setCanUpdateChips(true);
}

// Sets the table the player is at now beside the proposed one. Chips, stack and last win come from
// the news, the rest from the models at the time of the call. Without a current table it reports 0
// players, blind 0, an empty id and normal speed.
Value NotificationBlindsUpLayerMediator::trackerParams(const Invitation& invitation) {
    const auto now = currentKind();
    const auto table = inject<IGameScreen>()->table();
    const Value& sent = invitation.pub->userData;
    return Value::map({{"total_chips", sent["chips"]},
                       {"players_count", table ? table->players.size() : 0},
                       {"game_speed", now && now->actionTimeout == Managers::SMALL_TIMEOUT ? "fast" : "normal"},
                       {"blind_value", smallBlind(now)},
                       {"last_win_amount", sent["last_win_amount"]},
                       {"stack", sent["stack"]},
                       {"manager", now ? now->id.value_or("") : ""},
                       {"proposed_manager", invitation.kind->id.value_or("")},
                       {"proposed_blind_value", smallBlind(invitation.kind)}});
}

}  // namespace poker
