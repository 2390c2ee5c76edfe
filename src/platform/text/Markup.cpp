#include "platform/text/Markup.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace text {

namespace {

constexpr double LARGEST_SIZE = 500;

std::string lowerCase(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
    return result;
}

// The character of an entity at the place, which moves behind it. None: a bare "&".
std::optional<std::string> entity(std::string_view markup, std::size_t& place) {
    const std::size_t end = markup.find(';', place);
    if (end == std::string_view::npos || end - place > 10) return {};
    const std::string_view name = markup.substr(place + 1, end - place - 1);
    static constexpr std::pair<std::string_view, std::string_view> NAMED[] = {
        {"amp", "&"}, {"lt", "<"}, {"gt", ">"}, {"quot", "\""}, {"apos", "'"}, {"nbsp", "\u00A0"}};
    std::string result;
    if (name.starts_with('#')) {
        const bool isHex = name.size() > 1 && (name[1] == 'x' || name[1] == 'X');
        const std::string_view digits = name.substr(isHex ? 2 : 1);
        std::uint32_t code = 0;
        const auto [last, error] = std::from_chars(digits.data(), digits.data() + digits.size(), code, isHex ? 16 : 10);
        if (error != std::errc() || last != digits.data() + digits.size()) return {};
        base::append(result, code);
    } else {
        const auto found = std::ranges::find(NAMED, name, &std::pair<std::string_view, std::string_view>::first);
        if (found == std::end(NAMED)) return {};
        result = found->second;
    }
    place = end + 1;
    return result;
}

std::string plain(std::string_view text) {
    std::string result;
    for (std::size_t place = 0; place < text.size();) {
        const auto character = text[place] == '&' ? entity(text, place) : std::nullopt;
        result += character ? *character : std::string(1, text[place++]);
    }
    return result;
}

std::string attribute(std::string_view tag, std::string_view name) {
    const std::string lower = lowerCase(tag);
    for (std::size_t at = 0; (at = lower.find(name, at)) != std::string::npos; at += name.size()) {
        std::size_t value = lower.find_first_not_of(' ', at + name.size());
        if (value == std::string::npos || lower[value] != '=' || (at > 0 && lower[at - 1] != ' ')) continue;
        value = lower.find_first_not_of(' ', value + 1);
        if (value == std::string::npos) return {};
        const char quote = lower[value];
        const bool isQuoted = quote == '"' || quote == '\'';
        const std::size_t end = isQuoted ? lower.find(quote, value + 1) : lower.find(' ', value);
        return plain(tag.substr(value + isQuoted, end == std::string::npos ? end : end - value - isQuoted));
    }
    return {};
}

struct Reader {
    std::vector<Run> runs;
    std::vector<std::pair<std::string, TextFormat>> open;  // each tag with the format around it
    TextFormat format;

    void write(std::string_view text) {
        if (runs.empty() || runs.back().format != format) runs.push_back({"", format});
        runs.back().text += text;
    }

    void begin(const std::string& name, std::string_view tag) {
        if (name == "br") return write("\n");
        open.emplace_back(name, format);
        if (name == "b") format.bold = true;
        if (name == "i") format.italic = true;
        if (name == "u") format.underline = true;
        if (name != "font") return;
        if (const std::string face = attribute(tag, "face"); !face.empty()) format.font = face;
        if (const double size = base::toNumber(attribute(tag, "size")); size > 0)
            format.size = std::min(size, LARGEST_SIZE);
        const std::string colour = attribute(tag, "color");
        std::uint32_t rgb = 0;
        if (colour.starts_with('#') &&
            std::from_chars(colour.data() + 1, colour.data() + colour.size(), rgb, 16).ec == std::errc())
            format.colour = rgb & 0xFFFFFF;
    }

    void end(const std::string& name) {
        const auto found = std::find_if(open.rbegin(), open.rend(), [&](const auto& tag) { return tag.first == name; });
        if (found == open.rend()) return;
        format = found->second;
        open.erase(std::prev(found.base()), open.end());
        if (name == "p") write("\n");
    }
};

}  // namespace

std::vector<Run> readMarkup(std::string_view markup, const TextFormat& format) {
    static constexpr std::string_view TAGS[] = {"b", "i", "u", "br", "p", "font"};
    Reader reader{{}, {}, format};
    for (std::size_t place = 0; place < markup.size();) {
        const std::size_t end = markup[place] == '<' ? markup.find('>', place) : std::string_view::npos;
        if (end == std::string_view::npos) {
            const std::size_t next = markup.find('<', place + 1);
            reader.write(plain(markup.substr(place, next == std::string_view::npos ? next : next - place)));
            place = std::min(next, markup.size());
            continue;
        }
        std::string_view tag = markup.substr(place + 1, end - place - 1);
        const bool isEnd = tag.starts_with('/');
        if (isEnd) tag.remove_prefix(1);
        const std::string name = lowerCase(tag.substr(0, tag.find_first_of(" /")));
        if (std::ranges::find(TAGS, name) != std::end(TAGS)) isEnd ? reader.end(name) : reader.begin(name, tag);
        place = end + 1;
    }
    if (!reader.open.empty() || reader.runs.empty()) return reader.runs;
    if (lowerCase(markup).ends_with("</p>")) reader.runs.back().text.pop_back();  // a paragraph ends its line only once
    return reader.runs;
}

std::string withoutMarkup(std::string_view markup) {
    std::string result;
    for (const Run& run : readMarkup(markup, {})) result += run.text;
    return result;
}

}  // namespace text
