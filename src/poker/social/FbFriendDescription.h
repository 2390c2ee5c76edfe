// A friend in the social network who does not play yet: his name and his picture, as soon as they are there.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Picture.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/core/files/UserSNInfoVO.h"

namespace poker {

// Each question has one receiver, the last who asked; an empty handler withdraws it. What is known comes at once.
class FbFriendDescription : public Object {
public:
    explicit FbFriendDescription(std::string socId) : socId_(std::move(socId)) {}

    const std::string& socId() const { return socId_; }
    void getName(const Handler& name);          // (first name, last name)
    void getUserSNInfoVO(const Handler& info);  // Ref<const UserSNInfoVO>
    void getPhoto(const Handler& photo);        // Ref<Picture>
    void loadUserInfo();

private:
    bool isAnswered(Handler& receiver, const Handler& asker, bool isKnown);
    void onUserInfo(Ref<const UserSNInfoVO> info);
    void onPhoto(Ref<Picture> photo);

    const std::string socId_;
    Ref<const UserSNInfoVO> info_;
    Ref<Picture> photo_;
    Handler nameReceiver_, infoReceiver_, photoReceiver_;
    Inject<ICoreLoaderFacade> loader_;
};

}  // namespace poker
