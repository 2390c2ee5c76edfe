/*
 * Builds a window with two columns of buttons, a text about storage and table, and fields for ids
 * and cards. A button does not call its method directly: action binds the method to run, which
 * takes the focus from the fields and asks DebugTools whether this account may use the tools. The
 * methods then inject the service they need at that moment, so the panel can be built before the
 * game is wired. What they find out goes to native alerts, popups or the log, and update rewrites
 * the text.
 */
#include "poker/app/debug/DebugPanel.h"

#include <fmt/format.h>

#include "platform/base/Texts.h"
#include "platform/display/Screen.h"
#include "poker/app/LocalPushService.h"
#include "poker/app/debug/DebugTools.h"
#include "poker/app/debug/SelfTests.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/core/files/IFileStreamManager.h"
#include "poker/core/files/IVeltoStorage.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/kinds/Invitation.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

namespace {

// SMALL: the size of a text.
constexpr double PANEL_COLUMN = 250, INFO_HEIGHT = 76, SECOND_COLUMN = (PANEL_COLUMN - 10) / 2, SMALL = 8;

// Writes a map with one entry on each line, one space deeper per level; anything else, and an
// empty map, stays in its plain form. The indent carries the line break itself: for {"a":{"b":1}}
// the inner call gets a break and one space, so "a" stands after one space and "b" after two.
std::string indented(const Value& value, const std::string& indent = "\n") {
    if (!value.isMap() || value.size() == 0) return value.write();
    std::string result;
    for (const auto& [key, item] : value.entries())
        result +=
            (result.empty() ? "{" : ",") + indent + " " + Value(key).write() + ": " + indented(item, indent + " ");
    return result + indent + "}";
}

std::string section(std::string_view title, std::string_view content) {
    return base::upperCase(title) + "\n" + std::string(40, '-') + "\n" + std::string(content);
}

// Returns before the player has answered; the action runs later, and on Yes only.
void confirm(const Handler& action) { NativeAlert::show("Are you sure?", "", "No", {}, "Yes", action); }

}  // namespace

void DebugPanel::init() {
    PlainWindow::init();
    // The views kept in fields are made before the columns, which take them as finished children.
    info_ = label("", format(8), PANEL_COLUMN - 12);
    infoTextArea_ = make<kit::ScrollContainer>();
    infoTextArea_->applyStyle();
    infoTextArea_->setWidth(PANEL_COLUMN * unit());
    infoTextArea_->setHeight(INFO_HEIGHT * unit());
    infoTextArea_->addChild(info_);
    managerId_ = input("", 68), croupierId_ = input("", 68), cards_ = input("", SECOND_COLUMN);
    const auto plain = format(TEXT);
    const auto first = column(
        {row({action("Clean up Data", &DebugPanel::cleanUpData), action("Clean up Files", &DebugPanel::cleanUpFiles)}),
         row({action("Send Report", &DebugPanel::sendReport), action("Send Request", &DebugPanel::sendRequest)}),
         infoTextArea_, row({label("Manager", plain), managerId_, label("Croupier", plain), croupierId_}, 6),
         action("Go to table", &DebugPanel::goToTable),
         row({action("Show Status Get Popup", &DebugPanel::showStatusGet),
              action("Show Status Info Popup", &DebugPanel::showStatusInfo)})});
    const auto second =
        column({label("Combinations", format(TEXT, GOLD, true)), cards_,
                action("Find the combination", &DebugPanel::findCombination),
                action("Lose the GPU context", &DebugPanel::loseContext), action("Test hands", &DebugPanel::testHands),
                action("Test pocket cards", &DebugPanel::testPockets)});
    // Writes into info_, so it cannot come before the label is made.
    update();
    const auto both = row({first, second}, 2 * GAP);
    both->setLayout({.kind = kit::Layout::HORIZONTAL, .gap = 2 * GAP * unit()});
    show("Control panel", both);
}

Ref<kit::Button> DebugPanel::action(const char* name, Action action) {
    // The method travels as an argument of run, so a button made here cannot get round the check
    // there.
    const auto result = button(name, on(this, &DebugPanel::run).with(action), SMALL);
    result->setWidth((PANEL_COLUMN - GAP) / 2 * unit());
    return result;
}

// After a restart the panel is there before anybody has signed in.
void DebugPanel::run(Action action) {
    for (const auto& written : {managerId_, croupierId_, cards_})
        written->clearFocus();  // or keys would only write there
    // Asked at each press and not when the panel is built, so that the answer fits whoever is
    // signed in now.
    if (DebugTools::isForThisUser()) (this->*action)();
}

void DebugPanel::update() {
    // The text is a snapshot and does not follow the storage or the table. Whoever changes what it
    // tells has to call update again, as clearStorage does.
    std::string text = section("storage", indented(StorageUtil::getStorageData(*inject<IVeltoStorage>())));
    const Injector& injector = *Injector::current();
    // Without the game's wiring there is no PokerModel to ask for, and without a croupier no
    // table; in both cases the section is left out.
    if (const auto croupier = injector.has<PokerModel>() ? inject<PokerModel>()->currentCroupier() : nullptr)
        text +=
            "\n\n" + section("table", fmt::format("manager: {}\ncroupier: {}", croupier->manager(), croupier->id()));
    info_->setText(text);
}

void DebugPanel::cleanUpData() { confirm(on(this, &DebugPanel::clearStorage)); }
void DebugPanel::clearStorage() {
    inject<IVeltoStorage>()->clear();
    // Otherwise the panel would go on showing what has just been deleted.
    update();
}
void DebugPanel::cleanUpFiles() { confirm(on(this, &DebugPanel::clearFiles)); }
// The text of the panel tells nothing about files, so no update follows.
void DebugPanel::clearFiles() { inject<IFileStreamManager>()->deleteCache(); }

void DebugPanel::sendReport() {
    const auto report = make<FullErrorReport>();
    // The report needs an error to tell about, and this one is made for the test: nothing has
    // failed.
    report->setDefaultInfo(make<NewErrorInTestingProcess>());
    ErrorsLogger::showErrorReport(report, true);
}

// Despite its name it plans local notifications, one for each text.
void DebugPanel::sendRequest() {
    constexpr double FIRST = 20, STEP = 15;  // seconds
    constexpr int FIRST_ID = 10;
    static constexpr const char* TEXTS[] = {"push_install_24_text_1", "push_install_24_text_2",
                                            "push_install_24_text_3", "push_install_48_text_1",
                                            "push_install_48_text_2", "push_install_48_text_3"};
    const auto reminders = inject<LocalPushService>();
    // Read once, so that the times keep their distance: the six come 20, 35, 50, 65, 80 and 95
    // seconds after this moment, with the ids 10 to 15.
    const double now = inject<IServerTimeModel>()->getServerTime();
    for (int i = 0; i < static_cast<int>(std::size(TEXTS)); ++i) {
        const double time = now + FIRST + STEP * i;
        inject<ILoggerService>()->logch("sendRequest", TEXTS[i], time, FIRST_ID + i);
        reminders->sendNotification(TEXTS[i], time, FIRST_ID + i);
    }
}

void DebugPanel::goToTable() {
    const std::string &manager = managerId_->text(), &croupier = croupierId_->text();
    // The manager has to be known to the model. Of the croupier it is checked only that something
    // was written, and the rest is left to the answer of the server.
    if (!inject<PokerModel>()->findManagerInfoById(manager))
        return NativeAlert::show("Uncorrect manager id", "Manager id = " + manager + " is uncorrect");
    if (croupier.empty()) return NativeAlert::show("Uncorrect croupier id", "Croupier id don't be empty");
    // The ids go along with the callback, so onSeat works with those that were sent even if the
    // fields have been changed meanwhile.
    inject<ServerConnector>()->cheatSitin(manager, croupier,
                                          {.callback = on(this, &DebugPanel::onSeat).with(manager, croupier)});
}

void DebugPanel::onSeat(Value answer, std::string manager, std::string croupier) {
    // Only a success that is true leads to the table. Any other answer, also one without that
    // field, ends here without a message.
    if (!(answer["success"] == Value(true))) return;
    // Builds an invitation by hand, so that the way to the table is the one of an accepted
    // invitation and needs no code of its own.
    const auto table = std::make_shared<ZrInvitePubActionVO>();
    table->manager = manager, table->croupier = croupier, table->croupiers_user = 0;
    const auto session = inject<PokerModel>();
    session->acceptInvitation(make<Invitation>(*session, table));
}

void DebugPanel::showStatusGet() {
    // The parameters are fixed samples, so the popup can be looked at without reaching a status.
    inject<PopupManager>()->openPopup("status-get-popup", StatusGetPopupParamsVO{true, "first_status"});
}
void DebugPanel::showStatusInfo() {
    inject<PopupManager>()->openPopup("status-info-popup", StatusInfoPopupParamsVO{"debug"});
}

void DebugPanel::findCombination() {
    // The cards are expected with commas between them and without spaces, as nothing is trimmed
    // here.
    const Cards cards = base::split(cards_->text(), ",");
    // The first call names the combination and the second picks the cards that form it; a null
    // result means there is none.
    const auto found = PokerCombinationCalculator().run(PokerCombinationCalculator::findCombinationId(cards), cards);
    if (!found) return NativeAlert::show("No combination", "These cards form no hand.");
    NativeAlert::show(found->text, base::join(found->cards, ","));
}

void DebugPanel::loseContext() {
    // There may be no context at this moment, and then there is nothing to lose.
    if (const auto& context = display::Screen::current().context()) context->loseContext();
}

// Returns at once while the cases go on one after another by packets and timers; testPockets is
// done when it returns. Both write their results to the log.
void DebugPanel::testHands() { inject<TestsService>()->startErlangTest(); }
void DebugPanel::testPockets() { inject<TestsServiceForPreflop>()->startErlangTest(); }

}  // namespace poker
