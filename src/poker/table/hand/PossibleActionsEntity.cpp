/*
 * Clears groups of the panel's flags and writes the whole state as text for the log. reset starts
 * everything over except needOpenRaise, hideAll withdraws what is offered, and unselectAll
 * switches off the pre-selection. The text is made by running over FLAGS, which pairs the name of
 * each boolean with a pointer to the member.
 */
#include "poker/table/hand/PossibleActionsEntity.h"

#include <fmt/format.h>

#include "platform/base/Texts.h"
#include "platform/base/Value.h"

namespace poker {

namespace {

struct Flag {
    std::string_view name;
    bool PossibleActionsEntity::*value;
};
// A new boolean needs a row here, or the log will lack it. The rows also set the order of the
// output.
constexpr Flag FLAGS[] = {{"act", &PossibleActionsEntity::act},
                          {"play", &PossibleActionsEntity::play},
                          {"needOpenRaise", &PossibleActionsEntity::needOpenRaise},
                          {"showFold", &PossibleActionsEntity::showFold},
                          {"showCheck", &PossibleActionsEntity::showCheck},
                          {"showCall", &PossibleActionsEntity::showCall},
                          {"showRaise", &PossibleActionsEntity::showRaise},
                          {"showBet", &PossibleActionsEntity::showBet},
                          {"showAllin", &PossibleActionsEntity::showAllin},
                          {"showFoldOption", &PossibleActionsEntity::showFoldOption},
                          {"showCheckOption", &PossibleActionsEntity::showCheckOption},
                          {"showCallOption", &PossibleActionsEntity::showCallOption},
                          {"showCallAnyOption", &PossibleActionsEntity::showCallAnyOption},
                          {"showCheckFoldOption", &PossibleActionsEntity::showCheckFoldOption},
                          {"showAllinOption", &PossibleActionsEntity::showAllinOption},
                          {"selectFoldOption", &PossibleActionsEntity::selectFoldOption},
                          {"selectCheckOption", &PossibleActionsEntity::selectCheckOption},
                          {"selectCallOption", &PossibleActionsEntity::selectCallOption},
                          {"selectCallAnyOption", &PossibleActionsEntity::selectCallAnyOption},
                          {"selectCheckFoldOption", &PossibleActionsEntity::selectCheckFoldOption},
                          {"selectAllinOption", &PossibleActionsEntity::selectAllinOption}};

}  // namespace

void PossibleActionsEntity::reset() {
    // Saved before the assignment, which puts back the initial values from the header, amounts
    // included.
    const bool keepsOpenRaise = needOpenRaise;
    *this = {};
    needOpenRaise = keepsOpenRaise;
}

// Leaves the show flags alone, so a pre-selection can be switched off while it stays on offer.
void PossibleActionsEntity::unselectAll() {
    selectFoldOption = selectCheckOption = selectCallOption = false;
    selectCallAnyOption = selectCheckFoldOption = selectAllinOption = false;
}

// Touches neither the select flags nor act, play and the amounts; a caller who wants those cleared
// too needs unselectAll or reset.
void PossibleActionsEntity::hideAll() {
    showFold = showCheck = showCall = showRaise = showBet = showAllin = false;
    showFoldOption = showCheckOption = showCallOption = false;
    showCallAnyOption = showCheckFoldOption = showAllinOption = false;
}

// Written at every bet, so without a tree of values.
std::string PossibleActionsEntity::toJson() const {
    std::string json = fmt::format(R"({{"amount":{},"minAmount":{},"maxAmount":{})", Value(amount).write(),
                                   Value(minAmount).write(), Value(maxAmount).write());
    // The amounts come first, so each flag can begin with its own comma.
    for (const auto& [name, value] : FLAGS) fmt::format_to(std::back_inserter(json), R"(,"{}":{})", name, this->*value);
    return json + "}";
}

// One entry to a line, for reading; without its commas this is no longer JSON.
std::string PossibleActionsEntity::toString() const { return base::replaceAll(toJson(), ",", "\n"); }

}  // namespace poker
