// What the inbox says of a request.
#pragma once

#include "poker/model/records/Inbox.h"

namespace poker::RequestUtil {

struct Picture {
    std::string_view textureId;  // of the game
    std::string url;             // else one of the network
    bool isSender = false;       // his photo
};

bool isCollectable(const RequestVO& request);
std::string getTitle(const RequestVO& request);
std::string getAmountText(const RequestVO& request);  // empty: it brings nothing
double getAmount(const RequestVO& request);           // 0 then
std::string getProduct(const RequestVO& request);     // "spins", "vip", else "chips"
Picture getPicture(const RequestVO& request);
std::string_view getTrackerType(const RequestVO& request);
std::string getSenderId(const RequestVO& request);  // empty: the game itself

}  // namespace poker::RequestUtil
