// Celebrates a finished puzzle. Its button, the only way out, collects what the puzzle brings.
#pragma once

#include "poker/core/sound/MuteMusicService.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

// Shows one finished puzzle and the reward for it. GachaWinMediator works the reward out before it
// makes the view, and the view keeps its own constant copies of both, so neither changes while the
// popup is open.
class GachaWinView : public BasePurpleStylePopupView {
public:
    static constexpr std::string_view COLLECT_EVENT = "collect_event";

    GachaWinView(const GachaWinPopupParamsVO& puzzle, double reward) : puzzle_(puzzle), reward_(reward) {}

protected:
    void initializePopup() override;

private:
    const GachaWinPopupParamsVO puzzle_;
    const double reward_;
};

// Keeps the puzzle's params by value, because makeView needs them after the constructor has
// returned.
class GachaWinMediator : public PopupOf<GachaWinView> {
public:
    explicit GachaWinMediator(GachaWinPopupParamsVO params) : params_(std::move(params)) {}

protected:
    Ref<GachaWinView> makeView() override { return make<GachaWinView>(params_, reward()); }
    void initialize() override;

private:
    double reward() const;
    bool isLastPuzzle() const;
    void collect();

    const GachaWinPopupParamsVO params_;
    Inject<GachaSystem> gachaSystem_;
    Inject<ServerConnector> serverConnector_;
    Inject<MuteMusicService> muteMusicService_;
};

}  // namespace poker
