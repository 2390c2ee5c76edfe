// What the store sells, and every offer beside it.
#pragma once

#include "backend/api/Call.h"

namespace backend {

inline constexpr int OFFER_TIME = DAY;

Value storeOf(Casino& casino, Account& account);                    // always whole: a missing key would end an event
void tellStore(Call& call);                                         // with the special offer, or it would end
Value promoOf(Casino& casino, Account& account);                    // null when none runs
Value slotEventOf(Casino& casino);                                  // missing when none was ever set
const Value& findPrice(const Casino& casino, std::string_view id);  // by its id or its bundle id; missing when unknown

}  // namespace backend
