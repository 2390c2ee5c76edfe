// The chat beside the table, which also tells who has won.
#pragma once

#include "poker/table/hand/ChatEntity.h"

namespace poker {

struct IChatWithDealer {
    virtual ~IChatWithDealer() = default;
    virtual void add(const ChatWithDealerMessageList::Entry& entry) = 0;
};

}  // namespace poker
