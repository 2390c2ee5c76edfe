// The books of the store: what was sold to which device, and what the players got for it.
#pragma once

#include "backend/api/Call.h"

namespace backend {

void selectProduct(Call& call);
void verifyPurchase(Call& call);
Value deviceStore(Casino& casino, const Value& request, const std::string& address);  // the store on the device asks

}  // namespace backend
