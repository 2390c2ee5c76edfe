// One row of the table of hands: its name, and five cards that make it.
#pragma once

#include "poker/layout/Descriptions.h"
#include "poker/server/actions/TableRecords.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

// Shows example cards until the user holds this hand.
class CombinationItem : public kit::Control {
public:
    CombinationItem(Cards defaultCards, bool showBackground, std::string_view title,
                    const CombinationRowExtra& setting);

    void setDefaultCards();
    void showBestHandCards(const Cards& cards, const Cards& addCards = {});  // that make the hand, and the kickers
    void setSelect(bool isSelected);  // lights up the name and the cards that make the hand

protected:
    void draw() override;

private:
    void addCard(const Ref<gpu::Texture>& texture);

    const Cards defaultCards_;
    const CombinationRowExtra setting_;
    const Ref<MLabel> label_, selectedLabel_;
    const Ref<display::Container> lights_ = make<display::Container>(), images_ = make<display::Container>();
    std::size_t ownCards_ = 0;  // the first ones, before the kickers
};

}  // namespace poker
