// The player's status and the next one, with an arrow between them.
#pragma once

#include "poker/status/StatusCard.h"

namespace poker {

class CardsStatusesPanel : public display::Container {
public:
    void init() override;
    void setCards(std::string_view currentId, std::string_view nextId);

private:
    Ref<StatusCard> addCard(std::string_view titleKey, double x);
    void addArrow();

    Ref<StatusCard> current_, next_;
};

}  // namespace poker
