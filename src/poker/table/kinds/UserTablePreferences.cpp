/*
 * Packs five preferences into one byte each before compressing, and reads them back in the same
 * order, so both lists must change together.
 */
#include "poker/table/kinds/UserTablePreferences.h"

#include "platform/base/Codecs.h"

namespace poker {

void UserTablePreferences::setDefault() {
    const int kept = stake;
    *this = {};
    // Put back because the assignment above resets every field.
    stake = kept;
}

std::string UserTablePreferences::compress() const {
    std::string bytes;
    for (const int value : {numPlayers, stake, speed, rebuy, fillin}) bytes += static_cast<char>(value);
    return base::lzma(bytes);
}

void UserTablePreferences::uncompress(std::string_view data) {
    const auto bytes = base::unlzma(data, 16);
    if (!bytes || bytes->size() < 5) return setDefault();
    int place = 0;
    // Read as signed, so -1 survives the round trip; values must fit -128 to 127.
    for (int* value : {&numPlayers, &stake, &speed, &rebuy, &fillin})
        *value = static_cast<signed char>((*bytes)[place++]);
}

}  // namespace poker
