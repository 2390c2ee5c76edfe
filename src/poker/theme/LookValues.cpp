/*
 * Turns the words of a clause or filter line into pictures, top pictures, fills and filters. Each
 * read takes its words from the front in a fixed order and returns false at the first that does
 * not fit; what it has filled until then is not to be used. Some return true with words left over,
 * so the caller has to check atEnd, as LookReader::readFilters does. Lengths are kept unscaled,
 * and the pixels methods work them out for a given scale.
 */
#include "poker/theme/LookValues.h"

#include "platform/base/Numbers.h"

namespace poker {

namespace {

using Kind = text::Filter::Kind;

// "26,110" into the first of the lengths.
bool readLengths(std::string_view text, std::size_t count, Lengths& lengths) {
    // "26,110" with a count of 2 fills the first two lengths and leaves the others untouched; a
    // third number makes it fail.
    Words words(text, ',');
    for (std::size_t i = 0; i < count; ++i)
        if (lengths[i] = readLength(words.next()); !lengths[i]) return false;
    return words.atEnd();
}

// "a/{b,-,c}/d" is a/b/d, none, a/c/d.
bool readIds(std::string_view text, std::vector<std::string>& ids) {
    // Without braces both positions are npos and the text is one id; a lone "}" makes them differ
    // and is refused.
    const std::size_t open = text.find('{'), close = text.find('}');
    if (open == std::string_view::npos) {
        ids.emplace_back(text);
        return close == open && !text.empty();
    }
    if (close == std::string_view::npos || close < open) return false;
    for (Words names(text.substr(open + 1, close - open - 1), ','); !names.atEnd();) {
        std::string& id = ids.emplace_back();
        const std::string_view name = names.next();
        // The empty id stays in the list, so that the ids after it keep their index and with it
        // their state.
        if (name == "-") continue;
        if (name.empty()) return false;
        id.reserve(text.size());
        id.append(text.substr(0, open)).append(name).append(text.substr(close + 1));
    }
    return !ids.empty();
}

// "9:10,12,30,20" sets NINE and four lengths of the grid, "3:26,110" THREE and two. A word without
// a colon is no format, and read then takes it for the ids.
bool readFormat(std::string_view word, LookPicture& picture) {
    using Slices = LookPicture::Slices;
    const std::size_t colon = word.find(':');
    if (colon == std::string_view::npos) return false;
    const std::string_view kind = word.substr(0, colon), lengths = word.substr(colon + 1);
    if (kind == "clear") {
        picture.isClear = true;
        return readLengths(lengths, 2, picture.size);
    }
    if (kind == "slot") {
        picture.slot = readLength(lengths);
        return picture.slot.has_value();
    }
    if (kind == "3") picture.slices = Slices::THREE;
    else if (kind == "3v") picture.slices = Slices::THREE_DOWN;
    else if (kind == "9") picture.slices = Slices::NINE;
    else return false;
    return readLengths(lengths, kind == "9" ? 4 : 2, picture.grid);
}

// "a0.6" or "q3": the letter and its number.
std::optional<double> readMarked(Words& words, char mark) {
    // The word is taken only if a number follows the letter. Otherwise it stays for the next
    // reader, and the caller uses its default.
    if (words.atEnd() || !words.peek().starts_with(mark)) return {};
    const std::optional<double> number = readNumber(words.peek().substr(1));
    if (number) words.next();
    return number;
}

// Takes either a gradient, "colours", "alphas" and "ratios" with their lists, or plain colours:
// one with its alpha, or for a bevel "hi" and "sh" with one each. An alpha that is left out is 1.
bool readColours(Words& words, text::Filter& filter) {
    if (words.take("colours")) {
        for (Words colours(words.next(), '/'); !colours.atEnd();)
            if (!take(readColour(colours.next()), filter.gradient.emplace_back().colour)) return false;
        // The colours have fixed the number of stops, and each further list must match it: after
        // two colours "alphas 0/1" gives the first stop 0 and the second 1, while "alphas 0/1/1"
        // fails.
        const auto spread = [&](std::string_view name, double text::Filter::Stop::*field) {
            if (!words.take(name)) return false;
            Words numbers(words.next(), '/');
            for (text::Filter::Stop& stop : filter.gradient)
                if (!take(readNumber(numbers.next()), stop.*field)) return false;
            return numbers.atEnd();
        };
        return spread("alphas", &text::Filter::Stop::alpha) && spread("ratios", &text::Filter::Stop::ratio);
    }
    const bool isBevel = filter.kind == Kind::BEVEL;
    if (isBevel && !words.take("hi")) return false;
    if (!take(readColour(words.next()), filter.colour)) return false;
    filter.alpha = readMarked(words, 'a').value_or(1);
    if (!isBevel) return true;
    if (!words.take("sh") || !take(readColour(words.next()), filter.shade)) return false;
    filter.shadeAlpha = readMarked(words, 'a').value_or(1);
    return true;
}

}  // namespace

// The ids must be the last word. Without any, the clause holds only if "clear" came with a size,
// as there is no picture to take the size from.
bool read(Words& words, LookPicture& picture) {
    while (!words.atEnd()) {
        const std::string_view word = words.next();
        if (word == "flip") picture.isFlipped = true;
        else if (word == "clear") picture.isClear = true;
        else if (!readFormat(word, picture)) return readIds(word, picture.ids) && words.atEnd();
    }
    return picture.size[0].has_value();
}

bool read(Words& words, LookTop& top) {
    top.id = words.next();
    return !top.id.empty() && take(readLength(words.next()), top.gap);
}

// && goes from left to right, so the words are taken as top colour, bottom colour and height.
bool read(Words& words, LookFill& fill) {
    return take(readColour(words.next()), fill.top) && take(readColour(words.next()), fill.bottom) &&
           take(readLength(words.next()), fill.height);
}

text::Fill LookFill::pixels(const LookScale& scale) const {
    return {.top = top, .bottom = bottom, .height = height.pixels(scale)};
}

// The order is: kind, distance and angle (not for a glow), colours, blur, then if wanted str, q,
// inner or outer, and knockout. A word out of this order is left unread.
bool read(Words& words, LookFilter& look) {
    static constexpr std::pair<std::string_view, Kind> KINDS[] = {{"glow", Kind::GLOW},
                                                                  {"shadow", Kind::SHADOW},
                                                                  {"bevel", Kind::BEVEL},
                                                                  {"gradient-glow", Kind::GRADIENT_GLOW},
                                                                  {"gradient-bevel", Kind::GRADIENT_BEVEL}};
    text::Filter& filter = look.filter;
    const auto kind = std::ranges::find(KINDS, words.next(), [](const auto& pair) { return pair.first; });
    if (kind == std::end(KINDS)) return false;
    filter.kind = kind->second;
    const bool falls = filter.kind != Kind::GLOW;
    if (falls && (!take(readLength(words.next()), look.distance) || !take(readNumber(words.next()), filter.angle)))
        return false;
    if (!readColours(words, filter) || !words.take("blur") || !take(readLength(words.next()), look.blurX)) return false;
    // One number blurs both ways: "blur 4" gives 4 and 4, "blur 4 6" gives 4 and 6. The second is
    // only peeked at, since the next word may be "str" already.
    look.blurY = look.blurX;
    if (const auto blurY = readLength(words.peek())) {
        look.blurY = *blurY;
        words.next();
    }
    if (words.take("str") && !take(readNumber(words.next()), filter.strength)) return false;
    filter.quality = base::toInt32(readMarked(words, 'q').value_or(1));
    // Bevels and gradients lie on the letters, glows and shadows round them, unless the line says otherwise.
    filter.inner = filter.kind != Kind::GLOW && filter.kind != Kind::SHADOW;
    if (words.take("inner")) filter.inner = true;
    else if (words.take("outer")) filter.inner = false;
    filter.knockout = words.take("knockout");
    return true;
}

// Works on a copy, so the filter itself keeps its unscaled lengths and can be worked out again for
// another scale.
text::Filter LookFilter::pixels(const LookScale& scale) const {
    text::Filter result = filter;
    result.distance = distance.pixels(scale);
    result.blurX = blurX.pixels(scale);
    result.blurY = blurY.pixels(scale);
    return result;
}

}  // namespace poker
