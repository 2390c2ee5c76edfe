// The leaderboard, the statuses and the VIP club, each popup on a screen of its own.
#include "PopupPages.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/Context.h"
#include "poker/leaderboard/LeaderboardMediator.h"
#include "poker/status/StatusInfoMediator.h"
#include "poker/table/kinds/Managers.h"
#include "poker/vip/VipClubCabinetMediator.h"
#include "poker/vip/VipClubPromoMediator.h"

namespace {

using namespace poker;

// Builds a row in the shape parseLeaderboard reads. The place picks the person, modulo five: place
// 1 is Jo, and place 5 wraps round to the first name.
Value rowOf(int place, const Value& rating) {
    constexpr const char* NAMES[] = {"Maximiliane Schwarzenegger", "Jo", "Ann", "Theodora", "Иннокентий"};
    constexpr const char* FACES[] = {"face_lilly", "face_wild", "luxury_boss", "face_sage", "face_piper"};
    const auto who = static_cast<std::size_t>(place) % std::size(NAMES);
    // The places from 7 on are blown up, 7 to 140000 and 8 to 160000, to get wide numbers into a
    // short list. The id in the payload keeps the plain number.
    return Value::map({{"place", place < 7 ? place : place * 20000},
                       {"rating", rating},
                       {"payload", Value::map({{"id", place},
                                               {"first_name", NAMES[who]},
                                               {"photo", inject<UrlFactory>()->getAvatarImageUrl(FACES[who])},
                                               {"vipExpiration", place % 3 == 1 ? 9e9 : 0}})}});
}

// Today's ratings are best / i rounded down, yesterday's start three times as high. With 8 players
// and a best of 5, today runs 5, 2, 1, 1, 1, 0, 0, 0 and yesterday 15, 7, 5, 3, 3, 2, 2, 1. With
// no players both lists stay empty and nothing is divided.
Value boardOf(int players, double best) {
    Value today = Value::list(), yesterday = Value::list();
    for (int i = 1; i <= players; ++i) {
        today.add(rowOf(i, std::floor(best / i)));
        yesterday.add(rowOf(i, std::floor(best * 3 / i)));
    }
    return Value::map(
        {{"today", Value::map({{"ratings", today},
                               {"bonus", Value::map({{"1", 100000}, {"2", 50000}, {"3", 25000}})},
                               {"endDay", 1000 + 47000}})},
         {"yesterday",
          Value::map({{"ratings", yesterday},
                      {"players", players},
                      {"your", Value::map({{"prevPosition", players * 130}, {"rating", players * 900}})}})}});
}

Ref<const LeaderboardVO> leaderboard(int players) {
    // This board is a plain list without today and yesterday, and its ratings are pairs, so
    // boardOf cannot build it. The divisions are between integers: place 7 gets 128 bracelets.
    Value bracelets = Value::list();
    for (int i = 1; i <= players; ++i)
        bracelets.add(rowOf(i, Value::map({{"bracelets", 900 / i}, {"goldbars", 12500 / i}})));
    return parseLeaderboard(Value::map(
        {{"biggestWin", boardOf(players, 3250000)}, {"handsWon", boardOf(players, 5)}, {"braceletsWon", bracelets}}));
}

Ref<display::DisplayObject> drawLeaderboard(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // The same number as the payload id of the second row, which makes that row the user's own.
    // Set before any board is shown.
    inject<DataModel>()->userId = "2";
    std::vector<Ref<PopupMediator>> popups;
    for (const int players : {8, 0})
        for (int page = 0; page < 4; ++page) {
            // Page 3 wraps round to 0, so the first board comes twice: once as it opens and once,
            // below, with yesterday's winners. The four pages are made for a full board and again
            // for an empty one.
            popups.push_back(make<LeaderboardMediator>(LeaderboardPopupParamsVO{page % 3}));
            const auto view = std::static_pointer_cast<LeaderboardView>(popups.back()->view());
            // The data are put in first, then the switch to yesterday; the list is refreshed by
            // hand for that page.
            loop::after(50, base::later([view, players, isYesterday = page == 3] {
                            view->showLeaderboard(*leaderboard(players));
                            view->biggestPot->setLastWinnersState(isYesterday);
                            if (isYesterday) view->biggestPot->updateList();
                        }));
        }
    return pictures::pagesOf(setting, popups);
}

Ref<display::DisplayObject> drawStatuses(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    inject<Managers>()->initialize(inject<DataModel>()->managerVOs, inject<IDataModelReader>());
    std::vector<Ref<PopupMediator>> popups;
    for (const double points : {400, 4200, 25000}) {
        popups.push_back(make<StatusInfoMediator>(StatusInfoPopupParamsVO{"debug"}));
        const auto view = std::static_pointer_cast<StatusInfoView>(popups.back()->view());
        // The service is asked when the timer fires, with the points this popup was given.
        loop::after(200, base::later([view, points] {
                        view->setStatusInfoViewData(inject<StatusInfoDataService>()->getStatusInfoViewData(points));
                    }));
    }
    return pictures::pagesOf(setting, popups);
}

// For members with and without chips to collect: long, ending, ending at the last level. Then those whose time is over.
Ref<display::DisplayObject> drawCabinet(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    const auto model = inject<DataModel>();
    std::vector<Ref<PopupMediator>> popups;
    // Against the server time of 1000, a bonus at 900 is already due and one at 48000 is still to
    // come.
    for (const double nextBonus : {900.0, 48000.0})
        for (const auto& [days, level] : {std::pair(20, 1), {3, 1}, {1, 3}, {-1, 2}, {-1, 3}}) {
            // Expired members are drawn just once, with the bonus that is due, which makes five
            // popups in the first round and three in the second.
            if (days < 0 && nextBonus > 1000) continue;
            // A day is 86400 seconds: 20 days end at 1729000, and -1 gives -85400, which lies
            // before the server time.
            model->vipExpiration = 1000 + days * 86400.0;
            model->vipNextBonus = nextBonus;
            model->vipDailyBonus = 250000;
            model->vipLevel = level;
            popups.push_back(make<VipClubCabinetMediator>(VipClubPopupVO{"test"}));
            // All cabinets read the same model, which the next pass overwrites, so this view has
            // to take its values now.
            std::static_pointer_cast<kit::Control>(popups.back()->view())->validate();  // before the next one's days
        }
    return pictures::pagesOf(setting, popups);
}

Ref<display::DisplayObject> drawPromo(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // Set after the login data, which might otherwise replace it, and before the mediator is made.
    inject<DataModel>()->vipLevel = 2;
    return pictures::pagesOf(setting, {make<VipClubPromoMediator>(VipClubPopupVO{"test"})});
}

const pictures::Picture LEADERBOARD{"leaderboard", drawLeaderboard}, STATUS_INFO{"status-info", drawStatuses},
    VIP_CLUB{"vip-club", drawCabinet}, VIP_PROMO{"vip-promo", drawPromo};

}  // namespace
