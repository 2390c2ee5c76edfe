/*
 * Writes three centred lines on the button: the number of spins, their noun in the fitting plural,
 * and the price.
 */
#include "poker/minigames/slot/SlotBuyButton.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void SlotBuyButton::initialize() {
    kit::Button::initialize();
    // Each line is centred over the same 82 units, while widest caps the text itself, so the noun
    // keeps to 60 and the price to 70.
    const auto write = [this](const std::string& text, std::string_view style, double y, double widest) {
        addText(*this, text, style, 0, y, WIDTH - 1)->mMaxWidth = scaleValue(widest);
    };
    write(base::numberText(price_->amount), "LABEL_MULLER_BLACK_FONT_28_FFD800_CENTER", 12, WIDTH - 1);
    write(base::upperCase(Strings::getPluralString("spins_plural", price_->amount)),
          "LABEL_MULLER_BLACK_FONT_18_FFD800_CENTER", 41, 60);
    write(moneyToSmartFormat(price_->price), "LABEL_MULLER_BOLD_FONT_22_FFFFFF_CENTER", 73, 70);
}

}  // namespace poker
