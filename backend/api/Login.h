// Who somebody is, and everything the game must know about him at the start.
#pragma once

#include "backend/Casino.h"

namespace backend {

// The owner of the social network's token, else the guest of this device, else somebody new. Whoever is already signed
// in as a guest stays who he is, and takes his chips along when he joins the network. Refuses too many new ones of an
// address.
Account& whoSignsIn(Casino& casino, const Value& fields, Account* signedIn, const std::string& address);

}  // namespace backend
