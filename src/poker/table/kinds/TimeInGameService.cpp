/*
 * Adds one second per timer tick while the game screen is active and the user's own player is in
 * one of the listed states. Other ticks add nothing, and the count is not reset here.
 */
#include "poker/table/kinds/TimeInGameService.h"

#include "poker/table/IGameScreen.h"
#include "poker/table/TableEntity.h"

namespace poker {

void TimeInGameService::onSecond() {
    static constexpr std::array IN_PLAY{PlayerEntity::PLAY_WAIT_ACTION_STATE, PlayerEntity::PLAY_ACTION_TIMEOUT_STATE,
                                        PlayerEntity::PLAY_NO_GAME_STATE, PlayerEntity::PLAY_SHOWDOWN_STATE,
                                        PlayerEntity::READY_STATE};
    const auto screen = inject<IGameScreen>();
    const auto table = screen->isActive() ? screen->table() : nullptr;
    // Null when he has no player at this table.
    const auto you = table ? table->getPlayerById(PlayerEntity::YOU) : nullptr;
    if (you && std::ranges::find(IN_PLAY, you->state()) != IN_PLAY.end()) ++count_;
}

}  // namespace poker
