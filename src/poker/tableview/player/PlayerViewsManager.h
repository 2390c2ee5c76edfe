// All players on their seats. Their views are used again for others.
#pragma once

#include "poker/tableview/player/PlayerYouView.h"

namespace poker {

class PlayerViewsManager : public display::Container {
public:
    PlayerViewsManager();

    Ref<PlayerView> add(const Ref<PlayerEntity>& player);
    void remove(std::string_view id);
    void removeAll();
    Ref<PlayerView> getPlayerById(std::string_view id) const;  // none: he has no view
    Ref<PlayerYouView> playerYouView() const;
    void eachPlayer(const std::function<void(PlayerView&)>& callback) const;

    void sortPlayersBySeats();
    const std::vector<Ref<PlayerView>>& playersSortBySeats() const { return sorted_; }  // loses who leaves
    void dispose() override;

private:
    void fadeTimers();

    std::map<std::string, Ref<PlayerView>, std::less<>> views_;
    std::deque<Ref<PlayerView>> pool_;
    Ref<PlayerYouView> you_;
    std::vector<Ref<PlayerView>> sorted_;
};

}  // namespace poker
