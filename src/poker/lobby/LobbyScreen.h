// The player's ways to every kind of game, and his free chips.
#pragma once

#include "platform/kit/ScrollContainer.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/layout/IPositions.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

class PokerModel;
class PopupManager;

// A new one each time the lobby is shown. The control panel lies over it and belongs to others.
class LobbyScreen : public kit::Control {
public:
    // Play Now was tapped: who listens seats the player before it returns.
    static constexpr std::string_view ON_SELECT_MANAGER = "onSelectManager";

    void dispose() override;

    Ref<MButton> playNowBtn;  // the tutorial borrows it

protected:
    void initialize() override;
    void draw() override;

private:
    void addBackground();
    void addButtons();
    template <class B = MButton>
    Ref<B> addButton(const Handler& listener, std::string_view key, std::string_view style);
    void playMusic();
    void addBonusPanel();

    void playNow();
    void openHoldemTables();
    void openBraceletTournaments();
    void openDashPoker();
    void openInviteFriends();
    void open(std::string event, std::string popup);

    Ref<kit::ScrollContainer> buttons_;

    Inject<IPositions> positions_;
    Inject<PokerModel> pokerModel_;
    Inject<PopupManager> popupManager_;
    Inject<ISoundManager> soundManager_;
    Inject<IMusicManager> musicManager_;
};

}  // namespace poker
