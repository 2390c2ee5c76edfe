/*
 * Shortens texts to a limit and makes ids out of random numbers.
 */
#include "poker/toolkit/format/Texts.h"

#include "platform/base/Numbers.h"
#include "platform/base/Random.h"
#include "platform/base/Texts.h"

namespace poker {

// With a limit of 8 and "...", ten letters become five and the filler. A shift of 0 keeps all
// eight, so the result grows to 11. A limit below the filler's length cuts nothing.
std::string limit(std::string_view text, int limit, std::string_view filler, int shift) {
    const int fillerLength = static_cast<int>(base::utf16Length(filler));
    if (limit < fillerLength || static_cast<int>(base::utf16Length(text)) <= limit) return std::string(text);
    const int kept = std::max(0, limit - (shift >= 0 ? shift : fillerLength));
    return base::utf16Cut(text, static_cast<std::size_t>(kept)) + std::string(filler);
}

std::string uniqid(std::string_view initial) {
    const auto number = [] { return base::numberText(base::roundHalfUp(base::random().unit() * 999999)); };
    return std::string(initial) + number() + number();
}

}  // namespace poker
