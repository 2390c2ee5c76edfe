// A request of the social network to many people. A dialog takes fifty of them; when it closes, the next one opens.
#pragma once

#include "poker/social/FBMobileController.h"

namespace poker {

class BatchedRequests : public Object {
public:
    // The handler gets the ids that each dialog went to, a std::vector<std::string>; nothing for a cancelled one.
    explicit BatchedRequests(const Handler& sent = {}) : sent_(sent) {}
    void send(std::vector<std::string> socIds, const std::string& title, const std::string& message);

private:
    void sendNext();
    void onSent(const std::optional<std::vector<std::string>>& to);

    const Handler sent_;
    std::vector<std::string> waiting_;
    std::string title_, message_;
    Inject<FBMobileController> controller_;
};

}  // namespace poker
