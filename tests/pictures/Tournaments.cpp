// The popups of bracelet tournaments, and what lies over a tournament table until it begins.
#include "PopupPages.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/tournaments/BraceletTournamentGetPopup.h"
#include "poker/tournaments/BraceletTournamentsInfoPopup.h"
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetMediator.h"
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetView.h"
#include "poker/tournaments/result/BraceletTournamentResult1stR1.h"
#include "poker/tournaments/result/BraceletTournamentResult1stR2.h"
#include "poker/tournaments/waiting/WaitingStartTournamentMediator.h"

namespace {

using namespace poker;

// Only the views go onto the screen, so the mediators are kept here to outlive the function that
// draws them. Nothing in these functions empties the list.
std::vector<Ref<PopupMediator>> shown;  // beside those that stand on pages

// Must run before cabinet and result, which look up their tournaments in the model. The chips are
// set after the login, so that this amount is the one that stays.
void start(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    inject<PokerModel>()->onLogin();
    inject<DataModel>()->chips = 60000;
}

// The catalogue's levels, with a free round at one and a ticket at another one.
Ref<PopupMediator> cabinet(double chips, int freeLevel, int ticketLevel) {
    const auto popup = make<BraceletTournamentsCabinetMediator>(BraceletTournamentSettingsPopupParamsVO{});
    BraceletTournamentsCabinetViewData data{{}, 4, chips};
    const auto catalogue = inject<PokerModel>()->tableOfBraceletManagers();
    for (const auto& round1 : catalogue->managersOfRound(1)) {
        BuyInTournamentInfo level;
        level.round1 = round1;
        level.round2 = catalogue->getManagerVO(2, round1->tournamentLevel);
        level.ticket = inject<DataModel>()->getPriceVO(level.round2->ticketProductId);
        level.canStartRound0 = round1->tournamentLevel == freeLevel;
        level.canStartRound2 = round1->tournamentLevel == ticketLevel;
        level.statusId = "bronze";
        data.buyInTournamentInfoList.push_back(level);
    }
    const auto view = std::static_pointer_cast<BraceletTournamentsCabinetView>(popup->view());
    // The data follow a little later, from the loop. By then this function has returned, so the
    // lambda holds the view and the data by value.
    loop::after(100, base::later([view, data] { view->setBraceletTournamentsCabinetViewData(data); }));
    return popup;
}

Ref<display::DisplayObject> drawCabinet(const pictures::Setting& setting) {
    // Three states of the same popup: few chips with a free round at level 1, few chips with a
    // ticket at level 3, and 60000 chips with neither. The page of information comes last.
    start(setting);
    return pictures::pagesOf(setting, {cabinet(500, 1, 0), cabinet(500, 0, 3), cabinet(60000, 0, 0),
                                       make<BraceletTournamentsInfoMediator>()});
}

// The same id goes into the message about the end and into the search of the catalogue, so both
// speak of one tournament. The gold bars are the same for all results.
BraceletTournamentResultPopupParamsVO result(std::string_view manager, int place, double chips) {
    const auto end = std::make_shared<ZrBraceletTournamentEndVO>();
    end->place = place, end->gotChips = chips, end->manager = manager;
    end->gotGoldBars = 3, end->remainingGoldBars = 7;
    return {inject<PokerModel>()->tableOfBraceletManagers()->findById(manager), end};
}

Ref<display::DisplayObject> drawResults(const pictures::Setting& setting) {
    start(setting);
    // Winning round 1 and winning round 2 have popups of their own. The other places share one,
    // shown with a prize for the second and without chips for the third and fourth.
    return pictures::pagesOf(setting, {make<BraceletTournamentResult1stR1Mediator>(result("br1_r1", 1, 20000)),
                                       make<BraceletTournamentResult1stR2Mediator>(result("br3_r2", 1, 2000000)),
                                       make<BraceletTournamentResultMediator>(result("br1_r2", 2, 45000)),
                                       make<BraceletTournamentResultMediator>(result("br1_r1", 3, 0)),
                                       make<BraceletTournamentResultMediator>(result("br1_r1", 4, 0))});
}

Ref<display::DisplayObject> drawWaiting(const pictures::Setting& setting) {
    start(setting);
    const auto session = inject<PokerModel>();
    const auto screen = make<display::Container>();
    int place = 0;
    // Two bracelet tournaments and two of another kind, one in each quarter of the screen.
    for (const char* manager : {"br1_r1", "br3_r2", "sng_9_1000", "sng_5_1000"}) {
        // Each turn makes another table the current one, so its mediator is made at once, before
        // the next turn replaces it.
        session->restoreTable(manager, "c1");
        shown.push_back(make<WaitingStartTournamentMediator>(session->currentCroupier()->table()));
        const auto view = shown.back()->view();
        // The remainder picks the column and the quotient the row: place 2 stands at 0.25 of the
        // width and 0.75 of the height.
        view->setX(setting.width * (place % 2 ? 0.75 : 0.25)), view->setY(setting.height * (place / 2 ? 0.75 : 0.25));
        screen->addChild(view);
        ++place;
    }
    return screen;
}

Ref<display::DisplayObject> drawWon(const pictures::Setting& setting) {
    start(setting);
    inject<DataModel>()->bracelets = 3;
    const PopupOpening opening{"", {}, make<clips::Bundle>()};
    opening.clips->convert(*inject<AssetsProxy>()->assetManager().bytes("get-bracelet-ani"));
    // The popup is made only after the animation has at least one timeline, because it gets its
    // clips through this opening.
    loop::Loop::current().runUntil([&] { return opening.clips->numTimelines() > 0; });
    shown.push_back(make<BraceletTournamentGetMediator>(opening));
    const auto view = shown.back()->view();
    view->setX(setting.width / 2), view->setY(setting.height / 2);
    // Put off until the loop runs again, when the popup has had time to build its clips. The view
    // is held by the lambda, and each clip below it is sent to the same frame, so none is caught
    // at its start.
    loop::after(10, base::later([view] {  // all of it can be seen
                    for (const auto& part : dynamic_cast<display::Container&>(*view).descendants())
                        if (const auto clip = std::dynamic_pointer_cast<clips::Clip>(part)) clip->goTo(60);
                }));
    const auto screen = make<display::Container>();
    // A black ground as large as the screen, added before the view so that it lies behind it.
    screen->addChild(make<display::Quad>(setting.width, setting.height, 0x000000));
    screen->addChild(view);
    return screen;
}

// The functions are only handed over here and not called. Each starts the game itself, so none
// relies on another having run.
const pictures::Picture CABINET{"bracelet-cabinet", drawCabinet}, WAITING{"tournament-waiting", drawWaiting},
    RESULTS{"tournament-results", drawResults}, WON{"bracelet-won", drawWon};

}  // namespace
