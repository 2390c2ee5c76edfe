// The player's balance, as the popups on the way to a seat show it.
#pragma once

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/widgets/LabelWithBgImage.h"

namespace poker {

inline constexpr std::string_view GOLDEN_HEADER = "LABEL_HELVETICA_NEUE_FONT_CYR_26_C8871E_MEDIUM_CENTER_GRADIENT";

// Its header and a plate. The label on the plate is for a counter.
inline Ref<kit::Label> addBalance(display::Container& parent, const display::Point& header,
                                  const display::Point& plate) {
    addText<kit::Label>(parent, Strings::getString("our_account_balance"), GOLDEN_HEADER, header.x, header.y, 360);
    const auto panel = inject<AssetsProxy>()->getPopupPanel("popups/_stuff/style5/balance-plate");
    return addPiece(parent, make<LabelWithBgImage>(panel, "MLABEL_HELVETICA_NEUE_FONT_CYR_30_FFFFFF_BOLD_CENTER"),
                    {.x = plate.x, .y = plate.y, .width = 360, .height = 66})
        ->label;
}

}  // namespace poker
