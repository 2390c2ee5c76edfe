// The puzzle collection: three pictures, what they bring, the time that is left and the offers that win pieces.
#pragma once

#include "poker/core/sound/ISoundManager.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/minigames/gacha/GachaWrapper.h"
#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

class GachaView : public BasePurpleStylePopupView {
public:
    static constexpr std::string_view BUY_EVENT = "buy_event";  // Ref<const PokerPriceVO>
    static constexpr std::string_view COLLECT_COLLECTION_REWARD_EVENT = "collect_collection_reward_event";
    static constexpr std::string_view PUZZLE_ANIMATION_COMPLETE_EVENT =
        "puzzle_animation_complete_event";  // Ref<const GachaItemVO>, the first of those that were won

    explicit GachaView(const clips::Bundle& artwork) : artwork_(make<clips::Clip>(artwork.timeline(1))) {}

    void setEnabled(bool enabled) override;  // the offers, not the rest
    void updateStatusLabels();               // the store has new prices

protected:
    void initializePopup() override;
    void drawPopup() override {}  // the artwork tells where things lie

private:
    struct Offer {
        int serviceId;
        Ref<MLabel> chips, status;
        Ref<MButton> button;
    };
    Ref<MButton> addButton(const Handler& listener, const std::string& text, double x, double y);
    void addArtwork();
    void addPuzzles(const GachaCollectionVO& collection);
    void addOffers(const GachaCollectionVO& collection);
    void addCollectionReward(const std::string& chips);

    void onState();
    void layOutByState();
    void updateTime();
    void addPuzzle(const Ref<const PuzzleVO>& won);
    void onPuzzleShown(const Ref<const GachaItemVO>& first);
    void buy(int serviceId);

    const Ref<clips::Clip> artwork_;
    std::map<std::string, Ref<GachaWrapper>> wrappers_;  // by gacha id
    std::vector<Offer> offers_;
    Ref<MLabel> time_, collectValue_;
    Ref<MButton> collectButton_;
    double finalPanelY_ = 0;
    Inject<GachaSystem> gachaSystem_;
    Inject<IDataModelReader> dataModel_;
    Inject<ISoundManager> soundManager_;
};

}  // namespace poker
