// Free gifts for friends: what they are, and who hears of them in the social network.
#pragma once

#include "poker/model/records/Inbox.h"

namespace poker {

std::string freeGiftId();                                   // spins or chips, as the game's settings say
void tellOfGifts(const Records<FriendProfileVO>& friends);  // those of the network that this game runs on

}  // namespace poker
