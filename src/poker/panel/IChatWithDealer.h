// The chat beside the table, which also tells who has won. This one tells nothing.
#pragma once

#include "poker/table/hand/ChatEntity.h"

namespace poker {

struct IChatWithDealer {
    virtual ~IChatWithDealer() = default;
    virtual void add(const ChatWithDealerMessageList::Entry&) {}
    virtual void refresh(const ChatWithDealerMessageList&) {}  // in place of what it shows
    virtual bool chatInputEnabled() const { return false; }
    virtual void setChatInputEnabled(bool) {}
};

}  // namespace poker
