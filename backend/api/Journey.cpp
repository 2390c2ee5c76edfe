/*
 * Leads a player through the missions of missions.json, one at a time. The current one lives in
 * the account's "mission" value, where begin builds it before pushing it to him. countForJourney
 * adds each deed to its count; at the goal it congratulates him and calls proceed, which starts
 * the next step or star. skipMission goes straight to proceed, without the congratulation.
 */
#include "backend/api/Journey.h"

#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;

constexpr int STEPS = 10;

const Value& missions() {
    static const Value all = dataFile("missions.json")["journey"];
    return all;
}

void begin(Casino& casino, Account& account, int star, int step, bool isNewStar) {
    // Stars and steps count from 1: star 2, step 3 is row 12. After star 3, step 10 comes star 4,
    // step 1, which is row 30; with 30 rows there is none, so the missions become empty and later
    // deeds no longer count.
    const Value& next = missions()[static_cast<std::size_t>((star - 1) * STEPS + step - 1)];
    Value mission = account["mission"].deepCopy();
    mission.set("starId", star).set("stepId", step).set("new_star", isNewStar).set("new_step", true);
    if (next.isMissing()) mission.set("missions", Value::map());  // all are done
    else {
        Value sub = casino.catalogue["mission"]["missions"]["1"].deepCopy();
        sub.set("award", Value::map({{"amount", next["amount"]}, {"type", "chips"}}));
        sub.set("idents", Value::map({{"current", 0}, {"must", next["must"]}, {"ident", next["ident"]}}));
        mission.set("missions", Value::map({{"1", sub.set("blindTerms", next["blindTerms"])}}));
    }
    account.set("mission", mission);
    push(casino, account.id, Action::SM_INIT_PUB, mission);
}

void proceed(Casino& casino, Account& account) {
    const int star = base::integer(account["mission"], "starId"), step = base::integer(account["mission"], "stepId");
    if (step < STEPS) return begin(casino, account, star, step + 1, false);
    const double award = base::real(account["mission"]["award"], "new_star");
    begin(casino, account, star + 1, 1, true);
    const Value stars = Value::map({{"sm_star", star + 1}, {"sm_step", 1}});
    announce(casino, account.id, {.type = "sm_new_star", .amount = award, .more = Value::map({{"payload", stars}})});
}

}  // namespace

void countForJourney(Casino& casino, Account& account, const Deed& deed) {
    const Value mission = account["mission"];
    Value sub = mission["missions"]["1"], idents = sub["idents"];
    if (!idents.isMap()) return;
    const double before = base::real(idents, "current"), goal = base::real(idents, "must");
    // countDeed gets the old count and gives the new one, which is capped at the goal. A deed that
    // changes nothing is neither stored nor pushed.
    const double now = std::min(goal, countDeed(base::linkText(idents, "ident"), deed, before));
    if (now == before) return;
    account.set("mission", mission);
    // Relies on idents sharing its data with mission, so that the push below carries the new
    // count.
    idents.set("current", now);
    if (now < goal) return push(casino, account.id, Action::SM_UPDATE_PUB, mission);

    // Read before proceed moves on. Star 1, step 4 gives style 3 and the image 24.png.
    const int star = base::integer(mission, "starId"), step = base::integer(mission, "stepId");
    congratulate(casino, account.id,
                 {.action = "mission_complete",
                  .textId = "mission_complete",
                  .title = "Challenge Complete",
                  .userdata = Value::map({{"sm_star", star}, {"sm_step", step}}),
                  .chips = base::real(sub["award"], "amount"),
                  .style = 2 + star,
                  .image = std::to_string(star + 1) + std::to_string(step) + ".png"});  // as a new star is told
    proceed(casino, account);
}

void skipMission(Casino& casino, Account& account) {
    if (account["mission"]["missions"].has("1")) proceed(casino, account);
}

}  // namespace backend
