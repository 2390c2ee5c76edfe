// Whose profile the profile popup shows.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct UsersProfileStartInfoVO : Object {
    UsersProfileStartInfoVO(std::string id, std::string place)
        : userId(std::move(id)), profileOpeningPlace(std::move(place)) {}

    std::string userId;  // empty: the user's own
    std::string profileOpeningPlace;
};

}  // namespace poker
