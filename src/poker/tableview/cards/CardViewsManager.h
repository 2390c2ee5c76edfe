// The five cards in the middle of the table.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/tableview/cards/CardView.h"

namespace poker {

class CardViewsManager : public display::Container {
public:
    CardViewsManager();

    void start();  // a new hand: the row shows again, its cards transparent and face down
    void showCardsOnTable(const std::vector<Ref<gpu::Texture>>& faces);  // at once; the others stay as they are

    const std::vector<Ref<CardView>>& cards() const { return cards_; }
    const Ref<CardView>& one() const { return cards_[0]; }
    const Ref<CardView>& two() const { return cards_[1]; }
    const Ref<CardView>& three() const { return cards_[2]; }
    const Ref<CardView>& four() const { return cards_[3]; }
    const Ref<CardView>& five() const { return cards_[4]; }

private:
    void place(std::size_t index);

    Inject<IPositions> positions_;
    std::vector<Ref<CardView>> cards_;
    double interval_ = 0;  // from centre to centre
};

}  // namespace poker
