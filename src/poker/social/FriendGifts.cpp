/*
 * Picks the id of the free gift by a setting, and sends a request to those friends whose type is
 * that of the current network.
 */
#include "poker/social/FriendGifts.h"

#include "platform/base/Injector.h"
#include "poker/core/FlashVars.h"
#include "poker/social/ISendRequestsService.h"
#include "poker/strings/Strings.h"

namespace poker {

std::string freeGiftId() { return inject<FlashVars>()->getBoolean("free_spins_enabled") ? "default" : "free_chips"; }

void tellOfGifts(const Records<FriendProfileVO>& friends) {
    std::vector<std::string> ids;
    // Of three friends with the types "fb", "ok" and "fb", the first and the third are told. If
    // none is left, no request goes out.
    for (const auto& who : friends)
        if (who->type == FriendType::getCurrentUserType()) ids.push_back(who->socId);
    if (ids.empty()) return;
    inject<ISendRequestsService>()->sendRequests(ids, Strings::getString("inbox_send_back_request_title"),
                                                 Strings::getString("inbox_send_back_request_message"));
}

}  // namespace poker
