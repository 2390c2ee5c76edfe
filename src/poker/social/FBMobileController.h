// The one way to the social network: the player's session, people, posts and requests.
#pragma once

#include "platform/base/Injector.h"
#include "platform/device/SocialNetwork.h"
#include "poker/core/FlashVars.h"
#include "poker/social/UserSNInfoVO.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

// Until the network is ready, and for good where there is none, nothing is asked and nobody gets an answer.
class FBMobileController : public Object {
public:
    void init() override;
    bool inited() const { return inited_; }

    void openSession(const Handler& answer = {});  // Ref<const LogInAnswer>, at once when one is open
    void closeSession();
    void getUserId(const Handler& uid);  // std::string, empty when the network does not say
    void getAccessToken(const Handler& token);

    void getUserInfo(const std::vector<std::string>& uids, const Handler& users);  // Records<UserSNInfoVO>
    void getAppFriends(const Handler& uids);                                       // std::vector<std::string>: who play
    void getFriendsInfo(const Handler& users);  // those who play, then those who can be invited

    // In a dialog of the network: "title", "message", "to", "suggestions" (ids with commas between them), "data",
    // "object_id", "action_type" ("askfor", "send" or "turn"). The handler gets the ids that it went to as an
    // std::optional<std::vector<std::string>>, none when the player has cancelled.
    void sendRequest(const Value& request, const Handler& sent);
    void showInviteBox(const std::string& message, const Handler& answer = {});  // there he chooses the friends himself

    // "title", "message", "attachment", "caption" and "action_links"; without these, one that leads back to the game
    // and names the post.
    void publishToStream(const Value& post, std::string_view postId, const Handler& answer = {});

private:
    void onInitialized() { inited_ = true; }
    void graph(std::string_view path, const Value& fields, const Handler& answer, std::string_view method = "GET");
    void showRequestsDialog(const Value& request, const Handler& answer);

    void onUserId(const Value& answer, Handler uid);
    void onUserInfo(const Value& answer, Handler users);
    void onAppFriends(const Value& answer, Handler uids);
    void onFriendsInfo(const Value& answer, Handler users);
    void onInvitableFriends(const Value& answer, Records<UserSNInfoVO> appFriends, Handler users);
    void onRequestSent(const Value& answer, Handler sent);

    bool inited_ = false;
    Inject<FlashVars> flashVars_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
