/*
 * Chooses the form of a word by the rule of a language and can put the number before it.
 */
#include "poker/strings/Plural.h"

#include "platform/base/Numbers.h"

namespace poker {

std::size_t pluralForm(double count, PluralRule rule) {
    // Widened to 64 bits before std::abs, since the magnitude of -2^31 does not fit into 32.
    const std::int64_t n = std::abs(static_cast<std::int64_t>(base::toInt32(count))), ten = n % 10, hundred = n % 100;
    switch (rule) {
        case PluralRule::ENGLISH: return n == 1 ? 0 : 1;
        case PluralRule::TURKISH: return n > 1 ? 1 : 0;
        case PluralRule::JAPANESE: return 0;
        case PluralRule::RUSSIAN: break;
    }
    // 21 gives 0 but 11 gives 2; 22 gives 1 but 12 gives 2.
    if (ten == 1 && hundred != 11) return 0;
    return ten >= 2 && ten <= 4 && (hundred < 12 || hundred > 14) ? 1 : 2;
}

std::string plural(double count, std::span<const std::string> forms, PluralRule rule, bool withNumber) {
    // With fewer forms than the rule knows, the last one serves. The list must not be empty, or
    // size() - 1 wraps.
    const std::string& form = forms[std::min(pluralForm(count, rule), forms.size() - 1)];
    return withNumber ? std::to_string(base::toInt32(count)) + " " + form : form;
}

}  // namespace poker
