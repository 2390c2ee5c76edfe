// Gifts between players at a table, and tips for the dealer.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

struct TableGiftVO {
    Text id;
    bool enable = false;
    Text type;
    double lifeTime = 0;  // shown until then, whole server seconds
    bool closeAfterSession = false;
    double price = UNSET;
    int priority = 0;
    std::string giftName;
    Text fromId;
};

struct DealerTipVO {
    double amount = UNSET, lifeTime = UNSET;
    Text uniqid;
    std::string senderId;  // "you" for the user
    Text textId;           // the dealer's thanks
};

Records<TableGiftVO> parseTableGifts(const Value& data);
Ref<const TableGiftVO> parseTableGift(const Value& data);
Ref<const DealerTipVO> parseDealerTip(std::string_view senderId, const Value& data);

}  // namespace poker
