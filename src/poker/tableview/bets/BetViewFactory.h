// Where all chips on the felt come from.
#pragma once

#include "poker/assets/AssetsProxy.h"
#include "poker/tableview/bets/BetView.h"
#include "poker/toolkit/tools/ObjectPool.h"

namespace poker {

// One for the whole game: both tables share the spare pictures.
class BetViewFactory : public Object {
public:
    struct Chip {
        double value;
        std::string_view textureId;
    };
    static constexpr std::array<Chip, 7> CHIPS{{{1, AssetID::GAME_CHIPS_CHIPS_WHITE_TEXTURE},
                                                {5, AssetID::GAME_CHIPS_CHIPS_RED_TEXTURE},
                                                {10, AssetID::GAME_CHIPS_CHIPS_BLUE_TEXTURE},
                                                {25, AssetID::GAME_CHIPS_CHIPS_GREEN_TEXTURE},
                                                {100, AssetID::GAME_CHIPS_CHIPS_BLACK_TEXTURE},
                                                {500, AssetID::GAME_CHIPS_CHIPS_PURPLE_TEXTURE},
                                                {1000, AssetID::GAME_CHIPS_CHIPS_YELLOW_TEXTURE}}};
    static constexpr double MULT = 1000;  // by which the values repeat

    BetViewFactory();

    Ref<BetView> createBetView() const { return make<BetView>(); }
    Ref<PotView> createPotView(int id) const { return make<PotView>(id); }

    static const Chip& chipFor(double bet);
    Ref<display::Image> createChipsView(double bet);  // one picture of a stack, its pivot in the middle
    void removeChipsView(const Ref<display::Image>& view);

private:
    Inject<AssetsProxy> assets_;
    ObjectPool<display::Image> pool_;
};

}  // namespace poker
