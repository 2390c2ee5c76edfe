// The puzzle collection and the Stars Journey.
#include "PopupPages.h"
#include "platform/files/Files.h"
#include "platform/net/Server.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/Context.h"
#include "poker/minigames/gacha/GachaMachineAnimationPopup.h"
#include "poker/minigames/gacha/GachaMediator.h"
#include "poker/minigames/gacha/GachaWinPopup.h"
#include "poker/minigames/journey/StarsJourneyMediator.h"
#include "poker/minigames/journey/StarsJourneyWelcomeMediator.h"
#include "poker/popups/ShowWindowsInStartService.h"

namespace {

using namespace poker;

// Builds pages of mini game popups on a game started with the catalogue and leaves their
// arrangement to pagesOf(). The collection and the journey take their data from the login and
// alter a deep copy for each page, so that the pages do not change one another. Clip bundles are
// converted while the loop runs, before a popup receives them; bundle() has to wait for that,
// since its callback writes to a local flag. Steps that need a popup to be up already, such as
// jumping to a frame or storing a mission, are put on the loop with a delay.
Ref<clips::Bundle> bundle(const std::string& name) {
    const auto clips = make<clips::Bundle>();
    bool isDone = false;
    clips->once("complete", base::later([&isDone] { isDone = true; }));
    clips->convert(files::read(files::path(files::Folder::PACKAGE) + "/assets/gaf/" + name + ".zip").value());
    loop::Loop::current().runUntil([&] { return isDone; });
    return clips;
}

Value chips(double amount) { return Value::map({{"chips", amount}}); }

// So many pieces of each puzzle; the rewards of the full ones are collected.
Value collectionWith(Value gacha, const std::array<int, 3>& pieces) {
    // Values taken out of a Value share its contents, so what is set through puzzle, progress and
    // collection below lands in this copy. Without the copy, each page would start with the pieces
    // of the one before.
    gacha = gacha.deepCopy();
    for (std::size_t i = 0; i < pieces.size(); ++i) {
        Value puzzle = gacha["gachas"][i], progress = puzzle["progress"];
        // Spreads the pieces instead of filling them in order. Steps of 5 modulo 9 meet each
        // number from 1 to 9 once before repeating: four pieces give 1, 6, 2, 7 for the first
        // puzzle and 2, 7, 3, 8 for the second.
        for (int piece = 0; piece < pieces[i]; ++piece) progress.add((piece * 5 + static_cast<int>(i)) % 9 + 1);
        // Nine pieces make a full puzzle, so of {4, 9, 7} only the second is done.
        puzzle.set("isDone", pieces[i] == 9);
    }
    Value collection = gacha["collection"];
    collection.set("date_to", 1000 + 6 * 86400 + 12345);
    return gacha;
}

// New, in progress, full, and with nothing left to collect.
Ref<display::DisplayObject> drawCollection(const pictures::Setting& setting) {
    Value gacha;
    // Keeps the puzzle data of the login, from which the four pages below are derived.
    pictures::startWithCatalogue(setting, [&](const Value& login) { gacha = login["store_v2"]["gacha"]; });
    const auto clips = bundle("halloween");
    std::vector<Ref<PopupMediator>> popups;
    const auto add = [&](const std::array<int, 3>& pieces, const Value& state) {
        Context::injector().map<GachaSystem>();  // the pages before keep theirs and do not hear of this
        // The model is filled before the new system is initialised, and both come before the
        // mediator, so that the popup is built from the state of its own page.
        inject<DataModel>()->gachaCollectionVO.store(
            parseGachaCollection(collectionWith(gacha, pieces).set("collectionState", state)));
        inject<GachaSystem>()->initialize();
        popups.push_back(make<GachaMediator>(
            PopupOpening{.type = "gacha-popup", .params = GachaPopupParamsVO{"auto_game_event"}, .clips = clips}));
        // Validated at once, while the model still holds this page's collection; the next add()
        // stores another one.
        std::dynamic_pointer_cast<kit::Control>(popups.back()->view())->validate();
    };
    const Value open = Value::map({{"isDone", false}});
    add({0, 0, 0}, open);
    add({4, 9, 7}, open);
    // The same full puzzles as on the last page, but with 500000 chips still to collect.
    add({9, 9, 9}, Value::map({{"isDone", true}, {"uncollectedReward", chips(500000)}}));
    add({9, 9, 9}, Value::map({{"isDone", true}}));
    return pictures::pagesOf(setting, popups);
}

Ref<display::DisplayObject> drawWin(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    std::vector<Ref<PopupMediator>> popups;
    for (const auto* puzzle : {"black_cat", "witch", "haunted_house"})
        popups.push_back(make<GachaWinMediator>(GachaWinPopupParamsVO{"halloween", puzzle}));
    return pictures::pagesOf(setting, popups);
}

Ref<display::DisplayObject> drawMachine(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    const auto clips = bundle("gacha-machine-ani");
    std::vector<Ref<PopupMediator>> popups;
    // The first element names the pair type and the braces after it convert to that. Frame 150
    // appears with a win and without one, so the two can be compared side by side.
    for (const auto& [isWon, frame] : {std::pair{true, 40}, {true, 150}, {false, 150}}) {
        popups.push_back(make<GachaMachineAnimationMediator>(
            PopupOpening{.type = "", .params = GachaMachineAnimationPopupParamsVO{isWon}, .clips = clips}));
        // The view and the frame are copied into the callback, because it runs long after this
        // turn of the loop has ended. Every clip found below the view is sent to the same frame,
        // nested ones included.
        loop::after(400, base::later([view = popups.back()->view(), at = frame] {
                        for (const auto& object : std::dynamic_pointer_cast<display::Container>(view)->descendants())
                            if (const auto clip = std::dynamic_pointer_cast<clips::Clip>(object)) clip->goTo(at);
                    }));
    }
    return pictures::pagesOf(setting, popups);
}

// Friends on their way.
struct Friends : net::Server {
    // Answers at once and with the same profiles, whatever the request asks for.
    void request(const net::HttpRequest&, const Ref<Promise<net::HttpAnswer>>& answer) override {
        Value profiles = Value::list();
        for (const auto& [avatar, star, step] : {std::tuple{"face_nobody", 2, 5},
                                                 {"face_blossom", 2, 2},
                                                 {"face_expert", 2, 4},
                                                 {"face_disco_boy", 2, 7},
                                                 {"face_blueberry", 3, 9}}) {
            const Value profile = Value::map(
                {{"photo", inject<UrlFactory>()->getAvatarImageUrl(avatar)}, {"sm_star", star}, {"sm_step", step}});
            // The size is read before the profile is added, so the ids run from 50 to 54.
            profiles.add(Value::map({{"userId", std::to_string(profiles.size() + 50)}, {"profile", profile}}));
        }
        const Value response = Value::map({{"pages", 1}, {"profiles", profiles}});
        answer->complete({200, Value::map({{"success", true}, {"response", response}}).write()});
    }
    void connected(int, const Ref<net::Peer>&) override {}
};

// The first mission, one in the middle, the last, and none left. The welcome is a page of its own.
Ref<display::DisplayObject> drawJourney(const pictures::Setting& setting) {
    Value mission;
    pictures::startWithCatalogue(setting, [&](const Value& login) { mission = login["mission"]; });
    // The server has to be in place before updateFriendsData() asks for the friends. The loop then
    // runs until the model counts at least one, so the popups made below find them there.
    net::serve("poker.invalid", make<Friends>());
    inject<DataModel>()->photo = inject<UrlFactory>()->getAvatarImageUrl("face_lilly");
    const auto friends = inject<GameFriendsModel>();
    friends->updateFriendsData();
    loop::Loop::current().runUntil([&] { return friends->friendsCount() > 0; });
    inject<ShowWindowsInStartService>()->onStarsJourneyWelcomePopupShow();

    std::vector<Ref<PopupMediator>> popups;
    struct Stage {
        int star, step;
        const char* ident;
        double current, must, award;
    };
    for (const auto& [star, step, ident, current, must, award] :
         {Stage{1, 1, "games", 3, 10, 500},
          {2, 3, "win_all_chip_in_opponent", 2, 5, 80000},
          {3, 10, "tournament_wins_chips_5000000", 4100000, 5000000, 500000},
          {4, 1, "", 0, 0, 0}}) {
        // missions, and sub further down, share their contents with journey, so changing them
        // changes what is parsed at the end of this turn.
        Value journey = mission.deepCopy(), missions = journey["missions"];
        journey.set("starId", star).set("stepId", step);
        // A goal of 0 marks the stage without a mission, whose entry "1" is removed instead of
        // being filled.
        if (must > 0) {
            Value sub = missions["1"];
            sub.set("award", Value::map({{"amount", award}, {"type", "chips"}}));
            sub.set("idents", Value::map({{"current", current}, {"must", must}, {"ident", ident}}));
        } else {
            missions.erase("1");
        }
        popups.push_back(make<StarsJourneyMediator>());
        // The pages share one data model. Storing the mission and updating the view in the same
        // callback keeps another page's mission from coming between them. vo is parsed now and
        // captured, so each callback has its own.
        loop::after(20, base::later([view = popups.back()->view(), vo = parseJourneyMission(journey)] {
                        inject<DataModel>()->missionVO.store(vo);
                        std::static_pointer_cast<StarsJourneyView>(view)->update({*vo, *inject<DataModel>()});
                    }));
    }
    return pictures::pagesOf(setting, popups);
}

Ref<display::DisplayObject> drawWelcome(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    return pictures::pagesOf(setting, {make<StarsJourneyWelcomeMediator>()});
}

const pictures::Picture COLLECTION{"gacha-collection", drawCollection}, WIN{"gacha-win", drawWin},
    MACHINE{"gacha-machine", drawMachine}, JOURNEY{"journey", drawJourney}, WELCOME{"journey-welcome", drawWelcome};

}  // namespace
