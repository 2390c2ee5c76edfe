#include "backend/api/Requests.h"

#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "backend/api/Social.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

// Takes each of the named requests out of the inbox, and does with it what is to be done.
template <class Function> void takeAll(Call& call, Function&& use) {
    for (const std::string& id : idsIn(call.fields["giftIds"]))
        if (const std::optional<Request> request = call.casino.inbox.take(call.me.id, id)) use(*request);
    addRequests(call);
}

void collect(Call& call) {
    takeAll(call, [&](const Request& request) {
        if (request.type == FRIEND_REQUEST) return becomeFriends(call.casino, request.sender, call.me.id);
        backend::collect(call.casino, call.me, request);
    });
    call.tellUser({"chips"});
}

void remove(Call& call) {
    takeAll(call, [&](const Request& request) {
        if (request.type == FRIEND_REQUEST) call.casino.friends.refuse(call.me.id, request.sender);
    });
}

}  // namespace

Paths requestPaths() {
    static constexpr Path PATHS[]{
        {"inbox/getAllRequests", addRequests},
        {"inbox/collectRequest", collect, true},
        {"inbox/removeRequest", remove, true},
    };
    return PATHS;
}

void addRequests(Call& call) {
    Value requests = Value::list();
    int waiting = 0;
    for (const Request& request : call.casino.inbox.of(call.me.id)) {
        waiting += request.type != "invite_by_table";
        requests.add(Value::map({{"id", request.id},
                                 {"userId", request.account},
                                 {"type", request.type},
                                 {"date", request.date},
                                 {"collected", false},
                                 {"attributes", request.attributes}}));
    }
    call.answer.set("requests", requests);
    call.answer.set(
        "info", Value::map({{"friends_online", friendsOnline(call.casino, call.me.id)}, {"inbox_requests", waiting}}));
}

}  // namespace backend
