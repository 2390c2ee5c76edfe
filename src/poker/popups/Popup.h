// One popup from its opening to its end.
#pragma once

#include "poker/assets/AtlasLease.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker {

class PopupManager;

// Loads what its row in the definitions names, while the waiting popup stands in; then builds its mediator and view and
// puts the view on the layer above the game.
class Popup : public EventDispatcher {
public:
    static constexpr std::string_view REMOVED = "removed";  // it has left the screen and is never shown again

    Popup(PopupManager& manager, const PopupDefinition& definition, Any params);
    void init() override;
    void show();
    void center();
    void remove();

    const std::string& type() const { return opening_.type; }
    const Ref<PopupMediator>& mediator() const { return mediator_; }
    bool isShown() const { return state_ == State::SHOWN; }  // not while it loads, nor on its way out

private:
    enum class State { HIDDEN, WAITING, SHOWN, LEAVING, GONE };
    bool isReady() const { return (!lease_ || lease_->isReady()) && !unpacks_; }
    void unpack();
    void unpacked();
    void failed();
    void loaded();
    void build();
    void moveIn();
    void arrived();
    void moveOut();
    void end();

    std::weak_ptr<PopupManager> manager_;
    PopupDefinition definition_;
    PopupOpening opening_;
    Ref<AtlasLease> lease_;
    Ref<PopupMediator> mediator_;
    State state_ = State::HIDDEN;
    bool unpacks_ = false, hasFailed_ = false;
};

}  // namespace poker
