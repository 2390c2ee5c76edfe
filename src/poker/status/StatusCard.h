// The picture of a status.
#pragma once

#include "platform/display/Container.h"

namespace poker {

struct StatusCard : display::Container {
    void setCardsType(std::string_view statusId);  // in the place of the one before; an unknown one shows nothing
};

}  // namespace poker
