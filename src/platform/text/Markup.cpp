/*
 * Turns a string with tags into runs, each a stretch of text with one format. readMarkup looks for
 * the next "<", passes the text before it, with its entities decoded, to a Reader, and then
 * reports the tag there. The Reader keeps the format in force and a stack of open tags, so that an
 * end tag can bring back the format from before its start. withoutMarkup takes the same path and
 * joins the texts, so both agree on what counts as text.
 */
#include "platform/text/Markup.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace text {

namespace {

constexpr std::string_view BLANKS = " \t\r\n";
// An entity's name and its ";" must fit into LONGEST_ENTITY characters after the "&"; otherwise
// the "&" is plain text.
constexpr std::size_t DEEPEST = 64, LONGEST_ENTITY = 10;

char lowerCase(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c - 'A' + 'a') : c; }
bool isLetter(char c) { return lowerCase(c) >= 'a' && lowerCase(c) <= 'z'; }

std::string lowerCase(std::string_view text) {
    std::string result(text);
    for (char& c : result) c = lowerCase(c);
    return result;
}

// The character of an entity at the place, which moves behind it. None: a bare "&".
std::optional<std::string> entity(std::string_view markup, std::size_t& place) {
    std::string_view name = markup.substr(place + 1, LONGEST_ENTITY);
    const std::size_t end = name.find(';');
    if (end == std::string_view::npos) return {};
    name = name.substr(0, end);
    static constexpr std::pair<std::string_view, std::string_view> NAMED[] = {
        {"amp", "&"}, {"lt", "<"}, {"gt", ">"}, {"quot", "\""}, {"apos", "'"}, {"nbsp", "\u00A0"}};
    std::string result;
    if (name.starts_with('#')) {
        const bool isHex = name.size() > 1 && (name[1] == 'x' || name[1] == 'X');
        const std::string_view digits = name.substr(isHex ? 2 : 1);
        std::uint32_t code = 0;
        // No digits, an overflow or a leftover character returns nothing, so "&#;" and "&#12a;"
        // stay as written. "&#x41;" has the digits "41" in base 16, which is 65.
        const auto [last, error] = std::from_chars(digits.data(), digits.data() + digits.size(), code, isHex ? 16 : 10);
        if (error != std::errc() || last != digits.data() + digits.size()) return {};
        base::append(result, code);
    } else {
        // The names are compared exactly, so "&AMP;" is not an entity.
        const auto found = std::ranges::find(NAMED, name, &std::pair<std::string_view, std::string_view>::first);
        if (found == std::end(NAMED)) return {};
        result = found->second;
    }
    // Counts the "&" and the ";" too: for "&amp;" end is 3 and the place moves by 5. The returns
    // above leave the place alone, and plain() then copies the "&" itself.
    place += end + 2;
    return result;
}

// Decodes in one pass and does not read its own result again: "&amp;lt;" becomes the text "&lt;",
// not "<".
std::string plain(std::string_view text) {
    std::string result;
    for (std::size_t place = 0; place < text.size();) {
        if (const auto character = text[place] == '&' ? entity(text, place) : std::nullopt) result += *character;
        else result += text[place++];
    }
    return result;
}

// By their names in lower case.
std::map<std::string, std::string> attributes(std::string_view tag) {
    std::map<std::string, std::string> found;
    // Skips the tag's name. A tag without blanks gives npos here, which ends the loop before its
    // first round.
    std::size_t place = tag.find_first_of(BLANKS);
    while ((place = tag.find_first_not_of(BLANKS, place)) != std::string_view::npos) {
        const std::size_t equals = tag.find('=', place);
        const std::size_t value = tag.find_first_not_of(BLANKS, equals == std::string_view::npos ? equals : equals + 1);
        if (value == std::string_view::npos) break;
        const bool isQuoted = tag[value] == '"' || tag[value] == '\'';
        // The bool counts as 0 or 1 and steps over the opening quote; the same trick skips the
        // closing one below.
        const std::size_t begin = value + isQuoted;
        // With no closing quote or following blank, find gives npos, and the minimum lets the
        // value run to the end of the tag.
        const std::size_t end =
            std::min(isQuoted ? tag.find(tag[value], begin) : tag.find_first_of(BLANKS, begin), tag.size());
        // If a name comes twice, the later value wins.
        found[lowerCase(base::trim(tag.substr(place, equals - place)))] = plain(tag.substr(begin, end - begin));
        place = end + isQuoted;
    }
    return found;
}

// "<p>a</p><p>b</p>" gives one run, "a\nb": the format stays the same, and the break waits until
// "b" is written.
class Reader {
public:
    explicit Reader(const TextFormat& format) : format_(format) {}

    void write(std::string_view text) {
        // Has to come before the pending break is used up, or the empty text between "</p>" and
        // "<p>" would already write it.
        if (text.empty()) return;
        if (runs_.empty() || runs_.back().format != format_) runs_.push_back({"", format_});
        if (std::exchange(paragraphEnded_, false)) runs_.back().text += '\n';
        runs_.back().text += text;
    }

    void begin(const std::string& name, std::string_view tag) {
        if (name == "br") return write("\n");
        // Tags beyond this depth are ignored together with their format.
        if (open_.size() == DEEPEST) return;
        if (name == "p") endParagraph();
        // Saves the format before the tag changes it, since this is what end() restores.
        open_.emplace_back(name, format_);
        if (name == "b") format_.bold = true;
        if (name == "i") format_.italic = true;
        if (name == "u") format_.underline = true;
        if (name == "font") setFont(attributes(tag));
    }

    void end(const std::string& name) {
        const auto isSame = [&](const auto& tag) { return tag.first == name; };
        // Searches from the innermost tag outwards. In "<b>x<i>y</b>z" the "</b>" closes the "i"
        // as well, so "z" is plain; a later "</i>" finds nothing and is ignored.
        const auto found = std::find_if(open_.rbegin(), open_.rend(), isSame);
        if (found == open_.rend()) return;
        format_ = found->second;
        // base() points one behind the found tag, hence the step back. The format must be taken
        // first, because this erases it.
        open_.erase(std::prev(found.base()), open_.end());
        if (name == "p") endParagraph();
    }

    std::vector<Run> runs() { return std::move(runs_); }

private:
    void endParagraph() { paragraphEnded_ = !runs_.empty(); }  // what follows begins a line

    void setFont(const std::map<std::string, std::string>& values) {
        for (const auto& [name, value] : values) {
            if (name == "face") format_.font = value;
            // With a markupUnit of 2, size="12" gives 24 device pixels. A size of 0 or less leaves
            // the current one.
            if (name == "size" && base::toNumber(value) > 0) format_.size = base::toNumber(value) * format_.markupUnit;
            std::uint32_t rgb = 0;
            const char* const last = value.data() + value.size();
            if (name == "color" && value.starts_with('#') &&
                std::from_chars(value.data() + 1, last, rgb, 16).ptr == last)
                format_.colour = rgb & 0xFFFFFF;
        }
    }

    std::vector<Run> runs_;
    std::vector<std::pair<std::string, TextFormat>> open_;  // each tag with the format around it
    TextFormat format_;
    bool paragraphEnded_ = false;
};

}  // namespace

std::vector<Run> readMarkup(std::string_view markup, const TextFormat& format) {
    static constexpr std::string_view TAGS[] = {"b", "i", "u", "br", "p", "font"};
    Reader reader(format);
    std::size_t begin = 0;  // of the text that waits to be written
    for (std::size_t place = 0; (place = markup.find('<', place)) != std::string_view::npos;) {
        std::string_view tag = markup.substr(place + 1);
        const bool isEnd = tag.starts_with('/');
        if (isEnd) tag.remove_prefix(1);
        if (tag.empty() || !isLetter(tag[0])) {  // "a < b"
            // begin stays where it is, so this "<" remains part of the waiting text.
            ++place;
            continue;
        }
        // Must be written before the tag is handled, or the text would get the format that follows
        // it.
        reader.write(plain(markup.substr(begin, place - begin)));
        tag = tag.substr(0, tag.find('>'));  // a tag that was cut off vanishes too
        // The "/" ends a name too, so that "<br/>" is read as "br".
        const std::string name = lowerCase(tag.substr(0, tag.find_first_of(" \t\r\n/")));
        if (std::ranges::find(TAGS, name) != std::end(TAGS)) isEnd ? reader.end(name) : reader.begin(name, tag);
        // tag still views the characters of markup, so its end gives the position of the ">". In
        // "<b>x" that is 2, and reading goes on at 3. The minimum covers a tag without ">".
        begin = place = std::min(markup.size(), static_cast<std::size_t>(tag.end() - markup.begin()) + 1);
    }
    reader.write(plain(markup.substr(begin)));
    return reader.runs();
}

std::string withoutMarkup(std::string_view markup) {
    std::string result;
    for (const Run& run : readMarkup(markup, {})) result += run.text;
    return result;
}

}  // namespace text
