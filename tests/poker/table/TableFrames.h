// What the game server says to a table, frame by frame.
#pragma once

#include "platform/base/Numbers.h"

namespace poker::frames {

// Without outer braces, so that it can be joined to other fields of a frame.
inline constexpr std::string_view INFO =
    R"("info":{"type":"cash","sb":50,"bb":100,"min_buyin":5,"max_buyin":20,"num_sits":9,"action_timeout":15,"sitout_timeout":60})";

// payload is JSON text inside a string, hence the backslashes. The profile id in it differs from
// the table id: p2 has the profile user-p2.
inline std::string player(std::string_view id) {
    return R"("player":{"id":")" + std::string(id) + R"(","payload":"{\"id\":\"user-)" + std::string(id) + R"(\"}"})";
}
// more has to begin with a comma. It replaces the default text, so a caller who passes it must
// repeat the state if it matters.
inline std::string seat(std::string_view id, int seatNumber, double stack,
                        std::string_view more = R"(,"state":"play","has_cards":true)") {
    return "{" + player(id) + R"(,"sn":)" + std::to_string(seatNumber) + R"(,"br":)" + base::numberText(stack) +
           std::string(more) + "}";
}
// The comma is left out when there are no fields, as JSON allows none before the closing brace.
inline std::string frame(std::string_view kind, std::string_view fields = {}) {
    return R"({"a":")" + std::string(kind) + "\"" + (fields.empty() ? "" : ",") + std::string(fields) + "}";
}
inline std::string snapshot(std::string_view state, std::string_view seats) {
    return frame("state", R"("gn":"12","state":")" + std::string(state) + R"(","board":[],"pots":[],"players":[)" +
                              std::string(seats) + "]," + std::string(INFO));
}
// bet is what the move adds and stack what is left after it: a call of 250 from 1950 chips gives
// 250 and 1700.
inline std::string move(std::string_view kind, std::string_view id, double bet, double stack) {
    return frame(kind, player(id) + R"(,"bet":)" + base::numberText(bet) + R"(,"br":)" + base::numberText(stack));
}
inline std::string turn(std::string_view id, std::string_view acts = {}) {
    return frame("act", player(id) + R"(,"time_to_act":15,"acts":[)" + std::string(acts) + "]");
}
inline std::string act(std::string_view type, double least = 0, double most = 0) {
    return R"({"act":")" + std::string(type) + R"(","min_amount":)" + base::numberText(least) + R"(,"max_amount":)" +
           base::numberText(most) + "}";
}

}  // namespace poker::frames
