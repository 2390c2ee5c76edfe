/*
 * Decides what the waiting popup at a tournament table shows and keeps its number of missing
 * players current. makeView() takes the current record from PokerModel and turns it into display
 * data, by braceletRound() or sitAndGo() depending on the table. The view gets that data once,
 * when it is made. Afterwards only the player count changes, through refreshPlayers(), which
 * initialize() ties to the table's events.
 */
#include "poker/tournaments/waiting/WaitingStartTournamentMediator.h"

#include "poker/strings/Strings.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/TableEvents.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tournaments/TournamentUtil.h"

namespace poker {

namespace {

constexpr std::string_view PLACE_TEXTS[] = {"bracelet_tournament_place_1", "bracelet_tournament_place_2",
                                            "bracelet_tournament_place_3"};

// Places count from 1 here, as in prizeOf().
std::string chipsOf(const BraceletManagerVO& round, std::size_t place) {
    return numberToShortString(TournamentUtil::prizeOf(round, place).chips);
}

// Only the winner of the first round gets something; it leads into the second one.
WaitingStartTournamentData braceletRound(const Ref<const BraceletManagerVO>& round) {
    // Without a record this is false, so the popup gets the look of the first round and an empty
    // list of prizes.
    const bool isSecond = round && round->round == 2;
    WaitingStartTournamentData data{.background = "popups/waiting_start_bracelet_tournament/bg_hint",
                                    .plate = isSecond ? "popups/waiting_start_bracelet_tournament/place_round_02"
                                                      : "popups/waiting_start_bracelet_tournament/place_round_01",
                                    .title = isSecond ? "WAITING_START_ROUND_2_BRACELETS_TOURNAMENT_HEADER"
                                                      : "WAITING_START_ROUND_1_BRACELETS_TOURNAMENT_HEADER",
                                    .titleStyle = "TITLE_LABEL_STYLE",
                                    .titleY = 18};
    if (!round) return data;
    // Takes a place from 1 on and subtracts 1 for the table of captions. x and width are in design
    // units, counted from the left edge of the prizes.
    const auto add = [&](std::size_t place, const std::string& amount, double x, double width) {
        data.prizes.push_back(
            {PLACE_TEXTS[place - 1], "PLACE_LABEL_STYLE", "PLACE_AWARDS_LABEL_STYLE", amount, x, width});
    };
    if (!isSecond) {
        // A single prize takes the whole width of 350, which also leaves room for the words about
        // the second round.
        add(1, chipsOf(*round, 1) + Strings::getString("bracelet_tournament_free_round_2"), 0, 350);
        return data;
    }
    const int bars = TournamentUtil::prizeOf(*round, 1).goldBars;
    // The gold bars are mentioned only if there are some, so a prize of chips alone has no
    // trailing plus. The three cells span 10 to 150, 160 to 245 and 255 to 340.
    add(1, chipsOf(*round, 1) + (bars ? " + " + Strings::getBarsPlural(bars) : ""), 10, 140);
    add(2, chipsOf(*round, 2), 160, 85);
    add(3, chipsOf(*round, 3), 255, 85);
    return data;
}

// Each place has its own metal.
WaitingStartTournamentData sitAndGo(const Ref<const SngManagerVO>& kind) {
    static constexpr std::pair<std::string_view, std::string_view> STYLES[] = {
        {"WAITING_START_SNG_TOURNAMENT_VIEW_PLACE_1_LABEL_STYLE",
         "WAITING_START_SNG_TOURNAMENT_VIEW_1_PLACE_AWARDS_LABEL_STYLE"},
        {"WAITING_START_SNG_TOURNAMENT_VIEW_PLACE_2_LABEL_STYLE",
         "WAITING_START_SNG_TOURNAMENT_VIEW_PLACE_2_AWARDS_LABEL_STYLE"},
        {"WAITING_START_SNG_TOURNAMENT_VIEW_PLACE_3_LABEL_STYLE",
         "WAITING_START_SNG_TOURNAMENT_VIEW_PLACE_3_AWARDS_LABEL_STYLE"}};
    // Nine seats pay three places and any other number pays two. A missing record counts as the
    // smaller kind.
    const bool isLarge = kind && kind->numberOfSeats == 9;
    const std::size_t places = isLarge ? 3 : 2;
    // The cells adjoin and fill nearly the same width either way: 3 * 114 = 342 and 2 * 164 = 328.
    const double width = isLarge ? 114 : 164;
    WaitingStartTournamentData data{
        .background = isLarge ? "popups/waiting_start_sng_tournament/bg" : "popups/waiting_start_sng_tournament/bg-02",
        .title = "WAITING_START_SNG_TOURNAMENT_HEADER",
        .titleStyle = "WAITING_START_SNG_TOURNAMENT_VIEW_TITLE_LABEL_STYLE",
        .titleY = 21};
    // Testing kind in the condition skips the loop when there is no record; the title and
    // background still appear.
    for (std::size_t i = 0; kind && i < places; ++i) {
        // A place without a share in the record is shown with 0 instead of reading past the end of
        // the list.
        const double percent = i < kind->prizeOnLeave.size() ? kind->prizeOnLeave[i] : 0;
        // The share is a percentage: 30 of a bank of 5000 gives 1500.
        data.prizes.push_back({PLACE_TEXTS[i], STYLES[i].first, STYLES[i].second,
                               numberToShortString(percent * kind->bank / 100), static_cast<double>(i) * width, width});
    }
    return data;
}

}  // namespace

Ref<WaitingStartTournamentView> WaitingStartTournamentMediator::makeView() {
    const auto model = inject<PokerModel>();
    // The table decides which record is read, so the matching one should be in the model before
    // the popup is made.
    return make<WaitingStartTournamentView>(table_->isBraceletTournamentPoker()
                                                ? braceletRound(model->currentBraceletManagerVO)
                                                : sitAndGo(model->currentSngManagerVO));
}

void WaitingStartTournamentMediator::initialize() {
    PopupOf::initialize();
    using namespace TableToViewEvent;
    // These events can change who takes part. They share one handler that counts anew, so their
    // order and repetitions do not matter.
    for (const std::string_view event : {START, STATE, SITIN, FREE_SEAT, LEAVE})
        table_->addEventListener(event, on(this, &WaitingStartTournamentMediator::refreshPlayers));
    // Players who already sit at the table raise no further event, so the first count is taken
    // here.
    refreshPlayers();
}

void WaitingStartTournamentMediator::refreshPlayers() {
    // Both sizes become int before the subtraction, as an unsigned result would wrap to a huge
    // number if participants outnumbered seats. Nine seats and six participants give 3.
    view_->setPlayers(static_cast<int>(table_->numSits()) - static_cast<int>(table_->participants().size()));
}

}  // namespace poker
