/*
 * Shows the days left as a row of separate labels, since the number has a larger style than the
 * words beside it. In Russian the word comes first and the plural of "day" last; otherwise the
 * number leads.
 */
#include "poker/vip/LeftDaysPanel.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void LeftDaysPanel::setValue(double days) {
    // Without this a second call would put its labels over the old ones.
    removeChildren(true);
    const std::string number = base::numberText(days), word = Strings::getString(days == 1 ? "VIP_LEFT1" : "VIP_LEFT");
    std::vector<Ref<kit::Control>> words;
    Ref<kit::Control> digits;
    const auto add = [&](std::string_view text, std::string_view style) {
        words.push_back(addLabel(*this, text, style));
        return words.back();
    };
    if (Strings::isRuLocale()) {
        add(word, "LABEL_MULLER_BOLD_22_FFFFFF_LEFT");
        digits = add(number, "LABEL_MULLER_EXTRA_BOLD_30_FFFFFF_LEFT_VIP");
        add(base::upperCase(Strings::getDayPlural(days, false)), "LABEL_MULLER_BOLD_22_FFFFFF_LEFT");
    } else {
        digits = add(number, "LABEL_MULLER_EXTRA_BOLD_35_FFFFFF_LEFT");
        add(word, "LABEL_MULLER_BOLD_32_FFFFFF_LEFT");
    }
    centreRow(words, WIDTH / 2, 9, 2);
    // Comes after the row is laid out, so that the larger number keeps a height of its own.
    digits->setY(0);
}

}  // namespace poker
