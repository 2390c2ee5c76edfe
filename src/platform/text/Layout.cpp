#include "platform/text/Layout.h"

#include <hb.h>
#include <unicode/brkiter.h>
#include <unicode/utext.h>

#include "platform/base/Texts.h"
#include "platform/text/Markup.h"

namespace text {

namespace {

constexpr double GUTTER = 2;

// A glyph before it has its line.
struct Shaped {
    Glyph glyph;
    double advance, offsetX, offsetY;
    std::size_t cluster;  // its first byte in the whole text
    const TextFormat* format;
};

// Stretches of one face: the run's own, but for single characters that it lacks.
template <class Visit> void eachFace(const Run& run, Visit&& visit) {
    Fonts& fonts = Fonts::current();
    const TextFormat& format = run.format;
    const Face& base = fonts.faceFor(run.text, format.font, format.bold, format.italic);
    std::size_t begin = 0;
    const Face* current = &base;
    for (std::size_t place = 0; place < run.text.size();) {
        const std::size_t before = place;
        const char32_t character = base::nextCharacter(run.text, place);
        const Face& face = character == '\n' ? *current : fonts.faceFor(character, base, format.bold);
        if (&face == current) continue;
        if (before > begin) visit(*current, begin, before);
        begin = before, current = &face;
    }
    if (run.text.size() > begin) visit(*current, begin, run.text.size());
}

void shape(const Run& run, std::size_t runStart, std::vector<Shaped>& shaped) {
    const TextFormat& format = run.format;
    const hb_feature_t kerning{HB_TAG('k', 'e', 'r', 'n'), format.kerning, HB_FEATURE_GLOBAL_START,
                               HB_FEATURE_GLOBAL_END};
    eachFace(run, [&](const Face& face, std::size_t begin, std::size_t end) {
        hb_buffer_t* buffer = hb_buffer_create();
        hb_buffer_add_utf8(buffer, run.text.data(), static_cast<int>(run.text.size()), static_cast<unsigned>(begin),
                           static_cast<int>(end - begin));
        hb_buffer_set_cluster_level(buffer, HB_BUFFER_CLUSTER_LEVEL_MONOTONE_CHARACTERS);
        hb_buffer_guess_segment_properties(buffer);
        hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
        hb_shape(face.shaper(format.size), buffer, &kerning, 1);
        unsigned count = 0;
        const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, nullptr);
        for (unsigned i = 0; i < count; ++i) {
            const bool isBreak = run.text[infos[i].cluster] == '\n';
            shaped.push_back({{&face, infos[i].codepoint, format.size, 0, 0, format.colour},
                              isBreak ? 0 : places[i].x_advance / 64.0,
                              places[i].x_offset / 64.0,
                              places[i].y_offset / 64.0,
                              runStart + infos[i].cluster,
                              &format});
        }
        hb_buffer_destroy(buffer);
    });
}

// The bytes before which a line may break.
std::set<std::size_t> breaksOf(const std::string& text) {
    std::set<std::size_t> places;
    UErrorCode error = U_ZERO_ERROR;
    UText* source = utext_openUTF8(nullptr, text.data(), static_cast<std::int64_t>(text.size()), &error);
    const std::unique_ptr<icu::BreakIterator> breaks(
        icu::BreakIterator::createLineInstance(icu::Locale::getRoot(), error));
    if (U_SUCCESS(error)) {
        breaks->setText(source, error);
        for (int place = breaks->first(); place != icu::BreakIterator::DONE; place = breaks->next())
            places.insert(static_cast<std::size_t>(place));
    }
    utext_close(source);
    return places;
}

struct Setter {
    const TextStyle& style;
    const std::string& text;
    std::vector<Shaped>& shaped;
    Layout result = {};
    double top = 0;

    // Ends of the lines, as places in the list of glyphs.
    std::vector<std::size_t> lineEnds() const {
        std::vector<std::size_t> ends;
        const double room =
            style.width - (style.gutter ? 2 * GUTTER : 0) - style.format->leftMargin - style.format->rightMargin;
        const bool wraps = style.wrap && room > 0;
        const std::set<std::size_t> breaks = wraps ? breaksOf(text) : std::set<std::size_t>();
        std::size_t begin = 0, lastBreak = 0;
        double width = style.format->indent;
        for (std::size_t i = 0; i < shaped.size(); ++i) {
            if (wraps && i > begin && breaks.contains(shaped[i].cluster)) lastBreak = i;
            const char character = text[shaped[i].cluster];
            if (character == '\n') {
                ends.push_back(i + 1);
                begin = lastBreak = i + 1, width = style.format->indent;
                continue;
            }
            width += shaped[i].advance;
            if (!wraps || width <= room || character == ' ' || i == begin) continue;
            const std::size_t end = lastBreak > begin ? lastBreak : i;
            ends.push_back(end);
            begin = lastBreak = end, width = 0;
            i = end - 1;
        }
        ends.push_back(shaped.size());
        return ends;
    }

    void setLine(std::size_t begin, std::size_t end) {
        const Fonts& fonts = Fonts::current();
        const TextFormat* first = begin < shaped.size() ? shaped[begin].format
                                  : shaped.empty()      ? style.format.get()
                                                        : shaped.back().format;
        Line line{0, top, 0, 0, 0};
        double size = first->size;
        for (std::size_t i = begin; i < end; ++i)
            size = std::max(size, shaped[i].format->size), line.width += shaped[i].advance;
        line.height = size * (fonts.ascent() + fonts.descent());
        line.baseline = top + size * fonts.ascent();
        if (begin == 0) line.width += first->indent;
        result.lines.push_back(line);
        top += line.height + first->leading;
        result.textHeight = line.top + line.height;
        result.textWidth = std::max(result.textWidth, line.width + first->leftMargin + first->rightMargin);
    }

    void place(std::size_t number, std::size_t begin, std::size_t end) {
        Line& line = result.lines[number];
        const TextFormat& format = begin < end ? *shaped[begin].format : *style.format;
        const double inset = style.gutter ? GUTTER : 0;
        const double room = (std::isnan(style.width) ? result.textWidth : style.width - 2 * inset) - format.leftMargin -
                            format.rightMargin;
        const double free = room - line.width;
        const double share = format.align == Align::CENTER ? 0.5 : format.align == Align::RIGHT ? 1 : 0;
        line.x = inset + format.leftMargin + free * share;
        line.top += inset, line.baseline += inset;
        double x = line.x + (begin == 0 ? format.indent : 0);
        for (std::size_t i = begin; i < end; ++i) {
            Glyph glyph = shaped[i].glyph;
            glyph.x = x + shaped[i].offsetX, glyph.y = line.baseline - shaped[i].offsetY;
            if (text[shaped[i].cluster] != '\n') result.glyphs.push_back(glyph);
            if (shaped[i].format->underline)
                result.underlines.push_back({x, line.baseline + glyph.size * 0.12, shaped[i].advance,
                                             std::max(1.0, glyph.size / 16), glyph.colour});
            x += shaped[i].advance;
        }
    }

    Layout run() {
        const std::vector<std::size_t> ends = lineEnds();
        for (std::size_t i = 0; i < ends.size(); ++i) setLine(i ? ends[i - 1] : 0, ends[i]);
        for (std::size_t i = 0; i < ends.size(); ++i) place(i, i ? ends[i - 1] : 0, ends[i]);
        const double around = style.gutter ? 2 * GUTTER : 0;
        result.width = std::isnan(style.width) ? result.textWidth + around : style.width;
        result.height = result.textHeight + around;
        return std::move(result);
    }
};

}  // namespace

bool TextStyle::operator==(const TextStyle& other) const {
    const auto same = [](const auto& a, const auto& b) { return a == b || (a && b && *a == *b); };
    return (width == other.width || (std::isnan(width) && std::isnan(other.width))) && wrap == other.wrap &&
           markup == other.markup && gutter == other.gutter && same(format, other.format) &&
           same(filters, other.filters) && same(fill, other.fill);
}

Layout layout(std::string_view text, const TextStyle& style) {
    if (text.empty()) return {};
    const std::vector<Run> runs =
        style.markup ? readMarkup(text, *style.format) : std::vector{Run{std::string(text), *style.format}};
    std::string whole;
    std::vector<Shaped> shaped;
    for (const Run& run : runs) {
        shape(run, whole.size(), shaped);
        whole += run.text;
    }
    if (whole.empty()) return {};
    return Setter{style, whole, shaped}.run();
}

}  // namespace text
