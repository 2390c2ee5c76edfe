// One player on his seat: plate, picture, name, stack, cards, the time to act, gift, and what he says.
#pragma once

#include "platform/base/Listening.h"
#include "poker/core/screen/Scale.h"
#include "poker/layout/IPositions.h"
#include "poker/table/hand/PlayerEntity.h"
#include "poker/tableview/cards/CardView.h"
#include "poker/tableview/player/LevelLabel.h"
#include "poker/tableview/player/PlayerInfoPanel.h"
#include "poker/tableview/player/RoundedRectTimer.h"
#include "poker/tableview/player/SpeakerView.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/counters/CounterTexts.h"

namespace poker {

class SeatView;

// Follows its player until it is disposed; it is then ready for the next one.
class PlayerView : public SpeakerView {
public:
    static constexpr std::string_view SHOW_SEND_GIFT_POPUP_CLICK_EVENT =
        "show_send_gift_popup_click_event";  // bubbles; the player
    static constexpr std::string_view PLAYER_NAME_LABEL_VIP_STYLE = "player-view-name-label-vip-style";
    static constexpr std::string_view PLAYER_STACK_LABEL_VIP_STYLE = "player-view-stack-label-vip-style";
    static constexpr std::string_view PLAYER_STATUS_LABEL_STYLE = "player-view-status-label-style";

    // The looks of the view, kept apart from the entity's own states, which onModelChangeState
    // translates into these.
    static constexpr std::string_view ACTIVE_STATE = "active-state";
    static constexpr std::string_view DARK_STATE = "dark-state";
    static constexpr std::string_view FOLD_STATE = "fold-state";
    static constexpr std::string_view SITOUT_STATE = "sitout-state";
    static constexpr std::string_view WINNER_STATE = "winner-state";
    static constexpr std::string_view INVISIBLE_STATE = "invisible-state";

    // In pixels from the player's middle.
    static double card1PosX() { return scaleValue(90); }  // the user's own cards
    static double card2PosX() { return scaleValue(150); }
    static double cardYouPosY() { return scaleValue(-18); }
    static double cardOpponentPosY() { return scaleValue(15); }
    static double giftPosX() { return scaleValue(-50); }  // middle of the gift
    static double giftPosY() { return scaleValue(15); }
    static double giftIconWidth() { return std::trunc(scaleValue(52.5, false)); }
    static double giftIconHeight() { return std::trunc(scaleValue(41.5, false)); }
    // Adds the view's own position, unlike the offsets above, so it is right only once setSeat has
    // placed the view.
    double winPotX() const { return x() + scaleValue(-33); }  // where won chips land, in the parent
    double winPotY() const { return y() + scaleValue(61); }

    const Ref<PlayerEntity>& model() const { return model_; }
    // Builds the view first if needed. To take a player away call clear, not this with null.
    void setModel(const Ref<PlayerEntity>& model);
    const Ref<SeatView>& seat() const { return seat_; }
    // Call it after setModel, since a player who is reserving leaves the seat visible. Null gives
    // the old seat back.
    void setSeat(const Ref<SeatView>& seat);
    // Makes the view ready for another player without disposing it; the gift button keeps its
    // icon.
    void clear();
    void dispose() override;

    void refreshName();
    void refreshVip();
    void refreshBracelet();
    void refreshLevel();
    void refreshGift();
    void refreshIcon();

    // Does nothing without a player. With false the counter runs to the new amount instead of
    // being stopped at once.
    void refreshStack(bool withoutAnimation = true);
    void addToStack(double amount);  // at once
    PlayerStackCounterController& stackCounterController() const { return *stackCounterController_; }

    void refreshStatus();  // shows the last move for a while
    // Empties the text only for a player who is in play, so the word of one who sits out stays.
    void clearStatus();
    // Unconditional: an empty text matches no move and leaves the label blank, while its alpha
    // stays as it is.
    void resetStatus() { drawStatusText({}); }

    const Ref<CardView>& card1() const { return card1_; }
    const Ref<CardView>& card2() const { return card2_; }
    void setCardsBackTexture();
    // Changes the order of the children only; alpha and angle of the cards are left to the caller.
    void setChildIndexForShowCard();  // before the plate
    void setChildIndexForHideCard();  // behind it

    void fold() { setState(FOLD_STATE); }
    void active() { setState(ACTIVE_STATE); }
    void winner() { setState(WINNER_STATE); }
    void sitout() { setState(SITOUT_STATE); }
    const std::string& state() const { return state_; }
    void setState(std::string_view state);
    // This and normalState switch only the plate; the alphas of the other parts are set by
    // setState.
    void darkState() { plate_->disabled(); }
    void normalState() { plate_->enabled(); }

    const Ref<RoundedRectTimer>& waiting() const { return waiting_; }  // the time to act

    // Static, as the cache is shared: views that are open keep their picture until their next
    // refreshIcon.
    static void clearIconCache();
    static void removeIconFromCache(std::string_view userId);

protected:
    void initialize() override;
    void draw() override;
    // Called from initialize and not from the constructor, so an override in a subclass is used.
    virtual Ref<RoundedRectTimer> createProgress() const;
    Ref<kit::Callout> createChatCallout(const std::string& text) override;
    // For a subclass with an order of its own. clear goes back to the private arrange(), whose
    // order is fixed.
    void arrange(std::initializer_list<Ref<display::DisplayObject>> fromBelow);

    // The parts are null until initialize has run, and so are card1(), card2() and waiting()
    // before that.
    Ref<PlayerInfoPanel> plate_;
    Ref<CardView> card1_, card2_;
    Ref<RoundedRectTimer> waiting_;
    Ref<display::Image> avatar_, bracelet_;
    Ref<MLabel> name_;
    Ref<kit::Label> stack_, status_;
    Ref<MButton> profileButton_;
    Ref<MCustomHitAreaButton> giftButton_;
    Ref<LevelLabel> level_;

private:
    void makeCards();
    void makePlate();
    void makeTexts();
    void makeButtons();
    void arrange();
    void onModelChangeState();
    void onChange();
    void onChangeTime(double progress);
    void drawStatusText(std::string_view text);
    void showFaceAgain();
    void hideStatus();
    void stopFades();
    void shade(double status, double name, double stack, double picture);
    void showActTimeoutTimer();
    void hideActTimeoutTimer();
    void fadeTimer(double alpha);
    void endTimerFade();
    void onTimerHidden() { waiting_->reset(); }
    void showBracelet();
    void onShowProfile();
    void onSendGift();

    // Null between players; methods that may be called then check it, while the listeners rely on
    // clear ending them first.
    Ref<PlayerEntity> model_;
    // The first follows the player, the second his action timer; clear ends both.
    Listening heard_, countdown_;
    Ref<SeatView> seat_;
    Ref<PlayerStackCounterController> stackCounterController_;
    // Empty before the first state and after clear.
    std::string state_;
    // The amount on show, which addToStack may move away from the model's stack until the next
    // refreshStack.
    double shownStack_ = 0;
    // It stays set after the fade is over, when applying it again changes nothing; empty means
    // that no goal is to be applied.
    std::optional<double> timerGoal_;  // where the last fade of the time leads
    Inject<IPositions> positions_;
};

}  // namespace poker
