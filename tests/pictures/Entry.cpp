// The popups on the way to a seat and after it.
#include "PopupPages.h"
#include "poker/entry/buyin/BuyinMediator.h"
#include "poker/entry/buyin/NewBuyinMediator.h"
#include "poker/entry/buyin/NewBuyinView.h"
#include "poker/entry/dash/DashPokerWelcomeMediator.h"
#include "poker/entry/dash/DashSettingsMediator.h"
#include "poker/entry/waitnexthand/WaitNextHandMediator.h"
#include "poker/table/CroupierEntity.h"
#include "poker/tournaments/result/TournamentEndMediator.h"
#include "poker/tournaments/settings/TournamentSettingsMediator.h"
#include "poker/tournaments/settings/TournamentSettingsView.h"

namespace {

using namespace poker;

// A table that waits for the user's chips.
Ref<TableEntity> start(const pictures::Setting& setting) {
    // Brings the session to a table in the order of a real entry: login, restored table, blinds,
    // then the offer to buy in. currentCroupier is read only after restoreTable, and buyinEntity
    // only after buyin.
    pictures::startWithCatalogue(setting);
    inject<DataModel>()->chips = 48200;
    const auto session = inject<PokerModel>();
    session->onLogin();
    session->restoreTable("m1", "c1");
    const auto table = session->currentCroupier()->table();
    // One info serves both messages, so the blinds and the buy-in agree about stakes, limits and
    // seats.
    const auto info = std::make_shared<ZrInfoVO>();
    info->smallBlind = 100, info->bigBlind = 200;
    info->minBuyIn = 5, info->maxBuyIn = 200;
    info->reserveTimeout = 125, info->numSeats = 9;
    ZrBlindsChangeVO blinds;
    blinds.info = info;
    table->blindsChange(blinds);
    ZrBuyinActionVO buyin;
    buyin.info = info;
    table->buyin(buyin);
    // Put off by 200 so that the popups, which the callers make right after start returns, are
    // there when the entity updates.
    loop::after(200, on(table->buyinEntity().get(), &BuyinEntity::update));
    return table;
}

// Three pages on one table: the new buy-in popup, the rebuy with its state forced by hand, and the
// older buy-in popup.
Ref<display::DisplayObject> drawBuyin(const pictures::Setting& setting) {
    start(setting);
    const auto tooPoor = make<NewRebuyMediator>(RebuyPopupParamsVO{});
    // 300 lies after the update that start has set for 200, so the forced amount and action are
    // not overwritten by it. The lambda holds the view, which keeps it alive until then.
    loop::after(300, base::later([view = std::static_pointer_cast<NewBuyinView>(tooPoor->view())] {
                    view->showAmount(1234567, false);
                    view->showAction(false);
                    view->autoRebuyCheck->setValue(true);
                }));
    return pictures::pagesOf(
        setting, {make<NewBuyinMediator>(BuyinPopupParamsVO{}), tooPoor, make<BuyinMediator>(BuyinPopupParamsVO{})});
}

Ref<display::DisplayObject> drawHint(const pictures::Setting& setting) {
    start(setting);
    const auto popup = make<NewBuyinMediator>(BuyinPopupParamsVO{});
    // Presses the second hint button as a player would, so the hint opens through the button's own
    // handler. At 100 this comes before the entity's update at 200.
    loop::after(100, base::later([view = std::static_pointer_cast<NewBuyinView>(popup->view())] {
                    view->hintButtons[1]->trigger();
                }));
    return pictures::pagesOf(setting, {popup});
}

Ref<display::DisplayObject> drawEntry(const pictures::Setting& setting) {
    const auto table = start(setting);
    // The same popup is drawn twice, once as it opens and once for nine players. The toggle of
    // this one is changed later, when the popup has been handed to pagesOf.
    const auto forNine = make<TournamentSettingsMediator>(TournamentSettingsPopupParamsVO{});
    loop::after(200, base::later([view = std::static_pointer_cast<TournamentSettingsView>(forNine->view())] {
                    view->playersToggle->setValue(9);
                }));
    // The params are plain values written here, such as 2 and 126000 for the end of a tournament,
    // so no tournament has to be played. Only the waiting popup needs the table itself.
    return pictures::pagesOf(
        setting, {make<WaitNextHandMediator>(WaitNextHandPopupParamsVO{table}),
                  make<TournamentSettingsMediator>(TournamentSettingsPopupParamsVO{}), forNine,
                  make<DashSettingsMediator>(DashSettingsPopupParamsVO{}),
                  make<DashPokerWelcomeMediator>(DashSettingsPopupParamsVO{}),
                  make<TournamentEndMediator>(TournamentEndPopupParamsVO{2, 126000}),
                  make<LeaderboardCongratulationMediator>(LeaderboardCongratulationPopupParamsVO{1, 50000})});
}

const pictures::Picture BUYIN_PICTURE{"buyin", drawBuyin}, HINT{"buyin-hint", drawHint}, ENTRY{"entry", drawEntry};

}  // namespace
