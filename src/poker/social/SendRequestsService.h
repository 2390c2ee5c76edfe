// Requests to friends go out while the player is signed in at the social network.
#pragma once

#include "poker/model/MobileModel.h"
#include "poker/social/BatchedRequests.h"
#include "poker/social/ISendRequestsService.h"

namespace poker {

class SendRequestsService : public ISendRequestsService {
public:
    void sendRequests(const std::vector<std::string>& socIds, const std::string& title,
                      const std::string& message) override {
        if (mobileModel_->fbLogin) requests_->send(socIds, title, message);
    }

private:
    const Ref<BatchedRequests> requests_ = make<BatchedRequests>();
    Inject<MobileModel> mobileModel_;
};

}  // namespace poker
