// Friends: who they are, what they send each other, and how they find each other at a table.
#pragma once

#include "backend/api/Call.h"

namespace backend {

inline constexpr int LIKES_A_DAY = 5, REPORTS_A_DAY = 5;
inline constexpr int REQUESTS_A_DAY = 50, REQUESTS_TO_ONE = 2;

int friendsOnline(Casino& casino, const std::string& account);
void tellFriends(Casino& casino, const std::string& account, bool isOnline);  // he came or went
void requestFriendship(Casino& casino, const Account& asker, const std::string& other);
void inviteTo(Casino& casino, const Floor::Spot& spot, const Account& host, const std::string& guest);
void sendFreeGift(Casino& casino, const std::string& sender, const std::string& receiver, bool isSpin = false);
void becomeFriends(Casino& casino, const std::string& asker, const std::string& other);

}  // namespace backend
